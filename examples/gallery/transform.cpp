/*
 * Shows pictures through their frequencies. One function draws the magnitudes of a Fourier
 * transform in gray; the other rebuilds a colour picture from the low corner of its cosine
 * transform. Both copy the pixels to floating point, transform that copy in place with plans they
 * create and free themselves, and return to 8 bits only at the end.
 */
#include "gallery.h"

#include <algorithm>
#include <cmath>

namespace {

// The spectrum of all colours together, logarithmic, with the frequency 0 in the middle.
void spectrum(const Picture& src, Picture& dst)
{
    const auto [width, height] = src.size;
    std::vector<Tzo32fc> values(std::size_t(width) * height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const Tzo8u* const pixel = src + y * src.step + 3 * x;
            values[y * width + x] = {static_cast<Tzo32f>(pixel[0] + pixel[1] + pixel[2]), 0};
        }

    TzoDFTPlan2D* plan = nullptr;
    tzoiDFTInitAlloc_C_32fc(&plan, src.size, TzoDivideBothBySqrt, TzoHintNone);
    tzoiDFTFwd_CToC_32fc_C1IR(values.data(), width * int{sizeof(Tzo32fc)}, plan, nullptr);
    tzoiDFTFree_C_32fc(plan);

    // The result has one channel, so `dst` is replaced, and the loop advances one byte per pixel.
    dst = Picture(src.size, 1);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            // Frequency 0 is stored at index 0. At width 256, column 128 reads (128 + 128) % 256 =
            // 0, which puts it in the middle.
            const auto [re, im] = values[(y + height / 2) % height * width + (x + width / 2) % width];
            // The scale reaches 255 at a magnitude of about 26,900; larger ones are cut before the
            // cast, which could not hold them.
            dst[y * dst.step + x] = static_cast<Tzo8u>(std::min(255.0F, 25 * std::log1p(std::hypot(re, im))));
        }
}

// What the lowest frequencies of the cosine transform say about a picture: `part` of them in each direction.
void fromFewFrequencies(const Picture& src, const Picture& dst, double part)
{
    const auto [width, height] = src.size;
    const int step = 3 * width * int{sizeof(Tzo32f)};
    std::vector<Tzo32f> values(std::size_t(3) * width * height);
    TzoDCTPlan2D *forward = nullptr, *inverse = nullptr;
    tzoiDCTFwdInitAlloc_32f(&forward, src.size, TzoHintNone);
    tzoiDCTInvInitAlloc_32f(&inverse, src.size, TzoHintNone);

    tzoiConvert_8u32f_C3R(src, src.step, values.data(), step, src.size);
    tzoiDCTFwd_32f_C3R(values.data(), step, values.data(), step, forward, nullptr);
    for (int y = 0; y < height; ++y) {
        // At width 320 and part 0.25, the first quarter of the rows keep 80 pixels, or 240 floats;
        // later rows are cleared whole.
        const int kept = y < part * height ? static_cast<int>(part * width) : 0;
        std::fill(&values[std::size_t(3) * y * width] + 3 * kept,
                  values.data() + std::size_t(3) * (y + 1) * width, 0.0F);
    }
    tzoiDCTInv_32f_C3R(values.data(), step, values.data(), step, inverse, nullptr);
    tzoiConvert_32f8u_C3R(values.data(), step, dst, dst.step, dst.size, TzoRoundHalfEven);
    tzoiDCTFwdFree_32f(forward);
    tzoiDCTInvFree_32f(inverse);
}

} // namespace

// `part` applies to both directions: 0.25 x 0.25 is 1/16 of the frequencies, and 1/16 x 1/16 is
// 1/256.
static const Room room("Transforms",
                       {
                           {"Spectrum", spectrum},
                           {"From 1 in 16 frequencies",
                            [](const Picture& src, Picture& dst) { fromFewFrequencies(src, dst, 0.25); }},
                           {"From 1 in 256 frequencies",
                            [](const Picture& src, Picture& dst) { fromFewFrequencies(src, dst, 1.0 / 16); }},
                       });

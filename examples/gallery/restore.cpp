/*
 * Spoils the picture in two ways, by blur and by noise, and shows what the library can undo.
 * restoreBlurred blurs in floating-point numbers, hands the result to a function that repairs it
 * in place, and converts it back to bytes. The noise exhibits start from noisy, which gives the
 * same noise at each call, so the two filters face the same task.
 */
#include "gallery.h"

#include <algorithm>
#include <cmath>

namespace {

// A camera out of focus spreads each point over a disc.
constexpr int blurSize = 9;
std::vector<Tzo32f> disc()
{
    // Three equal weights for each place, one for each channel.
    std::vector<Tzo32f> kernel(3 * blurSize * blurSize);
    double sum = 0;
    for (int i = 0; i < blurSize * blurSize; ++i) {
        const double distance = std::hypot(i % blurSize - blurSize / 2, i / blurSize - blurSize / 2);
        // Fades over one pixel at the rim: distance 3 gives 1, distance 4 gives 0.5, and the
        // corners at 5.7 give 0.
        const double weight = std::clamp(blurSize / 2 + 0.5 - distance, 0.0, 1.0);
        std::fill_n(&kernel[3 * i], 3, static_cast<Tzo32f>(weight));
        sum += weight;
    }
    // sum counts each place once, not three times, so the weights of each channel add up to 1 and
    // the blur keeps the brightness.
    for (auto& weight : kernel) weight /= static_cast<Tzo32f>(sum);
    return kernel;
}

// In floating-point numbers: restore(pixels, step, size) works in place.
template <class Restore> void restoreBlurred(const Picture& src, const Picture& dst, Restore restore)
{
    const auto kernel = disc();
    // The full convolution grows by 8 each way: 240 x 180 becomes 248 x 188.
    const TzoExtent kernelSize{blurSize, blurSize},
        all{src.size.width + blurSize - 1, src.size.height + blurSize - 1};
    // Bytes in a row: 12 for three floats.
    const int step = 12 * src.size.width, allStep = 12 * all.width;
    std::vector<Tzo32f> pixels(std::size_t(3) * src.size.width * src.size.height);
    std::vector<Tzo32f> blurred(std::size_t(3) * all.width * all.height);
    tzoiConvert_8u32f_C3R(src, src.step, pixels.data(), step, src.size);
    tzoiConvFull_32f_C3R(pixels.data(), step, src.size, kernel.data(), 12 * blurSize, kernelSize,
                         blurred.data(), allStep);
    // Skips 4 rows and 4 pixels, to where the picture itself lies within the larger result.
    // Counted in floats, not bytes. Rows from here on still need allStep.
    Tzo32f* const middle = &blurred[std::size_t(3) * (blurSize / 2) * (all.width + 1)];
    restore(kernel, middle, allStep, src.size);
    tzoiConvert_32f8u_C3R(middle, allStep, dst, dst.step, dst.size, TzoRoundHalfEven);
}

Picture noisy(const Picture& src)
{
    Picture copy(src.size);
    tzoiCopy_8u_C3R(src, src.step, copy, copy.step, copy.size);
    unsigned random = 1;
    // Runs over whole rows with their padding, and each channel gets its own noise.
    for (int i = 0; i < copy.step * copy.size.height; ++i) {
        random = random * 1664525 + 1013904223;
        // The top byte of the generator modulo 51 gives 0 to 50, so the change is -25 to 25; the
        // clamp stops dark and bright values from wrapping around.
        copy[i] = static_cast<Tzo8u>(std::clamp(copy[i] + int(random >> 24) % 51 - 25, 0, 255));
    }
    return copy;
}

void smooth(const Picture& src, const Picture& dst)
{
    int planSize, bufferSize;
    // The plan has to be initialized with the same mode, size, radius and channels that its size
    // was asked for, and before the filter runs.
    tzoiFilterBilateralBorderGetBufferSize(TzoBilateralGauss, src.size, 4, TzoPixel8u, 3, TzoDistanceL2,
                                           &planSize, &bufferSize);
    std::vector<Tzo8u> memory(planSize), buffer(bufferSize);
    auto* const plan = reinterpret_cast<TzoFilterBilateralPlan*>(memory.data());
    tzoiFilterBilateralBorderInit(TzoBilateralGauss, src.size, 4, TzoPixel8u, 3, TzoDistanceL2, 60 * 60, 9,
                                  plan);
    tzoiFilterBilateralBorder_8u_C3R(src, src.step, dst, dst.step, src.size, TzoBorderReplicate, nullptr,
                                     plan, buffer.data());
}

} // namespace

// The first exhibit passes a function that does nothing and so shows the blur itself.
static const Room room(
    "Restoration",
    {
        {"Out of focus", [](const Picture& src, Picture& dst) { restoreBlurred(src, dst, [](auto&...) {}); }},
        {"Deconvolved at once",
         [](const Picture& src, Picture& dst) {
             restoreBlurred(src, dst, [](const auto& kernel, Tzo32f* pixels, int step, TzoExtent size) {
                 // The state belongs to this call: allocated from the kernel, used once with the
                 // same pixels as source and target, and freed.
                 TzoDeconvFFTState_32f* state = nullptr;
                 tzoiDeconvFFTInitAlloc_32f_C3R(&state, kernel.data(), blurSize, 10, 0.01F);
                 tzoiDeconvFFT_32f_C3R(pixels, step, pixels, step, size, state);
                 tzoiDeconvFFTFree_32f_C3R(state);
             });
         }},
        {"Deconvolved in 50 steps",
         [](const Picture& src, Picture& dst) {
             restoreBlurred(src, dst, [](const auto& kernel, Tzo32f* pixels, int step, TzoExtent size) {
                 TzoDeconvLRState_32f* state = nullptr;
                 tzoiDeconvLRInitAlloc_32f_C3R(&state, kernel.data(), blurSize, {1024, 1024}, 0.001F);
                 tzoiDeconvLR_32f_C3R(pixels, step, pixels, step, size, 50, state);
                 tzoiDeconvLRFree_32f_C3R(state);
             });
         }},
        {"Noise", [](const Picture& src, Picture& dst) { dst = noisy(src); }},
        {"Without noise: Wiener, 5 x 5",
         [](const Picture& src, Picture& dst) {
             const Picture from = noisy(src);
             // The 5 x 5 mask, anchored at 2, 2, needs two pixels on each side. dst gets no copy
             // first, so its outermost two pixels stay grey.
             const TzoExtent inside{src.size.width - 4, src.size.height - 4};
             int bufferSize;
             tzoiFilterWienerGetBufferSize(inside, {5, 5}, 3, &bufferSize);
             std::vector<Tzo8u> buffer(bufferSize);
             Tzo32f noise[] = {0.0033F, 0.0033F, 0.0033F};
             tzoiFilterWiener_8u_C3R(from + 2 * from.step + 6, from.step, dst + 2 * dst.step + 6, dst.step,
                                     inside, {5, 5}, {2, 2}, noise, buffer.data());
         }},
        {"Without noise: bilateral", [](const Picture& src, Picture& dst) { smooth(noisy(src), dst); }},
    });

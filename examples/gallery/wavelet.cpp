/*
 * Takes pictures apart into wavelet details, 8 x 8 frequency blocks and windowed planes. The
 * pyramid handles interleaved colours in floating point and returns a new picture. The other
 * exhibits go through a helper that splits the colours into planes, lets a function change each
 * plane in place, and joins them again.
 */
#include "gallery.h"

#include <vector>

namespace {

// change(plane, step, size) for red, green and blue.
template <class Change> void eachColour(const Picture& src, const Picture& dst, Change change)
{
    // All three planes have the same size and channel count, so the step of `red` stands for the
    // others below.
    const Picture red(src.size, 1), green(src.size, 1), blue(src.size, 1);
    Tzo8u* const colours[] = {red, green, blue};
    tzoiCopy_8u_C3P3R(src, src.step, colours, red.step, src.size);
    for (Tzo8u* const colour : colours) change(colour, red.step, src.size);
    tzoiCopy_8u_P3C3R(colours, red.step, dst, dst.step, src.size);
}

// Each level leaves a picture of half the size in the upper left corner, and around it what that one lacks.
Picture makePyramid(const Picture& src, int levels)
{
    // Half the sum and half the difference of two neighbours: 10 and 14 give a mean of 12 and a
    // detail of magnitude 2. The mean stays within the range of the pixels at every level.
    const Tzo32f low[] = {0.5F, 0.5F}, high[] = {0.5F, -0.5F};
    TzoWTPlan* plan;
    int bufferSize;
    tzoiWTFwdInitAlloc_32f_C3R(&plan, low, 2, 1, high, 2, 1);
    tzoiWTFwdGetBufSize_C3R(plan, &bufferSize);
    std::vector<Tzo8u> buffer(bufferSize);

    // Rounds down to a multiple of 2^levels so that each halving is exact: with 2 levels, a width
    // of 203 becomes 200.
    TzoExtent size{src.size.width >> levels << levels, src.size.height >> levels << levels};
    const int rowLength = 3 * size.width, step = rowLength * sizeof(Tzo32f);
    std::vector<Tzo32f> image(rowLength * size.height), pyramid(image.size());
    tzoiConvert_8u32f_C3R(src, src.step, pyramid.data(), step, size);
    // Made before the loop, while `size` is still the full size; the loop shrinks it.
    const Picture dst(size);
    for (int level = 0; level < levels; ++level) {
        // The transform writes its quarters over the region it would read, so it reads from a
        // copy. `size` is halved only after this copy.
        tzoiCopy_32f_C3R(pyramid.data(), step, image.data(), step, size);
        size = {size.width / 2, size.height / 2};
        // Offsets count floats, three to a pixel, whereas `step` counts bytes.
        Tzo32f* const right = pyramid.data() + 3 * size.width;
        Tzo32f* const below = pyramid.data() + size.height * rowLength;
        Tzo32f* const diagonal = below + 3 * size.width;
        tzoiWTFwd_32f_C3R(image.data(), step, pyramid.data(), step, below, step, right, step, diagonal, step,
                          size, plan, buffer.data());
        // Details are signed, so 0 becomes middle gray, and they are amplified by 4. Later levels
        // work only in the upper left quarter and leave these values alone.
        for (Tzo32f* const detail : {right, below, diagonal})
            for (int y = 0; y < size.height; ++y)
                for (int x = 0; x < 3 * size.width; ++x)
                    detail[y * rowLength + x] = 128 + 4 * detail[y * rowLength + x];
    }
    tzoiWTFwdFree_32f_C3R(plan);
    tzoiConvert_32f8u_C3R(pyramid.data(), step, dst, dst.step, dst.size, TzoRoundHalfEven);
    return dst;
}

// What is left of a picture when each block of 8 x 8 pixels keeps its lowest frequencies.
void keepFrequencies(Tzo8u* colour, int step, TzoExtent size, int kept)
{
    // Only whole blocks are changed: at width 203, the last 3 columns stay as they were.
    for (int y = 0; y + 8 <= size.height; y += 8)
        for (int x = 0; x + 8 <= size.width; x += 8) {
            Tzo8u* const block = colour + y * step + x;
            Tzo16s frequencies[64], zigzag[64];
            // Subtracting 128 centres the pixels on 0; the inverse adds it back and clips to 0 to
            // 255.
            tzoiDCT8x8FwdLS_8u16s_C1R(block, step, frequencies, -128);
            tzoiZigzagFwd8x8_16s_C1(frequencies, zigzag);
            // Zigzag order puts low frequencies first, so clearing the tail drops the high ones.
            // With `kept` at 6, the first three diagonals remain: 1 + 2 + 3.
            for (int i = kept; i < 64; ++i) zigzag[i] = 0;
            tzoiZigzagInv8x8_16s_C1(zigzag, frequencies);
            tzoiDCT8x8InvLSClip_16s8u_C1R(frequencies, block, step, 128, 0, 255);
        }
}

} // namespace

static const Room
    room("Wavelets, blocks and windows",
         {
             {"Wavelet pyramid", [](const Picture& src, Picture& dst) { dst = makePyramid(src, 2); }},
             {"6 of 64 frequencies",
              [](const Picture& src, Picture& dst) {
                  // Fixes `kept`, which `eachColour` does not pass. The window functions below
                  // already take a plane, a step and a size, and need no wrapper.
                  eachColour(src, dst, [](Tzo8u* colour, int step, TzoExtent size) {
                      keepFrequencies(colour, step, size, 6);
                  });
              }},
             {"Bartlett window",
              [](const Picture& src, Picture& dst) { eachColour(src, dst, tzoiWinBartlett_8u_C1IR); }},
             {"Hamming window",
              [](const Picture& src, Picture& dst) { eachColour(src, dst, tzoiWinHamming_8u_C1IR); }},
             {"Hamming window, separable",
              [](const Picture& src, Picture& dst) { eachColour(src, dst, tzoiWinHammingSep_8u_C1IR); }},
         });

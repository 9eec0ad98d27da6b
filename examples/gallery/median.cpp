/*
 * Shows how medians of several shapes remove specks. withSpecks makes a spoiled copy of the
 * picture, and filter runs a library median over its inner part and leaves the result in dst. The
 * last exhibit filters the plain picture with a large mask instead.
 */
#include "gallery.h"

#include <random>

// A picture with white and black specks, as broken sensors make them.
static Picture withSpecks(const Picture& src)
{
    Picture specks(src.size);
    tzoiCopy_8u_C3R(src, src.step, specks, specks.step, src.size);
    // The fixed seed gives the same specks at each call, so the exhibits can be compared with each
    // other.
    std::mt19937 random(1);
    // One speck for 12 pixels: 240 x 180 gets 3600, odd ones white and even ones black. A place
    // may be drawn twice, and then the later speck wins.
    for (int i = 0; i < specks.size.width * specks.size.height / 12; ++i) {
        const int x = random() % specks.size.width, y = random() % specks.size.height;
        for (int c = 0; c < 3; ++c) specks[y * specks.step + 3 * x + c] = i % 2 ? 255 : 0;
    }
    return specks;
}

// Masks reach beyond the pixels that they compute, so the picture keeps a frame of its own pixels.
template <class Filter, class... Arguments>
static void filter(const Picture& src, Picture& dst, int radius, Filter filter, Arguments... arguments)
{
    // radius has to match the mask, 1 for 3 x 3 and 7 for 15 x 15. With 7, 240 x 180 leaves 226 x
    // 166, and the pointers below move 7 rows down and 7 pixels right.
    const TzoExtent inside{src.size.width - 2 * radius, src.size.height - 2 * radius};
    tzoiCopy_8u_C3R(src, src.step, dst, dst.step, src.size);
    filter(src + radius * (src.step + 3), src.step, dst + radius * (dst.step + 3), dst.step, inside,
           arguments...);
}

static const Room
    room("Medians", {
                        {"With specks", [](const Picture& src, Picture& dst) { dst = withSpecks(src); }},
                        {"Specks, median of 3 x 3",
                         [](const Picture& src, Picture& dst) {
                             // The second pair is the anchor, here the middle of the mask, which
                             // agrees with the radius of 1.
                             filter(withSpecks(src), dst, 1, tzoiFilterMedian_8u_C3R, TzoExtent{3, 3},
                                    TzoCoord{1, 1});
                         }},
                        {"Specks, median of a cross, 5 x 5",
                         [](const Picture& src, Picture& dst) {
                             filter(withSpecks(src), dst, 2, tzoiFilterMedianCross_8u_C3R, TzoMask5x5);
                         }},
                        {"Specks, median of whole pixels, 5 x 5",
                         [](const Picture& src, Picture& dst) {
                             filter(withSpecks(src), dst, 2, tzoiFilterMedianColor_8u_C3R, TzoMask5x5);
                         }},
                        {"Median of 15 x 15",
                         [](const Picture& src, Picture& dst) {
                             filter(src, dst, 7, tzoiFilterMedian_8u_C3R, TzoExtent{15, 15}, TzoCoord{7, 7});
                         }},
                    });

/*
 * Shows small fixed-mask filters and a gradient picture as exhibits of one room. The filter
 * exhibits share one path: src is copied to dst, then the library overwrites the inner part, so
 * the outer pixels remain from the copy. The gradients go another way: the library fills two
 * arrays, and a loop turns them into colours.
 */
#include "gallery.h"

#include <algorithm>

namespace {

// The filters see pixels around those that they compute, so the picture keeps a frame of its own pixels.
template <class Filter, class... Mask>
void filter(const Picture& src, Picture& dst, Filter filter, Mask... mask)
{
    // Two pixels go on each side, enough for a 5 x 5 mask: 240 x 180 leaves 236 x 176. The picture
    // must be more than 4 pixels wide and high.
    const TzoExtent inside{src.size.width - 4, src.size.height - 4};
    tzoiCopy_8u_C3R(src, src.step, dst, dst.step, src.size);
    filter(src + 2 * src.step + 6, src.step, dst + 2 * dst.step + 6, dst.step, inside, mask...);
}

// How steep the picture is everywhere, and in which direction: one colour for each.
void drawGradients(const Picture& src, Picture& dst)
{
    const int width = src.size.width;
    int bytes = 0;
    tzoiGradientVectorGetBufferSize(src.size, TzoMask3x3, TzoPixel8u, 3, &bytes);
    std::vector<Tzo8u> buffer(bytes);
    std::vector<Tzo16s> magnitude(width * src.size.height);
    std::vector<Tzo32f> angle(magnitude.size());
    const Tzo8u unused[3] = {};
    // The steps count bytes, 2 for each Tzo16s and 4 for each Tzo32f, without padding, so that y *
    // width + x finds a pixel below.
    tzoiGradientVectorSobel_8u16s_C3C1R(src, src.step, nullptr, 0, nullptr, 0, magnitude.data(), 2 * width,
                                        angle.data(), 4 * width, src.size, TzoMask3x3, TzoNormL2,
                                        TzoBorderReplicate, unused, buffer.data());
    constexpr Tzo8u colours[8][3] = {{255, 90, 60},  {255, 170, 40}, {230, 230, 60}, {90, 220, 80},
                                     {60, 210, 200}, {70, 120, 255}, {150, 80, 255}, {240, 70, 190}};
    for (int y = 0; y < src.size.height; ++y)
        for (int x = 0; x < width; ++x) {
            // Rounds to the nearest eighth of a turn; the added 8 keeps angles down to -pi
            // positive. -pi / 4 gives 7.5, so 7; pi gives 12.5, so 12 and then 4, the same as -pi.
            const int i = y * width + x, eighth = static_cast<int>(angle[i] / 0.7853982F + 8.5F) % 8;
            for (int c = 0; c < 3; ++c)
                dst[y * dst.step + 3 * x + c] =
                    static_cast<Tzo8u>(std::min<int>(magnitude[i], 255) * colours[eighth][c] / 255);
        }
}

} // namespace

static const Room room(
    "Edges and details",
    {
        {"Gauss, 5 x 5",
         [](const Picture& src, Picture& dst) { filter(src, dst, tzoiFilterGauss_8u_C3R, TzoMask5x5); }},
        {"Sharpen", [](const Picture& src, Picture& dst) { filter(src, dst, tzoiFilterSharpen_8u_C3R); }},
        {"Hipass, 5 x 5",
         [](const Picture& src, Picture& dst) { filter(src, dst, tzoiFilterHipass_8u_C3R, TzoMask5x5); }},
        {"Laplace, 5 x 5",
         [](const Picture& src, Picture& dst) { filter(src, dst, tzoiFilterLaplace_8u_C3R, TzoMask5x5); }},
        {"Brighter below: SobelHoriz",
         [](const Picture& src, Picture& dst) { filter(src, dst, tzoiFilterSobelHoriz_8u_C3R); }},
        {"Brighter on the left: PrewittVert",
         [](const Picture& src, Picture& dst) { filter(src, dst, tzoiFilterPrewittVert_8u_C3R); }},
        {"Gradients, coloured by direction", drawGradients},
    });

#include "gallery.h"

// The means of the picture's own pixels, to its very edge.
static void blur(const Picture& src, Picture& dst, TzoExtent mask)
{
    int bytes = 0;
    tzoiFilterBoxBorderGetBufferSize(src.size, mask, TzoPixel8u, 3, &bytes);
    std::vector<Tzo8u> buffer(bytes);
    tzoiFilterBoxBorder_8u_C3R(src, src.step, dst, dst.step, src.size, mask, TzoBorderReplicate, nullptr,
                               buffer.data());
}

// These read what lies around the region, so a frame of the picture stays as it is.
static void inside(const Picture& src, Picture& dst, TzoExtent mask, decltype(tzoiFilterMin_8u_C3R)* filter)
{
    const int x = mask.width / 2, y = mask.height / 2;
    const TzoExtent region{src.size.width - 2 * x, src.size.height - 2 * y};
    tzoiCopy_8u_C3R(src, src.step, dst, dst.step, src.size);
    filter(src + y * src.step + 3 * x, src.step, dst + y * dst.step + 3 * x, dst.step, region, mask, {x, y});
}

static const Room
    room("Boxes",
         {
             {"Mean of 15 x 15", [](const Picture& src, Picture& dst) { blur(src, dst, {15, 15}); }},
             {"Mean of 61 x 1", [](const Picture& src, Picture& dst) { blur(src, dst, {61, 1}); }},
             {"Smallest of 9 x 9",
              [](const Picture& src, Picture& dst) { inside(src, dst, {9, 9}, tzoiFilterMin_8u_C3R); }},
             {"Largest of 9 x 9",
              [](const Picture& src, Picture& dst) { inside(src, dst, {9, 9}, tzoiFilterMax_8u_C3R); }},
         });

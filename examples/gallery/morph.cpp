/*
 * Shows dilation and erosion, alone and combined. The disc exhibits copy src to dst and then let
 * below work on dst in place, so two operations can follow each other without a picture between
 * them. The outlines take a 3 x 3 neighbourhood instead and need a second picture, because both
 * results are made from the same source.
 */
#include "gallery.h"

namespace {

constexpr int radius = 6, side = 2 * radius + 1;

// A disc of ones.
std::vector<Tzo8u> disc()
{
    std::vector<Tzo8u> mask;
    // Row by row, 13 x 13 entries. The added radius makes the limit 42 instead of 36 and rounds
    // the disc: its outermost row has 5 ones, as 36 + 4 still fits, where it would otherwise have
    // a single one.
    for (int y = -radius; y <= radius; ++y)
        for (int x = -radius; x <= radius; ++x) mask.push_back(x * x + y * y <= radius * radius + radius);
    return mask;
}

// Works in place. The frame that has no full surroundings stays as it is.
void below(const std::vector<Tzo8u>& mask, const Picture& picture, decltype(tzoiDilate_8u_C3IR)* operation)
{
    // 240 x 180 leaves 228 x 168, so the mask, anchored at its middle, stays within the picture.
    const TzoExtent region{picture.size.width - 2 * radius, picture.size.height - 2 * radius};
    operation(picture + radius * (picture.step + 3), picture.step, region, mask.data(), {side, side},
              {radius, radius});
}

} // namespace

static const Room room("Morphology",
                       {
                           {"Dilated with a disc",
                            [](const Picture& src, Picture& dst) {
                                tzoiCopy_8u_C3R(src, src.step, dst, dst.step, src.size);
                                below(disc(), dst, tzoiDilate_8u_C3IR);
                            }},
                           {"Eroded with a disc",
                            [](const Picture& src, Picture& dst) {
                                tzoiCopy_8u_C3R(src, src.step, dst, dst.step, src.size);
                                below(disc(), dst, tzoiErode_8u_C3IR);
                            }},
                           {"Opened: eroded, then dilated",
                            [](const Picture& src, Picture& dst) {
                                tzoiCopy_8u_C3R(src, src.step, dst, dst.step, src.size);
                                below(disc(), dst, tzoiErode_8u_C3IR);
                                // Reads what the erosion left in dst. The order matters: bright
                                // spots smaller than the disc vanish first, and what remains grows
                                // back; the other way round, dark spots would close.
                                below(disc(), dst, tzoiDilate_8u_C3IR);
                            }},
                           {"Outlines: dilated less eroded, 3 x 3",
                            [](const Picture& src, Picture& dst) {
                                const TzoExtent inside{src.size.width - 2, src.size.height - 2};
                                const Tzo8u* const from = src + src.step + 3;
                                Tzo8u* const to = dst + dst.step + 3;
                                Picture eroded(src.size);
                                // eroded is filled from its corner, dst from one pixel further in.
                                // The subtraction has to use the same two starting points, or the
                                // results would be shifted against each other. The outer pixels of
                                // dst stay grey.
                                tzoiErode3x3_8u_C3R(from, src.step, eroded, eroded.step, inside);
                                tzoiDilate3x3_8u_C3R(from, src.step, to, dst.step, inside);
                                tzoiSub_8u_C3IRSfs(eroded, eroded.step, to, dst.step, inside, -1);
                            }},
                       });

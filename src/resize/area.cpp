// The coverage weights of area averaging. Their last bits decide how means that end in a half are rounded,
// and are a contract.
#include "resize/area.h"

namespace tzo::resize {

namespace {

// The weight of `units` of a pixel that has `whole` units. Thirds are truncated, not rounded: 1/3 + 2/3 is
// below 1.
Tzo32f coverage(Tzo64s units, Tzo64s whole)
{
    if (units == whole) return 1;
    return whole == 3 ? static_cast<Tzo32f>(units) * 0x1.555554p-2F
                      : static_cast<Tzo32f>(static_cast<double>(units) / static_cast<double>(whole));
}

// Area i of `dst` over `src` pixels; part(units) weighs so many units of 1 / dst pixels.
template <class Part> Cover<Tzo32f> coverAt(Tzo64s i, Tzo64s src, Tzo64s dst, Part part)
{
    const Tzo64s first = i * src / dst, last = ((i + 1) * src - 1) / dst;
    return {static_cast<Tzo32s>(first), static_cast<Tzo32s>(last - first + 1),
            part((first + 1) * dst - i * src), part((i + 1) * src - last * dst)};
}

// For each layout of FixedWeights: bit u is set where the weight of u units is a constant. The rest of that
// pixel has 1 minus it. With no bit set, the layout has no constants for the ratio.
constexpr unsigned all = ~0U;
constexpr struct {
    Tzo32s src, dst;
    unsigned constants[4];
} commonRatios[] = {
    {4, 3, {all, all, all, all}},
    {5, 3, {all, all, 1 << 1, 1 << 1}},
    {7, 3, {all, all, 1 << 1, 1 << 1}},
    {8, 3, {all, 0, 1 << 2, 1 << 1}},
    {6, 5, {all, all, 1 << 1 | 1 << 2, 1 << 1 | 1 << 2}},
    {10, 7, {all, 0, 1 << 2 | 1 << 3 | 1 << 6, 1 << 2 | 1 << 3 | 1 << 6}},
};

} // namespace

// An area shares its last source pixel with the next one, which takes the rest. So the weights are running
// differences in single precision. Errors would accumulate along a long period: its weights are computed one
// by one.
void measureAreas(const Axis& axis, Unaligned<Cover<Tzo32f>>* covers)
{
    const Tzo64s src = axis.srcPeriod, dst = axis.dstPeriod;
    const bool isLong = src * dst >= 1 << 23;
    const Tzo32f ratio = static_cast<Tzo32f>(src) / static_cast<Tzo32f>(dst);
    Tzo32f rest = 1; // of the source pixel that the area begins with
    for (Tzo64s i = 0; i < dst; ++i) {
        Cover<Tzo32f> cover = coverAt(i, src, dst, [&](Tzo64s units) { return coverage(units, dst); });
        if (!isLong) {
            cover.head = rest;
            cover.tail = ratio - rest - static_cast<Tzo32f>(cover.count - 2);
            // The excess would go to the next pixel.
            if (cover.count < axis.maxCover()) cover.tail = std::min(cover.tail, 1.0F);
            rest = 1 - cover.tail;
        }
        covers[i] = cover;
    }
}

AreaAxis<Tzo32f> withFixedWeights(AreaAxis<Tzo32f> x, FixedWeights layout, FixedCovers& storage)
{
    for (const auto& ratio : commonRatios) {
        const unsigned constants = ratio.constants[static_cast<int>(layout)];
        if (ratio.src != x.srcPeriod || ratio.dst != x.dstPeriod || constants == 0) continue;
        for (Tzo32s i = 0; i < ratio.dst; ++i)
            storage[i] = coverAt(i, ratio.src, ratio.dst, [&](Tzo64s units) {
                return constants >> units & 1 ? coverage(units, ratio.dst)
                                              : 1 - coverage(ratio.dst - units, ratio.dst);
            });
        x.covers = storage;
    }
    return x;
}

} // namespace tzo::resize

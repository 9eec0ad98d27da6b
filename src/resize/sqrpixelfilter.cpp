// Filters by factors and shifts: the weights of every destination column and row.
#include "resize/linear8u.h"
#include "resize/resample.h"
#include "resize/sqrpixel.h"

namespace tzo::resize {

namespace {

// The weight of a source pixel at an absolute distance from the centre. A mode without a case of
// its own gets the Lanczos kernel of three lobes, which is cut off at 3.
double weightAt(TzoInterpMode method, double distance)
{
    switch (method) {
    case TzoInterpLinear:
        return std::max(0.0, 1 - distance);
    case TzoInterpCubic:
        return lagrangeKernel(distance);
    case TzoInterpCubicBSpline:
        return CubicKernel{1, 0}(distance);
    case TzoInterpCubicCatmullRom:
        return CubicKernel{0, 0.5}(distance);
    case TzoInterpCubicB05C03:
        return CubicKernel{0.5, 0.3}(distance);
    default:
        return distance < 3 ? sinc(distance) * sinc(distance / 3) : 0;
    }
}

// How far a filter reaches, in source pixels. An area mean is one that weighs pixels by the part they have in the area.
double reachOf(const Mapping& mapping, const Side& side)
{
    // An area of length 2.5 reaches 1.25 from its centre, and pixels it touches have centres up to
    // half a pixel further: 1.75, rounded up to 2.
    if (mapping.method == TzoInterpSuper) return std::ceil((side.length + 1) / 2);
    const int lobes = mapping.method == TzoInterpLinear ? 1 : mapping.method == TzoInterpLanczos ? 3 : 2;
    // Antialiasing stretches the kernel when shrinking but does not narrow it when enlarging: a
    // cubic reaches 5 pixels at length 2.5 and 2 at length 0.5.
    return mapping.antialiasing ? std::ceil(lobes * std::max(1.0, side.length)) : lobes;
}

template <class Weight> void placeFilter(PlanBuilder& builder, const Mapping& mapping)
{
    const auto build = [&](Axis& axis, const Side& side, int count, const auto& put) {
        builder.buildAxis<Weight>(
            axis, count, [&](Tzo32s i) { return side.centreOf(i); }, put);
    };
    const auto buildBoth = [&](int count, const auto& put) {
        build(builder.plan.y, mapping.y, count, put);
        build(builder.plan.x, mapping.x, count, put);
    };
    // Of the two pixels just the second one's weight is stored, in fixed point; the first one's is
    // what remains to 1.
    if constexpr (std::is_integral_v<Weight>)
        return buildBoth(1, [](auto* second, double fraction) { *second = toFixed(fraction); });
    else {
        const auto kernel = [&](double distance) { return weightAt(mapping.method, distance); };
        const auto linear = [](auto* second, double fraction) { *second = static_cast<Weight>(fraction); };
        const bool isNarrow = !mapping.antialiasing;
        // The counts of 4 and 6 must match the reach of 2 and 3 from reachOf(). Lanczos in double
        // takes the wide path below, with scale 1.
        if (isNarrow && isCubic(mapping.method)) return buildBoth(4, CubicWeights{kernel});
        if constexpr (std::is_same_v<Weight, Tzo32f>)
            if (isNarrow && mapping.method == TzoInterpLanczos) return buildBoth(6, LanczosWeights(3));

        const auto buildWide = [&](Axis& axis, const Side& side) {
            // Two linear weights add up to 1, so the fraction alone describes them.
            if (axis.half == 1) return build(axis, side, 1, linear);
            const double scale = isNarrow ? 1 : std::min(1.0, 1 / side.length);
            build(axis, side, 2 * axis.half, [&](Cell<Weight>* weights, double fraction) {
                double sum = 0;
                for (Tzo32s k = 0; k < 2 * axis.half; ++k) {
                    // Weight k belongs to the pixel k - half + 1 away from the one that `fraction`
                    // counts from. With half 2 and fraction 0.25 the distances are 1.25, 0.25,
                    // 0.75 and 1.75; for an area of length 2.5 the weights become 0.5, 1, 1 and 0.
                    const double distance = std::abs(k - axis.half + 1 - fraction);
                    const double weight = mapping.method == TzoInterpSuper
                                              ? std::clamp((side.length + 1) / 2 - distance, 0.0, 1.0)
                                              : scale * kernel(scale * distance);
                    weights[k] = static_cast<Weight>(weight);
                    sum += weight;
                }
                // Dividing by the sum makes the weights add up to 1 but for rounding, so a flat
                // region keeps its value. A sum of 2.5 turns 0.5, 1, 1 and 0 into 0.2, 0.4, 0.4
                // and 0.
                for (Tzo32s k = 0; k < 2 * axis.half; ++k) weights[k] = static_cast<Weight>(weights[k] / sum);
            });
        };
        buildWide(builder.plan.y, mapping.y);
        buildWide(builder.plan.x, mapping.x);
    }
}

} // namespace

template <class T> WorkBytes filterBytes(const Mapping& mapping, int channels)
{
    const auto tableOf = [&](const Side& side) {
        // An index and 2 * reach weights for each position: 100 positions of a cubic in single
        // precision without antialiasing take (4 + 4 * 4) * 100 = 2000 bytes. Where a single
        // fraction is stored, this is more than the table needs.
        return (sizeof(Tzo32s) + 2 * reachOf(mapping, side) * sizeof(Sum<T>)) * side.count;
    };
    return {sizeof(TzoResizePlan) + tableOf(mapping.x) + tableOf(mapping.y),
            workBytes<T>(mapping.x.count, channels, reachOf(mapping, mapping.y))};
}

template <class L, class T> void filter(const Mapping& mapping, const Planes<T>& planes, std::byte* memory)
{
    const auto axisOf = [&](const Side& side) {
        // The source pixels that all positions span, capped because casting a double beyond the
        // range of 32 bits is undefined.
        const double reached = std::min<double>(std::ceil(side.length * side.count), INT32_MAX);
        return Axis(static_cast<Tzo32s>(reached), side.count, static_cast<Tzo32s>(reachOf(mapping, side)));
    };
    auto* const spec = reinterpret_cast<TzoResizePlan*>(memory);
    PlanBuilder builder(spec, Method::linear, axisOf(mapping.x), axisOf(mapping.y));
    // Decides both the type of the stored weights and the routine that reads them, so the two
    // tests of it must agree.
    const bool isFixed =
        std::is_same_v<T, Tzo8u> && mapping.method == TzoInterpLinear && !mapping.antialiasing;
    if (isFixed)
        placeFilter<Tzo16u>(builder, mapping);
    else
        placeFilter<Sum<T>>(builder, mapping);
    // Comes after both axes are placed. The memory it returns is work space that the planes use in
    // turn.
    std::byte* const rest = builder.finish(planId<T>);
    const Plan plan(spec);
    for (int i = 0; i < planes.count; ++i) {
        const Tile<T> tile{plan,
                           planes.src[i],
                           planes.dst[i],
                           {0, 0},
                           mapping.size(),
                           {0, mapping.x.pixels - 1},
                           {0, mapping.y.pixels - 1},
                           rest};
        if constexpr (std::is_same_v<T, Tzo8u>)
            if (isFixed) {
                resampleLinear8u<L>(tile, true);
                continue;
            }
        if (std::is_floating_point_v<T> || mapping.antialiasing)
            resample<L>(tile);
        else if (isCubic(mapping.method))
            resampleWithBands<L>(tile, Bands(tile), Rounding::halvesAway);
        else
            resample<L>(tile, Rounding::halvesAway);
    }
}

#define TZO_FILTER(T)                                                                                        \
    template WorkBytes filterBytes<T>(const Mapping&, int);                                                  \
    template void filter<C1>(const Mapping&, const Planes<T>&, std::byte*);                                  \
    template void filter<C3>(const Mapping&, const Planes<T>&, std::byte*);                                  \
    template void filter<C4>(const Mapping&, const Planes<T>&, std::byte*);                                  \
    template void filter<AC4>(const Mapping&, const Planes<T>&, std::byte*);
TZO_FILTER(Tzo8u)
TZO_FILTER(Tzo16u)
TZO_FILTER(Tzo16s)
TZO_FILTER(Tzo32f)
TZO_FILTER(Tzo64f)

} // namespace tzo::resize

// The plans of the methods.
#include "resize/plan.h"

#include "resize/area.h"
#include "resize/linear8u.h"

namespace tzo::resize {

namespace {

// A linear plan holds one weight for each position: that of the second pixel.
template <class Weight> std::byte* planFractions(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id)
{
    // The weight type decides both the method recorded in the plan and the conversion of the
    // fraction. resizeTile() refuses a plan whose method is not the one it was asked for.
    constexpr bool isFixed = std::is_integral_v<Weight>;
    PlanBuilder builder(spec, isFixed ? Method::linearFixed : Method::linear, {src.width, dst.width, 1},
                        {src.height, dst.height, 1});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x})
        builder.buildAxis<Weight>(*axis, 1, [](Unaligned<Weight>* weight, double fraction) {
            *weight = isFixed ? toFixed(fraction) : static_cast<Weight>(fraction);
        });
    return builder.finish(id);
}

} // namespace

// The half-width 0 says that there is no filter, and no weights are stored.
std::byte* planNearest(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id)
{
    PlanBuilder builder(spec, Method::nearest, {src.width, dst.width, 0}, {src.height, dst.height, 0});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x}) {
        auto* const indices = builder.allocate<Tzo32s>(axis->indices, axis->dst);
        // From 2 to 3 pixels the centres are 1/3, 1 and 5/3, which gives the indices 0, 0 and 1.
        const double ratio = static_cast<double>(axis->src) / axis->dst;
        // A point on the edge between two pixels belongs to the first of them.
        for (Tzo32s i = 0; i < axis->dst; ++i) indices[i] = static_cast<Tzo32s>(ratio * (0.5 + i) - 1e-10);
    }
    return builder.finish(id);
}

std::byte* planLinear(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id)
{
    return planFractions<Tzo32f>(spec, src, dst, id);
}
std::byte* planLinear8u(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id)
{
    // Stores the weights in units of 1/16384: a fraction of 0.25 becomes 4096.
    return planFractions<Tzo16u>(spec, src, dst, id);
}
std::byte* planLinear64f(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id)
{
    // The method is the same as in planLinear(), so only the identifier tells the two apart: pass
    // doublePrecision, or the doubles could be read as floats.
    return planFractions<Tzo64f>(spec, src, dst, id);
}

// Three lobes give six weights for each position, for the pixels from floor(x) - 2 to floor(x) +
// 3.
std::byte* planLanczos(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, int lobes, Tzo32u id)
{
    const LanczosWeights weights(lobes);
    PlanBuilder builder(spec, Method::lanczos, {src.width, dst.width, lobes},
                        {src.height, dst.height, lobes});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x})
        builder.buildAxis<Tzo32f>(*axis, 2 * lobes, weights);
    return builder.finish(id);
}

std::byte* planArea(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id)
{
    PlanBuilder builder(spec, Method::super, {src.width, dst.width, 0}, {src.height, dst.height, 0});
    // One period of covers is enough, since coverOf() shifts them. From 6 to 4 pixels the period
    // is 3 to 2: position 3 uses cover 1, moved on by 3 source pixels.
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x})
        measureAreas(*axis, builder.allocate<Cover<Tzo32f>>(axis->weights, axis->dstPeriod));
    return builder.finish(id);
}

} // namespace tzo::resize

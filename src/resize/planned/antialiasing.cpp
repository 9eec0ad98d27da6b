// tzoiResizeAntialiasing: where the image shrinks, the kernel is stretched by the ratio and so becomes a
// low-pass filter.
#include "tzoi/resize.h"

#include "resize/kernels.h"
#include "resize/planned/driver.h"
#include "resize/planned/exports.h"
#include "resize/separable.h"

namespace tzo::resize {
namespace {

// The filter's radius is `lobes` source pixels, or destination pixels where those are larger.
Axis axisOf(Tzo32s src, Tzo32s dst, int lobes)
{
    // From 9 to 4 pixels with two lobes this is 2.25 * 2 = 4.5, rounded up to 5 so that the taps
    // reach the whole stretched kernel.
    const double half = static_cast<double>(src) / dst * lobes;
    return {src, dst, dst < src ? static_cast<Tzo32s>(std::ceil(half)) : lobes};
}

// The normalised weights of one position. The steps in single precision are a contract.
template <class Kernel> struct StretchedWeights {
    Kernel kernel;
    // Destination pixels per source pixel, but at most 1, so that enlarging leaves the kernel
    // unstretched.
    double scale;
    // Must equal the half-width of the axis, because it decides how many weights are written.
    Tzo32s half;

    void operator()(Unaligned<Tzo32f>* weights, double fraction) const
    {
        // The distance from the centre to the first tap, floor(x) - half + 1. For half = 2 and a
        // fraction of 0.25 the taps lie at -1.25, -0.25, 0.75 and 1.75.
        Tzo32f distance = static_cast<Tzo32f>(1 - half - fraction), sum = 0;
        if (half == 1) { // only the weight of the second pixel is stored
            // Dividing by the sum makes the pair add up to 1, so the first weight follows from the
            // second. With the linear kernel and a scale of 1, `second` is the fraction itself.
            const Tzo32f first = weightAt(distance), second = weightAt(distance + 1);
            *weights = second / (first + second);
            return;
        }
        for (Tzo32s k = 0; k < 2 * half; ++k, distance += 1) {
            weights[k] = weightAt(distance);
            sum += weights[k];
        }
        // This needs a second pass, as the sum is known only after the last tap. Samples of a
        // stretched kernel need not add up to 1, and without the division even areas would change
        // their brightness.
        for (Tzo32s k = 0; k < 2 * half; ++k) weights[k] = weights[k] / sum;
    }
    Tzo32f weightAt(Tzo32f distance) const
    {
        // At half size the scale is 0.5, so a tap 3 pixels away takes the kernel's value at 1.5.
        // The kernel never sees a negative distance.
        const auto unscaled = static_cast<Tzo32f>(kernel(static_cast<Tzo32f>(std::abs(scale * distance))));
        return static_cast<Tzo32f>(scale * unscaled);
    }
};

template <class Kernel>
TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoInterpMode method, int lobes,
                    TzoResizePlan* spec, Kernel kernel)
{
    // Null pointers and empty sizes must have been refused by the caller: axisOf() divides by the
    // destination size.
    if (auto status = checkPlanSize(srcSize, dstSize, method, true)) return status;
    PlanBuilder builder(spec, Method::antialiasing, axisOf(srcSize.width, dstSize.width, lobes),
                        axisOf(srcSize.height, dstSize.height, lobes));
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x}) {
        // Each axis has its own scale, as an image may shrink in width and grow in height: 100 to
        // 50 gives 0.5, 100 to 200 gives 1.
        const double scale = std::min(1.0, static_cast<double>(axis->dst) / axis->src);
        // The count has to agree with what StretchedWeights writes and with what Plan::taps()
        // reports: a single weight for a half-width of 1, otherwise two for each unit of it.
        builder.buildAxis<Tzo32f>(*axis, axis->half == 1 ? 1 : 2 * axis->half,
                                  StretchedWeights<Kernel>{kernel, scale, axis->half});
    }
    builder.finish(TzoResizePlan::ordinary);
    return StatusOk;
}

template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    return resizeTile<L>(Method::antialiasing, call, [](const Tile<T>& tile) {
        if constexpr (std::is_floating_point_v<T>)
            resample<L>(tile);
        else
            resampleWithBands<L>(tile, EdgeBands(tile), {Rounding::towardZero}); // a contract
    });
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

// The kernel must be cut to 0 from 1 on, because the rounded-up radius can include taps outside
// it. From 5 to 2 pixels the half-width is 3, and a tap at 2.75 is looked up at 1.1, where 1 - a
// would be negative.
#define TZO_RESIZE_ANTIALIASING_LINEAR_INIT(name)                                                            \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec, Tzo8u* pInitBuf) \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        if (auto status = firstError(checkPointers(pSpec, pInitBuf), checkSizes(srcSize, dstSize, 1)))       \
            return status;                                                                                   \
        return build(srcSize, dstSize, TzoInterpLinear, 1, pSpec,                                            \
                     [](Tzo32f a) { return a < 1 ? 1 - a : 0; });                                            \
    }
// Two lobes, since the kernel reaches two pixels to each side before it is stretched. B and C go
// to the kernel unchanged.
#define TZO_RESIZE_ANTIALIASING_CUBIC_INIT(name)                                                             \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB, Tzo32f valueC,          \
                                TzoResizePlan* pSpec, Tzo8u* pInitBuf)                                       \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        if (auto status = firstError(checkPointers(pSpec, pInitBuf), checkSizes(srcSize, dstSize, 1)))       \
            return status;                                                                                   \
        return build(srcSize, dstSize, TzoInterpCubicCatmullRom, 2, pSpec, CubicKernel{valueB, valueC});     \
    }
// The number of lobes is checked after pointers and sizes, so their errors take precedence.
// Halving with three lobes gives a half-width of 6 and twelve weights for each position.
#define TZO_RESIZE_ANTIALIASING_LANCZOS_INIT(name)                                                           \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, \
                                Tzo8u* pInitBuf)                                                             \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        if (auto status = firstError(checkPointers(pSpec, pInitBuf), checkSizes(srcSize, dstSize, 1)))       \
            return status;                                                                                   \
        if (numLobes != 2 && numLobes != 3) return StatusNotSupported;                                       \
        const int lobes = static_cast<int>(numLobes);                                                        \
        return build(srcSize, dstSize, TzoInterpLanczos, lobes, pSpec, [=](Tzo32f a) {                       \
            return a < lobes ? sinc(a) * sinc(a / static_cast<Tzo32f>(lobes)) : 0;                           \
        });                                                                                                  \
    }
#include "resize/planned/antialiasing.inc"

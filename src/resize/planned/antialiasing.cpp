// tzoiResizeAntialiasing: filters that widen where the image shrinks, so that every source pixel counts.
#include "tzoi/resize.h"

#include "resize/kernels.h"
#include "resize/separable.h"

using namespace tzo;
using namespace tzo::resize;

namespace {

// Axes and filters: `lobes` source pixels to each side, destination pixels where those are larger.
Axis axisOf(Tzo32s src, Tzo32s dst, int lobes)
{
    const double half = static_cast<double>(src) / dst * lobes;
    return {src, dst, dst < src ? static_cast<Tzo32s>(std::ceil(half)) : lobes};
}

template <class Kernel>
TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoInterpMode method, int lobes,
                    TzoResizePlan* spec, Kernel kernel)
{
    if (auto status = checkPlanSize(srcSize, dstSize, method, true)) return status;
    PlanBuilder builder(spec, Method::antialiasing, axisOf(srcSize.width, dstSize.width, lobes),
                        axisOf(srcSize.height, dstSize.height, lobes));
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x}) {
        const double scale = std::min(1.0, static_cast<double>(axis->dst) / axis->src);
        const auto weight = [&](Tzo32f distance) {
            const auto atDistance =
                static_cast<Tzo32f>(kernel(static_cast<Tzo32f>(std::abs(scale * distance))));
            return static_cast<Tzo32f>(scale * atDistance);
        };
        const auto first = [&](double fraction) { return static_cast<Tzo32f>(1 - axis->half - fraction); };
        if (axis->half == 1)
            builder.buildAxis<Tzo32f>(*axis, 1, [&](Unaligned<Tzo32f>* second, double fraction) {
                const Tzo32f a = weight(first(fraction)), b = weight(first(fraction) + 1);
                *second = b / (a + b);
            });
        else
            builder.buildAxis<Tzo32f>(*axis, 2 * axis->half,
                                      [&](Unaligned<Tzo32f>* weights, double fraction) {
                                          Tzo32f distance = first(fraction), sum = 0;
                                          for (Tzo32s k = 0; k < 2 * axis->half; ++k, distance += 1) {
                                              weights[k] = weight(distance);
                                              sum += weights[k];
                                          }
                                          for (Tzo32s k = 0; k < 2 * axis->half; ++k)
                                              weights[k] = weights[k] / sum;
                                      });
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
            resampleWithBands<L>(tile, Bands(tile), {Rounding::towardZero});
    });
}

} // namespace

#define TZO_RESIZE_ANTIALIASING_LINEAR_INIT(name)                                                            \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec, Tzo8u* pInitBuf) \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        if (auto status = firstError(checkPointers(pSpec, pInitBuf), checkSizes(srcSize, dstSize, 1)))       \
            return status;                                                                                   \
        return build(srcSize, dstSize, TzoInterpLinear, 1, pSpec,                                            \
                     [](Tzo32f a) { return a < 1 ? 1 - a : 0; });                                            \
    }
#define TZO_RESIZE_ANTIALIASING_CUBIC_INIT(name)                                                             \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB, Tzo32f valueC,          \
                                TzoResizePlan* pSpec, Tzo8u* pInitBuf)                                       \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        if (auto status = firstError(checkPointers(pSpec, pInitBuf), checkSizes(srcSize, dstSize, 1)))       \
            return status;                                                                                   \
        return build(srcSize, dstSize, TzoInterpCubicCatmullRom, 2, pSpec, CubicKernel{valueB, valueC});     \
    }
#define TZO_RESIZE_ANTIALIASING_LANCZOS_INIT(name)                                                           \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, \
                                Tzo8u* pInitBuf)                                                             \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        if (auto status = firstError(checkPointers(pSpec, pInitBuf), checkSizes(srcSize, dstSize, 1)))       \
            return status;                                                                                   \
        if (numLobes != 2 && numLobes != 3) return StatusNotSupported;                                       \
        const int lobes = static_cast<int>(numLobes);                                                        \
        return build(srcSize, dstSize, TzoInterpLanczos, lobes, pSpec, [=](Tzo32f a) {                       \
            return a < lobes ? static_cast<Tzo32f>(sinc(a)) * static_cast<Tzo32f>(sinc(a / lobes)) : 0;      \
        });                                                                                                  \
    }
#define TZO_RESIZE_BORDER TZO_RESIZE_RUN_BORDER
#include "resize/planned/resizeantialiasing.inc"

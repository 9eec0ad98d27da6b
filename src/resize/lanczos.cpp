// tzoiResizeLanczos: the 4 or 6 nearest columns and rows, weighted by a windowed sine.
#include "tzoi/resize.h"

#include "resize/kernels.h"
#include "resize/resample.h"

using namespace tzo;
using namespace tzo::resize;

namespace {

// Weights lie on lines between samples of the kernel.
class SampledKernel {
public:
    // Two lobes fill 401 entries (200 steps a pixel), three fill 301 (100 steps). The rest of the
    // 402 stay zero, so reading the entry after the last sample stays inside the array.
    explicit SampledKernel(int lobes) : lobes(lobes), perPixel(lobes == 2 ? 200 : 100)
    {
        for (int i = 0; i <= lobes * perPixel; ++i) {
            const double x = static_cast<double>(i) / perPixel;
            // Computed in double and rounded to single precision once, when stored.
            samples[i] = static_cast<Tzo32f>(sinc(x) * sinc(x / lobes));
        }
    }
    Tzo32f operator()(Tzo32f distance) const
    {
        // Written as a negation so that a NaN gives 0 too, instead of reaching the conversion to
        // an index.
        if (!(distance < static_cast<Tzo32f>(lobes))) return 0;
        // With three lobes, a distance of 0.3025 gives place 30.25: a quarter of the way from
        // sample 30 to sample 31.
        const auto place = static_cast<Tzo32f>(static_cast<double>(distance) * perPixel);
        const int i = static_cast<int>(place);
        return (samples[i + 1] - samples[i]) * (place - static_cast<Tzo32f>(i)) + samples[i];
    }

private:
    int lobes, perPixel;
    Tzo32f samples[402] = {};
};

} // namespace

// Does not check `lobes` itself; `build` admits only 2 and 3.
std::byte* resize::planLanczos(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, int lobes, Tzo32u id)
{
    const SampledKernel kernel(lobes);
    PlanBuilder builder(spec, Method::lanczos, {src.width, dst.width, lobes},
                        {src.height, dst.height, lobes});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x})
        builder.buildAxis<Tzo32f>(*axis, 2 * lobes, [&](Cell<Tzo32f>* weights, double fraction) {
            // With two lobes and a fraction of 0.25 the distances run -1.25, -0.25, 0.75, 1.75. At
            // fraction 0 the last one equals `lobes` and weighs 0.
            Tzo32f distance = static_cast<Tzo32f>(1 - lobes) - static_cast<Tzo32f>(fraction), sum = 0;
            for (int k = 0; k < 2 * lobes; ++k, distance += 1) {
                weights[k] = kernel(std::abs(distance));
                sum += weights[k];
            }
            // Needs the complete sum, hence a second loop. It makes the weights add up to 1, apart
            // from rounding, so flat areas keep their level.
            for (int k = 0; k < 2 * lobes; ++k) weights[k] = weights[k] / sum;
        });
    return builder.finish(id);
}

namespace {

TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, Tzo32u lobes, TzoResizePlan* spec,
                    const Tzo8u* work)
{
    // `work` must not be null, but is otherwise unused: the kernel table lives on the stack of
    // `planLanczos`.
    if (auto status = firstOf(null(spec, work), checkSizes(srcSize, dstSize, 1))) return status;
    if (lobes != 2 && lobes != 3) return StatusNotSupported;
    const int half = static_cast<int>(lobes);
    // The sizes are checked again, now with the 4 or 6 taps, which are known only once `lobes` is
    // accepted.
    if (auto status = checkSizes(srcSize, dstSize, 2 * half)) return status;
    planLanczos(spec, srcSize, dstSize, half, TzoResizePlan::ordinary);
    return StatusOk;
}

template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    return resizeTile<L>(Method::lanczos, call, [](const Tile<T>& tile) { resample<L>(tile); });
}

} // namespace

#define TZO_RESIZE_LANCZOS_INIT(name, T)                                                                     \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, \
                                Tzo8u* pInitBuf)                                                             \
    {                                                                                                        \
        return build(srcSize, dstSize, numLobes, pSpec, pInitBuf);                                           \
    }
#define TZO_RESIZE_BORDER TZO_RESIZE_RUN_BORDER
#include "tzoi/resizelanczos.inc"

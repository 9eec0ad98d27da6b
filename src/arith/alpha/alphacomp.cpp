// tzoiAlphaComp: Porter-Duff compositing with an alpha for each pixel.
#include "tzoi/alpha.h"

#include "arith/alpha/composition.h"

namespace tzo::arith {
namespace {

// Composes two images whose alphas are read along with their colours. The entry points wrap
// pointers and steps into images, and the checks return an error before any pixel is written. The
// operation then selects a composition, which pointwise applies through one of two small functors
// that arrange colours and alphas as its arguments. Interleaved pixels are finished in one pass;
// planes take one pass for each colour and a last one for the alpha, which also serves images of
// alphas only.
template <class Composition> struct InterleavedAlphas {
    static constexpr int pixel = 4;
    Composition compose;
    auto operator()(auto x, auto x2) const
    {
        // The alpha lane must not be scaled by itself, so the first alpha argument is opaque there
        // while the second keeps the alpha. An 8u pixel with alpha 128 passes 128, 128, 128, 255
        // and then 128 four times.
        const auto alpha = alphaOf(x), alpha2 = alphaOf(x2);
        return compose(compose.from(x), compose.from(withOpaqueAlpha(alpha)), compose.from(alpha),
                       compose.from(x2), compose.from(withOpaqueAlpha(alpha2)), compose.from(alpha2));
    }
};
// In a plane all lanes are of one kind, so none needs an opaque factor and one alpha serves as
// both arguments.
template <class Composition> struct PlanarAlphas {
    Composition compose;
    auto operator()(auto x, auto alpha, auto x2, auto alpha2) const
    {
        const auto a = compose.from(alpha), a2 = compose.from(alpha2);
        return compose(compose.from(x), a, a, compose.from(x2), a2, a2);
    }
};

// Images of alphas only.
template <class T>
void composeAlphas(Image<const T> src1, Image<const T> src2, Image<T> dst, TzoExtent size,
                   TzoCompositeOp operation)
{
    // The remainder maps an operation from TzoCompositePremultiplied upward to the one as far
    // above 0, so both use the same alpha factors. The alpha plane then stands in for colour and
    // alpha alike.
    const BlendFactors factors = alphaFactorsOf(operation % TzoCompositePremultiplied);
    const Composition<T, true, false> composition(factors, factors);
    pointwise<C1>(dst, size, PlanarAlphas{composition}, src1, src1, src2, src2);
}

using AC1 = Layout<1, 0>; // no colours
template <class L, class T>
TzoResultCode alphaComp(Image<const T> src1, Image<const T> src2, Image<T> dst, TzoExtent size,
                        TzoCompositeOp operation)
{
    if (const auto status =
            checkComposition(checkPointers(src1.pixels, src2.pixels, dst.pixels), size, operation))
        return status;
    // Layouts other than AC1 are written as C4, so the fourth channel receives the composed alpha.
    if constexpr (std::is_same_v<L, AC1>)
        composeAlphas(src1, src2, dst, size, operation);
    else
        withComposition<T>(operation, true, [&](auto composition) {
            pointwise<C4>(dst, size, InterleavedAlphas{composition}, src1, src2);
        });
    return StatusOk;
}

template <class T>
TzoResultCode alphaCompPlanes(const T* const* src1, int src1Step, const T* const* src2, int src2Step,
                              T* const* dst, int dstStep, TzoExtent size, TzoCompositeOp operation)
{
    // This must precede planes, which reads four entries from each array without a test.
    if (const auto status = checkComposition(checkPlanes(src1, src2, dst), size, operation)) return status;
    const auto a = planes(src1, src1Step), b = planes(src2, src2Step);
    const auto to = planes(dst, dstStep);
    withComposition<T>(operation, false, [&](auto composition) {
        for (int c = 0; c < 3; ++c)
            pointwise<C1>(to[c], size, PlanarAlphas{composition}, a[c], a[3],
                          secondColors(a[c], b[c], operation), b[3]);
    });
    composeAlphas(a[3], b[3], to[3], size, operation); // last: it may be the alpha of a source
    return StatusOk;
}

} // namespace
} // namespace tzo::arith

using namespace tzo;
using namespace tzo::arith;

#define TZO_ALPHA_COMP(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize, TzoCompositeOp operation)                    \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return alphaComp<layout, T>({src1, src1Step}, {src2, src2Step}, {dst, dstStep}, roiSize, operation); \
    }
// The [4] in a parameter is just a pointer to the compiler; callers must supply four entries, as
// checkPlanes reads up to that many.
#define TZO_ALPHA_COMP_AP4(name, T)                                                                          \
    TzoResultCode TZO_CALL name(const T* const src1[4], int src1Step, const T* const src2[4], int src2Step,  \
                                T* const dst[4], int dstStep, TzoExtent roiSize, TzoCompositeOp operation)   \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return alphaCompPlanes(src1, src1Step, src2, src2Step, dst, dstStep, roiSize, operation);            \
    }
#include "arith/alpha/alphacomp.inc"

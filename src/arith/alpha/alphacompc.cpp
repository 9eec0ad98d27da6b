// tzoiAlphaCompC and tzoiAlphaCompColorKey: Porter-Duff compositing with a constant alpha for each image.
#include "tzoi/alpha.h"

#include "arith/alpha/composition.h"

namespace tzo::arith {
namespace {

// Composes two images when one alpha holds for the whole of each, whatever their pixels contain.
// An entry point checks its arguments, lets the operation select a composition, and binds it to
// the two alphas in a functor that pointwise runs over the region. Planar images repeat this for
// the three colour planes. The colour key variant wraps the same functor in another that replaces
// its result by the second image's pixel wherever the first image matches the key.
template <class Composition> struct ConstantAlphas {
    using T = typename Composition::Value;
    Composition compose;
    T alpha, alpha2;
    auto operator()(auto x, auto x2) const
    {
        // The alphas are broadcast to whatever type compose.from gives for the pixels, so one
        // functor serves all value types. That type is deduced from a const variable, hence the
        // removal of const. As a constant alpha is the same in all lanes, it fills both alpha
        // arguments.
        const auto a = compose.from(x), b = std::remove_const_t<decltype(a)>(alpha),
                   b2 = std::remove_const_t<decltype(a)>(alpha2);
        return compose(a, b, b, compose.from(x2), b2, b2);
    }
};

// A fourth channel gets no special treatment in the functor: if the layout writes it, it is
// composed with the same constants as a colour.
template <class L, class T>
TzoResultCode alphaCompC(Image<const T> src1, T alpha1, Image<const T> src2, T alpha2, Image<T> dst,
                         TzoExtent size, TzoCompositeOp operation)
{
    if (const auto status =
            checkComposition(checkPointers(src1.pixels, src2.pixels, dst.pixels), size, operation))
        return status;
    withComposition<T>(operation, false, [&](auto composition) {
        pointwise<L>(dst, size, ConstantAlphas{composition, alpha1, alpha2}, src1,
                     secondColors(src1, src2, operation));
    });
    return StatusOk;
}

template <class T>
TzoResultCode alphaCompCPlanes(const T* const* src1, int src1Step, T alpha1, const T* const* src2,
                               int src2Step, T alpha2, T* const* dst, int dstStep, TzoExtent size,
                               TzoCompositeOp operation)
{
    // All four planes must be present, although the loop reads and writes just the first three and
    // leaves the alpha plane of the result as it was. Size and operation are the same in each
    // pass, so an invalid one fails on plane 0, before anything is written.
    TzoResultCode status = checkPlanes(src1, src2, dst);
    for (int c = 0; c < 3 && !status; ++c)
        status = alphaCompC<C1, T>({src1[c], src1Step}, alpha1, {src2[c], src2Step}, alpha2,
                                   {dst[c], dstStep}, size, operation);
    return status;
}

// Where the first image has the colour of the key, the second shows as it is.
template <class Formula> struct KeyedComposition {
    // Pixels must arrive whole, so that a 32-bit lane covers the four bytes of a single pixel.
    static constexpr int pixel = 4;
    Formula formula;
    Tzo32s key;
    auto operator()(auto x, auto x2) const
    {
        // The comparison takes in all four bytes, the fourth included: a key of 1, 2, 3, 0 does
        // not match a pixel of 1, 2, 3, 255.
        const auto isKey = reinterpret<Tzo32s>(x) == key;
        // The formula is computed for all pixels, and the mask then picks one result for each, so
        // there is no branch.
        return reinterpret<Tzo8u>(
            select(isKey, reinterpret<Tzo32s>(x2), reinterpret<Tzo32s>(formula(x, x2))));
    }
};

} // namespace
} // namespace tzo::arith

using namespace tzo;
using namespace tzo::arith;

#define TZO_ALPHA_COMP_C(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, T alpha1, const T* src2, int src2Step,          \
                                T alpha2, T* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation)  \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return alphaCompC<layout, T>({src1, src1Step}, alpha1, {src2, src2Step}, alpha2, {dst, dstStep},     \
                                     roiSize, operation);                                                    \
    }
#define TZO_ALPHA_COMP_C_AP4(name, T)                                                                        \
    TzoResultCode TZO_CALL name(const T* const src1[4], int src1Step, T alpha1, const T* const src2[4],      \
                                int src2Step, T alpha2, T* const dst[4], int dstStep, TzoExtent roiSize,     \
                                TzoCompositeOp operation)                                                    \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return alphaCompCPlanes(src1, src1Step, alpha1, src2, src2Step, alpha2, dst, dstStep, roiSize,       \
                                operation);                                                                  \
    }
#include "arith/alpha/alphacompc.inc"

TzoResultCode TZO_CALL tzoiAlphaCompColorKey_8u_AC4R(const Tzo8u* src1, int src1Step, Tzo8u alpha1,
                                                     const Tzo8u* src2, int src2Step, Tzo8u alpha2,
                                                     Tzo8u* dst, int dstStep, TzoExtent roiSize,
                                                     const Tzo8u* colorKey, TzoCompositeOp operation)
{
    const ExceptionGuard masked;
    const auto pointers = checkPointers(src1, src2, dst, colorKey);
    if (const auto status = checkComposition(pointers, roiSize, operation, TzoCompositePremultiplied))
        return status;
    // Copying the bytes keeps them in the order of a pixel in memory, so the comparison holds for
    // either byte order, and colorKey needs no alignment. Four bytes are read from it.
    Tzo32s key;
    std::memcpy(&key, colorKey, sizeof(key));
    withComposition<Tzo8u>(operation, false, [&](auto composition) {
        // The second image is passed directly, without secondColors, because its own pixels must
        // show where the key matches.
        const Image<const Tzo8u> first{src1, src1Step}, second{src2, src2Step};
        pointwise<AC4>(Image<Tzo8u>{dst, dstStep}, roiSize,
                       KeyedComposition{ConstantAlphas{composition, alpha1, alpha2}, key}, first, second);
    });
    return StatusOk;
}

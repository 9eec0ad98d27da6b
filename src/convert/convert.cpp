// tzoiConvert: the same values in another type.
#include "tzoi/convert.h"

#include "frame/checks.h"
#include "frame/math/rounding.h"
#include "frame/pointwise.h"
#include "frame/simd/mxcsr.h"

namespace tzo::conversion {
namespace {

// Converts pixels to another type, one by one, through pointwise. The macros at the end define the
// exported functions: they set up an exception guard, wrap pointers and steps as images, and call
// one of three templates. convertPixels has no rounding argument, roundPixels takes 32f with a
// rounding chosen by the caller, and scalePixels adds a scale factor to that. The templates check
// their arguments before they change the rounding state or write a pixel, and the status they
// return is the function's result.
template <class L, class S, class D>
TzoResultCode convertPixels(Image<const S> src, Image<D> dst, TzoExtent size, TzoResultCode stepStatus)
{
    // The step's status comes from the caller, because some of the functions below take steps
    // without a check.
    if (const auto status = firstError(checkPointers(src.pixels, dst.pixels), checkSize(size), stepStatus))
        return status;
    // Integer results are clamped to the range of D: a 16-bit 300 becomes 255 in 8u, not 44.
    const auto formula = [](auto x) {
        if constexpr (std::is_floating_point_v<D>)
            return convert<D>(x);
        else
            return saturate<D>(x);
    };
    pointwise<L>(dst, size, formula, src);
    return StatusOk;
}

template <class L, class D>
TzoResultCode roundPixels(Image<const Tzo32f> src, Image<D> dst, TzoExtent size, TzoRounding rounding)
{
    const auto pointers = checkPointers(src.pixels, dst.pixels);
    if (const auto status = firstError(pointers, checkSize(size), checkStep(src.step, dst.step)))
        return status;
    // The guards start after the checks, so a return with an error leaves the rounding mode alone.
    // They end in reverse order, the one for rounding first.
    const FlagsGuard flags;
    const RoundingGuard guard(rounding);
    // The processor has no mode that rounds halves away from zero, so roundHalfAway does that
    // first: 2.5 becomes 3, where rounding to nearest even gives 2.
    if (isHalfAway(rounding))
        pointwise<L>(dst, size, [](auto x) { return round<D>(roundHalfAway(x)); }, src);
    else
        pointwise<L>(dst, size, [](auto x) { return round<D>(x); }, src);
    return StatusOk;
}

template <class S, class D>
TzoResultCode scalePixels(Image<const S> src, Image<D> dst, TzoExtent size, TzoRounding rounding,
                          int scaleFactor)
{
    if (const auto status = firstError(checkPointers(src.pixels, dst.pixels), checkSize(size))) return status;
    const FlagsGuard flags;
    // withRounding hands over the formula for this rounding and scale factor, so the choice is
    // made outside the loop over the pixels.
    withRounding<D>(rounding, scaleFactor, [&](auto rounded) { pointwise<C1>(dst, size, rounded, src); });
    return StatusOk;
}

} // namespace
} // namespace tzo::conversion

using namespace tzo;
using namespace tzo::conversion;

// Braced arguments give the compiler no types to deduce, so layout, S and D are spelled out. The
// guard lives until the function returns, and so covers the whole conversion.
#define TZO_CONVERT(name, S, D, layout)                                                                      \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        const ExceptionGuardFor<D> masked;                                                                   \
        return convertPixels<layout, S, D>({src, srcStep}, {dst, dstStep}, roiSize,                          \
                                           checkStep(srcStep, dstStep));                                     \
    }
// That these accept steps below 1 is a contract.
#define TZO_CONVERT_ANY_STEP(name, S, D, layout)                                                             \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        const ExceptionGuardFor<D> masked;                                                                   \
        return convertPixels<layout, S, D>({src, srcStep}, {dst, dstStep}, roiSize, StatusOk);               \
    }
// S has to be Tzo32f: roundPixels takes no other source, and another pointer type does not
// compile.
#define TZO_CONVERT_ROUND(name, S, D, layout)                                                                \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoRounding rounding)                                                        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return roundPixels<layout, D>({src, srcStep}, {dst, dstStep}, roiSize, rounding);                    \
    }
#define TZO_CONVERT_RSfs(name, S, D)                                                                         \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoRounding rounding, int scaleFactor)                                       \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return scalePixels<S, D>({src, srcStep}, {dst, dstStep}, roiSize, rounding, scaleFactor);            \
    }
// Source and destination share one pointer and one step, so with types of equal width a result
// lands on the pixel it came from.
#define TZO_CONVERT_IRSfs(name, S, D)                                                                        \
    TzoResultCode TZO_CALL name(void* srcDst, int srcDstStep, TzoExtent roiSize, TzoRounding rounding,       \
                                int scaleFactor)                                                             \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return scalePixels<S, D>({static_cast<const S*>(srcDst), srcDstStep},                                \
                                 {static_cast<D*>(srcDst), srcDstStep}, roiSize, rounding, scaleFactor);     \
    }
// Expands to nothing, so an entry of the list that uses it defines no function here.
#define TZO_CONVERT_BITS(name) // in bits.cpp
#include "convert/convert.inc"

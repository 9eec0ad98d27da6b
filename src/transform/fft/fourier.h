// What tzoiFFT and tzoiDFT share: scaling, and the transforms of images under a plan.
#pragma once

#include "frame/math/rounding.h"
#include "frame/pointwise.h"
#include "transform/fft/fft2d.h"
#include "transform/plan.h"

#include <cmath>

namespace tzo::transform {

using FourierTransform = Fft2D<Tzo32f>;

// Directions and statuses, as the lists of functions name them.
inline constexpr bool Fwd = false, Inv = true;
// The two families of functions refuse an excessive size with different statuses.
inline constexpr TzoResultCode tooLargeFFT = StatusOrderTooLarge, tooLargeDFT = StatusBadSize;

// Callers can pass any number as the enumeration, so it is compared with each known value.
inline TzoResultCode checkFlag(TzoScalingFlag flag)
{
    const bool isKnown = flag == TzoDivideForward || flag == TzoDivideInverse ||
                         flag == TzoDivideBothBySqrt || flag == TzoDivideNone;
    return isKnown ? StatusOk : StatusBadScaleFlag;
}

template <bool inverse> float factorOf(const Plan& plan)
{
    // Multiplied as double, because width * height can exceed an int: two orders of 28 give 2^56
    // samples.
    const double samples = static_cast<double>(plan.size.width) * plan.size.height;
    if (plan.flag == TzoDivideBothBySqrt) return static_cast<float>(1 / std::sqrt(samples));
    // A forward and an inverse transform together multiply by the number of samples. For 1024 x
    // 1024, TzoDivideForward gives 1 / 1048576 forward and 1 back, and TzoDivideBothBySqrt gives 1
    // / 1024 each way. With TzoDivideNone the product stays in the result.
    return plan.flag == (inverse ? TzoDivideInverse : TzoDivideForward) ? static_cast<float>(1 / samples) : 1;
}

template <PlanKind kind, bool inverse>
TzoResultCode transformComplex(Image<const Tzo32fc> src, Image<Tzo32fc> dst, const void* plan, void* buffer)
{
    // Inside the function passed here, `plan` is the typed plan and hides the untyped pointer of
    // the caller.
    return withPlan<FourierTransform>(
        plan, kind, src, dst, buffer,
        [&](const Plan& plan, const FourierTransform& transform, std::byte* work) {
            transform.complex<inverse>(parts(src), parts(dst), factorOf<inverse>(plan), work);
        });
}

// Works on a plan that is already open, so that the float functions and transformScaled() share
// it.
template <class L, bool inverse>
void transformReal(Image<const Tzo32f> src, Image<Tzo32f> dst, const Plan& plan,
                   const FourierTransform& transform, void* work)
{
    if constexpr (inverse)
        transform.template inverse<L>(src, dst, factorOf<inverse>(plan), work);
    else
        transform.template forward<L>(src, dst, factorOf<inverse>(plan), work);
}
template <PlanKind kind, bool inverse, class L>
TzoResultCode transformReal(Image<const Tzo32f> src, Image<Tzo32f> dst, const void* plan, void* buffer)
{
    return withPlan<FourierTransform>(
        plan, kind, src, dst, buffer,
        [&](const Plan& plan, const FourierTransform& transform, std::byte* work) {
            transformReal<L, inverse>(src, dst, plan, transform, work);
        });
}

// Integers: x * 2^-scaleFactor, halves to even, saturated.
template <PlanKind kind, bool inverse, class L, class S, class D>
TzoResultCode transformScaled(Image<const S> src, Image<D> dst, const void* plan, int scaleFactor,
                              void* buffer)
{
    return withPlan<FourierTransform>(
        plan, kind, src, dst, buffer,
        [&](const Plan& plan, const FourierTransform& transform, std::byte* work) {
            // The work memory begins with a float copy of the image without gaps between rows: 640
            // pixels of three channels take 7680 bytes a row.
            constexpr std::ptrdiff_t pixelBytes = L::channels * sizeof(Tzo32f);
            const Image<Tzo32f> image{reinterpret_cast<Tzo32f*>(work), plan.size.width * pixelBytes};
            pointwise<L>(image, plan.size, [](auto x) { return convert<Tzo32f>(x); }, src);
            // Transforms the copy in place. The transform's own memory starts behind the image, as
            // it would otherwise overwrite pixels that are still needed.
            transformReal<L, inverse>({image.pixels, image.step}, image, plan, transform,
                                      work + floatImageBytes(plan.size).value());

            // The destination is first written here, when the source has been read completely. The
            // rounding is set up once and then applied to all pixels.
            withRounding<D>(TzoRoundHalfEven, scaleFactor, [&](auto rounded) {
                pointwise<L>(dst, plan.size, rounded, Image<const Tzo32f>{image.pixels, image.step});
            });
        });
}

} // namespace tzo::transform

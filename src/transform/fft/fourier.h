// What the exported Fourier transforms share, whether their plans are made for powers of two or for any
// length.
#pragma once

#include "frame/math/rounding.h"
#include "frame/pointwise.h"
#include "transform/fft/fft2d.h"
#include "transform/plan.h"

#include <cmath>

namespace tzo {

using FourierTransform = Fft2D<Tzo32f>;

// Directions and statuses, as the lists of functions name them.
inline constexpr bool Fwd = false, Inv = true;
inline constexpr TzoResultCode tooLargeFFT = StatusOrderTooLarge, tooLargeDFT = StatusBadSize;

inline TzoResultCode checkFlag(TzoScalingFlag flag)
{
    const bool isKnown = flag == TzoDivideForward || flag == TzoDivideInverse ||
                         flag == TzoDivideBothBySqrt || flag == TzoDivideNone;
    return isKnown ? StatusOk : StatusBadScaleFlag;
}

template <bool inverse> float factorOf(const Plan& plan)
{
    const double samples = static_cast<double>(plan.size.width) * plan.size.height;
    if (plan.flag == TzoDivideBothBySqrt) return static_cast<float>(1 / std::sqrt(samples));
    return plan.flag == (inverse ? TzoDivideInverse : TzoDivideForward) ? static_cast<float>(1 / samples) : 1;
}

template <PlanKind kind, bool inverse>
TzoResultCode transformComplex(Image<const Tzo32fc> src, Image<Tzo32fc> dst, const void* plan, void* buffer)
{
    return withPlan<FourierTransform>(
        plan, kind, src, dst, buffer,
        [&](const Plan& plan, const FourierTransform& transform, std::byte* work) {
            transform.complex<inverse>(parts(src), parts(dst), factorOf<inverse>(plan), work);
        });
}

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
            const Image<Tzo32f> image{reinterpret_cast<Tzo32f*>(work), std::ptrdiff_t{plan.size.width} *
                                                                           L::channels *
                                                                           std::ptrdiff_t{sizeof(Tzo32f)}};
            pointwise<L>(image, plan.size, [](auto x) { return convert<Tzo32f>(x); }, src);
            transformReal<L, inverse>({image.pixels, image.step}, image, plan, transform,
                                      work + floatImageBytes(plan.size).value());

            withRounding<D>(TzoRoundHalfEven, scaleFactor, [&](auto rounded) {
                pointwise<L>(dst, plan.size, rounded, Image<const Tzo32f>{image.pixels, image.step});
            });
        });
}

} // namespace tzo

// The exported functions that are alike in both families: FFT, and DFT.
#define TZO_PLAN_GETBUFSIZE(name, family, kind)                                                              \
    TzoResultCode TZO_CALL name(const Tzo##family##Plan2D* plan, int* size)                                  \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::reportWorkSize<tzo::FourierTransform>(plan, tzo::PlanKind::kind##family, size,           \
                                                          tzo::tooLarge##family);                            \
    }
#define TZO_PLAN_FREE(name, family, kind)                                                                    \
    TzoResultCode TZO_CALL name(Tzo##family##Plan2D* plan)                                                   \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::releasePlan(plan, tzo::PlanKind::kind##family);                                          \
    }
#define TZO_COMPLEX_R(name, family, direction)                                                               \
    TzoResultCode TZO_CALL name(const Tzo32fc* src, int srcStep, Tzo32fc* dst, int dstStep,                  \
                                const Tzo##family##Plan2D* plan, Tzo8u* buffer)                              \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transformComplex<tzo::PlanKind::complex##family, tzo::direction>(                        \
            {src, srcStep}, {dst, dstStep}, plan, buffer);                                                   \
    }
#define TZO_COMPLEX_IR(name, family, direction)                                                              \
    TzoResultCode TZO_CALL name(Tzo32fc* srcDst, int srcDstStep, const Tzo##family##Plan2D* plan,            \
                                Tzo8u* buffer)                                                               \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transformComplex<tzo::PlanKind::complex##family, tzo::direction>(                        \
            {srcDst, srcDstStep}, {srcDst, srcDstStep}, plan, buffer);                                       \
    }
#define TZO_REAL_R(name, family, direction, layout)                                                          \
    TzoResultCode TZO_CALL name(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,                    \
                                const Tzo##family##Plan2D* plan, Tzo8u* buffer)                              \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transformReal<tzo::PlanKind::real##family, tzo::direction, tzo::layout>(                 \
            {src, srcStep}, {dst, dstStep}, plan, buffer);                                                   \
    }
#define TZO_REAL_IR(name, family, direction, layout)                                                         \
    TzoResultCode TZO_CALL name(Tzo32f* srcDst, int srcDstStep, const Tzo##family##Plan2D* plan,             \
                                Tzo8u* buffer)                                                               \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transformReal<tzo::PlanKind::real##family, tzo::direction, tzo::layout>(                 \
            {srcDst, srcDstStep}, {srcDst, srcDstStep}, plan, buffer);                                       \
    }
#define TZO_REAL_RSfs(name, family, direction, S, D, layout)                                                 \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep,                              \
                                const Tzo##family##Plan2D* plan, int scaleFactor, Tzo8u* buffer)             \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transformScaled<tzo::PlanKind::integer##family, tzo::direction, tzo::layout, S, D>(      \
            {src, srcStep}, {dst, dstStep}, plan, scaleFactor, buffer);                                      \
    }

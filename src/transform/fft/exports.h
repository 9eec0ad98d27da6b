// The exported functions that are alike in fft.cpp and dft.cpp. `family` is FFT or DFT.
#pragma once

#include "transform/fft/fourier.h"

// `family` is pasted into the plan type, the kind and the limit alike: FFT with real gives
// TzoFFTPlan2D, PlanKind::realFFT and tooLargeFFT. An export therefore cannot mix the two
// families.
#define TZO_PLAN_GETBUFSIZE(name, family, kind)                                                              \
    TzoResultCode TZO_CALL name(const Tzo##family##Plan2D* plan, int* size)                                  \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return reportWorkSize<FourierTransform>(plan, PlanKind::kind##family, size, tooLarge##family);       \
    }
// Complex and real plans of a family share one C++ type, so the compiler cannot tell them apart.
// The kind is passed along with the plan for that reason.
#define TZO_PLAN_FREE(name, family, kind)                                                                    \
    TzoResultCode TZO_CALL name(Tzo##family##Plan2D* plan)                                                   \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return releasePlan(plan, PlanKind::kind##family);                                                    \
    }
// Kind and direction are template arguments, so each exported function gets its own instance and
// the direction is settled at compile time. The macro fixes the kind to complex, which is why it
// takes no `kind` parameter. The braces pair a pointer with its step, one image for each side.
#define TZO_COMPLEX_R(name, family, direction)                                                               \
    TzoResultCode TZO_CALL name(const Tzo32fc* src, int srcStep, Tzo32fc* dst, int dstStep,                  \
                                const Tzo##family##Plan2D* plan, Tzo8u* buffer)                              \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformComplex<PlanKind::complex##family, direction>({src, srcStep}, {dst, dstStep}, plan,  \
                                                                      buffer);                               \
    }
// The same pointer and step are passed as source and as destination, so transformComplex has to
// cope with both being one image. Plan and buffer are handed on as in the form with two images.
#define TZO_COMPLEX_IR(name, family, direction)                                                              \
    TzoResultCode TZO_CALL name(Tzo32fc* srcDst, int srcDstStep, const Tzo##family##Plan2D* plan,            \
                                Tzo8u* buffer)                                                               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformComplex<PlanKind::complex##family, direction>({srcDst, srcDstStep},                  \
                                                                      {srcDst, srcDstStep}, plan, buffer);   \
    }
// Both sides are Tzo32f in either direction, so the signature does not show which one is the
// spectrum; direction and layout, both template arguments, settle that. A new layout needs another
// use of the macro, not another parameter at run time.
#define TZO_REAL_R(name, family, direction, layout)                                                          \
    TzoResultCode TZO_CALL name(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,                    \
                                const Tzo##family##Plan2D* plan, Tzo8u* buffer)                              \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformReal<PlanKind::real##family, direction, layout>({src, srcStep}, {dst, dstStep},      \
                                                                        plan, buffer);                       \
    }
// The in-place form of TZO_REAL_R: one image with one step stands on both sides, so rows of
// samples and of spectrum have to fit the same step.
#define TZO_REAL_IR(name, family, direction, layout)                                                         \
    TzoResultCode TZO_CALL name(Tzo32f* srcDst, int srcDstStep, const Tzo##family##Plan2D* plan,             \
                                Tzo8u* buffer)                                                               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformReal<PlanKind::real##family, direction, layout>({srcDst, srcDstStep},                \
                                                                        {srcDst, srcDstStep}, plan, buffer); \
    }
// S and D are spelled out as template arguments because they cannot be deduced from the braced
// pairs. They may differ, which lets source and destination have different pixel types. The plan
// must be of the integer kind of its family, and the scale factor is given with each call instead
// of being part of the plan. It stands before the buffer, both in the signature and in the call.
#define TZO_REAL_RSfs(name, family, direction, S, D, layout)                                                 \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep,                              \
                                const Tzo##family##Plan2D* plan, int scaleFactor, Tzo8u* buffer)             \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformScaled<PlanKind::integer##family, direction, layout, S, D>(                          \
            {src, srcStep}, {dst, dstStep}, plan, scaleFactor, buffer);                                      \
    }

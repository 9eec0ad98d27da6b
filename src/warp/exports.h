// The definitions of the exported warps, whatever their transform.
#pragma once

#include "warp/call.h"

// Takes its arguments by name from the function it is expanded in, so the parameters of both
// definitions below must keep these names. The definitions test their array parameters for null
// before they expand it, since `Transform::from` and `quadAt` are handed those arrays. A null
// array therefore wins over the other errors: with null coefficients and a bad size, the caller
// gets StatusNullPointer. The conditional operator evaluates just the branch it takes, so nothing
// is read through a null `coeffs`. The guard is declared first, to be in place for the whole body.
#define TZO_WARP_CALL(T, layout)                                                                             \
    callOf<T, layout>(src, srcSize, srcStep, srcRoi, dst, dstStep, dstRoi, interpolation)

// By the coefficients of a transform, which lie in an array of some size.
#define TZO_DEFINE_WARP(name, T, layout, Transform, size, warp)                                              \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, Pointer<T, layout> dst, int dstStep, TzoRegion dstRoi,     \
                                const double coeffs size, TzoInterpMode interpolation)                       \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return coeffs ? warp(TZO_WARP_CALL(T, layout), Transform::from(coeffs)) : StatusNullPointer;         \
    }

// By two quadrangles.
#define TZO_DEFINE_WARP_QUAD(name, T, layout, warp)                                                          \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, const double srcQuad[4][2], Pointer<T, layout> dst,        \
                                int dstStep, TzoRegion dstRoi, const double dstQuad[4][2],                   \
                                TzoInterpMode interpolation)                                                 \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        if (!srcQuad || !dstQuad) return StatusNullPointer;                                                  \
        return warp(TZO_WARP_CALL(T, layout), quadAt(srcQuad), quadAt(dstQuad));                             \
    }

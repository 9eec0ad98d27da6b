// Operations on one image. An operation is a formula in lanes, with the checks that come before it:
//
//     struct Operation : SizeThenSteps {
//         auto operator()(auto x) const { return abs(x); }
//     };
//
// In place of the formula it may bring `compute<T, L>(dst, size, src, scaleFactor...)`, which returns a status.
#pragma once

#include "arith/checks.h"
#include "frame/pointwise.h"

namespace tzo {

template <class Operation, class T, class L, class D, class... Factor>
TzoResultCode change(Image<const T> src, Image<D> dst, TzoExtent size, Factor... scaleFactor)
{
    const auto status =
        Operation::template check<T, L>(checkPointers(src.pixels, dst.pixels), size, src.step, dst.step);
    if (status) return status;
    if constexpr (requires { Operation::template compute<T, L>(dst, size, src, scaleFactor...); })
        return Operation::template compute<T, L>(dst, size, src, scaleFactor...);
    else {
        pointwise<L>(dst, size, Operation{}, src);
        return StatusOk;
    }
}

} // namespace tzo

// The exported functions of a list of such operations; `Operation` names the one.
#define TZO_RETYPE_R(name, S, D, layout)                                                                     \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        const tzo::GuardOf<Operation, S> masked;                                                             \
        return tzo::change<Operation, S, tzo::layout, D>({src, srcStep}, {dst, dstStep}, roiSize);           \
    }
#define TZO_RETYPE_RSfs(name, S, D, layout)                                                                  \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                int scaleFactor)                                                             \
    {                                                                                                        \
        const tzo::GuardOf<Operation, S> masked;                                                             \
        return tzo::change<Operation, S, tzo::layout, D>({src, srcStep}, {dst, dstStep}, roiSize,            \
                                                         scaleFactor);                                       \
    }
#define TZO_UNARY_R(name, T, layout) TZO_RETYPE_R(name, T, T, layout)
#define TZO_UNARY_RSfs(name, T, layout) TZO_RETYPE_RSfs(name, T, T, layout)
#define TZO_UNARY_IR(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize)                                \
    {                                                                                                        \
        const tzo::GuardOf<Operation, T> masked;                                                             \
        return tzo::change<Operation, T, tzo::layout, T>({srcDst, srcDstStep}, {srcDst, srcDstStep},         \
                                                         roiSize);                                           \
    }
#define TZO_UNARY_IRSfs(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor)               \
    {                                                                                                        \
        const tzo::GuardOf<Operation, T> masked;                                                             \
        return tzo::change<Operation, T, tzo::layout, T>({srcDst, srcDstStep}, {srcDst, srcDstStep},         \
                                                         roiSize, scaleFactor);                              \
    }

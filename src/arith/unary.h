// The driver of pointwise operations on one image. An operation brings its argument checks (checks.h) and a
// formula over SIMD lanes:
//
//     struct Operation : SizeThenSteps {
//         auto operator()(auto x) const { return abs(x); }
//     };
//
// In place of the formula it may bring `compute<T, L>(dst, size, src, scaleFactor...)`, which returns a
// status.
#pragma once

#include "arith/checks.h"
#include "frame/pointwise.h"

namespace tzo::arith {

template <class Operation, class T, class L, class D, class... Factor>
TzoResultCode unaryOperation(Image<const T> src, Image<D> dst, TzoExtent size, Factor... scaleFactor)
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

} // namespace tzo::arith

// The driver of pointwise operations on two images, or on an image and constants. It handles layouts and
// scale factors; an operation brings its argument checks (checks.h) and its formulas over SIMD lanes:
//
//     struct Operation : UsualChecks {
//         static auto exact(auto a, auto b);     // the result in lanes wide enough to hold it; without a
//                                                // scale factor, in the type of the image
//         static auto saturated(auto a, auto b); // optional: a fast path for scale factor 0
//         static auto complex(auto a, auto b);   // optional: `exact` for complex values, if their parts mix
//     };
//
// In place of formulas it may bring `compute<T, L>(dst, size, a, b, scaleFactor...)`, which returns a status.
//
// Formulas see complex values as interleaved real and imaginary parts. Constants are `a`, so that `b - a`
// serves Sub and SubC.
#pragma once

#include "arith/checks.h"
#include "arith/complex.h"
#include "frame/math/scalefactor.h"
#include "frame/perchannel.h"
#include "frame/pointwise.h"

namespace tzo::arith {

struct Unscaled {
    auto operator()(auto x) const { return x; }
};

// An operation's formula followed by its scaling. The layout is not part of the type, so that layouts share
// kernels.
template <class Operation, class T, class Scaled> struct ScaledOperation {
    Scaled scaled;
    auto operator()(auto x, auto y) const
    {
        return reinterpret<Carrier<T>>(onParts(reinterpret<Part<T>>(x), reinterpret<Part<T>>(y)));
    }
    auto onParts(auto x, auto y) const
    {
        if constexpr (!std::is_same_v<Scaled, Saturated<Part<T>>>)
            return scaled(exact(x, y));
        else if constexpr (requires { Operation::saturated(x, y); })
            return Operation::saturated(x, y);
        else
            return scaled(exact(x, y));
    }
    static auto exact(auto x, auto y)
    {
        if constexpr (!isComplex<T>)
            return Operation::exact(x, y);
        else if constexpr (requires { Operation::complex(x, y); })
            return Operation::complex(x, y);
        else
            return Operation::exact(x, y);
    }
};

// dst = operation(a, b), where a and b are images or constants
template <class Operation, class T, class L, class A, class B>
void compute(Image<T> dst, TzoExtent size, const A& a, const B& b)
{
    pointwise<L>(carriers(dst), size, ScaledOperation<Operation, T, Unscaled>{}, a, b);
}
template <class Operation, class T, class L, class A, class B>
void compute(Image<T> dst, TzoExtent size, const A& a, const B& b, int scaleFactor)
{
    // By contract, 32sc with constants for several channels rounds halves away from zero.
    constexpr bool halvesAway =
        std::is_same_v<T, Tzo32sc> && L::channels > 1 && !std::is_same_v<A, Image<const Carrier<T>>>;
    using Parts = Lanes<Part<T>, 32>;
    using Exact = typename decltype(ScaledOperation<Operation, T, Unscaled>::exact(Parts{}, Parts{}))::Value;
    withScale<Part<T>, Exact, halvesAway>(scaleFactor, [&](auto scaled) {
        pointwise<L>(carriers(dst), size, ScaledOperation<Operation, T, decltype(scaled)>{scaled}, a, b);
    });
}

// The operation's own `compute` if it has one, else its formulas.
template <class Operation, class T, class L, class A, class B, class... Factor>
TzoResultCode dispatch(Image<T> dst, TzoExtent size, const A& a, const B& b, Factor... scaleFactor)
{
    if constexpr (requires { Operation::template compute<T, L>(dst, size, a, b, scaleFactor...); })
        return Operation::template compute<T, L>(dst, size, a, b, scaleFactor...);
    else {
        compute<Operation, T, L>(dst, size, a, b, scaleFactor...);
        return StatusOk;
    }
}

template <class Operation, class T, class L, class... Factor>
TzoResultCode binaryOperation(Image<const T> a, Image<const T> b, Image<T> dst, TzoExtent size,
                              Factor... scaleFactor)
{
    const auto status = Operation::template check<T, L>(checkPointers(a.pixels, b.pixels, dst.pixels), size,
                                                        a.step, b.step, dst.step);
    if (status) return status;
    return dispatch<Operation, T, L>(dst, size, carriers(a), carriers(b), scaleFactor...);
}

template <class Operation, class T, class L, class... Factor>
TzoResultCode binaryOperation(const T* value, Image<const T> src, Image<T> dst, TzoExtent size,
                              Factor... scaleFactor)
{
    const auto status = Operation::template check<T, C1>(checkPointers(value, src.pixels, dst.pixels), size,
                                                         src.step, dst.step);
    if (status) return status;
    const Constants constants(reinterpret_cast<const Carrier<T>*>(value), L{});
    return dispatch<Operation, T, L>(dst, size, constants, carriers(src), scaleFactor...);
}

} // namespace tzo::arith

// tzoiSqr: squares.
#include "tzoi/elementary.h"

#include "arith/exports.h"
#include "arith/product.h"
#include "frame/math/scalefactor.h"

namespace tzo::arith {
namespace {

// Squares pixels either directly, as x * x, or by product(x, x) followed by a scaling functor when
// a scale factor is given.
template <class Scaled> struct Square {
    Scaled scaled;
    auto operator()(auto x) const { return scaled(product(x, x)); }
};

struct Operation : SizeThenSteps {
    static constexpr int integerBytes = 2;
    auto operator()(auto x) const { return x * x; }

    template <class T, class L>
    static TzoResultCode compute(Image<T> dst, TzoExtent size, Image<const T> src, int scaleFactor)
    {
        using Exact = typename decltype(product(Lanes<T, 32>{}, Lanes<T, 32>{}))::Value;
        // The lambda is generic, so pointwise is instantiated for the type of functor that it
        // receives; Exact is the element type of product's result.
        withScale<T, Exact>(scaleFactor, [&](auto scaled) {
            pointwise<L>(dst, size, Square<decltype(scaled)>{scaled}, src);
        });
        return StatusOk;
    }
};

} // namespace
} // namespace tzo::arith

#include "arith/elementary/sqr.inc"

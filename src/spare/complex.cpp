/*
 * Maps conjugates and square roots over complex vectors, with one template for both widths of
 * root.
 */
#include "spare/complex.h"

#include <algorithm>
#include <cmath>

namespace tzo::spare {
namespace {

// The larger part of the root is sqrt((|re| + |z|) / 2), in which nothing cancels. It gives the smaller.
template <class C> C squareRoot(C z)
{
    const auto a = std::abs(z.re) / 2, b = std::abs(z.im) / 2, squares = a * a + b * b;
    // If the squares overflow, underflow or are 0, hypot takes over. For 3 + 4i, a = 1.5, b = 2
    // and halfModulus = 2.5, so larger = 2, smaller = 1 and the root is 2 + i.
    const auto halfModulus = std::isnormal(squares) ? std::sqrt(squares) : std::hypot(a, b);
    const auto larger = std::sqrt(a + halfModulus), smaller = larger == 0 ? 0 : b / larger;
    const C root = z.re >= 0 ? C{larger, smaller} : C{smaller, larger};
    return {root.re, z.im < 0 ? -root.im : root.im};
}

} // namespace

void ownConjKernel_16sc(const Tzo16sc* src, Tzo16sc* dst, int len)
{
    // The negation is done in int, where 32768 still fits.
    mapElements(src, dst, len,
                [](Tzo16sc z) { return Tzo16sc{z.re, static_cast<Tzo16s>(std::min(-z.im, 32767))}; });
}

void ownSqrtKernel_32fc(const Tzo32fc* src, Tzo32fc* dst, int len)
{
    mapElements(src, dst, len, squareRoot<Tzo32fc>);
}

void ownSqrtKernel_64fc(const Tzo64fc* src, Tzo64fc* dst, int len)
{
    mapElements(src, dst, len, squareRoot<Tzo64fc>);
}

} // namespace tzo::spare

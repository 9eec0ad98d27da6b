/*
 * Divides element by element and reports whether a divisor was zero. The public routines hand
 * pointwise a formula built on quotient, which swaps in a substitute result for zero divisors and
 * records them in a flag that the formula captures by reference. The integer routines divide in
 * floating point and round once at the end.
 */
#include "spare/divide.h"

#include "frame/pointwise.h"
#include "frame/simd/lanes.h"
#include "spare/vector.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace tzo::spare {
namespace {

// dividend / divisor, and `byZero` where the divisor is zero. Nothing is divided by zero, which could trap.
template <class T, int N>
TZO_INLINE Lanes<T, N> quotient(Lanes<T, N> dividend, Lanes<T, N> divisor, Lanes<T, N> byZero, bool& metZero)
{
    const auto isZero = divisor == 0;
    // The flag is only ever raised, so it gathers the zeros of all lanes and calls.
    metZero |= any(isZero);
    return select(isZero, byZero, dividend / select(isZero, Lanes<T, N>(1), divisor));
}

// The infinity with the sign of x; `otherwise` for a zero or a NaN.
template <class T, int N> TZO_INLINE Lanes<T, N> infinityLike(Lanes<T, N> x, T otherwise)
{
    const Lanes<T, N> infinity(std::numeric_limits<T>::infinity());
    // Both comparisons are false for a zero or a NaN, which leaves `otherwise`.
    return select(x > 0, infinity, select(x < 0, -infinity, Lanes<T, N>(otherwise)));
}

template <class T, class Dividend>
bool divideReal(const T* divisor, const Dividend& dividend, T* dst, int len)
{
    bool metZero = false;
    const auto formula = [&](auto n, auto d) {
        return quotient(n, d, infinityLike(n, std::numeric_limits<T>::quiet_NaN()), metZero);
    };
    pointwise<C1>(asImage(dst), {len, 1}, formula, dividend, asImage(divisor));
    return metZero;
}

} // namespace

bool ownDivKernel_32s_Sfs(const Tzo32s* divisor, const Tzo32s* dividend, Tzo32s* dst, int len,
                          int scaleFactor)
{
    const double factor = std::ldexp(1.0, -std::clamp(scaleFactor, -64, 64)); // beyond, no result changes
    bool metZero = false;
    const auto formula = [&](auto a, auto b) {
        // Scaling by a power of two is exact in double precision, so it adds no rounding before
        // the division: 7 with scale factor 1 becomes 3.5, and divided by 2 gives 1.75.
        const auto n = convert<Tzo64f>(a) * factor;
        return round<Tzo32s>(quotient(n, convert<Tzo64f>(b), infinityLike(n, 0.0), metZero));
    };
    pointwise<C1>(asImage(dst), {len, 1}, formula, asImage(dividend), asImage(divisor));
    return metZero;
}

bool ownDivKernel_64f(const Tzo64f* divisor, const Tzo64f* dividend, Tzo64f* dst, int len)
{
    return divideReal(divisor, asImage(dividend), dst, len);
}

bool ownConstDiv_16u(const Tzo16u* src, Tzo16u value, Tzo16u* dst, int len)
{
    bool metZero = false;
    const auto formula = [&](auto x) {
        using Real = decltype(convert<Tzo32f>(x));
        // Single precision is enough: a quotient by x that is not a half lies at least 1 / (2x)
        // from one, and the division errs by less than 1 / (128x).
        return round<Tzo16u>(quotient(Real(value), convert<Tzo32f>(x), Real(65535), metZero));
    };
    pointwise<C1>(asImage(dst), {len, 1}, formula, asImage(src));
    return metZero;
}

bool ownConstDiv_32f(const Tzo32f* src, Tzo32f value, Tzo32f* dst, int len)
{
    // Here `src` is the divisor, and the constant is the dividend of every element.
    return divideReal(src, Constants(&value, C1{}), dst, len);
}

} // namespace tzo::spare

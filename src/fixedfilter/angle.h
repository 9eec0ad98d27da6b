// The direction of vectors, in radians: angleOf(y, x) is what atan2f(y, x) gives, to within four units of the last place.
#pragma once

#include "frame/lanes.h"

#include <cmath>

namespace tzo {

namespace detail {

// For numbers that are so small or large that quotients and squares of them are not normal.
[[gnu::noinline]] inline void angleOfAny(const Tzo32f* y, const Tzo32f* x, Tzo32f* angles)
{
    for (int i = 0; i < 8; ++i) angles[i] = static_cast<Tzo32f>(std::atan2(Tzo64f{y[i]}, Tzo64f{x[i]}));
}

} // namespace detail

template <int N> TZO_INLINE Lanes<Tzo32f, N> angleOf(Lanes<Tzo32f, N> y, Lanes<Tzo32f, N> x)
{
    using L = Lanes<Tzo32f, 8>;
    if constexpr (N > L::count) // one register after the other: there are none to spare
        return Lanes<Tzo32f, N>::make([&](auto i) {
            const auto part = [&](auto whole) { return L::make([&](auto) { return whole.r[i]; }); };
            return angleOf(part(y), part(x)).r[0];
        });
    else {
        constexpr Tzo32f pi = 3.14159274F, smallest = 0x1p-125F, end = 0x1p123F;
        const L ax = abs(x), ay = abs(y);
        const auto isLevel = (ay < ax) | (ay == 0);
        const L ratio = min(ax, ay) / max(max(ax, ay), smallest);
        const L t = select(isLevel, ratio, -ratio), t2 = t * t, t4 = t2 * t2;
        const L even =
            (((t4 * 0.00271873176F + 0.0419345051F) * t4 + 0.10614863F) * t4 + 0.199919209F) * t4 + 1;
        const L odd = ((t4 * -0.0155730704F - 0.0744441226F) * t4 - 0.141975284F) * t4 - 0.333330423F;
        const L angle = select(isLevel, L(0), L(pi / 2)) + t * (even + odd * t2);
        const auto isBackwards = select(ay == 0, withSign(L(1), x), x) < 0;
        const L result = withSign(select(isBackwards, pi - angle, angle), y);

        const auto isUsual = [&](L a) { return ((a >= smallest) & (a < end)) | (a == 0); };
        const auto areUsual = isUsual(ax) & isUsual(ay);
        if (!any(~areUsual)) return result;
        Tzo32f values[3][L::count];
        y.store(values[0]);
        x.store(values[1]);
        detail::angleOfAny(values[0], values[1], values[2]);
        return select(areUsual, result, L::load(values[2]));
    }
}

} // namespace tzo

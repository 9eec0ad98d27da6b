// The interpolations of warps and of remap, for the engine in warp/sampler.h. Each is a placement and a
// filter.
//
// A placement puts a window around a point, one axis at a time:
//     Point    32f or 64f: the precision that points are rounded to
//     place    from a point to the index of the window's first pixel, and a phase for the filter
// A filter weights the pixels of the window:
//     Value    what it computes in
//     weights  from a phase to the weights of the columns, or of the rows; they serve all channels
//     apply    the weighted sum of one channel
// Forms that are equal on paper round differently, and results are a contract: hence the variants.
#pragma once

#include "warp/sampler.h"

#include <algorithm>
#include <array>
#include <numbers>

namespace tzo::warp {

// ---- Placements -------------------------------------------------------------------------------------------

// Along one axis: the index of each window's first pixel, and the phase, the position of the point in the
// window.
template <class Phase> struct Placed {
    Group<Tzo32s> start;
    Group<Phase> phase;
};

template <class P, class PhaseType, int size> struct PlacementOf {
    using Point = P;
    using Phase = PhaseType;
    static constexpr int taps = size;
    static constexpr bool hasInterior = true;     // false if it only serves points near the border
    static constexpr bool endsWithBounds = false; // windows end where the source region does, not the image
    static constexpr bool keepsNaN = false;       // NaN points are not skipped: they give NaN, or 0
};

// The pixel closest to a point.
enum class Halves { up, toEven };
template <class P, Halves halves> struct NearestPixel : PlacementOf<P, P, 1> {
    static TZO_INLINE Placed<P> place(Group<P> x, auto limits)
    {
        x = limits.clampPoint(x);
        // In two steps: from 2^23 on, single precision would round every sum with more than a half up.
        const auto index = halves == Halves::up ? truncateToInt(x + P{tolerance} + P{0.5}) : roundToInt(x);
        return {limits.clampWindow(index, 1), P{0}};
    }
};

// The two pixels around a point; on the last one, that and the one before. The phase runs from 0 to 1, or to
// 2^14 if it is an integer.
enum class EndsWith { region, image };
template <class P, class Phase, EndsWith end = EndsWith::region>
struct LinearCell : PlacementOf<P, Phase, 2> {
    static constexpr bool endsWithBounds = end == EndsWith::region;

    static TZO_INLINE Placed<Phase> place(Group<P> x, auto limits)
    {
        x = limits.clampPoint(x);
        const auto first = limits.clampWindow(truncateToInt(x), 2);
        const auto fraction = limits.clampPhase(x - convert<P>(first), P{1});
        if constexpr (std::is_integral_v<Phase>)
            return {first, roundToInt(fraction * P{1 << 14})};
        else
            return {first, convert<Phase>(fraction)};
    }
};

// Four pixels that stay inside the image: near its edge the point moves toward the window's end. The phase
// runs from 0 on the first pixel to 3 on the last.
template <class P> struct ShiftedWindow : PlacementOf<P, P, 4> {
    static TZO_INLINE Placed<P> place(Group<P> x, auto limits)
    {
        x = limits.clampPoint(x);
        const auto first = limits.clampWindow(truncateToInt(x) - 1, 4);
        return {first, limits.clampPhase(x - convert<P>(first), P{3})};
    }
};

// The same for points that may lie beyond the image, where the cubic goes on.
template <class P> struct ExtrapolatedWindow : ShiftedWindow<P> {
    using ShiftedWindow<P>::place;
    static TZO_INLINE Placed<P> place(Group<P> x, Limits limits)
    {
        const auto [first, phase] = ShiftedWindow<P>::place(x, limits);
        return {first, phase + (x - limits.clampPoint(x))};
    }
};

// As many pixels before the point as behind it, also across the edge of the image. The phase is the point's
// fraction.
template <class P, class Phase, int taps> struct CentredWindow : PlacementOf<P, Phase, taps> {
    static constexpr bool keepsNaN = taps == 4 || std::is_same_v<P, Tzo32f>; // all but Lanczos of 64f

    static TZO_INLINE Placed<Phase> place(Group<P> x, auto limits)
    {
        const auto centre = truncateToInt(x + bias);
        const auto point = convert<Phase>(std::is_same_v<P, Phase> ? x : x + bias);
        return {limits.clampWindow(centre, 1) - before, point - convert<Phase>(centre)};
    }
    static TZO_INLINE unsigned isInner(Group<P> x, Tzo32s last)
    {
        return bitsOf((x + bias >= P{before}) & (x + bias < static_cast<P>(last - before)));
    }

private:
    static constexpr int before = taps / 2 - 1;
    static constexpr P bias = static_cast<P>(1e-7); // just below an integer, points count as that integer
};

// ---- Filters ----------------------------------------------------------------------------------------------

template <class V, class PhaseType, int size, bool roundsHalvesUp = false> struct FilterOf {
    using Value = V;
    using Phase = PhaseType;
    static constexpr int taps = size;
    static constexpr bool halvesUp = roundsHalvesUp; // otherwise integers follow the rounding mode
};

template <class P, Halves halves> using Nearest = Method<NearestPixel<P, halves>, NoFilter>;

// Bilinear, as (b - a) t + a or as a (1 - t) + b t, with the horizontal or the vertical pass first.
enum class Lerp { difference, weighted };
enum class FirstPass { horizontal, vertical };
template <class V, Lerp form, FirstPass pass = FirstPass::horizontal, bool halvesUp = false>
struct LinearFilter : FilterOf<V, V, 2, halvesUp> {
    static Group<V> weights(Group<V> fraction, Axis) { return fraction; }

    template <class Window> static Group<V> apply(const Window& window, int c, Group<V> x, Group<V> y)
    {
        const Group<V> p = window(0, 0, c), right = window(1, 0, c);
        const Group<V> below = window(0, 1, c), opposite = window(1, 1, c);
        if constexpr (pass == FirstPass::vertical)
            return lerp(lerp(p, below, y), lerp(right, opposite, y), x);
        else
            return lerp(lerp(p, right, x), lerp(below, opposite, x), y);
    }

private:
    static Group<V> lerp(Group<V> a, Group<V> b, Group<V> t)
    {
        return form == Lerp::weighted ? a * (V{1} - t) + b * t : (b - a) * t + a;
    }
};

// The fixed-point filters, for 8u: weights have 14 bits of fraction and lie in pairs, as the pixels do. The
// sums of rows keep 6 bits, and are paired likewise for the vertical pass, whose sum has 20.
TZO_INLINE Group<Tzo32s> pairOfRows(Group<Tzo32s> upper, Group<Tzo32s> lower)
{
    const auto low = upper >> 8, high = lower << 8;
    return Group<Tzo32s>::make([&](auto i) {
        return (Register<Tzo32s>)TZO_MM(blend_epi16)((IntegerRegister)low.r[i], (IntegerRegister)high.r[i],
                                                     0xAA);
    });
}

// `rounding` is added before the fraction is truncated.
template <int rounding> struct FixedLinearFilter : FilterOf<Tzo32s, Tzo32s, 2> {
    static Group<Tzo32s> weights(Group<Tzo32s> t, Axis) { return (Group<Tzo32s>(1 << 14) - t) | t << 16; }

    template <class Window>
    static Group<Tzo32s> apply(const Window& window, int c, Group<Tzo32s> x, Group<Tzo32s> y)
    {
        const auto rows =
            pairOfRows(addProducts(window.pair(0, 0, c), x), addProducts(window.pair(0, 1, c), x));
        return (addProducts(rows, y) + rounding) >> 20;
    }
};

// The Lagrange cubic through four pixels, with a table of weights for every 512th of a pixel.
struct FixedCubicFilter : FilterOf<Tzo32s, Tzo32f, 4> {
    struct Weights {
        Group<Tzo32s> firstTwo, lastTwo;
    };
    static Weights weights(Group<Tzo32f> phase, Axis)
    {
        const Entries found = lookUp(table.data(), roundToInt(phase * Tzo32f{steps}) << 3);
        return {reinterpret<Tzo32s>(found.words[0]), reinterpret<Tzo32s>(found.words[1])};
    }

    template <class Window> static Group<Tzo32s> apply(const Window& window, int c, Weights x, Weights y)
    {
        const auto row = [&](int r) {
            return addProducts(window.pair(0, r, c), x.firstTwo) +
                   addProducts(window.pair(2, r, c), x.lastTwo);
        };
        const auto upper = addProducts(pairOfRows(row(0), row(1)), y.firstTwo);
        const auto lower = addProducts(pairOfRows(row(2), row(3)), y.lastTwo);
        return (upper + lower + (1 << 19)) >> 20;
    }

private:
    static constexpr int steps = 512;
    static constexpr auto table = [] {
        std::array<std::array<Tzo16s, 4>, 3 * steps + 1> all{};
        constexpr auto divide = [](Tzo64s a, Tzo64s b) {
            return static_cast<Tzo16s>((2 * a + (a < 0 ? -b : b)) / (2 * b));
        };
        constexpr Tzo64s one = steps, unit = one * one * one >> 14;
        for (int i = 0; i <= 3 * steps; ++i) {
            const Tzo64s t = i - steps; // from the second pixel on
            all[i][0] = all[3 * steps - i][3] = divide(-t * (t - one) * (t - 2 * one), 6 * unit);
            all[i][1] = all[3 * steps - i][2] = divide((t + one) * (t - one) * (t - 2 * one), 2 * unit);
        }
        return all;
    }();
};

// ---- Separable filters of four and six taps ---------------------------------------------------------------

// The order of additions, as a tree over the indices of the terms:
// SumOf<Of<0, 2>, Of<1, 3>> is (0 + 2) + (1 + 3).
template <int... index> struct Of {
    template <class V> static V add(const V* terms) { return (... + terms[index]); }
};
template <class... Branch> struct SumOf {
    template <class V> static V add(const V* terms) { return (... + Branch::add(terms)); }
};
using Sequential = Of<0, 1, 2, 3>;
using Neighbours = SumOf<Of<0, 1>, Of<2, 3>>;
using Alternating = SumOf<Of<0, 2>, Of<1, 3>>;

// The orders within a row and among the rows.
template <class HorizontalSum, class VerticalSum, class TopRowSum = HorizontalSum> struct Order {
    using Horizontal = HorizontalSum;
    using Vertical = VerticalSum;
    using TopRow = TopRowSum;
};

// A kernel has `weights`; this applies them, in a horizontal and then a vertical pass.
template <class Kernel, class Order> struct Separable : Kernel {
    using Terms = std::array<Group<typename Kernel::Value>, Kernel::taps>;

    template <class Window> static auto apply(const Window& window, int c, const Terms& x, const Terms& y)
    {
        Terms rows;
#pragma GCC unroll 6
        for (int r = 0; r < Kernel::taps; ++r) {
            Terms terms;
#pragma GCC unroll 6
            for (int k = 0; k < Kernel::taps; ++k) terms[k] = x[k] * window(k, r, c);
            rows[r] =
                y[r] * (r == 0 ? Order::TopRow::add(terms.data()) : Order::Horizontal::add(terms.data()));
        }
        return Order::Vertical::add(rows.data());
    }
};

template <class V, int taps> using Weights = std::array<Group<V>, taps>;

// The Lagrange cubic through four pixels, in factored form.
template <class V> struct Lagrange : FilterOf<V, V, 4> {
    static Weights<V, 4> weights(Group<V> phase, Axis)
    {
        constexpr V third = V{1} / 3, sixth = V{1} / 6;
        const Group<V> t = phase - V{1}, square = t * t, half = t * V{0.5}, part = t * sixth;
        const Group<V> beyond = square - V{1};
        return {square * (V{0.5} - part) - t * third, beyond * (half - V{1}), t + half * (t - square),
                beyond * part};
    }
};

// The same in the monomial basis.
struct LagrangeInPowers : FilterOf<Tzo32f, Tzo32f, 4> {
    static Weights<Tzo32f, 4> weights(Group<Tzo32f> phase, Axis)
    {
        constexpr float third = 1.0F / 3, sixth = 1.0F / 6;
        const Group<Tzo32f> t = phase - 1.0F, square = t * t, cube = t * square;
        const auto cubic = [&](float c3, float c2, float c1, float c0) {
            return (cube * c3 + square * c2) + (t * c1 + c0);
        };
        return {cubic(-sixth, 0.5F, -third, 0), cubic(0.5F, -1, -0.5F, 1), cubic(-0.5F, 0.5F, 1, 0),
                cubic(sixth, 0, -sixth, 0)};
    }
};

// The Catmull-Rom spline.
template <class V> struct CatmullRomKernel : FilterOf<V, V, 4> {
    static Weights<V, 4> weights(Group<V> t, Axis)
    {
        const Group<V> half = t * V{0.5}, back = t - V{1}, both = back * half, square = t * t;
        return {-(back * both), half * (square * V{3} - t * V{5}) + V{1},
                half * ((t * V{4} - square * V{3}) + V{1}), t * both};
    }
};

// Windows that cross the edge are computed in double precision, and round halves up.
template <class Phase> struct CatmullRomAtEdge : FilterOf<Tzo64f, Phase, 4, true> {
    static Weights<Tzo64f, 4> weights(Group<Phase> fraction, Axis)
    {
        const auto square = convert<Tzo64f>(fraction * fraction), t = convert<Tzo64f>(fraction);
        return {(t * -0.5 * t - 0.5) * t + square, (t * 1.5 - 2.5) * t * t + 1.0,
                (t * -1.5 * t + (t + t) + 0.5) * t, (t * t - t) * t * 0.5};
    }
};

// sin(pi x) / (pi x) from -1 to 1, by its Taylor series: the same bits on every machine.
template <class X> constexpr X sinc(X x)
{
    constexpr auto coefficients = [] {
        std::array<double, 14> all{1};
        for (int n = 1; n < 14; ++n)
            all[n] = all[n - 1] * (-std::numbers::pi * std::numbers::pi / (2 * n * (2 * n + 1)));
        return all;
    }();
    const X square = x * x;
    X sum = coefficients.back();
    for (int n = coefficients.size() - 2; n >= 0; --n) sum = sum * square + coefficients[n];
    return sum;
}

// Lanczos with three lobes, sinc(d) sinc(d / 3), in double precision. The distances d have the precision of
// the phase.
template <class Phase> struct LanczosKernel : FilterOf<Tzo64f, Phase, 6, true> {
    [[gnu::noinline, gnu::flatten]] static Weights<Tzo64f, 6> weights(Group<Phase> fraction, Axis)
    {
        using Doubles = Group<Tzo64f>;
        Group<Phase> distances[6] = {Group<Phase>(-2) - fraction};
        for (int k = 1; k < 6; ++k) distances[k] = distances[k - 1] + Phase{1};

        // sin(pi d) only alternates in sign from tap to tap, and its size divides out. What stands in for it
        // is 0 where it is: on the pixels before and behind the point.
        Doubles sine = convert<Tzo64f>(distances[2]) * convert<Tzo64f>(distances[3]), sum(0);
        Weights<Tzo64f, 6> all;
        for (int k = 0; k < 6; ++k, sine = -sine) {
            const Doubles d = convert<Tzo64f>(distances[k]);
            const Doubles weight = sine / d * sinc(convert<Tzo64f>(distances[k] / Phase{3}));
            all[k] = select(d == 0.0, Doubles(1), select(abs(d) >= 3.0, Doubles(0), weight));
            sum = sum + all[k];
        }
        for (Doubles& weight : all) weight = weight / sum;
        return all;
    }
};

// The same in single precision, interpolated linearly in a table with a hundred steps for each pixel.
struct LanczosTable : FilterOf<Tzo32f, Tzo32f, 6> {
    [[gnu::noinline, gnu::flatten]] static Weights<Tzo32f, 6> weights(Group<Tzo32f> fraction, Axis axis)
    {
        const auto first = -fraction - 2.0F;
        Weights<Tzo32f, 6> all;
        for (int k = 0; k < 6; ++k) {
            const auto position = min(abs(first + Tzo32f(k)), 3.0F) * Tzo32f{steps};
            const auto index = truncateToInt(position);
            const Entries found = lookUp(table.data(), index << 2);
            all[k] = found.words[0] + (position - convert<Tzo32f>(index)) * (found.words[1] - found.words[0]);
        }
        const auto sum = axis == Axis::vertical ? SumOf<SumOf<Of<0, 2>, Of<1, 3>>, Of<4, 5>>::add(all.data())
                                                : SumOf<SumOf<Of<0, 4>, Of<1, 5>>, Of<2, 3>>::add(all.data());
        for (auto& weight : all) weight = weight / sum;
        return all;
    }

private:
    static constexpr int steps = 100;
    static constexpr auto table = [] {
        // sinc(i / period), folded to the first half lobe so that its zeros are exact.
        constexpr auto sincOf = [](int i, int period) {
            const int rest = std::min(i % period, period - i % period), sign = i / period % 2 ? -1 : 1;
            return i == 0 ? 1.0 : sign * sinc(1.0 * rest / period) * rest / i;
        };
        std::array<Tzo32f, 3 * steps + 2> all{};
        for (int i = 0; i <= 3 * steps; ++i)
            all[i] = static_cast<Tzo32f>(sincOf(i, steps) * sincOf(i, 3 * steps));
        return all;
    }();
};

} // namespace tzo::warp

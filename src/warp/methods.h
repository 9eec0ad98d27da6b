// The interpolations of warps and of remap, for the engine in warp/sampler.h. A method says
//     taps         columns and rows of the window around a point
//     Point        32f or 64f: the precision that points are rounded to
//     Places       the windows of a batch along one axis, and what `place` notes of each point
//     value        the formula, from a window and the notes of both axes
//     halvesUp     how its results become integers: halves up, or to even
//     takesNaN     whether points that are no numbers count where others are passed over, and make NaN, or 0 of integers
// Methods that look far around a point leave those near the border of the source to their `Edge`, which repeats the
// pixels there.
#pragma once

#include "warp/sampler.h"

#include <algorithm>
#include <array>
#include <numbers>

namespace tzo::warp {

// Within the source; what is not a number becomes 0.
template <class P, int N> TZO_INLINE Lanes<P, N> inside(Lanes<P, N> x, Tzo32s last)
{
    return min(max(x, P{0}), static_cast<P>(last));
}
template <int N> TZO_INLINE Lanes<Tzo32s, N> limited(Lanes<Tzo32s, N> first, Tzo32s last)
{
    return max(min(first, last), 0);
}

template <class P, bool halfUp = false> struct Method {
    using Point = P;
    static constexpr bool halvesUp = halfUp, repeatsEdges = false, takesNaN = false;
};

// ---- Nearest: the pixel closest to a point ----------------------------------------------------------------

enum class Halves { up, toEven };

template <class P, Halves halves> struct Nearest : Method<P> {
    static constexpr int taps = 1;
    using Places = warp::Places<P, 0>;

    template <int N> static TZO_INLINE void place(Lanes<P, N> x, Tzo32s last, Places& to, int i)
    {
        x = inside(x, last);
        const auto first = halves == Halves::up ? truncateToInt(x + P{0.5}) : roundToInt(x);
        limited(first, last).store(to.first + i);
    }
};

// ---- Linear: two by two pixels, weighted by how close they are --------------------------------------------

template <class P, class V, bool halvesUp = false> struct LinearPlaces : Method<P, halvesUp> {
    static constexpr int taps = 2;
    using Places = warp::Places<V, 1>;

    // On the last column or row, points lie at the end of the cell before it.
    template <int N> static TZO_INLINE void place(Lanes<P, N> x, Tzo32s last, Places& to, int i)
    {
        x = inside(x, last);
        const auto first = limited(truncateToInt(x), last - 1);
        const auto fraction = x - convert<P>(first);
        first.store(to.first + i);
        if constexpr (std::is_same_v<V, Tzo16s>)
            saturate<V>(roundToInt(fraction * P{1 << 14})).store(to.part[0] + i);
        else
            convert<V>(fraction).store(to.part[0] + i);
    }
};

// Ways to write the same formula, which round differently.
enum class Form { difference, weighted, differenceRows, weightedRows };

template <class P, class V, Form form = Form::difference, bool halvesUp = false>
struct Linear : LinearPlaces<P, V, halvesUp> {
    template <bool, class Window, class Notes> static TZO_INLINE One<V> value(Window window, Notes x, Notes y)
    {
        constexpr bool isWeighted = form == Form::weighted || form == Form::weightedRows;
        constexpr bool rowsFirst = form == Form::differenceRows || form == Form::weightedRows;
        const auto between = [](One<V> a, One<V> b, One<V> t) {
            return isWeighted ? a * (V{1} - t) + b * t : (b - a) * t + a;
        };
        const One<V> p = window(0, 0), right = window(1, 0), below = window(0, 1), opposite = window(1, 1);
        if constexpr (rowsFirst)
            return between(between(p, below, y(0)), between(right, opposite, y(0)), x(0));
        else
            return between(between(p, right, x(0)), between(below, opposite, x(0)), y(0));
    }
};

// The same in integers. Weights have 14 bits of fraction, values between two columns 6, and the result has 20, to which
// `half` is added before they are cut off.
template <class P, int half> struct LinearInteger : LinearPlaces<P, Tzo16s> {
    template <bool, class Window, class Notes>
    static TZO_INLINE One<Tzo16s> value(Window window, Notes x, Notes y)
    {
        const auto top = between<0, 8>(window(0, 0), window(1, 0), x(0));
        const auto bottom = between<0, 8>(window(0, 1), window(1, 1), x(0));
        return between<half, 20>(top, bottom, y(0));
    }

private:
    template <int added, int bits>
    static TZO_INLINE One<Tzo16s> between(One<Tzo16s> a, One<Tzo16s> b, One<Tzo16s> t)
    {
        const One<Tzo16s> rest = One<Tzo16s>(1 << 14) - t;
        const auto mixed = [&](auto part) {
            const auto values = reg::interleave<2, part>((IntegerRegister)a.r[0], (IntegerRegister)b.r[0]);
            const auto weights =
                reg::interleave<2, part>((IntegerRegister)rest.r[0], (IntegerRegister)t.r[0]);
            return ((Register<Tzo32s>)TZO_MM(madd_epi16)(values, weights) + added) >> bits;
        };
        return One<Tzo16s>::make([&](auto) {
            return reg::pack(mixed(std::integral_constant<int, 0>{}), mixed(std::integral_constant<int, 1>{}),
                             Tzo16s{});
        });
    }
};

// ---- Weighted sums of larger windows ----------------------------------------------------------------------

template <int i> using Index = std::integral_constant<int, i>;

// Weights of columns and of rows, and the sums of their products, in the order of each layout.
template <class V, bool planar, int taps, class Window, class X, class Y>
TZO_INLINE One<V> weightedSum(Window window, X x, Y y)
{
    const auto row = [&](auto r) {
        const auto a = [&](auto c) { return x(c) * window(c, r); };
        const auto first = (a(Index<0>{}) + a(Index<1>{})), second = (a(Index<2>{}) + a(Index<3>{}));
        if constexpr (taps == 4)
            return first + second;
        else if constexpr (planar)
            return (first + a(Index<4>{})) + (second + a(Index<5>{}));
        else
            return (first + second) + (a(Index<4>{}) + a(Index<5>{}));
    };
    const auto b = [&](auto r) { return y(r) * row(r); };
    const auto b0 = b(Index<0>{}), b1 = b(Index<1>{}), b2 = b(Index<2>{}), b3 = b(Index<3>{});
    if constexpr (taps == 4)
        return planar ? (b0 + b2) + (b1 + b3) : (b0 + b1) + (b2 + b3);
    else if constexpr (planar)
        return ((b0 + b(Index<4>{})) + b2) + ((b1 + b(Index<5>{})) + b3);
    else
        return ((b0 + b1) + (b2 + b3)) + (b(Index<4>{}) + b(Index<5>{}));
}

template <class V> struct FourWeights {
    One<V> w[4];
    TZO_INLINE One<V> operator()(int i) const { return w[i]; }
};

// The cubic through four pixels in a row. Near the border of the source, where it has no more pixels on one side, the
// window stays inside and the point moves toward its end.
template <class P, class V> struct Cubic : Method<P> {
    static constexpr int taps = 4;
    using Places = warp::Places<V, 1>;

    template <int N> static TZO_INLINE void place(Lanes<P, N> x, Tzo32s last, Places& to, int i)
    {
        x = inside(x, last);
        const auto first = limited(truncateToInt(x) - 1, last - 3);
        first.store(to.first + i);
        convert<V>(x - convert<P>(first) - P{1}).store(to.part[0] + i);
    }

    template <bool planar, class Window, class Notes>
    static TZO_INLINE One<V> value(Window window, Notes x, Notes y)
    {
        return weightedSum<V, planar, taps>(window, weights(x(0)), weights(y(0)));
    }

private:
    static TZO_INLINE FourWeights<V> weights(One<V> t)
    {
        constexpr V third = V{1} / 3, sixth = V{1} / 6;
        const One<V> square = t * t, half = t * V{0.5}, part = t * sixth, beyond = square - V{1};
        return {square * (V{0.5} - part) - t * third, beyond * (half - V{1}), t + half * (t - square),
                beyond * part};
    }
};

// The same in integers, for 8u. Weights have 14 bits of fraction; they come from a table for every 512th of a pixel, in
// pairs: those of the first and second pixel, and of the fourth and third.
struct CubicInteger : Method<Tzo32f> {
    static constexpr int taps = 4, steps = 512;
    using Places = warp::Places<Tzo32s, 2>;

    template <int N> static TZO_INLINE void place(Lanes<Tzo32f, N> x, Tzo32s last, Places& to, int i)
    {
        x = inside(x, last);
        const auto first = limited(truncateToInt(x) - 1, last - 3);
        first.store(to.first + i);
        Tzo32s steps[N];
        roundToInt((x - convert<Tzo32f>(first)) * Tzo32f{CubicInteger::steps}).store(steps);
        for (int k = 0; k < N; ++k) {
            to.part[0][i + k] = pairs[steps[k]];
            to.part[1][i + k] = pairs[pairs.size() - 1 - steps[k]];
        }
    }

    template <bool, class Window, class Notes>
    static TZO_INLINE One<Tzo32s> value(Window window, Notes x, Notes y)
    {
        const auto row = [&](int r) {
            return sum(window(0, r), window(1, r), window(2, r), window(3, r), x) >> 8;
        };
        return (sum(row(0), row(1), row(2), row(3), y) + (1 << 19)) >> 20;
    }

private:
    static constexpr auto pairs = [] {
        std::array<Tzo32s, 3 * steps + 1> all{};
        constexpr auto divide = [](Tzo64s a, Tzo64s b) { return (2 * a + (a < 0 ? -b : b)) / (2 * b); };
        for (int i = 0; i <= 3 * steps; ++i) {
            const Tzo64s t = i - steps, one = steps; // the point, from the second pixel on
            const Tzo64s first = divide(-t * (t - one) * (t - 2 * one), 6 * one * one * one / (1 << 14));
            const Tzo64s second =
                divide((t + one) * (t - one) * (t - 2 * one), 2 * one * one * one / (1 << 14));
            all[i] = static_cast<Tzo32s>(static_cast<Tzo32u>(second) << 16 | (first & 0xFFFF));
        }
        return all;
    }();

    // Of values that fit 16 bits.
    template <class Notes>
    static TZO_INLINE One<Tzo32s> sum(One<Tzo32s> a, One<Tzo32s> b, One<Tzo32s> c, One<Tzo32s> d, Notes w)
    {
        const auto products = [](One<Tzo32s> low, One<Tzo32s> high, One<Tzo32s> weights) {
            const One<Tzo32s> values = (low & 0xFFFF) | high << 16;
            return One<Tzo32s>::make([&](auto) {
                return (Register<Tzo32s>)TZO_MM(madd_epi16)((IntegerRegister)values.r[0],
                                                            (IntegerRegister)weights.r[0]);
            });
        };
        return products(a, b, w(0)) + products(d, c, w(1));
    }
};

// ---- Windows that may leave the source, which repeats its last pixels there ----------------------------------

// Just below a whole number, points count as that number.
template <class P> inline constexpr P aBitMore = static_cast<P>(1e-7);

// Near the border, everything has double precision, and halves are rounded up.
template <class P, int size> struct RepeatingEdge : Method<P, true> {
    static constexpr bool repeatsEdges = true;
    static constexpr int taps = size;
    using Places = warp::Places<Tzo64f, taps>;

    template <bool planar, class Window, class Notes>
    static TZO_INLINE One<Tzo64f> value(Window window, Notes x, Notes y)
    {
        return weightedSum<Tzo64f, planar, taps>(window, x, y);
    }
};

// The smooth cubic of Catmull and Rom: its slope at a pixel is that between the pixels on both sides.
template <class P, class V> struct CatmullRomEdge : RepeatingEdge<P, 4> {
    using Places = warp::Places<Tzo64f, 4>;

    template <int N> static TZO_INLINE void place(Lanes<P, N> x, Tzo32s last, Places& to, int i)
    {
        const auto before = truncateToInt(x + aBitMore<P>);
        (limited(before, last) - 1).store(to.first + i);
        const auto fraction = fractionOf<V>(x, before);
        const auto square = convert<Tzo64f>(fraction * fraction), t = convert<Tzo64f>(fraction);
        ((t * -0.5 * t - 0.5) * t + square).store(to.part[0] + i);
        ((t * 1.5 - 2.5) * t * t + 1.0).store(to.part[1] + i);
        ((t * -1.5 * t + (t + t) + 0.5) * t).store(to.part[2] + i);
        ((t * t - t) * t * 0.5).store(to.part[3] + i);
    }

    // 64f points have 32f fractions where the values are 32f.
    template <class F, int N> static TZO_INLINE Lanes<F, N> fractionOf(Lanes<P, N> x, Lanes<Tzo32s, N> before)
    {
        if constexpr (std::is_same_v<P, F>)
            return x - convert<F>(before);
        else
            return convert<F>(x + aBitMore<P>) - convert<F>(before);
    }
};
template <class P, class V> struct CatmullRom : Method<P> {
    using Edge = CatmullRomEdge<P, V>;
    static constexpr bool takesNaN = true;
    static constexpr int taps = 4;
    using Places = warp::Places<V, 1>;

    static bool isInner(P x, Tzo32s last) { return x + aBitMore<P> >= 1 && x + aBitMore<P> < P(last - 1); }

    template <int N> static TZO_INLINE void place(Lanes<P, N> x, Tzo32s last, Places& to, int i)
    {
        const auto before = limited(truncateToInt(x + aBitMore<P>), last);
        (before - 1).store(to.first + i);
        Edge::template fractionOf<V>(x, before).store(to.part[0] + i);
    }

    template <bool planar, class Window, class Notes>
    static TZO_INLINE One<V> value(Window window, Notes x, Notes y)
    {
        return weightedSum<V, planar, taps>(window, weights(x(0)), weights(y(0)));
    }

private:
    static TZO_INLINE FourWeights<V> weights(One<V> t)
    {
        const One<V> half = t * V{0.5}, back = t - V{1}, both = back * half, square = t * t;
        return {-(back * both), half * (square * V{3} - t * V{5}) + V{1},
                half * ((t * V{4} - square * V{3}) + V{1}), t * both};
    }
};

// A sine windowed by a slower one, with three lobes on either side.
template <class P> struct LanczosEdge : RepeatingEdge<P, 6> {
    using Places = warp::Places<Tzo64f, 6>;

    static bool isInner(P x, Tzo32s last) { return x + aBitMore<P> >= 2 && x + aBitMore<P> < P(last - 2); }

    template <int N> static TZO_INLINE void place(Lanes<P, N> x, Tzo32s last, Places& to, int i)
    {
        using Weights = Lanes<Tzo64f, N>;
        const auto before = limited(truncateToInt(x + aBitMore<P>), last);
        (before - 2).store(to.first + i);
        const auto t = convert<Tzo64f>(x - convert<P>(before));

        // At a distance d, the weight is sin(pi d) sin(pi d / 3) / d^2. The first factor only changes its sign from one
        // pixel to the next: without its size, which divides out, a single sine and cosine serve them all.
        constexpr double third = std::numbers::pi / 3, halfRoot3 = 0.86602540378443864676;
        const auto square = t * third * (t * third);
        const auto sine = t * third * series<1>(square), cosine = series<0>(square);
        constexpr double sines[] = {-halfRoot3, -halfRoot3, 0, halfRoot3, halfRoot3, 0};
        constexpr double cosines[] = {-0.5, 0.5, 1, 0.5, -0.5, -1};
        Weights all(0);
        for (int k = 0; k < 6; ++k) {
            const auto d = Weights(k - 2) - t;
            const auto raw = (cosine * sines[k] - sine * cosines[k]) / (d * d);
            const auto weight = k % 2 ? -raw : raw;
            all = all + weight;
            weight.store(to.part[k] + i);
        }
        for (int k = 0; k < 6; ++k) {
            const auto weight = Weights::load(to.part[k] + i) / all;
            select(t == Weights(0), Weights(k == 2), weight).store(to.part[k] + i);
        }
    }

private:
    // Of the sine (1) or the cosine (0) of an angle up to a sixth of a turn, by its square.
    template <int first, class L> static TZO_INLINE L series(L square)
    {
        L sum(1);
        for (int n = 18 + first; n > first; n -= 2) sum = L(1) - square * sum * (1.0 / (n * (n - 1)));
        return sum;
    }
};

// Away from the border, weights come from a table with a hundred steps for each pixel, linearly.
template <class P> struct Lanczos : Method<P> {
    using Edge = LanczosEdge<P>;
    static constexpr bool takesNaN = true;
    static constexpr int taps = 6;
    using Places = warp::Places<Tzo32f, 6>;

    static bool isInner(P x, Tzo32s last) { return Edge::isInner(x, last); }

    template <int N> static TZO_INLINE void place(Lanes<P, N> x, Tzo32s last, Places& to, int i)
    {
        using Weights = Lanes<Tzo32f, N>;
        const auto before = limited(truncateToInt(x + aBitMore<P>), last);
        (before - 2).store(to.first + i);
        const auto first = -(x - convert<P>(before)) - P{2};
        for (int k = 0; k < 6; ++k) {
            const auto place = min(abs(first + P(k)), P{3}) * P{perPixel};
            const auto step = truncateToInt(place);
            Tzo32s steps[N];
            Tzo32f low[N], high[N];
            step.store(steps);
            for (int n = 0; n < N; ++n) low[n] = weights[steps[n]], high[n] = weights[steps[n] + 1];
            const auto weight =
                Weights::load(low) + (place - convert<P>(step)) * (Weights::load(high) - Weights::load(low));
            weight.store(to.part[k] + i);
        }
        const auto sum = [&](auto... k) {
            const Weights w[] = {Weights::load(to.part[k] + i)...};
            return ((w[0] + w[1]) + (w[2] + w[3])) + (w[4] + w[5]);
        };
        // Columns and rows each have an order of their own.
        const Weights all = to.isVertical ? sum(0, 2, 1, 3, 4, 5) : sum(0, 4, 1, 5, 2, 3);
        for (int k = 0; k < 6; ++k) (Weights::load(to.part[k] + i) / all).store(to.part[k] + i);
    }

    template <bool planar, class Window, class Notes>
    static TZO_INLINE One<Tzo32f> value(Window window, Notes x, Notes y)
    {
        return weightedSum<Tzo32f, planar, taps>(window, x, y);
    }

private:
    static constexpr int perPixel = 100;
    static constexpr auto weights = [] {
        constexpr double pi = std::numbers::pi;
        // sin(x) / x, where x is pi times i / all.
        constexpr auto sinc = [](int i, int all) {
            if (i == 0) return 1.0;
            const int rest = i % all, sign = i / all % 2 ? -1 : 1; // all is half a turn
            const double x = pi * std::min(rest, all - rest) / all;
            double sum = 1;
            for (int n = 21; n > 1; n -= 2) sum = 1 - x * x * sum / (n * (n - 1));
            return sign * x * sum / (pi * i / all);
        };
        std::array<Tzo32f, 3 * perPixel + 2> all{};
        for (int i = 0; i <= 3 * perPixel; ++i)
            all[i] = static_cast<Tzo32f>(sinc(i, perPixel) * sinc(i, 3 * perPixel));
        return all;
    }();
};
// In double precision, the table would not do.
template <> struct Lanczos<Tzo64f> : LanczosEdge<Tzo64f> {
    using Edge = LanczosEdge<Tzo64f>;
    static constexpr bool repeatsEdges = false;
};

} // namespace tzo::warp

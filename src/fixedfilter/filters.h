// The filters with fixed weights, as formulas for window.h. `side` is 3 or 5 pixels. The parentheses are a
// contract: they decide the last bits of 32f results.
#pragma once

#include "frame/image.h"
#include "frame/simd/lanes.h"

namespace tzo::fixedfilter {

// ---- One-dimensional kernels of three or five taps --------------------------------------------------------

struct Box {
    // Arguments run from the lowest offset to the highest, and `along` picks the overload by their
    // number. Integers give the same sum in any order; 32f rounds after each addition, so
    // regrouping changes results.
    static constexpr auto of(auto a, auto b, auto c) { return (a + b) + c; }
    static constexpr auto of(auto a, auto b, auto c, auto d, auto e) { return (((a + b) + c) + d) + e; }
};
struct Binomial {
    // Weights 1 2 1. Doubling by b + b is exact in 32f.
    static constexpr auto of(auto a, auto b, auto c) { return (a + c) + (b + b); }
    static constexpr auto of(auto a, auto b, auto c, auto d, auto e)
    {
        // Weights 1 4 6 4 1, with sum 16.
        return 4 * (b + d) + (6 * c + (a + e));
    }
};
struct ScharrSmooth {
    static constexpr auto of(auto a, auto b, auto c) { return 10 * b + 3 * (a + c); }
};
struct Derivative { // positive where values grow
    static constexpr auto of(auto a, auto, auto c) { return c - a; }
    // Weights -1 -2 0 2 1; the unnamed middle value has no weight. The ramp 0 1 2 3 4 gives 4 + 2
    // * 2 = 8.
    static constexpr auto of(auto a, auto b, auto, auto d, auto e) { return (e - a) + 2 * (d - b); }
};
struct NegatedDerivative {
    // Swaps the arguments instead of negating the result: equal values then give +0 in 32f, not
    // -0.
    static constexpr auto of(auto a, auto b, auto c) { return Derivative::of(c, b, a); }
    static constexpr auto of(auto a, auto b, auto c, auto d, auto e) { return Derivative::of(e, d, c, b, a); }
};
struct SecondDerivative {
    static constexpr auto of(auto a, auto b, auto c) { return (a + c) - (b + b); }
    // Weights 1 0 -2 0 1: the squares 4 1 0 1 4 give 8, and any straight ramp gives 0.
    static constexpr auto of(auto a, auto, auto c, auto, auto e) { return (a + e) - (c + c); }
};

// Calls `value` with each offset from -side / 2 to side / 2 and weighs what it returns. That may
// itself be a sum, which is how Separable nests two kernels.
template <int side, class Weights> constexpr auto along(auto value)
{
    if constexpr (side == 3)
        return Weights::of(value(-1), value(0), value(1));
    else
        return Weights::of(value(-2), value(-1), value(0), value(1), value(2));
}

// ---- Derivatives: a vertical kernel times a horizontal one ------------------------------------------------

template <int side, class Vertical, class Horizontal, bool horizontalFirst = false> struct Separable {
    static constexpr int radius = side / 2, divisor = 1;
    using VerticalFirst = Separable<side, Vertical, Horizontal>;

    // `at(x, y)` returns the value at an offset from the current pixel. Both branches give the
    // same weights, the products of the two kernels; the inner kernel is added first, which
    // matters only for rounding.
    constexpr auto operator()(auto at) const
    {
        if constexpr (horizontalFirst)
            return along<side, Vertical>(
                [&](int y) { return along<side, Horizontal>([&](int x) { return at(x, y); }); });
        else
            return along<side, Horizontal>(
                [&](int x) { return along<side, Vertical>([&](int y) { return at(x, y); }); });
    }
};

// The Horiz filters differentiate down the columns and smooth along the rows: the result is
// positive where values grow with y.
template <int side> using PrewittHoriz = Separable<side, Derivative, Box>;
template <int side> using PrewittVert = Separable<side, Box, NegatedDerivative>;
template <int side> using ScharrHoriz = Separable<side, Derivative, ScharrSmooth>;
// The sign differs from PrewittVert and SobelVert: this one is positive where values grow with x,
// those where they fall.
template <int side> using ScharrVert = Separable<side, ScharrSmooth, Derivative>;
// In the Sobel filters, 3 x 3 adds along columns first and 5 x 5 along rows first. Code that needs
// the other order for 5 x 5 takes VerticalFirst.
template <int side> using SobelHoriz = Separable<side, Derivative, Binomial, side == 5>;
template <int side> using SobelVert = Separable<side, Binomial, NegatedDerivative, side == 5>;
template <int side> using SobelHorizSecond = Separable<side, SecondDerivative, Binomial, side == 5>;
template <int side> using SobelVertSecond = Separable<side, Binomial, SecondDerivative, side == 5>;
template <int side> using SobelCross = Separable<side, Derivative, NegatedDerivative, side == 5>;

// Differences along a diagonal.
template <int side> struct RobertsDown {
    // The radius is 1 whatever `side` is, since only direct neighbours are read.
    static constexpr int radius = 1, divisor = 1;
    constexpr auto operator()(auto at) const { return at(0, 0) - at(-1, -1); }
};
template <int side> struct RobertsUp {
    static constexpr int radius = 1, divisor = 1;
    constexpr auto operator()(auto at) const { return at(0, 0) - at(1, -1); }
};

// ---- Box filters, and the pixel less a box filter ---------------------------------------------------------

// Integer sums are divided when they are rounded.
template <int divisor> constexpr auto over(auto sum)
{
    // An int sum leaves here undivided, so whoever rounds it must apply the filter's `divisor`.
    // Other sums are finished here and must not be divided again. They are multiplied by the
    // rounded reciprocal, which for 9 or 25 can differ from a division in the last bit.
    if constexpr (std::is_same_v<decltype(sum), int>)
        return sum;
    else
        return sum * (1.0F / divisor);
}

template <int side> struct Lowpass {
    static constexpr int radius = side / 2, divisor = side * side;
    constexpr auto operator()(auto at) const { return over<divisor>(Separable<side, Box, Box>{}(at)); }
};

// Declared only, so a side other than 3 or 5 does not compile.
template <int side> struct Hipass;
template <> struct Hipass<3> {
    static constexpr int radius = 1, divisor = 1;
    constexpr auto operator()(auto at) const
    {
        const auto column = [&](int x) { return (at(x, -1) + at(x, 1)) + at(x, 0); };
        // The nine pixels include the centre, so the weights are 8 for it and -1 for each
        // neighbour; a flat area gives 0.
        return 9 * at(0, 0) - (column(1) + (column(-1) + column(0)));
    }
};
template <> struct Hipass<5> {
    static constexpr int radius = 2, divisor = 1;
    constexpr auto operator()(auto at) const { return 25 * at(0, 0) - Separable<5, Box, Box>{}(at); }
};

template <int side> struct Sharpen {
    static constexpr int radius = 1, divisor = 8;
    constexpr auto operator()(auto at) const
    {
        const auto column = [&](int x) { return Box::of(at(x, -1), at(x, 0), at(x, 1)); };
        // The centre counts 17 - 1 = 16 and each neighbour -1, all over 8. A flat area of value v
        // gives (17v - 9v) / 8 = v.
        return over<divisor>(((17 * at(0, 0) - column(-1)) - column(0)) - column(1));
    }
};

// ---- Gauss and Laplace ------------------------------------------------------------------------------------

// column(x), for x from -2 to 2. With one channel of 32f, the lanes of the outer two hold those of all
// others: three shuffles replace their loads and additions.
template <class L> constexpr auto fiveColumns(auto column)
{
    using Values = decltype(column(0));
    // With several channels, neighbouring lanes are not neighbouring pixels, so the shuffles below
    // would not fit. The callable goes back unchanged and computes each column when asked.
    if constexpr (L::channels > 1 || std::is_same_v<Values, int>)
        return column;
    else {
        const __m256 first = column(-2).r[0], last = column(2).r[0];
        // Lanes of `first` are columns -2 to 5, those of `last` 2 to 9. The shuffle works within
        // 128-bit halves: the low half takes 0, 1 from `first` and 2, 3 from `last`, the high half
        // 4, 5 and 6, 7. That makes 0 to 7. In the same way `left` becomes -1 to 6 and `right` 1
        // to 8.
        const __m256 middle = _mm256_shuffle_ps(first, last, 0b01001110);
        const __m256 left = _mm256_shuffle_ps(first, middle, 0b10011001);
        const __m256 right = _mm256_shuffle_ps(middle, last, 0b10011001);
        return [=](int x) {
            const __m256 all[] = {first, left, middle, right, last};
            return Values::make([&](auto) { return all[x + 2]; });
        };
    }
}

// Floating-point sums of 5 x 5 pixels have two orders, by the number of channels.
template <class Filter, class L> struct Ordered {
    using Type = Filter;
};

template <int side> struct Gauss {
    static constexpr int radius = 1, divisor = 16;
    constexpr auto operator()(auto at) const { return over<divisor>(Separable<3, Binomial, Binomial>{}(at)); }
};
template <class L> struct Gauss5 {
    // The weights add up to this: 4 * 2 + 8 * 7 + 4 * 12 + 4 * 31 + 4 * 52 + 127 = 571.
    static constexpr int radius = 2, divisor = 571;
    constexpr auto operator()(auto at) const
    {
        // Rows at equal distance from the centre have equal weights, so they are added before
        // weighing: `middle` is row 0, `inner` rows -1 and 1, `outer` rows -2 and 2.
        const auto middle = fiveColumns<L>([&](int x) { return at(x, 0); });
        const auto inner = fiveColumns<L>([&](int x) { return at(x, -1) + at(x, 1); });
        const auto outer = fiveColumns<L>([&](int x) { return at(x, -2) + at(x, 2); });
        // Integers keep whole weights and are divided by `divisor` later. For 32f the division is
        // already in each weight, so the final sum needs none.
        const auto weigh = [](int weight, auto sum) {
            if constexpr (std::is_same_v<decltype(sum), int>)
                return weight * sum;
            else
                return weight / 571.0F * sum;
        };
        const auto by2 = weigh(2, outer(-2) + outer(2));
        const auto by12 = weigh(12, (outer(0) + middle(-2)) + middle(2));
        const auto by31 = weigh(31, inner(-1) + inner(1));
        const auto by52 = weigh(52, (inner(0) + middle(-1)) + middle(1));
        const auto by127 = weigh(127, middle(0));
        // Both branches weigh the same pixels alike and differ only in the order of 32f additions.
        if constexpr (L::channels == 4) {
            const auto by7 = weigh(7, (inner(-2) + inner(2)) + (outer(-1) + outer(1)));
            return ((by7 + by2) + (by12 + by31)) + (by52 + by127);
        } else {
            const auto by7 = weigh(7, (inner(-2) + outer(-1)) + (inner(2) + outer(1)));
            return ((((by2 + by12) + by7) + by31) + by127) + by52;
        }
    }
};
template <> struct Gauss<5> : Gauss5<C1> {};
// Gauss<5> names no layout and by itself has the order of one channel. Ordered replaces it by the
// variant for the channel count of L.
template <class L> struct Ordered<Gauss<5>, L> {
    using Type = Gauss5<Layout<L::channels>>;
};

template <class L> struct Laplace5 {
    static constexpr int radius = 2, divisor = 1;
    constexpr auto operator()(auto at) const
    {
        const auto middle = fiveColumns<L>([&](int x) { return at(x, 0); });
        const auto inner = fiveColumns<L>([&](int x) { return at(x, -1) + at(x, 1); });
        const auto outer = fiveColumns<L>([&](int x) { return at(x, -2) + at(x, 2); });
        const auto by1 = outer(-2) + outer(2);
        // Weights are 20 at the centre, 6, -4, -3, and -1 at the corners: 20 + 4 * 6 - 4 * 4 - 8 *
        // 3 - 4 = 0, so a flat area gives 0.
        const auto by20 = 20 * middle(0);
        if constexpr (L::channels == 3) {
            const auto by3 = 3 * ((inner(-2) + outer(-1)) + (inner(2) + outer(1)));
            const auto by4 = 4 * ((outer(0) + middle(-2)) + middle(2));
            const auto by6 = 6 * ((inner(0) + middle(-1)) + middle(1));
            return by6 + (by20 - ((by4 + by1) + by3));
        } else {
            const auto by3 = 3 * (((outer(-1) + outer(1)) + inner(-2)) + inner(2));
            const auto by4 = 4 * (outer(0) + (middle(-2) + middle(2)));
            const auto by6 = 6 * (inner(0) + (middle(-1) + middle(1)));
            return (by6 - by4) + (by20 - (by3 + by1));
        }
    }
};
// For 3 x 3 the Laplace filter has the same weights and order as the high-pass filter, 8 and -1.
template <int side> struct Laplace : Hipass<3> {};
template <> struct Laplace<5> : Laplace5<C1> {};
template <class L> struct Ordered<Laplace<5>, L> {
    using Type = Laplace5<Layout<L::channels>>;
};

} // namespace tzo::fixedfilter

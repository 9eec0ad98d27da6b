/*
 * Checks division of images by images and by constants, with scaling, rounding modes and zero
 * divisors. Quotients models the library: `expect` fills the wanted image and names the wanted
 * status, choosing for each value between complexQuotient, plain float division and `quotient`,
 * whose rounding rule comes from ruleOf. In all of them `a` is the divisor and `b` the dividend.
 * The included lists use whichever Definition is in scope, so the rounding tests declare their own
 * before including one. The later tests pin single cases, such as quotients next to a half and the
 * caller's rounding mode.
 */
#include "tzoi/arith.h"

#include "arith/binary_test.h"

#include <cfenv>
#include <immintrin.h>

namespace {

using tzo::test::Canvas, tzo::test::First, tzo::isComplex;

// Rounds first, then clamps, then converts, because converting a value outside the range of T is
// undefined; infinities thus become the limits of T. For 2.5 the modes give 2 toward zero, 3 away
// from zero and 2 to even. The last relies on nearbyint and so on the default rounding mode being
// in force.
template <class T> T toInteger(long double value, TzoRounding rounding = TzoRoundHalfEven)
{
    const long double whole = rounding == TzoRoundToZero     ? std::trunc(value)
                              : rounding == TzoRoundHalfAway ? std::round(value)
                                                             : std::nearbyint(value);
    return static_cast<T>(
        std::clamp<long double>(whole, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
}

template <class T> bool isZero(T value)
{
    if constexpr (isComplex<T>)
        return value.re == 0 && value.im == 0;
    else
        return value == 0;
}

// b / a * scale in double precision, each complex type by its own rule
template <class T> T complexQuotient(bool constant, T a, T b, double scale)
{
    // The quotient is b times the conjugate of a, over the squared magnitude of a. For 3+4i over
    // 1+2i that is re = 11, im = -2 and m = 5, so 2.2 and -0.4. The integer types below differ
    // only in where they divide and scale, which matters when a result lies next to a half.
    const double ar = a.re, ai = a.im, br = b.re, bi = b.im, re = br * ar + bi * ai, im = bi * ar - br * ai,
                 m = ar * ar + ai * ai;
    if constexpr (std::is_same_v<T, Tzo32fc>)
        return {static_cast<float>(re / m), static_cast<float>(im / m)};
    else if (isZero(a))
        return {};
    else if (std::is_same_v<T, Tzo16sc>)
        return {toInteger<tzo::Part<T>>(re * (scale / m)), toInteger<tzo::Part<T>>(im * (scale / m))};
    else if (constant) { // times the reciprocal, in double precision
        // The reciprocal is rounded before it is used, so a result may differ in its last bits
        // from re / m.
        const double inverse = 1 / m, kr = ar * inverse, ki = -(ai * inverse);
        return {toInteger<tzo::Part<T>>((br * kr - bi * ki) * scale),
                toInteger<tzo::Part<T>>((br * ki + bi * kr) * scale)};
    } else
        return {toInteger<tzo::Part<T>>(re / m * scale), toInteger<tzo::Part<T>>(im / m * scale)};
}

// How an integer quotient is rounded: once from its exact value, after multiplying by a
// single-precision factor, or after cutting it to 16 binary places.
enum class Rule { Exact, Factor, Cut };

// `chosen`: the rounding mode is an argument.
template <TzoRounding rounding, bool chosen> struct Quotients {
    static constexpr TzoRounding mode = rounding;

    template <class T> static T quotient(Rule rule, T a, T b, int factor)
    {
        // Division by zero gives 0 for 0 and otherwise an infinity with the sign of the dividend,
        // which toInteger turns into a limit of T.
        const long double limit = b == 0 ? 0 : b > 0 ? INFINITY : -INFINITY;
        const auto exact = a == 0 ? limit : std::ldexp(static_cast<long double>(b) / a, -factor);
        // The clamp keeps the power of two finite and above zero in single precision. A zero
        // divisor does not get here, since ruleOf keeps this rule from image divisors and `expect`
        // returns early for constants of 0.
        if (rule == Rule::Factor) // rounded twice, in single precision
            return toInteger<T>(static_cast<float>(b) * (std::ldexp(1.0F, -std::clamp(factor, -99, 99)) / a));
        if (rule == Rule::Cut && std::isfinite(exact)) {
            // Rounds halves to even on 16 binary places. 14.5 has an even whole part and gets
            // 32767 added, one short of the next integer, so it stays 14; 15.5 gets 32769 and
            // becomes 16. What lies beyond the 16 places is lost: 14.50001 also gives 14.
            const long double cut = std::floor(exact * 65536), isOdd = std::fmod(std::floor(exact), 2);
            return toInteger<T>(std::floor((cut + 32767 + 2 * isOdd) / 65536));
        }
        return toInteger<T>(exact, rounding);
    }

    // Only 16u ever gets Cut: with a kept alpha, or with constants that differ between channels.
    // Factor is left for single constants of 16 bits and for 16u constants that are all equal. A
    // chosen rounding mode makes everything exact.
    template <class T, class L> static Rule ruleOf(First first, const Canvas<T>& a)
    {
        constexpr bool is16u = std::is_same_v<T, Tzo16u>;
        if (chosen) return Rule::Exact;
        if (is16u && L::keepsAlpha) return Rule::Cut;
        if (first == First::Image || sizeof(T) == 1 || (!is16u && L::channels > 1)) return Rule::Exact;
        // The constants are read from the first pixel of `a`, and one that differs from the first
        // is enough.
        for (int c = 1; c < L::channels; ++c)
            if (std::memcmp(a.data(), a.data() + c, sizeof(T))) return Rule::Cut;
        return Rule::Factor;
    }

    template <class T, class L>
    static TzoResultCode expect(First first, const Canvas<T>& a, const Canvas<T>& b, int factor,
                                Canvas<T>& result)
    {
        bool metZero = false;
        // Channels from L::used on do not take part, so a zero there is no zero divisor.
        a.each([&](int x, int y, int c) { metZero |= c < L::used && isZero(a.get(x, y, c)); });
        // A zero constant is an error, and `result` stays as it was; a zero in a divisor image is
        // only a warning, and the image is computed all the same.
        if (metZero && first == First::Constants) return StatusDivisorConstZero;

        // Beyond this range the results no longer change, while negating the smallest int would
        // overflow and 2 to the power -factor could leave the range of double.
        factor = std::clamp(factor, -1000, 1000);
        result.fill([&](int x, int y, int c) {
            const T divisor = a.get(x, y, c), value = b.get(x, y, c);
            // Channels that are not used keep what the destination already held.
            if (c >= L::used) return result.get(x, y, c);
            if constexpr (isComplex<T>)
                return complexQuotient(first == First::Constants, divisor, value, std::ldexp(1.0, -factor));
            else if constexpr (std::is_floating_point_v<T>)
                return value / divisor;
            else
                return quotient(ruleOf<T, L>(first, a), divisor, value, factor);
        });
        return metZero ? WarningDivideByZero : StatusOk;
    }
    template <class T, class L> static std::string order(First first)
    {
        const bool sizeFirst = first == First::Image && L::channels > 1 && !L::keepsAlpha;
        return chosen || !std::is_same_v<T, Tzo16u> ? "NZSV" : sizeFirst ? "ZNZV" : "NZV";
    }
};
using Definition = Quotients<TzoRoundHalfEven, false>;

} // namespace

TEST(Div, EveryForm)
{
#include "arith/div.inc"
}
TEST(DivC, EveryForm)
{
#include "arith/divc.inc"
}

// Definition is resolved where the list is expanded, so each test below passes its own mode to the
// same forms.
#define TZO_DIV_ROUND_R(name, T, layout)                                                                     \
    TZO_CHECK(name, T, layout, Image, false, true, a, aStep, b, bStep, dst, dstStep, size, Definition::mode, \
              factor)
// In place, the destination is also the dividend, so it stands where the image form has `b`.
#define TZO_DIV_ROUND_IR(name, T, layout)                                                                    \
    TZO_CHECK(name, T, layout, Image, true, true, a, aStep, dst, dstStep, size, Definition::mode, factor)
TEST(DivRound, TowardZero)
{
    using Definition = Quotients<TzoRoundToZero, true>;
#include "arith/divround.inc"
}
TEST(DivRound, HalvesToEven)
{
    using Definition = Quotients<TzoRoundHalfEven, true>;
#include "arith/divround.inc"
}
TEST(DivRound, HalvesAwayFromZero)
{
    using Definition = Quotients<TzoRoundHalfAway, true>;
#include "arith/divround.inc"
}

TEST(DivRound, ModeIsCheckedLastAndTheCallersOneStays)
{
    const auto status = [](const Tzo16s* divisor, int step, TzoRounding mode) {
        const Tzo16s x[] = {7, -7};
        Tzo16s dst[2];
        return tzoiDiv_Round_16s_C1RSfs(divisor, 4, x, 4, dst, step, {2, 1}, mode, 0);
    };
    const Tzo16s two[] = {2, 2};
    // 3 is no valid mode, but a bad step or a null pointer given along with a bad mode is reported
    // instead, as the next two lines show.
    EXPECT_EQ(StatusBadRoundMode, status(two, 4, 3));
    EXPECT_EQ(StatusBadStep, status(two, 0, 3));
    EXPECT_EQ(StatusNullPointer, status(nullptr, 4, -1));

    // The upward mode differs from the requested one, so a call that changed the register without
    // restoring it would be noticed. The saved register is put back for the tests that follow.
    const unsigned before = _mm_getcsr();
    _MM_SET_ROUNDING_MODE(_MM_ROUND_UP);
    EXPECT_EQ(StatusOk, status(two, 4, TzoRoundToZero));
    EXPECT_EQ(_MM_ROUND_UP, _MM_GET_ROUNDING_MODE());
    _mm_setcsr(before);
}

TEST(Div, WhereTheCallersRoundingModeCounts)
{
    // Divides a single value under the given SSE rounding mode and restores the register before
    // anything is compared. The requires-expression tells the two signatures apart: constant forms
    // take the divisor by value in third place, image forms take a pointer to it first.
    const auto quotient = []<class T>(unsigned mode, auto divide, T x, int divisor, int factor) {
        const T by = static_cast<T>(divisor);
        T dst = 77;
        const unsigned before = _mm_getcsr();
        _MM_SET_ROUNDING_MODE(mode);
        if constexpr (requires { divide(&x, 2, by, &dst, 2, TzoExtent{}, 0); })
            divide(&x, 2, by, &dst, 2, TzoExtent{1, 1}, factor);
        else
            divide(&by, 2, &x, 2, &dst, 2, TzoExtent{1, 1}, factor);
        _mm_setcsr(before);
        return int{dst};
    };
    // 3.5 is cut to 3, where rounding to even would give 4. The next two quotients are tiny, but
    // rounding up or down makes them 1 and -1.
    EXPECT_EQ(3, quotient(_MM_ROUND_TOWARD_ZERO, tzoiDiv_8u_C1RSfs, Tzo8u{7}, 2, 0));
    EXPECT_EQ(1, quotient(_MM_ROUND_UP, tzoiDiv_8u_C1RSfs, Tzo8u{1}, 255, 8));
    EXPECT_EQ(-1, quotient(_MM_ROUND_DOWN, tzoiDiv_16s_C1RSfs, Tzo16s{-1}, 255, 15));

    // Not beyond the last scale factor that leaves anything, where a divisor of 0 still saturates.
    EXPECT_EQ(0, quotient(_MM_ROUND_UP, tzoiDiv_8u_C1RSfs, Tzo8u{1}, 255, 9));
    // The infinite quotient outlives any scaling, so the result is 255 and not 0.
    EXPECT_EQ(255, quotient(_MM_ROUND_UP, tzoiDiv_8u_C1RSfs, Tzo8u{1}, 0, 9));
    EXPECT_EQ(0, quotient(_MM_ROUND_UP, tzoiDivC_8u_C1RSfs, Tzo8u{255}, 1, 9));
    // -32768 / 65536 is -0.5, which rounding down would make -1.
    EXPECT_EQ(0, quotient(_MM_ROUND_DOWN, tzoiDiv_16s_C1RSfs, Tzo16s{-32768}, 1, 16));
    EXPECT_EQ(0, quotient(_MM_ROUND_DOWN, tzoiDivC_16s_C1RSfs, Tzo16s{-32768}, 1, 16));
    EXPECT_EQ(0, quotient(_MM_ROUND_UP, tzoiDiv_16u_C1RSfs, Tzo16u{65535}, 1, 17));
    EXPECT_EQ(0, quotient(_MM_ROUND_UP, tzoiDivC_16u_C1RSfs, Tzo16u{65535}, 2, 17));

    // Nor where 16u is only scaled.
    EXPECT_EQ(2, quotient(_MM_ROUND_TOWARD_ZERO, tzoiDivC_16u_C1RSfs, Tzo16u{3}, 1, 1));
    // 2.5 goes to the even 2 although the caller's mode would make it 3.
    EXPECT_EQ(2, quotient(_MM_ROUND_UP, tzoiDivC_16u_C1RSfs, Tzo16u{5}, 1, 1));
}

// So close above a half that single precision rounds the quotient to it.
TEST(Div, ScaledQuotientNextToAHalf)
{
    // Factor -8 multiplies by 256. Floats of this size are 1/256 apart, so 32810.5019 would become
    // 32810.5 and then the even 32810; the exact quotient gives 32811.
    const Tzo16u x = 33195, divisor = 259; // 32810.502 / 256
    Tzo16u dst;
    tzoiDiv_16u_C1RSfs(&divisor, 2, &x, 2, &dst, 2, {1, 1}, -8);
    EXPECT_EQ(32811, dst);
}

TEST(Div, RealsByZeroAndExtremes)
{
    const Tzo32f infinity = INFINITY, tiny = 1e-45F, large = 3e38F;
    // A divisor of -0.0 counts as plain 0: 5 / -0.0 is infinity here, where IEEE division gives
    // -infinity. The sign comes from the dividend alone.
    const struct {
        Tzo32f x, divisor, quotient;
    } cases[] = {{5, 0.0F, infinity},
                 {5, -0.0F, infinity},
                 {-5, 0.0F, -infinity},
                 {-5, -0.0F, -infinity},
                 {0, -0.0F, NAN},
                 {NAN, 0, NAN},
                 {-infinity, -0.0F, -infinity},
                 {1, infinity, 0},
                 {tiny, tiny, 1},
                 {large, large, 1},
                 {1, 3, 1.0F / 3}};
    for (const auto& [x, divisor, quotient] : cases) {
        Tzo32f dst;
        EXPECT_EQ(divisor == 0 ? WarningDivideByZero : StatusOk,
                  tzoiDiv_32f_C1R(&divisor, 4, &x, 4, &dst, 4, {1, 1}));
        // NaN equals nothing, not even itself, so it needs its own comparison.
        EXPECT_TRUE(dst == quotient || (std::isnan(dst) && std::isnan(quotient))) << x << " / " << divisor;
    }
}

// Squares of the parts leave the range of 32f long before the parts do: above, that must not matter; below,
// the divisor counts as zero.
TEST(Div, ComplexReals)
{
    const Tzo32fc x{3e30F, 4e30F};
    Tzo32fc dst;
    EXPECT_EQ(StatusOk, tzoiDiv_32fc_C1R(&x, 8, &x, 8, &dst, 8, {1, 1}));
    EXPECT_TRUE(dst.re == 1 && dst.im == 0);
    EXPECT_EQ(StatusOk, tzoiDivC_32fc_C1R(&x, 8, x, &dst, 8, {1, 1}));
    EXPECT_TRUE(dst.re == 1 && dst.im == 0);

    // The limit lies where the squared magnitude vanishes in single precision: the square of
    // 0x1p-75 is 2^-150, halfway between 0 and the smallest float, and goes to 0. The next float
    // above 0x1p-75 has a square just over that and counts.
    const struct {
        Tzo32fc divisor;
        bool isZero;
    } cases[] = {
        {{1e-30F, 0}, true}, {{0x1p-75F, -0x1p-75F}, true}, {{0, std::nextafter(0x1p-75F, 1.0F)}, false}};
    // Rounding upward would turn 2^-150 into 2^-149 and so make the divisor nonzero; the verdict
    // must not depend on that.
    for (const int mode : {FE_TONEAREST, FE_UPWARD})
        for (const auto& [divisor, isZero] : cases) {
            std::fesetround(mode);
            const auto byConstant = tzoiDivC_32fc_C1R(&x, 8, divisor, &dst, 8, {1, 1});
            const auto byImage = tzoiDiv_32fc_C1R(&divisor, 8, &x, 8, &dst, 8, {1, 1});
            std::fesetround(FE_TONEAREST);
            EXPECT_EQ(isZero ? StatusDivisorConstZero : StatusOk, byConstant) << divisor.re;
            EXPECT_EQ(isZero ? WarningDivideByZero : StatusOk, byImage) << divisor.re;
            // `dst` now holds the result of the later call, the one by image.
            EXPECT_EQ(isZero, std::isnan(dst.re) && std::isnan(dst.im)) << divisor.re;
        }
}

// Equal constants are one constant for 16u, not for 16s.
TEST(DivC, HalvesOfEqualConstants)
{
    // 203 / 14 is 14.5. The single-precision reciprocal of 14 is slightly too large and lifts the
    // product above the half, hence 15.
    const Tzo16u x[] = {203, 203, 203}, by[] = {14, 14, 14};
    Tzo16u dst[3];
    tzoiDivC_16u_C3RSfs(x, 6, by, dst, 6, {1, 1}, 0);
    EXPECT_EQ(15, dst[2]);

    // With three channels 16s rounds the exact 14.5 to the even 14, but with one channel it
    // multiplies by the reciprocal too and gets 15.
    const Tzo16s y[] = {203, 203, 203}, divisors[] = {14, 14, 14};
    Tzo16s quotients[3];
    tzoiDivC_16s_C3RSfs(y, 6, divisors, quotients, 6, {1, 1}, 0);
    EXPECT_EQ(14, quotients[2]);
    tzoiDivC_16s_C1RSfs(y, 6, 14, quotients, 6, {3, 1}, 0);
    EXPECT_EQ(15, quotients[2]);
}

#include "tzoi/elementary.h"

#include "arith/binary_test.h"
#include "support/watch.h"

#include <immintrin.h>
#include <numbers>

namespace {
using namespace tzo::test;

struct SizeThenSteps {
    template <class, class> static std::string order(First) { return "NZS"; }
};

struct Square : SizeThenSteps {
    template <class> static auto exact(auto, auto b) { return b * b; }
};

// A definition of single values that also says what the call returns.
template <class Value> struct WithWarning : SizeThenSteps {
    template <class T, class L>
    static TzoResultCode expect(First, const Canvas<T>&, const Canvas<T>& b, int factor, Canvas<T>& result)
    {
        TzoResultCode warning = StatusOk;
        result.fill([&](int x, int y, int c) {
            if (c >= L::used) return result.get(x, y, c);
            return Value::of(b.get(x, y, c), factor, warning);
        });
        return warning;
    }
};

struct Root {
    template <class T> static T of(T value, int factor, TzoResultCode& warning)
    {
        if (value < 0) warning = WarningSqrtNegative;
        if constexpr (std::is_floating_point_v<T>)
            return std::sqrt(value);
        else
            return scaled<T>(std::sqrt(std::max<long double>(value, 0)), factor, false);
    }
};

// What a function makes of a single value: every other position must give the same.
template <class T> T alone(auto function, T value, TzoResultCode& status, auto... factor)
{
    T result;
    status = function(&value, sizeof(T), &result, sizeof(T), TzoExtent{1, 1}, factor...);
    return result;
}

struct Power {
    template <class T> static T of(T value, int factor, TzoResultCode& warning)
    {
        if constexpr (std::is_floating_point_v<T>)
            return alone(tzoiExp_32f_C1R, value, warning);
        else {
            const long double exponent = value - factor * std::numbers::ln2_v<long double>;
            const Tzo64f power = static_cast<Tzo64f>(std::exp(exponent)) + 0.5;
            return static_cast<T>(std::min<Tzo64f>(power, std::numeric_limits<T>::max()));
        }
    }
};

struct Logarithm {
    static Tzo8u of(Tzo8u value, int factor, TzoResultCode& status)
    {
        return noteFirst(alone(tzoiLn_8u_C1RSfs, value, next, factor), status);
    }
    static Tzo16u of(Tzo16u value, int factor, TzoResultCode& status)
    {
        return noteFirst(alone(tzoiLn_16u_C1RSfs, value, next, factor), status);
    }
    static Tzo16s of(Tzo16s value, int factor, TzoResultCode& status)
    {
        return noteFirst(alone(tzoiLn_16s_C1RSfs, value, next, factor), status);
    }
    static Tzo32f of(Tzo32f value, int, TzoResultCode& status)
    {
        return noteFirst(alone(tzoiLn_32f_C1R, value, next), status);
    }

private:
    static inline TzoResultCode next;
    template <class T> static T noteFirst(T result, TzoResultCode& status)
    {
        if (!status) status = next;
        return result;
    }
};

// Results of 32f functions against double precision.
void expectClose(auto function, Tzo64f (*definition)(Tzo64f), const std::vector<Tzo32f>& values, int ulps)
{
    std::vector<Tzo32f> results(values.size());
    const int step = static_cast<int>(values.size() * sizeof(Tzo32f));
    function(values.data(), step, results.data(), step, TzoExtent{static_cast<int>(values.size()), 1});
    for (std::size_t i = 0; i < values.size(); ++i) {
        const Tzo64f exact = definition(values[i]);
        const int exponent = std::max(std::ilogb(exact), -126);
        ASSERT_NEAR(exact, digested(results[i]), std::ldexp(ulps, exponent - 23)) << "of " << values[i];
    }
}

} // namespace

TEST(Sqr, EveryForm)
{
    using Definition = Square;
#include "arith/elementary/sqr.inc"
}
TEST(Sqrt, EveryForm)
{
    using Definition = WithWarning<Root>;
#include "arith/elementary/sqrt.inc"
}
TEST(Exp, EveryForm)
{
    using Definition = WithWarning<Power>;
#include "arith/elementary/exp.inc"
}
TEST(Ln, EveryForm)
{
    using Definition = WithWarning<Logarithm>;
#include "arith/elementary/ln.inc"
}

// All values with all scale factors that matter. The closest roots to a half are those of large results.
TEST(Sqrt, EveryIntegerIsRoundedOnce)
{
    std::vector<Tzo16u> values(65536), roots(values.size());
    for (int i = 0; i < 65536; ++i) values[i] = static_cast<Tzo16u>(i);
    for (int factor = -16; factor <= 9; ++factor) {
        tzoiSqrt_16u_C1RSfs(values.data(), 1, roots.data(), 1, {65536, 1}, factor);
        for (int i = 0; i < 65536; ++i)
            ASSERT_EQ(scaled<Tzo16u>(std::sqrt(static_cast<long double>(i)), factor, false), roots[i])
                << i << ", scale factor " << factor;
    }
}

TEST(Exp, FloatsAreAccurateUpToTheLimits)
{
    std::vector<Tzo32f> values;
    for (Tzo32f x = -104; x < 88.7F; x += 0.0037F) values.push_back(x);
    values.push_back(88.7228317F);
    expectClose(tzoiExp_32f_C1R, std::exp, values, 3);

    Tzo32f special[] = {88.7228394F, INFINITY, -104, -INFINITY, 0, -0.0F, 1e-40F, NAN};
    EXPECT_EQ(StatusOk, tzoiExp_32f_C1IR(special, sizeof(special), {8, 1}));
    const Tzo32f expected[] = {INFINITY, INFINITY, 0, 0, 1, 1, 1};
    EXPECT_TRUE(std::equal(std::begin(expected), std::end(expected), special));
    EXPECT_TRUE(std::isnan(special[7]));
}

TEST(Ln, FloatsAreAccurateUpToTheLimits)
{
    std::vector<Tzo32f> values{1e-45F, 1e-40F, 1.17549435e-38F, 1, 3.40282347e+38F};
    for (Tzo32f x = 1e-38F; x < 3e38F; x *= 1.0037F) values.push_back(x);
    for (Tzo32f x = 0.5F; x < 2; x += 0.00037F) values.push_back(x);
    expectClose(tzoiLn_32f_C1R, std::log, values, 4);

    Tzo32f special[] = {INFINITY, NAN, 0, -0.0F, -1, -INFINITY};
    EXPECT_EQ(WarningLogNegative, tzoiLn_32f_C1IR(special, sizeof(special), {6, 1}));
    EXPECT_EQ(INFINITY, special[0]);
    EXPECT_TRUE(std::isnan(special[1]));
    EXPECT_EQ(-INFINITY, special[2]);
    EXPECT_EQ(-INFINITY, special[3]);
    for (int i = 4; i < 6; ++i) EXPECT_EQ(0xFFC00000, std::bit_cast<Tzo32u>(special[i]));
}

// Half, and what single precision loses.
TEST(Ln, EveryIntegerIsCloseToItsLogarithm)
{
    std::vector<Tzo16u> values(65535), logarithms(values.size());
    for (int i = 0; i < 65535; ++i) values[i] = static_cast<Tzo16u>(i + 1);
    for (int factor = -18; factor <= 6; ++factor) {
        EXPECT_EQ(StatusOk, tzoiLn_16u_C1RSfs(values.data(), 1, logarithms.data(), 1, {65535, 1}, factor));
        for (int i = 0; i < 65535; ++i) {
            const Tzo64f exact = std::min(std::ldexp(std::log(values[i]), -factor), 65535.0);
            ASSERT_NEAR(exact, digested(logarithms[i]), 0.5 + 5e-7 * exact)
                << values[i] << ", scale factor " << factor;
        }
    }
}

// In place there is nothing left to look at afterwards.
TEST(Ln, TheValueThatDecidesIsTheSameInPlace)
{
    const struct {
        Tzo16s integers[4];
        TzoResultCode expected, expected32f;
    } cases[] = {{{0, -3, 1, 1}, WarningLogZero, WarningLogNegative},
                 {{-3, 0, 1, 1}, WarningLogNegative, WarningLogZero},
                 {{1, 0, -3, 1}, WarningLogZero, WarningLogZero}, // the first row of two
                 {{1, 1, 1, -3}, WarningLogNegative, WarningLogNegative}};
    for (const auto& [integers, expected, expected32f] : cases) {
        Tzo16s result[4], inPlace[4];
        Tzo32f floats[4], floatResult[4];
        for (int i = 0; i < 4; ++i) floats[i] = inPlace[i] = integers[i];
        EXPECT_EQ(expected, tzoiLn_16s_C1RSfs(integers, 4, result, 4, {2, 2}, 0));
        EXPECT_EQ(expected, tzoiLn_16s_C1IRSfs(inPlace, 4, {2, 2}, 0));
        EXPECT_EQ(expected32f, tzoiLn_32f_C1R(floats, 8, floatResult, 8, {2, 2}));
        EXPECT_EQ(expected32f, tzoiLn_32f_C1IR(floats, 8, {2, 2}));
    }
}

TEST(Sqrt, ExceptionsOfTheCallerDoNotStopIt)
{
    const unsigned before = _mm_getcsr();
    _mm_setcsr(before & ~_MM_MASK_INVALID & ~_MM_EXCEPT_MASK);
    Tzo32f value = -1;
    const auto status = tzoiSqrt_32f_C1IR(&value, 4, {1, 1});
    const unsigned after = _mm_getcsr();
    _mm_setcsr(before);
    EXPECT_EQ(WarningSqrtNegative, status);
    EXPECT_EQ(before & ~_MM_MASK_INVALID & ~_MM_EXCEPT_MASK, after);
}

TEST(Elementary, FloatsLeaveTheFlagsAsTheyWere)
{
    const Unwatched unwatched;
    const unsigned before = _mm_getcsr();
    for (const auto function : {tzoiSqrt_32f_C1IR, tzoiExp_32f_C1IR, tzoiLn_32f_C1IR})
        for (const unsigned flags : {0U, unsigned{_MM_EXCEPT_DIV_ZERO}}) {
            Tzo32f values[] = {-1, 0, 200, -200, NAN};
            const unsigned callers = _MM_MASK_MASK | flags;
            _mm_setcsr(callers);
            function(values, sizeof(values), {5, 1});
            const unsigned after = _mm_getcsr();
            _mm_setcsr(before);
            EXPECT_EQ(callers, after);
        }
}

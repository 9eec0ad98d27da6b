/*
 * Compares pixel conversions with a slow reference in long double, which holds 32-bit integers and
 * floats exactly until the one rounding at the end. convert/convert.inc names the functions and is
 * included twice, and the macros before each inclusion decide which entries become checks and
 * which vanish. The tests hand a call and the reference, converted or convertedNaN, to
 * checkValues, then try wrong arguments with checkStatuses. Two last tests watch the sign of zero
 * and the floating-point flags.
 */
#include "tzoi/convert.h"

#include "convert/conversion_test.h"
#include "support/watch.h"

#include <algorithm>

using namespace tzo::test;

namespace {

// The exact value, rounded by the mode and saturated.
template <class D> D converted(long double exact, TzoRounding rounding)
{
    if constexpr (std::is_floating_point_v<D>) return static_cast<D>(exact);
    // An unknown rounding, such as the -1 in roundings, falls through to std::round and so must
    // act like halves away from zero: 2.5 gives 2, 2 and 3 in the order of these branches.
    const long double rounded = rounding == TzoRoundToZero     ? std::trunc(exact)
                                : rounding == TzoRoundHalfEven ? std::nearbyint(exact)
                                                               : std::round(exact);
    const long double smallest = std::numeric_limits<D>::min(), largest = std::numeric_limits<D>::max();
    // Clamping follows rounding, so 255.5 becomes 256 and then 255 in a byte.
    return static_cast<D>(std::clamp(rounded, smallest, largest));
}

// For Tzo32u the limits fall between neighbours in scaleFactors: truncation gives 0 at 128 but the
// largest value at 129, and the other roundings give the largest value at -149 but 0 at -160.
template <class D> D convertedNaN(bool isNegative, TzoRounding rounding, int factor)
{
    constexpr D smallest = std::numeric_limits<D>::min(), largest = std::numeric_limits<D>::max();
    if (std::is_same_v<D, Tzo16u>) return 0;
    if (std::is_same_v<D, Tzo32u>) {
        if (factor == 0 || factor > 128) return largest;
        return factor < -159 || rounding == TzoRoundToZero ? 0 : largest;
    }
    if (rounding == TzoRoundToZero || rounding == TzoRoundHalfEven) return 0;
    return std::is_same_v<D, Tzo32s> && isNegative ? smallest : largest;
}

constexpr TzoRounding roundings[] = {TzoRoundToZero, TzoRoundHalfEven, TzoRoundHalfAway, -1};
constexpr int scaleFactors[] = {0,   1,   2,  7,  8,   15,  16,   17,   31,   32,        33,
                                128, 129, -1, -7, -15, -30, -128, -149, -160, INT32_MIN, INT32_MAX};

// call(src, srcStep, dst, dstStep, size, rounding, factor)
template <class S, class D, class Call> void checkScaled(const char* name, Call call)
{
    for (const TzoRounding rounding : roundings)
        for (const int factor : scaleFactors)
            checkValues<S, D, tzo::C1>(
                name + (" with rounding " + std::to_string(rounding)) + ", factor " + std::to_string(factor),
                true, [&](auto... arguments) { return call(arguments..., rounding, factor); },
                [&](S x) {
                    if (x != x) return convertedNaN<D>(std::signbit(static_cast<float>(x)), rounding, factor);
                    // Factor 1 turns 5 into 2.5. The clamp comes before the negation because
                    // -INT32_MIN would overflow, and 1000 is enough: even the smallest float,
                    // 2^-149, times 2^1000 exceeds the integer types.
                    return converted<D>(
                        std::ldexp(static_cast<long double>(x), -std::clamp(factor, -1000, 1000)), rounding);
                });
    checkStatuses<S, D>(name, true, [&](auto... arguments) { return call(arguments..., 0, 0); });
}

} // namespace

TEST(Convert, Plain)
{
#define TZO_CHECK_PLAIN(name, S, D, layout, anyStep)                                                         \
    checkValues<S, D, tzo::layout>(#name, anyStep, name,                                                     \
                                   [](S x) { return converted<D>(x, TzoRoundHalfEven); });                   \
    checkStatuses<S, D>(#name, anyStep, name);
#define TZO_CONVERT(name, S, D, layout) TZO_CHECK_PLAIN(name, S, D, layout, false)
#define TZO_CONVERT_ANY_STEP(name, S, D, layout) TZO_CHECK_PLAIN(name, S, D, layout, true)
#define TZO_CONVERT_ROUND(name, S, D, layout)
#define TZO_CONVERT_RSfs(name, S, D)
#define TZO_CONVERT_IRSfs(name, S, D)
// Stays defined after this test, as the second inclusion needs it empty too.
#define TZO_CONVERT_BITS(name)
#include "convert/convert.inc"
#undef TZO_CONVERT
#undef TZO_CONVERT_ANY_STEP
#undef TZO_CONVERT_ROUND
#undef TZO_CONVERT_RSfs
#undef TZO_CONVERT_IRSfs
}

TEST(Convert, RoundedAndScaled)
{
#define TZO_CONVERT(name, S, D, layout)
#define TZO_CONVERT_ANY_STEP(name, S, D, layout)
// The NaN result is requested with fixed arguments, so for these functions it depends neither on
// the rounding under test nor on the sign.
#define TZO_CONVERT_ROUND(name, S, D, layout)                                                                \
    for (const TzoRounding rounding : roundings)                                                             \
        checkValues<S, D, tzo::layout>(                                                                      \
            #name " with rounding " + std::to_string(rounding), false,                                       \
            [=](auto... arguments) { return name(arguments..., rounding); },                                 \
            [=](S x) { return x != x ? convertedNaN<D>(false, 2, 0) : converted<D>(x, rounding); });         \
    checkStatuses<S, D>(#name, false, [](auto... arguments) { return name(arguments..., 0); });
#define TZO_CONVERT_RSfs(name, S, D) checkScaled<S, D>(#name, name);
// In-place functions get the source copied row by row into the destination first. A null source is
// passed on as a null destination, so that checkStatuses can expect the same status as with two
// images.
#define TZO_CONVERT_IRSfs(name, S, D)                                                                        \
    checkScaled<S, D>(#name, [](const S* src, int srcStep, D* dst, int dstStep, TzoExtent size,              \
                                TzoRounding rounding, int factor) {                                          \
        const auto row = [](auto* image, int step, int y) {                                                  \
            return (char*)image + std::ptrdiff_t{step} * y;                                                  \
        };                                                                                                   \
        for (int y = 0; src && dst && y < size.height; ++y)                                                  \
            std::memcpy(row(dst, dstStep, y), row(src, srcStep, y), size.width * sizeof(S));                 \
        return name(src ? dst : nullptr, dstStep, size, rounding, factor);                                   \
    });
#include "convert/convert.inc"
}

// Rounding downward, x - x is -0, and -0 == 0 holds, so the sign bit needs a test of its own.
TEST(Convert, ZeroIsPositiveWhenRoundingDownward)
{
    const Tzo32u zero = 0;
    Tzo32f dst = 7;
    const unsigned before = _mm_getcsr();
    _MM_SET_ROUNDING_MODE(_MM_ROUND_DOWN);
    tzoiConvert_32u32f_C1R(&zero, 4, &dst, 4, {1, 1});
    _mm_setcsr(before);
    EXPECT_TRUE(dst == 0 && !std::signbit(dst));
}

// With factor -3 the values are multiplied by 8, so 3e38 also passes the largest float, about
// 3.4e38.
TEST(Convert, RoundingLeavesTheFlagsAsTheyWere)
{
    static const Tzo32f src[] = {NAN, 3e38F, 0.3F};
    Tzo16s dst[3];
    for (const TzoRounding rounding : roundings) {
        EXPECT_TRUE(leavesFlagsClear([&] { tzoiConvert_32f16s_C1R(src, 12, dst, 6, {3, 1}, rounding); }));
        EXPECT_TRUE(
            leavesFlagsClear([&] { tzoiConvert_32f16s_C1RSfs(src, 12, dst, 6, {3, 1}, rounding, -3); }));
    }
}

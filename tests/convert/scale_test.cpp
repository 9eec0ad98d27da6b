/*
 * Checks the scaling of pixels between 8 bits and wider integers or reals. Small models of one
 * value each (quickly, exactly, enlarged, scaled) say what a pixel should become, and the list of
 * forms is expanded into checkValues and checkStatuses calls that compare each function with its
 * model. Two more tests call single functions directly: one runs through all 16-bit values, the
 * other through awkward real ranges under the four rounding modes.
 */
#include "tzoi/convert.h"

#include "convert/conversion_test.h"

#include <algorithm>

using namespace tzo::test;

namespace {

// The quick way, in integers; `x` is counted from the middle of the source's range.
template <class S> Tzo8u quickly(S value)
{
    constexpr int bits = sizeof(S) * 8;
    const std::int64_t x = value - (std::is_signed_v<S> ? 0 : std::int64_t{1} << (bits - 1));
    // For Tzo16u 128, x is -32640 and x >> 8 is -128; the difference -32512 shifts to -127, and
    // the result is 1, where exactly gives 0. The shifts of negative numbers must round down, not
    // towards 0.
    return static_cast<Tzo8u>(((x - (x >> 8)) >> (bits - 8)) + 128);
}

// Exact fractions of the range; no value lies halfway.
template <class S> Tzo8u exactly(S value)
{
    constexpr std::int64_t smallest = std::numeric_limits<S>::min(),
                           range = std::numeric_limits<S>::max() - smallest;
    // Adding half the divisor before dividing rounds to nearest; both sides are doubled to keep
    // that half whole. For 32-bit sources the product needs the 64 bits.
    return static_cast<Tzo8u>(((value - smallest) * 255 * 2 + range) / (range * 2));
}

template <class D> D enlarged(Tzo8u value)
{
    constexpr std::int64_t smallest = std::numeric_limits<D>::min(),
                           range = std::numeric_limits<D>::max() - smallest;
    // Dividing first loses nothing, as 65535 / 255 is 257 and 4294967295 / 255 is 16843009. So 255
    // lands on the largest value of D.
    return static_cast<D>(range / 255 * value + smallest);
}

struct Range {
    Tzo32f smallest, largest;
};
// The last one is narrow for its distance from 0: results that rounding carries out of bounds must saturate.
constexpr Range ranges[] = {{0, 1}, {-100, 1000}, {1000000, 1000000.5F}};

Tzo32f scaled(Tzo8u value, Range range)
{
    const Tzo32f step = (range.largest - range.smallest) / 255;
    // The product is rounded before the sum is. A fused multiply-add would round once and could
    // differ in the last bit.
    const Tzo32f product = value * step;
    return product + range.smallest;
}
Tzo8u scaled(Tzo32f value, Range range)
{
    const Tzo32f scale = 255 / (range.largest - range.smallest), offset = scale * range.smallest;
    // NaN fails both comparisons and so becomes range.largest. The order of the comparisons
    // matters for that.
    const Tzo32f inside = value < range.smallest  ? range.smallest
                          : value < range.largest ? value
                                                  : range.largest;
    const Tzo32f product = inside * scale;
    // In the range from 1000000 to 1000000.5 the scale is 510. The largest value gives 510000255,
    // which a Tzo32f holds as 510000256; less the offset 510000000 that is 256, and the clamp
    // makes it 255.
    return static_cast<Tzo8u>(std::clamp(std::nearbyint(product - offset), 0.0F, 255.0F));
}

} // namespace

TEST(Scale, EveryForm)
{
#define TZO_SCALE(name, S, D, layout)                                                                        \
    checkValues<S, D, tzo::layout>(#name, false, name, enlarged<D>);                                         \
    checkStatuses<S, D>(#name, false, name);
// Only TzoHintAccurate selects the exact result; the other hints tried must all give the quick
// one.
#define TZO_SCALE_HINT(name, S, D, layout)                                                                   \
    for (const TzoAccuracyHint hint : {0, 1, 2, 3})                                                          \
        checkValues<S, D, tzo::layout>(                                                                      \
            #name, false, [=](auto... arguments) { return name(arguments..., hint); },                       \
            hint == TzoHintAccurate ? exactly<S> : quickly<S>);                                              \
    checkStatuses<S, D>(#name, false, [](auto... arguments) { return name(arguments..., 0); });
// The type of x picks the overload of scaled. The last two calls have null pointers, zero steps
// and an empty size as well, so an empty or reversed range must be reported before any of these.
#define TZO_SCALE_RANGE(name, S, D, layout)                                                                  \
    for (const Range range : ranges)                                                                         \
        checkValues<S, D, tzo::layout>(                                                                      \
            #name, false,                                                                                    \
            [=](auto... arguments) { return name(arguments..., range.smallest, range.largest); },            \
            [=](S x) { return scaled(x, range); });                                                          \
    checkStatuses<S, D>(#name, false, [](auto... arguments) { return name(arguments..., 0, 1); });           \
    EXPECT_EQ(StatusEmptyValueRange, name(nullptr, 0, nullptr, 0, {0, 0}, 1, 1));                            \
    EXPECT_EQ(StatusEmptyValueRange, name(nullptr, 0, nullptr, 0, {0, 0}, 2, 1));
#include "convert/scale.inc"
}

// The two ways differ by 1 at 128 values; nowhere does either leave the range.
TEST(Scale, Every16BitValue)
{
    std::vector<Tzo16u> src(65536);
    std::vector<Tzo8u> quick(65536), exact(65536);
    for (int i = 0; i < 65536; ++i) src[i] = static_cast<Tzo16u>(i);
    tzoiScale_16u8u_C1R(src.data(), 512, quick.data(), 256, {256, 256}, TzoHintFast);
    tzoiScale_16u8u_C1R(src.data(), 512, exact.data(), 256, {256, 256}, TzoHintAccurate);
    int differences = 0;
    for (int i = 0; i < 65536; ++i) {
        // For 16 bits the formula in exactly shortens to this, because 65535 / 255 is 257: 128
        // gives 0 and 129 gives 1.
        ASSERT_EQ((i + 128) / 257, exact[i]);
        ASSERT_LE(std::abs(quick[i] - exact[i]), 1);
        differences += quick[i] != exact[i];
    }
    EXPECT_EQ(128, differences);
}

TEST(Scale, NarrowAndDegenerateRanges)
{
    const Tzo32f infinity = INFINITY;
    const struct {
        Range range;
        Tzo32f value;
        Tzo8u result;
    } cases[] = {
        {{1000000.0625F, 1000000.5625F}, 1000000.0625F, 0}, // the offset is not exact
        {{1000000.0625F, 1000000.5625F}, -infinity, 0},
        {{101325.3F, 101326.1F}, 101325.3F, 0},
        {{101325.3F, 101326.1F}, 101325.7F, 128},
        {{0, 1e-37F}, 0, 0},
        {{0, 1e-37F}, -1, 0},
        {{NAN, 1}, 0.5F, 0},
        {{0, NAN}, 0.5F, 0},
        {{-infinity, 1}, -infinity, 0},
    };
    const unsigned before = _mm_getcsr();
    for (const unsigned mode : {_MM_ROUND_NEAREST, _MM_ROUND_DOWN, _MM_ROUND_UP, _MM_ROUND_TOWARD_ZERO})
        for (const auto& [range, value, result] : cases) {
            // Starts at 7, so that an expected 0 has to be written.
            Tzo8u dst = 7;
            _MM_SET_ROUNDING_MODE(mode);
            const auto status =
                tzoiScale_32f8u_C1R(&value, 4, &dst, 1, {1, 1}, range.smallest, range.largest);
            // Restored before the checks, so that neither they nor later tests run in another
            // rounding mode. This brings back the exception flags in the register too.
            _mm_setcsr(before);
            EXPECT_EQ(StatusOk, status);
            EXPECT_EQ(result, dst) << value << " in " << range.smallest << ", " << range.largest << ", mode "
                                   << mode;
        }
}

/*
 * Checks filters with fixed weights against sums worked out in double, pixel by pixel, from the
 * tables of weightsOf. The macros turn a function's name into a test: checkFilter compares
 * pictures of several sizes and placements, then checkStatuses tries arguments that must be
 * refused. Sources carry a border as wide as the weights' radius, because a filter reads
 * neighbours outside its region. The tests at the end compare large calls with smaller ones and
 * look at special values, even images and the rounding mode.
 */
#include "tzoi/fixedfilter.h"

#include "fixedfilter/weights.h"
#include "support/linearfilter.h"

#include <immintrin.h>

using namespace tzo::test;

namespace {

template <class L, class S, class D>
void checkFilter(const char* name, const Weights& weights,
                 const std::function<TzoResultCode(const S*, int, D*, int, TzoExtent)>& call)
{
    const int radius = weights.radius(), side = weights.side;
    // Around the values that one step takes, and rows shorter than that.
    for (const TzoExtent size : {TzoExtent{1, 1}, {5, 3}, {16, 2}, {33, 4}, {70, 3}})
        for (const Placement placement : placements) {
            // Small numbers come up often enough for sums that lie halfway.
            RandomValues<S> values(size.width);
            int caseIndex = 0;
            Surroundings<S> src(size, L::channels, {side, side}, {radius, radius}, placement.gap,
                                placement.offset);
            src.fill([&] {
                // Of 200 integers in a row, those with index 101 to 199 are reduced below 16 and
                // the others keep their full range. Floating-point sources get small whole numbers
                // throughout, so their weighted sums are exact.
                return static_cast<S>(
                    std::is_floating_point_v<S> || caseIndex++ % 200 > 100 ? int(values()) % 16 : values());
            });
            Canvas<D> dst(size, L::channels, {placement.offset, placement.gap}),
                expected(size, L::channels, {placement.offset, placement.gap});
            dst.fill(RandomValues<D>(1));
            // Channels that the layout does not use keep what the destination held, so this has to
            // run before the call writes to dst.
            expected.fill([&](int x, int y, int c) -> D {
                if (c >= L::used) return dst.get(x, y, c);
                double sum = 0;
                for (int v = -radius; v <= radius; ++v)
                    for (int u = -radius; u <= radius; ++u)
                        if (const int weight = weights.at(u, v))
                            sum += weight * double(src.get(x + u, y + v, c));
                return rounded<D>(sum / weights.divisor);
            });
            ASSERT_EQ(StatusOk, call(src.region(), src.step, dst.data(), dst.step(), size));
            // The even divisors are 8 and 16, powers of two, so such quotients are compared
            // exactly. Odd ones such as 9, 25 and 571 get a tolerance.
            const bool isRounded = std::is_floating_point_v<D> && weights.divisor % 2 == 0;
            if (std::is_floating_point_v<D> && weights.divisor != 1 && !isRounded)
                dst.each([&](int x, int y, int c) {
                    const double value = dst.get(x, y, c), wanted = expected.get(x, y, c);
                    if (c < L::used) {
                        ASSERT_NEAR(value, wanted, 1e-5);
                        // Values that are near enough are replaced by the expected ones, so that
                        // the comparison below can stay exact for everything else.
                        dst.set(x, y, c, expected.get(x, y, c));
                    }
                });
            ASSERT_TRUE(dst == expected) << name << " " << size.width << " x " << size.height << ", side "
                                         << side << ", offset " << placement.offset;
        }
}

// Several calls are wrong in two ways at once, and the expected status fixes what is reported
// first: a null pointer, then the size, then the step. Mask is empty for functions without a mask
// argument.
template <class S, class D, class... Mask>
void checkStatuses(TzoResultCode (*call)(const S*, int, D*, int, TzoExtent, Mask...), Mask... mask)
{
    const S src[49 * 4] = {};
    D dst[4] = {};
    // Row 3 of 7. With four channels, a 5x5 mask around this pixel reaches from index 84 - 56 - 8
    // = 20 to 84 + 56 + 8 + 3 = 151, inside the 196 values.
    const S* const middle = src + 3 * 7 * 4;
    constexpr int step = 7 * 4 * sizeof(S);
    EXPECT_EQ(StatusNullPointer, call(nullptr, step, dst, step, {0, 1}, mask...));
    EXPECT_EQ(StatusNullPointer, call(middle, step, nullptr, step, {1, 1}, mask...));
    EXPECT_EQ(StatusBadSize, call(middle, 0, dst, step, {0, 1}, mask...));
    EXPECT_EQ(StatusBadSize, call(middle, step, dst, step, {1, 0}, mask...));
    // With a mask argument the difference is zero, and the step must still be what is reported.
    EXPECT_EQ(StatusBadStep, call(middle, 0, dst, step, {1, 1}, (mask - mask)...));
    EXPECT_EQ(StatusBadStep, call(middle, step, dst, -step, {1, 1}, mask...));
    EXPECT_EQ(StatusOk, call(middle, step, dst, step, {1, 1}, mask...));
}

} // namespace

#define TZO_FIXED(name, filter, S, D, layout)                                                                \
    TEST(Fixed, name)                                                                                        \
    {                                                                                                        \
        checkFilter<tzo::layout, S, D>(#name, weightsOf(#filter, 3), name);                                  \
        checkStatuses<S, D>(name);                                                                           \
    }
// The last decimal digit of the mask code is the side that weightsOf looks up, and the lambda
// appends the mask because checkFilter passes none. The last call filters the centre pixel of a 5
// by 5 picture with a 3x1 mask; otherMask is the status expected for it.
#define TZO_FIXED_BOTH(name, filter, S, D, layout, otherMask)                                                \
    TEST(Fixed, name)                                                                                        \
    {                                                                                                        \
        for (const TzoMaskCode mask : {TzoMask3x3, TzoMask5x5})                                              \
            checkFilter<tzo::layout, S, D>(#name, weightsOf(#filter, mask % 10),                             \
                                           [&](auto... arguments) { return name(arguments..., mask); });     \
        checkStatuses<S, D>(name, TzoMaskCode{TzoMask5x5});                                                  \
        const S src[25 * 4] = {};                                                                            \
        D dst[4];                                                                                            \
        EXPECT_EQ(otherMask, name(src + 12 * 4, 5 * 4 * sizeof(S), dst, 16, {1, 1}, TzoMask3x1));            \
    }
#define TZO_FIXED_MASK(...) TZO_FIXED_BOTH(__VA_ARGS__, StatusBadMaskSize)
#define TZO_FIXED_ANY_MASK(...) TZO_FIXED_BOTH(__VA_ARGS__, StatusOk)
#include "fixedfilter/filtergauss.inc"
#include "fixedfilter/filterhipass.inc"
#include "fixedfilter/filterlaplace.inc"
#include "fixedfilter/filterlowpass.inc"
#include "fixedfilter/filterprewitt.inc"
#include "fixedfilter/filterroberts.inc"
#include "fixedfilter/filterscharr.inc"
#include "fixedfilter/filtersharpen.inc"
#include "fixedfilter/filtersobel.inc"

// A pixel's value does not depend on its position, nor on the size of the call, which decides how results are
// stored.
TEST(Fixed, LargeImagesAreFilteredLikeTheirParts)
{
    // The 5x5 mask needs two more pixels on all sides, hence 4 more columns and rows in the
    // source. The height has to stay a multiple of 100 for the strips below: 2900 rows make 29
    // calls.
    const TzoExtent size{3001, 2900};
    const int step = size.width + 4;
    std::vector<Tzo8u> src(step * (size.height + 4));
    std::mt19937 random(1);
    for (Tzo8u& value : src) value = static_cast<Tzo8u>(random());
    std::vector<Tzo8u> whole(size.width * size.height), parts(whole.size());
    const Tzo8u* const region = src.data() + 2 * step + 2;
    ASSERT_EQ(StatusOk, tzoiFilterGauss_8u_C1R(region, step, whole.data(), size.width, size, TzoMask5x5));
    for (int y = 0; y < size.height; y += 100)
        ASSERT_EQ(StatusOk, tzoiFilterGauss_8u_C1R(region + y * step, step, parts.data() + y * size.width,
                                                   size.width, {size.width, 100}, TzoMask5x5));
    EXPECT_TRUE(whole == parts);
}

// Wide images are filtered some columns at a time.
TEST(Fixed, RowsOfAnyWidthAreFilteredAlike)
{
    constexpr int most = 2 * 2176 + 40;
    std::vector<Tzo8u> src((most + 4) * 5), whole(most), part(most);
    std::mt19937 random(1);
    for (Tzo8u& value : src) value = static_cast<Tzo8u>(random());
    const auto filter = [&](std::vector<Tzo8u>& dst, int width) {
        return tzoiFilterLaplace_8u_C1R(&src[2 * (most + 4) + 2], most + 4, dst.data(), most, {width, 1},
                                        TzoMask5x5);
    };
    ASSERT_EQ(StatusOk, filter(whole, most));
    // Widths run from 4312 to 4391, so from 40 below 2 * 2176 = 4352 to 39 above it.
    for (int width = most - 80; width < most; ++width) {
        ASSERT_EQ(StatusOk, filter(part, width));
        ASSERT_TRUE(std::equal(part.begin(), part.begin() + width, whole.begin())) << width;
    }
}

TEST(Fixed, SpecialValuesStayInTheirWindows)
{
    const auto check = [](const char* name, int channels, auto filter) {
        // The filter starts two rows and two pixels behind the pointer passed in, so that its 5x5
        // mask begins there. step counts bytes, and a float has 4.
        checkStayInWindows<Tzo32f>(name, channels, {5, 5}, [&](const Tzo32f* src, int step, auto... rest) {
            return filter(src + 2 * (step / 4 + channels), step, rest..., TzoMask5x5);
        });
    };
    check("Gauss", 1, tzoiFilterGauss_32f_C1R);
    check("Laplace", 1, tzoiFilterLaplace_32f_C1R);
    check("Lowpass", 3, tzoiFilterLowpass_32f_C3R);
}

// Floating-point sums add in one order, so that rounding is the same wherever a pixel lies.
TEST(Fixed, GaussKeepsAnEvenImage)
{
    // The 25 weights add up to their divisor, 571, so 255 has to come back exactly.
    const std::vector<Tzo32f> src(25 * 15, 255);
    std::vector<Tzo32f> dst(21 * 11);
    for (const int width : {1, 9, 21}) {
        ASSERT_EQ(StatusOk,
                  tzoiFilterGauss_32f_C1R(&src[2 * 25 + 2], 100, dst.data(), 84, {width, 11}, TzoMask5x5));
        for (int x = 0; x < width; ++x) EXPECT_EQ(255, dst[x]) << x;
    }
}

// Quotients are rounded to the nearest integer whatever the thread's mode is, and it stays as it was; means
// of 16u follow it.
TEST(Fixed, RoundingMode)
{
    // The mean 7 / 9 = 0.78 tells the modes apart: it is 1 to the nearest and 0 downwards.
    const std::vector<Tzo16s> src{0, 0, 0, 0, 7, 0, 0, 0, 0};
    const std::vector<Tzo16u> src16u(src.begin(), src.end());
    Tzo16s dst = 0;
    Tzo16u dst16u = 0;
    const unsigned before = _mm_getcsr();
    _MM_SET_ROUNDING_MODE(_MM_ROUND_DOWN);
    const unsigned downwards = _mm_getcsr();
    tzoiFilterLowpass_16s_C1R(&src[4], 6, &dst, 2, {1, 1}, TzoMask3x3);
    // Read before the 16u call, so that it shows what the 16s filter left behind.
    const unsigned after = _mm_getcsr();
    tzoiFilterLowpass_16u_C1R(&src16u[4], 6, &dst16u, 2, {1, 1}, TzoMask3x3);
    _mm_setcsr(before);
    // Only the rounding bits are compared, because arithmetic may set exception flags in the same
    // register.
    EXPECT_EQ(downwards & _MM_ROUND_MASK, after & _MM_ROUND_MASK);
    EXPECT_EQ(1, dst);
    EXPECT_EQ(0, dst16u);
}

// Filters with integer weights, against their definition in 64-bit integers.
#include "tzoi/filter.h"

#include "support/linearfilter.h"
#include "support/memory.h"

#include <climits>

using namespace tzo::test;

namespace {

// The one signature that the checks call through. Row, column, rounding and real filters are
// wrapped in lambdas that fit it: a wrapper drops what its function does not take, such as the
// rounding, and adds what it needs besides, such as a buffer.
template <class T, class K>
using Filter =
    std::function<TzoResultCode(const T* src, int srcStep, T* dst, int dstStep, TzoExtent, const K* weights,
                                TzoExtent kernel, TzoCoord anchor, int divisor, TzoRounding)>;

// Rounds once, in integers, so that nothing is lost before a tie is decided. Division truncates,
// so `whole` is already the result for TzoRoundToZero, and twice the remainder against the divisor
// tells whether the rest is less than, exactly or more than a half. For 7 / 2, whole is 3 and
// twice is 2, a tie: 3 is odd, so half to even gives 4, while 5 / 2 stays at 2.
Tzo64s exactly(Tzo64s sum, Tzo64s divisor, TzoRounding rounding)
{
    const Tzo64s whole = sum / divisor, twice = 2 * std::abs(sum % divisor), one = std::abs(divisor);
    const bool halfUp = rounding == TzoRoundHalfAway || whole % 2 != 0;
    const bool up = rounding != TzoRoundToZero && (twice > one || (twice == one && halfUp));
    // The direction comes from the signs of both operands because `whole` can be 0 and then has
    // none: -3 / 4 leaves whole 0 and twice 6, more than 4, and must become -1.
    return whole + (up ? ((sum < 0) == (divisor < 0) ? 1 : -1) : 0);
}

// What a divisor that is no power of two does.
enum class Rule {
    Divides,
    MultipliesSums,   // by its 32f reciprocal
    MultipliesWeights // not checked here
};

// `shape` is {1, 1} for kernels of any shape, {1, 0} for those of one row, {0, 1} for those of one column.
template <class L, class T, class K>
void checkFilter(const char* name, TzoExtent shape, Rule rule, TzoRounding rounding,
                 const Filter<T, K>& filter)
{
    // Kernels reach outside of `size`: in each direction samples are read from anchor - kernel + 1
    // to size - 1 + anchor. For the kernel of 32 x 8 with its anchor at {0, 0}, that is 31 columns
    // to the left and 7 rows above.
    struct Region {
        TzoExtent size, kernel;
        TzoCoord anchor;
    };
    // More than one tile; the most weights that need no memory; a kernel that is added in parts; anchors
    // inside and outside.
    const Region regions[] = {{{1, 1}, {1, 1}, {0, 0}},
                              {{37, 5}, {3, 3}, {1, 1}},
                              {{513 / L::channels + 1, 18}, {4, 2}, {-1, 2}},
                              {{9, 2}, {32, 8}, {0, 0}},
                              {{70, 3}, {35, 19}, {17, 20}}};
    // Sums of 16, 32 and 64 bits, and every kind of divisor.
    struct Scale {
        // An exclusive bound for the absolute value of one weight: 4 allows 0 to 3. Where K is too
        // narrow for it, the largest K takes its place.
        Tzo64s weights;
        int divisor;
    };
    const Scale scales[] = {{4, 1},
                            {4, 2},
                            {4, 10},
                            {4, -3},
                            {90, 64},
                            {5000, 1 << 14},
                            {5000, 30001},
                            {90000, 1 << 17},
                            {90000, 77777},
                            {INT_MAX, 1 << 30},
                            {INT_MAX, INT_MIN},
                            {INT_MAX, -INT_MAX}};
    // A copy, because the shape is forced onto it below; the table stays as it is. Doing so again
    // for each scale changes nothing more.
    for (Region r : regions)
        for (const Scale scale : scales) {
            // A row or column function gets only one length and one coordinate of the anchor. The
            // other direction has to be one weight at 0 here too, or the expected sums would use
            // an anchor the function never hears of.
            if (!shape.width) r.kernel.width = 1, r.anchor.x = 0;
            if (!shape.height) r.kernel.height = 1, r.anchor.y = 0;
            // A fixed seed for each region, so that a failure comes back in the next run.
            std::mt19937 random(r.size.width);
            std::vector<K> weights(r.kernel.width * r.kernel.height);
            Tzo64s magnitude = 0;
            // At most ten weights are not zero, whatever the size: 35 x 19 = 665 weights give a
            // stride of 67 and so 10 of them. This bounds the sums: ten weights below 2^31 times
            // 16-bit samples stay far inside 64 bits.
            for (std::size_t i = 0; i < weights.size(); i += 1 + weights.size() / 10) {
                const Tzo64s weight =
                    random() % std::min<Tzo64s>(scale.weights, std::numeric_limits<K>::max());
                weights[i] = static_cast<K>(random() % 4 ? weight : -weight);
                // Adds absolute values, so it bounds the sum of products in any order, also where
                // signs would cancel. The rule for the divisor depends on it below.
                magnitude += weight;
            }
            // The sign is tested first, since INT_MIN - 1 would overflow. 1 counts as a power of
            // two.
            const bool power = scale.divisor > 0 && (scale.divisor & (scale.divisor - 1)) == 0;
            // Weights divided by a power of two stay exact in 32f. With magnitudes up to 256,
            // 16-bit samples sum to at most 256 * 65535 = 16,776,960 units, less than 2^24, so 32f
            // additions are exact in any order and the integer definition holds. Scales {4, 1} and
            // {4, 2} always pass, as ten weights of at most 3 make 30.
            if (rule == Rule::MultipliesWeights && (!power || magnitude > 256)) continue;
            // Which of the two expectations below applies. A power of two has an exact reciprocal,
            // so the rule does not matter for it. Samples of 16 bits are expected to be divided
            // exactly also when the kernel is narrower than 3 or the magnitudes exceed 65534.
            const bool divides = power || rule == Rule::Divides ||
                                 (sizeof(T) == 2 && (r.kernel.width < 3 || magnitude > 65534));

            const Placement placement = placements[r.size.width % 2];
            Surroundings<T> src(r.size, L::channels, r.kernel, r.anchor, placement.gap, placement.offset);
            src.fill([values = RandomValues<T>(r.size.height)]() mutable { return values(); });
            Canvas<T> dst(r.size, L::channels, placement), expected(r.size, L::channels, placement);
            // Random contents instead of zeros, so that a channel that should be left alone, but
            // is written, shows up.
            dst.fill(RandomValues<T>(1));
            // Has to run before the filter does: channels from L::used on are expected to keep
            // what dst holds now, and the filter writes to dst.
            expected.fill([&](int x, int y, int c) {
                if (c >= L::used) return dst.get(x, y, c);
                Tzo64s sum = 0;
                // The kernel is applied mirrored: its first weight meets the sample farthest to
                // the right and below. With three weights and the anchor at 1, u = 0 reads x + 1
                // and u = 2 reads x - 1. Zeros are skipped, which leaves ten reads at most.
                for (int v = 0; v < r.kernel.height; ++v)
                    for (int u = 0; u < r.kernel.width; ++u)
                        if (const Tzo64s weight = weights[v * r.kernel.width + u])
                            sum += weight * src.get(x + r.anchor.x - u, y + r.anchor.y - v, c);
                // The reciprocal is taken and multiplied in 32f on purpose, to repeat its rounding
                // errors. This branch ignores `rounding`; it is reached only with
                // TzoRoundHalfEven, which is what nearbyint does in the default floating-point
                // mode. The other branch is converted to 32f as well, the common type of both, but
                // integers up to 2^24 survive that, and larger ones are clamped anyway.
                const Tzo64f result =
                    divides
                        ? exactly(sum, scale.divisor, rounding)
                        : std::nearbyint(static_cast<Tzo32f>(sum) * (1 / static_cast<Tzo32f>(scale.divisor)));
                // Results saturate, 300 to 255 for 8u, and this has to happen before the cast,
                // which would not do it.
                const Tzo64f least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
                return static_cast<T>(std::clamp(result, least, most));
            });
            ASSERT_EQ(StatusOk, filter(src.region(), src.step, dst.data(), dst.step(), r.size, weights.data(),
                                       r.kernel, r.anchor, scale.divisor, rounding));
            ASSERT_TRUE(dst == expected)
                << name << " " << r.size.width << " x " << r.size.height << ", weights below "
                << scale.weights << ", divisor " << scale.divisor << ", rounding " << rounding;
        }
}

// Where a reciprocal takes part, halves can go up: that of 30 is a little too large.
template <class T> void checkReciprocal(const char* name, TzoExtent shape, const Filter<T, Tzo32s>& filter)
{
    // Room for 3 x 3 pixels of four channels, enough for every layout up to that.
    const std::vector<T> src(3 * 3 * 4, 1);
    const Tzo32s weights[9] = {75};
    const TzoExtent kernel{shape.width ? 3 : 1, shape.height ? 3 : 1};
    T dst[4] = {};
    // The only sum is 75, and 75 / 30 = 2.5 would go to 2 by half to even. The 32f product lands
    // just above 2.5, hence 3. With the anchor in the last column and row, reading starts at the
    // source pointer itself and needs nothing before it.
    ASSERT_EQ(StatusOk, filter(src.data(), 3 * 4 * sizeof(T), dst, sizeof(dst), {1, 1}, weights, kernel,
                               {kernel.width - 1, kernel.height - 1}, 30, TzoRoundHalfEven));
    EXPECT_EQ(3, dst[0]) << name;
}

// The first argument that is wrong decides. Where the divisor becomes part of the weights, these come before
// the image.
template <class T, class K>
void checkStatuses(const char* name, Rule rule, bool widthFirst, const Filter<T, K>& filter)
{
    // Serves as source and destination at once, which does no harm because each call below has to
    // be refused.
    T pixels[64] = {};
    const K weights[9] = {};
    const auto status = [&](const T* src, int srcStep, int dstStep, int width, const K* kernel,
                            int kernelSize, int divisor) {
        return filter(src, srcStep, pixels, dstStep, {width, 1}, kernel, {kernelSize, kernelSize}, {0, 0},
                      divisor, TzoRoundHalfEven);
    };
    const auto noImage = rule == Rule::MultipliesWeights ? StatusKernelDivisorZero : StatusNullPointer;
    // Several arguments are wrong in each call, and the status names the one that must be found
    // first. From here on they are put right step by step: weights, kernel size, divisor, source,
    // width, and the steps last.
    EXPECT_EQ(widthFirst ? StatusBadSize : StatusNullPointer, status(pixels, 0, 0, 0, nullptr, 0, 0)) << name;
    EXPECT_EQ(StatusBadSize, status(pixels, 0, 0, 1, weights, 0, 0)) << name;
    // With a null source and a zero divisor together, the rule tells which is seen first.
    EXPECT_EQ(noImage, status(nullptr, 0, 0, 1, weights, 1, 0)) << name;
    EXPECT_EQ(StatusKernelDivisorZero, status(pixels, 0, 0, 1, weights, 1, 0)) << name;
    EXPECT_EQ(StatusNullPointer, status(nullptr, 0, 0, 1, weights, 1, 1)) << name;
    EXPECT_EQ(StatusBadSize, status(pixels, 0, 0, 0, weights, 1, 1)) << name;
    EXPECT_EQ(StatusBadStep, status(pixels, 0, 64, 1, weights, 1, 1)) << name;
    EXPECT_EQ(StatusBadStep, status(pixels, 64, 0, 1, weights, 1, 1)) << name;
}

// Runs all three checks for a function without a rounding argument. The wrappers ignore the mode
// passed here, so half to even is the expectation and not a request. In columns of several
// channels that are all written, the width is examined before the pointer to the weights.
template <class L, class T>
void check(const char* name, TzoExtent shape, Rule rule, const Filter<T, Tzo32s>& filter)
{
    checkFilter<L, T, Tzo32s>(name, shape, rule, TzoRoundHalfEven, filter);
    checkReciprocal<T>(name, shape, filter);
    checkStatuses<T, Tzo32s>(name, rule, !shape.width && L::channels > 1 && !L::keepsAlpha, filter);
}

// The 8-bit forms multiply the sum by the reciprocal; wider ones put the divisor into the weights,
// so checkFilter tests them only with powers of two.
template <class T> constexpr Rule lineRule = sizeof(T) == 1 ? Rule::MultipliesSums : Rule::MultipliesWeights;

} // namespace

// Makes one check of each list entry of this name. The 16s form of one channel departs from
// lineRule: it multiplies its sums.
#define TZO_FILTER_INTEGER(name, T, layout)                                                                  \
    check<tzo::layout, T>(                                                                                   \
        #name, {1, 1},                                                                                       \
        std::is_same_v<T, Tzo16s> && tzo::layout::channels == 1 ? Rule::MultipliesSums : lineRule<T>,        \
        [](const T* src, int srcStep, T* dst, int dstStep, TzoExtent size, const Tzo32s* weights,            \
           TzoExtent kernel, TzoCoord anchor, int divisor, TzoRounding) {                                    \
            return name(src, srcStep, dst, dstStep, size, weights, kernel, anchor, divisor);                 \
        });
// `along` and `coordinate` are member names, so one macro serves both directions: width and x for
// rows, height and y for columns. The callers put parentheses around the shape, as the comma
// within its braces would otherwise split it into two macro arguments.
#define LINE(name, T, layout, shape, along, coordinate)                                                      \
    check<tzo::layout, T>(#name, shape, lineRule<T>,                                                         \
                          [](const T* src, int srcStep, T* dst, int dstStep, TzoExtent size,                 \
                             const Tzo32s* weights, TzoExtent kernel, TzoCoord anchor, int divisor,          \
                             TzoRounding) {                                                                  \
                              return name(src, srcStep, dst, dstStep, size, weights, kernel.along,           \
                                          anchor.coordinate, divisor);                                       \
                          });
#define TZO_FILTER_ROW_INTEGER(name, T, layout) LINE(name, T, layout, (TzoExtent{1, 0}), width, x)
#define TZO_FILTER_COLUMN_INTEGER(name, T, layout) LINE(name, T, layout, (TzoExtent{0, 1}), height, y)

TEST(IntegerFilter, EveryForm)
{
#include "filter/filterinteger.inc"
}
TEST(IntegerFilter, EveryRow)
{
#include "filter/filterrowinteger.inc"
}
TEST(IntegerFilter, EveryColumn)
{
#include "filter/filtercolumninteger.inc"
}

TEST(IntegerFilter, LongKernelsMayFindNoMemory)
{
    // One more than the 32 x 8 = 256 weights that need no memory.
    constexpr int length = 257;
    const std::vector<Tzo32s> weights(length, 1);
    const std::vector<Tzo16u> src(length, 1000);
    Tzo16u dst = 0;
    checkOutOfMemory([&] {
        return tzoiFilterRow_16u_C1R(src.data(), length * sizeof(Tzo16u), &dst, sizeof(dst), {1, 1},
                                     weights.data(), length, length - 1, 1 << 8);
    });
    // 257,000 / 256 is 1003.9, so a sum that loses its last weight, 1003.9 - 3.9 = 1000, would be
    // seen.
    EXPECT_EQ(1004, dst); // 257,000 / 256
}

// The list holds entries of several kinds. Those that a test does not want are defined as nothing,
// and the definitions are exchanged before the list is included again.
#define TZO_FILTER_ROUND_SIZE(name, perPixel, besides)
#define TZO_FILTER_ROUND32F(name, T, layout)
#define TZO_FILTER_ROUND(name, T, layout, K)                                                                 \
    {                                                                                                        \
        const Filter<T, K> filter = [](auto... arguments) {                                                  \
            return withBuffer(1, [&](Tzo8u* buffer) { return name(arguments..., buffer); });                 \
        };                                                                                                   \
        for (const TzoRounding rounding : {TzoRoundToZero, TzoRoundHalfEven, TzoRoundHalfAway})              \
            checkFilter<tzo::layout, T, K>(#name, {1, 1}, Rule::Divides, rounding, filter);                  \
        checkStatuses<T, K>(#name, Rule::Divides, false, filter);                                            \
    }
TEST(RoundingFilter, EveryIntegerForm)
{
#include "filter/filterround.inc"
}
#undef TZO_FILTER_ROUND
#undef TZO_FILTER_ROUND32F

// Halves of both signs: 16s results show all of them.
template <class T>
using RealFilter = TzoResultCode (*)(const T*, int, T*, int, TzoExtent, const Tzo32f*, TzoExtent, TzoCoord,
                                     TzoRounding, Tzo8u*);
// These functions take no divisor, so it is divided into the weights first. That is exact for the
// powers of two that MultipliesWeights lets through, and checkFilter can expect exact rounding in
// all three modes. A weight of 3 with divisor 2 becomes 1.5 and yields halves for odd samples.
template <class L, class T> void checkReal(const char* name, RealFilter<T> filter)
{
    for (const TzoRounding rounding : {TzoRoundToZero, TzoRoundHalfEven, TzoRoundHalfAway}) {
        std::vector<Tzo32f> halves;
        const Filter<T, Tzo16s> asHalves = [&](const T* src, int srcStep, T* dst, int dstStep, TzoExtent size,
                                               const Tzo16s* weights, TzoExtent kernel, TzoCoord anchor,
                                               int divisor, TzoRounding rounding) {
            halves.assign(weights, weights + kernel.width * kernel.height);
            for (Tzo32f& weight : halves) weight /= static_cast<Tzo32f>(divisor);
            return withBuffer(1, [&](Tzo8u* buffer) {
                return filter(src, srcStep, dst, dstStep, size, halves.data(), kernel, anchor, rounding,
                              buffer);
            });
        };
        checkFilter<L, T, Tzo16s>(name, {1, 1}, Rule::MultipliesWeights, rounding, asHalves);
    }
}
#define TZO_FILTER_ROUND(name, T, layout, K)
#define TZO_FILTER_ROUND32F(name, T, layout) checkReal<tzo::layout, T>(#name, name);
TEST(RoundingFilter, EveryRealForm)
{
#include "filter/filterround.inc"
}

// What a kernel makes of a flat image of up to four channels; of one row, unless it is a column.
template <class T>
int onFlat(RealFilter<T> filter, int value, std::vector<Tzo32f> weights, TzoRounding rounding,
           bool isColumn = false)
{
    // Each row holds `count` pixels of four channels, and there are `count` rows, so the same
    // source serves a row and a column. The anchor at the far end keeps all reads inside of it.
    const int count = static_cast<int>(weights.size()), step = 4 * count * sizeof(T);
    const std::vector<T> src(4 * count * count, static_cast<T>(value));
    const TzoExtent kernel{isColumn ? 1 : count, isColumn ? count : 1};
    T dst[4] = {};
    Tzo8u buffer[1];
    EXPECT_EQ(StatusOk, filter(src.data(), step, dst, sizeof(dst), {1, 1}, weights.data(), kernel,
                               {kernel.width - 1, kernel.height - 1}, rounding, buffer));
    return dst[0];
}

TEST(RoundingFilter, NarrowAndHeavyKernelsAddInDouble)
{
    // The products of the outer weights cancel and leave the value itself, if the sum is exact. In
    // 32f, numbers near 30001 * 16384 = 491,536,384 are 32 apart: adding 30001 to the negative
    // product gives -491,506,368, and the last product then leaves 30016. That is what the 16u
    // form of one channel returns; the other two add in 64f.
    EXPECT_EQ(30001, onFlat(tzoiFilter_Round32f_16s_C1R, 30001, {-16384, 1, 16384}, TzoRoundHalfEven));
    EXPECT_EQ(60001, onFlat(tzoiFilter_Round32f_16u_C3R, 60001, {-32768, 1, 32768}, TzoRoundHalfEven));
    EXPECT_EQ(30016, onFlat(tzoiFilter_Round32f_16u_C1R, 30001, {-16384, 1, 16384}, TzoRoundHalfEven));
    // 0.1F is slightly more than a tenth, so ten exact products never sum to less than the value,
    // and truncation keeps it.
    const std::vector<Tzo32f> tenths(10, 0.1F);
    for (int value = 0; value < 256; ++value) {
        EXPECT_EQ(value, onFlat(tzoiFilter_Round32f_8u_C1R, value, tenths, TzoRoundToZero, true));
        EXPECT_EQ(value, onFlat(tzoiFilter_Round32f_16u_AC4R, value, tenths, TzoRoundToZero, true));
    }
    // The exact sum lies just above 3, so a result of 2 can only come from additions rounded in
    // 32f.
    EXPECT_EQ(2, onFlat(tzoiFilter_Round32f_8u_C3R, 3, tenths, TzoRoundToZero, true));
    // 1 - 2^-30 is 1 as a 32f number.
    EXPECT_EQ(1, onFlat(tzoiFilter_Round32f_8u_C1R, 1, {1, -0x1p-30F}, TzoRoundToZero));
    // 64f holds the difference, which is less than 1 and truncates to 0.
    EXPECT_EQ(0, onFlat(tzoiFilter_Round32f_16s_C1R, 1, {1, -0x1p-30F}, TzoRoundToZero));
}

TEST(RoundingFilter, NaN)
{
    // One NaN among the products makes the whole sum NaN, in whatever order it is added. What it
    // becomes as an integer depends on the form and the mode, and is fixed here.
    const std::vector<Tzo32f> kernel{std::numeric_limits<Tzo32f>::quiet_NaN(), 0, 0};
    for (const TzoRounding rounding : {TzoRoundToZero, TzoRoundHalfEven, TzoRoundHalfAway}) {
        const bool isAway = rounding == TzoRoundHalfAway;
        EXPECT_EQ(isAway ? 255 : 0, onFlat(tzoiFilter_Round32f_8u_C1R, 1, kernel, rounding));
        EXPECT_EQ(isAway ? 32767 : 0, onFlat(tzoiFilter_Round32f_16s_C4R, 1, kernel, rounding));
        EXPECT_EQ(0, onFlat(tzoiFilter_Round32f_16u_C3R, 1, kernel, rounding));
        EXPECT_EQ(255, onFlat(tzoiFilter_Round32f_8u_AC4R, 1, kernel, rounding));
    }
}

TEST(RoundingFilter, LooksAtModeAndBufferLast)
{
    const Tzo8u src[1] = {7};
    Tzo8u dst[1] = {}, buffer[1];
    const Tzo16s weight = 3;
    const Tzo32f real = 1.5F;
    const auto integer = [&](int srcStep, TzoRounding rounding, Tzo8u* buffer) {
        return tzoiFilter_Round16s_8u_C1R(src, srcStep, dst, 1, {1, 1}, &weight, {1, 1}, {0, 0}, 2, rounding,
                                          buffer);
    };
    const auto withReal = [&](int srcStep, TzoRounding rounding, Tzo8u* buffer) {
        return tzoiFilter_Round32f_8u_C1R(src, srcStep, dst, 1, {1, 1}, &real, {1, 1}, {0, 0}, rounding,
                                          buffer);
    };
    // Both functions compute 10.5, from 7 * 3 / 2 and 7 * 1.5. The calls go from a wrong step,
    // with mode and buffer wrong too, to a wrong mode, just above and just below the valid range,
    // and then to a missing buffer alone. None of them may touch dst.
    const auto check = [&](auto filter) {
        EXPECT_EQ(StatusBadStep, filter(0, 3, nullptr));
        EXPECT_EQ(StatusBadRoundMode, filter(1, 3, nullptr));
        EXPECT_EQ(StatusBadRoundMode, filter(1, -1, buffer));
        EXPECT_EQ(StatusNullPointer, filter(1, 2, nullptr));
        EXPECT_EQ(0, dst[0]);
        EXPECT_EQ(StatusOk, filter(1, 2, buffer));
        EXPECT_EQ(11, dst[0]); // 10.5
        // The second function has to start from 0 again, or its check for an untouched dst would
        // fail.
        dst[0] = 0;
    };
    check(integer);
    check(withReal);
}

TEST(RoundingFilter, BufferSizes)
{
    const auto size = [](auto function, TzoExtent kernel, int width) {
        // -1 stands for failure, also where a query reports success without storing a size.
        int bytes = -1;
        return function(kernel, width, &bytes) == StatusOk ? bytes : -1;
    };
    EXPECT_EQ(559, size(tzoiFilterRoundGetBufSize16s_8u_C1R, {3, 3}, 100));
    EXPECT_EQ(1759, size(tzoiFilterRoundGetBufSize16s_8u_AC4R, {3, 3}, 100));
    EXPECT_EQ(15643, size(tzoiFilterRoundGetBufSize32f_16u_C3R, {5, 3}, 640));
    EXPECT_EQ(3359, size(tzoiFilterRoundGetBufSize32f_8u_C4R, {3, 3}, 100));
    EXPECT_EQ(1375, size(tzoiFilterRoundGetBufSize32s_16s_C3R, {3, 3}, 100));
    EXPECT_EQ(91, size(tzoiFilterRoundGetBufSize32s_16u_AC4R, {1, 1}, 1));
}

// A size is 16 bytes for each weight, perPixel for each pixel of the width, and a fixed rest.
// `widest` is the largest width whose total still fits into an int: with perPixel 4 and besides
// 15, it is 536,870,884, and the total is exactly INT_MAX.
static void checkSizeQuery(const char* name, auto query, int perPixel, int besides)
{
    SCOPED_TRACE(name);
    const int widest = (INT_MAX - 16 * 6 - besides) / perPixel;
    int bytes = 5;
    EXPECT_EQ(StatusNullPointer, query({0, 1}, 1, nullptr));
    EXPECT_EQ(StatusBadSize, query({1, 1}, 0, &bytes));
    // 2^28 weights of 16 bytes are 2^32, which would wrap to 0 in 32 bits. The next call exceeds
    // even 64 bits.
    EXPECT_EQ(StatusBadSize, query({16384, 16384}, 1, &bytes));
    EXPECT_EQ(StatusBadSize, query({INT_MAX, INT_MAX}, INT_MAX, &bytes));
    EXPECT_EQ(StatusBadSize, query({3, 2}, widest + 1, &bytes));
    // Still the initial value: a refused query stores nothing.
    EXPECT_EQ(5, bytes);
    EXPECT_EQ(StatusOk, query({3, 2}, widest, &bytes));
    EXPECT_EQ(16 * 6 + perPixel * widest + besides, bytes);
}
#undef TZO_FILTER_ROUND32F
#undef TZO_FILTER_ROUND_SIZE
#define TZO_FILTER_ROUND32F(name, T, layout)
#define TZO_FILTER_ROUND_SIZE(name, perPixel, besides) checkSizeQuery(#name, name, perPixel, besides);
TEST(RoundingFilter, EveryQueryRefusesWhatDoesNotFit)
{
#include "filter/filterround.inc"
}

/*
 * Checks the threshold functions against scalar definitions. Entries of the included list expand,
 * through TZO_CHECK, to checkThreshold calls with two lambdas: one calls the library function with
 * the arguments its form takes, the other gives the expected value of one sample. checkThreshold
 * first compares whole images over regions, placements and relations, then feeds the same call
 * broken arguments to pin the order in which they are refused.
 */
#include "tzoi/threshold.h"

#include "frame/image.h"
#include "support/core.h"
#include "support/values.h"

#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

// The arguments after the region, with arrays of one value for each channel.
template <class T> struct Limits {
    T threshold[4], value[4], upper[4], above[4];
    TzoRelation relation;
};

// How a form objects to its limits: to the relation before anything else, to the relation after
// all other checks, or to a threshold above `upper`. With `nothing`, neither objection is tested.
enum class Refuses { nothing, relationFirst, relationLast, order };

// `null` is the array to leave out.
template <class T>
using Replace = TzoResultCode (*)(const T* src, int srcStep, T* dst, int dstStep, TzoExtent size,
                                  const Limits<T>& limits, int null);
template <class T> using Define = T (*)(T x, const Limits<T>& limits, int channel);

template <class T, class L>
void checkThreshold(const char* name, bool inPlace, Refuses refuses, int arrays, Replace<T> replace,
                    Define<T> define)
{
    unsigned seed = 1;
    for (const TzoExtent size : regions)
        for (const Placement placement : {placements[0], placements[1]})
            for (const TzoRelation relation : {TzoLess, TzoGreater}) {
                // In each channel the threshold is at most `upper`, or the form that checks their
                // order would refuse these limits.
                const Limits<T> limits{
                    {1, 100, 0, 1}, {7, 8, 9, 10}, {100, 100, 1, 1}, {11, 12, 13, 14}, relation};
                Canvas<T> src(size, L::channels, otherIfEven(size.height, placement)),
                    separate(size, L::channels, placement);
                src.fill(Choice<T>(seed++));
                separate.fill(Choice<T>(seed++));
                Canvas<T>& dst = inPlace ? src : separate;
                // Copied and filled before the call, since in place dst is src and the call
                // overwrites it. Channels past L::used must keep what dst held.
                Canvas<T> expected = dst;
                expected.fill([&](int x, int y, int c) {
                    return c < L::used ? define(src.get(x, y, c), limits, c) : dst.get(x, y, c);
                });
                ASSERT_EQ(StatusOk,
                          replace(src.data(), src.step(), dst.data(), dst.step(), size, limits, -1));
                ASSERT_TRUE(dst == expected) << name << " " << size.width << " x " << size.height
                                             << ", offset " << placement.offset << ", " << relation;
            }

    T pixel[4] = {5, 5, 5, 5};
    Limits<T> limits{};
    const auto status = [&](T* src, int srcStep, T* dst, int dstStep, TzoExtent size, int null = -1) {
        return replace(src, srcStep, dst, dstStep, size, limits, null);
    };
    // Both kinds of limits are wrong from here on: the relation is one that the forms refuse, and
    // the last used channel has a threshold of 1 above an `upper` of 0. Checks that expect another
    // status thus show that it comes first.
    limits.relation = TzoEqual;
    limits.threshold[L::used - 1] = 1; // above `upper`
    if (refuses == Refuses::relationFirst) {
        EXPECT_EQ(StatusNotSupported, status(nullptr, 0, nullptr, 0, {0, 0})) << name;
        // Without this the form would go on answering StatusNotSupported below.
        limits.relation = TzoLess;
    }
    EXPECT_EQ(StatusNullPointer, status(pixel, 0, nullptr, 0, {0, 0})) << name;
    // The steps are 0 here, so the size is checked before the steps, the reverse of the comparison
    // functions.
    EXPECT_EQ(StatusBadSize, status(pixel, 0, pixel, 0, {0, 1})) << name;
    EXPECT_EQ(StatusBadSize, status(pixel, 0, pixel, 0, {1, 0})) << name;
    EXPECT_EQ(StatusBadStep, status(pixel, 1, pixel, 0, {1, 1})) << name;
    if (!inPlace) {
        EXPECT_EQ(StatusNullPointer, status(nullptr, 0, pixel, 0, {0, 0})) << name;
        EXPECT_EQ(StatusBadStep, status(pixel, 0, pixel, 1, {1, 1})) << name;
    }
    // Single-channel forms take values instead of arrays, so there is nothing to leave out. In the
    // others a missing array is reported after a bad step but before a bad relation or order.
    for (int i = 0; L::channels > 1 && i < arrays; ++i) {
        EXPECT_EQ(StatusBadStep, status(pixel, 1, pixel, 0, {1, 1}, i)) << name << ", array " << i;
        EXPECT_EQ(StatusNullPointer, status(pixel, 1, pixel, 1, {1, 1}, i)) << name << ", array " << i;
    }
    if (refuses == Refuses::relationLast) {
        EXPECT_EQ(StatusNotSupported, status(pixel, 1, pixel, 1, {1, 1})) << name;
    }
    if (refuses == Refuses::order) {
        EXPECT_EQ(StatusThresholdOrder, status(pixel, 1, pixel, 1, {1, 1})) << name;
    }
    // The refused calls had pixel as their destination, so its 5s show that they wrote nothing.
    for (const T value : pixel) EXPECT_EQ(5, value) << name;
}

// NaN compares as false: so it becomes the threshold, or what smaller values become; only `greater` keeps it.
template <class T> T limited(T x, T threshold, TzoRelation relation)
{
    // With a threshold of 100, TzoGreater turns 150 into 100 and keeps 60, while TzoLess keeps 150
    // and turns 60 into 100.
    return (relation == TzoGreater ? x < threshold : x > threshold) ? x : threshold;
}
template <class T> T replaced(T x, T threshold, T value, TzoRelation relation)
{
    // A value equal to the threshold stays in both cases. With threshold 100 and value 8, TzoLess
    // turns 99 into 8 and TzoGreater turns 101 into 8.
    if (relation == TzoGreater) return x > threshold ? value : x;
    return x >= threshold ? x : value;
}

} // namespace

TEST(Threshold, EveryForm)
{
#define TZO_IMAGES_R src, srcStep, dst, dstStep, size
#define TZO_IMAGES_IR dst, dstStep, size
// The first letter of `form` tells whether the function works in place: IR begins with I, R does
// not. The trailing arguments may use `array` and `limits`, and `definition` may use x, `limits`
// and c, but neither may use locals of the test: only lambdas without captures convert to the
// function pointers Replace and Define.
#define TZO_CHECK(name, T, layout, form, refuses, arrays, definition, ...)                                   \
    checkThreshold<T, tzo::layout>(                                                                          \
        #name, #form[0] == 'I', Refuses::refuses, arrays,                                                    \
        []([[maybe_unused]] const T* src, [[maybe_unused]] int srcStep, T* dst, int dstStep, TzoExtent size, \
           const Limits<T>& limits, int null) {                                                              \
            const auto array = [&](int i, const T* values) {                                                 \
                return perChannel<T, tzo::layout>(i == null ? nullptr : values);                             \
            };                                                                                               \
            return name(TZO_IMAGES_##form, __VA_ARGS__);                                                     \
        },                                                                                                   \
        [](T x, const Limits<T>& limits, int c) -> T { return definition; });
// The number given to `array` is compared with `null`, so the arrays of a form must be numbered
// from 0 to one less than its `arrays` count.
#define TZO_THRESHOLDS array(0, limits.threshold)
#define TZO_VALUES array(0, limits.threshold), array(1, limits.value)

#define TZO_THRESHOLD(name, T, layout, form)                                                                 \
    TZO_CHECK(name, T, layout, form, relationLast, 1, limited(x, limits.threshold[c], limits.relation),      \
              TZO_THRESHOLDS, limits.relation)
#define TZO_THRESHOLD_GT(name, T, layout, form)                                                              \
    TZO_CHECK(name, T, layout, form, nothing, 1, limited(x, limits.threshold[c], TzoGreater), TZO_THRESHOLDS)
#define TZO_THRESHOLD_LT(name, T, layout, form)                                                              \
    TZO_CHECK(name, T, layout, form, nothing, 1, limited(x, limits.threshold[c], TzoLess), TZO_THRESHOLDS)
#define TZO_THRESHOLD_VAL(name, T, layout, form)                                                             \
    TZO_CHECK(name, T, layout, form, relationFirst, 2,                                                       \
              replaced(x, limits.threshold[c], limits.value[c], limits.relation), TZO_VALUES,                \
              limits.relation)
#define TZO_THRESHOLD_GTVAL(name, T, layout, form)                                                           \
    TZO_CHECK(name, T, layout, form, nothing, 2,                                                             \
              replaced(x, limits.threshold[c], limits.value[c], TzoGreater), TZO_VALUES)
#define TZO_THRESHOLD_LTVAL(name, T, layout, form)                                                           \
    TZO_CHECK(name, T, layout, form, nothing, 2, replaced(x, limits.threshold[c], limits.value[c], TzoLess), \
              TZO_VALUES)
// As no threshold is above `upper`, a value can't meet both conditions. In channel 1, where both
// are 100, 99 becomes 8, 100 stays and 101 becomes 12.
#define TZO_THRESHOLD_LTVALGTVAL(name, T, layout, form)                                                      \
    TZO_CHECK(name, T, layout, form, order, 4,                                                               \
              x > limits.upper[c] ? limits.above[c]                                                          \
                                  : replaced(x, limits.threshold[c], limits.value[c], TzoLess),              \
              TZO_VALUES, array(2, limits.upper), array(3, limits.above))
#include "threshold/threshold.inc"
}

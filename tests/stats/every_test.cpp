/*
 * Checks functions that combine images pixel by pixel: the smaller or larger of source and
 * destination, and the median of three planes. The minimum and maximum forms come from included
 * lists and share one routine, which is given the rule for a single value as a lambda. In each
 * case the expected image is worked out before the call, because the destination can also be an
 * input. Error cases then fix the order in which arguments are looked at.
 */
#include "tzoi/compare.h"

#include "frame/image.h"
#include "support/values.h"

#include <algorithm>
#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

template <class T, class L, class Function, class Define>
void checkEvery(const char* name, Function every, Define define)
{
    unsigned seed = 1;
    for (const TzoExtent size : regions)
        for (const Placement placement : {placements[0], placements[1]}) {
            Canvas<T> src(size, L::channels, otherIfEven(size.height, placement)),
                dst(size, L::channels, placement);
            src.fill(Choice<T>(seed++));
            dst.fill(Choice<T>(seed++));
            Canvas<T> expected = dst;
            // The rule sees the old destination value, and channels from L::used on must come out
            // as they were.
            expected.fill([&](int x, int y, int c) {
                const T before = dst.get(x, y, c);
                return c < L::used ? define(src.get(x, y, c), before) : before;
            });
            ASSERT_EQ(StatusOk, every(src.data(), src.step(), dst.data(), dst.step(), size));
            ASSERT_TRUE(dst == expected) << name << " " << size.width << " x " << size.height;
        }
    T src[4] = {}, dst[4] = {};
    EXPECT_EQ(StatusNullPointer, every(nullptr, 0, dst, 1, {0, 1})) << name;
    EXPECT_EQ(StatusNullPointer, every(src, 1, nullptr, 0, {0, 1})) << name;
    // Width and both steps are zero, so this shows that the size is judged before the steps.
    EXPECT_EQ(StatusBadSize, every(src, 0, dst, 0, {0, 1})) << name;
    EXPECT_EQ(StatusBadSize, every(src, 0, dst, 0, {1, 0})) << name;
    EXPECT_EQ(StatusBadStep, every(src, 0, dst, 1, {1, 1})) << name;
    EXPECT_EQ(StatusBadStep, every(src, 1, dst, 0, {1, 1})) << name;
}

} // namespace

TEST(MinEvery, EveryForm)
{
// On a tie, or when either value is NaN, the comparison is false and the lambda gives the old dst.
#define TZO_MIN_EVERY(name, T, layout)                                                                       \
    checkEvery<T, tzo::layout>(#name, name, [](T src, T dst) { return src < dst ? src : dst; });
#include "stats/minevery.inc"
}

TEST(MaxEvery, EveryForm)
{
#define TZO_MAX_EVERY(name, T, layout)                                                                       \
    checkEvery<T, tzo::layout>(#name, name, [](T src, T dst) { return src > dst ? src : dst; });
#include "stats/maxevery.inc"
}

TEST(Median, IsTheMiddleOneOfThree)
{
    for (const TzoExtent size : regions)
        for (const Placement placement : placements)
            for (const bool inPlace : {false, true}) {
                // The planes b and c are copies of a, which gives them the same step. The function
                // takes a single step for all three.
                Canvas<Tzo8u> a(size, 1, otherIfEven(size.height, placement)), b = a, c = a;
                Canvas<Tzo8u> separate(size, 1, placement);
                a.fill(Choice<Tzo8u>(1));
                b.fill(RandomValues<Tzo8u>(2));
                c.fill(Choice<Tzo8u>(3));
                Canvas<Tzo8u> expected = a;
                // This has to run before the call: in the in-place case dst is b, and its values
                // would already be overwritten. For 9, 2 and 5 the sorted order is 2, 5, 9, so 5
                // is expected.
                expected.fill([&](int x, int y, int) {
                    Tzo8u values[] = {a.get(x, y), b.get(x, y), c.get(x, y)};
                    std::sort(values, values + 3);
                    return values[1];
                });
                Canvas<Tzo8u>& dst = inPlace ? b : separate;
                const Tzo8u* const planes[] = {a.data(), b.data(), c.data()};
                ASSERT_EQ(StatusOk, tzoiMedian_8u_P3C1R(planes, a.step(), dst.data(), dst.step(), size));
                ASSERT_TRUE(dst == expected) << size.width << " x " << size.height;
            }
}

TEST(Median, ChecksPlanesLast)
{
    Tzo8u pixel = 0;
    const Tzo8u* const planes[] = {&pixel, &pixel, nullptr};
    EXPECT_EQ(StatusNullPointer, tzoiMedian_8u_P3C1R(nullptr, 1, &pixel, 1, {0, 1}));
    EXPECT_EQ(StatusNullPointer, tzoiMedian_8u_P3C1R(planes, 1, nullptr, 1, {0, 1}));
    // The third plane is null, yet the zero width is reported. Only with a valid size, as in the
    // next call, does the null plane show.
    EXPECT_EQ(StatusBadSize, tzoiMedian_8u_P3C1R(planes, 1, &pixel, 1, {0, 1}));
    EXPECT_EQ(StatusNullPointer, tzoiMedian_8u_P3C1R(planes, 1, &pixel, 1, {1, 1}));
}

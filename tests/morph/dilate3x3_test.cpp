/*
 * Checks the 3 x 3 dilation and erosion filters by comparing each result with the largest or
 * smallest value of its window. For each listed filter, the function's type picks the overload of
 * check for separate images or for work in place. That runs the cases from eachSize against the
 * reference and then pins the order of argument errors with direct calls.
 */
#include "tzoi/morph.h"

#include "support/windows.h"

using namespace tzo::test;

namespace {

template <class T> using Filter = TzoResultCode (*)(const T*, int, T*, int, TzoExtent);
template <class T> using FilterInPlace = TzoResultCode (*)(T*, int, TzoExtent);

template <class F> void eachSize(F check)
{
    for (const TzoExtent size : {TzoExtent{1, 1}, {2, 5}, {50, 3}, {131, 2}})
        for (const Placement placement : {Placement{}, Placement{1, 5}})
            check({size, {3, 3}, {1, 1}}, placement);
}

template <class L, class T> void check(const char* name, auto extreme, Filter<T> filter)
{
    const auto result = [&](const WindowValues<T>& values) { return *extreme(values.begin(), values.end()); };
    eachSize([&](const WindowCase& c, Placement placement) {
        checkSeparate<L, T>(
            name, c, placement,
            [&](const T* src, int srcStep, T* dst, int dstStep) {
                return filter(src, srcStep, dst, dstStep, c.size);
            },
            result);
    });

    // The first failure decides. Rows are four pixels long with those beside them.
    T image[64] = {};
    // Five pixels on means one row of four and one pixel, which leaves a neighbour on each side.
    // With four channels the three source rows take 48 elements, clear of dst at 56.
    T* const src = image + 5 * L::channels;
    T* const dst = image + 56;
    constexpr int pixel = L::channels * sizeof(T);
    EXPECT_EQ(StatusNullPointer, filter(nullptr, 0, dst, 0, {0, 1})) << name;
    EXPECT_EQ(StatusNullPointer, filter(src, 0, nullptr, 0, {0, 1})) << name;
    // A step of 0 is reported even for an empty size, which in turn comes before a row that is too
    // short.
    EXPECT_EQ(StatusBadStep, filter(src, 0, dst, 1, {0, 1})) << name;
    EXPECT_EQ(StatusBadStep, filter(src, 1, dst, 0, {0, 1})) << name;
    EXPECT_EQ(StatusBadSize, filter(src, 1, dst, 1, {0, 1})) << name;
    // Two results read four pixels but write only two, hence the different limits.
    EXPECT_EQ(StatusStepBelowRow, filter(src, 4 * pixel - 1, dst, 2 * pixel, {2, 1})) << name;
    EXPECT_EQ(StatusStepBelowRow, filter(src, 4 * pixel, dst, 2 * pixel - 1, {2, 1})) << name;
    EXPECT_EQ(StatusOk, filter(src, 4 * pixel, dst, 2 * pixel, {2, 1})) << name;
}
template <class L, class T> void check(const char* name, auto extreme, FilterInPlace<T> filter)
{
    const auto result = [&](const WindowValues<T>& values) { return *extreme(values.begin(), values.end()); };
    eachSize([&](const WindowCase& c, Placement placement) {
        checkInPlace<L, T>(
            name, c, placement, [&](T* image, int step) { return filter(image, step, c.size); }, result);
    });
    // The calls below must all be refused before reading, as image has no neighbours above or to
    // its left.
    T image[64] = {};
    constexpr int pixel = L::channels * sizeof(T);
    EXPECT_EQ(StatusNullPointer, filter(nullptr, 0, {0, 1})) << name;
    EXPECT_EQ(StatusBadStep, filter(image, 0, {0, 1})) << name;
    EXPECT_EQ(StatusBadSize, filter(image, 1, {0, 1})) << name;
    EXPECT_EQ(StatusStepBelowRow, filter(image, 3 * pixel - 1, {1, 1})) << name;
}

} // namespace

TEST(Dilate3x3, EveryForm)
{
    // A function template such as max_element cannot be passed to an auto parameter by name, so a
    // lambda wraps it.
    constexpr auto largest = [](auto begin, auto end) { return std::max_element(begin, end); };
#define TZO_DILATE3X3_R(name, T, layout) check<tzo::layout, T>(#name, largest, name);
#define TZO_DILATE3X3_IR TZO_DILATE3X3_R
#include "morph/dilate3x3.inc"
}

TEST(Erode3x3, EveryForm)
{
    constexpr auto smallest = [](auto begin, auto end) { return std::min_element(begin, end); };
#define TZO_ERODE3X3_R(name, T, layout) check<tzo::layout, T>(#name, smallest, name);
#define TZO_ERODE3X3_IR TZO_ERODE3X3_R
#include "morph/erode3x3.inc"
}

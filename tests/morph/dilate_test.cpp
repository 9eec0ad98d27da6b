/*
 * Runs the dilations and erosions listed in two .inc files over many windows and structuring
 * elements, and compares their results with the extreme found by a plain search over the covered
 * values. The lists are expanded inside the test bodies, where macros turn an entry into a call of
 * check and one of checkStatuses. Overloads on the function type then separate the forms with a
 * destination of their own from those in place, so one macro body serves both. Three more tests
 * pin down what happens to infinities, to NaN and when memory runs out.
 */
#include "tzoi/morph.h"

#include "support/core.h"
#include "support/windows.h"

#include <cfloat>
#include <cmath>

using namespace tzo::test;

namespace {

// Structuring elements: full, sparse, with runs of many lengths, and of a single pixel.
std::vector<Tzo8u> maskOf(TzoExtent size, int kind)
{
    std::vector<Tzo8u> mask(size.width * size.height, kind == 0);
    // Seeding with the width makes the masks repeat from run to run, so a failure can be
    // reproduced.
    std::mt19937 random(size.width);
    // Kind 1 fills about one entry in eight and kind 2 about seven in eight, with values from 1 to
    // 255, as any nonzero entry counts as covered. Kind 3 keeps its zeros here.
    for (Tzo8u& entry : mask)
        if (kind == 1 || kind == 2) entry = random() % 8 < (kind == 1 ? 1 : 7) ? 1 + random() % 255 : 0;
    // One entry is set in all kinds: a mask of zeros is refused with StatusZeroMask, and the
    // search in eachMask would have no value to return.
    mask[random() % mask.size()] = 255;
    return mask;
}

// The overloads of check and checkStatuses are chosen by these two signatures; the one in place
// has a single image and step.
template <class T>
using Filter = TzoResultCode (*)(const T*, int, T*, int, TzoExtent, const Tzo8u*, TzoExtent, TzoCoord);
template <class T>
using FilterInPlace = TzoResultCode (*)(T*, int, TzoExtent, const Tzo8u*, TzoExtent, TzoCoord);

// check(c, mask, result) for each structuring element, where result(values) is the extreme of those that it
// covers.
template <class T, class Better, class Check> void eachMask(Better better, Check check)
{
    for (const WindowCase& c : windowCases)
        for (int kind = 0; kind < 4; ++kind) {
            const std::vector<Tzo8u> mask = maskOf(c.mask, kind);
            check(c, mask.data(), [&](const WindowValues<T>& values) {
                // Starts without a candidate rather than with zero, so that a negative value can
                // win where all covered ones are negative. Of equal values the first stays.
                const T* best = nullptr;
                for (std::size_t i = 0; i < values.size(); ++i)
                    if (mask[i] && (!best || better(values[i], *best))) best = &values[i];
                return *best;
            });
        }
}
template <class L, class T> void check(const char* name, auto better, Filter<T> filter)
{
    eachMask<T>(better, [&](const WindowCase& c, const Tzo8u* mask, auto result) {
        checkSeparate<L, T>(
            name, c, {1, 5},
            [&](const T* src, int srcStep, T* dst, int dstStep) {
                return filter(src, srcStep, dst, dstStep, c.size, mask, c.mask, c.anchor);
            },
            result);
    });
}
template <class L, class T> void check(const char* name, auto better, FilterInPlace<T> filter)
{
    eachMask<T>(better, [&](const WindowCase& c, const Tzo8u* mask, auto result) {
        checkInPlace<L, T>(
            name, c, {},
            [&](T* image, int step) { return filter(image, step, c.size, mask, c.mask, c.anchor); }, result);
    });
}

// The first failure decides. Rows are three pixels long with their halo.
template <class L, class T> void checkStatuses(const char* name, auto filter)
{
    T image[64] = {};
    const Tzo8u mask[] = {0, 1}, none[] = {0, 0};
    // A width of 2 under a mask 2 wide reads 2 + 2 - 1 = 3 pixels per row, so this step fits
    // exactly and one byte less must fail.
    constexpr int step = 3 * L::channels * sizeof(T);
    // From call to call faults are removed while later ones stay in, so the status also proves the
    // order of the checks. Here the null image wins over step 0, width 0, an empty mask and an
    // anchor outside it.
    EXPECT_EQ(StatusNullPointer, filter(nullptr, 0, TzoExtent{0, 1}, mask, TzoExtent{0, 1}, TzoCoord{2, 0}))
        << name;
    EXPECT_EQ(StatusNullPointer, filter(image, 0, TzoExtent{0, 1}, nullptr, TzoExtent{0, 1}, TzoCoord{2, 0}))
        << name;
    EXPECT_EQ(StatusBadStep, filter(image, 0, TzoExtent{0, 1}, mask, TzoExtent{0, 1}, TzoCoord{2, 0}))
        << name;
    // Step 1 is positive and passes the first step check; whether it holds a row is checked last.
    EXPECT_EQ(StatusBadSize, filter(image, 1, TzoExtent{0, 1}, mask, TzoExtent{0, 1}, TzoCoord{2, 0}))
        << name;
    EXPECT_EQ(StatusBadMaskSize, filter(image, 1, TzoExtent{2, 1}, mask, TzoExtent{0, 1}, TzoCoord{2, 0}))
        << name;
    EXPECT_EQ(StatusZeroMask, filter(image, 1, TzoExtent{2, 1}, none, TzoExtent{2, 1}, TzoCoord{2, 0}))
        << name;
    // Anchor 2 lies outside a mask of width 2, whose columns are 0 and 1.
    EXPECT_EQ(StatusBadAnchor, filter(image, 1, TzoExtent{2, 1}, mask, TzoExtent{2, 1}, TzoCoord{2, 0}))
        << name;
    EXPECT_EQ(StatusStepBelowRow,
              filter(image, step - 1, TzoExtent{2, 1}, mask, TzoExtent{2, 1}, TzoCoord{1, 0}))
        << name;
    EXPECT_EQ(StatusOk, filter(image, step, TzoExtent{2, 1}, mask, TzoExtent{2, 1}, TzoCoord{0, 0})) << name;
}
template <class L, class T> void checkStatuses(const char* name, Filter<T> filter)
{
    T other[64] = {};
    // The destination has no halo, so 2 pixels per row are enough.
    constexpr int step = 2 * L::channels * sizeof(T);
    // A lambda is not a function pointer, so this call picks the general overload instead of
    // recursing. It passes a valid destination, which leaves the source arguments to decide the
    // status.
    checkStatuses<L, T>(
        name, [&](T* src, int srcStep, auto... rest) { return filter(src, srcStep, other, step, rest...); });
    const Tzo8u member = 1;
    // Now the destination step is at fault: zero is refused even for an empty size, and one byte
    // less than 2 pixels is too short.
    EXPECT_EQ(StatusBadStep, filter(other, step, other, 0, {0, 1}, &member, {1, 1}, {0, 0})) << name;
    EXPECT_EQ(StatusStepBelowRow, filter(other, step, other, step - 1, {2, 1}, &member, {1, 1}, {0, 0}))
        << name;
}
template <class L, class T> void checkStatuses(const char* name, FilterInPlace<T> filter)
{
    checkStatuses<L, T>(name, [&](auto... arguments) { return filter(arguments...); });
}

constexpr auto larger = [](auto a, auto b) { return a > b; };
constexpr auto smaller = [](auto a, auto b) { return a < b; };

} // namespace

#define TZO_DILATE_R(name, T, layout)                                                                        \
    check<tzo::layout, T>(#name, larger, name);                                                              \
    checkStatuses<tzo::layout, T>(#name, name);
#define TZO_DILATE_IR TZO_DILATE_R
TEST(Dilate, EveryForm)
{
#include "morph/dilate.inc"
}

#define TZO_ERODE_R(name, T, layout)                                                                         \
    check<tzo::layout, T>(#name, smaller, name);                                                             \
    checkStatuses<tzo::layout, T>(#name, name);
#define TZO_ERODE_IR TZO_ERODE_R
TEST(Erode, EveryForm)
{
#include "morph/erode.inc"
}

TEST(Dilate, Infinities)
{
    const Tzo32f src[] = {INFINITY, -INFINITY};
    const Tzo8u member = 1;
    Tzo32f dst[2];
    // With a single covered pixel the filter amounts to a copy, yet infinities come out as the
    // largest finite floats.
    ASSERT_EQ(StatusOk, tzoiDilate_32f_C1R(src, 8, dst, 8, {2, 1}, &member, {1, 1}, {0, 0}));
    EXPECT_EQ(FLT_MAX, dst[0]);
    EXPECT_EQ(-FLT_MAX, dst[1]);
}

// In three channels NaN counts as the extreme, wherever it lies, and not at all outside the structuring
// element.
TEST(Dilate, NaN)
{
    constexpr int area = 9;
    for (const Tzo8u centre : {1, 0}) // full, and with a hole
        for (int odd = 0; odd < area; ++odd) {
            Tzo8u mask[area];
            std::fill_n(mask, area, Tzo8u{1});
            mask[area / 2] = centre;
            Tzo32f src[3 * area], largest[3], smallest[3];
            std::fill_n(src, 3 * area, 5.0F);
            // Only the middle channel gets the NaN. For odd = 4 it is element 13, in the centre
            // pixel, which the mask with a hole leaves out, so 5 is expected there.
            src[3 * odd + 1] = NAN;
            ASSERT_EQ(StatusOk, tzoiDilate_32f_C3R(src, 36, largest, 12, {1, 1}, mask, {3, 3}, {0, 0}));
            ASSERT_EQ(StatusOk, tzoiErode_32f_C3R(src, 36, smallest, 12, {1, 1}, mask, {3, 3}, {0, 0}));
            EXPECT_EQ(5, largest[0]);
            EXPECT_EQ(mask[odd] ? FLT_MAX : 5, largest[1]) << odd;
            EXPECT_EQ(mask[odd] ? -FLT_MAX : 5, smallest[1]) << odd;
        }
}

TEST(Dilate, OutOfMemory)
{
    Tzo8u image[100] = {};
    // A 4 by 4 result under a 3 by 3 mask reads 6 by 6 pixels, which the 10 by 10 image holds.
    const Tzo8u cross[] = {0, 1, 0, 1, 1, 1, 0, 1, 0};
    checkOutOfMemory([&] { return tzoiDilate_8u_C1IR(image, 10, {4, 4}, cross, {3, 3}, {0, 0}); });
}

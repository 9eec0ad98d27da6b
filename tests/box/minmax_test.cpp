#include "tzoi/box.h"

#include "support/windows.h"

#include <cmath>

using namespace tzo::test;

namespace {

template <class T>
using Filter = TzoResultCode (*)(const T*, int, T*, int, TzoExtent size, TzoExtent mask, TzoCoord anchor);

template <class L, class T> void check(const char* name, Filter<T> filter, auto extreme)
{
    for (const WindowCase& c : windowCases)
        for (const Placement placement : {Placement{}, Placement{1, 5}})
            checkSeparate<L, T>(
                name, c, placement,
                [&](const T* src, int srcStep, T* dst, int dstStep) {
                    return filter(src, srcStep, dst, dstStep, c.size, c.mask, c.anchor);
                },
                [&](const WindowValues<T>& values) { return *extreme(values.begin(), values.end()); });

    // The first failure decides.
    const T src[4] = {};
    T dst[4] = {};
    EXPECT_EQ(StatusNullPointer, filter(nullptr, 0, dst, 0, {0, 0}, {0, 0}, {-1, 0})) << name;
    EXPECT_EQ(StatusNullPointer, filter(src, 0, nullptr, 0, {0, 0}, {0, 0}, {-1, 0})) << name;
    EXPECT_EQ(StatusBadSize, filter(src, 0, dst, 0, {0, 1}, {0, 0}, {-1, 0})) << name;
    EXPECT_EQ(StatusBadStep, filter(src, 0, dst, 8, {1, 1}, {0, 0}, {-1, 0})) << name;
    EXPECT_EQ(StatusBadStep, filter(src, 8, dst, 0, {1, 1}, {0, 0}, {-1, 0})) << name;
    EXPECT_EQ(StatusBadMaskSize, filter(src, 8, dst, 8, {1, 1}, {1, 0}, {-1, 0})) << name;
    for (const TzoCoord anchor : {TzoCoord{-1, 0}, {1, 0}, {0, -1}, {0, 1}})
        EXPECT_EQ(StatusBadAnchor, filter(src, 8, dst, 8, {1, 1}, {1, 1}, anchor)) << name;
}

} // namespace

TEST(FilterMin, EveryForm)
{
    constexpr auto smallest = [](auto begin, auto end) { return std::min_element(begin, end); };
#define TZO_FILTER_MIN(name, T, layout) check<tzo::layout, T>(#name, name, smallest);
#include "box/filtermin.inc"
}

TEST(FilterMax, EveryForm)
{
    constexpr auto largest = [](auto begin, auto end) { return std::max_element(begin, end); };
#define TZO_FILTER_MAX(name, T, layout) check<tzo::layout, T>(#name, name, largest);
#include "box/filtermax.inc"
}

// NaN reaches no window but its own.
TEST(FilterMax, NaN)
{
    constexpr int width = 60, mask = 9, odd = 30;
    Tzo32f src[width + mask] = {}, dst[width];
    src[odd] = NAN;
    ASSERT_EQ(StatusOk,
              tzoiFilterMax_32f_C1R(src, sizeof(src), dst, sizeof(dst), {width, 1}, {mask, 1}, {0, 0}));
    for (int x = 0; x < width; ++x) EXPECT_TRUE(dst[x] == 0 || (odd - mask < x && x <= odd)) << x;
}

// Checks a function that combines two images against its definition, for every layout, size, place in memory
// and scale factor.
#pragma once

#include "frame/image.h"
#include "support/canvas.h"

#include <algorithm>
#include <cmath>
#include <gtest/gtest.h>

namespace tzo::test {

// The exact value times 2^-factor, halves to even, saturated. Values of up to 64 bits stay exact in a long
// double.
template <class T> T scaledExactly(long double exact, int factor)
{
    if constexpr (std::is_floating_point_v<T>) return static_cast<T>(exact);
    const long double rounded = std::nearbyint(std::ldexp(exact, -std::clamp(factor, -1000, 1000)));
    const long double smallest = std::numeric_limits<T>::min(), largest = std::numeric_limits<T>::max();
    return static_cast<T>(std::min(std::max(rounded, smallest), largest));
}

// Widths around the number of lanes, and factors around the limits of every type.
inline constexpr TzoExtent sizes[] = {{1, 1}, {7, 3}, {33, 2}, {100, 2}};
inline constexpr int scaleFactors[] = {0,    1,  2,  7,  9,   10,  16,  17,    32,        33,
                                       1000, -1, -7, -8, -15, -16, -31, -1000, INT32_MIN, INT32_MAX};

// call(a, aStep, b, bStep, dst, dstStep, size, factor); in place, dst is b as well. define(a, b, factor)
// works on single parts.
template <class T, class L, bool inPlace, class Call, class Define>
void checkPair(const char* name, bool scaled, Call call, Define define)
{
    using P = Part<T>;
    constexpr int parts = partCount<T>, channels = L::stride * parts, used = L::used * parts;
    unsigned seed = 1;
    for (const TzoExtent size : sizes)
        for (const Placement placement : placements) {
            if (isComplex<T> && placement.bottomUp) continue; // complex forms refuse such steps
            for (const int factor : scaleFactors) {
                if (factor != 0 && !scaled) continue;
                Canvas<P> a(size, channels, placement), b(size, channels, placement),
                    dst(size, channels, placement);
                a.fill(RandomValues<P>(seed++));
                b.fill(RandomValues<P>(seed++));
                dst.fill(RandomValues<P>(seed++));
                const Canvas<P> before = inPlace ? b : dst, second = b;
                Canvas<P>& result = inPlace ? b : dst;
                ASSERT_EQ(StatusOk, call((const T*)a.data(), a.step(), (const T*)second.data(), second.step(),
                                         (T*)result.data(), result.step(), size, factor));
                Canvas<P> expected = before;
                expected.fill([&](int x, int y, int c) {
                    return c < used ? define(a.get(x, y, c), second.get(x, y, c), factor)
                                    : before.get(x, y, c);
                });
                ASSERT_TRUE(result == expected)
                    << name << " " << size.width << " x " << size.height << ", scale factor " << factor
                    << ", offset " << placement.offset << ", step " << a.step();
            }
        }
}

// The first failure in the family's order decides: sizes come before pointers where the name says three or
// four channels, steps matter to complex forms only.
template <class T, class L, class Call> void checkPairStatuses(const char* name, Call call)
{
    T a[4] = {}, b[4] = {}, dst[4] = {};
    const int step = sizeof(a);
    const bool sizeFirst = L::stride > 1 && !L::keepsAlpha;
    const bool heightFirst = sizeFirst && std::is_same_v<T, Tzo16u>;
    EXPECT_EQ(StatusNullPointer, call(nullptr, step, b, step, dst, step, TzoExtent{1, 1}, 0)) << name;
    EXPECT_EQ(StatusNullPointer, call(a, step, b, step, nullptr, step, TzoExtent{1, 1}, 0)) << name;
    EXPECT_EQ(sizeFirst ? StatusBadSize : StatusNullPointer,
              call(nullptr, 0, b, 0, dst, 0, TzoExtent{0, 1}, 0))
        << name;
    EXPECT_EQ(heightFirst ? StatusBadSize : StatusNullPointer,
              call(nullptr, 0, b, 0, dst, 0, TzoExtent{1, 0}, 0))
        << name;
    EXPECT_EQ(StatusBadSize, call(a, 0, b, 0, dst, 0, TzoExtent{1, -1}, 0)) << name;
    EXPECT_EQ(isComplex<T> ? StatusBadStep : StatusOk, call(a, 0, b, step, dst, step, TzoExtent{1, 1}, 0))
        << name;
    EXPECT_EQ(isComplex<T> ? StatusBadStep : StatusOk, call(a, step, b, step, dst, 0, TzoExtent{1, 1}, 0))
        << name;
}

} // namespace tzo::test

// One case for each function of a list; `define(T{}, a, b, factor)` is the family's definition.
#define TZO_CHECK_PAIR(name, T, layout, inPlace, scaled, ...)                                                \
    {                                                                                                        \
        const auto call = [](const T* a, int aStep, const T* b, int bStep, T* dst, int dstStep,              \
                             TzoExtent size, int factor) {                                                   \
            (void)b, (void)bStep, (void)factor;                                                              \
            return name(a, aStep, __VA_ARGS__);                                                              \
        };                                                                                                   \
        using P = tzo::Part<T>;                                                                              \
        tzo::test::checkPair<T, tzo::layout, inPlace>(                                                       \
            #name, scaled, call, [](P a, P b, int factor) { return define(a, b, factor); });                 \
        tzo::test::checkPairStatuses<T, tzo::layout>(#name, call);                                           \
    }
#define TZO_PAIR_R(name, T, layout)                                                                          \
    TZO_CHECK_PAIR(name, T, layout, false, false, b, bStep, dst, dstStep, size)
#define TZO_PAIR_RSfs(name, T, layout)                                                                       \
    TZO_CHECK_PAIR(name, T, layout, false, true, b, bStep, dst, dstStep, size, factor)
#define TZO_PAIR_IR(name, T, layout) TZO_CHECK_PAIR(name, T, layout, true, false, dst, dstStep, size)
#define TZO_PAIR_IRSfs(name, T, layout)                                                                      \
    TZO_CHECK_PAIR(name, T, layout, true, true, dst, dstStep, size, factor)

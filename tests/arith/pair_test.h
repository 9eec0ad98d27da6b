// Checks functions that combine two images, or an image and constants, against their definition: for every
// layout, size, place in memory and scale factor, and for every order of faults in the arguments.
//
//     struct Definition : tzo::test::UsualOrder {
//         static auto exact(auto a, auto b) { return a + b; } // one value; constants are the first
//     };
#pragma once

#include "frame/image.h"
#include "support/canvas.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <complex>
#include <gtest/gtest.h>
#include <string>

namespace tzo::test {

struct Form {
    const char* name;
    bool constant, inPlace, scaled;
};
// Every form as one: in place, dst is b as well; constants are at a.
template <class T>
using Call = TzoResultCode (*)(const T* a, int aStep, const T* b, int bStep, T* dst, int dstStep,
                               TzoExtent size, int factor);

// Integers of up to 64 bits stay exact in a long double; floating-point results are those of float.
template <class T> auto exactly(const T& value)
{
    using P = Part<T>;
    using Exact = std::conditional_t<std::is_floating_point_v<P>, P, long double>;
    if constexpr (isComplex<T>)
        return std::complex<Exact>(value.re, value.im);
    else
        return static_cast<Exact>(value);
}

// The exact value times 2^-factor, rounded once and saturated.
template <class P> P scaled(long double exact, int factor, bool halvesAway)
{
    const long double value = std::ldexp(exact, -std::clamp(factor, -1000, 1000));
    const long double rounded = halvesAway ? std::round(value) : std::nearbyint(value);
    const long double smallest = std::numeric_limits<P>::min(), largest = std::numeric_limits<P>::max();
    return static_cast<P>(std::min(std::max(rounded, smallest), largest));
}
template <class T, class E> T scaled(E exact, int factor, bool halvesAway)
{
    if constexpr (std::is_same_v<T, Tzo32fc>)
        return {exact.real(), exact.imag()};
    else if constexpr (isComplex<T>)
        return {scaled<Part<T>>(exact.real(), factor, halvesAway),
                scaled<Part<T>>(exact.imag(), factor, halvesAway)};
    else if constexpr (std::is_floating_point_v<T>)
        return exact;
    else
        return scaled<T>(static_cast<long double>(exact), factor, halvesAway);
}

// Widths around the number of lanes, and factors around the limits of every type.
inline constexpr TzoExtent sizes[] = {{1, 1}, {7, 3}, {33, 2}, {100, 2}};
inline constexpr int scaleFactors[] = {0,  1,  2,   7,   8,   9,     10,        16,       17,
                                       30, 31, 32,  33,  63,  64,    65,        1000,     -1,
                                       -7, -8, -15, -16, -31, -1000, INT32_MIN, INT32_MAX};

template <class Definition, class T, class L> void checkValues(const Form& form, Call<T> call)
{
    const bool halvesAway = form.constant && std::is_same_v<T, Tzo32sc> && L::stride > 1;
    unsigned seed = 1;
    for (const TzoExtent size : sizes)
        for (const Placement placement : placements) {
            if (isComplex<T> && placement.bottomUp) continue; // complex forms refuse such steps
            for (const int factor : scaleFactors) {
                if (factor != 0 && !form.scaled) continue;
                Canvas<T> a(size, L::stride, placement), b = a, dst = a;
                for (auto* canvas : {&a, &b, &dst}) canvas->fill(RandomValues<T>(seed++));
                if (form.constant) a.fill([&](int, int, int c) { return a.get(0, 0, c); });
                const Canvas<T> second = b;
                Canvas<T>& result = form.inPlace ? b : dst;
                Canvas<T> expected = result;
                expected.fill([&](int x, int y, int c) {
                    if (c >= L::used) return expected.get(x, y, c);
                    const auto exact =
                        Definition::exact(exactly(a.get(x, y, c)), exactly(second.get(x, y, c)));
                    return scaled<T>(exact, factor, halvesAway);
                });
                ASSERT_EQ(StatusOk, call(a.data(), a.step(), second.data(), second.step(), result.data(),
                                         result.step(), size, factor));
                ASSERT_TRUE(result == expected)
                    << form.name << " " << size.width << " x " << size.height << ", scale factor " << factor
                    << ", offset " << placement.offset << ", step " << a.step();
            }
        }
}

// In which order arguments are checked: N null pointers, w the width, Z both sizes, S steps.
struct UsualOrder {
    template <class T, class L> static std::string order(bool constant)
    {
        const bool sizeFirst = !constant && L::stride > 1 && !L::keepsAlpha;
        const char* const first = !sizeFirst ? "" : std::is_same_v<T, Tzo16u> ? "Z" : "w";
        return std::string(first) + (isComplex<T> ? "NZS" : "NZ");
    }
};

// Every combination of faults: the first in this order decides.
template <class T> void checkStatuses(const Form& form, const std::string& order, bool byValue, Call<T> call)
{
    T a[4] = {}, b[4] = {}, dst[4] = {};
    enum { FirstNull = 1, DstNull = 2, NoWidth = 4, NoHeight = 8, SourceStep = 16, DstStep = 32 };
    for (int faults = 0; faults < 64; ++faults) {
        if (byValue && faults & FirstNull) continue;
        if (form.constant && form.inPlace && faults & SourceStep) continue;
        TzoResultCode expected = StatusOk;
        for (const char check : order) {
            if (check == 'N' && faults & (FirstNull | DstNull)) expected = StatusNullPointer;
            if (check == 'w' && faults & NoWidth) expected = StatusBadSize;
            if (check == 'Z' && faults & (NoWidth | NoHeight)) expected = StatusBadSize;
            if (check == 'S' && faults & (SourceStep | DstStep)) expected = StatusBadStep;
            if (expected) break;
        }
        const int sourceStep = faults & SourceStep ? 0 : sizeof(a),
                  dstStep = faults & DstStep ? 0 : sizeof(a);
        const TzoExtent size{faults & NoWidth ? 0 : 1, faults & NoHeight ? -1 : 1};
        EXPECT_EQ(expected, call(faults & FirstNull ? nullptr : a, sourceStep, b, sourceStep,
                                 faults & DstNull ? nullptr : dst, dstStep, size, 0))
            << form.name << ", faults " << faults;
    }
}

template <class Definition, class T, class L> void checkForm(const Form& form, Call<T> call)
{
    checkValues<Definition, T, L>(form, call);
    checkStatuses<T>(form, Definition::template order<T, L>(form.constant), form.constant && L::stride == 1,
                     call);
}

// Constants as a function takes them.
template <class L, class T> auto constant(const T* a)
{
    if constexpr (L::stride == 1)
        return *a;
    else
        return a;
}

} // namespace tzo::test

// One case for each function of a list.
#define TZO_CHECK(name, T, layout, constant, inPlace, scaled, ...)                                           \
    tzo::test::checkForm<Definition, T, tzo::layout>(                                                        \
        {#name, constant, inPlace, scaled},                                                                  \
        []([[maybe_unused]] const T* a, [[maybe_unused]] int aStep, [[maybe_unused]] const T* b,             \
           [[maybe_unused]] int bStep, T* dst, int dstStep, TzoExtent size,                                  \
           [[maybe_unused]] int factor) { return name(__VA_ARGS__); });
#define TZO_PAIR_R(name, T, layout)                                                                          \
    TZO_CHECK(name, T, layout, false, false, false, a, aStep, b, bStep, dst, dstStep, size)
#define TZO_PAIR_RSfs(name, T, layout)                                                                       \
    TZO_CHECK(name, T, layout, false, false, true, a, aStep, b, bStep, dst, dstStep, size, factor)
#define TZO_PAIR_IR(name, T, layout)                                                                         \
    TZO_CHECK(name, T, layout, false, true, false, a, aStep, dst, dstStep, size)
#define TZO_PAIR_IRSfs(name, T, layout)                                                                      \
    TZO_CHECK(name, T, layout, false, true, true, a, aStep, dst, dstStep, size, factor)
#define TZO_FIRST(layout) tzo::test::constant<tzo::layout>(a)
#define TZO_CONST_R(name, T, layout)                                                                         \
    TZO_CHECK(name, T, layout, true, false, false, b, bStep, TZO_FIRST(layout), dst, dstStep, size)
#define TZO_CONST_RSfs(name, T, layout)                                                                      \
    TZO_CHECK(name, T, layout, true, false, true, b, bStep, TZO_FIRST(layout), dst, dstStep, size, factor)
#define TZO_CONST_IR(name, T, layout)                                                                        \
    TZO_CHECK(name, T, layout, true, true, false, TZO_FIRST(layout), dst, dstStep, size)
#define TZO_CONST_IRSfs(name, T, layout)                                                                     \
    TZO_CHECK(name, T, layout, true, true, true, TZO_FIRST(layout), dst, dstStep, size, factor)

// Checks functions of two images, of an image and constants, or of one image against their definition: for
// every layout, size, alignment and scale factor, and for every combination of faults in the arguments.
//
//     struct Definition : tzo::test::UsualOrder {
//         template <class T> static auto exact(auto a, auto b) { return a + b; } // constants are a
//     };
//
// A definition may instead fill in all results itself, and give the status: `expect<T, L>`, as below.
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

// Every form as one: in place, dst is b as well; constants are at a; functions of one image read b.
enum class First { Image, Constants, Nothing };
// `inPlace` and `scaled` have to agree with the arguments that the macro passes on, since they
// decide what is expected and which faults are tried.
struct Form {
    const char* name;
    First first;
    bool inPlace, scaled;
};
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
    // Clamping keeps the negation of INT32_MIN from overflowing. It changes no result, as 2^1000
    // already takes any nonzero 64-bit integer out of range and 2^-1000 takes it to almost 0.
    const long double value = std::ldexp(exact, -std::clamp(factor, -1000, 1000));
    // The two differ only for exact halves: 5 with factor 1 is 2.5, which std::round makes 3 and
    // std::nearbyint, in the default mode, makes 2.
    const long double rounded = halvesAway ? std::round(value) : std::nearbyint(value);
    const long double smallest = std::numeric_limits<P>::min(), largest = std::numeric_limits<P>::max();
    // The limits are applied before the cast, because converting an out-of-range value to an
    // integer is undefined.
    return static_cast<P>(std::min(std::max(rounded, smallest), largest));
}
// Splits complex values and scales their parts separately. Floating-point types ignore the factor
// and the rounding rule.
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
inline constexpr TzoExtent sizes[] = {{1, 1}, {6, 5}, {7, 4}, {33, 2}, {100, 2}};
inline constexpr int scaleFactors[] = {0,  1,  2,   7,   8,   9,     10,        16,       17,
                                       30, 31, 32,  33,  63,  64,    65,        1000,     -1,
                                       -7, -8, -15, -16, -31, -1000, INT32_MIN, INT32_MAX};

// Fills `result` with what the call has to write and returns the status it has to give. `result`
// comes in with the old contents of the destination.
template <class Definition, class T, class L>
TzoResultCode expect(const Form& form, const Canvas<T>& a, const Canvas<T>& b, int factor, Canvas<T>& result)
{
    // Decided at compile time: a definition with its own `expect` replaces the computation per
    // channel, and then needs no `exact`.
    if constexpr (requires { Definition::template expect<T, L>(form.first, a, b, factor, result); })
        return Definition::template expect<T, L>(form.first, a, b, factor, result);
    else {
        // Constants for several channels of Tzo32sc are the one case in which halves are rounded
        // away from zero.
        const bool halvesAway =
            form.first == First::Constants && std::is_same_v<T, Tzo32sc> && L::channels > 1;
        result.fill([&](int x, int y, int c) {
            // Channels beyond the used ones keep their old value.
            if (c >= L::used) return result.get(x, y, c);
            const auto exact =
                Definition::template exact<T>(exactly(a.get(x, y, c)), exactly(b.get(x, y, c)));
            return scaled<T>(exact, factor, halvesAway);
        });
        return StatusOk;
    }
}

// Runs every size, placement and factor that the form supports and compares the whole image.
// `order` is needed only to learn whether the function checks steps.
template <class Definition, class T, class L>
void checkValues(const Form& form, const std::string& order, Call<T> call)
{
    unsigned seed = 1;
    for (const TzoExtent size : sizes)
        for (const Placement placement : placements) {
            // An S in the order means that the function checks its steps.
            if (placement.bottomUp && order.find('S') != order.npos) continue; // refused
            for (const int factor : scaleFactors) {
                // Forms without a scale factor run once, with 0, which leaves the exact value as
                // it is.
                if (factor != 0 && !form.scaled) continue;
                Canvas<T> a(size, L::channels, otherIfEven(size.height, placement)),
                    b(size, L::channels, otherIfEven(size.width, placement)),
                    dst(size, L::channels, placement);
                // Each canvas gets its own seed, so a function that mixes up its operands is
                // noticed.
                for (auto* canvas : {&a, &b, &dst}) canvas->fill(RandomValues<T>(seed++));
                // Repeats the first pixel everywhere. The call finds the constants at a.data(),
                // while the definition can read them at any position. Pixel (0, 0) is rewritten
                // with its own values, so the order of filling does not matter.
                if (form.first == First::Constants) a.fill([&](int, int, int c) { return a.get(0, 0, c); });
                // An in-place call overwrites b, so its operand is copied first; the definition
                // reads the copy.
                const Canvas<T> second = b;
                Canvas<T>& result = form.inPlace ? b : dst;
                Canvas<T> expected = result;
                // Has to come before the call, while the operands and the old destination are
                // intact.
                const auto status = expect<Definition, T, L>(form, a, second, factor, expected);
                ASSERT_EQ(status, call(a.data(), a.step(), second.data(), second.step(), result.data(),
                                       result.step(), size, factor));
                ASSERT_TRUE(result == expected)
                    << form.name << " " << size.width << " x " << size.height << ", scale factor " << factor
                    << ", offset " << placement.offset << ", steps " << a.step() << ", " << b.step() << ", "
                    << dst.step();
            }
        }
}

// The order of the checks: N null pointers, w the width, Z both sizes, S steps, V a divisor of 0.
struct UsualOrder {
    // Builds the letters that checkStatuses follows. Three-channel images give "ZNZ" for Tzo16u
    // and "wNZ" for other types that are not complex; one channel gives "NZ", or "NZS" if complex.
    template <class T, class L> static std::string order(First first)
    {
        const bool sizeFirst = first == First::Image && L::channels > 1 && !L::keepsAlpha;
        // With "wNZ" a width of 0 wins over a null pointer, but a bad height does not.
        const char* const before = !sizeFirst ? "" : std::is_same_v<T, Tzo16u> ? "Z" : "w";
        return std::string(before) + (isComplex<T> ? "NZS" : "NZ");
    }
};

// An alternative to UsualOrder for functions that check steps before sizes, or sizes before
// pointers.
struct StepsFirst {
    template <class, class L> static std::string order(First first)
    {
        return first != First::Constants && L::channels > 1 && !L::keepsAlpha ? "ZNS" : "NSZ";
    }
};

// Every combination of faults: the first in this order decides.
template <class T>
void checkStatuses(const Form& form, const std::string& order, bool hasPointer, Call<T> call)
{
    // `a` stays zero because it is the divisor that V is about; the other two get nonzero bytes.
    // Four elements hold one pixel of any layout with up to four channels.
    T a[4] = {}, b[4], dst[4];
    std::memset(b, 1, sizeof(b));
    std::memset(dst, 1, sizeof(dst));
    enum {
        FirstNull = 1,
        SecondNull = 2,
        DstNull = 4,
        NoWidth = 8,
        NoHeight = 16,
        SourceStep = 32,
        DstStep = 64
    };
    // Faults that the form cannot have: no pointer to constants passed by value, no second image
    // in place, and no source step where the destination is the only image.
    const int absent = (hasPointer ? 0 : FirstNull) | (form.inPlace ? SecondNull : 0) |
                       (form.inPlace && form.first != First::Image ? SourceStep : 0);
    // Each of the seven faults is one bit, so counting to 127 visits every combination.
    for (int faults = 0; faults < 128; ++faults) {
        if (faults & absent) continue;
        TzoResultCode expected = StatusOk;
        // Walks through the checks as the function makes them and stops at the first that fails.
        // Without a fault the result stays StatusOk.
        for (const char check : order) {
            if (check == 'N' && faults & (FirstNull | SecondNull | DstNull)) expected = StatusNullPointer;
            if (check == 'w' && faults & NoWidth) expected = StatusBadSize;
            if (check == 'Z' && faults & (NoWidth | NoHeight)) expected = StatusBadSize;
            if (check == 'S' && faults & (SourceStep | DstStep)) expected = StatusBadStep;
            // Reached only when no earlier check failed. The zeros in `a` then give an error for
            // constants and a mere warning for images.
            if (check == 'V')
                expected = form.first == First::Constants ? StatusDivisorConstZero : WarningDivideByZero;
            if (expected) break;
        }
        const int sourceStep = faults & SourceStep ? 0 : sizeof(a),
                  dstStep = faults & DstStep ? 0 : sizeof(a);
        // The width becomes 0 and the height negative, so both kinds of bad size occur.
        const TzoExtent size{faults & NoWidth ? 0 : 1, faults & NoHeight ? -1 : 1};
        EXPECT_EQ(expected,
                  call(faults & FirstNull ? nullptr : a, sourceStep, faults & SecondNull ? nullptr : b,
                       sourceStep, faults & DstNull ? nullptr : dst, dstStep, size, 0))
            << form.name << ", faults " << faults;
    }
}

template <class Definition, class T, class L> void checkForm(const Form& form, Call<T> call)
{
    const std::string order = Definition::template order<T, L>(form.first);
    checkValues<Definition, T, L>(form, order, call);
    // A constant for a single channel is passed by value and one-image forms ignore `a`; neither
    // has a first pointer that could be null.
    const bool hasPointer = form.first == First::Image || (form.first == First::Constants && L::channels > 1);
    checkStatuses<T>(form, order, hasPointer, call);
}

// Constants as a function takes them.
template <class L, class T> auto constant(const T* a)
{
    if constexpr (L::channels == 1) {
        T value;
        // Copying bytes works at whatever address the placement gives, aligned or not.
        std::memcpy(&value, a, sizeof(T));
        return value;
    } else
        return a;
}

} // namespace tzo::test

// One case for each function of a list.
#define TZO_CHECK(name, T, layout, first, inPlace, scaled, ...)                                              \
    tzo::test::checkForm<Definition, T, tzo::layout>(                                                        \
        {#name, tzo::test::First::first, inPlace, scaled},                                                   \
        []([[maybe_unused]] const T* a, [[maybe_unused]] int aStep, [[maybe_unused]] const T* b,             \
           [[maybe_unused]] int bStep, T* dst, int dstStep, TzoExtent size,                                  \
           [[maybe_unused]] int factor) { return name(__VA_ARGS__); });
#define TZO_BINARY_R(name, T, layout)                                                                        \
    TZO_CHECK(name, T, layout, Image, false, false, a, aStep, b, bStep, dst, dstStep, size)
#define TZO_BINARY_RSfs(name, T, layout)                                                                     \
    TZO_CHECK(name, T, layout, Image, false, true, a, aStep, b, bStep, dst, dstStep, size, factor)
// The second operand is left out: the function reads it from dst, which is b in checkValues.
#define TZO_BINARY_IR(name, T, layout)                                                                       \
    TZO_CHECK(name, T, layout, Image, true, false, a, aStep, dst, dstStep, size)
#define TZO_BINARY_IRSfs(name, T, layout)                                                                    \
    TZO_CHECK(name, T, layout, Image, true, true, a, aStep, dst, dstStep, size, factor)
#define TZO_FIRST(layout) tzo::test::constant<tzo::layout>(a)
// The image comes before the constants here, although the definition sees the constants as its
// first operand.
#define TZO_CONST_R(name, T, layout)                                                                         \
    TZO_CHECK(name, T, layout, Constants, false, false, b, bStep, TZO_FIRST(layout), dst, dstStep, size)
#define TZO_CONST_RSfs(name, T, layout)                                                                      \
    TZO_CHECK(name, T, layout, Constants, false, true, b, bStep, TZO_FIRST(layout), dst, dstStep, size,      \
              factor)
#define TZO_CONST_IR(name, T, layout)                                                                        \
    TZO_CHECK(name, T, layout, Constants, true, false, TZO_FIRST(layout), dst, dstStep, size)
#define TZO_CONST_IRSfs(name, T, layout)                                                                     \
    TZO_CHECK(name, T, layout, Constants, true, true, TZO_FIRST(layout), dst, dstStep, size, factor)
// The only source is b, so a definition for one image has to use its second argument.
#define TZO_UNARY_R(name, T, layout)                                                                         \
    TZO_CHECK(name, T, layout, Nothing, false, false, b, bStep, dst, dstStep, size)
#define TZO_UNARY_RSfs(name, T, layout)                                                                      \
    TZO_CHECK(name, T, layout, Nothing, false, true, b, bStep, dst, dstStep, size, factor)
#define TZO_UNARY_IR(name, T, layout) TZO_CHECK(name, T, layout, Nothing, true, false, dst, dstStep, size)
#define TZO_UNARY_IRSfs(name, T, layout)                                                                     \
    TZO_CHECK(name, T, layout, Nothing, true, true, dst, dstStep, size, factor)

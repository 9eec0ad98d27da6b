/*
 * Works out alpha compositing and premultiplication one channel at a time from plain formulas and
 * compares that with what the library writes. The included lists go through the macros into
 * checkForm, which gets each function wrapped in a lambda of one common shape, together with a
 * functor for the expected value. checkForm fills random images, computes the wanted image before
 * the call, since an in-place call overwrites its source, and then tests which argument fault is
 * reported first. Separate tests cover extreme values, saturation, unread sources and the colour
 * key.
 */
#include "tzoi/alpha.h"

#include "frame/image.h"
#include "support/canvas.h"

#include <algorithm>
#include <array>
#include <gtest/gtest.h>
#include <string>

namespace {
using namespace tzo::test;

// The alpha that leaves a colour unchanged, and the divisor of every integer product: 255 for
// Tzo8u, 127 for Tzo8s.
template <class T> constexpr T opaque = std::is_floating_point_v<T> ? T(1) : std::numeric_limits<T>::max();

// Any value of an integer type; floats a little beyond 0 and 1, as filters that overshoot leave them.
template <class T> T alphaFrom(T value)
{
    // Maps -900 to 0 and 1100 to 1, so random values outside that span become alphas below 0 or
    // above 1.
    if constexpr (std::is_floating_point_v<T>)
        return (value + 900) / 2000;
    else
        return value;
}

// ---- Definitions ------------------------------------------------------------------------------------------

using Exact = __int128; // holds all products

// Gives a * b / opaque as a whole number. The direction of rounding for negative products depends
// on the type, and the expected values rely on it.
template <class T> Exact fraction(Exact a, Exact b)
{
    // digits leaves out the sign bit: 7 for Tzo8s, 8 for Tzo8u, 31 for Tzo32s.
    constexpr int bits = std::numeric_limits<T>::digits;
    const Exact x = a * b;
    // Divides by 2^bits - 1 with shifts. For Tzo8s, 127 * 127 = 16129 gives (16129 + 126 + 1) >> 7
    // = 127. A product of -1 gives (-1 - 1 + 1) >> 7 = -1, where a division would give 0.
    if (std::is_signed_v<T> && (bits < 31 || x >= 0)) return (x + (x >> bits) + 1) >> bits; // rounds down
    // Unsigned types and negative 32-bit products get here, and the division truncates towards
    // zero: 200 * 100 / 255 is 78 for Tzo8u.
    return x / opaque<T>;
}

// The integer definition; Tzo32f arguments pick the overload below instead, unless the template
// argument is written out. The result is a premultiplied colour for every operation, also where
// the inputs are plain.
template <class T> T colorOf(int operation, T s1, T a1, T s2, T a2)
{
    // Operations from TzoCompositePremultiplied on repeat the first ones, but take colours that
    // already contain their alpha, so p1 and p2 are then the colours themselves.
    const bool isPlain = operation < TzoCompositePremultiplied;
    const Exact m = opaque<T>, p1 = isPlain ? fraction<T>(s1, a1) : Exact{s1},
                p2 = isPlain ? fraction<T>(s2, a2) : Exact{s2};
    // Every product is rounded by itself before the sum, so merging products would change results.
    // Over with Tzo8u colours 200 and 50 and alphas 100 and 200: p1 = 78, p2 = 39, 39 * 155 / 255
    // = 23, and the sum is 101.
    const auto sum = [&]() -> Exact {
        switch (operation % TzoCompositePremultiplied) {
        case TzoCompositeOver:
            return p1 + fraction<T>(p2, m - a1);
        case TzoCompositeIn:
            return fraction<T>(p1, a2);
        case TzoCompositeOut:
            return fraction<T>(p1, m - a2);
        case TzoCompositeAtop:
            return fraction<T>(p1, a2) + fraction<T>(p2, m - a1);
        case TzoCompositeXor:
            return fraction<T>(p1, m - a2) + fraction<T>(p2, m - a1);
        default:
            return p1 + p2;
        }
    }();
    // Rounding and plain addition can both leave the range of T, so the sum is clamped while it is
    // still wide: 200 + 100 gives 255 for Tzo8u.
    return static_cast<T>(std::clamp<Exact>(sum, std::numeric_limits<T>::min(), m));
}
// Products of floats are single precision, all else is double.
Tzo32f colorOf(int operation, Tzo32f s1, Tzo32f a1, Tzo32f s2, Tzo32f a2)
{
    const bool isPlain = operation < TzoCompositePremultiplied;
    // The factors are multiplied from left to right in single precision; another grouping could
    // change the last bit.
    const Tzo32f in = isPlain ? a1 * a2 * s1 : a2 * s1;
    // The alpha is widened before the subtraction. In single precision 1 - 1e-9F would round to 1,
    // while in double the difference survives until the final cast. The products a1 * s1 and a2 *
    // s2 are rounded to float first and widened afterwards.
    const Tzo64f p1 = isPlain ? a1 * s1 : s1, p2 = isPlain ? a2 * s2 : s2, rest1 = 1 - Tzo64f{a1},
                 rest2 = 1 - Tzo64f{a2};
    switch (operation % TzoCompositePremultiplied) {
    case TzoCompositeOver:
        // Nothing is clamped here, unlike in the integer definition, so alphas beyond 0 and 1 give
        // results beyond them too.
        return static_cast<Tzo32f>(p1 + rest1 * p2);
    case TzoCompositeIn:
        return in;
    case TzoCompositeOut:
        return static_cast<Tzo32f>(rest2 * p1);
    case TzoCompositeAtop:
        return static_cast<Tzo32f>(in + rest1 * p2);
    case TzoCompositeXor:
        return static_cast<Tzo32f>(rest2 * p1 + rest1 * p2);
    default:
        return static_cast<Tzo32f>(p1 + p2);
    }
}
// Treats the alpha as a colour that is already premultiplied: the plain variant would multiply it
// by itself once more. Plain and premultiplied operations therefore give the same alpha.
template <class T> T alphaOf(int operation, T a1, T a2)
{
    const int plain = operation % TzoCompositePremultiplied;
    // Atop would add up to a2 without rounding, but the rounded products fall short: for Tzo8u
    // alphas of 100 and 100 they are 39 and 60, which makes 99. Hence a2 is taken directly.
    return plain == TzoCompositeAtop ? a2 : colorOf(plain + TzoCompositePremultiplied, a1, a1, a2, a2);
}

// ---- Every form as one ------------------------------------------------------------------------------------

constexpr TzoExtent sizes[] = {{1, 1}, {7, 3}, {33, 2}, {100, 2}};

// Four planes, of which interleaved images use the first for all channels.
template <class T> struct Source {
    // Planes that a form does not have stay null.
    const T* planes[4];
    int step;
    // Lets a function of interleaved images take the whole struct where it expects a pointer, so
    // that one lambda signature serves both kinds.
    operator const T*() const { return planes[0]; }
};
template <class T> struct Target {
    T* planes[4];
    int step;
    // The same conversion for the destination, which in-place forms also pass as their source.
    operator T*() const { return planes[0]; }
};

// One channel of a pixel, with its alpha if it has one.
template <class T> struct Value {
    // For images of alphas alone, the alpha is in `color` and `alpha` is zero.
    T color, alpha;
};

// `expected(operation, value1, value2, old, channel)` says what `call(src1, src2, dst, size, operation)`
// writes. Channels from `firstAlpha` on hold alphas.
template <class T, int channels, int planes = 1, int firstAlpha = 3>
void checkForm(const char* name, auto call, auto expected, int operations, bool inPlace = false)
{
    // Four channels in all mean that the last one holds an alpha, whether they are interleaved or
    // in planes.
    constexpr int all = channels * planes;
    unsigned seed = 1;
    for (const TzoExtent size : sizes)
        for (const Placement placement : placements)
            for (int operation = 0; operation < operations; ++operation) {
                using Image = std::vector<Canvas<T>>;
                // The placement of each source is derived from that of the destination and from
                // one dimension of the size, so the three images need not be placed alike.
                Image src1(planes, Canvas<T>(size, channels, otherIfEven(size.height, placement))),
                    src2(planes, Canvas<T>(size, channels, otherIfEven(size.width, placement))),
                    dst(planes, Canvas<T>(size, channels, placement));
                // One generator fills all three images in turn, so they differ, and the running
                // seed gives every case new but repeatable values.
                RandomValues<T> random(seed++);
                for (Image* image : {&src1, &src2, &dst})
                    for (int p = 0; p < planes; ++p)
                        (*image)[p].fill([&](int, int, int c) {
                            // Either p or c is 0 in the forms tested, so their sum is the channel
                            // number for interleaved and planar images alike.
                            return p + c < firstAlpha ? random() : alphaFrom<T>(random());
                        });
                // An in-place call reads its first operand from dst. The copy keeps that operand
                // for the computation of the wanted values.
                if (inPlace) src1 = dst;
                Image wanted = dst;
                for (int p = 0; p < planes; ++p)
                    wanted[p].fill([&](int x, int y, int c) {
                        const auto value = [&](const Image& image) {
                            // An interleaved image has its alpha in channel 3 of its only canvas,
                            // a planar one in channel 0 of its last canvas; this expression finds
                            // both.
                            const T alpha = all < 4 ? T{} : image.back().get(x, y, channels - 1);
                            return Value<T>{image[p].get(x, y, c), alpha};
                        };
                        // The old destination value goes along for layouts whose last channel has
                        // to stay as it was.
                        return expected(operation, value(src1), value(src2), dst[p].get(x, y, c), p + c);
                    });

                // One step serves all planes, since they are made with the same size, channel
                // count and placement.
                const auto source = [](const Image& image) {
                    Source<T> source{{}, image[0].step()};
                    for (int p = 0; p < planes; ++p) source.planes[p] = image[p].data();
                    return source;
                };
                Target<T> target{{}, dst[0].step()};
                for (int p = 0; p < planes; ++p) target.planes[p] = dst[p].data();
                // A failed assertion leaves checkForm at once, so the remaining sizes and
                // operations of this function are not run.
                ASSERT_EQ(StatusOk, call(source(inPlace ? dst : src1), source(src2), target, size, operation))
                    << name;
                ASSERT_TRUE(dst == wanted) << name << " " << size.width << " x " << size.height
                                           << ", operation " << operation << ", offset " << placement.offset;
            }

    // Pointers, then sizes, then the operation.
    T memory[4] = {};
    // The calls below fail on purpose in several ways at once, and the status tells which check
    // comes first. The pointers are valid unless a case replaces one.
    const Source<T> src{{memory, memory, memory, memory}, 0};
    const Target<T> dst{{memory, memory, memory, memory}, 0};
    for (int p = 0; p < planes; ++p) {
        // Takes the planes from last to first and removes one at a time, so a function that looks
        // only at its first pointer fails.
        const int plane = planes - 1 - p;
        Source<T> noSource = src;
        Target<T> noTarget = dst;
        noSource.planes[plane] = nullptr;
        noTarget.planes[plane] = nullptr;
        // The width of 0 and the operation of -1 are faults too, but the missing pointer has to
        // win.
        EXPECT_EQ(StatusNullPointer, call(src, src, noTarget, {0, 1}, -1)) << name;
        // In-place lambdas ignore `a`, so a null source would never reach the function.
        if (!inPlace) {
            EXPECT_EQ(StatusNullPointer, call(noSource, src, dst, {0, 1}, -1)) << name;
        }
        // A form with a single operation is a premultiplication, which has no second image.
        if (operations > 1) {
            EXPECT_EQ(StatusNullPointer, call(src, noSource, dst, {0, 1}, -1)) << name;
        }
    }
    // Now the pointers are valid and the operation is still wrong, so the size has to be reported.
    EXPECT_EQ(StatusBadSize, call(src, src, dst, {0, 1}, -1)) << name;
    EXPECT_EQ(StatusBadSize, call(src, src, dst, {1, 0}, -1)) << name;
    if (operations == 1) return;
    // The two values just outside the accepted range, 0 to operations - 1.
    for (const int operation : {-1, operations})
        EXPECT_EQ(StatusBadAlphaType, call(src, src, dst, {1, 1}, operation)) << name;
}

// Expected values where each pixel brings its own alpha: channels 0 to 2 are composed as colours,
// and channel 3 follows the rule for alphas.
template <class T> struct OwnAlphas {
    T operator()(int operation, Value<T> a, Value<T> b, T, int channel) const
    {
        return channel < 3 ? colorOf(operation, a.color, a.alpha, b.color, b.alpha)
                           : alphaOf(operation, a.alpha, b.alpha);
    }
};
// Expected values where one alpha holds for a whole image. Channels from `channels` on keep what
// the destination held.
template <class T> struct GivenAlphas {
    T alpha1, alpha2;
    int channels; // that are colours
    T operator()(int operation, Value<T> a, Value<T> b, T old, int channel) const
    {
        return channel < channels ? colorOf(operation, a.color, alpha1, b.color, alpha2) : old;
    }
};
// Pairs for the two images: opaque, partly transparent, and fully transparent. The negative value
// in the last pair stays negative in signed and floating-point types, but wraps in unsigned ones:
// -255 / 9 = -28 becomes 228 for Tzo8u.
template <class T>
const std::array<std::array<T, 2>, 5> givenAlphas{{{opaque<T>, opaque<T>},
                                                   {T(opaque<T> / 3), opaque<T>},
                                                   {T(opaque<T> / 2), T(opaque<T> / 5)},
                                                   {0, 0},
                                                   {T(-opaque<T> / 9), T(opaque<T> / 2)}}};

// Premultiplication by the alpha of the pixel, which is itself copied unchanged.
template <class T> struct ByOwnAlpha {
    T operator()(int, Value<T> a, Value<T>, T, int channel) const
    {
        return channel < 3 ? static_cast<T>(fraction<T>(a.color, a.alpha)) : a.alpha;
    }
};
// Premultiplication by a constant. The channel after the colours receives that constant, whereas
// GivenAlphas leaves it alone. For Tzo8u, a colour of 200 with alpha 85 becomes 17000 / 255 = 66.
template <class T> struct ByGivenAlpha {
    T alpha;
    int channels;
    T operator()(int, Value<T> a, Value<T>, T, int channel) const
    {
        return channel < channels ? static_cast<T>(fraction<T>(a.color, alpha)) : alpha;
    }
};

using tzo::AC4, tzo::C1, tzo::C3, tzo::C4;
using AC1 = tzo::Layout<1, 0>; // no colours

} // namespace

// ---- Cases ------------------------------------------------------------------------------------------------

#define TZO_CALL_WITH(T, ...)                                                                                \
    [=]([[maybe_unused]] Source<T> a, [[maybe_unused]] Source<T> b, Target<T> dst, TzoExtent size,           \
        [[maybe_unused]] TzoCompositeOp operation) { return __VA_ARGS__; }

// A layout without colours has one channel, which holds the alpha, so `color` is passed to
// alphaOf. The 12 operations are six plain ones and their premultiplied counterparts.
#define TZO_ALPHA_COMP(name, T, layout)                                                                      \
    checkForm<T, layout::channels, 1, layout::used>(                                                         \
        #name, TZO_CALL_WITH(T, name(a, a.step, b, b.step, dst, dst.step, size, operation)),                 \
        [](int operation, Value<T> a, Value<T> b, T old, int channel) {                                      \
            if (layout::used == 0) return alphaOf(operation, a.color, b.color);                              \
            return OwnAlphas<T>{}(operation, a, b, old, channel);                                            \
        },                                                                                                   \
        12);
// Runs each function twice, the second time with the same planes as first source and destination.
#define TZO_ALPHA_COMP_AP4(name, T)                                                                          \
    for (const bool inPlace : {false, true})                                                                 \
        checkForm<T, 1, 4>(#name,                                                                            \
                           TZO_CALL_WITH(T, name(a.planes, a.step, b.planes, b.step, dst.planes, dst.step,   \
                                                 size, operation)),                                          \
                           OwnAlphas<T>{}, 12, inPlace);
TEST(AlphaComp, EveryForm)
{
#include "arith/alpha/alphacomp.inc"
}

// Repeats the whole check for each pair of alphas. The lambda captures the pair by value and puts
// each alpha after the step of its image.
#define TZO_ALPHA_COMP_C(name, T, layout)                                                                    \
    for (const auto [alpha1, alpha2] : givenAlphas<T>)                                                       \
        checkForm<T, layout::channels>(                                                                      \
            #name,                                                                                           \
            TZO_CALL_WITH(T, name(a, a.step, alpha1, b, b.step, alpha2, dst, dst.step, size, operation)),    \
            GivenAlphas<T>{alpha1, alpha2, layout::used}, 12);
// Only the first three planes are colours; the fourth has to keep its old contents.
#define TZO_ALPHA_COMP_C_AP4(name, T)                                                                        \
    for (const auto [alpha1, alpha2] : givenAlphas<T>)                                                       \
        checkForm<T, 1, 4>(#name,                                                                            \
                           TZO_CALL_WITH(T, name(a.planes, a.step, alpha1, b.planes, b.step, alpha2,         \
                                                 dst.planes, dst.step, size, operation)),                    \
                           GivenAlphas<T>{alpha1, alpha2, 3}, 12);
TEST(AlphaCompC, EveryForm)
{
#include "arith/alpha/alphacompc.inc"
}

// Operations that have no use for the second image do not read it.
TEST(AlphaCompC, InAndOutOnlyNeedTheFirstImage)
{
    // In multiplies by the second alpha only: 200 * 128 / 255 = 100 and 100 * 128 / 255 = 50, both
    // rounded down.
    const Tzo8u src[] = {200, 100};
    // An address that is not null, since null is refused before the operation is looked at, but
    // that cannot be read.
    const auto* const nowhere = reinterpret_cast<const Tzo8u*>(8);
    Tzo8u dst[2];
    EXPECT_EQ(StatusOk, tzoiAlphaCompC_8u_C1R(src, 2, 255, nowhere, 2, 128, dst, 2, {2, 1}, TzoCompositeIn));
    EXPECT_EQ(100, dst[0]);
    EXPECT_EQ(50, dst[1]);
}

// Every combination of the values at the ends of the range, where products outgrow their lanes.
TEST(AlphaCompC, ExtremeColorsAndAlphas)
{
    // The first parameter only serves to deduce T.
    const auto check = []<class T>(T, auto compose) {
        using Limits = std::numeric_limits<T>;
        std::vector<T> extremes{Limits::lowest(), T(Limits::lowest() + 1), -1, 0, 1, T(opaque<T> / 2),
                                opaque<T>};
        // Infinities replace the integer limits here, together with -2, which lies outside the
        // usual range of alphas.
        if constexpr (Limits::has_infinity)
            extremes = {-Limits::infinity(), -2, 0, 0.5F, 1, Limits::infinity()};
        std::vector<T> src1, src2;
        // Lists every pair once: 7 integer values make 49 pixels, 6 floats make 36.
        for (const T first : extremes)
            for (const T second : extremes) src1.push_back(first), src2.push_back(second);
        const int count = static_cast<int>(src1.size());
        std::vector<T> dst(count);
        for (int operation = 0; operation < 12; ++operation)
            for (int alphas = 0; alphas < count; ++alphas) {
                // The same pairs serve as alphas, so each operation meets all 49 * 49 combinations
                // for integers.
                const T a1 = src1[alphas], a2 = src2[alphas];
                // There is a single row, so steps of 0 do not matter.
                compose(src1.data(), 0, a1, src2.data(), 0, a2, dst.data(), 0, TzoExtent{count, 1},
                        operation);
                for (int i = 0; i < count; ++i) {
                    const T expected = colorOf(operation, src1[i], a1, src2[i], a2);
                    // Infinity times 0 is NaN, which differs even from itself, so two NaNs count
                    // as a match. The unary plus in the message prints 8-bit values as numbers
                    // instead of characters.
                    ASSERT_TRUE(expected == dst[i] || (expected != expected && dst[i] != dst[i]))
                        << "operation " << operation << " of " << +src1[i] << ", " << +a1 << " and "
                        << +src2[i] << ", " << +a2 << " is " << +dst[i];
                }
            }
    };
    check(Tzo8s{}, tzoiAlphaCompC_8s_C1R);
    check(Tzo16s{}, tzoiAlphaCompC_16s_C1R);
    check(Tzo32s{}, tzoiAlphaCompC_32s_C1R);
    check(Tzo32f{}, tzoiAlphaCompC_32f_C1R);
}

// The darkest colour over itself stays dark, although each of the two products is rounded down.
TEST(AlphaCompC, SumsAreSaturated)
{
    const Tzo16s darkest = INT16_MIN;
    Tzo16s dst = 0;
    // The products are -16385 and -16384. Their sum of -32769 is one below the range and would
    // wrap to 32767 without saturation.
    tzoiAlphaCompC_16s_C1R(&darkest, 2, 16384, &darkest, 2, 32767, &dst, 2, {1, 1}, TzoCompositeOver);
    EXPECT_EQ(INT16_MIN, dst);
}

// Where all four channels of the first image equal the key, the second image shows through
// unchanged; elsewhere the two are composed with the constant alphas.
TEST(AlphaCompColorKey, OnlyWholePixelsCount)
{
    static constexpr Tzo8u key[] = {0, 255, 3, 7};
    // Random colours meet the key rarely: here the sources have few.
    const auto pixels = [](unsigned seed) {
        Canvas<Tzo8u> image({100, 3}, 4, {1, 5});
        RandomValues<Tzo8u> random(seed);
        // About three channels in four take the value of the key, so whole matches, partial
        // matches and misses all occur.
        return image.fill([&](int, int, int c) { return random() % 4 ? key[c] : random(); });
    };
    const Canvas<Tzo8u> src1 = pixels(1), src2 = pixels(2), old = pixels(3);
    for (int operation = 0; operation < 6; ++operation) {
        Canvas<Tzo8u> dst = old, wanted = old;
        wanted.fill([&](int x, int y, int c) {
            bool isKey = true;
            // The fourth channel takes part in the comparison although it is never written.
            for (int i = 0; i < 4; ++i) isKey = isKey && src1.get(x, y, i) == key[i];
            // The destination keeps its fourth channel, even where the key matches.
            if (c == 3) return old.get(x, y, c);
            return isKey ? src2.get(x, y, c)
                         : colorOf<Tzo8u>(operation, src1.get(x, y, c), 100, src2.get(x, y, c), 200);
        });
        const auto status =
            tzoiAlphaCompColorKey_8u_AC4R(src1.data(), src1.step(), 100, src2.data(), src2.step(), 200,
                                          dst.data(), dst.step(), {100, 3}, key, operation);
        ASSERT_EQ(StatusOk, status);
        ASSERT_TRUE(dst == wanted) << operation;
    }

    Tzo8u pixel[4] = {};
    // The parameter `key` hides the array of the test, which lets a case pass null.
    const auto call = [&](const Tzo8u* src, const Tzo8u* key, int width, int operation) {
        return tzoiAlphaCompColorKey_8u_AC4R(src, 4, 1, pixel, 4, 1, pixel, 4, {width, 1}, key, operation);
    };
    // Faults are combined again: pointers come before the size, and the size before the operation.
    EXPECT_EQ(StatusNullPointer, call(nullptr, key, 0, -1));
    EXPECT_EQ(StatusNullPointer, call(pixel, nullptr, 0, -1));
    EXPECT_EQ(StatusBadSize, call(pixel, key, 0, -1));
    // Operation 6 is accepted by the other compositing functions, but only the six plain ones are
    // valid here.
    EXPECT_EQ(StatusBadAlphaType, call(pixel, key, 1, 6));
    EXPECT_EQ(StatusBadAlphaType, call(pixel, key, 1, -1));
}

// The layout is not used: these images have four channels, the last of which is the alpha.
#define TZO_UNARY_R(name, T, layout)                                                                         \
    checkForm<T, 4>(#name, TZO_CALL_WITH(T, name(a, a.step, dst, dst.step, size)), ByOwnAlpha<T>{}, 1);
// Only the destination is passed, so checkForm has to be told that it is the source as well.
#define TZO_UNARY_IR(name, T, layout)                                                                        \
    checkForm<T, 4>(#name, TZO_CALL_WITH(T, name(dst, dst.step, size)), ByOwnAlpha<T>{}, 1, true);
// Four planes of one channel, so the alpha comes from the last plane.
#define TZO_PREMUL_AP4_R(name, T)                                                                            \
    checkForm<T, 1, 4>(#name, TZO_CALL_WITH(T, name(a.planes, a.step, dst.planes, dst.step, size)),          \
                       ByOwnAlpha<T>{}, 1);
#define TZO_PREMUL_AP4_IR(name, T)                                                                           \
    checkForm<T, 1, 4>(#name, TZO_CALL_WITH(T, name(dst.planes, dst.step, size)), ByOwnAlpha<T>{}, 1, true);
TEST(AlphaPremul, EveryForm)
{
#include "arith/alpha/alphapremul.inc"
}

// Premultiplication needs one alpha, so the second of each pair goes unused.
#define TZO_PREMUL_C_R(name, T, layout)                                                                      \
    for (const auto [alpha, unused] : givenAlphas<T>)                                                        \
        checkForm<T, layout::channels>(#name, TZO_CALL_WITH(T, name(a, a.step, alpha, dst, dst.step, size)), \
                                       ByGivenAlpha<T>{alpha, layout::used}, 1);
// In-place functions take the alpha first, before the image.
#define TZO_PREMUL_C_IR(name, T, layout)                                                                     \
    for (const auto [alpha, unused] : givenAlphas<T>)                                                        \
        checkForm<T, layout::channels>(#name, TZO_CALL_WITH(T, name(alpha, dst, dst.step, size)),            \
                                       ByGivenAlpha<T>{alpha, layout::used}, 1, true);
// The fourth plane is expected to be filled with the constant alpha.
#define TZO_PREMUL_C_AP4_R(name, T)                                                                          \
    for (const auto [alpha, unused] : givenAlphas<T>)                                                        \
        checkForm<T, 1, 4>(#name,                                                                            \
                           TZO_CALL_WITH(T, name(a.planes, a.step, alpha, dst.planes, dst.step, size)),      \
                           ByGivenAlpha<T>{alpha, 3}, 1);
#define TZO_PREMUL_C_AP4_IR(name, T)                                                                         \
    for (const auto [alpha, unused] : givenAlphas<T>)                                                        \
        checkForm<T, 1, 4>(#name, TZO_CALL_WITH(T, name(alpha, dst.planes, dst.step, size)),                 \
                           ByGivenAlpha<T>{alpha, 3}, 1, true);
TEST(AlphaPremulC, EveryForm)
{
#include "arith/alpha/alphapremulc.inc"
}

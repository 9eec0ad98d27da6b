/*
 * Checks magnitudes and phases of packed spectra by way of the functions that take complex pixels.
 * For each channel, check unfolds the packed values into a full complex image, using the conjugate
 * symmetry of a real signal's spectrum, runs the complex function on it and expects identical
 * pixels. The macros near the end feed it from the included lists, taking the complex function
 * from the name wholeFunction in the surrounding test. Scale factors pass unchanged through both
 * calls.
 */
#include "tzoi/elementary.h"
#include "tzoi/spectrum.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/core.h"

namespace {

using tzo::test::Canvas, tzo::test::Placement, tzo::test::RandomValues;

// Each channel gives what the function of complex values makes of its full spectrum.
template <class T, class FromPacked, class FromWhole, class... Factor>
void check(const char* name, int channels, FromPacked fromPacked, FromWhole fromWhole, Factor... factor)
{
    // The factor pack is empty for 32f and holds one scale factor for integers, so that one
    // template serves both signatures.
    SCOPED_TRACE(name);
    using C = std::conditional_t<std::is_same_v<T, Tzo16s>, Tzo16sc,
                                 std::conditional_t<std::is_same_v<T, Tzo32s>, Tzo32sc, Tzo32fc>>;
    for (const TzoExtent size : {TzoExtent{1, 1}, {2, 1}, {1, 4}, {3, 3}, {4, 4}, {17, 6}, {16, 9}})
        for (const Placement placement : {Placement{}, Placement{1, 5}}) {
            Canvas<T> packed(size, channels, otherIfEven(size.height, placement)),
                dst(size, channels, placement);
            // A mirrored pixel needs the negated imaginary part. For 16s, -(-32768) cast back
            // would be -32768 again, and the full spectrum would no longer be symmetric.
            packed.fill([random = RandomValues<T>(size.width)](int, int, int) mutable {
                const T value = random();
                return value == std::numeric_limits<T>::min() ? T{1} : value; // whose negative does not exist
            });
            ASSERT_EQ(StatusOk,
                      fromPacked(packed.data(), packed.step(), dst.data(), dst.step(), size, factor...));
            ASSERT_TRUE(dst.intact());
            for (int c = 0; c < channels; ++c) {
                const auto at = [&](int x, int y) { return packed.get(x, y, c); };
                // Y(v, u) is stored for frequencies up to a half; the others are conjugates.
                Canvas<C> whole(size, 1);
                whole.fill([&](int u, int v, int) -> C {
                    const auto isEdge = [](int i, int length) { return i == 0 || 2 * i == length; };
                    // Columns 0 and width / 2 are their own mirror images, so there the row
                    // decides which half is stored. Elsewhere the column decides.
                    const bool mirrored = isEdge(u, size.width) ? 2 * v > size.height : 2 * u > size.width;
                    // The remainder keeps frequency 0 at 0 instead of moving it to the length. In
                    // a 4 x 4 image, (3, 1) becomes (1, 3), read from columns 1 and 2 of row 3
                    // with the imaginary part negated.
                    if (mirrored) u = (size.width - u) % size.width, v = (size.height - v) % size.height;
                    const auto sign = [=](T value) { return mirrored ? static_cast<T>(-value) : value; };
                    if (!isEdge(u, size.width)) return {at(2 * u - 1, v), sign(at(2 * u, v))};
                    // The two edge columns are packed along y: column 0 for frequency 0, the last
                    // one for width / 2. Their own edge rows hold a single real value, so the
                    // imaginary part is 0.
                    const int x = u == 0 ? 0 : size.width - 1;
                    if (isEdge(v, size.height)) return {at(x, v == 0 ? 0 : size.height - 1), 0};
                    return {at(x, 2 * v - 1), sign(at(x, 2 * v))};
                });
                Canvas<T> expected(size, 1);
                ASSERT_EQ(StatusOk, fromWhole(whole.data(), whole.step(), expected.data(), expected.step(),
                                              size, factor...));
                expected.each([&](int x, int y, int) {
                    ASSERT_EQ(expected.get(x, y), dst.get(x, y, c))
                        << size.width << " x " << size.height << ": " << x << ", " << y;
                });
            }
        }

    T pixel{}, result{};
    const auto status = [&](const T* src, int srcStep, T* dst, int dstStep, TzoExtent size) {
        return fromPacked(src, srcStep, dst, dstStep, size, factor...);
    };
    // Each call has more than one wrong argument, which fixes the order of the checks: pointers,
    // then size, then steps.
    EXPECT_EQ(StatusNullPointer, status(nullptr, 0, &result, 0, {0, 1}));
    EXPECT_EQ(StatusNullPointer, status(&pixel, 0, nullptr, 0, {0, 1}));
    EXPECT_EQ(StatusBadSize, status(&pixel, 0, &result, 0, {1, 0}));
    EXPECT_EQ(StatusBadStep, status(&pixel, 4, &result, 0, {1, 1}));
    // A step of 16 bytes has room for one pixel of four 32-bit channels. Failing memory is
    // expected to show as StatusNullPointer.
    Canvas<T> one({1, 1}, channels);
    tzo::test::checkOutOfMemory([&] { return status(one.data(), 16, one.data(), 16, {1, 1}); },
                                StatusNullPointer);
}

// The functions of complex values, by their types
#define TZO_OVERLOAD(function)                                                                               \
    struct {                                                                                                 \
        auto operator()(const Tzo16sc* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent size,           \
                        int factor) const                                                                    \
        {                                                                                                    \
            return function##_16sc16s_C1RSfs(src, srcStep, dst, dstStep, size, factor);                      \
        }                                                                                                    \
        auto operator()(const Tzo32sc* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent size,           \
                        int factor) const                                                                    \
        {                                                                                                    \
            return function##_32sc32s_C1RSfs(src, srcStep, dst, dstStep, size, factor);                      \
        }                                                                                                    \
        auto operator()(const Tzo32fc* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent size) const     \
        {                                                                                                    \
            return function##_32fc32f_C1R(src, srcStep, dst, dstStep, size);                                 \
        }                                                                                                    \
    }
// An object can be passed to check as one argument, which a set of overloaded functions cannot.
// The pixel type and the presence of a factor then choose the overload.
const TZO_OVERLOAD(tzoiMagnitude) magnitude;
const TZO_OVERLOAD(tzoiPhase) phase;

} // namespace

#define TZO_UNARY_R(name, T, layout) check<T>(#name, tzo::layout::channels, name, wholeFunction);
// The factors cover no scaling and both signs.
#define TZO_UNARY_RSfs(name, T, layout)                                                                      \
    for (const int factor : {0, 3, -7}) check<T>(#name, tzo::layout::channels, name, wholeFunction, factor);
TEST(MagnitudePack, EveryForm)
{
    // The macros expand inside this body, so the name has to be declared before the list is
    // included.
    const auto& wholeFunction = magnitude;
#include "arith/spectrum/magnitudepack.inc"
}
TEST(PhasePack, EveryForm)
{
    const auto& wholeFunction = phase;
#include "arith/spectrum/phasepack.inc"
}

/*
 * Checks the functions that weight an image with a window, in place or from a source into a
 * destination. checkWindow takes the window and its shape as types and compares each pixel with
 * the formula in double precision; for 16-bit pixels it also compares a fingerprint of the exact
 * results. Macros expand an included list into one such check for each function, followed by calls
 * with wrong arguments. Both kinds of function go through the same callback on one canvas.
 */
#include "tzoi/window.h"

#include "support/bits.h"
#include "support/canvas.h"
#include "support/core.h"

#include <algorithm>
#include <cfenv>
#include <cmath>
#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

// How far pixel i lies from the middle: 1 at both ends of the line.
double fromMiddle(int i, int length) { return std::fabs(2.0 * i / (length - 1) - 1); }

// Each falls from 1 at distance 0 to its edge at distance 1.
struct Bartlett {
    // Corners of an elliptic window lie further out than 1, up to about 1.41, where the bare line
    // would turn negative.
    static double weight(double distance) { return std::max(0.0, 1 - distance); }
    static constexpr std::uint64_t bits[] = {0x22f4a26cefd02328, 0xb0dcf265b040243e};
};
struct Hamming {
    // From distance 1 on, the weight stays at 0.54 - 0.46 = 0.08; without the limit the cosine
    // would rise again towards the corners.
    static double weight(double distance) { return 0.54 + 0.46 * std::cos(M_PI * std::min(1.0, distance)); }
    static constexpr std::uint64_t bits[] = {0x3b39f95dccbba123, 0x2c2b8686d7b8cb81};
};

// The index of a shape selects its fingerprint in the bits of a window: 0 here, 1 for Elliptic.
struct Separable {
    static constexpr int index = 0;
    template <class Window> static double weight(int x, int y, TzoExtent size)
    {
        return Window::weight(fromMiddle(x, size.width)) * Window::weight(fromMiddle(y, size.height));
    }
};
struct Elliptic {
    static constexpr int index = 1;
    template <class Window> static double weight(int x, int y, TzoExtent size)
    {
        // The middle row or column of an odd size is measured as a line of its own, over length -
        // 1, and not by the formula for the other pixels, which divides by the length.
        if (size.height % 2 && y == size.height / 2) return Window::weight(fromMiddle(x, size.width));
        if (size.width % 2 && x == size.width / 2) return Window::weight(fromMiddle(y, size.height));
        // The border pixels lie on the ellipse: it touches the first row and column.
        x = std::min(x, size.width - 1 - x), y = std::min(y, size.height - 1 - y);
        // Both coordinates are mirrored into the first quarter. In a width of 20, columns 9 and 10
        // both become 9 and lie 0.1 from the middle, while column 0 lies at 1.
        return Window::weight(std::hypot(1 - 2.0 * x / size.width, 1 - 2.0 * y / size.height));
    }
};

// call(canvas) weights the pixels of a canvas.
template <class T, class Window, class Shape, class Call> void checkWindow(const char* name, Call call)
{
    SCOPED_TRACE(name);
    for (const TzoExtent size : {TzoExtent{3, 3}, {4, 5}, {41, 20}, {1000, 7}})
        for (const Placement placement : {placements[0], placements[1]}) {
            Canvas<T> image(size, 1, placement);
            image.fill(RandomValues<T>(1));
            // The call overwrites the image, so the unweighted pixels have to be kept for the
            // comparison.
            const Canvas<T> before = image;
            ASSERT_EQ(StatusOk, call(image));
            ASSERT_TRUE(image.intact());
            image.each([&](int x, int y, int) {
                const double exact = before.get(x, y) * Shape::template weight<Window>(x, y, size);
                // Rounding to an integer alone can take 0.5, which leaves 0.1 for the error of the
                // weights.
                ASSERT_NEAR(exact, image.get(x, y), std::is_integral_v<T> ? 0.6 : 2e-3) << x << ", " << y;
            });
        }

    if constexpr (std::is_same_v<T, Tzo16u>) {
        // One stream of numbers and one fingerprint run through all four sizes, so their order and
        // the order of the pixels are part of the expected value. Functions that share a window
        // and a shape must agree to the last bit.
        Numbers numbers;
        Fingerprint bits;
        for (const TzoExtent size : {TzoExtent{17, 4}, {60, 31}, {700, 5}, {1000, 3}}) {
            Canvas<T> image(size, 1);
            image.fill([&](int, int, int) { return numbers(); });
            call(image);
            image.each([&](int x, int y, int) { bits.add(image.get(x, y)); });
        }
        EXPECT_EQ(Window::bits[Shape::index], bits);
    }

    Canvas<T> image({5, 4}, 1);
    checkOutOfMemory([&] { return call(image); });
}

} // namespace

// In other modes, products round to one of their neighbours.
TEST(Window, EveryRoundingMode)
{
    for (const int mode : {FE_TOWARDZERO, FE_UPWARD, FE_DOWNWARD}) {
        Canvas<Tzo8u> image({8, 8}, 1);
        image.fill([](int, int, int) { return 200; });
        // The mode is changed for the call alone. It is restored before the status is asserted,
        // since a failing ASSERT leaves the test at once and would carry the mode into later ones.
        std::fesetround(mode);
        const auto status = tzoiWinHamming_8u_C1IR(image.data(), image.step(), image.extent());
        std::fesetround(FE_TONEAREST);
        ASSERT_EQ(StatusOk, status);
        image.each([&](int x, int y, int) {
            EXPECT_NEAR(200 * Elliptic::weight<Hamming>(x, y, image.extent()), image.get(x, y), 1.01)
                << x << ", " << y << ", mode " << mode;
        });
    }
}

TEST(Window, EveryForm)
{
// The callback works on one canvas, so its pixels are first copied into a separate source. The
// wrong calls show the order of the checks: null pointers before sizes, sizes before steps. Images
// need at least 3 pixels each way, and a step of 12 holds three pixels of up to four bytes.
#define TZO_WINDOW_R(name, T, window, shape)                                                                 \
    checkWindow<T, window, shape>(#name, [](Canvas<T>& image) {                                              \
        Canvas<T> src(image.extent(), 1, {1, 9});                                                            \
        src.fill([&](int x, int y, int) { return image.get(x, y); });                                        \
        return name(src.data(), src.step(), image.data(), image.step(), image.extent());                     \
    });                                                                                                      \
    {                                                                                                        \
        T pixels[9];                                                                                         \
        EXPECT_EQ(StatusNullPointer, name(nullptr, 0, pixels, 0, {0, 0}));                                   \
        EXPECT_EQ(StatusNullPointer, name(pixels, 0, nullptr, 0, {0, 0}));                                   \
        EXPECT_EQ(StatusBadSize, name(pixels, 0, pixels, 0, {2, 3}));                                        \
        EXPECT_EQ(StatusBadSize, name(pixels, 0, pixels, 0, {3, 2}));                                        \
        EXPECT_EQ(StatusBadStep, name(pixels, 0, pixels, 12, {3, 3}));                                       \
        EXPECT_EQ(StatusBadStep, name(pixels, 12, pixels, 0, {3, 3}));                                       \
    }
// The same order of checks, with just one image to get wrong.
#define TZO_WINDOW_IR(name, T, window, shape)                                                                \
    checkWindow<T, window, shape>(                                                                           \
        #name, [](Canvas<T>& image) { return name(image.data(), image.step(), image.extent()); });           \
    {                                                                                                        \
        T pixels[9];                                                                                         \
        EXPECT_EQ(StatusNullPointer, name(nullptr, 0, {0, 0}));                                              \
        EXPECT_EQ(StatusBadSize, name(pixels, 0, {2, 3}));                                                   \
        EXPECT_EQ(StatusBadStep, name(pixels, 0, {3, 3}));                                                   \
    }
#include "transform/window.inc"
}

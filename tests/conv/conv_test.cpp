#include "tzoi/conv.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/core.h"

#include <cmath>
#include <functional>
#include <gtest/gtest.h>

namespace {

using tzo::test::Canvas, tzo::test::Placement, tzo::test::RandomValues;

constexpr bool Full = true, Valid = false;

template <class T>
using Call =
    std::function<TzoResultCode(const T*, int, TzoExtent, const T*, int, TzoExtent, T*, int, int divisor)>;

TzoExtent resultSize(TzoExtent a, TzoExtent b, bool isFull)
{
    if (isFull) return {a.width + b.width - 1, a.height + b.height - 1};
    return {std::abs(a.width - b.width) + 1, std::abs(a.height - b.height) + 1};
}

// The full convolution, or the part of it that is asked for.
template <class T> Canvas<double> convolve(const Canvas<T>& a, const Canvas<T>& b, int channels, bool isFull)
{
    const TzoExtent m = a.extent(), n = b.extent();
    const int left = isFull ? 0 : std::min(m.width, n.width) - 1,
              top = isFull ? 0 : std::min(m.height, n.height) - 1;
    return Canvas<double>(resultSize(m, n, isFull), channels).fill([&](int x, int y, int c) {
        x += left, y += top;
        double sum = 0;
        for (int j = std::max(0, y - n.height + 1); j <= std::min(y, m.height - 1); ++j)
            for (int i = std::max(0, x - n.width + 1); i <= std::min(x, m.width - 1); ++i)
                sum += static_cast<double>(a.get(i, j, c)) * b.get(x - i, y - j, c);
        return sum;
    });
}
template <class T> T quotient(double sum, int divisor)
{
    if constexpr (std::is_floating_point_v<T>)
        return static_cast<T>(sum);
    else {
        const float quotient = std::nearbyint(static_cast<float>(sum) * (1 / static_cast<float>(divisor)));
        const float least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
        return static_cast<T>(std::clamp(quotient, least, most));
    }
}

template <class T> bool isClose(const Canvas<T>& a, const Canvas<T>& b)
{
    if constexpr (!std::is_floating_point_v<T>)
        return a == b;
    else {
        double largest = 0, error = 0;
        a.each([&](int x, int y, int c) {
            largest = std::max(largest, std::abs(double{b.get(x, y, c)}));
            error = std::max(error, std::abs(double{a.get(x, y, c)} - b.get(x, y, c)));
        });
        return a.intact() && error <= 1e-6 * largest;
    }
}

// Each way must give the same.
template <class T, class L> void check(const char* name, bool isFull, const std::vector<Call<T>>& ways)
{
    SCOPED_TRACE(name);
    const std::pair<TzoExtent, TzoExtent> sizes[] = {
        {{1, 1}, {1, 1}},   {{7, 5}, {7, 5}},     {{3, 4}, {20, 9}},   {{40, 30}, {5, 7}},
        {{70, 9}, {33, 1}}, {{30, 30}, {20, 20}}, {{270, 8}, {17, 8}}, {{520, 2}, {70, 1}}};
    for (auto [first, second] : sizes) {
        const Placement placement = first.width % 4 ? Placement{} : Placement{1, 5};
        Canvas<T> a(first, L::stride, placement), b(second, L::stride, placement),
            before(resultSize(first, second, isFull), L::stride, placement);
        a.fill(RandomValues<T>(first.width)), b.fill(RandomValues<T>(second.width));
        before.fill(RandomValues<T>(3));
        const auto sums = convolve(a, b, L::stride, isFull);
        // Most results fit, or few, or few of those that are not negative.
        const int typical = (std::is_same_v<T, Tzo8u> ? 128 : 16384) *
                            std::min(first.width * first.height, second.width * second.height);
        for (const int divisor : {typical, 64, -typical / 3 - 1}) {
            Canvas<T> expected = before;
            expected.fill([&](int x, int y, int c) {
                return c < L::used ? quotient<T>(sums.get(x, y, c), divisor) : before.get(x, y, c);
            });
            for (const auto& call : ways) {
                Canvas<T> dst = before;
                ASSERT_EQ(StatusOk, call(a.data(), a.step(), first, b.data(), b.step(), second, dst.data(),
                                         dst.step(), divisor));
                ASSERT_TRUE(isClose(dst, expected))
                    << first.width << " x " << first.height << " and " << second.width << " x "
                    << second.height << ", divisor " << divisor << ", way " << &call - ways.data();
            }
        }
    }

    T pixels[16] = {};
    const Call<T>& status = ways[0];
    EXPECT_EQ(StatusNullPointer, status(nullptr, 0, {0, 1}, pixels, 16, {1, 1}, pixels, 16, 0));
    EXPECT_EQ(StatusNullPointer, status(pixels, 16, {1, 1}, nullptr, 0, {1, 0}, pixels, 16, 0));
    EXPECT_EQ(StatusNullPointer, status(pixels, 16, {1, 1}, pixels, 16, {1, 1}, nullptr, 0, 0));
    EXPECT_EQ(StatusBadSize, status(pixels, 0, {0, 1}, pixels, 16, {1, 1}, pixels, 16, 0));
    EXPECT_EQ(StatusBadSize, status(pixels, 0, {1, 1}, pixels, 16, {1, 0}, pixels, 16, 0));
    EXPECT_EQ(StatusBadStep, status(pixels, 0, {1, 1}, pixels, 16, {1, 1}, pixels, 16, 0));
    EXPECT_EQ(StatusBadStep, status(pixels, 16, {1, 1}, pixels, 0, {1, 1}, pixels, 16, 0));
    EXPECT_EQ(StatusBadStep, status(pixels, 16, {1, 1}, pixels, 16, {1, 1}, pixels, -1, 0));
    if constexpr (!std::is_floating_point_v<T>) {
        EXPECT_EQ(StatusKernelDivisorZero, status(pixels, 16, {2, 1}, pixels, 16, {1, 2}, pixels, 16, 0));
    }
    if (!isFull) {
        EXPECT_EQ(StatusBadSize, status(pixels, 16, {2, 1}, pixels, 16, {1, 2}, pixels, 16, 1));
    }
}

} // namespace

#define TZO_CONV_SHAPE(name, T, layout, shape)                                                               \
    check<T, tzo::layout>(                                                                                   \
        #name, shape,                                                                                        \
        {[](const T* a, int aStep, TzoExtent aSize, const T* b, int bStep, TzoExtent bSize, T* dst,          \
            int dstStep, int) { return name(a, aStep, aSize, b, bStep, bSize, dst, dstStep); }});
#define TZO_CONV_SHAPE_DIVIDED(name, T, layout, shape) check<T, tzo::layout>(#name, shape, {name});

TEST(Conv, BothShapes)
{
#include "tzoi/convfull.inc"
#include "tzoi/convvalid.inc"
}

namespace {

// Every way to compute, in the memory that it asks for.
template <class T, class L, class Function> void checkWays(const char* name, Function function)
{
    constexpr TzoPixelType type = std::is_same_v<T, Tzo8u>    ? TzoPixel8u
                                  : std::is_same_v<T, Tzo16s> ? TzoPixel16s
                                                              : TzoPixel32f;
    for (const bool isFull : {Full, Valid}) {
        std::vector<Call<T>> ways;
        for (const int method : {TzoAlgorithmAuto, TzoAlgorithmDirect, TzoAlgorithmFFT})
            ways.push_back([=, word = method | (isFull ? TzoResultFull : TzoResultValid)](
                               const T* a, int aStep, TzoExtent aSize, const T* b, int bStep, TzoExtent bSize,
                               T* dst, int dstStep, int divisor) {
                int bytes = 0;
                tzoiConvGetBufferSize(aSize, bSize, type, L::stride, word, &bytes);
                std::vector<Tzo8u> buffer(std::max(bytes, 1));
                return function(a, aStep, aSize, b, bStep, bSize, dst, dstStep, divisor, word, buffer.data());
            });
        check<T, L>(name, isFull, ways);
    }
}

} // namespace

#define TZO_CONV(name, T, layout)                                                                            \
    checkWays<T, tzo::layout>(#name,                                                                         \
                              [](const T* a, int aStep, TzoExtent aSize, const T* b, int bStep,              \
                                 TzoExtent bSize, T* dst, int dstStep, int, int word, Tzo8u* buffer) {       \
                                  return name(a, aStep, aSize, b, bStep, bSize, dst, dstStep, word, buffer); \
                              });
#define TZO_CONV_DIVIDED(name, T, layout) checkWays<T, tzo::layout>(#name, name);
TEST(Conv, EveryWay){
#include "tzoi/conv.inc"
}

TEST(Conv, Algorithms)
{
    Tzo8u pixel = 3, product = 0, buffer[4096];
    const auto convolve = [&](Tzo8u* buffer, int divisor, int word) {
        return tzoiConv_8u_C1R(&pixel, 1, {1, 1}, &pixel, 1, {1, 1}, &product, 1, divisor, word, buffer);
    };
    EXPECT_EQ(StatusNullPointer, convolve(nullptr, 0, 3));
    EXPECT_EQ(StatusKernelDivisorZero, convolve(buffer, 0, 3));
    EXPECT_EQ(StatusBadAlgType, convolve(buffer, 1, 3));
    EXPECT_EQ(StatusBadAlgType, convolve(buffer, 1, TzoResultSame));
    EXPECT_EQ(0, product);
    EXPECT_EQ(StatusOk, convolve(buffer, 2, TzoNormalize)); // which says nothing here
    EXPECT_EQ(4, product);
}

TEST(Conv, OutOfMemory)
{
    const std::vector<Tzo32f> image(40 * 40), kernel(20 * 20);
    std::vector<Tzo32f> dst(59 * 59);
    for (const int length : {3, 20}) // both ways
        tzo::test::checkOutOfMemory([&] {
            return tzoiConvFull_32f_C1R(image.data(), 160, {40, 40}, kernel.data(), 80, {length, length},
                                        dst.data(), 236);
        });
}

TEST(Conv, BufferSize)
{
    int size = -1;
    const auto sizeOf = [&](TzoExtent a, TzoExtent b, TzoPixelType type, int channels, int word) {
        return tzoiConvGetBufferSize(a, b, type, channels, word, &size);
    };
    EXPECT_EQ(StatusNullPointer, tzoiConvGetBufferSize({0, 0}, {1, 1}, 0, 0, 3, nullptr));
    EXPECT_EQ(StatusBadSize, sizeOf({1, 1}, {0, 1}, 0, 0, 3));
    EXPECT_EQ(StatusBadAlgType, sizeOf({1, 1}, {1, 1}, 0, 0, 3));
    EXPECT_EQ(StatusBadChannelCount, sizeOf({1, 1}, {1, 1}, 0, 2, TzoResultSame));
    EXPECT_EQ(-1, size);
    EXPECT_EQ(StatusBadAlgType, sizeOf({1, 1}, {1, 1}, 0, 1, TzoResultSame));
    EXPECT_EQ(0, size);
    EXPECT_EQ(StatusBadDataType, sizeOf({2, 1}, {1, 2}, TzoPixel16u, 1, TzoResultValid));
    EXPECT_EQ(StatusBadSize, sizeOf({2, 1}, {1, 2}, TzoPixel8u, 1, TzoResultValid));

    const auto expect = [&](int bytes, TzoExtent a, TzoExtent b, TzoPixelType type, int channels, int word) {
        EXPECT_EQ(StatusOk, sizeOf(a, b, type, channels, word));
        EXPECT_EQ(bytes, size);
    };
    expect(64, {20, 10}, {5, 3}, TzoPixel32f, 1, TzoResultFull);
    expect(384, {20, 10}, {5, 3}, TzoPixel8u, 3, TzoResultFull);
    expect(128, {20, 20}, {30, 30}, TzoPixel16s, 1, TzoResultValid);
    expect(1664, {30, 30}, {20, 20}, TzoPixel32f, 1, TzoResultValid | TzoAlgorithmDirect);
}

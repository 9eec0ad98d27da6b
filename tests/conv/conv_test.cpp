/*
 * Checks the convolution functions against sums worked out here from the definition, in double
 * precision, for full and valid results. The signatures are first brought to one callable type, so
 * that a single routine can run a function with differing sizes, divisors and methods and then
 * probe the order of its error statuses. Lists of functions are included into test bodies after
 * macros that turn an entry into such a run. The remaining tests fix what that comparison leaves
 * open: the exact order of float additions, outliers, overlapping rows, memory use and reported
 * buffer sizes.
 */
#include "tzoi/conv.h"
#include "tzoi/filter.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/memory.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <gtest/gtest.h>

namespace {

using tzo::test::Canvas, tzo::test::Placement, tzo::test::RandomValues;

constexpr bool Full = true, Valid = false;

// One signature for the functions under test. Those without a divisor are wrapped so that the last
// argument is dropped, and check() can then pass one regardless.
template <class T>
using Call =
    std::function<TzoResultCode(const T*, int, TzoExtent, const T*, int, TzoExtent, T*, int, int divisor)>;

// Sources of 40 x 30 and 5 x 7 give 44 x 36 in full and 36 x 24 when valid. The absolute
// difference makes the order of the sources irrelevant, but a valid size only means something if
// one source contains the other in both directions.
TzoExtent resultSize(TzoExtent a, TzoExtent b, bool isFull)
{
    if (isFull) return {a.width + b.width - 1, a.height + b.height - 1};
    return {std::abs(a.width - b.width) + 1, std::abs(a.height - b.height) + 1};
}

// The full convolution, or the part of it that is asked for.
template <class T> Canvas<double> convolve(const Canvas<T>& a, const Canvas<T>& b, int channels, bool isFull)
{
    const TzoExtent m = a.extent(), n = b.extent();
    // The valid part starts where the smaller source first lies wholly inside the larger one. With
    // widths 40 and 5 that is column 4 of the full result, whose sum takes in columns 0 to 4 of
    // the wider source.
    const int left = isFull ? 0 : std::min(m.width, n.width) - 1,
              top = isFull ? 0 : std::min(m.height, n.height) - 1;
    return Canvas<double>(resultSize(m, n, isFull), channels).fill([&](int x, int y, int c) {
        x += left, y += top;
        double sum = 0;
        // The bounds keep (i, j) inside a and (x - i, y - j) inside b at once, so pixels beyond
        // either source count as zero and no get() leaves its canvas.
        for (int j = std::max(0, y - n.height + 1); j <= std::min(y, m.height - 1); ++j)
            for (int i = std::max(0, x - n.width + 1); i <= std::min(x, m.width - 1); ++i)
                sum += static_cast<double>(a.get(i, j, c)) * b.get(x - i, y - j, c);
        return sum;
    });
}
// Turns an exact sum into the pixel that is expected. Floating-point results ignore the divisor,
// as their functions take none.
template <class T> T quotient(double sum, int divisor)
{
    if constexpr (std::is_floating_point_v<T>)
        return static_cast<T>(sum);
    else {
        // The product with a float reciprocal can round differently from a true division, and
        // integer results are compared exactly, so this formula has to stay as it is. Under the
        // default rounding mode halves go to the even neighbour: 9 over 2 is 4.5 and gives 4.
        const float quotient = std::nearbyint(static_cast<float>(sum) * (1 / static_cast<float>(divisor)));
        const float least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
        // Clamping comes before the cast, because converting a float that is out of range for T is
        // undefined.
        return static_cast<T>(std::clamp(quotient, least, most));
    }
}

// Integers must match exactly. For floats the largest error may be a millionth of the largest
// magnitude in b, taken over the whole image and not pixel by pixel, so b should be the reference.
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

// Each method must give the same.
template <class T, class L> void check(const char* name, bool isFull, const std::vector<Call<T>>& methods)
{
    SCOPED_TRACE(name);
    // The pairs include equal sources, single pixels, single rows, either source being the larger,
    // and pairs of which neither contains the other.
    const std::pair<TzoExtent, TzoExtent> sizes[] = {
        {{1, 1}, {1, 1}},     {{7, 5}, {7, 5}},      {{3, 4}, {20, 9}},    {{40, 30}, {5, 7}},
        {{70, 9}, {33, 1}},   {{30, 30}, {20, 20}},  {{270, 8}, {17, 8}},  {{520, 2}, {70, 1}},
        {{2, 40}, {9, 3}},    {{141, 10}, {139, 9}}, {{4, 190}, {3, 180}}, {{800, 20}, {2, 2}},
        {{1, 100}, {100, 1}}, {{12, 10}, {12, 140}}, {{400, 9}, {5, 3}}};
    for (auto [first, second] : sizes) {
        // Skips pairs whose order differs between width and height, such as 1 x 100 with 100 x 1,
        // which have no valid result. Equal widths count as not less, so 12 x 10 with 12 x 140 is
        // left to the full shape too.
        if (!isFull && (first.width < second.width) != (first.height < second.height)) continue;
        if (isFull && second.width > 100) continue; // the definition would take long
        // First widths that are a multiple of 4, such as 40 or 520, use another placement in
        // memory than the rest.
        const Placement placement = first.width % 4 ? Placement{} : Placement{1, 5};
        // The canvas named before holds the contents of the destination ahead of a call. Expected
        // values and destinations both start as copies of it, which shows up writes to channels
        // that should be left alone.
        Canvas<T> a(first, L::channels, placement), b(second, L::channels, placement),
            before(resultSize(first, second, isFull), L::channels, placement);
        a.fill(RandomValues<T>(first.width)), b.fill(RandomValues<T>(second.width));
        before.fill(RandomValues<T>(3));
        const auto sums = convolve(a, b, L::channels, isFull);
        // Most results fit, or few, or few of those that are not negative.
        const int typical = (std::is_same_v<T, Tzo8u> ? 128 : 16384) *
                            std::min(first.width * first.height, second.width * second.height);
        // For 8u sources of 40 x 30 and 5 x 7 the smaller area is 35, so typical is 128 * 35 =
        // 4480 and the divisors are 4480, 64 and -1494.
        for (const int divisor : {typical, 64, -typical / 3 - 1}) {
            Canvas<T> expected = before;
            expected.fill([&](int x, int y, int c) {
                // Channels from L::used on are not results and must keep what they held before the
                // call.
                return c < L::used ? quotient<T>(sums.get(x, y, c), divisor) : before.get(x, y, c);
            });
            for (const auto& call : methods) {
                // A fresh copy for each method, so that one method cannot pass on the output of
                // another.
                Canvas<T> dst = before;
                ASSERT_EQ(StatusOk, call(a.data(), a.step(), first, b.data(), b.step(), second, dst.data(),
                                         dst.step(), divisor));
                ASSERT_TRUE(isClose(dst, expected))
                    << first.width << " x " << first.height << " and " << second.width << " x "
                    << second.height << ", divisor " << divisor << ", method " << &call - methods.data();
            }
        }
    }

    // From here on calls carry several faults at once, and the status tells which is looked at
    // first: null pointers, then sizes, then steps, and only then the divisor. The zero divisor in
    // the first calls must therefore go unnoticed.
    T pixels[16] = {};
    const Call<T>& status = methods[0];
    EXPECT_EQ(StatusNullPointer, status(nullptr, 0, {0, 1}, pixels, 16, {1, 1}, pixels, 16, 0));
    EXPECT_EQ(StatusNullPointer, status(pixels, 16, {1, 1}, nullptr, 0, {1, 0}, pixels, 16, 0));
    EXPECT_EQ(StatusNullPointer, status(pixels, 16, {1, 1}, pixels, 16, {1, 1}, nullptr, 0, 0));
    EXPECT_EQ(StatusBadSize, status(pixels, 0, {0, 1}, pixels, 16, {1, 1}, pixels, 16, 0));
    EXPECT_EQ(StatusBadSize, status(pixels, 0, {1, 1}, pixels, 16, {1, 0}, pixels, 16, 0));
    EXPECT_EQ(StatusBadStep, status(pixels, 0, {1, 1}, pixels, 16, {1, 1}, pixels, 16, 0));
    EXPECT_EQ(StatusBadStep, status(pixels, 16, {1, 1}, pixels, 0, {1, 1}, pixels, 16, 0));
    EXPECT_EQ(StatusBadStep, status(pixels, 16, {1, 1}, pixels, 16, {1, 1}, pixels, -1, 0));
    if constexpr (!std::is_floating_point_v<T>) {
        // Neither of these sources contains the other, yet the zero divisor is reported first,
        // even for valid results.
        EXPECT_EQ(StatusKernelDivisorZero, status(pixels, 16, {2, 1}, pixels, 16, {1, 2}, pixels, 16, 0));
    }
    if (!isFull) {
        // With the divisor in order, the same pair of sizes is what fails.
        EXPECT_EQ(StatusBadSize, status(pixels, 16, {2, 1}, pixels, 16, {1, 2}, pixels, 16, 1));
    }
}

} // namespace

// Wraps a function that has no divisor in a lambda that discards it. The macro expands to a whole
// statement, so it can be used inside a test body.
#define TZO_CONV_SHAPE(name, T, layout, shape)                                                               \
    check<T, tzo::layout>(                                                                                   \
        #name, shape,                                                                                        \
        {[](const T* a, int aStep, TzoExtent aSize, const T* b, int bStep, TzoExtent bSize, T* dst,          \
            int dstStep, int) { return name(a, aStep, aSize, b, bStep, bSize, dst, dstStep); }});
// A function that already ends in a divisor fits Call as it is and needs no wrapper.
#define TZO_CONV_SHAPE_DIVIDED(name, T, layout, shape) check<T, tzo::layout>(#name, shape, {name});

TEST(Conv, BothShapes)
{
#include "conv/convfull.inc"
#include "conv/convvalid.inc"
}

namespace {

// Every method, in the memory that it asks for when the sources come in the other order.
template <class T, class L, class Function> void checkMethods(const char* name, Function function)
{
    constexpr TzoPixelType type = tzo::pixelTypeOf<T>;
    for (const bool isFull : {Full, Valid}) {
        std::vector<Call<T>> methods;
        // The position in this list is the method number in failure messages: 0 automatic, 1
        // direct, 2 FFT. Each closure copies what it needs, since check() calls it after this loop
        // has ended.
        for (const int method : {TzoAlgorithmAuto, TzoAlgorithmDirect, TzoAlgorithmFFT})
            methods.push_back([=, word = method | (isFull ? TzoResultFull : TzoResultValid)](
                                  const T* a, int aStep, TzoExtent aSize, const T* b, int bStep,
                                  TzoExtent bSize, T* dst, int dstStep, int divisor) {
                int bytes = 0;
                // The sources are swapped here on purpose, as the size must hold for either order.
                // The status is not looked at: for bad arguments bytes may stay 0, the buffer then
                // gets one byte, and the convolution itself has to report the fault.
                tzoiConvGetBufferSize(bSize, aSize, type, L::channels, word, &bytes);
                return tzo::test::withBuffer(std::max(bytes, 1), [&](Tzo8u* buffer) {
                    return function(a, aStep, aSize, b, bStep, bSize, dst, dstStep, divisor, word, buffer);
                });
            });
        check<T, L>(name, isFull, methods);
    }
}

} // namespace

// The unnamed int is the divisor, which is dropped, while the algorithm word and the buffer are
// passed on.
#define TZO_CONV(name, T, layout)                                                                            \
    checkMethods<T, tzo::layout>(#name, [](const T* a, int aStep, TzoExtent aSize, const T* b, int bStep,    \
                                           TzoExtent bSize, T* dst, int dstStep, int, int word,              \
                                           Tzo8u* buffer) {                                                  \
        return name(a, aStep, aSize, b, bStep, bSize, dst, dstStep, word, buffer);                           \
    });
#define TZO_CONV_DIVIDED(name, T, layout) checkMethods<T, tzo::layout>(#name, name);
TEST(Conv, EveryMethod)
{
#include "conv/conv.inc"
}

TEST(Conv, Algorithms)
{
    // A single pixel of 3 convolved with itself sums to 9. The product starts at 0 so that a write
    // by a refused call would show.
    Tzo8u pixel = 3, product = 0, buffer[4096];
    const auto convolve = [&](Tzo8u* buffer, int divisor, int word) {
        return tzoiConv_8u_C1R(&pixel, 1, {1, 1}, &pixel, 1, {1, 1}, &product, 1, divisor, word, buffer);
    };
    // The first three calls remove one fault at a time: a missing buffer outranks a zero divisor,
    // which outranks a bad algorithm word.
    EXPECT_EQ(StatusNullPointer, convolve(nullptr, 0, 3));
    EXPECT_EQ(StatusKernelDivisorZero, convolve(buffer, 0, 3));
    EXPECT_EQ(StatusBadAlgType, convolve(buffer, 1, 3));
    EXPECT_EQ(StatusBadAlgType, convolve(buffer, 1, TzoResultSame));
    EXPECT_EQ(0, product);
    EXPECT_EQ(StatusOk, convolve(buffer, 2, TzoNormalize)); // which says nothing here
    // 9 over 2 is 4.5, which rounds to the even 4, as in quotient().
    EXPECT_EQ(4, product);
}

TEST(Conv, OutOfMemory)
{
    // The steps below are in bytes: 40, 20 and 59 floats make 160, 80 and 236, and 59 is the full
    // size 40 + 20 - 1. This function takes no buffer from its caller, so it has to request its
    // working memory itself.
    const std::vector<Tzo32f> image(40 * 40), kernel(20 * 20);
    std::vector<Tzo32f> dst(59 * 59);
    tzo::test::checkOutOfMemory([&] {
        return tzoiConvFull_32f_C1R(image.data(), 160, {40, 40}, kernel.data(), 80, {20, 20}, dst.data(),
                                    236);
    });
}

namespace {

using Convolve32f = decltype(&tzoiConv_32f_C1R);

// Runs a 32f function with a buffer of exactly the size reported for these sources. A word without
// TzoResultValid is taken to mean the full shape. Failures use EXPECT, since ASSERT cannot be used
// in a function that returns a value.
Canvas<Tzo32f> convolved(Convolve32f function, int channels, const Canvas<Tzo32f>& a, const Canvas<Tzo32f>& b,
                         TzoAlgorithmWord word)
{
    Canvas<Tzo32f> dst(resultSize(a.extent(), b.extent(), !(word & TzoResultValid)), channels);
    int bytes = 0;
    EXPECT_EQ(StatusOk, tzoiConvGetBufferSize(a.extent(), b.extent(), TzoPixel32f, channels, word, &bytes));
    EXPECT_EQ(StatusOk, tzo::test::withBuffer(bytes, [&](Tzo8u* buffer) {
                  return function(a.data(), a.step(), a.extent(), b.data(), b.step(), b.extent(), dst.data(),
                                  dst.step(), word, buffer);
              }));
    return dst;
}

// How runs of three and of eight products q are added to the sum d.
using Grouping = float (*)(float d, const float* q);
// Float addition is not associative, so the formulas three and eight are part of what is tested:
// moving a bracket can change the last bits of a sum.
struct Order {
    Convolve32f function;
    int channels;
    bool isFull;
    Grouping three, eight;
};

// For a kernel of 19 columns: two eights in each row, then a three in each row. Full sums count columns from
// the kernel's first one, valid ones from its last.
float sumInOrder(const Order& order, const Canvas<Tzo32f>& image, const Canvas<Tzo32f>& kernel, int x, int y,
                 int c)
{
    const auto [width, height] = kernel.extent();
    // Moves x and y to the full result's coordinates, so that x - i and y - j index the image in
    // both shapes.
    if (!order.isFull) x += width - 1, y += height - 1;
    float sum = 0;
    for (const auto& [begin, end] : {std::pair{0, 16}, {16, 19}})
        for (int j = height - 1; j >= 0; --j)
            for (int first = begin; first < end; first += 8) {
                // Products that fall outside the image stay 0 but keep their place in the formula.
                float q[8] = {};
                for (int t = 0; t < std::min(8, end - first); ++t) {
                    // In a valid sum i runs 18, 17, ... 0, so the image is read from left to
                    // right. In a full sum i runs 0, 1, ... 18 and the image is read from right to
                    // left.
                    const int i = order.isFull ? first + t : width - 1 - first - t;
                    if (0 <= x - i && x - i < image.extent().width && 0 <= y - j &&
                        y - j < image.extent().height)
                        q[t] = kernel.get(i, j, c) * image.get(x - i, y - j, c);
                }
                // The sum is carried through all rows for columns 0 to 15, from the last kernel
                // row to the first, before any row adds its last three columns.
                sum = (begin == 0 ? order.eight : order.three)(sum, q);
            }
    return sum;
}

} // namespace

TEST(Conv, DirectSumsAddInOneOrder)
{
// A lambda without captures converts to the plain function pointer that Grouping is.
#define GROUPING(formula) [](float d, const float* q) { return formula; }
    const Order orders[] = {{tzoiConv_32f_C1R, 1, Valid, GROUPING(d + (q[0] + q[2]) + q[1]),
                             GROUPING(d + (q[1] + q[2] + q[0] + q[4] + q[3] + q[6] + q[5]) + q[7])},
                            {tzoiConv_32f_C3R, 3, Valid, GROUPING(d + q[0] + (q[1] + q[2])),
                             GROUPING(d + (q[0] + q[3] + (q[1] + q[2])) + q[4] + q[5] + (q[6] + q[7]))},
                            {tzoiConv_32f_C4R, 4, Valid, GROUPING(q[0] + (q[2] + d) + q[1]),
                             GROUPING(q[0] + q[1] + (q[2] + q[3]) + d + q[7] + q[6] + (q[4] + q[5]))},
                            {tzoiConv_32f_C4R, 4, Full, GROUPING(d + q[1] + (q[0] + q[2])),
                             GROUPING(d + q[0] + q[5] + (q[2] + q[4]) + (q[1] + q[6] + (q[3] + q[7])))}};
    for (const Order& order : orders)
        for (const int width : {19, 30, 230}) {
            // The kernel has 19 columns because sumInOrder() splits its rows as 8 + 8 + 3. The
            // valid results are 1, 12 and 212 pixels wide, the full ones 37, 48 and 248.
            Canvas<Tzo32f> image({width, 4}, order.channels), kernel({19, 3}, order.channels);
            image.fill(RandomValues<Tzo32f>(1)), kernel.fill(RandomValues<Tzo32f>(2));
            // The word names only a shape, so the test also relies on direct sums being the
            // automatic choice for a kernel of 19 x 3.
            const auto dst = convolved(order.function, order.channels, image, kernel,
                                       order.isFull ? TzoResultFull : TzoResultValid);
            Canvas<Tzo32f> expected = dst;
            expected.fill([&](int x, int y, int c) { return sumInOrder(order, image, kernel, x, y, c); });
            // Compared exactly. A tolerance such as that of isClose() would hide a changed order
            // of additions.
            EXPECT_TRUE(dst == expected) << "order " << &order - orders << ", width " << width;
        }
}

TEST(Conv, ValidSumsAddAsTheLinearFilter)
{
    for (int columns = 1; columns < 20; ++columns)
        for (const int width : {9, 130}) {
            // The image is columns - 1 wider than the result, so the result is always width x 4.
            Canvas<Tzo32f> image({width + columns - 1, 7}, 1), kernel({columns, 4}, 1);
            image.fill(RandomValues<Tzo32f>(columns)), kernel.fill(RandomValues<Tzo32f>(2));
            const auto dst = convolved(tzoiConv_32f_C1R, 1, image, kernel, TzoResultValid);
            Canvas<Tzo32f> expected = dst;
            // With the anchor on the kernel's last column and row, the first result covers the
            // image from its first pixel on, so the source pointer needs no offset.
            ASSERT_EQ(StatusOk,
                      tzoiFilter_32f_C1R(image.data(), image.step(), expected.data(), expected.step(),
                                         dst.extent(), kernel.data(), kernel.extent(), {columns - 1, 3}));
            EXPECT_TRUE(dst == expected) << columns << " columns, width " << width;
        }
}

// Up to the largest kernels that are promised direct sums, and whichever source has the larger area.
TEST(Conv, OutliersStayInTheirWindows)
{
    const struct {
        TzoExtent image, kernel;
        TzoAlgorithmWord shape;
    } cases[] = {{{100, 100}, {16, 14}, TzoResultValid},
                 {{100, 100}, {12, 10}, TzoResultFull},
                 {{31, 30}, {20, 20}, TzoResultValid},
                 {{4, 1}, {2, 3}, TzoResultFull}};
    for (const auto& [size, kernelSize, shape] : cases)
        for (const Tzo32f outlier : {NAN, INFINITY, 0x1p60F}) {
            Canvas<Tzo32f> image(size, 1), kernel(kernelSize, 1);
            // Only pixel (0, 0) is the outlier. In a valid result it may reach just the first
            // pixel, in the full result of the 12 x 10 kernel just the first 12 x 10. An FFT would
            // spread it over other sums as well.
            image.fill([&](int x, int y, int) { return x + y ? 1 : outlier; });
            // With ones throughout, a window clear of the outlier sums to its count of pixels, at
            // most 16 * 14 = 224, which a float holds exactly.
            kernel.fill([](int, int, int) { return 1.0F; });
            const auto sums = convolve(image, kernel, 1, shape == TzoResultFull);
            // The kernel goes first here and second in convolve(). Convolution is commutative, so
            // the sums must agree.
            const auto dst = convolved(tzoiConv_32f_C1R, 1, kernel, image, shape);
            int wrong = 0;
            dst.each([&](int x, int y, int) {
                const auto expected = static_cast<Tzo32f>(sums.get(x, y));
                // A NaN compares unequal even to itself, so an expected NaN has to be tested for
                // separately.
                wrong += std::isnan(expected) ? !std::isnan(dst.get(x, y)) : expected != dst.get(x, y);
            });
            EXPECT_EQ(0, wrong) << outlier << ", kernel " << kernelSize.width;
        }
}

// Several tiles in both directions, and sources that end at protected pages.
TEST(Conv, LargeImages)
{
    const TzoExtent size{530, 523}, kernelSize{5, 4};
    // A pixel is three floats, or 12 bytes, and the rows have no padding: the steps are 530 * 12
    // and 5 * 12 = 60. The kernel has 5 * 4 = 20 pixels and is fenced on its other side.
    const tzo::test::Fenced image(size.width * size.height * 12), kernel(20 * 12, tzo::test::Fenced::before);
    std::generate_n(image.data<Tzo32f>(), size.width * size.height * 3, RandomValues<Tzo32f>(1));
    std::generate_n(kernel.data<Tzo32f>(), 20 * 3, RandomValues<Tzo32f>(2));
    const auto by = [&](TzoAlgorithmWord word) {
        Canvas<Tzo32f> dst(resultSize(size, kernelSize, Full), 3);
        int bytes = 0;
        tzoiConvGetBufferSize(size, kernelSize, TzoPixel32f, 3, word, &bytes);
        EXPECT_EQ(StatusOk, tzo::test::withBuffer(bytes, [&](Tzo8u* buffer) {
                      return tzoiConv_32f_C3R(image.data<Tzo32f>(), size.width * 12, size,
                                              kernel.data<Tzo32f>(), 60, kernelSize, dst.data(), dst.step(),
                                              word, buffer);
                  }));
        return dst;
    };
    // The direct sums come second because isClose() scales its tolerance by that argument.
    EXPECT_TRUE(isClose(by(TzoAlgorithmFFT), by(TzoAlgorithmDirect)));
}

TEST(Conv, SumsBeyond32Bits)
{
    // One array serves as both sources, read with a step of 261 for the first and 260 for the
    // second.
    const std::vector<Tzo8u> white(261 * 260, 255);
    for (const int word : {TzoResultValid | TzoAlgorithmDirect, TzoResultValid | TzoAlgorithmFFT}) {
        int bytes = 0;
        tzoiConvGetBufferSize({261, 260}, {260, 260}, TzoPixel8u, 1, word, &bytes);
        Tzo8u dst[2] = {};
        EXPECT_EQ(StatusOk, tzo::test::withBuffer(bytes, [&](Tzo8u* buffer) {
                      // Each sum is 260 * 260 * 255 * 255 = 4,395,690,000, just above 2^32.
                      // Divided by 260 * 260 * 289 it is 65025 / 289 = 225, whereas a sum that
                      // wrapped at 32 bits would give 5.
                      return tzoiConv_8u_C1R(white.data(), 261, {261, 260}, white.data(), 260, {260, 260},
                                             dst, 2, 260 * 260 * 289, word, buffer);
                  }));
        EXPECT_EQ(225, dst[0]);
        EXPECT_EQ(225, dst[1]);
    }
}

// Direct sums of 16s are quicker than the FFT here unless they need 64 bits. Only the FFT allocates, and one
// buffer serves both.
TEST(Conv, WeightsChooseTheMethod)
{
    const TzoExtent size{100, 80}, kernelSize{8, 8}, dstSize = resultSize(size, kernelSize, Valid);
    int bytes = 0;
    ASSERT_EQ(StatusOk, tzoiConvGetBufferSize(kernelSize, size, TzoPixel16s, 3, TzoResultValid, &bytes));
    Canvas<Tzo16s> image(size, 3), kernel(kernelSize, 3, {0, 6});
    image.fill(RandomValues<Tzo16s>(1));
    // The bound is 64 weights times the largest 16s magnitude: 64 * 1000 * 32768 = 2,097,152,000
    // stays below 2^31, but 64 * 1100 * 32768 = 2,306,867,200 does not. Keep the two weights on
    // either side of that limit.
    for (const auto& [weight, allocates] : {std::pair{1000, false}, {-1100, true}}) {
        // Only the last channel carries the large weight, so a single channel must be enough to
        // change the method for the whole image.
        kernel.fill([last = weight](int, int, int c) { return Tzo16s(c == 2 ? last : 1); });
        const auto sums = convolve(image, kernel, 3, Valid);
        Canvas<Tzo16s> expected(dstSize, 3), unbuffered = expected, buffered = expected;
        expected.fill([&](int x, int y, int c) { return quotient<Tzo16s>(sums.get(x, y, c), 30000); });

        // The count of requests is compared right after the call without a buffer, before
        // withBuffer() comes into play.
        const int before = tzo::test::core.requests;
        EXPECT_EQ(StatusOk,
                  tzoiConvValid_16s_C3R(kernel.data(), kernel.step(), kernelSize, image.data(), image.step(),
                                        size, unbuffered.data(), unbuffered.step(), 30000));
        EXPECT_EQ(allocates, tzo::test::core.requests > before) << weight;
        EXPECT_EQ(StatusOk, tzo::test::withBuffer(bytes, [&](Tzo8u* buffer) {
                      return tzoiConv_16s_C3R(kernel.data(), kernel.step(), kernelSize, image.data(),
                                              image.step(), size, buffered.data(), buffered.step(), 30000,
                                              TzoResultValid, buffer);
                  }));
        EXPECT_TRUE(unbuffered == expected && buffered == expected) << weight;
    }
}

TEST(Conv, RowsThatOverlap)
{
    // Of square sources; how many bytes the steps lack; what 32f and 16s say.
    const struct {
        // For 32f and an image of 3 a row takes 12 bytes, so srcLacks = 1 gives a step of 11. The
        // result is 2 wide, and dstLacks = 1 makes its step 7 instead of 8.
        int image, kernel, srcLacks, dstLacks;
        TzoResultCode real, integer;
    } cases[] = {{3, 2, 0, 0, StatusOk, StatusOk},           {3, 2, 1, 0, StatusBadStep, StatusBadStep},
                 {3, 2, 0, 1, StatusBadStep, StatusBadStep}, {25, 15, 1, 0, StatusBadStep, StatusBadStep},
                 {25, 15, 0, 1, StatusOk, StatusBadStep},    {30, 20, 1, 0, StatusBadStep, StatusOk},
                 {31, 20, 1, 1, StatusOk, StatusOk}};
    // The argument zero only carries the pixel type. The trailing pack is whatever follows the
    // destination step: nothing, a divisor, or a word and a buffer.
    const auto check = [](auto zero, auto test, TzoResultCode expected, auto function, auto... divisor) {
        using T = decltype(zero);
        constexpr int value = sizeof(T);
        const std::vector<T> src(31 * 31), before(31 * 31, 7);
        std::vector<T> dst = before;
        // The kernel comes first with a step of 1 byte, so its rows overlap in each case, even in
        // those that must succeed.
        EXPECT_EQ(expected, function(src.data(), 1, {test.kernel, test.kernel}, src.data(),
                                     test.image * value - test.srcLacks, {test.image, test.image}, dst.data(),
                                     (test.image - test.kernel + 1) * value - test.dstLacks, divisor...))
            << test.image << ", " << test.kernel;
        // The sources are zeros and the destination holds sevens, so a successful call must change
        // it and a refused one must leave it as it was.
        EXPECT_EQ(expected != StatusOk, dst == before);
    };
    for (const auto& test : cases) {
        check(Tzo32f{}, test, test.real, tzoiConvValid_32f_C1R);
        check(Tzo16s{}, test, test.integer, tzoiConvValid_16s_C1R, 1);
    }
    std::vector<Tzo8u> buffer(1 << 20);
    // The method decides which overlaps are accepted. Case 6 passes when the choice is automatic
    // but not with direct sums, and case 1, refused above, passes with the FFT.
    check(Tzo32f{}, cases[6], StatusBadStep, tzoiConv_32f_C1R, TzoResultValid | TzoAlgorithmDirect,
          buffer.data());
    check(Tzo32f{}, cases[1], StatusOk, tzoiConv_32f_C1R, TzoResultValid | TzoAlgorithmFFT, buffer.data());
}

TEST(Conv, BufferSize)
{
    int size = -1;
    const auto sizeOf = [&](TzoExtent a, TzoExtent b, TzoPixelType type, int channels, int word) {
        return tzoiConvGetBufferSize(a, b, type, channels, word, &size);
    };
    // As in check(), each call has several faults and the status shows which comes first: null
    // pointer, size, unknown word, channels, then a shape that is not supported, pixel type, and
    // last whether one source contains the other.
    EXPECT_EQ(StatusNullPointer, tzoiConvGetBufferSize({0, 0}, {1, 1}, 0, 0, 3, nullptr));
    EXPECT_EQ(StatusBadSize, sizeOf({1, 1}, {0, 1}, 0, 0, 3));
    EXPECT_EQ(StatusBadAlgType, sizeOf({1, 1}, {1, 1}, 0, 0, 3));
    EXPECT_EQ(StatusBadChannelCount, sizeOf({1, 1}, {1, 1}, 0, 2, TzoResultSame));
    // The failures so far must not write the size. The next one, past the channel check, sets it
    // to 0.
    EXPECT_EQ(-1, size);
    EXPECT_EQ(StatusBadAlgType, sizeOf({1, 1}, {1, 1}, 0, 1, TzoResultSame));
    EXPECT_EQ(0, size);
    EXPECT_EQ(StatusBadDataType, sizeOf({2, 1}, {1, 2}, TzoPixel16u, 1, TzoResultValid));
    EXPECT_EQ(StatusBadSize, sizeOf({2, 1}, {1, 2}, TzoPixel8u, 1, TzoResultValid));

    // The sizes are exact and must not depend on the order of the sources. A change to the layout
    // of the working memory means changing the numbers below.
    const auto expect = [&](int bytes, TzoExtent a, TzoExtent b, TzoPixelType type, int channels, int word) {
        for (const auto& [first, second] : {std::pair{a, b}, {b, a}}) {
            EXPECT_EQ(StatusOk, sizeOf(first, second, type, channels, word));
            EXPECT_EQ(bytes, size);
        }
    };
    expect(64, {20, 10}, {5, 3}, TzoPixel32f, 1, TzoResultFull);
    expect(384, {20, 10}, {5, 3}, TzoPixel8u, 3, TzoResultFull);
    expect(128, {20, 20}, {30, 30}, TzoPixel16s, 1, TzoResultValid);
    expect(1664, {30, 30}, {20, 20}, TzoPixel32f, 1, TzoResultValid | TzoAlgorithmDirect);
    expect(512, {97, 1}, {1, 97}, TzoPixel8u, 1, TzoResultFull);
    expect(20800, {12, 140}, {12, 10}, TzoPixel32f, 1, TzoResultFull);
    expect(576, {100, 100}, {11, 11}, TzoPixel32f, 1, TzoResultValid);
    expect(576, {519, 519}, {512, 512}, TzoPixel32f, 1, TzoResultValid);
    expect(448, {95, 30'000'044}, {4, 30'000'000}, TzoPixel16s, 1, TzoResultValid); // no buffer holds its FFT

    // Requests that are too large must fail without touching the size, so 7 has to survive to the
    // end of the test.
    size = 7;
    for (const int method : {TzoAlgorithmAuto, TzoAlgorithmDirect, TzoAlgorithmFFT}) {
        for (const TzoExtent kernel : {TzoExtent{1000, 1 << 20}, {1 << 28, 1 << 28}, {INT_MAX, INT_MAX / 2}})
            EXPECT_EQ(StatusBadSize,
                      sizeOf(kernel, {INT_MAX, INT_MAX}, TzoPixel32f, 1, TzoResultValid | method));
        // A full width of INT_MAX + 2 - 1 no longer fits an int.
        EXPECT_EQ(StatusBadSize, sizeOf({INT_MAX, 1}, {2, 1}, TzoPixel8u, 4, TzoResultFull | method));
    }
    // The longest transforms there are.
    EXPECT_EQ(StatusBadSize, sizeOf({1 << 29, 1}, {1 << 28, 1}, TzoPixel8u, 1, TzoResultFull));
    EXPECT_EQ(7, size);
}

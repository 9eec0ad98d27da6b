// One call of a resize as users make it, and a definition to hold it against: the weights of every
// destination column and row over the whole source, in double.
#pragma once

#include "frame/image.h"
#include "support/canvas.h"
#include "support/memory.h"
#include "tzoi/resize.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <gtest/gtest.h>
#include <map>

namespace tzo::test {

inline std::string text(TzoExtent size)
{
    return std::to_string(size.width) + " x " + std::to_string(size.height);
}

// Defines a query as a template over the pixel type: Tzo64f asks the _64f function, any other type
// the _8u one. Both calls are compiled for each T, so the arguments must suit both.
#define TZO_BY_TYPE(query)                                                                                   \
    template <class T, class... A> TzoResultCode query(A... arguments)                                       \
    {                                                                                                        \
        return std::is_same_v<T, Tzo64f> ? tzoiResize##query##_64f(arguments...)                             \
                                         : tzoiResize##query##_8u(arguments...);                             \
    }
TZO_BY_TYPE(GetSize)
TZO_BY_TYPE(GetBufferSize)
TZO_BY_TYPE(GetBorderSize)
TZO_BY_TYPE(GetSrcOffset)
#undef TZO_BY_TYPE

// Steps are multiples of the element size, addresses need not be.
inline constexpr Placement wholeSteps[] = {{}, {1, 16}, {32, 8, true}};

// Calls alternate between a buffer that ends at a protected page and one that loses most to alignment.
template <class Call> void withExactBuffer(Tzo32s bytes, Call call)
{
    // Each type of `call` has a counter of its own and starts with the exact size.
    static int turn = 0;
    // Makes the total one less than a multiple of 64: 100 bytes get 27 more, 127 in all. Ending at
    // a page, such a buffer starts one byte past a multiple of 64, so aligning it to 64 skips 63
    // bytes.
    const int spare = ++turn % 2 ? 0 : 63 - bytes % 64;
    withBuffer(bytes + spare, [&](Tzo8u* buffer) {
        call(buffer);
        // Counts on withBuffer handing out memory filled with 0xFF. Without spare bytes the range
        // is empty, and only the page guards the end.
        EXPECT_EQ(spare, std::count(buffer + bytes, buffer + bytes + spare, 0xFF))
            << "writes behind its buffer";
        return StatusOk;
    });
}

// A copy of an image, top row first, that ends at a protected page.
template <class T> class FencedCopy {
public:
    // The last row gets no padding, so a read just behind its last pixel hits the protected page.
    // `pixels` is sized from `rowBytes` and `step` and must stay declared after them.
    FencedCopy(const Canvas<T>& image, int channels)
        : rowBytes(image.extent().width * channels * int{sizeof(T)}),
          step(std::abs(image.step())),
          pixels(std::ptrdiff_t{step} * (image.extent().height - 1) + rowBytes)
    {
        // The step of the image may be negative. Rows are read with its sign but stored with a
        // positive step, so the copy runs top down in any case.
        const auto* row = reinterpret_cast<const Tzo8u*>(image.data());
        for (int y = 0; y < image.extent().height; ++y, row += image.step())
            std::copy_n(row, rowBytes, pixels.data() + std::ptrdiff_t{y} * step);
    }
    const T* data() const { return pixels.template data<T>(); }

    const int rowBytes, step;

private:
    const Fenced pixels;
};

// How a plan is built.
struct Recipe {
    // This and `antialiasing` only determine how much memory is reserved; `init` must build a plan
    // of the same kind, or the sizes do not fit it.
    TzoInterpMode interpolation;
    bool antialiasing;
    std::function<TzoResultCode(TzoExtent, TzoExtent, TzoResizePlan*, Tzo8u*)> init;
};

// A plan in memory of exactly the reported size, at an odd address, copied there after it was built
// elsewhere.
class BuiltPlan {
public:
    // T selects the size query only; which init runs is up to the recipe.
    template <class T> static BuiltPlan of(const Recipe& recipe, TzoExtent src, TzoExtent dst)
    {
        Tzo32s planBytes = -1, workBytes = -1;
        EXPECT_EQ(StatusOk, GetSize<T>(src, dst, recipe.interpolation, Tzo32u{recipe.antialiasing},
                                       &planBytes, &workBytes));
        // Both are gone when this function returns, so a plan that kept pointers into itself or
        // into the work memory would fail in the tests that use the copy.
        const Fenced first(planBytes), work(workBytes);
        EXPECT_EQ(StatusOk, recipe.init(src, dst, first.data<TzoResizePlan>(), work.data()))
            << text(src) << " to " << text(dst);
        BuiltPlan plan;
        plan.memory.resize(planBytes + 1);
        std::copy_n(first.data(), planBytes, plan.memory.begin() + 1);
        return plan;
    }
    operator const TzoResizePlan*() const
    {
        // Points into this object, so a temporary plan serves only until the end of the statement
        // that creates it.
        return reinterpret_cast<const TzoResizePlan*>(memory.data() + 1);
    }
    bool operator==(const BuiltPlan&) const = default;

private:
    std::vector<Tzo8u> memory;
};

// Tiles of this size leave so many columns and rows to the last ones.
inline TzoExtent allBut(TzoExtent last, TzoExtent size)
{
    // Leaving {1, 1} of 45 x 11 gives tiles of 44 x 10. If less than `last` would remain, `last`
    // itself is used, so that 1 x 1 does not lead to a tile size of 0, with which resizeInTiles
    // would never advance.
    return {std::max(size.width - last.width, last.width), std::max(size.height - last.height, last.height)};
}

// Computes `dst` tile by tile. `src` points at the first pixel of the source.
template <class T, class Operation>
void resizeInTiles(Operation operation, const T* src, int srcStep, Canvas<T>& dst, int channels,
                   const TzoResizePlan* plan, TzoExtent tileSize)
{
    // A tile larger than the destination would be answered with WarningSizeExceedsSpec instead of
    // StatusOk.
    tileSize = {std::min(tileSize.width, dst.extent().width), std::min(tileSize.height, dst.extent().height)};
    Tzo32s bytes = 0;
    ASSERT_EQ(StatusOk, GetBufferSize<T>(plan, tileSize, Tzo32u(channels), &bytes));
    withExactBuffer(bytes, [&](Tzo8u* buffer) {
        for (int y = 0; y < dst.extent().height; y += tileSize.height)
            for (int x = 0; x < dst.extent().width; x += tileSize.width) {
                TzoCoord at{};
                // Each tile has its own first source pixel, and the operation expects a pointer to
                // it rather than to the start of the image. Offsets count in pixels, steps in
                // bytes.
                ASSERT_EQ(StatusOk, GetSrcOffset<T>(plan, TzoCoord{x, y}, &at));
                const auto* const row = reinterpret_cast<const Tzo8u*>(src) + std::ptrdiff_t{at.y} * srcStep;
                auto* const to = reinterpret_cast<Tzo8u*>(dst.data()) + std::ptrdiff_t{y} * dst.step();
                // The size stays the same for the last tiles, although they may overhang: at a
                // width of 45, the tile at column 37 has 8 columns left. The operation has to stop
                // at the edge by itself.
                ASSERT_EQ(StatusOk, operation(reinterpret_cast<const T*>(row) + at.x * channels, srcStep,
                                              reinterpret_cast<T*>(to) + x * channels, dst.step(),
                                              TzoCoord{x, y}, tileSize, plan, buffer));
            }
    });
}

// A sparse matrix: row i maps source positions to their weights in destination position i. Beyond the ends,
// the nearest counts.
using WeightRow = std::map<int, double>;
using Weights = std::vector<WeightRow>;
inline Weights weightsOf(int src, int dst, int lobes, const std::function<double(double)>& kernel,
                         bool antialiasing)
{
    const double ratio = double(src) / dst, stretch = antialiasing ? std::max(1.0, ratio) : 1;
    // Reach of the kernel in source pixels, rounded up; the loops below visit twice as many
    // positions around x.
    const int half = static_cast<int>(std::ceil(lobes * stretch));
    Weights weights(dst);
    for (int i = 0; i < dst; ++i) {
        // Pixel centres lie at halves, so from 4 to 2 pixels the first destination pixel falls on
        // 0.5, between source pixels 0 and 1.
        const double x = (i + 0.5) * ratio - 0.5;
        const int index = static_cast<int>(std::floor(x));
        double sum = 0;
        for (int k = index - half + 1; k <= index + half; ++k) sum += kernel(std::abs(k - x) / stretch);
        // Dividing by the sum makes each row add up to 1. Positions beyond the ends add to the
        // edge pixel: for 4 to 2 with the weight 1 - x, one lobe and antialiasing, positions -1 to
        // 2 weigh 1/8, 3/8, 3/8 and 1/8, and pixel 0 collects 1/2.
        for (int k = index - half + 1; k <= index + half; ++k)
            weights[i][std::clamp(k, 0, src - 1)] += kernel(std::abs(k - x) / stretch) / sum;
    }
    return weights;
}

// The same for area means: the parts of the source pixels between i * src / dst and (i + 1) * src / dst.
inline Weights areaWeights(int src, int dst)
{
    Weights weights(dst);
    for (int i = 0; i < dst; ++i)
        for (int k = int(double(i) * src / dst); k < double(i + 1) * src / dst; ++k) {
            // The part of pixel k inside the area, divided by the length of the area. From 5 to 3,
            // the second area runs from 1.67 to 3.33 and weighs pixels 1, 2 and 3 by 0.2, 0.6 and
            // 0.2.
            const double from = std::max<double>(k, double(i) * src / dst);
            const double to = std::min<double>(k + 1, double(i + 1) * src / dst);
            weights[i][k] = (to - from) * dst / src;
        }
    return weights;
}

template <class T>
std::vector<double> resizeExactly(const Canvas<T>& src, int channels, const Weights& columns,
                                  const Weights& rows)
{
    const int width = columns.size(), height = rows.size(), srcHeight = src.extent().height;
    // The first pass resizes the columns and keeps the source rows, the second combines those
    // rows. Nothing is rounded or clamped, so a kernel with negative weights may give results
    // outside the range of T, which the caller has to clamp.
    std::vector<double> horizontal(std::size_t(srcHeight) * width * channels),
        result(std::size_t(height) * width * channels);
    for (int x = 0; x < width; ++x)
        for (const auto& [k, weight] : columns[x])
            if (weight != 0)
                for (int y = 0; y < srcHeight; ++y)
                    for (int c = 0; c < channels; ++c)
                        horizontal[(y * width + x) * channels + c] += weight * double(src.get(k, y, c));
    const int length = width * channels;
    for (int y = 0; y < height; ++y)
        for (const auto& [k, weight] : rows[y])
            if (weight != 0)
                for (int i = 0; i < length; ++i)
                    result[y * length + i] += weight * horizontal[k * length + i];
    return result;
}

inline std::function<double(double)> cubic(double b, double c)
{
    // Takes distances, so x must not be negative. With b = 0 and c = 0.5 it gives 0.5625 at 0.5
    // and -0.0625 at 1.5.
    return [=](double x) {
        if (x < 1) return (2 - 1.5 * b - c) * x * x * x + (2 * b + c - 3) * x * x + 1 - b / 3;
        if (x < 2)
            return (-b / 6 - c) * x * x * x + (b + 5 * c) * x * x - (2 * b + 8 * c) * x + 4 * b / 3 + 4 * c;
        return 0.0;
    };
}
// Through the four nearest pixels.
inline double lagrange(double x)
{
    // Is 1 at distance 0 and 0 at 1 and 2, so a position right on a pixel yields that pixel.
    return x < 1 ? (1 - x * x) * (2 - x) / 2 : x < 2 ? (1 - x) * (2 - x) * (3 - x) / 6 : 0;
}
inline std::function<double(double)> lanczos(int lobes)
{
    return [=](double x) {
        const double a = M_PI * x;
        // At 0 the quotient would be 0 / 0, hence the separate case.
        return x == 0 ? 1 : x < lobes ? lobes * std::sin(a) * std::sin(a / lobes) / (a * a) : 0.0;
    };
}

// Lanczos plans interpolate linearly in a table with `perPixel` samples of the kernel for each pixel.
inline std::function<double(double)> sampled(const std::function<double(double)>& kernel, int perPixel)
{
    return [=](double x) {
        // With 8 samples per pixel, 0.3 falls on 2.4 in the table: 0.6 of the sample at 2/8 and
        // 0.4 of the one at 3/8.
        const double position = x * perPixel, i = std::floor(position);
        return kernel(i / perPixel) * (i + 1 - position) + kernel((i + 1) / perPixel) * (position - i);
    };
}

// How far an 8-bit image is from what it should be, at most.
inline double largestError(const Canvas<Tzo8u>& image, int channels, const std::vector<double>& exact)
{
    double worst = 0;
    image.each([&](int x, int y, int c) {
        // The stored pixel cannot leave 0 to 255, so a definition that overshoots to 262 is met by
        // 255 without error.
        const double value = exact[(std::size_t(y) * image.extent().width + x) * channels + c];
        worst = std::max(worst, std::abs(image.get(x, y, c) - std::clamp(value, 0.0, 255.0)));
    });
    return worst;
}

// A filter's weight at a distance, and where it ends.
struct Kernel {
    // Reach in pixels before any stretching; weightsOf widens it when it antialiases.
    int lobes;
    std::function<double(double)> weight;
};

template <class T>
using BorderedOperation = TzoResultCode (*)(const T*, Tzo32s, T*, Tzo32s, TzoCoord, TzoExtent, TzoBorderMode,
                                            const T*, const TzoResizePlan*, Tzo8u*);

// The whole image against the definition, to within `tolerance` beside what rounding costs. And the same from
// tiles, and from a source whose edge pixels are repeated in memory around it.
template <class T, int channels>
void checkFilter(BorderedOperation<T> operation, const Recipe& recipe, const Kernel& kernel, double tolerance,
                 std::initializer_list<std::array<TzoExtent, 2>> sizes)
{
    using Border = TzoBorderMode;
    int turn = 0;
    for (const auto& [srcSize, dstSize] : sizes) {
        SCOPED_TRACE(text(srcSize) + " to " + text(dstSize));
        const Placement place = wholeSteps[turn++ % std::size(wholeSteps)];
        const auto src = Canvas<T>(srcSize, channels, place).fill(RandomValues<T>(turn));
        Canvas<T> whole(dstSize, channels, place), inner(dstSize, channels, place);
        const auto plan = BuiltPlan::of<T>(recipe, srcSize, dstSize);
        // Fixes the border mode and passes no border values, which gives the operation the
        // signature that resizeInTiles calls.
        const auto with = [&](Border border) {
            return [=](const T* from, int fromStep, T* to, int toStep, TzoCoord at, TzoExtent size,
                       const TzoResizePlan* plan, Tzo8u* buffer) {
                return operation(from, fromStep, to, toStep, at, size, border, nullptr, plan, buffer);
            };
        };

        resizeInTiles(with(TzoBorderReplicate), src.data(), src.step(), whole, channels, plan, dstSize);
        const auto weights = [&](int from, int to) {
            return weightsOf(from, to, kernel.lobes, kernel.weight, recipe.antialiasing);
        };
        const auto exact = resizeExactly(src, channels, weights(srcSize.width, dstSize.width),
                                         weights(srcSize.height, dstSize.height));
        double worst = 0;
        whole.each([&](int x, int y, int c) {
            double expected = exact[(std::size_t(y) * dstSize.width + x) * channels + c];
            if constexpr (std::is_integral_v<T>)
                expected = std::clamp<double>(expected, std::numeric_limits<T>::min(),
                                              std::numeric_limits<T>::max());
            worst = std::max(worst, std::abs(double(whole.get(x, y, c)) - expected));
        });
        EXPECT_LE(worst, std::is_integral_v<T> ? 0.5 + tolerance : tolerance);
        EXPECT_TRUE(whole.intact());

        // Tiles read from this copy, so reading behind the last source pixel faults. Its step may
        // differ in sign from that of `src`, and the result must still be identical.
        const FencedCopy<T> fenced(src, channels);
        for (const TzoExtent tile : {TzoExtent{37, 5}, allBut({1, 1}, dstSize)}) {
            Canvas<T> tiled(dstSize, channels, place);
            resizeInTiles(with(TzoBorderReplicate), fenced.data(), fenced.step, tiled, channels, plan, tile);
            EXPECT_TRUE(whole == tiled) << "in tiles of " << text(tile);
        }

        TzoBorderSize border{};
        ASSERT_EQ(StatusOk, GetBorderSize<T>(plan, &border));
        // The plan tells how many pixels the filter reads beyond each side. The clamps below fill
        // them with the nearest edge pixel, as replication would.
        Canvas<T> padded(
            {srcSize.width + border.left + border.right, srcSize.height + border.top + border.bottom},
            channels, place);
        padded.fill([&](int x, int y, int c) {
            return src.get(std::clamp(x - border.left, 0, srcSize.width - 1),
                           std::clamp(y - border.top, 0, srcSize.height - 1), c);
        });
        // First row of the image proper; the calls below also skip the left border.
        auto* const first =
            reinterpret_cast<const Tzo8u*>(padded.data()) + std::ptrdiff_t{border.top} * padded.step();
        // First the border on all sides comes from memory, then only at the top and right while
        // the other two are replicated. Both must lead to the same image.
        for (const Border mode : {Border{TzoBorderInMemory},
                                  TzoBorderReplicate | TzoBorderTopInMemory | TzoBorderRightInMemory}) {
            resizeInTiles(with(mode), reinterpret_cast<const T*>(first) + border.left * channels,
                          padded.step(), inner, channels, plan, dstSize);
            int different = 0;
            whole.each([&](int x, int y, int c) {
                const double difference = double(whole.get(x, y, c)) - double(inner.get(x, y, c));
                // Images of 8 bits and antialiased ones may differ by 1 between the two ways; the
                // others must agree exactly.
                different += std::abs(difference) > (std::is_same_v<T, Tzo8u> || recipe.antialiasing ? 1 : 0);
            });
            EXPECT_EQ(0, different) << "with border " << mode;
        }
    }
}

} // namespace tzo::test

/*
 * Checks the bilateral filter with border modes, in every form that the included list names,
 * against a direct computation per pixel. A plan is sized, initialised and moved, then used with a
 * separate work buffer. Each run filters into a second image, compares that with the reference,
 * and filters again in place, which must give the same result. After the runs come sharp
 * differences that must survive and the order in which errors are reported; a last test pins the
 * sizes of plan and buffer.
 */
#include "tzoi/restore.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/memory.h"

#include <climits>
#include <cmath>
#include <gtest/gtest.h>

namespace {

using tzo::pixelTypeOf, tzo::test::Canvas, tzo::test::Placement, tzo::test::valueIfNeeded,
    tzo::test::withBuffer;

// The signature shared by the forms under test. Steps count bytes, and the pointer after the
// border mode is the value of a constant border.
template <class T>
using Call = TzoResultCode (*)(const T*, int, T*, int, TzoExtent, TzoBorderMode, const T*,
                               const TzoFilterBilateralPlan*, Tzo8u*);

// Plans at an odd address, which then move to another.
struct Memory {
    std::vector<Tzo8u> plan, buffer;

    Memory(TzoExtent size, int radius, TzoPixelType type, int channels, Tzo32f intensity, Tzo32f spatial)
    {
        int planSize = 0, bufferSize = 0;
        EXPECT_EQ(StatusOk,
                  tzoiFilterBilateralBorderGetBufferSize(TzoBilateralGauss, size, radius, type, channels,
                                                         TzoDistanceL2, &planSize, &bufferSize));
        // This vector is destroyed when the constructor ends, so a plan that kept pointers into
        // itself would be left with dangling ones. Failures are reported with EXPECT because
        // ASSERT cannot be used in a constructor.
        std::vector<Tzo8u> first(planSize + 1);
        EXPECT_EQ(StatusOk, tzoiFilterBilateralBorderInit(
                                TzoBilateralGauss, size, radius, type, channels, TzoDistanceL2, intensity,
                                spatial, reinterpret_cast<TzoFilterBilateralPlan*>(first.data() + 1)));
        plan.assign(first.begin() + 1, first.end());
        buffer.resize(bufferSize);
    }
    auto* get() { return reinterpret_cast<TzoFilterBilateralPlan*>(plan.data()); }
};

template <class T, class L> void check(const char* name, Call<T> filter)
{
    SCOPED_TRACE(name);
    const T value[] = {10, 200, 90};
    constexpr double tolerance = std::is_same_v<T, Tzo8u> ? 0.5001 : 1e-4;
    const auto run = [&](TzoExtent size, int radius, TzoBorderMode border, const T* constant,
                         Placement placement) {
        // The image, and around it more of it, where a border in memory comes from.
        const TzoExtent all{size.width + 2 * radius, size.height + 2 * radius};
        Canvas<T> image(all, L::channels, placement), dst(size, L::channels, placement);
        std::mt19937 random(size.width);
        // Noise of 60 levels on both sides of an edge: 20 to 79 at the left, 100 to 159 at the
        // right.
        image.fill(
            [&](int x, int, int) { return static_cast<T>(random() % 60 + (x > all.width / 2 ? 100 : 20)); });
        // Skips radius rows, counted in bytes, and then radius pixels, so that real pixels lie on
        // all sides of the part to filter.
        const auto* const src = reinterpret_cast<const T*>(reinterpret_cast<const Tzo8u*>(image.data()) +
                                                           std::ptrdiff_t{radius} * image.step()) +
                                radius * L::channels;

        constexpr double intensity = 900, spatial = 3;
        Memory memory(size, radius, pixelTypeOf<T>, L::channels, intensity, spatial);
        const auto call = [&](const T* from, T* to, int dstStep) {
            return withBuffer(std::ssize(memory.buffer), [&](Tzo8u* buffer) {
                return filter(from, image.step(), to, dstStep, size, border, valueIfNeeded(border, constant),
                              memory.get(), buffer);
            });
        };
        ASSERT_EQ(StatusOk, call(src, dst.data(), dst.step()));
        ASSERT_TRUE(dst.intact());

        const auto inMemory = [&](TzoBorderMode side) {
            return (border & 0xF) == TzoBorderInMemory || border & side;
        };
        // The first and last positions that may be read. With size {16, 6}, radius 5, and top and
        // right in memory, x runs from 0 to 20 and y from -5 to 5.
        const int left = inMemory(TzoBorderLeftInMemory) ? -radius : 0,
                  top = inMemory(TzoBorderTopInMemory) ? -radius : 0,
                  right = size.width - 1 + (inMemory(TzoBorderRightInMemory) ? radius : 0),
                  bottom = size.height - 1 + (inMemory(TzoBorderBottomInMemory) ? radius : 0);
        const auto pixel = [&](int x, int y, int c) -> double {
            const int u = std::clamp(x, left, right), v = std::clamp(y, top, bottom);
            // Clamping alone is enough for replication. With a constant border, a coordinate that
            // clamping moved was outside the readable area and takes the constant, or 0 if none is
            // given.
            if ((u != x || v != y) && (border & 0xF) == TzoBorderConstant) return constant ? constant[c] : 0;
            return image.get(u + radius, v + radius, c);
        };
        dst.each([&](int x, int y, int c) {
            double sum = 0, weights = 0;
            for (int v = -radius; v <= radius; ++v)
                for (int u = -radius; u <= radius; ++u) {
                    // The window is a disc, not a square: radius 1 leaves 5 pixels and radius 2
                    // leaves 13.
                    if (u * u + v * v > radius * radius) continue;
                    // All channels share one weight, taken from the sum of their differences:
                    // three channels that differ by 10 each give 30, and exp(-900 / 1800) is about
                    // 0.61.
                    double difference = 0;
                    for (int i = 0; i < L::channels; ++i)
                        difference += std::abs(pixel(x + u, y + v, i) - pixel(x, y, i));
                    const double weight = std::exp(-difference * difference / (2 * intensity) -
                                                   (u * u + v * v) / (2 * spatial));
                    sum += weight * pixel(x + u, y + v, c);
                    weights += weight;
                }
            ASSERT_NEAR(sum / weights, dst.get(x, y, c), tolerance)
                << x << ", " << y << ", radius " << radius << ", border " << border;
        });

        // Overwrites the image that the reference is computed from, so this has to follow the
        // comparison above.
        ASSERT_EQ(StatusOk, call(src, const_cast<T*>(src), image.step()));
        dst.each([&](int x, int y, int c) {
            ASSERT_EQ(dst.get(x, y, c), image.get(x + radius, y + radius, c))
                << x << ", " << y << " in place";
        });
    };
    for (const Placement placement : {Placement{}, Placement{4, 8}, Placement{0, 0, true}}) {
        run({40, 5}, 1, TzoBorderReplicate, nullptr, placement);
        run({17, 9}, 2, TzoBorderConstant, value, placement);
        run({3, 4}, 3, TzoBorderInMemory, nullptr, placement);
        run({16, 6}, 5, TzoBorderConstant | TzoBorderTopInMemory | TzoBorderRightInMemory, nullptr,
            placement);
        run({9, 12}, 2, TzoBorderReplicate | TzoBorderBottomInMemory | TzoBorderLeftInMemory, nullptr,
            placement);
    }
    // Several strips; and a radius for which the usual buffer is too small.
    run({200, 3}, 5, TzoBorderReplicate, nullptr, {});
    run({2, 2}, 24, TzoBorderConstant, value, {});

    // What differs too much does not count at all, even where no difference is allowed.
    for (const Tzo32f intensity : {1.0F, 0.0F}) {
        // At intensity 0 the formula would divide 0 by 0 for equal pixels. Even so, the lone 250
        // and the zeros around it must stay as they are.
        Canvas<T> image({9, 9}, L::channels);
        image.fill([](int x, int y, int) { return static_cast<T>(x == 4 && y == 4 ? 250 : 0); });
        const Canvas<T> before = image;
        Memory memory({9, 9}, 2, pixelTypeOf<T>, L::channels, intensity, 100);
        ASSERT_EQ(StatusOk, filter(image.data(), image.step(), image.data(), image.step(), {9, 9},
                                   TzoBorderReplicate, nullptr, memory.get(), memory.buffer.data()));
        EXPECT_TRUE(image == before);
    }

    const T pixel[3] = {}, &src = pixel[0];
    T dst[3];
    // The other two are valid plans for the wrong form: one has 3 channels where this layout has
    // 1, and the reverse, and one has the other pixel type.
    Memory memory({1, 1}, 1, pixelTypeOf<T>, L::channels, 1, 1),
        other({1, 1}, 1, pixelTypeOf<T>, 4 - L::channels, 1, 1),
        otherType({1, 1}, 1, std::is_same_v<T, Tzo8u> ? TzoPixel32f : TzoPixel8u, L::channels, 1, 1);
    const auto status = [&](const T* src, TzoExtent size, TzoBorderMode border, Memory& memory,
                            Tzo8u* buffer) {
        return filter(src, 4, dst, 4, size, border, nullptr, memory.get(), buffer);
    };
    Tzo8u* const buffer = memory.buffer.data();
    // Several arguments are wrong at once, to show the order: null pointers, then size, then
    // border, then the plan. Border 2 is refused but 0 is accepted, which leaves the plan as the
    // only thing wrong in the last two calls.
    EXPECT_EQ(StatusNullPointer, status(nullptr, {0, 1}, 2, other, buffer));
    EXPECT_EQ(StatusNullPointer, status(&src, {0, 1}, 2, other, nullptr));
    EXPECT_EQ(StatusBadSize, status(&src, {0, 1}, 2, other, buffer));
    for (const int border : {2, 3, 4, 5, 7, 9})
        EXPECT_EQ(StatusBadBorder, status(&src, {1, 1}, border, other, buffer));
    EXPECT_EQ(StatusBadSpecId, status(&src, {1, 1}, 0, other, buffer));
    EXPECT_EQ(StatusBadSpecId, status(&src, {1, 1}, 0, otherType, buffer));
}

} // namespace

// Each use in the included list becomes one call of check, with the function's name as text for
// the trace. The macro brings its own semicolon.
#define TZO_FILTER_BILATERAL_BORDER(name, T, layout) check<T, tzo::layout>(#name, name);
TEST(FilterBilateralBorder, EveryForm)
{
#include "restore/filterbilateralborder.inc"
}

TEST(FilterBilateralBorder, Sizes)
{
    int plan = 0, buffer = 0;
    const auto sizes = [&](TzoExtent size, int radius, TzoPixelType type, int channels,
                           int filter = TzoBilateralGauss, int distance = TzoDistanceL2) {
        return tzoiFilterBilateralBorderGetBufferSize(filter, size, radius, type, channels, distance, &plan,
                                                      &buffer);
    };
    EXPECT_EQ(StatusOk, sizes({100, 100}, 3, TzoPixel8u, 1));
    EXPECT_EQ(1260, plan);
    EXPECT_EQ(2240, buffer);
    EXPECT_EQ(StatusOk, sizes({100, 50}, 1, TzoPixel32f, 1));
    EXPECT_EQ(3360, buffer);
    EXPECT_EQ(StatusOk, sizes({5, 5}, 3, TzoPixel32f, 1));
    EXPECT_EQ(240, plan);
    EXPECT_EQ(StatusOk, sizes({5, 5}, 3, TzoPixel8u, 1));
    EXPECT_EQ(128, buffer);

    // Sizes that overflow must be refused before anything is written. The initialisation even gets
    // the variable buffer as its plan, and that must keep the 128 of the last successful call.
    for (const auto& [size, radius] : {std::pair{TzoExtent{1, 1}, INT_MAX}, {{INT_MAX, INT_MAX}, 1}}) {
        EXPECT_EQ(StatusBadSize, sizes(size, radius, TzoPixel8u, 1));
        EXPECT_EQ(StatusBadSize,
                  tzoiFilterBilateralBorderInit(TzoBilateralGauss, size, radius, TzoPixel8u, 1, TzoDistanceL2,
                                                1, 1, reinterpret_cast<TzoFilterBilateralPlan*>(&buffer)));
        EXPECT_EQ(128, buffer);
    }
    // From here each check is reached only once the earlier ones pass: size, radius, filter and
    // distance, pixel type, channels.
    EXPECT_EQ(StatusBadSize, sizes({0, 1}, 0, 0, 0, 0));
    EXPECT_EQ(StatusBadMaskSize, sizes({1, 1}, 0, 0, 0, 0));
    EXPECT_EQ(StatusNotSupported, sizes({1, 1}, 1, 0, 0, TzoBilateralGaussFast));
    EXPECT_EQ(StatusNotSupported, sizes({1, 1}, 1, 0, 0, TzoBilateralGauss, 1));
    EXPECT_EQ(StatusBadDataType, sizes({1, 1}, 1, TzoPixel16u, 0));
    EXPECT_EQ(StatusBadChannelCount, sizes({1, 1}, 1, TzoPixel8u, 4));
    // A null plan is reported ahead of everything else that is wrong here.
    EXPECT_EQ(StatusNullPointer, tzoiFilterBilateralBorderInit(0, {0, 0}, 0, 0, 0, 0, 1, 1, nullptr));
}

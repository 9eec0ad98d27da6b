// Checks linear filters against their definition, with weights and values whose sums are exact in any order.
#pragma once

#include "frame/image.h"
#include "support/canvas.h"

#include <cmath>
#include <functional>
#include <gtest/gtest.h>
#include <limits>

namespace tzo::test {

// A source in memory that ends with the last pixel that the kernel reaches, so that the sanitizers see every
// step beyond. Positions count from the region's first pixel.
template <class T> class Surroundings {
public:
    Surroundings(TzoExtent region, int channels, TzoExtent kernel, TzoCoord anchor, int gap, int offset)
        : channels(channels),
          left(kernel.width - 1 - anchor.x),
          top(kernel.height - 1 - anchor.y),
          width(region.width + kernel.width - 1),
          height(region.height + kernel.height - 1),
          step(width * channels * int{sizeof(T)} + gap),
          offset(offset),
          memory(offset + std::size_t(step) * height - gap)
    {
    }
    const T* region() const { return reinterpret_cast<const T*>(cell(0, 0, 0)); }
    T get(int x, int y, int c) const
    {
        T value;
        std::memcpy(&value, cell(x, y, c), sizeof(T));
        return value;
    }
    template <class F> void fill(F next)
    {
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width * channels; ++x) {
                const T value = next();
                std::memcpy(memory.data() + offset + y * std::ptrdiff_t{step} + x * sizeof(T), &value,
                            sizeof(T));
            }
    }

private:
    const unsigned char* cell(int x, int y, int c) const
    {
        return memory.data() + offset + (y + top) * std::ptrdiff_t{step} +
               ((x + left) * channels + c) * std::ptrdiff_t{sizeof(T)};
    }
    int channels, left, top, width, height;

public:
    const int step;

private:
    int offset;
    std::vector<unsigned char> memory;
};

template <class S, class D, class K>
using FilterCall =
    std::function<TzoResultCode(const S*, int, D*, int, TzoExtent, const K*, TzoExtent, TzoCoord)>;

// The rounding of filters whose weights are floating-point numbers: 32s alone rounds ties away from zero.
template <class D> D rounded(double sum)
{
    if constexpr (std::is_floating_point_v<D>) return static_cast<D>(sum);
    const double whole = std::is_same_v<D, Tzo32s> ? std::round(sum) : std::nearbyint(sum);
    const double smallest = std::numeric_limits<D>::min(), largest = std::numeric_limits<D>::max();
    return static_cast<D>(std::min(std::max(whole, smallest), largest));
}

template <class L, class S, class D, class K>
void checkFilter(const char* name, TzoExtent size, TzoExtent kernel, TzoCoord anchor, Placement placement,
                 FilterCall<S, D, K> call)
{
    std::mt19937 random(size.width * 100 + kernel.width);
    RandomValues<S> values(size.width);
    Surroundings<S> src(size, L::channels, kernel, anchor, placement.gap, placement.offset);
    src.fill([&] { return static_cast<S>(std::is_floating_point_v<S> ? std::round(values()) : values()); });

    // Quarters, so that halves come up; few are not zero, so that 24 bits hold every sum.
    std::vector<K> weights(kernel.width * kernel.height);
    const int every = 1 + kernel.width * kernel.height / 40;
    for (std::size_t i = 0; i < weights.size(); i += every)
        weights[i] = static_cast<K>(int(random() % 9) - 4) / 4;

    Canvas<D> dst(size, L::channels, placement), expected(size, L::channels, placement);
    dst.fill(RandomValues<D>(1));
    expected.fill([&](int x, int y, int c) {
        if (c >= L::used) return dst.get(x, y, c);
        double sum = 0;
        for (int v = 0; v < kernel.height; ++v)
            for (int u = 0; u < kernel.width; ++u)
                if (const double weight = weights[v * kernel.width + u]; weight != 0)
                    sum += weight * src.get(x + anchor.x - u, y + anchor.y - v, c);
        return rounded<D>(sum);
    });
    ASSERT_EQ(StatusOk,
              call(src.region(), src.step, dst.data(), dst.step(), size, weights.data(), kernel, anchor));
    ASSERT_TRUE(dst == expected) << name << " " << size.width << " x " << size.height << ", kernel "
                                 << kernel.width << " x " << kernel.height << ", offset " << placement.offset;
}

// `shape` is {1, 1} for kernels of any shape, {1, 0} for those of one row, {0, 1} for those of one column.
template <class L, class S, class D, class K>
void checkFilter(const char* name, TzoExtent shape, FilterCall<S, D, K> call)
{
    struct Case {
        TzoExtent size, kernel;
        TzoCoord anchor;
    };
    // Regions around the number of sums formed at a time, and more than one tile; kernels of one, some and
    // many passes, and those that are added in blocks; anchors inside and outside; a last row of results that
    // is alone in its group, where work memory is full.
    const Case cases[] = {
        {{1, 1}, {1, 1}, {0, 0}},     {{7, 3}, {3, 3}, {1, 1}},   {{33, 2}, {2, 5}, {0, 4}},
        {{65, 9}, {7, 2}, {3, 0}},    {{70, 5}, {5, 7}, {2, 6}},  {{21, 3}, {11, 6}, {10, 0}},
        {{600, 20}, {4, 4}, {5, -1}}, {{9, 2}, {24, 9}, {-2, 9}}, {{66, 2}, {30, 200}, {15, 100}},
        {{3, 57}, {3, 3}, {2, 2}},    {{2, 21}, {2, 55}, {0, 9}}, {{3, 5}, {531, 2}, {9, 0}}};
    for (Case c : cases) {
        if (!shape.width) c.kernel.width = 1, c.anchor.x = 0;
        if (!shape.height) c.kernel.height = 1, c.anchor.y = 0;
        for (const Placement placement : {Placement{}, Placement{1, 5}})
            checkFilter<L, S, D, K>(name, c.size, c.kernel, c.anchor, placement, call);
    }
}

// A NaN, an infinity and a huge value change no result whose window they are not in; the middle of its own
// shows them. filter(src, srcStep, dst, dstStep, size) has a window of `kernel`, whose upper left corner
// `src` points at.
template <class T> void checkStayInWindows(const char* name, int channels, TzoExtent kernel, auto filter)
{
    const TzoExtent size{70, 9};
    Canvas<T> src({size.width + kernel.width - 1, size.height + kernel.height - 1}, channels);
    src.fill(RandomValues<T>(1));
    Canvas<T> clean(size, channels), dst(size, channels);
    ASSERT_EQ(StatusOk, filter(src.data(), src.step(), clean.data(), clean.step(), size));
    const TzoCoord middle{31, 4}, place{middle.x + kernel.width / 2, middle.y + kernel.height / 2};
    for (const T value : {std::numeric_limits<T>::quiet_NaN(), std::numeric_limits<T>::infinity(), T(1e30)}) {
        src.set(place.x, place.y, 0, value);
        ASSERT_EQ(StatusOk, filter(src.data(), src.step(), dst.data(), dst.step(), size));
        EXPECT_FALSE(std::abs(dst.get(middle.x, middle.y)) < 1e20) << name;
        dst.each([&](int x, int y, int c) {
            const bool sees = c == 0 && x <= place.x && place.x < x + kernel.width && y <= place.y &&
                              place.y < y + kernel.height;
            ASSERT_TRUE(sees || clean.get(x, y, c) == dst.get(x, y, c)) << name << " " << x << ", " << y;
        });
    }
}

// Pointers come first, then sizes, then steps: `sizeFirst` forms look at the width before all.
template <class L, class S, class D, class K>
void checkStatuses(const char* name, bool sizeFirst, int kernelWidth, FilterCall<S, D, K> call)
{
    const std::vector<S> src(3 * (2 + kernelWidth - 1) * L::channels);
    std::vector<D> dst(3 * 2 * L::channels);
    const K weights[9] = {};
    const int srcStep = (2 + kernelWidth - 1) * L::channels * sizeof(S),
              dstStep = 2 * L::channels * sizeof(D);
    const TzoExtent kernel{kernelWidth, kernelWidth > 1 ? 1 : 3};
    const auto status = [&](const S* from, int fromStep, D* to, int toStep, TzoExtent size, const K* k,
                            TzoExtent kernel) {
        return call(from, fromStep, to, toStep, size, k, kernel, {kernel.width - 1, kernel.height - 1});
    };
    EXPECT_EQ(StatusOk, status(src.data(), srcStep, dst.data(), dstStep, {2, 1}, weights, kernel)) << name;
    const auto nothing = sizeFirst ? StatusBadSize : StatusNullPointer;
    EXPECT_EQ(nothing, status(nullptr, srcStep, dst.data(), dstStep, {0, 1}, weights, kernel)) << name;
    EXPECT_EQ(nothing, status(src.data(), srcStep, nullptr, dstStep, {0, 1}, weights, kernel)) << name;
    EXPECT_EQ(nothing, status(src.data(), srcStep, dst.data(), dstStep, {0, 1}, nullptr, kernel)) << name;
    EXPECT_EQ(StatusNullPointer, status(src.data(), 0, dst.data(), 0, {2, 0}, nullptr, kernel)) << name;
    EXPECT_EQ(StatusBadSize, status(src.data(), 0, dst.data(), dstStep, {2, 0}, weights, kernel)) << name;
    EXPECT_EQ(StatusBadSize, status(src.data(), 0, dst.data(), dstStep, {2, 1}, weights, {0, 0})) << name;
    EXPECT_EQ(StatusBadStep, status(src.data(), srcStep - 1, dst.data(), dstStep, {2, 1}, weights, kernel))
        << name;
    EXPECT_EQ(StatusBadStep, status(src.data(), srcStep, dst.data(), dstStep - 1, {2, 1}, weights, kernel))
        << name;
}

} // namespace tzo::test

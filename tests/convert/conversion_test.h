// Checks functions that make each value of one image from the value at the same position of another.
#pragma once

#include "frame/image.h"
#include "support/canvas.h"

#include <cmath>
#include <gtest/gtest.h>
#include <limits>
#include <random>
#include <xmmintrin.h>

namespace tzo::test {

// Values around everything that a conversion may treat specially.
template <class T> class TrickyValues {
public:
    explicit TrickyValues(unsigned seed) : engine(seed), plain(seed) {}
    T operator()(int = 0, int = 0, int = 0)
    {
        if constexpr (std::is_integral_v<T>)
            return plain();
        else {
            constexpr T infinity = std::numeric_limits<T>::infinity();
            constexpr T special[] = {
                0,        0.49999997F, 0.5F,    1.5F,       2.5F,     126.5F,
                127.5F,   128.5F,      254.5F,  255.5F,     32767.5F, 32768,
                65534.5F, 65535.5F,    8388609, 2147483520, 0x1p31F,  4294967040,
                0x1p32F,  1e10F,       3e38F,   1e-45F,     infinity, std::numeric_limits<T>::quiet_NaN()};
            const T sign = engine() % 2 ? 1 : -1;
            if (engine() % 2) return std::copysign(special[engine() % std::size(special)], sign);
            return sign *
                   std::ldexp(static_cast<T>(engine() % (1 << 24)), static_cast<int>(engine() % 40) - 30);
        }
    }

private:
    std::mt19937 engine;
    RandomValues<T> plain;
};

// Widths around the number of lanes.
inline constexpr TzoExtent sizes[] = {{1, 1}, {7, 3}, {33, 2}, {100, 2}};

// call(src, srcStep, dst, dstStep, size); define(x) is the result for one value. The caller's control
// register must not matter and must come back as it was.
template <class S, class D, class L, class Call, class Define>
void checkValues(const std::string& name, bool takesAnyStep, Call call, Define define)
{
    unsigned seed = 1;
    for (const TzoExtent size : sizes)
        for (const Placement placement : placements) {
            if (placement.bottomUp && !takesAnyStep) continue;
            Canvas<S> src(size, L::channels, otherIfEven(size.height, placement));
            Canvas<D> dst(size, L::channels, placement);
            src.fill(TrickyValues<S>(seed++));
            dst.fill(RandomValues<D>(seed++));
            Canvas<D> expected = dst;
            src.each([&](int x, int y, int c) {
                if (c < L::used) expected.set(x, y, c, define(src.get(x, y, c)));
            });

            const unsigned before = _mm_getcsr(), settings = 0xFFC0;
            const bool followsMode = std::is_floating_point_v<D>; // such results round as the caller does
            if (!followsMode && seed % 4 == 1) _mm_setcsr(before | _MM_ROUND_TOWARD_ZERO);
            const unsigned callers = _mm_getcsr();
            const auto status = call(src.data(), src.step(), dst.data(), dst.step(), size);
            const unsigned after = _mm_getcsr();
            _mm_setcsr(before);

            ASSERT_EQ(StatusOk, status) << name;
            ASSERT_EQ(callers & settings, after & settings) << name;
            ASSERT_TRUE(dst.intact()) << name;
            src.each([&](int x, int y, int c) {
                ASSERT_EQ(expected.get(x, y, c), dst.get(x, y, c))
                    << name << " of " << +src.get(x, y, c) << " at " << x << ", " << y << " of " << size.width
                    << " x " << size.height << ", channel " << c;
            });
        }
}

// Pointers, sizes, steps: the first that is wrong decides.
template <class S, class D, class Call> void checkStatuses(const char* name, bool takesAnyStep, Call call)
{
    S src[4] = {};
    D dst[4] = {};
    const int srcStep = sizeof(src), dstStep = sizeof(dst);
    const auto badStep = takesAnyStep ? StatusOk : StatusBadStep;
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, dst, 0, TzoExtent{0, 1})) << name;
    EXPECT_EQ(StatusNullPointer, call(src, 0, nullptr, 0, TzoExtent{0, 1})) << name;
    EXPECT_EQ(StatusBadSize, call(src, 0, dst, 0, TzoExtent{0, 1})) << name;
    EXPECT_EQ(StatusBadSize, call(src, 0, dst, 0, TzoExtent{1, -1})) << name;
    EXPECT_EQ(badStep, call(src, 0, dst, dstStep, TzoExtent{1, 1})) << name;
    EXPECT_EQ(badStep, call(src, srcStep, dst, 0, TzoExtent{1, 1})) << name;
}

} // namespace tzo::test

// Values for comparisons: few enough to meet again, with the ends of the type, both zeros and NaN among them.
#pragma once

#include "frame/perchannel.h"
#include "support/canvas.h"

#include <iterator>
#include <limits>
#include <random>

namespace tzo::test {

template <class T> class Choice {
public:
    explicit Choice(unsigned seed) : engine(seed) {}
    T operator()(int = 0, int = 0, int = 0) { return values[engine() % std::size(values)]; }

private:
    using Limits = std::numeric_limits<T>;
    static constexpr T least = Limits::has_infinity ? -Limits::infinity() : Limits::min();
    static constexpr T most = Limits::has_infinity ? Limits::infinity() : Limits::max();
    // For integers the last two are 0 again.
    static constexpr T values[] = {least, most, 0, 1, 100, 101, static_cast<T>(-0.0F), Limits::quiet_NaN()};

    std::mt19937 engine;
};

// The constants of a call, as functions of this layout take them.
template <class T, class L> PerChannel<T, L> perChannel(const T* values)
{
    if constexpr (L::channels == 1) {
        T value;
        std::memcpy(&value, values, sizeof(T));
        return value;
    } else
        return values;
}

// Widths around the number of pixels that are processed together.
inline constexpr TzoExtent regions[] = {{1, 1}, {7, 3}, {33, 2}, {100, 3}};

} // namespace tzo::test

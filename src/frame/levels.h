// Which levels a value lies between. Interval i reaches from level i up to, but without, level i + 1; NaN lies in none.
#pragma once

#include "frame/image.h"

namespace tzo {

// What levels between values of type T are given as.
template <class T> using Level = std::conditional_t<std::is_floating_point_v<T>, Tzo32f, Tzo32s>;

template <class V> class Levels {
public:
    // Values search side by side, since each step waits for the one before.
    static constexpr int together = 8;

    Levels(const Cell<V>* levels, int count) : levels(levels), intervals(count - 1), rising(true)
    {
        for (int i = 0; i < intervals; ++i)
            if (!(levels[i] <= levels[i + 1])) rising = false; // or one is NaN
    }
    bool rise() const { return rising; }

    // The first interval that holds each value, or -1.
    void find(const V (&values)[together], int (&found)[together]) const
    {
        if (!rising) {
            for (int i = 0; i < together; ++i) found[i] = search(values[i]);
            return;
        }
        for (int& place : found) place = 0;
        for (int left = intervals, half; left > 1; left -= half) {
            half = left / 2;
            for (int i = 0; i < together; ++i) found[i] += levels[found[i] + half] <= values[i] ? half : 0;
        }
        const V first = levels[0], last = levels[intervals];
        for (int i = 0; i < together; ++i)
            if (!(values[i] >= first && values[i] < last)) found[i] = -1;
    }

private:
    int search(V value) const
    {
        for (int i = 0; i < intervals; ++i)
            if (value >= levels[i] && value < levels[i + 1]) return i;
        return -1;
    }

    const Cell<V>* levels;
    int intervals;
    bool rising;
};

} // namespace tzo

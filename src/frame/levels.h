// Which levels a value lies between. Interval i reaches from level i up to, but without, level i + 1; NaN lies in none.
#pragma once

#include "frame/image.h"

namespace tzo {

// What levels between values of type T are given as.
template <class T> using Level = std::conditional_t<std::is_floating_point_v<T>, Tzo32f, Tzo32s>;

template <class V> class Levels {
public:
    Levels(const Cell<V>* levels, int count) : levels(levels), intervals(count - 1), rising(true)
    {
        for (int i = 0; i < intervals; ++i)
            if (!(levels[i] <= levels[i + 1])) rising = false; // or one is NaN
    }
    bool rise() const { return rising; }

    // each(x, value, interval) for every pixel of a row; the interval is the first that holds the value, or -1.
    template <int stride, class T, class F> void find(const Cell<T>* row, std::ptrdiff_t width, F each) const
    {
        std::ptrdiff_t x = 0;
        for (; x + together <= width; x += together) {
            V values[together];
            int found[together];
            for (int i = 0; i < together; ++i) values[i] = row[(x + i) * stride];
            search(values, found);
            for (int i = 0; i < together; ++i) each(x + i, values[i], found[i]);
        }
        for (; x < width; ++x) {
            const V value[] = {row[x * stride]};
            int found[1];
            search(value, found);
            each(x, *value, *found);
        }
    }

private:
    static constexpr int together = 8; // values search side by side, since each step waits for the one before

    template <int count> void search(const V (&values)[count], int (&found)[count]) const
    {
        if (!rising) {
            for (int i = 0; i < count; ++i) found[i] = firstWith(values[i]);
            return;
        }
        for (int& place : found) place = 0;
        for (int left = intervals, half; left > 1; left -= half) {
            half = left / 2;
            for (int i = 0; i < count; ++i) found[i] += levels[found[i] + half] <= values[i] ? half : 0;
        }
        const V first = levels[0], last = levels[intervals];
        for (int i = 0; i < count; ++i)
            if (!(values[i] >= first && values[i] < last)) found[i] = -1;
    }
    int firstWith(V value) const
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

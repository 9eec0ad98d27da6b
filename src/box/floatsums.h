// Window sums of 32f pixels in double precision, as running sums for as long as that gives the same bits.
//
// Where the magnitudes of an image lie within a few powers of two of each other, as those of photographs do,
// a double holds every sum exactly, in whatever order. From the first row that spoils this, windows are
// summed in the fixed order of frame/slidingwindow.h.
#pragma once

#include "frame/simd/mxcsr.h"
#include "frame/slidingwindow.h"

#include <bit>

namespace tzo::box {

// The largest and the smallest exponent of the values seen so far, zeros aside.
class ExponentRange {
public:
    TZO_KERNEL void note(const Unaligned<Tzo32f>* row, std::ptrdiff_t length)
    {
        Keys low = lowest, high = highest;
        forEachVector<Keys::count>(row, length, pageBytes, [&](std::ptrdiff_t, auto values) {
            // The sign is rotated into the lowest bit, so that -0, which running sums would lose, counts as a
            // denormal.
            const Keys bits = reinterpret<Tzo32u>(values), keys = bits << 1 | bits >> 31;
            low = min(low, keys - 1); // 0 wraps
            high = max(high, keys);
        });
        Tzo32u lows[Keys::count], highs[Keys::count];
        low.store(lows);
        high.store(highs);
        for (const Tzo32u key : lows) lowest = std::min(lowest, key);
        for (const Tzo32u key : highs) highest = std::max(highest, key);
    }

    // Whether a double holds every sum of `count` of them.
    bool sumsAreExact(std::uint64_t count) const
    {
        constexpr int spareBits = 53 - 24, notFinite = 255;
        const int least = lowest >> 24, most = highest >> 24;
        return least > 0 && most < notFinite &&
               most - least + static_cast<int>(std::bit_width(count)) <= spareBits;
    }

private:
    using Keys = Lanes<Tzo32u, 16>;
    Tzo32u lowest = UINT32_MAX, highest = 0;
};

// Whether running sums are faster, and allowed: where rounding goes down, x - x is -0.
inline bool sumsMayRun(TzoExtent mask)
{
    constexpr int leastHeight = 7;
    return mask.height >= leastHeight && (readMxcsr() & _MM_ROUND_MASK) != _MM_ROUND_DOWN;
}

// A SlidingWindow<Plus, Tzo64f, Tzo32f> whose sums run for as long as they are exact.
class FloatSums {
public:
    FloatSums(Arena& arena, std::ptrdiff_t length, TzoExtent mask)
        : length(length), mask(mask), running(arena, length, mask), ordered(arena, length, mask)
    {
    }

    void start()
    {
        running.start();
        range = {};
        rowsAbove = 0;
        isExact = true;
    }
    bool enter(const Unaligned<Tzo32f>* row)
    {
        if (isExact) {
            range.note(row, length);
            const std::uint64_t terms =
                std::uint64_t{2} * mask.width * mask.height; // with those about to leave
            if (!range.sumsAreExact(terms)) startOrdered();
        }
        rowsAbove = std::min(rowsAbove + 1, mask.height - 1);
        return isExact ? running.enter(row) : ordered.enter(row);
    }
    template <class L, class Finish>
    void write(Unaligned<Tzo32f>* to, std::ptrdiff_t width, Finish finish) const
    {
        isExact ? running.write<L>(to, width, finish) : ordered.write<L>(to, width, finish);
    }

private:
    // In place, the rows above are overwritten: they come from the ring buffer of the running sums.
    void startOrdered()
    {
        isExact = false;
        ordered.start();
        for (int i = mask.height - rowsAbove; i < mask.height; ++i) ordered.enter(running.row(i));
    }

    std::ptrdiff_t length;
    TzoExtent mask;
    SlidingWindow<Plus, Tzo64f, Tzo32f, Unchanged, true> running;
    SlidingWindow<Plus, Tzo64f, Tzo32f> ordered;
    ExponentRange range;
    int rowsAbove = 0; // of the next window
    bool isExact = true;
};

} // namespace tzo::box

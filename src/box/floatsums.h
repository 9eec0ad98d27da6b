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

// Running sums for as long as they are exact, then ordered ones.
class FloatSums {
public:
    FloatSums(Arena& arena, std::ptrdiff_t length, TzoExtent mask)
        : length(length), mask(mask), running(arena, length, mask), ordered(arena, length, mask)
    {
    }

    // `first` is the top left pixel of the first window.
    template <class L, class Finish>
    void run(Image<const Tzo32f> first, Image<Tzo32f> dst, TzoExtent size, Finish finish)
    {
        const std::ptrdiff_t halo = mask.height - 1, rows = size.height + halo;
        const std::uint64_t terms = std::uint64_t{2} * mask.width * mask.height; // with those about to leave
        ExponentRange range;
        std::ptrdiff_t y = 0;
        running.start();
        for (; y < rows; ++y) {
            range.note(first.row(y), length);
            if (!range.sumsAreExact(terms)) break;
            if (running.enter(first.row(y))) running.write<L>(dst.row(y - halo), size.width, finish);
        }
        if (y == rows) return;

        // In place, the rows above are overwritten: they come from the ring buffer of the running sums.
        ordered.start();
        for (std::ptrdiff_t i = mask.height - std::min(y, halo); i < mask.height; ++i)
            ordered.enter(running.row(i));
        for (; y < rows; ++y)
            if (ordered.enter(first.row(y))) ordered.write<L>(dst.row(y - halo), size.width, finish);
    }

private:
    std::ptrdiff_t length;
    TzoExtent mask;
    SlidingWindow<Plus, Tzo64f, Tzo32f, Unchanged, true> running;
    SlidingWindow<Plus, Tzo64f, Tzo32f> ordered;
};

// The same as reduceWindows<L, Plus, Tzo64f>() with a border in memory.
template <class L, class Finish>
TzoResultCode sumFloatWindows(Image<const Tzo32f> src, Image<Tzo32f> dst, TzoExtent size, TzoExtent mask,
                              TzoCoord anchor, Finish finish)
{
    constexpr int leastRunningHeight = 7; // from here on, running sums are faster
    const bool roundsDown = (readMxcsr() & _MM_ROUND_MASK) == _MM_ROUND_DOWN; // x - x is -0 then
    if (mask.height < leastRunningHeight || roundsDown)
        return reduceWindows<L, Plus, Tzo64f>(
            BorderedRows<Tzo32f, L>(src, size, haloOf(mask, anchor), TzoBorderInMemory), dst, size, mask,
            anchor, finish);

    const std::ptrdiff_t length = (std::ptrdiff_t{size.width} + mask.width - 1) * L::channels;
    Arena counted;
    FloatSums(counted, length, mask);
    const Scratch<std::byte> memory(counted.bytes());
    if (!memory) return StatusNoMemory;
    Arena arena(memory.data());
    FloatSums(arena, length, mask)
        .run<L>(src.from(-anchor.y, -std::ptrdiff_t{anchor.x} * L::channels), dst, size, finish);
    return StatusOk;
}

} // namespace tzo::box

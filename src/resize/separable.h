// The separable resampler behind every resize that weighs neighbours: a horizontal pass filters source rows,
// a vertical pass adds up filtered rows. Instantiated in separable.cpp.
#pragma once

#include "resize/tile.h"

namespace tzo::resize {

enum class Rounding {
    nearest,    // in the processor's rounding mode
    halvesAway, // to the nearest, halves away from zero
    towardZero
};

// How products are added. It decides the last bits of results, which are a contract of each family.
enum class Order {
    pairwise,
    sequential // rows one after the other; a fraction t weighs two rows by 1 - t and t
};

struct Arithmetic {
    Rounding rounding = Rounding::nearest;
    Order order = Order::pairwise;
    bool byFactors = false; // columns are added as resizes by factors do, see horizontal.h
};

// The work memory of a tile: a ring buffer of filtered rows. The last row of a window is never in it.
struct RowRing {
    static constexpr int blockBytes = 128; // the vertical pass reads so many, of shorter rows too

    std::ptrdiff_t rows, stride; // in bytes
    Bytes bytes;
    std::byte* memory;

    RowRing(Arena& arena, Tzo32s width, int channels, std::ptrdiff_t half, int valueBytes)
        : rows(2 * half - 1),
          stride(roundUp(std::ptrdiff_t{width} * channels * valueBytes, 32)),
          bytes(Bytes(rows - 1) * stride + std::max<std::ptrdiff_t>(stride, blockBytes)),
          memory(arena.take<std::byte>(bytes))
    {
    }
    static Bytes bytesAtAnyAddress(Tzo32s width, int channels, std::ptrdiff_t half, int valueBytes = 4)
    {
        Arena counted;
        RowRing(counted, width, channels, half, valueBytes);
        return counted.bytesAtAnyAddress();
    }
};

// Computes a tile, which may be empty. Beyond the readable columns and rows, the border is replicated.
template <class L, class T> void resample(const Tile<T>& tile, Arithmetic arithmetic = {});

// A tile of one row, whose vertical taps are a FilterWindow, in the sequential order. It needs no work
// memory.
template <class L, class T> void resampleOneRow(const Tile<T>& tile);

// The same, with another arithmetic in the edge bands.
template <class L, class T>
void resampleWithBands(const Tile<T>& tile, const EdgeBands& bands, Arithmetic inBands)
{
    const Tzo32s width = tile.size.width, height = tile.size.height;
    const Tzo32s right = std::max(bands.left, width - bands.right),
                 bottom = std::max(bands.top, height - bands.bottom);
    const auto part = [&](Tzo32s x, Tzo32s y, Tzo32s endX, Tzo32s endY, Arithmetic arithmetic) {
        if (x < endX && y < endY) resample<L>(tile.part(x, y, endX - x, endY - y, L::channels), arithmetic);
    };
    part(0, 0, width, bands.top, inBands);
    part(0, bands.top, bands.left, bottom, inBands);
    part(bands.left, bands.top, right, bottom, {});
    part(right, bands.top, width, bottom, inBands);
    part(0, bottom, width, height, inBands);
}

} // namespace tzo::resize

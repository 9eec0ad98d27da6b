// Overlap-save FFT correlation of an image of any size, for convolutions and template matching:
//
//     const Correlation geometry(imageSize, kernelSize, TzoResultFull);
//     const Tiling tiling = quickestTiling(geometry, sizeof(Tzo32f), directTime);
//     const OverlapSave<Tzo32f> fft(geometry, tiling, arena);
//     fft.fillTables();
//     fft.setKernel([&](int y, Tzo32f* to) { /* row y; a flipped kernel convolves */ });
//     geometry.eachTile(tiling.tile, [&](Tile tile) {
//         fft.run(tile, [&](int x, int y, int count, Tzo32f* to) { /* pixels from there on */ },
//                 [&](int y, const Tzo32f* sums) { /* row y of the tile */ });
//     });
//
// Rounding errors follow the largest values under a tile, not those under a window. Integers of up to 16 bits
// want double precision: their sums are then exact once they are rounded.
#pragma once

#include "frame/memory/bytes.h"
#include "transform/fft/realfft2d.h"

#include <algorithm>
#include <optional>

namespace tzo::transform {

// Results that are computed together.
struct Tile {
    std::int64_t left, top;
    int width, height;
};

// The geometry of a correlation: the positions of a kernel over a zero-padded image.
struct Correlation {
    TzoExtent image, kernel;
    std::int64_t width, height; // of the result; below 1 where a valid one does not exist
    TzoCoord first;             // the pixel under the kernel's first one, for the first result

    // `shape` is TzoResultFull, TzoResultSame or TzoResultValid.
    Correlation(TzoExtent image, TzoExtent kernel, TzoAlgorithmWord shape);

    template <class F> void eachTile(TzoExtent most, F f) const
    {
        for (std::int64_t top = 0; top < height; top += most.height)
            for (std::int64_t left = 0; left < width; left += most.width)
                f(Tile{left, top, static_cast<int>(std::min<std::int64_t>(most.width, width - left)),
                       static_cast<int>(std::min<std::int64_t>(most.height, height - top))});
    }

    // `count` values from where the window of result (left, top) begins. read(x, y, count, to) is asked for
    // those that lie in the image.
    template <class T, class Read>
    void readPadded(std::int64_t left, std::int64_t top, std::int64_t count, T* to, Read read) const
    {
        const std::int64_t x = first.x + left, y = first.y + top;
        const std::int64_t begin =
            0 <= y && y < image.height ? std::clamp<std::int64_t>(-x, 0, count) : count;
        const std::int64_t end = std::clamp(image.width - x, begin, count);
        std::fill_n(to, begin, T{});
        if (begin < end)
            read(static_cast<int>(x + begin), static_cast<int>(y), static_cast<int>(end - begin), to + begin);
        std::fill(to + end, to + count, T{});
    }
};

// Estimated times. They are saturating integers, so that a size query and the call that it serves choose
// alike whatever the rounding mode and the sizes.
using Picoseconds = Bytes;

struct Tiling {
    TzoExtent tile = {}, transform = {}; // results of a transform, and its size

    // False where the FFT does not pay, or the kernel is too long for it.
    explicit operator bool() const { return transform.width > 0; }
};

// The quickest tiling for transforms of values of that size, if any takes less than `limit`.
Tiling quickestTiling(const Correlation& geometry, int valueBytes, std::optional<Picoseconds> limit = {});

template <class T> class OverlapSave {
public:
    OverlapSave(const Correlation& geometry, const Tiling& tiling, Arena& arena)
        : geometry(geometry),
          size(tiling.transform),
          fft(size, arena),
          ofKernel(arena.take<Complex<T>>(fft.spectrumLength())),
          ofTile(arena.take<Complex<T>>(fft.spectrumLength())),
          work(arena.take<std::byte>(fft.workBytes()))
    {
    }

    void fillTables() const
    {
        fft.fill(nullptr);
        std::fill_n(work, fft.workBytes(), std::byte{}); // whole registers may be read from a row of sums
    }

    template <class ReadRow> void setKernel(ReadRow readRow) const
    {
        const auto fillRow = [&](int y, T* row) {
            readRow(y, row);
            std::fill(row + geometry.kernel.width, row + size.width, T{});
        };
        fft.forward({0, geometry.kernel.height}, fillRow, ofKernel, work);
    }

    // All pixels under the tile are read before the first row is taken.
    template <class Read, class TakeRow> void run(Tile tile, Read read, TakeRow takeRow) const
    {
        // What does not fit into the transform is zero padding, which wraps around from its other end.
        const int columns = std::min(tile.width + geometry.kernel.width - 1, size.width);
        const int rows = std::min(tile.height + geometry.kernel.height - 1, size.height);
        const auto rowOf = [&](std::int64_t y) {
            return static_cast<int>(std::clamp<std::int64_t>(y - geometry.first.y - tile.top, 0, rows));
        };
        const auto fillRow = [&](int y, T* row) {
            geometry.readPadded(tile.left, tile.top + y, columns, row, read);
            std::fill(row + columns, row + size.width, T{});
        };
        fft.forward({rowOf(0), rowOf(geometry.image.height)}, fillRow, ofTile, work);
        multiplyConjugate<T>(ofTile, ofKernel, fft.spectrumLength());
        fft.inverse(ofTile, {0, tile.height}, takeRow, work);
    }

private:
    const Correlation geometry;
    const TzoExtent size;
    const RealFft2D<T> fft;
    Complex<T>* const ofKernel;
    Complex<T>* const ofTile;
    std::byte* const work;
};

} // namespace tzo::transform

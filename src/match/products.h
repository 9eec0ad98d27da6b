// The cross-correlation of a template with the pixels under it, for a tile of positions:
//
//     FftProducts products(geometry, tiling, arena);
//     products.prepare();
//     products.setPattern(weights);
//     products.run(tile, [&](int x, int y, int count, Tzo64f* to) { /* pixels from there on */ },
//                  [&](int y, const Tzo64f* sums) { /* one for each position of row y */ });
//
// DirectProducts sums them, FftProducts uses overlap-save. For integers they agree to the last bit.
#pragma once

#include "frame/simd/interleave.h"
#include "transform/fft/overlapsave.h"

#include <cmath>

namespace tzo::match {

using transform::Correlation;
using transform::OverlapSave;
using transform::Tile;
using transform::Tiling;

// Real is the type of the sums.
template <class Real> class DirectProducts {
public:
    static constexpr int lanes = 8 * registerLanes<Real>; // as many sums as hide their latency

    DirectProducts(const Correlation& geometry, const Tiling& tiling, Arena& arena)
        : geometry(geometry),
          pattern(geometry.kernel),
          stride(roundUp(std::ptrdiff_t{tiling.tile.width}, lanes) +
                 roundUp<std::ptrdiff_t>(pattern.width, 8)),
          block(arena.take<Real>(Bytes(stride) * (Bytes(tiling.tile.height) + pattern.height - 1))),
          weights(arena.take<Real>(Bytes(pattern.width) * pattern.height)),
          row(arena.take<Tzo64f>(stride))
    {
    }

    void prepare() const {}
    void setPattern(const Tzo64f* values)
    {
        std::copy_n(values, std::ptrdiff_t{pattern.width} * pattern.height, weights);
    }

    template <class Read, class TakeRow> void run(Tile tile, Read read, TakeRow takeRow)
    {
        const std::ptrdiff_t length = std::ptrdiff_t{tile.width} + pattern.width - 1;
        for (std::ptrdiff_t y = 0; y < std::ptrdiff_t{tile.height} + pattern.height - 1; ++y) {
            geometry.readPadded(tile.left, tile.top + y, length, row, read);
            std::fill(std::copy_n(row, length, block + y * stride), block + (y + 1) * stride, Real{0});
        }
        for (int y = 0; y < tile.height; ++y) {
            add(block + y * stride, tile.width);
            takeRow(y, static_cast<const Tzo64f*>(row));
        }
    }

private:
    TZO_KERNEL void add(const Real* from, int count) const
    {
        using Sums = Lanes<Real, lanes>;
        for (int x = 0; x < count; x += lanes) {
            Sums sums = Real{0};
            const Real* weight = weights;
            for (int v = 0; v < pattern.height; ++v)
                for (int u = 0; u < pattern.width; ++u)
                    sums = sums + Sums::load(from + v * stride + x + u) * Sums(*weight++);
            convert<Tzo64f>(sums).store(row + x);
        }
    }

    const Correlation& geometry;
    const TzoExtent pattern;
    const std::ptrdiff_t stride;
    Real *const block, *const weights;
    Tzo64f* const row;
};

class FftProducts {
public:
    FftProducts(const Correlation& geometry, const Tiling& tiling, Arena& arena)
        : fft(geometry, tiling, arena), width(geometry.kernel.width)
    {
    }

    void prepare() const { fft.fillTables(); }
    void setPattern(const Tzo64f* values)
    {
        fft.setKernel([&](std::ptrdiff_t y, Tzo64f* row) { std::copy_n(values + y * width, width, row); });
    }
    template <class Read, class TakeRow> void run(Tile tile, Read read, TakeRow takeRow)
    {
        fft.run(tile, read, takeRow);
    }

private:
    const OverlapSave<Tzo64f> fft;
    const int width;
};

// An FFT mixes all values under a tile. This looks at floating-point values on their way there: it takes out
// those that would spoil every result, and tells how large the rounding errors of the others will be.
struct Screening {
    Tzo64f energy = 0;       // the sum of the squares of what passed
    bool hasRemoved = false; // a NaN, an infinity, or a value whose square is one

    TZO_KERNEL void operator()(Tzo64f* values, int count)
    {
        using Numbers = Lanes<Tzo64f, 16>;
        Numbers squares = 0.0;
        int i = 0;
        for (; i + Numbers::count <= count; i += Numbers::count)
            squares = squares + Numbers::load(values + i) * Numbers::load(values + i);
        const auto four = squares.r[0] + squares.r[1] + (squares.r[2] + squares.r[3]);
        const Tzo64f sum = four[0] + four[1] + (four[2] + four[3]);
        if (std::isfinite(sum))
            energy += sum;
        else
            i = 0;
        for (; i < count; ++i)
            if (const Tzo64f square = values[i] * values[i]; std::isfinite(square))
                energy += square;
            else {
                values[i] = 0;
                hasRemoved = true;
            }
    }
};

} // namespace tzo::match

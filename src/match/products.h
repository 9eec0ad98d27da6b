// The sums of the products of a template with the pixels under it, for a tile of places:
//
//     SpectralProducts products(tile, pattern, arena);
//     products.fillTables();
//     products.setPattern(weights);
//     products.run(places, [&](int y, Tzo64f* row) { /* the values of row y */ },
//                  [&](int y, const Tzo64f* sums) { /* one for each place of row y */ });
//
// Two ways to the same sums: for integers, they agree to the last bit.
#pragma once

#include "frame/lanes.h"
#include "transform/realfft2d.h"

namespace tzo {

// Places that are computed together. Where `transform` is 0 x 0, the products are added one by one.
struct Tile {
    TzoExtent places, transform;
};

// Real is the type of the sums.
template <class Real> class DirectProducts {
public:
    DirectProducts(const Tile& tile, TzoExtent pattern, Arena& arena)
        : pattern(pattern),
          places(tile.places.width),
          length(std::ptrdiff_t{tile.places.width} + pattern.width - 1),
          stride((length / lanes + 2) * lanes),
          block(arena.take<Real>(stride * (std::ptrdiff_t{tile.places.height} + pattern.height - 1))),
          weights(arena.take<Real>(std::ptrdiff_t{pattern.width} * pattern.height)),
          row(arena.take<Tzo64f>(stride))
    {
    }

    void fillTables() const {}
    void setPattern(const Tzo64f* values)
    {
        std::copy_n(values, std::ptrdiff_t{pattern.width} * pattern.height, weights);
    }

    template <class ReadRow, class TakeRow> void run(int rows, ReadRow readRow, TakeRow takeRow)
    {
        for (int y = 0; y < rows + pattern.height - 1; ++y) {
            readRow(y, row);
            std::copy_n(row, length, block + y * stride);
        }
        for (int y = 0; y < rows; ++y) {
            add(block + y * stride);
            takeRow(y, static_cast<const Tzo64f*>(row));
        }
    }

private:
    static constexpr int lanes =
        8 * sizeof(Register<Real>) / sizeof(Real); // as many sums as hide their latency

    TZO_KERNEL void add(const Real* from) const
    {
        using Sums = Lanes<Real, lanes>;
        for (int x = 0; x < places; x += lanes) {
            Sums sums = Real{0};
            const Real* weight = weights;
            for (int v = 0; v < pattern.height; ++v)
                for (int u = 0; u < pattern.width; ++u)
                    sums = sums + Sums::load(from + v * stride + x + u) * Sums(*weight++);
            convert<Tzo64f>(sums).store(row + x);
        }
    }

    const TzoExtent pattern;
    const int places;
    const std::ptrdiff_t length, stride;
    Real *const block, *const weights;
    Tzo64f* const row;
};

class SpectralProducts {
public:
    SpectralProducts(const Tile& tile, TzoExtent pattern, Arena& arena)
        : pattern(pattern),
          length(tile.places.width + pattern.width - 1),
          size(tile.transform),
          fft(size, arena),
          ofPattern(arena.take<Complex<Tzo64f>>(fft.spectrumLength())),
          ofSource(arena.take<Complex<Tzo64f>>(fft.spectrumLength())),
          work(arena.take<std::byte>(fft.workBytes()))
    {
    }

    void fillTables() const { fft.fill(nullptr); }
    void setPattern(const Tzo64f* values)
    {
        const auto fillRow = [&](int y, Tzo64f* row) {
            std::fill(std::copy_n(values + std::ptrdiff_t{y} * pattern.width, pattern.width, row),
                      row + size.width, 0.0);
        };
        fft.forward({0, pattern.height}, fillRow, ofPattern, work);
    }

    template <class ReadRow, class TakeRow> void run(int rows, ReadRow readRow, TakeRow takeRow)
    {
        const auto fillRow = [&](int y, Tzo64f* row) {
            readRow(y, row);
            std::fill(row + length, row + size.width, 0.0);
        };
        fft.forward({0, rows + pattern.height - 1}, fillRow, ofSource, work);
        multiplyConjugate<Tzo64f>(ofSource, ofPattern, fft.spectrumLength());
        fft.inverse(ofSource, {0, rows}, takeRow, work);
    }

private:
    const TzoExtent pattern;
    const int length;
    const TzoExtent size;
    RealFft2D<Tzo64f> fft;
    Complex<Tzo64f>*const ofPattern, *const ofSource;
    std::byte* const work;
};

} // namespace tzo

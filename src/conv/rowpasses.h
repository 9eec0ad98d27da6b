// Direct convolution of 32f images, on their pixels as they lie and with 12 KiB of the stack.
//
// A row pass adds the products of up to eight adjacent taps of a kernel row to a tile of sums. The order of
// the passes and the grouping within them decide the last bits, and are a contract: full groups of eight
// columns come first, for the rows of the image from top to bottom, and then the columns that remain. Pixels
// outside the image make no products, so an infinity never meets the padding.
#pragma once

#include "conv/operands.h"
#include "filter/linear.h"
#include "frame/simd/unroll.h"

#include <algorithm>
#include <array>

namespace tzo::conv {

using namespace filter;

// The grouping of full convolutions of four channels. It counts products from the right. All others group
// as the linear filters do.
struct FullC4 {
    template <int taps, class V> static TZO_INLINE V add(order::Taps<taps>, V a, const V (&products)[taps])
    {
        const auto p = [&](int i) { return products[taps - 1 - i]; };
        if constexpr (taps == 1) return a + p(0);
        if constexpr (taps == 2) return a + p(0) + p(1);
        if constexpr (taps == 3) return a + p(1) + (p(0) + p(2));
        if constexpr (taps == 4) return a + p(2) + p(0) + (p(1) + p(3));
        if constexpr (taps == 5) return a + p(0) + (p(2) + p(4)) + (p(1) + p(3));
        if constexpr (taps == 6) return a + p(3) + p(1) + (p(0) + p(5) + (p(2) + p(4)));
        if constexpr (taps == 7) return a + p(3) + (p(1) + p(6)) + (p(0) + p(5) + (p(2) + p(4)));
        if constexpr (taps == 8) return a + p(0) + p(5) + (p(2) + p(4)) + (p(1) + p(6) + (p(3) + p(7)));
    }
};

// Lengths and offsets count values, not pixels.
struct RowPass {
    const Tzo32f* weights;     // of the first product; those of the next ones lie before it
    Image<const Tzo32f> image; // from the beginning of the row that the first row of sums meets
    std::ptrdiff_t imageLength;
    std::ptrdiff_t offset; // in that row, of the first product of the first sum
    Image<Tzo32f> sums;
    std::ptrdiff_t length, rows;
};

template <int channels, class Grouping, int taps> class RowPassKernel {
public:
    static TZO_KERNEL void run(const RowPass& given)
    {
        const RowPass pass = given; // a local copy, which no store can alias
        for (int phase = 0; phase < period; phase += lanes) {
            const Each weights = weightsOf(pass, phase);
            // The first register of this phase that begins at value `at` of the image's row, or behind it.
            const auto from = [&](std::ptrdiff_t at) {
                const std::ptrdiff_t x = std::clamp<std::ptrdiff_t>(at - pass.offset, 0, pass.length);
                return (x - phase + period - 1) / period * period + phase;
            };
            const std::ptrdiff_t begin = from(0), end = std::max(begin, from(pass.imageLength - span + 1));
            for (std::ptrdiff_t x = from(1 - span); x < begin; x += period) addAtEdge(pass, weights, x);
            addInside(pass, weights, begin, end);
            for (std::ptrdiff_t x = end; x < from(pass.imageLength); x += period) addAtEdge(pass, weights, x);
        }
    }

private:
    static constexpr int lanes = registerLanes<Tzo32f>;
    // After so many values the lanes repeat their channels.
    static constexpr int period = channels == 3 ? 3 * lanes : lanes;
    static constexpr int span = lanes + (taps - 1) * channels; // of the values under a register of sums
    using One = Lanes<Tzo32f, lanes>;
    using Each = Lanes<Tzo32f, taps * lanes>; // a register for each product

    static TZO_INLINE Each weightsOf(const RowPass& pass, int phase)
    {
        alignas(32) static constexpr int channelOf[] = {0, 1, 2, 0, 1, 2, 0, 1, 2, 0};
        return Each::make([&](auto t) -> Register<Tzo32f> {
            const Tzo32f* const pixel = pass.weights - t * channels;
            if constexpr (channels == 1)
                return _mm256_set1_ps(*reinterpret_cast<const Unaligned<Tzo32f>*>(pixel));
            const __m128 x =
                channels == 4 ? _mm_loadu_ps(pixel) : _mm_maskload_ps(pixel, _mm_setr_epi32(-1, -1, -1, 0));
            if constexpr (channels == 4) return _mm256_set_m128(x, x);
            const auto* const order = reinterpret_cast<const __m256i_u*>(channelOf + phase % 3);
            return _mm256_permutevar_ps(_mm256_set_m128(x, x), _mm256_loadu_si256(order));
        });
    }

    static TZO_INLINE void add(Unaligned<Tzo32f>* sums, const Each& products)
    {
        const auto sum = order::add<Grouping, taps>(One::load(sums).r[0], products.r);
        One::make([&](auto) { return sum; }).store(sums);
    }

    static TZO_INLINE void addInside(const RowPass& pass, const Each& weights, std::ptrdiff_t begin,
                                     std::ptrdiff_t end)
    {
        if (begin == end) return;
        for (std::ptrdiff_t y = 0; y < pass.rows; ++y) {
            const Unaligned<Tzo32f>* values = pass.image.row(y) + (pass.offset + begin);
            for (Unaligned<Tzo32f>*sums = pass.sums.row(y) + begin, *last = sums + (end - begin); sums < last;
                 sums += period, values += period)
                add(sums,
                    weights * Each::make([&](auto t) { return One::load(values + t * channels).r[0]; }));
        }
    }

    static TZO_INLINE void addAtEdge(const RowPass& pass, const Each& weights, std::ptrdiff_t x)
    {
        const std::ptrdiff_t at = pass.offset + x;
        const auto begin = static_cast<Tzo32f>(std::max<std::ptrdiff_t>(-at, 0));
        const auto end = static_cast<Tzo32f>(std::min<std::ptrdiff_t>(pass.imageLength - at, span));
        const Each index = Each::make(
            [](auto t) { return Register<Tzo32f>{0, 1, 2, 3, 4, 5, 6, 7} + Tzo32f{t * channels}; });
        const auto isInside = (index >= begin) & (index < end);
        const Each used = select(isInside, weights, Each(0));
        for (std::ptrdiff_t y = 0; y < pass.rows; ++y) {
            const Tzo32f* const values = pass.image.from(y, at).pixels;
            add(pass.sums.row(y) + x, used * Each::make([&](auto t) -> Register<Tzo32f> {
                                          return _mm256_maskload_ps(values + t * channels,
                                                                    (__m256i)isInside.r[t]);
                                      }));
        }
    }
};

template <class L> class RowPasses {
public:
    RowPasses(const Operands<L, Tzo32f>& operands, bool isFull) : operands(operands), isFull(isFull) {}

    void run()
    {
        const Correlation& geometry = operands.geometry;
        const int width = static_cast<int>(std::min<std::int64_t>(geometry.width, longestRow / L::channels));
        const int perRow = roundUp(width * L::channels, registerLanes<Tzo32f>);
        const Image<Tzo32f> sums{memory, perRow * std::ptrdiff_t{sizeof(Tzo32f)}};
        geometry.eachTile({width, capacity / perRow}, [&](Tile tile) {
            std::fill_n(memory, perRow * tile.height, -0.0F); // the identity of addition, even for -0
            const int eights = roundDown(geometry.kernel.width, 8);
            addColumns(tile, sums, 0, eights);
            addColumns(tile, sums, eights, geometry.kernel.width);
            pointwise<L>(operands.dst.from(tile.top, tile.left * L::channels), {tile.width, tile.height},
                         Unrounded{}, Image<const Tzo32f>{memory, sums.step});
        });
    }

private:
    static constexpr int capacity = 3072, longestRow = 768; // values

    // Valid convolutions count their columns from the left of the window, full ones from its right.
    void addColumns(Tile tile, Image<Tzo32f> sums, int begin, int end) const
    {
        if (begin == end) return;
        const Correlation& geometry = operands.geometry;
        const std::int64_t top = geometry.first.y + tile.top;
        const std::int64_t lastV =
            std::min<std::int64_t>(geometry.kernel.height, geometry.image.height - top);
        const int taps = std::min(8, end - begin);
        const auto kernel = kernelFor(taps);
        for (std::int64_t v = std::max<std::int64_t>(1 - tile.height - top, 0); v < lastV; ++v) {
            const std::int64_t first = std::max<std::int64_t>(-top - v, 0);
            const std::int64_t last = std::min<std::int64_t>(tile.height, geometry.image.height - top - v);
            for (int i = begin; i < end; i += taps) {
                const int u = isFull ? geometry.kernel.width - i - taps : i;
                kernel({operands.weight(u, v).pixels, operands.image.from(top + v + first),
                        std::ptrdiff_t{geometry.image.width} * L::channels,
                        (geometry.first.x + tile.left + u) * L::channels, sums.from(first),
                        std::ptrdiff_t{tile.width} * L::channels, last - first});
            }
        }
    }

    template <class Grouping>
    static constexpr auto kernels = withIndices<8>([](auto... i) {
        return std::array{&RowPassKernel<L::channels, Grouping, decltype(i)::value + 1>::run...};
    });
    auto kernelFor(int taps) const
    {
        // One-channel kernels of three columns have an order of their own, as in the linear filters.
        if constexpr (L::channels == 1)
            if (!isFull && operands.geometry.kernel.width == 3)
                return &RowPassKernel<1, order::Sequential, 3>::run;
        using Valid = order::Real<L>;
        using Full = std::conditional_t<L::channels == 4, FullC4, Valid>;
        return isFull ? kernels<Full>[taps - 1] : kernels<Valid>[taps - 1];
    }

    const Operands<L, Tzo32f>& operands;
    const bool isFull;
    alignas(64) Tzo32f memory[capacity];
};

} // namespace tzo::conv

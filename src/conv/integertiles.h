// Direct convolution of integers with exact sums: the integer filter, channel by channel and tile by tile.
// All work memory is on the stack, so large kernels are taken in parts, whose sums are added in double
// precision.
#pragma once

#include "conv/operands.h"
#include "filter/integer.h"
#include "frame/rearrange.h"

#include <algorithm>

namespace tzo::conv {

using namespace filter;

// A channel as an image of its own, and back.
template <class L, class T> auto channel(Image<T> image, int c = 0)
{
    using Moved = std::conditional_t<std::is_const_v<T>, const Bits<sizeof(T)>, Bits<sizeof(T)>>;
    const auto from = image.from(0, c);
    return Interleaved<Layout<L::channels, 1>, Moved>{{reinterpret_cast<Moved*>(from.pixels), from.step}};
}

struct Widened {
    auto operator()(auto sum) const { return convert<Tzo64f>(sum); }
};

// round(sums) makes results of lanes of 16s, 32s or 64f.
template <class L, class T, class Round> class IntegerTiles {
public:
    IntegerTiles(const Operands<L, T>& operands, Round round)
        : operands(operands), geometry(operands.geometry), round(round)
    {
    }

    void run()
    {
        const TzoExtent wholeTile{widthForWhole(geometry.kernel), tileHeight};
        for (int c = 0; c < L::used; ++c)
            if (wholeTile.width > 0) {
                const KernelPart kernel = pack(0, 0, geometry.kernel, c);
                geometry.eachTile(wholeTile, [&](Tile tile) {
                    filterPart(tile, kernel, resultsOf(tile), round);
                    finish(tile, c);
                });
            } else
                geometry.eachTile({widthForParts, tileHeight}, [&](Tile tile) {
                    addParts(tile, c);
                    finish(tile, c);
                });
    }

    // Whether the weights of some part are so large that its sums need 64 bits.
    bool needsWideSums()
    {
        const TzoExtent kernel = geometry.kernel;
        const TzoExtent most = widthForWhole(kernel) > 0 ? kernel : largestPart(kernel);
        for (int c = 0; c < L::used; ++c)
            for (int v = 0; v < kernel.height; v += most.height)
                for (int u = 0; u < kernel.width; u += most.width)
                    if (!pack(u, v, most, c).bounds.template fits<T, Tzo32s>()) return true;
        return false;
    }

private:
    static constexpr int widestTile = 256, widthForParts = 128, tileHeight = 16;
    static constexpr int mostWeights = 1024, mostPixels = 12288;

    // A rectangle of one channel of the kernel, from the weight (u, v) on.
    struct KernelPart {
        int u, v, channel;
        Kernel<T> kernel;
        SumBounds bounds;
    };

    // The width of the widest tile whose pixels the stack holds with the whole kernel, or 0.
    static int widthForWhole(TzoExtent kernel)
    {
        if (area(kernel) > mostWeights) return 0;
        for (int width = widestTile; width >= 64; width /= 2)
            if ((width + kernel.width - 1) * (tileHeight + kernel.height - 1) <= mostPixels) return width;
        return 0;
    }
    static TzoExtent largestPart(TzoExtent kernel)
    {
        const int width = std::min(kernel.width, 128);
        const int rowsHeld = mostPixels / (widthForParts + width - 1);
        return {width, std::min(mostWeights / width, rowsHeld - tileHeight + 1)};
    }

    // The filter applies its weights in reverse, as they lie in the kernel.
    KernelPart pack(int u, int v, TzoExtent most, int c)
    {
        const TzoExtent size{std::min(most.width, geometry.kernel.width - u),
                             std::min(most.height, geometry.kernel.height - v)};
        const Image<const T> first = operands.weight(u + size.width - 1, v + size.height - 1);
        rearrange(channel<C1>(Image<T>{weights, size.width * valueBytes}), size, channel<L>(first, c));
        const Kernel<T> kernel{weights, size, {size.width - 1, size.height - 1}};
        return {u, v, c, kernel, SumBounds(kernel)};
    }

    // The pixels under a tile as a plane with its padding. Where the image is that already, they stay there.
    Image<const T> windows(Tile tile, const KernelPart& part)
    {
        const int width = tile.width + part.kernel.size.width - 1;
        const int height = tile.height + part.kernel.size.height - 1;
        const std::int64_t x = geometry.first.x + tile.left + part.u,
                           y = geometry.first.y + tile.top + part.v;
        const auto within = [](std::int64_t at, int length) {
            return static_cast<int>(std::clamp<std::int64_t>(at, 0, length));
        };
        const int left = within(-x, width), top = within(-y, height);
        const TzoExtent inside{within(geometry.image.width - x, width) - left,
                               within(geometry.image.height - y, height) - top};
        const bool isPadded = inside.width < width || inside.height < height;
        if (L::channels == 1 && !isPadded) return operands.image.from(y, x);

        const Image<T> plane{pixels, width * valueBytes};
        if (isPadded) std::fill_n(pixels, width * height, T{});
        rearrange(channel<C1>(plane.from(top, left)), inside,
                  channel<L>(operands.image.from(y + top, (x + left) * L::channels), part.channel));
        return {pixels, plane.step};
    }

    template <class D, class Finish>
    void filterPart(Tile tile, const KernelPart& part, Image<D> to, Finish finish)
    {
        filterExactly<C1>(windows(tile, part), to, {tile.width, tile.height}, part.kernel, part.bounds,
                          finish);
    }

    // Only parts that meet the image count.
    void addParts(Tile tile, int c)
    {
        constexpr int count = widthForParts * tileHeight;
        const TzoExtent most = largestPart(geometry.kernel);
        Tzo64f totals[count], sums[count];
        const std::ptrdiff_t step = tile.width * std::ptrdiff_t{sizeof(Tzo64f)};
        const int length = tile.width * tile.height;
        std::fill_n(totals, length, 0.0);

        const std::int64_t x = geometry.first.x + tile.left, y = geometry.first.y + tile.top;
        const std::int64_t endU = std::min<std::int64_t>(geometry.kernel.width, geometry.image.width - x);
        const std::int64_t endV = std::min<std::int64_t>(geometry.kernel.height, geometry.image.height - y);
        for (std::int64_t v = std::max<std::int64_t>(1 - tile.height - y, 0); v < endV; v += most.height)
            for (std::int64_t u = std::max<std::int64_t>(1 - tile.width - x, 0); u < endU; u += most.width) {
                filterPart(tile, pack(static_cast<int>(u), static_cast<int>(v), most, c),
                           Image<Tzo64f>{sums, step}, Widened{});
                for (int i = 0; i < length; ++i) totals[i] += sums[i];
            }
        pointwise<C1>(resultsOf(tile), {tile.width, tile.height}, round, Image<const Tzo64f>{totals, step});
    }

    Image<T> resultsOf(Tile tile)
    {
        return L::channels == 1 ? operands.dst.from(tile.top, tile.left)
                                : Image<T>{results, tile.width * valueBytes};
    }
    void finish(Tile tile, int c)
    {
        if constexpr (L::channels > 1)
            rearrange(channel<L>(operands.dst.from(tile.top, tile.left * L::channels), c),
                      {tile.width, tile.height}, channel<C1>(resultsOf(tile)));
    }

    static constexpr std::ptrdiff_t valueBytes = sizeof(T);

    const Operands<L, T>& operands;
    const Correlation& geometry;
    const Round round;
    T weights[mostWeights], pixels[mostPixels];
    T results[L::channels == 1 ? 1 : widestTile * tileHeight];
};

} // namespace tzo::conv

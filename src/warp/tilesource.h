// Where a map turns the image by about 90 degrees, the pixels of a run come from as many rows of the source.
// Rows that lie a multiple of 2048 bytes apart share a few sets of the L1 cache, and evict each other. Each
// tile of the destination then reads from a copy of its part of the source. That pays for pixels of up to 4
// bytes and affine maps, of which the corners of a tile show that part.
#pragma once

#include "warp/sampler.h"

#include <algorithm>
#include <cstring>

namespace tzo::warp {

class TileSource {
public:
    // `region` is what the tiles are to fill.
    TileSource(Box region, const Images& images, const Map& map, std::ptrdiff_t pixelBytes)
        : columns(copyingPays(region, images, map, pixelBytes) ? 128 : tileSize.width),
          images(images),
          map(map),
          pixelBytes(pixelBytes)
    {
    }

    const int columns; // of a tile

    // The images, with a copy in place of the source if that pays and there is room for it.
    Images imagesFor(Box tile)
    {
        if (columns == tileSize.width) return images;
        const Box part = partFor(tile, images.readable, map);
        const std::ptrdiff_t before = part.left * pixelBytes, bytes = (part.right + 1) * pixelBytes - before;
        const std::ptrdiff_t step = (divideUp(bytes, line) | 1) * line, rows = part.bottom - part.top + 1;
        if (rows > room / step / images.planes) return images;

        Images copied = images;
        std::byte* to = copy;
        for (int i = 0; i < images.planes; ++i) {
            copied.src[i] = {to - part.top * step - before, step};
            for (int y = part.top; y <= part.bottom; ++y, to += step)
                std::memcpy(to, images.src[i].bytes(y) + before, bytes);
        }
        return copied;
    }

private:
    // Where a run in the middle of the region comes from more rows than columns.
    static bool copyingPays(Box region, const Images& images, const Map& map, std::ptrdiff_t pixelBytes)
    {
        const Box all = images.readable;
        if (!map.isAffine || images.src[0].step % 2048 || pixelBytes * images.planes > 4 ||
            std::max(all.right, all.bottom) >= 1 << 22)
            return false;
        const int y = region.top + (region.bottom - region.top) / 2;
        const int width = std::min(region.right - region.left, batchSize - 1);
        const Box part = partFor({region.left, y, region.left + width, y}, all, map);
        return part.bottom - part.top > part.right - part.left + width / 2;
    }

    // The pixels that windows around the points of a tile may touch. Its corners come from farthest apart.
    static Box partFor(Box tile, Box all, const Map& map)
    {
        constexpr int window = 5; // a pixel more, for points that are rounded to single precision
        const auto within = [](double x, Tzo32s last) { // NaN becomes 0
            return static_cast<Tzo32s>(std::min<double>(std::max(0.0, x), last));
        };
        Box part{all.right, all.bottom, 0, 0};
        // The sampler maps row by row. In another order of sums, large terms may round to other pixels.
        for (const Point corner : cornersOf(tile)) {
            const auto at = static_cast<const Affine*>(map.map)->row(static_cast<Tzo32s>(corner.y));
            const auto [column, row] = at(corner.x);
            const Tzo32s x = within(column, all.right), y = within(row, all.bottom);
            part = {std::min(part.left, x), std::min(part.top, y), std::max(part.right, x),
                    std::max(part.bottom, y)};
        }
        return {std::max(part.left - window, all.left), std::max(part.top - window, all.top),
                std::min(part.right + window, all.right), std::min(part.bottom + window, all.bottom)};
    }

    const Images& images;
    const Map& map;
    const std::ptrdiff_t pixelBytes;
    static constexpr std::ptrdiff_t line = 64, room = 64 << 10;
    alignas(line) std::byte copy[room + line]; // windows are loaded with some bytes behind them
};

} // namespace tzo::warp

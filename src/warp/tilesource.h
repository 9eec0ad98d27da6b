// Where a map turns the image by about 90 degrees, the pixels of a run come from as many rows of the source.
// Rows that lie a multiple of 2048 bytes apart share a few sets of the L1 cache, and evict each other. Each
// tile of the destination then reads from a copy of its part of the source. That pays for pixels of up to 4
// bytes.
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
        if (images.src[0].step % 2048 || pixelBytes * images.planes > 4 ||
            std::max(all.right, all.bottom) >= 1 << 22)
            return false;
        const int y = region.top + (region.bottom - region.top) / 2;
        const int width = std::min(region.right - region.left, batchSize - 1);
        const Box part = partFor({region.left, y, region.left + width, y}, all, map);
        return part.bottom - part.top > part.right - part.left + width / 2;
    }

    // The pixels that windows around the points of a tile may touch.
    static Box partFor(Box tile, Box all, const Map& map)
    {
        constexpr int window = 5; // a pixel more, for points in double precision
        const Limits columns{all.left, all.right}, rows{all.top, all.bottom};
        Group<Tzo32s> left(all.right), top(all.bottom), right(all.left), bottom(all.top);
        // Of an affine map, the first and the last row suffice.
        const int rowStep = map.isAffine ? std::max(1, tile.bottom - tile.top) : 1;
        for (Tzo64s y = tile.top; y <= tile.bottom; y += rowStep) {
            const Run run{tile.left, static_cast<Tzo32s>(y), tile.right - tile.left + 1};
            PointBuffer<Tzo32f> buffer;
            const ListedPoints<Tzo32f> points(map, run, buffer);
            for (int i = 0; i * groupSize < run.count; ++i) {
                const auto point = points(i, std::min(run.count - i * groupSize, groupSize));
                const auto column = truncateToInt(columns.clampPoint(point.x));
                const auto row = truncateToInt(rows.clampPoint(point.y));
                left = min(left, column), right = max(right, column);
                top = min(top, row), bottom = max(bottom, row);
            }
        }
        const auto least = [](Group<Tzo32s> x) {
            Tzo32s each[groupSize];
            x.store(each);
            return *std::min_element(each, each + groupSize);
        };
        return {std::max(least(left) - window, all.left), std::max(least(top) - window, all.top),
                std::min(window - least(-right), all.right), std::min(window - least(-bottom), all.bottom)};
    }

    const Images& images;
    const Map& map;
    const std::ptrdiff_t pixelBytes;
    static constexpr std::ptrdiff_t line = 64, room = 64 << 10;
    alignas(line) std::byte copy[room + line]; // windows are loaded with some bytes behind them
};

} // namespace tzo::warp

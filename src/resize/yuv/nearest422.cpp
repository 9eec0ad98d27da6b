// Nearest-neighbour resize of packed 4:2:2 images: luma and chroma in one pass.
#include "resize/yuv/yuv.h"

#include <cstring>

namespace tzo::resize {

// Walks the tile row by row and writes whole pairs: four bytes with two luma values around a
// shared U and V. The horizontal table is read twice, from the tile's own column for luma and from
// the chroma tile's column for the pairs.
void copyNearest(const Tile<Luma>& tile)
{
    const Tile<Chroma> chroma = chromaOf(tile);
    const auto* const rows = tile.taps.y.indices + tile.at.y;
    const auto* const columns = tile.taps.x.indices + tile.at.x;
    const auto* const pairs = tile.taps.x.indices + chroma.at.x;
    for (Tzo32s y = 0; y < tile.size.height; ++y) {
        const std::byte* const from = tile.src.bytes(rows[y]);
        std::byte* const to = tile.dst.bytes(y);
        // Rows with the same source row are equal, so the finished row above is copied. Row 0 has
        // no predecessor within this tile.
        if (y > 0 && rows[y] == rows[y - 1]) {
            std::memcpy(to, tile.dst.bytes(y - 1), tile.size.width * sizeof(Luma));
            continue;
        }
        for (std::ptrdiff_t i = 0; i < chroma.size.width; ++i) {
            // The clamp acts on the index of a pair, before it is scaled to bytes.
            const std::byte* const pair = from + std::ptrdiff_t{4} * chroma.columns(pairs[i]);
            const std::byte both[] = {from[std::ptrdiff_t{2} * columns[2 * i]], pair[1],
                                      from[std::ptrdiff_t{2} * columns[2 * i + 1]], pair[3]};
            std::memcpy(to + 4 * i, both, sizeof both);
        }
    }
}

} // namespace tzo::resize

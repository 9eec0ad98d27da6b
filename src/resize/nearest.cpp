// tzoiResizeNearest: each destination pixel is a copy of the source pixel that holds its centre.
#include "tzoi/resize.h"

#include "frame/lanes.h"
#include "resize/packed422.h"

#include <bit>

using namespace tzo;
using namespace tzo::resize;

// Tabulates which source row and column each destination row and column copies from, then moves
// pixels by these tables without arithmetic on their values. build() checks the arguments and has
// planNearest() write the plan; afterwards run() lets resizeTile() check the call and hands
// copyPixels() both tables, advanced by the tile's offset. Packed 4:2:2 tiles go through
// copyNearest() instead, which picks luma and chroma bytes separately. Both copiers reuse the
// destination row above when the source row repeats.
std::byte* resize::planNearest(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id)
{
    PlanBuilder builder(spec, Method::nearest, {src.width, dst.width, 0}, {src.height, dst.height, 0});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x}) {
        auto* const indices = builder.place<Tzo32s>(axis->indices, axis->dst);
        // Halving 4 pixels gives a ratio of 2: the centres 1 and 3 lie on edges, and the
        // subtracted 1e-10 makes them pixels 0 and 2.
        const double ratio = static_cast<double>(axis->src) / axis->dst;
        // A point on the edge between two pixels belongs to the first of them.
        for (Tzo32s i = 0; i < axis->dst; ++i) indices[i] = static_cast<Tzo32s>(ratio * (0.5 + i) - 1e-10);
    }
    return builder.finish(id);
}

namespace {

TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* spec)
{
    // planNearest() divides by the destination size and writes through spec without checks of its
    // own, so these must come first.
    if (auto status = firstOf(null(spec), checkSizes(srcSize, dstSize, 1))) return status;
    planNearest(spec, srcSize, dstSize, TzoResizePlan::ordinary);
    return StatusOk;
}

// Carries the byte count in its type, so that memcpy in the generic lambda gets a compile-time
// constant.
template <std::size_t size> using Bytes = std::integral_constant<std::size_t, size>;

// With 3-byte pixels and the columns 0 0 1 1, `wide` falls from 3 to 2: pixels 0 and 1 move 4
// bytes, the last two 3, so nothing behind source pixel 1 is read.
template <std::size_t size>
TZO_KERNEL void copyPixels(Image<std::byte> dst, TzoExtent extent, Image<const std::byte> src,
                           const Cell<Tzo32s>* columns, const Cell<Tzo32s>* rows)
{
    // Three channels move as if they were four: the next pixel puts right what that spoils. Only where there is no
    // next pixel, in the source or in the destination, they move as three.
    Tzo32s wide = extent.width - 1;
    while (wide > 0 && columns[wide - 1] == columns[extent.width - 1]) --wide;

    for (Tzo32s y = 0; y < extent.height; ++y) {
        const auto* const from = src.bytes(rows[y]);
        auto* const to = dst.bytes(y);
        if (y > 0 && rows[y] == rows[y - 1]) {
            std::memcpy(to, dst.bytes(y - 1), extent.width * size);
            continue;
        }
        const auto move = [&](auto bytes, std::ptrdiff_t x) {
            std::memcpy(to + x * size, from + columns[x] * std::ptrdiff_t{size}, bytes);
        };
        Tzo32s x = 0;
#pragma GCC unroll 4
        // The order from left to right matters: the excess of pixel x lands on pixel x + 1, which
        // is written afterwards.
        for (; x < wide; ++x) move(Bytes<std::bit_ceil(size)>{}, x);
        for (; x < extent.width; ++x) move(Bytes<size>{}, x);
    }
}

} // namespace

void resize::copyNearest(const Tile<Luma>& tile)
{
    const Tile<Chroma> chroma = chromaOf(tile);
    const auto* const rows = tile.plan.indices(tile.plan.y) + tile.at.y;
    const auto* const columns = tile.plan.indices(tile.plan.x) + tile.at.x;
    // The chroma is resized by the same ratio, so entry i of the same table serves pair i; only
    // the offset is halved.
    const auto* const pairs = tile.plan.indices(tile.plan.x) + chroma.at.x;
    for (Tzo32s y = 0; y < tile.size.height; ++y) {
        const std::byte* const from = tile.src.bytes(rows[y]);
        std::byte* const to = tile.dst.bytes(y);
        if (y > 0 && rows[y] == rows[y - 1]) {
            std::memcpy(to, tile.dst.bytes(y - 1), tile.size.width * sizeof(Luma));
            continue;
        }
        for (std::ptrdiff_t i = 0; i < chroma.size.width; ++i) {
            const std::byte* const pair = from + std::ptrdiff_t{4} * chroma.columns(pairs[i]);
            // When halving, i = 1 takes luma from columns 4 and 6, bytes 8 and 12, and chroma from
            // pair 2, bytes 9 and 11.
            const std::byte both[] = {from[std::ptrdiff_t{2} * columns[2 * i]], pair[1],
                                      from[std::ptrdiff_t{2} * columns[2 * i + 1]], pair[3]};
            std::memcpy(to + 4 * i, both, sizeof both);
        }
    }
}

namespace {

template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    return resizeTile<L>(Method::nearest, call, [](const Tile<T>& tile) {
        copyPixels<L::stride * sizeof(T)>(
            {tile.dst.bytes(0), tile.dst.step}, tile.size, {tile.src.bytes(0), tile.src.step},
            tile.plan.indices(tile.plan.x) + tile.at.x, tile.plan.indices(tile.plan.y) + tile.at.y);
    });
}

} // namespace

#define TZO_RESIZE_NEAREST_INIT(name, T)                                                                     \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec)                  \
    {                                                                                                        \
        return build(srcSize, dstSize, pSpec);                                                               \
    }
#define TZO_RESIZE TZO_RESIZE_RUN
#include "tzoi/resizenearest.inc"

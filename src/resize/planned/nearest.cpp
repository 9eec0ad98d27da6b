// tzoiResizeNearest: each destination pixel is a copy of the source pixel that holds its centre.
#include "tzoi/resize.h"

#include "resize/nearest.h"
#include "resize/yuv/packed422.h"

using namespace tzo;
using namespace tzo::resize;

std::byte* resize::planNearest(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id)
{
    PlanBuilder builder(spec, Method::nearest, {src.width, dst.width, 0}, {src.height, dst.height, 0});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x}) {
        auto* const indices = builder.place<Tzo32s>(axis->indices, axis->dst);
        const double ratio = static_cast<double>(axis->src) / axis->dst;
        // A point on the edge between two pixels belongs to the first of them.
        for (Tzo32s i = 0; i < axis->dst; ++i) indices[i] = static_cast<Tzo32s>(ratio * (0.5 + i) - 1e-10);
    }
    return builder.finish(id);
}

namespace {

TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* spec)
{
    if (auto status = firstError(checkPointers(spec), checkSizes(srcSize, dstSize, 1))) return status;
    if (auto status = checkPlanSize(srcSize, dstSize, TzoInterpNearest)) return status;
    planNearest(spec, srcSize, dstSize, TzoResizePlan::ordinary);
    return StatusOk;
}

} // namespace

void resize::copyNearest(const Tile<Luma>& tile)
{
    const Tile<Chroma> chroma = chromaOf(tile);
    const auto* const rows = tile.taps.y.indices + tile.at.y;
    const auto* const columns = tile.taps.x.indices + tile.at.x;
    const auto* const pairs = tile.taps.x.indices + chroma.at.x;
    for (Tzo32s y = 0; y < tile.size.height; ++y) {
        const std::byte* const from = tile.src.bytes(rows[y]);
        std::byte* const to = tile.dst.bytes(y);
        if (y > 0 && rows[y] == rows[y - 1]) {
            std::memcpy(to, tile.dst.bytes(y - 1), tile.size.width * sizeof(Luma));
            continue;
        }
        for (std::ptrdiff_t i = 0; i < chroma.size.width; ++i) {
            const std::byte* const pair = from + std::ptrdiff_t{4} * chroma.columns(pairs[i]);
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
        copyNearest<L>(tile.dst, tile.size, tile.src, tile.taps.x.indices + tile.at.x,
                       tile.taps.y.indices + tile.at.y);
    });
}

} // namespace

#define TZO_RESIZE_NEAREST_INIT(name, T)                                                                     \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec)                  \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return build(srcSize, dstSize, pSpec);                                                               \
    }
#define TZO_RESIZE TZO_RESIZE_RUN
#include "resize/planned/resizenearest.inc"

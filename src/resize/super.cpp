// tzoiResizeSuper: the mean of the source area below each destination pixel.
#include "tzoi/resize.h"

#include "frame/copy.h"
#include "frame/interleave.h"
#include "resize/area.h"
#include "resize/tile.h"

using namespace tzo;
using namespace tzo::resize;

namespace {

TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* spec)
{
    if (auto status = firstOf(null(spec), checkSizes(srcSize, dstSize, 1))) return status;
    if (srcSize.width < dstSize.width || srcSize.height < dstSize.height) return StatusBadSize;

    PlanBuilder builder(spec, Method::super, {srcSize.width, dstSize.width, 0},
                        {srcSize.height, dstSize.height, 0});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x}) {
        const std::ptrdiff_t entries = std::ptrdiff_t{axis->dstPeriod} * axis->touched();
        auto* const indices = builder.place<Tzo32s>(axis->indices, entries);
        auto* const parts = builder.place<Tzo32f>(axis->weights, entries);
        measureAreas(*axis, axis == &builder.plan.x, indices, parts);
    }
    return builder.finish(TzoResizePlan::ordinary);
}

AreaAxis areaAxis(const Plan& plan, const Axis& axis)
{
    return {axis, plan.indices(axis), plan.table<Tzo32f>(axis.weights)};
}

// ---- Half the width and height, in whole numbers

// `later` leads from the two source rows to those that are needed next.
template <int C>
TZO_KERNEL void halveRow(std::byte* to, std::ptrdiff_t count, const std::byte* upper, const std::byte* lower,
                         std::ptrdiff_t later)
{
    constexpr int N = C * registerLanes<Tzo8u>;
    using Pixels = Lanes<Tzo8u, N>;
    using Sums = Lanes<Tzo16s, N / 2>;
    const auto pairs = [](Register<Tzo8u> x) {
        const Lanes<Tzo8u, registerLanes<Tzo8u>> ones(1);
        return (Register<Tzo16s>)TZO_MM(maddubs_epi16)((IntegerRegister)x, (IntegerRegister)ones.r[0]);
    };
    const auto means = [&](std::ptrdiff_t i) {
        const Pixels a = split(Pixels::load(upper + i)), b = split(Pixels::load(lower + i));
        const Sums sum = Sums::make([&](auto r) { return pairs(a.r[r]) + pairs(b.r[r]); });
        return (sum + Sums(1) + ((sum >> 2) & Sums(1))) >> 2; // halves to even
    };
    writeRow<Tzo8u, N>(to, count, false, [&](std::ptrdiff_t i) {
        for (int ahead = 0; ahead < 2 * N; ahead += 64)
            for (const std::byte* const row : {upper, lower})
                _mm_prefetch(reinterpret_cast<const char*>(row + later + 2 * i + ahead), _MM_HINT_T0);
        const Sums first = means(2 * i), second = means(2 * i + N);
        return join(Pixels::make([&](auto r) { return reg::narrow(first.r[r], second.r[r], Tzo8u{}); }));
    });
}

template <int C> void halve(const Tile<Tzo8u>& tile)
{
    constexpr int N = C * registerLanes<Tzo8u>;
    const std::ptrdiff_t count = std::ptrdiff_t{tile.size.width} * C,
                         column = std::ptrdiff_t{tile.at.x} * 2 * C;
    std::byte few[2][2 * N] = {};
    for (Tzo32s y = 0; y < tile.size.height; ++y) {
        const std::byte* rows[2];
        for (int i = 0; i < 2; ++i) {
            rows[i] = tile.src.bytes(std::ptrdiff_t{tile.at.y + y} * 2 + i) + column;
            if (count < N) rows[i] = static_cast<std::byte*>(std::memcpy(few[i], rows[i], 2 * count));
        }
        halveRow<C>(tile.dst.bytes(y), count, rows[0], rows[1], 2 * tile.src.step);
    }
}

template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    constexpr int C = L::stride;
    bool isCopy = false;
    const auto status = resizeTile<L>(Method::super, call, [&](const Tile<T>& tile) {
        const AreaAxis x = areaAxis(tile.plan, tile.plan.x), y = areaAxis(tile.plan, tile.plan.y);
        isCopy = x.isWhole() && y.isWhole();
        if (isCopy) {
            copy<L>(tile.dst, tile.size, Image<const T>{call.src, call.srcStep});
            return;
        }
        if constexpr (std::is_same_v<T, Tzo8u>) {
            if (x.isHalf() && y.isHalf()) {
                halve<C>(tile);
                return;
            }
        }
        areaMeans<C>(tile.dst, tile.at, tile.size, tile.src, x, y, [](auto means) {
            if constexpr (std::is_floating_point_v<T>)
                return means;
            else
                return saturate<T>(roundToInt(means));
        });
    });
    return isCopy ? StatusOk : status;
}

} // namespace

#define TZO_RESIZE_SUPER_INIT(name, T)                                                                       \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec)                  \
    {                                                                                                        \
        return build(srcSize, dstSize, pSpec);                                                               \
    }
#define TZO_RESIZE TZO_RESIZE_RUN
#include "tzoi/resizesuper.inc"

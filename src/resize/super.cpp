// tzoiResizeSuper: the mean of the source area below each destination pixel.
#include "tzoi/resize.h"

#include "frame/copy.h"
#include "frame/interleave.h"
#include "resize/area.h"
#include "resize/tile.h"

using namespace tzo;
using namespace tzo::resize;

namespace {

// How much of each source pixel the destination pixels of one period cover. An area shares its last source pixel with
// the next one, which takes the rest.
void buildAxis(PlanBuilder& builder, Axis& axis, bool exact)
{
    const Tzo64s src = axis.srcPeriod, dst = axis.dstPeriod, touched = axis.touched();
    auto* indices = builder.place<Tzo32s>(axis.indices, dst * touched);
    auto* parts = builder.place<Tzo32f>(axis.weights, dst * touched);

    // Parts in units of 1 / dst. Thirds are cut off, not rounded: so one and two of them add up to less than a pixel.
    const auto exactly = [&](Tzo64s units) {
        if (units == dst) return 1.0F;
        return dst == 3 ? static_cast<Tzo32f>(units) * 0x1.555554p-2F
                        : static_cast<Tzo32f>(static_cast<double>(units) / static_cast<double>(dst));
    };
    const Tzo32f ratio = static_cast<Tzo32f>(src) / static_cast<Tzo32f>(dst);
    Tzo32f rest = 1; // of the source pixel that the area begins with
    for (Tzo64s i = 0; i < dst; ++i, indices += touched, parts += touched) {
        const Tzo64s first = i * src / dst, last = ((i + 1) * src - 1) / dst;
        const Tzo32f head = exact ? exactly((first + 1) * dst - i * src) : rest;
        Tzo32f tail = exact ? exactly((i + 1) * src - last * dst)
                            : ratio - rest - static_cast<Tzo32f>(last - first - 1);
        if (last - first + 1 < touched) tail = std::min(tail, 1.0F); // the excess would go to the next pixel
        for (Tzo64s k = 0; k < touched; ++k) {
            indices[k] = static_cast<Tzo32s>(std::min(first + k, last));
            parts[k] = k == 0 ? head : first + k < last ? 1 : first + k == last ? tail : 0;
        }
        rest = 1 - tail;
    }
}

TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* spec)
{
    if (auto status = firstOf(null(spec), checkSizes(srcSize, dstSize, 1))) return status;
    if (srcSize.width < dstSize.width || srcSize.height < dstSize.height) return StatusBadSize;

    PlanBuilder builder(spec, Method::super, {srcSize.width, dstSize.width, 0},
                        {srcSize.height, dstSize.height, 0});
    Axis &x = builder.plan.x, &y = builder.plan.y;
    // Running differences are quick, and their last bits decide means that end in a half. But errors grow with the
    // period: long ones are computed exactly, and so are the columns of common ratios.
    const auto isLong = [](const Axis& axis) { return Tzo64s{axis.srcPeriod} * axis.dstPeriod >= 1 << 23; };
    const auto is = [&](Tzo32s src, Tzo32s dst) { return x.srcPeriod == src && x.dstPeriod == dst; };
    buildAxis(builder, y, isLong(y));
    buildAxis(builder, x, isLong(x) || is(4, 3) || is(5, 3) || is(7, 3) || is(8, 3) || is(6, 5) || is(10, 7));
    return builder.finish(TzoResizePlan::ordinary);
}

AreaAxis areaAxis(const Plan& plan, const Axis& axis)
{
    return {axis.srcPeriod, axis.dstPeriod, axis.touched(), plan.indices(axis),
            plan.table<Tzo32f>(axis.weights)};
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
        isCopy = x.srcPeriod == 1 && y.srcPeriod == 1;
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
#define TZO_RESIZE(name, T, layout)                                                                          \
    TzoResultCode TZO_CALL name(const T* pSrc, Tzo32s srcStep, T* pDst, Tzo32s dstStep, TzoCoord dstOffset,  \
                                TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer)               \
    {                                                                                                        \
        return run<layout, T>(                                                                               \
            {pSrc, srcStep, pDst, dstStep, dstOffset, dstSize, TzoBorderInMemory, pSpec, pBuffer});          \
    }
#include "tzoi/resizesuper.inc"

// tzoiResizeFilter: a separable polyphase filter, a windowed sinc of three lobes in fixed point. Each column
// or row of a period has weights of its own; after a period they repeat.
#include "tzoi/resample.h"

#include "frame/checks.h"
#include "frame/copy.h"
#include "frame/memory/bytes.h"
#include "frame/simd/interleave.h"
#include "frame/transpose.h"
#include "resize/rows.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <numeric>

namespace tzo::resize {
namespace {

constexpr int lobes = 3;
constexpr Tzo32u planIds[] = {0x4B617378, 0x4B617379}; // for each filter

constexpr int fineShift = 9, coarseShift = 8; // weights are in units of 1 / 2^shift

// Rows that are transposed together. No row is read in fewer bytes than that.
constexpr Tzo32s band = 32;
constexpr Tzo32s strip = 256; // columns of a band that are held on the stack

// Ratios whose horizontal pass takes coarse weights, in whole blocks of so many periods. A contract: it shows
// in results.
constexpr struct {
    int less, more, enlarging, reducing;
} commonRatios[] = {{1, 2, 8, 8}, {1, 3, 4, 4},  {1, 4, 4, 4},  {1, 5, 2, 4},  {2, 3, 4, 4},  {2, 5, 2, 4},
                    {3, 4, 4, 4}, {3, 5, 2, 4},  {3, 8, 2, 2},  {4, 5, 2, 4},  {4, 9, 1, 2},  {5, 6, 2, 2},
                    {8, 9, 1, 2}, {7, 10, 1, 1}, {8, 15, 1, 1}, {9, 16, 1, 1}, {10, 11, 1, 1}};

// Columns or rows. Phase p of a period weighs `taps` source pixels from its offset - `half` on.
struct FilterAxis {
    Tzo32s src, dst, srcPeriod, dstPeriod;
    Tzo32s half, taps;
    Tzo32s coarseEnd = 0;                     // destination positions before it take the coarse weights
    Tzo32u offsets = 0, fine = 0, coarse = 0; // tables, in bytes from the start of the plan

    FilterAxis() = default;
    FilterAxis(Tzo32s src, Tzo32s dst)
        : src(src), dst(dst), srcPeriod(src / std::gcd(src, dst)), dstPeriod(dst / std::gcd(src, dst))
    {
        constexpr Tzo32f tooLong = 1 << 29; // for any plan whose size fits an int
        const auto from = static_cast<Tzo32f>(srcPeriod), to = static_cast<Tzo32f>(dstPeriod);
        half = src <= dst ? lobes : static_cast<Tzo32s>(std::min(from * lobes / to, tooLong));
        taps = 2 * half + 1;
    }
    bool isIdentity() const { return srcPeriod == 1 && dstPeriod == 1; }
    // Weights from one phase to the next, with zeros behind the last.
    Tzo32s stride() const { return roundUp(taps, 8); }

    // The positions in whole blocks of a common ratio; none of any other.
    Tzo32s inBlocks() const
    {
        const auto [less, more] = std::minmax(srcPeriod, dstPeriod);
        for (const auto& ratio : commonRatios)
            if (less == ratio.less && more == ratio.more)
                return roundDown(dst, dstPeriod * (src < dst ? ratio.enlarging : ratio.reducing));
        return 0;
    }
};

// The header of a TzoResizeFilterPlan.
struct FilterPlan {
    Tzo32u id;
    FilterAxis x, y;
    // Work memory, in bytes from the start of the plan: of Init, for the weights of a phase before they are
    // rounded; of a call, for a copy of a source narrower than `band`, and for a band of rows before and
    // after its transpose.
    Tzo32u exact, narrow, rows, columns;

    // The step of a transposed band. Plans of few rows have no memory to pad it.
    Tzo32s columnStep() const { return y.dst < band / 2 ? y.dst : band; }
};

// ---- Sizes

// Lays out the tables and the work memory, and returns where they end.
Bytes layOut(FilterPlan& plan)
{
    Bytes end = sizeof plan;
    const auto take = [&](Bytes bytes) {
        const auto offset = static_cast<Tzo32u>(end.value());
        end += bytes;
        return offset;
    };
    for (FilterAxis* axis : {&plan.x, &plan.y}) {
        const Bytes weights = Bytes(axis->dstPeriod) * axis->stride() * sizeof(Tzo16s);
        axis->offsets = take(Bytes(axis->dstPeriod) * sizeof(Tzo32s));
        axis->fine = take(weights);
        axis->coarse = take(axis->coarseEnd ? weights : 0);
    }
    plan.exact = take(Bytes(std::max(plan.x.taps, plan.y.taps)) * sizeof(Tzo32f));
    const Bytes width = plan.x.src;
    plan.narrow = take(width < band ? width * plan.y.src + band : 0);
    plan.rows = take(width * std::min(band, plan.y.dst));
    plan.columns = take(width * plan.columnStep() + band);
    return end;
}

// A plan without its tables, and its size. The formula is a contract, and more than the layout takes.
Bytes prepare(FilterPlan& plan, TzoExtent src, TzoExtent dst, TzoResizeFilterType filter)
{
    plan.id = planIds[filter];
    plan.x = {src.width, dst.width};
    plan.y = {src.height, dst.height};
    plan.x.coarseEnd = plan.x.inBlocks();

    const auto tables = [](const FilterAxis& axis) {
        return 448 * Bytes(axis.dstPeriod) + 2 * roundDown((4 * Bytes(axis.taps) + 15) * axis.dstPeriod, 16);
    };
    const auto bordered = [](const FilterAxis& axis) { return roundUp(Bytes(axis.src) + axis.taps + 1, 16); };
    const Bytes width = roundUp(Bytes(src.width), 16);
    const Bytes images = bordered(plan.y) * width + (bordered(plan.x) + width) * dst.height;
    return std::max(312 + tables(plan.x) + tables(plan.y) + images, layOut(plan));
}

// ---- Weights

// All in single precision, since the last bits of weights decide how they are rounded.
Tzo32f weightAt(Tzo32f distance, const FilterAxis& axis, TzoResizeFilterType filter)
{
    auto x = static_cast<Tzo32f>(3.14159265358979323846 * static_cast<double>(distance));
    if (axis.src > axis.dst) x *= static_cast<Tzo32f>(axis.dstPeriod) / static_cast<Tzo32f>(axis.srcPeriod);
    if (std::abs(static_cast<double>(x)) < 1e-7) return 1;
    const double a = x, third = x / Tzo32f{lobes};
    return static_cast<Tzo32f>(filter == TzoResizeFilterHann ? std::sin(a) * 0.5 * (std::cos(third) + 1) / a
                                                             : std::sin(a) / a * (std::sin(third) / third));
}

// Quantises weights to integers with the sum `scale`. The rounding residue goes to the largest taps, in pairs
// where the filter is symmetric. The choice of taps is a contract.
void quantize(Unaligned<Tzo16s>* to, const Unaligned<Tzo32f>* weights, const FilterAxis& axis, bool isCentred,
              int scale)
{
    Tzo32f sum = 0;
    for (Tzo32s j = 0; j < axis.taps; ++j) sum += weights[j];
    int missing = scale;
    for (Tzo32s j = 0; j < axis.taps; ++j) {
        const Tzo32f value = static_cast<Tzo32f>(scale) * weights[j] / sum;
        to[j] = static_cast<Tzo16s>(value + std::copysign(0.5F, value));
        missing -= to[j];
    }

    const Tzo32s first = isCentred ? 0 : 1, mirror = isCentred ? axis.taps - 1 : axis.taps;
    bool isSymmetric = true;
    for (Tzo32s j = first; j < first + axis.half; ++j) isSymmetric &= to[j] == to[mirror - j];
    if (isCentred && !isSymmetric) return;
    const int unit = missing > 0 ? 1 : -1;
    if (isSymmetric && missing % 2 != 0) {
        if (!isCentred) return;
        to[axis.half] = static_cast<Tzo16s>(to[axis.half] + unit);
        missing -= unit;
    }
    while (missing != 0) {
        Tzo32s best = first;
        Tzo32f smallest = 100;
        for (Tzo32s j = first; j < (isSymmetric ? first + axis.half : axis.taps); ++j) {
            const auto next = static_cast<Tzo32f>(to[j] + unit);
            const Tzo32f score = weights[j] >= next ? weights[j] - next : -(weights[j] + next);
            if (score < smallest) {
                smallest = score;
                best = j;
            }
        }
        to[best] = static_cast<Tzo16s>(to[best] + unit);
        missing -= unit;
        if (isSymmetric) {
            to[mirror - best] = static_cast<Tzo16s>(to[mirror - best] + unit);
            missing -= unit;
        }
    }
}

void buildTables(const FilterAxis& axis, TzoResizeFilterType filter, std::byte* start,
                 Unaligned<Tzo32f>* exact)
{
    const auto src = static_cast<Tzo32f>(axis.srcPeriod), dst = static_cast<Tzo32f>(axis.dstPeriod);
    auto* const offsets = reinterpret_cast<Unaligned<Tzo32s>*>(start + axis.offsets);
    // The Hann filter's centres are a running sum, which shows in their last bits. Along longer periods it
    // would drift.
    const bool accumulates = filter == TzoResizeFilterHann && axis.dstPeriod <= 2048;
    const Tzo32f firstCentre = src / (2 * dst) - 0.5F;
    Tzo32f centre = firstCentre;
    for (Tzo64s p = 0; p < axis.dstPeriod; ++p) {
        if (p > 0)
            centre = accumulates ? centre + src / dst : static_cast<Tzo32f>(p) * (src / dst) + firstCentre;
        const Tzo64s twice = (2 * p + 1) * axis.srcPeriod - axis.dstPeriod;
        const Tzo32f offset =
            std::floor(static_cast<Tzo32f>(twice) / static_cast<Tzo32f>(Tzo64s{2} * axis.dstPeriod));
        offsets[p] = static_cast<Tzo32s>(offset);
        for (Tzo32s j = 0; j < axis.taps; ++j)
            exact[j] = weightAt(static_cast<Tzo32f>(j - axis.half) - centre + offset, axis, filter);
        const bool isCentred = static_cast<double>(std::abs(centre - offset)) <= 1e-7;
        if (!isCentred) exact[0] = 0;

        const auto put = [&](Tzo32u table, int shift) {
            auto* const weights = reinterpret_cast<Unaligned<Tzo16s>*>(start + table) + p * axis.stride();
            std::fill_n(weights, axis.stride(), Tzo16s{0});
            quantize(weights, exact, axis, isCentred, 1 << shift);
        };
        put(axis.fine, fineShift);
        if (axis.coarseEnd) put(axis.coarse, coarseShift);
    }
}

// ---- The filter

// One destination row from `taps` source rows; row(k) is the address of the k-th, which has `band` bytes at
// least. The weights are padded to an even number.
template <class Row>
TZO_KERNEL void addRows(std::byte* to, std::ptrdiff_t count, Tzo32s taps, const Unaligned<Tzo16s>* weights,
                        Tzo32s shift, Row row)
{
    using Pixels = Lanes<Tzo8u, registerLanes<Tzo8u>>;
    using Sums = Lanes<Tzo32s, Pixels::count>;
    writeRow<Tzo8u, Pixels::count>(to, count, [&](std::ptrdiff_t i) {
        const auto load = [&](Tzo32s k) { return (IntegerRegister)Pixels::load(row(k) + i).r[0]; };
        Sums sum(1 << (shift - 1));
        for (Tzo32s k = 0; k < taps; k += 2) {
            const auto a = load(k), b = load(k + 1);
            const IntegerRegister pair = TZO_MM(set1_epi32)((weights[k] & 0xFFFF) | weights[k + 1] * 0x10000);
            sum = sum + Sums::make([&](auto r) {
                      const auto pixels = (Register<Tzo8u>)reg::interleave<1, r / 2>(a, b);
                      return (Register<Tzo32s>)TZO_MM(madd_epi16)((IntegerRegister)reg::unpack<r % 2>(pixels),
                                                                  pair);
                  });
        }
        return pack<Tzo8u>(pack<Tzo16s>(sum >> shift));
    });
}

// Destination rows from `first` on, of `width` pixels.
void filterRows(const FilterAxis& axis, const std::byte* plan, Image<std::byte> dst, Tzo32s first,
                Tzo32s count, std::ptrdiff_t width, Image<const std::byte> src)
{
    const auto* const offsets = reinterpret_cast<const Unaligned<Tzo32s>*>(plan + axis.offsets);
    Tzo32s phase = first % axis.dstPeriod, period = first / axis.dstPeriod * axis.srcPeriod;
    for (Tzo32s i = 0; i < count; ++i) {
        const bool isCoarse = first + i < axis.coarseEnd;
        const auto* const weights =
            reinterpret_cast<const Unaligned<Tzo16s>*>(plan + (isCoarse ? axis.coarse : axis.fine)) +
            std::ptrdiff_t{phase} * axis.stride();
        const auto add = [&](auto row) {
            addRows(dst.bytes(i), width, axis.taps, weights, isCoarse ? coarseShift : fineShift, row);
        };
        const Tzo32s start = period + offsets[phase] - axis.half;
        if (start >= 0 && start + axis.taps < axis.src)
            add([from = src.bytes(start), step = src.step](Tzo32s k) { return from + k * step; });
        else
            add([&](Tzo32s k) { return src.bytes(std::clamp(start + k, 0, axis.src - 1)); });
        if (++phase == axis.dstPeriod) phase = 0, period += axis.srcPeriod;
    }
}

// Fills the whole step of `columns`, with zeros behind the rows that exist: whole bands transpose quickest.
void transposeBand(Image<std::byte> columns, TzoExtent size, Image<const std::byte> src)
{
    if (size.height == columns.step) return transpose<1>(columns, size, src);
    alignas(64) std::byte padded[band * strip] = {};
    for (Tzo32s left = 0; left < size.width; left += strip) {
        const Tzo32s width = std::min(strip, size.width - left);
        for (Tzo32s y = 0; y < size.height; ++y) std::memcpy(padded + y * strip, src.bytes(y) + left, width);
        transpose<1>(columns.from(left), {width, band}, {padded, strip});
    }
}

// The horizontal pass over at most `band` rows, as a vertical pass over their transpose. Where its step is
// shorter than `band`, the last lanes hold the columns that follow, and their results are left out.
void filterBand(const FilterPlan& plan, std::byte* start, Image<std::byte> dst, Tzo32s rows,
                Image<const std::byte> src)
{
    const Image<std::byte> columns{start + plan.columns, plan.columnStep()};
    transposeBand(columns, {plan.x.src, rows}, src);
    std::memset(columns.bytes(plan.x.src), 0, band);

    alignas(band) std::byte results[strip * band];
    for (Tzo32s left = 0, width; left < plan.x.dst; left += width) {
        width = std::min(strip, plan.x.dst - left);
        filterRows(plan.x, start, {results, band}, left, width, band, {columns.pixels, columns.step});
        transpose<1>(dst.from(0, left), {rows, width}, {results, band});
    }
}

// The vertical pass, then the horizontal one.
void resizeFilter(Image<std::byte> dst, Image<const std::byte> src, const FilterPlan& plan, std::byte* start)
{
    const FilterAxis &x = plan.x, &y = plan.y;
    if (x.isIdentity() && y.isIdentity()) return copyRows(dst, rowsOf({x.src, y.src}, 1, dst, src), src);
    if (x.src < band) {
        const Image<std::byte> copy{start + plan.narrow, x.src};
        copyRows(copy, rowsOf({x.src, y.src}, 1, copy, src), src);
        std::memset(copy.bytes(y.src), 0, band);
        src = {copy.pixels, copy.step};
    }
    if (x.isIdentity()) return filterRows(y, start, dst, 0, y.dst, x.src, src);

    const Image<std::byte> resized{start + plan.rows, x.src};
    for (Tzo32s top = 0; top < y.dst; top += band) {
        const Tzo32s rows = std::min(band, y.dst - top);
        if (!y.isIdentity()) filterRows(y, start, resized, top, rows, x.src, src);
        filterBand(plan, start, dst.from(top), rows,
                   y.isIdentity() ? src.from(top) : Image<const std::byte>{resized.pixels, resized.step});
    }
}

TzoResultCode checkArguments(TzoExtent srcSize, TzoExtent dstSize, TzoResizeFilterType filter)
{
    if (auto status = checkSize(srcSize, dstSize)) return status;
    return filter == TzoResizeFilterHann || filter == TzoResizeFilterLanczos ? StatusOk : StatusNotSupported;
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

TzoResultCode TZO_CALL tzoiResizeFilterGetSize_8u_C1R(TzoExtent srcSize, TzoExtent dstSize,
                                                      TzoResizeFilterType filter, Tzo32s* pSize)
{
    const PlanGuard nearest;
    if (auto status = firstError(checkArguments(srcSize, dstSize, filter), checkPointers(pSize)))
        return status;
    FilterPlan plan;
    return report(prepare(plan, srcSize, dstSize, filter), pSize);
}

TzoResultCode TZO_CALL tzoiResizeFilterInit_8u_C1R(TzoResizeFilterPlan* pSpec, TzoExtent srcSize,
                                                   TzoExtent dstSize, TzoResizeFilterType filter)
{
    const PlanGuard nearest;
    if (auto status = firstError(checkPointers(pSpec), checkArguments(srcSize, dstSize, filter)))
        return status;
    FilterPlan plan;
    if (auto status = checkBytes(prepare(plan, srcSize, dstSize, filter))) return status;
    auto* const start = reinterpret_cast<std::byte*>(pSpec);
    auto* const exact = reinterpret_cast<Unaligned<Tzo32f>*>(start + plan.exact);
    buildTables(plan.y, filter, start, exact);
    buildTables(plan.x, filter, start, exact);
    std::memcpy(start, &plan, sizeof plan);
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiResizeFilter_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
                                               Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize,
                                               TzoResizeFilterPlan* pSpec)
{
    const ExceptionGuard masked;
    if (auto status = firstError(checkPointers(pSrc, pDst, pSpec), checkStep(srcStep), checkSize(srcSize),
                                 checkStep(dstStep), checkSize(dstSize)))
        return status;
    FilterPlan plan;
    auto* const start = reinterpret_cast<std::byte*>(pSpec);
    std::memcpy(&plan, start, sizeof plan);
    if (plan.id != planIds[0] && plan.id != planIds[1]) return StatusBadSpecId;
    const bool fits = srcSize.width == plan.x.src && srcSize.height == plan.y.src &&
                      dstSize.width == plan.x.dst && dstSize.height == plan.y.dst;
    if (!fits) return StatusBadSize;
    resizeFilter({reinterpret_cast<std::byte*>(pDst), dstStep},
                 {reinterpret_cast<const std::byte*>(pSrc), srcStep}, plan, start);
    return StatusOk;
}

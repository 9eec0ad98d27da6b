// tzoiResizeFilter: windowed sines of three lobes, with integer weights. Each column or row of a period has weights of its
// own; after a period they repeat.
#include "tzoi/resample.h"

#include "frame/checks.h"
#include "frame/copy.h"
#include "frame/interleave.h"
#include "frame/transpose.h"
#include "resize/rows.h"
#include "resize/sizes.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <numeric>

using namespace tzo;
using namespace tzo::resize;

namespace {

constexpr int lobes = 3;
constexpr Tzo32u planIds[] = {0x4B617378, 0x4B617379}; // for each filter

// Columns or rows. Position p of a period weighs `taps` source pixels from its offset - `half` on, in units of
// 1 / 2^shift.
struct FilterAxis {
    Tzo32s src, dst, srcPeriod, dstPeriod;
    Tzo32s half, taps, shift;
    Tzo32u offsets, weights; // tables, in bytes from the start of the plan

    FilterAxis() = default;
    FilterAxis(Tzo32s src, Tzo32s dst)
        : src(src), dst(dst), srcPeriod(src / std::gcd(src, dst)), dstPeriod(dst / std::gcd(src, dst))
    {
        const auto from = static_cast<Tzo32f>(srcPeriod), to = static_cast<Tzo32f>(dstPeriod);
        half = src <= dst ? lobes : static_cast<Tzo32s>(from * lobes / to);
        taps = 2 * half + 1;
        shift = 9;
        offsets = weights = 0;
    }
    bool isWhole() const { return srcPeriod == 1 && dstPeriod == 1; }
    // Weights from one position to the next, with zeros behind the last.
    Tzo32s stride() const { return (taps + 7) / 8 * 8; }

    // Ratios that are filtered across with coarser weights.
    bool isCommon() const
    {
        constexpr int ratios[][2] = {{1, 2}, {1, 3},  {1, 4},  {1, 5},  {2, 3},  {2, 5},
                                     {3, 4}, {3, 5},  {3, 8},  {4, 5},  {4, 9},  {5, 6},
                                     {8, 9}, {7, 10}, {8, 15}, {9, 16}, {10, 11}};
        const auto [less, more] = std::minmax(srcPeriod, dstPeriod);
        return std::any_of(std::begin(ratios), std::end(ratios),
                           [&](const int(&ratio)[2]) { return less == ratio[0] && more == ratio[1]; });
    }
};

} // namespace

struct TzoResizeFilterPlan {
    Tzo32u id;
    FilterAxis x, y;
    Tzo32u work; // memory for two bands of rows
};

namespace {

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

// Whole numbers with the sum `scale`. What rounding leaves of it goes to the largest taps, in pairs where the filter is
// symmetric.
void quantize(Cell<Tzo16s>* to, const Cell<Tzo32f>* weights, const FilterAxis& axis, bool isCentred,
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

// Writes the tables of an axis at `end` bytes from the start of the plan, and moves it behind them.
void buildAxis(FilterAxis& axis, TzoResizeFilterType filter, std::byte* start, Tzo32u& end)
{
    const auto src = static_cast<Tzo32f>(axis.srcPeriod), dst = static_cast<Tzo32f>(axis.dstPeriod);
    axis.offsets = end;
    axis.weights = axis.offsets + static_cast<Tzo32u>(axis.dstPeriod) * sizeof(Tzo32s);
    end = axis.weights + static_cast<Tzo32u>(axis.dstPeriod * axis.stride()) * sizeof(Tzo16s);
    auto* const offsets = reinterpret_cast<Cell<Tzo32s>*>(start + axis.offsets);
    auto* weights = reinterpret_cast<Cell<Tzo16s>*>(start + axis.weights);
    auto* const exact = reinterpret_cast<Cell<Tzo32f>*>(start + end); // for the moment

    const Tzo32f firstCentre = src / (2 * dst) - 0.5F;
    Tzo32f centre = firstCentre;
    for (Tzo64s p = 0; p < axis.dstPeriod; ++p, weights += axis.stride()) {
        if (p > 0)
            centre = filter == TzoResizeFilterHann ? centre + src / dst
                                                   : static_cast<Tzo32f>(p) * (src / dst) + firstCentre;
        const Tzo64s twice = (2 * p + 1) * axis.srcPeriod - axis.dstPeriod;
        const Tzo32f offset =
            std::floor(static_cast<Tzo32f>(twice) / static_cast<Tzo32f>(Tzo64s{2} * axis.dstPeriod));
        offsets[p] = static_cast<Tzo32s>(offset);
        for (Tzo32s j = 0; j < axis.taps; ++j)
            exact[j] = weightAt(static_cast<Tzo32f>(j - axis.half) - centre + offset, axis, filter);
        const bool isCentred = static_cast<double>(std::abs(centre - offset)) <= 1e-7;
        if (!isCentred) exact[0] = 0;
        std::fill_n(weights, axis.stride(), Tzo16s{0});
        quantize(weights, exact, axis, isCentred, 1 << axis.shift);
    }
}

// ---- The filter

// One row from those that the filter reaches; row(k) is the address of the k-th. There are an even number of weights.
template <class Row>
TZO_KERNEL void addRows(std::byte* to, std::ptrdiff_t count, Tzo32s taps, const Cell<Tzo16s>* weights,
                        Tzo32s shift, Row row)
{
    using Pixels = Lanes<Tzo8u, registerLanes<Tzo8u>>;
    using Sums = Lanes<Tzo32s, Pixels::count>;
    writeRow<Tzo8u, Pixels::count>(to, count, false, [&](std::ptrdiff_t i) {
        const auto load = [&](Tzo32s k) {
            const std::byte* from = row(k) + i;
            std::byte few[Pixels::count] = {};
            if (count < Pixels::count) from = static_cast<std::byte*>(std::memcpy(few, from, count));
            return (IntegerRegister)Pixels::load(from).r[0];
        };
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

class Filter {
public:
    Filter(const FilterAxis& axis, const std::byte* plan)
        : axis(axis),
          offsets(reinterpret_cast<const Cell<Tzo32s>*>(plan + axis.offsets)),
          weights(reinterpret_cast<const Cell<Tzo16s>*>(plan + axis.weights))
    {
    }
    // Destination rows from `first` on, of `width` pixels.
    void resizeRows(Image<std::byte> dst, Tzo32s first, Tzo32s count, std::ptrdiff_t width,
                    Image<const std::byte> src) const
    {
        for (Tzo32s i = 0; i < count; ++i) {
            const Tzo32s phase = (first + i) % axis.dstPeriod;
            const Tzo32s start = (first + i) / axis.dstPeriod * axis.srcPeriod + offsets[phase] - axis.half;
            const auto add = [&](auto row) {
                addRows(dst.bytes(i), width, axis.taps, weights + std::ptrdiff_t{phase} * axis.stride(),
                        axis.shift, row);
            };
            if (start >= 0 && start + axis.taps < axis.src)
                add([from = src.bytes(start), step = src.step](Tzo32s k) { return from + k * step; });
            else
                add([&](Tzo32s k) { return src.bytes(std::clamp(start + k, 0, axis.src - 1)); });
        }
    }

private:
    const FilterAxis& axis;
    const Cell<Tzo32s>* offsets;
    const Cell<Tzo16s>* weights;
};

// Columns first, then rows: as the columns of a transposed band.
void resizeFilter(Image<std::byte> dst, Image<const std::byte> src, const TzoResizeFilterPlan& plan,
                  std::byte* start)
{
    const FilterAxis &x = plan.x, &y = plan.y;
    if (x.isWhole() && y.isWhole()) return copyRows(dst, rowsOf({x.src, y.src}, 1, dst, src), src);
    const Filter across(x, start), down(y, start);
    if (x.isWhole()) return down.resizeRows(dst, 0, y.dst, x.src, src);

    constexpr Tzo32s band = 32, strip = 256;
    for (Tzo32s top = 0; top < y.dst; top += band) {
        const Tzo32s rows = std::min(band, y.dst - top);
        const Image<std::byte> resized{start + plan.work, x.src};
        const Image<std::byte> columns{resized.bytes(rows), rows};
        if (!y.isWhole()) down.resizeRows(resized, top, rows, x.src, src);
        transpose<1>(columns, {x.src, rows},
                     y.isWhole() ? src.from(top) : Image<const std::byte>{resized.pixels, resized.step});

        std::byte resizedColumns[strip * band];
        for (Tzo32s left = 0; left < x.dst; left += strip) {
            const Tzo32s width = std::min(strip, x.dst - left);
            across.resizeRows({resizedColumns, rows}, left, width, rows, {columns.pixels, columns.step});
            transpose<1>(dst.from(top, left), {rows, width}, {resizedColumns, rows});
        }
    }
}

TzoResultCode checkArguments(TzoExtent srcSize, TzoExtent dstSize, TzoResizeFilterType filter)
{
    if (auto status = badSize(srcSize, dstSize)) return status;
    return filter == TzoResizeFilterHann || filter == TzoResizeFilterLanczos ? StatusOk : StatusNotSupported;
}

} // namespace

TzoResultCode TZO_CALL tzoiResizeFilterGetSize_8u_C1R(TzoExtent srcSize, TzoExtent dstSize,
                                                      TzoResizeFilterType filter, Tzo32s* pSize)
{
    const ExceptionGuard masked;
    if (auto status = firstOf(checkArguments(srcSize, dstSize, filter), null(pSize))) return status;

    const FilterAxis x(srcSize.width, dstSize.width), y(srcSize.height, dstSize.height);
    const auto tables = [&](const FilterAxis& axis) {
        return 448 * Bytes{axis.dstPeriod} + 2 * down((4 * Bytes{axis.taps} + 15) * axis.dstPeriod, 16);
    };
    const Bytes width = up(srcSize.width, 16), bordered = up(srcSize.width + 2 * Bytes{x.half} + 2, 16);
    const Bytes images =
        up(srcSize.height + 2 * Bytes{y.half} + 2, 16) * width + (bordered + width) * dstSize.height;
    return report(312 + tables(x) + tables(y) + images, pSize);
}

TzoResultCode TZO_CALL tzoiResizeFilterInit_8u_C1R(TzoResizeFilterPlan* pSpec, TzoExtent srcSize,
                                                   TzoExtent dstSize, TzoResizeFilterType filter)
{
    const ExceptionGuard masked;
    if (auto status = firstOf(null(pSpec), checkArguments(srcSize, dstSize, filter))) return status;
    auto* const start = reinterpret_cast<std::byte*>(pSpec);
    TzoResizeFilterPlan plan{planIds[filter],
                             {srcSize.width, dstSize.width},
                             {srcSize.height, dstSize.height},
                             sizeof(TzoResizeFilterPlan)};
    if (plan.x.isCommon()) plan.x.shift = 8;
    buildAxis(plan.y, filter, start, plan.work);
    buildAxis(plan.x, filter, start, plan.work);
    std::memcpy(start, &plan, sizeof plan);
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiResizeFilter_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
                                               Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize,
                                               TzoResizeFilterPlan* pSpec)
{
    const ExceptionGuard masked;
    if (auto status = firstOf(null(pSrc, pDst, pSpec), badStep(srcStep), badSize(srcSize), badStep(dstStep),
                              badSize(dstSize)))
        return status;
    TzoResizeFilterPlan plan;
    std::memcpy(&plan, pSpec, sizeof plan);
    if (plan.id != planIds[0] && plan.id != planIds[1]) return StatusBadSpecId;
    const bool fits = srcSize.width == plan.x.src && srcSize.height == plan.y.src &&
                      dstSize.width == plan.x.dst && dstSize.height == plan.y.dst;
    if (!fits) return StatusBadSize;
    resizeFilter({reinterpret_cast<std::byte*>(pDst), dstStep},
                 {reinterpret_cast<const std::byte*>(pSrc), srcStep}, plan,
                 reinterpret_cast<std::byte*>(pSpec));
    return StatusOk;
}

// tzoiFilterBorder: linear filters that make up what lies around the image.
#include "tzoi/filter.h"

#include "filter/borderplan.h"
#include "filter/quotient.h"
#include "frame/border.h"
#include "frame/memory/bytes.h"

#include <cstdint>
#include <cstring>
#include <iterator>

using namespace tzo;

namespace {

// ---- Plans

template <class T> constexpr BorderPlan::Kind integerKind = BorderPlan::RealWeights; // none
template <> constexpr BorderPlan::Kind integerKind<Tzo8u> = BorderPlan::Integer8u;
template <> constexpr BorderPlan::Kind integerKind<Tzo16s> = BorderPlan::Integer16s;
template <> constexpr BorderPlan::Kind integerKind<Tzo16u> = BorderPlan::Integer16u;

// The formula is a contract. Its second term holds the weights, its last one the record.
Bytes planBytes(TzoExtent kernel, int bytesPerWeight)
{
    const Bytes w = kernel.width, h = kernel.height;
    return roundUp((w + 1) / 2 * 16 * h, 64) + roundUp(w * h * bytesPerWeight, 64) + 191;
}

template <class K> K* weightsOf(const TzoFilterBorderPlan* plan)
{
    return reinterpret_cast<K*>(reinterpret_cast<std::uintptr_t>(plan) + sizeof(BorderPlan));
}

// What is half built never passes for a plan. `weight(i)` gives the weights.
template <class Weight> TzoResultCode build(TzoFilterBorderPlan* plan, BorderPlan record, Weight weight)
{
    if (auto status = checkBytes(planBytes(record.kernel, sizeof(weight(0))))) return status;
    std::memset(static_cast<void*>(plan), 0, sizeof(BorderPlan));
    const std::ptrdiff_t count = std::ptrdiff_t{record.kernel.width} * record.kernel.height;
    auto* const weights = weightsOf<Unaligned<decltype(weight(0))>>(plan);
    for (std::ptrdiff_t i = 0; i < count; ++i) weights[i] = weight(i);
    std::memcpy(static_cast<void*>(plan), &record, sizeof(BorderPlan));
    return StatusOk;
}

TzoResultCode checkDataType(TzoPixelType type)
{
    const bool isKnown =
        type == TzoPixel8u || type == TzoPixel16u || type == TzoPixel16s || type == TzoPixel32f;
    return isKnown ? StatusOk : StatusBadDataType;
}
TzoResultCode checkChannel(int channels)
{
    return channels < 1 || channels > 4 ? StatusBadChannel : StatusOk;
}

// Integer weights become real ones where no exact filter exists.
bool isExact(TzoPixelType dataType, int channels)
{
    return dataType == TzoPixel8u || (dataType == TzoPixel16s && channels < 3);
}

TzoResultCode initInteger(const Tzo16s* kernel, TzoExtent size, int divisor, TzoPixelType dataType,
                          int channels, TzoRounding rounding, TzoFilterBorderPlan* plan)
{
    if (auto status =
            firstError(checkPointers(kernel, plan), checkSize(size), checkDataType(dataType),
                       dataType == TzoPixel32f ? StatusBadDataType : StatusOk, checkChannel(channels),
                       checkRounding(rounding), divisor == 0 ? StatusKernelDivisorZero : StatusOk))
        return status;
    const auto* const weights = reinterpret_cast<const Unaligned<Tzo16s>*>(kernel);
    if (isExact(dataType, channels))
        return build(plan,
                     {dataType == TzoPixel8u ? BorderPlan::Integer8u : BorderPlan::Integer16s, size, rounding,
                      divisor},
                     [&](auto i) -> Tzo16s { return weights[i]; });
    return build(plan, {BorderPlan::RealWeights, size, rounding, 1},
                 [&, scale = 1.0 / divisor](auto i) { return static_cast<Tzo32f>(scale * weights[i]); });
}

TzoResultCode initReal(const Tzo32f* kernel, TzoExtent size, TzoPixelType dataType, int channels,
                       TzoRounding rounding, TzoFilterBorderPlan* plan)
{
    if (auto status = firstError(checkPointers(kernel, plan), checkSize(size), checkDataType(dataType),
                                 checkChannel(channels), checkRounding(rounding)))
        return status;
    return build(plan, {BorderPlan::RealWeights, size, rounding, 1},
                 [&](auto i) -> Tzo32f { return reinterpret_cast<const Unaligned<Tzo32f>*>(kernel)[i]; });
}

// ---- Sizes

// Room for sums is part of the size that callers are told, though the filters keep theirs on the stack.
Bytes sumBytes(Bytes taps, Bytes width, TzoPixelType dataType, bool isReal, int channels)
{
    struct {
        int perTap, perPixel, more, multiple;
    } values{};
    const bool is8u = dataType == TzoPixel8u;
    if (channels == 2 || (dataType == TzoPixel32f && !isReal)) return 0;
    if (dataType == TzoPixel32f)
        values = {channels == 1 ? 8 : 4, 0, 0, 4};
    else if (channels == 4)
        values = {4, isReal ? 8 : 4, 0, 4};
    else if (channels == 3)
        values = {4, isReal ? 6 : 3, isReal ? 10 : 3, 4};
    else if (isReal)
        values = {dataType == TzoPixel16u ? 0 : 4, dataType == TzoPixel16u ? 1 : 2, 10, 4};
    else
        values = {is8u ? 8 : 4, 1, is8u ? 7 : 3, is8u ? 8 : 4};
    const Bytes count = values.perTap * taps + values.perPixel * width + values.more;
    return roundUp(4 * roundDown(count, values.multiple), 64);
}

TzoResultCode getSize(TzoExtent kernel, TzoExtent roi, TzoPixelType dataType, TzoPixelType kernelType,
                      int channels, int* planSize, int* bufferSize)
{
    const bool isKnownKernel = kernelType == TzoPixel16s || kernelType == TzoPixel32f;
    if (auto status = firstError(checkSize(kernel, roi), checkDataType(dataType),
                                 isKnownKernel ? StatusOk : StatusBadDataType, checkChannel(channels),
                                 checkPointers(planSize, bufferSize)))
        return status;
    const bool isReal =
        kernelType == TzoPixel32f || (dataType != TzoPixel32f && !isExact(dataType, channels));
    const Bytes w = kernel.width, h = kernel.height;
    const Bytes pixel = channels * (dataType == TzoPixel8u ? 1 : dataType == TzoPixel32f ? 4 : 2);

    // The largest copy that filterParts makes: of full rows above or below the middle, or of columns beside it.
    const Bytes copy = std::max((2 * h - 2) * roundUp((roi.width + w - 1) * pixel, 64),
                                roundUp((3 * w - 2) * pixel, 64) * roi.height);
    const Bytes buffer = 63 + sumBytes(w * h, roi.width, dataType, isReal, channels) + copy;
    return report(planBytes(kernel, isReal ? 4 : 2), planSize, buffer, bufferSize);
}

// ---- Filters

constexpr TzoBorderMode columnsInMemory = TzoBorderLeftInMemory | TzoBorderRightInMemory,
                        rowsInMemory = TzoBorderTopInMemory | TzoBorderBottomInMemory,
                        allInMemory = columnsInMemory | rowsInMemory;

// Some rows or columns of the region, and the sides on which their windows find all in memory.
struct Part {
    int begin, end;
    TzoBorderMode sides;
};

// Calls run(part) for those whose windows reach beyond the first one, for those that have all, and for those whose
// windows reach beyond the last. Short regions are one part.
template <class Run>
void inParts(int length, std::ptrdiff_t before, std::ptrdiff_t after, TzoBorderMode border,
             TzoBorderMode first, TzoBorderMode last, Run run)
{
    const TzoBorderMode all = first | last;
    if (before + after >= length) return run(Part{0, length, border & all});
    const int begin = static_cast<int>(before), end = static_cast<int>(length - after);
    if (begin > 0) run(Part{0, begin, (border & first) | last});
    run(Part{begin, end, all});
    if (end < length) run(Part{end, length, (border & last) | first});
}

// Calls filter(src, dst, size) for parts of the region, with a source that has the pixels around it: the caller's own,
// or a copy in `buffer`.
template <class L, class T, class Filter>
void filterParts(Image<const T> src, Image<T> dst, TzoExtent size, Margins reach, TzoBorderMode border,
                 const T* value, Tzo8u* buffer, Filter filter)
{
    const TzoBorderMode type = border & 0xF;
    if (type == TzoBorderInMemory || (border & allInMemory) == allInMemory) return filter(src, dst, size);

    const auto part = [&](Part columns, Part rows) {
        const std::ptrdiff_t x = std::ptrdiff_t{columns.begin} * L::channels;
        const TzoBorderMode sides = columns.sides | rows.sides;
        const TzoExtent extent{columns.end - columns.begin, rows.end - rows.begin};
        Image<const T> from = detail::at(src, x, rows.begin);
        Image<T> to = detail::at(dst, x, rows.begin);
        if (sides == allInMemory) return filter(from, to, extent);

        const BorderedRows<T, L> bordered(from, extent, reach, type | sides, value);
        const std::ptrdiff_t length = bordered.length();
        const Image<T> copy{reinterpret_cast<T*>(buffer), length * std::ptrdiff_t{sizeof(T)}};
        for (std::ptrdiff_t y = -reach.top; y < extent.height + reach.bottom; ++y)
            bordered.write(y, copy.row(y + reach.top));
        from = detail::at(Image<const T>{copy.pixels, copy.step}, reach.left * L::channels, reach.top);

        // Short rows take more time to begin than to filter. As they lie end to end, many of them are one long row, of
        // which some results are not wanted.
        T results[2048];
        const Image<T> found{results, copy.step};
        const int atOnce = static_cast<int>(std::size(results) / length);
        if (atOnce < 16) return filter(from, to, extent);
        for (int y = 0, count; y < extent.height; y += count) {
            count = std::min(atOnce, extent.height - y);
            filter(detail::at(from, 0, y), found,
                   detail::extent((count - 1) * length / L::channels + extent.width, 1));
            for (int i = 0; i < count; ++i) copyPixels<L, T>(to.row(y + i), found.row(i), extent.width);
        }
    };
    inParts(size.height, reach.top, reach.bottom, border, TzoBorderTopInMemory, TzoBorderBottomInMemory,
            [&](Part rows) {
                const TzoBorderMode sides = border & columnsInMemory;
                if (rows.sides != rowsInMemory || sides == columnsInMemory)
                    return part({0, size.width, sides}, rows);
                inParts(size.width, reach.left, reach.right, border, TzoBorderLeftInMemory,
                        TzoBorderRightInMemory, [&](Part columns) { part(columns, rows); });
            });
}

template <class L, class T>
TzoResultCode filterBorder(Image<const T> src, Image<T> dst, TzoExtent size, TzoBorderMode border,
                           const T* value, const TzoFilterBorderPlan* plan, Tzo8u* buffer)
{
    const TzoBorderMode type = border & 0xF;
    const bool isKnown = type == TzoBorderConstant || type == TzoBorderReplicate || type == TzoBorderInMemory;
    if (auto status = firstError(
            checkPointers(src.pixels, dst.pixels, value, plan, buffer), checkSize(size), checkStep(src.step),
            dst.step < std::ptrdiff_t{size.width} * L::channels * std::ptrdiff_t{sizeof(T)} ? StatusBadStep
                                                                                            : StatusOk,
            isKnown ? StatusOk : StatusBadBorder))
        return status;
    BorderPlan record;
    std::memcpy(&record, plan, sizeof(record));
    constexpr BorderPlan::Kind exact = integerKind<T>;
    if (record.kind != BorderPlan::RealWeights && record.kind != exact) return StatusBadSpecId;

    const int left = record.kernel.width / 2, right = record.kernel.width - 1 - left;
    const int top = record.kernel.height / 2, bottom = record.kernel.height - 1 - top;
    const auto run = [&](auto filter) {
        filterParts<L>(src, dst, size, {left, top, right, bottom}, border, value, buffer, filter);
        return StatusOk;
    };
    if constexpr (exact != BorderPlan::RealWeights)
        if (record.kind == exact) {
            const Kernel<Tzo16s> kernel{weightsOf<Tzo16s>(plan), record.kernel, {right, bottom}};
            return run([&, reach = Halo(kernel)](auto from, auto to, TzoExtent part) {
                filterAndDivide<L>(from, to, part, kernel, reach, record.divisor, record.rounding);
            });
        }
    const Kernel<Tzo32f> kernel{weightsOf<Tzo32f>(plan), record.kernel, {right, bottom}};
    if constexpr (std::is_same_v<T, Tzo32f>)
        return run([&](auto from, auto to, TzoExtent part) {
            linearFilter<L, order::Real<L>, Tzo32f>(from, to, part, kernel, Unrounded{});
        });
    else {
        const RoundingGuard nearest(TzoRoundHalfEven); // the plan's mode holds, not the thread's
        const auto round = [rounding = record.rounding](auto sum) { return roundBy<T>(rounding, sum); };
        return run([&](auto from, auto to, TzoExtent part) {
            linearFilter<L, order::Integer<L>, Tzo32f>(from, to, part, kernel, round);
        });
    }
}

} // namespace

#define TZO_FILTER_BORDER_SIZE(name)                                                                         \
    TzoResultCode TZO_CALL name(TzoExtent kernelSize, TzoExtent roiSize, TzoPixelType dataType,              \
                                TzoPixelType kernelType, int channels, int* planSize, int* bufferSize)       \
    {                                                                                                        \
        return getSize(kernelSize, roiSize, dataType, kernelType, channels, planSize, bufferSize);           \
    }
#define TZO_FILTER_BORDER_INIT_16S(name)                                                                     \
    TzoResultCode TZO_CALL name(const Tzo16s* kernel, TzoExtent kernelSize, int divisor,                     \
                                TzoPixelType dataType, int channels, TzoRounding rounding,                   \
                                TzoFilterBorderPlan* plan)                                                   \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return initInteger(kernel, kernelSize, divisor, dataType, channels, rounding, plan);                 \
    }
#define TZO_FILTER_BORDER_INIT_32F(name)                                                                     \
    TzoResultCode TZO_CALL name(const Tzo32f* kernel, TzoExtent kernelSize, TzoPixelType dataType,           \
                                int channels, TzoRounding rounding, TzoFilterBorderPlan* plan)               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return initReal(kernel, kernelSize, dataType, channels, rounding, plan);                             \
    }
#define TZO_FILTER_BORDER(name, T, layout)                                                                   \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoBorderMode border, const T* borderValue, const TzoFilterBorderPlan* plan, \
                                Tzo8u* buffer)                                                               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterBorder<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, border, borderValue, plan,   \
                                       buffer);                                                              \
    }
#include "filter/filterborder.inc"

// tzoiFilterBorder: linear filters that pad the image. Only the bands along its edges are copied and padded;
// the interior is filtered where it lies.
#include "tzoi/filter.h"

#include "filter/borderplan.h"
#include "filter/quotient.h"
#include "frame/border.h"
#include "frame/memory/bytes.h"

#include <cstdint>
#include <cstring>
#include <iterator>

namespace tzo::filter {
namespace {

// ---- Plans

template <class T> constexpr BorderPlan::Kind integerKind = BorderPlan::RealWeights; // none
// The one integer kind that filterBorder accepts for images of this type. Types without an entry
// keep RealWeights, which there means that no integer path is compiled.
template <> constexpr BorderPlan::Kind integerKind<Tzo8u> = BorderPlan::Integer8u;
template <> constexpr BorderPlan::Kind integerKind<Tzo16s> = BorderPlan::Integer16s;
template <> constexpr BorderPlan::Kind integerKind<Tzo16u> = BorderPlan::Integer16u;

// The formula is a contract. Its second term holds the weights, its last one the record.
Bytes planBytes(TzoExtent kernel, int bytesPerWeight)
{
    const Bytes w = kernel.width, h = kernel.height;
    // A 3 x 3 kernel of 16s has 2 * 16 * 3 = 96, rounded up to 128, then 18, rounded up to 64, and
    // 191 more: 383 bytes.
    return roundUp((w + 1) / 2 * 16 * h, 64) + roundUp(w * h * bytesPerWeight, 64) + 191;
}

// The weights follow the record directly, with no padding for alignment. K has to match the
// record's kind: Tzo16s for the integer kinds, Tzo32f for RealWeights.
template <class K> K* weightsOf(const TzoFilterBorderPlan* plan)
{
    return reinterpret_cast<K*>(reinterpret_cast<std::uintptr_t>(plan) + sizeof(BorderPlan));
}

// The record is written last, so a half-built plan is never valid. `weight(i)` gives the weights.
template <class Weight> TzoResultCode build(TzoFilterBorderPlan* plan, BorderPlan record, Weight weight)
{
    // sizeof doesn't call `weight`; it takes the size of its return type, 2 or 4 bytes. That is
    // why the lambdas passed in must return exactly the type to be stored.
    if (auto status = checkBytes(planBytes(record.kernel, sizeof(weight(0))))) return status;
    // Zero is none of the kinds, so filterBorder refuses the plan from here until the record is
    // copied in. This also retires an older plan in the same memory before its weights are
    // overwritten.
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
    // True for 8u with any number of channels and for 16s with one or two. getSize and initInteger
    // both ask here, which keeps the reported plan size in step with the width of the weights that
    // are stored.
    return dataType == TzoPixel8u || (dataType == TzoPixel16s && channels < 3);
}

TzoResultCode initInteger(const Tzo16s* kernel, TzoExtent size, int divisor, TzoPixelType dataType,
                          int channels, TzoRounding rounding, TzoFilterBorderPlan* plan)
{
    // Images of 32f are known to checkDataType but don't go with integer weights, so they are
    // turned away separately. The divisor is checked before it is used below.
    if (auto status = firstError(checkPointers(kernel, plan), checkSize(size), checkDataType(dataType),
                                 dataType == TzoPixel32f ? StatusBadDataType : StatusOk,
                                 checkChannel(channels), checkRounding(rounding), checkDivisor(divisor)))
        return status;
    const auto* const weights = reinterpret_cast<const Unaligned<Tzo16s>*>(kernel);
    if (isExact(dataType, channels))
        return build(plan,
                     {dataType == TzoPixel8u ? BorderPlan::Integer8u : BorderPlan::Integer16s, size, rounding,
                      divisor},
                     [&](auto i) -> Tzo16s { return weights[i]; });
    // The divisor is folded into the weights, so the record holds 1. The scale is a double, and
    // each product is rounded to 32f only at the end, which is more exact than a reciprocal of
    // 32f.
    return build(plan, {BorderPlan::RealWeights, size, rounding, 1},
                 [&, scale = 1.0 / divisor](auto i) { return static_cast<Tzo32f>(scale * weights[i]); });
}

// dataType and channels are checked but not stored. The plan is the same for all of them, and
// filterBorder takes it with any image type.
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

// Room for sums in the reported size of the buffer. The table is a contract; the filters keep their sums on
// the stack.
Bytes sumBytes(Bytes taps, Bytes width, TzoPixelType dataType, bool isReal, int channels)
{
    // Works as a wildcard in the table, so it must differ from the types that checkDataType
    // accepts.
    constexpr TzoPixelType others = 0;
    constexpr struct {
        bool isReal;
        TzoPixelType type;
        int channels;
        int perTap, perPixel, more, multiple; // in values of 4 bytes
    } table[] = {
        {true, TzoPixel32f, 1, 8, 0, 0, 4},  //
        {true, TzoPixel32f, 3, 4, 0, 0, 4},  //
        {true, TzoPixel32f, 4, 4, 0, 0, 4},  //
        {true, TzoPixel16u, 1, 0, 1, 10, 4}, //
        {true, others, 1, 4, 2, 10, 4},      //
        {true, others, 3, 4, 6, 10, 4},      //
        {true, others, 4, 4, 8, 0, 4},       //
        {false, TzoPixel8u, 1, 8, 1, 7, 8},  //
        {false, TzoPixel8u, 3, 4, 3, 3, 4},  //
        {false, TzoPixel8u, 4, 4, 4, 0, 4},  //
        {false, TzoPixel16s, 1, 4, 1, 3, 4},
    };
    // The first match wins, so the rows for 32f and 16u must stay ahead of those with `others`.
    // For real weights, 8u, one channel, 9 taps and a width of 100: 36 + 200 + 10 = 246, rounded
    // down to 244 values, or 976 bytes, rounded up to 1024.
    for (const auto& row : table)
        if (row.isReal == isReal && (row.type == dataType || row.type == others) && row.channels == channels)
            return roundUp(4 * roundDown(row.perTap * taps + row.perPixel * width + row.more, row.multiple),
                           64);
    // Reached for two channels, for example, which have no row; the sums then add nothing to the
    // size.
    return 0;
}

TzoResultCode getSize(TzoExtent kernel, TzoExtent roi, TzoPixelType dataType, TzoPixelType kernelType,
                      int channels, int* planSize, int* bufferSize)
{
    const bool isKnownKernel = kernelType == TzoPixel16s || kernelType == TzoPixel32f;
    if (auto status = firstError(checkSize(kernel, roi), checkDataType(dataType),
                                 isKnownKernel ? StatusOk : StatusBadDataType, checkChannel(channels),
                                 checkPointers(planSize, bufferSize)))
        return status;
    // Integer weights that initInteger would turn into 32f count as real, since the plan then
    // needs 4 bytes for each weight rather than 2.
    const bool isReal =
        kernelType == TzoPixel32f || (dataType != TzoPixel32f && !isExact(dataType, channels));
    const Bytes w = kernel.width, h = kernel.height;
    const Bytes pixel = channels * (dataType == TzoPixel8u ? 1 : dataType == TzoPixel32f ? 4 : 2);

    // The largest copy that BandFilter makes: of full rows above or below the interior, or of columns beside
    // it.
    const Bytes copy = std::max((2 * h - 2) * roundUp((roi.width + w - 1) * pixel, 64),
                                roundUp((3 * w - 2) * pixel, 64) * roi.height);
    // For 8u with one channel, 3 x 3 integer weights and a region of 100 x 50, the rows need 4 *
    // 128 = 512 bytes and the columns 64 * 50 = 3200. The larger one counts, because the copies
    // take turns in the buffer: 63 + 704 + 3200 = 3967.
    const Bytes buffer = 63 + sumBytes(w * h, roi.width, dataType, isReal, channels) + copy;
    return report(planBytes(kernel, isReal ? 4 : 2), planSize, buffer, bufferSize);
}

// ---- Filters

constexpr TzoBorderMode columnsInMemory = TzoBorderLeftInMemory | TzoBorderRightInMemory,
                        rowsInMemory = TzoBorderTopInMemory | TzoBorderBottomInMemory,
                        allInMemory = columnsInMemory | rowsInMemory;

// A range of rows or columns of the region, and the sides on which its halo lies in memory.
struct Band {
    // `end` is one past the last row or column.
    int begin, end;
    TzoBorderMode sides;
};

// Calls run(band) for the band whose windows cross the first edge, for the interior, and for the band whose
// windows cross the last edge. A region without an interior is one band.
template <class Run>
void eachBand(int length, std::ptrdiff_t before, std::ptrdiff_t after, TzoBorderMode border,
              TzoBorderMode first, TzoBorderMode last, Run run)
{
    const TzoBorderMode all = first | last;
    // Here a window may cross both edges, so neither side can be assumed to lie in memory unless
    // the caller says so.
    if (before + after >= length) return run(Band{0, length, border & all});
    const int begin = static_cast<int>(before), end = static_cast<int>(length - after);
    // The far side of an edge band is marked as in memory, because its windows end inside the
    // image. With a length of 100 and a halo of 1 on each side, the bands are 0 to 1, 1 to 99 and
    // 99 to 100. An edge without a halo gets no band.
    if (begin > 0) run(Band{0, begin, (border & first) | last});
    run(Band{begin, end, all});
    if (end < length) run(Band{end, length, (border & last) | first});
}

// Calls filter(src, dst, size) for rectangles that make up the region, each with a source whose halo lies in
// memory: the caller's own, or a padded copy in `buffer`.
template <class L, class T, class Filter> struct BandFilter {
    Image<const T> src;
    Image<T> dst;
    TzoExtent size;
    Margins halo;
    // The low four bits are the mode, and the flags of allInMemory say which sides need no
    // padding.
    TzoBorderMode border;
    const T* value;
    // Overwritten by each rectangle that is copied, so a copy must be filtered before the next is
    // made.
    Tzo8u* buffer;
    Filter filter;

    void run() const
    {
        // With the whole halo in memory there is nothing to pad, and one call handles the region.
        if ((border & 0xF) == TzoBorderInMemory || (border & allInMemory) == allInMemory)
            return filter(src, dst, size);
        eachBand(size.height, halo.top, halo.bottom, border, TzoBorderTopInMemory, TzoBorderBottomInMemory,
                 [&](Band rows) { filterRows(rows); });
    }

private:
    // Rows that are copied anyway are not split into columns.
    void filterRows(Band rows) const
    {
        const TzoBorderMode sides = border & columnsInMemory;
        // Full width is also right when both columns' sides are in memory, since splitting would
        // then save no copy.
        if (rows.sides != rowsInMemory || sides == columnsInMemory)
            return filterRectangle({0, size.width, sides}, rows);
        eachBand(size.width, halo.left, halo.right, border, TzoBorderLeftInMemory, TzoBorderRightInMemory,
                 [&](Band columns) { filterRectangle(columns, rows); });
    }

    void filterRectangle(Band columns, Band rows) const
    {
        // Counted in values, not pixels, so the offset includes the channels.
        const std::ptrdiff_t x = std::ptrdiff_t{columns.begin} * L::channels;
        // Column and row flags occupy different bits, so together they describe all four sides of
        // the rectangle.
        const TzoBorderMode sides = columns.sides | rows.sides;
        const TzoExtent part{columns.end - columns.begin, rows.end - rows.begin};
        const Image<const T> from = src.from(rows.begin, x);
        const Image<T> to = dst.from(rows.begin, x);
        if (sides == allInMemory)
            filter(from, to, part);
        else
            filterCopy(paddedCopy(from, part, sides), to, part);
    }

    // Its rows lie end to end in the buffer.
    Image<const T> paddedCopy(Image<const T> from, TzoExtent part, TzoBorderMode sides) const
    {
        // Passes the sides of this rectangle instead of the caller's flags. Where a neighbouring
        // band begins, the real pixels are thus read, and padding appears only at true edges of
        // the image.
        const BorderedRows<T, L> bordered(from, part, halo, (border & 0xF) | sides, value);
        const Image<T> copy{reinterpret_cast<T*>(buffer), bordered.length() * std::ptrdiff_t{sizeof(T)}};
        // Starts above the part, so row -halo.top lands at the start of the buffer. With a halo of
        // 1 and one row, y runs over -1, 0 and 1 and fills rows 0, 1 and 2.
        for (std::ptrdiff_t y = -halo.top; y < part.height + halo.bottom; ++y)
            bordered.write(y, copy.row(y + halo.top));
        // Points at the first pixel of the part, not of the buffer, so the filter finds its halo
        // at negative offsets just as in the caller's image.
        return {copy.from(halo.top, halo.left * L::channels).pixels, copy.step};
    }

    // Short rows cost more to set up than to filter. So many of them are filtered as one long row, and the
    // results that fall on their padding are dropped.
    void filterCopy(Image<const T> copy, Image<T> to, TzoExtent part) const
    {
        T results[2048];
        // Shares the step of the copy, so the results of row i start where row i would, at i *
        // length.
        const Image<T> found{results, copy.step};
        const std::ptrdiff_t length = copy.step / std::ptrdiff_t{sizeof(T)};
        // Rows of 3 values give 2048 / 3 = 682 at once. Rows longer than 128 values give fewer
        // than 16 and are filtered directly into the destination.
        const int atOnce = static_cast<int>(std::size(results) / length);
        if (atOnce < 16) return filter(copy, to, part);
        for (int y = 0, count; y < part.height; y += count) {
            count = std::min(atOnce, part.height - y);
            // The last row adds just its own width, so no window runs past its padding. Three rows
            // of 3 values, with parts one pixel wide, make a row of 2 * 3 + 1 = 7 results, of
            // which 0, 3 and 6 are kept. This relies on the rows lying end to end, as paddedCopy
            // leaves them.
            filter(copy.from(y), found, extent((count - 1) * length / L::channels + part.width, 1));
            for (int i = 0; i < count; ++i) copyPixels<L, T>(to.row(y + i), found.row(i), part.width);
        }
    }
};

template <class L, class T>
TzoResultCode filterBorder(Image<const T> src, Image<T> dst, TzoExtent size, TzoBorderMode border,
                           const T* value, const TzoFilterBorderPlan* plan, Tzo8u* buffer)
{
    const std::ptrdiff_t rowBytes = std::ptrdiff_t{size.width} * L::channels * std::ptrdiff_t{sizeof(T)};
    // The border value is checked whatever the mode is, and the destination's step must hold a
    // full row of pixels.
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, value, plan, buffer), checkSize(size),
                                 checkStep(src.step), dst.step < rowBytes ? StatusBadStep : StatusOk,
                                 checkBorder(border, StatusBadBorder)))
        return status;
    BorderPlan record;
    // Copied out rather than read in place, as the plan may lie at any alignment.
    std::memcpy(&record, plan, sizeof(record));
    constexpr BorderPlan::Kind exact = integerKind<T>;
    // Real weights go with every T, integer ones just with their own. This also catches memory
    // that holds no finished plan.
    if (record.kind != BorderPlan::RealWeights && record.kind != exact) return StatusBadSpecId;

    // The anchor is the middle of the kernel. An even width reaches further to the left: 4 gives
    // left = 2 and right = 1, while 3 gives 1 and 1.
    const int left = record.kernel.width / 2, right = record.kernel.width - 1 - left;
    const int top = record.kernel.height / 2, bottom = record.kernel.height - 1 - top;
    const auto run = [&](auto filter) {
        const Margins halo{left, top, right, bottom};
        BandFilter<L, T, decltype(filter)>{src, dst, size, halo, border, value, buffer, filter}.run();
        return StatusOk;
    };
    if constexpr (exact != BorderPlan::RealWeights)
        if (record.kind == exact) {
            // The kernel's anchor is {right, bottom}, while the halo reaches left and top before
            // the pixel. The two differ for even sizes, so they must not be swapped.
            const Kernel<Tzo16s> kernel{weightsOf<Tzo16s>(plan), record.kernel, {right, bottom}};
            // The bounds depend on the weights alone, so they are worked out once here and serve
            // every rectangle.
            return run([&, bounds = SumBounds(kernel)](auto from, auto to, TzoExtent part) {
                filterAndDivide<L>(from, to, part, kernel, bounds, record.divisor, record.rounding);
            });
        }
    const Kernel<Tzo32f> kernel{weightsOf<Tzo32f>(plan), record.kernel, {right, bottom}};
    if constexpr (std::is_same_v<T, Tzo32f>) // inlined by clang, it would take three times the stack
        return run([&](auto from, auto to, TzoExtent part) __attribute__((noinline)) {
            linearFilter<L, order::Real<L>, Tzo32f>(from, to, part, kernel, Unrounded{});
        });
    else {
        const RoundingGuard nearest(TzoRoundHalfEven); // the plan's mode holds, not the thread's
        const auto round = [rounding = record.rounding](auto sum)
                               __attribute__((always_inline)) { return roundBy<T>(rounding, sum); };
        // `nearest` must outlive this call, since all the sums are made inside it. Rounding to the
        // pixel type is left to `round`, which follows the plan.
        return run([&](auto from, auto to, TzoExtent part) {
            linearFilter<L, order::Integer<L>, Tzo32f>(from, to, part, kernel, round);
        });
    }
}

} // namespace
} // namespace tzo::filter

using namespace tzo;
using namespace tzo::filter;

// Touches neither images nor weights, so the sizes can be asked for before either exists.
#define TZO_FILTER_BORDER_SIZE(name)                                                                         \
    TzoResultCode TZO_CALL name(TzoExtent kernelSize, TzoExtent roiSize, TzoPixelType dataType,              \
                                TzoPixelType kernelType, int channels, int* planSize, int* bufferSize)       \
    {                                                                                                        \
        return getSize(kernelSize, roiSize, dataType, kernelType, channels, planSize, bufferSize);           \
    }
// For types without an exact filter, initInteger computes a reciprocal and rounds products to 32f,
// so the guard has to be in place before it is called.
#define TZO_FILTER_BORDER_INIT_16S(name)                                                                     \
    TzoResultCode TZO_CALL name(const Tzo16s* kernel, TzoExtent kernelSize, int divisor,                     \
                                TzoPixelType dataType, int channels, TzoRounding rounding,                   \
                                TzoFilterBorderPlan* plan)                                                   \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return initInteger(kernel, kernelSize, divisor, dataType, channels, rounding, plan);                 \
    }
// Takes no divisor: the weights are stored bit for bit as they are given, and any scaling is up to
// the caller.
#define TZO_FILTER_BORDER_INIT_32F(name)                                                                     \
    TzoResultCode TZO_CALL name(const Tzo32f* kernel, TzoExtent kernelSize, TzoPixelType dataType,           \
                                int channels, TzoRounding rounding, TzoFilterBorderPlan* plan)               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return initReal(kernel, kernelSize, dataType, channels, rounding, plan);                             \
    }
// The plan is only read and the buffer is written, so calls that run at the same time can share a
// plan but each needs its own buffer.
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

// Area averaging (a box filter, "supersampling"): a destination pixel is the mean of the source area
// below it. A source pixel on the edge of that area is weighted by its coverage.
//
//     areaMeans<C>(dst, at, size, src, x, y,
//                  [](auto means, const void*) { return saturate<T>(roundToInt(means)); });
//
// The vertical pass comes first. Sums add in source order, in single precision (64f: double). Pixels outside
// an area do not affect it.
#pragma once

#include "resize/batch.h"
#include "resize/packed422.h"
#include "resize/plan.h"
#include "resize/rows.h"

#include <algorithm>

namespace tzo::resize {

// A length this close to an integer counts as that integer.
inline constexpr double lengthError = 1e-7;

// The areas of columns or rows. They repeat: `covers` holds those of one period.
template <class S> struct AreaAxis {
    Tzo32s srcPeriod, dstPeriod;
    Tzo32s maxCover; // the usual largest count of a cover: 2 and 3 have a fast path
    const Unaligned<Cover<S>>* covers;
    S scale; // from sums to means

    AreaAxis(const Axis& axis, const Unaligned<Cover<S>>* covers)
        : srcPeriod(axis.srcPeriod),
          dstPeriod(axis.dstPeriod),
          maxCover(axis.maxCover()),
          covers(covers),
          scale(static_cast<S>(dstPeriod) / static_cast<S>(srcPeriod))
    {
    }
    AreaAxis(const Plan& plan, const Axis& axis) : AreaAxis(axis, plan.covers(axis)) {}
    // `count` areas of one length that never repeat.
    AreaAxis(Tzo32s count, double length, const Unaligned<Cover<S>>* covers)
        : srcPeriod(0),
          dstPeriod(count),
          maxCover(static_cast<Tzo32s>(std::ceil(std::min(length, 4.0) - lengthError)) + 1),
          covers(covers),
          scale(static_cast<S>(1 / length))
    {
    }
    bool isIdentity() const { return srcPeriod == 1; }
    bool isHalf() const { return srcPeriod == 2 && dstPeriod == 1; }
};

// Writes the covers of one period.
void measureAreas(const Axis& axis, Unaligned<Cover<Tzo32f>>* covers);

// The areas of a whole image in a call without a plan.
struct AreaMap {
    Axis columns, rows;
    Unaligned<Cover<Tzo32f>>* covers;

    AreaMap(Arena& arena, TzoExtent src, TzoExtent dst)
        : columns(src.width, dst.width, 0),
          rows(src.height, dst.height, 0),
          covers(arena.take<Unaligned<Cover<Tzo32f>>>(Bytes(columns.dstPeriod) + rows.dstPeriod))
    {
    }
    static Bytes bytesAtAnyAddress(TzoExtent src, TzoExtent dst)
    {
        Arena counted;
        AreaMap(counted, src, dst);
        return counted.bytesAtAnyAddress();
    }
    void measure() const
    {
        measureAreas(columns, covers);
        measureAreas(rows, covers + columns.dstPeriod);
    }
    AreaAxis<Tzo32f> x() const { return {columns, covers}; }
    AreaAxis<Tzo32f> y() const { return {rows, covers + columns.dstPeriod}; }
};

// A contract: in some common ratios, the weights of columns are constants that depend on the layout. They
// replace the covers of `x`, and lie in `storage`.
enum class FixedWeights { oneOrTwoChannels, threeChannels, fourChannels, fourPlannedFloats };
using FixedCovers = Unaligned<Cover<Tzo32f>>[7];
AreaAxis<Tzo32f> withFixedWeights(AreaAxis<Tzo32f> x, FixedWeights layout, FixedCovers& storage);

// The cover of the interval between two points, at least a pixel apart. What lies beyond the source's
// `pixels` is added to the weight of the edge pixel.
template <class S> Cover<S> coverOf(double from, double to, Tzo32s pixels)
{
    constexpr double error = std::is_same_v<S, Tzo64f> ? 1e-10 : lengthError;
    const double first = std::clamp<double>(std::floor(from + error), 0, pixels - 1);
    const double last = std::clamp<double>(std::ceil(to - error) - 1, first, pixels - 1);
    const auto partOf = [&](double pixel) {
        const double begin = pixel == 0 ? from : std::max(from, pixel);
        const double end = pixel == pixels - 1 ? to : std::min(to, pixel + 1);
        const double part = end - begin, rounded = std::floor(part + 0.5);
        return static_cast<S>(std::abs(part - rounded) < error ? rounded : part);
    };
    return {static_cast<Tzo32s>(first), static_cast<Tzo32s>(last - first) + 1, partOf(first), partOf(last)};
}

// An iterator over the covers from destination position `at` on.
template <class S> class Covers {
public:
    Covers(const AreaAxis<S>& axis, Tzo32s at)
        : begin(axis.covers),
          end(begin + axis.dstPeriod),
          current(begin + at % axis.dstPeriod),
          period(axis.srcPeriod),
          start(at / axis.dstPeriod * period)
    {
    }
    TZO_INLINE Cover<S> operator*() const
    {
        Cover<S> cover = *current;
        cover.first += start;
        return cover;
    }
    TZO_INLINE void operator++()
    {
        if (++current < end) return;
        current = begin;
        start += period;
    }

private:
    const Unaligned<Cover<S>>*begin, *end, *current;
    Tzo32s period, start; // in the source
};

namespace detail {

constexpr Tzo32s areaValues = 384; // of a row of a strip: three batches of such rows fit the L1 cache
constexpr Tzo32s rowLength = areaValues + 32; // padded for whole registers
template <class S> using AreaBlock = Lanes<S, 128 / sizeof(S)>;
template <int C, class S> using AreaPixel = Lanes<S, batchRows<S> * C>;

// Integers widened while they are loaded: quicker than convert(), which has to shuffle them.
template <class T> TZO_INLINE AreaBlock<Sum<T>> loadAsSums(const void* from)
{
    if constexpr (std::is_floating_point_v<T>)
        return AreaBlock<T>::load(from);
    else
        return convert<Tzo32f>(AreaBlock<Tzo32s>::make([&](auto i) {
            constexpr int bytes = sizeof(IntegerRegister) / sizeof(Tzo32s) * sizeof(T);
            __m128i few{};
            std::memcpy(&few, static_cast<const std::byte*>(from) + i * bytes, bytes);
            const auto words = (Register<Tzo32s>)(sizeof(T) == 1        ? TZO_MM(cvtepu8_epi32)(few)
                                                  : std::is_signed_v<T> ? TZO_MM(cvtepi16_epi32)(few)
                                                                        : TZO_MM(cvtepu16_epi32)(few));
            return isPacked<T> ? words >> firstBit<T> & 255 : words;
        }));
}

// The weighted sum over a cover; load(k) is what its pixel k holds.
template <class S, class Load> TZO_INLINE auto sumOver(Cover<S> cover, Load load)
{
    using V = decltype(load(0));
    V sum = V(0) + load(0) * V(cover.head);
    for (Tzo32s k = 1; k < cover.count - 1; ++k) sum = sum + load(k);
    return cover.count > 1 ? sum + load(cover.count - 1) * V(cover.tail) : sum;
}

// The vertical pass: the weighted sum of `rows.count` source rows.
template <class T, class S>
TZO_KERNEL void addRows(S* to, std::ptrdiff_t count, const std::byte* from, std::ptrdiff_t step,
                        Cover<S> rows)
{
    constexpr std::ptrdiff_t N = AreaBlock<S>::count;
    if (count < N) {
        T padded[N] = {};
        return sumOver(rows,
                       [&](Tzo32s k) {
                           return loadAsSums<T>(std::memcpy(padded, from + k * step, count * sizeof(T)));
                       })
            .store(to);
    }
    for (std::ptrdiff_t i = 0; i < count; i += N) {
        i = std::min(i, count - N);
        sumOver(rows, [&](Tzo32s k) {
            const std::byte* const values = from + k * step + i * std::ptrdiff_t{sizeof(T)};
            _mm_prefetch(reinterpret_cast<const char*>(values + areaValues * sizeof(T)), _MM_HINT_T0);
            return loadAsSums<T>(values);
        }).store(to + i);
    }
}

// The horizontal pass works on a batch of rows, strip by strip. An area may span several strips: this is its
// partial sum.
template <int C, class S> struct HorizontalState {
    Covers<S> covers;
    Tzo32s added = 0; // columns of the current area
    AreaPixel<C, S> sum{0};
};

// Adds the transposed columns from `first` to `end` - 1; returns how many of the `left` areas they complete.
template <int maxCover, int C, class S>
TZO_KERNEL Tzo32s addColumns(Column<S>* to, Tzo32s left, const Column<S>* columns, Tzo32s first, Tzo32s end,
                             HorizontalState<C, S>& state)
{
    using Pixel = AreaPixel<C, S>;
    static constexpr S zeros[Pixel::count] = {};
    Covers<S> covers = state.covers;
    Tzo32s added = state.added, done = 0;
    Pixel sum = state.sum;
    for (; done < left; ++done, ++covers, to += C) {
        const Cover<S> area = *covers;
        const Tzo32s here = std::min(area.count, end - area.first);
        const std::ptrdiff_t offset = std::ptrdiff_t{area.first - first} * C;
        const auto at = [&](std::ptrdiff_t k) -> const void* { return columns + (offset + k * C); };
        const auto load = [&](std::ptrdiff_t k) { return Pixel::load(at(k)); };
        if (added == 0 && here == area.count) [[likely]] {
            if (maxCover > 0 && here >= 2 && here <= maxCover) { // without a branch that depends on the ratio
                Pixel before = Pixel(0) + load(0) * Pixel(area.head);
                if constexpr (maxCover == 3) before = before + Pixel::load(here == 3 ? at(1) : zeros);
                (before + load(here - 1) * Pixel(area.tail)).store(to);
            } else
                sumOver(area, load).store(to);
            continue;
        }
        for (; added < here; ++added) sum = sum + load(added) * Pixel(area.weight(added));
        if (here < area.count) break;
        sum.store(to);
        sum = Pixel(0);
        added = 0;
    }
    state = {covers, added, sum};
    return done;
}

// Transposes a batch, adds its columns, and transposes back: the sums of areas overwrite those of columns.
template <int C, class S>
TZO_KERNEL Tzo32s addHorizontally(S (&rows)[batchRows<S>][rowLength], Tzo32s maxCover, Tzo32s left,
                                  Tzo32s first, Tzo32s end, HorizontalState<C, S>& state)
{
    Column<S> columns[areaValues + 4], means[areaValues + 12];
    RowPointers<S> from;
    for (int row = 0; row < batchRows<S>; ++row)
        from.row[row] = reinterpret_cast<const std::byte*>(rows[row]);
    for (std::ptrdiff_t i = 0; i < std::ptrdiff_t{end - first} * C; i += halfLanes<S>)
        transposeHalves(loadRows(from, i * std::ptrdiff_t{sizeof(S)})).store(columns + i);
    const auto add = maxCover == 2   ? addColumns<2, C, S>
                     : maxCover == 3 ? addColumns<3, C, S>
                                     : addColumns<0, C, S>;
    const Tzo32s complete = add(means, left, columns, first, end, state);
    BatchBlock<S>(0).store(means + complete * C);
    for (std::ptrdiff_t i = 0; i < std::ptrdiff_t{complete} * C; i += halfLanes<S>)
        storeRows(transposeHalves(BatchBlock<S>::load(means + i)), rows[0] + i, rowLength);
    return complete;
}

} // namespace detail

// `src` is the whole source, `dst` the tile of the destination at `at`. store(means, old) converts means to
// pixel values, and may keep some of the old ones.
template <int C, class T, class S, class Store>
void areaMeans(Image<T> dst, TzoCoord at, TzoExtent size, Image<const T> src, const AreaAxis<S>& x,
               const AreaAxis<S>& y, Store store)
{
    using namespace detail;
    using V = AreaBlock<S>;
    const V scale(x.scale * y.scale);
    const Tzo32s first = (*Covers(x, at.x)).first;
    const Cover<S> last = *Covers(x, at.x + size.width - 1);

    S sums[batchRows<S>][rowLength] = {};
    Covers nextCover(y, at.y);
    for (Tzo32s top = 0, rows; top < size.height; top += rows) {
        rows = std::min(batchRows<S>, size.height - top);
        Cover<S> rowCovers[batchRows<S>];
        for (Tzo32s row = 0; row < rows; ++row, ++nextCover) rowCovers[row] = *nextCover;

        HorizontalState<C, S> state{Covers(x, at.x)};
        for (Tzo32s begin = first, end, done = 0; done < size.width; begin = end) {
            end = begin + std::min(areaValues / C, last.first + last.count - begin);
            for (Tzo32s row = 0; row < rows; ++row)
                addRows<T>(sums[row], std::ptrdiff_t{end - begin} * C,
                           src.from(rowCovers[row].first, std::ptrdiff_t{begin} * C).bytes(0), src.step,
                           rowCovers[row]);
            const Tzo32s complete =
                x.isIdentity() ? end - begin
                               : addHorizontally<C>(sums, x.maxCover, size.width - done, begin, end, state);
            for (Tzo32s row = 0; row < rows; ++row)
                writeRow<T, V::count>(dst.from(top + row, std::ptrdiff_t{done} * C).bytes(0),
                                      std::ptrdiff_t{complete} * C, [&](std::ptrdiff_t i, const void* old) {
                                          return store(V::load(sums[row] + i) * scale, old);
                                      });
            done += complete;
        }
    }
}

} // namespace tzo::resize

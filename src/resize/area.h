// The engine of area means (a box filter): a destination pixel is the mean of the source area below it. A
// source pixel on the edge of that area counts by the part inside.
//
//     areaMeans<C>(dst, at, size, src, x, y,
//                  [](auto means, const void*) { return saturate<T>(roundToInt(means)); });
//
// All sums add in the order of the source, rows first, in single precision, those of 64f in double. Pixels
// outside the area are not looked at.
#pragma once

#include "resize/rows.h"
#include "resize/turn.h"
#include "resize/yuv/packed422.h"

#include <algorithm>

namespace tzo::resize {

// What is missing to a whole pixel, or exceeds it, by this little is an error of rounding.
inline constexpr double lengthError = 1e-7;

// The areas of columns or rows. They repeat: `covers` holds those of one period.
template <class S> struct AreaAxis {
    Tzo32s srcPeriod, dstPeriod;
    Tzo32s touched; // the usual largest count of a cover: 2 and 3 have a quick way
    const Unaligned<Cover<S>>* covers;
    S scale; // from sums to means

    AreaAxis(const Axis& axis, const Unaligned<Cover<S>>* covers)
        : srcPeriod(axis.srcPeriod),
          dstPeriod(axis.dstPeriod),
          touched(axis.touched()),
          covers(covers),
          scale(static_cast<S>(dstPeriod) / static_cast<S>(srcPeriod))
    {
    }
    AreaAxis(const Plan& plan, const Axis& axis) : AreaAxis(axis, plan.covers(axis)) {}
    // `count` areas of one length that never repeat.
    AreaAxis(Tzo32s count, double length, const Unaligned<Cover<S>>* covers)
        : srcPeriod(0),
          dstPeriod(count),
          touched(static_cast<Tzo32s>(std::ceil(std::min(length, 4.0) - lengthError)) + 1),
          covers(covers),
          scale(static_cast<S>(1 / length))
    {
    }
    bool isWhole() const { return srcPeriod == 1; }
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

// In some common ratios, the parts of columns are constants that depend on the layout. These replace the
// covers of `x`, and lie in `room`.
enum class FixedParts { oneOrTwoChannels, threeChannels, fourChannels, fourPlannedFloats };
using FixedCovers = Unaligned<Cover<Tzo32f>>[7];
AreaAxis<Tzo32f> withFixedParts(AreaAxis<Tzo32f> x, FixedParts layout, FixedCovers& room);

// The area between two points, at least a pixel apart. Parts beyond the source's `pixels` count for the
// outermost ones.
template <class S> Cover<S> coverOf(double from, double to, Tzo32s pixels)
{
    const double first = std::clamp<double>(std::floor(from + lengthError), 0, pixels - 1);
    const double last = std::clamp<double>(std::ceil(to - lengthError) - 1, first, pixels - 1);
    const auto partOf = [&](double pixel) {
        const double begin = pixel == 0 ? from : std::max(from, pixel);
        const double end = pixel == pixels - 1 ? to : std::min(to, pixel + 1);
        const double part = end - begin, whole = std::floor(part + 0.5);
        return static_cast<S>(std::abs(part - whole) < lengthError ? whole : part);
    };
    return {static_cast<Tzo32s>(first), static_cast<Tzo32s>(last - first) + 1, partOf(first), partOf(last)};
}

// From destination position `at` on.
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

constexpr Tzo32s areaValues = 384; // of a row of a strip: three batches of such rows fit the nearest cache
constexpr Tzo32s rowLength = areaValues + 32; // with room for whole registers
template <class S> using AreaBlock = Lanes<S, 128 / sizeof(S)>;
template <int C, class S> using AreaPixel = Lanes<S, rowsOf<S> * C>;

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

// The horizontal pass, of several rows together. Strips of columns follow one another, and an area may lie in
// many.
template <int C, class S> struct AcrossState {
    Covers<S> covers;
    Tzo32s added = 0; // columns of the current area
    AreaPixel<C, S> sum{0};
};

// Adds the transposed columns from `first` to `end` - 1; returns how many of the `left` areas they complete.
template <int touched, int C, class S>
TZO_KERNEL Tzo32s addColumns(Value<S>* to, Tzo32s left, const Value<S>* columns, Tzo32s first, Tzo32s end,
                             AcrossState<C, S>& state)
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
            if (touched > 0 && here >= 2 && here <= touched) { // without a branch that depends on the ratio
                Pixel before = Pixel(0) + load(0) * Pixel(area.head);
                if constexpr (touched == 3) before = before + Pixel::load(here == 3 ? at(1) : zeros);
                (before + load(here - 1) * Pixel(area.tail)).store(to);
            } else
                sumOver(area, load).store(to);
            continue;
        }
        for (; added < here; ++added) sum = sum + load(added) * Pixel(area.part(added));
        if (here < area.count) break;
        sum.store(to);
        sum = Pixel(0);
        added = 0;
    }
    state = {covers, added, sum};
    return done;
}

// The same from rows to rows: the sums of columns make room for those of areas.
template <int C, class S>
TZO_KERNEL Tzo32s addAcross(S (&rows)[rowsOf<S>][rowLength], Tzo32s touched, Tzo32s left, Tzo32s first,
                            Tzo32s end, AcrossState<C, S>& state)
{
    Value<S> columns[areaValues + 4], means[areaValues + 12];
    RowPointers<S> from;
    for (int row = 0; row < rowsOf<S>; ++row) from.row[row] = reinterpret_cast<const std::byte*>(rows[row]);
    for (std::ptrdiff_t i = 0; i < std::ptrdiff_t{end - first} * C; i += wordsOf<S>)
        turn(loadRows(from, i * std::ptrdiff_t{sizeof(S)})).store(columns + i);
    const auto add = touched == 2   ? addColumns<2, C, S>
                     : touched == 3 ? addColumns<3, C, S>
                                    : addColumns<0, C, S>;
    const Tzo32s complete = add(means, left, columns, first, end, state);
    Block<S>(0).store(means + complete * C);
    for (std::ptrdiff_t i = 0; i < std::ptrdiff_t{complete} * C; i += wordsOf<S>)
        storeRows(turn(Block<S>::load(means + i)), rows[0] + i, rowLength);
    return complete;
}

} // namespace detail

// `src` is the whole source, `dst` the part of the destination at `at`. store(means, old) makes values of
// means, and may keep a part of the old ones.
template <int C, class T, class S, class Store>
void areaMeans(Image<T> dst, TzoCoord at, TzoExtent size, Image<const T> src, const AreaAxis<S>& x,
               const AreaAxis<S>& y, Store store)
{
    using namespace detail;
    using V = AreaBlock<S>;
    const V scale(x.scale * y.scale);
    const Tzo32s first = (*Covers(x, at.x)).first;
    const Cover<S> last = *Covers(x, at.x + size.width - 1);

    S sums[rowsOf<S>][rowLength] = {};
    Covers below(y, at.y);
    for (Tzo32s top = 0, rows; top < size.height; top += rows) {
        rows = std::min(rowsOf<S>, size.height - top);
        Cover<S> down[rowsOf<S>];
        for (Tzo32s row = 0; row < rows; ++row, ++below) down[row] = *below;

        AcrossState<C, S> state{Covers(x, at.x)};
        for (Tzo32s begin = first, end, done = 0; done < size.width; begin = end) {
            end = begin + std::min(areaValues / C, last.first + last.count - begin);
            for (Tzo32s row = 0; row < rows; ++row)
                addRows<T>(sums[row], std::ptrdiff_t{end - begin} * C,
                           src.from(down[row].first, std::ptrdiff_t{begin} * C).bytes(0), src.step,
                           down[row]);
            const Tzo32s complete = x.isWhole()
                                        ? end - begin
                                        : addAcross<C>(sums, x.touched, size.width - done, begin, end, state);
            for (Tzo32s row = 0; row < rows; ++row)
                writeRow<T, V::count>(dst.from(top + row, std::ptrdiff_t{done} * C).bytes(0),
                                      std::ptrdiff_t{complete} * C, false,
                                      [&](std::ptrdiff_t i, const void* old) {
                                          return store(V::load(sums[row] + i) * scale, old);
                                      });
            done += complete;
        }
    }
}

} // namespace tzo::resize

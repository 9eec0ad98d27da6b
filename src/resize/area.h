// The engine of area means: a destination pixel is the mean of the source area below it. A source pixel on the edge of
// that area counts by the part inside.
//
//     areaMeans<C>(dst, at, size, src, x, y, [](auto means, const void*) { return saturate<T>(roundToInt(means)); });
//
// All sums add in the order of the source, rows first, in single precision. Pixels outside the area are not looked at.
#pragma once

#include "resize/packed422.h"
#include "resize/rows.h"
#include "resize/turn.h"

#include <algorithm>

namespace tzo::resize {

// What the destination pixels of one period cover: for each, axis.touched() source pixels, counted from the start of the
// period, and how much of them. Where one fewer is covered, the last part is 0.
void measureAreas(const Axis& axis, bool isColumns, Cell<Tzo32s>* indices, Cell<Tzo32f>* parts);

// The same as the engine reads it.
struct AreaAxis {
    Tzo32s srcPeriod, dstPeriod, touched;
    const Cell<Tzo32s>* indices;
    const Cell<Tzo32f>* parts;
    Tzo32f scale; // from sums to means

    AreaAxis(const Axis& axis, const Cell<Tzo32s>* indices, const Cell<Tzo32f>* parts)
        : srcPeriod(axis.srcPeriod),
          dstPeriod(axis.dstPeriod),
          touched(axis.touched()),
          indices(indices),
          parts(parts),
          scale(static_cast<Tzo32f>(dstPeriod) / static_cast<Tzo32f>(srcPeriod))
    {
    }
    // `count` areas that never repeat.
    AreaAxis(Tzo32s count, Tzo32s touched, const Cell<Tzo32s>* indices, const Cell<Tzo32f>* parts,
             double scale)
        : srcPeriod(0),
          dstPeriod(count),
          touched(touched),
          indices(indices),
          parts(parts),
          scale(static_cast<Tzo32f>(scale))
    {
    }
    AreaAxis(const Plan& plan, const Axis& axis)
        : AreaAxis(axis, plan.indices(axis), plan.table<Tzo32f>(axis.weights))
    {
    }
    bool isWhole() const { return srcPeriod == 1; }
    bool isHalf() const { return srcPeriod == 2 && dstPeriod == 1; }
};

// The areas of a whole image in a call without a plan. The tables lie in `memory`: 8 bytes for each source pixel that the
// destination pixels of a period touch.
struct AreaMap {
    AreaAxis x, y;

    AreaMap(std::byte* memory, TzoExtent src, TzoExtent dst);
};

// The same for columns or rows alone. `memory` moves behind the tables.
AreaAxis measuredAxis(std::byte*& memory, Tzo32s src, Tzo32s dst, bool isColumns);

// `count` areas of any length from 1 on, in source pixels, the first of which begins at `start`; each touches up to
// touchedBy(length) of them. Parts beyond the source's `pixels` count for the outermost ones.
AreaAxis measuredAxis(std::byte*& memory, Tzo32s count, double length, double start = 0,
                      Tzo32s pixels = INT32_MAX);
Tzo32s touchedBy(double length);

// What one destination pixel covers.
struct Cover {
    Tzo32s first, count;
    const Cell<Tzo32f>* parts;
};

// From destination position `at` on.
class Covers {
public:
    Covers(const AreaAxis& axis, Tzo32s at)
        : axis(axis), left(axis.dstPeriod - at % axis.dstPeriod), start(at / axis.dstPeriod * axis.srcPeriod)
    {
        const std::ptrdiff_t entry = std::ptrdiff_t{at % axis.dstPeriod} * axis.touched;
        index = axis.indices + entry;
        parts = axis.parts + entry;
    }
    TZO_INLINE Cover operator*() const
    {
        Tzo32s count = axis.touched - (parts[axis.touched - 1] == 0);
        while (parts[count - 1] == 0) --count; // the image ends before
        return {start + *index, count, parts};
    }
    TZO_INLINE void operator++()
    {
        index += axis.touched;
        parts += axis.touched;
        if (--left > 0) return;
        index = axis.indices;
        parts = axis.parts;
        left = axis.dstPeriod;
        start += axis.srcPeriod;
    }

private:
    AreaAxis axis;
    const Cell<Tzo32s>* index;
    const Cell<Tzo32f>* parts;
    Tzo32s left, start; // of the period
};

namespace detail {

constexpr int areaRows = rowsOf<Tzo32f>;
constexpr Tzo32s stripValues = 384; // of a row: three blocks of `areaRows` rows fit the nearest cache
constexpr Tzo32s rowLength = stripValues + 32; // with room for whole registers
using Column = Value<Tzo32f>;
template <int C> using AreaPixel = Lanes<Tzo32f, areaRows * C>;

// Integers widened while they are loaded: quicker than convert(), which has to shuffle them.
template <class T, int N> TZO_INLINE Lanes<Tzo32f, N> loadSingle(const void* from)
{
    if constexpr (std::is_floating_point_v<T>)
        return Lanes<Tzo32f, N>::load(from);
    else
        return convert<Tzo32f>(Lanes<Tzo32s, N>::make([&](auto i) {
            constexpr int bytes = sizeof(IntegerRegister) / sizeof(Tzo32s) * sizeof(T);
            __m128i few{};
            std::memcpy(&few, static_cast<const std::byte*>(from) + i * bytes, bytes);
            const auto words = (Register<Tzo32s>)(sizeof(T) == 1        ? TZO_MM(cvtepu8_epi32)(few)
                                                  : std::is_signed_v<T> ? TZO_MM(cvtepi16_epi32)(few)
                                                                        : TZO_MM(cvtepu16_epi32)(few));
            return isPacked<T> ? words >> firstBit<T> & 255 : words;
        }));
}

// The weighted sum of `rows.count` source rows.
template <class T>
TZO_KERNEL void addDown(Tzo32f* to, std::ptrdiff_t count, const std::byte* from, std::ptrdiff_t step,
                        Cover rows)
{
    constexpr int N = 32;
    std::ptrdiff_t i = 0;
    do {
        i = std::max<std::ptrdiff_t>(0, std::min(i, count - N));
        Lanes<Tzo32f, N> sum(0);
        const std::byte* row = from + i * std::ptrdiff_t{sizeof(T)};
        for (Tzo32s k = 0; k < rows.count; ++k, row += step) {
            T few[N] = {};
            const void* values = row;
            _mm_prefetch(reinterpret_cast<const char*>(row + stripValues * sizeof(T)), _MM_HINT_T0);
            if (count < N) values = std::memcpy(few, row, count * sizeof(T));
            sum = sum + loadSingle<T, N>(values) * Lanes<Tzo32f, N>(rows.parts[k]);
        }
        sum.store(to + i);
        i += N;
    } while (i < count);
}

// The sums across, of several rows together. Strips of columns follow one another, and an area may lie in many.
template <int C> struct AcrossState {
    Covers covers;
    Tzo32s added = 0; // columns of the current area
    AreaPixel<C> sum{0};
};

// Adds the columns from `first` to `end` - 1; returns how many of the `left` areas they complete. With `touched` known,
// most areas take a short way.
template <int touched, int C>
TZO_KERNEL Tzo32s addColumns(Column* to, Tzo32s left, const Column* columns, Tzo32s first, Tzo32s end,
                             AcrossState<C>& state)
{
    using Pixel = AreaPixel<C>;
    auto [covers, added, sum] = state;
    Tzo32s done = 0;
    for (; done < left; ++done, ++covers) {
        const Cover area = *covers;
        const auto part = [&](Tzo32s k) {
            return Pixel::load(columns + std::ptrdiff_t{area.first - first + k} * C) * Pixel(area.parts[k]);
        };
        Column* const mean = to + std::ptrdiff_t{done} * C;
        if (touched > 0 && added == 0 && area.first + touched <= end) {
            const Pixel two = Pixel(0) + part(0) + part(1);
            if constexpr (touched == 3)
                (two + select(Pixel(area.parts[2]) == Pixel(0), Pixel(0), part(2))).store(mean);
            else
                two.store(mean);
            continue;
        }
        const Tzo32s here = std::min(area.count, end - area.first);
        for (; added < here; ++added) sum = sum + part(added);
        if (here < area.count) break;
        sum.store(mean);
        sum = Pixel(0);
        added = 0;
    }
    state.covers = covers;
    state.added = added;
    state.sum = sum;
    return done;
}

// The same from rows to rows: the sums of columns make room for those of areas.
template <int C>
TZO_KERNEL Tzo32s addAcross(Tzo32f (&rows)[areaRows][rowLength], Tzo32s touched, Tzo32s left, Tzo32s first,
                            Tzo32s end, AcrossState<C>& state)
{
    Column columns[stripValues + 4], means[stripValues + 8];
    RowPointers<Tzo32f> from;
    for (int row = 0; row < areaRows; ++row) from.row[row] = reinterpret_cast<const std::byte*>(rows[row]);
    for (std::ptrdiff_t i = 0; i < std::ptrdiff_t{end - first} * C; i += 4)
        turn(loadRows(from, i * std::ptrdiff_t{sizeof(Tzo32f)})).store(columns + i);
    const auto add = touched == 2 ? addColumns<2, C> : touched == 3 ? addColumns<3, C> : addColumns<0, C>;
    const Tzo32s complete = add(means, left, columns, first, end, state);
    for (std::ptrdiff_t i = 0; i < std::ptrdiff_t{complete} * C; i += 4)
        storeRows(turn(Block<Tzo32f>::load(means + i)), rows[0] + i, rowLength);
    return complete;
}

} // namespace detail

// `src` is the whole source, `dst` the part of the destination at `at`. store(means, old) makes values of means, and may
// keep a part of the old ones.
template <int C, class T, class D, class Store>
void areaMeans(Image<D> dst, TzoCoord at, TzoExtent size, Image<const T> src, const AreaAxis& x,
               const AreaAxis& y, Store store)
{
    using namespace detail;
    using V = Lanes<Tzo32f, 32>;
    const V scale(x.scale * y.scale);
    const Tzo32s first = (*Covers(x, at.x)).first;
    const Cover last = *Covers(x, at.x + size.width - 1);

    Tzo32f sums[areaRows][rowLength] = {};
    Covers below(y, at.y);
    for (Tzo32s top = 0; top < size.height; top += areaRows) {
        const Tzo32s rows = std::min(areaRows, size.height - top);
        Cover down[areaRows];
        for (Tzo32s row = 0; row < rows; ++row, ++below) down[row] = *below;

        AcrossState<C> state{Covers(x, at.x)};
        Tzo32s done = 0;
        for (Tzo32s begin = first; done < size.width; begin += stripValues / C) {
            const Tzo32s end = std::min(begin + stripValues / C, last.first + last.count);
            const std::ptrdiff_t offset = std::ptrdiff_t{begin} * C * std::ptrdiff_t{sizeof(T)};
            for (Tzo32s row = 0; row < rows; ++row)
                addDown<T>(sums[row], std::ptrdiff_t{end - begin} * C, src.bytes(down[row].first) + offset,
                           src.step, down[row]);
            const Tzo32s complete = x.isWhole()
                                        ? end - begin
                                        : addAcross<C>(sums, x.touched, size.width - done, begin, end, state);
            for (Tzo32s row = 0; row < rows; ++row)
                writeRow<D, V::count>(
                    dst.bytes(top + row) + std::ptrdiff_t{done} * C * std::ptrdiff_t{sizeof(D)},
                    std::ptrdiff_t{complete} * C, false, [&](std::ptrdiff_t i, const void* old) {
                        return store(V::load(sums[row] + i) * scale, old);
                    });
            done += complete;
        }
    }
}

} // namespace tzo::resize

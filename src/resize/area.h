// The engine of area means: a destination pixel is the mean of the source area below it. A source pixel on the edge of
// that area counts by the part inside.
//
//     areaMeans<C>(dst, at, size, src, x, y, [](auto means) { return saturate<T>(roundToInt(means)); });
//
// All sums add in the order of the source, rows first, in single precision. Pixels outside the area are not looked at.
#pragma once

#include "resize/rows.h"
#include "resize/turn.h"

#include "frame/image.h"

#include <algorithm>

namespace tzo::resize {

// What the destination columns or rows cover. The pattern repeats after `dstPeriod` of them and `srcPeriod` source
// pixels. For each there are `touched` indices, from the start of the period, and the covered parts of these pixels.
struct AreaAxis {
    Tzo32s srcPeriod, dstPeriod, touched;
    const Cell<Tzo32s>* indices;
    const Cell<Tzo32f>* parts;

    Tzo32f scale() const { return static_cast<Tzo32f>(dstPeriod) / static_cast<Tzo32f>(srcPeriod); }
    bool isHalf() const { return srcPeriod == 2 && dstPeriod == 1; }
};

// What one of them covers.
struct Cover {
    Tzo32s first, count;
    const Cell<Tzo32f>* parts;
};

// From destination position `at` on.
class Covers {
public:
    Covers(const AreaAxis& axis, Tzo32s at)
        : axis(axis), phase(at % axis.dstPeriod), start(at / axis.dstPeriod * axis.srcPeriod)
    {
    }
    TZO_INLINE Cover operator*() const
    {
        const std::ptrdiff_t entry = std::ptrdiff_t{phase} * axis.touched;
        const Cell<Tzo32f>* const parts = axis.parts + entry;
        return {start + axis.indices[entry], axis.touched - (parts[axis.touched - 1] == 0), parts};
    }
    TZO_INLINE void operator++()
    {
        if (++phase < axis.dstPeriod) return;
        phase = 0;
        start += axis.srcPeriod;
    }

private:
    AreaAxis axis;
    Tzo32s phase, start;
};

namespace detail {

constexpr int areaRows = rowsOf<Tzo32f>;
constexpr Tzo32s stripValues =
    384; // of a row; with them, three blocks of `areaRows` rows stay in the nearest cache
using Column = Value<Tzo32f>;
template <int C> using AreaPixel = Lanes<Tzo32f, areaRows * C>;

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
            sum = sum + convert<Tzo32f>(Lanes<T, N>::load(values)) * Lanes<Tzo32f, N>(rows.parts[k]);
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
TZO_KERNEL Tzo32s addAcross(Column* to, Tzo32s left, const Column* columns, Tzo32s first, Tzo32s end,
                            AcrossState<C>& state)
{
    using Pixel = AreaPixel<C>;
    auto [covers, added, sum] = state;
    Tzo32s done = 0;
    for (; done < left; ++done, ++covers) {
        const Cover area = *covers;
        const Column* const from = columns + std::ptrdiff_t{area.first - first} * C;
        const auto part = [&](Tzo32s k) {
            return Pixel::load(from + std::ptrdiff_t{k} * C) * Pixel(area.parts[k]);
        };
        if (touched > 0 && added == 0 && area.first + touched <= end) {
            sum = Pixel(0) + part(0) + part(1);
            if constexpr (touched == 3)
                sum = sum + select(Pixel(area.parts[2]) == Pixel(0), Pixel(0), part(2));
        } else {
            const Tzo32s here = std::min(area.count, end - area.first);
            for (; added < here; ++added) sum = sum + part(added);
            if (here < area.count) break;
        }
        sum.store(to + std::ptrdiff_t{done} * C);
        sum = Pixel(0);
        added = 0;
    }
    state.covers = covers;
    state.added = added;
    state.sum = sum;
    return done;
}

} // namespace detail

// `src` is the whole source, `dst` the part of the destination at `at`. store() makes values of means.
template <int C, class T, class D, class Store>
void areaMeans(Image<D> dst, TzoCoord at, TzoExtent size, Image<const T> src, const AreaAxis& x,
               const AreaAxis& y, Store store)
{
    using namespace detail;
    const Tzo32f scale = x.scale() * y.scale();
    const Tzo32s first = (*Covers(x, at.x)).first;
    const Cover last = *Covers(x, at.x + size.width - 1);

    Tzo32f sums[areaRows][stripValues + 32];
    Column columns[stripValues + 4], means[stripValues + 8];

    const auto across = x.touched == 2 ? addAcross<2, C> : x.touched == 3 ? addAcross<3, C> : addAcross<0, C>;
    Covers rowCovers(y, at.y);
    for (Tzo32s top = 0; top < size.height; top += areaRows) {
        const Tzo32s rows = std::min(areaRows, size.height - top);
        Cover down[areaRows];
        RowPointers<Tzo32f> from;
        Tzo32f* to[areaRows];
        for (Tzo32s row = 0; row < areaRows; ++row) {
            if (row < rows) {
                down[row] = *rowCovers;
                ++rowCovers;
            }
            to[row] = sums[row];
            from.row[row] = reinterpret_cast<const std::byte*>(sums[std::min(row, rows - 1)]);
        }
        AcrossState<C> state{Covers(x, at.x)};
        Tzo32s done = 0;
        for (Tzo32s begin = first; done < size.width; begin += stripValues / C) {
            const Tzo32s end = std::min(begin + stripValues / C, last.first + last.count);
            const std::ptrdiff_t values = std::ptrdiff_t{end - begin} * C;
            for (Tzo32s row = 0; row < rows; ++row)
                addDown<T>(sums[row], values,
                           src.bytes(down[row].first) + std::ptrdiff_t{begin} * C * std::ptrdiff_t{sizeof(T)},
                           src.step, down[row]);
            Tzo32s complete = end - begin;
            if (x.srcPeriod > 1) {
                for (std::ptrdiff_t i = 0; i < values; i += 4)
                    turn(loadRows(from, i * std::ptrdiff_t{sizeof(Tzo32f)})).store(columns + i);
                complete = across(means, size.width - done, columns, begin, end, state);
                for (std::ptrdiff_t i = 0; i < std::ptrdiff_t{complete} * C; i += 4)
                    storeRows(turn(Block<Tzo32f>::load(means + i)), to, i);
            }
            for (Tzo32s row = 0; row < rows; ++row)
                writeRow<D, 32>(dst.bytes(top + row) + std::ptrdiff_t{done} * C * std::ptrdiff_t{sizeof(D)},
                                std::ptrdiff_t{complete} * C, false, [&](std::ptrdiff_t i) {
                                    using V = Lanes<Tzo32f, 32>;
                                    return store(V::load(sums[row] + i) * V(scale));
                                });
            done += complete;
        }
    }
}

} // namespace tzo::resize

// The rows of a region with their halo, read from memory or extrapolated as the border mode says:
//
//     const BorderedRows<T, C3> rows(src, size, {1, 1, 1, 1}, border, value);
//     Scratch<T> buffer(rows.length());
//     const auto* above = rows.row(-1, buffer.data()); // begins at pixel -1
//
// One rule serves every mode with every side flag: the region grows by the sides that lie in memory, and what
// is still missing is extrapolated from the grown region.
#pragma once

#include "frame/pointwise.h"

#include <algorithm>
#include <cstring>

namespace tzo {

// Pixels and rows around a region.
struct Margins {
    std::ptrdiff_t left, top, right, bottom;
};

// What a mask reads beyond a region.
constexpr Margins haloOf(TzoExtent mask, TzoCoord anchor)
{
    return {anchor.x, anchor.y, std::ptrdiff_t{mask.width} - 1 - anchor.x,
            std::ptrdiff_t{mask.height} - 1 - anchor.y};
}

// Value by value, in ascending order: defined for rows that overlap, too.
template <class L, class T>
void copyInOrder(Unaligned<T>* to, const Unaligned<T>* from, std::ptrdiff_t pixels)
{
    for (std::ptrdiff_t i = 0; i < pixels * L::channels; i += L::channels)
        for (int c = 0; c < L::used; ++c) to[i + c] = from[i + c];
}

// For rows that do not overlap. Faster than memcpy where they begin at odd addresses, as rows in a border do.
template <class L, class T>
void copyPixels(Unaligned<T>* to, const Unaligned<T>* from, std::ptrdiff_t pixels, bool streaming = false)
{
    constexpr int N = 32 / sizeof(T);
    const std::ptrdiff_t values = pixels * L::channels;
    if (values < N || (L::keepsAlpha && sizeof(T) == 4)) return copyInOrder<L>(to, from, pixels);

    const auto load = [&](std::ptrdiff_t i) {
        if constexpr (L::keepsAlpha)
            return keepAlpha<L>(Lanes<T, N>::load(from + i), to + i);
        else
            return Lanes<Tzo32f, 8>::load(from + i); // floats have the widest registers in every build
    };
    forEachSpan(to, values, streaming, {sizeof(T), N},
                [&](std::ptrdiff_t i, std::ptrdiff_t end, bool isStreamed) {
                    for (; i + N <= end; i += N) isStreamed ? load(i).stream(to + i) : load(i).store(to + i);
                    if (!isStreamed) load(end - N).store(to + end - N);
                });
}

template <class L, class T>
void repeatPixel(Unaligned<T>* to, const Unaligned<T>* pixel, std::ptrdiff_t pixels)
{
    T values[L::used];
    std::copy_n(pixel, L::used, values);
    for (std::ptrdiff_t i = 0; i < pixels * L::channels; i += L::channels)
        for (int c = 0; c < L::used; ++c) to[i + c] = values[c];
}

// The rows or columns that lie in memory.
struct IndexRange {
    std::ptrdiff_t first, last;

    bool holds(std::ptrdiff_t i) const { return first <= i && i <= last; }

    // The index that i is extrapolated from. A halo wider than the image is reflected repeatedly.
    std::ptrdiff_t source(std::ptrdiff_t i, TzoBorderMode type) const
    {
        if (type == TzoBorderReplicate || first == last) return std::clamp(i, first, last);
        const int edgeTwice = type == TzoBorderMirrorRepeat;
        while (!holds(i)) i = (i < first ? 2 * first - edgeTwice : 2 * last + edgeTwice) - i;
        return i;
    }
};

template <class T, class L> class BorderedRows {
public:
    // `value` holds the channels of a constant border; null stands for zeros. It is read only if some pixel
    // of the halo needs it.
    BorderedRows(Image<const T> image, TzoExtent size, Margins halo, TzoBorderMode border,
                 const T* value = nullptr)
        : image(image), type(border & 0xF), begin(-halo.left), end(size.width + halo.right)
    {
        const auto inMemory = [&](TzoBorderMode side, std::ptrdiff_t margin) {
            return type == TzoBorderInMemory || border & side ? margin : 0;
        };
        columns = {-inMemory(TzoBorderLeftInMemory, halo.left),
                   size.width - 1 + inMemory(TzoBorderRightInMemory, halo.right)};
        rows = {-inMemory(TzoBorderTopInMemory, halo.top),
                size.height - 1 + inMemory(TzoBorderBottomInMemory, halo.bottom)};
        const bool isWhole = columns.holds(begin) && columns.holds(end - 1) && rows.holds(-halo.top) &&
                             rows.holds(size.height - 1 + halo.bottom);
        if (value && type == TzoBorderConstant && !isWhole) std::memcpy(constant, value, sizeof(constant));
    }

    // Values from the start of a row to its end.
    std::ptrdiff_t length() const { return (end - begin) * L::channels; }

    // The pixels from `first` to before `stop` of the same rows; some of them lie in the region. Not for
    // mirrored borders, which would be reflected at the new ends.
    BorderedRows cropped(std::ptrdiff_t first, std::ptrdiff_t stop) const
    {
        BorderedRows part = *this;
        part.begin = first;
        part.end = stop;
        part.columns = {std::max(columns.first, first), std::min(columns.last, stop - 1)};
        return part;
    }

    // The row that row y repeats, or y itself. A filter that works in place keeps rows that it has yet to
    // read: it finds this one there, when the image no longer has it.
    std::ptrdiff_t source(std::ptrdiff_t y) const
    {
        return type == TzoBorderConstant ? y : rows.source(y, type);
    }

    // Row y, from -top to height + bottom - 1, beginning at pixel -left: in the image if all of it lies
    // there, otherwise in `buffer`, which holds a row.
    const Unaligned<T>* row(std::ptrdiff_t y, T* buffer) const
    {
        if (columns.holds(begin) && columns.holds(end - 1) && rows.holds(source(y)))
            return image.row(source(y)) + begin * L::channels;
        auto* const padded = reinterpret_cast<Unaligned<T>*>(buffer);
        write(y, padded);
        return padded;
    }

    // The same row, always written.
    void write(std::ptrdiff_t y, Unaligned<T>* to, bool streaming = false) const
    {
        y = source(y);
        if (!rows.holds(y)) return repeatPixel<L>(to, constant, end - begin);

        const auto* const from = image.row(y);
        const auto at = [&](std::ptrdiff_t x) { return to + (x - begin) * L::channels; };
        const auto pixel = [&](std::ptrdiff_t x) {
            return type == TzoBorderConstant ? constant : from + columns.source(x, type) * L::channels;
        };
        const auto pad = [&](std::ptrdiff_t x, std::ptrdiff_t stop) {
            // Most borders are narrow: single pixels are quicker then.
            const bool allTheSame = type == TzoBorderConstant || type == TzoBorderReplicate;
            if (allTheSame && stop - x > 4) return repeatPixel<L>(at(x), pixel(x), stop - x);
            for (; x < stop; ++x) std::memcpy(at(x), pixel(x), L::used * sizeof(T));
        };
        pad(begin, columns.first);
        copyPixels<L>(at(columns.first), from + columns.first * L::channels, columns.last + 1 - columns.first,
                      streaming);
        pad(columns.last + 1, end);
    }

private:
    Image<const T> image;
    TzoBorderMode type;
    std::ptrdiff_t begin, end; // the first pixel of every row and the one after its last
    IndexRange columns, rows;
    Unaligned<T> constant[L::used] = {};
};

} // namespace tzo

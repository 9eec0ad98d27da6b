// The two passes of a separable two-dimensional transform (row-column algorithm), for the FFT and the DCT:
//
//     rowPass<L, inverse>(src, dst, width, band, work, run);
//     columnPass<L, inverse, isPacked>(src, dst, width, height, band, factor, work, run);
//
// run(a, b) transforms what `a` holds, a pair of real lines in each lane. It may overwrite both and returns
// the one with the result. Inverse transforms see swapped parts, see Lines.
#pragma once

#include "frame/simd/nontemporal.h"
#include "transform/lines.h"

namespace tzo::transform {

// The rows from `first` up to but without `end`.
struct Band {
    int first, end;
};

// Work memory: buffers of `capacity` values each. Rows take two, columns one more than there are blocks.
template <class T> struct Buffers {
    Complex<T>* start;
    std::int64_t capacity;

    // Blocks of columns in a strip, at most 512 bytes of each row.
    static constexpr int most = 8;
    static int blocks(std::int64_t width)
    {
        constexpr std::int64_t lanes = sizeof(Register<T>) / sizeof(T);
        return static_cast<int>(std::min<std::int64_t>(most, (width + 2 * lanes - 1) / (2 * lanes)));
    }
    Complex<T>* operator[](std::int64_t i) const { return start + i * capacity; }
};

template <class L, bool inverse, class T, class Run>
void rowPass(Image<const T> src, Image<T> dst, std::int64_t width, Band band, Buffers<T> work, Run run)
{
    using From = Lines<L, const T, inverse>;
    using To = Lines<L, T, inverse>;
    constexpr std::ptrdiff_t pixel = L::channels * sizeof(T);
    for (int y = band.first; y < band.end; y += 2 * From::count) {
        From from(pixel);
        To to(pixel);
        for (int i = 0; i < From::count; ++i) {
            const int re = y + 2 * i, im = re + 1;
            from.set(i, re < band.end ? src.bytes(re) : nullptr, im < band.end ? src.bytes(im) : nullptr);
            to.set(i, re < band.end ? dst.bytes(re) : nullptr, im < band.end ? dst.bytes(im) : nullptr);
        }
        from.loadAll(width, work[0]);
        to.storeAll(width, run(work[0], work[1]));
    }
}

// The same for complex rows, one in each lane. The images hold interleaved real and imaginary parts.
template <bool inverse, class T, class Run>
void complexRowPass(Image<const T> src, Image<T> dst, std::int64_t width, Band band, Buffers<T> work, Run run)
{
    constexpr int lanes = sizeof(Register<T>) / sizeof(T);
    const bool isAligned =
        (reinterpret_cast<std::uintptr_t>(dst.pixels) | dst.step) % sizeof(Register<T>) == 0;
    const StoreFence stores(isAligned && src.pixels != dst.pixels &&
                            streams(2 * width * (band.end - band.first) * std::ptrdiff_t{sizeof(T)}));
    for (int y = band.first; y < band.end; y += lanes) {
        const std::byte* from[lanes] = {};
        std::byte* to[lanes] = {};
        for (int i = 0; i < std::min(lanes, band.end - y); ++i) {
            from[i] = src.bytes(y + i);
            to[i] = dst.bytes(y + i);
        }
        loadRows<T, 1, inverse>(from, 2 * width, &work[0]->re);
        storeRows<T, 1, inverse>(to, 2 * width, &run(work[0], work[1])->re, stores.streaming);
    }
}

// Columns that are transformed as one complex column: neighbours, or the real and imaginary parts in a packed
// spectrum. There, the last pair is made of the real columns: the first and, if the width is even, the last.
// A column that does not exist is -1.
struct ColumnPair {
    std::int64_t re, im;
    bool isReal;

    ColumnPair(std::int64_t pair, std::int64_t width, bool isPacked)
        : isReal(isPacked && pair == (width - 1) / 2)
    {
        const auto existing = [width](std::int64_t x) { return x < width ? x : -1; };
        re = isReal ? 0 : existing(2 * pair + isPacked);
        im = isReal ? (width % 2 ? -1 : width - 1) : existing(2 * pair + isPacked + 1);
    }
};

// All bits set in the chosen lanes.
template <class T> using LaneMask = decltype(Register<T>{} < Register<T>{});

// A strip of columns that are gathered and scattered together, so that whole cache lines are used.
template <class L, class T, bool inverse, bool isPacked> struct Columns {
    using From = Lines<L, const T, inverse>;
    using To = Lines<L, T, inverse>;
    static constexpr std::ptrdiff_t pixel = L::channels * sizeof(T), block = sizeof(Complex<T>);
    static constexpr int most = Buffers<T>::most;

    Columns(Image<const T> src, Image<T> dst, std::int64_t width, std::int64_t first)
        : srcStep(src.step), dstStep(dst.step)
    {
        const std::int64_t pairs = (width + 1) / 2;
        std::int64_t pair = first;
        for (const int blocks = Buffers<T>::blocks(width); count < blocks && pair < pairs; ++count) {
            from[count] = From(src.step);
            to[count] = To(dst.step);
            for (int i = 0; i < From::count; ++i, ++pair) {
                const auto [re, im, isReal] = ColumnPair(pair, width, isPacked);
                const auto at = [](auto image, std::int64_t x) {
                    return x < 0 ? nullptr : image.bytes(0) + x * pixel;
                };
                from[count].set(i, at(src, re), at(src, im));
                to[count].set(i, at(dst, re), at(dst, im));
                for (int lane = 0; isReal && lane < From::width; ++lane) real[i * From::width + lane] = -1;
                hasReal |= isReal;
            }
            regular += from[count].contiguous() != nullptr;
        }
        next = pair;
    }

    TZO_KERNEL void load(Band band, Complex<T>* const* blocks) const
    {
        Complex<T>* x[most];
        std::copy_n(blocks, count, x);
        for (std::int64_t y = band.first; y < band.end; ++y) {
            const std::byte* const run = regular ? from[0].contiguous() + y * srcStep : nullptr;
            for (int b = 0; b < regular; ++b) x[b][y] = From::loadContiguous(run + b * block);
            for (int b = regular; b < count; ++b) x[b][y] = from[b].load(y);
        }
    }
    TZO_KERNEL void store(std::int64_t height, const Complex<T>* const* blocks, T factor) const
    {
        const Complex<T>* x[most];
        std::copy_n(blocks, count, x);
        const auto scaled = [factor](Complex<T> x) { return Complex<T>{x.re * factor, x.im * factor}; };
        for (std::int64_t y = 0; y < height; ++y) {
            std::byte* const run = regular ? to[0].contiguous() + y * dstStep : nullptr;
            for (int b = 0; b < regular; ++b) To::storeContiguous(run + b * block, scaled(x[b][y]));
            for (int b = regular; b < count; ++b) to[b].store(y, scaled(x[b][y]));
        }
    }

    From from[most];
    To to[most];
    std::ptrdiff_t srcStep, dstStep;
    std::int64_t next; // the first pair of the next columns
    int count = 0;
    int regular = 0;       // blocks at the beginning that are contiguous
    bool hasReal = false;  // in the last block
    LaneMask<T> real = {}; // the lanes of the real columns there
};

// run(a, b, real) gets the lanes of the two real columns, where a packed spectrum has them, or null. Rows
// outside the band are not read and count as zeros. Results are multiplied by the factor.
template <class L, bool inverse, bool isPacked, class T, class Run>
void columnPass(Image<const T> src, Image<T> dst, std::int64_t width, std::int64_t height, Band band,
                T factor, Buffers<T> work, Run run)
{
    using Group = Columns<L, T, inverse, isPacked>;
    Complex<T>* x[Group::most + 1];
    for (int b = 0; b <= Buffers<T>::blocks(width); ++b) x[b] = work[b];

    for (std::int64_t pair = 0; 2 * pair < width;) {
        const Group group(src, dst, width, pair);
        pair = group.next;
        Complex<T>*& spare = x[group.count];
        for (int b = 0; b < group.count; ++b) {
            std::fill_n(x[b], band.first, Complex<T>{});
            std::fill_n(x[b] + band.end, height - band.end, Complex<T>{});
        }
        group.load(band, x);
        for (int b = 0; b < group.count; ++b) {
            const bool hasReal = group.hasReal && b == group.count - 1;
            if (run(x[b], spare, hasReal ? &group.real : nullptr) == spare) std::swap(x[b], spare);
        }
        group.store(height, x, factor);
    }
}

} // namespace tzo::transform

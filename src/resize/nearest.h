// Nearest-neighbour resize by index tables: destination pixel (x, y) becomes source pixel (columns[x],
// rows[y]).
#pragma once

#include "frame/image.h"
#include "frame/simd/lanes.h"

#include <bit>
#include <cstring>

namespace tzo::resize {

namespace detail {

template <std::size_t size> using ByteCount = std::integral_constant<std::size_t, size>;

// Of pixels of `size` bytes, the first `used` are copied.
template <std::size_t size, std::size_t used>
TZO_KERNEL void copyPixels(Image<std::byte> dst, TzoExtent extent, Image<const std::byte> src,
                           const Unaligned<Tzo32s>* columns, const Unaligned<Tzo32s>* rows)
{
    // Three channels are copied as four: the next pixel overwrites the excess. Only where there is no next
    // pixel, in the source or in the destination, they are copied as three.
    constexpr bool keepsRest = used < size;
    Tzo32s wide = keepsRest ? 0 : extent.width - 1;
    while (wide > 0 && columns[wide - 1] == columns[extent.width - 1]) --wide;

    for (Tzo32s y = 0; y < extent.height; ++y) {
        const auto* const from = src.bytes(rows[y]);
        auto* const to = dst.bytes(y);
        if (!keepsRest && y > 0 && rows[y] == rows[y - 1]) {
            std::memcpy(to, dst.bytes(y - 1), extent.width * size);
            continue;
        }
        const auto move = [&](auto bytes, std::ptrdiff_t x) {
            std::memcpy(to + x * size, from + columns[x] * std::ptrdiff_t{size}, bytes);
        };
        Tzo32s x = 0;
#pragma GCC unroll 4
        for (; x < wide; ++x) move(ByteCount<std::bit_ceil(size)>{}, x);
        for (; x < extent.width; ++x) move(ByteCount<used>{}, x);
    }
}

} // namespace detail

template <class L, class T>
void copyNearest(Image<T> dst, TzoExtent size, Image<const T> src, const Unaligned<Tzo32s>* columns,
                 const Unaligned<Tzo32s>* rows)
{
    detail::copyPixels<L::channels * sizeof(T), L::used * sizeof(T)>({dst.bytes(0), dst.step}, size,
                                                                     {src.bytes(0), src.step}, columns, rows);
}

} // namespace tzo::resize

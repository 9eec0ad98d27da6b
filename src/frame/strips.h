// Neighbourhood filters that allocate nothing: they work in vertical strips, as wide as their memory allows.
//
//     WorkMemory memory(buffer, bytes);
//     const auto strip = memory.stripWidth(size.width, narrowest, bytesFor);
//     for (std::ptrdiff_t x = 0; x < size.width; x += strip) {
//         Arena arena = memory.arena();
//         filter(StripRows(rows, halo, x, std::min(strip, size.width - x)), arena);
//     }
#pragma once

#include "frame/border.h"
#include "frame/memory/arena.h"

#include <algorithm>
#include <cstring>

namespace tzo {

// The caller's buffer or a block on the stack, whichever is larger: the buffers of small regions hold hardly
// a row.
class WorkMemory {
public:
    // What a size query reports: the `usual` size, which callers rely on, unless neither that nor the stack
    // has room for the narrowest strip. The first `reserved` bytes of the buffer are kept for something else,
    // and fit into the usual size.
    static constexpr Bytes bufferBytes(Bytes usual, Bytes narrowest, Bytes reserved = 0)
    {
        return narrowest <= stackBytes ? usual : std::max(usual, reserved + narrowest + Arena::alignment);
    }

    WorkMemory(Tzo8u* buffer, Bytes bytes, Bytes reserved = 0)
        : capacity(std::max((bytes - reserved - Arena::alignment).value(), stackBytes)),
          block(capacity > stackBytes ? buffer + reserved.value() : stack)
    {
    }
    WorkMemory(const WorkMemory&) = delete;
    WorkMemory& operator=(const WorkMemory&) = delete;

    // Each arena begins anew.
    Arena arena() const { return Arena(block); }
    std::ptrdiff_t bytes() const { return capacity; }

    // The width of strips for which bytesFor(width) fits; `narrowest` if none does.
    template <class BytesFor>
    std::ptrdiff_t stripWidth(std::ptrdiff_t width, std::ptrdiff_t narrowest, BytesFor bytesFor) const
    {
        while (width > narrowest && bytesFor(width) > capacity)
            width = std::max(narrowest, roundDown(width * 7 / 8, width > 256 ? 64 : 16));
        return width;
    }

private:
    static constexpr std::ptrdiff_t stackBytes = 1 << 16;

    const std::ptrdiff_t capacity;
    Tzo8u* const block;
    alignas(Arena::alignment) Tzo8u stack[stackBytes];
};

// A filter that works in place overwrites, with each strip, the left halo of the next one. The seam keeps a
// copy.
constexpr Bytes seamBytes(TzoExtent size, Margins halo, Bytes pixelBytes)
{
    return (Bytes(size.height) + halo.top + halo.bottom) * halo.left * pixelBytes;
}

// The source rows of the strip of `width` pixels that begins at column x. With a seam, strips follow each
// other from left to right, and read each of their rows once.
template <class T, class L> class StripRows {
public:
    const std::ptrdiff_t width;

    StripRows(const BorderedRows<T, L>& region, Margins halo, std::ptrdiff_t x, std::ptrdiff_t width,
              Tzo8u* seam = nullptr)
        : width(width),
          rows(region.cropped(x - halo.left, x + width + halo.right)),
          top(halo.top),
          haloBytes(halo.left * L::channels * std::ptrdiff_t{sizeof(T)}),
          isFirst(x == 0),
          seam(seam)
    {
    }

    std::ptrdiff_t length() const { return rows.length(); }

    const Unaligned<T>* row(std::ptrdiff_t y, T* buffer) const
    {
        if (!seam) return rows.row(y, buffer);
        auto* const padded = reinterpret_cast<Unaligned<T>*>(buffer);
        rows.write(y, padded);
        Tzo8u* const saved = seam + (y + top) * haloBytes;
        if (!isFirst) std::memcpy(buffer, saved, haloBytes);
        std::memcpy(saved, buffer + width * L::channels, haloBytes);
        return padded;
    }

private:
    BorderedRows<T, L> rows;
    std::ptrdiff_t top, haloBytes;
    bool isFirst;
    Tzo8u* seam;
};

} // namespace tzo

// Copies between pixel layouts, interleaved or planar, with more or fewer channels:
//
//     rearrange(Interleaved<C3, Tzo8u>{dst}, size, Interleaved<C1, const Tzo8u>{src}); // grey to colour
//     rearrange(Planar<C3, Tzo8u>{planes}, size, Interleaved<C3, const Tzo8u>{src});
//
// Channels keep their order; a single one is broadcast to all channels of the destination.
#pragma once

#include "frame/image.h"
#include "frame/pointwise.h"
#include "frame/simd/interleave.h"
#include "frame/simd/nontemporal.h"

#include <algorithm>
#include <array>

namespace tzo {

// Interleaved and Planar both read and write a block of pixels as one register for each channel.
template <class L, class T> struct Interleaved {
    using Value = std::remove_const_t<T>;
    using Block = Lanes<Value, L::channels * registerLanes<Value>>;
    static constexpr int channels = L::used, pixelBytes = L::channels * sizeof(T);
    static constexpr bool isChosenChannel = L::used == 1 && L::channels > 1, keepsAlpha = L::keepsAlpha;

    Image<T> image;

    bool isNull() const { return !image.pixels; }
    auto* at(std::ptrdiff_t x, std::ptrdiff_t y, int channel = 0) const
    {
        return image.row(y) + x * L::channels + channel;
    }
    bool canStream() const { return !keepsAlpha; }
    Block load(std::ptrdiff_t x, std::ptrdiff_t y) const
    {
        return deinterleaveChannels(Block::load(at(x, y)));
    }
    template <int N>
    void store(std::ptrdiff_t x, std::ptrdiff_t y, Lanes<Value, N> from, bool streaming) const
    {
        const Block pixels = keepAlpha<L>(toPixels(from), at(x, y));
        streaming ? pixels.stream(at(x, y)) : pixels.store(at(x, y));
    }

private:
    template <int N> static Block toPixels(Lanes<Value, N> from)
    {
        if constexpr (from.registers == 1)
            return repeatChannel<L::channels>(from);
        else // an alpha channel that the source lacks is not stored
            return interleaveChannels(Block::make([&](auto c) { return from.r[c % from.registers]; }));
    }
};

template <class L, class T> struct Planar {
    using Value = std::remove_const_t<T>;
    using Block = Lanes<Value, L::channels * registerLanes<Value>>;
    using Channel = Lanes<Value, registerLanes<Value>>;
    static constexpr int channels = L::channels, pixelBytes = sizeof(T);
    static constexpr bool isChosenChannel = false, keepsAlpha = false;

    std::array<Image<T>, L::channels> planes;

    bool isNull() const
    {
        return std::any_of(planes.begin(), planes.end(), [](auto& plane) { return !plane.pixels; });
    }
    auto* at(std::ptrdiff_t x, std::ptrdiff_t y, int channel) const { return planes[channel].row(y) + x; }
    // The first plane decides where streaming begins, so the others are aligned alike.
    bool canStream() const
    {
        const auto address = [](auto& plane) { return reinterpret_cast<std::uintptr_t>(plane.pixels); };
        return std::all_of(planes.begin(), planes.end(), [&](auto& plane) {
            return (address(plane) - address(planes[0])) % sizeof(IntegerRegister) == 0;
        });
    }
    Block load(std::ptrdiff_t x, std::ptrdiff_t y) const
    {
        return Block::make([&](auto c) { return Channel::load(at(x, y, c)).r[0]; });
    }
    void store(std::ptrdiff_t x, std::ptrdiff_t y, Block from, bool streaming) const
    {
        Block::each([&](auto c) {
            const auto channel = Channel::make([&](auto) { return from.r[c]; });
            streaming ? channel.stream(at(x, y, c)) : channel.store(at(x, y, c));
        });
    }
};

template <class L, class T> bool endsAtNextRow(const Interleaved<L, T>& pixels, std::ptrdiff_t width)
{
    return endsAtNextRow(pixels.image, width * L::channels);
}
template <class L, class T> bool endsAtNextRow(const Planar<L, T>& pixels, std::ptrdiff_t width)
{
    return endsAtNextRow(pixels.planes[0], width);
}

namespace detail {

template <class To, class From>
TZO_INLINE void copyPixel(To to, From from, std::ptrdiff_t x, std::ptrdiff_t y)
{
    for (int c = 0; c < To::channels; ++c) *to.at(x, y, c) = *from.at(x, y, c % From::channels);
}

template <class To, class From> TZO_KERNEL void rearrangeRows(To to, Rows rows, From from, bool streaming)
{
    constexpr std::ptrdiff_t N = registerLanes<typename To::Value>;
    // A source may end right after the chosen channel of its last pixel.
    const std::ptrdiff_t end = rows.length - From::isChosenChannel;
    for (std::ptrdiff_t y = 0; y < rows.count; ++y) {
        const auto writeSpan = [&](std::ptrdiff_t x, std::ptrdiff_t stop, bool isStreamed) {
            for (; x + N <= stop; x += N) to.store(x, y, from.load(x, y), isStreamed);
            if (x < stop) to.store(stop - N, y, from.load(stop - N, y), false); // an overlapping last block
        };
        if (end >= N) forEachSpan(to.at(0, y, 0), end, streaming, {To::pixelBytes, N}, writeSpan);
        for (std::ptrdiff_t x = end >= N ? end : 0; x < rows.length; ++x) copyPixel(to, from, x, y);
    }
}

// Writes value by value, so that others may write the remaining channels of the same pixels at the same time.
template <class To, class From> TZO_KERNEL void rearrangeValues(To to, Rows rows, From from)
{
    for (std::ptrdiff_t y = 0; y < rows.count; ++y)
#pragma GCC unroll 8
        for (std::ptrdiff_t x = 0; x < rows.length; ++x) copyPixel(to, from, x, y);
}

} // namespace detail

template <class To, class From> void rearrange(To to, TzoExtent size, From from)
{
    const Rows rows = rowsOf(size, 1, to, from);
    constexpr int width = sizeof(typename To::Value);
    // Scalar stores leave the other channels untouched. For AC4 of 8 and 16 bits they are too slow: there,
    // whole blocks are stored and alpha is written back.
    if constexpr (To::isChosenChannel || (To::keepsAlpha && width == 4))
        return detail::rearrangeValues(to, rows, from);
    const StoreFence stores(streams(rows.length * rows.count * To::channels * width) && to.canStream());
    detail::rearrangeRows(to, rows, from, stores.streaming);
}

} // namespace tzo

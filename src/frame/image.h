// Views of the caller's images, and the layouts of their pixels.
#pragma once

#include "tzoi/types.h"

#include <cstddef>
#include <type_traits>

namespace tzo {

// One value in memory that promises no alignment. It reads and writes like a plain T, so ordinary loops over
// rows work for every caller and still vectorise.
template <class T> struct [[gnu::packed]] Unaligned {
    T value;
    constexpr operator T() const { return value; }
    constexpr Unaligned& operator=(T v)
    {
        value = v;
        return *this;
    }
};

// The first pixel of a region and the distance between its rows in bytes, whatever that is: odd, zero,
// negative.
template <class T> struct Image {
    using Value = std::remove_const_t<T>;
    using Row = std::conditional_t<std::is_const_v<T>, const Unaligned<Value>, Unaligned<Value>>;
    using Byte = std::conditional_t<std::is_const_v<T>, const std::byte, std::byte>;

    T* pixels;
    std::ptrdiff_t step;

    Byte* bytes(std::ptrdiff_t y) const { return reinterpret_cast<Byte*>(pixels) + y * step; }
    Row* row(std::ptrdiff_t y) const { return reinterpret_cast<Row*>(bytes(y)); }

    // The part that begins with value x of row y.
    Image from(std::ptrdiff_t y, std::ptrdiff_t x = 0) const
    {
        return {reinterpret_cast<T*>(row(y) + x), step};
    }
};

// The channels of a pixel, and how many of them an operation computes. The rest, an alpha channel,
// keeps what the destination held.
template <int Channels, int Used = Channels> struct Layout {
    static constexpr int channels = Channels, used = Used;
    static constexpr bool keepsAlpha = Used < Channels;
};
using C1 = Layout<1>;
using C2 = Layout<2>;
using C3 = Layout<3>;
using C4 = Layout<4>;
using AC4 = Layout<4, 3>;
using C3C = Layout<3, 1>; // one channel, which the pointer chooses
using C4C = Layout<4, 1>;

// A complex value is two parts side by side; many operations only see the parts.
template <class T> T partOf(T);
Tzo16s partOf(Tzo16sc);
Tzo16u partOf(Tzo16uc);
Tzo32s partOf(Tzo32sc);
Tzo32f partOf(Tzo32fc);
template <class T> using Part = decltype(partOf(T{}));
template <class T> inline constexpr int partCount = sizeof(T) / sizeof(Part<T>);
template <class T> inline constexpr bool isComplex = partCount<T> == 2;

template <class T> Image<Part<T>> parts(Image<T> image)
{
    return {reinterpret_cast<Part<T>*>(image.pixels), image.step};
}
template <class T> Image<const Part<T>> parts(Image<const T> image)
{
    return {reinterpret_cast<const Part<T>*>(image.pixels), image.step};
}

// The code by which size queries and plans name a type.
template <class T> inline constexpr TzoPixelType pixelTypeOf = 0;
template <> inline constexpr TzoPixelType pixelTypeOf<Tzo8u> = TzoPixel8u;
template <> inline constexpr TzoPixelType pixelTypeOf<Tzo16u> = TzoPixel16u;
template <> inline constexpr TzoPixelType pixelTypeOf<Tzo16s> = TzoPixel16s;
template <> inline constexpr TzoPixelType pixelTypeOf<Tzo32f> = TzoPixel32f;
template <> inline constexpr TzoPixelType pixelTypeOf<Tzo64f> = TzoPixel64f;

// Operations that only move values know their width, not their type.
template <std::size_t bytes>
using Bits = std::conditional_t<bytes == 1, Tzo8u, std::conditional_t<bytes == 2, Tzo16u, Tzo32u>>;

// A region as rows of values. Rows that are contiguous in all images are merged into one.
struct Rows {
    std::ptrdiff_t length, count;
};
template <class T> bool endsAtNextRow(const Image<T>& image, std::ptrdiff_t length)
{
    return image.step == length * std::ptrdiff_t{sizeof(T)};
}
template <class... I> Rows rowsOf(TzoExtent size, int valuesPerPixel, const I&... images)
{
    const std::ptrdiff_t length = std::ptrdiff_t{size.width} * valuesPerPixel;
    return (endsAtNextRow(images, length) && ...) ? Rows{length * size.height, 1} : Rows{length, size.height};
}

} // namespace tzo

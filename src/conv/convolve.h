// Convolutions of two images, channel by channel: directly, or by way of spectra. Integer sums are exact both ways.
#pragma once

#include "conv/spectral.h"
#include "filter/integer.h"
#include "frame/rearrange.h"

namespace tzo {

// A convolution of an image with a kernel. A full one holds the sums of all pixels that meet, others only those of the
// whole kernel.
struct Shape {
    TzoExtent image, kernel;
    bool isFull;

    // 0 where there is no result, or where it would be too large.
    TzoExtent size() const
    {
        return {length(image.width, kernel.width), length(image.height, kernel.height)};
    }

private:
    int length(std::int64_t image, int kernel) const
    {
        const std::int64_t length = isFull ? image + kernel - 1 : image - kernel + 1;
        return 0 < length && length <= INT32_MAX ? static_cast<int>(length) : 0;
    }
};

inline std::int64_t area(TzoExtent size) { return std::int64_t{size.width} * size.height; }

// Whether the direct way takes less time. That grows with the products for each result; by way of spectra, a result
// takes as long as this many of them. With kernels of 16s it is 220 too, or 37 where sums need more than 32 bits.
template <class T> bool isQuickerDirectly(const Shape& shape)
{
    constexpr int products = std::is_same_v<T, Tzo8u> ? 220 : 90;
    const auto [width, height] = shape.size();
    const Tzo64f transformed = (Tzo64f(width) + shape.kernel.width) * (Tzo64f(height) + shape.kernel.height);
    return static_cast<Tzo64f>(area(shape.size())) * area(shape.kernel) < products * transformed;
}

// The memory of a way by spectra.
template <class T> using Precision = std::conditional_t<std::is_same_v<T, Tzo32f>, Tzo32f, Tzo64f>;
template <class T> std::ptrdiff_t spectralBytes(const Shape& shape)
{
    return Spectral<Precision<T>>(shape.size(), shape.kernel, shape.isFull).bytes();
}

namespace detail {

// A channel as an image of its own, and back.
template <class L, class T> auto channel(Image<T> image, int c = 0)
{
    using Moved = std::conditional_t<std::is_const_v<T>, const Bits<sizeof(T)>, Bits<sizeof(T)>>;
    const auto from = image.from(0, c);
    return Interleaved<Layout<L::stride, 1>, Moved>{{reinterpret_cast<Moved*>(from.pixels), from.step}};
}

template <class T, class Round>
void filterChannel(Image<const T> src, Image<T> dst, TzoExtent size, const T* weights, TzoExtent kernelSize,
                   Round round)
{
    const Kernel<T> kernel{weights, kernelSize, {kernelSize.width - 1, kernelSize.height - 1}};
    if constexpr (std::is_same_v<T, Tzo32f>)
        linearFilter<C1, order::RealC1, Tzo32f>(src, dst, size, kernel, round);
    else
        filterExactly<C1>(src, dst, size, kernel, Reach(kernel), round);
}

} // namespace detail

template <class L, class T, class Round>
TzoResultCode convolveDirectly(Image<const T> image, Image<const T> kernel, Image<T> dst, const Shape& shape,
                               Round round)
{
    using namespace detail;
    const auto rowBytes = [](std::ptrdiff_t width) { return width * std::ptrdiff_t{sizeof(T)}; };
    const TzoExtent size = shape.size();
    const std::ptrdiff_t beside = shape.kernel.width - 1, below = shape.kernel.height - 1;
    const std::ptrdiff_t left = shape.isFull ? beside : 0, top = shape.isFull ? below : 0;

    // Where pixels and results lie as the filter wants them, it takes them from there. Elsewhere it gets some rows at
    // a time: one channel, with the zeros around the image.
    const bool inPlace = L::stride == 1 && !shape.isFull;
    const std::ptrdiff_t width = size.width + beside, fitting = (1 << 18) / rowBytes(width);
    const std::ptrdiff_t most =
        inPlace ? size.height : std::min<std::ptrdiff_t>(std::max(fitting, 4 * below + 1), size.height);
    const Scratch<T> weights((beside + 1) * (below + 1)), pixels(inPlace ? 1 : width * (most + below)),
        results(L::stride == 1 ? 1 : size.width * most);
    if (!weights || !pixels || !results) return StatusNoMemory;
    const Image<T> packed{weights.data(), rowBytes(beside + 1)}, strip{pixels.data(), rowBytes(width)},
        plane{results.data(), rowBytes(size.width)};

    for (int c = 0; c < L::used; ++c) {
        rearrange(channel<C1>(packed), shape.kernel, channel<L>(kernel, c));
        for (std::ptrdiff_t y = 0; y < size.height; y += most) {
            const std::ptrdiff_t rows = std::min(most, size.height - y), from = y - top;
            if (!inPlace) {
                const std::ptrdiff_t first = std::max<std::ptrdiff_t>(from, 0),
                                     last = std::min(from + rows + below, std::ptrdiff_t{shape.image.height});
                std::fill_n(strip.row(0), width * (rows + below), T{});
                rearrange(channel<C1>(strip.from(first - from, left)),
                          extent(shape.image.width, last - first), channel<L>(image.from(first), c));
            }
            const auto src = inPlace ? image : Image<const T>{strip.pixels, strip.step};
            const auto to = dst.from(y);
            filterChannel(src, L::stride == 1 ? to : plane, extent(size.width, rows), weights.data(),
                          shape.kernel, round);
            if constexpr (L::stride > 1)
                rearrange(channel<L>(to, c), extent(size.width, rows), channel<C1>(plane));
        }
    }
    return StatusOk;
}

// `memory` holds spectralBytes().
template <class L, class T, class Round>
void convolveSpectra(Image<const T> image, Image<const T> kernel, Image<T> dst, const Shape& shape,
                     Round round, void* memory)
{
    using Sum = Precision<T>;
    const Spectral<Sum> convolution(shape.size(), shape.kernel, shape.isFull, memory);
    for (int c = 0; c < L::used; ++c) {
        const auto read = [&](const auto* row, std::ptrdiff_t count, Sum* to) {
            for (std::ptrdiff_t i = 0; i < count; ++i) to[i] = row[i * L::stride + c];
        };
        convolution.run(
            [&](int y, Sum* to) { read(kernel.row(y), shape.kernel.width, to); },
            [&](int x, int y, int count, Sum* to) {
                std::fill_n(to, count, Sum{});
                const int first = std::max(x, 0), last = std::min(x + count, shape.image.width);
                if (0 <= y && y < shape.image.height && first < last)
                    read(image.row(y) + std::ptrdiff_t{first} * L::stride, last - first, to + first - x);
            },
            [&](int x, int y, int count, const Sum* sums) {
                constexpr int most = 256;
                T values[most];
                for (int i = 0; i < count; i += most) {
                    const TzoExtent part{std::min(most, count - i), 1};
                    pointwise<C1>(Image<T>{values, 0}, part, round, Image<const Sum>{sums + i, 0});
                    auto* const to = dst.row(y) + (std::ptrdiff_t{x} + i) * L::stride + c;
                    for (int k = 0; k < part.width; ++k) to[k * L::stride] = values[k];
                }
            });
    }
}

} // namespace tzo

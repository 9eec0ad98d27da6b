// The engine of template matching: a result for every place of a template over an image.
//
//     return match({TzoResultValid | TzoNormalizeLevel},
//                  matchTask<C3>(src, srcSize, pattern, patternSize, dst, scaleFactor));
//
// One engine serves all types and layouts, in double precision. Sums of integers come out exact, however they are made:
// such results depend on nothing but the template and the pixels under it.
#pragma once

#include "frame/image.h"
#include "frame/math/scalefactor.h"
#include "frame/memory/bytes.h"

namespace tzo {

struct Comparison {
    TzoAlgorithmWord kind;  // the shape of the result, and what its values are divided by
    bool distances = false; // sums of squared differences, not of products
    // Windows are flat where their squared deviations from the mean are below this part of the template's.
    Tzo64f leastSpread = 0x1p-46;

    TzoAlgorithmWord shape() const { return kind & 0xFF0000; }
    TzoAlgorithmWord normalization() const { return kind & 0xFF00; }
};

// An image for an engine that knows no types.
template <class Byte> struct Pixels {
    Image<Byte> image;
    std::ptrdiff_t pixelBytes, valueBytes;

    Byte* at(std::ptrdiff_t x, std::ptrdiff_t y, int channel) const
    {
        return image.bytes(y) + x * pixelBytes + channel * valueBytes;
    }
};

struct MatchTask {
    Pixels<const std::byte> src, pattern;
    TzoExtent srcSize, patternSize;
    Pixels<std::byte> dst;
    int channels;
    bool integers; // in source and template
    Tzo64f scale;  // of integer results

    // One channel of a row as numbers, and numbers as one. `write` also reads, but does not use, what lies behind its
    // numbers: up to `padding` of them.
    static constexpr int padding = 32;
    void (*read)(const std::byte* from, std::ptrdiff_t count, Tzo64f* to);
    void (*write)(const Tzo64f* from, std::ptrdiff_t count, std::byte* to, Tzo64f scale, bool quotients);
};

// All arguments were checked. Work memory is the caller's, or taken for the call.
TzoResultCode match(const Comparison& comparison, const MatchTask& task, void* buffer = nullptr);

// What `buffer` must hold, at any address and for any type.
Bytes matchBytes(const Comparison& comparison, TzoExtent srcSize, TzoExtent patternSize);

namespace detail {

inline constexpr int together = MatchTask::padding;

template <class T, int stride>
TZO_KERNEL void readChannel(const std::byte* from, std::ptrdiff_t count, Tzo64f* to)
{
    const auto* const values = reinterpret_cast<const Unaligned<T>*>(from);
    std::ptrdiff_t i = 0;
    if constexpr (stride == 1)
        for (; i + together <= count; i += together)
            convert<Tzo64f>(Lanes<T, together>::load(values + i)).store(to + i);
    for (; i < count; ++i) to[i] = values[i * stride];
}

template <class T, int stride>
TZO_KERNEL void writeChannel(const Tzo64f* from, std::ptrdiff_t count, std::byte* to, Tzo64f scale,
                             bool quotients)
{
    auto* const cells = reinterpret_cast<Unaligned<T>*>(to);
    for (std::ptrdiff_t i = 0; i < count; i += together) {
        auto x = Lanes<Tzo64f, together>::load(from + i);
        T values[together];
        if constexpr (std::is_floating_point_v<T>)
            convert<T>(x).store(values);
        else {
            if (quotients)
                x = convert<Tzo64f>(convert<Tzo32f>(x)); // a half is a half, whatever the last bits say
            round<T>(x * scale).store(values);
        }
        if (i + together <= count)
            for (int k = 0; k < together; ++k) cells[(i + k) * stride] = values[k];
        else
            for (int k = 0; k < count - i; ++k) cells[(i + k) * stride] = values[k];
    }
}

} // namespace detail

template <class L, class T, class D>
MatchTask matchTask(Image<const T> src, TzoExtent srcSize, Image<const T> pattern, TzoExtent patternSize,
                    Image<D> dst, int scaleFactor)
{
    const auto pixels = []<class V>(Image<V> image) {
        return Pixels<typename Image<V>::Byte>{
            {image.bytes(0), image.step}, L::channels * sizeof(V), sizeof(V)};
    };
    return {pixels(src),
            pixels(pattern),
            srcSize,
            patternSize,
            pixels(dst),
            L::used,
            std::is_integral_v<T>,
            scaleOf<Tzo64f>(scaleFactor),
            detail::readChannel<T, L::channels>,
            detail::writeChannel<D, L::channels>};
}

} // namespace tzo

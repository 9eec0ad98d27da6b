// The engine of template matching: cross-correlation or squared distance, plain or normalized, for every
// position of a template over an image. As in fast normalized cross-correlation (Lewis), a result is made
// (score.h) from sums of products (products.h) and sums over windows (windowsums.h).
//
//     return matchTemplate({TzoResultValid | TzoNormalizeLevel},
//                          matchTask<C3>(src, srcSize, pattern, patternSize, dst, scaleFactor));
//
// One engine serves all types and layouts, in double precision. Sums of integers come out exact, however they
// are made: such results depend on nothing but the template and the pixels under it.
#pragma once

#include "frame/image.h"
#include "frame/math/scalefactor.h"
#include "frame/memory/bytes.h"

namespace tzo::match {

struct Measure {
    TzoAlgorithmWord kind;  // the shape of the result, and what its values are divided by
    bool distances = false; // sums of squared differences, not of products
    // Windows are flat where their squared deviations from the mean are below this part of the template's.
    Tzo64f leastSpread = 0x1p-46;

    TzoAlgorithmWord shape() const { return kind & 0xFF0000; }
    TzoAlgorithmWord normalization() const { return kind & 0xFF00; }
};

// An image whose pixel type is known only to the functions that read and write it.
template <class Byte> struct UntypedImage {
    Image<Byte> image;
    std::ptrdiff_t pixelBytes, valueBytes;

    Byte* at(std::ptrdiff_t x, std::ptrdiff_t y, int channel) const
    {
        return image.bytes(y) + x * pixelBytes + channel * valueBytes;
    }
};

struct MatchTask {
    UntypedImage<const std::byte> src, pattern;
    TzoExtent srcSize, patternSize;
    UntypedImage<std::byte> dst;
    int channels;
    bool integers; // in source and template
    Tzo64f scale;  // of integer results

    // Convert one channel of a row to double, and back. `write` also reads, but does not use, up to `padding`
    // values behind its last.
    static constexpr int padding = 32;
    void (*read)(const std::byte* from, std::ptrdiff_t count, Tzo64f* to);
    void (*write)(const Tzo64f* from, std::ptrdiff_t count, std::byte* to, Tzo64f scale, bool quotients);
};

// All arguments were checked. Work memory is the caller's, or taken for the call.
TzoResultCode matchTemplate(const Measure& measure, const MatchTask& task, void* buffer = nullptr);

// What `buffer` must hold, at any address and for any type.
Bytes matchBytes(const Measure& measure, TzoExtent srcSize, TzoExtent patternSize);

namespace detail {

inline constexpr int batch = MatchTask::padding;

template <class T, int channels>
TZO_KERNEL void readChannel(const std::byte* from, std::ptrdiff_t count, Tzo64f* to)
{
    const auto* const values = reinterpret_cast<const Unaligned<T>*>(from);
    std::ptrdiff_t i = 0;
    if constexpr (channels == 1)
        for (; i + batch <= count; i += batch)
            convert<Tzo64f>(Lanes<T, batch>::load(values + i)).store(to + i);
    for (; i < count; ++i) to[i] = values[i * channels];
}

template <class T, int channels>
TZO_KERNEL void writeChannel(const Tzo64f* from, std::ptrdiff_t count, std::byte* to, Tzo64f scale,
                             bool quotients)
{
    auto* const row = reinterpret_cast<Unaligned<T>*>(to);
    for (std::ptrdiff_t i = 0; i < count; i += batch) {
        auto x = Lanes<Tzo64f, batch>::load(from + i);
        T values[batch];
        if constexpr (std::is_floating_point_v<T>)
            convert<T>(x).store(values);
        else {
            if (quotients)
                x = convert<Tzo64f>(convert<Tzo32f>(x)); // so that a tie is one, whatever the last bits say
            round<T>(x * scale).store(values);
        }
        if (i + batch <= count)
            for (int k = 0; k < batch; ++k) row[(i + k) * channels] = values[k];
        else
            for (int k = 0; k < count - i; ++k) row[(i + k) * channels] = values[k];
    }
}

} // namespace detail

template <class L, class T, class D>
MatchTask matchTask(Image<const T> src, TzoExtent srcSize, Image<const T> pattern, TzoExtent patternSize,
                    Image<D> dst, int scaleFactor)
{
    const auto pixels = []<class V>(Image<V> image) {
        return UntypedImage<typename Image<V>::Byte>{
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

} // namespace tzo::match

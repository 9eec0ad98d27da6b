// The loop of operations that look up values in tables, pixel by pixel.
#pragma once

#include "frame/image.h"

#include <algorithm>
#include <cstring>

namespace tzo {

// result(from, to, channel) is the new value of a channel, where `from` and `to` are the pixels of both images. Some
// pixels are written at once.
template <class From, class To, class T, class D, class Result>
void lookUp(Image<const T> src, Image<D> dst, TzoExtent size, Result result)
{
    constexpr int together = 12 / std::max(From::channels, To::channels);
    for (std::ptrdiff_t y = 0; y < size.height; ++y) {
        const auto* from = src.row(y);
        auto* to = dst.row(y);
        std::ptrdiff_t left = size.width;
        for (; left >= together; left -= together) {
            Unaligned<D> results[together * To::channels];
            for (int i = 0; i < together * To::channels; ++i) {
                const int pixel = i / To::channels;
                results[i] =
                    result(from + pixel * From::channels, to + pixel * To::channels, i % To::channels);
            }
            std::memcpy(to, results, sizeof(results));
            from += together * From::channels;
            to += together * To::channels;
        }
        for (; left; --left, from += From::channels, to += To::channels)
            for (int c = 0; c < To::channels; ++c) to[c] = result(from, to, c);
    }
}

} // namespace tzo

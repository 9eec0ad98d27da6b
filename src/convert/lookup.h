// The loop of table look-ups: scalar loads, whose results are stored in batches.
#pragma once

#include "frame/image.h"

#include <algorithm>
#include <cstring>

namespace tzo::conversion {

// result(from, to, channel) is the new value of a channel, where `from` and `to` point to the pixel.
template <class From, class To, class T, class D, class Result>
void lookUp(Image<const T> src, Image<D> dst, TzoExtent size, Result result)
{
    constexpr int batch = 12 / std::max(From::channels, To::channels);
    for (std::ptrdiff_t y = 0; y < size.height; ++y) {
        const auto* from = src.row(y);
        auto* to = dst.row(y);
        std::ptrdiff_t left = size.width;
        for (; left >= batch; left -= batch) {
            Unaligned<D> results[batch * To::channels];
            for (int i = 0; i < batch * To::channels; ++i) {
                const int pixel = i / To::channels;
                results[i] =
                    result(from + pixel * From::channels, to + pixel * To::channels, i % To::channels);
            }
            std::memcpy(to, results, sizeof(results));
            from += batch * From::channels;
            to += batch * To::channels;
        }
        for (; left; --left, from += From::channels, to += To::channels)
            for (int c = 0; c < To::channels; ++c) to[c] = result(from, to, c);
    }
}

} // namespace tzo::conversion

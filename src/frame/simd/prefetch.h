// Software prefetch for tiles and strips, whose access pattern the hardware prefetcher does not follow.
#pragma once

#include "frame/image.h"

#include <immintrin.h>

namespace tzo {

// Smaller images are in the core's own caches: fetching them early only takes time.
inline constexpr std::ptrdiff_t leastToPrefetch = 1 << 20; // bytes

// `size` counts values. Addresses outside the image do no harm.
template <class T> void prefetch(Image<T> from, TzoExtent size)
{
    for (int y = 0; y < size.height; ++y)
        for (std::ptrdiff_t i = 0; i < size.width * std::ptrdiff_t{sizeof(T)}; i += 64)
            _mm_prefetch(from.bytes(y) + i, _MM_HINT_T0);
}

} // namespace tzo

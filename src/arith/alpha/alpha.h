// Pixels of four channels whose fourth says how opaque they are: a fraction of the largest value, or of 1.
#pragma once

#include "arith/fraction.h"
#include "frame/image.h"
#include "frame/pointwise.h"
#include "frame/simd/interleave.h"

#include <algorithm>
#include <array>
#include <bit>

namespace tzo {

template <class T>
inline constexpr T opaque = std::is_floating_point_v<T> ? T{1} : std::numeric_limits<T>::max();

// The alpha of each pixel in all its lanes.
template <class T, int N> TZO_INLINE Lanes<T, N> alphaOf(Lanes<T, N> pixels)
{
    return Lanes<T, N>::make([&](auto i) {
        if constexpr (std::is_same_v<T, Tzo32f>)
            return _mm256_permute_ps(pixels.r[i], 0b11111111);
        else
            return detail::shuffle<T>(pixels.r[i], [](int value) { return value | 3; });
    });
}

// The same pixels, opaque.
template <class T, int N> TZO_INLINE Lanes<T, N> opaqued(Lanes<T, N> pixels)
{
    return select(usedLanes<AC4, T, N>(), pixels, Lanes<T, N>(opaque<T>));
}

// The planes of an image: three colours and the alpha.
template <class T> using Planes = std::array<Image<T>, 4>;
template <class T> Planes<T> planes(T* const* first, int step)
{
    return {{{first[0], step}, {first[1], step}, {first[2], step}, {first[3], step}}};
}
template <class... T> TzoResultCode nullPlanes(T* const*... images)
{
    const bool hasAll = ((images && std::all_of(images, images + 4, [](T* plane) { return plane; })) && ...);
    return hasAll ? StatusOk : StatusNullPointer;
}

} // namespace tzo

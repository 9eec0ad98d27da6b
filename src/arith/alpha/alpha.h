// Pixels with an alpha in their fourth channel or plane. Opaque is the largest integer, or 1 in 32f.
#pragma once

#include "arith/normalized.h"
#include "frame/image.h"
#include "frame/pointwise.h"
#include "frame/simd/unroll.h"

#include <algorithm>
#include <array>
#include <bit>

namespace tzo::arith {

template <class T>
inline constexpr T opaque = std::is_floating_point_v<T> ? T{1} : std::numeric_limits<T>::max();

// Lane i of the result is lane from[i] of the register x.
template <int... from, class V> TZO_INLINE V shuffled(V x) { return __builtin_shufflevector(x, x, from...); }

// Broadcasts the alpha of each pixel to its four lanes.
template <class T, int N> TZO_INLINE Lanes<T, N> alphaOf(Lanes<T, N> pixels)
{
    return withIndices<sizeof(Register<T>) / sizeof(T)>([&](auto... lane) {
        return Lanes<T, N>::make([&](auto i) { return shuffled<(lane | 3)...>(pixels.r[i]); });
    });
}

// Replaces the alpha of each pixel by `opaque`.
template <class T, int N> TZO_INLINE Lanes<T, N> withOpaqueAlpha(Lanes<T, N> pixels)
{
    return select(usedLanes<AC4, T, N>(), pixels, Lanes<T, N>(opaque<T>));
}

// The planes of an image: three colours and the alpha.
template <class T> using AlphaPlanes = std::array<Image<T>, 4>;
template <class T> AlphaPlanes<T> planes(T* const* first, int step)
{
    return {{{first[0], step}, {first[1], step}, {first[2], step}, {first[3], step}}};
}
template <class... T> TzoResultCode checkPlanes(T* const*... images)
{
    const bool hasAll = ((images && std::all_of(images, images + 4, [](T* plane) { return plane; })) && ...);
    return hasAll ? StatusOk : StatusNullPointer;
}

} // namespace tzo::arith

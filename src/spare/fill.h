// Vectors of one value of 8 or 16 bytes, bit for bit; with non-temporal stores if they outgrow the caches.
#pragma once

#include "frame/pointwise.h"
#include "spare/vector.h"

#include <array>
#include <bit>

namespace tzo::spare {

// For 64f, 32fc and 64fc. Returns `dst`.
template <class T> T* ownSetKernel(T value, T* dst, int len)
{
    using Words = Layout<sizeof(T) / sizeof(Tzo32u)>;
    const auto words = std::bit_cast<std::array<Tzo32u, Words::channels>>(value);
    constexpr auto same = [](auto x) { return x; };
    pointwise<Words>(asImage(reinterpret_cast<Tzo32u*>(dst)), {len, 1}, same,
                     Constants(words.data(), Words{}));
    return dst;
}

} // namespace tzo::spare

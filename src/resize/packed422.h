// Packed 4:2:2 images: the bytes of a row are Y U Y V. So each 16-bit value holds a byte of luma and one of
// chroma, and the engines see two interleaved images: the luma, and the chroma with half as many pixels of
// two channels.
//
//     resample<C1>(Tile<Luma>{...});
//     resample<C2>(Tile<Chroma>{...}); // either leaves the bytes of the other as they are
#pragma once

#include "frame/simd/lanes.h"
#include "resize/tile.h"

namespace tzo::resize {

enum class Luma : Tzo16u {};
enum class Chroma : Tzo16u {};

template <class T> inline constexpr bool isPacked = std::is_enum_v<T>;

// The bits of a stored value that belong to the image.
template <class T> inline constexpr int firstBit = std::is_same_v<T, Chroma> ? 8 : 0;
template <class T> inline constexpr int bitsOf = isPacked<T> ? 8 : 8 * sizeof(T);

// Integers saturated and packed for storing; `old` are the values that they replace.
template <class T, class W, int N>
TZO_INLINE auto toStore(Lanes<W, N> values, [[maybe_unused]] const void* old)
{
    if constexpr (isPacked<T>) {
        using Both = Lanes<Tzo16u, N>;
        constexpr Tzo16u others = 0xFF00 >> firstBit<T>;
        return convert<Tzo16u>(saturate<Tzo8u>(values)) << firstBit<T> | (Both::load(old) & Both(others));
    } else
        return saturate<T>(values);
}

// The chroma of a tile. It has the positions and weights of the luma, from half the offset on; half a pair at
// the end of an odd width is left out.
inline Tile<Chroma> chromaOf(const Tile<Luma>& tile)
{
    return {tile.taps,
            {reinterpret_cast<const Chroma*>(tile.src.pixels), tile.src.step},
            {reinterpret_cast<Chroma*>(tile.dst.pixels), tile.dst.step},
            {tile.at.x / 2, tile.at.y},
            {tile.size.width / 2, tile.size.height},
            {tile.columns.first >> 1, (tile.columns.last - 1) >> 1},
            tile.rows,
            tile.buffer};
}

} // namespace tzo::resize

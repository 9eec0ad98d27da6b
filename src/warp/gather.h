// SIMD gathers for the sampler (warp/sampler.h): from eight addresses to registers with one pixel in each
// lane, and back to eight pixels in a row.
#pragma once

#include "frame/memory/bytes.h"
#include "frame/simd/interleave.h"
#include "frame/simd/lanes.h"

#include <cstring>

namespace tzo::warp {

// A value for each of the destination pixels that are computed together.
inline constexpr int groupSize = 8;
template <class V> using Group = Lanes<V, groupSize>;

// A mask as one bit for each lane.
inline constexpr unsigned allLanes = (1 << groupSize) - 1;
TZO_INLINE unsigned bitsOf(Mask<Tzo32f, groupSize> mask) { return _mm256_movemask_ps((__m256)mask.r[0]); }
TZO_INLINE unsigned bitsOf(Mask<Tzo64f, groupSize> mask)
{
    return _mm256_movemask_pd((__m256d)mask.r[0]) | _mm256_movemask_pd((__m256d)mask.r[1]) << 4;
}

// Where the pixels of a group read.
struct Addresses {
    const std::byte* base;
    const Tzo32s* offsets;

    TZO_INLINE const std::byte* operator[](int pixel) const { return base + offsets[pixel]; }
    TZO_INLINE Addresses operator+(std::ptrdiff_t bytes) const { return {base + bytes, offsets}; }
};

// ---- Gathers ----------------------------------------------------------------------------------------------

// A gather reads 2, 4, 8 or 16 bytes of each address with one load, and transposes them: word k of all
// addresses ends in to[k]. Words are typed as floats whatever they hold, since only those have 32-byte
// shuffles in both builds.

template <class T> inline T loadValue(const std::byte* from)
{
    T value;
    std::memcpy(&value, from, sizeof(T));
    return value;
}

inline void gather2(Group<Tzo32f>* to, Addresses from)
{
    const auto one = [&](int i) { return loadValue<Tzo16u>(from[i]); };
    to[0].r[0] = (__m256)withIndices<groupSize>([&](auto... i) { return _mm256_setr_epi32(one(i)...); });
}

inline void gather4(Group<Tzo32f>* to, Addresses from)
{
    const auto one = [&](int i) { return _mm256_set1_ps(loadValue<Tzo32f>(from[i])); };
    const auto two = [&](int i) { return _mm256_blend_ps(one(i), one(i + 1), 0xAA); };
    const auto four = [&](int i) { return _mm256_blend_ps(two(i), two(i + 2), 0xCC); };
    to[0].r[0] = _mm256_blend_ps(four(0), four(4), 0xF0);
}

inline void gather8(Group<Tzo32f>* to, Addresses from)
{
    const auto one = [&](int i) { return _mm256_set1_pd(loadValue<Tzo64f>(from[i])); };
    const auto two = [&](int i) { return _mm256_blend_pd(one(i), one(i + 1), 0xA); };
    const auto four = [&](int i) { return (__m256)_mm256_blend_pd(two(i), two(i + 4), 0xC); };
    const __m256 low = four(0), high = four(2);
    to[0].r[0] = _mm256_shuffle_ps(low, high, 0x88);
    to[1].r[0] = _mm256_shuffle_ps(low, high, 0xDD);
}

inline __m256 loadHalves(const std::byte* low, const std::byte* high)
{
    return _mm256_set_m128(loadValue<__m128>(high), loadValue<__m128>(low));
}

inline void gather16(Group<Tzo32f>* to, Addresses from)
{
    using Four = Lanes<Tzo32f, 4 * groupSize>;
    const Four words = transposeHalves(Four::make([&](auto i) { return loadHalves(from[i], from[i + 4]); }));
    unroll<4>([&](auto k) { to[k].r[0] = words.r[k]; });
}

inline void gather16(Group<Tzo64f>* to, Addresses from)
{
    for (int half = 0; half < 2; ++half) {
        const auto even = (__m256d)loadHalves(from[4 * half], from[4 * half + 2]);
        const auto odd = (__m256d)loadHalves(from[4 * half + 1], from[4 * half + 3]);
        to[0].r[half] = _mm256_unpacklo_pd(even, odd);
        to[1].r[half] = _mm256_unpackhi_pd(even, odd);
    }
}

// How many bytes are loaded to get the first `bytes`. Two are quicker to load as four, but at the right edge
// of the source there are no four.
constexpr int gatheredBytes(int bytes, bool mayBeAtEdge)
{
    if (bytes == 2 && mayBeAtEdge) return 2;
    const int rest = bytes % 16;
    return bytes - rest + (rest == 0 ? 0 : rest <= 4 ? 4 : rest <= 8 ? 8 : 16);
}

template <int bytes, class Word> inline void gather(Group<Word>* to, Addresses from)
{
    static_assert(bytes == gatheredBytes(bytes, true));
    if constexpr (bytes == 2)
        gather2(to, from);
    else if constexpr (bytes == 4)
        gather4(to, from);
    else if constexpr (bytes == 8)
        gather8(to, from);
    else
        gather16(to, from);
    if constexpr (bytes > 16) gather<bytes - 16>(to + 16 / sizeof(Word), from + 16);
}

// Entries of 8 bytes from a table: their first and their second words.
struct Entries {
    Group<Tzo32f> words[2];
};
inline Entries lookUp(const void* table, Group<Tzo32s> byteOffsets)
{
    Tzo32s offsets[groupSize];
    byteOffsets.store(offsets);
    Entries entries;
    gather8(entries.words, {static_cast<const std::byte*>(table), offsets});
    return entries;
}

// ---- Windows ----------------------------------------------------------------------------------------------

// The taps x taps source pixels around each point of a group, gathered row by row. Values of type T are seen
// as V. Indices should be constants once loops are unrolled.
template <class T, int channels, int taps, class V, bool mayBeAtEdge> class Window {
public:
    // May reach beyond the row's last pixel; less far if the window may be at the edge of the source.
    static constexpr int rowBytes = gatheredBytes(taps * channels * sizeof(T), mayBeAtEdge);

    Window(Addresses topLeft, std::ptrdiff_t step)
    {
#pragma GCC unroll 6
        for (int row = 0; row < taps; ++row) gather<rowBytes>(words[row], topLeft + row * step);
    }

    Group<V> operator()(int column, int row, int channel) const
    {
        const int index = column * channels + channel;
        if constexpr (std::is_floating_point_v<T>)
            return convert<V>(words[row][index]);
        else if constexpr (sizeof(T) == 1)
            return convert<V>(bytesOf(row, index / 4, index % 4, none));
        else {
            const auto both = reinterpret<Tzo32s>(words[row][index / 2]);
            if constexpr (std::is_signed_v<T>)
                return convert<V>((index % 2 ? both : both << 16) >> 16);
            else
                return convert<V>(index % 2 ? reinterpret<Tzo32s>(reinterpret<Tzo32u>(both) >> 16)
                                            : both & 0xFFFF);
        }
    }

    // An 8u value and its right neighbour as 16-bit halves, ready for `addProducts`.
    Group<Tzo32s> pair(int column, int row, int channel) const
    {
        const int left = column * channels + channel, right = left + channels;
        if (left / 4 == right / 4) return bytesOf(row, left / 4, left % 4, right % 4);
        return bytesOf(row, left / 4, left % 4, none) | bytesOf(row, right / 4, none, right % 4);
    }

private:
    static constexpr int none = 0x80; // a byte shuffle makes 0 of it

    // Two bytes of a word, widened to its lower and upper half.
    Group<Tzo32s> bytesOf(int row, int word, Tzo32u low, Tzo32u high) const
    {
        static constexpr Tzo32u wordStarts[] = {0, 0x04040404, 0x08080808, 0x0C0C0C0C,
                                                0, 0x04040404, 0x08080808, 0x0C0C0C0C};
        const auto order = Group<Tzo32u>::load(wordStarts) + Group<Tzo32u>(0x80008000 | high << 16 | low);
        const auto bytes = reinterpret<Tzo32s>(words[row][word]);
        return Group<Tzo32s>::make([&](auto i) {
            return (Register<Tzo32s>)TZO_MM(shuffle_epi8)((IntegerRegister)bytes.r[i],
                                                          (IntegerRegister)order.r[i]);
        });
    }

    using Word = std::conditional_t<sizeof(T) == 8, Tzo64f, Tzo32f>;
    Group<Word> words[taps][divideUp(rowBytes, sizeof(Word))];
};

// The two products of 16-bit halves, added.
TZO_INLINE Group<Tzo32s> addProducts(Group<Tzo32s> values, Group<Tzo32s> weights)
{
    return Group<Tzo32s>::make([&](auto i) { return reg::addProducts(values.r[i], weights.r[i]); });
}

// ---- Stores -----------------------------------------------------------------------------------------------

// What holds a finished value of type T: integers have 32 bits until they are stored.
template <class T> using Result = std::conditional_t<std::is_integral_v<T>, Tzo32s, T>;

// Eight 32-bit values as T: integers saturated, floats as they are.
template <class T> inline void storeNarrowed(std::byte* to, Group<Tzo32s> values)
{
    if constexpr (sizeof(T) == 4)
        values.store(to);
    else {
        const __m128i low = bytes16<0>(values), high = bytes16<1>(values);
        const __m128i packed =
            std::is_same_v<T, Tzo16u> ? _mm_packus_epi32(low, high) : _mm_packs_epi32(low, high);
        const __m128i narrow = sizeof(T) == 1 ? _mm_packus_epi16(packed, packed) : packed;
        std::memcpy(to, &narrow, groupSize * sizeof(T));
    }
}

// Interleaves the channels of a group and stores exactly its pixels.
template <class T, int channels>
inline void storePixels(std::byte* to, const Group<Result<T>> (&values)[channels])
{
    if constexpr (std::is_same_v<T, Tzo64f>) {
        Tzo64f planar[channels][groupSize];
        for (int c = 0; c < channels; ++c) values[c].store(planar[c]);
        for (int i = 0; i < groupSize; ++i)
            for (int c = 0; c < channels; ++c, to += sizeof(T)) std::memcpy(to, &planar[c][i], sizeof(T));
    } else if constexpr (sizeof(T) == 1 && channels > 1) {
        // Packing leaves four values of each channel in 16 bytes, for one shuffle to interleave.
        const auto bytes = Lanes<Tzo8u, 4 * groupSize>::make([&](auto i) {
            const auto first = reg::pack(values[0].r[i], values[1].r[i], Tzo16s{});
            const auto second = reg::pack(values[2].r[i], values[channels - 1].r[i], Tzo16s{});
            return shuffleHalves<T>(reg::pack(first, second, T{}),
                                    [](int k) { return k % channels * 4 + k / channels; });
        });
        const __m128i low = bytes16<0>(bytes), high = bytes16<1>(bytes);
        if constexpr (channels == 4) return bytes.store(to);
        _mm_storeu_si128(reinterpret_cast<__m128i*>(to),
                         _mm_blend_epi16(low, _mm_slli_si128(high, 12), 0xC0));
        _mm_storeu_si64(to + 16, _mm_srli_si128(high, 4));
    } else {
        constexpr int parts = Group<Tzo32s>::registers; // two without AVX2
        using Pixels = Lanes<Tzo32s, channels * groupSize / parts>;
        Pixels pixels[parts];
#pragma GCC unroll 2
        for (int part = 0; part < parts; ++part)
            pixels[part] = interleaveChannels(
                Pixels::make([&](auto c) { return reinterpret<Tzo32s>(values[c]).r[part]; }));
#pragma GCC unroll 4
        for (int k = 0; k < channels; ++k)
            storeNarrowed<T>(to + k * groupSize * sizeof(T), Group<Tzo32s>::make([&](auto i) {
                                 const int index = k * parts + i;
                                 return pixels[index / channels].r[index % channels];
                             }));
    }
}

} // namespace tzo::warp

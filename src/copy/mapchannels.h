// Channel permutations of pixels with three or four channels, by byte shuffles made at run time. Each
// destination channel receives a channel of its source pixel, a constant, or nothing:
//
//     mapChannels<3, 4>(dst, size, src, {2, 1, 0, fixedChannel}, Tzo8u{255}); // BGR to opaque RGB
//
// With as many channels in both, the destination may be the source itself.
#pragma once

#include "frame/image.h"
#include "frame/simd/lanes.h"
#include "frame/simd/nontemporal.h"

#include <algorithm>
#include <array>
#include <cstring>

namespace tzo::copying {

// Entries of a map that are no source channel: the constant, and "leave as it was".
inline constexpr int fixedChannel = -1, keptChannel = -2;

namespace detail {

// A map as byte shuffles. They work on groups of pixels that fill a register for each channel. Every 16 bytes
// of a group come from 16 of the source, `near`, and where three channels are written from 16 more, `far`.
// A source byte n bytes after the first of `near` is byte n modulo 16 of either.
template <int sourceChannels, int channels> class ChannelShuffle {
    static_assert(sourceChannels / 3 == 1 && channels / 3 == 1, "three or four channels");

public:
    static constexpr int groupBytes = sizeof(IntegerRegister); // of each channel
    using Group = Lanes<Tzo8u, channels * groupBytes>;
    const bool keeps;

    template <class T>
    ChannelShuffle(const std::array<int, channels>& map, T fixedValue)
        : keeps(std::count(map.begin(), map.end(), keptChannel) > 0)
    {
        constexpr int size = sizeof(T);
        constexpr Tzo8u nothing = 0x80;
        static_assert(size <= largestValue);
        std::array<Tzo8u, Group::count> near, far, value{}, mask{};
        near.fill(nothing);
        far.fill(nothing);
        for (int i = 0; i < Group::count; ++i) {
            const int pixel = i / size / channels, entry = map[i / size % channels], byte = i % size;
            const int source = (pixel * sourceChannels + entry) * size + byte, n = source - nearStart(i / 16);
            if (entry == fixedChannel)
                value[i] = reinterpret_cast<const Tzo8u*>(&fixedValue)[byte];
            else if (entry == keptChannel)
                mask[i] = 0xFF;
            else
                (n >= 0 && n < 16 ? near : far)[i] = n & 15;
        }
        fromNear = Group::load(near.data());
        fromFar = Group::load(far.data());
        fixed = Group::load(value.data());
        kept = Group::load(mask.data());
    }

    // One group; `old` is what the destination holds.
    TZO_INLINE Group operator()(const std::byte* from, const std::byte* old) const
    {
        const Group mapped = Group::make([&](auto i) {
            const auto near = shuffle(load<i>(from, nearStart), fromNear.r[i]) | fixed.r[i];
            if constexpr (channels == 4)
                return near;
            else
                return near | shuffle(loadFar<i>(from), fromFar.r[i]);
        });
        return keeps ? mapped | (Group::load(old) & kept) : mapped;
    }

private:
    static constexpr int largestValue = 4;
    Group fromNear, fromFar, fixed, kept;

    // Where `near` starts for the i-th 16 bytes of a group.
    static constexpr int nearStart(int i)
    {
        if (sourceChannels == channels) return 16 * i;
        const int pixel = i * 16 / (channels * largestValue); // pixels of smaller values start there too
        return std::min(pixel * sourceChannels * largestValue, sourceChannels * groupBytes - 16);
    }

    // Register i of a group has 16 bytes from each start(part), in one or two parts.
    template <int i, class Start> static TZO_INLINE IntegerRegister load(const std::byte* from, Start start)
    {
        const auto at = [&](int offset) { return reinterpret_cast<const __m128i*>(from + offset); };
#ifdef __AVX2__
        const int low = start(2 * i), high = start(2 * i + 1);
        if (high == low + 16) return _mm256_loadu_si256(reinterpret_cast<const __m256i*>(at(low)));
        return _mm256_set_m128i(_mm_loadu_si128(at(high)), _mm_loadu_si128(at(low)));
#else
        return _mm_loadu_si128(at(start(i)));
#endif
    }
    template <int i> static TZO_INLINE IntegerRegister loadFar(const std::byte* from)
    {
        if constexpr (sourceChannels > channels)
            return load<i>(from, [](int part) { return nearStart(part) + 16; });
        // The 8 bytes after `near` and the 8 before. The first and last of a group don't need those outside.
        const auto after =
            load<i>(from, [](int part) { return std::min(16 * part + 16, Group::count - 16); });
        const auto before = load<i>(from, [](int part) { return std::max(16 * part - 16, 0); });
        return TZO_MM(blend_epi16)(after, before, 0xF0);
    }
    static TZO_INLINE Register<Tzo8u> shuffle(IntegerRegister x, Register<Tzo8u> pattern)
    {
        return (Register<Tzo8u>)TZO_MM(shuffle_epi8)(x, (IntegerRegister)pattern);
    }
};

// Lengths count the bytes of one channel.
template <int sourceChannels, int channels>
TZO_INLINE void mapSpan(std::byte* to, std::ptrdiff_t length, const std::byte* from,
                        const ChannelShuffle<sourceChannels, channels>& map, bool inPlace, bool isStreamed)
{
    constexpr int group = ChannelShuffle<sourceChannels, channels>::groupBytes;
    std::ptrdiff_t left = length;
    for (; left >= group; left -= group, from += group * sourceChannels, to += group * channels) {
        const auto result = map(from, to);
        isStreamed ? result.stream(to) : result.store(to);
    }
    if (left == 0) return;
    if (length >= group && !inPlace) { // an overlapping last group
        from -= (group - left) * sourceChannels;
        to -= (group - left) * channels;
        map(from, to).store(to);
    } else {
        std::byte source[group * sourceChannels] = {}, result[group * channels] = {};
        std::memcpy(source, from, left * sourceChannels);
        std::memcpy(result, to, left * channels);
        map(source, result).store(result);
        std::memcpy(to, result, left * channels);
    }
}

// The map comes by value: no store can change it, so it stays in registers.
template <int sourceChannels, int channels>
TZO_KERNEL void mapRows(Image<std::byte> dst, Rows rows, Image<const std::byte> src, int valueBytes,
                        ChannelShuffle<sourceChannels, channels> map, bool inPlace, bool streaming)
{
    for (std::ptrdiff_t y = 0; y < rows.count; ++y)
        forEachSpan(dst.bytes(y), rows.length, streaming, {channels, map.groupBytes, valueBytes},
                    [&](std::ptrdiff_t begin, std::ptrdiff_t end, bool isStreamed) {
                        mapSpan(dst.bytes(y) + begin * channels, end - begin,
                                src.bytes(y) + begin * sourceChannels, map, inPlace, isStreamed);
                    });
}

} // namespace detail

template <int sourceChannels, int channels, class T>
void mapChannels(Image<T> dst, TzoExtent size, Image<const T> src, const std::array<int, channels>& map,
                 T fixedValue = {})
{
    const detail::ChannelShuffle<sourceChannels, channels> shuffle(map, fixedValue);
    const std::ptrdiff_t row = size.width * std::ptrdiff_t{sizeof(T)}, all = row * size.height;
    const bool isContiguous = src.step == row * sourceChannels && dst.step == row * channels;
    const bool inPlace = src.pixels == dst.pixels;
    const Rows rows = isContiguous ? Rows{all, 1} : Rows{row, size.height};
    const StoreFence stores(!inPlace && !shuffle.keeps &&
                            streams(dst, rows, {channels, shuffle.groupBytes, sizeof(T)}));
    detail::mapRows({dst.bytes(0), dst.step}, rows, {src.bytes(0), src.step}, sizeof(T), shuffle, inPlace,
                    stores.streaming);
}

} // namespace tzo::copying

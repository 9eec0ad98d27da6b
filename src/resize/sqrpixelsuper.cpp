// Area means by factors and shifts.
#include "resize/shrink.h"
#include "resize/sqrpixel.h"

#include <limits>

namespace tzo::resize {

namespace {

constexpr double lengthError = 1e-7; // what lengths may be off, in pixels

// The areas of one side, and the source pixel from which they count.
struct Areas {
    AreaAxis axis;
    Tzo32s first;
};

// Whether areas are blocks of whole pixels.
bool hasBlocks(const Side& side)
{
    // Small errors pass, so code that relies on this has to round for itself, as areasOf() and
    // averageBlocks() do: a length of 3.00000004 counts as 3.
    const double start = side.startOf(0);
    return side.length - std::trunc(side.length) <= lengthError &&
           std::abs(start - std::round(start)) <= lengthError;
}

// The caller passes one pointer for both axes, by reference, so that the table of the second can
// follow that of the first.
Areas areasOf(std::byte*& memory, const Side& side)
{
    // Blocks inside the source use these rounded values. With length 2, first 3, count 4 and 11
    // pixels, 3 + 2 * 4 = 11 fits: 8 source pixels are shared out to 4 areas, counted from pixel
    // 3. Other areas keep their unrounded positions and count from pixel 0.
    const double length = std::trunc(side.length), first = std::round(side.startOf(0));
    // Blocks are all alike, except at the source's edges.
    if (hasBlocks(side) && first >= 0 && first + length * side.count <= side.pixels)
        return {measuredAxis(memory, static_cast<Tzo32s>(length) * side.count, side.count, false),
                static_cast<Tzo32s>(first)};
    return {measuredAxis(memory, side.count, side.length, side.startOf(0), side.pixels), 0};
}

// With 16u, 32768 rows of 65535 add up to 2147450880, which still fits; twice as many rows would
// not.
constexpr Tzo32s highest = 1 << 15; // blocks whose columns have sums of 32 bits

// Whether a block of integers may have a sum that single precision cannot hold.
template <class T> bool hasLargeSums(const Mapping& mapping)
{
    const Side &x = mapping.x, &y = mapping.y;
    return hasBlocks(x) && hasBlocks(y) && x.length <= x.pixels && y.length <= std::min(y.pixels, highest) &&
           x.length * y.length * std::numeric_limits<T>::max() > 0x1p24;
}

// The exact means of blocks. Beyond the source's edges the outermost pixels count again.
template <class L, class T>
TZO_KERNEL void averageBlocks(Image<T> dst, Image<const T> src, const Side& x, const Side& y, double scale)
{
    constexpr std::ptrdiff_t C = L::stride, strip = 1024 / C;
    const auto width = static_cast<std::ptrdiff_t>(x.length), height = static_cast<std::ptrdiff_t>(y.length);
    // The start may be off by lengthError in either direction, so it is rounded; a cast would turn
    // 4.99999999 into 4.
    const std::ptrdiff_t left = std::lround(x.startOf(0)), right = left + width * x.count;
    std::ptrdiff_t top = std::lround(y.startOf(0));
    for (Tzo32s row = 0; row < y.count; ++row, top += height) {
        auto* to = dst.row(row);
        std::ptrdiff_t at = left, blockEnd = left + width;
        // Kept from strip to strip, as a block may cross their border, and in 64 bits because many
        // column sums of up to 32 bits are added.
        Tzo64s sums[C] = {};
        // Strips begin at column 0 even if the first block starts further left. The clamp below
        // then counts column 0 for the missing ones: a block from -2 to 2 sums columns 0, 0, 0 and
        // 1.
        for (std::ptrdiff_t begin = std::max<std::ptrdiff_t>(left, 0); at < right; begin += strip) {
            const std::ptrdiff_t end = std::min({begin + strip, right, std::ptrdiff_t{x.pixels}});
            Tzo32s columns[C * strip] = {};
            for (std::ptrdiff_t k = top; k < top + height; ++k) {
                const auto* const from = src.row(std::clamp<std::ptrdiff_t>(k, 0, y.pixels - 1)) + begin * C;
                // One prefetch for each 64 bytes. A prefetch raises no fault, so its address may
                // lie past the last row.
                for (std::ptrdiff_t i = 0; i < (end - begin) * C; i += 64 / sizeof(T)) // the next row
                    _mm_prefetch(reinterpret_cast<const char*>(from + i) + src.step, _MM_HINT_T0);
                for (std::ptrdiff_t i = 0; i < (end - begin) * C; ++i) columns[i] += from[i];
            }
            for (const std::ptrdiff_t last = end == x.pixels ? right : end; at < last;) {
                const Tzo32s* const column = columns + (std::clamp(at, begin, end - 1) - begin) * C;
                for (int c = 0; c < C; ++c) sums[c] += column[c];
                if (++at < blockEnd) continue;
                // Channels past L::used are summed but not stored, so dst keeps what it holds
                // there.
                for (int c = 0; c < L::used; ++c) {
                    const double mean = static_cast<double>(sums[c]) * scale;
                    to[c] = static_cast<T>(static_cast<Tzo32s>(mean + std::copysign(0.5, mean)));
                }
                std::fill_n(sums, C, 0);
                blockEnd += width;
                to += C;
            }
        }
    }
}

} // namespace

WorkBytes areaBytes(const Mapping& mapping)
{
    // An area of length 2.5 can touch ceil(2.5) + 1 = 4 pixels, as from 0.75 to 3.25, and 8 bytes
    // are counted for each. The product is formed in double, so large sizes do not wrap.
    const auto bytes = [](const Side& side) { return 8.0 * side.count * (std::ceil(side.length) + 1); };
    return {bytes(mapping.x) + bytes(mapping.y), 0};
}

template <class L, class T>
void averageAreas(const Mapping& mapping, const Planes<T>& planes, std::byte* memory)
{
    const double scale = mapping.x.factor * mapping.y.factor;
    // This path builds no tables and leaves `memory` alone.
    if constexpr (std::is_integral_v<T>)
        if (hasLargeSums<T>(mapping)) {
            for (int i = 0; i < planes.count; ++i)
                averageBlocks<L>(planes.dst[i], planes.src[i], mapping.x, mapping.y, scale);
            return;
        }
    Areas x = areasOf(memory, mapping.x), y = areasOf(memory, mapping.y);
    x.axis.scale = y.axis.scale = 1; // means that end in a half need more than single precision
    for (int i = 0; i < planes.count; ++i) {
        const Image<const T> from = planes.src[i].from(y.first, std::ptrdiff_t{x.first} * L::stride);
        if (shrinkSimply<L, HalvesAway>(planes.dst[i], {0, 0}, mapping.size(), from, x.axis, y.axis))
            continue;
        areaMeans<L::stride>(planes.dst[i], {0, 0}, mapping.size(), from, x.axis, y.axis,
                             [=](auto sums, const void* old) {
                                 // The scale is applied in double, ahead of any rounding. For
                                 // integers, a sum of 10 over 4 pixels gives 2.5 and then 3, and
                                 // -10 gives -3.
                                 const auto means = convert<Tzo64f>(sums) * scale;
                                 if constexpr (std::is_floating_point_v<T>)
                                     return tzo::detail::keepAlpha<L>(convert<T>(means), old);
                                 else {
                                     const auto half = withSign(decltype(means)(0.5), means);
                                     const auto whole = truncateToInt(means + half);
                                     return tzo::detail::keepAlpha<L>(saturate<T>(whole), old);
                                 }
                             });
    }
}

#define TZO_AREAS(T)                                                                                         \
    template void averageAreas<C1>(const Mapping&, const Planes<T>&, std::byte*);                            \
    template void averageAreas<C3>(const Mapping&, const Planes<T>&, std::byte*);                            \
    template void averageAreas<C4>(const Mapping&, const Planes<T>&, std::byte*);                            \
    template void averageAreas<AC4>(const Mapping&, const Planes<T>&, std::byte*);
TZO_AREAS(Tzo8u)
TZO_AREAS(Tzo16u)
TZO_AREAS(Tzo16s)
TZO_AREAS(Tzo32f)

} // namespace tzo::resize

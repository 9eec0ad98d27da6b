// Area averaging by factors and shifts.
#include "resize/shrink.h"
#include "resize/sqrpixel/sqrpixel.h"

#include <limits>

namespace tzo::resize {

namespace {

// Whether areas are blocks of whole pixels.
bool hasBlocks(const AxisMapping& side)
{
    // The test is exact and allows no error, so it relies on snapToBlocks() having rounded the
    // mapping first.
    return side.length == std::trunc(side.length) && side.origin == std::trunc(side.origin);
}

// Makes all areas of the image such blocks, if they are but for rounding errors.
void snapToBlocks(AxisMapping& x, AxisMapping& y)
{
    // Both axes must pass before either is changed, so a mapping is snapped as a whole or left as
    // it was.
    for (const AxisMapping& side : {x, y})
        if (side.length - std::trunc(side.length) > lengthError ||
            std::abs(side.origin - std::round(side.origin)) > lengthError)
            return;
    for (AxisMapping* const side : {&x, &y}) {
        side->length = std::trunc(side->length);
        side->origin = std::round(side->origin);
    }
}

// The areas of an axis, in pieces of up to `most` positions.
template <class S, Tzo32s most> class Areas {
public:
    struct Piece {
        // Built on `covers`, so a piece is to be used up before the next call of from(), which may
        // overwrite them.
        AreaAxis<S> axis;
        Tzo32s count;
        std::ptrdiff_t origin; // the source pixel from which the covers count
    };

    explicit Areas(const AxisMapping& side) : side(side) {}

    Piece from(Tzo32s at)
    {
        // Blocks are all alike, except at the source's edges.
        const double first = side.startOf(0);
        // One cover then serves the whole axis, and a single piece spans all its positions. With
        // length 3, first 2, count 4 and 14 source pixels, 2 + 3 * 4 = 14 just fits: the piece has
        // 4 positions, a period of 3 pixels and origin 2.
        if (hasBlocks(side) && first >= 0 && first + side.length * side.count <= side.pixels) {
            const auto pixels = static_cast<Tzo32s>(side.length);
            covers[0] = Cover<S>{0, pixels, 1, 1};
            return unscaled({Axis(pixels, 1, 0), covers}, side.count, static_cast<std::ptrdiff_t>(first));
        }
        const Tzo32s count = std::min(most, side.count - at);
        // Covers from the last call are reused if it began at the same position, so columns that
        // fit one piece are not measured again for the next band of rows. An area ends at the same
        // expression that starts the next one, so neighbours share their border exactly.
        for (Tzo32s i = 0; at != measured && i < count; ++i)
            covers[i] = coverOf<S>(side.startOf(at + i), side.startOf(at + i + 1), side.pixels);
        measured = at;
        return unscaled({count, side.length, covers}, count, 0);
    }

private:
    // Means that end in a half need a scale of more than single precision, which comes later.
    static Piece unscaled(AreaAxis<S> axis, Tzo32s count, std::ptrdiff_t origin)
    {
        axis.scale = 1;
        return {axis, count, origin};
    }

    const AxisMapping& side;
    Tzo32s measured = -1; // where the piece in `covers` begins
    Unaligned<Cover<S>> covers[most];
};

template <class L, class T, class S>
void averagePiece(Image<T> dst, TzoExtent size, Image<const T> src, const AreaAxis<S>& x,
                  const AreaAxis<S>& y, double scale)
{
    // The fast path needs a scale that is exactly the inverse of the block's pixel count, such as
    // 0.25 for 2 by 2 pixels: 0.25 * 2 * 2 = 1. If it returns false, the general path below does
    // the work.
    if constexpr (std::is_same_v<S, Tzo32f>)
        if (scale * x.srcPeriod * y.srcPeriod == 1 && // else factors have rounding errors, which count
            shrinkByFastPath<L, HalvesAway>(dst, {0, 0}, size, src, x, y))
            return;
    areaMeans<L::channels>(dst, {0, 0}, size, src, x, y, [=](auto sums, const void* old) {
        const auto means = convert<Tzo64f>(sums) * scale;
        if constexpr (std::is_floating_point_v<T>)
            return keepAlpha<L>(convert<T>(means), old);
        else {
            // Adding a half with the sign of the mean and then cutting off the fraction rounds
            // halves away from zero: 2.5 gives 3 and -2.5 gives -3.
            const auto half = withSign(decltype(means)(0.5), means);
            return keepAlpha<L>(saturate<T>(truncateToInt(means + half)), old);
        }
    });
}

constexpr Tzo32s maxBlockHeight = 1 << 15; // so that column sums fit 32 bits

// Whether a block of integers may have a sum that single precision cannot hold.
template <class T> bool hasLargeSums(const Mapping& mapping)
{
    // Single precision holds every integer up to 2^24 = 16777216. For 8u, blocks of 256 by 256
    // reach 255 * 65536 = 16711680 and stay on the general path, while 257 by 257 reach 16842495
    // and are summed in integers.
    const AxisMapping &x = mapping.x, &y = mapping.y;
    return hasBlocks(x) && hasBlocks(y) && x.length <= x.pixels &&
           y.length <= std::min(y.pixels, maxBlockHeight) &&
           x.length * y.length * std::numeric_limits<T>::max() > 0x1p24;
}

// The exact means of blocks, in integers. Beyond the source's edges the border is replicated.
template <class L, class T>
TZO_KERNEL void averageBlocks(Image<T> dst, Image<const T> src, const AxisMapping& x, const AxisMapping& y,
                              double scale)
{
    // A row is handled in strips so that its column sums fit a small array: 1024 pixels of one
    // channel, or 341 of three.
    constexpr std::ptrdiff_t C = L::channels, strip = 1024 / C;
    const auto width = static_cast<std::ptrdiff_t>(x.length), height = static_cast<std::ptrdiff_t>(y.length);
    const auto left = static_cast<std::ptrdiff_t>(x.startOf(0)), right = left + width * x.count;
    auto top = static_cast<std::ptrdiff_t>(y.startOf(0));
    for (Tzo32s row = 0; row < y.count; ++row, top += height) {
        auto* to = dst.row(row);
        std::ptrdiff_t at = left, blockEnd = left + width;
        Tzo64s sums[C] = {};
        for (std::ptrdiff_t begin = std::max<std::ptrdiff_t>(left, 0); at < right; begin += strip) {
            const std::ptrdiff_t end = std::min({begin + strip, right, std::ptrdiff_t{x.pixels}});
            Tzo32s columns[C * strip] = {};
            for (std::ptrdiff_t k = top; k < top + height; ++k) {
                const auto* const from = src.row(std::clamp<std::ptrdiff_t>(k, 0, y.pixels - 1)) + begin * C;
                for (std::ptrdiff_t i = 0; i < (end - begin) * C; i += 64 / sizeof(T)) // the next row
                    _mm_prefetch(reinterpret_cast<const char*>(from + i) + src.step, _MM_HINT_T0);
                for (std::ptrdiff_t i = 0; i < (end - begin) * C; ++i) columns[i] += from[i];
            }
            // In the strip that ends at the source's edge the loop runs on to `right`, and the
            // clamp counts the last column again. With 10 pixels, left 0, width 4 and count 3, the
            // last block sums columns 8, 9, 9 and 9.
            for (const std::ptrdiff_t last = end == x.pixels ? right : end; at < last;) {
                const Tzo32s* const column = columns + (std::clamp(at, begin, end - 1) - begin) * C;
                for (int c = 0; c < C; ++c) sums[c] += column[c];
                if (++at < blockEnd) continue;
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

template <class L, class T> void averageAreas(Mapping mapping, const Planes<T>& planes)
{
    // This changes the local copy of the mapping. It has to come before hasLargeSums() and the
    // pieces, which both test for blocks without any tolerance.
    snapToBlocks(mapping.x, mapping.y);
    const double scale = mapping.x.factor * mapping.y.factor;
    if constexpr (std::is_integral_v<T>)
        if (hasLargeSums<T>(mapping)) {
            for (int i = 0; i < planes.count; ++i)
                averageBlocks<L>(planes.dst[i], planes.src[i], mapping.x, mapping.y, scale);
            return;
        }
    Areas<Sum<T>, 2048> columns(mapping.x);
    Areas<Sum<T>, 128> rows(mapping.y);
    // Each step advances by what the piece holds: 300 rows that are not whole blocks take 128, 128
    // and 44, while blocks inside the source are done in one step.
    for (Tzo32s top = 0; top < mapping.y.count;) {
        const auto y = rows.from(top);
        for (Tzo32s left = 0; left < mapping.x.count;) {
            const auto x = columns.from(left);
            for (int i = 0; i < planes.count; ++i)
                averagePiece<L>(planes.dst[i].from(top, std::ptrdiff_t{left} * L::channels),
                                {x.count, y.count}, planes.src[i].from(y.origin, x.origin * L::channels),
                                x.axis, y.axis, scale);
            left += x.count;
        }
        top += y.count;
    }
}

#define TZO_AREAS(T)                                                                                         \
    template void averageAreas<C1>(Mapping, const Planes<T>&);                                               \
    template void averageAreas<C3>(Mapping, const Planes<T>&);                                               \
    template void averageAreas<C4>(Mapping, const Planes<T>&);                                               \
    template void averageAreas<AC4>(Mapping, const Planes<T>&);
TZO_AREAS(Tzo8u)
TZO_AREAS(Tzo16u)
TZO_AREAS(Tzo16s)
TZO_AREAS(Tzo32f)
TZO_AREAS(Tzo64f)

} // namespace tzo::resize

// Bilinear interpolation with Q14 weights. In the interior the horizontal pass rounds to 1/64 and the
// vertical pass to integers. Along replicated edges only one direction is interpolated, and the result is
// rounded once. These roundings are a contract.
#include "resize/linear8u.h"

#include "frame/border.h"
#include "frame/pointwise.h"
#include "frame/simd/interleave.h"
#include "resize/rows.h"

#include <bit>

namespace tzo::resize {

namespace {

// ---- The interior

constexpr int stripCapacity = 4096; // values of a strip

using Words = Lanes<Tzo16s, registerLanes<Tzo16s>>;

struct Strip {
    Tzo32s values;
    Tzo32s fetched;                    // values that a load of 16 bytes brings: 4, or 2 if they lie far apart
    Tzo32s held[2];                    // the source rows that were filtered
    Tzo32s offsets[stripCapacity / 2]; // of the 16 bytes, from the first pixel of the strip
    alignas(32) Tzo8u from[2 * stripCapacity];      // where in them the two source values lie, for each value
    alignas(32) Tzo16s weights[stripCapacity];      // of the second one
    alignas(32) Tzo16s rows[2][stripCapacity] = {}; // row r in rows[r & 1]
};

// The source values for a register of words, side by side.
template <int fetched>
TZO_INLINE IntegerRegister fetchPairs(const std::byte* row, const Tzo32s* offsets, IntegerRegister from)
{
    const auto load = [&](int i) {
        return _mm_loadu_si128(reinterpret_cast<const __m128i*>(row + offsets[i]));
    };
    const auto part = [&](int i) {
#ifdef __AVX2__
        const auto both = _mm256_inserti128_si256(_mm256_castsi128_si256(load(i)), load(i + 8 / fetched), 1);
        return _mm256_shuffle_epi8(both, from);
#else
        return _mm_shuffle_epi8(load(i), from);
#endif
    };
    if constexpr (fetched == 4)
        return TZO_MM(blend_epi16)(part(0), part(1), 0xF0);
    else
        return TZO_MM(blend_epi16)(TZO_MM(blend_epi16)(part(0), part(1), 0x0C),
                                   TZO_MM(blend_epi16)(part(2), part(3), 0xC0), 0xF0);
}

// 64 times the value between two source pixels, and 32 for the rounding that follows. All steps are exact:
// mulhrs(128 d, q) is (d q + 128) / 256, rounded down.
template <int fetched>
TZO_KERNEL void filterHorizontally(Tzo16s* to, const std::byte* row, const std::byte* later,
                                   const Strip& strip)
{
    const auto pair = [](int first, int second) { return TZO_MM(set1_epi16)((first & 255) | second * 256); };
    const IntegerRegister first = pair(64, 0), difference = pair(-1, 1);
    for (int i = 0; i < strip.values; i += Words::count) {
        const auto from = (IntegerRegister)Lanes<Tzo8u, 2 * Words::count>::load(strip.from + 2 * i).r[0];
        const Tzo32s* const offsets = strip.offsets + i / fetched;
        _mm_prefetch(reinterpret_cast<const char*>(later + offsets[0]), _MM_HINT_T0);
        const auto pairs = fetchPairs<fetched>(row, offsets, from);
        const auto change = TZO_MM(slli_epi16)(TZO_MM(maddubs_epi16)(pairs, difference), 7);
        const auto part = TZO_MM(mulhrs_epi16)(change, (IntegerRegister)Words::load(strip.weights + i).r[0]);
        const auto whole = TZO_MM(maddubs_epi16)(pairs, first);
        Words::make([&](auto) {
            return (Register<Tzo16s>)whole + (Register<Tzo16s>)part + 32;
        }).store(to + i);
    }
}

template <class L, class T>
TZO_KERNEL void filterVertically(std::byte* to, Tzo32s values, const Tzo16s* upper, const Tzo16s* lower,
                                 Tzo32s weight, bool streaming)
{
    using V = Lanes<Tzo16s, 32>;
    if (weight == fixedOne) { // twice as much would not fit into 16 bits
        upper = lower;
        weight = 0;
    }
    const V twice = static_cast<Tzo16s>(2 * weight);
    const auto block = [&](std::ptrdiff_t i, const void* old) {
        const V a = V::load(upper + i), change = V::load(lower + i) - a;
        const V sum = V::make([&](auto r) {
            const auto part = TZO_MM(mulhi_epi16)((IntegerRegister)(change.r[r] + change.r[r]),
                                                  (IntegerRegister)twice.r[r]);
            return (a.r[r] + (Register<Tzo16s>)part) >> 6;
        });
        return keepAlpha<L>(toStore<T>(sum, old), old);
    };
    if (streaming && values >= V::count)
        streamRow<T, V::count>(to, values, block);
    else
        writeRow<T, V::count>(to, values, block);
}

// Builds the shuffle masks and weights of `width` pixels. The first source pixel of x is at index columns[x],
// or at 2x if the pairs were `copied` side by side. False if a load does not span `fetched` values and their
// right neighbours, or would overrun a short row; copied pairs always suit.
template <int C, class T>
bool buildShuffles(Strip& strip, Tzo32s width, const Unaligned<Tzo32s>* columns,
                   const Unaligned<Tzo16u>* weights, int fetched, bool copied)
{
    constexpr Tzo32s next = C * sizeof(T); // bytes from one pixel to the next
    strip.values = width * C;
    strip.fetched = fetched;
    const Tzo32s last = strip.values - 1;
    const auto offset = [&](Tzo32s value) {
        const Tzo32s pixel = copied ? value / C * 2 : columns[value / C] - columns[0];
        return pixel * next + value % C * Tzo32s{sizeof(T)} + firstBit<T> / 8;
    };
    const Tzo32s end = copied ? INT_MAX : offset(last) + next + 1; // nothing behind it is read
    for (Tzo32s i = 0; i < std::min(strip.values + Words::count, stripCapacity); i += fetched) {
        Tzo32s sixteen = end - 16;
        for (Tzo32s k = i; k < i + fetched; ++k) sixteen = std::min(sixteen, offset(std::min(k, last)));
        if (sixteen < 0) return false;
        strip.offsets[i / fetched] = sixteen;
        for (Tzo32s k = i; k < i + fetched; ++k) {
            const Tzo32s value = std::min(k, last), from = offset(value) - sixteen;
            if (from + next >= 16) return false;
            strip.from[2 * k] = static_cast<Tzo8u>(from);
            strip.from[2 * k + 1] = static_cast<Tzo8u>(from + next);
            strip.weights[k] = static_cast<Tzo16s>(weights[value / C]);
        }
    }
    strip.held[0] = strip.held[1] = INT_MIN;
    return true;
}

// Filters a tile strip by strip, and each strip row by row.
template <class L, class T> class StripFilter {
public:
    explicit StripFilter(const Tile<T>& tile)
        : tile(tile),
          rows(tile.taps.y.indices + tile.at.y),
          yWeights(tile.taps.y.template weights<Tzo16u>(tile.at.y))
    {
    }

    // False behind the last strip.
    bool moveTo(Tzo32s index)
    {
        if (index >= divideUp(tile.size.width, widest)) return false;
        at = index * widest;
        width = std::min(widest, tile.size.width - at);
        columns = tile.taps.x.indices + tile.at.x + at;
        const auto* const xWeights = tile.taps.x.template weights<Tzo16u>(tile.at.x + at);
        const auto build = [&](int fetched, bool copied) {
            return buildShuffles<C, T>(strip, width, columns, xWeights, fetched, copied);
        };
        copies = !build(4, false) && !build(2, false);
        if (copies) build(4, true);
        return true;
    }
    Tzo32s columnCount() const { return width; }
    // The destination of row y of the strip.
    std::byte* destinationOf(Tzo32s y) const
    {
        return tile.dst.bytes(y) + std::ptrdiff_t{at} * C * std::ptrdiff_t{sizeof(T)};
    }
    void resizeRow(Tzo32s y, std::byte* to, bool streaming)
    {
        const std::ptrdiff_t start = std::ptrdiff_t{columns[0]} * C * std::ptrdiff_t{sizeof(T)};
        // From a source row to the one that the next destination row needs in its place, which is prefetched.
        const Tzo32s next = rows[std::min(y + 1, tile.size.height - 1)];
        const std::ptrdiff_t ahead = std::max(next - rows[y], 2) * tile.src.step;
        for (const Tzo32s row : {+rows[y], rows[y] + 1}) {
            if (strip.held[row & 1] == row) continue;
            strip.held[row & 1] = row;
            const std::byte* from = tile.src.bytes(row) + start;
            if (copies) {
                const auto* const source = tile.src.row(row);
                // In locals, which no store can alias.
                const auto* const indices = columns;
                const std::ptrdiff_t count = width;
                const auto copy = [&](std::ptrdiff_t x, std::size_t bytes) {
                    const auto* const pixels = source + std::ptrdiff_t{indices[x]} * C;
                    _mm_prefetch(reinterpret_cast<const char*>(pixels) + ahead, _MM_HINT_T0);
                    std::memcpy(pairs + x * pair, pixels, bytes);
                };
                // 8 bytes are quicker to copy than 6, but the last source column has too few behind it.
                std::ptrdiff_t x = 0;
                for (const Tzo32s last = indices[count - 1]; indices[x] < last; ++x)
                    copy(x, std::bit_ceil(pair));
                for (; x < count; ++x) copy(x, pair);
                from = pairs;
            }
            const auto filter = strip.fetched == 4 ? filterHorizontally<4> : filterHorizontally<2>;
            filter(strip.rows[row & 1], from, tile.src.bytes(row) + start + ahead, strip);
        }
        filterVertically<std::conditional_t<L::keepsAlpha, L, C1>, T>(
            to, strip.values, strip.rows[rows[y] & 1], strip.rows[(rows[y] + 1) & 1], yWeights[y], streaming);
    }

private:
    static constexpr int C = L::channels;
    static constexpr Tzo32s widest = stripCapacity / C / 16 * 16;
    static constexpr std::size_t pair = 2 * C * sizeof(T);

    const Tile<T>& tile;
    const Unaligned<Tzo32s>* rows;
    const Unaligned<Tzo16u>* yWeights;
    const Unaligned<Tzo32s>* columns;
    Tzo32s at, width;
    bool copies;
    Strip strip;
    std::byte pairs[widest * pair + 16];
};

template <class L> void resampleInside(const Tile<Tzo8u>& tile)
{
    const bool isLarge = streams(std::ptrdiff_t{tile.size.width} * L::channels * tile.size.height);
    const StoreFence stores(isLarge && !L::keepsAlpha);
    StripFilter<L, Tzo8u> filter(tile);
    for (Tzo32s i = 0; filter.moveTo(i); ++i)
        for (Tzo32s y = 0; y < tile.size.height; ++y)
            filter.resizeRow(y, filter.destinationOf(y), stores.streaming);
}

} // namespace

void resampleLinearInside(const Tile<Luma>& luma, const Tile<Chroma>& chroma)
{
    // Non-temporal stores need complete lines: luma and chroma are merged in `row` first.
    const StoreFence stores(streams(2 * std::ptrdiff_t{luma.size.width} * luma.size.height));
    Unaligned<Tzo16u> row[stripCapacity] = {};
    StripFilter<C1, Luma> lumaFilter(luma);
    StripFilter<C2, Chroma> chromaFilter(chroma);
    for (Tzo32s i = 0; lumaFilter.moveTo(i) && chromaFilter.moveTo(i); ++i)
        for (Tzo32s y = 0; y < luma.size.height; ++y) {
            std::byte* const destination = lumaFilter.destinationOf(y);
            std::byte* const to = stores.streaming ? reinterpret_cast<std::byte*>(row) : destination;
            lumaFilter.resizeRow(y, to, false);
            chromaFilter.resizeRow(y, to, false);
            if (stores.streaming)
                copyPixels<C1>(reinterpret_cast<Unaligned<Tzo16u>*>(destination), row,
                               lumaFilter.columnCount(), true);
        }
}

namespace {

// ---- The edge bands

template <class L> class BandFilter {
public:
    BandFilter(const Tile<Tzo8u>& tile, bool exactHalves)
        : tile(tile),
          columns(tile.taps.x.indices + tile.at.x),
          rows(tile.taps.y.indices + tile.at.y),
          exactHalves(exactHalves)
    {
    }

    // Rows above or below the source: all the same, interpolated horizontally.
    void writeRows(Tzo32s first, Tzo32s end) const
    {
        const auto* const weights = tile.taps.x.weights<Tzo16u>(tile.at.x);
        for (Tzo32s y = first; y < end; ++y) {
            auto* const to = tile.dst.row(y);
            if (y > first && !L::keepsAlpha) {
                std::memcpy(to, tile.dst.row(first), std::size_t(tile.size.width) * C);
                continue;
            }
            const Tzo32s row = tile.rows(rows[y]);
            for (std::ptrdiff_t x = 0; x < tile.size.width; ++x) {
                const auto* const a = pixel(columns[x], row);
                const auto* const b = pixel(columns[x] + 1, row);
                for (int c = 0; c < L::used; ++c) to[x * C + c] = between(a[c], b[c], weights[x]);
            }
        }
    }

    // Columns beside the source, in the rows from `top` to `bottom` - 1: all the same, interpolated
    // vertically.
    void writeColumns(Tzo32s first, Tzo32s end, Tzo32s top, Tzo32s bottom) const
    {
        const auto* const weights = tile.taps.y.weights<Tzo16u>(tile.at.y);
        for (Tzo32s y = top; first < end && y < bottom; ++y) {
            const auto* const a = pixel(columns[first], rows[y]);
            const auto* const b = pixel(columns[first], rows[y] + 1);
            for (std::ptrdiff_t x = first; x < end; ++x)
                for (int c = 0; c < L::used; ++c)
                    tile.dst.row(y)[x * C + c] = between(a[c], b[c], weights[y]);
        }
    }

private:
    static constexpr int C = L::channels;

    auto pixel(Tzo32s x, Tzo32s y) const { return tile.src.row(y) + std::ptrdiff_t{tile.columns(x)} * C; }
    Tzo8u between(Tzo32s a, Tzo32s b, Tzo32s weight) const
    {
        const Tzo32s sum = a * (fixedOne - weight) + b * weight, oddOne = exactHalves ? 0 : sum >> 14 & 1;
        return static_cast<Tzo8u>((sum + fixedOne / 2 + oddOne) >> 14);
    }

    const Tile<Tzo8u>& tile;
    const Unaligned<Tzo32s>* columns;
    const Unaligned<Tzo32s>* rows;
    bool exactHalves;
};

template <class L> void resampleBands(const Tile<Tzo8u>& tile, const EdgeBands& bands, bool exactHalves)
{
    const BandFilter<L> filter(tile, exactHalves);
    const Tzo32s width = tile.size.width, height = tile.size.height, bottom = height - bands.bottom;
    filter.writeRows(0, bands.top);
    filter.writeRows(bottom, height);
    filter.writeColumns(0, bands.left, bands.top, bottom);
    filter.writeColumns(width - bands.right, width, bands.top, bottom);
}

} // namespace

template <class L> void resampleLinear8u(const Tile<Tzo8u>& tile, bool exactHalves)
{
    const EdgeBands bands(tile);
    resampleBands<L>(tile, bands, exactHalves);
    const Tzo32s width = tile.size.width - bands.left - bands.right;
    const Tzo32s height = tile.size.height - bands.top - bands.bottom;
    if (width > 0 && height > 0)
        resampleInside<L>(tile.part(bands.left, bands.top, width, height, L::channels));
}
template void resampleLinear8u<C1>(const Tile<Tzo8u>&, bool);
template void resampleLinear8u<C3>(const Tile<Tzo8u>&, bool);
template void resampleLinear8u<C4>(const Tile<Tzo8u>&, bool);
template void resampleLinear8u<AC4>(const Tile<Tzo8u>&, bool);

} // namespace tzo::resize

// Between the pixels a and b, with the weight q of b, in steps of 1/16384. Inside the image: first across, rounded to
// 1/64, then down, rounded to whole numbers. Beside edges that are repeated there is nothing to weigh in one of the two
// directions: there the result is rounded once.
#include "resize/linear8u.h"

#include "frame/lanes.h"

namespace tzo::resize {

namespace {

// ---- Inside

constexpr int fetched = 4;      // values that one load brings
constexpr int atOnce = 8;       // values that are computed together
constexpr int stripRoom = 2048; // values of a strip

// Where `fetched` values find their two source values: within 16 bytes at `offset`.
struct Fetch {
    Tzo32s offset;
    Tzo8u from[2 * fetched];
};

struct Strip {
    Tzo32s values;
    Fetch fetches[stripRoom / fetched];
    Tzo16s weights[stripRoom];
    alignas(32) Tzo16s rows[2][stripRoom] = {}; // filtered, source row r in rows[r & 1]
    Tzo32s held[2];                             // which rows these are
};

TZO_INLINE __m128i fetch(const std::byte* row, const Fetch& fetch)
{
    const __m128i bytes = _mm_loadu_si128(reinterpret_cast<const __m128i*>(row + fetch.offset));
    return _mm_shuffle_epi8(bytes, _mm_loadl_epi64(reinterpret_cast<const __m128i*>(fetch.from)));
}

// 64 times the value between two source pixels, and 32 for the rounding that follows. All steps are exact:
// mulhrs(128 d, q) is (d q + 128) / 256, rounded down.
TZO_KERNEL void filterAcross(Tzo16s* to, const std::byte* row, const Strip& strip)
{
    const __m128i first = _mm_set1_epi16(64), difference = _mm_set1_epi16(0x01FF), half = _mm_set1_epi16(32);
    for (int i = 0; i < strip.values; i += atOnce) {
        const Fetch* const from = strip.fetches + i / fetched;
        const __m128i pairs = _mm_unpacklo_epi64(fetch(row, from[0]), fetch(row, from[1]));
        const __m128i change = _mm_slli_epi16(_mm_maddubs_epi16(pairs, difference), 7);
        const __m128i weights = _mm_loadu_si128(reinterpret_cast<const __m128i*>(strip.weights + i));
        const __m128i sum = _mm_add_epi16(_mm_maddubs_epi16(pairs, first), _mm_mulhrs_epi16(change, weights));
        _mm_store_si128(reinterpret_cast<__m128i*>(to + i), _mm_add_epi16(sum, half));
    }
}

TZO_KERNEL void filterDown(std::byte* to, Tzo32s values, const Tzo16s* upper, const Tzo16s* lower,
                           Tzo32s weight)
{
    constexpr int N = 32;
    using V = Lanes<Tzo16s, N>;
    if (weight == fixedOne) { // twice as much would not fit into 16 bits
        upper = lower;
        weight = 0;
    }
    const V twice = static_cast<Tzo16s>(2 * weight);
    for (Tzo32s i = 0; i < values; i += N) {
        const V a = V::load(upper + i), change = V::load(lower + i) - a;
        const V sum = V::make([&](auto r) {
            const auto part = TZO_MM(mulhi_epi16)((IntegerRegister)(change.r[r] + change.r[r]),
                                                  (IntegerRegister)twice.r[r]);
            return (a.r[r] + (Register<Tzo16s>)part) >> 6;
        });
        if (i + N <= values)
            saturate<Tzo8u>(sum).store(to + i);
        else {
            Tzo8u last[N];
            saturate<Tzo8u>(sum).store(last);
            std::memcpy(to + i, last, values - i);
        }
    }
}

template <int C> void resampleInside(const Tile<Tzo8u>& tile)
{
    const auto* const columns = tile.plan.indices(tile.plan.x) + tile.at.x;
    const auto* const rows = tile.plan.indices(tile.plan.y) + tile.at.y;
    const auto* const across = tile.plan.table<Tzo16u>(tile.plan.x.weights) + tile.at.x;
    const auto* const down = tile.plan.table<Tzo16u>(tile.plan.y.weights) + tile.at.y;

    Strip strip;
    alignas(16) std::byte pairs[2 * stripRoom + 16];
    constexpr Tzo32s widest = stripRoom / C / atOnce * atOnce;
    for (Tzo32s at = 0; at < tile.size.width; at += widest) {
        const Tzo32s width = std::min(widest, tile.size.width - at);
        const auto* const pixels = columns + at;
        const std::ptrdiff_t start = std::ptrdiff_t{pixels[0]} * C;
        const Tzo32s bytes = (pixels[width - 1] + 2 - pixels[0]) * C;
        // One load cannot reach pixels that lie far apart, and must not reach beyond a short row: there, the pairs are
        // copied side by side first.
        const bool copies = tile.plan.x.ratio() > 2 || bytes < 16;
        strip.values = width * C;
        strip.held[0] = strip.held[1] = INT_MIN;
        for (Tzo32s i = 0; i < stripRoom && i < strip.values + atOnce; i += fetched) {
            const auto offset = [&](Tzo32s value) {
                const Tzo32s x = std::min(value, strip.values - 1) / C;
                return (copies ? 2 * x : pixels[x] - pixels[0]) * C;
            };
            Fetch& fetch = strip.fetches[i / fetched];
            fetch.offset = copies ? offset(i) : std::min(offset(i), bytes - 16);
            for (Tzo32s j = 0; j < fetched; ++j) {
                const Tzo32s value = std::min(i + j, strip.values - 1),
                             first = offset(value) + value % C - fetch.offset;
                fetch.from[2 * j] = static_cast<Tzo8u>(first);
                fetch.from[2 * j + 1] = static_cast<Tzo8u>(first + C);
                strip.weights[i + j] = static_cast<Tzo16s>(across[at + value / C]);
            }
        }
        for (Tzo32s j = 0; j < tile.size.height; ++j) {
            for (const Tzo32s row : {+rows[j], rows[j] + 1}) {
                if (strip.held[row & 1] == row) continue;
                strip.held[row & 1] = row;
                const std::byte* from = tile.src.bytes(row) + start;
                if (copies) {
                    for (Tzo32s x = 0; x < width; ++x)
                        std::memcpy(pairs + 2 * C * x, from + (pixels[x] - pixels[0]) * C, 2 * C);
                    from = pairs;
                }
                filterAcross(strip.rows[row & 1], from, strip);
            }
            filterDown(tile.dst.bytes(j) + std::ptrdiff_t{at} * C, strip.values, strip.rows[rows[j] & 1],
                       strip.rows[(rows[j] + 1) & 1], down[j]);
        }
    }
}

// ---- Beside the edges

Tzo8u between(Tzo32s a, Tzo32s b, Tzo32s weight)
{
    const Tzo32s sum = a * (fixedOne - weight) + b * weight;
    return static_cast<Tzo8u>((sum + fixedOne / 2 + (sum >> 14 & 1)) >> 14);
}

template <int C> void resampleBands(const Tile<Tzo8u>& tile, const Bands& bands)
{
    const auto* const columns = tile.plan.indices(tile.plan.x) + tile.at.x;
    const auto* const rows = tile.plan.indices(tile.plan.y) + tile.at.y;
    const auto* const across = tile.plan.table<Tzo16u>(tile.plan.x.weights) + tile.at.x;
    const auto* const down = tile.plan.table<Tzo16u>(tile.plan.y.weights) + tile.at.y;
    const auto at = [&](Tzo32s x, Tzo32s y) { return tile.src.row(y) + std::ptrdiff_t{tile.columns(x)} * C; };

    const auto wholeRows = [&](Tzo32s first, Tzo32s end) { // they are all the same
        for (Tzo32s y = first; y < end; ++y) {
            auto* const to = tile.dst.row(y);
            if (y > first) {
                std::memcpy(to, tile.dst.row(first), std::size_t(tile.size.width) * C);
                continue;
            }
            for (Tzo32s x = 0; x < tile.size.width; ++x) {
                const auto *const a = at(columns[x], tile.rows(rows[y])), *const b = at(columns[x] + 1,
                                                                                        tile.rows(rows[y]));
                for (int c = 0; c < C; ++c) to[x * C + c] = between(a[c], b[c], across[x]);
            }
        }
    };
    const auto sides = [&](Tzo32s first, Tzo32s end) {
        for (Tzo32s y = bands.top; first < end && y < tile.size.height - bands.bottom; ++y) {
            const auto *const a = at(columns[first], rows[y]), *const b = at(columns[first], rows[y] + 1);
            for (Tzo32s x = first; x < end; ++x)
                for (int c = 0; c < C; ++c) tile.dst.row(y)[x * C + c] = between(a[c], b[c], down[y]);
        }
    };
    wholeRows(0, bands.top);
    wholeRows(tile.size.height - bands.bottom, tile.size.height);
    sides(0, bands.left);
    sides(tile.size.width - bands.right, tile.size.width);
}

} // namespace

template <class L> void resampleLinear8u(const Tile<Tzo8u>& tile)
{
    const Bands bands(tile);
    resampleBands<L::stride>(tile, bands);
    const Tzo32s width = tile.size.width - bands.left - bands.right;
    const Tzo32s height = tile.size.height - bands.top - bands.bottom;
    if (width > 0 && height > 0)
        resampleInside<L::stride>(tile.part(bands.left, bands.top, width, height, L::stride));
}
template void resampleLinear8u<C1>(const Tile<Tzo8u>&);
template void resampleLinear8u<C3>(const Tile<Tzo8u>&);
template void resampleLinear8u<C4>(const Tile<Tzo8u>&);

} // namespace tzo::resize

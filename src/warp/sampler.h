// The engine of all warps and of remap: source pixels, interpolated where a map says.
//
//     sample<Tzo8u, 3, Linear<...>>(images, {x, y, count}, map); // a run of pixels of a destination row
//
// Work goes by batches that stay in the fastest cache. The map finds the source points of a batch. The pixels around
// each point, its window, are copied apart: one array for each place in the window, in which pixels follow one another
// as in the destination. The formula of a method then runs over these arrays in lanes. So formulas know neither layouts
// nor images, and layouts differ in how many values move as one.
//
// Points may be anything: no window leaves the source image.
#pragma once

#include "frame/border.h"
#include "frame/image.h"
#include "frame/lanes.h"
#include "warp/quad.h"

#include <bit>

namespace tzo::warp {

// What all runs of a call have in common.
struct Images {
    Image<const std::byte> src[4]; // pixel (0, 0) of each plane
    Image<std::byte> dst[4];
    int planes;
    bool keepsAlpha;
    Tzo32s lastX, lastY; // the last column and row of the source
    Box bounds;          // where linear cells stay, and points too
    bool skips;          // the points beyond: their pixels stay as they are
    // Windows that may leave the source read these pixels. Beyond, the last ones are repeated, or all are this one.
    Box reach;
    const std::byte* outside;
};

// Destination pixels side by side.
struct Run {
    Tzo32s x, y, count;
};

// Pixels are placed 16 at a time, so batches hold a multiple of that.
inline constexpr int batchValues = 256, placedAtOnce = 16;

// Source points for pixels of a run: for all of them, or for those that `at` counts from its start.
struct Points {
    alignas(64) double x[batchValues], y[batchValues];
    Tzo32s at[batchValues];
    int count;
    bool isWhole;

    // Keeps the points that `wanted` accepts. The others go elsewhere, if there is a place for them.
    template <class F> void keep(F wanted, Points* others = nullptr)
    {
        int kept = 0;
        for (int i = 0; i < count; ++i) kept += wanted(x[i], y[i]);
        if (others) others->count = 0, others->isWhole = false;
        if (kept == count) return;
        kept = 0;
        for (int i = 0; i < count; ++i) {
            const Tzo32s place = isWhole ? i : at[i];
            const auto move = [&](Points& to, int& end) {
                to.x[end] = x[i], to.y[end] = y[i], to.at[end] = place;
                ++end;
            };
            if (wanted(x[i], y[i]))
                move(*this, kept);
            else if (others)
                move(*others, others->count);
        }
        count = kept;
        isWhole = false;
    }
};

// Finds the points of a run, no longer than a batch.
struct Map {
    void (*points)(const void* map, Run run, Points& to);
    const void* map;
    bool isAffine;
    double error = 0; // how far points may be beside a bound that they should be on

    void operator()(Run run, Points& to) const { points(map, run, to); }
};

// A map that is a formula: lanes of destination columns and a row to lanes of source points.
template <class F> Map mapOf(const F& formula)
{
    constexpr auto points = [](const void* map, Run run, Points& to) TZO_KERNEL {
        using Columns = Lanes<Tzo64f, 8>;
        static constexpr double first[] = {0, 1, 2, 3, 4, 5, 6, 7};
        const F formula = *static_cast<const F*>(map);
        const auto at = formula.row(run.y);
        for (int i = 0; i < run.count; i += Columns::count) {
            const auto [x, y] = at(Columns::load(first) + Columns(static_cast<double>(run.x) + i));
            x.store(to.x + i);
            y.store(to.y + i);
        }
    };
    return {points, &formula, F::isAffineMap, 1e-8};
}

// What pixels of a type are computed in. The maps that callers give hold the same.
template <class T> using ValueOf = std::conditional_t<std::is_same_v<T, Tzo64f>, Tzo64f, Tzo32f>;

// As many values as fill a register.
template <class V> using One = Lanes<V, sizeof(Register<V>) / sizeof(V)>;

namespace detail {

template <int bytes> TZO_INLINE __m128i loadFew(const void* from)
{
    if constexpr (bytes == 16)
        return _mm_loadu_si128(static_cast<const __m128i*>(from));
    else if constexpr (bytes == 8)
        return _mm_loadu_si64(from);
    else
        return _mm_loadu_si32(from);
}
template <class T> TZO_INLINE __m128i fourInts(const T* from)
{
    const __m128i few = loadFew<4 * sizeof(T)>(from);
    if constexpr (std::is_same_v<T, Tzo8u>)
        return _mm_cvtepu8_epi32(few);
    else if constexpr (std::is_same_v<T, Tzo16u>)
        return _mm_cvtepu16_epi32(few);
    else
        return _mm_cvtepi16_epi32(few);
}
template <class T> TZO_INLINE __m256i eightInts(const T* from)
{
#ifdef __AVX2__
    const __m128i few = loadFew<8 * sizeof(T)>(from);
    if constexpr (std::is_same_v<T, Tzo8u>)
        return _mm256_cvtepu8_epi32(few);
    else if constexpr (std::is_same_v<T, Tzo16u>)
        return _mm256_cvtepu16_epi32(few);
    else
        return _mm256_cvtepi16_epi32(few);
#else
    return _mm256_set_m128i(fourInts(from + 4), fourInts(from));
#endif
}

} // namespace detail

// A register of values from others that are no wider.
template <class V, class T> TZO_INLINE One<V> read(const T* from)
{
    return One<V>::make([&](auto) {
        if constexpr (std::is_same_v<V, T>)
            return One<V>::load(from).r[0];
        else if constexpr (std::is_same_v<V, Tzo64f> && std::is_same_v<T, Tzo32f>)
            return _mm256_cvtps_pd(_mm_loadu_ps(from));
        else if constexpr (std::is_same_v<V, Tzo64f>)
            return _mm256_cvtepi32_pd(detail::fourInts(from));
        else if constexpr (std::is_same_v<V, Tzo32f>)
            return _mm256_cvtepi32_ps(detail::eightInts(from));
        else if constexpr (std::is_same_v<V, Tzo16s>)
            return (Register<V>)TZO_MM(cvtepu8_epi16)(detail::loadFew<One<V>::count>(from));
        else
            return (Register<V>)TZO_MM(cvtepu8_epi32)(detail::loadFew<One<V>::count>(from));
    });
}

// Where points lie along an axis: the column or row with which the window around each begins, and what a formula wants
// to know of the point's place in it, in `n` numbers.
template <class V, int n> struct Places {
    using Value = V;
    static constexpr int parts = n;
    bool isVertical = false;
    alignas(64) Tzo32s first[batchValues];
    alignas(64) V part[n ? n : 1][batchValues];
};

// The pixels of a window lie in arrays of their own. Where a row of it is a short word, it stays together.
template <class T, int channels, int taps>
inline constexpr bool hasShortRows = channels == 1 && taps > 1 && taps * sizeof(T) <= sizeof(Tzo32s);

// The values of a batch, as a formula sees them: a register of those at (column, row) of their windows, from value i on.
template <class V, class T, int taps, bool shortRows> struct Window {
    const T (*values)[batchValues];
    int i;

    TZO_INLINE One<V> operator()(int column, int row) const
    {
        if constexpr (!shortRows)
            return read<V>(values[row * taps + column] + i);
        else {
            using Word = std::conditional_t<taps * sizeof(T) == 2, Tzo16u, Tzo32s>;
            using Int = std::conditional_t<std::is_integral_v<V>, V, Tzo32s>;
            const auto* const words = reinterpret_cast<const Word*>(values[row * taps]) + i;
            constexpr int bits = 8 * sizeof(T), all = 8 * sizeof(Int);
            Lanes<Int, One<V>::count> x;
            if constexpr (sizeof(Word) == sizeof(Int))
                x = Lanes<Int, One<V>::count>::load(words);
            else
                x = fromBytes16<Lanes<Int, One<V>::count>>(
                    [&](auto k) { return detail::fourInts(words + 4 * k); });
            if constexpr (std::is_signed_v<T>)
                return convert<V>(x << (all - bits * (column + 1)) >> (all - bits));
            else
                return convert<V>((x >> (bits * column)) & ((1 << bits) - 1));
        }
    }
};
template <class V> struct Within {
    const V (*parts)[batchValues];
    int i;

    TZO_INLINE One<V> operator()(int part = 0) const { return One<V>::load(parts[part] + i); }
};

namespace detail {

// The pixels of a window, each to its own array. All but those of the last column may drag the start of their
// neighbour along: it is overwritten at once.
template <int bytes, int columns, int... place>
TZO_INLINE void copyWindow(std::byte* to, std::ptrdiff_t apart, const std::byte* from, std::ptrdiff_t step,
                           std::integer_sequence<int, place...>)
{
    constexpr int wide = std::bit_ceil(unsigned{bytes});
    (std::memcpy(to + place * apart, from + place / columns * step + place % columns * bytes,
                 place % columns + 1 < columns ? wide : bytes),
     ...);
}
template <int bytes, int taps, bool shortRows>
TZO_KERNEL void copyWindows(std::byte* to, std::ptrdiff_t apart, const Images& images, int plane,
                            const Tzo32s* columns, const Tzo32s* rows, int count)
{
    constexpr int width = shortRows ? 1 : taps, partBytes = shortRows ? taps * bytes : bytes;
    const auto src = images.src[plane];
    for (int i = 0; i < count; ++i)
        copyWindow<partBytes, width>(to + std::ptrdiff_t{i} * partBytes, shortRows ? taps * apart : apart,
                                     src.bytes(rows[i]) + std::ptrdiff_t{columns[i]} * bytes, src.step,
                                     std::make_integer_sequence<int, width * taps>{});
}
// Windows that may leave the source, which repeats its last pixels there, or has the same pixel all around.
template <int bytes, int taps>
void copyRepeating(std::byte* to, std::ptrdiff_t apart, const Images& images, int plane,
                   const Tzo32s* columns, const Tzo32s* rows, int count)
{
    const Box reach = images.reach;
    for (int i = 0; i < count; ++i, to += bytes) {
        std::ptrdiff_t x[taps];
        for (int k = 0; k < taps; ++k)
            x[k] = std::ptrdiff_t{std::clamp(columns[i] + k, reach.left, reach.right)} * bytes;
        for (int k = 0; k < taps; ++k) {
            const Tzo32s row = rows[i] + k;
            const auto* const from = images.src[plane].bytes(std::clamp(row, reach.top, reach.bottom));
            for (int c = 0; c < taps; ++c) std::memcpy(to + (k * taps + c) * apart, from + x[c], bytes);
        }
        if (!images.outside) continue;
        for (int place = 0; place < taps * taps; ++place) {
            const Tzo32s row = rows[i] + place / taps, column = columns[i] + place % taps;
            if (row < reach.top || row > reach.bottom || column < reach.left || column > reach.right)
                std::memcpy(to + place * apart, images.outside, bytes);
        }
    }
}

// One number for each pixel to one for each of its values, and for as many more as the last register has room for.
template <int channels, class V> TZO_KERNEL void spread(V* to, const V* from, int count)
{
    for (const V* const end = to + (count * channels + 15) / 16 * 16; to < end; ++from, to += channels) {
        const V four[] = {*from, *from, *from, *from};
        std::memcpy(to, four, sizeof(four)); // three channels overwrite the fourth
    }
}

template <class M>
TZO_KERNEL void place(M method, const double* points, int count, Tzo32s last, typename M::Places& to)
{
    for (int i = 0; i < count; i += placedAtOnce)
        method.place(convert<typename M::Point>(Lanes<Tzo64f, placedAtOnce>::load(points + i)), last, to, i);
}

// To whole numbers, halves up; what is not a number becomes 0.
template <class V, int N> TZO_INLINE Lanes<V, N> roundHalfUp(Lanes<V, N> x)
{
    return floor(select(x == x, x, Lanes<V, N>(0)) + V{0.5});
}

template <class T, class M, bool planar, bool shortRows>
TZO_KERNEL void interpolate(M method, const T (*window)[batchValues], const typename M::Places& x,
                            const typename M::Places& y, int count, T* to)
{
    using V = typename M::Places::Value;
    alignas(64) V results[batchValues];
    for (int i = 0; i < count; i += One<V>::count) {
        const Window<V, T, M::taps, shortRows> values{window, i};
        method.template value<planar>(values, Within<V>{x.part, i}, Within<V>{y.part, i}).store(results + i);
    }
    constexpr int N = 32 / sizeof(T);
    for (int i = 0; i < count; i += N) {
        const auto result = Lanes<V, N>::load(results + i);
        if constexpr (std::is_same_v<V, T>)
            result.store(to + i);
        else if constexpr (std::is_integral_v<V>)
            saturate<T>(result).store(to + i);
        else if constexpr (std::is_floating_point_v<T>) // nothing below the smallest normal number
            convert<T>(select(abs(result) < V{std::numeric_limits<T>::min()}, Lanes<V, N>(0), result))
                .store(to + i);
        else
            round<T>(M::halvesUp ? roundHalfUp(result) : result).store(to + i);
    }
}

template <class T, int channels, class M>
void sampleBatch(const M& method, const Images& images, Run run, const Points& points)
{
    using Places = typename M::Places;
    constexpr int taps = M::taps, bytes = channels * sizeof(T);
    constexpr bool shortRows = !M::repeatsEdges && hasShortRows<T, channels, taps>;
    Places x, y, valuesX, valuesY;
    y.isVertical = true;
    alignas(64) T window[taps * taps][batchValues], results[batchValues];

    const bool isLinear = taps == 2;
    place(method, points.x, points.count, isLinear ? images.bounds.right : images.lastX, x);
    place(method, points.y, points.count, isLinear ? images.bounds.bottom : images.lastY, y);
    if constexpr (channels > 1)
        for (int i = 0; i < Places::parts; ++i) {
            spread<channels>(valuesX.part[i], x.part[i], points.count);
            spread<channels>(valuesY.part[i], y.part[i], points.count);
        }
    for (int plane = 0; plane < images.planes; ++plane) {
        const auto copy = M::repeatsEdges ? copyRepeating<bytes, taps> : copyWindows<bytes, taps, shortRows>;
        copy(reinterpret_cast<std::byte*>(window), sizeof(window[0]), images, plane, x.first, y.first,
             points.count);
        if constexpr (taps > 1)
            interpolate<T, M, channels == 1, shortRows>(method, window, channels > 1 ? valuesX : x,
                                                        channels > 1 ? valuesY : y, points.count * channels,
                                                        results);
        const auto* const from = reinterpret_cast<const Cell<T>*>(taps > 1 ? results : window[0]);
        auto* const to =
            reinterpret_cast<Cell<T>*>(images.dst[plane].bytes(run.y) + std::ptrdiff_t{run.x} * bytes);
        const auto write = [&](auto layout) {
            if (points.isWhole) return copyPixels<decltype(layout)>(to, from, points.count);
            for (int i = 0; i < points.count; ++i)
                copyInOrder<decltype(layout)>(to + points.at[i] * channels, from + i * channels, 1);
        };
        if (channels == 4 && images.keepsAlpha)
            write(AC4{});
        else
            write(Layout<channels>{});
    }
}

} // namespace detail

// Pixels of one, three or four values of type T, interpolated by a method that may have parameters.
template <class T, int channels, class M>
void sampleBy(const M& method, const Images& images, Run run, const Map& map)
{
    using P = typename M::Point;
    constexpr int most = batchValues / channels / placedAtOnce * placedAtOnce;
    Points points;
    for (; run.count > 0; run.x += most, run.count -= most) {
        points.count = std::min(run.count, most);
        points.isWhole = true;
        map({run.x, run.y, points.count}, points);
        if (images.skips)
            points.keep([left = P(images.bounds.left - map.error), top = P(images.bounds.top - map.error),
                         right = P(images.bounds.right + map.error),
                         bottom = P(images.bounds.bottom + map.error)](double x, double y) {
                const P column = static_cast<P>(x), row = static_cast<P>(y);
                if constexpr (M::takesNaN)
                    return !((column < left) | (column > right) | (row < top) | (row > bottom));
                else
                    return (left <= column) & (column <= right) & (top <= row) & (row <= bottom);
            });
        if constexpr (requires { typename M::Edge; }) {
            Points atEdges;
            points.keep([&](double x,
                            double y) { return M::isInner(x, images.lastX) && M::isInner(y, images.lastY); },
                        &atEdges);
            detail::sampleBatch<T, channels>(typename M::Edge{}, images, run, atEdges);
        }
        detail::sampleBatch<T, channels>(method, images, run, points);
    }
}
template <class T, int channels, class M> void sample(const Images& images, Run run, const Map& map)
{
    sampleBy<T, channels>(M{}, images, run, map);
}
using Sample = void (*)(const Images& images, Run run, const Map& map);

} // namespace tzo::warp

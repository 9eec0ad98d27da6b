// tzoiDCT8x8: cosine transforms of single 8 x 8 blocks. Coders of pictures rely on every bit of the integer
// forms: each step in fixed point, its rounding and its saturation belong to the result.
#include "tzoi/dct8x8.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/simd/lanes.h"

#include <array>
#include <cstring>

namespace tzo {
namespace {

// ---- Fixed point: columns ---------------------------------------------------------------------------------

// Eight 16-bit values. Sums saturate.
struct Row {
    __m128i v;

    friend TZO_INLINE Row operator+(Row a, Row b) { return {_mm_adds_epi16(a.v, b.v)}; }
    friend TZO_INLINE Row operator-(Row a, Row b) { return {_mm_subs_epi16(a.v, b.v)}; }
    friend TZO_INLINE Row operator<<(Row a, int count) { return {_mm_slli_epi16(a.v, count)}; }
    friend TZO_INLINE Row operator>>(Row a, int count) { return {_mm_srai_epi16(a.v, count)}; }
    friend TZO_INLINE Row operator|(Row a, Tzo16s bits) { return {a.v | _mm_set1_epi16(bits)}; }
};
struct Block {
    Row r[8];

    // Row i comes from f(i); i is a constant.
    template <class F> static TZO_INLINE Block make(F f)
    {
        return [&]<int... i>(std::integer_sequence<int, i...>) __attribute__((always_inline)) {
            return Block{{f(std::integral_constant<int, i>{})...}};
        }(std::make_integer_sequence<int, 8>{});
    }
};

// x * factor / 2^16, rounded down.
TZO_INLINE Row scale(Row x, Tzo16s factor) { return {_mm_mulhi_epi16(x.v, _mm_set1_epi16(factor))}; }

// Tangents of k pi / 16, and the cosine of pi / 4. A factor above one half does not fit: 1 less is stored.
TZO_INLINE Row timesTan1(Row x) { return scale(x, 13036); }
TZO_INLINE Row timesTan2(Row x) { return scale(x, 27146); }
TZO_INLINE Row timesTan3(Row x) { return scale(x, -21746) + x; }
TZO_INLINE Row timesCos4(Row x) { return scale(x, -19195) + x; }
TZO_INLINE Row timesHalfCos4(Row x) { return scale(x, 23170); }

// The transform of each column times 8. Row u keeps a factor of its own, which the pass over rows takes out.
TZO_INLINE Block forwardColumns(const Block& x)
{
    const auto sum = [&](int k) { return x.r[k] + x.r[7 - k]; };
    const auto difference = [&](int k) { return x.r[k] - x.r[7 - k]; };

    const Row s0 = sum(0) << 3, s1 = sum(1) << 3, s2 = sum(2) << 3, s3 = sum(3) << 3;
    const Row a0 = s0 + s3, a1 = s1 + s2, a2 = s1 - s2, a3 = s0 - s3;

    const Row d0 = difference(0) << 3, d3 = difference(3) << 3;
    const Row d1 = difference(1) << 4, d2 = difference(2) << 4; // meets half of the cosine
    const Row m0 = timesHalfCos4(d1 + d2) | 1, m1 = timesHalfCos4(d1 - d2);
    const Row b0 = d0 + m0, b1 = d0 - m0, c0 = d3 + m1, c1 = d3 - m1;

    return {{
        a0 + a1,
        (b0 + timesTan1(c0)) | 1,
        (a3 + timesTan2(a2)) | 1,
        b1 - timesTan3(c1),
        a0 - a1,
        timesTan3(b1) + c1,
        (timesTan2(a3) - a2) | 1,
        timesTan1(b0) - c0,
    }};
}

// What the odd rows of a column add to samples 0 to 3, and take from their mirror images.
struct OddRows {
    Row first, fourth, p, q;

    TZO_INLINE explicit OddRows(const Block& x)
    {
        const Row a = timesTan3(x.r[5]) + x.r[3], b = x.r[5] - timesTan3(x.r[3]);
        const Row c = x.r[1] + timesTan1(x.r[7]), d = timesTan1(x.r[1]) - x.r[7];
        first = c + a, p = c - a;
        fourth = d + b, q = d - b;
    }
    TZO_INLINE Row second() const { return timesCos4(p + q); }
    TZO_INLINE Row third() const { return timesCos4(p - q); }
};

TZO_INLINE Block inverseColumns(const Block& x, int shift)
{
    const OddRows odd(x);
    const Row o1 = odd.second(), o2 = odd.third();
    const Row sum = x.r[0] + x.r[4], difference = x.r[0] - x.r[4];
    const Row a = x.r[2] + timesTan2(x.r[6]), b = timesTan2(x.r[2]) - x.r[6];
    const Row e0 = sum + a, e1 = difference + b, e2 = difference - b, e3 = sum - a;
    return {{
        (e0 + odd.first) >> shift,
        (e1 + o1) >> shift,
        (e2 + o2) >> shift,
        (e3 + odd.fourth) >> shift,
        (e3 - odd.fourth) >> shift,
        (e2 - o2) >> shift,
        (e1 - o1) >> shift,
        (e0 - odd.first) >> shift,
    }};
}

// ---- Fixed point: rows ------------------------------------------------------------------------------------

// A row's own factor is A = cos(k pi / 16) with k = 4, 1, 2 or 3 for these groups of rows.
constexpr int groupOf[] = {0, 1, 2, 3, 0, 3, 2, 1};

// A * cos(k pi / 16) * 2^15 for k = 1 to 7.
constexpr Tzo16s cosines[4][8] = {
    {0, 22725, 21407, 19266, 16384, 12873, 8867, 4520},
    {0, 31521, 29692, 26722, 22725, 17855, 12299, 6270},
    {0, 29692, 27969, 25172, 21407, 16819, 11585, 5906},
    {0, 26722, 25172, 22654, 19266, 15137, 10426, 5315},
};

// The share that frequency v has in sample n.
constexpr int share(int group, int n, int v)
{
    if (v == 0) return cosines[group][4];
    const int angle = (2 * n + 1) * v % 32, k = angle > 16 ? 32 - angle : angle;
    return k < 8 ? cosines[group][k] : -cosines[group][16 - k];
}

// The same for the mean of two samples: 0 and 1, or 2 and 3. The other half of the row mirrors them.
constexpr Tzo16s sharesOfTwo[4][2][8] = {
    {{16384, 20995, 15137, 7373, 0, -4926, -6270, -4176},
     {16384, 8697, -15137, -17799, 0, 11893, 6270, -1730}},
    {{22725, 29121, 20995, 10226, 0, -6833, -8697, -5793},
     {22725, 12063, -20995, -24688, 0, 16496, 8697, -2399}},
    {{21407, 27432, 19777, 9633, 0, -6436, -8192, -5457},
     {21407, 11363, -19777, -23256, 0, 15539, 8192, -2260}},
    {{19266, 24688, 17799, 8669, 0, -5793, -7373, -4911},
     {19266, 10226, -17799, -20929, 0, 13985, 7373, -2034}},
};
constexpr int shareOfTwo(int group, int n, int v)
{
    if (n > 3) return 0;
    const int share = sharesOfTwo[group][n < 2 ? n : 3 - n][v];
    return n > 1 && v % 2 ? -share : share;
}

// The same for the mean of samples 0 to 3. Rows of group 2 have no share in it.
constexpr Tzo16s sharesOfFour[4][8] = {
    {16384, 14846, 0, -5213, 0, 3483, 0, -2953},
    {22725, 20592, 0, -7231, 0, 4832, 0, -4096},
    {},
    {19266, 17457, 0, -6130, 0, 4096, 0, -3472},
};
constexpr int shareOfFour(int group, int n, int v)
{
    if (n > 1) return 0;
    return n == 1 && v % 2 ? -sharesOfFour[group][v] : sharesOfFour[group][v];
}

// Eight sums at a time, of products of pairs: values 0 and 1, 2 and 3 ... with as many weights for each sum.
// They wrap where they overflow.
using Sums = Lanes<Tzo32u, 8>;
struct alignas(32) Weights {
    Tzo16s pair[4][8][2];
};
using WeightsOfGroups = std::array<Weights, 4>;

template <class F> constexpr WeightsOfGroups weightsFrom(F weight)
{
    WeightsOfGroups all{};
    for (int group = 0; group < 4; ++group)
        for (int value = 0; value < 8; ++value)
            for (int sum = 0; sum < 8; ++sum)
                all[group].pair[value / 2][sum][value % 2] = static_cast<Tzo16s>(weight(group, sum, value));
    return all;
}
TZO_INLINE Sums sumOfProducts(Sums pairs, const Tzo16s (&weights)[8][2])
{
    const Sums w = Sums::load(weights);
    return Sums::make([&](auto i) {
        return (Register<Tzo32u>)TZO_MM(madd_epi16)((IntegerRegister)pairs.r[i], (IntegerRegister)w.r[i]);
    });
}
TZO_INLINE Row saturated(Sums sums, int shift)
{
    const auto x = reinterpret<Tzo32s>(sums) >> shift;
    return {_mm_packs_epi32(bytes16<0>(x), bytes16<1>(x))};
}

// Even frequencies are sums of mirrored samples, odd ones differences.
constexpr WeightsOfGroups forwardWeights =
    weightsFrom([](int group, int v, int n) { return n < 4 ? share(group, n, v) : 0; });

TZO_INLINE Row forwardRow(Row x, const Weights& weights)
{
    const __m128i backwards = _mm_set_epi8(1, 0, 3, 2, 5, 4, 7, 6, 9, 8, 11, 10, 13, 12, 15, 14);
    const Row mirrored{_mm_shuffle_epi8(x.v, backwards)};
    const __m128i pairs = _mm_unpacklo_epi32((x + mirrored).v, (x - mirrored).v);
    const auto repeated = [](__m128i twoPairs) { return fromBytes16<Sums>([&](auto) { return twoPairs; }); };
    const Sums outer = repeated(_mm_unpacklo_epi64(pairs, pairs));
    const Sums inner = repeated(_mm_unpackhi_epi64(pairs, pairs));
    const Sums half = 1 << 19;
    return saturated(sumOfProducts(outer, weights.pair[0]) + sumOfProducts(inner, weights.pair[1]) + half,
                     20);
}

// How an inverse transform treats its rows. What it adds to each of them is not just half of a unit: callers
// know the results that these numbers give.
struct RowPass {
    WeightsOfGroups weights;
    int shift;
    Tzo32u addend[8];
};
constexpr RowPass plainRows{weightsFrom(share), 11, {65536, 2901, 2260, 1704, 1024, 455, 512, 373}};
constexpr RowPass rowsOfWideRange{weightsFrom(share), 12, {65536, 5802, 4520, 3408, 2048, 910, 1024, 746}};
constexpr RowPass rowsToTwo{weightsFrom(shareOfFour), 12, {67072, 5802, 0, 3408, 0, 910, 0, 746}};
constexpr RowPass rowsToFour{weightsFrom(shareOfTwo), 12, {66560, 5802, 4520, 3408, 0, 910, 1024, 746}};

// Only the first `corner` rows and columns are read; the others count as zeros.
template <int corner> TZO_INLINE Block inverseRows(Image<const Tzo16s> x, const RowPass& pass)
{
    return Block::make([&](auto u) {
        Sums sums = pass.addend[u];
        const auto add = [&](int i) {
            Tzo32u pair;
            std::memcpy(&pair, x.row(u) + 2 * i, sizeof(pair));
            sums = sums + sumOfProducts(pair, pass.weights[groupOf[u]].pair[i]);
        };
        if constexpr (u < corner) {
            add(0);
            if constexpr (corner > 2) add(1);
            if constexpr (corner > 4) add(2), add(3);
        }
        return saturated(sums, pass.shift);
    });
}

// ---- Fixed point: blocks ----------------------------------------------------------------------------------

TZO_INLINE Row load(const Unaligned<Tzo16s>* from)
{
    return {_mm_loadu_si128(reinterpret_cast<const __m128i*>(from))};
}
TZO_INLINE Row load(const Unaligned<Tzo8u>* from)
{
    return {_mm_cvtepu8_epi16(_mm_loadl_epi64(reinterpret_cast<const __m128i*>(from)))};
}
TZO_INLINE void store(Row x, Unaligned<Tzo16s>* to) { _mm_storeu_si128(reinterpret_cast<__m128i*>(to), x.v); }
TZO_INLINE void store(Row x, Unaligned<Tzo8u>* to)
{
    _mm_storel_epi64(reinterpret_cast<__m128i*>(to), _mm_packus_epi16(x.v, x.v));
}
template <class T> TZO_INLINE void store(const Block& x, Image<T> to)
{
    for (int i = 0; i < 8; ++i) store(x.r[i], to.row(i));
}

// Sums of the shift of level wrap.
TZO_INLINE Row shifted(Row x, Tzo16s addend) { return {_mm_add_epi16(x.v, _mm_set1_epi16(addend))}; }

template <class S> TZO_KERNEL void forward(Image<const S> src, Image<Tzo16s> dst, Tzo16s addend = 0)
{
    const Block columns =
        forwardColumns(Block::make([&](auto i) { return shifted(load(src.row(i)), addend); }));
    store(Block::make([&](auto u) { return forwardRow(columns.r[u], forwardWeights[groupOf[u]]); }), dst);
}

template <class D> TZO_KERNEL void inverse(Image<const Tzo16s> src, Image<D> dst)
{
    store(inverseColumns(inverseRows<8>(src, plainRows), 6), dst);
}
TZO_KERNEL void inverse(Image<const Tzo16s> src, Image<Tzo8u> dst, Tzo16s addend, Tzo8u lower, Tzo8u upper)
{
    const Block x = inverseColumns(inverseRows<8>(src, plainRows), 6);
    const __m128i least = _mm_set1_epi16(lower), most = _mm_set1_epi16(upper);
    store(Block::make([&](auto i) {
              return Row{_mm_min_epi16(_mm_max_epi16(shifted(x.r[i], addend).v, least), most)};
          }),
          dst);
}
TZO_KERNEL void inverseOf2x2(Image<const Tzo16s> src, Image<Tzo16s> dst)
{
    store(inverseColumns(inverseRows<2>(src, plainRows), 6), dst);
}
TZO_KERNEL void inverseOf4x4(Image<const Tzo16s> src, Image<Tzo16s> dst)
{
    store(inverseColumns(inverseRows<4>(src, plainRows), 6), dst);
}
TZO_KERNEL void inverseA10(Image<const Tzo16s> src, Image<Tzo16s> dst)
{
    store(inverseColumns(inverseRows<8>(src, rowsOfWideRange), 5), dst);
}

TZO_KERNEL void inverseTo2x2(Image<const Tzo16s> src, Image<Tzo16s> dst)
{
    const Block x = inverseRows<8>(src, rowsToTwo);
    const OddRows odd(x);
    const Row middle = timesCos4(odd.p);
    const Row half = (odd.fourth + odd.first) + (middle + middle);
    const Row whole = (x.r[0] + x.r[0]) + (x.r[0] + x.r[0]);
    const __m128i rows = _mm_unpacklo_epi32(((whole + half) >> 7).v, ((whole - half) >> 7).v);
    _mm_storeu_si64(dst.pixels, rows);
}
TZO_KERNEL void inverseTo4x4(Image<const Tzo16s> src, Image<Tzo16s> dst)
{
    const Block x = inverseRows<8>(src, rowsToFour);
    const OddRows odd(x);
    const Row a = x.r[2] + timesTan2(x.r[6]), b = timesTan2(x.r[2]) - x.r[6];
    const Row twice = x.r[0] + x.r[0], outer = twice + (a + b), inner = twice - (a + b);
    const Row o0 = odd.first + odd.second(), o1 = odd.fourth + odd.third();
    const auto store = [&](int i, Row upper, Row lower) {
        const __m128i rows = _mm_unpacklo_epi64((upper >> 6).v, (lower >> 6).v);
        _mm_storeu_si128(reinterpret_cast<__m128i*>(dst.row(i)), rows);
    };
    store(0, outer + o0, inner + o1);
    store(1, inner - o1, outer - o0);
}

// ---- Floating point ---------------------------------------------------------------------------------------

using Floats = Lanes<Tzo32f, 64>; // one register for each row

TZO_INLINE Floats transposed(Floats x)
{
    const auto interleave = [](Floats x) { // quarters of rows 0 to 3, and of rows 4 to 7
        return Floats::make([&](auto i) {
            constexpr int first = i / 4 * 4 + i % 4 / 2;
            return i % 2 ? _mm256_unpackhi_ps(x.r[first], x.r[first + 2])
                         : _mm256_unpacklo_ps(x.r[first], x.r[first + 2]);
        });
    };
    return interleave(interleave(Floats::make([&](auto i) {
        constexpr int halves = i < 4 ? 0x20 : 0x31;
        return _mm256_permute2f128_ps(x.r[i % 4], x.r[i % 4 + 4], halves);
    })));
}

constexpr Tzo32f cos4 = 0.70710677F, tan1 = 0.19891237F, tan2 = 0.41421357F, tan3 = 0.66817862F;

// What the passes over columns and rows leave to do.
alignas(32) constexpr auto scales = [] {
    constexpr double factors[] = {1, 1.3870398453221475, 1.3065629648763766, 1.1758756024193588,
                                  1, 1.1758756024193588, 1.3065629648763766, 1.3870398453221475};
    std::array<Tzo32f, 64> all{};
    for (int i = 0; i < 64; ++i) all[i] = static_cast<Tzo32f>(factors[i / 8] * factors[i % 8] / 8);
    return all;
}();

TZO_INLINE Floats forwardColumns(Floats x)
{
    const auto s0 = x.r[0] + x.r[7], s1 = x.r[1] + x.r[6], s2 = x.r[2] + x.r[5], s3 = x.r[3] + x.r[4];
    const auto d0 = x.r[0] - x.r[7], d1 = x.r[1] - x.r[6], d2 = x.r[2] - x.r[5], d3 = x.r[3] - x.r[4];
    const auto a0 = s0 + s3, a1 = s1 + s2, a2 = s1 - s2, a3 = s0 - s3;
    const auto m0 = cos4 * (d1 + d2), m1 = cos4 * (d1 - d2);
    const auto b0 = d0 + m0, b1 = d0 - m0, c0 = d3 + m1, c1 = d3 - m1;
    const Register<Tzo32f> y[] = {a0 + a1, tan1 * c0 + b0, tan2 * a2 + a3, b1 - tan3 * c1,
                                  a0 - a1, tan3 * b1 + c1, tan2 * a3 - a2, tan1 * b0 - c0};
    return Floats::make([&](auto u) { return y[u]; });
}
TZO_INLINE Floats inverseColumns(Floats y)
{
    const auto a = tan3 * y.r[5] + y.r[3], b = y.r[5] - tan3 * y.r[3];
    const auto c = tan1 * y.r[7] + y.r[1], d = tan1 * y.r[1] - y.r[7];
    const auto p = c - a, q = d - b;
    const auto o0 = a + c, o1 = cos4 * (p + q), o2 = cos4 * (p - q), o3 = b + d;

    const auto sum = y.r[0] + y.r[4], difference = y.r[0] - y.r[4];
    const auto g0 = tan2 * y.r[6] + y.r[2], g1 = tan2 * y.r[2] - y.r[6];
    const auto e0 = sum + g0, e1 = difference + g1, e2 = difference - g1, e3 = sum - g0;
    const Register<Tzo32f> x[] = {e0 + o0, e1 + o1, e2 + o2, e3 + o3, e3 - o3, e2 - o2, e1 - o1, e0 - o0};
    return Floats::make([&](auto i) { return x[i]; });
}

TZO_KERNEL void forward(Image<const Tzo32f> src, Image<Tzo32f> dst)
{
    const Floats rows = transposed(forwardColumns(transposed(Floats::load(src.pixels))));
    (forwardColumns(rows) * Floats::load(scales.data())).store(dst.pixels);
}
TZO_KERNEL void inverse(Image<const Tzo32f> src, Image<Tzo32f> dst)
{
    const Floats scaled = Floats::load(src.pixels) * Floats::load(scales.data());
    inverseColumns(transposed(inverseColumns(transposed(scaled)))).store(dst.pixels);
}

// ---- Calls ------------------------------------------------------------------------------------------------

template <class T> Image<T> block(T* values) { return {values, 8 * sizeof(T)}; }

template <class S, class D, class F> TzoResultCode transform(Image<const S> src, Image<D> dst, F formula)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels), checkStep(src.step, dst.step)))
        return status;
    formula(src, dst);
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_BLOCK(name, T, formula)                                                                          \
    TzoResultCode TZO_CALL name(const T* src, T* dst)                                                        \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transform(tzo::block(src), tzo::block(dst),                                              \
                              [](auto from, auto to) { tzo::formula(from, to); });                           \
    }
#define TZO_BLOCK_I(name, T, formula)                                                                        \
    TzoResultCode TZO_CALL name(T* srcDst)                                                                   \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transform(tzo::block<const T>(srcDst), tzo::block(srcDst),                               \
                              [](auto from, auto to) { tzo::formula(from, to); });                           \
    }
#define TZO_BLOCK_FROM_ROWS(name, S)                                                                         \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, Tzo16s* dst)                                      \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transform(tzo::Image<const S>{src, srcStep}, tzo::block(dst),                            \
                              [](auto from, auto to) { tzo::forward(from, to); });                           \
    }
#define TZO_BLOCK_FROM_ROWS_LS(name, S)                                                                      \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, Tzo16s* dst, Tzo16s addend)                       \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transform(tzo::Image<const S>{src, srcStep}, tzo::block(dst),                            \
                              [=](auto from, auto to) { tzo::forward(from, to, addend); });                  \
    }
#define TZO_BLOCK_TO_ROWS(name, D)                                                                           \
    TzoResultCode TZO_CALL name(const Tzo16s* src, D* dst, int dstStep)                                      \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transform(tzo::block(src), tzo::Image<D>{dst, dstStep},                                  \
                              [](auto from, auto to) { tzo::inverse(from, to); });                           \
    }
#define TZO_BLOCK_TO_ROWS_LSClip(name, D)                                                                    \
    TzoResultCode TZO_CALL name(const Tzo16s* src, D* dst, int dstStep, Tzo16s addend, D lower, D upper)     \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transform(tzo::block(src), tzo::Image<D>{dst, dstStep},                                  \
                              [=](auto from, auto to) { tzo::inverse(from, to, addend, lower, upper); });    \
    }
#include "transform/dct8x8.inc"

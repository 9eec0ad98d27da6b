// tzoiDCT8x8: the DCT of single 8 x 8 blocks. Columns take scaled butterflies with tangent multipliers; rows
// are a matrix product in fixed point, and the same butterflies in floating point.
//
// Codecs rely on every bit of the integer forms: each step, its rounding and its saturation are a contract.
#include "tzoi/dct8x8.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/simd/interleave.h"
#include "frame/simd/unroll.h"

#include <array>
#include <cstring>

namespace tzo::transform {
namespace {

// ---- Fixed point: columns ---------------------------------------------------------------------------------

// Eight 16-bit values. Sums saturate.
struct Row16 {
    __m128i v;

    friend TZO_INLINE Row16 operator+(Row16 a, Row16 b) { return {_mm_adds_epi16(a.v, b.v)}; }
    friend TZO_INLINE Row16 operator-(Row16 a, Row16 b) { return {_mm_subs_epi16(a.v, b.v)}; }
    // Unlike the sums, a left shift wraps: 4096 << 3 comes out as -32768.
    friend TZO_INLINE Row16 operator<<(Row16 a, int count) { return {_mm_slli_epi16(a.v, count)}; }
    // The shift rounds down, so -1 >> 6 stays -1. Rounding to nearest needs an offset added
    // beforehand.
    friend TZO_INLINE Row16 operator>>(Row16 a, int count) { return {_mm_srai_epi16(a.v, count)}; }
    friend TZO_INLINE Row16 operator|(Row16 a, Tzo16s bits) { return {a.v | _mm_set1_epi16(bits)}; }
};
// The index is a sample or a frequency, depending on the pass. The kernels finish a whole block in
// registers before they store it, which is why source and destination may be the same memory.
struct Block16 {
    Row16 r[8];

    // Row i comes from f(i); i is a constant.
    template <class F> static TZO_INLINE Block16 make(F f)
    {
        // The indices arrive as constants, which lets inverseRows test them with if constexpr.
        return withIndices<8>([&](auto... i) __attribute__((always_inline)) { return Block16{{f(i)...}}; });
    }
};

// x * factor / 2^16, rounded down.
TZO_INLINE Row16 scale(Row16 x, Tzo16s factor) { return {_mm_mulhi_epi16(x.v, _mm_set1_epi16(factor))}; }

// Tangents of k pi / 16, and the cosine of pi / 4. A factor above one half does not fit: 1 less is stored.
TZO_INLINE Row16 timesTan1(Row16 x) { return scale(x, 13036); }
TZO_INLINE Row16 timesTan2(Row16 x) { return scale(x, 27146); }
// The tangent, 0.66818, would be 43790 / 2^16, too large for 16 signed bits. So 43790 - 65536 =
// -21746 is stored and x is added back: for x = 1000 the product is -332 and the result 668.
TZO_INLINE Row16 timesTan3(Row16 x) { return scale(x, -21746) + x; }
TZO_INLINE Row16 timesCos4(Row16 x) { return scale(x, -19195) + x; }
// Half of the cosine fits without adding x. The argument has to come in doubled to make up for it.
TZO_INLINE Row16 timesHalfCos4(Row16 x) { return scale(x, 23170); }

// The transform of each column times 8. Row v keeps a scale factor, which the row pass takes out.
TZO_INLINE Block16 forwardColumns(const Block16& x)
{
    // Sums of mirrored samples feed the even rows, differences the odd ones.
    const auto sum = [&](int k) { return x.r[k] + x.r[7 - k]; };
    const auto difference = [&](int k) { return x.r[k] - x.r[7 - k]; };

    // This gains three fraction bits. Samples up to 255 have room for them: a pair makes 510,
    // shifted 4080, and four pairs add up to 16320 in row 0.
    const Row16 s0 = sum(0) << 3, s1 = sum(1) << 3, s2 = sum(2) << 3, s3 = sum(3) << 3;
    const Row16 a0 = s0 + s3, a1 = s1 + s2, a2 = s1 - s2, a3 = s0 - s3;

    const Row16 d0 = difference(0) << 3, d3 = difference(3) << 3;
    const Row16 d1 = difference(1) << 4, d2 = difference(2) << 4; // meets half of the cosine
    // Setting the lowest bit makes an even product one larger and leaves an odd one alone, which
    // offsets part of the rounding down. m1 goes without it, and the difference shows in the
    // output bits.
    const Row16 m0 = timesHalfCos4(d1 + d2) | 1, m1 = timesHalfCos4(d1 - d2);
    const Row16 b0 = d0 + m0, b1 = d0 - m0, c0 = d3 + m1, c1 = d3 - m1;

    // Rows 1 and 7 rotate b0 and c0, rows 3 and 5 rotate b1 and c1, rows 2 and 6 rotate a3 and a2.
    // Each rotation is divided by its cosine, which leaves one tangent per row; the row weights
    // multiply the cosine back in.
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
    // first and fourth go to samples 0 and 3 as they are. p and q stay apart because samples 1 and
    // 2 still need the cosine, and inverseTo2x2 wants p alone.
    Row16 first, fourth, p, q;

    TZO_INLINE explicit OddRows(const Block16& x)
    {
        const Row16 a = timesTan3(x.r[5]) + x.r[3], b = x.r[5] - timesTan3(x.r[3]);
        const Row16 c = x.r[1] + timesTan1(x.r[7]), d = timesTan1(x.r[1]) - x.r[7];
        first = c + a, p = c - a;
        fourth = d + b, q = d - b;
    }
    // p + q saturates before the product, so multiplying p and q separately could change the bits.
    TZO_INLINE Row16 second() const { return timesCos4(p + q); }
    TZO_INLINE Row16 third() const { return timesCos4(p - q); }
};

// The closing shift rounds down. The half that turns this into rounding to nearest is already in
// row 0, which enters all eight samples with a plus sign. A caller must therefore pair its shift
// with the addend of its row pass. With shift 6 the samples lie between -512 and 511.
TZO_INLINE Block16 inverseColumns(const Block16& x, int shift)
{
    const OddRows odd(x);
    const Row16 o1 = odd.second(), o2 = odd.third();
    const Row16 sum = x.r[0] + x.r[4], difference = x.r[0] - x.r[4];
    const Row16 a = x.r[2] + timesTan2(x.r[6]), b = timesTan2(x.r[2]) - x.r[6];
    const Row16 e0 = sum + a, e1 = difference + b, e2 = difference - b, e3 = sum - a;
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

// The basis function of frequency u at sample n, times the factor of the group.
constexpr int basis(int group, int n, int u)
{
    // Frequency 0 has the weight 1 / sqrt(2), which equals cos(4 pi / 16), hence entry 4.
    if (u == 0) return cosines[group][4];
    // A full turn is 32 steps of pi / 16, and cos(32 - k) equals cos(k). For n = 3 and u = 5, 35 %
    // 32 gives k = 3.
    const int angle = (2 * n + 1) * u % 32, k = angle > 16 ? 32 - angle : angle;
    // Past a quarter turn the cosine is minus that of 16 - k: n = 2 and u = 3 give k = 15, so
    // entry 1 is negated. For u from 1 to 7, k does not become 0, 8 or 16, so the zeros at the
    // front of the table are not read.
    return k < 8 ? cosines[group][k] : -cosines[group][16 - k];
}

// The same for the mean of two samples: 0 and 1, or 2 and 3. The other half of the row mirrors them.
constexpr Tzo16s meansOfTwo[4][2][8] = {
    {{16384, 20995, 15137, 7373, 0, -4926, -6270, -4176},
     {16384, 8697, -15137, -17799, 0, 11893, 6270, -1730}},
    {{22725, 29121, 20995, 10226, 0, -6833, -8697, -5793},
     {22725, 12063, -20995, -24688, 0, 16496, 8697, -2399}},
    {{21407, 27432, 19777, 9633, 0, -6436, -8192, -5457},
     {21407, 11363, -19777, -23256, 0, 15539, 8192, -2260}},
    {{19266, 24688, 17799, 8669, 0, -5793, -7373, -4911},
     {19266, 10226, -17799, -20929, 0, 13985, 7373, -2034}},
};
// Four means come out of a row. Sums 4 to 7 get no weight and hold just the addend.
constexpr int basisOfTwo(int group, int n, int u)
{
    if (n > 3) return 0;
    const int basis = meansOfTwo[group][n < 2 ? n : 3 - n][u];
    // Odd frequencies change sign in the mirrored half: n = 3, u = 1 in group 0 gives -20995.
    return n > 1 && u % 2 ? -basis : basis;
}

// The same for the mean of samples 0 to 3. Rows of group 2 add nothing to it.
constexpr Tzo16s meansOfFour[4][8] = {
    {16384, 14846, 0, -5213, 0, 3483, 0, -2953},
    {22725, 20592, 0, -7231, 0, 4832, 0, -4096},
    {},
    {19266, 17457, 0, -6130, 0, 4096, 0, -3472},
};
// Two means come out of a row, and the second mirrors the first. Even frequencies above 0 cancel
// over four samples, hence the zeros in the table.
constexpr int basisOfFour(int group, int n, int u)
{
    if (n > 1) return 0;
    return n == 1 && u % 2 ? -meansOfFour[group][u] : meansOfFour[group][u];
}

// Eight dot products at a time (pmaddwd), of the pairs of values 0 and 1, 2 and 3 ... with weights for each
// sum. They wrap where they overflow.
using Sums = Lanes<Tzo32u, 8>;
// pair[i][sum] holds the weights of values 2i and 2i + 1 side by side, as pmaddwd takes them. One
// pair[i] fills the 32 bytes of a Sums.
struct alignas(32) Weights {
    Tzo16s pair[4][8][2];
};
using WeightsOfGroups = std::array<Weights, 4>;

// weight takes group, sum and value in this order. In an inverse transform the sum is a sample and
// the value a frequency; forwardWeights has them the other way round.
template <class F> constexpr WeightsOfGroups weightsFrom(F weight)
{
    WeightsOfGroups all{};
    for (int group = 0; group < 4; ++group)
        for (int value = 0; value < 8; ++value)
            for (int sum = 0; sum < 8; ++sum)
                all[group].pair[value / 2][sum][value % 2] = static_cast<Tzo16s>(weight(group, sum, value));
    return all;
}
// Lane i becomes the lower half of pairs[i] times weights[i][0] plus the upper half times
// weights[i][1]. With the tables above, one such lane fits in 32 bits; wrapping can come only from
// adding several.
TZO_INLINE Sums sumOfProducts(Sums pairs, const Tzo16s (&weights)[8][2])
{
    const Sums w = Sums::load(weights);
    return Sums::make([&](auto i) {
        return (Register<Tzo32u>)TZO_MM(madd_epi16)((IntegerRegister)pairs.r[i], (IntegerRegister)w.r[i]);
    });
}
// The sums are taken as signed so that the shift keeps the sign, then clamped to 16 bits. The
// caller adds the rounding offset first.
TZO_INLINE Row16 saturated(Sums sums, int shift)
{
    const auto x = reinterpret<Tzo32s>(sums) >> shift;
    return {_mm_packs_epi32(bytes16<0>(x), bytes16<1>(x))};
}

// Even frequencies are sums of mirrored samples, odd ones differences.
constexpr WeightsOfGroups forwardWeights =
    weightsFrom([](int group, int u, int n) { return n < 4 ? basis(group, n, u) : 0; });

// Basis functions are symmetric or antisymmetric about the middle of the row, so four products per
// frequency do the work of eight.
TZO_INLINE Row16 forwardRow(Row16 x, const Weights& weights)
{
    // Reverses the eight values, while the two bytes of each keep their order.
    const __m128i backwards = _mm_set_epi8(1, 0, 3, 2, 5, 4, 7, 6, 9, 8, 11, 10, 13, 12, 15, 14);
    const Row16 mirrored{_mm_shuffle_epi8(x.v, backwards)};
    // With s for sums and d for differences, the order is now s0 s1, d0 d1, s2 s3, d2 d3. Lane u
    // is a frequency, so even lanes must meet sums and odd lanes differences.
    const __m128i pairs = _mm_unpacklo_epi32((x + mirrored).v, (x - mirrored).v);
    const auto repeated = [](__m128i twoPairs) { return fromBytes16<Sums>([&](auto) { return twoPairs; }); };
    const Sums outer = repeated(_mm_unpacklo_epi64(pairs, pairs));
    const Sums inner = repeated(_mm_unpackhi_epi64(pairs, pairs));
    const Sums half = 1 << 19;
    // In a block of 100s, row 0 holds 6400 after the columns, and each mirrored sum is 12800. Four
    // products with 16384 add up to 838860800, and the shift by 20 leaves 800.
    return saturated(sumOfProducts(outer, weights.pair[0]) + sumOfProducts(inner, weights.pair[1]) + half,
                     20);
}

// The row pass of an inverse transform. Its rounding offsets differ from row to row, and are a contract.
struct InverseRowPass {
    WeightsOfGroups weights;
    int shift;
    // Goes to all eight sums of its row. Entry 0 also carries the half for the last shift after
    // the columns.
    Tzo32u addend[8];
};
// 65536 >> 11 is 32, half a unit of the later shift by 6. A lone first coefficient of 800 gives
// 800 * 16384 + 65536 = 13172736, then 6432 after this shift and 100 after the last.
constexpr InverseRowPass plainRows{weightsFrom(basis), 11, {65536, 2901, 2260, 1704, 1024, 455, 512, 373}};
// One fraction bit less doubles the range before 16 bits saturate. The addends double too, except
// in row 0: 65536 >> 12 is 16, half a unit of the shift by 5.
constexpr InverseRowPass rowsOfWideRange{
    weightsFrom(basis), 12, {65536, 5802, 4520, 3408, 2048, 910, 1024, 746}};
// inverseTo2x2 takes row 0 four times, so 67072 >> 12 = 16 becomes 64, half a unit of its shift by
// 7.
constexpr InverseRowPass rowsToTwo{weightsFrom(basisOfFour), 12, {67072, 5802, 0, 3408, 0, 910, 0, 746}};
// inverseTo4x4 takes row 0 twice, so 66560 >> 12 = 16 becomes 32, half a unit of its shift by 6.
constexpr InverseRowPass rowsToFour{
    weightsFrom(basisOfTwo), 12, {66560, 5802, 4520, 3408, 0, 910, 1024, 746}};

// Only the first `corner` rows and columns are read; the others count as zeros.
template <int corner> TZO_INLINE Block16 inverseRows(Image<const Tzo16s> x, const InverseRowPass& pass)
{
    return Block16::make([&](auto v) {
        Sums sums = pass.addend[v];
        const auto add = [&](int i) {
            Tzo32u pair;
            // Two neighbouring coefficients are read as one 32-bit unit, whatever their alignment,
            // and repeated for all eight sums.
            std::memcpy(&pair, x.row(v) + 2 * i, sizeof(pair));
            sums = sums + sumOfProducts(pair, pass.weights[groupOf[v]].pair[i]);
        };
        // A row past the corner still yields its shifted addend: row 2 of plainRows gives 2260 >>
        // 11 = 1, just as eight zeros would. This keeps the result equal, bit for bit, to a full
        // transform of a block with zeros there.
        if constexpr (v < corner) {
            add(0);
            if constexpr (corner > 2) add(1);
            if constexpr (corner > 4) add(2), add(3);
        }
        return saturated(sums, pass.shift);
    });
}

// ---- Fixed point: blocks ----------------------------------------------------------------------------------

TZO_INLINE Row16 load(const Unaligned<Tzo16s>* from)
{
    return {_mm_loadu_si128(reinterpret_cast<const __m128i*>(from))};
}
TZO_INLINE Row16 load(const Unaligned<Tzo8u>* from)
{
    // Reads eight bytes and no more, and widens them to 0 to 255.
    return {_mm_cvtepu8_epi16(_mm_loadl_epi64(reinterpret_cast<const __m128i*>(from)))};
}
TZO_INLINE void store(Row16 x, Unaligned<Tzo16s>* to)
{
    _mm_storeu_si128(reinterpret_cast<__m128i*>(to), x.v);
}
TZO_INLINE void store(Row16 x, Unaligned<Tzo8u>* to)
{
    // Clamps to 0 to 255 and writes eight bytes.
    _mm_storel_epi64(reinterpret_cast<__m128i*>(to), _mm_packus_epi16(x.v, x.v));
}
template <class T> TZO_INLINE void store(const Block16& x, Image<T> to)
{
    for (int i = 0; i < 8; ++i) store(x.r[i], to.row(i));
}

// The level shift wraps.
TZO_INLINE Row16 levelShifted(Row16 x, Tzo16s addend) { return {_mm_add_epi16(x.v, _mm_set1_epi16(addend))}; }

// Columns go first, and groupOf then picks the weights that take out the factor of row v. The
// scales combine to 8 * 2^15 / 2^20 = 1/4.
template <class S> TZO_KERNEL void forward(Image<const S> src, Image<Tzo16s> dst, Tzo16s addend = 0)
{
    const Block16 columns =
        forwardColumns(Block16::make([&](auto i) { return levelShifted(load(src.row(i)), addend); }));
    store(Block16::make([&](auto v) { return forwardRow(columns.r[v], forwardWeights[groupOf[v]]); }), dst);
}

// Rows go first here, since their weights hold the factors that inverseColumns expects. The shifts
// 11 and 6 belong together: 2^15 / 2^17 is 1/4 again.
template <class D> TZO_KERNEL void inverse(Image<const Tzo16s> src, Image<D> dst)
{
    store(inverseColumns(inverseRows<8>(src, plainRows), 6), dst);
}
TZO_KERNEL void inverse(Image<const Tzo16s> src, Image<Tzo8u> dst, Tzo16s addend, Tzo8u lower, Tzo8u upper)
{
    const Block16 x = inverseColumns(inverseRows<8>(src, plainRows), 6);
    const __m128i least = _mm_set1_epi16(lower), most = _mm_set1_epi16(upper);
    // The level shift comes before the clipping, and the minimum last, so upper wins where the
    // bounds cross. The clamp in store then has nothing left to change.
    store(Block16::make([&](auto i) {
              return Row16{_mm_min_epi16(_mm_max_epi16(levelShifted(x.r[i], addend).v, least), most)};
          }),
          dst);
}
// Coefficients outside the upper left 2 x 2 are ignored, whatever they hold. The output is still 8
// x 8.
TZO_KERNEL void inverseOf2x2(Image<const Tzo16s> src, Image<Tzo16s> dst)
{
    store(inverseColumns(inverseRows<2>(src, plainRows), 6), dst);
}
TZO_KERNEL void inverseOf4x4(Image<const Tzo16s> src, Image<Tzo16s> dst)
{
    store(inverseColumns(inverseRows<4>(src, plainRows), 6), dst);
}
// Shifts 12 and 5 add up to 17 like 11 and 6, so the scale is the same, but samples now reach from
// -1024 to 1023.
TZO_KERNEL void inverseA10(Image<const Tzo16s> src, Image<Tzo16s> dst)
{
    store(inverseColumns(inverseRows<8>(src, rowsOfWideRange), 5), dst);
}

// Gives the mean of each 4 x 4 quarter without computing the 64 samples. Rows 2, 4 and 6 are left
// out because their patterns add up to zero over samples 0 to 3.
TZO_KERNEL void inverseTo2x2(Image<const Tzo16s> src, Image<Tzo16s> dst)
{
    const Block16 x = inverseRows<8>(src, rowsToTwo);
    const OddRows odd(x);
    // Samples 1 and 2 take the cosine times p + q and p - q. In their total q cancels, and twice
    // this value remains.
    const Row16 middle = timesCos4(odd.p);
    const Row16 oddSum = (odd.fourth + odd.first) + (middle + middle);
    const Row16 even = (x.r[0] + x.r[0]) + (x.r[0] + x.r[0]);
    const __m128i rows = _mm_unpacklo_epi32(((even + oddSum) >> 7).v, ((even - oddSum) >> 7).v);
    // The four means go out as eight bytes without a gap; the step of dst plays no part.
    _mm_storeu_si64(dst.pixels, rows);
}
// Gives the mean of each 2 x 2 square. Adding samples 0 and 1, or 2 and 3, cancels row 4, so it is
// not used.
TZO_KERNEL void inverseTo4x4(Image<const Tzo16s> src, Image<Tzo16s> dst)
{
    const Block16 x = inverseRows<8>(src, rowsToFour);
    const OddRows odd(x);
    const Row16 a = x.r[2] + timesTan2(x.r[6]), b = timesTan2(x.r[2]) - x.r[6];
    const Row16 twice = x.r[0] + x.r[0], outer = twice + (a + b), inner = twice - (a + b);
    const Row16 o0 = odd.first + odd.second(), o1 = odd.fourth + odd.third();
    // Writes two rows of four values at once. With the step of 16 bytes from block(), the sixteen
    // means follow each other without gaps.
    const auto store = [&](int i, Row16 upper, Row16 lower) {
        const __m128i rows = _mm_unpacklo_epi64((upper >> 6).v, (lower >> 6).v);
        _mm_storeu_si128(reinterpret_cast<__m128i*>(dst.row(i)), rows);
    };
    store(0, outer + o0, inner + o1);
    // The lower rows mirror the upper ones, so the odd parts are subtracted, in reverse order.
    store(1, inner - o1, outer - o0);
}

// ---- Floating point ---------------------------------------------------------------------------------------

using Floats = Lanes<Tzo32f, 64>; // one register for each row

TZO_INLINE Floats transposed(Floats x)
{
    // Rows i and i + 4 share a register: their left halves make the upper rows, their right halves the lower.
    using FourRows = Lanes<Tzo32f, 32>;
    // Joins the first four floats of rows i and i + 4. Transposing 4 x 4 values inside each half
    // then gives complete rows of the result.
    const auto left =
        FourRows::make([&](auto i) { return _mm256_permute2f128_ps(x.r[i], x.r[i + 4], 0x20); });
    const auto right =
        FourRows::make([&](auto i) { return _mm256_permute2f128_ps(x.r[i], x.r[i + 4], 0x31); });
    const FourRows upper = transposeHalves(left), lower = transposeHalves(right);
    return Floats::make([&](auto i) { return (i < 4 ? upper : lower).r[i % 4]; });
}

constexpr Tzo32f cos4 = 0.70710677F, tan1 = 0.19891237F, tan2 = 0.41421357F, tan3 = 0.66817862F;

// The scale factors that the butterflies of both passes leave out.
alignas(32) constexpr auto scales = [] {
    // Apart from the ones, these are sqrt(2) * cos(k pi / 16) with k = 1, 2, 3 and back.
    constexpr double factors[] = {1, 1.3870398453221475, 1.3065629648763766, 1.1758756024193588,
                                  1, 1.1758756024193588, 1.3065629648763766, 1.3870398453221475};
    std::array<Tzo32f, 64> all{};
    // The product is formed in double and rounded once. Entry 0 is 1/8, so a block of ones, with a
    // plain sum of 64, gives 8.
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
    return Floats::make([&](auto v) { return y[v]; });
}
// Expects coefficients already multiplied by scales, unlike the forward pass, whose output is
// multiplied afterwards.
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

// Transposing before and after the first pass makes it run along the rows. All 64 floats are
// loaded in one go, so they must follow each other without gaps.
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

// The kernel runs only after both checks pass, so a rejected call leaves dst as it was.
template <class S, class D, class F> TzoResultCode transformBlock(Image<const S> src, Image<D> dst, F kernel)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels), checkStep(src.step, dst.step)))
        return status;
    kernel(src, dst);
    return StatusOk;
}

} // namespace
} // namespace tzo::transform

using namespace tzo;
using namespace tzo::transform;

// The lambda is there because a kernel name may stand for several overloads, which cannot be
// passed by name alone. The guard is a named object and so lives until the function returns.
#define TZO_BLOCK(name, T, kernel)                                                                           \
    TzoResultCode TZO_CALL name(const T* src, T* dst)                                                        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformBlock(block(src), block(dst), [](auto from, auto to) { kernel(from, to); });         \
    }
// One block serves as source and destination.
#define TZO_BLOCK_I(name, T, kernel)                                                                         \
    TzoResultCode TZO_CALL name(T* srcDst)                                                                   \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformBlock(block<const T>(srcDst), block(srcDst),                                         \
                              [](auto from, auto to) { kernel(from, to); });                                 \
    }
// Source rows lie srcStep apart, while the 64 results are packed. S selects the matching load.
#define TZO_BLOCK_FROM_ROWS(name, S)                                                                         \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, Tzo16s* dst)                                      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformBlock(Image<const S>{src, srcStep}, block(dst),                                      \
                              [](auto from, auto to) { forward(from, to); });                                \
    }
#define TZO_BLOCK_FROM_ROWS_LS(name, S)                                                                      \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, Tzo16s* dst, Tzo16s addend)                       \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformBlock(Image<const S>{src, srcStep}, block(dst),                                      \
                              [=](auto from, auto to) { forward(from, to, addend); });                       \
    }
// D selects the store: 8-bit output is clamped, 16-bit output is written as it is.
#define TZO_BLOCK_TO_ROWS(name, D)                                                                           \
    TzoResultCode TZO_CALL name(const Tzo16s* src, D* dst, int dstStep)                                      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformBlock(block(src), Image<D>{dst, dstStep},                                            \
                              [](auto from, auto to) { inverse(from, to); });                                \
    }
// The bounds and addend are captured by value and reach the kernel that clips, which writes Tzo8u.
#define TZO_BLOCK_TO_ROWS_LSClip(name, D)                                                                    \
    TzoResultCode TZO_CALL name(const Tzo16s* src, D* dst, int dstStep, Tzo16s addend, D lower, D upper)     \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformBlock(block(src), Image<D>{dst, dstStep},                                            \
                              [=](auto from, auto to) { inverse(from, to, addend, lower, upper); });         \
    }
#include "transform/dct8x8.inc"

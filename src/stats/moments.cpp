// tzoiMoments and what follows from them: spatial, central, normalised and Hu moments.
#include "tzoi/moments.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/levels.h"
#include "frame/simd/lanes.h"
#include "tzocore.h"

#include <algorithm>
#include <array>
#include <cfloat>
#include <cmath>
#include <cstring>

namespace tzo::stats {
namespace {

// An accumulator, at any address. `Sum` is the type of its results. Integer records keep doubles too: raw
// moments of ordinary photographs exceed 64 bits, and results are derived in double precision anyway.
template <class Sum> struct [[gnu::packed]] Record {
    // Written into id by initRecord and compared by each function that reads, fills or frees a
    // record, so a 64f record passed to a 64s function gives StatusBadSpecId.
    static constexpr Tzo32s kind = std::is_integral_v<Sum> ? 34 : 33;
    // Below every valid index, so checkChannel refuses channel 0 and up until measureMoments has
    // stored a real count.
    static constexpr Tzo32s nothingMeasured = -1;

    Tzo32s id;
    TzoAccuracyHint hint;
    Tzo32s channels;
    // Brings the header to 16 bytes, so that the 3 * 4 * 4 doubles (384 bytes) start at offset 16
    // and the record ends at 400.
    Tzo32s unused;
    // Only the ten slots of a channel with p + q <= 3 carry a moment; measureMoments leaves the
    // other six at zero.
    double moments[3][4][4]; // of each channel, by the order of y and that of x
};
static_assert(sizeof(Record<Tzo64f>) == 400 && sizeof(Record<Tzo64s>) == 400);

} // namespace
} // namespace tzo::stats

// Both types add no members, so they keep the size of the record, and a pointer to one converts to
// Record<Sum>*, from which the templates below deduce Sum.
struct TzoMomentAccumulator_64f : tzo::stats::Record<Tzo64f> {};
struct TzoMomentAccumulator_64s : tzo::stats::Record<Tzo64s> {};

namespace tzo::stats {
namespace {

// ---- Measuring --------------------------------------------------------------------------------------------

constexpr int N = 8;
using Reals = Lanes<double, N>;
constexpr double laneIndices[N] = {0, 1, 2, 3, 4, 5, 6, 7};

// The sums of value * x^p, for p up to 3.
template <class V> using PowerSums = std::array<V, 4>;

// The same with x + offset in place of x, by the binomial theorem.
template <class V> TZO_INLINE PowerSums<V> shifted(const PowerSums<V>& s, V offset)
{
    // Each of these trades one factor x for x + offset: first sums value * (x + offset), second
    // value * x * (x + offset), third value * x^2 * (x + offset).
    const V first = s[1] + offset * s[0], second = s[2] + offset * s[1], third = s[3] + offset * s[2];
    const V squares = second + offset * first;
    // The cube is (x + offset) * (x^2 + 2 * offset * x + offset^2), term by term. Value 1 at x = 2
    // with offset 3 has sums 1, 2, 4, 8; first is 5, second 10, third 20, and the cube 20 + 3 * 20
    // + 9 * 5 = 125.
    return {s[0], first, squares, third + offset * (second + second) + offset * offset * first};
}

// N values of one channel.
template <int channels, class T> TZO_INLINE Lanes<Level<T>, N> loadChannel(const Unaligned<T>* from)
{
    using Values = Lanes<Level<T>, N>;
    constexpr int count = N / Values::registers;
    return Values::make([&](auto i) {
        const Unaligned<T>* const first = from + i * count * channels;
        // Adjacent 8-bit and 16-bit samples can be widened with one instruction; interleaved
        // channels and wider types are picked sample by sample below.
        if constexpr (channels == 1 && sizeof(T) < 4) {
            // The load takes exactly the bytes of these lanes, 4 for four 8-bit samples and 16 for
            // eight 16-bit ones, so the last full group of a row reads nothing beyond it.
            constexpr int bytes = count * sizeof(T);
            const __m128i packed = bytes == 4   ? _mm_loadu_si32(first)
                                   : bytes == 8 ? _mm_loadu_si64(first)
                                                : _mm_loadu_si128(reinterpret_cast<const __m128i*>(first));
            return (Register<Tzo32s>)(sizeof(T) == 1 ? TZO_MM(cvtepu8_epi32)(packed)
                                                     : TZO_MM(cvtepu16_epi32)(packed));
        } else {
            Register<Level<T>> values{};
            // `from` already points at the wanted channel, so a stride of `channels` stays on it
            // and the last read is that channel's sample in the last pixel.
            for (int k = 0; k < count; ++k) values[k] = first[k * channels];
            return values;
        }
    });
}
// Up to N, padded with zeros.
template <int channels, class T>
TZO_INLINE Lanes<Level<T>, N> loadChannel(const Unaligned<T>* from, std::ptrdiff_t count)
{
    if (count >= N) return loadChannel<channels>(from);
    // A zero value adds nothing to a sum of value * x^p whatever x its lane stands for, so the
    // callers need no special case for the padding.
    Level<T> values[N] = {};
    for (int k = 0; k < count; ++k) values[k] = from[k * channels];
    return Lanes<Level<T>, N>::load(values);
}

TZO_INLINE PowerSums<double> addLanes(const Reals (&sums)[4])
{
    PowerSums<double> totals{};
    for (int p = 0; p < 4; ++p) {
        double lanes[N];
        sums[p].store(lanes);
        // Adds the lanes from 0 to 7. For 32f images the order of additions decides the rounding,
        // so another order could change the last bits.
        for (const double lane : lanes) totals[p] += lane;
    }
    return totals;
}

// Of a row, product by product in double precision.
template <int channels, class T>
TZO_INLINE PowerSums<double> productSums(const Unaligned<T>* row, std::ptrdiff_t width)
{
    // x restarts at 0 to 7 for every row; only the lanes' own indices differ, and the step of N
    // below moves them all to the next group.
    auto x = Reals::load(laneIndices);
    Reals sums[4] = {0.0, 0.0, 0.0, 0.0};
    const auto add = [&](Lanes<Level<T>, N> values) {
        auto product = convert<double>(values);
        // The product starts as the value itself and gains a factor x after each use, so sums[p]
        // receives value * x^p.
        for (auto& sum : sums) {
            sum = sum + product;
            product = product * x;
        }
        x = x + double{N};
    };
    std::ptrdiff_t i = 0;
    for (; i + N <= width; i += N) add(loadChannel<channels>(row + i * channels));
    // The rest of the row goes in as one padded group: a width of 19 gives two full groups and
    // then 3 pixels with 5 zeros.
    if (i < width) add(loadChannel<channels>(row + i * channels, width - i));
    return addLanes(sums);
}

// Up to this width the power sums of integers stay below 2^53, and so are exact in double precision.
template <class T> constexpr int exactWidth = sizeof(T) == 1 ? 3440 : 856;

// Of a run of integers, each lane with x counted from its first pixel. Cascaded integrators (Hatamian) need
// no products: run from the last register k to the first, stage p holds the sum of value * (k choose p).
template <int channels, class T> TZO_INLINE PowerSums<Reals> cascadedSums(const Unaligned<T>* run, int width)
{
    using Integers = Lanes<Tzo32s, N>;
    // Start of the last group, which may be partial: width 20 gives 16, leaving 4 pixels for the
    // padded load. All groups before it are full.
    int i = (width - 1) / N * N;
    Integers stage0 = loadChannel<channels>(run + i * channels, width - i), stage1 = 0, stage2 = 0,
             stage3 = 0;
    // The stages must be updated from the last to the first, so that each adds what its
    // predecessor held before this register. A value loaded from register 3 then goes through
    // three more steps: stage1 counts it 1, 2, 3 times, stage2 0, 1, 3 times and stage3 0, 0, 1
    // times, which are 3 choose 1, 2 and 3.
    while ((i -= N) >= 0) {
        stage3 = stage3 + stage2;
        stage2 = stage2 + stage1;
        stage1 = stage1 + stage0;
        stage0 = stage0 + loadChannel<channels>(run + i * channels);
    }
    const Reals c1 = convert<double>(stage1), c2 = convert<double>(stage2), c3 = convert<double>(stage3);
    // Turns binomials into powers of x = N * k, with k^2 = c1 + 2 * c2 and k^3 = c1 + 6 * (c2 +
    // c3). For k = 3 the binomials are 3, 3 and 1, giving 3 + 6 = 9 and 3 + 6 * 4 = 27.
    return {convert<double>(stage0), c1 * N, (c1 + c2 + c2) * (N * N), (c1 + (c2 + c3) * 6) * (N * N * N)};
}

// Of a row of integers no wider than exactWidth.
template <int channels, class T> TZO_INLINE PowerSums<double> exactSums(const Unaligned<T>* row, int width)
{
    // Either way gives the same sums, since all products are integers below 2^53 here; the
    // threshold affects speed only.
    if (width < 12 * N) return productSums<channels>(row, width); // quicker than to convert the stages
    // Over n registers stage3 reaches at most the largest value times (n choose 4). For bytes, 255
    // * (120 choose 4) = 2094715350 stays below 2^31, while 121 registers would pass it; for 16
    // bits, 65535 * (31 choose 4) = 2062058775 does, and 32 registers would not.
    constexpr int longestRun = N * (sizeof(T) == 1 ? 120 : 31);   // the last stage fits 32s
    Reals sums[4] = {0.0, 0.0, 0.0, 0.0};
    for (int x = 0; x < width; x += longestRun) {
        // Within a run a lane counts x as 0, 8, 16 and so on. Adding the lane's index and the
        // start of the run makes it the column in the row: lane 3 of the second run of bytes is
        // shifted by 960 + 3.
        const auto ofRun =
            shifted(cascadedSums<channels>(row + x * channels, std::min(longestRun, width - x)),
                    Reals::load(laneIndices) + x);
        for (int p = 0; p < 4; ++p) sums[p] = sums[p] + ofRun[p];
    }
    return addLanes(sums);
}

using Unsigned128 = unsigned __int128;

// A sum of integers that no image can overflow.
class ExactTotal {
public:
    // The builtin stores the wrapped sum in low and returns whether it wrapped, so the total
    // remains low + carries * 2^128.
    void operator+=(Unsigned128 term) { carries += __builtin_add_overflow(low, term, &low); }
    explicit operator double() const { return static_cast<double>(low) + 0x1p128 * carries; }

private:
    Unsigned128 low = 0;
    Tzo32u carries = 0;
};

// Adds the power sums of row y to the moments of a channel.
template <class Total, class V> TZO_INLINE void addRow(Total (&moments)[4][4], PowerSums<V> sums, Tzo32u y)
{
    // sums is a copy and is multiplied by y after each use, so pass q finds value * x^p * y^q in
    // it. sums[1] goes to moments[0][1] as it is, to moments[1][1] times y and to moments[2][1]
    // times y^2. Orders above 3 are skipped.
    for (int q = 0; q < 4; ++q)
        for (int p = 0; p < 4 - q; ++p) {
            moments[q][p] += sums[p];
            sums[p] *= y;
        }
}

template <int channels, class T>
void measureRow(double (&moments)[4][4], const Unaligned<T>* row, int width, int y)
{
    // Integer rows up to this width enter the doubles without rounding inside the row. Wider ones,
    // and all rows of 32f, go through productSums, whose additions may round.
    if constexpr (std::is_integral_v<T>)
        if (width <= exactWidth<T>) return addRow(moments, exactSums<channels>(row, width), y);
    addRow(moments, productSums<channels>(row, width), y);
}
// For integer records: the overload is chosen by the type of the accumulator, and every step up to
// the final conversion to double is exact.
template <int channels, class T>
void measureRow(ExactTotal (&moments)[4][4], const Unaligned<T>* row, int width, int y)
{
    // Splits the row into strips whose sums stay exact. The worst strip of bytes gives 255 * (3439
    // * 3440 / 2)^2, about 8.92e15, and of 16 bits 65535 * (855 * 856 / 2)^2, about 8.78e15, both
    // under 2^53, about 9.01e15. x is wider than int so that the last increment can't overflow.
    for (std::ptrdiff_t x = 0; x < width; x += exactWidth<T>) {
        const int count = static_cast<int>(std::min<std::ptrdiff_t>(exactWidth<T>, width - x));
        const auto sums = exactSums<channels>(row + x * channels, count);
        PowerSums<Unsigned128> wide;
        // The sums are whole numbers below 2^53, so the conversion loses nothing.
        for (int p = 0; p < 4; ++p) wide[p] = static_cast<Tzo64s>(sums[p]);
        // A strip counts x from its own start. For a byte row of 5000 pixels the second strip
        // covers 1560 pixels and is moved by 3440, in 128 bits, because the shifted sums can
        // exceed a double's exact range.
        addRow(moments, x ? shifted(wide, Unsigned128(x)) : wide, y);
    }
}

template <class L, class T, class Sum>
TZO_KERNEL TzoResultCode measureMoments(Image<const T> src, TzoExtent size, Record<Sum>* record)
{
    // The record must have been initialised, as its id is read next. All checks come before the
    // first pixel is read, and a failed one leaves the record as it was.
    if (const auto status = checkPointers(src.pixels, record)) return status;
    if (record->id != Record<Sum>::kind) return StatusBadSpecId;
    if (const auto status = firstError(checkStep(src.step), checkSize(size))) return status;
    // The product is formed in ptrdiff_t, since width * channels * sizeof(T) may not fit an int.
    if (src.step < std::ptrdiff_t{size.width} * L::channels * int{sizeof(T)}) return StatusStepBelowRow;

    // Totals build up here and not in the record: integer records need ExactTotal while adding,
    // and are rounded to double only once, at the end.
    std::conditional_t<std::is_integral_v<Sum>, ExactTotal, double> moments[L::used][4][4] = {};
    // L::channels is the distance between pixels, L::used the number of channels measured, so a
    // layout may carry samples that are stepped over.
    for (int y = 0; y < size.height; ++y)
        for (int c = 0; c < L::used; ++c) measureRow<L::channels>(moments[c], src.row(y) + c, size.width, y);

    // From here on checkChannel accepts 0 to L::used - 1.
    record->channels = L::used;
    // Clears what an earlier measurement left, including channels that this image doesn't have.
    // Measuring replaces the moments and doesn't add to them.
    std::memset(record->moments, 0, sizeof(record->moments));
    for (int c = 0; c < L::used; ++c)
        for (int q = 0; q < 4; ++q)
            for (int p = 0; p < 4 - q; ++p) record->moments[c][q][p] = static_cast<double>(moments[c][q][p]);
    return StatusOk;
}

// ---- Results ----------------------------------------------------------------------------------------------

// Both orders as one label of a switch.
constexpr int orders(int p, int q) { return 4 * p + q; }

// The raw moments of a channel: mpq has order p in x and q in y. The grouping of terms is a contract.
struct RawMoments {
    double m00, m10, m20, m30, m01, m11, m21, m02, m12, m03;

    template <class Sum> RawMoments(const Record<Sum>& record, int channel)
    {
        // Swaps the indices, as the record stores the order of y first. The channel must have
        // passed checkChannel.
        const auto m = [&](int p, int q) { return record.moments[channel][q][p]; };
        m00 = m(0, 0), m10 = m(1, 0), m20 = m(2, 0), m30 = m(3, 0), m01 = m(0, 1);
        m11 = m(1, 1), m21 = m(2, 1), m02 = m(0, 2), m12 = m(1, 2), m03 = m(0, 3);
    }

    // Around the point (-a, -b).
    double spatial(int p, int q, double a, double b) const
    {
        // Each case expands the sum of value * (x + a)^p * (y + b)^q into raw moments. A single
        // pixel of value 1 at x = 2 has m00 = 1, m10 = 2, m20 = 4, m30 = 8; with a = 3 the order
        // (3, 0) gives ((6 + 4) * 3 + 9) * 3 + 8 = 125, which is 5^3.
        switch (orders(p, q)) {
        case orders(0, 0):
            return m00;
        case orders(0, 1):
            return b * m00 + m01;
        case orders(0, 2):
            return 2 * b * m01 + m02 + b * b * m00;
        case orders(0, 3):
            return ((b * m01 + m02) * 3 + b * b * m00) * b + m03;
        case orders(1, 0):
            return a * m00 + m10;
        case orders(1, 1):
            return (b * m00 + m01) * a + (b * m10 + m11);
        case orders(1, 2):
            return ((a * m00 + m10) * b + 2 * a * m01) * b + (a * m02 + m12 + 2 * b * m11);
        case orders(2, 0):
            return 2 * a * m10 + m20 + a * a * m00;
        case orders(2, 1):
            return (2 * a * m10 + m20 + a * a * m00) * b + (2 * a * m11 + m21 + a * a * m01);
        // Safe as the default only because `moment` has refused negative orders and those that add
        // up to more than 3.
        default: // orders(3, 0)
            return ((a * m10 + m20) * 3 + a * a * m00) * a + m30;
        }
    }

    // Around the centroid.
    double central(int p, int q) const
    {
        // Divides by the mass, so checkMass must have passed. The cases below use x * m00 = m10 to
        // merge terms: m20 - 2 * x * m10 + x^2 * m00 shrinks to m20 - x * m10. Values 1 at x = 0
        // and 3 at x = 4 have m00 = 4, m10 = 12, m20 = 48 and centroid 3, so the result is 48 - 36
        // = 12, the same as 1 * 9 + 3 * 1.
        const double perMass = 1 / m00, x = m10 * perMass, y = perMass * m01;
        switch (orders(p, q)) {
        case orders(0, 0):
            return m00;
        case orders(0, 2):
            return m02 - y * m01;
        case orders(0, 3):
            return (2 * y * m01 - 3 * m02) * y + m03;
        case orders(1, 1):
            return m11 - x * m01;
        case orders(1, 2):
            return (y * m10 - m11) * 2 * y + (m12 - x * m02);
        case orders(2, 0):
            return m20 - x * m10;
        case orders(2, 1):
            return (x * m01 - m11) * 2 * x + (m21 - y * m20);
        case orders(3, 0):
            return (2 * x * m10 - 3 * m20) * x + m30;
        default:
            return 0; // first central moments vanish
        }
    }
};

enum Form { Plain, Normalized };

// 64-bit integers are truncated and saturated.
template <class Sum> Sum stored(double value, int scaleFactor)
{
    if constexpr (std::is_integral_v<Sum>) {
        // Multiplies by 2^-scaleFactor: 1000 becomes 125 with factor 3 and 4000 with factor -2.
        // Records of doubles ignore the factor.
        const double scaled = std::scalbln(value, -static_cast<long>(scaleFactor));
        // Compares with 2^63, which a double holds exactly, unlike INT64_MAX, so the cast only
        // sees values in range. A NaN fails both comparisons and yields INT64_MIN.
        return scaled >= 0x1p63 ? INT64_MAX : scaled > -0x1p63 ? static_cast<Sum>(scaled) : INT64_MIN;
    } else
        return value;
}

// The threshold is absolute and looks at the magnitude, so a negative mass passes. A NaN fails the
// comparison and counts as zero mass.
TzoResultCode checkMass(double m00) { return std::abs(m00) > DBL_EPSILON ? StatusOk : StatusMomentZero; }

template <class Sum> TzoResultCode checkChannel(const Record<Sum>& record, int channel)
{
    return channel < 0 || channel >= record.channels ? StatusBadChannel : StatusOk;
}

// value(raw) gives the moment without normalisation.
template <class Sum, class Value>
TzoResultCode moment(const Record<Sum>* record, int p, int q, int channel, Form form, bool needsMass,
                     Sum* result, int scaleFactor, Value value)
{
    if (const auto status = checkPointers(record, result)) return status;
    if (record->id != Record<Sum>::kind) return StatusBadSpecId;
    // Adds in ptrdiff_t, as two large int orders could overflow before the comparison.
    if (p < 0 || q < 0 || std::ptrdiff_t{p} + q > 3) return StatusBadSize;
    if (const auto status = checkChannel(*record, channel)) return status;
    const double m00 = record->moments[channel][0][0];
    // Plain spatial moments are defined without mass. Central ones divide by it and normalised
    // ones raise it to a negative power, so both stop here when it vanishes.
    if (const auto status = needsMass || form == Normalized ? checkMass(m00) : StatusOk) return status;

    double moment = value(RawMoments(*record, channel));
    if (form == Normalized) {
        // Integer records drop the fraction of the moment before normalising it, and `stored`
        // truncates once more after scaling.
        if (std::is_integral_v<Sum>) moment = std::trunc(moment);
        // The exponent is -((p + q) / 2 + 1). With m00 = 4, order (2, 0) is multiplied by 4^-2 =
        // 1/16 and order (3, 0) by 4^-2.5 = 1/32.
        moment *= std::pow(m00, -0.5 * (p + q + 2));
    }
    *result = stored<Sum>(moment, scaleFactor);
    return StatusOk;
}
template <class Sum>
TzoResultCode spatial(const Record<Sum>* record, int p, int q, int channel, TzoCoord offset, Form form,
                      Sum* result, int scaleFactor = 0)
{
    return moment(record, p, q, channel, form, false, result, scaleFactor,
                  [&](const RawMoments& raw) { return raw.spatial(p, q, offset.x, offset.y); });
}
template <class Sum>
TzoResultCode central(const Record<Sum>* record, int p, int q, int channel, Form form, Sum* result,
                      int scaleFactor = 0)
{
    return moment(record, p, q, channel, form, true, result, scaleFactor,
                  [&](const RawMoments& raw) { return raw.central(p, q); });
}

template <class Sum>
TzoResultCode huMoments(const Record<Sum>* record, int channel, Sum* results, int scaleFactor = 0)
{
    if (const auto status = checkPointers(record, results)) return status;
    if (record->id != Record<Sum>::kind) return StatusBadSpecId;
    if (const auto status = checkChannel(*record, channel)) return status;
    if (const auto status = checkMass(record->moments[channel][0][0])) return status;

    const RawMoments raw(*record, channel);
    // Integer records normalise by products and a root, the others by pow: the last bits are a contract.
    const double perMass = 1 / raw.m00;
    // Factors for central moments of order 2 and, below, of order 3: m00^-2 and m00^-2.5. Both
    // ways agree up to rounding; m00 = 4 gives 1/16 and 0.5 * 0.25 * 0.25 = 1/32.
    const double second = std::is_integral_v<Sum> ? perMass * perMass : std::pow(raw.m00, -2);
    const double third =
        std::is_integral_v<Sum> ? std::sqrt(perMass) * perMass * perMass : std::pow(raw.m00, -2.5);
    const double n20 = raw.central(2, 0) * second, n11 = raw.central(1, 1) * second;
    const double n02 = raw.central(0, 2) * second;
    const double n30 = raw.central(3, 0) * third, n21 = raw.central(2, 1) * third;
    const double n12 = raw.central(1, 2) * third, n03 = raw.central(0, 3) * third;

    // a to d and their squares are shared by the last five invariants. Mirroring the image in x
    // flips the signs of a and c only, so the seventh invariant changes sign while the others keep
    // theirs.
    const double a = n30 - 3 * n12, b = 3 * n21 - n03, c = n30 + n12, d = n21 + n03;
    const double difference = n20 - n02, cc = c * c, dd = d * d;
    const double invariants[] = {
        n20 + n02,
        difference * difference + 4 * n11 * n11,
        a * a + b * b,
        cc + dd,
        a * c * (cc - 3 * dd) + b * d * (3 * cc - dd),
        difference * (cc - dd) + 4 * n11 * c * d,
        b * c * (cc - 3 * dd) - a * d * (3 * cc - dd),
    };
    // Writes seven results. Integer ones lose their fraction, so small invariants need a negative
    // scaleFactor: 0.16 is stored as 0 with factor 0, but as 163 with -10.
    for (const double invariant : invariants) *results++ = stored<Sum>(invariant, scaleFactor);
    return StatusOk;
}

// ---- Records ----------------------------------------------------------------------------------------------

template <class Sum> TzoResultCode initRecord(Record<Sum>* record, TzoAccuracyHint hint)
{
    if (!record) return StatusNullPointer;
    record->hint = hint;
    // The moments stay uninitialised; this mark is what keeps them from being read before a
    // measurement.
    record->channels = Record<Sum>::nothingMeasured;
    record->id = Record<Sum>::kind;
    return StatusOk;
}

template <class R> TzoResultCode allocateRecord(R** moments, TzoAccuracyHint hint)
{
    if (!moments) return StatusNullPointer;
    auto* const record = static_cast<R*>(tzoMalloc(sizeof(R)));
    // On failure the caller's pointer is left unchanged.
    if (!record) return StatusNoMemory;
    initRecord(record, hint);
    *moments = record;
    return StatusOk;
}

template <class Sum> TzoResultCode freeRecord(Record<Sum>* record)
{
    if (!record) return StatusNullPointer;
    // The id shows the kind of record but not where its memory came from: only one made by
    // allocateRecord, through tzoMalloc, may be handed to tzoFree below.
    if (record->id != Record<Sum>::kind) return StatusBadSpecId;
    tzoFree(record);
    return StatusOk;
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

// Each use in the list included below defines one exported function. T and layout fix the sample
// type and channels, and precision selects the record, and with it the kind of accumulator.
#define TZO_MOMENTS(name, T, layout, precision)                                                              \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize,                                \
                                TzoMomentAccumulator_##precision* moments)                                   \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return measureMoments<layout>(Image<const T>{src, srcStep}, roiSize, moments);                       \
    }
#include "stats/moments.inc"

// The hint doesn't influence the size, which is 400 bytes for either record.
#define TZO_MOMENT_SIZE(name, precision)                                                                     \
    TzoResultCode TZO_CALL name(TzoAccuracyHint, int* size)                                                  \
    {                                                                                                        \
        if (!size) return StatusNullPointer;                                                                 \
        *size = sizeof(TzoMomentAccumulator_##precision);                                                    \
        return StatusOk;                                                                                     \
    }
// For records in memory supplied by the caller, which must hold the size reported above.
#define TZO_MOMENT_INIT(name, precision)                                                                     \
    TzoResultCode TZO_CALL name(TzoMomentAccumulator_##precision* moments, TzoAccuracyHint hint)             \
    {                                                                                                        \
        return initRecord(moments, hint);                                                                    \
    }
#define TZO_MOMENT_INITALLOC(name, precision)                                                                \
    TzoResultCode TZO_CALL name(TzoMomentAccumulator_##precision** moments, TzoAccuracyHint hint)            \
    {                                                                                                        \
        return allocateRecord(moments, hint);                                                                \
    }
#define TZO_MOMENT_FREE(name, precision)                                                                     \
    TzoResultCode TZO_CALL name(TzoMomentAccumulator_##precision* moments) { return freeRecord(moments); }
#define TZO_MOMENT_SPATIAL(name, form)                                                                       \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64f* moments, int xOrder, int yOrder,             \
                                int channel, TzoCoord offset, Tzo64f* result)                                \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return spatial(moments, xOrder, yOrder, channel, offset, form, result);                              \
    }
// Integer results take a scaleFactor, which `stored` applies last; the 64f variants leave it at
// its default of 0.
#define TZO_MOMENT_SPATIAL_Sfs(name, form)                                                                   \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64s* moments, int xOrder, int yOrder,             \
                                int channel, TzoCoord offset, Tzo64s* result, int scaleFactor)               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return spatial(moments, xOrder, yOrder, channel, offset, form, result, scaleFactor);                 \
    }
#define TZO_MOMENT_CENTRAL(name, form)                                                                       \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64f* moments, int xOrder, int yOrder,             \
                                int channel, Tzo64f* result)                                                 \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return central(moments, xOrder, yOrder, channel, form, result);                                      \
    }
#define TZO_MOMENT_CENTRAL_Sfs(name, form)                                                                   \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64s* moments, int xOrder, int yOrder,             \
                                int channel, Tzo64s* result, int scaleFactor)                                \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return central(moments, xOrder, yOrder, channel, form, result, scaleFactor);                         \
    }
// The 7 in the parameter is not enforced by the language, as the array decays to a pointer; the
// caller must provide room for all seven.
#define TZO_MOMENT_HU(name)                                                                                  \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64f* moments, int channel, Tzo64f results[7])     \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return huMoments(moments, channel, results);                                                         \
    }
#define TZO_MOMENT_HU_Sfs(name)                                                                              \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64s* moments, int channel, Tzo64s results[7],     \
                                int scaleFactor)                                                             \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return huMoments(moments, channel, results, scaleFactor);                                            \
    }
#include "stats/moment.inc"

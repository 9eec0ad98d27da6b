// tzoiMoments and what follows from them: spatial, central, normalised and Hu moments.
#include "tzoi/moments.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/lanes.h"
#include "frame/levels.h"
#include "tzocore.h"

#include <algorithm>
#include <array>
#include <cfloat>
#include <cmath>
#include <cstring>

namespace tzo {
namespace {

// A record may lie at any address.
template <class Sum> struct [[gnu::packed]] Record {
    static constexpr Tzo32s kind = std::is_integral_v<Sum> ? 34 : 33;
    static constexpr Tzo32s nothingMeasured = -1;

    Tzo32s id;
    TzoAccuracyHint hint;
    Tzo32s channels;
    Tzo32s unused;
    Sum moments[3][4][4]; // of each channel, by the order of y and that of x
};
static_assert(sizeof(Record<Tzo64f>) == 400 && sizeof(Record<Tzo64s>) == 400);

} // namespace
} // namespace tzo

struct TzoMomentAccumulator_64f : tzo::Record<Tzo64f> {};
struct TzoMomentAccumulator_64s : tzo::Record<Tzo64s> {};

namespace tzo {
namespace {

// ---- Measuring --------------------------------------------------------------------------------------------

// The sums of value * x^p over a row, for p up to 3. Integers wrap where they do not fit.
template <class V, int stride, class T>
TZO_INLINE std::array<V, 4> rowMoments(const Cell<T>* row, std::ptrdiff_t width)
{
    constexpr int N = 8;
    using Columns = Lanes<V, N>;
    static constexpr V first[N] = {0, 1, 2, 3, 4, 5, 6, 7};
    auto x = Columns::load(first);
    Columns sums[4] = {V{0}, V{0}, V{0}, V{0}};
    for (std::ptrdiff_t i = 0; i < width; i += N) {
        Level<T> values[N] = {};
        if (i + N <= width)
            for (int k = 0; k < N; ++k) values[k] = row[(i + k) * stride];
        else
            for (int k = 0; i + k < width; ++k) values[k] = row[(i + k) * stride];
        auto product = convert<V>(Lanes<Level<T>, N>::load(values));
        for (auto& sum : sums) {
            sum = sum + product;
            product = product * x;
        }
        x = x + V{N};
    }
    std::array<V, 4> totals{};
    for (int p = 0; p < 4; ++p) {
        V lanes[N];
        sums[p].store(lanes);
        for (const V lane : lanes) totals[p] += lane;
    }
    return totals;
}

template <class L, class T, class Sum>
TzoResultCode measure(Image<const T> src, TzoExtent size, Record<Sum>* record)
{
    if (const auto status = null(src.pixels, record)) return status;
    if (record->id != Record<Sum>::kind) return StatusBadSpecId;
    if (const auto status = firstOf(badStep(src.step), badSize(size))) return status;
    if (src.step < std::ptrdiff_t{size.width} * L::stride * int{sizeof(T)}) return StatusStepBelowRow;

    using V = std::conditional_t<std::is_integral_v<Sum>, std::uint64_t, Sum>;
    V moments[3][4][4] = {};
    for (int y = 0; y < size.height; ++y)
        for (int c = 0; c < L::used; ++c) {
            auto ofRow = rowMoments<V, L::stride>(src.row(y) + c, size.width);
            for (int q = 0; q < 4; ++q)
                for (int p = 0; p < 4 - q; ++p) {
                    moments[c][q][p] += ofRow[p];
                    ofRow[p] *= static_cast<V>(y);
                }
        }
    record->channels = L::used;
    std::memcpy(record->moments, moments, sizeof(moments));
    return StatusOk;
}

// ---- Results ----------------------------------------------------------------------------------------------

// The raw moments of a channel, m with the order of x and that of y.
struct Raw {
    double m00, m10, m20, m30, m01, m11, m21, m02, m12, m03;

    template <class Sum> Raw(const Record<Sum>& record, int channel)
    {
        const auto m = [&](int p, int q) { return static_cast<double>(record.moments[channel][q][p]); };
        m00 = m(0, 0), m10 = m(1, 0), m20 = m(2, 0), m30 = m(3, 0), m01 = m(0, 1);
        m11 = m(1, 1), m21 = m(2, 1), m02 = m(0, 2), m12 = m(1, 2), m03 = m(0, 3);
    }

    // Around the point (-a, -b).
    double spatial(int p, int q, double a, double b) const
    {
        switch (10 * p + q) {
        case 0:
            return m00;
        case 1:
            return b * m00 + m01;
        case 2:
            return 2 * b * m01 + m02 + b * b * m00;
        case 3:
            return ((b * m01 + m02) * 3 + b * b * m00) * b + m03;
        case 10:
            return a * m00 + m10;
        case 11:
            return (b * m00 + m01) * a + (b * m10 + m11);
        case 12:
            return ((a * m00 + m10) * b + 2 * a * m01) * b + (a * m02 + m12 + 2 * b * m11);
        case 20:
            return 2 * a * m10 + m20 + a * a * m00;
        case 21:
            return (2 * a * m10 + m20 + a * a * m00) * b + (2 * a * m11 + m21 + a * a * m01);
        default:
            return ((a * m10 + m20) * 3 + a * a * m00) * a + m30;
        }
    }

    // Around the centre of mass.
    double central(int p, int q) const
    {
        const double share = 1 / m00, x = m10 * share, y = share * m01;
        switch (10 * p + q) {
        case 0:
            return m00;
        case 2:
            return m02 - y * m01;
        case 3:
            return (2 * y * m01 - 3 * m02) * y + m03;
        case 11:
            return m11 - x * m01;
        case 12:
            return (y * m10 - m11) * 2 * y + (m12 - x * m02);
        case 20:
            return m20 - x * m10;
        case 21:
            return (x * m01 - m11) * 2 * x + (m21 - y * m20);
        case 30:
            return (2 * x * m10 - 3 * m20) * x + m30;
        default:
            return 0; // around the centre, nothing leans to a side
        }
    }
};

enum Form { Plain, Normalized };

// 64-bit integers are cut toward zero.
template <class Sum> Sum stored(double value, int scaleFactor)
{
    if constexpr (std::is_integral_v<Sum>)
        return _mm_cvttsd_si64(_mm_set_sd(std::scalbln(value, -static_cast<long>(scaleFactor))));
    else
        return value;
}

template <class Sum> TzoResultCode badMass(Sum m00)
{
    const bool isZero = std::is_integral_v<Sum> ? m00 == 0 : !(std::abs(m00) > DBL_EPSILON);
    return isZero ? StatusMomentZero : StatusOk;
}

template <class Sum> TzoResultCode badChannel(const Record<Sum>& record, int channel)
{
    return channel < 0 || channel >= record.channels ? StatusBadChannel : StatusOk;
}

// value(raw) gives the moment without normalisation.
template <class Sum, class Value>
TzoResultCode moment(const Record<Sum>* record, int p, int q, int channel, Form form, bool needsMass,
                     Sum* result, int scaleFactor, Value value)
{
    if (const auto status = null(record, result)) return status;
    if (record->id != Record<Sum>::kind) return StatusBadSpecId;
    if (p < 0 || q < 0 || std::ptrdiff_t{p} + q > 3) return StatusBadSize;
    if (const auto status = badChannel(*record, channel)) return status;
    const Sum m00 = record->moments[channel][0][0];
    if (const auto status = needsMass || form == Normalized ? badMass(m00) : StatusOk) return status;

    double moment = value(Raw(*record, channel));
    if (form == Normalized)
        moment = static_cast<double>(stored<Sum>(moment, 0)) *
                 std::pow(static_cast<double>(m00), -0.5 * (p + q + 2));
    *result = stored<Sum>(moment, scaleFactor);
    return StatusOk;
}
template <class Sum>
TzoResultCode spatial(const Record<Sum>* record, int p, int q, int channel, TzoCoord offset, Form form,
                      Sum* result, int scaleFactor = 0)
{
    return moment(record, p, q, channel, form, false, result, scaleFactor,
                  [&](const Raw& raw) { return raw.spatial(p, q, offset.x, offset.y); });
}
template <class Sum>
TzoResultCode central(const Record<Sum>* record, int p, int q, int channel, Form form, Sum* result,
                      int scaleFactor = 0)
{
    return moment(record, p, q, channel, form, true, result, scaleFactor,
                  [&](const Raw& raw) { return raw.central(p, q); });
}

template <class Sum>
TzoResultCode hu(const Record<Sum>* record, int channel, Sum* results, int scaleFactor = 0)
{
    if (const auto status = null(record, results)) return status;
    if (record->id != Record<Sum>::kind) return StatusBadSpecId;
    if (const auto status = badChannel(*record, channel)) return status;
    if (const auto status = badMass<Sum>(record->moments[channel][0][0])) return status;

    const Raw raw(*record, channel);
    // The last bits of integer records come from roots and products.
    const double share = 1 / raw.m00;
    const double second = std::is_integral_v<Sum> ? share * share : std::pow(raw.m00, -2);
    const double third = std::is_integral_v<Sum> ? std::sqrt(share) * share * share : std::pow(raw.m00, -2.5);
    const double n20 = raw.central(2, 0) * second, n11 = raw.central(1, 1) * second;
    const double n02 = raw.central(0, 2) * second;
    const double n30 = raw.central(3, 0) * third, n21 = raw.central(2, 1) * third;
    const double n12 = raw.central(1, 2) * third, n03 = raw.central(0, 3) * third;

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
    for (const double invariant : invariants) *results++ = stored<Sum>(invariant, scaleFactor);
    return StatusOk;
}

// ---- Records ----------------------------------------------------------------------------------------------

template <class Sum> TzoResultCode init(Record<Sum>* record, TzoAccuracyHint hint)
{
    if (!record) return StatusNullPointer;
    record->hint = hint;
    record->channels = Record<Sum>::nothingMeasured;
    record->id = Record<Sum>::kind;
    return StatusOk;
}

template <class R> TzoResultCode initAlloc(R** moments, TzoAccuracyHint hint)
{
    if (!moments) return StatusNullPointer;
    auto* const record = static_cast<R*>(tzoMalloc(sizeof(R)));
    if (!record) return StatusNoMemory;
    init(record, hint);
    *moments = record;
    return StatusOk;
}

template <class Sum> TzoResultCode release(Record<Sum>* record)
{
    if (!record) return StatusNullPointer;
    if (record->id != Record<Sum>::kind) return StatusBadSpecId;
    tzoFree(record);
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_MOMENTS(name, T, layout, precision)                                                              \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize,                                \
                                TzoMomentAccumulator_##precision* moments)                                   \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::measure<tzo::layout>(tzo::Image<const T>{src, srcStep}, roiSize, moments);               \
    }
#include "tzoi/moments.inc"

#define TZO_MOMENT_SIZE(name, precision)                                                                     \
    TzoResultCode TZO_CALL name(TzoAccuracyHint, int* size)                                                  \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        if (!size) return StatusNullPointer;                                                                 \
        *size = sizeof(TzoMomentAccumulator_##precision);                                                    \
        return StatusOk;                                                                                     \
    }
#define TZO_MOMENT_INIT(name, precision)                                                                     \
    TzoResultCode TZO_CALL name(TzoMomentAccumulator_##precision* moments, TzoAccuracyHint hint)             \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::init(moments, hint);                                                                     \
    }
#define TZO_MOMENT_INITALLOC(name, precision)                                                                \
    TzoResultCode TZO_CALL name(TzoMomentAccumulator_##precision** moments, TzoAccuracyHint hint)            \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::initAlloc(moments, hint);                                                                \
    }
#define TZO_MOMENT_FREE(name, precision)                                                                     \
    TzoResultCode TZO_CALL name(TzoMomentAccumulator_##precision* moments) { return tzo::release(moments); }
#define TZO_MOMENT_SPATIAL(name, form)                                                                       \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64f* moments, int xOrder, int yOrder,             \
                                int channel, TzoCoord offset, Tzo64f* result)                                \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::spatial(moments, xOrder, yOrder, channel, offset, tzo::form, result);                    \
    }
#define TZO_MOMENT_SPATIAL_Sfs(name, form)                                                                   \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64s* moments, int xOrder, int yOrder,             \
                                int channel, TzoCoord offset, Tzo64s* result, int scaleFactor)               \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::spatial(moments, xOrder, yOrder, channel, offset, tzo::form, result, scaleFactor);       \
    }
#define TZO_MOMENT_CENTRAL(name, form)                                                                       \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64f* moments, int xOrder, int yOrder,             \
                                int channel, Tzo64f* result)                                                 \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::central(moments, xOrder, yOrder, channel, tzo::form, result);                            \
    }
#define TZO_MOMENT_CENTRAL_Sfs(name, form)                                                                   \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64s* moments, int xOrder, int yOrder,             \
                                int channel, Tzo64s* result, int scaleFactor)                                \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::central(moments, xOrder, yOrder, channel, tzo::form, result, scaleFactor);               \
    }
#define TZO_MOMENT_HU(name)                                                                                  \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64f* moments, int channel, Tzo64f results[7])     \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::hu(moments, channel, results);                                                           \
    }
#define TZO_MOMENT_HU_Sfs(name)                                                                              \
    TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64s* moments, int channel, Tzo64s results[7],     \
                                int scaleFactor)                                                             \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::hu(moments, channel, results, scaleFactor);                                              \
    }
#include "tzoi/moment.inc"

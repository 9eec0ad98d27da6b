// tzoiCrossCorr and tzoiSqrDistance: how much a template looks like the pixels under it.
#include "tzoi/match.h"

#include "frame/checks.h"
#include "match/engine.h"

namespace tzo {
namespace {

TzoResultCode larger(TzoExtent pattern, TzoExtent src)
{
    return pattern.width > src.width || pattern.height > src.height ? StatusBadSize : StatusOk;
}
template <class T, class D>
TzoResultCode check(Image<const T> src, TzoExtent srcSize, Image<const T> pattern, TzoExtent patternSize,
                    Image<D> dst)
{
    return firstOf(null(src.pixels, pattern.pixels, dst.pixels), badSize(srcSize, patternSize),
                   larger(patternSize, srcSize), badStep(src.step, pattern.step, dst.step));
}
// The lowest byte once chose between direct sums and transforms.
TzoResultCode badKind(const Comparison& comparison)
{
    const auto shape = comparison.shape(), normalization = comparison.normalization();
    const bool valid = (comparison.kind & 0xFF) <= TzoAlgorithmFFT &&
                       (shape == TzoResultFull || shape == TzoResultSame || shape == TzoResultValid) &&
                       (normalization == TzoNormalizeNone || normalization == TzoNormalize ||
                        (normalization == TzoNormalizeLevel && !comparison.distances));
    return valid ? StatusOk : StatusBadAlgType;
}

template <class L, class T, class D>
TzoResultCode match(const Comparison& comparison, Image<const T> src, TzoExtent srcSize,
                    Image<const T> pattern, TzoExtent patternSize, Image<D> dst, int scaleFactor = 0)
{
    if (const auto status = check(src, srcSize, pattern, patternSize, dst)) return status;
    return match(comparison, matchTask<L>(src, srcSize, pattern, patternSize, dst, scaleFactor));
}
template <class T, class D>
TzoResultCode matchAs(const Comparison& comparison, Image<const T> src, TzoExtent srcSize,
                      Image<const T> pattern, TzoExtent patternSize, Image<D> dst, Tzo8u* buffer,
                      int scaleFactor = 0)
{
    if (const auto status =
            firstOf(check(src, srcSize, pattern, patternSize, dst), null(buffer), badKind(comparison)))
        return status;
    return match(comparison, matchTask<C1>(src, srcSize, pattern, patternSize, dst, scaleFactor), buffer);
}

TzoResultCode reportBytes(const Comparison& comparison, TzoExtent srcSize, TzoExtent patternSize, int* size)
{
    if (const auto status = firstOf(null(size), badSize(srcSize, patternSize), larger(patternSize, srcSize),
                                    badKind(comparison)))
        return status;
    constexpr int alignment = 64;
    const std::ptrdiff_t bytes = matchBytes(comparison, srcSize, patternSize);
    const bool fits = bytes <= INT32_MAX - alignment;
    *size = fits ? static_cast<int>(bytes) + alignment : 0;
    return fits ? StatusOk : StatusNoMemory;
}

template <TzoAlgorithmWord kind, class L, class T, class D> constexpr Tzo64f leastSpread()
{
    constexpr bool exception = kind == (TzoResultValid | TzoNormalizeLevel) && std::is_same_v<L, C1>;
    if (std::is_same_v<T, Tzo64f>) return 0x1p-104;
    return std::is_same_v<D, Tzo8u> || (exception && std::is_same_v<T, Tzo16u>) ? 0x1p-23 : 0x1p-46;
}

} // namespace
} // namespace tzo

#define TZO_MATCH_R(name, shape, normalization, T, D, L)                                                     \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,              \
                                int patternStep, TzoExtent patternSize, D* dst, int dstStep)                 \
    {                                                                                                        \
        using namespace tzo;                                                                                 \
        constexpr auto kind = shape | normalization;                                                         \
        return match<L, T, D>({kind, TZO_DISTANCES, leastSpread<kind, L, T, D>()}, {src, srcStep}, srcSize,  \
                              {pattern, patternStep}, patternSize, {dst, dstStep});                          \
    }
#define TZO_MATCH_RSfs(name, shape, normalization, T, D, L)                                                  \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,              \
                                int patternStep, TzoExtent patternSize, D* dst, int dstStep,                 \
                                int scaleFactor)                                                             \
    {                                                                                                        \
        using namespace tzo;                                                                                 \
        constexpr auto kind = shape | normalization;                                                         \
        return match<L, T, D>({kind, TZO_DISTANCES, leastSpread<kind, L, T, D>()}, {src, srcStep}, srcSize,  \
                              {pattern, patternStep}, patternSize, {dst, dstStep}, scaleFactor);             \
    }
#define TZO_MATCH_AS_R(name, T, D)                                                                           \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,              \
                                int patternStep, TzoExtent patternSize, D* dst, int dstStep,                 \
                                TzoAlgorithmWord algorithm, Tzo8u* buffer)                                   \
    {                                                                                                        \
        return tzo::matchAs<T, D>({algorithm, TZO_DISTANCES}, {src, srcStep}, srcSize,                       \
                                  {pattern, patternStep}, patternSize, {dst, dstStep}, buffer);              \
    }
#define TZO_MATCH_AS_RSfs(name, T, D)                                                                        \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,              \
                                int patternStep, TzoExtent patternSize, D* dst, int dstStep,                 \
                                int scaleFactor, TzoAlgorithmWord algorithm, Tzo8u* buffer)                  \
    {                                                                                                        \
        return tzo::matchAs<T, D>({algorithm, TZO_DISTANCES}, {src, srcStep}, srcSize,                       \
                                  {pattern, patternStep}, patternSize, {dst, dstStep}, buffer, scaleFactor); \
    }

#define TZO_DISTANCES false
#include "tzoi/crosscorr.inc"
#undef TZO_DISTANCES
#define TZO_DISTANCES true
#include "tzoi/sqrdistance.inc"

TzoResultCode TZO_CALL tzoiCrossCorrNormGetBufferSize(TzoExtent srcSize, TzoExtent patternSize,
                                                      TzoAlgorithmWord algorithm, int* size)
{
    return tzo::reportBytes({algorithm, false}, srcSize, patternSize, size);
}
TzoResultCode TZO_CALL tzoiSqrDistanceNormGetBufferSize(TzoExtent srcSize, TzoExtent patternSize,
                                                        TzoAlgorithmWord algorithm, int* size)
{
    return tzo::reportBytes({algorithm, true}, srcSize, patternSize, size);
}

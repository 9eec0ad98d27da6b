// tzoiCrossCorr and tzoiSqrDistance: template matching by cross-correlation and by squared distance.
#include "tzoi/match.h"

#include "frame/checks.h"
#include "match/engine.h"

namespace tzo::match {
namespace {

// A template larger than the source in either direction is refused for every shape, full and same
// included. Extents that pass this comparison go on to checkSize.
TzoResultCode checkSizes(TzoExtent src, TzoExtent pattern)
{
    const bool larger = pattern.width > src.width || pattern.height > src.height;
    return larger ? StatusBadSize : checkSize(src, pattern);
}
// The order decides which status a call with several bad arguments returns: pointers first, then
// sizes, then steps. Only the task's description is looked at here, no pixels.
TzoResultCode checkTask(const MatchTask& task)
{
    const auto &src = task.src.image, &pattern = task.pattern.image;
    const auto& dst = task.dst.image;
    return firstError(checkPointers(src.pixels, pattern.pixels, dst.pixels),
                      checkSizes(task.srcSize, task.patternSize),
                      checkStep(src.step, pattern.step, dst.step));
}
// The lowest byte, a wish for direct sums or transforms, changes nothing.
TzoResultCode checkKind(const Measure& measure)
{
    // Each field must equal one of the listed values. Level normalization exists for products
    // only, so together with distances it is a bad algorithm.
    const auto shape = measure.shape(), normalization = measure.normalization();
    const bool valid = (measure.kind & 0xFF) <= TzoAlgorithmFFT &&
                       (shape == TzoResultFull || shape == TzoResultSame || shape == TzoResultValid) &&
                       (normalization == TzoNormalizeNone || normalization == TzoNormalize ||
                        (normalization == TzoNormalizeLevel && !measure.distances));
    return valid ? StatusOk : StatusBadAlgType;
}

// For functions whose kind is fixed at compile time, so it needs no check. Without a buffer,
// matchTemplate takes its own work memory for the call.
TzoResultCode checkAndMatch(const Measure& measure, const MatchTask& task)
{
    const auto status = checkTask(task);
    return status ? status : matchTemplate(measure, task);
}
// Here the kind comes from the caller and must be checked. A null buffer has to be refused too:
// matchTemplate would take it as the request to get memory itself.
TzoResultCode checkAndMatch(const Measure& measure, const MatchTask& task, Tzo8u* buffer)
{
    const auto status = firstError(checkTask(task), checkPointers(buffer), checkKind(measure));
    return status ? status : matchTemplate(measure, task, buffer);
}

TzoResultCode reportBytes(const Measure& measure, TzoExtent srcSize, TzoExtent patternSize, int* size)
{
    // A failure here returns before anything is reported, so `size` is not used unless it passed
    // its own check.
    if (const auto status =
            firstError(checkPointers(size), checkSizes(srcSize, patternSize), checkKind(measure)))
        return status;
    // A contract: no FFT has twice the size of such a template.
    if (patternSize.width > 1 << 28 || patternSize.height > 1 << 27)
        return report(0, size, StatusOrderTooLarge);
    // The leastSpread of this measure is only the default. The caller's types are not known here,
    // so the size must not depend on them.
    return report(matchBytes(measure, srcSize, patternSize), size);
}

// The thresholds for flat windows, with their one exception, are a contract: see tzoi/match.h.
template <TzoAlgorithmWord kind, class T, class D, class L> constexpr Tzo64f leastSpread()
{
    // With one channel of Tzo16u, valid shape and level normalization, even a Tzo32f result gets
    // 2^-23. The same types with the full shape get 2^-46.
    constexpr bool isException =
        kind == (TzoResultValid | TzoNormalizeLevel) && std::is_same_v<T, Tzo16u> && std::is_same_v<L, C1>;
    // This test comes first, so the source type decides for Tzo64f, whatever the result type is.
    if (std::is_same_v<T, Tzo64f>) return 0x1p-104;
    return std::is_same_v<D, Tzo8u> || isException ? 0x1p-23 : 0x1p-46;
}

} // namespace
} // namespace tzo::match

using namespace tzo;
using namespace tzo::match;

// The parameter names are fixed because TZO_TASK refers to them. Both macros must be used in the
// same function.
#define TZO_ARGUMENTS(T, D)                                                                                  \
    const T *src, int srcStep, TzoExtent srcSize, const T *pattern, int patternStep, TzoExtent patternSize,  \
        D *dst, int dstStep
#define TZO_TASK(T, D, L, scaleFactor)                                                                       \
    matchTask<L, T, D>({src, srcStep}, srcSize, {pattern, patternStep}, patternSize, {dst, dstStep},         \
                       scaleFactor)
// TZO_DISTANCES is no parameter: it is looked up where the macro is expanded, so the definition in
// force at the include counts. `kind` must be a constant, as it is also a template argument.
#define TZO_MEASURE(kind, T, D, L) Measure(kind, TZO_DISTANCES, leastSpread<kind, T, D, L>())

// The guard is declared before the work and so lasts until the result is computed. These functions
// have no scale parameter and pass 0.
#define TZO_MATCH_R(name, shape, normalization, T, D, L)                                                     \
    TzoResultCode TZO_CALL name(TZO_ARGUMENTS(T, D))                                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return checkAndMatch(TZO_MEASURE(shape | normalization, T, D, L), TZO_TASK(T, D, L, 0));             \
    }
#define TZO_MATCH_RSfs(name, shape, normalization, T, D, L)                                                  \
    TzoResultCode TZO_CALL name(TZO_ARGUMENTS(T, D), int scaleFactor)                                        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return checkAndMatch(TZO_MEASURE(shape | normalization, T, D, L), TZO_TASK(T, D, L, scaleFactor));   \
    }
// The algorithm is a runtime value, so leastSpread<>() cannot be used and the threshold stays at
// Measure's default, 2^-46, for all types. The layout is always C1.
#define TZO_MATCH_AS_R(name, T, D)                                                                           \
    TzoResultCode TZO_CALL name(TZO_ARGUMENTS(T, D), TzoAlgorithmWord algorithm, Tzo8u* buffer)              \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return checkAndMatch({algorithm, TZO_DISTANCES}, TZO_TASK(T, D, C1, 0), buffer);                     \
    }
#define TZO_MATCH_AS_RSfs(name, T, D)                                                                        \
    TzoResultCode TZO_CALL name(TZO_ARGUMENTS(T, D), int scaleFactor, TzoAlgorithmWord algorithm,            \
                                Tzo8u* buffer)                                                               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return checkAndMatch({algorithm, TZO_DISTANCES}, TZO_TASK(T, D, C1, scaleFactor), buffer);           \
    }

#define TZO_DISTANCES false
#include "match/crosscorr.inc"
#undef TZO_DISTANCES
// The old definition had to be removed first, since a macro may not be redefined with another
// value. The two functions below don't use it and name their flag themselves.
#define TZO_DISTANCES true
#include "match/sqrdistance.inc"

TzoResultCode TZO_CALL tzoiCrossCorrNormGetBufferSize(TzoExtent srcSize, TzoExtent patternSize,
                                                      TzoAlgorithmWord algorithm, int* size)
{
    const ExceptionGuard masked;
    return reportBytes({algorithm, false}, srcSize, patternSize, size);
}
// The flag must match that of the matching functions: with `true`, level normalization is rejected
// here just as it is there.
TzoResultCode TZO_CALL tzoiSqrDistanceNormGetBufferSize(TzoExtent srcSize, TzoExtent patternSize,
                                                        TzoAlgorithmWord algorithm, int* size)
{
    const ExceptionGuard masked;
    return reportBytes({algorithm, true}, srcSize, patternSize, size);
}

// tzoiHistogram: histograms whose levels lie in a plan, and the functions that build it.
#include "tzoi/histogram.h"

#include "frame/checks.h"
#include "frame/memory/bytes.h"
#include "stats/histogram.h"

// It may lie at any address. The levels follow the header, channel after channel: Tzo32s for integer pixels,
// else Tzo32f.
struct [[gnu::packed]] TzoHistogramPlan {
    // Found in id, it marks a finished plan; countWithPlan and tzoiHistogramGetLevels reject a
    // plan without it.
    static constexpr Tzo32s magic = 0x74736968; // "hist"
    // The levels start at this offset, whatever the size of the members, so planBytes and levels()
    // must both use it.
    static constexpr int headerBytes = 48;

    Tzo32s id;
    TzoPixelType type;
    Tzo32s channels;
    // Channels that the plan lacks have 0. The counts also locate the levels, so they must be set
    // before levels() is called.
    Tzo32s levelCounts[4];

    template <class T> tzo::Unaligned<T>* levels(int channel)
    {
        // With counts of 5 and 3, the levels of channel 2 start 48 + (5 + 3) * 4 = 80 bytes into
        // the plan. T must be the type that was stored.
        auto* levels = reinterpret_cast<tzo::Unaligned<T>*>(reinterpret_cast<std::byte*>(this) + headerBytes);
        for (int c = 0; c < channel; ++c) levels += levelCounts[c];
        return levels;
    }
    template <class T> const tzo::Unaligned<T>* levels(int channel) const
    {
        return const_cast<TzoHistogramPlan*>(this)->levels<T>(channel);
    }
};

namespace tzo::stats {
namespace {

using Plan = TzoHistogramPlan;

// Bytes of work memory for each channel, a contract; -1 for other types.
constexpr int bufferBytes(TzoPixelType type)
{
    switch (type) {
    case TzoPixel8u:
        // byteHistogram keeps its counters on the stack, yet countWithPlan still asks for a
        // buffer.
        return 4 << 8;
    case TzoPixel16u:
    case TzoPixel16s:
        return sizeof(Tzo32u) * tableCounters;
    case TzoPixel32f:
        return 0;
    default:
        return -1;
    }
}
constexpr TzoResultCode checkType(TzoPixelType type)
{
    return bufferBytes(type) < 0 ? StatusBadDataType : StatusOk;
}

Bytes planBytes(const int* levelCounts, int channels)
{
    Bytes bytes = Plan::headerBytes;
    // tzoiHistogramInit calls this before it has checked the counts, so negative ones count as 0.
    // Both kinds of level take 4 bytes, so the pixel type does not matter: two channels of 257
    // levels need 48 + 2 * 257 * 4 = 2104 bytes.
    for (int c = 0; c < channels; ++c) bytes += Bytes(std::max(levelCounts[c], 0)) * sizeof(Tzo32s);
    return bytes;
}

// Toward zero, and saturated; NaN becomes the smallest number.
Tzo32s truncated(Tzo64f level)
{
    // The order of arguments decides about NaN: std::max returns its first argument where the
    // comparison fails. -2.7 becomes -2, and 3e9 becomes 2147483647.
    return static_cast<Tzo32s>(std::min<Tzo64f>(std::max<Tzo64f>(INT32_MIN, level), INT32_MAX));
}

// levelOf(channel, i) gives the levels.
template <class F>
void writePlan(Plan* plan, TzoPixelType type, const int* levelCounts, int channels, F levelOf)
{
    // The plan counts as invalid until its levels are in place.
    plan->id = 0;
    plan->type = type;
    plan->channels = channels;
    for (int c = 0; c < 4; ++c) plan->levelCounts[c] = c < channels ? levelCounts[c] : 0;
    for (int c = 0; c < channels; ++c)
        for (int i = 0; i < levelCounts[c]; ++i)
            if (type == TzoPixel32f)
                plan->levels<Tzo32f>(c)[i] = static_cast<Tzo32f>(levelOf(c, i));
            else
                plan->levels<Tzo32s>(c)[i] = truncated(levelOf(c, i));
    plan->id = Plan::magic;
}

template <class L, class T>
TzoResultCode countWithPlan(Image<const T> src, TzoExtent size, Tzo32s* const* histograms, const Plan* plan,
                            Tzo8u* buffer)
{
    // 32f has no use for the buffer, so null is accepted there.
    constexpr bool buffered = sizeof(T) < 4;
    if (const auto status = firstError(checkPointers(src.pixels, histograms, plan),
                                       buffered ? checkPointers(buffer) : StatusOk))
        return status;
    for (int c = 0; c < L::used; ++c)
        if (!histograms[c]) return StatusNullPointer;
    if (const auto status = checkSize(size)) return status;
    // A row has to fit the step: 100 pixels of three 16-bit channels need 600 bytes. Negative
    // steps fail as well.
    if (src.step < std::ptrdiff_t{size.width} * L::channels * int{sizeof(T)}) return StatusBadStep;
    // The levels are stored for one pixel type and channel count; with others they would be read
    // in the wrong format or from the wrong place.
    if (plan->id != Plan::magic || plan->type != pixelTypeOf<T> || plan->channels != L::channels)
        return StatusBadArgument;

    Bins<T> bins[L::used];
    for (int c = 0; c < L::used; ++c)
        bins[c] = {plan->template levels<Level<T>>(c), plan->levelCounts[c], histograms[c]};
    // Small images and the other types pass null, so the buffer is left alone and countChannel
    // takes another way.
    countBins<L>(src, size, bins,
                 tableSize<T>(size) ? reinterpret_cast<Unaligned<Tzo32u>*>(buffer) : nullptr);
    return StatusOk;
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

TzoResultCode TZO_CALL tzoiHistogramGetBufferSize(TzoPixelType type, TzoExtent roiSize,
                                                  const int levelCounts[], int channels, int, int* planSize,
                                                  int* bufferSize)
{
    if (const auto status = firstError(checkPointers(levelCounts, planSize, bufferSize), checkSize(roiSize),
                                       checkChannels(channels)))
        return status;
    for (int c = 0; c < channels; ++c)
        if (levelCounts[c] < 2) return StatusTooFewHistLevels;
    const Bytes bytes = planBytes(levelCounts, channels);
    // The type is checked before bufferBytes(type) is multiplied, as that is -1 for unsupported
    // ones.
    if (const auto status = firstError(checkBytes(bytes), checkType(type))) return status;
    return report(bytes, planSize, bufferBytes(type) * channels, bufferSize);
}

TzoResultCode TZO_CALL tzoiHistogramInit(TzoPixelType type, const Tzo32f* const levels[],
                                         const int levelCounts[], int channels, TzoHistogramPlan* plan)
{
    const ExceptionGuard masked;
    if (const auto status =
            firstError(checkType(type), checkPointers(levels, levelCounts, plan), checkChannels(channels)))
        return status;
    if (const auto status = checkBytes(planBytes(levelCounts, channels))) return status;
    for (int c = 0; c < channels; ++c) {
        if (!levels[c]) return StatusNullPointer;
        if (levelCounts[c] < 2) return StatusTooFewHistLevels;
        // Equal neighbours are refused. For integer pixels, levels may still meet after
        // truncation: 1.2 and 1.7 both become 1, which leaves an empty range between them.
        for (int i = 1; i < levelCounts[c]; ++i)
            if (levels[c][i - 1] >= levels[c][i]) return StatusBadRange;
    }
    // Nothing is written before the checks have passed, so a call that they end leaves the plan as
    // it was.
    writePlan(plan, type, levelCounts, channels, [&](int c, int i) { return levels[c][i]; });
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiHistogramUniformInit(TzoPixelType type, const Tzo32f lower[], const Tzo32f upper[],
                                                const int levelCounts[], int channels, TzoHistogramPlan* plan)
{
    const PlanGuard nearest;
    if (const auto status = firstError(checkType(type), checkPointers(lower, upper, levelCounts, plan),
                                       checkChannels(channels)))
        return status;
    for (int c = 0; c < channels; ++c) {
        if (levelCounts[c] < 2) return StatusTooFewHistLevels;
        if (lower[c] >= upper[c]) return StatusBadRange;
    }
    if (const auto status = checkBytes(planBytes(levelCounts, channels))) return status;
    // In 64f, the difference of two finite 32f bounds cannot overflow.
    const auto range = [&](int c) { return Tzo64f{upper[c]} - lower[c]; };
    // Both ends are taken from the bounds themselves, free of rounding. The first return spells
    // out Tzo64f because the returns of this lambda must agree in type.
    writePlan(plan, type, levelCounts, channels, [&](int c, int i) {
        if (i == 0) return Tzo64f{lower[c]};
        // Multiplied first, so that whole levels are exact: they are truncated.
        return i == levelCounts[c] - 1 ? upper[c] : lower[c] + range(c) * i / (levelCounts[c] - 1);
    });
    // The plan is complete even when this warns. With fewer whole steps than bins, levels
    // coincide: 0 to 3 with 5 levels gives 0, 0, 1, 2, 3.
    for (int c = 0; c < channels; ++c)
        if (type != TzoPixel32f && range(c) < levelCounts[c] - 1) return WarningSizeExceedsSpec;
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiHistogramGetLevels(const TzoHistogramPlan* plan, Tzo32f* const levels[])
{
    const PlanGuard nearest;
    if (const auto status = checkPointers(plan, levels)) return status;
    if (plan->id != Plan::magic) return StatusBadArgument;
    // For integer pixels the truncated levels come back: 2.7 given to tzoiHistogramInit reads 2.
    // Each levels[c] needs room for levelCounts[c] numbers.
    for (int c = 0; c < plan->channels; ++c)
        if (plan->type == TzoPixel32f)
            std::copy_n(plan->levels<Tzo32f>(c), plan->levelCounts[c], levels[c]);
        else
            std::copy_n(plan->levels<Tzo32s>(c), plan->levelCounts[c], levels[c]);
    return StatusOk;
}

#define TZO_HISTOGRAM(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo32s* histogram,             \
                                const TzoHistogramPlan* plan, Tzo8u* buffer)                                 \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return countWithPlan<layout, T>({src, srcStep}, roiSize, &histogram, plan, buffer);                  \
    }
#define TZO_HISTOGRAMS(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo32s* const histograms[],    \
                                const TzoHistogramPlan* plan, Tzo8u* buffer)                                 \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return countWithPlan<layout, T>({src, srcStep}, roiSize, histograms, plan, buffer);                  \
    }
#include "stats/histogram.inc"

// tzoiComputeThreshold_Otsu: the level that best separates dark from bright pixels.
#include "tzoi/threshold.h"

#include "frame/checks.h"
#include "stats/histogram.h"

namespace tzo::stats {
namespace {

// Otsu's method: the first level with the largest between-class variance, of the pixels up to it and those
// above it.
Tzo8u bestLevel(const std::array<Tzo64s, 256>& histogram)
{
    // Taking the middle of each level moves both class means by the same 0.5, which cancels in
    // their difference.
    const auto centre = [](int level) { return level + 0.5; };
    Tzo64f pixels = 0, moment = 0;
    for (int i = 0; i < 256; ++i) pixels += histogram[i], moment += centre(i) * histogram[i];
    const Tzo64f perPixel = 1 / pixels, mean = moment * perPixel;

    // A class holding less than this share of the pixels is skipped, as its mean would come from a
    // division by almost 0. An image of one level has no other split, so `best` stays 0 whatever
    // that level is.
    constexpr Tzo64f negligible = 0x1p-23;
    Tzo64f dark = 0, darkMoment = 0, largest = 0;
    int best = 0;
    for (int i = 0; i < 256; ++i) {
        const Tzo64f probability = histogram[i] * perPixel;
        dark += probability;
        darkMoment += probability * centre(i);
        const Tzo64f bright = 1 - dark;
        if (std::min(dark, bright) < negligible || std::max(dark, bright) > 1 - negligible) continue;

        // The bright mean needs no second sum: the overall mean is `darkMean * dark + brightMean *
        // bright`, solved here for the latter.
        const Tzo64f darkMean = darkMoment / dark, brightMean = (mean - darkMean * dark) / bright;
        const Tzo64f difference = darkMean - brightMean;
        const Tzo64f variance = dark * bright * difference * difference;
        // Strictly greater, so that a tie keeps the lower level. With half the pixels at 10 and
        // half at 20, levels 10 to 19 all give 0.5 * 0.5 * 100 = 25, and 10 is returned.
        if (variance > largest) largest = variance, best = i;
    }
    return static_cast<Tzo8u>(best);
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

TzoResultCode TZO_CALL tzoiComputeThreshold_Otsu_8u_C1R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
                                                        Tzo8u* threshold)
{
    const ExceptionGuard masked;
    if (const auto status = firstError(checkPointers(src, threshold), checkSize(roiSize))) return status;
    if (srcStep < roiSize.width) return StatusBadStep;
    *threshold = bestLevel(byteHistogram<1>({src, srcStep}, roiSize));
    return StatusOk;
}

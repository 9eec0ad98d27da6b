// tzoiSSIM: structural similarity, pixel by pixel, from images of local means.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/pointwise.h"

#include <cfloat>

namespace tzo::stats {
namespace {

// c1 stabilises the luminance term, c2 that of contrast and structure.
struct Similarity {
    Tzo32f c1, c2;

    // The arguments arrive in the order in which the entry point lists its sources: two means, two
    // means of squares, and the mean of products.
    auto operator()(auto mean1, auto mean2, auto square1, auto square2, auto product) const
    {
        const auto p = mean1 * mean2, means = p + p, squares = mean1 * mean1 + mean2 * mean2;
        // Twice the product less `means` is twice the covariance, and the squares less `squares`
        // are the sum of both variances. For two equal images with mean 2 and mean square 5, both
        // fractions have equal parts, (c2 + 2) and (c1 + 8), and the result is 1.
        return (c2 + ((product + product) - means)) * (c1 + means) /
               ((c2 + ((square1 + square2) - squares)) * (c1 + squares));
    }
};

// The same in double precision. Its order of additions differs, and both are contracts.
struct AccurateSimilarity {
    Tzo64f c1, c2;

    // Every input is widened before the first operation and only the final quotient is rounded to
    // 32 bits.
    auto operator()(auto... values) const { return convert<Tzo32f>(of(convert<Tzo64f>(values)...)); }
    auto of(auto mean1, auto mean2, auto square1, auto square2, auto product) const
    {
        const auto p = mean1 * mean2, means = p + p, squares = mean1 * mean1 + mean2 * mean2;
        // Here c2 takes part in the first subtraction, whereas the single precision form adds it
        // last. Regrouping either one can change the last bits of the result.
        return (c1 + means) * (((c2 - means) + product) + product) /
               ((c1 + squares) * (((c2 - squares) + square1) + square2));
    }
};

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

TzoResultCode TZO_CALL tzoiSSIM_32f_C1R(const Tzo32f* mean1, int mean1Step, const Tzo32f* mean2,
                                        int mean2Step, const Tzo32f* square1, int square1Step,
                                        const Tzo32f* square2, int square2Step, const Tzo32f* product,
                                        int productStep, Tzo32f* dst, int dstStep, TzoExtent roiSize,
                                        Tzo32f c1, Tzo32f c2, TzoAccuracyHint hint)
{
    const ExceptionGuard masked;
    if (const auto status =
            firstError(checkPointers(mean1, mean2, square1, square2, product, dst), checkSize(roiSize),
                       checkStep(mean1Step, mean2Step, square1Step, square2Step, productStep, dstStep)))
        return status;
    // Positive constants keep the quotient defined where both means and both variances are 0, as
    // in black areas.
    if (c1 <= FLT_EPSILON || c2 <= FLT_EPSILON) return StatusBadArgument;
    if (hint < TzoHintNone || hint > TzoHintAccurate) return StatusBadArgument;

    // Generic, so that each formula gets its own instantiation of the pixel loop and the hint is
    // tested once per call, not per pixel.
    const auto run = [&](auto formula) {
        using Source = Image<const Tzo32f>;
        pointwise<C1>(Image<Tzo32f>{dst, dstStep}, roiSize, formula, Source{mean1, mean1Step},
                      Source{mean2, mean2Step}, Source{square1, square1Step}, Source{square2, square2Step},
                      Source{product, productStep});
    };
    hint == TzoHintAccurate ? run(AccurateSimilarity{c1, c2}) : run(Similarity{c1, c2});
    return StatusOk;
}

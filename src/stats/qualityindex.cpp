// tzoiQualityIndex: the universal image quality index of Wang and Bovik.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/reduce.h"

#include <bit>
#include <cfloat>

namespace tzo::stats {
namespace {

// What the index of one channel is made of.
struct Statistics {
    double mean1, mean2;
    double products; // of the deviations from the means, over all pixels
    double squares;  // of the deviations in both images

    // Undefined where the images hardly vary, or both means are close to 0.
    Tzo32f index() const
    {
        const double denominator = squares * (mean1 * mean1 + mean2 * mean2);
        if (!(denominator >= FLT_EPSILON)) return std::bit_cast<Tzo32f>(0xFFC00000);
        return static_cast<Tzo32f>(4 * products * mean1 * mean2 / denominator);
    }
};

// Integers take one pass, and everything up to the last division is exact.
constexpr auto integerTerms = []<class T, int N>(Lanes<T, N> x, Lanes<T, N> y) {
    using W = std::make_unsigned_t<Wide<T>>;
    const auto difference = convert<W>(max(x, y) - min(x, y));
    return std::tuple(x, y, convert<W>(x) * convert<W>(y), difference * difference);
};
template <class L, class T> auto statistics(Image<const T> a, Image<const T> b, TzoExtent size)
{
    const auto [sum1, sum2, products, differences] = sums<L>(size, integerTerms, a, b);
    const ExactSum pixels = Tzo64s{size.width} * size.height;
    const auto n = static_cast<double>(pixels);
    std::array<Statistics, L::used> result;
    for (int c = 0; c < L::used; ++c) {
        const ExactSum s1 = sum1[c], s2 = sum2[c];
        const auto squares = 2 * products[c] + differences[c]; // 2xy + (x - y)^2 = x^2 + y^2
        result[c] = {sum1[c] / n, sum2[c] / n, static_cast<double>(pixels * products[c] - s1 * s2) / n,
                     static_cast<double>(pixels * squares - s1 * s1 - s2 * s2) / n};
    }
    return result;
}

// Floating point takes two passes, the means and then the deviations, to avoid cancellation.
constexpr auto both = [](auto x, auto y) { return std::tuple(x, y); };
constexpr auto deviations = [](auto x, auto y, auto mean1, auto mean2) {
    const auto dx = convert<Tzo64f>(x) - mean1, dy = convert<Tzo64f>(y) - mean2;
    return std::tuple(dx * dy, dx * dx + dy * dy);
};
template <class L> auto statistics(Image<const Tzo32f> a, Image<const Tzo32f> b, TzoExtent size)
{
    auto [mean1, mean2] = sums<L>(size, both, a, b);
    for (auto* means : {&mean1, &mean2})
        for (double& mean : *means) mean /= static_cast<double>(size.width) * size.height;

    const auto [products, squares] =
        sums<L>(size, deviations, a, b, Constants(mean1.data(), L{}), Constants(mean2.data(), L{}));
    std::array<Statistics, L::used> result;
    for (int c = 0; c < L::used; ++c) result[c] = {mean1[c], mean2[c], products[c], squares[c]};
    return result;
}

template <class L, class T>
TzoResultCode qualityIndex(Image<const T> a, Image<const T> b, TzoExtent size, Tzo32f* index)
{
    if (const auto status =
            firstError(checkPointers(a.pixels, b.pixels, index), checkSize(size), checkStep(a.step, b.step)))
        return status;
    TzoResultCode status = StatusOk;
    for (const Statistics& channel : statistics<L>(a, b, size)) {
        *index = channel.index();
        if (*index != *index) status = StatusQualityUndefined;
        ++index;
    }
    return status;
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

#define TZO_QUALITY_INDEX(name, T, layout)                                                                   \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, TzoExtent roiSize, \
                                Tzo32f* index)                                                               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return qualityIndex<layout, T>({src1, src1Step}, {src2, src2Step}, roiSize, index);                  \
    }
#include "stats/qualityindex.inc"

// tzoiFilter_Round16s, tzoiFilter_Round32s and tzoiFilter_Round32f: filters that round as the caller says.
#include "tzoi/filter.h"

#include "filter/quotient.h"
#include "frame/memory/bytes.h"

#include <cmath>
#include <limits>

namespace tzo::filter {
namespace {

// Filters images and rounds the results in the mode the caller names, along two paths. Integer
// weights go through filterDivided, which sums exactly and divides once at the end; 32f weights go
// through filterReal, which picks the type of the sums and rounds with RoundByMode. Both finish
// their checks before filtering starts. The macros wrap them into the public functions, and
// bufferSize answers the size queries that go with these.
template <class L, class T, class K>
TzoResultCode filterDivided(Image<const T> src, Image<T> dst, TzoExtent size, Kernel<K> kernel, int divisor,
                            TzoRounding rounding, const Tzo8u* buffer)
{
    // The order of the arguments ranks the errors: with a null image and a zero divisor, the
    // pointer is what gets reported. The work buffer comes last and is only tested for null.
    if (auto status =
            firstError(checkPointers(src.pixels, dst.pixels, kernel.weights), checkSize(size, kernel.size),
                       checkDivisor(divisor), checkSteps<L>(src, dst, size, kernel.size),
                       checkRounding(rounding), checkPointers(buffer)))
        return status;
    // The bounds are taken from the weights, so this has to follow the pointer and size checks.
    filterAndDivide<L>(src, dst, size, kernel, SumBounds(kernel), divisor, rounding);
    return StatusOk;
}

// Whether a kernel of 32f gets sums of 64f: by contract those of one or two columns, and for 16 bits those
// whose magnitudes add up to more than the largest pixel. That total is formed in 32f, in this order.
template <class T> bool needsDouble(Kernel<Tzo32f> kernel)
{
    // Comes before the test for 8 bits, so one-channel 8-bit images also get 64f sums from narrow
    // kernels.
    if (kernel.size.width < 3) return true;
    if (sizeof(T) == 1) return false;
    const auto* const weights = reinterpret_cast<const Unaligned<Tzo32f>*>(kernel.weights);
    // Widened before multiplying, so a large kernel doesn't overflow int.
    const std::ptrdiff_t count = std::ptrdiff_t{kernel.size.width} * kernel.size.height;
    Tzo32f halves[2] = {};
    // Even and odd positions add up apart, and an odd last weight joins at the end. Weights 20000,
    // -10000, 5000 give halves of 20000 and 10000, then 35000 in total: above 32767, so 16s needs
    // 64f, but below 65535.
    for (std::ptrdiff_t i = 0; i < count / 2 * 2; ++i) halves[i % 2] += std::abs(weights[i].value);
    const Tzo32f last = count % 2 ? std::abs(weights[count - 1].value) : 0;
    return halves[0] + halves[1] + last > std::numeric_limits<T>::max();
}

// A sum as an integer pixel. Those of 8u are rounded as 32f numbers, whatever they were added in.
template <class T, bool keepsAlpha> struct RoundByMode {
    TzoRounding rounding;

    auto operator()(auto sum) const
    {
        using Real = std::conditional_t<sizeof(T) == 1, Tzo32f, typename decltype(sum)::Value>;
        // Narrowing a 64f sum rounds it a first time: 2.50000001 becomes 2.5 in 32f, which
        // half-to-even then takes to 2, not 3.
        auto x = convert<Real>(sum);
        // NaN is the only value unequal to itself. It has to be replaced here, before roundBy
        // converts to integers.
        if (!keepsAlpha && rounding != TzoRoundHalfAway) x = select(x == x, x, decltype(x)(0)); // NaN gives 0
        return roundBy<T>(rounding, x);
    }
};

// Checks as filterDivided does, without a divisor, then runs the same sequential order in 64f or
// 32f.
template <class L, class T>
TzoResultCode filterReal(Image<const T> src, Image<T> dst, TzoExtent size, Kernel<Tzo32f> kernel,
                         TzoRounding rounding, const Tzo8u* buffer)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, kernel.weights),
                                 checkSize(size, kernel.size), checkSteps<L>(src, dst, size, kernel.size),
                                 checkRounding(rounding), checkPointers(buffer)))
        return status;
    // Must live across both linearFilter calls: roundBy relies on rounding to nearest whatever
    // mode the caller chose, since that mode travels in `round`.
    const RoundingGuard nearest(TzoRoundHalfEven);
    const RoundByMode<T, L::keepsAlpha> round{rounding};
    // 8-bit images of several channels skip the question and stay in 32f, even for one or two
    // columns.
    if constexpr (sizeof(T) == 2 || L::channels == 1)
        if (needsDouble<T>(kernel)) {
            linearFilter<L, order::Sequential, Tzo64f>(src, dst, size, kernel, round);
            return StatusOk;
        }
    linearFilter<L, order::Sequential, Tzo32f>(src, dst, size, kernel, round);
    return StatusOk;
}

// The formula is a contract; the filters need none of that memory.
TzoResultCode bufferSize(TzoExtent kernel, int width, int* size, int perPixel, int constant)
{
    if (auto status = firstError(checkPointers(size), checkSize(kernel, TzoExtent{width, 1}))) return status;
    // Each product starts from Bytes, so none is formed in plain int. A 5 by 3 kernel, width 640,
    // perPixel 4 and constant 100 give 240 + 2560 + 100 = 2900.
    return report(Bytes(16) * kernel.width * kernel.height + Bytes(perPixel) * width + constant, size);
}

} // namespace
} // namespace tzo::filter

using namespace tzo;
using namespace tzo::filter;

// Template arguments are spelled out because the braced lists can't be deduced from.
#define TZO_FILTER_ROUND(name, T, layout, K)                                                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const K* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,         \
                                TzoRounding rounding, Tzo8u* buffer)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterDivided<layout, T, K>({src, srcStep}, {dst, dstStep}, roiSize,                          \
                                           {kernel, kernelSize, anchor}, divisor, rounding, buffer);         \
    }
#define TZO_FILTER_ROUND32F(name, T, layout)                                                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,                 \
                                TzoRounding rounding, Tzo8u* buffer)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterReal<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, {kernel, kernelSize, anchor},  \
                                     rounding, buffer);                                                      \
    }
// The height of the image has no part in the size, only its width.
#define TZO_FILTER_ROUND_SIZE(name, perPixel, constant)                                                      \
    TzoResultCode TZO_CALL name(TzoExtent kernelSize, int roiWidth, int* pBufferSize)                        \
    {                                                                                                        \
        return bufferSize(kernelSize, roiWidth, pBufferSize, perPixel, constant);                            \
    }
#include "filter/filterround.inc"

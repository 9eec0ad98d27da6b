// tzoiFilter, tzoiFilterRow and tzoiFilterColumn for integer images and weights, with a divisor.
#include "tzoi/filter.h"

#include "filter/quotient.h"
#include "frame/checks.h"
#include "frame/memory/scratch.h"

namespace tzo::filter {
namespace {

// The filters of the same form with weights of 32f.
template <class S, class D, class L> constexpr auto real = nullptr;
// Stays null for a pair of type and layout that the included list lacks, and calling it then fails
// to compile.
template <class T, class L> constexpr auto realRow = nullptr;
template <class T, class L> constexpr auto realColumn = nullptr;
// The lists that define the 32f functions in other files are reused here as lookup tables: an
// entry registers the function's name under its types and layout instead of generating a body.
#define TZO_FILTER(name, S, D, layout, K) template <> constexpr auto real<S, D, layout> = name;
#define TZO_FILTER_ROW(name, T, layout, K) template <> constexpr auto realRow<T, layout> = name;
#define TZO_FILTER_COLUMN(name, T, layout, K) template <> constexpr auto realColumn<T, layout> = name;
#include "filter/filter32f.inc"
#include "filter/filtercolumn32f.inc"
#include "filter/filterrow32f.inc"

// Calls filter(weights) with weights of 32f, into which the divisor is folded.
template <class Filter> TzoResultCode withRealWeights(Kernel<Tzo32s> kernel, int divisor, Filter filter)
{
    // The kernel and divisor are checked here because the weights are read before the 32f filter
    // runs. The image arguments aren't looked at yet, so a bad divisor is reported ahead of a bad
    // image.
    if (auto status =
            firstError(checkPointers(kernel.weights), checkSize(kernel.size), checkDivisor(divisor)))
        return status;
    // Widened before multiplying, since the product of two int sizes can overflow int.
    const std::ptrdiff_t count = std::ptrdiff_t{kernel.size.width} * kernel.size.height;
    // Kernels of up to 256 weights, such as 16 x 16, stay on the stack and need no allocation. One
    // of 17 x 16 has 272 and goes to the scratch memory.
    Tzo32f few[256];
    const Scratch<Tzo32f> many(count > 256 ? count : 0);
    if (count > 256 && !many) return StatusNoMemory;

    // Both places end with this call, so `filter` must not keep the pointer.
    Tzo32f* const weights = many ? many.data() : few;
    const auto* from = reinterpret_cast<const Unaligned<Tzo32s>*>(kernel.weights);
    // The reciprocal is rounded to 32f once and each product again, so a weight can differ in its
    // last bit from a direct division. Replacing this with from[i] / divisor would change results.
    const Tzo32f reciprocal = 1 / static_cast<Tzo32f>(divisor);
    for (std::ptrdiff_t i = 0; i < count; ++i) weights[i] = static_cast<Tzo32f>(from[i]) * reciprocal;
    return filter(weights);
}

// Sums the integer weights without converting them to 32f, then brings each sum to T in one of two
// ways. Both round half to even.
template <class L, class T>
TzoResultCode withExactSums(Image<const T> src, Image<T> dst, TzoExtent size, Kernel<Tzo32s> kernel,
                            int divisor)
{
    // These checks must come before SumBounds, which is built from the kernel.
    if (auto status =
            firstError(checkPointers(src.pixels, dst.pixels, kernel.weights), checkSize(size, kernel.size),
                       checkDivisor(divisor), checkSteps<L>(src, dst, size, kernel.size)))
        return status;
    const SumBounds bounds(kernel);
    // Which sums are divided, and which multiplied by a reciprocal, is a contract: it decides near ties.
    const bool exactQuotient =
        isPowerOfTwo(divisor) || (sizeof(T) == 2 && (kernel.size.width < 3 || !bounds.fits<T, Tzo32s>()));
    // For 8u, a divisor of 16 divides and 9 multiplies by 1/9. For 16s, a kernel narrower than 3
    // columns divides whatever the divisor, and so does a wider one whose sums don't fit 32 bits.
    if (exactQuotient)
        filterAndDivide<L>(src, dst, size, kernel, bounds, divisor, TzoRoundHalfEven);
    else
        filterExactly<L>(src, dst, size, kernel, bounds,
                         DivideAndRound<T, Tzo32f>{1 / static_cast<Tzo32f>(divisor), 1, TzoRoundHalfEven});
    return StatusOk;
}

} // namespace
} // namespace tzo::filter

using namespace tzo;
using namespace tzo::filter;

// 8u, and 16s with one channel, keep integer weights; the rest go through the 32f function of the
// same form. The generated function is not a template, so the branch that `if constexpr` discards
// must still compile: `real` needs an entry even for the types that take the first branch. The
// lambda's `weights` are the converted ones and hide the integer kernel outside it.
#define TZO_FILTER_INTEGER(name, T, layout)                                                                  \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor)    \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        const Kernel<Tzo32s> weights{kernel, kernelSize, anchor};                                            \
        if constexpr (std::is_same_v<T, Tzo8u> || (std::is_same_v<T, Tzo16s> && layout::channels == 1))      \
            return withExactSums<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, weights, divisor);      \
        else                                                                                                 \
            return withRealWeights(weights, divisor, [&](const Tzo32f* weights) {                            \
                return real<T, T, layout>(src, srcStep, dst, dstStep, roiSize, weights, kernelSize, anchor); \
            });                                                                                              \
    }
#include "filter/filterinteger.inc"

// Rows and columns. By contract, C3 and C4 column filters check the width first.
#define TZO_FILTER_LINE(name, T, layout, realFilter, widthFirst, ...)                                        \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const Tzo32s* kernel, int kernelSize, int anchor, int divisor)               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        if (widthFirst && roiSize.width < 1) return StatusBadSize;                                           \
        const Kernel<Tzo32s> weights{kernel, __VA_ARGS__};                                                   \
        if constexpr (std::is_same_v<T, Tzo8u>)                                                              \
            return withExactSums<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, weights, divisor);      \
        else                                                                                                 \
            return withRealWeights(weights, divisor, [&](const Tzo32f* weights) {                            \
                return realFilter<T, layout>(src, srcStep, dst, dstStep, roiSize, weights, kernelSize,       \
                                             anchor);                                                        \
            });                                                                                              \
    }
// A row is a kernel of height 1. The preprocessor splits the braced lists at their commas, and
// __VA_ARGS__ joins them again, so they have to stay the last arguments. Unlike the filters above,
// 16s takes the 32f path here even with one channel.
#define TZO_FILTER_ROW_INTEGER(name, T, layout)                                                              \
    TZO_FILTER_LINE(name, T, layout, realRow, false, {kernelSize, 1}, {anchor, 0})
// A column is a kernel of width 1. Layouts that keep alpha are left out of the early width test,
// as are those with one channel.
#define TZO_FILTER_COLUMN_INTEGER(name, T, layout)                                                           \
    TZO_FILTER_LINE(name, T, layout, realColumn, (layout::channels > 1 && !layout::keepsAlpha),              \
                    {1, kernelSize}, {0, anchor})
#include "filter/filtercolumninteger.inc"
#include "filter/filterrowinteger.inc"

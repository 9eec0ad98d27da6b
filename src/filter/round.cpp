// tzoiFilter_Round16s, tzoiFilter_Round32s and tzoiFilter_Round32f: filters that round as the caller says.
#include "tzoi/filter.h"

#include "filter/quotient.h"

using namespace tzo;

namespace {

template <class L, class T, class K>
TzoResultCode filterDivided(Image<const T> src, Image<T> dst, TzoExtent size, Kernel<K> kernel, int divisor,
                            TzoRounding rounding, const Tzo8u* buffer)
{
    if (auto status = firstOf(null(src.pixels, dst.pixels, kernel.weights), badSize(size, kernel.size),
                              badDivisor(divisor), badSteps<L>(src, dst, size, kernel.size),
                              badRounding(rounding), null(buffer)))
        return status;
    filterAndDivide<L>(src, dst, size, kernel, Reach(kernel), divisor, rounding);
    return StatusOk;
}

template <class L, class T>
TzoResultCode filterReal(Image<const T> src, Image<T> dst, TzoExtent size, Kernel<Tzo32f> kernel,
                         TzoRounding rounding, const Tzo8u* buffer)
{
    if (auto status = firstOf(null(src.pixels, dst.pixels, kernel.weights), badSize(size, kernel.size),
                              badSteps<L>(src, dst, size, kernel.size), badRounding(rounding), null(buffer)))
        return status;
    const RoundingGuard nearest(TzoRoundHalfEven);
    linearFilter<L, order::Sequential, Tzo32f>(src, dst, size, kernel,
                                               [=](auto sum) { return roundBy<T>(rounding, sum); });
    return StatusOk;
}

// What callers have always set aside; nothing needs it.
TzoResultCode bufferSize(TzoExtent kernel, int width, int* size, int perPixel, int besides)
{
    if (auto status = firstOf(null(size), badSize(kernel, TzoExtent{width, 1}))) return status;
    const auto weights = static_cast<Tzo64f>(kernel.width) * kernel.height;
    const auto bytes = 16 * weights + static_cast<Tzo64f>(perPixel) * width + besides;
    if (bytes > INT32_MAX) return StatusBadSize;
    *size = static_cast<int>(bytes);
    return StatusOk;
}

} // namespace

#define TZO_FILTER_ROUND(name, T, layout, K)                                                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const K* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,         \
                                TzoRounding rounding, Tzo8u* buffer)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                    \
        return filterDivided<layout, T, K>({src, srcStep}, {dst, dstStep}, roiSize,                          \
                                           {kernel, kernelSize, anchor}, divisor, rounding, buffer);         \
    }
#define TZO_FILTER_ROUND32F(name, T, layout)                                                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,                 \
                                TzoRounding rounding, Tzo8u* buffer)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                    \
        return filterReal<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, {kernel, kernelSize, anchor},  \
                                     rounding, buffer);                                                      \
    }
#define TZO_FILTER_ROUND_SIZE(name, perPixel, besides)                                                       \
    TzoResultCode TZO_CALL name(TzoExtent kernelSize, int roiWidth, int* pBufferSize)                        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                    \
        return bufferSize(kernelSize, roiWidth, pBufferSize, perPixel, besides);                             \
    }
#include "tzoi/filterround.inc"

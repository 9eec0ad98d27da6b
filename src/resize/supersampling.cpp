// tzoiSuperSampling: area averaging of a whole image, without a plan.
#include "tzoi/resize.h"

#include "frame/checks.h"
#include "resize/shrink.h"

namespace tzo::resize {
namespace {

// Every plane is an image of its own.
template <class L, class T>
TzoResultCode run(int planes, const T* const* src, int srcStep, TzoExtent srcSize, T* const* dst, int dstStep,
                  TzoExtent dstSize, Tzo8u* buffer)
{
    // The arrays are checked before their entries are read, and all planes before the first is
    // written, so a null pointer in the last plane leaves the others untouched.
    if (auto status = checkPointers(src, dst, buffer)) return status;
    for (int i = 0; i < planes; ++i)
        if (auto status = checkPointers(src[i], dst[i])) return status;
    if (auto status = firstError(checkStep(srcStep, dstStep), checkSize(srcSize, dstSize))) return status;
    if (isLarger(dstSize, srcSize)) return StatusBadSize;

    // The area tables lie in the caller's buffer. They have to be measured before the first
    // shrink, and the planes then share them, since all have the same sizes.
    Arena arena(buffer);
    const AreaMap areas(arena, srcSize, dstSize);
    areas.measure();
    for (int i = 0; i < planes; ++i)
        shrink<L, HalvesAway>(Image<T>{dst[i], dstStep}, {0, 0}, dstSize, Image<const T>{src[i], srcStep},
                              areas.x(), areas.y());
    return StatusOk;
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

TzoResultCode TZO_CALL tzoiSuperSamplingGetBufSize(TzoExtent srcSize, TzoExtent dstSize, Tzo32s nChannels,
                                                   Tzo32s* pBufSize)
{
    if (auto status = firstError(checkSize(srcSize, dstSize), checkPointers(pBufSize))) return status;
    if (isLarger(dstSize, srcSize)) return StatusBadSize;
    if (auto status = checkChannels(nChannels)) return status;

    // The formula is a contract.
    const Axis x(srcSize.width, dstSize.width, 0), y(srcSize.height, dstSize.height, 0);
    // Converted to Bytes before multiplying, so that the product is formed in that type.
    const Bytes columns = Bytes{x.dstPeriod} * x.maxCover();
    // The width counts as a multiple of 16: 100 pixels in 3 channels enter as 3 * 112 = 336.
    const Bytes row = nChannels * roundUp<Bytes>(srcSize.width, 16) + 3 * Bytes{y.maxCover()} + 1;
    const Bytes bytes = 4 * (y.dstPeriod * row + columns + roundUp(columns, 16)) + 64;
    // The larger of the two is reported, so callers get no less than the formula gives and no less
    // than AreaMap needs, wherever their buffer begins.
    return report(std::max(bytes, AreaMap::bytesAtAnyAddress(srcSize, dstSize)), pBufSize);
}

// A single image is passed as an array of one plane, by the address of its pointer, and its
// channels stay interleaved as `layout` describes.
#define TZO_SUPER_SAMPLING(name, T, layout)                                                                  \
    TzoResultCode TZO_CALL name(const T* pSrc, Tzo32s srcStep, TzoExtent srcSize, T* pDst, Tzo32s dstStep,   \
                                TzoExtent dstSize, Tzo8u* pBuffer)                                           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return run<layout, T>(1, &pSrc, srcStep, srcSize, &pDst, dstStep, dstSize, pBuffer);                 \
    }
// Here each channel is a plane of its own, so run() works on images of one channel, and `layout`
// just tells how many there are.
#define TZO_SUPER_SAMPLING_PLANES(name, T, layout)                                                           \
    TzoResultCode TZO_CALL name(const T* const pSrc[], Tzo32s srcStep, TzoExtent srcSize, T* const pDst[],   \
                                Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer)                           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return run<C1, T>(layout::channels, pSrc, srcStep, srcSize, pDst, dstStep, dstSize, pBuffer);        \
    }
#include "resize/supersampling.inc"

// tzoiGradientVector... and tzoiFilterSobel: derivatives, magnitudes and angles.
#include "tzoi/gradient.h"

#include "fixedfilter/checks.h"
#include "fixedfilter/gradient.h"
#include "frame/memory/bytes.h"
#include "frame/perchannel.h"
#include "frame/simd/mxcsr.h"

#include <algorithm>

namespace tzo::fixedfilter {
namespace {

// Accepts just the two norms that the magnitude functions in gradient.h tell apart. They treat
// every value other than TzoNormL1 as L2, so an unknown norm has to be stopped here.
constexpr TzoResultCode checkNorm(TzoNormKind norm)
{
    return norm != TzoNormL1 && norm != TzoNormL2 ? StatusBadArgument : StatusOk;
}
// A failure of checkStep is reported first, then a step that would split a value. With 16s pixels
// a step of 101 leaves 101 % 2 = 1 and gives StatusStepNotMultiple; with 8u pixels this second
// test cannot fail.
template <class T> constexpr TzoResultCode checkImage(Image<T> image)
{
    if (auto status = checkStep(image.step)) return status;
    return image.step % sizeof(T) ? StatusStepNotMultiple : StatusOk;
}
// A null pointer marks a result the caller does not want. Its step is then ignored, just as
// gradients() skips the image.
template <class T> constexpr TzoResultCode checkResult(Image<T> image)
{
    return image.pixels ? checkImage(image) : StatusOk;
}

// ---- Operators by mask

struct Sobel {
    static constexpr auto checkMaskCode = fixedfilter::checkMaskCode;
    // Hands over an empty object of which the callback uses only the type. Every code but
    // TzoMask3x3 selects the 5 x 5 operator, so checkMaskCode must have passed first.
    static void run(TzoMaskCode mask, auto gradients)
    {
        mask == TzoMask3x3 ? gradients(SobelGradient<3>{}) : gradients(SobelGradient<5>{});
    }
};
// Gives an operator of a single size the same two functions as Sobel, so that gradientVector can
// use either. run ignores the mask, which is why checkMaskCode has to refuse all but 3 x 3.
template <class Operator> struct ThreeByThree {
    static constexpr TzoResultCode checkMaskCode(TzoMaskCode mask)
    {
        return mask == TzoMask3x3 ? StatusOk : StatusBadMaskSize;
    }
    static void run(TzoMaskCode, auto gradients) { gradients(Operator{}); }
};
using Prewitt = ThreeByThree<PrewittGradient>;
using Scharr = ThreeByThree<ScharrGradient>;

template <class Operator, class L, class T, class D>
TzoResultCode gradientVector(Image<const T> src, const GradientImages<D>& dst, TzoExtent size,
                             TzoMaskCode mask, TzoBorderMode border, const T* value, Tzo8u* buffer)
{
    // The arguments of firstError are all evaluated before it is called, so no check may read
    // through a pointer that another one rejects. The norm counts only if a magnitude is wanted:
    // with a null magnitude, an unknown one is accepted. The pointer to the border value is
    // checked in every border mode.
    if (auto status = firstError(
            checkPointers(src.pixels), checkImage(src), checkPointers(buffer), checkResult(dst.x),
            checkResult(dst.y), checkResult(dst.magnitude),
            dst.magnitude.pixels ? checkNorm(dst.norm) : StatusOk, checkResult(dst.angle), checkSize(size),
            checkBorder(border, StatusBadArgument), checkPointers(value), Operator::checkMaskCode(mask)))
        return status;
    // Here the mask becomes a type, which makes the radius a compile-time constant. The radius of
    // X sets the margins and the 2 * radius + 1 rows that gradients() keeps in the buffer. Y reads
    // the same rows, so both filters need the same radius.
    Operator::run(mask, [&]<class Gradient>(Gradient) {
        constexpr int radius = Gradient::X::radius;
        gradients<Gradient>(BorderedRows<T, L>(src, size, margins<radius>, border, value), size, buffer, dst);
    });
    return StatusOk;
}

// ---- Sizes

constexpr TzoResultCode checkSource(TzoPixelType type)
{
    const bool isKnown =
        type == TzoPixel8u || type == TzoPixel16s || type == TzoPixel16u || type == TzoPixel32f;
    return isKnown ? StatusOk : StatusBadDataType;
}

TzoResultCode getBufferSize(TzoExtent size, TzoMaskCode mask, TzoPixelType type, int channels,
                            int* bufferSize)
{
    if (auto status =
            firstError(checkPointers(bufferSize), checkSize(size), checkMaskCode(mask), checkSource(type),
                       channels == 1 || channels == 3 ? StatusOk : StatusBadChannelCount))
        return status;
    // The formula is a contract. Its first term holds the ring buffer of `side` rows with a border.
    const int side = mask % 10, bytes = type == TzoPixel8u ? 1 : type == TzoPixel32f ? 4 : 2;
    // Taking the longer side as the row length gives 640 x 480 and 480 x 640 the same first term,
    // which is enough for a row of either.
    const int shorter = std::min(size.width, size.height), longer = std::max(size.width, size.height);
    // For sides of at least 1 this never falls below the `side` rows of the ring. With side 3, a
    // shorter side of 1, 2 or 3 gives 3, 4 or 5 rows, and from 4 on it is 3. With side 5, 1 to 7
    // give 5 to 11 rows, and from 8 on it is 5 + 2 - 1 = 6.
    const int rows = shorter < (side == 3 ? 4 : 8) ? shorter + side - 1 : side + side / 2 - 1;
    // For 640 x 480 pixels of 8u, one channel and side 3: (640 + 2) * 3 = 1926 bytes, exactly
    // three padded rows, plus 640 * 4 = 2560, in total 4486.
    return report((Bytes(longer) + side - 1) * channels * bytes * rows +
                      Bytes(size.width) * (bytes == 1 ? 4 : 8),
                  bufferSize);
}

TzoResultCode getMagnitudeBufferSize(TzoExtent size, TzoMaskCode mask, TzoNormKind norm, TzoPixelType srcType,
                                     TzoPixelType dstType, int channels, int* bufferSize)
{
    // An unknown source type also ends up with 32f here, but checkSource rejects it below.
    const TzoPixelType result = srcType == TzoPixel8u ? TzoPixel16s : TzoPixel32f;
    if (auto status = firstError(checkMaskCode(mask), checkNorm(norm), checkSource(srcType),
                                 dstType == result ? StatusOk : StatusBadDataType,
                                 channels == 1 ? StatusOk : StatusBadChannelCount))
        return status;
    // The size and the bufferSize pointer are checked only in this call, so their errors come
    // after those above. The norm does not change the result.
    return getBufferSize(size, mask, srcType, 1, bufferSize);
}

template <class T, class D>
TzoResultCode gradientMagnitude(Image<const T> src, Image<D> dst, TzoExtent size, TzoMaskCode mask,
                                TzoNormKind norm, TzoBorderMode border, T value, Tzo8u* buffer)
{
    const bool isOdd = src.step % sizeof(T) || dst.step % sizeof(D);
    // Unlike in gradientVector, a null destination is an error, and the size is checked before the
    // steps.
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, buffer), checkSize(size),
                                 isOdd ? StatusStepNotMultiple : StatusOk, checkMaskCode(mask),
                                 checkNorm(norm), checkBorder(border, StatusBadArgument)))
        return status;
    // The x, y and angle images stay null and are skipped. The address of `value` is valid because
    // the parameter outlives the call.
    return gradientVector<Sobel, C1, T, D>(src, {.magnitude = dst, .norm = norm}, size, mask, border, &value,
                                           buffer);
}

} // namespace
} // namespace tzo::fixedfilter

using namespace tzo;
using namespace tzo::fixedfilter;

// The braces fill GradientImages by position: x, y, magnitude, angle, norm. The first three have
// the same type, so swapping them would still compile. The guard needs its name, since an unnamed
// temporary would end before the computation.
#define TZO_GRADIENT_VECTOR(name, operator_, S, D, layout)                                                   \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* gx, int gxStep, D* gy, int gyStep,             \
                                D* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,               \
                                TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, \
                                PerChannel<S, layout> borderValue, Tzo8u* buffer)                            \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return gradientVector<operator_, layout, S, D>(                                                      \
            {src, srcStep},                                                                                  \
            {{gx, gxStep}, {gy, gyStep}, {magnitude, magnitudeStep}, {angle, angleStep}, norm}, roiSize,     \
            mask, border, addressOf<S>(borderValue), buffer);                                                \
    }
#define TZO_GRADIENT_MAGNITUDE(name, S, D)                                                                   \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, S borderValue,     \
                                Tzo8u* buffer)                                                               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return gradientMagnitude<S, D>({src, srcStep}, {dst, dstStep}, roiSize, mask, norm, border,          \
                                       borderValue, buffer);                                                 \
    }
// dataType is the type of the source, because the buffer holds padded source rows.
#define TZO_GRADIENT_SIZE(name)                                                                              \
    TzoResultCode TZO_CALL name(TzoExtent roiSize, TzoMaskCode mask, TzoPixelType dataType, int channels,    \
                                int* bufferSize)                                                             \
    {                                                                                                        \
        return getBufferSize(roiSize, mask, dataType, channels, bufferSize);                                 \
    }
#define TZO_GRADIENT_MAGNITUDE_SIZE(name)                                                                    \
    TzoResultCode TZO_CALL name(TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoPixelType srcType, \
                                TzoPixelType dstType, int channels, int* bufferSize)                         \
    {                                                                                                        \
        return getMagnitudeBufferSize(roiSize, mask, norm, srcType, dstType, channels, bufferSize);          \
    }
#include "fixedfilter/gradientvector.inc"

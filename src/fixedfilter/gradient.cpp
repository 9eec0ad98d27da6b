// tzoiGradientVector... and tzoiFilterSobel: derivatives, magnitudes and directions.
#include "tzoi/gradient.h"

#include "fixedfilter/checks.h"
#include "fixedfilter/gradient.h"
#include "frame/bytes.h"
#include "frame/control.h"
#include "frame/perchannel.h"

#include <algorithm>

using namespace tzo;

namespace {

constexpr TzoResultCode badNorm(TzoNormKind norm)
{
    return norm != TzoNormL1 && norm != TzoNormL2 ? StatusBadArgument : StatusOk;
}
template <class T> constexpr TzoResultCode badImage(Image<T> image)
{
    if (auto status = badStep(image.step)) return status;
    return image.step % sizeof(T) ? StatusStepNotMultiple : StatusOk;
}
template <class T> constexpr TzoResultCode badResult(Image<T> image)
{
    return image.pixels ? badImage(image) : StatusOk;
}

// ---- Operators by mask

struct Sobel {
    static constexpr auto badMask = tzo::badMask;
    static void run(TzoMaskCode mask, auto gradients)
    {
        mask == TzoMask3x3 ? gradients(SobelGradient<3>{}) : gradients(SobelGradient<5>{});
    }
};
template <class Operator> struct ThreeByThree {
    static constexpr TzoResultCode badMask(TzoMaskCode mask)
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
    if (auto status =
            firstOf(null(src.pixels), badImage(src), null(buffer), badResult(dst.x), badResult(dst.y),
                    badResult(dst.magnitude), dst.magnitude.pixels ? badNorm(dst.norm) : StatusOk,
                    badResult(dst.angle), badSize(size), badBorder(border, StatusBadArgument), null(value),
                    Operator::badMask(mask)))
        return status;
    Operator::run(mask, [&]<class Gradient>(Gradient) {
        constexpr int reach = Gradient::X::reach;
        gradients<Gradient>(BorderedRows<T, L>(src, size, margins<reach>, border, value), size, buffer, dst);
    });
    return StatusOk;
}

// ---- Sizes

constexpr TzoResultCode badSource(TzoPixelType type)
{
    const bool isKnown =
        type == TzoPixel8u || type == TzoPixel16s || type == TzoPixel16u || type == TzoPixel32f;
    return isKnown ? StatusOk : StatusBadDataType;
}

TzoResultCode getBufferSize(TzoExtent size, TzoMaskCode mask, TzoPixelType type, int channels,
                            int* bufferSize)
{
    if (auto status = firstOf(null(bufferSize), badSize(size), badMask(mask), badSource(type),
                              channels == 1 || channels == 3 ? StatusOk : StatusBadChannelCount))
        return status;
    // The formula is a contract. Its first term holds the ring buffer of `side` rows with a border.
    const int side = mask % 10, bytes = type == TzoPixel8u ? 1 : type == TzoPixel32f ? 4 : 2;
    const int shorter = std::min(size.width, size.height), longer = std::max(size.width, size.height);
    const int rows = shorter < (side == 3 ? 4 : 8) ? shorter + side - 1 : side + side / 2 - 1;
    return report((Bytes(longer) + side - 1) * channels * bytes * rows +
                      Bytes(size.width) * (bytes == 1 ? 4 : 8),
                  bufferSize);
}

TzoResultCode getMagnitudeBufferSize(TzoExtent size, TzoMaskCode mask, TzoNormKind norm, TzoPixelType srcType,
                                     TzoPixelType dstType, int channels, int* bufferSize)
{
    const TzoPixelType result = srcType == TzoPixel8u ? TzoPixel16s : TzoPixel32f;
    if (auto status = firstOf(badMask(mask), badNorm(norm), badSource(srcType),
                              dstType == result ? StatusOk : StatusBadDataType,
                              channels == 1 ? StatusOk : StatusBadChannelCount))
        return status;
    return getBufferSize(size, mask, srcType, 1, bufferSize);
}

template <class T, class D>
TzoResultCode gradientMagnitude(Image<const T> src, Image<D> dst, TzoExtent size, TzoMaskCode mask,
                                TzoNormKind norm, TzoBorderMode border, T value, Tzo8u* buffer)
{
    const bool isOdd = src.step % sizeof(T) || dst.step % sizeof(D);
    if (auto status = firstOf(null(src.pixels, dst.pixels, buffer), badSize(size),
                              isOdd ? StatusStepNotMultiple : StatusOk, badMask(mask), badNorm(norm),
                              badBorder(border, StatusBadArgument)))
        return status;
    return gradientVector<Sobel, C1, T, D>(src, {.magnitude = dst, .norm = norm}, size, mask, border, &value,
                                           buffer);
}

} // namespace

#define TZO_GRADIENT_VECTOR(name, operator_, S, D, layout)                                                   \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* gx, int gxStep, D* gy, int gyStep,             \
                                D* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,               \
                                TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, \
                                Value<S, layout> borderValue, Tzo8u* buffer)                                 \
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
#include "tzoi/gradientvector.inc"

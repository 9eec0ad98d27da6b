// tzoiConv, tzoiConvFull and tzoiConvValid: convolutions of two images.
#include "tzoi/conv.h"

#include "conv/convolve.h"
#include "frame/checks.h"
#include "frame/control.h"

namespace tzo {
namespace {

template <class T> struct Source {
    Image<const T> image;
    TzoExtent size;
};

// The smaller of two images is the kernel, or the one that fits into the other.
struct Roles {
    bool areSwapped;
    Shape shape;

    Roles(TzoExtent first, TzoExtent second, bool isFull)
        : areSwapped(isFull ? area(first) < area(second)
                            : first.width < second.width || first.height < second.height),
          shape{areSwapped ? second : first, areSwapped ? first : second, isFull}
    {
    }
};

// `method` is one of TzoAlgorithmWord. Spectra of very long images would take more memory than there is.
template <class T> bool isDirect(const Shape& shape, int method)
{
    const auto longer = [](TzoExtent size) { return std::max(size.width, size.height); };
    return method == TzoAlgorithmDirect || std::max(longer(shape.image), longer(shape.size())) > 1 << 28 ||
           (method == TzoAlgorithmAuto && isQuickerDirectly<T>(shape));
}

// A sum times the reciprocal of the divisor, in single precision. Spectra leave whole numbers a little beside.
template <class T> struct Quotient {
    Tzo32f factor;

    template <class Sum, int N> auto operator()(Lanes<Sum, N> sum) const
    {
        if constexpr (std::is_floating_point_v<Sum>) sum = roundToWhole(sum);
        return round<T>(convert<Tzo32f>(sum) * factor);
    }
};

// `memory` holds spectralBytes() for a way that is not direct.
template <class L, class T>
TzoResultCode convolve(const Source<T>& first, const Source<T>& second, Image<T> dst, const Roles& roles,
                       bool isDirect, int divisor, void* memory)
{
    const auto image = (roles.areSwapped ? second : first).image;
    const auto kernel = (roles.areSwapped ? first : second).image;
    const auto run = [&](auto round) -> TzoResultCode {
        if (isDirect) return convolveDirectly<L>(image, kernel, dst, roles.shape, round);
        convolveSpectra<L>(image, kernel, dst, roles.shape, round, memory);
        return StatusOk;
    };
    if constexpr (std::is_same_v<T, Tzo32f>)
        return run(Unrounded{});
    else {
        const RoundingGuard nearest(TzoRoundHalfEven);
        return run(Quotient<T>{1 / static_cast<Tzo32f>(divisor)});
    }
}

template <class T> TzoResultCode badImages(const Source<T>& first, const Source<T>& second, Image<T> dst)
{
    return firstOf(null(first.image.pixels, second.image.pixels, dst.pixels),
                   badSize(first.size, second.size), badStep(first.image.step, second.image.step, dst.step));
}
constexpr TzoResultCode badDivisor(int divisor) { return divisor == 0 ? StatusKernelDivisorZero : StatusOk; }

// The parts of an algorithm word that count here.
constexpr int methodOf(TzoAlgorithmWord word) { return word & 0xFF; }
constexpr int shapeOf(TzoAlgorithmWord word) { return word & 0xFF0000; }
constexpr TzoResultCode badMethod(TzoAlgorithmWord word)
{
    return methodOf(word) > TzoAlgorithmFFT ? StatusBadAlgType : StatusOk;
}
constexpr TzoResultCode badShape(TzoAlgorithmWord word)
{
    return shapeOf(word) == TzoResultFull || shapeOf(word) == TzoResultValid ? StatusOk : StatusBadAlgType;
}

template <class L, class T>
TzoResultCode convolve(const Source<T>& first, const Source<T>& second, Image<T> dst, bool isFull,
                       int divisor = 1)
{
    if (auto status = firstOf(badImages(first, second, dst), badDivisor(divisor))) return status;
    const Roles roles(first.size, second.size, isFull);
    if (auto status = badSize(roles.shape.size())) return status;
    const bool directly = isDirect<T>(roles.shape, TzoAlgorithmAuto);
    const Scratch<std::byte> memory(directly ? 1 : spectralBytes<T>(roles.shape));
    if (!memory) return StatusNoMemory;
    return convolve<L>(first, second, dst, roles, directly, divisor, memory.data());
}

template <class L, class T>
TzoResultCode convolve(const Source<T>& first, const Source<T>& second, Image<T> dst, TzoAlgorithmWord word,
                       Tzo8u* buffer, int divisor = 1)
{
    if (auto status = firstOf(badImages(first, second, dst), null(buffer), badDivisor(divisor),
                              badMethod(word), badShape(word)))
        return status;
    const Roles roles(first.size, second.size, shapeOf(word) == TzoResultFull);
    if (auto status = badSize(roles.shape.size())) return status;
    return convolve<L>(first, second, dst, roles, isDirect<T>(roles.shape, methodOf(word)), divisor, buffer);
}

constexpr std::int64_t up64(std::int64_t bytes) { return (bytes + 63) / 64 * 64; }

// What callers have always set aside for the direct way, which brings its own memory.
template <class T> std::int64_t directBytes(const Shape& shape, int channels, int method)
{
    constexpr bool isReal = std::is_same_v<T, Tzo32f>, is8u = std::is_same_v<T, Tzo8u>;
    const auto [width, height] = shape.size();
    const bool isSmallKernel = method == TzoAlgorithmDirect || area(shape.kernel) < (isReal ? 225 : 400);
    if (!shape.isFull && channels == 1 && !is8u && isSmallKernel) return up64(4 * area(shape.kernel));
    if (!isReal) return up64(4 * std::int64_t{channels} * width);
    return shape.isFull || channels > 1 ? 0 : up64(4 * std::int64_t{width}) * height;
}

template <class T> std::int64_t bufferBytes(const Shape& shape, int channels, int method)
{
    return 64 +
           (isDirect<T>(shape, method) ? directBytes<T>(shape, channels, method) : spectralBytes<T>(shape));
}

} // namespace
} // namespace tzo

TzoResultCode TZO_CALL tzoiConvGetBufferSize(TzoExtent src1Size, TzoExtent src2Size, TzoPixelType type,
                                             int channels, TzoAlgorithmWord algorithm, int* size)
{
    const tzo::ExceptionGuard masked;
    using namespace tzo;
    if (auto status =
            firstOf(null(size), badSize(src1Size, src2Size), badMethod(algorithm), badChannels(channels)))
        return status;
    *size = 0;
    if (auto status = badShape(algorithm)) return status;
    const auto bytesOf = type == TzoPixel8u    ? bufferBytes<Tzo8u>
                         : type == TzoPixel16s ? bufferBytes<Tzo16s>
                         : type == TzoPixel32f ? bufferBytes<Tzo32f>
                                               : nullptr;
    if (!bytesOf) return StatusBadDataType;
    const Shape shape = Roles(src1Size, src2Size, shapeOf(algorithm) == TzoResultFull).shape;
    if (auto status = badSize(shape.size())) return status;
    const std::int64_t bytes = bytesOf(shape, channels, methodOf(algorithm));
    if (bytes > INT32_MAX) return StatusBadSize;
    *size = static_cast<int>(bytes);
    return StatusOk;
}

#define TZO_CONV_SHAPE(name, T, layout, shape)                                                               \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, TzoExtent src1Size, const T* src2,              \
                                int src2Step, TzoExtent src2Size, T* dst, int dstStep)                       \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::convolve<tzo::layout, T>({{src1, src1Step}, src1Size}, {{src2, src2Step}, src2Size},     \
                                             {dst, dstStep}, TzoResult##shape == TzoResultFull);             \
    }
#define TZO_CONV_SHAPE_DIVIDED(name, T, layout, shape)                                                       \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, TzoExtent src1Size, const T* src2,              \
                                int src2Step, TzoExtent src2Size, T* dst, int dstStep, int divisor)          \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::convolve<tzo::layout, T>({{src1, src1Step}, src1Size}, {{src2, src2Step}, src2Size},     \
                                             {dst, dstStep}, TzoResult##shape == TzoResultFull, divisor);    \
    }
#include "tzoi/convfull.inc"
#include "tzoi/convvalid.inc"

#define TZO_CONV(name, T, layout)                                                                            \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, TzoExtent src1Size, const T* src2,              \
                                int src2Step, TzoExtent src2Size, T* dst, int dstStep,                       \
                                TzoAlgorithmWord algorithm, Tzo8u* buffer)                                   \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::convolve<tzo::layout, T>({{src1, src1Step}, src1Size}, {{src2, src2Step}, src2Size},     \
                                             {dst, dstStep}, algorithm, buffer);                             \
    }
#define TZO_CONV_DIVIDED(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, TzoExtent src1Size, const T* src2,              \
                                int src2Step, TzoExtent src2Size, T* dst, int dstStep, int divisor,          \
                                TzoAlgorithmWord algorithm, Tzo8u* buffer)                                   \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::convolve<tzo::layout, T>({{src1, src1Step}, src1Size}, {{src2, src2Step}, src2Size},     \
                                             {dst, dstStep}, algorithm, buffer, divisor);                    \
    }
#include "tzoi/conv.inc"

// tzoiConv, tzoiConvFull and tzoiConvValid: convolutions of two images, direct or by overlap-save FFT.
#include "tzoi/conv.h"

#include "conv/integertiles.h"
#include "conv/rowpasses.h"
#include "frame/checks.h"
#include "frame/memory/scratch.h"
#include "frame/simd/mxcsr.h"

namespace tzo::conv {
namespace {

using transform::OverlapSave;
using transform::Picoseconds;
using transform::quickestTiling;
using transform::Tiling;

template <class T> constexpr bool isReal = std::is_same_v<T, Tzo32f>;
template <class T> using Precision = std::conditional_t<isReal<T>, Tzo32f, Tzo64f>; // of transforms

// The parts of an algorithm word that count here.
constexpr int methodOf(TzoAlgorithmWord word) { return word & 0xFF; }
constexpr int shapeOf(TzoAlgorithmWord word) { return word & 0xFF0000; }

// ---- The choice of a method

// Which source is the image, and which the kernel.
struct Roles {
    bool areSwapped;
    Correlation geometry;

    Roles(TzoExtent first, TzoExtent second, int shape, bool areSwapped)
        : areSwapped(areSwapped), geometry(areSwapped ? second : first, areSwapped ? first : second, shape)
    {
    }
};

// Direct sums of 16s have 32 bits, or 64 where the weights are large. Those take several times as long.
enum class Sums { narrow, wide };

// Chooses between direct and FFT convolution. The limits here are a contract: below them, 32f sums are direct
// and so depend on their own window only; and they decide which steps are checked and what size a buffer has.
template <class T> class Request {
public:
    Request(TzoExtent first, TzoExtent second, TzoAlgorithmWord word)
        : method(methodOf(word)),
          isFull(shapeOf(word) == TzoResultFull),
          widerIsImage(first, second, shapeOf(word),
                       first.width < second.width || (!isFull && first.height < second.height)),
          largerIsImage(first, second, shapeOf(word),
                        std::pair(area(first), first.width) < std::pair(area(second), second.width)),
          geometry(widerIsImage.geometry)
    {
    }

    TzoResultCode checkResult() const
    {
        const auto [shorter, longer] = std::minmax(geometry.width, geometry.height);
        return shorter < 1 || longer > INT32_MAX ? StatusBadSize : StatusOk;
    }

    // Only valid convolutions of one channel of 16s or 32f compare steps with rows, and only small ones.
    template <class L> TzoResultCode checkRows(std::ptrdiff_t imageStep, std::ptrdiff_t dstStep) const
    {
        if (isFull || L::channels > 1 || sizeof(T) == 1) return StatusOk;
        constexpr std::ptrdiff_t value = sizeof(T);
        const bool imageOverlaps = imageStep < geometry.image.width * value;
        const bool isBad = hasSmallKernel() ? imageOverlaps || dstStep < geometry.width * value
                                            : imageOverlaps && isReal<T> && hasSmallResult();
        return isBad ? StatusBadStep : StatusOk;
    }

    // None for direct convolution. Sums of integers are exact with both methods, so only time counts for
    // them. A few results are direct unless that takes long, and twice as long as the FFT.
    Tiling tiling(Sums sums) const
    {
        const auto within = [&](std::optional<Picoseconds> limit) {
            return quickestTiling(largerIsImage.geometry, sizeof(Precision<T>), limit);
        };
        if (method != TzoAlgorithmAuto) return method == TzoAlgorithmFFT ? within({}) : Tiling{};
        if (isReal<T> && hasSmallKernel()) return {};
        const Picoseconds direct = directTime(sums);
        if (!hasSmallResult()) return within(direct);
        const int microseconds = isReal<T> ? 100 : sums == Sums::wide ? 15 : 10;
        return direct > microseconds * 1'000'000 ? within(direct / 2) : Tiling{};
    }

    // Until the weights are known, 16s is taken to need wide sums, unless the buffer for that is too large.
    Tiling tiling() const
    {
        if constexpr (std::is_same_v<T, Tzo16s>)
            if (const Tiling wide = tiling(Sums::wide); bufferBytes(wide, 1).fitsInt()) return wide;
        return tiling(Sums::narrow);
    }

    // A small kernel is quickest, but the order of direct 32f sums wants the wider source as the image.
    const Roles& roles(const Tiling& tiling) const
    {
        return isReal<T> && !tiling ? widerIsImage : largerIsImage;
    }

    Bytes bufferBytes(const Tiling& tiling, int channels) const
    {
        Arena counted;
        if (tiling)
            OverlapSave<Precision<T>>(largerIsImage.geometry, tiling, counted);
        else
            counted.take<Tzo32f>(reservedValues(channels));
        return counted.bytesAtAnyAddress();
    }

    const int method;
    const bool isFull;

private:
    bool hasSmallKernel() const
    {
        if (method != TzoAlgorithmAuto) return method == TzoAlgorithmDirect;
        return area(geometry.kernel) < (isFull ? 121 : isReal<T> ? 225 : 400);
    }
    bool hasSmallResult() const
    {
        return method == TzoAlgorithmAuto && geometry.width * geometry.height < (isFull ? 2961 : 144);
    }

    // Products take whole registers of results.
    Picoseconds directTime([[maybe_unused]] Sums sums) const
    {
        if constexpr (isReal<T>) { // a full result skips its padding
            const std::int64_t width = isFull ? geometry.image.width + std::int64_t{7} : geometry.width;
            const std::int64_t height = isFull ? geometry.image.height : geometry.height;
            return Picoseconds(roundUp(width, 8)) * height * area(geometry.kernel) * 30;
        } else {
            const auto& [image, kernel, width, height, first] = largerIsImage.geometry;
            const Picoseconds columns = roundUp(width, 32);
            if (sums == Sums::wide) return columns * height * area(kernel) * 90;
            // Narrow sums take rows in pairs.
            return columns * roundUp(height, 2) * kernel.width * (kernel.height / 2 + 1) * 28;
        }
    }

    // The buffer size reported for direct convolution: a contract, though none of it is used.
    Bytes reservedValues(int channels) const
    {
        if (!isFull && channels == 1 && sizeof(T) > 1 && hasSmallKernel()) return area(geometry.kernel);
        if (!isReal<T>) return geometry.width * channels;
        return isFull || channels > 1 ? 0 : Bytes(roundUp(geometry.width, 16)) * geometry.height;
    }

    const Roles widerIsImage, largerIsImage;
    const Correlation& geometry;
};

// ---- The methods

// A sum times the reciprocal of the divisor, in single precision. Sums from the FFT are first rounded to the
// exact integers.
template <class T> struct Divided {
    Tzo32f factor;

    template <class Sum, int N> auto operator()(Lanes<Sum, N> sum) const
    {
        if constexpr (std::is_floating_point_v<Sum>) sum = roundToIntegral(sum);
        return round<T>(convert<Tzo32f>(sum) * factor);
    }
};

template <class L, class T, class Sum, class Round>
void writeChannel(const Sum* sums, int count, Round round, Unaligned<T>* to)
{
    constexpr int most = 256;
    T values[most];
    for (int i = 0; i < count; i += most) {
        const TzoExtent part{std::min(most, count - i), 1};
        pointwise<C1>(Image<T>{values, 0}, part, round, Image<const Sum>{sums + i, 0});
        for (std::ptrdiff_t k = 0; k < part.width; ++k) to[(i + k) * L::channels] = values[k];
    }
}

template <class L, class T, class Round>
void convolveByFft(const Operands<L, T>& operands, const Tiling& tiling, Round round, void* memory)
{
    using Sum = Precision<T>;
    const Correlation& geometry = operands.geometry;
    Arena arena(memory);
    const OverlapSave<Sum> fft(geometry, tiling, arena);
    fft.fillTables();
    for (int c = 0; c < L::used; ++c) {
        const auto read = [&](std::ptrdiff_t x, int y, int count, Sum* to) {
            const Unaligned<T>* const from = operands.image.row(y) + x * L::channels + c;
            for (std::ptrdiff_t i = 0; i < count; ++i) to[i] = from[i * L::channels];
        };
        fft.setKernel([&](int v, Sum* to) { operands.readWeights(v, c, to); });
        geometry.eachTile(tiling.tile, [&](Tile tile) {
            fft.run(tile, read, [&](int y, const Sum* sums) {
                writeChannel<L>(sums, tile.width, round,
                                operands.dst.row(tile.top + y) + tile.left * L::channels + c);
            });
        });
    }
}

// The linear filter adds in the same order as row passes. It is quicker where it has enough to do.
bool convolveByFilter(const Operands<C1, Tzo32f>& operands)
{
    const Correlation& geometry = operands.geometry;
    const auto [width, height] = geometry.kernel;
    constexpr int largest = 32;
    if (geometry.width < 128 || width < 4 || width > 4 * largest || height > largest ||
        width * height > largest * largest)
        return false;
    Tzo32f weights[largest * largest];
    for (int y = 0; y < height; ++y) std::copy_n(operands.kernel.row(y), width, weights + y * width);
    const TzoExtent size{static_cast<int>(geometry.width), static_cast<int>(geometry.height)};
    const Kernel<Tzo32f> kernel{weights, geometry.kernel, {width - 1, height - 1}};
    linearFilter<C1, order::RealC1, Tzo32f>(operands.image, operands.dst, size, kernel, Unrounded{});
    return true;
}

// `memory` holds bufferBytes() where there is a tiling.
template <class L, class T>
void convolve(const Operands<L, T>& operands, const Tiling& tiling, bool isFull, int divisor, void* memory)
{
    if constexpr (isReal<T>) {
        if (tiling) return convolveByFft(operands, tiling, Unrounded{}, memory);
        if constexpr (L::channels == 1)
            if (!isFull && convolveByFilter(operands)) return;
        RowPasses<L>(operands, isFull).run();
    } else {
        const RoundingGuard nearest(TzoRoundHalfEven);
        const Divided<T> round{1 / static_cast<Tzo32f>(divisor)};
        tiling ? convolveByFft(operands, tiling, round, memory) : IntegerTiles(operands, round).run();
    }
}

// ---- Arguments

template <class T> struct Source {
    Image<const T> image;
    TzoExtent size;
};

template <class T> TzoResultCode checkImages(const Source<T>& first, const Source<T>& second, Image<T> dst)
{
    return firstError(checkPointers(first.image.pixels, second.image.pixels, dst.pixels),
                      checkSize(first.size, second.size),
                      checkStep(first.image.step, second.image.step, dst.step));
}
constexpr TzoResultCode checkDivisor(int divisor)
{
    return divisor == 0 ? StatusKernelDivisorZero : StatusOk;
}
constexpr TzoResultCode checkMethod(TzoAlgorithmWord word)
{
    return methodOf(word) > TzoAlgorithmFFT ? StatusBadAlgType : StatusOk;
}
constexpr TzoResultCode checkShape(TzoAlgorithmWord word)
{
    return shapeOf(word) == TzoResultFull || shapeOf(word) == TzoResultValid ? StatusOk : StatusBadAlgType;
}

// Without a buffer, the FFT allocates its own.
template <class L, class T>
TzoResultCode run(const Source<T>& first, const Source<T>& second, Image<T> dst, TzoAlgorithmWord word,
                  int divisor, Tzo8u* buffer)
{
    const Request<T> request(first.size, second.size, word);
    if (auto status = request.checkResult()) return status;
    Tiling tiling = request.tiling();
    const auto& [areSwapped, geometry] = request.roles(tiling);
    const Operands<L, T> operands{(areSwapped ? second : first).image, (areSwapped ? first : second).image,
                                  dst, geometry};
    if (auto status = request.template checkRows<L>(operands.image.step, dst.step)) return status;

    // The size query does not see the weights. Its buffer serves all the same: they can only turn the FFT
    // into direct sums, which need none.
    if constexpr (std::is_same_v<T, Tzo16s>)
        if (tiling && !request.tiling(Sums::narrow) && !IntegerTiles(operands, Widened{}).needsWideSums())
            tiling = {};

    const bool allocates = tiling && !buffer;
    const Scratch<Tzo8u> own(allocates ? request.bufferBytes(tiling, L::channels).value() : 0);
    if (allocates && !own) return StatusNoMemory;
    convolve(operands, tiling, request.isFull, divisor, allocates ? own.data() : buffer);
    return StatusOk;
}

template <class L, class T>
TzoResultCode withShape(const Source<T>& first, const Source<T>& second, Image<T> dst, TzoAlgorithmWord shape,
                        int divisor = 1)
{
    if (auto status = firstError(checkImages(first, second, dst), checkDivisor(divisor))) return status;
    return run<L>(first, second, dst, shape | TzoAlgorithmAuto, divisor, nullptr);
}

template <class L, class T>
TzoResultCode withBuffer(const Source<T>& first, const Source<T>& second, Image<T> dst, TzoAlgorithmWord word,
                         Tzo8u* buffer, int divisor = 1)
{
    if (auto status = firstError(checkImages(first, second, dst), checkPointers(buffer),
                                 checkDivisor(divisor), checkMethod(word), checkShape(word)))
        return status;
    return run<L>(first, second, dst, word, divisor, buffer);
}

// Arguments that make no sense together set the size to 0.
TzoResultCode refuse(TzoResultCode status, int* size)
{
    *size = 0;
    return status;
}

template <class T>
TzoResultCode reportBytes(TzoExtent first, TzoExtent second, int channels, TzoAlgorithmWord word, int* size)
{
    const Request<T> request(first, second, word);
    if (auto status = request.checkResult()) return request.isFull ? status : refuse(status, size);
    // Which of two equally wide sources counts as the kernel depends on their order in the call.
    const Request<T> exchanged(second, first, word);
    return report(std::max(request.bufferBytes(request.tiling(), channels),
                           exchanged.bufferBytes(exchanged.tiling(), channels)),
                  size);
}

} // namespace
} // namespace tzo::conv

using namespace tzo;
using namespace tzo::conv;

TzoResultCode TZO_CALL tzoiConvGetBufferSize(TzoExtent src1Size, TzoExtent src2Size, TzoPixelType type,
                                             int channels, TzoAlgorithmWord algorithm, int* size)
{
    if (auto status = firstError(checkPointers(size), checkSize(src1Size, src2Size), checkMethod(algorithm),
                                 checkChannels(channels)))
        return status;
    if (auto status = checkShape(algorithm)) return refuse(status, size);
    if (type == TzoPixel8u) return reportBytes<Tzo8u>(src1Size, src2Size, channels, algorithm, size);
    if (type == TzoPixel16s) return reportBytes<Tzo16s>(src1Size, src2Size, channels, algorithm, size);
    if (type == TzoPixel32f) return reportBytes<Tzo32f>(src1Size, src2Size, channels, algorithm, size);
    return refuse(StatusBadDataType, size);
}

#define TZO_CONV_SHAPE(name, T, layout, shape)                                                               \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, TzoExtent src1Size, const T* src2,              \
                                int src2Step, TzoExtent src2Size, T* dst, int dstStep)                       \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return withShape<layout, T>({{src1, src1Step}, src1Size}, {{src2, src2Step}, src2Size},              \
                                    {dst, dstStep}, TzoResult##shape);                                       \
    }
#define TZO_CONV_SHAPE_DIVIDED(name, T, layout, shape)                                                       \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, TzoExtent src1Size, const T* src2,              \
                                int src2Step, TzoExtent src2Size, T* dst, int dstStep, int divisor)          \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return withShape<layout, T>({{src1, src1Step}, src1Size}, {{src2, src2Step}, src2Size},              \
                                    {dst, dstStep}, TzoResult##shape, divisor);                              \
    }
#include "conv/convfull.inc"
#include "conv/convvalid.inc"

#define TZO_CONV(name, T, layout)                                                                            \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, TzoExtent src1Size, const T* src2,              \
                                int src2Step, TzoExtent src2Size, T* dst, int dstStep,                       \
                                TzoAlgorithmWord algorithm, Tzo8u* buffer)                                   \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return withBuffer<layout, T>({{src1, src1Step}, src1Size}, {{src2, src2Step}, src2Size},             \
                                     {dst, dstStep}, algorithm, buffer);                                     \
    }
#define TZO_CONV_DIVIDED(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, TzoExtent src1Size, const T* src2,              \
                                int src2Step, TzoExtent src2Size, T* dst, int dstStep, int divisor,          \
                                TzoAlgorithmWord algorithm, Tzo8u* buffer)                                   \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return withBuffer<layout, T>({{src1, src1Step}, src1Size}, {{src2, src2Step}, src2Size},             \
                                     {dst, dstStep}, algorithm, buffer, divisor);                            \
    }
#include "conv/conv.inc"

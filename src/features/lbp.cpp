// tzoiLBPImage: local binary patterns, and how much they differ.
#include "tzoi/features.h"

#include "features/edgerows.h"
#include "frame/checks.h"
#include "frame/simd/lanes.h"

#include <bit>

namespace tzo {
namespace {

// Clockwise from the upper left.
template <class Code, int reach> constexpr TzoCoord pattern[8 * sizeof(Code)] = {};
template <>
constexpr TzoCoord pattern<Tzo8u, 1>[] = {{-1, -1}, {0, -1}, {1, -1}, {1, 0},
                                          {1, 1},   {0, 1},  {-1, 1}, {-1, 0}};
template <>
constexpr TzoCoord pattern<Tzo8u, 2>[] = {{-1, -1}, {0, -2}, {1, -1}, {2, 0},
                                          {1, 1},   {0, 2},  {-1, 1}, {-2, 0}};
template <>
constexpr TzoCoord pattern<Tzo16u, 2>[] = {{-2, -1}, {-1, -1}, {-1, -2}, {0, -2}, {1, -2}, {1, -1},
                                           {2, -1},  {2, 0},   {2, 1},   {1, 1},  {1, 2},  {0, 2},
                                           {-1, 2},  {-1, 1},  {-2, 1},  {-2, 0}};

// The neighbour that bit i stands for, by its place in the pattern.
constexpr int neighbourOf(int bit, int count, TzoLbpMode mode)
{
    const int places[] = {count - bit, bit, count - 1 - bit, count - 1 + bit};
    return places[mode & 3] % count;
}

// Stripes of this many columns go down the image at once: what they need of it stays close to the processor, and their
// rows are long enough to be fetched ahead.
template <class T> constexpr int stripe = 2048 / sizeof(T);
constexpr int together = 32;

template <class T>
TZO_INLINE Lanes<Tzo8u, together> codes(const T* const* neighbours, const T* centres, int x)
{
    using Values = Lanes<T, together>;
    const auto centre = Values::load(centres + x);
    Lanes<Tzo8u, together> bits = Tzo8u{0};
    for (int i = 0; i < 8; ++i)
        bits = bits |
               (toBytes(Values::load(neighbours[i] + x) >= centre) & Lanes<Tzo8u, together>(Tzo8u(1 << i)));
    return bits;
}

template <class Code, int reach, class T>
TZO_KERNEL void encode(const EdgeRows<T>& src, Image<Code> dst, TzoExtent size, TzoLbpMode mode)
{
    constexpr int bits = 8 * sizeof(Code), height = 2 * reach + 1;
    T rows[height][stripe<T> + 2 * reach] = {};
    for (std::ptrdiff_t left = 0; left < size.width; left += stripe<T>) {
        const int width = std::min<std::ptrdiff_t>(stripe<T>, size.width - left);
        const auto enter = [&](std::ptrdiff_t y) {
            src.copy(y, left - reach, width + 2 * reach, rows[(y + height) % height]);
        };
        for (std::ptrdiff_t y = -reach; y < reach; ++y) enter(y);
        for (std::ptrdiff_t y = 0; y < size.height; ++y) {
            enter(y + reach);
            const T* neighbours[bits];
            for (int i = 0; i < bits; ++i) {
                const TzoCoord at = pattern<Code, reach>[neighbourOf(i, bits, mode)];
                neighbours[i] = rows[(y + at.y + height) % height] + reach + at.x;
            }
            Code result[stripe<T>];
            for (int x = 0; x < width; x += together) {
                const auto low = codes(neighbours, rows[y % height] + reach, x);
                if constexpr (bits == 8)
                    low.store(result + x);
                else {
                    const auto high = codes(neighbours + 8, rows[y % height] + reach, x);
                    (convert<Code>(low) | convert<Code>(high) << 8).store(result + x);
                }
            }
            std::memcpy(dst.row(y) + left, result, width * sizeof(Code));
        }
    }
}

template <int reach, class T, class Code>
TzoResultCode binaryPatterns(Image<const T> src, Image<Code> dst, TzoExtent size, TzoLbpMode mode,
                             TzoBorderMode border)
{
    if (const auto status = firstError(checkPointers(src.pixels, dst.pixels), checkSize(size))) return status;
    encode<Code, reach>(EdgeRows<T>(src, size, border), dst, size, mode);
    return StatusOk;
}

template <class T>
TZO_KERNEL void countDifferences(const EdgeRows<T>& src1, const EdgeRows<T>& src2, Image<T> dst,
                                 TzoExtent size, std::ptrdiff_t shift)
{
    constexpr int side = 5, reach = side / 2, most = stripe<T> + side - 1;
    for (std::ptrdiff_t left = 0; left < size.width; left += stripe<T>) {
        const int width = std::min<std::ptrdiff_t>(stripe<T>, size.width - left), columns = width + side - 1;
        Tzo16u rows[side][most] = {}, sums[most] = {}; // differing bits, and those of each column
        for (std::ptrdiff_t y = -reach; y < size.height + reach; ++y) {
            T codes[most], others[most];
            src1.copy(y, left - reach, columns, codes);
            src2.copy(y, left - reach + shift, columns, others);
            Tzo16u* const row = rows[(y + side) % side];
            for (int x = 0; x < columns; ++x) {
                unsigned bits = codes[x] ^ others[x]; // counted in pairs, in fours and in eights
                bits -= bits >> 1 & 0x5555;
                bits = (bits & 0x3333) + (bits >> 2 & 0x3333);
                bits = (bits + (bits >> 4)) & 0x0F0F;
                const auto count = static_cast<Tzo16u>((bits + (bits >> 8)) & 0x1F);
                sums[x] += count - row[x];
                row[x] = count;
            }
            if (y < reach) continue;
            auto* const to = dst.row(y - reach) + left;
            for (int x = 0; x < width; ++x)
                to[x] = sums[x] + sums[x + 1] + sums[x + 2] + sums[x + 3] + sums[x + 4];
        }
    }
}

template <class T>
TzoResultCode compareCodes(Image<const T> src1, Image<const T> src2, Image<T> dst, TzoExtent size, int shift,
                           TzoBorderMode border)
{
    if (const auto status = firstError(checkPointers(src1.pixels, src2.pixels, dst.pixels), checkSize(size)))
        return status;
    countDifferences(EdgeRows<T>(src1, size, border), EdgeRows<T>(src2, size, border), dst, size,
                     std::clamp(shift, -size.width, size.width));
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_LBP(name, S, D, reach)                                                                           \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoBorderMode border, int)                                                   \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::binaryPatterns<reach, S, D>({src, srcStep}, {dst, dstStep}, roiSize, 1, border);         \
    }
#define TZO_LBP_MODE(name, S, D, reach)                                                                      \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoLbpMode mode, TzoBorderMode border, int)                                  \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::binaryPatterns<reach, S, D>({src, srcStep}, {dst, dstStep}, roiSize, mode, border);      \
    }
#define TZO_LBP_HORIZ_CORR(name, T)                                                                          \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize, int shift, TzoBorderMode border, int)        \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::compareCodes<T>({src1, src1Step}, {src2, src2Step}, {dst, dstStep}, roiSize, shift,      \
                                    border);                                                                 \
    }

#include "features/lbpimage.inc"
#include "features/lbpimagehorizcorr.inc"
#include "features/lbpimagemode.inc"

// Images of one bit a pixel: tzoiBinToGray, tzoiGrayToBin, and tzoiConvert from bits.
#include "tzoi/convert.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/simd/lanes.h"
#include "frame/simd/mxcsr.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstring>

namespace tzo::conversion {
namespace {

// Converts between packed one-bit pixels and wider pixels, in both directions. The exported
// functions check their arguments with checkBits and hand over to unpackBits or packBits, which go
// through the image row by row. There forEachRun cuts a row into runs of N pixels that start at a
// byte boundary, done with SIMD, and shorter runs inside one byte, done pixel by pixel. The bit
// order differs: tzoiConvert counts from the most significant bit of a byte, the other two
// families from the least significant.
template <class P, class Q>
TzoResultCode checkBits(P* src, int srcStep, Q* dst, int dstStep, int bitOffset, TzoExtent size)
{
    return firstError(checkPointers(src, dst), checkSize(size), checkStep(srcStep, dstStep),
                      bitOffset < 0 ? StatusBadSize : StatusOk);
}

// SIMD code takes N pixels at a time, whose bits fill whole bytes; a register then has a byte for each pixel.
constexpr int N = sizeof(IntegerRegister);
using ByteLanes = Lanes<Tzo8u, N>;

// Calls whole(byte, x) for the N pixels from x on, whose bits fill bytes from `byte` on, and
// part(byte, bit, x, count) for fewer pixels that share a byte, from bit `bit` of it on.
template <class Whole, class Part>
TZO_INLINE void forEachRun(std::ptrdiff_t bitOffset, std::ptrdiff_t width, Whole whole, Part part)
{
    // With N = 32, an offset of 3 and a width of 40, the calls are part(0, 3, 0, 5), whole(1, 5)
    // and part(5, 0, 37, 3).
    std::ptrdiff_t byte = bitOffset / 8, x = 0;
    const auto upToNextByte = [&](std::ptrdiff_t bit) {
        const auto count = std::min(8 - bit, width - x);
        part(byte++, bit, x, count);
        x += count;
    };
    if (bitOffset % 8) upToNextByte(bitOffset % 8);
    // Runs start at bit 0 from here on, which `whole` relies on. A remainder of fewer than N
    // pixels goes to `part`, so no byte behind the row's last pixel is touched.
    for (; x + N <= width; x += N, byte += N / 8) whole(byte, x);
    while (x < width) upToNextByte(0);
}

// D is an unsigned type of the pixel's width: grey values are copied, not computed.
template <bool mostSignificantFirst, class D>
TZO_KERNEL void unpackBits(Image<const Tzo8u> src, int bitOffset, Image<D> dst, TzoExtent size, D clear,
                           D set)
{
    const auto maskOf = [](std::ptrdiff_t bit) { return mostSignificantFirst ? 0x80 >> bit : 1 << bit; };
    std::array<Tzo8u, N> bytes, masks;
    // Pixel 10 of a run takes byte 1 and bit 2, whose mask is 0x20 with the most significant bit
    // first and 0x04 otherwise.
    for (int i = 0; i < N; ++i) bytes[i] = i / 8, masks[i] = maskOf(i % 8);
    const auto byteOfPixel = (IntegerRegister)ByteLanes::load(bytes.data()).r[0];
    const auto maskOfPixel = ByteLanes::load(masks.data());

    for (int y = 0; y < size.height; ++y) {
        const auto from = src.row(y);
        const auto to = dst.row(y);
        const auto whole = [&](std::ptrdiff_t byte, std::ptrdiff_t x) {
            int bits = 0;
            std::memcpy(&bits, from + byte, N / 8);
            // The shuffle picks bytes within 128-bit lanes, so the four bytes are first repeated
            // in each lane: pixels 16 to 31 find bytes 2 and 3 in their own lane.
            const auto spread = ByteLanes::make([&](auto) {
                return (Register<Tzo8u>)TZO_MM(shuffle_epi8)(TZO_MM(set1_epi32)(bits), byteOfPixel);
            });
            // A set bit leaves its mask, such as 0x20, and not all ones; hence the comparison with
            // 0 before a value is selected.
            const auto chosen = convert<D>(spread & maskOfPixel);
            select(chosen != Lanes<D, N>(0), Lanes<D, N>(set), Lanes<D, N>(clear)).store(to + x);
        };
        const auto part = [&](std::ptrdiff_t byte, std::ptrdiff_t bit, std::ptrdiff_t x,
                              std::ptrdiff_t count) {
            for (int i = 0; i < count; ++i) to[x + i] = from[byte] & maskOf(bit + i) ? set : clear;
        };
        forEachRun(bitOffset, size.width, whole, part);
    }
}

// A bit is set where the pixel is strictly greater than the threshold: with 100, a pixel of 100
// gives 0 and one of 101 gives 1.
template <class S>
TZO_KERNEL void packBits(Image<const S> src, Image<Tzo8u> dst, int bitOffset, TzoExtent size, S threshold)
{
    for (int y = 0; y < size.height; ++y) {
        const auto from = src.row(y);
        const auto to = dst.row(y);
        const auto whole = [&](std::ptrdiff_t byte, std::ptrdiff_t x) {
            const Lanes<S, N> above = 255, limit = threshold;
            const auto answers = select(Lanes<S, N>::load(from + x) > limit, above, Lanes<S, N>(0));
            ByteLanes bytes;
            if constexpr (std::is_floating_point_v<S>)
                bytes = round<Tzo8u>(answers);
            else
                bytes = saturate<Tzo8u>(answers);
            // Bit i is the top bit of the byte for pixel x + i, so the first pixel lands in the
            // least significant bit. An answer of 255 has that top bit set, 0 has not.
            const int bits = TZO_MM(movemask_epi8)((IntegerRegister)bytes.r[0]);
            std::memcpy(to + byte, &bits, N / 8);
        };
        const auto part = [&](std::ptrdiff_t byte, std::ptrdiff_t bit, std::ptrdiff_t x,
                              std::ptrdiff_t count) {
            // Starts from the byte as it stands, because its bits outside the run must survive:
            // 0xFF with bit = 6 and two pixels not above the threshold becomes 0x3F.
            int bits = to[byte];
            for (int i = 0; i < count; ++i) {
                const int mask = 1 << (bit + i);
                bits = from[x + i] > threshold ? bits | mask : bits & ~mask;
            }
            to[byte] = static_cast<Tzo8u>(bits);
        };
        forEachRun(bitOffset, size.width, whole, part);
    }
}

} // namespace
} // namespace tzo::conversion

using namespace tzo;
using namespace tzo::conversion;

// An offset of 11 acts as 3 here, since % 8 drops whole bytes. loVal and hiVal travel as bit
// patterns, so floating-point grey values arrive unchanged.
#define TZO_BIN_TO_GRAY(name, D)                                                                             \
    TzoResultCode TZO_CALL name(const Tzo8u* src, int srcStep, int srcBitOffset, D* dst, int dstStep,        \
                                TzoExtent roiSize, D loVal, D hiVal)                                         \
    {                                                                                                        \
        if (const auto status = checkBits(src, srcStep, dst, dstStep, srcBitOffset, roiSize)) return status; \
        using Word = Bits<sizeof(D)>;                                                                        \
        unpackBits<false, Word>({src, srcStep}, srcBitOffset % 8, {reinterpret_cast<Word*>(dst), dstStep},   \
                                roiSize, std::bit_cast<Word>(loVal), std::bit_cast<Word>(hiVal));            \
        return StatusOk;                                                                                     \
    }
#include "convert/bintogray.inc"

#define TZO_GRAY_TO_BIN(name, S)                                                                             \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, Tzo8u* dst, int dstStep, int dstBitOffset,        \
                                TzoExtent roiSize, S threshold)                                              \
    {                                                                                                        \
        const ExceptionGuardFor<S> masked;                                                                   \
        if (const auto status = checkBits(src, srcStep, dst, dstStep, dstBitOffset, roiSize)) return status; \
        packBits<S>({src, srcStep}, {dst, dstStep}, dstBitOffset % 8, roiSize, threshold);                   \
        return StatusOk;                                                                                     \
    }
#include "convert/graytobin.inc"

TzoResultCode TZO_CALL tzoiConvert_1u8u_C1R(const Tzo8u* src, int srcStep, int srcBitOffset, Tzo8u* dst,
                                            int dstStep, TzoExtent roiSize)
{
    if (const auto status = checkBits(src, srcStep, dst, dstStep, srcBitOffset, roiSize)) return status;
    // The full offset goes on, and forEachRun skips offset / 8 bytes: 11 starts in the second
    // byte, with mask 0x10.
    unpackBits<true, Tzo8u>({src, srcStep}, srcBitOffset, {dst, dstStep}, roiSize, 0, 255);
    return StatusOk;
}

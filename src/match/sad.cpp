// tzoiSAD: the sum of absolute differences between a template and the source, for every position of the
// template.
#include "tzoi/match.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/math/scalefactor.h"
#include "frame/simd/partial.h"

#include <algorithm>
#include <cmath>
#include <cstring>

namespace tzo::match {
namespace {

// ---- Many positions, one in each lane ---------------------------------------------------------------------

// Neighbouring positions that are computed together, and the longest part of a template row that add() takes.
constexpr int positions = 32, longest = 256;

// add() compares the first of a row's pixels with the source from `src` on, the next with what follows there.
// It reads up to `overread` values after the last that the positions need. Sums hold `capacity` pixels.
template <class T> struct Differences {
    using Sums = Lanes<Tzo32u, positions>;
    // A difference is at most 65535, and 65536 of them make 4294901760, which still fits into 32
    // bits. One full row piece more could wrap around.
    static constexpr int capacity = 1 << 16, overread = 0;

    // Lane k holds the sum for the position k places to the right: each template pixel is spread
    // over all lanes and compared with 32 neighbouring source pixels.
    static TZO_INLINE Sums add(Sums sums, const Unaligned<T>* src, const Unaligned<T>* pixels, int count)
    {
        for (int i = 0; i < count; ++i) {
            const auto a = Lanes<T, positions>::load(src + i), b = Lanes<T, positions>(pixels[i]);
            // The subtraction is done in unsigned 16 bits, where it is right for signed pixels as
            // well: 32767 - (-32768) wraps to 65535, the true difference.
            sums = sums + convert<Tzo32u>(reinterpret<Tzo16u>(max(a, b)) - reinterpret<Tzo16u>(min(a, b)));
        }
        return sums;
    }
};

template <> struct Differences<Tzo32f> {
    using Sums = Lanes<Tzo32f, positions>;
    static constexpr int capacity = INT32_MAX, overread = 0;

    static TZO_INLINE Sums add(Sums sums, const Unaligned<Tzo32f>* src, const Unaligned<Tzo32f>* pixels,
                               int count)
    {
        // Each lane adds its differences one at a time, in row order. Unrolling this into several
        // partial sums would change the rounding.
        for (int i = 0; i < count; ++i) sums = sums + abs(Sums::load(src + i) - Sums(pixels[i]));
        return sums;
    }
};

// One instruction (mpsadbw) compares four pixels at eight positions.
template <> struct Differences<Tzo8u> {
    using Sums = Lanes<Tzo16u, positions>;
    // 256 differences of at most 255 make 65280, which fits into 16 bits. For the overread, take
    // the last four pixels: the last load covers bytes 24 to 39 from their start, but position 31
    // needs no more than byte 34, so 5 are extra.
    static constexpr int capacity = 256, overread = 5;

    // The `group`-th four of 16 pixels; the source starts at them, or, for odd groups, four values before.
    template <int group> static TZO_INLINE Sums compare(const Unaligned<Tzo8u>* src, __m128i pixels)
    {
        // The two low bits select the four pixels, and bit 2 moves the start in the source by four
        // bytes. Groups 0 to 3 give 0, 5, 2 and 7, so an odd group can share the source address of
        // the even one before it.
        constexpr int which = group | (group & 1) << 2;
        const auto load = [&](int x) { return _mm_loadu_si128((const __m128i*)(src + x)); };
#ifdef __AVX2__
        // The 256-bit instruction works on each half separately, with three control bits for each.
        // Both halves therefore get the same pixels and the same choice, and the source for the
        // upper half is loaded 8 positions further on.
        const auto twice = _mm256_broadcastsi128_si256(pixels);
        return Sums::make([&](auto i) {
            const auto seen = _mm256_set_m128i(load(16 * i + 8), load(16 * i));
            return (Register<Tzo16u>)_mm256_mpsadbw_epu8(seen, twice, which | which << 3);
        });
#else
        return Sums::make(
            [&](auto i) { return (Register<Tzo16u>)_mm_mpsadbw_epu8(load(8 * i), pixels, which); });
#endif
    }
    static TZO_INLINE Sums add(Sums sums, const Unaligned<Tzo8u>* src, const Unaligned<Tzo8u>* pixels,
                               int count)
    {
        int i = 0;
        // Groups 0 and 1 start from the source at i, groups 2 and 3 from i + 8. A count of 23 is
        // split into one sixteen, one four and three single pixels.
        for (; i + 16 <= count; i += 16) {
            const auto sixteen = _mm_loadu_si128((const __m128i*)(pixels + i));
            sums = sums + (compare<0>(src + i, sixteen) + compare<1>(src + i, sixteen));
            sums = sums + (compare<2>(src + i + 8, sixteen) + compare<3>(src + i + 8, sixteen));
        }
        for (; i + 4 <= count; i += 4) {
            // Only four bytes are read from the template, since nothing says that more follow. The
            // overread allowance is for the source alone.
            int four;
            std::memcpy(&four, pixels + i, 4);
            sums = sums + compare<0>(src + i, _mm_cvtsi32_si128(four));
        }
        // At most three pixels are left. Their differences fit into 8 bits and are widened before
        // they are added.
        for (; i < count; ++i) {
            const auto a = Lanes<Tzo8u, positions>::load(src + i), b = Lanes<Tzo8u, positions>(pixels[i]);
            sums = sums + convert<Tzo16u>(max(a, b) - min(a, b));
        }
        return sums;
    }
};

// The sums for the positions from x on. Those beyond the end of the map are arbitrary.
template <class T>
TZO_INLINE auto sumsAt(Image<const T> src, int srcWidth, Image<const T> pattern, TzoExtent size, int x, int y)
{
    using D = Differences<T>;
    // `sums` is narrow and fast but holds only `capacity` pixels; flush() moves it to the 64-bit
    // `totals` before it can overflow. Floating-point sums are returned as they are and don't use
    // `totals`.
    typename D::Sums sums = 0;
    Lanes<Tzo64s, positions> totals = 0; // in the order that pack undoes
    const auto flush = [&] {
        if constexpr (!std::is_floating_point_v<T>) totals = totals + unpack(convert<Tzo32u>(sums));
        sums = 0;
    };
    // True if even the last position's reads end within the row. With bytes, a template 16 wide
    // and a source 100 wide, x + 52 <= 100 holds for x = 32 but not for x = 64. The sum is formed
    // in ptrdiff_t so that large widths don't overflow.
    const bool inside = std::ptrdiff_t{x} + positions - 1 + size.width + D::overread <= srcWidth;
    // Room for the longest piece, the 31 positions after the first, and the overread.
    Unaligned<T> padded[longest + positions + D::overread];
    int remaining = D::capacity;
    for (int j = 0; j < size.height; ++j)
        for (int i = 0, count; i < size.width; i += count) {
            // Long rows are cut into pieces that fit into `padded`. A piece must also fit into
            // empty sums, so `longest` may not exceed any `capacity`; for bytes the two are equal.
            count = std::min(size.width - i, longest);
            const auto* seen = src.row(y + j) + x + i;
            if (!inside) { // near the end of a row, no more than it has
                // The number copied is at least `count`, because x is a valid position of the
                // template. All positions within the map thus see real pixels only.
                auto* const end =
                    std::copy_n(seen, std::min(srcWidth - x - i, count + positions - 1), padded);
                // The zeros keep add() from reading uninitialized memory. They affect only
                // positions beyond the map, whose sums are not stored.
                std::fill(end, padded + count + positions - 1 + D::overread, T{0});
                seen = padded;
            }
            // The test is made before adding. For a byte template 20 wide, twelve rows use 240 of
            // 256, so the thirteenth causes a flush first.
            if (count > remaining) {
                flush();
                remaining = D::capacity;
            }
            sums = D::add(sums, seen, pattern.row(j) + i, count);
            remaining -= count;
        }
    if constexpr (std::is_floating_point_v<T>)
        return sums;
    else {
        // What was added since the last flush is still in `sums` and would be missing from the
        // result.
        flush();
        return totals;
    }
}

// ---- One position, with its pixels in the lanes -----------------------------------------------------------

// The first `bytes` of a register, and zeros.
template <int bytes> TZO_INLINE IntegerRegister loadBytes(const std::byte* from)
{
    if constexpr (bytes == sizeof(IntegerRegister))
        return (IntegerRegister)Lanes<Tzo8u, bytes>::load(from).r[0];
#ifdef __AVX2__
    else if constexpr (bytes == 16)
        return _mm256_zextsi128_si256(_mm_loadu_si128(reinterpret_cast<const __m128i*>(from)));
#endif
    else {
        // memcpy reads exactly the strip's bytes, at any alignment, so nothing behind the end of a
        // row is touched.
        std::conditional_t<bytes == 8, Tzo64s, Bits<bytes>> word;
        std::memcpy(&word, from, bytes);
        return IntegerRegister{word};
    }
}

// The absolute differences of two registers, added up in lanes of 64 bits (psadbw).
template <class T> TZO_INLINE Register<Tzo64s> sumOfDifferences(IntegerRegister a, IntegerRegister b)
{
    if constexpr (sizeof(T) == 1)
        return (Register<Tzo64s>)TZO_MM(sad_epu8)(a, b);
    else {
        // psadbw adds bytes only, so the 16-bit differences are split: low and high bytes are
        // summed against zero and the high sum is multiplied by 256. A difference of 515 gives 3 +
        // 2 * 256.
        const auto x = (Register<T>)a, y = (Register<T>)b;
        const auto difference = (Register<Tzo16u>)reg::max(x, y) - (Register<Tzo16u>)reg::min(x, y);
        const auto sum = [](auto bytes) {
            return sumOfDifferences<Tzo8u>((IntegerRegister)bytes, IntegerRegister{});
        };
        return sum(difference & 0xFF) + (sum(difference >> 8) << 8);
    }
}

// What rows have beyond whole registers: a vertical strip for each bit of their length, from `bytes` down.
template <int bytes, class T>
TZO_INLINE Register<Tzo64s> sumOfStrips(Image<const T> a, Image<const T> b, std::ptrdiff_t rowBytes,
                                        int height)
{
    Register<Tzo64s> sums{};
    if (rowBytes & bytes) {
        // The strip starts after all larger parts of the row. With 32-byte registers and rows of
        // 45 bytes, the strips of 8, 4 and 1 bytes start at 32, 40 and 44.
        const std::ptrdiff_t x = rowBytes & -(2 * bytes);
        for (int y = 0; y < height; ++y)
            sums += sumOfDifferences<T>(loadBytes<bytes>(a.bytes(y) + x), loadBytes<bytes>(b.bytes(y) + x));
    }
    // The recursion ends at the size of one pixel. Row lengths are multiples of it, so no smaller
    // bit can be set.
    if constexpr (bytes > sizeof(T)) sums += sumOfStrips<bytes / 2>(a, b, rowBytes, height);
    return sums;
}

template <class T> TZO_INLINE Tzo64s sumOfBlock(Image<const T> a, Image<const T> b, TzoExtent size)
{
    constexpr int bytes = sizeof(IntegerRegister);
    const std::ptrdiff_t rowBytes = size.width * std::ptrdiff_t{sizeof(T)};
    Register<Tzo64s> sums = sumOfStrips<bytes / 2>(a, b, rowBytes, size.height);
    // Rows shorter than a register were handled by the strips entirely; the first condition then
    // skips the loop over the rows.
    for (int y = 0; rowBytes >= bytes && y < size.height; ++y)
        for (std::ptrdiff_t x = 0; x + bytes <= rowBytes; x += bytes)
            sums += sumOfDifferences<T>(loadBytes<bytes>(a.bytes(y) + x), loadBytes<bytes>(b.bytes(y) + x));
    Tzo64s sum = 0;
    for (int i = 0; i < bytes / 8; ++i) sum += sums[i];
    return sum;
}
// The order of the additions is a contract, so this loop stays scalar.
TZO_INLINE Tzo32f sumOfBlock(Image<const Tzo32f> a, Image<const Tzo32f> b, TzoExtent size)
{
    Tzo32f sum = 0;
    // This is the order in which Differences<Tzo32f> fills each lane. It must stay the same, or a
    // result would depend on whether its position falls into the lanes or into the rest of the
    // row.
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x) sum += std::abs(a.row(y)[x] - b.row(y)[x]);
    return sum;
}

// ---- Maps -------------------------------------------------------------------------------------------------

// finish() turns sums into results.
template <class T, class R, class Finish>
TZO_KERNEL void mapInLanes(Image<const T> src, int srcWidth, Image<const T> pattern, TzoExtent size,
                           Image<R> dst, TzoExtent map, Finish finish)
{
    // The step is limited to what is left, so x ends exactly at map.width. A last, incomplete
    // group is computed in full, but only its valid results are written, and the memory behind the
    // row stays untouched.
    for (int y = 0; y < map.height; ++y)
        for (int x = 0; x < map.width; x += std::min(positions, map.width - x)) {
            const Lanes<R, positions> results = finish(sumsAt(src, srcWidth, pattern, size, x, y));
            if (map.width - x >= positions)
                results.store(dst.row(y) + x);
            else
                storePartial(results, dst.row(y) + x, map.width - x);
        }
}

template <class T, class R, class Finish>
TZO_KERNEL void mapSingly(Image<const T> src, Image<const T> pattern, TzoExtent size, Image<R> dst,
                          TzoExtent map, Finish finish)
{
    for (int y = 0; y < map.height; ++y)
        for (int x = 0; x < map.width; ++x) {
            // The view starts at the position itself, so sumOfBlock can index source and template
            // alike.
            const auto sum = sumOfBlock(src.from(y, x), pattern, size);
            // finish() works on lanes, so the sum is spread over eight equal ones and the first is
            // taken. Rounding and saturation are thereby the same as in mapInLanes.
            dst.row(y)[x] = finish(Lanes<std::remove_const_t<decltype(sum)>, 8>(sum)).r[0][0];
        }
}

// So few positions at the end of a row, or in all of it, do not repay the work on all lanes.
template <class T> constexpr int fewPositions = std::is_floating_point_v<T> ? 2 : 20;

template <class T, class R, class Finish>
void fillMap(Image<const T> src, int srcWidth, Image<const T> pattern, TzoExtent size, Image<R> dst,
             TzoExtent map, Finish finish)
{
    // For integers, a map 70 wide has 64 positions done in lanes and 6 singly. One 60 wide leaves
    // 28, too many, so all go through the lanes and the last group is partial.
    const int rest = map.width % positions, singly = rest <= fewPositions<T> ? rest : 0;
    const int x = map.width - singly;
    // srcWidth stays that of the whole source: the lanes may read real pixels to the right of the
    // part they compute.
    if (x > 0) mapInLanes(src, srcWidth, pattern, size, dst, {x, map.height}, finish);
    if (singly) mapSingly(src.from(0, x), pattern, size, dst.from(0, x), {singly, map.height}, finish);
}

// All checks come before the first write, and their order decides which status is returned if
// several arguments are bad.
template <class T, class R>
TzoResultCode sad(Image<const T> src, TzoExtent srcSize, Image<const T> pattern, TzoExtent size, Image<R> dst,
                  TzoAlgorithmWord shape, int scaleFactor = 0)
{
    const auto holdsWholeValues = [](const auto& image) {
        return image.step % std::ptrdiff_t{sizeof(*image.pixels)} == 0;
    };
    if (const auto status = firstError(checkPointers(src.pixels, pattern.pixels, dst.pixels),
                                       checkStep(src.step, pattern.step, dst.step)))
        return status;
    if (!holdsWholeValues(src) || !holdsWholeValues(pattern) || !holdsWholeValues(dst)) return StatusBadStep;
    if (const auto status = checkSize(srcSize, size)) return status;
    if (shape != TzoResultValid) return StatusNotSupported;
    // One position for each place where the template lies fully inside: 100 pixels and a template
    // of 16 give 85. A larger template gives less than 1, which counts as an empty map.
    const TzoExtent map{srcSize.width - size.width + 1, srcSize.height - size.height + 1};
    const bool isEmpty = map.width < 1 || map.height < 1;
    // An empty map has no valid extent to compare, and nothing will be written, so overlap is not
    // tested for it.
    const auto overlap =
        isEmpty ? StatusOk
                : firstError(checkApart(src, srcSize, dst, map), checkApart(pattern, size, dst, map));
    if (overlap) return overlap;
    // This stands before the return for empty maps, so a negative scale factor is an error even
    // when there is nothing to compute.
    if (scaleFactor < 0) return StatusBadArgument;
    if (isEmpty) return StatusOk;

    // `finish` is passed as a type of its own, so the choice is made once here and not for each
    // position.
    const auto run = [&](auto finish) { fillMap(src, srcSize.width, pattern, size, dst, map, finish); };
    if constexpr (std::is_floating_point_v<T>)
        run([](auto sums) { return sums; });
    else if (scaleFactor == 0)
        run(Saturated<R>{});
    else
        run(ScaledDown<R>{scaleFactor});
    return StatusOk;
}

} // namespace
} // namespace tzo::match

using namespace tzo;
using namespace tzo::match;

// The last parameter, the work buffer, has no name because it is not used: sad() needs only a
// small array on the stack.
#define TZO_SAD_Sfs(name, T, layout)                                                                         \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,              \
                                int patternStep, TzoExtent patternSize, Tzo32s* dst, int dstStep,            \
                                TzoAlgorithmWord shape, int scaleFactor, Tzo8u*)                             \
    {                                                                                                        \
        return sad<T, Tzo32s>({src, srcStep}, srcSize, {pattern, patternStep}, patternSize, {dst, dstStep},  \
                              shape, scaleFactor);                                                           \
    }
#define TZO_SAD(name, T, layout)                                                                             \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,              \
                                int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,            \
                                TzoAlgorithmWord shape, Tzo8u*)                                              \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return sad<T, Tzo32f>({src, srcStep}, srcSize, {pattern, patternStep}, patternSize, {dst, dstStep},  \
                              shape);                                                                        \
    }
#include "match/sad.inc"

// The arguments are checked although the answer is always 0 bytes. On failure *size is left
// unchanged.
TzoResultCode TZO_CALL tzoiSADGetBufferSize(TzoExtent srcSize, TzoExtent patternSize, TzoPixelType type,
                                            int channels, TzoAlgorithmWord shape, int* size)
{
    if (const auto status = firstError(checkPointers(size), checkSize(srcSize, patternSize))) return status;
    if (type != TzoPixel8u && type != TzoPixel16u && type != TzoPixel16s && type != TzoPixel32f)
        return StatusBadDataType;
    if (channels != 1 || shape != TzoResultValid) return StatusNotSupported;
    *size = 0;
    return StatusOk;
}

// tzoiLUTPalette and tzoiLUTPaletteSwap: values replaced by entries of a palette.
#include "tzoi/lut.h"

#include "convert/lookup.h"
#include "frame/checks.h"
#include "frame/math/bytetable.h"
#include "frame/pointwise.h"

#include <cstring>
#include <limits>

namespace tzo::conversion {
namespace {

// Runs before any pixel or palette entry is read. From::used palettes must be present, and a
// palette must hold 1 << bits entries of To::channels values (one value where each channel has its
// own); that length cannot be checked here.
template <class From, class To, class T, class V>
TzoResultCode checkPalettes(Image<const T> src, Image<V> dst, TzoExtent size, const V* const* palettes,
                            int bits)
{
    // With one channel, `palettes` is the address of a caller's variable and so never null. The
    // palette it points to is what has to be tested.
    const auto missing = From::channels == 1 ? checkPointers(*palettes) : checkPointers(palettes);
    if (const auto status = firstError(checkPointers(src.pixels, dst.pixels), missing, checkSize(size)))
        return status;
    for (int c = 0; c < From::used; ++c)
        if (!palettes[c]) return StatusNullPointer;
    // At most as many bits as T has, 8 for Tzo8u. This keeps the shifts in the callers in range
    // and, for bytes, the copy into the table of 256.
    if (bits < 1 || bits > std::numeric_limits<T>::digits) return StatusOutOfRange;
    const auto fits = [&](const auto& image, int channels) {
        // A row of 100 pixels with three 16-bit channels needs a step of 600 bytes. Making sizeof
        // an int keeps the comparison signed, so a negative step is refused instead of turning
        // into a huge number.
        return image.step >= std::ptrdiff_t{size.width} * channels * int{sizeof(*image.pixels)};
    };
    return fits(src, From::channels) && fits(dst, To::channels) ? StatusOk : StatusBadStep;
}

// Not inlined: small images would pay for its aligned stack frame.
[[gnu::noinline]] void applyByteTable(Image<const Tzo8u> src, Image<Tzo8u> dst, TzoExtent size,
                                      const Tzo8u* palette, int bits)
{
    Tzo8u table[256]; // the palette, repeated for the higher bits
    // Copies no more than the palette holds: 1 << bits entries of one byte.
    std::memcpy(table, palette, 1 << bits);
    // Doubles the filled part until the table is full. With 6 bits it grows from 64 to 128 to 256,
    // so entry 200 equals palette[200 & 63], which is palette[8]. With 8 bits the loop does not
    // run.
    for (int filled = 1 << bits; filled < 256; filled *= 2) std::memcpy(table + filled, table, filled);
    pointwise<C1>(dst, size, ByteTable(table), src);
}

// One channel, whose entries are pixels of layout To.
template <class To, class T, class V>
TzoResultCode applyPalette(Image<const T> src, Image<V> dst, TzoExtent size, const V* palette, int bits)
{
    if (const auto status = checkPalettes<C1, To>(src, dst, size, &palette, bits)) return status;
    // Higher bits of a pixel are ignored, so no value can index beyond the palette. 4 bits give
    // mask 15, and pixel 0x37 selects entry 7.
    const int mask = (1 << bits) - 1;
    if constexpr (sizeof(T) == 1 && sizeof(V) == 1 && To::channels == 1) {
        // From here on, a SIMD table is quicker.
        constexpr bool isAvx2 = sizeof(Register<Tzo8u>) == 32;
        // Both limits must be reached. With AVX2, rows of length 16 qualify from 64 rows on (1024
        // pixels); shorter rows do not, however many there are.
        constexpr std::ptrdiff_t longRow = isAvx2 ? 16 : 128, manyPixels = isAvx2 ? 1024 : 4096;
        const Rows rows = rowsOf(size, 1, dst, src);
        if (rows.length >= longRow && rows.length * rows.count >= manyPixels) {
            // Gives the same result as the lookup below, since the repeated table stands in for
            // the mask.
            applyByteTable(src, dst, size, palette, bits);
            return StatusOk;
        }
    }
    lookUp<C1, To>(src, dst, size, [&](const auto* from, const auto*, int c) {
        // Entries are interleaved pixels. With three destination channels, index 5 and channel 2
        // read element 5 * 3 + 2 = 17.
        return palette[(*from & mask) * To::channels + c];
    });
    return StatusOk;
}

// A palette for each channel.
template <class L, class T>
TzoResultCode applyPalette(Image<const T> src, Image<T> dst, TzoExtent size, const T* const* palettes,
                           int bits)
{
    if (const auto status = checkPalettes<L, L>(src, dst, size, palettes, bits)) return status;
    const int mask = (1 << bits) - 1;
    lookUp<L, L>(src, dst, size, [&](const auto* from, const auto* to, int c) -> T {
        // Must come before the palette is touched: checkPalettes looks only at the pointers below
        // L::used.
        if (c >= L::used) return to[c];
        return palettes[c][from[c] & mask];
    });
    return StatusOk;
}

// Which destination channel holds alpha, and the source channel of each of the others.
struct AlphaFirst {
    static constexpr int alpha = 0;
    // Destination channels 1, 2, 3 take source channels 0, 1, 2. For the alpha channel the result
    // would be -1, so callers must test for alpha first.
    static constexpr int source(int channel) { return channel - 1; }
};
// Besides putting alpha last, this order reverses the colours: destination channels 0, 1, 2 take
// source channels 2, 1, 0.
struct AlphaLast {
    static constexpr int alpha = 3;
    static constexpr int source(int channel) { return 2 - channel; }
};
// Turns three channels into four. Order decides at compile time where alpha goes.
template <class Order, class T>
TzoResultCode applyPalettesWithAlpha(Image<const T> src, int alpha, Image<T> dst, TzoExtent size,
                                     const T* const* palettes, int bits)
{
    if (const auto status = checkPalettes<C3, C4>(src, dst, size, palettes, bits)) return status;
    const int mask = (1 << bits) - 1;
    // alpha is an int and may lie outside the range of T. It is then not an error: the destination
    // keeps the alpha it has, as with 256 or -1 for bytes.
    const bool fits = alpha >= 0 && alpha <= std::numeric_limits<T>::max();
    lookUp<C3, C4>(src, dst, size, [&](const auto* from, const auto* to, int c) -> T {
        if (c == Order::alpha) return fits ? static_cast<T>(alpha) : T{to[c]};
        // The source channel selects both the palette and the pixel value, so palettes are given
        // in source order whatever the order of the destination.
        return palettes[Order::source(c)][from[Order::source(c)] & mask];
    });
    return StatusOk;
}

} // namespace
} // namespace tzo::conversion

using namespace tzo;
using namespace tzo::conversion;

// Here `layout` describes the destination and the palette's entries; the source has one channel.
#define TZO_PALETTE(name, T, V, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, V* dst, int dstStep, TzoExtent roiSize,           \
                                const V* palette, int bits)                                                  \
    {                                                                                                        \
        return applyPalette<layout, T, V>({src, srcStep}, {dst, dstStep}, roiSize, palette, bits);           \
    }
// Here `layout` describes both images, and there is a palette for each channel it uses.
#define TZO_PALETTES(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const T* const palettes[], int bits)                                         \
    {                                                                                                        \
        return applyPalette<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, palettes, bits);             \
    }
// `order` is AlphaFirst or AlphaLast. The layouts are fixed at three channels in and four out.
#define TZO_PALETTES_ALPHA(name, T, order)                                                                   \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, int alpha, T* dst, int dstStep,                   \
                                TzoExtent roiSize, const T* const palettes[], int bits)                      \
    {                                                                                                        \
        return applyPalettesWithAlpha<order, T>({src, srcStep}, alpha, {dst, dstStep}, roiSize, palettes,    \
                                                bits);                                                       \
    }
#include "convert/lutpalette.inc"

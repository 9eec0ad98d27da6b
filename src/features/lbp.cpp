// tzoiLBPImage: local binary patterns, and the Hamming distances between them.
#include "tzoi/features.h"

#include "features/edgerows.h"
#include "frame/checks.h"
#include "frame/simd/lanes.h"

#include <bit>

namespace tzo::features {
namespace {

// Clockwise from the upper left.
template <class Code, int radius> constexpr TzoCoord pattern[8 * sizeof(Code)] = {};
// The order matters, as neighbourOf turns bits into indices of this table. Offsets are x, then y,
// and must not exceed the radius, which is all the margin that `encode` loads.
template <>
constexpr TzoCoord pattern<Tzo8u, 1>[] = {{-1, -1}, {0, -1}, {1, -1}, {1, 0},
                                          {1, 1},   {0, 1},  {-1, 1}, {-1, 0}};
// The diagonal neighbours stay at distance 1 in x and y, while the straight ones move out to 2.
template <>
constexpr TzoCoord pattern<Tzo8u, 2>[] = {{-1, -1}, {0, -2}, {1, -1}, {2, 0},
                                          {1, 1},   {0, 2},  {-1, 1}, {-2, 0}};
template <>
constexpr TzoCoord pattern<Tzo16u, 2>[] = {{-2, -1}, {-1, -1}, {-1, -2}, {0, -2}, {1, -2}, {1, -1},
                                           {2, -1},  {2, 0},   {2, 1},   {1, 1},  {1, 2},  {0, 2},
                                           {-1, 2},  {-1, 1},  {-2, 1},  {-2, 0}};

// The neighbour that bit i stands for, by its index in the pattern.
constexpr int neighbourOf(int bit, int count, TzoLbpMode mode)
{
    // For eight neighbours, bits 0, 1 and 2 stand for indices 0, 7, 6 in mode 0; 0, 1, 2 in mode
    // 1; 7, 6, 5 in mode 2; and 7, 0, 1 in mode 3. So odd modes go clockwise and even ones the
    // other way.
    const int indices[] = {count - bit, bit, count - 1 - bit, count - 1 + bit};
    // Masking the mode keeps the lookup inside the table for any value.
    return indices[mode & 3] % count;
}

// The image is taken in vertical strips of this many columns: their ring buffer of rows stays in the cache,
// and rows are long enough for the hardware prefetcher.
template <class T> constexpr int stripWidth = 2048 / sizeof(T);
// Must divide stripWidth: the loops in `encode` work in whole blocks, and the last one may only
// run to the end of a full strip.
constexpr int blockWidth = 32;

// Compares 32 pixels with eight neighbours each. A bit is set where the neighbour is at least as
// large as the centre, so a flat area gives 255.
template <class T>
TZO_INLINE Lanes<Tzo8u, blockWidth> codes(const T* const* neighbours, const T* centres, int x)
{
    using Values = Lanes<T, blockWidth>;
    const auto centre = Values::load(centres + x);
    Lanes<Tzo8u, blockWidth> bits = Tzo8u{0};
    for (int i = 0; i < 8; ++i)
        bits = bits |
               (toBytes(Values::load(neighbours[i] + x) >= centre) & Lanes<Tzo8u, blockWidth>(Tzo8u(1 << i)));
    return bits;
}

// Each strip goes down the full height before the next begins. A ring of 2 * radius + 1 rows holds
// what the current row needs, already extended at the borders by EdgeRows, so the comparisons need
// no special cases.
template <class Code, int radius, class T>
TZO_KERNEL void encode(const EdgeRows<T>& src, Image<Code> dst, TzoExtent size, TzoLbpMode mode)
{
    constexpr int bits = 8 * sizeof(Code), height = 2 * radius + 1;
    // Cleared since the last block of a narrow strip also loads columns to the right of those
    // copied.
    T rows[height][stripWidth<T> + 2 * radius] = {};
    for (std::ptrdiff_t left = 0; left < size.width; left += stripWidth<T>) {
        const int width = std::min<std::ptrdiff_t>(stripWidth<T>, size.width - left);
        const auto enter = [&](std::ptrdiff_t y) {
            // Adding the height keeps the slot from being negative: with radius 1, row -1 goes to
            // slot 2.
            src.copy(y, left - radius, width + 2 * radius, rows[(y + height) % height]);
        };
        // Loads all rows that row 0 needs except the lowest, which the main loop brings in. There
        // each new row y + radius replaces row y - radius - 1, which is no longer used.
        for (std::ptrdiff_t y = -radius; y < radius; ++y) enter(y);
        for (std::ptrdiff_t y = 0; y < size.height; ++y) {
            enter(y + radius);
            const T* neighbours[bits];
            for (int i = 0; i < bits; ++i) {
                const TzoCoord at = pattern<Code, radius>[neighbourOf(i, bits, mode)];
                // Found anew for each row because the slots rotate. Column 0 of a slot is image
                // column left - radius, hence the added radius; at.x may then point back into the
                // margin.
                neighbours[i] = rows[(y + at.y + height) % height] + radius + at.x;
            }
            // Whole blocks are stored here first and only `width` codes are copied on, so nothing
            // is written to the right of the region.
            Code result[stripWidth<T>];
            for (int x = 0; x < width; x += blockWidth) {
                const auto low = codes(neighbours, rows[y % height] + radius, x);
                if constexpr (bits == 8)
                    low.store(result + x);
                else {
                    // Patterns of 16 bits are made in two halves: the first eight neighbours give
                    // the low byte and the other eight the high byte.
                    const auto high = codes(neighbours + 8, rows[y % height] + radius, x);
                    (convert<Code>(low) | convert<Code>(high) << 8).store(result + x);
                }
            }
            std::memcpy(dst.row(y) + left, result, width * sizeof(Code));
        }
    }
}

template <int radius, class T, class Code>
TzoResultCode binaryPatterns(Image<const T> src, Image<Code> dst, TzoExtent size, TzoLbpMode mode,
                             TzoBorderMode border)
{
    // EdgeRows derives its limits from the size, so the size is checked before one is built.
    if (const auto status = firstError(checkPointers(src.pixels, dst.pixels), checkSize(size))) return status;
    encode<Code, radius>(EdgeRows<T>(src, size, border), dst, size, mode);
    return StatusOk;
}

// A 5 x 5 box sum of Hamming distances, with running sums of the columns.
template <class T>
TZO_KERNEL void countDifferences(const EdgeRows<T>& src1, const EdgeRows<T>& src2, Image<T> dst,
                                 TzoExtent size, std::ptrdiff_t shift)
{
    // Each strip reads two more columns on either side than it writes, which is where the side - 1
    // comes from.
    constexpr int side = 5, radius = side / 2, maxColumns = stripWidth<T> + side - 1;
    for (std::ptrdiff_t left = 0; left < size.width; left += stripWidth<T>) {
        const int width = std::min<std::ptrdiff_t>(stripWidth<T>, size.width - left),
                  columns = width + side - 1;
        // Starts from zero for each strip, so the first five rows have nothing to subtract.
        Tzo16u rows[side][maxColumns] = {}, sums[maxColumns] = {}; // differing bits, and those of each column
        // Runs two rows beyond the region at the top and bottom, for the boxes centred on the
        // outermost rows; EdgeRows supplies them.
        for (std::ptrdiff_t y = -radius; y < size.height + radius; ++y) {
            T codes[maxColumns], others[maxColumns];
            src1.copy(y, left - radius, columns, codes);
            // Column x of the first image is compared with column x + shift of the second.
            src2.copy(y, left - radius + shift, columns, others);
            Tzo16u* const row = rows[(y + side) % side];
            for (int x = 0; x < columns; ++x) {
                unsigned bits = codes[x] ^ others[x]; // a population count that vectorises
                // Adds neighbouring groups of bits in parallel, within 16 bits. For 1011 this line
                // leaves the pairs 01 and 10, and the next adds them to 3.
                bits -= bits >> 1 & 0x5555;
                bits = (bits & 0x3333) + (bits >> 2 & 0x3333);
                bits = (bits + (bits >> 4)) & 0x0F0F;
                const auto count = static_cast<Tzo16u>((bits + (bits >> 8)) & 0x1F);
                // The slot still holds the count from five rows earlier, so adding the difference
                // moves the column sum down by one row. The old count must be used before the next
                // line overwrites it.
                sums[x] += count - row[x];
                row[x] = count;
            }
            // The box for row y - 2 is complete only when row y has been added, so the first
            // output comes at y = 2.
            if (y < radius) continue;
            auto* const to = dst.row(y - radius) + left;
            // Column x of the sums is image column left + x - 2, so these five are centred on the
            // pixel written. The largest total is 25 * 8 = 200 for codes of 8 bits and 25 * 16 =
            // 400 for 16 bits, and both fit T.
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
    // The shift is limited to the width in either direction: on 100 columns, a shift of 500 is
    // used as 100.
    countDifferences(EdgeRows<T>(src1, size, border), EdgeRows<T>(src2, size, border), dst, size,
                     std::clamp(shift, -size.width, size.width));
    return StatusOk;
}

} // namespace
} // namespace tzo::features

using namespace tzo;
using namespace tzo::features;

// Uses mode 1, in which bit i is simply entry i of the pattern, so bit 0 is the first neighbour
// listed there. The last parameter is ignored.
#define TZO_LBP(name, S, D, radius)                                                                          \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoBorderMode border, int)                                                   \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return binaryPatterns<radius, S, D>({src, srcStep}, {dst, dstStep}, roiSize, 1, border);             \
    }
#define TZO_LBP_MODE(name, S, D, radius)                                                                     \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoLbpMode mode, TzoBorderMode border, int)                                  \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return binaryPatterns<radius, S, D>({src, srcStep}, {dst, dstStep}, roiSize, mode, border);          \
    }
// Both inputs have the same size and border; only the second is shifted.
#define TZO_LBP_HORIZ_CORR(name, T)                                                                          \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize, int shift, TzoBorderMode border, int)        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return compareCodes<T>({src1, src1Step}, {src2, src2Step}, {dst, dstStep}, roiSize, shift, border);  \
    }

#include "features/lbpimage.inc"
#include "features/lbpimagehorizcorr.inc"
#include "features/lbpimagemode.inc"

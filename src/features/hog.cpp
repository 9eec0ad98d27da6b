// tzoiHOG: histograms of oriented gradients (Dalal and Triggs). First every pixel votes for two orientation
// bins; then each block sums the votes into the histograms of its four cells and normalises them (L2-Hys).
#include "tzoi/features.h"

#include "features/hogplan.h"
#include "fixedfilter/gradient.h"
#include "frame/checks.h"
#include "frame/perchannel.h"

#include <cmath>

namespace tzo::features {
namespace {

using fixedfilter::GradientImages, fixedfilter::gradients, fixedfilter::margins;

// Central differences, as stencils of fixedfilter/window.h.
template <int x, int y> struct Difference {
    static constexpr int radius = 1, divisor = 1;
    // The pixel on one side minus its mirror image on the other, without halving: neighbours of 10
    // and 30 give 20. The reach of one pixel is what voteAll provides with margins<1>.
    constexpr auto operator()(auto at) const { return at(x, y) - at(-x, -y); }
};
struct CentralGradient {
    using X = Difference<1, 0>;
    using Y = Difference<0, 1>;
};

// Splits the magnitude of each gradient between the two nearest bins, by linear interpolation.
TZO_KERNEL void vote(const Tzo32f* dx, const Tzo32f* dy, int width, int binCount, HogVotes* votes)
{
    using Floats = Lanes<Tzo32f, 8>;
    using Integers = Lanes<Tzo32s, 8>;
    constexpr Tzo64f pi = 3.141592653589793;
    constexpr auto timesPi = [](Tzo64f count) { return Floats(static_cast<Tzo32f>(count * pi)); };
    // Turns radians into bins so that half a turn covers all of them. A full turn therefore spans
    // twice binCount, which the wrapping below folds back.
    const Floats zero = 0.0F, scale = static_cast<Tzo32f>(binCount / pi);
    const Integers bins = binCount, first = 0;

    // Whole groups of eight are loaded even at the end of a row, so dx and dy must be readable up
    // to the next multiple of 8.
    for (int i = 0; i < width; i += 8) {
        const auto x = Floats::load(dx + i), y = Floats::load(dy + i);
        const Floats xx = x * x, yy = y * y;
        // The arc tangent of a quotient q of up to 1 is about q / (1 + 0.28 * q * q).
        const Floats arc = x * y / (max(xx, yy) + Floats(0.28F) * min(xx, yy) + Floats(0x1p-52F));
        // Used where |y| exceeds |x|: the angle is measured back from a quarter turn, or from
        // three quarters if y is negative. This keeps the quotient at no more than 1, where the
        // approximation holds. The tiny term in the divisor of `arc` prevents 0 / 0 for a pixel
        // without gradient.
        const Floats steep = select(y < zero, timesPi(1.5), timesPi(0.5)) - arc;
        const Floats flat = select(x < zero, timesPi(1), select(y < zero, timesPi(2), zero)) + arc;
        // With 9 bins, x = y = 1 gives an arc of 1 / 1.28 = 0.781 and a position of 2.238 - 0.5 =
        // 1.738. Bin 1 then gets 0.262 of the magnitude 1.414 and bin 2 gets 0.738 of it, that is
        // 0.370 and 1.044.
        const Floats position =
            select(xx < yy, steep, flat) * scale - Floats(0.5F); // from the middle of the first bin

        const Floats below = floor(position), share = position - below, magnitude = sqrt(xx + yy);
        // Opposite directions are the same. NaN gives some bin.
        Integers bin = truncateToInt(below);
        // Angles run from 0 to a full turn, so `below` lies between -1 and 2 * bins - 1 and a
        // single correction in either direction suffices. With 9 bins, -1 becomes 8, whose next
        // bin is 0: the first and last bins are neighbours.
        bin = select(bin < first, bin + bins, bin);
        bin = select(bin >= bins, bin - bins, bin);
        // Needed for NaN, whose conversion to an integer may be far outside. The bins later index
        // a histogram without a further check, and are stored in fields of four bits.
        bin = min(max(bin, first), bins - Integers(1));
        const Integers next = select(bin + Integers(1) == bins, first, bin + Integers(1));

        Tzo32u bin0[8], bin1[8];
        Tzo32f weight0[8], weight1[8];
        bin.store(bin0);
        next.store(bin1);
        (magnitude * (Floats(1.0F) - share)).store(weight0);
        (magnitude * share).store(weight1);
        // The last group may be partly beyond the tile. Its surplus lanes are dropped, since those
        // votes belong to the next tile or row. Each pixel starts as undescribed, which
        // computeDistinctBlocks depends on.
        for (int k = 0; k < std::min(8, width - i); ++k)
            votes[i + k] = {bin0[k], bin1[k], HogVotes::undescribed, {weight0[k], weight1[k]}};
    }
}

// Works tile by tile, so that the gradients need only a small fixed amount of stack. The votes
// form one dense array with size.width entries to a row, whatever the step of the source.
template <class L, class T>
void voteAll(Image<const T> src, TzoExtent size, TzoBorderMode border, const T* value, int binCount,
             HogVotes* votes)
{
    // The number of columns must stay a multiple of 8, because `vote` loads whole groups of eight
    // from these rows.
    constexpr int columns = 64, rows = 16; // of a tile
    // Cleared because `vote` also loads the lanes to the right of a narrow tile, where nothing may
    // have been written yet.
    Tzo32f dx[rows][columns] = {}, dy[rows][columns] = {};
    T buffer[3 * (columns + 2) * L::channels];
    for (std::ptrdiff_t top = 0; top < size.height; top += rows)
        for (std::ptrdiff_t left = 0; left < size.width; left += columns) {
            // Tiles at the right and bottom are cut to the region: a width of 100 gives tiles of
            // 64 and 36 columns.
            const TzoExtent tile{std::min<int>(columns, size.width - left),
                                 std::min<int>(rows, size.height - top)};
            // Between two tiles all pixels lie in memory.
            const TzoBorderMode sides = border | (top > 0 ? TzoBorderTopInMemory : 0) |
                                        (top + tile.height < size.height ? TzoBorderBottomInMemory : 0) |
                                        (left > 0 ? TzoBorderLeftInMemory : 0) |
                                        (left + tile.width < size.width ? TzoBorderRightInMemory : 0);
            gradients<CentralGradient>(
                BorderedRows<T, L>(src.from(top, left * L::channels), tile, margins<1>, sides, value), tile,
                buffer, GradientImages<Tzo32f>{{dx[0], sizeof(dx[0])}, {dy[0], sizeof(dy[0])}});
            for (int y = 0; y < tile.height; ++y)
                vote(dx[y], dy[y], tile.width, binCount, votes + (top + y) * size.width + left);
        }
}

// The votes of its upper left pixel, and where its histograms go.
struct Block {
    // Points into the votes of the whole region, so the next row of the block is a region's width
    // further on, not blockSize.
    const HogVotes* votes;
    // Room for 4 * binCount values.
    Unaligned<Tzo32f>* dst;
};

using Histograms = Tzo32f[16][4]; // of a block: for each bin, the four cells

// Sums over all 16 bins whatever binCount is; unused bins are zero and add nothing.
Tzo32f reciprocalNorm(const Histograms& histograms)
{
    Tzo32f sum = 0;
    for (const auto& cells : histograms)
        for (const Tzo32f value : cells) sum += value * value;
    // The small constant keeps a block without any gradient finite: its factor is about 2896, and
    // its zeros stay zeros instead of becoming NaN.
    return 1 / std::sqrt(sum + 0x1p-23F);
}

// L2-Hys: scaled to unit length, clipped, and scaled again.
void normalise(Histograms& histograms, const TzoHogParams& params, Unaligned<Tzo32f>* dst)
{
    const Tzo32f factor = reciprocalNorm(histograms);
    // A block with a single sum of 5 is scaled to about 1 and clipped to a threshold of 0.2. The
    // second factor is then about 5, which brings it back to about 1.
    for (auto& cells : histograms)
        for (Tzo32f& value : cells) value = std::min(value * factor, params.clipThreshold);
    const Tzo32f clippedFactor = reciprocalNorm(histograms);
    // Histograms are stored by bin but written cell by cell: with 9 bins, bin 3 of cell 2 becomes
    // value 2 * 9 + 3 = 21.
    for (int cell = 0; cell < 4; ++cell)
        for (int bin = 0; bin < params.binCount; ++bin) *dst++ = histograms[bin][cell] * clippedFactor;
}

// Several blocks are interleaved to hide the latency of the additions. `length` is that of a row of votes.
constexpr int batch = 4;
// Always handles a full batch, so callers with fewer blocks must fill the rest with valid ones.
TZO_KERNEL void describeBlocks(const Block (&blocks)[batch], std::ptrdiff_t length,
                               const TzoHogParams& params, const Unaligned<Tzo32f>* weights)
{
    Histograms histograms[batch] = {};
    // `weights` advances by four for each pixel, in the row order in which tzoiHOGInit wrote them.
    // All blocks use the same weights, which is why they can go through this loop together.
    for (int y = 0; y < params.blockSize; ++y)
        for (int x = 0; x < params.blockSize; ++x, weights += 4)
            for (int block = 0; block < batch; ++block) {
                const HogVotes& pixel = blocks[block].votes[y * length + x];
                const Tzo32u bins[] = {pixel.firstBin, pixel.secondBin};
                // Each pixel adds to eight sums, two bins in each of four cells. The four cells of
                // a bin lie side by side in memory, as do their weights.
                for (int i = 0; i < 2; ++i)
                    for (int cell = 0; cell < 4; ++cell)
                        histograms[block][bins[i]][cell] += pixel.weights[i] * weights[cell];
            }

    for (int block = 0; block < batch; ++block) normalise(histograms[block], params, blocks[block].dst);
}

// The descriptors of all windows. Windows that overlap share blocks: each is computed where it first occurs,
// and copied from there to the others.
class Descriptors {
public:
    // Keeps pointers to the weights, votes, locations and destination, so all of these must
    // outlive the object. `locations` may be null, which eachBlock takes as the origin.
    Descriptors(const TzoHogPlan* plan, HogVotes* votes, TzoExtent size, const TzoCoord* locations, int count,
                Tzo32f* dst)
        : record(HogRecord::of(plan)),
          weights(HogRecord::weightsOf(plan)),
          votes(votes),
          size(size),
          locations(reinterpret_cast<const Unaligned<TzoCoord>*>(locations)),
          count(count),
          dst(reinterpret_cast<Unaligned<Tzo32f>*>(dst))
    {
    }

    // Must run before copySharedBlocks, and on fresh votes: the marks it leaves in `described` say
    // where each result lies.
    void computeDistinctBlocks() const
    {
        Block blocks[batch];
        int waiting = 0;
        eachBlock([&](HogVotes& corner, std::ptrdiff_t index) {
            // Another window has already claimed this block, so the second pass fills this place.
            if (corner.described != HogVotes::undescribed) return;
            // The field has 24 bits. An index of 0xFFFFFF or more is stored as undescribed, so
            // such a block is computed afresh at each occurrence and never serves as the origin of
            // a copy.
            corner.described = std::min<std::ptrdiff_t>(index, HogVotes::undescribed);
            blocks[waiting++] = {&corner, dst + index * record.blockLength()};
            if (waiting < batch) return;
            describeBlocks(blocks, size.width, record.params, weights);
            waiting = 0;
        });
        if (waiting == 0) return;
        // Fills an incomplete batch with its first block. That block is then described more than
        // once, writing the same values to the same place.
        std::fill(blocks + waiting, blocks + batch, blocks[0]);
        describeBlocks(blocks, size.width, record.params, weights);
    }

    TZO_KERNEL void copySharedBlocks() const
    {
        const std::ptrdiff_t length = record.blockLength();
        eachBlock([=, dst = dst](const HogVotes& corner, std::ptrdiff_t index) {
            const std::ptrdiff_t original = corner.described;
            // An index equal to its mark is the original itself. Undescribed corners were computed
            // in place at each occurrence and need no copy.
            if (original != index && original != HogVotes::undescribed)
                copyPixels<C1>(dst + index * length, dst + original * length, length);
        });
    }

private:
    // visit(the votes of its upper left pixel, its index) for each block, in the order of the destination.
    template <class Visit> void eachBlock(Visit visit) const
    {
        // Both passes must see the same blocks under the same indices, as the marks of the first
        // are read by the second. The order must therefore depend on nothing that changes between
        // them.
        const TzoHogParams& params = record.params;
        struct Axis {
            std::ptrdiff_t blocks, step;
        };
        // Steps count votes, not bytes. The stride is widened first so that the product with the
        // width can't overflow an int.
        const Axis horizontal{record.blockColumns(), params.blockStride},
            vertical{record.blockRows(), std::ptrdiff_t{params.blockStride} * size.width};
        // With columnMajor the inner loop goes down a column of blocks before moving right;
        // otherwise it goes along a row.
        const Axis outer = params.columnMajor ? horizontal : vertical,
                   inner = params.columnMajor ? vertical : horizontal;
        std::ptrdiff_t index = 0;
        for (int window = 0; window < count; ++window) {
            const TzoCoord at = locations ? locations[window].value : TzoCoord{0, 0};
            const bool isInside = at.x >= 0 && at.x <= size.width - params.window.width && at.y >= 0 &&
                                  at.y <= size.height - params.window.height;
            // A skipped window takes up no indices, so later descriptors move up. If the second of
            // three windows is outside, the third is written in second place and the last place
            // stays unwritten.
            if (!isInside) continue;
            HogVotes* const first = votes + std::ptrdiff_t{at.y} * size.width + at.x;
            for (std::ptrdiff_t i = 0; i < outer.blocks; ++i)
                for (std::ptrdiff_t j = 0; j < inner.blocks; ++j)
                    visit(first[i * outer.step + j * inner.step], index++);
        }
    }

    const HogRecord record;
    const Unaligned<Tzo32f>* const weights;
    HogVotes* const votes;
    const TzoExtent size;
    const Unaligned<TzoCoord>* const locations;
    const int count;
    Unaligned<Tzo32f>* const dst;
};

// Checks everything first, then lets every pixel vote, and finally builds the descriptors from the
// votes alone; the source isn't read again. `buffer` must have the size given by
// tzoiHOGGetBufferSize.
template <class L, class T>
TzoResultCode describe(Image<const T> src, TzoExtent size, const TzoCoord* locations, int count, Tzo32f* dst,
                       const TzoHogPlan* plan, TzoBorderMode border, const T* value, Tzo8u* buffer)
{
    // Has to come first, as the plan is read right after it.
    if (const auto status = checkPointers(plan, src.pixels, dst, buffer, value)) return status;
    const auto record = HogRecord::of(plan);
    // The low four bits hold the kind of border; the flags for single sides in memory lie above
    // them.
    const int type = border & 0xF;
    const bool isKnown = type == TzoBorderConstant || type == TzoBorderReplicate || type == TzoBorderMirror ||
                         type == TzoBorderInMemory;
    // The order decides which code is returned when several arguments are bad. A null `locations`
    // is accepted for a single window, which then lies at the origin.
    const auto status =
        firstError(record.checkId(), checkStep(src.step),
                   src.step % std::ptrdiff_t{sizeof(T)} ? StatusStepNotMultiple : StatusOk,
                   record.checkRegion(size), count < 1 ? StatusBadArgument : StatusOk,
                   count > 1 ? checkPointers(locations) : StatusOk, isKnown ? StatusOk : StatusBadBorder);
    if (status) return status;

    const TzoHogParams& params = record.params;
    // Drops columns and rows that no block on the stride grid from the origin reaches: with blocks
    // of 16 and a stride of 8, a side of 100 becomes 96. The window itself is a block plus whole
    // strides, so the result is never smaller than the window.
    const auto wholeStrides = [&](int side) { return side - (side - params.blockSize) % params.blockStride; };
    size = {wholeStrides(size.width), wholeStrides(size.height)};
    // HogVotes is packed, so the buffer needs no particular alignment.
    auto* const votes = reinterpret_cast<HogVotes*>(buffer);
    voteAll<L>(src, size, border, value, params.binCount, votes);

    const Descriptors descriptors(plan, votes, size, locations, count, dst);
    descriptors.computeDistinctBlocks();
    descriptors.copySharedBlocks();
    return StatusOk;
}

} // namespace
} // namespace tzo::features

using namespace tzo;
using namespace tzo::features;

#define TZO_HOG(name, T, layout)                                                                             \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, const TzoCoord* locations,     \
                                int locationCount, Tzo32f* dst, const TzoHogPlan* plan,                      \
                                TzoBorderMode border, PerChannel<T, layout> borderValue, Tzo8u* buffer)      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return describe<layout, T>({src, srcStep}, roiSize, locations, locationCount, dst, plan, border,     \
                                   addressOf<T>(borderValue), buffer);                                       \
    }

#include "features/hog.inc"

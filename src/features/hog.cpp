// tzoiHOG: histograms of oriented gradients.
#include "tzoi/features.h"

#include "features/hogplan.h"
#include "fixedfilter/gradient.h"
#include "frame/checks.h"
#include "frame/perchannel.h"

#include <cmath>

namespace tzo {
namespace {

// What a pixel adds to the two directions nearest to that of its gradient.
struct [[gnu::packed]] Votes {
    Tzo16s bins[2];
    Tzo32f weights[2];
};

// Differences of the two pixels beside, and of those above and below.
template <int x, int y> struct Difference {
    static constexpr int reach = 1, divisor = 1;
    constexpr auto operator()(auto at) const { return at(x, y) - at(-x, -y); }
};
struct CentralGradient {
    using X = Difference<1, 0>;
    using Y = Difference<0, 1>;
};

TZO_KERNEL void vote(const Tzo32f* dx, const Tzo32f* dy, int width, int binCount, Votes* votes)
{
    using Reals = Lanes<Tzo32f, 8>;
    using Numbers = Lanes<Tzo32s, 8>;
    constexpr Tzo64f pi = 3.141592653589793;
    constexpr auto halfTurns = [](Tzo64f count) { return Reals(static_cast<Tzo32f>(count * pi)); };
    const Reals zero = 0.0F, scale = static_cast<Tzo32f>(binCount / pi);
    const Numbers bins = binCount, first = 0;

    for (int i = 0; i < width; i += 8) {
        const auto x = Reals::load(dx + i), y = Reals::load(dy + i);
        const Reals xx = x * x, yy = y * y;
        // The arc tangent of a quotient q of up to 1 is about q / (1 + 0.28 * q * q).
        const Reals arc = x * y / (max(xx, yy) + Reals(0.28F) * min(xx, yy) + Reals(0x1p-52F));
        const Reals steep = select(y < zero, halfTurns(1.5), halfTurns(0.5)) - arc;
        const Reals flat = select(x < zero, halfTurns(1), select(y < zero, halfTurns(2), zero)) + arc;
        const Reals place =
            select(xx < yy, steep, flat) * scale - Reals(0.5F); // from the middle of the first bin

        const Reals below = floor(place), share = place - below, magnitude = sqrt(xx + yy);
        // Opposite directions are the same. NaN gives some bin.
        Numbers bin = truncateToInt(below);
        bin = select(bin < first, bin + bins, bin);
        bin = select(bin >= bins, bin - bins, bin);
        bin = min(max(bin, first), bins - Numbers(1));
        const Numbers next = select(bin + Numbers(1) == bins, first, bin + Numbers(1));

        Tzo32s bin0[8], bin1[8];
        Tzo32f weight0[8], weight1[8];
        bin.store(bin0);
        next.store(bin1);
        (magnitude * (Reals(1.0F) - share)).store(weight0);
        (magnitude * share).store(weight1);
        for (int k = 0; k < std::min(8, width - i); ++k)
            votes[i + k] = {{static_cast<Tzo16s>(bin0[k]), static_cast<Tzo16s>(bin1[k])},
                            {weight0[k], weight1[k]}};
    }
}

template <class L, class T>
void voteAll(Image<const T> src, TzoExtent size, TzoBorderMode border, const T* value, int binCount,
             Votes* votes)
{
    constexpr int columns = 64, rows = 16; // of a tile
    Tzo32f dx[rows][columns] = {}, dy[rows][columns] = {};
    T buffer[3 * (columns + 2) * L::stride];
    for (int top = 0; top < size.height; top += rows)
        for (int left = 0; left < size.width; left += columns) {
            const TzoExtent tile{std::min(columns, size.width - left), std::min(rows, size.height - top)};
            // Between two tiles all pixels lie in memory.
            const TzoBorderMode sides = border | (top > 0 ? TzoBorderTopInMemory : 0) |
                                        (top + tile.height < size.height ? TzoBorderBottomInMemory : 0) |
                                        (left > 0 ? TzoBorderLeftInMemory : 0) |
                                        (left + tile.width < size.width ? TzoBorderRightInMemory : 0);
            gradients<CentralGradient>(
                BorderedRows<T, L>(src.from(top, left * L::stride), tile, margins<1>, sides, value), tile,
                buffer, GradientImages<Tzo32f>{{dx[0], sizeof(dx[0])}, {dy[0], sizeof(dy[0])}});
            for (int y = 0; y < tile.height; ++y)
                vote(dx[y], dy[y], tile.width, binCount, votes + std::ptrdiff_t{top + y} * size.width + left);
        }
}

// From its upper left pixel to its place in a descriptor.
struct Block {
    const Votes* votes;
    Tzo32f* dst;
};

// A few blocks at once, so that none waits for its own sums. `length` is that of a row.
constexpr int together = 4;
TZO_KERNEL void describeBlocks(const Block (&blocks)[together], std::ptrdiff_t length,
                               const TzoHogParams& params, const Cell<Tzo32f>* weights)
{
    Tzo32f histograms[together][16][4] = {}; // for each direction, the four cells
    for (int y = 0; y < params.blockSize; ++y)
        for (int x = 0; x < params.blockSize; ++x, weights += 4)
            for (int block = 0; block < together; ++block) {
                const Votes& pixel = blocks[block].votes[y * length + x];
                for (int i = 0; i < 2; ++i)
                    for (int cell = 0; cell < 4; ++cell)
                        histograms[block][pixel.bins[i]][cell] += pixel.weights[i] * weights[cell];
            }

    for (int block = 0; block < together; ++block) {
        auto& histogram = histograms[block];
        const auto toUnitLength = [&] {
            Tzo32f sum = 0;
            for (const auto& cells : histogram)
                for (const Tzo32f value : cells) sum += value * value;
            return 1 / std::sqrt(sum + 0x1p-23F);
        };
        const Tzo32f factor = toUnitLength();
        for (auto& cells : histogram)
            for (Tzo32f& value : cells) value = std::min(value * factor, params.clipThreshold);
        const Tzo32f clippedFactor = toUnitLength();
        auto* to = blocks[block].dst;
        for (int cell = 0; cell < 4; ++cell)
            for (int bin = 0; bin < params.binCount; ++bin) *to++ = histogram[bin][cell] * clippedFactor;
    }
}

template <class L, class T>
TzoResultCode describe(Image<const T> src, TzoExtent size, const TzoCoord* locations, int count, Tzo32f* dst,
                       const TzoHogPlan* plan, TzoBorderMode border, const T* value, Tzo8u* buffer)
{
    if (const auto status = null(plan, src.pixels, dst, buffer, value)) return status;
    const auto record = HogRecord::of(plan);
    const int type = border & 0xF;
    const bool isKnown = type == TzoBorderConstant || type == TzoBorderReplicate || type == TzoBorderMirror ||
                         type == TzoBorderInMemory;
    const auto status = firstOf(record.badId(), badStep(src.step),
                                src.step % std::ptrdiff_t{sizeof(T)} ? StatusStepNotMultiple : StatusOk,
                                record.badRegion(size), count < 1 ? StatusBadArgument : StatusOk,
                                count > 1 ? null(locations) : StatusOk, isKnown ? StatusOk : StatusBadBorder);
    if (status) return status;

    const TzoHogParams& params = record.params;
    const auto cut = [&](int side) { return side - (side - params.blockSize) % params.blockStride; };
    size = {cut(size.width), cut(size.height)};
    auto* const votes = reinterpret_cast<Votes*>(buffer);
    voteAll<L>(src, size, border, value, params.binCount, votes);

    const int across = record.blocksAcross(), down = record.blocksDown();
    Block blocks[together];
    int waiting = 0;
    const auto describeWaiting = [&] {
        std::fill(blocks + waiting, blocks + together, blocks[0]);
        describeBlocks(blocks, size.width, params, HogRecord::weightsOf(plan));
        waiting = 0;
    };
    for (int i = 0; i < count; ++i) {
        const TzoCoord at = locations ? locations[i] : TzoCoord{0, 0};
        const bool isInside = at.x >= 0 && at.x <= size.width - params.window.width && at.y >= 0 &&
                              at.y <= size.height - params.window.height;
        if (!isInside) continue;
        for (int y = 0; y < down; ++y)
            for (int x = 0; x < across; ++x) {
                const std::ptrdiff_t row = at.y + y * params.blockStride,
                                     column = at.x + x * params.blockStride;
                const std::ptrdiff_t place = params.columnMajor ? x * down + y : y * across + x;
                blocks[waiting++] = {votes + row * size.width + column, dst + place * record.blockLength()};
                if (waiting == together) describeWaiting();
            }
        dst += record.descriptorLength();
    }
    if (waiting) describeWaiting();
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_HOG(name, T, layout)                                                                             \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, const TzoCoord* locations,     \
                                int locationCount, Tzo32f* dst, const TzoHogPlan* plan,                      \
                                TzoBorderMode border, tzo::Value<T, tzo::layout> borderValue, Tzo8u* buffer) \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::describe<tzo::layout, T>({src, srcStep}, roiSize, locations, locationCount, dst, plan,   \
                                             border, tzo::addressOf<T>(borderValue), buffer);                \
    }

#include "tzoi/hog.inc"

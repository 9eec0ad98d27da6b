// How an image is divided, and the way through it.
#include "match/engine.h"

#include "frame/memory/scratch.h"
#include "frame/simd/mxcsr.h"
#include "match/formula.h"
#include "match/products.h"
#include "match/windowsums.h"

#include <algorithm>

namespace tzo {
namespace {

// The size of equal parts of up to `most`.
int evenPart(std::int64_t all, std::int64_t most)
{
    return static_cast<int>(divideUp(all, divideUp(all, most)));
}

// The quickest way to all places. A tiling without a transform is one of the direct way.
Tiling tilingFor(const Correlation& places, bool single)
{
    const auto [width, height] = places.kernel;
    const int lanes = single ? DirectProducts<Tzo32f>::lanes : DirectProducts<Tzo64f>::lanes;
    const Picoseconds direct =
        Picoseconds(divideUp(places.width, lanes)) * places.height * width * height * 1300;
    if (const Tiling tiling = quickestTiling(places, sizeof(Tzo64f), direct)) return tiling;
    return {{evenPart(places.width, 256), evenPart(places.height, std::max(64, height))}};
}

template <class Products> class Matcher {
public:
    Matcher(const Correlation& places, const Tiling& tiling, bool areBytes, Arena& arena)
        : places(places),
          pattern(places.kernel),
          most(tiling.tile),
          rowLength(std::ptrdiff_t{most.width} + pattern.width - 1),
          resultsLength(std::ptrdiff_t{most.width} + MatchTask::padding),
          products(places, tiling, arena),
          windows(pattern, most, areBytes, arena),
          weights(arena.take<Tzo64f>(Bytes(pattern.width) * pattern.height)),
          results(arena.take<Tzo64f>(resultsLength)),
          mended(arena.take<Tzo64f>(byFft ? resultsLength : 0)),
          pixels(arena.take<Tzo64f>(byFft ? rowLength : 0))
    {
    }

    void run(const Comparison& comparison, const MatchTask& task)
    {
        products.prepare();
        std::fill_n(results, resultsLength, 0.0);
        Tzo64f leastSpread = 0;
        for (int c = 0; c < task.channels; ++c) {
            for (std::ptrdiff_t y = 0; y < pattern.height; ++y)
                task.read(task.pattern.at(0, y, c), pattern.width, weights + y * pattern.width);
            Formula formula(comparison, weights, pattern, task.integers, task.scale);
            if (c == 0) leastSpread = formula.ownLeastSpread();
            formula.leastSpread = leastSpread;
            products.setPattern(weights);
            places.eachTile(most, [&](Tile tile) { runTile(task, tile, c, formula); });
        }
    }

private:
    static constexpr bool byFft = std::is_same_v<Products, FftProducts>;

    void runTile(const MatchTask& task, Tile tile, int channel, const Formula& formula)
    {
        const auto read = [&](int x, int y, int count, Tzo64f* to) {
            task.read(task.src.at(x, y, channel), count, to);
        };
        const auto readRow = [&](int y, Tzo64f* row) {
            places.readPadded(tile.left, tile.top + y, rowLength, row, read);
        };
        const bool isInexact = byFft && !task.integers;
        Screening screening;
        const auto readScreened = [&](int x, int y, int count, Tzo64f* to) {
            read(x, y, count, to);
            if (isInexact) screening(to, count);
        };
        products.run(tile, readScreened, [&](int y, const Tzo64f* sums) {
            if (formula.needsSums() || screening.hasRemoved) windows.moveTo(y, readRow);
            if (isInexact && formula.isQuotient())
                sums = mend(sums, formula, screening.energy, y, tile.width, readRow);
            formula(sums, windows, screening.hasRemoved, tile.width, results);
            task.write(results, tile.width, task.dst.at(tile.left, tile.top + y, channel), task.scale,
                       formula.isQuotient());
        });
    }

    // The error of an FFT's sums is below 2^-53 of the norms of tile and template. Where a window is so much
    // darker than its tile that this could change its quotient by 2^-26, the products are added directly.
    template <class ReadRow>
    const Tzo64f* mend(const Tzo64f* sums, const Formula& formula, Tzo64f tileEnergy, int y, int count,
                       ReadRow readRow)
    {
        const Tzo64f least = tileEnergy * 0x1p-54;
        if (!formula.hasDivisorBelow(least, windows, count, results)) return sums;
        int begin = 0, end = count;
        while (begin < end && !(results[begin] < least)) ++begin;
        while (begin < end && !(results[end - 1] < least)) --end;

        std::copy_n(sums, roundUp(count, WindowSums::lanes), mended);
        std::fill(mended + begin, mended + end, 0.0);
        for (int v = 0; v < pattern.height && begin < end; ++v) {
            readRow(y + v, pixels);
            addProducts(weights + std::ptrdiff_t{v} * pattern.width, pixels + begin, end - begin,
                        mended + begin);
        }
        return mended;
    }
    TZO_KERNEL void addProducts(const Tzo64f* row, const Tzo64f* values, int count,
                                Tzo64f* __restrict to) const
    {
        for (std::ptrdiff_t u = 0; u < pattern.width; ++u)
            for (int x = 0; x < count; ++x) to[x] += values[u + x] * row[u];
    }

    const Correlation& places;
    const TzoExtent pattern, most; // places of a tile
    const std::ptrdiff_t rowLength, resultsLength;
    Products products;
    WindowSums windows;
    Tzo64f *const weights, *const results, *const mended, *const pixels;
};

// Calls run(matcher) as it suits. In single precision, small sums of 8-bit products are exact.
template <class Run> void withMatcher(const Correlation& places, bool areBytes, Arena& arena, Run run)
{
    const bool single = areBytes && Bytes(places.kernel.width) * places.kernel.height * 255 * 255 < 1 << 24;
    const Tiling tiling = tilingFor(places, single);
    if (tiling)
        run(Matcher<FftProducts>(places, tiling, areBytes, arena));
    else if (single)
        run(Matcher<DirectProducts<Tzo32f>>(places, tiling, areBytes, arena));
    else
        run(Matcher<DirectProducts<Tzo64f>>(places, tiling, areBytes, arena));
}

Bytes bytesFor(const Correlation& places, bool areBytes)
{
    // Beyond every memory, and below what 64 bits cannot count.
    if (Bytes(places.kernel.width) * places.kernel.height > std::int64_t{1} << 40) return INT64_MAX;
    Arena counted;
    withMatcher(places, areBytes, counted, [](auto&&) {});
    return counted.bytesAtAnyAddress();
}

} // namespace

Bytes matchBytes(const Comparison& comparison, TzoExtent srcSize, TzoExtent patternSize)
{
    const Correlation places(srcSize, patternSize, comparison.shape());
    return std::max(bytesFor(places, false), bytesFor(places, true));
}

TzoResultCode match(const Comparison& comparison, const MatchTask& task, void* buffer)
{
    const Correlation places(task.srcSize, task.patternSize, comparison.shape());
    const bool areBytes = task.integers && task.src.valueBytes == 1;
    const Scratch<std::byte> own(buffer ? 0 : bytesFor(places, areBytes).value());
    if (!buffer && !own) return StatusNoMemory;
    const RoundingGuard nearest(TzoRoundHalfEven);
    Arena arena(buffer ? buffer : own.data());
    withMatcher(places, areBytes, arena, [&](auto&& matcher) { matcher.run(comparison, task); });
    return StatusOk;
}

} // namespace tzo

// Template matching, tile by tile: the choice between direct and FFT correlation, and the loop over rows.
#include "match/engine.h"

#include "frame/memory/scratch.h"
#include "frame/simd/mxcsr.h"
#include "match/products.h"
#include "match/score.h"
#include "match/windowsums.h"

#include <algorithm>

namespace tzo::match {
namespace {

using transform::Picoseconds;
using transform::quickestTiling;

// The size of equal parts of up to `most`.
int evenPart(std::int64_t all, std::int64_t most)
{
    // For 1000 positions and at most 256, there are 4 parts of 250, rather than three of 256 and a
    // remainder of 232.
    return static_cast<int>(divideUp(all, divideUp(all, most)));
}

// The quickest tiling. One without a transform stands for direct correlation.
Tiling tilingFor(const Correlation& geometry, bool singlePrecision)
{
    const auto [width, height] = geometry.kernel;
    const int lanes = singlePrecision ? DirectProducts<Tzo32f>::lanes : DirectProducts<Tzo64f>::lanes;
    // An estimate: one step of 1300 ps for each vector of results, the last one counted whole, and
    // each template pixel.
    const Picoseconds direct =
        Picoseconds(divideUp(geometry.width, lanes)) * geometry.height * width * height * 1300;
    if (const Tiling tiling = quickestTiling(geometry, sizeof(Tzo64f), direct)) return tiling;
    // Tiles are at least as high as the template where the image allows, and up to 256 positions
    // wide: 600 become three of 200.
    return {{evenPart(geometry.width, 256), evenPart(geometry.height, std::max(64, height))}};
}

// Construction only lays out memory, since bytesFor also builds matchers on an arena that merely
// counts. Anything that reads or writes the buffers belongs in run.
template <class Products> class Matcher {
public:
    // Members are initialised in the order of their declaration, and the lengths need pattern and
    // tileSize first. A tile of 200 positions with a template 16 wide reads rows of 215 pixels.
    Matcher(const Correlation& geometry, const Tiling& tiling, bool areBytes, Arena& arena)
        : geometry(geometry),
          pattern(geometry.kernel),
          tileSize(tiling.tile),
          rowLength(std::ptrdiff_t{tileSize.width} + pattern.width - 1),
          resultsLength(std::ptrdiff_t{tileSize.width} + MatchTask::padding),
          products(geometry, tiling, arena),
          windows(pattern, tileSize, areBytes, arena),
          weights(arena.take<Tzo64f>(Bytes(pattern.width) * pattern.height)),
          results(arena.take<Tzo64f>(resultsLength)),
          refined(arena.take<Tzo64f>(byFft ? resultsLength : 0)),
          pixels(arena.take<Tzo64f>(byFft ? rowLength : 0))
    {
    }

    void run(const Measure& measure, const MatchTask& task)
    {
        products.prepare();
        std::fill_n(results, resultsLength, 0.0);
        Tzo64f leastSpread = 0;
        for (int c = 0; c < task.channels; ++c) {
            // The template is packed without gaps, pattern.width values to a row, as addProducts
            // expects.
            for (std::ptrdiff_t y = 0; y < pattern.height; ++y)
                task.read(task.pattern.at(0, y, c), pattern.width, weights + y * pattern.width);
            Score score(measure, weights, pattern, task.integers, task.scale);
            if (c == 0) leastSpread = score.ownLeastSpread();
            // All channels share the threshold of the first, so it has to be set before any tile
            // of this channel is scored.
            score.leastSpread = leastSpread;
            products.setPattern(weights);
            geometry.eachTile(tileSize, [&](Tile tile) { runTile(task, tile, c, score); });
        }
    }

private:
    static constexpr bool byFft = std::is_same_v<Products, FftProducts>;

    void runTile(const MatchTask& task, Tile tile, int channel, const Score& score)
    {
        const auto read = [&](int x, int y, int count, Tzo64f* to) {
            task.read(task.src.at(x, y, channel), count, to);
        };
        // Rows count from the top of the tile. These pixels bypass the screening, so windows and
        // refine see them as they are in the source.
        const auto readRow = [&](int y, Tzo64f* row) {
            geometry.readPadded(tile.left, tile.top + y, rowLength, row, read);
        };
        // Integer pixels and direct products need neither screening nor refinement.
        const bool isInexact = byFft && !task.integers;
        Screening screening;
        // Screening gathers its findings while products.run reads the tile; the callback for each
        // row relies on them.
        const auto readScreened = [&](int x, int y, int count, Tzo64f* to) {
            read(x, y, count, to);
            if (isInexact) screening(to, count);
        };
        products.run(tile, readScreened, [&](int y, const Tzo64f* sums) {
            // The windows must stand at row y before refine and score use them.
            if (score.needsSums() || screening.hasRemoved) windows.moveTo(y, readRow);
            if (isInexact && score.isQuotient())
                sums = refine(sums, score, screening.energy, y, tile.width, readRow);
            // This overwrites results, which refine has used for divisors, so refining comes
            // first.
            score(sums, windows, screening.hasRemoved, tile.width, results);
            task.write(results, tile.width, task.dst.at(tile.left, tile.top + y, channel), task.scale,
                       score.isQuotient());
        });
    }

    // The error of an FFT's sums is below 2^-53 of the norms of tile and template. Where a window is so much
    // darker than its tile that this could change its quotient by 2^-26, the products are added directly.
    template <class ReadRow>
    const Tzo64f* refine(const Tzo64f* sums, const Score& score, Tzo64f tileEnergy, int y, int count,
                         ReadRow readRow)
    {
        // An error of 2^-53 stays below 2^-26 in the quotient while the window's norm is at least
        // 2^-27 of the tile's. Energies are squared norms, hence 2^-54.
        const Tzo64f least = tileEnergy * 0x1p-54;
        if (!score.hasDivisorBelow(least, windows, count, results)) return sums;
        // Narrows the range to the first and last divisor below the limit, which hasDivisorBelow
        // left in results. With such divisors at 3 and 9, positions 3 to 9 are all recomputed,
        // including good ones between.
        int begin = 0, end = count;
        while (begin < end && !(results[begin] < least)) ++begin;
        while (begin < end && !(results[end - 1] < least)) --end;

        // Sums outside the range are kept. Whole vectors are copied, for which the padding of
        // refined has room.
        std::copy_n(sums, roundUp(count, WindowSums::lanes), refined);
        std::fill(refined + begin, refined + end, 0.0);
        for (int v = 0; v < pattern.height && begin < end; ++v) {
            readRow(y + v, pixels);
            // The last position needs pattern.width - 1 pixels beyond it, which rowLength
            // includes.
            addProducts(weights + std::ptrdiff_t{v} * pattern.width, pixels + begin, end - begin,
                        refined + begin);
        }
        return refined;
    }
    // Adds one template row to all positions at once: to[2] gains values[2 + u] * row[u] for each
    // u. The target must not overlap the inputs.
    TZO_KERNEL void addProducts(const Tzo64f* row, const Tzo64f* values, int count,
                                Tzo64f* __restrict to) const
    {
        for (std::ptrdiff_t u = 0; u < pattern.width; ++u)
            for (int x = 0; x < count; ++x) to[x] += values[u + x] * row[u];
    }

    // Held by reference, so the geometry must outlive the matcher.
    const Correlation& geometry;
    const TzoExtent pattern, tileSize; // the latter in positions
    const std::ptrdiff_t rowLength, resultsLength;
    Products products;
    WindowSums windows;
    Tzo64f *const weights, *const results, *const refined, *const pixels;
};

// Calls run(matcher) with the quickest method. In single precision, small sums of 8-bit products are exact.
template <class Run> void withMatcher(const Correlation& geometry, bool areBytes, Arena& arena, Run run)
{
    // Floats hold integers exactly up to 2^24 = 16777216. A template of 258 pixels reaches at most
    // 258 * 65025 = 16776450 and qualifies; one of 259 does not.
    const bool singlePrecision =
        areBytes && Bytes(geometry.kernel.width) * geometry.kernel.height * 255 * 255 < 1 << 24;
    const Tiling tiling = tilingFor(geometry, singlePrecision);
    if (tiling)
        run(Matcher<FftProducts>(geometry, tiling, areBytes, arena));
    else if (singlePrecision)
        run(Matcher<DirectProducts<Tzo32f>>(geometry, tiling, areBytes, arena));
    else
        run(Matcher<DirectProducts<Tzo64f>>(geometry, tiling, areBytes, arena));
}

Bytes bytesFor(const Correlation& geometry, bool areBytes)
{
    // Beyond every memory, and below what 64 bits cannot count.
    if (Bytes(geometry.kernel.width) * geometry.kernel.height > std::int64_t{1} << 40) return INT64_MAX;
    // Running the same selection with an empty action keeps the count in step with what
    // matchTemplate will take.
    Arena counted;
    withMatcher(geometry, areBytes, counted, [](auto&&) {});
    return counted.bytesAtAnyAddress();
}

} // namespace

Bytes matchBytes(const Measure& measure, TzoExtent srcSize, TzoExtent patternSize)
{
    const Correlation geometry(srcSize, patternSize, measure.shape());
    // The pixel type is not known here, and it can change the method, so the larger need counts.
    return std::max(bytesFor(geometry, false), bytesFor(geometry, true));
}

TzoResultCode matchTemplate(const Measure& measure, const MatchTask& task, void* buffer)
{
    const Correlation geometry(task.srcSize, task.patternSize, measure.shape());
    const bool areBytes = task.integers && task.src.valueBytes == 1;
    // Allocates only if the caller brings no buffer; one that is passed must have the size from
    // matchBytes.
    const Scratch<std::byte> own(buffer ? 0 : bytesFor(geometry, areBytes).value());
    if (!buffer && !own) return StatusNoMemory;
    // Set before any arithmetic and held until the call returns.
    const RoundingGuard nearest(TzoRoundHalfEven);
    Arena arena(buffer ? buffer : own.data());
    withMatcher(geometry, areBytes, arena, [&](auto&& matcher) { matcher.run(measure, task); });
    return StatusOk;
}

} // namespace tzo::match

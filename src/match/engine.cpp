// How an image is divided, and the way through it.
#include "match/engine.h"

#include "frame/control.h"
#include "frame/scratch.h"
#include "match/formula.h"
#include "match/products.h"
#include "match/windowsums.h"

#include <cmath>

namespace tzo {
namespace {

// All places of the template, and the source pixel under its first one at place (0, 0).
struct Places {
    std::int64_t width, height;
    TzoCoord first;

    Places(const Comparison& comparison, TzoExtent src, TzoExtent pattern)
        : width(src.width), height(src.height), first{-(pattern.width / 2), -(pattern.height / 2)}
    {
        if (comparison.shape() == TzoResultSame) return;
        const bool full = comparison.shape() == TzoResultFull;
        width += full ? pattern.width - 1 : 1 - pattern.width;
        height += full ? pattern.height - 1 : 1 - pattern.height;
        first = full ? TzoCoord{1 - pattern.width, 1 - pattern.height} : TzoCoord{0, 0};
    }
};

// Parts of about the same size, up to `most`.
struct Division {
    std::int64_t count, size;

    Division(std::int64_t all, std::int64_t most)
        : count((all + most - 1) / most), size((all + count - 1) / count)
    {
    }
};
TzoExtent extent(std::int64_t width, std::int64_t height)
{
    return {static_cast<int>(width), static_cast<int>(height)};
}

// The quickest way to all places. Times are in nanoseconds, as measured; what counts is how they compare.
Tile tileFor(const Places& places, TzoExtent pattern, bool single)
{
    Tile best{
        extent(Division(places.width, 256).size, Division(places.height, std::max(64, pattern.height)).size),
        {0, 0}};
    double least = (single ? 0.03 : 0.06) * pattern.width * pattern.height *
                   static_cast<double>((places.width + 7) / 8 * 8) * static_cast<double>(places.height);

    for (std::int64_t length = 32;; length = fastLength(length + 1)) {
        // Half of a transform at least is of use.
        const auto divide = [&](std::int64_t all, std::int64_t pattern) {
            return Division(all, std::max(length - pattern + 1, pattern));
        };
        const Division across = divide(places.width, pattern.width),
                       down = divide(places.height, pattern.height);
        const std::int64_t width = fastLength(across.size + pattern.width - 1),
                           height = fastLength(down.size + pattern.height - 1);
        const auto area = static_cast<double>(width) * static_cast<double>(height);
        const auto tiles = static_cast<double>(across.count * down.count);
        const double time = (tiles + 1) * area * (2.6 + std::sqrt(area) / 512); // 0.4 for the template's own
        if (time < least && std::max(width, height) <= INT32_MAX) {
            least = time;
            best = {extent(across.size, down.size), extent(width, height)};
        }
        if (tiles == 1) return best;
    }
}

template <class Products> class Matcher {
public:
    Matcher(TzoExtent pattern, const Tile& tile, bool areBytes, Arena& arena)
        : pattern(pattern),
          tile(tile.places),
          products(tile, pattern, arena),
          windows(pattern, tile.places, areBytes, arena),
          values(arena.take<Tzo64f>(std::ptrdiff_t{pattern.width} * pattern.height)),
          results(arena.take<Tzo64f>(std::ptrdiff_t{tile.places.width} + MatchTask::padding))
    {
    }

    void run(const Comparison& comparison, const MatchTask& task, const Places& places)
    {
        products.fillTables();
        Tzo64f leastSpread = 0;
        for (int c = 0; c < task.channels; ++c) {
            for (std::ptrdiff_t y = 0; y < pattern.height; ++y)
                task.read(task.pattern.at(0, y, c), pattern.width, values + y * pattern.width);
            const Formula formula(comparison, values, pattern, task.integers);
            products.setPattern(values);
            if (c == 0) leastSpread = formula.leastSpread(task.scale);
            for (std::int64_t y = 0; y < places.height; y += tile.height)
                for (std::int64_t x = 0; x < places.width; x += tile.width)
                    runTile(task, places, x, y, c, formula, leastSpread);
        }
    }

private:
    void runTile(const MatchTask& task, const Places& places, std::int64_t left, std::int64_t top,
                 int channel, const Formula& formula, Tzo64f leastSpread)
    {
        const int width = static_cast<int>(std::min<std::int64_t>(tile.width, places.width - left));
        const int height = static_cast<int>(std::min<std::int64_t>(tile.height, places.height - top));
        // The rows under the tile begin at pixel (x, y). Of their columns, those from `begin` to `end` lie in the
        // source; around them are zeros.
        const std::int64_t x = places.first.x + left, y = places.first.y + top;
        const std::int64_t length = std::int64_t{tile.width} + pattern.width - 1;
        const std::int64_t begin = std::clamp<std::int64_t>(-x, 0, length);
        const std::int64_t end = std::clamp<std::int64_t>(task.srcSize.width - x, begin, length);
        const auto readRow = [&](int i, Tzo64f* row) {
            if (y + i < 0 || y + i >= task.srcSize.height) {
                std::fill_n(row, length, 0.0);
                return;
            }
            std::fill_n(row, begin, 0.0);
            task.read(task.src.at(x + begin, y + i, channel), end - begin, row + begin);
            std::fill(row + end, row + length, 0.0);
        };
        products.run(height, readRow, [&](int i, const Tzo64f* sums) {
            if (formula.needsSums()) windows.moveTo(i, readRow);
            formula(sums, windows, leastSpread, width, results);
            task.write(results, width, task.dst.at(left, top + i, channel), task.scale, formula.isQuotient());
        });
    }

    const TzoExtent pattern;
    const TzoExtent tile;
    Products products;
    WindowSums windows;
    Tzo64f *const values, *const results;
};

// Calls run(type of the Matcher, tile) as it suits. In single precision, small sums of 8-bit products are exact.
template <class Run> auto chooseMatcher(const Places& places, TzoExtent pattern, bool areBytes, Run run)
{
    const bool single = areBytes && std::int64_t{pattern.width} * pattern.height * 255 * 255 < 1 << 24;
    const Tile tile = tileFor(places, pattern, single);
    if (tile.transform.width > 0) return run(std::type_identity<Matcher<SpectralProducts>>{}, tile);
    if (single) return run(std::type_identity<Matcher<DirectProducts<Tzo32f>>>{}, tile);
    return run(std::type_identity<Matcher<DirectProducts<Tzo64f>>>{}, tile);
}

} // namespace

std::ptrdiff_t matchBytes(const Comparison& comparison, TzoExtent srcSize, TzoExtent patternSize)
{
    // Beyond every memory, and below what 64 bits cannot count.
    if (std::int64_t{patternSize.width} * patternSize.height > std::int64_t{1} << 40) return PTRDIFF_MAX;
    const auto bytesFor = [&](bool areBytes) {
        return chooseMatcher({comparison, srcSize, patternSize}, patternSize, areBytes,
                             [&]<class M>(std::type_identity<M>, const Tile& tile) {
                                 Arena counted;
                                 M(patternSize, tile, areBytes, counted);
                                 return counted.bytes();
                             });
    };
    return std::max(bytesFor(false), bytesFor(true));
}

TzoResultCode match(const Comparison& comparison, const MatchTask& task, void* buffer)
{
    const Scratch<std::byte> own(buffer ? 0 : matchBytes(comparison, task.srcSize, task.patternSize));
    if (!buffer && !own) return StatusNoMemory;
    const RoundingGuard nearest(TzoRoundHalfEven);
    const Places places(comparison, task.srcSize, task.patternSize);
    const bool areBytes = task.integers && task.src.valueBytes == 1;
    chooseMatcher(places, task.patternSize, areBytes, [&]<class M>(std::type_identity<M>, const Tile& tile) {
        Arena arena(buffer ? buffer : own.data());
        M(task.patternSize, tile, areBytes, arena).run(comparison, task, places);
    });
    return StatusOk;
}

} // namespace tzo

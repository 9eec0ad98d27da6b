// What the results of template matching are made of.
#include "match/engine.h"

#include "frame/control.h"
#include "frame/scratch.h"
#include "match/products.h"
#include "match/windowsums.h"

#include <cfloat>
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

// The quickest way to all places. Times are in nanoseconds, as measured; what counts is how they compare.
Tile tileFor(const Places& places, TzoExtent pattern, bool single)
{
    const auto partsOf = [](std::int64_t all, std::int64_t most) { return (all + most - 1) / most; };
    const auto part = [&](std::int64_t all, std::int64_t most) { // all parts are about equal
        return static_cast<int>(partsOf(all, partsOf(all, most)));
    };
    Tile best{{part(places.width, 256), part(places.height, std::max(64, pattern.height))}, {0, 0}};
    double least = (single ? 0.03 : 0.06) * pattern.width * pattern.height *
                   static_cast<double>((places.width + 7) / 8 * 8) * static_cast<double>(places.height);

    for (std::int64_t length = 32;; length += length / 2) {
        const auto most = [&](std::int64_t pattern) { return std::max(length - pattern + 1, pattern); };
        const std::int64_t across = most(pattern.width), down = most(pattern.height);
        const TzoExtent size{part(places.width, across), part(places.height, down)};
        const std::int64_t width = fastLength(std::int64_t{size.width} + pattern.width - 1),
                           height = fastLength(std::int64_t{size.height} + pattern.height - 1);
        const double area = static_cast<double>(width) * static_cast<double>(height);
        const auto tiles = static_cast<double>(partsOf(places.width, across) * partsOf(places.height, down));
        const double time = (tiles + 0.4) * area * (2.6 + std::sqrt(area) / 512);
        if (time < least && std::max(width, height) <= INT32_MAX) {
            least = time;
            best = {size, {static_cast<int>(width), static_cast<int>(height)}};
        }
        if (across >= places.width && down >= places.height) return best;
    }
}

// What a result is made of, for one channel of the template: the sum of products at a place, and the sum and the sum
// of squares of the window there.
class Formula {
public:
    // `pattern` becomes its difference from the mean: small numbers lose less in sums and transforms. The mean of
    // integers is rounded, so that they stay integers.
    Formula(const Comparison& comparison, const MatchTask& task, Tzo64f* pattern)
        : comparison(comparison),
          integers(task.integers),
          count(static_cast<Tzo64f>(task.patternSize.width) * task.patternSize.height),
          // Sums of integers are exact; others lose something with each row.
          lost(2 * DBL_EPSILON * (integers ? 1 : task.patternSize.height + 8))
    {
        Tzo64f* const end = pattern + static_cast<std::ptrdiff_t>(count);
        Tzo64f sum = 0, deviations = 0;
        for (const Tzo64f* value = pattern; value < end; ++value) {
            sum += *value;
            squares += *value * *value;
        }
        if (!needsSums()) return;
        mean = integers ? std::round(sum / count) : sum / count;
        for (Tzo64f* value = pattern; value < end; ++value) {
            *value -= mean;
            rest += *value;
            deviations += *value * *value;
        }
        norm = std::max<Tzo64f>(std::sqrt(squares), FLT_EPSILON);
        if (deviations <= std::pow(count * DBL_EPSILON, 2) * squares)
            lost = INFINITY; // a flat template: 0 everywhere
        spread = std::max(count * deviations - rest * rest, count * comparison.leastSpread);
    }

    bool isQuotient() const { return comparison.normalization() != TzoNormalizeNone; }
    bool needsSums() const { return comparison.distances || isQuotient(); }

    // Where windows begin to vary, in all channels.
    Tzo64f leastSpread(Tzo64f scale) const { return comparison.leastSpread * spread / (scale * scale); }

    void operator()(const Tzo64f* products, const WindowSums& windows, int places, Tzo64f leastSpread,
                    Tzo64f* to) const
    {
        const auto each = [&](auto formula) {
            apply(formula, places, to, products, windows.values(), windows.squares());
        };
        const auto quotient = [this](auto x, auto energy, auto otherwise) {
            return select(energy >= FLT_EPSILON, x / (sqrt(energy) * norm), otherwise);
        };
        const auto distance = [this](auto product, auto sum, auto energy) {
            return max(Numbers(0), energy - (product + sum * mean) * 2 + squares);
        };
        if (comparison.distances && comparison.normalization() == TzoNormalizeNone)
            each(distance);
        else if (comparison.distances)
            each([&](auto product, auto sum, auto energy) {
                const auto x = distance(product, sum, energy);
                return quotient(x, energy, x / FLT_EPSILON);
            });
        else if (comparison.normalization() == TzoNormalize)
            each([&](auto product, auto sum, auto energy) {
                return quotient(product + sum * mean, energy, Numbers(0));
            });
        else if (comparison.normalization() == TzoNormalizeLevel)
            each([&](auto product, auto sum, auto energy) {
                const auto all = energy * count, spreads = all - sum * sum;
                const auto varies = (spreads >= leastSpread) & (spreads > all * lost);
                return select(varies, (product * count - sum * rest) / sqrt(spreads * spread), Numbers(0));
            });
        else
            apply([](auto product) { return product; }, places, to, products);
    }

private:
    using Numbers = Lanes<Tzo64f, WindowSums::lanes>;

    template <class F, class... Sums>
    TZO_KERNEL void apply(F formula, int places, Tzo64f* __restrict to, const Tzo64f* products,
                          const Sums*... sums) const
    {
        for (int x = 0; x < places; x += Numbers::count) {
            auto product = Numbers::load(products + x);
            if (integers) product = roundToWhole(product);
            formula(product, Numbers::load(sums + x)...).store(to + x);
        }
    }

    const Comparison& comparison;
    const bool integers;
    const Tzo64f count;
    Tzo64f lost; // of squares, in rounding
    Tzo64f squares = 0, mean = 0, rest = 0, norm = 0, spread = 0;
};

template <class Products> class Matcher {
public:
    Matcher(TzoExtent pattern, const Tile& tile, Arena& arena)
        : pattern(pattern),
          tile(tile.places),
          products(tile, pattern, arena),
          windows(pattern, tile.places, arena),
          values(arena.take<Tzo64f>(std::ptrdiff_t{pattern.width} * pattern.height)),
          results(arena.take<Tzo64f>(std::ptrdiff_t{tile.places.width} + 32))
    {
    }

    void run(const Comparison& comparison, const MatchTask& task, const Places& places)
    {
        Tzo64f leastSpread = 0;
        for (int c = 0; c < task.channels; ++c) {
            for (int y = 0; y < pattern.height; ++y)
                task.read(task.pattern.at(0, y, c), pattern.width,
                          values + std::ptrdiff_t{y} * pattern.width);
            const Formula formula(comparison, task, values);
            if (c == 0) leastSpread = formula.leastSpread(task.scale);
            products.setPattern(values);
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
        // The pixels that the tile's columns can reach, with zeros around the source.
        const std::int64_t length = std::int64_t{tile.width} + pattern.width - 1,
                           firstColumn = places.first.x + left;
        const std::int64_t begin = std::clamp<std::int64_t>(-firstColumn, 0, length);
        const std::int64_t end = std::clamp<std::int64_t>(task.srcSize.width - firstColumn, begin, length);
        const auto readRow = [&](int y, Tzo64f* row) {
            const std::int64_t from = places.first.y + top + y;
            const bool inside = 0 <= from && from < task.srcSize.height;
            std::fill(row, row + (inside ? begin : length), 0.0);
            if (!inside) return;
            task.read(task.src.at(firstColumn + begin, from, channel), end - begin, row + begin);
            std::fill(row + end, row + length, 0.0);
        };
        products.run(height, readRow, [&](int y, const Tzo64f* sums) {
            if (formula.needsSums()) windows.moveTo(y, readRow);
            formula(sums, windows, width, leastSpread, results);
            task.write(results, width, task.dst.at(left, top + y, channel), task.scale, formula.isQuotient());
        });
    }

    const TzoExtent pattern, tile;
    Products products;
    WindowSums windows;
    Tzo64f *const values, *const results;
};

// Calls run(type, tile) with the type of Products that suits. Sums of few products of 8 bits are exact in single
// precision.
template <class Run> auto choose(const Places& places, TzoExtent pattern, bool bytes, Run run)
{
    const bool single = bytes && std::int64_t{pattern.width} * pattern.height * 255 * 255 < 1 << 24;
    const Tile tile = tileFor(places, pattern, single);
    if (tile.transform.width) return run(std::type_identity<Matcher<SpectralProducts>>{}, tile);
    if (single) return run(std::type_identity<Matcher<DirectProducts<Tzo32f>>>{}, tile);
    return run(std::type_identity<Matcher<DirectProducts<Tzo64f>>>{}, tile);
}

} // namespace

std::ptrdiff_t matchBytes(const Comparison& comparison, TzoExtent srcSize, TzoExtent patternSize)
{
    // No machine has room for more, and bytes are still counted in 64 bits.
    if (std::int64_t{patternSize.width} * patternSize.height > std::int64_t{1} << 40) return PTRDIFF_MAX;
    const auto bytesFor = [&](bool ofBytes) {
        return choose({comparison, srcSize, patternSize}, patternSize, ofBytes,
                      [&]<class M>(std::type_identity<M>, const Tile& tile) {
                          Arena counted;
                          M(patternSize, tile, counted);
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
    choose(places, task.patternSize, task.integers && task.src.valueBytes == 1,
           [&]<class M>(std::type_identity<M>, const Tile& tile) {
               Arena arena(buffer ? buffer : own.data());
               M(task.patternSize, tile, arena).run(comparison, task, places);
           });
    return StatusOk;
}

} // namespace tzo

// What a result of template matching is made of: the sum of products at a place, and the sum and the sum of squares of
// the window there.
#pragma once

#include "match/engine.h"
#include "match/windowsums.h"

#include <cfloat>
#include <cmath>

namespace tzo {

// For one channel of a template.
class Formula {
public:
    // `pattern` becomes its difference from the mean: small numbers lose less in sums and transforms. The mean of
    // integers is rounded, so that they stay integers.
    Formula(const Comparison& comparison, Tzo64f* pattern, TzoExtent size, bool integers)
        : comparison(comparison),
          integers(integers),
          count(static_cast<Tzo64f>(size.width) * size.height),
          // Sums of integers are exact; others lose something with each row.
          lost(2 * DBL_EPSILON * (integers ? 1 : size.height + 8))
    {
        const std::ptrdiff_t length = std::ptrdiff_t{size.width} * size.height;
        Tzo64f sum = 0, deviations = 0;
        for (std::ptrdiff_t i = 0; i < length; ++i) {
            sum += pattern[i];
            squares += pattern[i] * pattern[i];
        }
        if (!needsSums()) return;
        mean = integers ? std::round(sum / count) : sum / count;
        for (std::ptrdiff_t i = 0; i < length; ++i) {
            pattern[i] -= mean;
            rest += pattern[i];
            deviations += pattern[i] * pattern[i];
        }
        isFlat = deviations <= std::pow(count * DBL_EPSILON, 2) * squares;
        spread = std::max(count * deviations - rest * rest, count * comparison.leastSpread);
        norm = std::max<Tzo64f>(std::sqrt(squares), FLT_EPSILON);
    }

    bool isQuotient() const { return comparison.normalization() != TzoNormalizeNone; }
    bool needsSums() const { return comparison.distances || isQuotient(); }

    // Of a window that is not flat, where this is the template's first channel.
    Tzo64f leastSpread(Tzo64f scale) const { return comparison.leastSpread * spread / (scale * scale); }

    // One result for each place of a row, padded to a multiple of WindowSums::lanes.
    void operator()(const Tzo64f* products, const WindowSums& windows, Tzo64f leastSpread, int places,
                    Tzo64f* to) const
    {
        const auto each = [&](auto formula) {
            windows.read([&](auto at) {
                const auto withSums = [=](std::ptrdiff_t x, auto product) {
                    return at(x, [&](auto sum, auto energy) { return formula(product, sum, energy); });
                };
                apply(withSums, products, places, to);
            });
        };
        const auto distance = [this](auto product, auto sum, auto energy) {
            return max(Numbers(0), energy - (product + sum * mean) * 2 + squares);
        };
        const auto quotient = [this](auto x, auto energy, auto otherwise) {
            return select(energy >= FLT_EPSILON, x / (sqrt(energy) * norm), otherwise);
        };
        if (comparison.distances && isQuotient())
            each([&](auto product, auto sum, auto energy) {
                const auto x = distance(product, sum, energy);
                return quotient(x, energy, x / FLT_EPSILON);
            });
        else if (comparison.distances)
            each(distance);
        else if (comparison.normalization() == TzoNormalize)
            each([&](auto product, auto sum, auto energy) {
                return quotient(product + sum * mean, energy, Numbers(0));
            });
        else if (comparison.normalization() == TzoNormalizeLevel) {
            const Tzo64f least = isFlat ? INFINITY : leastSpread;
            each([=, this](auto product, auto sum, auto energy) {
                const auto all = energy * count, spreads = all - sum * sum;
                const auto x = (product * count - sum * rest) / sqrt(spreads * spread);
                return select((spreads >= least) & (spreads > all * lost), x, Numbers(0));
            });
        } else
            apply([](std::ptrdiff_t, auto product) { return product; }, products, places, to);
    }

private:
    using Numbers = WindowSums::Numbers;

    template <class F>
    TZO_KERNEL void apply(F formula, const Tzo64f* products, int places, Tzo64f* __restrict to) const
    {
        for (std::ptrdiff_t x = 0; x < places; x += WindowSums::lanes) {
            auto product = Numbers::load(products + x);
            if (integers) product = roundToWhole(product); // without the error of transforms
            formula(x, product).store(to + x);
        }
    }

    const Comparison& comparison;
    const bool integers;
    bool isFlat = false;
    const Tzo64f count, lost; // the part of a sum that its rounding may take
    Tzo64f mean = 0;
    Tzo64f rest = 0; // the sum of what the mean leaves
    Tzo64f squares = 0, norm = 0;
    Tzo64f spread = 0; // the squared deviations from the true mean, times `count`: for integers, an integer
};

} // namespace tzo

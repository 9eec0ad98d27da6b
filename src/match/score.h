// The score of a position, from three sums: of the products with the template, and of the values and the
// squares (the energy) of the window under it.
#pragma once

#include "match/engine.h"
#include "match/windowsums.h"

#include <cfloat>
#include <cmath>

namespace tzo::match {

// For one channel of a template.
class Score {
public:
    // The mean is subtracted from `pattern`: small numbers lose less in sums and transforms. The mean of
    // integers is rounded, so that they stay integers.
    Score(const Measure& measure, Tzo64f* pattern, TzoExtent size, bool integers, Tzo64f scale)
        : measure(measure),
          integers(integers),
          scale(scale),
          count(static_cast<Tzo64f>(size.width) * size.height),
          // Sums of integers are exact; others lose something with each row.
          roundingError(2 * DBL_EPSILON * (integers ? 1 : size.height + 8))
    {
        const std::ptrdiff_t length = std::ptrdiff_t{size.width} * size.height;
        Tzo64f sum = 0, deviations = 0;
        for (std::ptrdiff_t i = 0; i < length; ++i) {
            sum += pattern[i];
            squares += pattern[i] * pattern[i];
        }
        if (!needsSums()) return;
        mean = integers ? std::round(sum / count) : sum / count;
        ofFlat = mean - mean;
        for (std::ptrdiff_t i = 0; i < length; ++i) {
            pattern[i] -= mean;
            residual += pattern[i];
            deviations += pattern[i] * pattern[i];
        }
        isFlat = deviations <= std::pow(count * DBL_EPSILON, 2) * squares;
        spread = std::max(count * deviations - residual * residual, count * measure.leastSpread);
        norm = std::max<Tzo64f>(std::sqrt(squares), FLT_EPSILON);
    }

    bool isQuotient() const { return measure.normalization() != TzoNormalizeNone; }
    bool needsSums() const { return measure.distances || isQuotient(); }

    // Windows with less spread are flat. The template's first channel decides that for all channels, unless
    // its own spread is NaN.
    Tzo64f ownLeastSpread() const { return std::max(0.0, measure.leastSpread * spread / (scale * scale)); }
    Tzo64f leastSpread = 0;

    // One result for each position of a row, padded to a multiple of WindowSums::lanes. With `lacksValues`,
    // the products were made without the values that are not finite.
    void operator()(const Tzo64f* products, const WindowSums& windows, bool lacksValues, int positions,
                    Tzo64f* to) const
    {
        const auto each = [&](auto formula) { applyWithSums(formula, windows, products, positions, to); };
        if (measure.distances && isQuotient()) {
            // No scale factor makes a black window a good match.
            const Tzo64f ifBlack = 1 / (FLT_EPSILON * scale);
            each([=, this](auto product, auto sum, auto energy) {
                const auto x = distance(product, sum, energy);
                return normalized(x, energy, x * ifBlack);
            });
        } else if (measure.distances)
            each([this](auto product, auto sum, auto energy) { return distance(product, sum, energy); });
        else if (measure.normalization() == TzoNormalize)
            each([this](auto product, auto sum, auto energy) {
                return normalized(product + sum * mean, energy, Numbers(ofFlat));
            });
        else if (measure.normalization() == TzoNormalizeLevel)
            each([this](auto product, auto sum, auto energy) { return coefficient(product, sum, energy); });
        else if (lacksValues) // 0 times the energy is NaN in the windows that hold them
            each([](auto product, auto, auto energy) { return product + energy * 0; });
        else
            apply([](std::ptrdiff_t, auto product) { return product; }, products, positions, to);
    }

    // Writes for each position the energy whose root divides its products, or infinity where they do not
    // count, and tells whether any is below `least`. Positions in the padding may make the answer true.
    TZO_KERNEL bool hasDivisorBelow(Tzo64f least, const WindowSums& windows, int positions, Tzo64f* to) const
    {
        const bool isLevel = measure.normalization() == TzoNormalizeLevel;
        const Numbers none = Tzo64f{INFINITY}, ifBlack = measure.distances ? Numbers(squares) : none;
        const Tzo64f perValue = 1 / count;
        const auto divisor = [&](auto sum, auto energy) {
            if (!isLevel) return select(energy >= FLT_EPSILON, energy, ifBlack);
            const auto spreads = energy * count - sum * sum;
            return select(varies(spreads, energy), spreads * perValue, none);
        };
        Numbers smallest = none;
        windows.read([&](auto at) {
            for (std::ptrdiff_t x = 0; x < positions; x += WindowSums::lanes) {
                const Numbers divisors = at(x, divisor);
                divisors.store(to + x);
                smallest = min(smallest, divisors);
            }
        });
        return any(smallest < least);
    }

private:
    using Numbers = WindowSums::Numbers;

    TZO_INLINE Numbers distance(Numbers product, Numbers sum, Numbers energy) const
    {
        return max(Numbers(0), energy - (product + sum * mean) * 2 + squares);
    }
    TZO_INLINE Numbers normalized(Numbers x, Numbers energy, Numbers ifBlack) const
    {
        return select(energy >= FLT_EPSILON, x / (sqrt(max(energy, Numbers(FLT_EPSILON))) * norm), ifBlack);
    }

    TZO_INLINE Mask<Tzo64f, WindowSums::lanes> varies(Numbers spreads, Numbers energy) const
    {
        return (spreads >= (isFlat ? INFINITY : leastSpread)) & (spreads > energy * count * roundingError);
    }
    TZO_INLINE Numbers coefficient(Numbers product, Numbers sum, Numbers energy) const
    {
        const auto spreads = energy * count - sum * sum;
        const auto counts = varies(spreads, energy);
        const auto x =
            (product * count - sum * residual) / sqrt(select(counts, spreads * spread, Numbers(1)));
        return select(counts, max(Numbers(-1), min(Numbers(1), x)), Numbers(ofFlat));
    }

    // formula(product, sum, energy) for each position.
    template <class F>
    void applyWithSums(F formula, const WindowSums& windows, const Tzo64f* products, int positions,
                       Tzo64f* to) const
    {
        windows.read([&](auto at) {
            const auto withSums = [=](std::ptrdiff_t x, auto product) {
                return at(x, [&](auto sum, auto energy) { return formula(product, sum, energy); });
            };
            apply(withSums, products, positions, to);
        });
    }
    template <class F>
    TZO_KERNEL void apply(F formula, const Tzo64f* products, int positions, Tzo64f* __restrict to) const
    {
        for (std::ptrdiff_t x = 0; x < positions; x += WindowSums::lanes) {
            auto product = Numbers::load(products + x);
            if (integers) product = roundToIntegral(product); // without the error of transforms
            formula(x, product).store(to + x);
        }
    }

    const Measure& measure;
    const bool integers;
    const Tzo64f scale; // that results get afterwards
    bool isFlat = false;
    const Tzo64f count, roundingError; // the latter relative to a sum
    Tzo64f mean = 0;
    Tzo64f ofFlat = 0;   // the score of black or flat windows; NaN if the template holds a NaN or an infinity
    Tzo64f residual = 0; // the sum of the template less its mean
    Tzo64f squares = 0, norm = 0;
    Tzo64f spread = 0; // the squared deviations from the true mean, times `count`: for integers, an integer
};

} // namespace tzo::match

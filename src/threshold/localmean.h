// Adaptive thresholds with a Gaussian mean: each pixel against the weighted mean of the square around it,
// less delta.
//
//     compareToGaussMean(task, arena, mask, weights);
//
// A separable convolution: each padded source row goes once through the horizontal pass, into a ring buffer,
// which the vertical pass reads. So it works in place.
#pragma once

#include "frame/border.h"
#include "frame/memory/arena.h"

#include <cstring>

namespace tzo::threshold {

struct ThresholdTask {
    Image<const Tzo8u> src;
    Image<Tzo8u> dst;
    TzoExtent size;
    Tzo32f delta;
    Tzo8u above, notAbove;
    TzoBorderMode border;
    Tzo8u borderValue;
    Tzo8u* buffer;
};

using GreyRows = BorderedRows<Tzo8u, C1>;

// The ring buffer of horizontally filtered rows, and both passes.
class GaussMean {
public:
    // Cache blocking: with large masks, this many rows are compared at once, strip by strip, so that the
    // rows of the ring that they share stay in the first-level cache.
    const std::ptrdiff_t batch;

    GaussMean(Arena& arena, std::ptrdiff_t width, std::ptrdiff_t mask,
              const Unaligned<Tzo32f>* weights = nullptr)
        : batch(1 + mask / 8),
          width(width),
          mask(mask),
          radius(mask / 2),
          ringRows(mask + batch - 1),
          length(roundUp(width, 8)),
          stride(length + (length < 256 ? 0 : 16)),
          weights(weights),
          ring(arena.take<Unaligned<Tzo32f>>(Bytes(ringRows) * stride)),
          values(arena.take<Unaligned<Tzo32f>>(length + mask - 1)),
          pixels(arena.take<Unaligned<Tzo8u>>(width + mask - 1))
    {
    }
    static Bytes bytesFor(std::ptrdiff_t width, std::ptrdiff_t mask)
    {
        Arena counted;
        GaussMean(counted, width, mask);
        return counted.bytes();
    }

    // SIMD loads run past the end of a row, and must find numbers there.
    void clearPadding() { std::memset(values, 0, (length + mask - 1) * sizeof(*values)); }

    // The horizontal pass of row y.
    TZO_KERNEL void addRow(const GreyRows& rows, std::ptrdiff_t y)
    {
        rows.write(y, pixels);
        for (std::ptrdiff_t x = 0; x < width + mask - 1; ++x) values[x] = pixels[x];
        convolve(ring + slotOf(y) * stride, length, {values, mask, 1}, radius);
    }

    // The vertical pass of `count` rows, and their comparison.
    TZO_KERNEL void compare(const ThresholdTask& task, std::ptrdiff_t first, std::ptrdiff_t count) const
    {
        // On flat areas, means differ from the pixels by rounding errors, which grow with the mask.
        const Tzo32f error = 4e-6F * static_cast<Tzo32f>(std::max<std::ptrdiff_t>(mask, 125));
        const Tzo32f margin = error - task.delta;
        const std::ptrdiff_t columns = batch == 1 ? length : block;
        for (std::ptrdiff_t left = 0; left < length; left += columns)
            for (std::ptrdiff_t y = first; y < first + count; ++y) {
                convolve(values, std::min(columns, length - left), {ring + left, ringRows, stride},
                         slotOf(y));
                const auto* const from = task.src.row(y) + left;
                auto* const to = task.dst.row(y) + left;
                for (std::ptrdiff_t x = 0; x < std::min(columns, width - left); ++x)
                    to[x] = from[x] > values[x] + margin ? task.above : task.notAbove;
            }
    }

private:
    static constexpr int block = 48; // sums that fit into registers

    // The taps of a pass, `step` values apart; indices wrap around at `count`.
    struct Ring {
        const Unaligned<Tzo32f>* first;
        std::ptrdiff_t count, step;
    };

    std::ptrdiff_t slotOf(std::ptrdiff_t y) const { return (y + mask) % ringRows; }

    // N neighbouring sums of the symmetric kernel around tap `middle`: the centre first, then pair by pair
    // outward. That order is a contract.
    template <int N> Lanes<Tzo32f, N> weightedSums(Ring from, std::ptrdiff_t middle, std::ptrdiff_t x) const
    {
        using Values = Lanes<Tzo32f, N>;
        const auto at = [&](std::ptrdiff_t offset) { return Values::load(from.first + x + offset); };
        const std::ptrdiff_t end = from.count * from.step;
        std::ptrdiff_t before = middle * from.step, after = before;
        Values sum = Values(weights[radius]) * at(before);
        for (std::ptrdiff_t i = radius - 1; i >= 0; --i) {
            before = before == 0 ? end - from.step : before - from.step;
            after = after + from.step == end ? 0 : after + from.step;
            sum = sum + Values(weights[i]) * (at(before) + at(after));
        }
        return sum;
    }

    void convolve(Unaligned<Tzo32f>* to, std::ptrdiff_t count, Ring from, std::ptrdiff_t middle) const
    {
        std::ptrdiff_t x = 0;
        for (; x + block <= count; x += block) weightedSums<block>(from, middle, x).store(to + x);
        for (; x < count; x += 8) weightedSums<8>(from, middle, x).store(to + x);
    }

    std::ptrdiff_t width, mask, radius, ringRows, length;
    std::ptrdiff_t stride; // long rows are padded: powers of 2 would alias in the cache sets
    const Unaligned<Tzo32f>* weights;
    Unaligned<Tzo32f>*ring, *values;
    Unaligned<Tzo8u>* pixels;
};

// `weights` has one for each of the `mask` columns of the square, and of its rows.
inline void compareToGaussMean(const ThresholdTask& task, Arena arena, std::ptrdiff_t mask,
                               const Unaligned<Tzo32f>* weights)
{
    GaussMean mean(arena, task.size.width, mask, weights);
    mean.clearPadding();
    const std::ptrdiff_t radius = mask / 2;
    const GreyRows rows(task.src, task.size, {radius, radius, radius, radius}, task.border,
                        &task.borderValue);
    for (std::ptrdiff_t y = -radius; y < radius; ++y) mean.addRow(rows, y);
    for (std::ptrdiff_t y = 0, count; y < task.size.height; y += count) {
        count = std::min<std::ptrdiff_t>(mean.batch, task.size.height - y);
        for (std::ptrdiff_t i = 0; i < count; ++i) mean.addRow(rows, y + i + radius);
        mean.compare(task, y, count);
    }
}

} // namespace tzo::threshold

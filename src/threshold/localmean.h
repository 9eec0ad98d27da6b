// The engine of thresholds that follow the picture: each pixel against the weighted mean of the square around it,
// less a margin.
//
//     compareToMean(task, arena, mask, weights);
//
// Rows enter from the top, each once, with the border that they lack. What is still needed of them stays in a
// ring buffer, so the result may take the place of the source.
#pragma once

#include "frame/border.h"
#include "frame/memory/arena.h"

#include <cstring>

namespace tzo {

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

// Rows that are weighted sums along the row already.
class GaussMean {
public:
    // With large masks, a few rows are compared at once, column by column: what they share stays close to the
    // processor.
    const std::ptrdiff_t together;

    GaussMean(Arena& arena, std::ptrdiff_t width, std::ptrdiff_t mask,
              const Unaligned<Tzo32f>* weights = nullptr)
        : together(1 + mask / 8),
          width(width),
          mask(mask),
          radius(mask / 2),
          kept(mask + together - 1),
          length(roundUp(width, 8)),
          stride(length + (length < 256 ? 0 : 16)),
          weights(weights),
          ring(arena.take<Unaligned<Tzo32f>>(Bytes(kept) * stride)),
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

    // Numbers behind the end of rows, too.
    void start() { std::memset(values, 0, (length + mask - 1) * sizeof(*values)); }

    TZO_KERNEL void enter(const GreyRows& rows, std::ptrdiff_t y)
    {
        rows.write(y, pixels);
        for (std::ptrdiff_t x = 0; x < width + mask - 1; ++x) values[x] = pixels[x];
        weigh(ring + slotOf(y) * stride, length, {values, mask, 1}, radius);
    }

    TZO_KERNEL void compare(const ThresholdTask& task, std::ptrdiff_t first, std::ptrdiff_t count) const
    {
        const std::ptrdiff_t columns = together == 1 ? length : block;
        for (std::ptrdiff_t left = 0; left < length; left += columns)
            for (std::ptrdiff_t y = first; y < first + count; ++y) {
                weigh(values, std::min(columns, length - left), {ring + left, kept, stride}, slotOf(y));
                const auto* const from = task.src.row(y) + left;
                auto* const to = task.dst.row(y) + left;
                for (std::ptrdiff_t x = 0; x < std::min(columns, width - left); ++x)
                    to[x] = from[x] > values[x] - task.delta ? task.above : task.notAbove;
            }
    }

private:
    static constexpr int block = 48; // sums that fit into registers

    // After the last comes the first.
    struct Ring {
        const Unaligned<Tzo32f>* first;
        std::ptrdiff_t count, step;
    };

    std::ptrdiff_t slotOf(std::ptrdiff_t y) const { return (y + mask) % kept; }

    // Weighted sums of what lies around `middle`, and of what follows each. The middle comes first, then pair by pair
    // outward.
    void weigh(Unaligned<Tzo32f>* to, std::ptrdiff_t count, Ring from, std::ptrdiff_t middle) const
    {
        const auto sums = [&, end = from.count * from.step]<int N>(std::ptrdiff_t x,
                                                                   std::integral_constant<int, N>) {
            using Values = Lanes<Tzo32f, N>;
            const auto at = [&](std::ptrdiff_t offset) { return Values::load(from.first + x + offset); };
            std::ptrdiff_t before = middle * from.step, after = before;
            Values sum = Values(weights[radius]) * at(before);
            for (std::ptrdiff_t i = radius - 1; i >= 0; --i) {
                before = before == 0 ? end - from.step : before - from.step;
                after = after + from.step == end ? 0 : after + from.step;
                sum = sum + Values(weights[i]) * (at(before) + at(after));
            }
            sum.store(to + x);
        };
        std::ptrdiff_t x = 0;
        for (; x + block <= count; x += block) sums(x, std::integral_constant<int, block>{});
        for (; x < count; x += 8) sums(x, std::integral_constant<int, 8>{});
    }

    std::ptrdiff_t width, mask, radius, kept, length;
    std::ptrdiff_t stride; // of long rows, not a power of 2: those would share few places in the caches
    const Unaligned<Tzo32f>* weights;
    Unaligned<Tzo32f>*ring, *values;
    Unaligned<Tzo8u>* pixels;
};

// `weights` has one for each of the `mask` columns of the square, and of its rows.
inline void compareToMean(const ThresholdTask& task, Arena arena, std::ptrdiff_t mask,
                          const Unaligned<Tzo32f>* weights)
{
    GaussMean mean(arena, task.size.width, mask, weights);
    mean.start();
    const std::ptrdiff_t radius = mask / 2;
    const GreyRows rows(task.src, task.size, {radius, radius, radius, radius}, task.border,
                        &task.borderValue);
    for (std::ptrdiff_t y = -radius; y < radius; ++y) mean.enter(rows, y);
    for (std::ptrdiff_t y = 0, count; y < task.size.height; y += count) {
        count = std::min<std::ptrdiff_t>(mean.together, task.size.height - y);
        for (std::ptrdiff_t i = 0; i < count; ++i) mean.enter(rows, y + i + radius);
        mean.compare(task, y, count);
    }
}

} // namespace tzo

// The engine of thresholds that follow the picture: each pixel against the mean of the square around it, less a
// margin.
//
//     compareToMean(task, mask, BoxMean<Tzo32s>(task, mask));
//
// Rows enter from the top, each once, with the border that they lack. What is still needed of them stays in the
// caller's buffer, so the result may take the place of the source.
#pragma once

#include "frame/border.h"
#include "frame/interleave.h"

#include <cmath>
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

namespace detail {

// The lanes move up by `by`, and zeros follow.
template <int by, class R> TZO_INLINE R shifted(R x)
{
    constexpr int lanes = sizeof(R) / sizeof(x[0]);
    return [&]<int... i>(std::integer_sequence<int, i...>)
    {
        return __builtin_shufflevector(R{}, x, (i < by ? i : i + lanes - by)...);
    }
    (std::make_integer_sequence<int, lanes>{});
}
// Lane i becomes the sum of lanes 0 to i.
template <int by = 1, class R> TZO_INLINE R runningSums(R x)
{
    if constexpr (by < sizeof(R) / sizeof(x[0]))
        return runningSums<2 * by>(x + shifted<by>(x));
    else
        return x;
}

} // namespace detail

// Sums of columns, to which each row adds itself and from which it goes again when the square has passed. Sum holds
// twice the largest sum of a square.
template <class Sum> class BoxMean {
public:
    static constexpr std::ptrdiff_t together = 1; // rows that are compared at once

    BoxMean(const ThresholdTask& task, std::ptrdiff_t mask)
        : task(task),
          mask(mask),
          length(task.size.width + mask - 1),
          area(mask * mask),
          margin(static_cast<Sum>(std::ceil(static_cast<Tzo32f>(mask * mask) * task.delta))),
          ring(reinterpret_cast<Cell<Tzo8u>*>(task.buffer)),
          columns(reinterpret_cast<Cell<Sum>*>(ring + (mask + 1) * length) + 1)
    {
        std::memset(task.buffer, 0, (mask + 1) * length + (1 + length + pixels) * sizeof(Sum));
    }

    TZO_KERNEL void enter(const GreyRows& rows, std::ptrdiff_t y)
    {
        auto* const entering = kept(y);
        const auto* const leaving = kept(y - mask);
        rows.write(y, entering);
        for (std::ptrdiff_t x = 0; x < length; ++x) columns[x] = columns[x] + entering[x] - leaving[x];
    }

    TZO_KERNEL void compare(std::ptrdiff_t y, std::ptrdiff_t) const
    {
        constexpr std::ptrdiff_t N = pixels;
        using Sums = Lanes<Sum, N>;
        const auto* const from = kept(y) + mask / 2;
        auto* const to = task.dst.row(y);

        Sum first = -margin;
        for (std::ptrdiff_t x = 0; x < mask - 1; ++x) first += columns[x];
        Register<Sum> before = Register<Sum>{} + first;
        for (std::ptrdiff_t x = 0; x < task.size.width; x += N) {
            // From one square to the next, a column comes and a column goes.
            Sums sums = Sums::load(columns + x + mask - 1) - Sums::load(columns + x - 1);
            Sums::each([&](auto i) {
                const auto changes = detail::runningSums(sums.r[i]);
                sums.r[i] = before + changes;
                before += changes[sizeof(changes) / sizeof(Sum) - 1];
            });
            const auto isAbove = Sums(area) * convert<Sum>(Lanes<Tzo8u, N>::load(from + x)) > sums;
            const auto bits = toBytes(isAbove);
            const Lanes<Tzo8u, N> result = (bits & task.above) | (~bits & task.notAbove);
            if (x + N <= task.size.width)
                result.store(to + x);
            else {
                Tzo8u last[N];
                result.store(last);
                std::memcpy(to + x, last, task.size.width - x);
            }
        }
    }

private:
    static constexpr std::ptrdiff_t pixels = registerLanes<Tzo8u>; // that are compared at once

    // One row more than the mask has: a new one enters before the oldest leaves.
    Cell<Tzo8u>* kept(std::ptrdiff_t y) const { return ring + (y + 2 * mask) % (mask + 1) * length; }

    const ThresholdTask& task;
    std::ptrdiff_t mask, length;
    Sum area, margin;
    Cell<Tzo8u>* ring;
    Cell<Sum>* columns; // with a zero before them, and a block of zeros behind
};

// Rows that are weighted sums along the row already.
class GaussMean {
public:
    // With large masks, a few rows are compared at once, column by column: what they share stays close to the
    // processor.
    const std::ptrdiff_t together;

    GaussMean(const ThresholdTask& task, std::ptrdiff_t mask, const Cell<Tzo32f>* weights)
        : together(1 + mask / 8),
          task(task),
          mask(mask),
          radius(mask / 2),
          kept(mask + together - 1),
          length((task.size.width + 7) / 8 * 8),
          stride(length + (length < 256 ? 0 : 16)),
          weights(weights),
          ring(reinterpret_cast<Cell<Tzo32f>*>(task.buffer)),
          values(ring + kept * stride),
          pixels(reinterpret_cast<Cell<Tzo8u>*>(values + length + mask - 1))
    {
        std::memset(values, 0, (length + mask - 1) * sizeof(*values)); // numbers behind the end of rows, too
    }

    TZO_KERNEL void enter(const GreyRows& rows, std::ptrdiff_t y)
    {
        rows.write(y, pixels);
        for (std::ptrdiff_t x = 0; x < task.size.width + mask - 1; ++x) values[x] = pixels[x];
        weigh(ring + slotOf(y) * stride, length, {values, mask, 1}, radius);
    }

    TZO_KERNEL void compare(std::ptrdiff_t first, std::ptrdiff_t count) const
    {
        const std::ptrdiff_t columns = together == 1 ? length : block;
        for (std::ptrdiff_t left = 0; left < length; left += columns)
            for (std::ptrdiff_t y = first; y < first + count; ++y) {
                weigh(values, std::min(columns, length - left), {ring + left, kept, stride}, slotOf(y));
                const auto* const from = task.src.row(y) + left;
                auto* const to = task.dst.row(y) + left;
                for (std::ptrdiff_t x = 0; x < std::min(columns, task.size.width - left); ++x)
                    to[x] = from[x] > values[x] - task.delta ? task.above : task.notAbove;
            }
    }

private:
    static constexpr int block = 48; // sums that fit into registers

    // After the last comes the first.
    struct Ring {
        const Cell<Tzo32f>* first;
        std::ptrdiff_t count, step;
    };

    std::ptrdiff_t slotOf(std::ptrdiff_t y) const { return (y + mask) % kept; }

    // Weighted sums of what lies around `middle`, and of what follows each. The middle comes first, then pair by pair
    // outward.
    void weigh(Cell<Tzo32f>* to, std::ptrdiff_t count, Ring from, std::ptrdiff_t middle) const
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

    const ThresholdTask& task;
    std::ptrdiff_t mask, radius, kept, length;
    std::ptrdiff_t stride; // of long rows, not a power of 2: those would share few places in the caches
    const Cell<Tzo32f>* weights;
    Cell<Tzo32f>*ring, *values;
    Cell<Tzo8u>* pixels;
};

template <class Mean> void compareToMean(const ThresholdTask& task, std::ptrdiff_t mask, Mean mean)
{
    const std::ptrdiff_t radius = mask / 2;
    const GreyRows rows(task.src, task.size, {radius, radius, radius, radius}, task.border,
                        &task.borderValue);
    for (std::ptrdiff_t y = -radius; y < radius; ++y) mean.enter(rows, y);
    for (std::ptrdiff_t y = 0, count; y < task.size.height; y += count) {
        count = std::min<std::ptrdiff_t>(mean.together, task.size.height - y);
        for (std::ptrdiff_t i = 0; i < count; ++i) mean.enter(rows, y + i + radius);
        mean.compare(y, count);
    }
}

} // namespace tzo

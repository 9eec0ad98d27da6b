// The vertical pass of the separable resampler, and its traversal of a tile. For each batch of source rows
// and each strip of columns: filter horizontally, write the destination rows whose windows are complete, and
// keep the rows that later windows need in a ring buffer.
#include "resize/separable.h"

#include "frame/pointwise.h"
#include "resize/horizontal.h"
#include "resize/rows.h"

namespace tzo::resize {

namespace {

// ---- The vertical pass

template <class S> using RowBlock = Lanes<S, RowRing::blockBytes / sizeof(S)>;

// The filtered rows of a window, within a strip. The first `inRing` of them come from earlier batches.
template <class S> struct WindowRows {
    const S* ring;
    std::ptrdiff_t stride, capacity, firstSlot, inRing;
    const S* batch;

    const S* operator[](std::ptrdiff_t k) const
    {
        if (k >= inRing) return batch + (k - inRing) * stripValues<S>;
        const std::ptrdiff_t slot = firstSlot + k;
        return ring + (slot < capacity ? slot : slot - capacity) * stride;
    }
};

// p(k) is the product of tap k. `known` is their count at compile time, or 0. The orders are a contract.
template <int known, Order order, class Product> auto addProducts(Product p, std::ptrdiff_t count)
{
    if constexpr (order == Order::sequential) {
        auto sum = p(0) + p(1);
#pragma GCC unroll 2
        for (std::ptrdiff_t k = 2; k < (known ? known : count); k += 2) sum = (sum + p(k)) + p(k + 1);
        return sum;
    } else if constexpr (known == 4)
        return (p(0) + p(1)) + (p(2) + p(3));
    else if constexpr (known == 6)
        return ((p(0) + p(1)) + (p(2) + p(3))) + (p(4) + p(5));
    else {
        decltype(p(0)) sum(0);
        std::ptrdiff_t k = 0;
        for (; k + 4 <= count; k += 4) sum = ((p(k) + p(k + 1)) + sum) + (p(k + 2) + p(k + 3));
        return k < count ? (p(k) + sum) + p(k + 1) : sum;
    }
}

// sums(i) computes a block from value i on.
template <class L, class T, class Sums>
void storeRow(std::byte* to, std::ptrdiff_t count, [[maybe_unused]] Rounding rounding, Sums sums)
{
    using V = RowBlock<Sum<T>>;
    [[maybe_unused]] const V half = rounding == Rounding::halvesAway ? roundingBias : 0;
    writeRow<T, V::count>(to, count, [&](std::ptrdiff_t i, const void* old) {
        const V value = sums(i);
        if constexpr (std::is_floating_point_v<T>)
            return keepAlpha<L>(value, old);
        else {
            const V added = std::is_signed_v<T> ? withSign(half, value) : half;
            const auto integers =
                rounding == Rounding::nearest ? roundToInt(value) : truncateToInt(value + added);
            return keepAlpha<L>(toStore<T>(integers, old), old);
        }
    });
}

// One destination row of a strip. `weightCount` is that of its window, or 0 for any from 2 on.
template <int weightCount, Order order, class L, class T>
TZO_KERNEL void addRows(std::byte* to, std::ptrdiff_t count, const WindowRows<Sum<T>>& window,
                        const Unaligned<Sum<T>>* weights, Rounding rounding)
{
    using S = Sum<T>;
    using V = RowBlock<S>;
    constexpr int taps = weightCount == 1 ? 2 : weightCount;
    if constexpr (taps == 0)
        storeRow<L, T>(to, count, rounding, [&](std::ptrdiff_t i) {
            return addProducts<0, order>(
                [&](std::ptrdiff_t k) { return V::load(window[k] + i) * V(weights[k]); },
                window.capacity + 1);
        });
    else {
        const S* rows[taps];
        S factors[taps]; // a copy that stores to the destination cannot change
        for (int k = 0; k < taps; ++k) {
            rows[k] = window[k];
            factors[k] = weightCount > 1 ? weights[k] : k == 0 ? 1 - weights[0] : weights[0];
        }
        storeRow<L, T>(to, count, rounding, [&](std::ptrdiff_t i) {
            if constexpr (weightCount == 1 && order != Order::sequential)
                return lerp(V::load(rows[0] + i), V::load(rows[1] + i), V(factors[1]));
            else
                return addProducts<taps, order>(
                    [&](std::ptrdiff_t k) { return V::load(rows[k] + i) * V(factors[k]); }, taps);
        });
    }
}

template <class L, class T, Order order> auto verticalPassFor(std::ptrdiff_t weights)
{
    if constexpr (order == Order::pairwise || std::is_same_v<T, Tzo32f>)
        if (weights == 1) return addRows<1, order, L, T>;
    if constexpr (order == Order::sequential)
        if (weights == 2) return addRows<2, order, L, T>;
    if constexpr (!std::is_same_v<T, Tzo64f>) {
        if (weights == 4) return addRows<4, order, L, T>;
        if (weights == 6) return addRows<6, order, L, T>;
    }
    return addRows<0, order, L, T>;
}

// To the vertical pass, layouts differ only in whether they keep an alpha channel.
template <class L> using StoredAs = std::conditional_t<L::keepsAlpha, L, C1>;

// ---- The traversal of a tile

// The windows of a tile's rows, one after the other. The source rows that they need are numbered without
// gaps.
class WindowCursor {
public:
    WindowCursor(const Taps& y, Tzo32s height) : y(&y), height(height) {}

    explicit operator bool() const { return row < height; }
    void operator++()
    {
        if (++row < height) begin += std::min(y->first(row) - y->first(row - 1), y->count());
    }
    std::ptrdiff_t end() const { return begin + y->count(); }
    std::ptrdiff_t sourceRow(std::ptrdiff_t number) const { return y->first(row) + number - begin; }

    Tzo32s row = 0;           // of the destination
    std::ptrdiff_t begin = 0; // the number of its first source row

private:
    const Taps* y;
    Tzo32s height;
};

// As many source rows as a register has lanes. The last batch is padded with its last row.
template <class S> struct Batch {
    std::ptrdiff_t begin, end;
    RowPointers<S> rows;
};

// The filtered rows of a batch, within a strip.
template <class S> struct FilteredBatch {
    alignas(64) S values[batchRows<S> * stripValues<S>];

    // Rows shorter than a block are read beyond their ends.
    FilteredBatch()
    {
        for (int k = 0; k < batchRows<S>; ++k) RowBlock<S>(0).store(row(k));
    }
    S* row(std::ptrdiff_t k) { return values + k * stripValues<S>; }
};

template <class L, class T> class Resampler {
public:
    Resampler(const Tile<T>& tile, Arithmetic arithmetic, Arena arena)
        : tile(tile),
          y(tile.taps.y.template from<S>(tile.at.y)),
          rounding(arithmetic.rounding),
          verticalPass(arithmetic.order == Order::sequential
                           ? verticalPassFor<StoredAs<L>, T, Order::sequential>(y.stride)
                           : verticalPassFor<StoredAs<L>, T, Order::pairwise>(y.stride)),
          ring(arena, tile.size.width, C, y.half, sizeof(S)),
          horizontalPass(tile, arithmetic.byFactors)
    {
        if (ring.stride <= RowRing::blockBytes) std::memset(ring.memory, 0, ring.bytes.value());
    }

    void run()
    {
        WindowCursor reading(y, tile.size.height), unwritten = reading;
        for (Batch<S> next = readBatch(reading, 0); unwritten;) {
            const Batch<S> batch = next;
            if (reading) next = readBatch(reading, batch.end);
            const SourceRows<S> rows{batch.rows, next.rows};
            const WindowCursor first = unwritten;
            for (Tzo32s at = 0, width; at < tile.size.width; at += width) {
                width = horizontalPass.stripAt(at);
                horizontalPass(filtered.values, rows, at, width);
                unwritten = writeCompleteRows(first, batch, at, width);
                if (unwritten) keepRows(unwritten.begin, batch, at, width);
            }
        }
    }

private:
    using S = Sum<T>;
    static constexpr std::ptrdiff_t C = L::channels;

    // Leaves `reading` at the first window that has rows behind the batch.
    Batch<S> readBatch(WindowCursor& reading, std::ptrdiff_t begin) const
    {
        Batch<S> batch{begin, begin, {}};
        const std::byte* row = nullptr;
        for (const std::byte*& pointer : batch.rows.row) {
            if (reading) row = tile.src.bytes(tile.rows(reading.sourceRow(batch.end++)));
            pointer = row;
            while (reading && reading.end() <= batch.end) ++reading;
        }
        return batch;
    }

    // The destination rows whose windows end in the batch. Returns the first that does not.
    WindowCursor writeCompleteRows(WindowCursor window, const Batch<S>& batch, Tzo32s at, Tzo32s width)
    {
        for (; window && window.end() <= batch.end; ++window) {
            const std::ptrdiff_t inRing = batch.begin - window.begin;
            const std::ptrdiff_t slot = inRing > 0 ? window.begin % ring.rows : 0;
            verticalPass(tile.dst.from(window.row, at * C).bytes(0), width * C,
                         {ringRow(0, at), ring.stride / std::ptrdiff_t{sizeof(S)}, ring.rows, slot, inRing,
                          filtered.values},
                         y.weights<S>(window.row), rounding);
        }
        return window;
    }

    // The rows from number `needed` on are for windows that end in later batches.
    void keepRows(std::ptrdiff_t needed, const Batch<S>& batch, Tzo32s at, Tzo32s width)
    {
        for (std::ptrdiff_t number = std::max(needed, batch.begin); number < batch.end; ++number)
            std::copy_n(filtered.row(number - batch.begin), width * C, ringRow(number % ring.rows, at));
    }

    S* ringRow(std::ptrdiff_t slot, Tzo32s at) const
    {
        return reinterpret_cast<S*>(ring.memory + slot * ring.stride) + at * C;
    }

    const Tile<T>& tile;
    const Taps y;
    const Rounding rounding;
    void (*const verticalPass)(std::byte*, std::ptrdiff_t, const WindowRows<S>&, const Unaligned<S>*,
                               Rounding);
    const RowRing ring;
    HorizontalPass<T, L::channels> horizontalPass;
    FilteredBatch<S> filtered;
};

template <class S> void accumulate(S* sums, const S* row, std::ptrdiff_t count, S weight, bool isFirst)
{
    for (std::ptrdiff_t i = 0; i < count; ++i)
        sums[i] = isFirst ? row[i] * weight : sums[i] + row[i] * weight;
}

} // namespace

template <class L, class T> void resample(const Tile<T>& tile, Arithmetic arithmetic)
{
    if (tile.size.width == 0) return; // the traversal advances only within strips
    Resampler<L, T>(tile, arithmetic, Arena(tile.buffer)).run();
}

template <class L, class T> void resampleOneRow(const Tile<T>& tile)
{
    using S = Sum<T>;
    constexpr std::ptrdiff_t C = L::channels;
    const Taps& y = tile.taps.y;
    HorizontalPass<T, L::channels> horizontalPass(tile, false);
    FilteredBatch<S> filtered;
    S sums[stripValues<S>] = {};
    for (Tzo32s at = 0, width; at < tile.size.width; at += width) {
        width = horizontalPass.stripAt(at);
        RowPointers<S> held{};
        for (std::ptrdiff_t tap = 0; tap < y.count(); tap += batchRows<S>) {
            RowPointers<S> rows{};
            const std::ptrdiff_t some = std::min<std::ptrdiff_t>(batchRows<S>, y.count() - tap);
            for (std::ptrdiff_t k = 0; k < batchRows<S>; ++k)
                rows.row[k] = tile.src.bytes(tile.rows(y.first(0) + tap + std::min(k, some - 1)));
            // Beyond the image's edges, batches are all the same.
            if (!std::ranges::equal(rows.row, held.row))
                horizontalPass(filtered.values, {rows, rows}, at, width);
            held = rows;
            for (std::ptrdiff_t k = 0; k < some; ++k)
                accumulate(sums, filtered.row(k), width * C, y.window->weight<S>(tap + k), tap + k == 0);
        }
        storeRow<StoredAs<L>, T>(tile.dst.from(0, at * C).bytes(0), width * C, Rounding::nearest,
                                 [&](std::ptrdiff_t i) { return RowBlock<S>::load(sums + i); });
    }
}

#define TZO_RESAMPLE(L, T)                                                                                   \
    template void resample<L>(const Tile<T>&, Arithmetic);                                                   \
    template void resampleOneRow<L>(const Tile<T>&);
#define TZO_RESAMPLE_LAYOUTS(T)                                                                              \
    TZO_RESAMPLE(C1, T) TZO_RESAMPLE(C3, T) TZO_RESAMPLE(C4, T) TZO_RESAMPLE(AC4, T)
TZO_RESAMPLE_LAYOUTS(Tzo8u)
TZO_RESAMPLE_LAYOUTS(Tzo16u)
TZO_RESAMPLE_LAYOUTS(Tzo16s)
TZO_RESAMPLE_LAYOUTS(Tzo32f)
TZO_RESAMPLE_LAYOUTS(Tzo64f)
template void resample<C2>(const Tile<Tzo8u>&, Arithmetic);
template void resample<C1>(const Tile<Luma>&, Arithmetic);
template void resample<C2>(const Tile<Chroma>&, Arithmetic);

} // namespace tzo::resize

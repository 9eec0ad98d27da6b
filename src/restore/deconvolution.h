// What both deconvolutions share: their states, and the edge taper. The point spread function is a kernel of
// k x k weights.
#pragma once

#include "frame/checks.h"
#include "frame/image.h"
#include "tzocore.h"

#include <algorithm>
#include <cmath>

namespace tzo::restore {

// Sources and destinations: steps may be negative, but not too short for a row.
inline TzoResultCode checkSignedSteps(Image<const Tzo32f> src, Image<Tzo32f> dst, TzoExtent size,
                                      int channels)
{
    const std::ptrdiff_t row = std::ptrdiff_t{size.width} * channels * std::ptrdiff_t{sizeof(Tzo32f)};
    const auto isShort = [=](std::ptrdiff_t step) { return 0 <= step && step < row; };
    if (isShort(src.step) || isShort(dst.step)) return StatusBadStep;
    return src.step % 4 || dst.step % 4 ? StatusStepNotMultiple : StatusOk;
}

// Deinterleaves the kernel into one plane for each channel.
inline void separateChannels(const Tzo32f* kernel, std::ptrdiff_t count, int channels, Tzo32f* to)
{
    const auto* from = reinterpret_cast<const Unaligned<Tzo32f>*>(kernel);
    for (int c = 0; c < channels; ++c)
        for (std::ptrdiff_t i = 0; i < count; ++i) *to++ = from[i * channels + c];
}

// Allocates a state. Work(state, block) lays out the block, which begins with the state; build() fills it.
template <class Work, class State>
TzoResultCode createState(State** result, const State& state, const Tzo32f* kernel)
{
    void* const memory = tzoMalloc(Work(state).bytes());
    if (!memory) return StatusNoMemory;
    *result = Work(state, memory).build(kernel);
    return StatusOk;
}
template <class State> TzoResultCode releaseState(State* state)
{
    tzoFree(state);
    return checkPointers(state);
}

struct AboveThreshold {
    Tzo32f threshold;
    Tzo32f operator()(Tzo32f value) const { return std::abs(value) > threshold ? value : 0; }
};

// Edge tapering against ringing: the image padded by k - 1 rows and columns, in which the edge pixels fade
// out as the kernel would spread them.
class TaperedImage {
public:
    // Channel 0 of `src`. `weights` holds k * k of the kernel, `work` 2 k.
    // Sums of weights that are 0 or below the threshold do not divide.
    TaperedImage(Image<const Tzo32f> src, int channels, TzoExtent size, const Tzo32f* weights, int k,
                 Tzo32f threshold, Tzo32f* work)
        : src(src), channels(channels), size(size), weights(weights), k(k), threshold(threshold), work(work)
    {
    }

    // The offset of the image in the padded one, and the size of that.
    int margin() const { return k / 2; }
    TzoExtent extent() const { return {size.width + k - 1, size.height + k - 1}; }

    // A row of extent().width values.
    void row(int v, Tzo32f* to) const
    {
        const Position vertical = position(v, size.height);
        const auto* const pixels = src.row(vertical.pixel);
        Tzo32f *const taken = work, *const all = work + k;
        for (int j = 0; j < k; ++j) {
            taken[j] = sum(vertical.taken, [&](std::ptrdiff_t i) { return weights[i * k + j]; });
            all[j] = sum(vertical.all, [&](std::ptrdiff_t i) { return weights[i * k + j]; });
        }
        for (int u = 0; u < extent().width; ++u) {
            const Position horizontal = position(u, size.width);
            const Tzo32f pixel = pixels[std::ptrdiff_t{horizontal.pixel} * channels];
            if (vertical.isInside && horizontal.isInside) {
                to[u] = pixel;
                continue;
            }
            // A contract: above and below the image, the columns of the kernel are taken in reverse.
            const TapRange columns = horizontal.isInside
                                         ? TapRange{k - horizontal.taken.end, k - horizontal.taken.begin}
                                         : horizontal.taken;
            const Tzo32f part = sum(columns, [&](int j) { return taken[j]; });
            const Tzo32f whole = sum(horizontal.all, [&](int j) { return all[j]; });
            to[u] = part * pixel / (whole == 0 || threshold > std::abs(whole) ? 1 : whole);
        }
    }

private:
    struct TapRange {
        int begin, end;
    };
    // A padded row or column: the source `pixel` that it repeats, the taps of the kernel that are `taken`
    // there, and `all` that apply at the source pixel.
    struct Position {
        bool isInside;
        int pixel;
        TapRange taken, all;
    };

    Position position(int i, int length) const
    {
        const int before = k / 2, after = k - 1 - before;
        if (i < before) return {false, 0, {k - 1 - i, k}, {after, k}};
        i -= before;
        if (i >= length) return {false, length - 1, {0, after - (i - length)}, {0, after + 1}};
        const TapRange inside{std::max(before - i, 0), std::min(length + after - i, k)};
        return {true, i, inside, inside};
    }
    template <class F> static Tzo32f sum(TapRange range, F value)
    {
        Tzo32f sum = 0;
        for (int i = range.begin; i < range.end; ++i) sum += value(i);
        return sum;
    }

    Image<const Tzo32f> src;
    int channels;
    TzoExtent size;
    const Tzo32f* weights;
    int k;
    Tzo32f threshold;
    Tzo32f* work;
};

} // namespace tzo::restore

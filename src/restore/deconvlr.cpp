// tzoiDeconvLR: Richardson-Lucy deconvolution. An iteration multiplies the estimate by
// correlate(observed / convolve(estimate, kernel), kernel).
#include "tzoi/filter.h"
#include "tzoi/restore.h"

#include "frame/memory/arena.h"
#include "frame/pointwise.h"
#include "restore/deconvolution.h"

// Sits at the start of the block that it describes. The addresses of the kernels and planes are
// not stored but derived again from channels, kernelSize and maxSize, so these three must stay as
// they were when the block was measured.
struct TzoDeconvLRState_32f {
    int channels, kernelSize;
    TzoExtent maxSize; // of a padded image
    Tzo32f threshold;
};

namespace tzo::restore {
namespace {

using State = TzoDeconvLRState_32f;

// The memory of a state, and the work on it. Without a block it only measures bytes().
class RichardsonLucy {
public:
    // The order of the members below is the layout of the block. Measuring, building and running
    // go through this constructor with equal states and so arrive at the same offsets.
    RichardsonLucy(const State& state, void* block = nullptr)
        : state(state),
          arena(block),
          stored(arena.take<State>(1)),
          kernel(arena.take<Tzo32f>(state.channels * taps())),
          flipped(arena.take<Tzo32f>(state.channels * taps())),
          taperWork(arena.take<Tzo32f>(2 * state.kernelSize)),
          observed(plane()),
          estimate(plane()),
          ratio(plane()),
          correction(plane())
    {
    }
    std::ptrdiff_t bytes() const { return arena.bytes(); }

    State* build(const Tzo32f* weights) const
    {
        separateChannels(weights, taps(), state.channels, kernel);
        // Reversing the k * k taps as one list turns the kernel by 180 degrees: for k = 3, tap 0
        // at the top left moves to index 8 at the bottom right.
        for (int c = 0; c < state.channels; ++c)
            std::reverse_copy(kernel + c * taps(), kernel + (c + 1) * taps(), flipped + c * taps());
        *stored = state;
        return stored;
    }

    // Works through the channels one after another in the same four planes, so their size does not
    // depend on the channel count. The caller has checked that the padded size fits into maxSize.
    void run(Image<const Tzo32f> src, Image<Tzo32f> dst, TzoExtent size, int iterations) const
    {
        for (int c = 0; c < state.channels; ++c) {
            const TaperedImage image(src.from(0, c), state.channels, size, kernel + c * taps(),
                                     state.kernelSize, state.threshold, taperWork);
            // A state can serve images of different sizes, so the planes are cleared in full:
            // right of and below a small image they may still hold values of a larger one.
            const TzoExtent all = image.extent();
            // The convolutions read zeros around the planes.
            for (const auto& plane : {estimate, ratio, correction})
                std::fill_n(plane.from(-margin(), -margin()).pixels, planeLength(), 0.0F);
            for (int y = 0; y < all.height; ++y) {
                image.row(y, observed.from(y).pixels);
                std::copy_n(observed.from(y).pixels, all.width, estimate.from(y).pixels);
            }
            for (int i = 0; i < iterations; ++i) iterate(all, c);
            // Cuts the padding off again: pixel (margin, margin) of the estimate is the first of
            // the region. Values no larger in magnitude than the threshold are written as 0.
            for (int y = 0; y < size.height; ++y) {
                const Tzo32f* const from = estimate.from(y + margin(), margin()).pixels;
                for (int x = 0; x < size.width; ++x)
                    dst.row(y)[std::ptrdiff_t{x} * state.channels + c] =
                        AboveThreshold{state.threshold}(from[x]);
            }
        }
    }

private:
    // Where the blurred estimate is within the threshold of 0, the ratio is 0 instead of a huge or
    // infinite quotient. A division by zero can occur, but select drops its result.
    struct GuardedRatio {
        Tzo32f threshold;
        auto operator()(auto image, auto blurred) const
        {
            return select(abs(blurred) > threshold, image / blurred, decltype(image)(0));
        }
    };
    // An estimate that has once become 0 stays 0 in later iterations, since it fails the first
    // comparison.
    struct Corrected {
        auto operator()(auto estimate, auto correction) const
        {
            constexpr Tzo32f least = 1.175494351e-15F;
            return select((abs(estimate) > least) & (abs(correction) > least), estimate * correction,
                          decltype(estimate)(0));
        }
    };

    // The ratio plane serves twice: it takes the blurred estimate first and is then overwritten by
    // the quotient. The size is that of the padded image.
    void iterate(TzoExtent size, int c) const
    {
        const auto filter = [&](Image<Tzo32f> from, Image<Tzo32f> to, const Tzo32f* weights, int anchor) {
            tzoiFilter_32f_C1R(from.pixels, static_cast<int>(from.step), to.pixels, static_cast<int>(to.step),
                               size, weights + c * taps(), {state.kernelSize, state.kernelSize},
                               {anchor, anchor});
        };
        // The anchors mirror each other as the taps do, tap j of one kernel being tap k - 1 - j of
        // the other. For k = 5 both are 2, for k = 4 they are 1 and 2; equal anchors would there
        // shift the correction by a pixel against the estimate.
        filter(estimate, ratio, kernel, state.kernelSize - 1 - margin());
        pointwise<C1>(ratio, size, GuardedRatio{state.threshold}, observed, ratio);
        filter(ratio, correction, flipped, margin());
        pointwise<C1>(estimate, size, Corrected{}, estimate, correction);
    }

    std::ptrdiff_t taps() const { return std::ptrdiff_t{state.kernelSize} * state.kernelSize; }
    // The zero padding above and left of a plane; that below and right of it is no larger.
    int margin() const { return state.kernelSize / 2; }
    // With maxSize.width = 64 and k = 5, a row has 2 zeros, 64 values and 3 zeros.
    std::ptrdiff_t rowLength() const { return std::ptrdiff_t{state.maxSize.width} + state.kernelSize; }
    std::ptrdiff_t planeLength() const
    {
        return rowLength() * (std::ptrdiff_t{state.maxSize.height} + state.kernelSize);
    }
    // The view starts at the first pixel behind the padding, so rows and columns down to -margin()
    // are valid. This needs state and arena, which are therefore declared before the planes.
    Image<Tzo32f> plane()
    {
        const Image<Tzo32f> all{arena.take<Tzo32f>(planeLength()),
                                rowLength() * std::ptrdiff_t{sizeof(Tzo32f)}};
        return all.from(margin(), margin());
    }

    const State state;
    Arena arena;
    State* const stored;
    Tzo32f *const kernel, *const flipped; // channel by channel
    Tzo32f* const taperWork;
    const Image<Tzo32f> observed, estimate, ratio, correction;
};

// Here maxSize includes the padding. As the kernel is no wider than that, a row has at most 2 *
// width floats, or 8 * width bytes, hence the limit on the width. Likewise a plane has at most 4 *
// 2^48 values, which 64-bit sizes can count.
TzoResultCode initialise(State** result, const Tzo32f* kernel, int kernelSize, TzoExtent maxSize,
                         Tzo32f threshold, int channels)
{
    const bool fits = 1 <= kernelSize && kernelSize <= std::min(maxSize.width, maxSize.height);
    if (auto status = firstError(checkPointers(kernel, result), fits ? StatusOk : StatusBadSize,
                                 threshold < 0 ? StatusBadArgument : StatusOk))
        return status;
    // The filter takes 32-bit steps.
    if (maxSize.width >= INT32_MAX / 8 || std::int64_t{maxSize.width} * maxSize.height > std::int64_t{1}
                                                                                             << 48)
        return StatusNoMemory;
    return createState<RichardsonLucy>(result, {channels, kernelSize, maxSize, threshold}, kernel);
}

TzoResultCode deconvolve(Image<const Tzo32f> src, Image<Tzo32f> dst, TzoExtent size, int iterations,
                         State* state, int channels)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, state), checkSize(size)))
        return status;
    // The block has kernel planes only for the channel count that it was made for.
    if (state->channels != channels) return StatusBadSpecId;
    // Undoes the padding: a maxSize of 64 and a kernel of 5 leave images up to 60 wide, which pad
    // to 60 + 4 = 64.
    const TzoExtent maxSize{state->maxSize.width - state->kernelSize + 1,
                            state->maxSize.height - state->kernelSize + 1};
    if (size.width > maxSize.width || size.height > maxSize.height) return StatusBadSize;
    if (auto status = firstError(checkSignedSteps(src, dst, size, channels),
                                 iterations < 1 ? StatusBadArgument : StatusOk))
        return status;
    // Lays the same views over the block again. The planes in it are scratch, so one state cannot
    // serve two calls at the same time.
    RichardsonLucy(*state, state).run(src, dst, size, iterations);
    return StatusOk;
}

} // namespace
} // namespace tzo::restore

using namespace tzo;
using namespace tzo::restore;

#define TZO_DECONV_LR_INIT(name, channels)                                                                   \
    TzoResultCode TZO_CALL name(TzoDeconvLRState_32f** state, const Tzo32f* kernel, int kernelSize,          \
                                TzoExtent maxRoiSize, Tzo32f threshold)                                      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return initialise(state, kernel, kernelSize, maxRoiSize, threshold, channels);                       \
    }
// The state is the beginning of its block, so this releases the kernels and planes with it.
#define TZO_DECONV_LR_FREE(name)                                                                             \
    TzoResultCode TZO_CALL name(TzoDeconvLRState_32f* state) { return releaseState(state); }
#define TZO_DECONV_LR(name, channels)                                                                        \
    TzoResultCode TZO_CALL name(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, \
                                int iterations, TzoDeconvLRState_32f* state)                                 \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return deconvolve({src, srcStep}, {dst, dstStep}, roiSize, iterations, state, channels);             \
    }
#include "restore/deconvlr.inc"

// tzoiDeconvLR: an estimate that is corrected until its blur is the image.
#include "tzoi/filter.h"
#include "tzoi/restore.h"

#include "frame/memory/arena.h"
#include "frame/pointwise.h"
#include "restore/deconvolution.h"

struct TzoDeconvLRState_32f {
    int channels, kernelSize;
    TzoExtent most; // of an image with what lies beside it
    Tzo32f threshold;
};

namespace tzo {
namespace {

using State = TzoDeconvLRState_32f;

// What lies behind a state. Without a block it only tells bytes().
class Estimate {
public:
    Estimate(const State& state, void* block = nullptr)
        : state(state),
          arena(block),
          place(arena.take<State>(1)),
          kernel(arena.take<Tzo32f>(state.channels * taps())),
          turned(arena.take<Tzo32f>(state.channels * taps())),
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
        for (int c = 0; c < state.channels; ++c)
            std::reverse_copy(kernel + c * taps(), kernel + (c + 1) * taps(), turned + c * taps());
        *place = state;
        return place;
    }

    void run(Image<const Tzo32f> src, Image<Tzo32f> dst, TzoExtent size, int iterations) const
    {
        for (int c = 0; c < state.channels; ++c) {
            const TaperedImage image(src.from(0, c), state.channels, size, kernel + c * taps(),
                                     state.kernelSize, state.threshold, taperWork);
            const TzoExtent all = image.extent();
            // Zeros around all of them
            for (const auto& plane : {estimate, ratio, correction})
                std::fill_n(plane.from(-before(), -before()).pixels, planeLength(), 0.0F);
            for (int y = 0; y < all.height; ++y) {
                image.row(y, observed.from(y).pixels);
                std::copy_n(observed.from(y).pixels, all.width, estimate.from(y).pixels);
            }
            for (int i = 0; i < iterations; ++i) correct(all, c);
            for (int y = 0; y < size.height; ++y) {
                const Tzo32f* const from = estimate.from(y + before(), before()).pixels;
                for (int x = 0; x < size.width; ++x)
                    dst.row(y)[std::ptrdiff_t{x} * state.channels + c] =
                        AboveThreshold{state.threshold}(from[x]);
            }
        }
    }

private:
    struct Ratio {
        Tzo32f threshold;
        auto operator()(auto image, auto blurred) const
        {
            return select(abs(blurred) > threshold, image / blurred, decltype(image)(0));
        }
    };
    struct Corrected {
        auto operator()(auto estimate, auto correction) const
        {
            constexpr Tzo32f least = 1.175494351e-15F;
            return select((abs(estimate) > least) & (abs(correction) > least), estimate * correction,
                          decltype(estimate)(0));
        }
    };

    void correct(TzoExtent size, int c) const
    {
        const auto filter = [&](Image<Tzo32f> from, Image<Tzo32f> to, const Tzo32f* weights, int anchor) {
            tzoiFilter_32f_C1R(from.pixels, static_cast<int>(from.step), to.pixels, static_cast<int>(to.step),
                               size, weights + c * taps(), {state.kernelSize, state.kernelSize},
                               {anchor, anchor});
        };
        filter(estimate, ratio, kernel, state.kernelSize - 1 - before());
        pointwise<C1>(ratio, size, Ratio{state.threshold}, observed, ratio);
        filter(ratio, correction, turned, before());
        pointwise<C1>(estimate, size, Corrected{}, estimate, correction);
    }

    std::ptrdiff_t taps() const { return std::ptrdiff_t{state.kernelSize} * state.kernelSize; }
    // Rows and columns of zeros before an image; not more follow it.
    int before() const { return state.kernelSize / 2; }
    std::ptrdiff_t rowLength() const { return std::ptrdiff_t{state.most.width} + state.kernelSize; }
    std::ptrdiff_t planeLength() const
    {
        return rowLength() * (std::ptrdiff_t{state.most.height} + state.kernelSize);
    }
    Image<Tzo32f> plane()
    {
        const Image<Tzo32f> all{arena.take<Tzo32f>(planeLength()),
                                rowLength() * std::ptrdiff_t{sizeof(Tzo32f)}};
        return all.from(before(), before());
    }

    const State state;
    Arena arena;
    State* const place;
    Tzo32f *const kernel, *const turned; // channel by channel
    Tzo32f* const taperWork;
    const Image<Tzo32f> observed, estimate, ratio, correction;
};

TzoResultCode initialise(State** result, const Tzo32f* kernel, int kernelSize, TzoExtent most,
                         Tzo32f threshold, int channels)
{
    const bool fits = 1 <= kernelSize && kernelSize <= std::min(most.width, most.height);
    if (auto status = firstError(checkPointers(kernel, result), fits ? StatusOk : StatusBadSize,
                                 threshold < 0 ? StatusBadArgument : StatusOk))
        return status;
    // The filter takes 32-bit steps.
    if (most.width >= INT32_MAX / 8 || std::int64_t{most.width} * most.height > std::int64_t{1} << 48)
        return StatusNoMemory;
    return createState<Estimate>(result, {channels, kernelSize, most, threshold}, kernel);
}

TzoResultCode run(Image<const Tzo32f> src, Image<Tzo32f> dst, TzoExtent size, int iterations, State* state,
                  int channels)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, state), checkSize(size)))
        return status;
    if (state->channels != channels) return StatusBadSpecId;
    const TzoExtent most{state->most.width - state->kernelSize + 1,
                         state->most.height - state->kernelSize + 1};
    if (size.width > most.width || size.height > most.height) return StatusBadSize;
    if (auto status =
            firstError(checkSteps(src, dst, size, channels), iterations < 1 ? StatusBadArgument : StatusOk))
        return status;
    Estimate(*state, state).run(src, dst, size, iterations);
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_DECONV_LR_INIT(name, channels)                                                                   \
    TzoResultCode TZO_CALL name(TzoDeconvLRState_32f** state, const Tzo32f* kernel, int kernelSize,          \
                                TzoExtent maxRoiSize, Tzo32f threshold)                                      \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::initialise(state, kernel, kernelSize, maxRoiSize, threshold, channels);                  \
    }
#define TZO_DECONV_LR_FREE(name)                                                                             \
    TzoResultCode TZO_CALL name(TzoDeconvLRState_32f* state) { return tzo::releaseState(state); }
#define TZO_DECONV_LR(name, channels)                                                                        \
    TzoResultCode TZO_CALL name(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, \
                                int iterations, TzoDeconvLRState_32f* state)                                 \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::run({src, srcStep}, {dst, dstStep}, roiSize, iterations, state, channels);               \
    }
#include "restore/deconvlr.inc"

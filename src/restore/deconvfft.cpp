// tzoiDeconvFFT: the thresholded inverse filter. The spectrum of the image is divided by that of the kernel.
#include "tzoi/restore.h"

#include "restore/deconvolution.h"
#include "transform/fft/realfft2d.h"

// Deconvolves images by multiplying their spectrum with a thresholded inverse of the kernel's
// spectrum. Initialisation transforms and inverts the kernel once for each channel and keeps the
// result in a memory block that starts with this state. A filter call lays the same InverseFilter
// over that block, then transforms, multiplies and transforms back one channel after the other.
// The block also holds the scratch memory, so two calls must not use one state at the same time.
struct TzoDeconvFFTState_32f {
    // The transform is a square with sides of 2^order, whatever the shape of the image.
    int channels, kernelSize, order;
    // One value serves the kernel's taps, the parts of its spectrum, the tapering and the output
    // pixels.
    Tzo32f threshold;
};

namespace tzo::restore {
namespace {

using transform::Complex;
using transform::multiply;
using transform::RealFft2D;

using State = TzoDeconvFFTState_32f;

// The memory of a state, and the work on it. Without a block it only measures bytes().
class InverseFilter {
public:
    // Members are initialised in the order of their declaration, and each take() depends on those
    // before it. The same state therefore gives the same layout when measuring, building and
    // running. With a null block the pointers are not usable, so nothing may be written through
    // them here.
    InverseFilter(const State& state, void* block = nullptr)
        : state(state),
          arena(block),
          stored(arena.take<State>(1)),
          fft({1 << state.order, 1 << state.order}, arena),
          kernel(arena.take<Tzo32f>(Bytes(state.channels) * taps())),
          filters(arena.take<Complex<Tzo32f>>(state.channels * fft.spectrumLength())),
          spectrum(arena.take<Complex<Tzo32f>>(fft.spectrumLength())),
          work(arena.take<std::byte>(fft.workBytes())),
          taperWork(arena.take<Tzo32f>(2 * state.kernelSize))
    {
    }
    std::ptrdiff_t bytes() const { return arena.bytes(); }

    // Fills the block that run() later relies on: the transform's own data, the planar kernel, the
    // filters and, last, the state.
    State* build(const Tzo32f* weights) const
    {
        fft.fill(nullptr);
        // The planar copy keeps its original values, since run() needs them for tapering. The
        // threshold is applied only to the rows that go into the transform.
        separateChannels(weights, taps(), state.channels, kernel);
        for (int c = 0; c < state.channels; ++c) {
            fft.forward(
                {0, state.kernelSize},
                [&](int y, Tzo32f* row) {
                    const Tzo32f* const from = kernel + c * taps() + std::ptrdiff_t{y} * state.kernelSize;
                    // The kernel sits in the top left corner of the square, and the rest of each
                    // row must be cleared. With 5 taps and order 3, these are values 5 to 7.
                    std::fill(row + state.kernelSize, row + (1 << state.order), 0.0F);
                    std::transform(from, from + state.kernelSize, row, AboveThreshold{state.threshold});
                },
                filterOf(c), work);
            for (std::int64_t i = 0; i < fft.spectrumLength(); ++i) invert(filterOf(c)[i]);
        }
        *stored = state;
        return stored;
    }

    // The spectrum and both work areas are reused for each channel, so the channels cannot run in
    // parallel on one block.
    void run(Image<const Tzo32f> src, Image<Tzo32f> dst, TzoExtent size) const
    {
        for (int c = 0; c < state.channels; ++c) {
            const TaperedImage image(src.from(0, c), state.channels, size, kernel + c * taps(),
                                     state.kernelSize, state.threshold, taperWork);
            const auto [width, height] = image.extent();
            fft.forward(
                {0, height},
                [&, width = width](int y, Tzo32f* row) {
                    image.row(y, row);
                    std::fill(row + width, row + (1 << state.order), 0.0F);
                },
                spectrum, work);
            // The product replaces the image's spectrum, which the inverse transform then reads.
            // The filters stay intact for the next call.
            multiply<Tzo32f>(spectrum, filterOf(c), fft.spectrumLength());
            // Only the rows and columns of the destination are kept; the rest of the square is
            // dropped. This channel's source rows were consumed by the forward transform, before
            // the first result is written.
            fft.inverse(
                spectrum, {0, size.height},
                [&](int y, const Tzo32f* row) {
                    auto* const to = dst.row(y) + c;
                    for (int x = 0; x < size.width; ++x)
                        to[std::ptrdiff_t{x} * state.channels] = AboveThreshold{state.threshold}(row[x]);
                },
                work);
        }
    }

private:
    // Widened before multiplying, because a kernel size of 65536 would overflow an int.
    std::ptrdiff_t taps() const { return std::ptrdiff_t{state.kernelSize} * state.kernelSize; }
    Complex<Tzo32f>* filterOf(int c) const { return filters + c * fft.spectrumLength(); }

    // x becomes 1 / x. Real and imaginary parts below the threshold count as 0; where neither is above it,
    // the filter is 1 and passes the frequency unchanged.
    void invert(Complex<Tzo32f>& x) const
    {
        const Tzo32f threshold = state.threshold;
        for (std::size_t i = 0; i < sizeof(x.re) / sizeof(Tzo32f); ++i) {
            // With a threshold of 0.5, 3 + 4i becomes 0.12 - 0.16i, while 2 + 0.1i loses its
            // imaginary part and becomes 0.5.
            const Tzo32f re = threshold > std::abs(x.re[i]) ? 0 : x.re[i];
            const Tzo32f im = threshold > std::abs(x.im[i]) ? 0 : x.im[i];
            // The comparison is strict: a part equal to the threshold is kept above, but does not
            // make the value large by itself. So with a threshold of 0, a value of 0 gives the
            // filter 1 instead of a division by zero.
            const bool isLarge = std::abs(re) > threshold || std::abs(im) > threshold;
            const Tzo32f square = re * re + im * im;
            x.re[i] = isLarge ? re / square : 1;
            x.im[i] = isLarge ? -im / square : 0;
        }
    }

    // A copy, because while building the state in the block is not written until the end.
    const State state;
    Arena arena;
    State* const stored;
    const RealFft2D<Tzo32f> fft;
    Tzo32f* const kernel; // channel by channel
    // The filters hold one spectrum for each channel and outlast the call; the other is scratch
    // for a single channel.
    Complex<Tzo32f>*const filters, *const spectrum;
    void* const work;
    Tzo32f* const taperWork;
};

TzoResultCode initialise(State** result, const Tzo32f* kernel, int kernelSize, int order, Tzo32f threshold,
                         int channels)
{
    constexpr int largestOrder = 28;
    // The shift is evaluated only for orders from 0 to 30, where it fits an int. Larger orders
    // pass this test if the kernel size is positive, so that order 40 is reported as too large and
    // not as a bad size.
    const bool fits = 1 <= kernelSize && order >= 0 && (order > 30 || kernelSize <= 1 << order);
    if (auto status = firstError(checkPointers(kernel, result), fits ? StatusOk : StatusBadSize,
                                 threshold < 0 ? StatusBadArgument : StatusOk,
                                 order > largestOrder ? StatusOrderTooLarge : StatusOk))
        return status;
    return createState<InverseFilter>(result, {channels, kernelSize, order, threshold}, kernel);
}

TzoResultCode deconvolve(Image<const Tzo32f> src, Image<Tzo32f> dst, TzoExtent size, State* state,
                         int channels)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, state), checkSize(size)))
        return status;
    if (state->channels != channels) return StatusBadSpecId;
    const std::int64_t length = std::max(size.width, size.height);
    // The longer side decides, as the square has one order for both. A kernel size of 5 with order
    // 3 admits a side of 4, since 4 + 4 = 8, but not 5. The 64-bit length keeps the sum from
    // overflowing.
    if (length + state->kernelSize - 1 > 1 << state->order) return StatusBadSize;
    if (auto status = checkSignedSteps(src, dst, size, channels)) return status;
    // The state is the start of its own block, so its address serves as the block too.
    InverseFilter(*state, state).run(src, dst, size);
    return StatusOk;
}

} // namespace
} // namespace tzo::restore

using namespace tzo;
using namespace tzo::restore;

#define TZO_DECONV_FFT_INIT(name, channels)                                                                  \
    TzoResultCode TZO_CALL name(TzoDeconvFFTState_32f** state, const Tzo32f* kernel, int kernelSize,         \
                                int order, Tzo32f threshold)                                                 \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return initialise(state, kernel, kernelSize, order, threshold, channels);                            \
    }
#define TZO_DECONV_FFT_FREE(name)                                                                            \
    TzoResultCode TZO_CALL name(TzoDeconvFFTState_32f* state) { return releaseState(state); }
// The channel count is fixed by the name and must equal that of the initialisation, or
// deconvolve() refuses the state.
#define TZO_DECONV_FFT(name, channels)                                                                       \
    TzoResultCode TZO_CALL name(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, \
                                TzoDeconvFFTState_32f* state)                                                \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return deconvolve({src, srcStep}, {dst, dstStep}, roiSize, state, channels);                         \
    }
#include "restore/deconvfft.inc"

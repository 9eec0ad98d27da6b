/*
 * Tests two restoring filters, one that divides spectra and one that corrects an estimate round by
 * round, against slow references in double precision. Both references first widen the image with
 * tapered edges through extended(); then divideSpectra() or correctEstimates() undoes the blur.
 * check() makes images and kernels, runs a library routine and compares the result channel by
 * channel with the reference it was given. The macros bring the library routines to the one
 * signature that check() takes. Further tests pin worked values, a threshold of 0 and the order in
 * which wrong arguments are reported.
 */
#include "tzoi/restore.h"

#include "support/canvas.h"
#include "support/core.h"

#include <cmath>
#include <complex>
#include <functional>
#include <gtest/gtest.h>
#include <numeric>

namespace {

using tzo::test::Canvas, tzo::test::digested, tzo::test::Placement;

using Plane = std::vector<std::vector<double>>;

Plane planeOf(int width, int height) { return Plane(height, std::vector<double>(width)); }

// The image with its tapered edges. A position outside sees some of the weights that the edge pixel sees.
Plane extended(const Plane& image, const Plane& kernel, double threshold)
{
    // The image starts at `before` in the wider plane: a kernel of 4 puts 2 positions before it
    // and 1 after, a kernel of 3 puts 1 on each side.
    const int k = int(kernel.size()), before = k / 2, after = k - 1 - before;
    const int width = int(image[0].size()), height = int(image.size());
    // Whether weight t reaches position i of a line, and whether it does from the edge.
    struct Tap {
        // `part` selects the weights for the numerator of the taper, `whole` those for its
        // denominator.
        bool isInside, part, whole;
    };
    const auto tapAt = [=](int i, int length, int t) -> Tap {
        // With k = 3, the position before the image has weight 2 in `part` and weights 1 and 2 in
        // `whole`. Under 0.25, 0.5, 0.25 it gets 0.25 / 0.75, a third of the edge pixel.
        if (i < before) return {false, t >= k - 1 - i, t >= after};
        // Farther out, fewer weights are left: with k = 5 the first position after the image keeps
        // weights 0 and 1, the second only weight 0.
        if (i >= before + length) return {false, t < after - (i - before - length), t <= after};
        // This matters where the other axis is outside: near a corner, the weights that fall
        // beyond the first or last pixel of this axis drop out.
        const bool reaches = before - (i - before) <= t && t < length + after - (i - before);
        return {true, reaches, reaches};
    };
    Plane all = planeOf(width + k - 1, height + k - 1);
    for (int v = 0; v < height + k - 1; ++v)
        for (int u = 0; u < width + k - 1; ++u) {
            const double pixel =
                image[std::clamp(v - before, 0, height - 1)][std::clamp(u - before, 0, width - 1)];
            double part = 0, whole = 0;
            bool isInside = true;
            for (int i = 0; i < k; ++i)
                for (int j = 0; j < k; ++j) {
                    const Tap vertical = tapAt(v, height, i), horizontal = tapAt(u, width, j);
                    // Comes out the same for each weight, since tapAt() decides it from the
                    // position alone.
                    isInside = vertical.isInside && horizontal.isInside;
                    if (vertical.whole && horizontal.whole) whole += kernel[i][j];
                    // Above and below, the kernel lies mirrored.
                    if (vertical.part && horizontal.part)
                        part += kernel[i][horizontal.isInside ? k - 1 - j : j];
                }
            // A sum of weights below the threshold is replaced by 1, which keeps the taper from
            // dividing by almost nothing. Pixels of the image itself stay as they are.
            all[v][u] = isInside ? pixel : pixel * part / (threshold > std::abs(whole) ? 1 : whole);
        }
    return all;
}

using Spectrum = std::vector<std::complex<double>>;
// Sums the discrete Fourier transform directly, with n^4 products. A sign of -1 goes forward and 1
// goes back, both unscaled: a round trip multiplies by n * n, which the caller must divide out.
Spectrum transform(const Spectrum& from, int n, double sign)
{
    Spectrum roots(n), to(n * n);
    // The roots repeat after n steps, so n of them serve all exponents once these are taken modulo
    // n.
    for (int i = 0; i < n; ++i) roots[i] = std::polar(1.0, sign * 2 * M_PI * i / n);
    for (int v = 0; v < n; ++v)
        for (int u = 0; u < n; ++u)
            for (int y = 0; y < n; ++y)
                for (int x = 0; x < n; ++x) to[v * n + u] += from[y * n + x] * roots[(u * x + v * y) % n];
    return to;
}
// Lays the plane at the origin of an n by n square of zeros. It must fit both ways, or the index
// would run into the next row or past the end.
Spectrum padded(const Plane& plane, int n)
{
    Spectrum all(n * n);
    for (std::size_t y = 0; y < plane.size(); ++y)
        for (std::size_t x = 0; x < plane[y].size(); ++x) all[y * n + x] = plane[y][x];
    return all;
}

// Divides the spectrum of the widened image by that of the kernel. Widening moves the image k / 2
// inwards, and a kernel laid at the origin with its main weight at k / 2 shifts by the same
// amount. The two cancel, so the result is read from the origin without an offset.
Plane divideSpectra(const Plane& image, const Plane& kernel, double threshold)
{
    // Enough for the sizes in check(): the widened height is 17 - k + k - 1 = 16 for each kernel,
    // and the greatest width is 11 + 4 = 15.
    constexpr int n = 16;
    Spectrum spectrum = transform(padded(extended(image, kernel, threshold), n), n, -1);
    Plane clear = kernel;
    // Only the divisor loses its small weights; the taper has used the full kernel. With a
    // threshold of 0.0625, a weight of 0.06 goes and 0.07 stays.
    for (auto& row : clear)
        for (double& weight : row) weight = std::abs(weight) > threshold ? weight : 0;
    const Spectrum blur = transform(padded(clear, n), n, -1);
    for (int i = 0; i < n * n; ++i) {
        // Real and imaginary parts are cut separately: 0.5 + 0.01i becomes 0.5. Where both vanish,
        // the frequency keeps its undivided value.
        const auto part = [=](double x) { return std::abs(x) < threshold ? 0 : x; };
        const std::complex<double> divisor(part(blur[i].real()), part(blur[i].imag()));
        if (divisor != 0.0) spectrum[i] /= divisor;
    }
    spectrum = transform(spectrum, n, 1);
    Plane result = image;
    for (std::size_t y = 0; y < image.size(); ++y)
        for (std::size_t x = 0; x < image[y].size(); ++x) result[y][x] = spectrum[y * n + x].real() / (n * n);
    return result;
}

// Starts from the widened image and multiplies it in each round by a correction: the estimate is
// blurred, the observed image is divided by that, and the quotients are spread back over the same
// weights. Pixels and weights must be positive, as check() makes them, so that no quotient divides
// by 0.
Plane correctEstimates(const Plane& image, const Plane& kernel, double threshold, int iterations)
{
    const Plane observed = extended(image, kernel, threshold);
    const int k = int(kernel.size()), after = (k - 1) / 2, width = int(observed[0].size()),
              height = int(observed.size());
    // The blur, or with `back` the way back: what each pixel got from where the blur took it.
    const auto spread = [&](const Plane& from, bool back) {
        Plane to = planeOf(width, height);
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x)
                for (int i = 0; i < k; ++i)
                    for (int j = 0; j < k; ++j) {
                        // The two directions mirror each other: for k = 4, where `after` is 1, the
                        // blur reads rows y + 1 down to y - 2, and the way back reads rows y - 1
                        // up to y + 2.
                        const int v = back ? y - after + i : y + after - i,
                                  u = back ? x - after + j : x + after - j;
                        // Positions beyond the widened plane count as 0, and the sum is not scaled
                        // up to make good for them.
                        if (0 <= v && v < height && 0 <= u && u < width)
                            to[y][x] += kernel[i][j] * from[v][u];
                    }
        return to;
    };
    Plane estimate = observed;
    for (int i = 0; i < iterations; ++i) {
        // Holds the blurred estimate first; the quotients then replace it in place.
        Plane ratio = spread(estimate, false);
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) ratio[y][x] = observed[y][x] / ratio[y][x];
        // Needs the finished quotients of the whole plane, since each correction also reads those
        // of its neighbours.
        const Plane correction = spread(ratio, true);
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) estimate[y][x] *= correction[y][x];
    }
    Plane result = image;
    // The offset from extended() is still there and has to be taken off, unlike in
    // divideSpectra().
    for (std::size_t y = 0; y < image.size(); ++y)
        for (std::size_t x = 0; x < image[y].size(); ++x) result[y][x] = estimate[y + k / 2][x + k / 2];
    return result;
}

// Random images and kernels without symmetry.
void check(
    int channels, std::function<Plane(const Plane& image, const Plane& kernel, double threshold)> define,
    std::function<TzoResultCode(const Tzo32f* kernel, int kernelSize, Tzo32f threshold, const Tzo32f* src,
                                int srcStep, Tzo32f* dst, int dstStep, TzoExtent size)>
        deconvolve)
{
    // A kernel of 1 needs no border, and one of 4 has borders of unequal width.
    for (const int k : {1, 3, 4, 5})
        for (const Placement placement : {Placement{}, Placement{32, 8, true}}) {
            const TzoExtent size{11, 17 - k};
            const Tzo32f threshold = 0.0625F;
            std::mt19937 random(k);
            Canvas<Tzo32f> src(size, channels, placement), dst(size, channels, {4, 4});
            // Values from 100 to 1099 keep the divisions in correctEstimates() away from 0.
            src.fill([&](int, int, int) { return static_cast<Tzo32f>(random() % 1000 + 100); });
            std::vector<Tzo32f> kernel(k * k * channels);
            for (auto& weight : kernel) weight = static_cast<Tzo32f>(random() % 100 + 1) / 100;
            // The other k * k - 1 weights are at most 1 each, so the middle one outweighs their
            // sum by more than 1. The larger part of each spectrum value therefore stays above the
            // threshold, and no divisor becomes 0.
            for (int c = 0; c < channels; ++c)
                kernel[(k / 2 * k + k / 2) * channels + c] +=
                    static_cast<Tzo32f>(k * k); // no spectrum near 0

            ASSERT_EQ(StatusOk, deconvolve(kernel.data(), k, threshold, src.data(), src.step(), dst.data(),
                                           dst.step(), size));
            ASSERT_TRUE(dst.intact());
            for (int c = 0; c < channels; ++c) {
                // Pixels and weights both interleave their channels, while a reference sees one
                // channel at a time.
                Plane image = planeOf(size.width, size.height), weights = planeOf(k, k);
                src.each([&](int x, int y, int) { image[y][x] = src.get(x, y, c); });
                for (int i = 0; i < k * k; ++i) weights[i / k][i % k] = kernel[i * channels + c];
                const Plane expected = define(image, weights, threshold);
                src.each([&](int x, int y, int) {
                    // The references leave small results as they are, so the cut to 0 that is
                    // expected of the library is made here.
                    const double value = std::abs(expected[y][x]) > threshold ? expected[y][x] : 0;
                    ASSERT_NEAR(value, dst.get(x, y, c), 0.01) << x << ", " << y << ", kernel " << k;
                });
            }
        }
}

} // namespace

// Expands to nothing, as the state is set up inside TZO_DECONV_FFT.
#define TZO_DECONV_FFT_INIT(name, channels)
// Covers only the null state; real ones are freed by the macro below.
#define TZO_DECONV_FFT_FREE(name) EXPECT_EQ(StatusNullPointer, name(nullptr));
// Joins `channels` into the names of the functions that set up and free the state. Order 4 means a
// side of 2^4 = 16, as in divideSpectra(). The result of the second call is compared, so anything
// that the first leaves in the state would show.
#define TZO_DECONV_FFT(name, channels)                                                                       \
    check(channels, divideSpectra,                                                                           \
          [](const Tzo32f* kernel, int kernelSize, Tzo32f threshold, const Tzo32f* src, int srcStep,         \
             Tzo32f* dst, int dstStep, TzoExtent size) {                                                     \
              TzoDeconvFFTState_32f* state = nullptr;                                                        \
              tzoiDeconvFFTInitAlloc_32f_C##channels##R(&state, kernel, kernelSize, 4, threshold);           \
              name(src, srcStep, dst, dstStep, size, state); /* the state serves again */                    \
              const auto status = name(src, srcStep, dst, dstStep, size, state);                             \
              EXPECT_EQ(StatusOk, tzoiDeconvFFTFree_32f_C##channels##R(state));                              \
              return status;                                                                                 \
          });
// The included lines become statements of this body, so the macros have to be defined above it.
TEST(DeconvFFT, DividesSpectra)
{
#include "restore/deconvfft.inc"
}

#define TZO_DECONV_LR_INIT(name, channels)
#define TZO_DECONV_LR_FREE(name) EXPECT_EQ(StatusNullPointer, name(nullptr));
// The 3 rounds stand both in the reference and in the call and must agree. The room of 16 by 16
// has to hold the widened image.
#define TZO_DECONV_LR(name, channels)                                                                        \
    check(                                                                                                   \
        channels,                                                                                            \
        [](const Plane& image, const Plane& kernel, double threshold) {                                      \
            return correctEstimates(image, kernel, threshold, 3);                                            \
        },                                                                                                   \
        [](const Tzo32f* kernel, int kernelSize, Tzo32f threshold, const Tzo32f* src, int srcStep,           \
           Tzo32f* dst, int dstStep, TzoExtent size) {                                                       \
            TzoDeconvLRState_32f* state = nullptr;                                                           \
            tzoiDeconvLRInitAlloc_32f_C##channels##R(&state, kernel, kernelSize, {16, 16}, threshold);       \
            const auto status = name(src, srcStep, dst, dstStep, size, 3, state);                            \
            EXPECT_EQ(StatusOk, tzoiDeconvLRFree_32f_C##channels##R(state));                                 \
            return status;                                                                                   \
        });
TEST(DeconvLR, CorrectsEstimates)
{
#include "restore/deconvlr.inc"
}

// A grey area under a soft kernel; only its border gets lighter.
TEST(DeconvLR, Constant)
{
    // The kernel is 0.25, 0.5, 0.25 along each axis, so one axis explains the result. Relative to
    // 5, the widened line begins 1/3, 1, 1; blurred it is 5/12, 5/6, 1, and the quotients are 0.8,
    // 1.2, 1.
    const Tzo32f kernel[] = {0.0625F, 0.125F, 0.0625F, 0.125F, 0.25F, 0.125F, 0.0625F, 0.125F, 0.0625F};
    Canvas<Tzo32f> image({6, 6}, 1);
    image.fill([](int, int, int) { return 5.0F; });
    TzoDeconvLRState_32f* state = nullptr;
    ASSERT_EQ(StatusOk, tzoiDeconvLRInitAlloc_32f_C1R(&state, kernel, 3, {8, 8}, 0));
    // Source and destination are the same image, so this also needs the routine to work in place.
    ASSERT_EQ(StatusOk,
              tzoiDeconvLR_32f_C1R(image.data(), image.step(), image.data(), image.step(), {6, 6}, 1, state));
    tzoiDeconvLRFree_32f_C1R(state);
    image.each([&](int x, int y, int) {
        // Spreading the quotients back gives 0.25 * 0.8 + 0.5 * 1.2 + 0.25 = 1.05 for the first
        // pixel, 0.25 * 1.2 + 0.5 + 0.25 = 1.05 for the second and 1 further in. That makes 5.25
        // along the sides and 5 * 1.05 * 1.05 = 5.5125 where both axes act.
        const bool isOuterColumn = x < 2 || x > 3, isOuterRow = y < 2 || y > 3;
        EXPECT_NEAR(isOuterColumn && isOuterRow   ? 5.5125
                    : isOuterColumn || isOuterRow ? 5.25
                                                  : 5,
                    image.get(x, y), 1e-5);
    });
}

// Beside the image, the weights of a kernel with an empty side add up to 0.
TEST(Deconv, ThresholdZeroIsLikeATinyOne)
{
    const auto results = [](Tzo32f threshold) {
        // Only the top row has weights. For the line above the image, extended() would sum rows 1
        // and 2 for its divisor, which gives 0.
        const Tzo32f kernel[9] = {0.6F, 0.3F, 0.1F};
        // The first 16 results come from the spectral routine, the other 16 from the iterative
        // one.
        std::vector<Tzo32f> src(16), dst(32);
        std::iota(src.begin(), src.end(), 1.0F);
        TzoDeconvFFTState_32f* inverse = nullptr;
        TzoDeconvLRState_32f* estimate = nullptr;
        EXPECT_EQ(StatusOk, tzoiDeconvFFTInitAlloc_32f_C1R(&inverse, kernel, 3, 3, threshold));
        EXPECT_EQ(StatusOk, tzoiDeconvLRInitAlloc_32f_C1R(&estimate, kernel, 3, {6, 6}, threshold));
        EXPECT_EQ(StatusOk, tzoiDeconvFFT_32f_C1R(src.data(), 16, &dst[0], 16, {4, 4}, inverse));
        EXPECT_EQ(StatusOk, tzoiDeconvLR_32f_C1R(src.data(), 16, &dst[16], 16, {4, 4}, 2, estimate));
        tzoiDeconvFFTFree_32f_C1R(inverse);
        tzoiDeconvLRFree_32f_C1R(estimate);
        return dst;
    };
    // The comparison is exact, and a NaN from 0 / 0 would fail it too, since NaN does not equal
    // itself.
    EXPECT_EQ(results(1e-30F), results(0));
    EXPECT_NEAR(11.39, digested(results(0)[15]), 0.005);
}

TEST(DeconvFFT, Errors)
{
    const Tzo32f kernel[] = {1, 0, 0, 0};
    TzoDeconvFFTState_32f *state = nullptr, *colour = nullptr;
    // Several arguments are wrong at once, which also fixes the order of the checks: pointers,
    // sizes, threshold, and last an order that is too large.
    EXPECT_EQ(StatusNullPointer, tzoiDeconvFFTInitAlloc_32f_C1R(&state, nullptr, 0, 1, -1));
    EXPECT_EQ(StatusNullPointer, tzoiDeconvFFTInitAlloc_32f_C1R(nullptr, kernel, 0, 1, -1));
    EXPECT_EQ(StatusBadSize, tzoiDeconvFFTInitAlloc_32f_C1R(&state, kernel, 0, 1, -1));
    // Order 1 gives a side of 2, too small for a kernel of 3.
    EXPECT_EQ(StatusBadSize, tzoiDeconvFFTInitAlloc_32f_C1R(&state, kernel, 3, 1, -1));
    EXPECT_EQ(StatusBadSize, tzoiDeconvFFTInitAlloc_32f_C1R(&state, kernel, 1, -1, 0));
    EXPECT_EQ(StatusBadSize, tzoiDeconvFFTInitAlloc_32f_C1R(&state, kernel, (1 << 29) + 1, 29, 0));
    EXPECT_EQ(StatusBadArgument, tzoiDeconvFFTInitAlloc_32f_C1R(&state, kernel, 1, 40, -1));
    EXPECT_EQ(StatusOrderTooLarge, tzoiDeconvFFTInitAlloc_32f_C1R(&state, kernel, 1, 29, 0));
    EXPECT_EQ(nullptr, state);

    tzo::test::checkOutOfMemory([&] {
        const auto status = tzoiDeconvFFTInitAlloc_32f_C1R(&state, kernel, 2, 2, 0);
        if (status == StatusOk) tzoiDeconvFFTFree_32f_C1R(state);
        return status;
    });
    ASSERT_EQ(StatusOk, tzoiDeconvFFTInitAlloc_32f_C1R(&state, kernel, 2, 2, 0));
    ASSERT_EQ(StatusOk, tzoiDeconvFFTInitAlloc_32f_C3R(&colour, kernel, 1, 2, 0));
    Tzo32f pixels[16] = {};
    // The parameter `state` hides the outer one, so that null and the state for three channels can
    // be passed.
    const auto run = [&](const Tzo32f* src, int srcStep, int dstStep, TzoExtent size,
                         TzoDeconvFFTState_32f* state) {
        return tzoiDeconvFFT_32f_C1R(src, srcStep, pixels, dstStep, size, state);
    };
    EXPECT_EQ(StatusNullPointer, run(nullptr, 0, 0, {0, 1}, state));
    EXPECT_EQ(StatusNullPointer, run(pixels, 0, 0, {0, 1}, nullptr));
    EXPECT_EQ(StatusBadSize, run(pixels, 0, 0, {0, 1}, state));
    // A kernel of 2 widens 4 pixels to 5, more than the side of 2^2 = 4. The successful call below
    // fills that side exactly with 3 + 1.
    EXPECT_EQ(StatusBadSize, run(pixels, 0, 0, {4, 1}, state));
    // Three floats take 12 bytes, so the destination step of 8 is too short.
    EXPECT_EQ(StatusBadStep, run(pixels, 12, 8, {3, 1}, state));
    EXPECT_EQ(StatusStepNotMultiple, run(pixels, 14, 12, {3, 1}, state));
    EXPECT_EQ(StatusBadSpecId, run(pixels, 12, 12, {3, 1}, colour));
    EXPECT_EQ(StatusOk, run(pixels, 12, 12, {3, 3}, state));
    tzoiDeconvFFTFree_32f_C1R(state);
    tzoiDeconvFFTFree_32f_C3R(colour);
}

TEST(DeconvLR, Errors)
{
    const Tzo32f kernel[] = {1, 0, 0, 0};
    TzoDeconvLRState_32f* state = nullptr;
    EXPECT_EQ(StatusNullPointer, tzoiDeconvLRInitAlloc_32f_C1R(&state, nullptr, 0, {1, 1}, -1));
    EXPECT_EQ(StatusBadSize, tzoiDeconvLRInitAlloc_32f_C1R(&state, kernel, 0, {1, 1}, -1));
    // One row cannot hold a kernel of 2. Two can, so the next call gets as far as the negative
    // threshold.
    EXPECT_EQ(StatusBadSize, tzoiDeconvLRInitAlloc_32f_C1R(&state, kernel, 2, {2, 1}, -1));
    EXPECT_EQ(StatusBadArgument, tzoiDeconvLRInitAlloc_32f_C1R(&state, kernel, 2, {2, 2}, -1));
    EXPECT_EQ(StatusNoMemory, tzoiDeconvLRInitAlloc_32f_C1R(&state, kernel, 2, {INT32_MAX, INT32_MAX}, 0));
    // 2^29 floats alone take 2^31 bytes, one more than INT32_MAX.
    EXPECT_EQ(StatusNoMemory, tzoiDeconvLRInitAlloc_32f_C1R(&state, kernel, 1, {1 << 29, 1}, 0));
    EXPECT_EQ(nullptr, state);

    ASSERT_EQ(StatusOk, tzoiDeconvLRInitAlloc_32f_C1R(&state, kernel, 2, {4, 3}, 0));
    Tzo32f pixels[16] = {};
    const auto run = [&](int srcStep, TzoExtent size, int iterations) {
        return tzoiDeconvLR_32f_C1R(pixels, srcStep, pixels, 12, size, iterations, state);
    };
    // The room of 4 by 3 includes the border: 4 + 1 columns or 3 + 1 rows are too many, while 3 by
    // 2 pixels fit exactly. The 0 rounds are wrong as well, but are reported only after size and
    // step.
    EXPECT_EQ(StatusBadSize, run(0, {4, 1}, 0));
    EXPECT_EQ(StatusBadSize, run(0, {1, 3}, 0));
    EXPECT_EQ(StatusBadStep, run(8, {3, 2}, 0));
    EXPECT_EQ(StatusStepNotMultiple, run(14, {3, 2}, 0));
    EXPECT_EQ(StatusBadArgument, run(12, {3, 2}, 0));
    EXPECT_EQ(StatusOk, run(12, {3, 2}, 1));
    tzoiDeconvLRFree_32f_C1R(state);
}

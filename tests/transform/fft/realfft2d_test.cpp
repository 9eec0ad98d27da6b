// The library does not export its engines, so this test has one of its own.
#include "transform/fft/fft1d.cpp"
#include "transform/fft/realfft2d.cpp"

#include "support/canvas.h"

#include <gtest/gtest.h>

using namespace tzo;
using namespace tzo::transform;

namespace {

// The sum over all (i, j) of image(y -+ i, x -+ j) * kernel(i, j), computed both ways.
template <class T> void check(TzoExtent image, TzoExtent kernel, bool correlate, double tolerance)
{
    SCOPED_TRACE(testing::Message() << image.width << " x " << image.height << ", kernel " << kernel.width
                                    << " x " << kernel.height);
    // A full convolution is image + kernel - 1 long on each side: a 5 x 4 image and a 5 x 7 kernel
    // need at least 9 x 10. fastSize may return more.
    const TzoExtent size =
        RealFft2D<T>::fastSize({image.width + kernel.width - 1, image.height + kernel.height - 1});
    const Tables<RealFft2D<T>> fft(size);
    const Scratch<Complex<T>> a(fft->spectrumLength()), b(fft->spectrumLength());
    const Scratch<std::byte> work(fft->workBytes());

    // The image lies in the middle of zeros, the kernel in the corner.
    const int top = size.height - image.height;
    test::RandomValues<Tzo32f> random(1);
    // `weights` starts as a copy of the zeros, before any pixel is set.
    std::vector<double> pixels(std::size_t{1} * size.width * size.height), weights(pixels);
    for (int y = top; y < size.height; ++y)
        for (int x = 0; x < image.width; ++x) pixels[y * size.width + x] = random();
    for (int y = 0; y < kernel.height; ++y)
        for (int x = 0; x < kernel.width; ++x) weights[y * size.width + x] = random();
    // Makes the callback through which the engine fetches its input, row by row and converted to
    // T.
    const auto rowsOf = [&](const std::vector<double>& values) {
        return [&](int y, T* row) { std::copy_n(values.data() + y * size.width, size.width, row); };
    };

    // Each range covers the rows that can hold nonzero values: the last image.height rows here,
    // the first kernel.height rows for the kernel.
    fft->forward({top, size.height}, rowsOf(pixels), a.data(), work.data());
    fft->forward({0, kernel.height}, rowsOf(weights), b.data(), work.data());
    (correlate ? multiplyConjugate<T> : multiply<T>)(a.data(), b.data(), fft->spectrumLength());
    double error = 0, all = 0;
    // Starts a third of the way down to test a partial inverse: with height 10, rows 3 to 9 have
    // to arrive in order and without gaps, leaving `next` at 10.
    int next = size.height / 3;
    fft->inverse(
        a.data(), {next, size.height},
        [&](int y, const T* row) {
            ASSERT_EQ(next++, y);
            for (int x = 0; x < size.width; ++x) {
                double sum = 0;
                for (int i = 0; i < kernel.height; ++i)
                    for (int j = 0; j < kernel.width; ++j) {
                        // Indices wrap around as in a cyclic transform. Adding the height before
                        // subtracting i keeps them from going negative: y = 0, i = 1 and height 10
                        // give row 9.
                        const int v = (y + (correlate ? i : size.height - i)) % size.height;
                        const int u = (x + (correlate ? j : size.width - j)) % size.width;
                        sum += pixels[v * size.width + u] * weights[i * size.width + j];
                    }
                // The row is compared with the plain sum, so any scaling must already have been
                // done by the engine.
                error += std::pow(row[x] - sum, 2);
                all += sum * sum;
            }
        },
        work.data());
    EXPECT_EQ(size.height, next);
    EXPECT_LT(std::sqrt(error / all), tolerance);
}

} // namespace

TEST(RealFft2D, Convolves)
{
    constexpr TzoExtent images[] = {{1, 1}, {2, 1}, {1, 3}, {5, 4}, {17, 30}, {60, 40}};
    for (const TzoExtent image : images)
        for (const TzoExtent kernel : {TzoExtent{1, 1}, {3, 2}, {5, 7}})
            for (const bool correlate : {false, true}) {
                // Both precisions run the same cases; the bounds are relative to the norm of the
                // expected rows.
                check<Tzo32f>(image, kernel, correlate, 1e-6);
                check<Tzo64f>(image, kernel, correlate, 1e-14);
            }
}

TEST(RealFft2D, FindsFastSizes)
{
    for (int least = 1; least < 2000; ++least) {
        const std::int64_t length = fastLength(least);
        ASSERT_GE(length, least);
        // At most a quarter longer than asked, in integers: 7 allows 8 but not 9, and 1 to 3 must
        // come back unchanged.
        ASSERT_LE(4 * length, 5 * least);
        ASSERT_TRUE(Fft<Tzo32f>::isDirect(length));
    }
}

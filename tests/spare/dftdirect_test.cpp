/*
 * Compares the direct transform with its defining sum, evaluated in double precision, for odd
 * lengths from 1 to 47. For each length and direction the roots are made first; one transform then
 * writes to separate vectors, which are checked against the sum, and a second one writes over its
 * own input.
 */
#include "spare/dftdirect.h"

#include "support/canvas.h"

#include <complex>
#include <gtest/gtest.h>
#include <numbers>
#include <vector>

namespace tzo::spare {
namespace {
using test::Canvas;

TEST(DirectDft, IsTheDefinitionInBothDirectionsAndInPlace)
{
    for (const int n : {1, 3, 9, 17, 19, 47})
        for (const int dir : {1, 0, -1}) {
            std::vector<Tzo32fc> roots(n), work(n - 1);
            ownDFTRoots_32fc(n, roots.data());
            Canvas<float> srcRe({n, 1}, 1, {1}), srcIm({n, 1}, 1), dstRe({n, 1}, 1), dstIm({n, 1}, 1, {2});
            srcRe.fill(test::RandomValues<float>(1));
            srcIm.fill(test::RandomValues<float>(2));
            const auto transformTo = [&](Canvas<float>& re, Canvas<float>& im) {
                ownDFTDirect_32fc_P2(srcRe.data(), srcIm.data(), re.data(), im.data(), n, dir, roots.data(),
                                     work.data());
            };

            transformTo(dstRe, dstIm);
            for (int k = 0; k < n; ++k) {
                // A negative direction takes the positive exponent, while 1 and 0 both take the
                // negative one. The sum is not divided by n in either direction.
                std::complex<double> sum;
                for (int j = 0; j < n; ++j)
                    sum += std::complex<double>(srcRe.get(j, 0), srcIm.get(j, 0)) *
                           std::polar(1.0, (dir < 0 ? 2 : -2) * std::numbers::pi * j * k / n);
                EXPECT_NEAR(sum.real(), dstRe.get(k, 0), n * 1e-4) << k << " of " << n;
                EXPECT_NEAR(sum.imag(), dstIm.get(k, 0), n * 1e-4) << k << " of " << n;
            }
            // This has to come last because it overwrites the source, and it must repeat the first
            // result exactly.
            transformTo(srcRe, srcIm);
            EXPECT_TRUE(srcRe == dstRe && srcIm == dstIm);
        }
}

} // namespace
} // namespace tzo::spare

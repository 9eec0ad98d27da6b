// Quotients, conjugates, roots, fills and minima of vectors.
#include "frame/simd/mxcsr.h"
#include "spare/complex.h"
#include "spare/divide.h"
#include "spare/fill.h"
#include "spare/minimum.h"
#include "spare/vectors.h"

#include <algorithm>
#include <bit>
#include <climits>
#include <complex>
#include <cstdint>

namespace tzo::spare {
namespace {
using test::Canvas, test::expectMaps, test::infinity, test::nan, test::repeated;

// divide(divisor, dividend, dst, len) gives `expected` and reports the zero divisors that it meets.
template <class T, class Divide>
void expectQuotients(std::vector<T> dividends, std::vector<T> divisors, std::vector<T> expected,
                     Divide divide)
{
    // Without a zero this is the size of the vector, which the smaller of `len` and that size
    // cannot exceed, so no report is expected. Nor is one when `len` ends before the zero.
    const int firstZero = std::ranges::find(divisors, T{0}) - divisors.begin();
    expectMaps(divisors, expected, [&](const T* divisor, T* dst, int len) {
        EXPECT_EQ(firstZero < std::min<int>(len, divisors.size()),
                  divide(divisor, repeated(dividends, len).data(), dst, len));
    });
}

TEST(Divide, Integers)
{
    const auto by = [](int scaleFactor) {
        return [=](auto... arguments) { return ownDivKernel_32s_Sfs(arguments..., scaleFactor); };
    };
    // Halves go to the even neighbour: 3.5 to 4 and 2.5 to 2. INT_MIN / -1 is 2^31 and saturates.
    expectQuotients<int>({7, 5, -7, INT_MIN, INT_MAX, INT_MIN}, {2, 2, 2, -1, 1, 1},
                         {4, 2, -4, INT_MAX, INT_MAX, INT_MIN}, by(0));
    // A factor of 3 divides by 2^3: 100 / 7 / 8 = 1.79 gives 2. Over 0, the sign of the dividend
    // picks the limit, and 0 / 0 gives 0.
    expectQuotients<int>({100, 5, -5, 0}, {7, 0, 0, 0}, {2, INT_MAX, INT_MIN, 0}, by(3));
    // A negative factor multiplies: 100 / 7 * 8 = 114.3 gives 114, and -2^30 / 3 * 8 falls below
    // INT_MIN.
    expectQuotients<int>({100, -(1 << 30)}, {7, 3}, {114, INT_MIN}, by(-3));
    // Even INT_MIN scales down to 0, but the limit from a zero divisor is not scaled.
    expectQuotients<int>({INT_MIN, 1}, {1, 0}, {0, INT_MAX}, by(INT_MAX));
    expectQuotients<int>({1, 0}, {INT_MIN, 1}, {INT_MIN, 0}, by(INT_MIN));

    // Rounding follows the mode in the control register: 3.5 now goes to 3 and -1 / 3 to -1.
    const ControlGuard downward(_MM_ROUND_MASK, _MM_ROUND_DOWN);
    expectQuotients<int>({7, -1}, {2, 3}, {3, -1}, by(0));
}

TEST(Divide, Doubles)
{
    expectQuotients<double>({1, 6, 1, nan}, {3, -2, infinity, 1}, {1.0 / 3, -3, 0, nan}, ownDivKernel_64f);
    // The sign of a zero divisor does not count: 1 / -0.0 gives infinity, where IEEE division
    // gives -infinity.
    expectQuotients<double>({1, 1, 1, -1, 0, nan}, {2, 0, -0.0, 0, 0, 0},
                            {0.5, infinity, infinity, -infinity, nan, nan}, ownDivKernel_64f);
}

TEST(Divide, AConstantByEachElement)
{
    const auto integer = [](Tzo16u value) {
        // Ignores the repeated dividends, its second argument, as the constant takes their place.
        return [=](auto src, auto, auto dst, int len) { return ownConstDiv_16u(src, value, dst, len); };
    };
    // Ties go to even here too: 100 / 40 = 2.5 gives 2 and 100 / 8 = 12.5 gives 12.
    expectQuotients<Tzo16u>({0}, {1, 0, 3, 7, 40, 8}, {100, 65535, 33, 14, 2, 12}, integer(100));
    expectQuotients<Tzo16u>({0}, {1, 2, 65535}, {65535, 32768, 1}, integer(65535));
    // Here 0 / 0 gives the maximum, unlike the signed integers above, where it gives 0.
    expectQuotients<Tzo16u>({0}, {0, 5}, {65535, 0}, integer(0));

    const auto real = [](float value) {
        return [=](auto src, auto, auto dst, int len) { return ownConstDiv_32f(src, value, dst, len); };
    };
    expectQuotients<float>({0}, {4, 0, -0.0F}, {-0.5F, -infinity, -infinity}, real(-2));
    expectQuotients<float>({0}, {0, 2}, {nan, 0}, real(0));
    expectQuotients<float>({0}, {3, nan}, {1.0F / 3, nan}, real(1));
}

TEST(Complex, ConjugatesSaturate)
{
    // The negative of -32768 does not fit 16 bits and becomes 32767.
    expectMaps<Tzo16sc>({{1, 2}, {-32768, -32768}, {0, 32767}}, {{1, -2}, {-32768, 32767}, {0, -32767}},
                        ownConjKernel_16sc);
}

template <class C> void checkSquareRoots(void (*routine)(const C*, C*, int))
{
    using T = decltype(C::re);
    // An imaginary part of -0.0 counts as 0, so the root of -4 is 2i, where std::sqrt would give
    // -2i.
    expectMaps<C>({{-4, 0}, {-4, -0.0}, {3, 4}, {-3, -4}, {0, 0}}, {{0, 2}, {0, 2}, {2, 1}, {1, -2}, {0, 0}},
                  routine);
    test::RandomValues<C> random(1);
    // At the two outer scales, squaring a part can overflow or underflow, so a modulus from plain
    // squares would fail.
    for (const T scale : {T{1}, std::numeric_limits<T>::max() / 2000, std::numeric_limits<T>::min() * 1000})
        for (int i = 0; i < 200; ++i) {
            C z = random();
            z = {z.re * scale, z.im * scale};
            // Taken before the call, which writes the root over `z`.
            const auto exact = std::sqrt(std::complex<long double>(z.re, z.im));
            routine(&z, &z, 1);
            ASSERT_LE(std::abs(std::complex<long double>(z.re, z.im) / exact - 1.0L),
                      2 * std::numeric_limits<T>::epsilon());
        }
}

TEST(Complex, SquareRoots)
{
    checkSquareRoots(ownSqrtKernel_32fc);
    checkSquareRoots(ownSqrtKernel_64fc);
}

template <class T> void checkFill(T value)
{
    for (const int offset : {0, 1, 4, 8})
        for (const int len : {1, 2, 3, 13, 100}) {
            Canvas<T> dst({len, 1}, 1, {offset}), expected({len, 1}, 1);
            EXPECT_EQ(dst.data(), ownSetKernel(value, dst.data(), len));
            EXPECT_TRUE(dst == expected.fill([&](int, int, int) { return value; })) << offset << ", " << len;
        }
}

TEST(Fill, KeepsEveryBit)
{
    // Arithmetic on a signalling NaN would set its quiet bit, so the value has to travel as plain
    // bits.
    const auto signalling = std::bit_cast<double>(std::uint64_t{0x7FF0000112345678});
    checkFill(signalling);
    checkFill(Tzo64fc{-0.0, signalling});
}

template <class T> void checkMinimum(T smallest)
{
    for (const int len : {1, 2, 9, 40})
        for (int at = 0; at < len; ++at) {
            // The smallest value visits each position in turn. For doubles, -7.5 is only half
            // below the -7 around it, which a comparison of truncated values would miss.
            auto vector = repeated<T>({5, -7, 32767}, len);
            vector.set(at, 0, 0, smallest);
            ASSERT_EQ(smallest, ownMinKernel(vector.data(), len));
        }
}

TEST(Minimum, IsFoundAnywhere)
{
    checkMinimum<Tzo16s>(-32768);
    checkMinimum<Tzo64f>(-7.5);
}

} // namespace
} // namespace tzo::spare

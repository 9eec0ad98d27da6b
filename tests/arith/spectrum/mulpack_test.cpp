/*
 * Checks products of packed spectra against a definition computed pixel by pixel. It finds the
 * partner that completes a pixel's complex value, multiplies in 128-bit integers or 32f numbers,
 * then scales and clamps integers. The first two tests apply it to the included lists, plain and
 * conjugate; the others cover the largest sum and a destination that is a source.
 */
#include "tzoi/spectrum.h"

#include "arith/binary_test.h"

namespace {

using tzo::test::Canvas, tzo::test::First;

// The position of the other part of a pixel's complex value, and whether the pixel is the real part.
struct Part {
    int x, y;
    bool isReal;
};
Part otherPart(TzoExtent size, int x, int y)
{
    // Index 0 and the last index of an even length have no partner: with length 4, 1 pairs with 2,
    // while 0 and 3 stand alone.
    const auto inLine = [](int i, int length) { return i > 0 && (length % 2 || i < length - 1); };
    if (inLine(x, size.width)) return {x % 2 ? x + 1 : x - 1, y, x % 2 == 1};
    // Columns without a partner along x pair along y instead. A pixel alone in both directions is
    // real, which the negative position tells the caller.
    if (inLine(y, size.height)) return {x, y % 2 ? y + 1 : y - 1, y % 2 == 1};
    return {-1, -1, true};
}

template <bool conjugate> struct Definition {
    template <class T, class L> static std::string order(First) { return "NSZ"; }

    template <class T, class L>
    static TzoResultCode expect(First, const Canvas<T>& a, const Canvas<T>& b, int factor, Canvas<T>& result)
    {
        using Exact = std::conditional_t<std::is_floating_point_v<T>, float, __int128>;
        result.fill([&](int x, int y, int c) {
            if (c >= L::used) return result.get(x, y, c);
            const Exact same = a.get(x, y, c), same2 = b.get(x, y, c);
            const Part part = otherPart(a.extent(), x, y);
            if (part.x < 0) return scaled<T>(same * same2, factor);
            const Exact other = a.get(part.x, part.y, c), other2 = b.get(part.x, part.y, c);
            // For an imaginary pixel, same is the imaginary part and other the real one. The
            // conjugate form negates the imaginary part of the second source.
            if (part.isReal)
                return scaled<T>(conjugate ? same * same2 + other * other2 : same * same2 - other * other2,
                                 factor);
            return scaled<T>(conjugate ? same * other2 - other * same2 : other * same2 + same * other2,
                             factor);
        });
        return StatusOk;
    }
    template <class T> static T scaled(float value, int) { return value; }
    template <class T> static T scaled(__int128 value, int factor)
    {
        // Shifting down rounds towards minus infinity. The limits keep the shift valid for 128
        // bits without changing the clamped result, and the 64-bit negation holds for INT_MIN too.
        value = factor > 0 ? value >> std::min(factor, 100) : value << std::min(-std::int64_t{factor}, 32L);
        return static_cast<T>(
            std::clamp<__int128>(value, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
    }
};

} // namespace

TEST(MulPack, EveryForm)
{
    using Definition = ::Definition<false>;
#include "arith/spectrum/mulpack.inc"
}
TEST(MulPackConj, EveryForm)
{
    using Definition = ::Definition<true>;
#include "arith/spectrum/mulpackconj.inc"
}

// The one sum of products that needs more bits than they do.
TEST(MulPack, LargestSum)
{
    // Pixel 1 is the real part and pixel 2 the imaginary one. For 16s the latter is 2 * 2^30 =
    // 2^31: factor 16 leaves 32768, which clamps, and 17 leaves 2^14.
    const Tzo16s a[] = {0, INT16_MIN, INT16_MIN};
    const Tzo32s b[] = {0, INT32_MIN, INT32_MIN};
    const auto imaginary = [](auto function, const auto* x, int scaleFactor) {
        std::remove_cvref_t<decltype(*x)> product[3];
        EXPECT_EQ(StatusOk, function(x, 12, x, 12, product, 12, {3, 1}, scaleFactor));
        EXPECT_EQ(0, product[1]);
        return product[2];
    };
    EXPECT_EQ(INT16_MAX, imaginary(tzoiMulPack_16s_C1RSfs, a, 0));
    EXPECT_EQ(INT16_MAX, imaginary(tzoiMulPack_16s_C1RSfs, a, 16));
    EXPECT_EQ(1 << 14, imaginary(tzoiMulPack_16s_C1RSfs, a, 17));
    EXPECT_EQ(0, imaginary(tzoiMulPack_16s_C1RSfs, a, 32));
    // The 32s sum is 2^63, one more than a signed 64-bit number holds.
    EXPECT_EQ(INT32_MAX, imaginary(tzoiMulPack_32s_C1RSfs, b, 32));
    EXPECT_EQ(1 << 30, imaginary(tzoiMulPack_32s_C1RSfs, b, 33));
    EXPECT_EQ(INT32_MAX, imaginary(tzoiMulPack_32s_C1RSfs, b, -1));
}

// The destination may be either source.
TEST(MulPackConj, OverASource)
{
    Canvas<Tzo32f> a({60, 5}, 3), b({60, 5}, 3), product({60, 5}, 3);
    a.fill(tzo::test::RandomValues<Tzo32f>(1));
    b.fill(tzo::test::RandomValues<Tzo32f>(2));
    const auto multiply = [&](Canvas<Tzo32f>& dst) {
        return tzoiMulPackConj_32f_C3R(a.data(), a.step(), b.data(), b.step(), dst.data(), dst.step(),
                                       a.extent());
    };
    ASSERT_EQ(StatusOk, multiply(product));
    const Canvas<Tzo32f> before = a;
    ASSERT_EQ(StatusOk, multiply(a));
    EXPECT_TRUE(a == product);
    a = before;
    ASSERT_EQ(StatusOk, multiply(b));
    EXPECT_TRUE(b == product);
}

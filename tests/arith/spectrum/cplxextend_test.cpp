#include "tzoi/fourier.h"
#include "tzoi/spectrum.h"

#include "frame/image.h"
#include "support/canvas.h"

#include <cmath>
#include <gtest/gtest.h>

using tzo::test::Canvas, tzo::test::RandomValues;

namespace {

constexpr TzoExtent sizes[] = {{1, 1}, {2, 1}, {1, 2}, {1, 3},  {3, 3},
                               {4, 4}, {5, 4}, {4, 5}, {17, 6}, {16, 9}};

template <class T> T conjugate(T value)
{
    if constexpr (std::is_same_v<T, Tzo32fc>)
        return {value.re, -value.im};
    else
        return {value.re, static_cast<decltype(T::im)>(0U - static_cast<unsigned>(value.im))};
}
template <class T> bool isSame(T a, T b) { return std::memcmp(&a, &b, sizeof(T)) == 0; }

} // namespace

// The full spectrum of an image, from its packed one.
TEST(PackToCplxExtend, IsTheSpectrum)
{
    for (const TzoExtent size : sizes) {
        Canvas<Tzo32f> image(size, 1), packed(size, 1);
        Canvas<Tzo32fc> complexImage(size, 1), expected(size, 1), whole(size, 1, {8, 12});
        image.fill(RandomValues<Tzo32f>(size.width));
        complexImage.fill([&](int x, int y, int) { return Tzo32fc{image.get(x, y), 0}; });
        TzoDFTPlan2D *real = nullptr, *complex = nullptr;
        ASSERT_EQ(StatusOk, tzoiDFTInitAlloc_R_32f(&real, size, TzoDivideNone, TzoHintNone));
        ASSERT_EQ(StatusOk, tzoiDFTInitAlloc_C_32fc(&complex, size, TzoDivideNone, TzoHintNone));
        tzoiDFTFwd_RToPack_32f_C1R(image.data(), image.step(), packed.data(), packed.step(), real, nullptr);
        tzoiDFTFwd_CToC_32fc_C1R(complexImage.data(), complexImage.step(), expected.data(), expected.step(),
                                 complex, nullptr);
        tzoiDFTFree_R_32f(real);
        tzoiDFTFree_C_32fc(complex);

        ASSERT_EQ(StatusOk, tzoiPackToCplxExtend_32f32fc_C1R(packed.data(), size, packed.step(), whole.data(),
                                                             whole.step()));
        EXPECT_TRUE(whole.intact());
        whole.each([&](int x, int y, int) {
            EXPECT_NEAR(expected.get(x, y).re, whole.get(x, y).re, 0.02)
                << size.width << " x " << size.height;
            EXPECT_NEAR(expected.get(x, y).im, whole.get(x, y).im, 0.02) << x << ", " << y;
        });
    }
}

// Full spectra have their conjugates, to the last bit, and go back to the packed ones.
TEST(CplxExtend, ThereAndBack)
{
#define TZO_PACK_TO_CPLX_EXTEND(name, S, D)                                                                  \
    for (const TzoExtent size : sizes) {                                                                     \
        Canvas<S> packed(size, 1, {1, 5}), back(size, 1, {1, 5});                                            \
        Canvas<D> whole(size, 1, {1, 5});                                                                    \
        packed.fill(RandomValues<S>(size.width));                                                            \
        EXPECT_EQ(StatusOk, name(packed.data(), size, packed.step(), whole.data(), whole.step()));           \
        whole.each([&](int x, int y, int) {                                                                  \
            const int u = (size.width - x) % size.width, v = (size.height - y) % size.height;                \
            if (u != x || v != y)                                                                            \
                EXPECT_TRUE(isSame(conjugate(whole.get(x, y)), whole.get(u, v)));                            \
            else                                                                                             \
                EXPECT_TRUE(isSame(D{whole.get(x, y).re, 0}, whole.get(x, y)));                              \
        });                                                                                                  \
        EXPECT_EQ(StatusOk, toPacked(whole.data(), whole.step(), size, back.data(), back.step()));           \
        EXPECT_TRUE(back == packed) << #name << " " << size.width << " x " << size.height;                   \
    }
    struct {
        auto operator()(const Tzo32sc* src, int srcStep, TzoExtent size, Tzo32s* dst, int dstStep) const
        {
            return tzoiCplxExtendToPack_32sc32s_C1R(src, srcStep, size, dst, dstStep);
        }
        auto operator()(const Tzo32fc* src, int srcStep, TzoExtent size, Tzo32f* dst, int dstStep) const
        {
            return tzoiCplxExtendToPack_32fc32f_C1R(src, srcStep, size, dst, dstStep);
        }
    } toPacked;
#include "arith/spectrum/packtocplxextend.inc"
#undef TZO_PACK_TO_CPLX_EXTEND
}

// Each position takes one part of one number.
TEST(CplxExtendToPack, EveryForm)
{
    const auto check = [](auto function, auto complex, auto real, int channels) {
        using S = decltype(complex);
        using D = decltype(real);
        for (const TzoExtent size : sizes) {
            Canvas<S> whole(size, channels);
            Canvas<D> packed(size, channels, {1, 5}), expected(size, channels, {1, 5});
            whole.fill(RandomValues<S>(size.width));
            expected.fill([&](int x, int y, int c) {
                const auto inLine = [](int i, int length) { return i > 0 && (length % 2 || i < length - 1); };
                const bool inRow = inLine(x, size.width);
                const S number =
                    inRow ? whole.get((x + 1) / 2, y, c) : whole.get((x + 1) / 2, (y + 1) / 2, c);
                const int place = inRow ? x : y;
                return place > 0 && place % 2 == 0 ? number.im : number.re;
            });
            EXPECT_EQ(StatusOk, function(whole.data(), whole.step(), size, packed.data(), packed.step()));
            EXPECT_TRUE(packed == expected) << size.width << " x " << size.height;
        }
        S src{};
        D dst{};
        EXPECT_EQ(StatusNullPointer, function(nullptr, 0, {0, 1}, &dst, 0));
        EXPECT_EQ(StatusNullPointer, function(&src, 0, {0, 1}, nullptr, 0));
        EXPECT_EQ(StatusBadSize, function(&src, 0, {1, 0}, &dst, 0));
        EXPECT_EQ(StatusBadStep, function(&src, 8, {1, 1}, &dst, 0));
    };
#define TZO_CPLX_EXTEND_TO_PACK(name, S, D, layout) check(name, S{}, D{}, tzo::layout::channels);
#include "arith/spectrum/cplxextendtopack.inc"
}

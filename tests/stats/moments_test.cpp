/*
 * Checks image moments up to the third order against direct sums over the pixels. Functions
 * measure an image into a record, which is then asked for spatial, central, normalized and Hu
 * moments; one kind of record gives floating-point results and the other scaled integers. A record
 * has to be initialised before it is measured into, and measured before it can be asked.
 * Overloaded helpers hide the difference between the two kinds, so one templated routine serves
 * both. Other tests cover truncation, results beyond 64 bits, reuse of records and the order of
 * errors.
 */
#include "tzoi/moments.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/core.h"

#include <cmath>
#include <complex>
#include <gtest/gtest.h>

using namespace tzo;
using namespace tzo::test;

namespace {

// Memory of the test's own for a record, at an odd address.
template <class Record> struct Own {
    // The record takes 400 bytes, the size RecordsStartAgain checks, and one more byte allows the
    // shift. Zeroed memory is not a valid record, which the Errors test relies on.
    Tzo8u memory[401] = {};
    Record* get() { return reinterpret_cast<Record*>(memory + 1); }
};
using Real = Own<TzoMomentAccumulator_64f>;
using Whole = Own<TzoMomentAccumulator_64s>;

double spatial(const TzoMomentAccumulator_64f* moments, int p, int q, int channel, TzoCoord offset = {})
{
    Tzo64f result = -7;
    EXPECT_EQ(StatusOk, tzoiGetSpatialMoment_64f(moments, p, q, channel, offset, &result));
    return digested(result);
}
// Asks with a scale factor of 0, so that whole results can be compared directly with those of the
// other overload.
double spatial(const TzoMomentAccumulator_64s* moments, int p, int q, int channel, TzoCoord offset = {})
{
    Tzo64s result = -7;
    EXPECT_EQ(StatusOk, tzoiGetSpatialMoment_64s(moments, p, q, channel, offset, &result, 0));
    return static_cast<double>(digested(result));
}
TzoResultCode init(TzoMomentAccumulator_64f* moments) { return tzoiMomentInit_64f(moments, TzoHintFast); }
TzoResultCode init(TzoMomentAccumulator_64s* moments) { return tzoiMomentInit_64s(moments, TzoHintFast); }

// The sum of (x - x0)^p * (y - y0)^q * value.
template <class T> double momentOf(const Canvas<T>& src, int c, int p, int q, double x0 = 0, double y0 = 0)
{
    // The sum is kept in long double to stay more exact than the results it judges. A power of
    // zero gives 1 even where the coordinate is zero, so order 0, 0 is the plain sum of all
    // values.
    long double sum = 0;
    for (int y = 0; y < src.extent().height; ++y)
        for (int x = 0; x < src.extent().width; ++x)
            sum += std::pow((long double)x - x0, p) * std::pow((long double)y - y0, q) * src.get(x, y, c);
    return static_cast<double>(sum);
}

template <class Record, class T, class L, class Call> void checkMeasuring(const char* name, Call call)
{
    SCOPED_TRACE(name);
    Own<Record> own;
    Record* const moments = own.get();
    // The record is set up once and then used for images of all sizes, so each measurement has to
    // replace the one before it.
    init(moments);
    unsigned seed = 1;
    for (const TzoExtent size : {TzoExtent{1, 1}, TzoExtent{7, 5}, TzoExtent{8, 1}, TzoExtent{101, 30}}) {
        Canvas<T> src(size, L::channels, {1, 5});
        src.fill(RandomValues<T>(seed++));
        ASSERT_EQ(StatusOk, call(src.data(), src.step(), size, moments));
        for (int c = 0; c < L::used; ++c)
            for (int q = 0; q < 4; ++q)
                for (int p = 0; p < 4 - q; ++p) {
                    // An offset is added to the coordinates, so the offset of 7 and -5 used below
                    // matches a reference point of -7 and 5 here.
                    const double expected = momentOf(src, c, p, q), moved = momentOf(src, c, p, q, -7, 5);
                    // Integer images have to match exactly. For others the allowance grows with
                    // the order; 110 lies above the largest moved coordinate, 100 + 7.
                    const double spread = std::is_integral_v<T> ? 0 : 1e-15 * 1e3 * std::pow(110, p + q + 2);
                    ASSERT_NEAR(expected, spatial(moments, p, q, c), spread) << p << q;
                    ASSERT_NEAR(moved, spatial(moments, p, q, c, {7, -5}), spread) << p << q;
                }
    }

    const T pixel[4] = {};
    const int step = sizeof(T) * L::channels;
    EXPECT_EQ(StatusNullPointer, call(nullptr, step, TzoExtent{1, 1}, moments));
    EXPECT_EQ(StatusNullPointer, call(pixel, step, TzoExtent{1, 1}, nullptr));
    // Step and width are both zero, and here the step is judged first.
    EXPECT_EQ(StatusBadStep, call(pixel, 0, TzoExtent{0, 1}, moments));
    EXPECT_EQ(StatusBadSize, call(pixel, step, TzoExtent{0, 1}, moments));
    // Two pixels need twice the step of one, so this row is one byte short. That is a different
    // error from a step of zero.
    EXPECT_EQ(StatusStepBelowRow, call(pixel, 2 * step - 1, TzoExtent{2, 1}, moments));
    // Changes the first byte of the record, which must then be refused even though the step is
    // zero too. It comes last because the record is of no use afterwards.
    own.memory[1] ^= 1;
    EXPECT_EQ(StatusBadSpecId, call(pixel, 0, TzoExtent{1, 1}, moments));
}

// An image without any symmetry, measured both ways.
struct Lopsided {
    Canvas<Tzo8u> src{{40, 12}, 1};
    double mass;
    Real real;
    Whole whole;

    Lopsided()
    {
        // The largest value is at x = 20, y = 11: 20 + 60 + 121 = 201, which fits into eight bits.
        src.fill([](int x, int y, int) { return x >= y && x * x < 300 + 10 * y ? 20 + 3 * x + y * y : 0; });
        // The image has to be filled before its mass is taken, and both records must be
        // initialised before they are measured into.
        mass = momentOf(src, 0, 0, 0);
        init(real.get());
        init(whole.get());
        tzoiMoments64f_8u_C1R(src.data(), src.step(), src.extent(), real.get());
        tzoiMoments64s_8u_C1R(src.data(), src.step(), src.extent(), whole.get());
    }
};

} // namespace

TEST(Moments, EveryForm)
{
// The last argument completes the name of the record type, which in turn selects the overloads of
// the helpers.
#define TZO_MOMENTS(name, T, layout, precision)                                                              \
    checkMeasuring<TzoMomentAccumulator_##precision, T, layout>(#name, name);
#include "stats/moments.inc"
}

TEST(Moments, CentralAndNormalized)
{
    Lopsided image;
    auto& [src, mass, real, whole] = image;
    // The centre is the first moment in each direction divided by the mass.
    const double x = momentOf(src, 0, 1, 0) / mass, y = momentOf(src, 0, 0, 1) / mass;
    for (int q = 0; q < 4; ++q)
        for (int p = 0; p < 4 - q; ++p) {
            SCOPED_TRACE(testing::Message() << p << ", " << q);
            const double around = momentOf(src, 0, p, q, x, y), origin = momentOf(src, 0, p, q, -2, -3);
            // Dividing by 2.0 keeps the half powers of odd orders: for p + q = 1 the exponent is
            // 1.5, where whole division would give 1.
            const double scale = std::pow(mass, (p + q + 2) / 2.0), near = 1e-6 * mass;
            Tzo64f result;
            Tzo64s number;
            EXPECT_EQ(StatusOk, tzoiGetCentralMoment_64f(real.get(), p, q, 0, &result));
            EXPECT_NEAR(around, digested(result), near);
            EXPECT_EQ(StatusOk, tzoiGetCentralMoment_64s(whole.get(), p, q, 0, &number, -3));
            // A scale factor of -3 multiplies by 2^3 = 8. The extra 1 allows for the dropped
            // fraction.
            EXPECT_NEAR(around * 8, digested(number), 1 + near);
            EXPECT_EQ(StatusOk, tzoiGetNormalizedCentralMoment_64f(real.get(), p, q, 0, &result));
            EXPECT_NEAR(around / scale, digested(result), near / scale);
            EXPECT_EQ(StatusOk, tzoiGetNormalizedCentralMoment_64s(whole.get(), p, q, 0, &number, -40));
            // The expected value loses its fraction before it is normalized, as the whole-number
            // function is expected to do. Both sides then drop their lowest four bits, which
            // leaves room for rounding.
            EXPECT_EQ(static_cast<Tzo64s>(std::trunc(around) / scale * 0x1p40) >> 4, digested(number) >> 4);
            EXPECT_EQ(StatusOk, tzoiGetNormalizedSpatialMoment_64f(real.get(), p, q, 0, {2, 3}, &result));
            EXPECT_NEAR(origin / scale, digested(result), 1e-12 * origin / scale);
            EXPECT_EQ(StatusOk,
                      tzoiGetNormalizedSpatialMoment_64s(whole.get(), p, q, 0, {2, 3}, &number, -20));
            EXPECT_NEAR(origin / scale * 0x1p20, digested(number), 1);
        }
}

// The invariants are simple in complex coordinates around the centre.
TEST(Moments, HuInvariants)
{
    Lopsided image;
    auto& [src, mass, real, whole] = image;

    using Complex = std::complex<double>;
    const Complex centre(momentOf(src, 0, 1, 0) / mass, momentOf(src, 0, 0, 1) / mass);
    // This is the sum of z^p times conjugate z^q times the value, divided by the same power of the
    // mass as in other normalized moments.
    const auto c = [&](int p, int q) {
        Complex sum = 0;
        src.each([&](int x, int y, int) {
            const Complex z = Complex(x, y) - centre;
            sum += std::pow(z, p) * std::pow(std::conj(z), q) * double{1} * double(src.get(x, y));
        });
        return sum / std::pow(mass, (p + q + 2) / 2.0);
    };
    const Complex c20 = c(2, 0), c30 = c(3, 0), c12 = c(1, 2);
    // Turning the image by an angle multiplies c(p, q) by a phase of p - q times that angle. In
    // each product the phases cancel: c30 has 3 and three factors c12 have -1 each, which adds up
    // to 0.
    const double expected[] = {
        c(1, 1).real(),
        std::norm(c20),
        std::norm(c30),
        std::norm(c12),
        (c30 * c12 * c12 * c12).real(),
        (c20 * c12 * c12).real(),
        (c30 * c12 * c12 * c12).imag(),
    };
    Tzo64f results[7];
    Tzo64s numbers[7];
    ASSERT_EQ(StatusOk, tzoiGetHuMoments_64f(real.get(), 0, results));
    ASSERT_EQ(StatusOk, tzoiGetHuMoments_64s(whole.get(), 0, numbers, -60));
    for (int i = 0; i < 7; ++i) {
        EXPECT_NEAR(expected[i], digested(results[i]), 1e-9 * std::abs(expected[i])) << i;
        EXPECT_NEAR(expected[i] * 0x1p60, static_cast<double>(digested(numbers[i])),
                    1 + 1e-9 * std::abs(expected[i]) * 0x1p60)
            << i;
    }
}

// The last image alone decides, and the hint does not.
TEST(Moments, RecordsStartAgain)
{
    const Tzo8u src[] = {1, 2, 3, 4, 5, 6};
    TzoMomentAccumulator_64s* moments;
    ASSERT_EQ(StatusOk, tzoiMomentInitAlloc_64s(&moments, TzoHintAccurate));
    Tzo64s result = 7;
    // The record is initialised but not yet measured, so it has no channel at all.
    EXPECT_EQ(StatusBadChannel, tzoiGetSpatialMoment_64s(moments, 0, 0, 0, {0, 0}, &result, 0));
    tzoiMoments64s_8u_C3R(src, 6, {2, 1}, moments);
    // The third channel of the two pixels holds 3 and 6.
    EXPECT_EQ(9, spatial(moments, 0, 0, 2));
    EXPECT_EQ(StatusBadChannel, tzoiGetSpatialMoment_64s(moments, 0, 0, 3, {0, 0}, &result, 0));
    tzoiMoments64s_8u_C1R(src, 6, {6, 1}, moments);
    EXPECT_EQ(21, spatial(moments, 0, 0, 0));
    // Channel 1 existed after the image with three channels and must be gone after the one with a
    // single channel.
    EXPECT_EQ(StatusBadChannel, tzoiGetSpatialMoment_64s(moments, 0, 0, 1, {0, 0}, &result, 0));
    EXPECT_EQ(7, result);
    EXPECT_EQ(StatusOk, tzoiMomentFree_64s(moments));

    checkOutOfMemory([&] {
        TzoMomentAccumulator_64f* moments;
        const auto status = tzoiMomentInitAlloc_64f(&moments, TzoHintNone);
        // A failed allocation is passed on as it is. If it succeeds, the record is freed, so that
        // repeated calls leave nothing behind.
        return status ? status : tzoiMomentFree_64f(moments);
    });
    int size;
    EXPECT_EQ(StatusOk, tzoiMomentGetStateSize_64f(TzoHintNone, &size));
    EXPECT_EQ(400, size);
    EXPECT_EQ(StatusOk, tzoiMomentGetStateSize_64s(TzoHintNone, &size));
    EXPECT_EQ(400, size);
}

TEST(Moments, ScaledResultsAreTruncated)
{
    const Tzo8u src[] = {1, 0, 0, 50};
    Whole whole;
    init(whole.get());
    tzoiMoments64s_8u_C1R(src, 4, {4, 1}, whole.get()); // m00 = 51, m10 = 150
    // Dividing 150 by 2^2 gives 37.5 and the result is 37. An offset of -6 gives 150 - 6 * 51 =
    // -156, and a quarter of that is -39. The last two factors are wider than the 64 bits of the
    // result and must still give 0.
    const struct {
        int offset, scaleFactor;
        Tzo64s result;
    } cases[] = {{0, 0, 150}, {0, 2, 37}, {-6, 2, -39}, {0, -2, 600}, {0, 70, 0}, {0, INT32_MAX, 0}};
    for (const auto& each : cases) {
        Tzo64s result;
        tzoiGetSpatialMoment_64s(whole.get(), 1, 0, 0, {each.offset, 0}, &result, each.scaleFactor);
        EXPECT_EQ(each.result, result) << each.offset << ", " << each.scaleFactor;
    }
}

TEST(Moments, Errors)
{
    Real real;
    Whole whole;
    // The values cancel, so the mass is zero although the image is not empty. Its first moment is
    // 0 * 1 + 1 * -1 = -1.
    const Tzo32f nothing[] = {1, -1};
    const Tzo8u black = 0;
    EXPECT_EQ(StatusNullPointer, tzoiMomentInit_64f(nullptr, 0));
    EXPECT_EQ(StatusNullPointer, tzoiMomentInitAlloc_64f(nullptr, 0));
    EXPECT_EQ(StatusNullPointer, tzoiMomentFree_64f(nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiMomentGetStateSize_64s(0, nullptr));
    EXPECT_EQ(StatusBadSpecId, tzoiMomentFree_64f(real.get()));
    init(real.get());
    init(whole.get());
    tzoiMoments64f_32f_C1R(nothing, 8, {2, 1}, real.get());
    tzoiMoments64s_8u_C1R(&black, 1, {1, 1}, whole.get());

    Tzo64f result = 7, results[7] = {7};
    Tzo64s number = 7, numbers[7] = {7};
    const auto get = [&](int p, int q, int channel, Tzo64f* result) {
        return tzoiGetCentralMoment_64f(real.get(), p, q, channel, result);
    };
    // These calls are wrong in several ways at once and show the order: result pointer, then p and
    // q, then channel, and at last the mass.
    EXPECT_EQ(StatusNullPointer, get(2, 2, 1, nullptr));
    EXPECT_EQ(StatusBadSize, get(2, 2, 1, &result));
    EXPECT_EQ(StatusBadSize, get(-1, 2, 0, &result));
    EXPECT_EQ(StatusBadChannel, get(1, 1, 1, &result));
    EXPECT_EQ(StatusBadChannel, get(1, 1, -1, &result));
    EXPECT_EQ(StatusMomentZero, get(1, 1, 0, &result));
    EXPECT_EQ(StatusMomentZero, tzoiGetNormalizedSpatialMoment_64f(real.get(), 1, 0, 0, {0, 0}, &result));
    EXPECT_EQ(StatusMomentZero, tzoiGetHuMoments_64f(real.get(), 0, results));
    EXPECT_EQ(StatusMomentZero, tzoiGetNormalizedCentralMoment_64s(whole.get(), 0, 0, 0, &number, 0));
    EXPECT_EQ(StatusMomentZero, tzoiGetHuMoments_64s(whole.get(), 0, numbers, 0));
    // A record of the other kind has to be recognised before the invalid order and channel are
    // looked at.
    const auto* const other = reinterpret_cast<const TzoMomentAccumulator_64s*>(real.get());
    EXPECT_EQ(StatusBadSpecId, tzoiGetCentralMoment_64s(other, 5, 0, 0, &number, 0));
    EXPECT_EQ(StatusBadSpecId, tzoiGetHuMoments_64s(other, 5, numbers, 0));
    EXPECT_TRUE(result == 7 && results[0] == 7 && number == 7 && numbers[0] == 7);
    // A plain spatial moment divides by nothing, so it works without mass.
    EXPECT_EQ(-1, spatial(real.get(), 1, 0, 0));
}

// Rows around the widths at which narrower sums would overflow or round, and raw moments far beyond 64 bits.
TEST(Moments, LargeBrightImages)
{
    const auto check = [](auto white, TzoExtent size, auto measureWhole, auto measureReal) {
        SCOPED_TRACE(testing::Message() << +white << " on " << size.width << " x " << size.height);
        std::vector<decltype(white)> src(size.width * size.height, white);
        const auto powerSum = [](int count, int p) {
            // Sums of cubes times brightness go beyond 64 bits for the larger images, so they are
            // held in 128 bits.
            __int128 sum = 0;
            for (__int128 i = 0; i < count; ++i) sum += p == 0 ? 1 : p == 1 ? i : p == 2 ? i * i : i * i * i;
            return sum;
        };
        Whole whole;
        Real real;
        init(whole.get());
        init(real.get());
        ASSERT_EQ(StatusOk, measureWhole(src.data(), size.width * sizeof(white), size, whole.get()));
        ASSERT_EQ(StatusOk, measureReal(src.data(), size.width * sizeof(white), size, real.get()));
        for (int q = 0; q < 4; ++q)
            for (int p = 0; p < 4 - q; ++p) {
                // All pixels are equal, so the double sum splits into brightness times a sum over
                // x times a sum over y.
                const auto exact =
                    static_cast<double>(white * powerSum(size.width, p) * powerSum(size.height, q));
                // Scales large moments down to below 2^61, so they fit into the result. The added
                // 1 keeps ilogb away from zero, which occurs when the height is 1 and q is above
                // 0.
                const int factor = std::max(0, std::ilogb(exact + 1) - 60);
                Tzo64s number;
                tzoiGetSpatialMoment_64s(whole.get(), p, q, 0, {0, 0}, &number, factor);
                EXPECT_EQ(exact, std::ldexp(number, factor)) << p << q;
                EXPECT_NEAR(exact, spatial(real.get(), p, q, 0), exact * 1e-13) << p << q;
                tzoiGetSpatialMoment_64s(whole.get(), p, q, 0, {0, 0}, &number, 0);
                // Without scaling, a moment of 2^63 or more has to stop at the largest value, and
                // a smaller one must not reach it.
                EXPECT_EQ(exact >= 0x1p63, number == INT64_MAX) << p << q;
                // An even image is symmetric about its centre, so its central moments of odd order
                // vanish. Only third orders are tested for that.
                if (p + q < 3) continue;
                tzoiGetCentralMoment_64s(whole.get(), p, q, 0, &number, 0);
                EXPECT_NEAR(0, digested(number), exact * 2e-15) << "symmetric: " << p << q;
            }
    };
    for (const TzoExtent size : {TzoExtent{856, 2}, {857, 2}, {3440, 2}, {4872, 1}, {40000, 2}, {2, 30000}}) {
        check(Tzo8u{255}, size, tzoiMoments64s_8u_C1R, tzoiMoments64f_8u_C1R);
        check(Tzo16u{65535}, size, tzoiMoments64s_16u_C1R, tzoiMoments64f_16u_C1R);
    }
}

TEST(Moments, NormalizedFromBeyond64Bits)
{
    std::vector<Tzo16u> src(200000);
    src.front() = 65535;
    src.back() = 20000;
    Whole whole;
    init(whole.get());
    tzoiMoments64s_16u_C1R(src.data(), 400000, {200000, 1}, whole.get());
    // The first pixel is at 0 and adds nothing to the sum over x. The decimal point matters:
    // 199999 * 20000 is about 4e9 and would overflow an int.
    const double mass = 85535, centre = 199999 * 20000. / mass;
    // The first pixel lies to the left of the centre, so its cube counts as negative. The sum is
    // about 6.5e19 and thus above 2^63, while the normalized result is only about 3e7 and fits
    // easily.
    const double central = 20000 * std::pow(199999 - centre, 3) - 65535 * std::pow(centre, 3);
    Tzo64s number;
    EXPECT_EQ(StatusOk, tzoiGetNormalizedCentralMoment_64s(whole.get(), 3, 0, 0, &number, 0));
    EXPECT_NEAR(central / std::pow(mass, 2.5), digested(number), 1);
}

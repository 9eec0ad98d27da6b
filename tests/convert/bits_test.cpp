/*
 * Tests the conversions between images of one bit per pixel and images of whole pixels, in both
 * directions. Packed rows are built as random bytes, the expected result is worked out one bit at
 * a time, and whole canvases are compared, so a change to neighbouring bits counts as a failure.
 * The two checking routines run over the same set of widths, bit offsets and placements, then
 * share one test of the error statuses. A separate test looks at grey values whose exact bits
 * matter.
 */
#include "tzoi/convert.h"

#include "support/canvas.h"

#include <cmath>
#include <cstring>
#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

// An image of exactly the bytes that hold the pixels of a region.
Canvas<Tzo8u> bitImage(TzoExtent size, int bitOffset, Placement placement, unsigned seed)
{
    // Rounds up to whole bytes: an offset of 16 and a width of 17 need (33 + 7) / 8 = 5. The
    // random fill also gives values to the bits on either side of the region.
    Canvas<Tzo8u> image({(bitOffset + size.width + 7) / 8, size.height}, 1, placement);
    image.fill(RandomValues<Tzo8u>(seed));
    return image;
}

// Every offset, with widths on both sides of what is worked on at a time.
template <class F> void eachCase(F f)
{
    // Offsets run to 16, so they also cover a whole byte and more.
    for (int width : {1, 2, 5, 8, 15, 16, 17, 31, 32, 33, 40, 77, 200})
        for (int offset = 0; offset < 17; ++offset)
            for (const Placement placement : {placements[0], placements[1]})
                f(TzoExtent{width, 3}, offset, placement);
}

template <class S, class D, class Call> void checkBitStatuses(const char* name, Call call)
{
    S src[4] = {};
    D dst[4] = {};
    // The statuses have an order: null pointer, size, step, and last a negative bit offset, which
    // is reported as a bad size. These first calls have all four faults.
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, dst, 0, -1, TzoExtent{0, 1})) << name;
    EXPECT_EQ(StatusNullPointer, call(src, 0, nullptr, 0, -1, TzoExtent{0, 1})) << name;
    EXPECT_EQ(StatusBadSize, call(src, 0, dst, 0, 0, TzoExtent{0, 1})) << name;
    EXPECT_EQ(StatusBadSize, call(src, 0, dst, 0, 0, TzoExtent{1, -1})) << name;
    EXPECT_EQ(StatusBadStep, call(src, 0, dst, 4, -1, TzoExtent{1, 1})) << name;
    EXPECT_EQ(StatusBadStep, call(src, 4, dst, 0, -1, TzoExtent{1, 1})) << name;
    EXPECT_EQ(StatusBadSize, call(src, 4, dst, 4, -1, TzoExtent{1, 1})) << name;
}

// call(src, srcStep, srcBitOffset, dst, dstStep, size); bitAt(n) is the position in memory of a row's
// n-th bit, counted from the least significant one.
template <class D, class Call, class BitAt>
void checkExpansion(const char* name, Call call, BitAt bitAt, D clear, D set)
{
    eachCase([&](TzoExtent size, int offset, Placement placement) {
        const Canvas<Tzo8u> src = bitImage(size, offset, placement, offset);
        // Both canvases start out equal, so whatever the conversion should not touch must still
        // match at the end.
        Canvas<D> dst(size, 1, placement), expected = dst;
        expected.fill([&](int x, int y, int) {
            // The position is split into a byte and a bit within it. For the order with the most
            // significant bit first, n = 9 with offset 0 gives 9 ^ 7 = 14: byte 1, bit 6.
            const int bit = bitAt(offset, x);
            return src.get(bit / 8, y) >> bit % 8 & 1 ? set : clear;
        });
        ASSERT_EQ(StatusOk, call(src.data(), src.step(), offset, dst.data(), dst.step(), size));
        ASSERT_TRUE(expected == dst) << name << ", width " << size.width << ", offset " << offset;
    });
    checkBitStatuses<Tzo8u, D>(
        name, [&](const Tzo8u* src, int srcStep, D* dst, int dstStep, int offset, TzoExtent size) {
            // Puts the arguments in this function's order, with the offset after the source step.
            return call(src, srcStep, offset, dst, dstStep, size);
        });
}

template <class S, class Call> void checkComparison(const char* name, Call call)
{
    std::vector<S> thresholds{0, 100, std::numeric_limits<S>::lowest(), std::numeric_limits<S>::max()};
    // No value is greater than NaN, so this threshold must clear every bit of the region.
    if (std::is_floating_point_v<S>) thresholds.push_back(std::nanf(""));
    for (const S threshold : thresholds)
        eachCase([&](TzoExtent size, int offset, Placement placement) {
            Canvas<S> src(size, 1, placement);
            src.fill(RandomValues<S>(offset));
            // A pixel equal to the threshold must give a clear bit, since the comparison is
            // strict. The NaN set in row 2 must do so too.
            src.set(0, 1, 0, threshold);
            if (std::is_floating_point_v<S>) src.set(size.width - 1, 2, 0, std::nanf(""));
            // Only offset % 8 bits precede the region in this image, though the call gets the
            // whole offset: 13 has to start at bit 5 of the first byte.
            Canvas<Tzo8u> dst = bitImage(size, offset % 8, placement, 1), expected = dst;
            src.each([&](int x, int y, int) {
                const int bit = offset % 8 + x, mask = 1 << bit % 8, old = expected.get(bit / 8, y);
                // Changes a single bit, so the others in a shared byte keep their random values.
                expected.set(bit / 8, y, 0, src.get(x, y) > threshold ? old | mask : old & ~mask);
            });
            ASSERT_EQ(StatusOk,
                      call(src.data(), src.step(), dst.data(), dst.step(), offset, size, threshold));
            // The plus sign promotes 8-bit thresholds to int, so that they print as numbers and
            // not as characters.
            ASSERT_TRUE(expected == dst)
                << name << ", width " << size.width << ", offset " << offset << ", threshold " << +threshold;
        });
    checkBitStatuses<S, Tzo8u>(name, [&](auto... arguments) { return call(arguments..., 0); });
}

} // namespace

TEST(Bits, ToGrey)
{
// The lambda appends the two grey values, which must agree with the clear and set values given to
// checkExpansion(). Offsets count modulo 8 here, so 16 reads from the first bit again.
#define TZO_BIN_TO_GRAY(name, D)                                                                             \
    checkExpansion<D>(                                                                                       \
        #name, [](auto... arguments) { return name(arguments..., 20, static_cast<D>(-3)); },                 \
        [](int offset, int x) { return offset % 8 + x; }, 20, static_cast<D>(-3));
#include "convert/bintogray.inc"

    // Here the most significant bit comes first, and an offset may be longer than a byte.
    checkExpansion<Tzo8u>(
        "tzoiConvert_1u8u_C1R", tzoiConvert_1u8u_C1R, [](int offset, int x) { return (offset + x) ^ 7; }, 0,
        255);
}

TEST(Bits, GreyValuesKeepTheirBits)
{
    // 0x55 has bits 0, 2, 4 and 6 set, so even pixels become the NaN and odd ones -0.0.
    const Tzo8u bits[] = {0x55, 0x55, 0x55, 0x55, 0x55};
    Tzo32f dst[40];
    const Tzo32u payload = 0x7FA12345; // a signalling NaN
    Tzo32f nan;
    // The pattern is copied as bytes, since arithmetic on a signalling NaN could turn it into a
    // quiet one.
    std::memcpy(&nan, &payload, sizeof(nan));
    ASSERT_EQ(StatusOk, tzoiBinToGray_1u32f_C1R(bits, 5, 0, dst, sizeof(dst), {40, 1}, -0.0F, nan));
    // Looks at the first and last pair of the 40 pixels.
    for (const int x : {0, 38}) {
        EXPECT_EQ(0, std::memcmp(&dst[x], &payload, sizeof(payload)));
        // -0.0 equals 0, so the sign has to be tested separately.
        EXPECT_TRUE(dst[x + 1] == 0 && std::signbit(dst[x + 1]));
    }
}

TEST(Bits, FromGrey)
{
// These functions already take the arguments in the order checkComparison() uses, so the name is
// passed without a wrapper.
#define TZO_GRAY_TO_BIN(name, S) checkComparison<S>(#name, name);
#include "convert/graytobin.inc"
}

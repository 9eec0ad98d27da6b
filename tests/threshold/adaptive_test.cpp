/*
 * Tests thresholding against a local mean, box or Gaussian, by recomputing each pixel's outcome
 * from the definition in plain loops. checkAdaptive runs a function over many regions, masks,
 * borders and deltas, in place and not, and compares it with a Scene copied before the call.
 * Gaussian calls also need a plan, which planFor sizes, initialises and moves to another address
 * first. The remaining tests cover flat areas, sums that outgrow their integers, the use of the
 * buffer, reported sizes, and which status wins when several arguments are wrong.
 */
#include "tzoi/threshold.h"

#include "support/canvas.h"
#include "support/memory.h"

#include <algorithm>
#include <cfenv>
#include <cmath>
#include <gtest/gtest.h>
#include <memory>

using namespace tzo::test;

namespace {

// The two results differ from each other and from the border value, so a mix-up of these arguments
// changes the output.
constexpr Tzo8u above = 200, notAbove = 50, borderValue = 90;

// A region with pixels around it, in memory or not, depending on the border mode.
class Scene {
public:
    // The margin is mask / 2 on each side, which adds up to mask - 1 only for odd masks. A region
    // of 2 x 2 with mask 5 gets an image of 6 x 6 and starts at its pixel (2, 2).
    Scene(TzoExtent size, int mask, TzoBorderMode border, Placement placement = {})
        : size(size),
          mask(mask),
          border(border),
          image({size.width + mask - 1, size.height + mask - 1}, 1, placement)
    {
        image.fill(RandomValues<Tzo8u>(size.width + mask));
    }

    // Goes mask / 2 rows down and as many pixels to the right. Adding 1 to the step works because
    // a pixel is one byte.
    Tzo8u* data() { return image.data() + mask / 2 * (image.step() + 1); }
    int step() const { return image.step(); }

    // The value that the definition sees at a position relative to the region, which may lie up to
    // mask / 2 outside. Each side is clamped to what may be read there: the margin if that side is
    // in memory, else the region's edge. A position that clamping moves is outside, and gets the
    // constant or the nearest readable pixel. So with only the left side in memory, the corner
    // above it replicates from the margin's columns in the region's first row.
    int at(int x, int y) const
    {
        const int type = border & 0xF, radius = mask / 2;
        const auto halo = [&](TzoBorderMode side) {
            return type == TzoBorderInMemory || border & side ? radius : 0;
        };
        const int nearestX =
            std::clamp(x, -halo(TzoBorderLeftInMemory), size.width - 1 + halo(TzoBorderRightInMemory));
        const int nearestY =
            std::clamp(y, -halo(TzoBorderTopInMemory), size.height - 1 + halo(TzoBorderBottomInMemory));
        const bool outside = nearestX != x || nearestY != y;
        return outside && type == TzoBorderConstant ? borderValue
                                                    : image.get(nearestX + radius, nearestY + radius);
    }
    // The sum of the square around a pixel, each value times weight(its column) * weight(its row).
    template <class Weight> auto sum(int x, int y, Weight weight) const
    {
        // The weight's type decides the arithmetic: int keeps the box sum exact, double serves the
        // Gaussian.
        decltype(weight(0)) sum = 0;
        for (int row = 0; row < mask; ++row)
            for (int column = 0; column < mask; ++column)
                sum += at(x + column - mask / 2, y + row - mask / 2) * weight(column) * weight(row);
        return sum;
    }

    // Whether all but the region is as it was in `before`.
    bool isIntact(const Scene& before) const
    {
        // Puts the old region back into a copy, so that whatever still differs was written outside
        // the region.
        Canvas<Tzo8u> restored = image;
        const int radius = mask / 2;
        for (int y = radius; y < radius + size.height; ++y)
            for (int x = radius; x < radius + size.width; ++x) restored.set(x, y, 0, before.image.get(x, y));
        return restored == before.image;
    }

    const TzoExtent size;
    const int mask;
    const TzoBorderMode border;

private:
    Canvas<Tzo8u> image;
};

// Memory of exactly the size asked for, at an odd address.
class Buffer {
public:
    // The offset is added to the allocation, so the usable part still ends where the allocation
    // does and a sanitizer sees the first byte beyond. The contents start out uninitialised.
    // Moving a Buffer keeps its address, so planFor can return one.
    explicit Buffer(int size, int offset = 1) : bytes(new Tzo8u[size + offset]), offset(offset) {}
    Tzo8u* data() const { return bytes.get() + offset; }

private:
    std::unique_ptr<Tzo8u[]> bytes;
    int offset;
};

TzoThresholdAdaptiveGaussPlan* planIn(const Buffer& buffer)
{
    return reinterpret_cast<TzoThresholdAdaptiveGaussPlan*>(buffer.data());
}

// Only the box query is asked, but the Gaussian calls get a buffer of this size too, so it has to
// be enough for both.
int bufferSizeFor(TzoExtent size, int mask)
{
    int bytes = 0;
    EXPECT_EQ(StatusOk, tzoiThresholdAdaptiveBoxGetBufferSize(size, {mask, mask}, TzoPixel8u, 1, &bytes));
    return bytes;
}

// `either` is for pixels so close to the limit that rounding may decide them; checkAdaptive skips
// these.
enum Outcome { lower, higher, either };

// run(src, srcStep, dst, dstStep, scene, delta, buffer) against expected(scene, x, y, delta).
template <class Run, class Expected> void checkAdaptive(Run run, Expected expected)
{
    // Several masks are larger than their regions, so that one window crosses opposite borders at
    // once; mask 1 has no neighbours at all. The deltas include fractions of both signs and the
    // ends of the range: 256 puts the limit below zero, so every pixel is higher, and -255 puts it
    // at 255 or more, so none is.
    const struct {
        TzoExtent size;
        int mask;
    } cases[] = {{{4, 3}, 1},  {{1, 1}, 3},   {{2, 2}, 5},   {{45, 12}, 3},
                 {{32, 9}, 5}, {{70, 5}, 13}, {{3, 30}, 21}, {{1, 2}, 41}};
    const TzoBorderMode borders[] = {TzoBorderConstant, TzoBorderReplicate, TzoBorderInMemory,
                                     TzoBorderConstant | TzoBorderLeftInMemory | TzoBorderBottomInMemory,
                                     TzoBorderReplicate | TzoBorderTopInMemory | TzoBorderRightInMemory};
    for (const auto [size, mask] : cases)
        for (const TzoBorderMode border : borders)
            for (const Tzo32f delta : {0.0F, 0.26F, 20.0F, -7.3F, -254.5F, -255.0F, 255.0F, 256.0F})
                for (const bool inPlace : {false, true}) {
                    Scene scene(size, mask, border, {1, 5});
                    // A call in place overwrites its source, so the expectation must come from a
                    // copy taken earlier.
                    const Scene before = scene;
                    Canvas<Tzo8u> separate(size, 1, {3, 2});
                    Tzo8u* const dst = inPlace ? scene.data() : separate.data();
                    const int dstStep = inPlace ? scene.step() : separate.step();
                    ASSERT_EQ(StatusOk, withBuffer(bufferSizeFor(size, mask), [&](Tzo8u* buffer) {
                                  // `before` only supplies size, mask and border here; the pixels
                                  // come from the pointers, and equal pointers tell `run` to take
                                  // the in-place function.
                                  return run(scene.data(), scene.step(), dst, dstStep, before, delta, buffer);
                              }));
                    for (int y = 0; y < size.height; ++y)
                        for (int x = 0; x < size.width; ++x) {
                            const Outcome outcome = expected(before, x, y, delta);
                            if (outcome == either) continue;
                            ASSERT_EQ(outcome == higher ? above : notAbove, dst[y * dstStep + x])
                                << "pixel " << x << ", " << y << " of " << size.width << " x " << size.height
                                << ", mask " << mask << ", border " << border << ", delta " << delta
                                << (inPlace ? ", in place" : "");
                        }
                    ASSERT_TRUE(separate.intact() && scene.isIntact(before));
                }
}

// The plan is made for a region of 9 x 9 but used with others, so it must not depend on the
// region. Its size follows from the mask alone: 44 bytes for mask 3. `made` is freed on return, so
// a plan that kept pointers into itself would lead to freed memory, and the offset of 6 shows that
// it needs no alignment either.
Buffer planFor(int mask, Tzo32f sigma)
{
    int planSize = 0, bufferSize = 0;
    EXPECT_EQ(StatusOk, tzoiThresholdAdaptiveGaussGetBufferSize({9, 9}, {mask, mask}, TzoPixel8u, 1,
                                                                &planSize, &bufferSize));
    EXPECT_EQ(4 * mask + 32, planSize);
    Buffer made(planSize);
    EXPECT_EQ(StatusOk,
              tzoiThresholdAdaptiveGaussInit({9, 9}, {mask, mask}, TzoPixel8u, 1, sigma, planIn(made)));
    // A copy somewhere else does as well.
    Buffer copy(planSize, 6);
    std::memcpy(copy.data(), made.data(), planSize);
    return copy;
}

} // namespace

TEST(AdaptiveBox, FollowsItsDefinition)
{
    checkAdaptive(
        [](const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, const Scene& scene, Tzo32f delta,
           Tzo8u* buffer) {
            const TzoExtent mask{scene.mask, scene.mask};
            if (src == dst)
                return tzoiThresholdAdaptiveBox_8u_C1IR(dst, dstStep, scene.size, mask, delta, above,
                                                        notAbove, scene.border, borderValue, buffer);
            return tzoiThresholdAdaptiveBox_8u_C1R(src, srcStep, dst, dstStep, scene.size, mask, delta, above,
                                                   notAbove, scene.border, borderValue, buffer);
        },
        [](const Scene& scene, int x, int y, Tzo32f delta) {
            // Multiplying by the area avoids a division. Rounding up keeps the strict comparison
            // right for integers: with mask 3 and delta 0.26, 9 * 0.26 = 2.34 becomes 3, and a
            // difference above -3 is the same as one above -2.34. The largest sum here, 41 * 41 *
            // 255 = 428655, is still exact as a float.
            const int area = scene.mask * scene.mask, sum = scene.sum(x, y, [](int) { return 1; });
            return area * scene.at(x, y) > sum - std::ceil(static_cast<Tzo32f>(area) * delta) ? higher
                                                                                              : lower;
        });
}

TEST(AdaptiveGauss, FollowsItsDefinition)
{
    checkAdaptive(
        [](const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, const Scene& scene, Tzo32f delta,
           Tzo8u* buffer) {
            // This runs inside withBuffer, so its count of requests covers the making of the plan
            // as well.
            const Buffer plan = planFor(scene.mask, 0);
            if (src == dst)
                return tzoiThresholdAdaptiveGauss_8u_C1IR(dst, dstStep, scene.size, delta, above, notAbove,
                                                          scene.border, borderValue, planIn(plan), buffer);
            return tzoiThresholdAdaptiveGauss_8u_C1R(src, srcStep, dst, dstStep, scene.size, delta, above,
                                                     notAbove, scene.border, borderValue, planIn(plan),
                                                     buffer);
        },
        [](const Scene& scene, int x, int y, Tzo32f delta) {
            // The mean is the pixel itself, so delta alone decides. The general path would call a
            // delta of 0 `either`, whereas here it has to be lower.
            if (scene.mask == 1) return delta > 0 ? higher : lower;
            const int radius = scene.mask / 2;
            // The sigma expected when the plan was made with 0; mask 5 has radius 2 and gets 1.1.
            const double sigma = (radius - 1) * 0.3 + 0.8;
            const auto gaussian = [&](int i) {
                return std::exp(-(i - radius) * (i - radius) / (2 * sigma * sigma));
            };
            double total = 0;
            for (int i = 0; i < scene.mask; ++i) total += gaussian(i);
            // The weights are not normalised, so the sum is divided by their total once for the
            // rows and once for the columns.
            const double limit = scene.sum(x, y, gaussian) / (total * total) - delta;
            const double difference = scene.at(x, y) - limit;
            return std::fabs(difference) < 1e-3 ? either : difference > 0 ? higher : lower;
        });
}

// However weights and sums are rounded, no pixel exceeds the mean of its equals.
TEST(AdaptiveGauss, FlatAreasAreNotAbove)
{
    // With sigma 0 the weights fall off according to the mask; with 1000 they are almost equal,
    // even across 785 pixels. Either way their rounding errors add up differently.
    for (const int mask : {3, 5, 7, 15, 31, 71, 125, 145, 785})
        for (const Tzo32f sigma : {0.0F, 1e3F}) {
            const Buffer plan = planFor(mask, sigma), buffer(bufferSizeFor({1, 1}, mask));
            for (int grey = 0; grey < 256; ++grey) {
                const auto src = static_cast<Tzo8u>(grey);
                Tzo8u dst;
                // Rounding down could pull the mean just below the grey value and make the pixel
                // exceed it. The watch leaves this mode in place for the call. It is reset before
                // the assertions, because a failing one returns and would pass the mode on to
                // later tests.
                std::fesetround(grey % 2 ? FE_TONEAREST : FE_DOWNWARD);
                const auto status =
                    tzoiThresholdAdaptiveGauss_8u_C1R(&src, 1, &dst, 1, {1, 1}, 0, above, notAbove,
                                                      TzoBorderReplicate, 0, planIn(plan), buffer.data());
                std::fesetround(FE_TONEAREST);
                ASSERT_EQ(StatusOk, status);
                ASSERT_EQ(notAbove, dst) << grey << ", mask " << mask << ", sigma " << sigma;
            }
        }
}

// Small regions work on the stack; these are too wide for it, or their masks too high.
TEST(Adaptive, IsContentWithItsBuffer)
{
    // Every third column is bright and stays above its mean, the dark ones do not. The region of a
    // single pixel is flat, so only the delta of 1 lifts it above: 200 > 200 - 1.
    for (const auto& c : {std::pair{TzoExtent{64, 64}, 3}, {{12001, 2}, 3}, {{2100, 2}, 31}, {{1, 1}, 301}}) {
        const TzoExtent size = c.first;
        const int mask = c.second;
        const Buffer plan = planFor(mask, 1);
        for (const bool isBox : {true, false}) {
            Canvas<Tzo8u> image(size, 1);
            image.fill([](int x, int, int) { return x % 3 ? 0 : 200; });
            ASSERT_EQ(StatusOk, withBuffer(bufferSizeFor(size, mask), [&](Tzo8u* buffer) {
                          return isBox
                                     ? tzoiThresholdAdaptiveBox_8u_C1IR(image.data(), image.step(), size,
                                                                        {mask, mask}, 1, above, notAbove,
                                                                        TzoBorderReplicate, 0, buffer)
                                     : tzoiThresholdAdaptiveGauss_8u_C1IR(image.data(), image.step(), size, 1,
                                                                          above, notAbove, TzoBorderReplicate,
                                                                          0, planIn(plan), buffer);
                      }));
            ASSERT_TRUE(image.intact());
            image.each([&](int x, int y, int) { ASSERT_EQ(x % 3 ? notAbove : above, image.get(x, y)) << x; });
        }
    }
}

// Sums of squares of these sizes do not fit 16 and 32 bits.
TEST(AdaptiveBox, HugeMask)
{
    const TzoExtent size{2, 2};
    // With mask 17 the sum is 289 * 255 = 73695, beyond 16 bits. With 2055 it is 1076871375, which
    // fits, but subtracting the negative delta times the area adds about 1074759863, and the limit
    // passes 2147483647. If it wrapped to a negative number, the pixels would come out as above.
    for (const auto& [mask, delta] : {std::pair{17, -100.0F}, {2055, -254.5F}}) {
        Canvas<Tzo8u> image(size, 1);
        image.fill([](int, int, int) { return 255; });
        const Buffer buffer(bufferSizeFor(size, mask));
        ASSERT_EQ(StatusOk,
                  tzoiThresholdAdaptiveBox_8u_C1IR(image.data(), image.step(), size, {mask, mask}, delta,
                                                   above, notAbove, TzoBorderReplicate, 0, buffer.data()));
        image.each([&](int x, int y, int) { EXPECT_EQ(notAbove, image.get(x, y)) << mask; });
    }
}

TEST(Adaptive, Sizes)
{
    EXPECT_EQ(2784, bufferSizeFor({100, 50}, 3));
    EXPECT_EQ(1920, bufferSizeFor({40, 20}, 5));
    EXPECT_EQ(512, bufferSizeFor({3, 10}, 5));
    EXPECT_EQ(288, bufferSizeFor({2, 2}, 3));

    // A refused query must leave its outputs alone, so both start with a value that is checked
    // again below.
    int bytes = 7, planBytes = 7;
    const auto box = [&](TzoExtent size, TzoExtent mask, TzoPixelType type = TzoPixel8u, int channels = 1) {
        const auto status = tzoiThresholdAdaptiveBoxGetBufferSize(size, mask, type, channels, &bytes);
        EXPECT_EQ(status,
                  tzoiThresholdAdaptiveGaussGetBufferSize(size, mask, type, channels, &planBytes, &bytes));
        Tzo8u plan[64];
        // Init is left out for the wide regions. Elsewhere it has to refuse with the same status
        // as the queries, even for a mask of INT32_MAX, whose plan would never fit these 64 bytes.
        if (size.width < 10) {
            EXPECT_EQ(status,
                      tzoiThresholdAdaptiveGaussInit(size, mask, type, channels, 1,
                                                     reinterpret_cast<TzoThresholdAdaptiveGaussPlan*>(plan)));
        }
        return status;
    };
    // Most calls have several faults, which fixes the order of the checks: size, mask, data type,
    // channels. A null pointer comes before them all.
    EXPECT_EQ(StatusBadSize, box({0, 1}, {2, 2}, 0, 0));
    EXPECT_EQ(StatusBadMaskSize, box({1, 1}, {3, 5}, 0, 0));
    EXPECT_EQ(StatusBadMaskSize, box({1, 1}, {4, 4}, 0, 0));
    EXPECT_EQ(StatusBadMaskSize, box({1, 1}, {-1, -1}, 0, 0));
    EXPECT_EQ(StatusBadDataType, box({1, 1}, {3, 3}, TzoPixel16u, 0));
    EXPECT_EQ(StatusBadChannelCount, box({1, 1}, {3, 3}, TzoPixel8u, 3));
    EXPECT_EQ(StatusBadSize, box({60000, 20000}, {9001, 9001})); // more than an int can tell
    EXPECT_EQ(StatusBadSize, box({INT32_MAX, INT32_MAX}, {INT32_MAX, INT32_MAX}));
    EXPECT_EQ(StatusBadSize, box({1, 1}, {INT32_MAX, INT32_MAX}));
    EXPECT_EQ(7, bytes);
    EXPECT_EQ(7, planBytes);
    EXPECT_EQ(StatusNullPointer, tzoiThresholdAdaptiveBoxGetBufferSize({0, 0}, {0, 0}, 0, 0, nullptr));
    EXPECT_EQ(StatusNullPointer,
              tzoiThresholdAdaptiveGaussGetBufferSize({0, 0}, {0, 0}, 0, 0, nullptr, &bytes));
    EXPECT_EQ(StatusNullPointer,
              tzoiThresholdAdaptiveGaussGetBufferSize({1, 1}, {3, 3}, 1, 1, &planBytes, nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiThresholdAdaptiveGaussInit({0, 0}, {0, 0}, 0, 0, 0, nullptr));
}

TEST(Adaptive, Statuses)
{
    Tzo8u pixel = 9, buffer[512];
    const auto box = [&](Tzo8u* image, TzoExtent size, TzoExtent mask, TzoBorderMode border, Tzo8u* buffer) {
        return tzoiThresholdAdaptiveBox_8u_C1R(&pixel, 1, image, 1, size, mask, 0, 1, 0, border, 0, buffer);
    };
    // Border 2 is not accepted either, so these calls also show that pointers, size and mask are
    // checked before the border.
    EXPECT_EQ(StatusNullPointer, box(nullptr, {0, 0}, {2, 2}, 2, buffer));
    EXPECT_EQ(StatusNullPointer, box(&pixel, {0, 0}, {2, 2}, 2, nullptr));
    EXPECT_EQ(StatusBadSize, box(&pixel, {0, 1}, {2, 2}, 2, buffer));
    EXPECT_EQ(StatusBadMaskSize, box(&pixel, {1, 1}, {3, 5}, 2, buffer));
    EXPECT_EQ(StatusBadBorder, box(&pixel, {1, 1}, {3, 3}, TzoBorderMirror, buffer));

    const Buffer good = planFor(3, 0), broken = planFor(3, 0);
    // The plan's first byte is the offset at which its identifier lies.
    broken.data()[*broken.data()] ^= 1; // its identifier
    const auto gauss = [&](TzoExtent size, TzoBorderMode border, const TzoThresholdAdaptiveGaussPlan* plan) {
        return tzoiThresholdAdaptiveGauss_8u_C1R(&pixel, 1, &pixel, 1, size, 0, 1, 0, border, 0, plan,
                                                 buffer);
    };
    EXPECT_EQ(StatusNullPointer, gauss({0, 0}, 2, nullptr));
    // The broken plan is noticed last, after the size and the border.
    EXPECT_EQ(StatusBadSize, gauss({1, 0}, 2, planIn(broken)));
    EXPECT_EQ(StatusBadBorder, gauss({1, 1}, 2, planIn(broken)));
    EXPECT_EQ(StatusBadSpecId, gauss({1, 1}, 1, planIn(broken)));
    *broken.data() = 200; // where it would lie far outside
    // The plan has only 44 bytes, so an offset of 200 must be refused too.
    EXPECT_EQ(StatusBadSpecId, gauss({1, 1}, 1, planIn(broken)));
    // No refused call may have written its destination. This has to come before the last call,
    // which succeeds and stores 0 or 1.
    EXPECT_EQ(9, pixel);
    EXPECT_EQ(StatusOk, gauss({1, 1}, 1, planIn(good)));
}

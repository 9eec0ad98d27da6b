/*
 * Checks the two-dimensional wavelet transforms against their defining sums, computed here tap by
 * tap in double precision. Macros fed by an included list bind the library functions to a layout
 * and a direction, and Plan uses these bindings to allocate, measure and release a library plan.
 * checkForward splits an image into four bands and checkInverse joins four bands into one image;
 * both read from Bordered images that hold no more margin than the filters need. The error tests
 * combine several wrong arguments in one call to pin down which status wins.
 */
#include "tzoi/wavelet.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/memory.h"

#include <cmath>
#include <gtest/gtest.h>
#include <limits>

using namespace tzo::test;
using tzo::C1;
using tzo::C3;

namespace {

// Tap k meets the pixel at anchor - k from the current position. A filter therefore reaches length
// - anchor - 1 pixels back and anchor pixels ahead.
struct Filter {
    std::vector<Tzo32f> taps;
    int anchor;
    // Signed, because the margins computed from it may be negative on the way; an unsigned size
    // would wrap around.
    int length() const { return static_cast<int>(taps.size()); }
    double tap(int k) const { return 0 <= k && k < length() ? taps[k] : 0; }
};
using Pair = std::array<Filter, 2>; // low-pass, high-pass

// The anchors go from 0 up to the last tap, as in the eight taps anchored at 7, so the reach
// before and after a pixel differs widely between the pairs.
const Pair pairs[] = {
    {{{{0.5F, 0.5F}, 1}, {{0.5F, -0.5F}, 1}}},
    {{{{1, 1}, 0}, {{-1, 1}, 0}}},
    {{{{-0.125F, 0.25F, 0.75F, 0.25F, -0.125F}, 2}, {{-0.5F, 1, -0.5F}, 0}}},
    {{{{0.3F, -0.2F, 0.9F, 0.4F}, 0}, {{0.7F, 0.1F}, 1}}},
    {{{{0.1F, -0.2F, 0.3F, 0.4F, -0.5F, 0.6F, 0.7F, 0.8F}, 7},
      {{0.9F, -0.1F, 0.2F, 0.3F, 0.4F, -0.5F, 0.6F}, 3}}},
};

enum Direction { Forward, Inverse };

// The functions for a layout and a direction.
template <class L, Direction> constexpr auto allocate = nullptr;
template <class L, Direction> constexpr auto bufferSize = nullptr;
template <class L, Direction> constexpr auto release = nullptr;
template <class L> constexpr auto forward = nullptr;
template <class L> constexpr auto inverse = nullptr;
// Each macro turns an entry of the list into a specialization. The list has to come before the
// first use, since a specialization may not follow an implicit instantiation. Where an entry is
// absent, the nullptr above remains and a call does not compile.
#define TZO_WAVELET_INITALLOC(name, layout, direction)                                                       \
    template <> constexpr auto allocate<layout, direction> = &name;
#define TZO_WAVELET_GETBUFSIZE(name, layout, direction)                                                      \
    template <> constexpr auto bufferSize<layout, direction> = &name;
#define TZO_WAVELET_FREE(name, layout, direction)                                                            \
    template <> constexpr auto release<layout, direction> = &name;
#define TZO_WAVELET_FORWARD(name, layout) template <> constexpr auto forward<layout> = &name;
#define TZO_WAVELET_INVERSE(name, layout) template <> constexpr auto inverse<layout> = &name;
#include "transform/wavelet.inc"

// Owns one library plan from construction to destruction, so it must not be copied: both copies
// would release the same plan.
template <class L, Direction direction> class Plan {
public:
    explicit Plan(const Pair& pair)
    {
        const auto& [low, high] = pair;
        // A constructor cannot use ASSERT, which returns a value-less failure from a function, so
        // this expects instead. The extra parentheses keep the comma between the template
        // arguments from splitting the macro's arguments.
        EXPECT_EQ(StatusOk, (allocate<L, direction>(&plan, low.taps.data(), low.length(), low.anchor,
                                                    high.taps.data(), high.length(), high.anchor)));
        EXPECT_EQ(StatusOk, (bufferSize<L, direction>(plan, &bytes)));
    }
    ~Plan() { EXPECT_EQ(StatusOk, (release<L, direction>(plan))); }
    operator TzoWTPlan*() const { return plan; }
    int size() const { return bytes; }

private:
    TzoWTPlan* plan = nullptr;
    int bytes = 0; // of its buffer
};

// An image with exactly the margin that the filters read. Between its rows lies one pixel that is no number,
// before and after it there is nothing.
class Bordered {
public:
    // A row is one pixel wider than the margins and the image, for the pixel that is no number.
    // That pixel is left out after the last row, hence the - 1, so that the data ends with the
    // last pixel that may be read. A margin of -1 is allowed and drops the last row or column.
    Bordered(TzoExtent size, int channels, int left, int top, int right, int bottom)
        : channels(channels),
          width(left + size.width + right + 1),
          first(top * width + left),
          values((std::size_t(top + size.height + bottom) * width - 1) * channels)
    {
        RandomValues<Tzo32f> random(1);
        // Dividing by the channels gives the pixel, and the remainder by width gives its column. A
        // filter that reads one pixel too far along a row gets a NaN, which spreads into its sum
        // and fails the comparison.
        for (std::size_t i = 0; i < values.size(); ++i)
            values[i] = static_cast<int>(i / channels) % width == width - 1
                            ? std::numeric_limits<Tzo32f>::quiet_NaN()
                            : random();
    }
    const Tzo32f* data() const { return values.data() + first * channels; }
    int step() const { return width * channels * int{sizeof(Tzo32f)}; }
    Tzo32f get(int x, int y, int c) const { return values[(first + y * width + x) * channels + c]; }

private:
    int channels, width, first;
    std::vector<Tzo32f> values;
};

constexpr TzoExtent sizes[] = {{1, 1}, {5, 3}, {256, 1}, {300, 2}};

template <class L> void checkForward(const Pair& pair, TzoExtent size)
{
    // The last source pixel of a pair is 2 * x + 1, already one past 2 * x, so only anchor - 1
    // pixels are needed behind the image. With pairs[4] this gives 3 before and 6 after; with
    // pairs[1], whose anchors are 0, it gives 1 and -1.
    int before = 0, after = -1;
    for (const Filter& filter : pair) {
        before = std::max(before, filter.length() - filter.anchor - 1);
        after = std::max(after, filter.anchor - 1);
    }
    const Bordered src({2 * size.width, 2 * size.height}, L::channels, before, before, after, after);
    Canvas<Tzo32f> bands[4] = {
        {size, L::channels}, {size, L::channels, {1, 5}}, {size, L::channels}, {size, L::channels}};
    Plan<L, Forward> plan(pair);
    ASSERT_EQ(StatusOk, withBuffer(plan.size(), [&](Tzo8u* buffer) {
                  return forward<L>(src.data(), src.step(), bands[0].data(), bands[0].step(), bands[1].data(),
                                    bands[1].step(), bands[2].data(), bands[2].step(), bands[3].data(),
                                    bands[3].step(), size, plan, buffer);
              }));
    for (int band = 0; band < 4; ++band) {
        // The low bit of the band picks the filter down the columns, the next bit the one along
        // the rows: band 1 is low along and high down, band 2 the reverse.
        const Filter &down = pair[band % 2], &along = pair[band / 2];
        ASSERT_TRUE(bands[band].intact());
        bands[band].each([&](int x, int y, int c) {
            double sum = 0;
            for (int k = 0; k < down.length(); ++k)
                for (int j = 0; j < along.length(); ++j)
                    sum += down.tap(k) * along.tap(j) *
                           src.get(2 * x + along.anchor - j, 2 * y + down.anchor - k, c);
            ASSERT_NEAR(sum, bands[band].get(x, y, c), 0.01) << "band " << band << ": " << x << ", " << y;
        });
    }
}

template <class L> void checkInverse(const Pair& pair, TzoExtent size)
{
    // Bands have half the resolution, so the reach is halved. The last output column, 2 * width -
    // 1, reads up to (2 * width - 1 + anchor) / 2, which lies (anchor + 1) / 2 behind the last
    // band column. An anchor of 7 needs 4 columns there.
    const auto before = [](const Filter& filter) { return (filter.length() - filter.anchor - 1) / 2; };
    const auto after = [](const Filter& filter) { return (filter.anchor + 1) / 2; };
    std::vector<Bordered> bands;
    for (int band = 0; band < 4; ++band) {
        const Filter &down = pair[band % 2], &along = pair[band / 2];
        // Unlike the single source of the forward check, each band has its own margins, because
        // its two filters differ by direction.
        bands.emplace_back(size, L::channels, before(along), before(down), after(along), after(down));
    }
    Canvas<Tzo32f> dst({2 * size.width, 2 * size.height}, L::channels, {1, 5});
    Plan<L, Inverse> plan(pair);
    ASSERT_EQ(StatusOk, withBuffer(plan.size(), [&](Tzo8u* buffer) {
                  return inverse<L>(bands[0].data(), bands[0].step(), bands[1].data(), bands[1].step(),
                                    bands[2].data(), bands[2].step(), bands[3].data(), bands[3].step(), size,
                                    dst.data(), dst.step(), plan, buffer);
              }));
    ASSERT_TRUE(dst.intact());
    dst.each([&](int x, int y, int c) {
        double sum = 0;
        for (int band = 0; band < 4; ++band) {
            const Filter &down = pair[band % 2], &along = pair[band / 2];
            // Starting at the parity of y + anchor makes y + anchor - k even, so the halving below
            // is exact for negative positions too. With y = 1 and anchor 2, k starts at 1 and
            // reads row 1.
            for (int k = (y + down.anchor) % 2; k < down.length(); k += 2) // the other taps meet zeros
                for (int j = (x + along.anchor) % 2; j < along.length(); j += 2)
                    sum += down.tap(k) * along.tap(j) *
                           bands[band].get((x + along.anchor - j) / 2, (y + down.anchor - k) / 2, c);
        }
        ASSERT_NEAR(sum, dst.get(x, y, c), 0.01) << x << ", " << y;
    });
}

template <class L> void checkAll()
{
    for (const Pair& pair : pairs)
        for (const TzoExtent size : sizes) {
            // Names the case in any failure below; the pointer difference is the index into pairs.
            SCOPED_TRACE(testing::Message() << L::channels << " channels, filter " << &pair - pairs << ", "
                                            << size.width << " x " << size.height);
            checkForward<L>(pair, size);
            checkInverse<L>(pair, size);
        }
}

} // namespace

TEST(Wavelet, OneChannel) { checkAll<C1>(); }
TEST(Wavelet, ThreeChannels) { checkAll<C3>(); }

TEST(Wavelet, BufferSizes)
{
    // Only the totals are compared, 4140 bytes in the first case, and they have to match exactly.
    EXPECT_EQ(2080 + 2060, (Plan<C1, Forward>(pairs[3]).size()));
    EXPECT_EQ(6208 + 6180, (Plan<C3, Forward>(pairs[3]).size()));
    EXPECT_EQ(1056 + 1028, (Plan<C1, Inverse>(pairs[2]).size()));
    EXPECT_EQ(3104 + 3084, (Plan<C3, Inverse>(pairs[2]).size()));
}

namespace {

// The plan in other is of a different kind and still belongs to the caller, so nothing here may
// release it successfully.
template <class L, Direction direction> void checkPlanErrors(TzoWTPlan* other)
{
    const Tzo32f taps[3] = {1, 2, 3};
    TzoWTPlan* plan = nullptr;
    const auto init = allocate<L, direction>;
    // The length of 1 is wrong as well, so a null pointer has to be reported before a bad size.
    EXPECT_EQ(StatusNullPointer, init(nullptr, taps, 1, 0, taps, 3, 0));
    EXPECT_EQ(StatusNullPointer, init(&plan, nullptr, 1, 0, taps, 3, 0));
    EXPECT_EQ(StatusNullPointer, init(&plan, taps, 1, 0, nullptr, 3, 0));
    // Each filter needs at least two taps. The anchor of 3 is out of range too, but the size is
    // reported first.
    EXPECT_EQ(StatusBadSize, init(&plan, taps, 3, 3, taps, 1, 0));
    EXPECT_EQ(StatusBadSize, init(&plan, taps, 1, 0, taps, 3, 0));
    // Anchors run from 0 to length - 1: -1 is too small, and 2 is too large for two taps.
    EXPECT_EQ(StatusBadAnchor, init(&plan, taps, 3, -1, taps, 3, 0));
    EXPECT_EQ(StatusBadAnchor, init(&plan, taps, 3, 0, taps, 2, 2));
    EXPECT_EQ(nullptr, plan);
    checkOutOfMemory([&] {
        // A pointer that is not null beforehand shows that a failed allocation really sets it to
        // null and does not just leave it alone.
        plan = other;
        const TzoResultCode status = init(&plan, taps, 3, 0, taps, 2, 1);
        if (status)
            EXPECT_EQ(nullptr, plan);
        else
            release<L, direction>(plan);
        return status;
    });

    // The 7 must survive the failing calls below.
    int size = 7;
    const auto ask = bufferSize<L, direction>;
    EXPECT_EQ(StatusNullPointer, ask(nullptr, &size));
    // The kind of the plan is checked before the pointer to the size. In the next line the
    // temporary Plan lives until the whole expression has been evaluated.
    EXPECT_EQ(StatusBadSpecId, ask(other, nullptr));
    EXPECT_EQ(StatusNullPointer, ask(Plan<L, direction>(pairs[0]), nullptr));
    EXPECT_EQ(7, size);
    EXPECT_EQ(StatusNullPointer, (release<L, direction>(nullptr)));
    EXPECT_EQ(StatusBadSpecId, (release<L, direction>(other)));
}

// run(pointers, steps, size, plan, buffer): the image is the first of the five, the bands follow.
template <class Run> void checkTransformErrors(TzoWTPlan* plan, TzoWTPlan* other, bool bufferLater, Run run)
{
    // Every call below is expected to fail, so one small array can stand for all five images.
    Tzo32f pixels[4] = {};
    Tzo8u buffer[1];
    const std::array<Tzo32f*, 5> all{pixels, pixels, pixels, pixels, pixels};
    const std::array<int, 5> steps{8, 8, 8, 8, 8}, none{};
    EXPECT_EQ(StatusNullPointer, run(all, steps, {1, 1}, nullptr, buffer));
    EXPECT_EQ(bufferLater ? StatusBadSpecId : StatusNullPointer, run(all, steps, {1, 1}, other, nullptr));
    EXPECT_EQ(StatusNullPointer, run(all, steps, {1, 1}, plan, nullptr));
    // A plan of the wrong kind is reported before null images; below, null images come before a
    // bad size, and a bad size before bad steps.
    EXPECT_EQ(StatusBadSpecId, run(std::array<Tzo32f*, 5>{}, steps, {1, 1}, other, buffer));
    EXPECT_EQ(StatusBadSize, run(all, none, {0, 1}, plan, buffer));
    EXPECT_EQ(StatusBadSize, run(all, none, {1, 0}, plan, buffer));
    for (int i = 0; i < 5; ++i) {
        auto pointers = all;
        pointers[i] = nullptr;
        EXPECT_EQ(StatusNullPointer, run(pointers, steps, {0, 0}, plan, buffer));
        auto oneBad = steps;
        oneBad[i] = 0;
        EXPECT_EQ(StatusBadStep, run(all, oneBad, {1, 1}, plan, buffer));
    }
}

template <class L> void checkErrors(TzoWTPlan* plan, TzoWTPlan* inversePlan)
{
    // Only the forward transform of one channel looks at the kind of the plan before it looks for
    // a null buffer.
    checkTransformErrors(plan, inversePlan, L::channels == 1,
                         [](auto p, auto step, TzoExtent size, const TzoWTPlan* plan, Tzo8u* buffer) {
                             return forward<L>(p[0], step[0], p[1], step[1], p[2], step[2], p[3], step[3],
                                               p[4], step[4], size, plan, buffer);
                         });
    checkTransformErrors(inversePlan, plan, false,
                         [](auto p, auto step, TzoExtent size, const TzoWTPlan* plan, Tzo8u* buffer) {
                             return inverse<L>(p[1], step[1], p[2], step[2], p[3], step[3], p[4], step[4],
                                               size, p[0], step[0], plan, buffer);
                         });
}

} // namespace

TEST(Wavelet, Errors)
{
    // Each kind is paired below with a plan that differs in either the channels or the direction,
    // so both mismatches are tried.
    const Plan<C1, Forward> forward1(pairs[0]);
    const Plan<C3, Forward> forward3(pairs[0]);
    const Plan<C1, Inverse> inverse1(pairs[1]);
    const Plan<C3, Inverse> inverse3(pairs[1]);
    checkPlanErrors<C1, Forward>(forward3);
    checkPlanErrors<C3, Forward>(inverse3);
    checkPlanErrors<C1, Inverse>(forward1);
    checkPlanErrors<C3, Inverse>(inverse1);
    checkErrors<C1>(forward1, inverse1);
    checkErrors<C3>(forward3, inverse3);
}

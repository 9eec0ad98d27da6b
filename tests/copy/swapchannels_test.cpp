/*
 * Reorders channels with random but valid orders and compares the result with a model that looks
 * up each channel by itself. `randomOrder` draws the entries, `checkSwap` runs one form over
 * sizes, placements and orders, and the macros adapt the functions listed in swapchannels.inc to
 * its common call. The model reads copies made before the call, which in-place forms depend on. A
 * separate test fixes which status wins when several arguments are bad.
 */
#include "tzoi/copy.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/core.h"

#include <algorithm>
#include <array>

using namespace tzo::test;

namespace {

// Valid entries for the channels that are written; others must not matter. Where a channel is added, 3 stands
// for the value and everything above for what is there.
template <class From, class To> std::array<int, 4> randomOrder(std::mt19937& engine)
{
    constexpr bool adds = From::channels < To::channels;
    // Entries that are not drawn below stay -1, so a function that looks at them would meet an
    // invalid channel.
    std::array<int, 4> order{-1, -1, -1, -1};
    // From three channels to four the entries run from 0 to 4: 0 to 2 name source channels, 3 the
    // value, 4 what is there. Without an added channel only used source channels are drawn.
    for (int i = 0; i < To::used; ++i) order[i] = engine() % (From::used + 2 * adds);
    // Half of the time the largest int takes the place of 4, since anything above 3 has to mean
    // the same.
    if (adds && engine() % 2) std::replace(order.begin(), order.end(), 4, INT32_MAX);
    return order;
}

// call(src, srcStep, dst, dstStep, size, order, value)
template <class T, class From, class To, class Call> void checkSwap(const char* name, bool inPlace, Call call)
{
    using Value = tzo::Bits<sizeof(T)>; // what it means must not matter
    // The fixed seed gives the same sizes, orders and pixels on each run.
    std::mt19937 engine(1);
    const auto check = [&](TzoExtent size, Placement placement) {
        Canvas<Value> dst(size, To::channels, placement),
            other(size, From::channels, placements[engine() % 3]);
        dst.fill(RandomValues<Value>(engine()));
        other.fill(RandomValues<Value>(engine()));
        // Taken before the call; in place it is the only record of the source.
        const Canvas<Value> before = dst;
        const Canvas<Value>& src = inPlace ? dst : other;
        const int srcStep = inPlace ? 1 : src.step(); // in place only the destination's counts
        const auto order = randomOrder<From, To>(engine);
        const Value bits = RandomValues<Value>(engine())();
        T value;
        // Moves the bits without converting them, so that the expected `bits` and the `value`
        // passed agree even where `T` is a floating-point type.
        std::memcpy(&value, &bits, sizeof(T));

        ASSERT_EQ(StatusOk,
                  call((const T*)src.data(), srcStep, (T*)dst.data(), dst.step(), size, order.data(), value));
        Canvas<Value> expected = before;
        expected.fill([&](int x, int y, int channel) {
            // The first test must come first: entries of unused channels are -1 and must not reach
            // the lookup. For three channels to four, the order {2, 4, 3, 0} gives source channel
            // 2, the old value, the new value and source channel 0.
            if (channel >= To::used || order[channel] > From::channels) return before.get(x, y, channel);
            if (order[channel] == From::channels) return bits;
            return (inPlace ? before : other).get(x, y, order[channel]);
        });
        ASSERT_TRUE(dst == expected) << name << " " << size.width << " x " << size.height << ", step "
                                     << dst.step() << ", order " << testing::PrintToString(order);
    };
    // Around the number of pixels that registers hold.
    for (const TzoExtent size : {TzoExtent{1, 1}, {7, 3}, {33, 2}, {100, 2}})
        for (const Placement placement : placements)
            for (int times = 0; times < 20; ++times) check(size, placement);
    core.cacheSize = 1 << 20;
    // One row more than fits: three channels of one byte need 6300 bytes a row, so 1048576 / 6300
    // + 1 = 167 rows make 1052100 bytes.
    const TzoExtent streamed{2100, core.cacheSize / (2100 * To::channels * int{sizeof(T)}) + 1};
    check(streamed, {});
    check(streamed, {16, 16});
    // Reached even after a failure, as an ASSERT inside the lambda leaves only the lambda.
    core.cacheSize = -1;
}

} // namespace

TEST(SwapChannels, EveryForm)
{
// The braces let each use define its own `call`. If both layouts have the same number of channels,
// the form is also run with one image as source and destination.
#define TZO_SWAP_R(name, T, from, to)                                                                        \
    {                                                                                                        \
        const auto call = [](const T* src, int srcStep, T* dst, int dstStep, TzoExtent size,                 \
                             const int* order, T) { return name(src, srcStep, dst, dstStep, size, order); }; \
        checkSwap<T, tzo::from, tzo::to>(#name, false, call);                                                \
        if (tzo::from::channels == tzo::to::channels) checkSwap<T, tzo::from, tzo::to>(#name, true, call);   \
    }
#define TZO_SWAP_C3C4R(name, T) checkSwap<T, tzo::C3, tzo::C4>(#name, false, name);
// There is one image, so the wrapper drops the source and its step as well as the value.
#define TZO_SWAP_IR(name, T, layout)                                                                         \
    checkSwap<T, tzo::layout, tzo::layout>(                                                                  \
        #name, true, [](const T*, int, T* srcDst, int step, TzoExtent size, const int* order, T) {           \
            return name(srcDst, step, size, order);                                                          \
        });
#include "copy/swapchannels.inc"
}

// Three orders of checks: sizes before steps, steps before sizes, and the latter with `dstOrder` last.
TEST(SwapChannels, Statuses)
{
    Tzo16u src16[4] = {}, dst16[4] = {7, 7, 7, 7};
    Tzo8u src[4] = {}, dst[4] = {7, 7, 7, 7};
    // Each order breaks one rule: 4 lies above the channels of a pixel, -1 below them, and 3 is
    // too high where three channels are used.
    const int order[] = {0, 1, 2, 3}, above[] = {0, 1, 4, 3}, below[] = {0, 1, 2, -1}, three[] = {0, 1, 3};
    const TzoExtent one{1, 1}, none{1, 0};

    // In this group a null order is noticed even when the size is empty, then sizes count before
    // steps, and steps before the entries of the order.
    EXPECT_EQ(StatusNullPointer, tzoiSwapChannels_8u_C3R(src, 0, dst, 4, none, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiSwapChannels_8u_C3R(src, 0, dst, 4, none, order));
    EXPECT_EQ(StatusNullPointer, tzoiSwapChannels_16u_C4C3R(src16, 0, dst16, 8, none, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiSwapChannels_16u_C4C3R(src16, 8, dst16, 0, none, order));
    EXPECT_EQ(StatusBadStep, tzoiSwapChannels_16u_C3C4R(src16, 8, dst16, 0, one, below, 1));

    // Here a step of 0 is reported although the size is empty too, while a bad entry comes after
    // the size.
    EXPECT_EQ(StatusNullPointer, tzoiSwapChannels_8u_C4IR(dst, 0, none, nullptr));
    EXPECT_EQ(StatusBadStep, tzoiSwapChannels_8u_C4IR(dst, 0, none, order));
    EXPECT_EQ(StatusBadSize, tzoiSwapChannels_8u_C4IR(dst, 4, none, above));

    // A null image still comes first, but a null order is reported only once steps and sizes are
    // good.
    EXPECT_EQ(StatusNullPointer, tzoiSwapChannels_16u_C3R(nullptr, 0, dst16, 8, none, nullptr));
    EXPECT_EQ(StatusBadStep, tzoiSwapChannels_16u_C3R(src16, 8, dst16, 0, none, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiSwapChannels_8u_AC4R(src, 4, dst, 4, none, nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiSwapChannels_8u_C4R(src, 4, dst, 4, one, nullptr));
    EXPECT_EQ(StatusBadStep, tzoiSwapChannels_8u_C3IR(dst, 0, none, nullptr));

    // `three` fails for the 8-bit form with alpha as well, since its order may name only the three
    // colours.
    EXPECT_EQ(StatusBadChannelOrder, tzoiSwapChannels_8u_C3R(src, 4, dst, 4, one, three));
    EXPECT_EQ(StatusBadChannelOrder, tzoiSwapChannels_8u_C3IR(dst, 4, one, three));
    EXPECT_EQ(StatusBadChannelOrder, tzoiSwapChannels_8u_AC4R(src, 4, dst, 4, one, three));
    EXPECT_EQ(StatusBadChannelOrder, tzoiSwapChannels_8u_C4R(src, 4, dst, 4, one, above));
    EXPECT_EQ(StatusBadChannelOrder, tzoiSwapChannels_16u_C4C3R(src16, 8, dst16, 8, one, above));
    // 4 would be valid here, as it keeps what is there; only the negative entry is refused.
    EXPECT_EQ(StatusBadChannelOrder, tzoiSwapChannels_16u_C3C4R(src16, 8, dst16, 8, one, below, 1));
    // No refused call may have written anything, including those that failed at the last check.
    for (int i = 0; i < 4; ++i) EXPECT_TRUE(dst[i] == 7 && dst16[i] == 7);
}

/*
 * Checks the box filter with borders against sums that fetch one pixel at a time and make up those
 * beyond the image. The inner check compares whole canvases, so that writes outside the region
 * show as well; the outer one runs it over sizes, masks and borders, then tests the order of
 * argument checks. Separate tests cover in-place calls with two different steps, flat images and
 * the buffer size, which the filter calls obtain through bufferSize.
 */
#include "tzoi/box.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/memory.h"

#include <algorithm>
#include <climits>
#include <cmath>
#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

// The size is asked for 8u, but the tests also pass it to filters of wider pixels, so they rely on
// it not depending on the pixel type.
int bufferSize(TzoExtent size, TzoExtent mask, int channels)
{
    int bytes = 0;
    EXPECT_EQ(StatusOk, tzoiFilterBoxBorderGetBufferSize(size, mask, TzoPixel8u, channels, &bytes));
    return bytes;
}

// The mean as a 32f number, and how each type and layout rounds it.
template <class L, class T> T rounded(Tzo64f sum, int area)
{
    const Tzo32f reciprocal = 1 / static_cast<Tzo32f>(area);
    const auto mean = [&](Tzo64f sum) { return static_cast<Tzo32f>(sum) * reciprocal; };
    if constexpr (std::is_same_v<T, Tzo32f>)
        return static_cast<T>(sum * (1.0 / area));
    else if (std::is_same_v<T, Tzo16s>)
        return static_cast<T>(static_cast<Tzo64s>(sum) / area);
    else
        return static_cast<T>(sizeof(T) == 1 && L::channels != 3 ? std::nearbyint(mean(sum))
                                                                 : std::floor(mean(sum) + 0.5F));
}

template <class T>
using Filter = TzoResultCode (*)(const T*, int, T*, int, TzoExtent size, TzoExtent mask, TzoBorderMode border,
                                 const T* value, Tzo8u* buffer);

template <class L, class T>
void check(const char* name, Filter<T> filter, TzoExtent size, TzoExtent mask, TzoBorderMode border,
           bool inPlace)
{
    // The low four bits hold the border type, the others the sides that are in memory. An even
    // mask reaches one pixel less to the left and top: a width of 4 covers 1 pixel before and 2
    // after.
    const int type = border & 0xF, left = (mask.width - 1) / 2, top = (mask.height - 1) / 2;
    const T value[] = {9, 200, 31, 2};
    // The region is surrounded by real pixels as far as the mask reaches, so borders in memory
    // have something to read. With other borders, these pixels must not affect the result.
    Canvas<T> image({size.width + mask.width - 1, size.height + mask.height - 1}, L::channels,
                    {1 * sizeof(T), 4});
    image.fill(RandomValues<T>(size.width + mask.width));
    const auto at = [&](int x, int y, int c) {
        const auto limit = [&](int i, int last, TzoBorderMode before, int reachBefore, TzoBorderMode after,
                               int radius) {
            const bool all = type == TzoBorderInMemory;
            // A side in memory extends the valid range by the reach of the mask; any other side
            // stops at the edge of the region. The clamped position is then also the one that
            // replication reads.
            return std::clamp(i, all || border & before ? -reachBefore : 0,
                              last + (all || border & after ? radius : 0));
        };
        const int inX = limit(x, size.width - 1, TzoBorderLeftInMemory, left, TzoBorderRightInMemory,
                              mask.width - 1 - left);
        const int inY = limit(y, size.height - 1, TzoBorderTopInMemory, top, TzoBorderBottomInMemory,
                              mask.height - 1 - top);
        // One clamped coordinate is enough for the constant. With the top in memory but not the
        // left, a pixel above and to the left of the region is still made up.
        const bool isMadeUp = type == TzoBorderConstant && (inX != x || inY != y);
        return isMadeUp ? value[c] : image.get(inX + left, inY + top, c);
    };
    Canvas<T> result = inPlace ? image : Canvas<T>(size, L::channels, {1, 5});
    // Starting from a copy makes unused channels and everything around the region part of the
    // comparison. In place, the filter works on the copy in result, so image keeps the source for
    // the sums.
    Canvas<T> expected = result;
    const int x0 = inPlace ? left : 0, y0 = inPlace ? top : 0;
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            for (int c = 0; c < L::used; ++c) {
                Tzo64f sum = 0;
                // Integer sums stay exact in 64f; for 32f, the order of rows and then columns is
                // part of what is expected.
                for (int v = 0; v < mask.height; ++v)
                    for (int u = 0; u < mask.width; ++u) sum += at(x - left + u, y - top + v, c);
                expected.set(x + x0, y + y0, c, rounded<L, T>(sum, mask.width * mask.height));
            }

    const auto region = [&](Canvas<T>& canvas, int x, int y) {
        // Steps count bytes, so the rows are crossed with a char pointer before the pixels are
        // counted in values.
        return reinterpret_cast<T*>(reinterpret_cast<char*>(canvas.data()) + y * canvas.step()) +
               x * L::channels;
    };
    T* const dst = region(result, x0, y0);
    ASSERT_EQ(StatusOk, withBuffer(bufferSize(size, mask, L::channels), [&](Tzo8u* buffer) {
                  return filter(inPlace ? dst : region(image, left, top), image.step(), dst, result.step(),
                                size, mask, border, valueIfNeeded(border, value), buffer);
              }));
    ASSERT_TRUE(result == expected) << name << " " << size.width << " x " << size.height << ", mask "
                                    << mask.width << " x " << mask.height << ", border " << border
                                    << ", in place " << inPlace;
}

template <class L, class T> void check(const char* name, Filter<T> filter)
{
    const struct {
        TzoExtent size, mask;
    } cases[] = {{{1, 1}, {1, 1}},   {{40, 7}, {3, 3}},  {{33, 12}, {5, 5}},
                 {{20, 20}, {7, 7}}, {{3, 2}, {8, 7}},   {{50, 9}, {4, 2}},
                 {{6, 30}, {1, 10}}, {{9, 3}, {17, 16}}, {{70, 4}, {2, 1}}};
    const TzoBorderMode borders[] = {TzoBorderConstant,
                                     TzoBorderReplicate,
                                     TzoBorderInMemory,
                                     0xF0,
                                     0xF2, // all sides in memory, whatever the type
                                     TzoBorderConstant | TzoBorderTopInMemory | TzoBorderRightInMemory,
                                     TzoBorderReplicate | TzoBorderBottomInMemory | TzoBorderLeftInMemory};
    for (const auto& c : cases)
        for (const TzoBorderMode border : borders)
            for (const bool inPlace : {false, true}) {
                check<L, T>(name, filter, c.size, c.mask, border, inPlace);
                // A fatal failure ends the inner check alone; without this, the remaining
                // combinations would go on and repeat it.
                if (testing::Test::HasFatalFailure()) return;
            }
    // Buffers that hold only a strip of a row, and too few rows for the mask.
    if (std::is_same_v<T, Tzo32f> || std::is_same_v<T, Tzo16s>)
        for (const bool inPlace : {false, true}) {
            // Dividing by the channels gives rows of about 7000 values in any layout.
            check<L, T>(name, filter, {7000 / L::channels, 2}, {5, 1}, TzoBorderReplicate, inPlace);
            check<L, T>(name, filter, {3000 / L::channels, 3}, {3, 2},
                        TzoBorderConstant | TzoBorderLeftInMemory, inPlace);
            check<L, T>(name, filter, {3000 / L::channels, 9}, {3, 8}, TzoBorderReplicate, inPlace);
            check<L, T>(name, filter, {1, 2}, {1, 1100}, TzoBorderReplicate, inPlace);
        }

    // The first failure decides, and nothing is written.
    const T src[16] = {5};
    T dst[16] = {};
    std::vector<Tzo8u> memory(bufferSize({1, 1}, {3, 3}, L::channels));
    Tzo8u* const buffer = memory.data();
    const TzoExtent none{0, 1}, one{1, 1};
    // Border 2 is wrong in itself, and the calls up to the mask check all pass it, so the border
    // is examined last. Before it come pointers, steps, size and mask.
    EXPECT_EQ(StatusNullPointer, filter(nullptr, 0, dst, 16, none, none, 2, nullptr, buffer)) << name;
    EXPECT_EQ(StatusNullPointer, filter(src, 0, nullptr, 16, none, none, 2, nullptr, buffer)) << name;
    EXPECT_EQ(StatusNullPointer, filter(src, 0, dst, 16, none, none, 2, nullptr, nullptr)) << name;
    EXPECT_EQ(StatusBadStep, filter(src, 0, dst, 16, none, none, 2, nullptr, buffer)) << name;
    EXPECT_EQ(StatusBadStep, filter(src, 16, dst, 0, none, none, 2, nullptr, buffer)) << name;
    EXPECT_EQ(StatusBadSize, filter(src, 16, dst, 16, none, none, 2, nullptr, buffer)) << name;
    EXPECT_EQ(StatusBadMaskSize, filter(src, 16, dst, 16, one, none, 2, nullptr, buffer)) << name;
    // Border 0 needs the constant value, so null is refused here. The successful call with 0xF0
    // passes null as well: with all sides in memory, no pixel is made up.
    EXPECT_EQ(StatusNullPointer, filter(src, 16, dst, 16, one, one, 0, nullptr, buffer)) << name;
    // Type 2 is accepted with all four sides in memory but not with three, as in 0x72.
    for (const TzoBorderMode border : {2, 3, 4, 7, 0x72, 0x16})
        EXPECT_EQ(StatusBadBorder, filter(src, 16, dst, 16, one, one, border, src, buffer))
            << name << " " << border;
    // No refused call may have touched the destination. The valid one then copies the pixel, as a
    // 1 x 1 mean is the pixel itself.
    EXPECT_EQ(0, dst[0]);
    EXPECT_EQ(StatusOk, filter(src, 16, dst, 16, one, one, 0xF0, nullptr, buffer)) << name;
    EXPECT_EQ(5, dst[0]);
}

} // namespace

TEST(FilterBoxBorder, EveryForm)
{
#define TZO_FILTER_BOX_BORDER(name, T, layout) check<tzo::layout, T>(#name, name);
#include "box/filterboxborder.inc"
}

namespace {

// In place with two steps, the source has its own only where the region is not both wider and higher than the
// mask. A second image tells what the result should be.
template <class L, class T> void checkTwoSteps(Filter<T> filter, TzoExtent size, TzoExtent mask)
{
    constexpr int shorter = 50 * L::channels, longer = 60 * L::channels; // steps in values
    const T value[] = {9, 200, 31, 2};
    // The start leaves room above and to the left for the reach of the mask, counted with the
    // longer step so that it suffices for both.
    const int first = mask.height / 2 * longer + mask.width / 2 * L::channels;
    std::vector<T> source((size.height + mask.height) * longer);
    std::generate(source.begin(), source.end(), RandomValues<T>(size.width));
    for (const auto& [srcStep, dstStep] : {std::pair{longer, shorter}, {shorter, longer}})
        for (const TzoBorderMode border : {0x00, 0x51, 0x06, 0xF1}) {
            // These two borders have all sides in memory, and with them the source is read with
            // the step of the destination whatever the size.
            const bool hasOwnStep =
                border != 0x06 && border != 0xF1 && (size.width <= mask.width || size.height <= mask.height);
            std::vector<T> found = source, expected = source;
            const auto run = [&](const std::vector<T>& from, int step, std::vector<T>& to) {
                return withBuffer(bufferSize(size, mask, L::channels), [&](Tzo8u* buffer) {
                    return filter(&from[first], step * sizeof(T), &to[first], dstStep * sizeof(T), size, mask,
                                  border, value, buffer);
                });
            };
            // The expected image comes from a separate, unchanged source, read with the step that
            // the in-place call should use. Both results start as copies of the source, so the
            // pixels between and around the rows have to match too.
            ASSERT_EQ(StatusOk, run(source, hasOwnStep ? srcStep : dstStep, expected));
            ASSERT_EQ(StatusOk, run(found, srcStep, found));
            ASSERT_TRUE(found == expected) << size.width << " x " << size.height << ", steps " << srcStep
                                           << " and " << dstStep << ", border " << border;
        }
}

} // namespace

TEST(FilterBoxBorder, InPlaceWithTwoSteps)
{
    // The third case is wide but no higher than its mask, so it keeps its own source step. The
    // fourth is larger than its mask in both directions, which makes the destination step count
    // for both.
    const std::pair<TzoExtent, TzoExtent> cases[] = {
        {{1, 2}, {1, 1}}, {{2, 9}, {3, 3}}, {{40, 3}, {4, 3}}, {{4, 4}, {3, 3}}, {{1, 1500}, {2, 700}}};
    for (const auto& [size, mask] : cases) {
        checkTwoSteps<tzo::C1, Tzo8u>(tzoiFilterBoxBorder_8u_C1R, size, mask);
        checkTwoSteps<tzo::AC4, Tzo32f>(tzoiFilterBoxBorder_32f_AC4R, size, mask);
    }
}

// Integer quotients are where a rounded reciprocal shows. The masks span all types of sums.
TEST(FilterBoxBorder, FlatImagesStayFlat)
{
    const auto check = []<class T>(Filter<T> filter, T value) {
        // With 65535 in all pixels, 181 x 181 stays below 2^31, 49 x 700 gives 2247850500, which
        // needs an unsigned 32-bit sum, and 300 x 300 gives 5898150000, which passes 32 bits.
        for (const TzoExtent mask :
             {TzoExtent{5, 3}, {11, 11}, {32, 16}, {7, 7 * 11}, {181, 181}, {49, 700}, {300, 300}}) {
            T pixel = value;
            ASSERT_EQ(StatusOk, withBuffer(bufferSize({1, 1}, mask, 1), [&](Tzo8u* buffer) {
                          // Replicating a single pixel fills any window with it, so the mean has
                          // to return exactly this value.
                          return filter(&pixel, 2, &pixel, 2, {1, 1}, mask, TzoBorderReplicate, nullptr,
                                        buffer);
                      }));
            EXPECT_EQ(value, pixel) << mask.width << " x " << mask.height;
        }
    };
    for (const int value : {1, -1, 1000, 12345, 32767, -32768})
        check(tzoiFilterBoxBorder_16s_C1R, static_cast<Tzo16s>(value));
    check(tzoiFilterBoxBorder_16u_C1R, Tzo16u{65535});
    check(tzoiFilterBoxBorder_8u_C1R, Tzo8u{255});
}

TEST(FilterBoxBorder, BufferSize)
{
    EXPECT_EQ(20, bufferSize({1, 1}, {1, 1}, 1));
    EXPECT_EQ(552, bufferSize({8, 6}, {3, 3}, 1));
    EXPECT_EQ(628, bufferSize({5, 6}, {3, 3}, 1));
    EXPECT_EQ(840, bufferSize({3, 2}, {5, 5}, 1));
    EXPECT_EQ(3548, bufferSize({10, 10}, {4, 4}, 3));

    // The 7 shows at the end that no failing call wrote a size.
    int bytes = 7;
    const auto status = [&](TzoExtent size, TzoExtent mask, TzoPixelType type, int channels, int* bytes) {
        return tzoiFilterBoxBorderGetBufferSize(size, mask, type, channels, bytes);
    };
    // Each call corrects the fault found by the one before and keeps the later ones, which fixes
    // the order: pointer, size, mask, type, channels.
    EXPECT_EQ(StatusNullPointer, status({0, 1}, {0, 1}, 2, 2, nullptr));
    EXPECT_EQ(StatusBadSize, status({0, 1}, {0, 1}, 2, 2, &bytes));
    EXPECT_EQ(StatusBadMaskSize, status({1, 1}, {0, 1}, 2, 2, &bytes));
    EXPECT_EQ(StatusBadDataType, status({1, 1}, {1, 1}, TzoPixel64f, 2, &bytes));
    EXPECT_EQ(StatusBadChannelCount, status({1, 1}, {1, 1}, TzoPixel32f, 2, &bytes));
    // All arguments are acceptable one by one, but the size they lead to does not fit an int.
    EXPECT_EQ(StatusBadSize, status({INT_MAX, INT_MAX}, {INT_MAX, INT_MAX}, TzoPixel32f, 4, &bytes));
    EXPECT_EQ(7, bytes);

    // The filter refuses what no buffer holds.
    Tzo8u pixel = 1, buffer = 0;
    EXPECT_EQ(StatusBadSize, tzoiFilterBoxBorder_8u_C1R(&pixel, 1, &pixel, 1, {1, 1}, {INT_MAX, INT_MAX},
                                                        TzoBorderReplicate, nullptr, &buffer));
}

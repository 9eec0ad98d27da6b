/*
 * Checks the median filters that handle the border of a region themselves, against a reference
 * that finds each window pixel by clamping its coordinates. For one case, checkBorder puts the
 * region inside a larger random image, computes the wanted result first, and then runs the filter
 * in place or into a separate image. Regions, masks and modes come from checkBorders, which the
 * included list applies to the filters. Two more tests pin the order of argument errors and the
 * reported buffer sizes.
 */
#include "tzoi/median.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/memory.h"

#include <algorithm>
#include <vector>

using namespace tzo::test;
using tzo::pixelTypeOf;

namespace {

int bufferSize(TzoExtent size, TzoExtent mask, TzoPixelType type)
{
    int bytes = 0;
    EXPECT_EQ(StatusOk, tzoiFilterMedianBorderGetBufferSize(size, mask, type, 1, &bytes));
    return bytes;
}

// The low four bits of border are its type, and higher bits name sides whose outer pixels are read
// from memory. The filter gets value in every mode, but it enters the expected result only for a
// constant border.
template <class T>
void checkBorder(const char* name, TzoExtent size, TzoExtent mask, TzoBorderMode border, bool inPlace,
                 auto call)
{
    // The region lies in the middle; the mode tells which pixels around it count.
    const int beside = mask.width / 2, above = mask.height / 2, type = border & 0xF;
    // A whole number of pixels, 2 for width 5, keeps the step a multiple of the pixel size. Other
    // steps are refused, and the division by sizeof(T) below would lose a remainder.
    const int gap = sizeof(T) * (size.width % 3);
    Canvas<T> image({size.width + 2 * beside, size.height + 2 * above}, 1, {0, gap});
    image.fill(RandomValues<T>(size.width + mask.width));
    const auto inMemory = [&](TzoBorderMode side, int radius) {
        return type == TzoBorderInMemory || border & side ? radius : 0;
    };
    constexpr T value = 90;
    const auto at = [&, source = image](int x, int y) {
        // Without pixels in memory the reach is 0, and clamping repeats the edge of the region.
        // For width 5 and a mask 7 wide, x = 7 becomes 4, but stays 7 if the right side is in
        // memory, as 4 + 3 = 7.
        const int column = std::clamp(x, -inMemory(TzoBorderLeftInMemory, beside),
                                      size.width - 1 + inMemory(TzoBorderRightInMemory, beside));
        const int row = std::clamp(y, -inMemory(TzoBorderTopInMemory, above),
                                   size.height - 1 + inMemory(TzoBorderBottomInMemory, above));
        // A coordinate that clamping moved lies beyond the pixels that count. One of the two is
        // enough, so a corner is constant even if only one of its sides lacks pixels in memory.
        const bool isMadeUp = type == TzoBorderConstant && (column != x || row != y);
        return isMadeUp ? value : source.get(column + beside, row + above);
    };
    const auto expected = [&](int x, int y) {
        std::vector<T> window;
        for (int j = -above; j <= above; ++j)
            for (int i = -beside; i <= beside; ++i) window.push_back(at(x + i, y + j));
        std::nth_element(window.begin(), window.begin() + window.size() / 2, window.end());
        return window[window.size() / 2];
    };

    T* const src = image.data() + above * (image.step() / int{sizeof(T)}) + beside;
    Canvas<T> separate(size, 1);
    // Starts as a copy of the image that the filter writes to, so in place the frame around the
    // region must come out unchanged.
    Canvas<T> wanted = inPlace ? image : separate;
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            wanted.set(x + (inPlace ? beside : 0), y + (inPlace ? above : 0), 0, expected(x, y));
    const int misaligned = inPlace; // the buffer ends at a page, or a byte before it
    ASSERT_EQ(StatusOk, withBuffer(bufferSize(size, mask, pixelTypeOf<T>) + misaligned, [&](Tzo8u* buffer) {
                  return call(src, image.step(), inPlace ? src : separate.data(),
                              inPlace ? image.step() : separate.step(), size, mask, border, value, buffer);
              }));
    ASSERT_TRUE((inPlace ? image : separate) == wanted)
        << name << " " << size.width << " x " << size.height << ", mask " << mask.width << " x "
        << mask.height << ", border " << border << (inPlace ? ", in place" : "");
}

template <class T> void checkBorders(const char* name, auto call)
{
    // Regions that the mask outgrows, and some of more rows than the buffer holds.
    const struct {
        TzoExtent size, mask;
    } cases[] = {{{5, 4}, {1, 1}},  {{1, 1}, {3, 3}},    {{37, 30}, {3, 3}}, {{6, 50}, {5, 5}},
                 {{9, 3}, {5, 1}},  {{3, 40}, {1, 3}},   {{4, 9}, {7, 7}},   {{20, 60}, {3, 7}},
                 {{12, 5}, {9, 1}}, {{30, 70}, {13, 13}}};
    // Alternates between separate and in-place calls. A case has 5 * 3 = 15 modes, an odd number,
    // so each mode swaps its form with the next case; an even number would tie it to one form.
    int turn = 0;
    for (const auto& c : cases)
        for (const int sides : {0, 0x50, 0xA0, 0xF0, 0x120})
            for (const TzoBorderMode type : {TzoBorderConstant, TzoBorderReplicate, TzoBorderInMemory})
                checkBorder<T>(name, c.size, c.mask, type | sides, turn++ % 2, call);

    // Masks whose work memory outgrows the stack.
    const TzoExtent large = sizeof(T) == 1 ? TzoExtent{125, 3} : TzoExtent{65, 65};
    checkBorder<T>(name, {5, 4}, large, TzoBorderReplicate, true, call);
    checkBorder<T>(name, {4, 5}, large, TzoBorderInMemory, false, call);
}

} // namespace

#define TZO_FILTER_MEDIAN_BORDER(name, T) checkBorders<T>(#name, name);
TEST(FilterMedianBorder, EveryType)
{
#include "median/filtermedianborder.inc"
}

TEST(FilterMedianBorder, Arguments)
{
    // Sevens with a replicated border have the median 7, so dst, which starts at 0, shows whether
    // a call wrote.
    const Tzo16s src[4] = {7, 7, 7, 7};
    std::vector<Tzo8u> memory(bufferSize({2, 2}, {3, 3}, TzoPixel16s));
    const auto status = [&](const Tzo16s* from, int srcStep, TzoExtent size, TzoExtent mask,
                            TzoBorderMode border, Tzo8u* buffer) {
        Tzo16s dst[4] = {};
        const auto result =
            tzoiFilterMedianBorder_16s_C1R(from, srcStep, dst, 4, size, mask, border, 0, buffer);
        EXPECT_EQ(result == StatusOk ? 7 : 0, dst[0]);
        return result;
    };
    EXPECT_EQ(StatusOk, status(src, 4, {2, 2}, {3, 3}, TzoBorderReplicate, memory.data()));
    // The later fault in each of these calls must lose: pointers are checked before the size, then
    // the step, the mask and the border, where 2 is refused too.
    EXPECT_EQ(StatusNullPointer, status(nullptr, 4, {0, 2}, {3, 3}, 1, memory.data()));
    EXPECT_EQ(StatusNullPointer, status(src, 4, {0, 2}, {3, 3}, 1, nullptr));
    EXPECT_EQ(StatusBadSize, status(src, 3, {2, 0}, {3, 3}, 1, memory.data()));
    EXPECT_EQ(StatusStepNotMultiple, status(src, 3, {2, 2}, {2, 3}, 1, memory.data()));
    EXPECT_EQ(StatusBadMaskSize, status(src, 4, {2, 2}, {3, 2}, 2, memory.data()));
    // The low four bits of 0xF3 are 3, so a refused type stays refused when side bits are set.
    for (const TzoBorderMode border : {2, 3, 4, 7, 0xF3})
        EXPECT_EQ(StatusBadArgument, status(src, 4, {2, 2}, {3, 3}, border, memory.data()));
}

TEST(FilterMedianBorder, BufferSize)
{
    int bytes = 0;
    const struct {
        TzoExtent size, mask;
        TzoPixelType type;
        int bytes;
    } cases[] = {{{100, 100}, {25, 25}, TzoPixel32f, 75776},
                 {{3, 3}, {3, 3}, TzoPixel8u, 32},
                 {{100, 100}, {3, 3}, TzoPixel16s, 6 * 224 + 4 * 224 + 832},
                 {{100, 50}, {1, 7}, TzoPixel8u, 32 + 14 * 128 + 2 * 320 + 1024},
                 {{5, 5}, {7, 7}, TzoPixel32f, 12 * 64 + 4 * 16 + 11 * 11 * 4 + 28}};
    for (const auto& c : cases) {
        EXPECT_EQ(StatusOk, tzoiFilterMedianBorderGetBufferSize(c.size, c.mask, c.type, 1, &bytes));
        EXPECT_EQ(c.bytes, bytes);
    }
    const auto query = tzoiFilterMedianBorderGetBufferSize;
    EXPECT_EQ(StatusNullPointer, query({0, 1}, {3, 3}, TzoPixel8u, 1, nullptr));
    EXPECT_EQ(StatusBadSize, query({0, 1}, {2, 3}, TzoPixel8u, 1, &bytes));
    EXPECT_EQ(StatusBadMaskSize, query({1, 1}, {2, 3}, 2, 1, &bytes));
    EXPECT_EQ(StatusBadDataType, query({1, 1}, {3, 3}, TzoPixel64f, 3, &bytes));
    EXPECT_EQ(StatusBadChannelCount, query({1, 1}, {3, 3}, TzoPixel8u, 3, &bytes));
    EXPECT_EQ(StatusBadSize, query({INT32_MAX, INT32_MAX}, {INT32_MAX, INT32_MAX}, TzoPixel32f, 1, &bytes));
    // The mask height is odd and so valid in itself, but added to the rows of the region it
    // exceeds an int. The query has to report that instead of a wrapped size.
    EXPECT_EQ(StatusBadSize, query({3, INT32_MAX}, {1, 1073741825}, TzoPixel8u, 1, &bytes));
}

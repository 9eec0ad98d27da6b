/*
 * Compares functions that sum a window of samples along a row or a column with sums taken directly
 * from the definition. The lists included at the end expand to one checkSums and one checkStatuses
 * call per function: the first compares pixels over several sizes, masks and placements, the
 * second the order in which arguments are rejected. The macros hold the statuses expected for
 * empty images, which differ by sample type and layout.
 */
#include "tzoi/filter.h"

#include "support/linearfilter.h"

using namespace tzo::test;

namespace {

template <class T>
using SumWindow = TzoResultCode (*)(const T*, int, Tzo32f*, int, TzoExtent, int maskSize, int anchor);

// `along` is {1, 0} for sums along rows and {0, 1} for those along columns.
template <class L, class T> void checkSums(const char* name, TzoExtent along, SumWindow<T> sumWindow)
{
    struct Case {
        TzoExtent size;
        int mask, anchor;
    };
    // The last three are beyond what 24 bits hold, almost and well beyond what 32 bits hold.
    const Case cases[] = {{{1, 1}, 1, 0},   {{9, 7}, 3, 1},     {{2100, 3}, 2, 1},
                          {{7, 5}, 300, 0}, {{2, 2}, 32768, 0}, {{2, 2}, 70000, 69999}};
    for (const Case& c : cases)
        for (const Placement placement : {Placement{}, Placement{1, 5}}) {
            // Windows extend as far as those of a kernel whose anchor counts from the other end.
            const TzoExtent window{along.width ? c.mask : 1, along.height ? c.mask : 1};
            // A window covers -anchor to mask - 1 - anchor around its pixel, so the second number
            // is how far it reaches right or down. Mask 300 with anchor 0 gives 299, mask 2 with
            // anchor 1 gives 0.
            const int reversed = c.mask - 1 - c.anchor;
            Surroundings<T> src(c.size, L::channels, window,
                                {along.width * reversed, along.height * reversed}, placement.gap,
                                placement.offset);
            src.fill([&, values = RandomValues<T>(c.mask)]() mutable {
                const T value = values();
                // Long masks get the largest value, or one less where the low six bits of the
                // random value are zero, so sums stay near the limit but still depend on position.
                // With 65535 as the largest, 32768 samples make at most 2147450880, just below
                // 2^31, and 70000 about 4.59 * 10^9, above 2^32.
                return c.mask < 1000 ? value : static_cast<T>(std::numeric_limits<T>::max() - !(value & 63));
            });
            Canvas<Tzo32f> dst(c.size, L::channels, placement), expected(c.size, L::channels, placement);
            expected.fill([&](int x, int y, int channel) {
                // The sum is exact in 64 bits and rounded once, at the conversion, so a function
                // that rounds along the way would differ.
                Tzo64s sum = 0;
                for (int i = -c.anchor; i < c.mask - c.anchor; ++i)
                    sum += src.get(x + i * along.width, y + i * along.height, channel);
                return static_cast<Tzo32f>(sum);
            });
            ASSERT_EQ(StatusOk,
                      sumWindow(src.region(), src.step, dst.data(), dst.step(), c.size, c.mask, c.anchor));
            ASSERT_TRUE(dst == expected)
                << name << " " << c.size.width << " x " << c.size.height << ", mask " << c.mask;
        }
}

template <class T>
void checkStatuses(const char* name, bool sizeFirst, TzoResultCode noWidth, TzoResultCode noHeight,
                   SumWindow<T> sumWindow)
{
    const T src[4] = {};
    Tzo32f dst[4] = {5};
    const auto status = [&](const T* src, TzoExtent size, int mask, int anchor) {
        return sumWindow(src, 0, dst, 0, size, mask, anchor);
    };
    EXPECT_EQ(sizeFirst ? StatusBadSize : StatusNullPointer, status(nullptr, {0, 0}, 0, 0)) << name;
    // The mask is judged before the anchor, which must lie from 0 to mask - 1: with a mask of 1,
    // both -1 and 1 are refused.
    EXPECT_EQ(StatusBadMaskSize, status(src, {1, 1}, 0, -1)) << name;
    EXPECT_EQ(StatusBadAnchor, status(src, {1, 1}, 1, -1)) << name;
    EXPECT_EQ(StatusBadAnchor, status(src, {1, 1}, 1, 1)) << name;
    EXPECT_EQ(noWidth, status(src, {0, 1}, 1, 0)) << name;
    EXPECT_EQ(noHeight, status(src, {1, 0}, 1, 0)) << name;
    // None of the calls may write, not even those that accept an empty image.
    EXPECT_EQ(5, dst[0]) << name;
}

} // namespace

#define TZO_SUM_WINDOW_ROW(name, T, layout)                                                                  \
    {                                                                                                        \
        const auto noPixel = std::is_same_v<T, Tzo16u> ? StatusBadSize : StatusOk;                           \
        checkSums<tzo::layout, T>(#name, {1, 0}, name);                                                      \
        checkStatuses<T>(#name, false, noPixel, noPixel, name);                                              \
    }
#define TZO_SUM_WINDOW_COLUMN(name, T, layout)                                                               \
    {                                                                                                        \
        constexpr bool sizeFirst = sizeof(T) == 2 && tzo::layout::channels == 3;                             \
        checkSums<tzo::layout, T>(#name, {0, 1}, name);                                                      \
        checkStatuses<T>(#name, sizeFirst, sizeFirst ? StatusBadSize : StatusNoMemory,                       \
                         sizeFirst ? StatusBadSize : StatusOk, name);                                        \
    }
TEST(SumWindow, EveryForm)
{
#include "filter/sumwindowcolumn.inc"
#include "filter/sumwindowrow.inc"
}

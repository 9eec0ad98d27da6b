/*
 * Checks box filters against means computed window by window from exact or 64f sums. The type of
 * the function pointer chooses the separate or the in-place check; both run all cases of eachCase
 * and ask mean for the expected pixel, whose rounding depends on pixel type, layout, mask and
 * whether the call is in place. Further tests cover the order of argument checks, sums at the
 * limits of their types, steps, and 32f windows that must not influence one another.
 */
#include "tzoi/box.h"

#include "support/core.h"
#include "support/windows.h"

#include <bit>
#include <cmath>
#include <numeric>

using namespace tzo::test;

namespace {

// The initial value sets the type of the running sum; a plain 0 would add up in int and could
// overflow.
template <class T> Tzo64s sumOf(const WindowValues<T>& values)
{
    return std::accumulate(values.begin(), values.end(), Tzo64s{0});
}

// 8-bit means: down; to the nearest, halves up; or with a reciprocal of 12 bits, rounded up.
Tzo8u down(Tzo64s sum, int area) { return static_cast<Tzo8u>(sum / area); }
// Doubling both sides keeps the half in integers: a sum of 5 over 2 pixels gives 12 / 4 = 3.
Tzo8u nearest(Tzo64s sum, int area) { return static_cast<Tzo8u>((2 * sum + area) / (2 * area)); }
Tzo8u quick(Tzo64s sum, int area)
{
    // The shift grows with the area to keep the reciprocal near 12 bits. For 3 x 3 it is 15 and
    // the reciprocal 3641: a sum of 4 gives 0 and a sum of 5 gives 1.
    const int shift = 11 + std::bit_width(unsigned(area));
    const Tzo64s reciprocal = ((1 << shift) + area - 1) / area;
    return static_cast<Tzo8u>((sum * reciprocal + (1 << (shift - 1))) >> shift);
}

// The order of the conditions matters, since each one assumes that those above it have failed.
// This overload is more specialized than the general one below, so 8u values come here.
template <class L> Tzo8u mean(const WindowValues<Tzo8u>& values, const WindowCase& c, bool inPlace)
{
    const int area = c.mask.width * c.mask.height, side = c.mask.width == c.mask.height ? c.mask.width : 0;
    // In place, a region no higher than the mask rounds differently from a higher one.
    const bool isLow = inPlace && c.size.height <= c.mask.height;
    const Tzo64s sum = sumOf(values);
    constexpr bool isC1 = L::channels == 1, isC4 = L::used == 4, isAC4 = L::keepsAlpha;
    // 90 x 90 is the largest area that can round in another way than down; eachCase has a mask on
    // either side of this limit.
    if (area > 8100) return down(sum, area);
    if (isC4) return (side == 3 || side == 5) && (isLow || !inPlace) ? down(sum, area) : quick(sum, area);
    if (isLow) return quick(sum, area);
    if (side == 3) return down(sum, area);
    if (!inPlace && ((side == 5 && !isAC4) || (side == 7 && isC1))) return nearest(sum, area);
    // This is reached in place only, with a region higher than the mask. It is the reciprocal of
    // quick for 25 pixels without the added half, so it rounds down. Being rounded up, it keeps
    // whole means: 25 * 2622 = 65550 gives 1, where 2621 would give 65525 and thus 0.
    if (side == 5 && isC1) return static_cast<Tzo8u>(sum * 2622 / 65536);
    return quick(sum, area);
}

template <class L, class T> T mean(const WindowValues<T>& values, const WindowCase& c, bool inPlace)
{
    const int area = c.mask.width * c.mask.height, side = c.mask.width == c.mask.height ? c.mask.width : 0;
    if constexpr (std::is_floating_point_v<T>)
        return static_cast<T>(std::accumulate(values.begin(), values.end(), 0.0) * (1.0 / area));
    else {
        // Signed values are moved up by 32768 before rounding, so that floor and halves to even
        // apply to non-negative numbers. For 16s, a sum of -4 over 3 x 3 becomes about 32767.56,
        // which gives 0 when rounded to the nearest and -1 when rounded down.
        const Tzo64s offset = -Tzo64s{std::numeric_limits<T>::min()};
        const Tzo32f mean =
            static_cast<Tzo32f>(sumOf(values) + offset * area) * (1 / static_cast<Tzo32f>(area));
        // The offset is 0 for unsigned types, which therefore do not take the rounding down.
        const bool isDown = offset && L::used == 4 && (side == 3 || side == 5) &&
                            (!inPlace || c.size.height <= c.mask.height);
        return static_cast<T>((isDown ? std::floor(mean) : std::nearbyint(mean)) -
                              static_cast<Tzo32f>(offset));
    }
}

template <class F> void eachCase(F check)
{
    for (const WindowCase& c : windowCases)
        for (const Placement placement : {Placement{}, Placement{1, 5}}) check(c, placement);
    check({{2, 2}, {90, 90}, {3, 4}}, Placement{});
    // More than 16 bits, 32 bits and 32f numbers hold.
    check({{2, 2}, {91, 90}, {3, 4}}, Placement{});
    check({{1, 1}, {182, 181}, {0, 180}}, Placement{});
}

template <class T>
using Filter = TzoResultCode (*)(const T*, int, T*, int, TzoExtent size, TzoExtent mask, TzoCoord anchor);
template <class T>
using FilterInPlace = TzoResultCode (*)(T*, int, TzoExtent size, TzoExtent mask, TzoCoord anchor);

// The last argument of mean is the one difference in the expectation between this overload and the
// next, which takes filters with a single image.
template <class L, class T> void check(const char* name, Filter<T> filter)
{
    eachCase([&](const WindowCase& c, Placement placement) {
        checkSeparate<L, T>(
            name, c, placement,
            [&](const T* src, int srcStep, T* dst, int dstStep) {
                return filter(src, srcStep, dst, dstStep, c.size, c.mask, c.anchor);
            },
            [&](const WindowValues<T>& values) { return mean<L>(values, c, false); });
    });
}
template <class L, class T> void check(const char* name, FilterInPlace<T> filter)
{
    eachCase([&](const WindowCase& c, Placement placement) {
        checkInPlace<L, T>(
            name, c, placement,
            [&](T* image, int step) { return filter(image, step, c.size, c.mask, c.anchor); },
            [&](const WindowValues<T>& values) { return mean<L>(values, c, true); });
    });
}

// The first failure decides.
template <class T> void checkStatuses(const char* name, auto filter)
{
    T image[16] = {};
    EXPECT_EQ(StatusNullPointer, filter(nullptr, 0, TzoExtent{0, 0}, TzoExtent{0, 0}, TzoCoord{-1, 0}))
        << name;
    EXPECT_EQ(StatusBadStep, filter(image, 0, TzoExtent{0, 0}, TzoExtent{0, 0}, TzoCoord{-1, 0})) << name;
    EXPECT_EQ(StatusBadSize, filter(image, 64, TzoExtent{1, 0}, TzoExtent{0, 0}, TzoCoord{-1, 0})) << name;
    EXPECT_EQ(StatusBadMaskSize, filter(image, 64, TzoExtent{1, 1}, TzoExtent{0, 1}, TzoCoord{-1, 0}))
        << name;
    // An anchor has to lie within the mask, so a 1 x 1 mask accepts nothing but (0, 0).
    for (const TzoCoord anchor : {TzoCoord{-1, 0}, {1, 0}, {0, -1}, {0, 1}})
        EXPECT_EQ(StatusBadAnchor, filter(image, 64, TzoExtent{1, 1}, TzoExtent{1, 1}, anchor)) << name;
}
template <class T> void checkStatuses(const char* name, Filter<T> filter)
{
    // 64f checks its arguments in another order, which the Steps test covers.
    if (std::is_same_v<T, Tzo64f>) return;
    T other[16] = {};
    // The source and then the destination take the faulty pointer and step, while the other image
    // stays valid.
    checkStatuses<T>(name,
                     [&](T* src, int step, auto... rest) { return filter(src, step, other, 64, rest...); });
    checkStatuses<T>(name,
                     [&](T* dst, int step, auto... rest) { return filter(other, 64, dst, step, rest...); });
}
template <class T> void checkStatuses(const char* name, FilterInPlace<T> filter)
{
    checkStatuses<T>(name, [&](auto... arguments) { return filter(arguments...); });
}

} // namespace

#define TZO_FILTER_BOX_R(name, T, layout)                                                                    \
    check<tzo::layout, T>(#name, name);                                                                      \
    checkStatuses<T>(#name, name);
// One macro serves both kinds, because the overloads tell them apart by the pointer type.
#define TZO_FILTER_BOX_IR TZO_FILTER_BOX_R
TEST(FilterBox, EveryForm)
{
#include "box/filterbox.inc"
}

// The largest sums: each mask is a little too large for one type of them.
TEST(FilterBox, WhiteStaysWhite)
{
    const auto check = []<class T>(Filter<T> filter, TzoExtent mask) {
        const std::vector<T> white(mask.width * mask.height, std::numeric_limits<T>::max());
        T mean = 0;
        ASSERT_EQ(StatusOk, filter(white.data(), mask.width * sizeof(T), &mean, sizeof(T), {1, 1}, mask, {}));
        EXPECT_EQ(white[0], mean) << mask.width << " x " << mask.height;
    };
    // 258 * 255 = 65790 passes 16 bits.
    check(tzoiFilterBox_8u_C1R, {43, 6});
    // 2902 * 2902 * 255 = 2147509020 passes the largest signed 32-bit number, 2147483647.
    check(tzoiFilterBox_8u_C1R, {2902, 2902});
    // 32942 * 65535 = 2158853970 passes it too, for 16u.
    check(tzoiFilterBox_16u_C1R, {182, 181});
}

// The R form with one image for both is the IR form, which rounds 5 x 5 down.
TEST(FilterBox, OneImageForBoth)
{
    Tzo8u image[100] = {}, separate = 0;
    // This is the far corner of the first window, whose mean is 13 / 25 = 0.52: 1 to the nearest,
    // 0 rounded down.
    image[44] = 13;
    ASSERT_EQ(StatusOk, tzoiFilterBox_8u_C1R(image, 10, &separate, 1, {1, 1}, {5, 5}, {0, 0}));
    // The height of 6 exceeds that of the mask, which selects the rounding down in place. A source
    // step of 1 is too short for a row of windows, yet the call is expected to succeed.
    ASSERT_EQ(StatusOk, tzoiFilterBox_8u_C1R(image, 1, image, 10, {1, 6}, {5, 5}, {0, 0}));
    EXPECT_EQ(1, separate);
    EXPECT_EQ(0, image[0]);
}

// What the sums of 32f pixels cannot hold together stays in the windows that it belongs to.
TEST(FilterBox, NothingCarriesOver)
{
    constexpr int width = 90, height = 40, mask = 9;
    // The source has mask - 1 more columns and rows than the result, so that all windows lie
    // inside it.
    std::vector<Tzo32f> src((width + mask - 1) * (height + mask - 1), 0.1F), dst(width * height);
    const int srcStep = (width + mask - 1) * sizeof(Tzo32f);
    const struct {
        int x, y;
        Tzo32f value;
    } odd[] = {{20, 12, 1e30F}, {50, 14, INFINITY}, {70, 20, NAN}};
    // A running sum that adds and later subtracts such a value would not recover: 1e30 swallows
    // the small digits, and infinity minus infinity is NaN.
    for (const auto& o : odd) src[o.y * (width + mask - 1) + o.x] = o.value;
    ASSERT_EQ(StatusOk, tzoiFilterBox_32f_C1R(src.data(), srcStep, dst.data(), width * sizeof(Tzo32f),
                                              {width, height}, {mask, mask}, {0, 0}));
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const bool isPlain = std::none_of(std::begin(odd), std::end(odd), [&](const auto& o) {
                return x <= o.x && o.x < x + mask && y <= o.y && o.y < y + mask;
            });
            ASSERT_EQ(isPlain, dst[y * width + x] == 0.1F) << x << ", " << y;
        }
}

// Sums run while they are exact, and go on in their fixed order from any row that ends this: no result shows
// which, in place or not, and each is what its window gives by itself.
TEST(FilterBox, FloatsDependOnTheirWindowsOnly)
{
    // The source measures size + mask - 1, here 21 + 24 by 12 + 7. The odd rows include the first
    // and last one, and both sides of the end of the first window at row 7.
    constexpr TzoExtent size{21, 12}, mask{25, 8}, all{45, 19};
    constexpr int step = all.width * sizeof(Tzo32f);
    for (const Tzo32f odd : {1e-9F, -0.0F, 3e19F, INFINITY})
        for (const int row : {0, 3, 7, 8, 18}) {
            std::mt19937 random(row);
            std::vector<Tzo32f> src(all.width * all.height);
            for (Tzo32f& value : src) value = odd == 0 ? 0 : 1 + static_cast<Tzo32f>(random()) / 0x1p32F;
            // -0.0 compares equal to 0, so this case fills everything from the row downwards with
            // -0.0 below rows of +0.0. The other cases put nine odd pixels at the start of the
            // row.
            std::fill_n(&src[row * all.width], odd == 0 ? (all.height - row) * all.width : 9, odd);
            std::vector<Tzo32f> image = src, bordered = src;
            ASSERT_EQ(StatusOk, tzoiFilterBox_32f_C1IR(image.data(), step, size, mask, {0, 0}));
            // The border filter centres its mask, with 12 columns to the left and 3 rows above.
            // Starting there gives pixel (x, y) the same window as the anchor (0, 0) does in the
            // other call.
            Tzo32f* const centre = &bordered[3 * all.width + 12];
            int bytes;
            tzoiFilterBoxBorderGetBufferSize(size, mask, TzoPixel32f, 1, &bytes);
            std::vector<Tzo8u> buffer(bytes);
            ASSERT_EQ(StatusOk, tzoiFilterBoxBorder_32f_C1R(centre, step, centre, step, size, mask,
                                                            TzoBorderInMemory, nullptr, buffer.data()));
            for (int y = 0; y < size.height; ++y)
                for (int x = 0; x < size.width; ++x) {
                    const int at = y * all.width + x;
                    Tzo32f alone = 0;
                    ASSERT_EQ(StatusOk,
                              tzoiFilterBox_32f_C1R(&src[at], step, &alone, 4, {1, 1}, mask, {0, 0}));
                    // Comparing bits tells -0.0 from +0.0, which == would not.
                    for (const Tzo32f mean : {image[at], centre[at]})
                        ASSERT_EQ(std::bit_cast<Tzo32u>(alone), std::bit_cast<Tzo32u>(mean))
                            << x << ", " << y << ", " << odd << " in row " << row;
                }
        }
}

TEST(FilterBox, Steps)
{
    const Tzo32f src[64] = {};
    Tzo32f dst[64];
    const auto status32f = [&](int srcStep, int dstStep) {
        return tzoiFilterBox_32f_C1R(src, srcStep, dst, dstStep, {3, 2}, {2, 1}, {0, 0});
    };
    // A source row spans 3 + 2 - 1 = 4 pixels or 16 bytes, a result row 3 pixels or 12 bytes.
    EXPECT_EQ(StatusOk, status32f(16, 12));
    EXPECT_EQ(StatusBadStep, status32f(15, 12));
    EXPECT_EQ(StatusBadStep, status32f(16, 11));

    // With more channels, only some calls mind a packed source, whose last windows run into the next row.
    const struct {
        Filter<Tzo32f> filter;
        int channels;
        TzoExtent size, mask;
        TzoResultCode status;
    } packed[] = {{tzoiFilterBox_32f_C3R, 3, {9, 2}, {3, 2}, StatusBadStep},
                  {tzoiFilterBox_32f_C3R, 3, {9, 2}, {8, 2}, StatusBadStep},
                  {tzoiFilterBox_32f_C3R, 3, {9, 2}, {6, 2}, StatusOk},
                  {tzoiFilterBox_32f_C3R, 3, {8, 2}, {3, 3}, StatusOk},
                  {tzoiFilterBox_32f_C4R, 4, {3, 2}, {2, 2}, StatusBadStep},
                  {tzoiFilterBox_32f_C4R, 4, {9, 2}, {3, 1}, StatusOk},
                  {tzoiFilterBox_32f_C4R, 4, {9, 1}, {3, 3}, StatusOk},
                  {tzoiFilterBox_32f_AC4R, 4, {2, 2}, {3, 3}, StatusOk}};
    for (const auto& c : packed) {
        const std::vector<Tzo32f> ones(200, 1);
        std::vector<Tzo32f> means(200);
        // The step covers the region alone, without the mask.width - 1 further pixels that the
        // last windows read.
        const int step = c.size.width * c.channels * sizeof(Tzo32f);
        EXPECT_EQ(c.status, c.filter(ones.data(), step, means.data(), step, c.size, c.mask, {0, 0}))
            << &c - packed;
        // A refused call leaves the result at its initial 0.
        EXPECT_EQ(c.status == StatusOk ? 1 : 0, means[0]);
    }

    // 64f has an order of its own, and takes any anchor.
    const Tzo64f from[] = {1, 2, 3, 4, 5, 6, 7, 8};
    Tzo64f to[8] = {};
    const auto status64f = [&](const Tzo64f* from, int srcStep, int dstStep, TzoExtent size, TzoExtent mask) {
        return tzoiFilterBox_64f_C1R(from, srcStep, to, dstStep, size, mask, {-3, 0});
    };
    EXPECT_EQ(StatusNullPointer, status64f(nullptr, 0, 0, {0, 0}, {0, 0}));
    // An empty mask counts as a bad size here, and is found before the steps.
    EXPECT_EQ(StatusBadSize, status64f(from, 0, 0, {2, 1}, {0, 1}));
    EXPECT_EQ(StatusBadStep, status64f(from, 23, 16, {2, 1}, {2, 1}));
    EXPECT_EQ(StatusBadStep, status64f(from, 24, 15, {2, 1}, {2, 1}));
    EXPECT_EQ(StatusOk, status64f(from, 24, 16, {2, 1}, {2, 1}));
    // The anchor of -3 starts each window three pixels to the right, so the first mean is (4 + 5)
    // / 2.
    EXPECT_EQ(4.5, to[0]);
    EXPECT_EQ(5.5, to[1]);
}

TEST(FilterBox, OutOfMemory)
{
    Tzo8u image[100] = {};
    checkOutOfMemory([&] { return tzoiFilterBox_8u_C1IR(image, 10, {4, 4}, {3, 3}, {0, 0}); });
}

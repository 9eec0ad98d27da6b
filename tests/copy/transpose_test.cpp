/*
 * Transposes images into new memory and in place, and compares them with a plain swap of
 * coordinates. The list in transpose.inc is included twice with different macros, so forms with
 * two images go through both `checkNewImage` and `checkInPlace`. Sizes and row steps are chosen to
 * reach block edges, rows that compete for the cache, and non-temporal stores. For the last,
 * `checkNewImage` changes the global `core.cacheSize` and sets it to -1 at the end.
 */
#include "tzoi/copy.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/core.h"

using namespace tzo::test;

namespace {

// Values are bits of their width: what they mean must not matter.
template <class T> using Picture = Canvas<tzo::Bits<sizeof(T)>>;

template <class T> Picture<T> randomPicture(TzoExtent size, int channels, Placement placement)
{
    Picture<T> picture(size, channels, placement);
    return picture.fill(RandomValues<tzo::Bits<sizeof(T)>>(1));
}
template <class T> Picture<T> transposed(const Picture<T>& picture, int channels, Placement placement)
{
    // Width and height change places: 7 x 9 becomes 9 x 7, and its pixel (8, 2) comes from (2, 8).
    Picture<T> result({picture.extent().height, picture.extent().width}, channels, placement);
    return result.fill([&](int x, int y, int channel) { return picture.get(y, x, channel); });
}

template <class T, class L, class Call> void checkNewImage(const char* name, Call call)
{
    constexpr int channels = L::channels;
    const auto check = [&](TzoExtent size, Placement from, Placement to) {
        const auto src = randomPicture<T>(size, channels, from);
        const auto expected = transposed<T>(src, channels, to);
        // Has the same placement as `expected`, so the two canvases can be compared directly.
        Picture<T> dst(expected.extent(), channels, to);
        ASSERT_EQ(StatusOk, call((const T*)src.data(), src.step(), (T*)dst.data(), dst.step(), size));
        ASSERT_TRUE(dst == expected) << name << " " << size.width << " x " << size.height << ", steps "
                                     << src.step() << " and " << dst.step();
    };
    // Around the sides of blocks and tiles.
    for (const TzoExtent size : {TzoExtent{1, 1},
                                 {1, 70},
                                 {70, 1},
                                 {7, 9},
                                 {3, 3},
                                 {70, 20},
                                 {14, 70},
                                 {16, 32},
                                 {33, 65},
                                 {130, 100}})
        for (const Placement from : placements)
            for (const Placement to : placements) check(size, from, to);

    // Rows that share cache sets.
    check({70, 100}, {}, {0, 4096 - 100 * channels * int{sizeof(T)}});

    // Non-temporal stores, to rows that start with a cache line, and where they don't.
    core.cacheSize = 1 << 20;
    // One row more than fits into the cache size: for single bytes 1048576 / 523 + 1 = 2005 rows,
    // or 1048615 bytes.
    const int width = 523, height = core.cacheSize / (width * channels * int{sizeof(T)}) + 1;
    // The result's rows are `height` pixels long. For 2005 bytes the remainder is 21, so 43 more
    // bring the step to 2048; a remainder of 0 adds a whole line, which does no harm.
    const int toNextLine = 64 - height * channels * int{sizeof(T)} % 64;
    check({width, height}, {1, 3}, {0, toNextLine});
    check({width, height}, {1, 3}, {0, toNextLine, true});
    check({width, height}, {1, 3}, {5, 3});
    // Also reached after a failed comparison, because the ASSERT leaves only the lambda.
    core.cacheSize = -1;
}

template <class T, class L, class Call> void checkInPlace(const char* name, Call call)
{
    // Gives a step of 4096 bytes for the side of 100; the other sides get the same padding and so
    // another step.
    const Placement sharingSets{0, 4096 - 100 * L::channels * int{sizeof(T)}};
    for (const int side : {1, 2, 16, 33, 64, 100, 131})
        for (const Placement placement : {placements[0], placements[1], placements[2], sharingSets}) {
            auto image = randomPicture<T>({side, side}, L::channels, placement);
            // Must be made before the call, which overwrites the source.
            const auto expected = transposed<T>(image, L::channels, placement);
            ASSERT_EQ(StatusOk, call((T*)image.data(), image.step(), image.extent()));
            ASSERT_TRUE(image == expected) << name << " " << side << ", step " << image.step();
        }
}

} // namespace

TEST(Transpose, NewImage)
{
#define TZO_TRANSPOSE_R(name, T, layout) checkNewImage<T, tzo::layout>(#name, name);
// Forms that work in place have no second image, so they expand to nothing here.
#define TZO_TRANSPOSE_IR(name, T, layout)
#include "copy/transpose.inc"
#undef TZO_TRANSPOSE_R
#undef TZO_TRANSPOSE_IR
}

TEST(Transpose, InPlace)
{
// Passing one image as source and destination, with the same step, asks a form with two images to
// work in place.
#define TZO_TRANSPOSE_R(name, T, layout)                                                                     \
    checkInPlace<T, tzo::layout>(                                                                            \
        #name, [](T* image, int step, TzoExtent size) { return name(image, step, image, step, size); });
#define TZO_TRANSPOSE_IR(name, T, layout) checkInPlace<T, tzo::layout>(#name, name);
#include "copy/transpose.inc"
}

TEST(Transpose, Statuses)
{
    const Tzo16u src[12] = {};
    Tzo16u dst[12] = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12};
    EXPECT_EQ(StatusNullPointer, tzoiTranspose_16u_C1R(nullptr, 8, dst, 6, {0, 3}));
    EXPECT_EQ(StatusNullPointer, tzoiTranspose_16u_C1R(src, 8, nullptr, 6, {4, 3}));
    // Equal pointers with unequal sides would be a bad size, yet null is reported first.
    EXPECT_EQ(StatusNullPointer, tzoiTranspose_16u_C1R(nullptr, 8, nullptr, 8, {4, 3}));
    EXPECT_EQ(StatusBadSize, tzoiTranspose_16u_C1R(src, 8, dst, 6, {0, 3}));
    EXPECT_EQ(StatusBadSize, tzoiTranspose_16u_C1R(src, 8, dst, 6, {4, -1}));
    // In place the sides must be equal, because 4 x 3 pixels would need another shape; the next
    // forms follow the same rule.
    EXPECT_EQ(StatusBadSize, tzoiTranspose_16u_C1R(dst, 8, dst, 8, {4, 3}));
    EXPECT_EQ(StatusNullPointer, tzoiTranspose_16u_C1IR(nullptr, 8, {4, 3}));
    EXPECT_EQ(StatusBadSize, tzoiTranspose_16u_C1IR(dst, 8, {4, 3}));
    EXPECT_EQ(StatusBadSize, tzoiTranspose_16u_C1IR(dst, 8, {0, 0}));
    // The numbers 1 to 12 reveal any write by a refused call.
    for (int i = 0; i < 12; ++i) EXPECT_EQ(i + 1, dst[i]);
}

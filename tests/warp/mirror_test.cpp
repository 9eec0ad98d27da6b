/*
 * Compares mirror functions with a slow model that moves one value at a time. mirror.inc is
 * included twice with other meanings of its macros: first to run functions from one image to
 * another, then in place, where those with two pointers get the same one twice. Whole pictures are
 * compared, so values that a layout does not use must survive too. The remaining tests fix the
 * order of the status checks and the overlaps that diagonals refuse.
 */
#include "tzoi/mirror.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/core.h"

#include <numeric>

using namespace tzo::test;

namespace {

// Values are bits of their width: what they mean must not matter.
template <class T> using Picture = Canvas<tzo::Bits<sizeof(T)>>;

constexpr TzoAxis axes[] = {TzoAxisHorizontal, TzoAxisVertical, TzoAxisBoth};

// What dst holds when src has been mirrored into it.
template <class L, class P> P mirrored(P dst, const P& src, TzoAxis axis)
{
    // dst comes by value with its old contents, which is what channels from L::used on keep. The
    // bindings are copied in the capture because C++17 lambdas cannot capture them directly.
    const auto [width, height] = dst.extent();
    dst.each([&, width = width, height = height](int x, int y, int channel) {
        if (channel >= L::used) return;
        const int fromX = axis == TzoAxisHorizontal ? x : width - 1 - x;
        const int fromY = axis == TzoAxisVertical ? y : height - 1 - y;
        const bool isDiagonal = axis == TzoAxisMainDiagonal || axis == TzoAxisSecondDiagonal;
        // For a diagonal, src is as wide as dst is high. With dst 1 x 7, (0, 6) comes from (6, 0)
        // about the main diagonal and from (0, 0) about the other.
        dst.set(x, y, channel,
                !isDiagonal                   ? src.get(fromX, fromY, channel)
                : axis == TzoAxisMainDiagonal ? src.get(y, x, channel)
                                              : src.get(height - 1 - y, width - 1 - x, channel));
    });
    return dst;
}

template <class T> Picture<T> randomPicture(TzoExtent size, int channels, Placement placement, unsigned seed)
{
    return Picture<T>(size, channels, placement).fill(RandomValues<tzo::Bits<sizeof(T)>>(seed));
}

template <class T, class L, class Mirror> void checkNewImage(const char* name, Mirror mirror)
{
    const auto check = [&](TzoExtent size, TzoAxis axis, Placement from, Placement to) {
        const bool isDiagonal = axis > TzoAxisBoth;
        const TzoExtent srcSize = isDiagonal ? TzoExtent{size.height, size.width} : size;
        const auto src = randomPicture<T>(srcSize, L::channels, from, 1);
        // Another seed than the source's, so that values left alone can be told from copied ones.
        // The model has to read dst before the function changes it.
        auto dst = randomPicture<T>(size, L::channels, to, 2);
        const auto expected = mirrored<L>(dst, src, axis);
        ASSERT_EQ(StatusOk, mirror((const T*)src.data(), src.step(), (T*)dst.data(), dst.step(), size, axis));
        ASSERT_TRUE(dst == expected) << name << ", axis " << axis << ", " << size.width << " x "
                                     << size.height;
    };
    for (const TzoExtent size : {TzoExtent{2, 2}, {3, 5}, {17, 2}, {64, 4}, {101, 3}})
        for (const Placement from : placements)
            for (const Placement to : placements)
                for (const TzoAxis axis : axes) check(size, axis, from, to);
    if constexpr (L::channels == 1)
        for (const TzoAxis axis : {TzoAxisMainDiagonal, TzoAxisSecondDiagonal})
            for (const TzoExtent size : {TzoExtent{1, 1}, {1, 7}, {40, 33}}) check(size, axis, {}, {4, 8});

    // Non-temporal stores, to rows that start with a cache line, and where they don't.
    core.cacheSize = 1 << 20;
    // Just more rows than the cache size holds: with one byte per pixel, 1048576 / 1801 gives 582,
    // and 583 rows take 1049983 bytes.
    const int width = 1801, height = core.cacheSize / (width * L::channels * int{sizeof(T)}) + 1;
    check({width, height}, TzoAxisVertical, {1, 3}, {});
    check({width, height}, TzoAxisBoth, {1, 3}, {5, 3, true});
    // A failed ASSERT leaves just the lambda check, so this line still runs and the size set above
    // does not reach later tests.
    core.cacheSize = -1;
}

template <class T, class L, class Mirror> void checkInPlace(const char* name, Mirror mirror)
{
    for (const TzoExtent size : {TzoExtent{2, 2}, {3, 5}, {17, 4}, {4001, 3}})
        for (const Placement placement : placements)
            for (const TzoAxis axis : axes) {
                auto image = randomPicture<T>(size, L::channels, placement, 1);
                // image is source and destination here, but the model writes to its own copy and
                // so reads values that are still unchanged.
                const auto expected = mirrored<L>(image, image, axis);
                ASSERT_EQ(StatusOk, mirror((T*)image.data(), image.step(), size, axis));
                ASSERT_TRUE(image == expected) << name << ", axis " << axis << ", " << size.width;
            }
}

} // namespace

TEST(Mirror, NewImage)
{
#define TZO_MIRROR_R(name, T, layout) checkNewImage<T, tzo::layout>(#name, name);
#define TZO_MIRROR_IR(name, T, layout)
#include "warp/mirror.inc"
#undef TZO_MIRROR_R
#undef TZO_MIRROR_IR
}

TEST(Mirror, InPlace)
{
#define TZO_MIRROR_R(name, T, layout)                                                                        \
    checkInPlace<T, tzo::layout>(#name, [](T* image, int step, TzoExtent size, TzoAxis axis) {               \
        return name(image, step, image, step, size, axis);                                                   \
    });
#define TZO_MIRROR_IR(name, T, layout) checkInPlace<T, tzo::layout>(#name, name);
#include "warp/mirror.inc"
}

TEST(Mirror, Statuses)
{
    const Tzo16u src[12] = {};
    Tzo16u dst[24] = {1, 2, 3};
    const auto mirror = [&](int srcStep, int dstStep, TzoExtent size, TzoAxis axis) {
        return tzoiMirror_16u_C1R(src, srcStep, dst, dstStep, size, axis);
    };
    // Several errors at once show the order of the checks: pointers, an empty size, the axis, and
    // then the two rows or columns that the axis needs.
    EXPECT_EQ(StatusNullPointer, tzoiMirror_16u_C1R(nullptr, 8, dst, 8, {0, 3}, 9));
    EXPECT_EQ(StatusBadSize, mirror(8, 8, {0, 3}, 9));
    EXPECT_EQ(StatusBadAxis, mirror(8, 8, {4, 1}, 9));
    EXPECT_EQ(StatusBadSize, mirror(8, 8, {4, 1}, TzoAxisHorizontal));
    EXPECT_EQ(StatusBadSize, mirror(8, 8, {1, 3}, TzoAxisBoth));
    EXPECT_EQ(StatusBadAxis, tzoiMirror_16u_C3R(src, 6, dst, 6, {1, 2}, TzoAxisMainDiagonal));
    EXPECT_EQ(StatusBadAxis, tzoiMirror_16u_C1IR(dst, 6, {3, 3}, TzoAxisMainDiagonal));

    // Diagonals look at the steps before the size. Step 7 is long enough for three values of two
    // bytes, but it is odd.
    EXPECT_EQ(StatusBadStep, mirror(0, 8, {0, 3}, TzoAxisMainDiagonal));
    EXPECT_EQ(StatusBadStep, mirror(7, 8, {3, 3}, TzoAxisMainDiagonal));
    EXPECT_EQ(StatusBadSize, mirror(8, 8, {0, 3}, TzoAxisMainDiagonal));
    // Into the rows of the source, and beside them.
    EXPECT_EQ(StatusNotSupported, tzoiMirror_16u_C1R(dst, 8, dst, 8, {2, 2}, TzoAxisMainDiagonal));
    // A step of 8 bytes is 4 values: the source holds values 0, 1, 4 and 5, the destination 5, 6,
    // 9 and 10, so they share one. From dst + 2 it is 2, 3, 6 and 7, which fit between the
    // source's.
    EXPECT_EQ(StatusNotSupported, tzoiMirror_16u_C1R(dst, 8, dst + 5, 8, {2, 2}, TzoAxisMainDiagonal));
    // Has to precede the last call, which does write.
    for (int i = 0; i < 24; ++i) EXPECT_EQ(i < 3 ? i + 1 : 0, dst[i]) << "written in spite of an error";
    EXPECT_EQ(StatusOk, tzoiMirror_16u_C1R(dst, 8, dst + 2, 8, {2, 2}, TzoAxisMainDiagonal));
}

// Rows that are longer than their step, regions that cross, and their neighbours, which do neither.
TEST(Mirror, DiagonalsRefuseImagesThatOverlap)
{
    // The first source is bytes 0 to 3, and its destination, bytes 2, 12, 22 and 32, meets it in
    // byte 2; from byte 4 on it does not. In the third case the source, bytes 4 to 7, meets the
    // destination in byte 6.
    const struct {
        int src, srcStep, dst, dstStep;
        TzoExtent size;
        TzoResultCode expected;
    } cases[] = {{0, 1, 2, 10, {1, 4}, StatusNotSupported},
                 {0, 1, 4, 10, {1, 4}, StatusOk},
                 {4, 4, 2, 4, {1, 4}, StatusNotSupported},
                 {8, 4, 0, 4, {4, 2}, StatusOk}};
    for (const auto& c : cases) {
        std::vector<Tzo8u> block(40);
        std::iota(block.begin(), block.end(), Tzo8u{0});
        const auto before = block;
        EXPECT_EQ(c.expected, tzoiMirror_8u_C1R(&block[c.src], c.srcStep, &block[c.dst], c.dstStep, c.size,
                                                TzoAxisMainDiagonal))
            << &c - cases;
        EXPECT_EQ(c.expected != StatusOk, block == before) << &c - cases;
    }
}

TEST(Mirror, OneRowInPlaceHasNoStep)
{
    std::vector<Tzo8u> row{1, 2, 3, 4, 5};
    // The same memory with steps 5 and 8. With a single row no step leads to another one, so this
    // still has to work in place.
    EXPECT_EQ(StatusOk, tzoiMirror_8u_C1R(row.data(), 5, row.data(), 8, {5, 1}, TzoAxisVertical));
    EXPECT_EQ((std::vector<Tzo8u>{5, 4, 3, 2, 1}), row);
}

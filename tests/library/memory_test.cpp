/*
 * Checks the image allocators: 64-byte alignment, rows padded to 64 bytes, and refusal of bad
 * sizes. checkMalloc runs on a list of typed forms, while the other tests use the counters in core
 * to limit allocations and to see how much was asked for.
 */
#include "tzoi/memory.h"

#include "frame/image.h"
#include "support/core.h"

#include <cstring>

using tzo::test::core;

namespace {

template <class T, class L, class Call> void checkMalloc(const char* name, Call allocate)
{
    SCOPED_TRACE(name);
    constexpr int pixel = L::channels * sizeof(T), height = 3;
    // With pixels of 3 bytes these widths are 1, 21, 22 and 1000: 21 pixels take 63 bytes and a
    // step of 64, one more takes 66 and a step of 128.
    for (const int width : {1, 64 / pixel, 64 / pixel + 1, 1000}) {
        int step = 0;
        T* const image = allocate(width, height, &step);
        ASSERT_NE(nullptr, image);
        EXPECT_EQ(0U, reinterpret_cast<std::uintptr_t>(image) % 64);
        EXPECT_EQ((width * pixel + 63) / 64 * 64, step);
        std::memset(image, 1, std::size_t{height} * step);
        tzoiFree(image);
    }
    for (const TzoExtent bad : {TzoExtent{0, 1}, {1, 0}, {-1, -1}, {INT32_MAX, 1}}) {
        if (bad.width == INT32_MAX && pixel == 1) continue;
        int step = 7;
        EXPECT_EQ(nullptr, allocate(bad.width, bad.height, &step));
        EXPECT_EQ(0, step);
    }
    EXPECT_EQ(nullptr, allocate(1, 1, nullptr));
}

} // namespace

TEST(Malloc, EveryForm)
{
#define TZO_MALLOC(name, T, layout) checkMalloc<T, tzo::layout>(#name, name);
#include "library/malloc.inc"
    EXPECT_EQ(0, core.blocks);
}

TEST(Malloc, OutOfMemory)
{
    int step = 0;
    tzo::test::checkOutOfMemory([&] {
        step = 0;
        void* const image = tzoiMalloc_8u_C3(100, 100, &step);
        tzoiFree(image);
        return image ? StatusOk : StatusNoMemory;
    });
    // 100 pixels of 3 bytes take 300 bytes, padded to 320.
    EXPECT_EQ(320, step); // also when there is none
}

TEST(Malloc, AsksForMoreThanTwoGigabytes)
{
    int step = 0;
    core.allocations = 0;
    EXPECT_EQ(nullptr, tzoiMalloc_32f_C4(100'000, 100'000, &step));
    EXPECT_EQ(1'600'000, step);
    EXPECT_EQ(160'000'000'000, core.length);
}

TEST(Malloc, RefusesSizesThatWrapOrAreNone)
{
    int step = 7;
    // The row takes 2^32 + 16 bytes, which 32 bits would cut to 16.
    EXPECT_EQ(nullptr, tzoiMalloc_32f_C4((1 << 28) + 1, 1, &step)); // 4 GB and one pixel
    EXPECT_EQ(nullptr, tzoMalloc(0));
}

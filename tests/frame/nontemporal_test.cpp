/*
 * Checks how a row is cut into spans for plain and streaming stores. forEachSpan hands its spans
 * to a callback that stores nothing and only tests them: they must follow each other without a
 * gap, and streamed ones must cover whole 64-byte lines. Every start offset within a line is tried
 * with several pixel layouts and row lengths.
 */
#include "frame/simd/nontemporal.h"

#include <gtest/gtest.h>

using namespace tzo;

// Pixels are the same either way, so only this test sees a row that mixes both kinds of stores in a cache
// line.
TEST(Stores, OnlyWholeLinesAreStreamed)
{
    alignas(64) static const char memory[64] = {};
    constexpr StorePattern patterns[] = {{1, 1},  {1, 32},    {1, 96, 3}, {2, 16, 4},
                                         {3, 16}, {3, 32, 2}, {12, 1},    {4, 8}};
    for (const auto& [bytes, block, pixel] : patterns)
        for (int offset = 0; offset < 64; ++offset)
            for (const std::ptrdiff_t pixels : {1, 61, 4096, 4097, 4111, 4159}) {
                const std::ptrdiff_t count = pixels * pixel, pixelBytes = pixel * bytes;
                std::ptrdiff_t written = 0, streamed = 0;
                bool isSound = true;
                const auto write = [&, bytes = bytes, block = block, pixel = pixel](auto begin, auto end,
                                                                                    bool isStreamed) {
                    const std::ptrdiff_t length = end - begin;
                    // A row shorter than one block may still come as a single short span.
                    isSound &= begin == written && begin % pixel == 0 && length >= std::min(block, count);
                    if (isStreamed)
                        isSound &= (offset + begin * bytes) % 64 == 0 && length * bytes % 64 == 0 &&
                                   length % block == 0;
                    written = end;
                    streamed += isStreamed ? length : 0;
                };
                forEachSpan(memory + offset, count, true, {bytes, block, pixel}, write);
                // The lowest set bit of the pixel size decides: pixels of 6 bytes give 2, so from
                // an odd offset none starts on a line and nothing may be streamed.
                const bool canStream = pixels > 64 && offset % (pixelBytes & -pixelBytes) == 0;
                ASSERT_TRUE(isSound && written == count && (canStream ? 2 * streamed > count : streamed == 0))
                    << pixels << " pixels of " << pixelBytes << " bytes at " << offset << ": " << streamed;
            }
}

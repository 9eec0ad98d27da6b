/*
 * Tests fixed filters that extrapolate beyond the image border. checkBorders builds a
 * BorderedSource, computes the expected pixels from the filter's weights with resultAt, and
 * compares them with the function's result, both into a separate image and, where the types agree,
 * in place. The macros turn the included list into one test per function. The tests after it cover
 * wide images, agreement between rows of different width, the sizes of work buffers and the order
 * in which bad arguments are reported.
 */
#include "tzoi/fixedfilter.h"

#include "fixedfilter/bordered.h"
#include "fixedfilter/weights.h"
#include "support/memory.h"

using namespace tzo::test;

namespace {

// One size function serves here for each filter under test, whichever its name, so the filters
// must not need more than it reports for the same size, mask and types.
template <class S, class D> int bufferSize(TzoExtent size, TzoMaskCode mask)
{
    int bytes = 0;
    EXPECT_EQ(StatusOk,
              tzoiFilterSobelVertBorderGetBufferSize(size, mask, pixelType<S>, pixelType<D>, 1, &bytes));
    return bytes;
}

// What the definition makes of the images, in any order of rows.
template <class S, class D> D resultAt(const BorderedSource<S>& src, const Weights& weights, int x, int y)
{
    double sum = 0;
    // Weights are addressed from the centre, so a side of 5 runs from -2 to 2. BorderedSource
    // holds whole numbers even for float types, which keeps this sum exact in a double.
    for (int v = -weights.radius(); v <= weights.radius(); ++v)
        for (int u = -weights.radius(); u <= weights.radius(); ++u)
            if (const int weight = weights.at(u, v)) sum += weight * double(src.get(x + u, y + v, 0));
    return rounded<D>(sum);
}

template <class S, class D>
void checkBorders(const char* name, const std::string& filter, auto call,
                  const std::vector<TzoExtent>& sizes = {{1, 1}, {2, 3}, {3, 2}, {40, 1}, {33, 5}, {70, 9}})
{
    int caseIndex = 0;
    for (const TzoMaskCode mask : {TzoMask3x3, TzoMask5x5}) {
        // find returns 0 only for a name that starts with Sobel, so any other filter is skipped at
        // 5 x 5. The last decimal digit of a mask code is the side of the mask.
        if (mask == TzoMask5x5 && filter.find("Sobel")) continue;
        const Weights weights = weightsOf(filter, mask % 10);
        for (const TzoExtent size : sizes)
            for (const TzoBorderMode type : {TzoBorderConstant, TzoBorderReplicate, TzoBorderMirror,
                                             TzoBorderMirrorRepeat, TzoBorderInMemory})
                for (int sides = 0; sides <= 0xF0; sides += 0x50 + 0x10 * (caseIndex++ % 3)) {
                    // The sides taken are 0, 0x50 and 0xB0: caseIndex makes the steps 0x50, 0x60
                    // and 0x70, and the last one leaves the loop at 0x120. Three increments bring
                    // caseIndex back to a multiple of 3, so the next border type starts with the
                    // same sides. The placement of the results below varies with the same index.
                    const TzoBorderMode border = type | sides;
                    // This is a lambda because the text is needed only when an assertion fails.
                    const auto what = [&] {
                        return std::string(name) + " " + std::to_string(size.width) + " x " +
                               std::to_string(size.height) + ", side " + std::to_string(weights.side) +
                               ", border " + std::to_string(border);
                    };
                    const BorderedSource<S> src(size, 1, weights.radius(), border);
                    const int bytes = bufferSize<S, D>(size, mask);
                    Canvas<D> dst(size, 1, {caseIndex % 3 * int(sizeof(D)), 8}),
                        expected(size, 1, {caseIndex % 3 * int(sizeof(D)), 8});
                    // The expected pixels must be ready before the call in place further down,
                    // which overwrites the source that resultAt reads.
                    expected.fill([&](int x, int y, int) { return resultAt<S, D>(src, weights, x, y); });
                    ASSERT_EQ(StatusOk, withBuffer(bytes, [&](Tzo8u* buffer) {
                                  return call(src.data(), src.step(), dst.data(), dst.step(), size, mask,
                                              border, *src.value, buffer);
                              }));
                    ASSERT_TRUE(dst == expected) << what();
                    if constexpr (std::is_same_v<S, D>) {
                        std::vector<Tzo8u> buffer(bytes + 1); // used from an odd address
                        auto* const pixels = const_cast<D*>(src.data());
                        // Source and result are the same pixels here, so a filter has to keep what
                        // later rows still need before it writes over them.
                        ASSERT_EQ(StatusOk, call(pixels, src.step(), pixels, src.step(), size, mask, border,
                                                 *src.value, buffer.data() + 1));
                        for (int y = 0; y < size.height; ++y)
                            for (int x = 0; x < size.width; ++x)
                                ASSERT_EQ(expected.get(x, y), src.get(x, y, 0)) << what() << ", in pixels";
                    }
                }
    }
}

} // namespace

#define TZO_FIXED_BORDER(name, filter, S, D)                                                                 \
    TEST(FixedBorder, name) { checkBorders<S, D>(#name, #filter, name); }
// Only Sobel filters accept 5 x 5, so others must report the mask, even ahead of the null pointer
// in the second call. For Sobel the null pointer comes before the invalid types and channel count.
// The conditional there relies on StatusOk being zero.
#define TZO_FIXED_BORDER_SIZE(name, filter)                                                                  \
    TEST(FixedBorder, name)                                                                                  \
    {                                                                                                        \
        const TzoResultCode with5x5 = std::string(#filter).find("Sobel") ? StatusBadMaskSize : StatusOk;     \
        int bytes = 0;                                                                                       \
        EXPECT_EQ(with5x5, name({9, 9}, TzoMask5x5, TzoPixel8u, TzoPixel16s, 1, &bytes));                    \
        EXPECT_EQ(with5x5 ? with5x5 : StatusNullPointer, name({9, 9}, TzoMask5x5, 0, 0, 0, nullptr));        \
        EXPECT_EQ(StatusOk, name({100, 50}, TzoMask3x3, TzoPixel8u, TzoPixel16s, 1, &bytes));                \
        EXPECT_EQ(352, bytes);                                                                               \
    }
#define TZO_FIXED_SIZE(name, S, D)                                                                           \
    TEST(FixedBorder, name)                                                                                  \
    {                                                                                                        \
        int bytes = 0;                                                                                       \
        EXPECT_EQ(StatusOk, name({100, 50}, TzoMask5x5, &bytes));                                            \
        EXPECT_EQ(sizeof(S) == 1 ? 768 : 7008, bytes);                                                       \
    }
#include "fixedfilter/filterfixedborder.inc"

// Some are filtered in strips, with a narrow one at the end.
TEST(FixedBorder, WideImages)
{
    checkBorders<Tzo8u, Tzo16s>("8u16s", "SobelVert", tzoiFilterSobelVertBorder_8u16s_C1R, {{6529, 2}});
    // Source and result share a type here, so this one is filtered in place as well.
    checkBorders<Tzo16s, Tzo16s>("16s", "SobelHoriz", tzoiFilterSobelHorizBorder_16s_C1R, {{6529, 2}});
}

TEST(FixedBorder, RowsOfAnyWidthAreFilteredAlike)
{
    const TzoExtent wide{11000, 4}, narrow{200, 4};
    const BorderedSource<Tzo8u> src(wide, 1, 2, TzoBorderReplicate);
    // The buffer is sized for the wide image and reused for the narrow one.
    std::vector<Tzo8u> buffer(bufferSize<Tzo8u, Tzo16s>(wide, TzoMask5x5));
    Canvas<Tzo16s> whole(wide, 1), part(narrow, 1);
    const auto filter = [&](Canvas<Tzo16s>& dst, TzoBorderMode border) {
        return tzoiFilterSobelVertBorder_8u16s_C1R(src.data(), src.step(), dst.data(), dst.step(),
                                                   dst.extent(), TzoMask5x5, border, 0, buffer.data());
    };
    ASSERT_EQ(StatusOk, filter(whole, TzoBorderReplicate));
    // The narrow image ends in the middle of the wide rows. With its right side in memory, column
    // 199 reads columns 200 and 201 as the wide call does, while the other three sides are
    // replicated in both calls.
    ASSERT_EQ(StatusOk, filter(part, TzoBorderReplicate | TzoBorderRightInMemory));
    part.each([&](int x, int y, int) { ASSERT_EQ(whole.get(x, y), part.get(x, y)) << x << ", " << y; });
}

TEST(FixedBorder, BufferSizes)
{
    const struct {
        TzoExtent size;
        TzoMaskCode mask;
        TzoPixelType from, to;
        int channels, bytes;
        TzoResultCode status = StatusOk;
    } cases[] = {{{100, 50}, TzoMask3x3, TzoPixel16s, TzoPixel16s, 1, 2112},
                 {{100, 50}, TzoMask5x5, TzoPixel16s, TzoPixel16s, 1, 4384},
                 {{1, 1}, TzoMask3x3, TzoPixel16s, TzoPixel16s, 1, 160},
                 {{640, 480}, TzoMask5x5, TzoPixel32f, TzoPixel32f, 1, 46240},
                 {{0, 1}, 0, 0, 0, 0, 0, StatusBadSize},
                 {{1, 1}, 0, 0, 0, 0, 0, StatusBadMaskSize},
                 {{1, 1}, TzoMask3x3, TzoPixel16s, TzoPixel32f, 0, 0, StatusBadDataType},
                 {{1, 1}, TzoMask3x3, TzoPixel8u, TzoPixel8u, 0, 0, StatusBadDataType},
                 {{1, 1}, TzoMask3x3, TzoPixel8u, TzoPixel16s, 3, 0, StatusBadChannelCount},
                 {{1 << 30, 1}, TzoMask3x3, TzoPixel8u, TzoPixel16s, 1, 0, StatusBadSize}};
    // Rows with several faults show which is reported first: size, mask, types, then channels. The
    // last row has valid arguments, but its width of 2^30 is refused as a bad size. On failure the
    // 0 in bytes has to remain.
    for (const auto& c : cases) {
        int bytes = 0;
        EXPECT_EQ(c.status,
                  tzoiFilterSobelHorizBorderGetBufferSize(c.size, c.mask, c.from, c.to, c.channels, &bytes));
        EXPECT_EQ(c.bytes, bytes);
    }
}

TEST(FixedBorder, StatusesComeInOrder)
{
    const Tzo16s src[9] = {};
    Tzo16s dst = 0;
    Tzo8u buffer[200];
    const auto call = [&](Tzo8u* buffer, TzoExtent size, int step, TzoMaskCode mask, TzoBorderMode border) {
        // The source pointer is the centre of a 3 x 3 image with rows of 6 bytes, so one pixel has
        // all its neighbours in memory. The 200 bytes of buffer exceed the 160 that BufferSizes
        // lists for one 16s pixel at 3 x 3.
        return tzoiFilterPrewittHorizBorder_16s_C1R(src + 4, 6, &dst, step, size, mask, border, 0, buffer);
    };
    EXPECT_EQ(StatusNullPointer, call(nullptr, {0, 0}, 1, TzoMask5x5, 2));
    EXPECT_EQ(StatusBadSize, call(buffer, {0, 0}, 1, TzoMask5x5, 2));
    EXPECT_EQ(StatusStepNotMultiple, call(buffer, {1, 1}, 1, TzoMask5x5, 2));
    EXPECT_EQ(StatusBadMaskSize, call(buffer, {1, 1}, 2, TzoMask5x5, 2));
    EXPECT_EQ(StatusBadArgument, call(buffer, {1, 1}, 2, TzoMask3x3, 2));
    // The low digit 6 is a valid type, as the next call shows, so it is the bit above 0xF0 that
    // gets this border refused, while side bits such as 0x90 are accepted.
    EXPECT_EQ(StatusBadArgument, call(buffer, {1, 1}, 2, TzoMask3x3, 0x106));
    EXPECT_EQ(StatusOk, call(buffer, {1, 1}, 2, TzoMask3x3, 0x96));
}

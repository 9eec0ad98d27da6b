/*
 * Checks two ways of giving an image a border. The first part calls the copy functions with
 * constant, replicated and wrapped borders, through lambdas that unpack a common Arguments struct,
 * and compares every pixel with a simple model; it also covers statuses, non-temporal stores and
 * rows that overlap in memory. The second part checks BorderedRows, which hands out single rows
 * widened by margins, either straight from the image or through the caller's buffer. Both parts
 * work out for each position which source pixel it shows.
 */
#include "frame/border.h"
#include "support/canvas.h"
#include "support/core.h"
#include "tzoi/copy.h"

#include <climits>
#include <gtest/gtest.h>
#include <span>

using namespace tzo;
using namespace tzo::test;

namespace {

// ---- Copies with a border ----

enum Border { Const, Replicate, Wrap };

// Holds the arguments of all the forms, so that one checker serves them; each lambda passes on
// those its function takes. `outer` is the size with the border, `top` and `left` say where the
// source lies in it.
template <class T> struct Arguments {
    const T* src;
    int srcStep;
    TzoExtent size;
    T* dst;
    int dstStep;
    TzoExtent outer;
    int top, left;
    const T* value;
};

// A plain function pointer, to which lambdas without captures convert. T cannot be deduced from a
// lambda, so callers spell it out.
template <class T> using Copy = TzoResultCode (*)(const Arguments<T>&);

// Here left comes before top, unlike in Arguments. {7, 2}, 0, 2, 1, 0 means two rows above and one
// column on the right: 8 x 4 in all.
struct Case {
    TzoExtent size;
    int left, top, right, bottom;
};
// No border; a single pixel; some sides only; rows of several registers; borders that outgrow the source.
constexpr Case ordinary[] = {{{5, 3}, 0, 0, 0, 0}, {{1, 1}, 1, 1, 1, 1},  {{7, 2}, 0, 2, 1, 0},
                             {{7, 2}, 3, 0, 0, 1}, {{40, 2}, 2, 1, 9, 2}, {{99, 3}, 33, 1, 40, 1},
                             {{3, 2}, 8, 5, 7, 6}, {{1, 4}, 0, 0, 70, 0}};
constexpr Placement upright[] = {{}, {1, 5}}; // negative steps are refused

// Large enough for non-temporal stores, with rows at different alignments.
constexpr Case large[] = {{{300, 300}, 3, 5, 8, 6}};

// In place, source and destination are the region inside its border.
template <class T, class L>
void checkPixels(const char* name, Border border, bool inPlace, Copy<T> call,
                 std::span<const Case> cases = ordinary)
{
    using B = Bits<sizeof(T)>; // any bits: NaN and negative zero too
    // One entry per channel. As a Tzo32f the first is a NaN, which does not equal itself, so the
    // canvases hold unsigned bits and compare those.
    const B value[] = {static_cast<B>(0x7FA12345), static_cast<B>(-1), 0x80, 7};
    for (const Case& c : cases)
        for (const Placement placement : upright) {
            const TzoExtent outer{c.left + c.size.width + c.right, c.top + c.size.height + c.bottom};
            Canvas<B> src(c.size, L::channels, placement), dst(outer, L::channels, placement);
            src.fill(RandomValues<B>(1));
            dst.fill(RandomValues<B>(2));
            const Canvas<B> before = dst;
            const Image<B> image{dst.data(), dst.step()};
            // The address of the source's first pixel within the destination. In-place calls are
            // given this, not the corner of the border.
            auto* const region = reinterpret_cast<T*>(image.row(c.top) + c.left * L::channels);
            if (inPlace)
                src.each([&](int x, int y, int channel) {
                    // Unused channels keep the destination's own values. That is why `before`,
                    // taken earlier, still holds the right ones for them.
                    if (channel < L::used) dst.set(c.left + x, c.top + y, channel, src.get(x, y, channel));
                });

            const Arguments<T> separate{(const T*)src.data(), src.step(), c.size, (T*)dst.data(),
                                        dst.step(),           outer,      c.top,  c.left,
                                        (const T*)value};
            Arguments<T> together = separate;
            // srcStep stays that of the separate canvas, which need not fit the region. The result
            // is right only if a function whose two pointers are equal goes by dstStep.
            together.src = together.dst = region;
            ASSERT_EQ(StatusOk, call(inPlace ? together : separate));

            Canvas<B> expected = before;
            expected.fill([&](int x, int y, int channel) {
                const auto shown = [&](int i, int n) {
                    // In C++ the remainder of a negative number is negative or 0, hence the added
                    // n. With 3 columns and a left border of 8, the first pixel has i = -8: the
                    // remainder -2 becomes column 1.
                    return border == Wrap ? (i % n + n) % n : std::clamp(i, 0, n - 1);
                };
                const int sx = shown(x - c.left, c.size.width), sy = shown(y - c.top, c.size.height);
                if (channel >= L::used) return before.get(x, y, channel);
                // If clamping moved either coordinate, the pixel lies outside the source and shows
                // the constant.
                if (border == Const && (sx != x - c.left || sy != y - c.top)) return value[channel];
                return src.get(sx, sy, channel);
            });
            ASSERT_TRUE(dst == expected) << name << (inPlace ? " in place, " : ", ") << c.size.width << " x "
                                         << c.size.height << " in " << outer.width << " x " << outer.height;
        }
}

// The first failure decides: pointers, steps, sizes, the pointer to a value.
template <class T> void checkStatuses(const char* name, bool hasSource, bool hasValuePointer, Copy<T> call)
{
    T src[64] = {}, dst[1024] = {};
    const auto status = [&](auto spoil) {
        // A valid call that each spoiler then breaks. dst starts in the middle of its array
        // because the in-place forms take it as the inner region and write their border in front
        // of it as well.
        Arguments<T> a{src, 16, {2, 2}, dst + 512, 64, {4, 4}, 1, 1, src};
        spoil(a);
        return call(a);
    };
    EXPECT_EQ(StatusOk, status([](auto&) {})) << name;
    EXPECT_EQ(StatusNullPointer, status([](auto& a) { a.dst = nullptr, a.dstStep = 0; })) << name;
    // Where a spoiler breaks two rules, the expected status belongs to the one checked earlier:
    // here the step wins over the empty width.
    EXPECT_EQ(StatusBadStep, status([](auto& a) { a.dstStep = 0, a.size.width = 0; })) << name;
    if (hasSource) {
        EXPECT_EQ(StatusNullPointer, status([](auto& a) { a.src = nullptr, a.srcStep = 0; })) << name;
        EXPECT_EQ(StatusBadStep, status([](auto& a) { a.srcStep = -16, a.outer.width = 1; })) << name;
    }
    if (hasValuePointer) {
        EXPECT_EQ(StatusNullPointer, status([](auto& a) { a.value = nullptr; })) << name;
        // A width of 2 cannot hold a left border of 1 and two pixels. The size is reported
        // although the value pointer is null too, so that pointer is checked last.
        EXPECT_EQ(StatusBadSize, status([](auto& a) { a.value = nullptr, a.outer.width = 2; })) << name;
    }
    const TzoExtent good{2, 2}, outer{4, 4};
    const struct {
        // The source must be non-empty and lie wholly inside: top 3 with height 2 would need 5
        // rows of 4. With INT_MAX, top + height does not fit into an int, so a check that simply
        // adds the two would overflow.
        TzoExtent size, outer;
        int top, left;
    } misfits[] = {{{0, 2}, outer, 1, 1},    {{2, 0}, outer, 1, 1}, {good, {0, 4}, 0, 0},
                   {good, {4, -1}, 0, 0},    {good, outer, -1, 1},  {good, outer, 1, -1},
                   {good, outer, 3, 1},      {good, outer, 1, 3},   {good, outer, INT_MAX, 0},
                   {good, outer, 0, INT_MAX}};
    for (const auto& m : misfits)
        EXPECT_EQ(StatusBadSize, status([&](auto& a) {
                      a.size = m.size, a.outer = m.outer, a.top = m.top, a.left = m.left;
                  }))
            << name;
}

} // namespace

// `value` is an expression pasted into the lambda, and it refers to the parameter by its name `a`;
// renaming that breaks the two macros below. The braces let `call` be declared again for the next
// form.
#define TZO_CHECK_CONST(name, T, layout, value, isPointer)                                                   \
    {                                                                                                        \
        const auto call = [](const Arguments<T>& a) {                                                        \
            return name(a.src, a.srcStep, a.size, a.dst, a.dstStep, a.outer, a.top, a.left, value);          \
        };                                                                                                   \
        checkPixels<T, layout>(#name, Const, false, call);                                                   \
        checkStatuses<T>(#name, true, isPointer, call);                                                      \
    }
// A value passed by itself has no pointer to check, hence false; a pixel is passed by pointer, and
// null must be refused.
#define TZO_BORDER_VALUE(name, T, layout) TZO_CHECK_CONST(name, T, layout, *a.value, false)
#define TZO_BORDER_PIXEL(name, T, layout) TZO_CHECK_CONST(name, T, layout, a.value, true)
#define TZO_BORDER_R(name, border, T, layout)                                                                \
    {                                                                                                        \
        const auto call = [](const Arguments<T>& a) {                                                        \
            return name(a.src, a.srcStep, a.size, a.dst, a.dstStep, a.outer, a.top, a.left);                 \
        };                                                                                                   \
        for (const bool inPlace : {false, true}) checkPixels<T, layout>(#name, border, inPlace, call);       \
        checkStatuses<T>(#name, true, false, call);                                                          \
    }
// With no source among the parameters there is only the in-place way, and the source statuses are
// left out.
#define TZO_BORDER_IR(name, border, T, layout)                                                               \
    {                                                                                                        \
        const auto call = [](const Arguments<T>& a) {                                                        \
            return name(a.dst, a.dstStep, a.size, a.outer, a.top, a.left);                                   \
        };                                                                                                   \
        checkPixels<T, layout>(#name, border, true, call);                                                   \
        checkStatuses<T>(#name, false, false, call);                                                         \
    }

TEST(CopyBorder, EveryForm)
{
#include "copy/border.inc"

    // A source that is its destination has no step of its own, but Wrap still refuses a bad one.
    Tzo32s image[16] = {};
    EXPECT_EQ(StatusOk, tzoiCopyReplicateBorder_32s_C1R(image, 0, {4, 4}, image, 16, {4, 4}, 0, 0));
    EXPECT_EQ(StatusBadStep, tzoiCopyWrapBorder_32s_C1R(image, 0, {4, 4}, image, 16, {4, 4}, 0, 0));
}

TEST(CopyBorder, NonTemporalStores)
{
    // `core` is shared by the whole program, so the setting has to be undone at the end. A failed
    // ASSERT in checkPixels returns only from there, and the last line is still reached.
    core.cacheSize = 0;
    const auto call = [](const Arguments<Tzo32s>& a) {
        return tzoiCopyReplicateBorder_32s_C3R(a.src, a.srcStep, a.size, a.dst, a.dstStep, a.outer, a.top,
                                               a.left);
    };
    checkPixels<Tzo32s, C3>("tzoiCopyReplicateBorder_32s_C3R", Replicate, false, call, large);
    core.cacheSize = -1;
}

namespace {

// Replicated borders that grow in place promise their order, which shows when rows share memory.
template <class T, class L, class Call> void checkOrder(const char* name, Call call)
{
    const TzoExtent size{6, 3}, outer{11, 7};
    const int top = 2, left = 3, last = top + size.height - 1;
    const int rowBytes = outer.width * L::channels * int{sizeof(T)};
    // Every step is shorter than a row, so rows overlap, from nearly all their bytes to a single
    // one. With 8u C1 and step 1, byte 5 is pixel 3 of row 2 and also pixel 2 of row 3.
    for (const int step : {1, int{sizeof(T)}, int{sizeof(T)} * L::channels, rowBytes / 2, rowBytes - 1}) {
        std::vector<T> memory(2 * outer.width * outer.height * L::channels);
        RandomValues<T> random(1);
        for (T& value : memory) value = random();
        std::vector<T> expected = memory;

        const Image<T> image{expected.data(), step};
        const auto copy = [&](int fromX, int fromY, int x, int y) {
            // One element at a time, read just before it is written, so that a copy sees what
            // earlier ones have left in shared memory.
            for (int c = 0; c < L::used; ++c)
                image.row(y)[x * L::channels + c] = image.row(fromY)[fromX * L::channels + c];
        };
        const auto finish = [&](int y) {
            for (int x = 0; x < left; ++x) copy(left, y, x, y);
            for (int x = left + size.width; x < outer.width; ++x) copy(left + size.width - 1, y, x, y);
        };
        const auto copyRow = [&](int from, int y) {
            // The direction counts. For 8u C1 with step 1, copying row 4 to row 5 reads byte 4 + x
            // and writes byte 5 + x, so going up spreads byte 4 over the whole row.
            for (int x = 0; x < outer.width; ++x) copy(x, from, x, y);
        };
        // The promised order: the sides of the first source row, the rows above it from that
        // finished row, the sides of the other source rows, and last the rows below. Swapping any
        // two of these can change the result when rows overlap.
        finish(top);
        for (int y = 0; y < top; ++y) copyRow(top, y);
        for (int y = top + 1; y <= last; ++y) finish(y);
        for (int y = last + 1; y < outer.height; ++y) copyRow(last, y);

        const Image<T> actual{memory.data(), step};
        ASSERT_EQ(StatusOk, call((T*)(actual.row(top) + left * L::channels), step, size, outer, top, left));
        // Compares the whole buffer, so a write outside the image shows as well.
        ASSERT_EQ(expected, memory) << name << ", step " << step;
    }
}

} // namespace

TEST(CopyBorder, RowsThatShareMemory)
{
#define TZO_CHECK_ORDER(T, layout)                                                                           \
    checkOrder<Tzo##T, layout>(#T #layout, tzoiCopyReplicateBorder_##T##_##layout##IR)
    TZO_CHECK_ORDER(8u, C1);
    TZO_CHECK_ORDER(8u, AC4);
    TZO_CHECK_ORDER(16s, C3);
    TZO_CHECK_ORDER(32s, C1);
    TZO_CHECK_ORDER(32s, C4);
}

// ---- Rows for filters ----

namespace {

// The index from first to last that i is extrapolated from. Mirrored borders are periodic.
int shownBy(TzoBorderMode type, int i, int first, int last)
{
    // Constant and in-memory borders arrive here only with an index inside, since checkRows deals
    // with the rest.
    if (type == TzoBorderReplicate || (first <= i && i <= last)) return std::clamp(i, first, last);
    std::vector<int> way;
    for (int k = first; k <= last; ++k) way.push_back(k);
    const bool edgeTwice = type == TzoBorderMirrorRepeat;
    // The way back leaves out both ends for TzoBorderMirror and repeats them for
    // TzoBorderMirrorRepeat. From 0 to 2 the periods are 0 1 2 1 and 0 1 2 2 1 0, so index -1
    // shows 1 in the first and 0 in the second. A single pixel gives a period of 1 or 2, never an
    // empty one.
    for (int k = edgeTwice ? last : last - 1; k >= (edgeTwice ? first : first + 1); --k) way.push_back(k);
    const int n = static_cast<int>(way.size());
    return way[((i - first) % n + n) % n];
}

template <class T, class L> void checkRows(TzoExtent size, Margins reach, TzoBorderMode border)
{
    // The low four bits of border are the mode; the four above are flags for sides whose
    // neighbours may be read from memory.
    const int type = border & 0xF, left = reach.left, top = reach.top, right = reach.right,
              bottom = reach.bottom;
    Canvas<T> all({left + size.width + right, top + size.height + bottom}, L::channels, {1, 3, true});
    // The margins are random too, even where no flag allows reading them, so a row that took its
    // pixels from there would most likely differ.
    all.fill(RandomValues<T>(1));
    const Image<const T> whole{all.data(), all.step()};
    const Image<const T> image{(const T*)(whole.row(top) + left * L::channels), whole.step};
    const T value[] = {1, 2, 3, 4};

    const auto side = [&](int flag, int margin) {
        return type == TzoBorderInMemory || border & flag ? margin : 0;
    };
    // These bounds enclose the pixels that count as existing, relative to the image's corner. With
    // a width of 9, a left margin of 7 and flag 0x40 set, firstX is -7; without the flag it is 0,
    // and the margin has to be extrapolated.
    const int firstX = -side(0x40, left), lastX = size.width - 1 + side(0x80, right);
    const int firstY = -side(0x10, top), lastY = size.height - 1 + side(0x20, bottom);

    const BorderedRows<T, L> rows(image, size, reach, border, value);
    ASSERT_EQ(all.extent().width * L::channels, rows.length());
    for (int y = -top; y < size.height + bottom; ++y) {
        std::vector<T> buffer(rows.length()), repeated(rows.length());
        const auto* const row = rows.row(y, buffer.data());
        const bool inPlace = (const void*)row != buffer.data();
        // The buffer may be used only when needed. If all columns exist, a row is handed out from
        // the image itself, even for a y outside, as that shows some existing row; only a constant
        // row above or below has to be made up.
        EXPECT_EQ(inPlace, lastX - firstX + 1 == all.extent().width &&
                               (type != TzoBorderConstant || (firstY <= y && y <= lastY)));
        for (int x = -left; x < size.width + right; ++x)
            for (int c = 0; c < L::channels; ++c) {
                const bool exists = firstX <= x && x <= lastX && firstY <= y && y <= lastY;
                const T expected = type == TzoBorderConstant && !exists
                                       ? value[c]
                                       : all.get(left + shownBy(type, x, firstX, lastX),
                                                 top + shownBy(type, y, firstY, lastY), c);
                ASSERT_EQ(expected, row[(x + left) * L::channels + c])
                    << "x " << x << ", y " << y << ", " << size.width << " x " << size.height << ", border "
                    << border;
            }
        // source(y) names a row with the same content as row y. It gets a buffer of its own, since
        // `row` may still point into the first.
        const auto* const source = rows.row(rows.source(y), repeated.data());
        EXPECT_TRUE(std::equal(row, row + rows.length(), source)) << "y " << y << ", border " << border;
    }
}

} // namespace

TEST(BorderedRows, EveryModeWithEverySide)
{
    // The sides run through all 16 sets of flags. The widest margins exceed the smaller sizes
    // several times over, so mirrored indices go through more than one period.
    for (const int type :
         {TzoBorderConstant, TzoBorderReplicate, TzoBorderMirror, TzoBorderMirrorRepeat, TzoBorderInMemory})
        for (int sides = 0; sides <= 0xF0; sides += 0x10)
            for (const TzoExtent size : {TzoExtent{1, 1}, {2, 3}, {9, 2}, {40, 5}})
                for (const Margins reach : {Margins{1, 1, 1, 1}, {0, 2, 0, 1}, {3, 0, 2, 0}, {7, 5, 11, 8}}) {
                    checkRows<Tzo8u, C1>(size, reach, type | sides);
                    checkRows<Tzo16s, C3>(size, reach, type | sides);
                    checkRows<Tzo32f, C4>(size, reach, type | sides);
                    // An ASSERT leaves only checkRows; without this the loops would go on and
                    // report the same failure many times.
                    if (HasFatalFailure()) return;
                }
}

// No value means zeros.
TEST(BorderedRows, ConstantWithoutValue)
{
    const Tzo8u pixel = 9;
    // Filled with ones, so that the zeros must have been written. One pixel with a margin of 1 on
    // either side makes a row of 3, and as the sides do not exist in memory, the row is built in
    // the buffer.
    Tzo8u buffer[3] = {1, 1, 1};
    BorderedRows<Tzo8u, C1>({&pixel, 1}, {1, 1}, {1, 0, 1, 0}, TzoBorderConstant).row(0, buffer);
    EXPECT_EQ(0, buffer[0]);
    EXPECT_EQ(9, buffer[1]);
    EXPECT_EQ(0, buffer[2]);
}

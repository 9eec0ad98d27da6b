// What callers ask about plans, and the checks that all operations share.
#include "resize/resize_test.h"
#include "support/memory.h"
#include "tzoi/resizeyuv.h"

#include <cfenv>

using namespace tzo::test;

namespace {

// Serves as a plan of the wrong method in ChecksArguments, and as a valid one where tiles are
// resized in several rounding modes.
const Recipe nearest{TzoInterpNearest, false, [](TzoExtent src, TzoExtent dst, TzoResizePlan* plan, Tzo8u*) {
                         return tzoiResizeNearestInit_8u(src, dst, plan);
                     }};
// With the Init function as a template argument the lambda captures nothing, and each function
// gets a recipe of its own.
template <auto init>
const Recipe linear{TzoInterpLinear, false, [](TzoExtent src, TzoExtent dst, TzoResizePlan* plan, Tzo8u*) {
                        return init(src, dst, plan);
                    }};

} // namespace

TEST(ResizePlan, ReportsSizes)
{
    // Entries are padded to multiples of 32: 33 columns take 64 and 32 rows take 32. Nearest needs
    // 4 bytes for each, 4 * 96 + 180 + 64 = 628 in all, and linear 8, which makes 1012. Some
    // failing rows have several faults, so that the status shows which check comes first: an empty
    // source precedes a negative destination, which precedes an unknown mode, and super sampling
    // with antialiasing is refused before its enlargement is.
    const struct {
        TzoExtent src, dst;
        TzoInterpMode interpolation;
        Tzo32u antialiasing;
        TzoResultCode status;
        Tzo32s plan, work;
    } cases[] = {
        {{10, 10}, {33, 32}, TzoInterpNearest, 0, StatusOk, 4 * (64 + 32) + 180 + 64, 64},
        {{10, 10}, {33, 32}, TzoInterpLinear, 0, StatusOk, 8 * (64 + 32) + 180 + 64, 64},
        {{10, 10},
         {33, 32},
         TzoInterpCubicCatmullRom,
         0,
         StatusOk,
         4 * 96 + 4 * 256 + 4 * 224 + 180 + 64,
         4 * 96 + 64},
        {{10, 10},
         {33, 32},
         TzoInterpLanczos,
         0,
         StatusOk,
         4 * 96 + 4 * 384 + 4 * 352 + 180 + 64,
         4 * 96 + 64},
        {{12, 9}, {8, 3}, TzoInterpSuper, 0, StatusOk, 4 * (32 + 4 + 3 + 32) + 180 + 64, 64},
        {{90, 20},
         {40, 30},
         TzoInterpLinear,
         1,
         StatusOk,
         4 * (64 + 32) + 1600 + 256 + 180 + 64,
         8 * 96 + 64},
        {{20, 20}, {30, 30}, TzoInterpLinear, 1, StatusOk, 4 * 64 + 256 + 256 + 128 + 180 + 64, 8 * 64 + 64},
        {{0, 5}, {-1, 5}, 3, 0, WarningNothingToDo, -1, -1},
        {{5, 5}, {-1, 5}, 3, 0, StatusBadSize, -1, -1},
        {{5, 5}, {5, 5}, 3, 0, StatusBadInterpolation, -1, -1},
        {{5, 5}, {5, 5}, 0, 0, StatusNotSupported, -1, -1},
        {{5, 5}, {9, 9}, TzoInterpSuper, 1, StatusNotSupported, -1, -1},
        {{5, 5}, {9, 9}, TzoInterpSuper, 0, StatusBadSize, -1, -1},
        {{1, 5}, {9, 9}, TzoInterpLinear, 0, StatusBadSize, -1, -1},
        {{3, 5}, {9, 9}, TzoInterpLanczos, 0, StatusBadSize, -1, -1},
        {{5, 5}, {1 << 30, 1}, TzoInterpLinear, 0, StatusBadSize, -1, -1},
    };
    // A destination of 1 << 30 columns at 8 bytes each would need 8 GiB, more than a Tzo32s can
    // report, hence its bad size.
    for (const auto& c : cases) {
        SCOPED_TRACE(text(c.src) + " to " + text(c.dst) + ", mode " + std::to_string(c.interpolation));
        // Queries that refuse, or find nothing to do, must leave both values at -1.
        Tzo32s plan = -1, work = -1;
        EXPECT_EQ(c.status,
                  tzoiResizeGetSize_8u(c.src, c.dst, c.interpolation, c.antialiasing, &plan, &work));
        EXPECT_EQ(c.plan, plan);
        EXPECT_EQ(c.work, work);
    }
}

// An Init function that fails leaves the plan's memory alone.
TEST(ResizePlan, RefusesWhatItCannotBuild)
{
    // Filling with 7 makes stray writes show, even those of zeros.
    std::vector<Tzo8u> memory(20000, 7), work(4000);
    auto* const plan = reinterpret_cast<TzoResizePlan*>(memory.data());
    const TzoExtent dst{9, 9}, none{9, 0}, negative{9, -1};
    // The null plan is reported before the empty source.
    EXPECT_EQ(StatusNullPointer, tzoiResizeNearestInit_8u({0, 1}, dst, nullptr));
    // An empty destination decides before the negative source width does.
    EXPECT_EQ(WarningNothingToDo, tzoiResizeNearestInit_32f({-1, 1}, none, plan));
    EXPECT_EQ(StatusBadSize, tzoiResizeNearestInit_16s({1, 1}, negative, plan));
    // Linear needs 2 source pixels in both directions; this call lacks a column, the next one a
    // row.
    EXPECT_EQ(StatusBadSize, tzoiResizeLinearInit_8u({1, 2}, dst, plan));
    EXPECT_EQ(StatusBadSize, tzoiResizeLinearInit_64f({2, 1}, dst, plan));
    EXPECT_EQ(StatusNullPointer, tzoiResizeCubicInit_8u({4, 4}, dst, 0, 0, plan, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiResizeCubicInit_8u({4, 3}, dst, 0, 0, plan, work.data()));
    // Radius 4 is not supported, but the negative size is reported first. In the next call the
    // sizes are positive, and the radius is reported before the source, which is too small even
    // for radius 2.
    EXPECT_EQ(StatusBadSize, tzoiResizeLanczosInit_8u({4, 4}, negative, 4, plan, work.data()));
    EXPECT_EQ(StatusNotSupported, tzoiResizeLanczosInit_8u({3, 3}, dst, 4, plan, work.data()));
    // Radius 3 needs 6 source pixels, twice the radius, and 5 columns fall short.
    EXPECT_EQ(StatusBadSize, tzoiResizeLanczosInit_8u({5, 6}, dst, 3, plan, work.data()));
    EXPECT_EQ(WarningNothingToDo, tzoiResizeAntialiasingLanczosInit({3, 3}, none, 4, plan, work.data()));
    EXPECT_EQ(StatusNotSupported, tzoiResizeAntialiasingLanczosInit({3, 3}, dst, 1, plan, work.data()));
    EXPECT_EQ(memory, std::vector<Tzo8u>(20000, 7));
    // Comes after the comparison because it writes the plan. A source of 4 by 4 is just enough for
    // radius 2.
    EXPECT_EQ(StatusOk, tzoiResizeLanczosInit_8u({4, 4}, dst, 2, plan, work.data()));
}

// What a size query refuses, no memory can have been made for.
TEST(ResizePlan, RefusesPlansBeyondAnInt)
{
    // A single byte of memory: the pointers are not null, so null checks pass, yet a plan has no
    // room there.
    const Fenced nothing(1);
    auto* const plan = nothing.data<TzoResizePlan>();
    Tzo8u* const work = nothing.data();
    // Super sampling refuses to enlarge, so less is a little narrower than huge. The refusal then
    // comes from the size of the plan and not from the direction.
    const TzoExtent small{12, 12}, huge{INT32_MAX - 1, 12}, square{INT32_MAX, INT32_MAX},
        less{INT32_MAX - 3, 12};
    Tzo32s first = -1, second = -1;
    // At 8 bytes an entry, 200000000 columns would take 1.6e9 bytes and still fit an int. Plans
    // for 64f are larger, as 1344 against 1012 bytes in the next test shows, and this one no
    // longer fits.
    const TzoResultCode statuses[] = {
        tzoiResizeGetSize_8u(square, square, TzoInterpLanczos, 1, &first, &second),
        tzoiResizeGetSize_64f(small, square, TzoInterpLinear, 0, &first, &second),
        tzoiResizeYUV420GetSize(small, square, TzoInterpLanczos, 0, &first, &second),
        tzoiResizeYUV422GetSize(small, square, TzoInterpLinear, 0, &first, &second),
        tzoiResizeYUV420GetBufSize(square, less, TzoInterpSuper, &first),
        tzoiResizeYCbCr422GetBufSize({0, 0, 2, 2}, square, TzoInterpCubic, &first),
        tzoiSuperSamplingGetBufSize(square, {1, INT32_MAX - 1}, 4, &first),
        tzoiResizeNearestInit_8u(small, huge, plan),
        tzoiResizeLinearInit_8u(small, huge, plan),
        tzoiResizeLinearInit_64f(small, {200000000, 2}, plan),
        tzoiResizeCubicInit_8u(small, huge, 0, 0.5F, plan, work),
        tzoiResizeLanczosInit_8u(small, huge, 2, plan, work),
        tzoiResizeSuperInit_8u(huge, less, plan),
        tzoiResizeAntialiasingLinearInit(huge, small, plan, work),
        tzoiResizeAntialiasingCubicInit(huge, {1, 1}, 0, 0.5F, plan, work),
        tzoiResizeAntialiasingLanczosInit(square, {1, 1}, 3, plan, work),
        tzoiResizeYUV420LanczosInit(small, huge, 3, plan, work),
        tzoiResizeYUV420SuperInit(huge, less, plan),
        tzoiResizeYUV422NearestInit(small, huge, plan),
        tzoiResizeYUV422LinearInit(small, huge, plan),
    };
    // The loop variable has to be a reference, as its address gives the index that is printed with
    // a failure.
    for (const TzoResultCode& status : statuses) EXPECT_EQ(StatusBadSize, status) << &status - statuses;
    EXPECT_EQ(-1, first);
    EXPECT_EQ(-1, second);
}

// A plan serves all types, whichever the names of its Init function and of the queries say.
TEST(ResizePlan, TypedTwinsAgree)
{
    const TzoExtent src{50, 40}, dst{33, 17};
    // Builds a plan with each of two Init functions for the same sizes and compares them. Extra
    // parameters go between the sizes and the plan.
    const auto agree = [&](TzoInterpMode interpolation, auto init, auto twin, auto... parameters) {
        const auto build = [&](auto function) {
            const auto call = [&](TzoExtent from, TzoExtent to, TzoResizePlan* plan,
                                  [[maybe_unused]] Tzo8u* work) {
                // Functions with parameters also take work memory; the one for super sampling has
                // neither. The if constexpr keeps the call that does not fit the signature from
                // being compiled.
                if constexpr (sizeof...(parameters) > 0)
                    return function(from, to, parameters..., plan, work);
                else
                    return function(from, to, plan);
            };
            return BuiltPlan::of<Tzo8u>({interpolation, false, call}, src, dst);
        };
        return build(init) == build(twin);
    };
// The lists also name operations, which have no part in this comparison.
#define TZO_RESIZE(name, T, layout)
#define TZO_RESIZE_BORDER(name, T, layout)
// The two parameters differ, so a function that swapped them would be found out.
#define TZO_RESIZE_CUBIC_INIT(name, T)                                                                       \
    EXPECT_TRUE(agree(TzoInterpCubicCatmullRom, name, tzoiResizeCubicInit_8u, 0.25F, 0.5F));
#define TZO_RESIZE_LANCZOS_INIT(name, T)                                                                     \
    EXPECT_TRUE(agree(TzoInterpLanczos, name, tzoiResizeLanczosInit_8u, 2U));
#define TZO_RESIZE_SUPER_INIT(name, T) EXPECT_TRUE(agree(TzoInterpSuper, name, tzoiResizeSuperInit_8u));
#include "resize/planned/cubic.inc"
#include "resize/planned/lanczos.inc"
#include "resize/planned/super.inc"

    // Plans for 64f differ from the rest, and a query for one kind refuses the other, so both are
    // needed.
    const auto single = BuiltPlan::of<Tzo32f>(linear<tzoiResizeLinearInit_32f>, src, dst);
    const auto twice = BuiltPlan::of<Tzo64f>(linear<tzoiResizeLinearInit_64f>, src, dst);
    // The return type turns the chosen BuiltPlan into a pointer, which stays valid because both
    // plans live to the end of the test.
    const auto planOf = [&](std::size_t bytes) -> const TzoResizePlan* {
        return bytes == 8 ? twice : single;
    };
    const auto expect = [](const char* name, TzoResultCode status, std::vector<Tzo32s> answers,
                           std::vector<Tzo32s> expected) {
        EXPECT_EQ(StatusOk, status) << name;
        EXPECT_EQ(expected, answers) << name;
    };
// A destination of 33 by 17 is padded to 64 and 32 entries: 8 * 96 + 180 + 64 = 1012.
#define TZO_RESIZE_SIZE(name, T)                                                                             \
    {                                                                                                        \
        Tzo32s plan = 0, work = 0;                                                                           \
        const auto status = name(src, dst, TzoInterpLinear, 0, &plan, &work);                                \
        expect(#name, status, {plan, work}, {sizeof(T) == 8 ? 1344 : 1012, 64});                             \
    }
// Below 64f, with three channels, the parts are padded to 32 bytes: 33 * 4 = 132 to 160, 17 * 4 =
// 68 to 96, and twice 33 * 3 * 4 = 396 to 416. With 64 more that is 1152.
#define TZO_RESIZE_BUFFER_SIZE(name, T)                                                                      \
    {                                                                                                        \
        Tzo32s bytes = 0;                                                                                    \
        const auto status = name(planOf(sizeof(T)), dst, 3, &bytes);                                         \
        expect(#name, status, {bytes}, {sizeof(T) == 8 ? 3520 : 1152});                                      \
    }
#define TZO_RESIZE_BORDER_SIZE(name, T)                                                                      \
    {                                                                                                        \
        TzoBorderSize border{};                                                                              \
        const auto status = name(planOf(sizeof(T)), &border);                                                \
        expect(#name, status, {border.left, border.top, border.right, border.bottom}, {1, 1, 1, 1});         \
    }
// Column 10 begins at 10 * 50 / 33 = 15.15 and row 5 at 5 * 40 / 17 = 11.76, both rounded down.
#define TZO_RESIZE_SRC_OFFSET(name, T)                                                                       \
    {                                                                                                        \
        TzoCoord at{};                                                                                       \
        const auto status = name(planOf(sizeof(T)), {10, 5}, &at);                                           \
        expect(#name, status, {at.x, at.y}, {15, 11});                                                       \
    }
#define TZO_RESIZE_SRC_ROI(name, T)                                                                          \
    {                                                                                                        \
        TzoCoord at{};                                                                                       \
        TzoExtent size{};                                                                                    \
        const auto status = name(planOf(sizeof(T)), {10, 5}, {4, 3}, &at, &size);                            \
        expect(#name, status, {at.x, at.y, size.width, size.height}, {15, 11, 5, 7});                        \
    }
#include "resize/planned/queries.inc"
}

TEST(ResizePlan, ReportsWorkMemory)
{
    const auto plan = BuiltPlan::of<Tzo8u>(linear<tzoiResizeLinearInit_8u>, {50, 50}, {100, 80});
    // Channels count in the doubled part alone: 33 * 3 * 4 = 396 is padded to 416, as is 101 * 4 =
    // 404 for one channel. A tile wider than the destination still gets its size, with a warning.
    // The last rows show that an empty tile decides before a channel count of 2, and that count
    // before a negative height.
    const struct {
        TzoExtent tile;
        Tzo32u channels;
        TzoResultCode status;
        Tzo32s bytes;
    } cases[] = {
        {{33, 5}, 3, StatusOk, 160 + 32 + 2 * 416 + 64},
        {{101, 5}, 1, WarningSizeExceedsSpec, 416 + 32 + 2 * 416 + 64},
        {{0, -1}, 2, WarningNothingToDo, -1},
        {{5, -1}, 2, StatusBadChannelCount, -1},
        {{5, -1}, 4, StatusBadSize, -1},
    };
    for (const auto& c : cases) {
        Tzo32s bytes = -1;
        EXPECT_EQ(c.status, tzoiResizeGetBufferSize_16s(plan, c.tile, c.channels, &bytes)) << text(c.tile);
        EXPECT_EQ(c.bytes, bytes) << text(c.tile);
        // The plan was built for 8u, so the 64f query refuses it, whatever the tile of the case.
        EXPECT_EQ(StatusBadSpecId, tzoiResizeGetBufferSize_64f(plan, {5, 5}, 1, &bytes));
    }
}

TEST(ResizePlan, SaysWhereTilesBegin)
{
    TzoCoord at{};
    TzoExtent size{};
    // 15 times the quotient of 49 and 3 lies just below 245.
    auto plan = BuiltPlan::of<Tzo8u>(linear<tzoiResizeLinearInit_8u>, {490, 10}, {30, 20});
    // Row 19 begins at 19 * 10 / 20 = 9.5, which lies in source row 9.
    EXPECT_EQ(StatusOk, tzoiResizeGetSrcOffset_8u(plan, {15, 19}, &at));
    EXPECT_EQ(244, at.x);
    EXPECT_EQ(9, at.y);
    // Valid columns are 0 to 29, so 30 is the first one outside.
    EXPECT_EQ(StatusOutOfRange, tzoiResizeGetSrcOffset_8u(plan, {30, 0}, &at));
    EXPECT_EQ(StatusOutOfRange, tzoiResizeGetSrcOffset_8u(plan, {0, -1}, &at));

    // From column 28 on 2 columns are left, and the 30 asked for are cut to them without a
    // warning. The warning is for a tile larger than the whole destination, like the height of 21
    // below.
    EXPECT_EQ(StatusOk, tzoiResizeGetSrcRoi_8u(plan, {28, 2}, {30, 3}, &at, &size));
    EXPECT_EQ(457, at.x); // 28 * 49 / 3
    EXPECT_EQ(1, at.y);
    EXPECT_EQ(481 - 457 + 1, size.width); // column 29 lies at 481.3
    EXPECT_EQ(1, size.height);            // row 4 at 1.75
    EXPECT_EQ(WarningSizeExceedsSpec, tzoiResizeGetSrcRoi_8u(plan, {0, 0}, {30, 21}, &at, &size));
    // The last row after cutting is 19, centred at 19.5 / 2 - 0.5 = 9.25, so source rows 0 to 9
    // are needed.
    EXPECT_EQ(10, size.height);
}

// 3 * (3 / 9) is 1 to the nearest, and below it toward zero.
TEST(ResizePlan, TilesBeginThereInEveryRoundingMode)
{
    const auto plan = BuiltPlan::of<Tzo8u>(nearest, {3, 1}, {9, 1});
    TzoCoord at{};
    EXPECT_EQ(StatusOk, tzoiResizeGetSrcOffset_8u(plan, {3, 0}, &at));
    EXPECT_EQ(1, at.x);
    // These two bytes are source pixels 1 and 2, as the caller's pointer starts where the query
    // said. An operation that took column 3 to begin at pixel 0 would be off by one against it.
    const Fenced src(2);
    src.data()[0] = 20, src.data()[1] = 30;
    for (const int mode : {FE_TONEAREST, FE_TOWARDZERO, FE_UPWARD, FE_DOWNWARD}) {
        std::vector<Tzo8u> tile(6), buffer(1000);
        // The plan was built in the default mode; the operation alone runs in this one.
        std::fesetround(mode);
        const auto status =
            tzoiResizeNearest_8u_C1R(src.data(), 2, tile.data(), 6, {3, 0}, {6, 1}, plan, buffer.data());
        std::fesetround(FE_TONEAREST);
        EXPECT_EQ(StatusOk, status);
        // Columns 3 to 5 come from source pixel 1, and 6 to 8 from pixel 2.
        EXPECT_EQ((std::vector<Tzo8u>{20, 20, 20, 30, 30, 30}), tile) << mode;
    }
}

// One order of checks for all operations; nothing is written where one fails.
TEST(ResizePlan, ChecksArguments)
{
    const TzoExtent src{50, 50}, dst{100, 80};
    const auto plan = BuiltPlan::of<Tzo16s>(linear<tzoiResizeLinearInit_16s>, src, dst);
    const auto fixed = BuiltPlan::of<Tzo8u>(linear<tzoiResizeLinearInit_8u>, src, dst);
    const auto otherMethod = BuiltPlan::of<Tzo16s>(nearest, src, dst);
    const auto otherRecord = BuiltPlan::of<Tzo64f>(linear<tzoiResizeLinearInit_64f>, src, dst);
    // A row of 100 samples of 2 bytes takes 200 bytes, and 201 is no multiple of the sample size.
    const Tzo32s all = TzoBorderReplicate, odd = 201;
    // Faults drop out from the top down while later ones stay, so the rows fix the order of the
    // checks. A 64f plan is refused before a negative size is noticed, but a nearest plan only
    // after size, step and position, and still before the border.
    const struct {
        TzoResultCode status;
        const TzoResizePlan* plan;
        TzoExtent size;
        Tzo32s step;
        TzoCoord at;
        TzoBorderMode border;
    } cases[] = {
        {StatusNullPointer, nullptr, {0, 0}, odd, {-1, 0}, 0},
        {WarningNothingToDo, otherRecord, {0, -1}, odd, {-1, 0}, 0},
        {StatusBadSpecId, otherRecord, {5, -1}, odd, {-1, 0}, 0},
        {StatusBadSize, otherMethod, {5, -1}, odd, {-1, 0}, 0},
        {StatusBadStep, otherMethod, {5, 5}, odd, {-1, 0}, 0},
        {StatusOutOfRange, otherMethod, {5, 5}, 200, {-1, 0}, 8},
        {StatusOutOfRange, otherMethod, {5, 5}, 200, {0, 80}, 8},
        {StatusNotSupported, otherMethod, {5, 5}, 200, {0, 0}, 8},
        {StatusNotSupported, fixed, {5, 5}, 200, {0, 0}, all},
        {StatusBadBorder, plan, {5, 5}, 200, {0, 0}, 8 | all},
        {StatusBadBorder, plan, {5, 5}, 200, {0, 0}, 0x100 | all},
        {StatusNotSupported, plan, {5, 5}, 200, {0, 0}, TzoBorderConstant},
        {StatusNotSupported, plan, {5, 5}, 200, {0, 0}, TzoBorderMirror},
        {StatusOk, plan, {5, 5}, 200, {99, 79}, all}, // a single pixel
        {WarningSizeExceedsSpec, plan, {101, 1}, 200, {0, 79}, all},
    };
    // The source is constant and not zero, so interpolation yields 5 wherever a pixel is written,
    // which the count below relies on.
    const auto image = Canvas<Tzo16s>(src, 1).fill([](int, int, int) { return Tzo16s{5}; });
    for (const auto& c : cases) {
        Canvas<Tzo16s> to(dst, 1);
        std::vector<Tzo8u> buffer(8000);
        const Tzo16s* const from = image.data() + (c.at.x > 0 ? 49 : 0) + (c.at.y > 0 ? 39 * 50 : 0);
        // The destination pointer lies in the last row, 79. The tile of 5 by 5 at {99, 79} is
        // therefore cut to one pixel, and 101 columns to 100.
        EXPECT_EQ(c.status,
                  tzoiResizeLinear_16s_C1R(from, 100, to.data() + (c.at.x > 0 ? 99 : 0) + 79 * 100, c.step,
                                           c.at, c.size, c.border, nullptr, c.plan, buffer.data()));
        int written = 0;
        to.each([&](int x, int y, int) { written += to.get(x, y) != 0; });
        EXPECT_EQ(c.status == StatusOk ? 1 : c.status == WarningSizeExceedsSpec ? 100 : 0, written);
        // Finds writes outside the picture, which the count of its pixels cannot see.
        EXPECT_TRUE(to.intact());
    }
}

/*
 * Checks warps that run from a plan built beforehand. A Request gathers the arguments, and Plan
 * takes it through the calls a user makes: ask for the size, initialise, keep the plan for the
 * warps. check compares such a warp with Source, which computes a pixel in double from the
 * definition of the method and its border, and then repeats the warp by tiles. The other tests
 * cover exact moves, rounding modes, small and oversized images, plan sizes, and the order of the
 * status checks.
 */
#include "tzoi/warpplan.h"

#include "support/memory.h"
#include "warp/warp_test.h"

#include <cfenv>
#include <memory>

using namespace tzo;
using namespace tzo::test;

namespace {

using Matrix = double[2][3];
constexpr Matrix same{{1, 0, 0}, {0, 1, 0}};

// matrix is a reference, so it must outlive the request. The defaults make a backward plan for one
// channel of bytes, with b = 0 and c = 0.5, the cubic of Catmull-Rom. borderValue needs a value
// for each channel in use, as Source reads it by channel.
struct Request {
    TzoInterpMode interpolation;
    TzoBorderMode border;
    TzoExtent src, dst;
    const Matrix& matrix;
    TzoWarpDirection direction = TzoWarpBackward;
    TzoPixelType type = TzoPixel8u;
    int channels = 1;
    double b = 0, c = 0.5;
    std::vector<double> borderValue = {0, 0, 0, 0};
};

// A plan in exactly the memory that it asks for, away from where it was built.
class Plan {
public:
    // The plan is built in first, copied to memory, and first is gone when the constructor ends,
    // so a plan that points into itself would be caught. The copy starts one byte into its block
    // and ends where the block does: it cannot count on alignment, and an access behind it leaves
    // the allocation.
    explicit Plan(const Request& r)
    {
        int initBytes = 0;
        const TzoResultCode sized = tzoiWarpAffineGetSize(r.src, r.dst, r.type, r.matrix, r.interpolation,
                                                          r.direction, r.border, &size, &initBytes);
        std::vector<std::byte> first(size);
        auto* const plan = reinterpret_cast<TzoWarpAffinePlan*>(first.data());
        const auto init =
            r.interpolation == TzoInterpNearest ? tzoiWarpAffineNearestInit : tzoiWarpAffineLinearInit;
        // Errors are negative and warnings are not. A plan with a warning is still initialised,
        // while after an error no Init function is called and status repeats what the query said.
        status = sized < 0 ? sized
                 : r.interpolation == TzoInterpCubicCatmullRom
                     ? tzoiWarpAffineCubicInit(r.src, r.dst, r.type, r.matrix, r.direction, r.channels, r.b,
                                               r.c, r.border, r.borderValue.data(), 0, plan, nullptr)
                     : init(r.src, r.dst, r.type, r.matrix, r.direction, r.channels, r.border,
                            r.borderValue.data(), 0, plan);
        EXPECT_EQ(sized, status);
        memory.reset(new std::byte[size + 1]);
        // The data of an empty vector may be a null pointer, which memcpy must not get even for 0
        // bytes.
        if (size) std::memcpy(memory.get() + 1, first.data(), size);
    }
    // Lets a Plan stand where a plan pointer is expected. The pointer is good for as long as the
    // Plan lives; a temporary among the arguments lasts until the call is over.
    operator const TzoWarpAffinePlan*() const
    {
        return reinterpret_cast<const TzoWarpAffinePlan*>(memory.get() + 1);
    }

    int size = 0;
    TzoResultCode status;

private:
    std::unique_ptr<std::byte[]> memory;
};

// Every method, on bytes.
const std::pair<TzoInterpMode, decltype(&tzoiWarpAffineCubic_8u_C1R)> warps[] = {
    {TzoInterpNearest, tzoiWarpAffineNearest_8u_C1R},
    {TzoInterpLinear, tzoiWarpAffineLinear_8u_C1R},
    {TzoInterpCubicCatmullRom, tzoiWarpAffineCubic_8u_C1R}};

// Mitchell's and Netravali's cubic, by the distance from a pixel.
double cubic(double b, double c, double distance)
{
    // Two pieces that meet at distance 1 and end at 2. With b = 0 and c = 0.5, a point midway
    // between pixels weighs them by (1.125 - 3.75 + 6) / 6 = 0.5625 at distance 0.5 and by -0.375
    // / 6 = -0.0625 at 1.5, and 2 * (0.5625 - 0.0625) = 1.
    const double d = std::abs(distance);
    if (d < 1) return ((12 - 9 * b - 6 * c) * d * d * d + (-18 + 12 * b + 6 * c) * d * d + 6 - 2 * b) / 6;
    if (d >= 2) return 0;
    return ((-b - 6 * c) * d * d * d + (6 * b + 30 * c) * d * d + (-12 * b - 48 * c) * d + 8 * b + 24 * c) /
           6;
}

// A source with the pixels that may lie around it in memory: one before, and two behind.
template <class T, class L> struct Source {
    TzoExtent size;
    Canvas<T> all;

    Source(TzoExtent size, Placement placement)
        : size(size), all({size.width + 3, size.height + 3}, L::channels, placement)
    {
        all.fill(RandomValues<T>(1));
    }
    const T* data() const
    {
        const auto* const row = reinterpret_cast<const std::byte*>(all.data()) + all.step();
        return reinterpret_cast<const T*>(row + L::channels * sizeof(T));
    }
    // Pixels anywhere, as a border makes them.
    double at(int x, int y, int channel, const Request& r) const
    {
        // Takes a coordinate to the nearest pixel that may be read. With size 40 that is 0 to 39,
        // or -1 to 41 where both margins are in memory, since two pixels lie behind.
        const auto reach = [](int at, int size, bool before, bool behind) {
            return std::clamp(at, before ? -1 : 0, behind ? size + 1 : size - 1);
        };
        const bool inMemory = r.border == TzoBorderInMemory;
        const int column = reach(x, size.width, inMemory || r.border & TzoBorderLeftInMemory,
                                 inMemory || r.border & TzoBorderRightInMemory);
        const int row = reach(y, size.height, inMemory || r.border & TzoBorderTopInMemory,
                              inMemory || r.border & TzoBorderBottomInMemory);
        // A coordinate that had to be moved was outside the source, because a constant border
        // reads no margin from memory.
        if (r.border == TzoBorderConstant && (x != column || y != row)) return r.borderValue[channel];
        return all.get(column + 1, row + 1, channel);
    }
    // Sums a window of 4 x 4 pixels, from one before the point's pixel to two behind it, as far as
    // a cubic reaches. For linear the outer weights are 0 and drop out.
    double at(Point p, int channel, const Request& r) const
    {
        // Halves go up: 2.5 takes pixel 3, and -0.5 takes pixel 0, not the border.
        if (r.interpolation == TzoInterpNearest)
            return at(std::floor(p.x + 0.5), std::floor(p.y + 0.5), channel, r);
        const auto weight = [&](double distance) {
            return r.interpolation == TzoInterpLinear ? std::max(0.0, 1 - std::abs(distance))
                                                      : cubic(r.b, r.c, distance);
        };
        double sum = 0;
        // A cast instead of floor would take -0.3 to column 0 rather than -1 and shift the window.
        const int column = std::floor(p.x), row = std::floor(p.y);
        for (int y = row - 1; y <= row + 2; ++y)
            for (int x = column - 1; x <= column + 2; ++x)
                if (const double w = weight(p.x - x) * weight(p.y - y)) sum += w * at(x, y, channel, r);
        return sum;
    }
};

template <class T, class L, class Warp> void check(const char* name, TzoInterpMode interpolation, Warp warp)
{
    // Turned and enlarged, with borders on all sides.
    static constexpr Matrix back{{0.6317, 0.2129, -7.3183}, {-0.1731, 0.5097, 2.7182}};
    constexpr TzoBorderMode borders[] = {
        TzoBorderConstant, TzoBorderReplicate, TzoBorderInMemory, TzoBorderTransparent,
        TzoBorderTransparent | TzoBorderLeftInMemory | TzoBorderBottomInMemory};
    // The largest error that passes. Expectations are not rounded, so a byte that is rounded
    // perfectly may still be 0.5 away, and 0.51 leaves 0.01 for the arithmetic.
    constexpr double most = std::is_same_v<T, Tzo8u> ? 0.51
                            : std::is_integral_v<T>  ? 0.8
                            : sizeof(T) == 4         ? 0.01
                                                     : 1e-8;
    constexpr TzoExtent dstSize{150, 70};
    constexpr Placement placements[] = {{}, {1, 8}, {32, 24, true}};
    int run = 0;
    for (const TzoBorderMode border : borders) {
        const Placement placement = placements[run++ % 3];
        // b and c differ from the defaults, so a cubic that ignored them would show. The four
        // border values differ too, which tells mixed up channels.
        const Request request{
            interpolation, border,  {40, 30}, dstSize,         back, TzoWarpBackward, tzo::pixelTypeOf<T>,
            L::channels,   1.0 / 3, 0.4,      {20, 77, 200, 5}};
        const Source<T, L> src(request.src, placement);
        const Plan plan(request);
        ASSERT_EQ(StatusOk, plan.status) << name;
        Canvas<T> dst(dstSize, L::channels, placement);
        dst.fill(RandomValues<T>(2));
        const Canvas<T> before = dst;
        Canvas<T> tiled = dst;
        Tzo8u buffer;
        int bufferBytes = 0;
        ASSERT_EQ(StatusOk, tzoiWarpGetBufferSize(plan, dstSize, &bufferBytes));
        ASSERT_EQ(StatusOk, withBuffer(bufferBytes, [&](Tzo8u* work) {
                      return warp(src.data(), src.all.step(), dst.data(), dst.step(), TzoCoord{0, 0}, dstSize,
                                  plan, work);
                  }));
        dst.each([&](int x, int y, int c) {
            const Point p{back[0][0] * x + back[0][1] * y + back[0][2],
                          back[1][0] * x + back[1][1] * y + back[1][2]};
            // The source reaches from the centre of its first pixel to that of its last. A point
            // at x = 39.2 is outside although pixel 39 is nearest: unless the border fills, the
            // destination has to keep its old pixel there, even when the margin is in memory.
            const bool inside = p.x >= 0 && p.x <= 39 && p.y >= 0 && p.y <= 29;
            const bool isFilled = border == TzoBorderConstant || border == TzoBorderReplicate;
            double expected = before.get(x, y, c);
            if (inside || isFilled) {
                expected = src.at(p, c, request);
                // Cubics overshoot, so the sum may leave the range of T. Floating types must skip
                // this, as their min() is the smallest positive normal number and would cut off
                // what is below.
                if (std::is_integral_v<T>)
                    expected = std::clamp<double>(expected, std::numeric_limits<T>::min(),
                                                  std::numeric_limits<T>::max());
            }
            ASSERT_NEAR(expected, dst.get(x, y, c), most)
                << name << ", border " << border << ", (" << x << ", " << y << "), channel " << c
                << ", from (" << p.x << ", " << p.y << ")";
        });
        ASSERT_TRUE(dst.intact()) << name;

        // By tiles that go beyond the destination.
        for (int y = 0; y < dstSize.height; y += 33)
            for (int x = 0; x < dstSize.width; x += 61) {
                // Tiles start at columns 0, 61 and 122 and at rows 0, 33 and 66, so the last ones
                // would end at 183 and 99, beyond 150 and 70. They get a warning for it, which is
                // why the status may be above StatusOk. first points to the tile's own first
                // pixel.
                auto* const first = reinterpret_cast<std::byte*>(tiled.data()) +
                                    std::ptrdiff_t{y} * tiled.step() + x * L::channels * sizeof(T);
                ASSERT_GE(warp(src.data(), src.all.step(), reinterpret_cast<T*>(first), tiled.step(),
                               TzoCoord{x, y}, TzoExtent{61, 33}, plan, &buffer),
                          StatusOk)
                    << name;
            }
        ASSERT_TRUE(tiled == dst) << name << ": tiles differ, border " << border;
    }
}

} // namespace

#define TZO_WARP_PLANNED(name, T, layout) check<T, layout>(#name, TzoInterpNearest, name);
TEST(PlannedWarp, TakesTheNearestPixels)
{
#include "warp/planned/nearest.inc"
}
#undef TZO_WARP_PLANNED
#define TZO_WARP_PLANNED(name, T, layout) check<T, layout>(#name, TzoInterpLinear, name);
TEST(PlannedWarp, InterpolatesLinearly)
{
#include "warp/planned/linear.inc"
}
#undef TZO_WARP_PLANNED
#define TZO_WARP_PLANNED(name, T, layout) check<T, layout>(#name, TzoInterpCubicCatmullRom, name);
TEST(PlannedWarp, InterpolatesByCubics)
{
#include "warp/planned/cubic.inc"
}
#undef TZO_WARP_PLANNED

TEST(PlannedWarp, MovesPixelsExactly)
{
    // Half a turn, with pixels that float sums would spoil.
    static constexpr Matrix turn{{-1, 0, 6}, {0, -1, 4}};
    // The turn takes (x, y) to (6 - x, 4 - y) and is its own inverse, so both directions share the
    // matrix and the expectation. It covers the whole destination, and no border comes into play.
    const TzoExtent size{7, 5};
    Canvas<Tzo32f> src(size, 1), dst(size, 1);
    // Floats near 1e8 are 8 apart, so 1e8 + 1 is 1e8 again: a sum over neighbours would lose the
    // ones.
    src.fill([](int x, int y, int) { return (x + y) % 2 ? 1e8F : 1.0F; });
    Tzo8u buffer;
    for (const TzoWarpDirection direction : {TzoWarpForward, TzoWarpBackward})
        for (const TzoBorderMode border : {TzoBorderConstant, TzoBorderReplicate, TzoBorderTransparent}) {
            const Plan plan({TzoInterpNearest, border, size, size, turn, direction, TzoPixel32f});
            ASSERT_EQ(StatusOk, tzoiWarpAffineNearest_32f_C1R(src.data(), src.step(), dst.data(), dst.step(),
                                                              {0, 0}, size, plan, &buffer));
            dst.each([&](int x, int y, int) { EXPECT_EQ(src.get(6 - x, 4 - y), dst.get(x, y)); });
        }
}

TEST(PlannedWarp, NearestPixelsDoNotDependOnRounding)
{
    // Half a turn to half the size: each pixel comes from the middle of four, and takes the last of them, with
    // a plan and without.
    constexpr TzoExtent size{500, 376}, half{250, 188};
    const Canvas<Tzo8u> src = Canvas<Tzo8u>(size, 1).fill(RandomValues<Tzo8u>(1));
    for (const bool isExact : {true, false}) {
        // The second round takes the turn from cos and sin. sin(M_PI) is about 1.2e-16 and not 0,
        // so points fall just beside the middle.
        const double c = isExact ? -0.5 : std::cos(M_PI) / 2, s = isExact ? 0 : std::sin(M_PI) / 2;
        const double xCentre = 249.5, yCentre = 187.5; // of the source
        const Matrix turn{{c, s, 124.5 - c * xCentre - s * yCentre},
                          {-s, c, 93.5 + s * xCentre - c * yCentre}};
        Canvas<Tzo8u> planned(half, 1), dst(half, 1);
        Tzo8u buffer;
        const Plan plan({TzoInterpNearest, TzoBorderTransparent, size, half, turn, TzoWarpForward});
        ASSERT_EQ(StatusOk, tzoiWarpAffineNearest_8u_C1R(src.data(), src.step(), planned.data(),
                                                         planned.step(), {0, 0}, half, plan, &buffer));
        ASSERT_EQ(StatusOk, tzoiWarpAffine_8u_C1R(src.data(), size, src.step(), {0, 0, 500, 376}, dst.data(),
                                                  dst.step(), {0, 0, 250, 188}, turn, TzoInterpNearest));
        Canvas<Tzo8u> expected(half, 1);
        // Backwards, column x comes from 249.5 - 2 * (x - 124.5) = 498.5 - 2x, midway between 498
        // - 2x and 499 - 2x. The higher one is due, and likewise row 375 - 2y.
        expected.fill([&](int x, int y, int) { return src.get(499 - 2 * x, 375 - 2 * y); });
        EXPECT_TRUE(planned == expected) << isExact;
        EXPECT_TRUE(dst == expected) << isExact;
    }
}

TEST(PlannedWarp, StepsOfTheSourceDoNotMatter)
{
    // Rows 2048 bytes apart, and others.
    static constexpr Matrix turned{{0.1317, -0.9719, 180.3}, {0.9871, 0.1207, -10.7}};
    // One pixel to the right in the destination is 0.9871 rows down in the source, so a single
    // destination row reads from a great many source rows.
    constexpr TzoExtent size{200, 190};
    for (const auto& [method, warp] : warps)
        for (const TzoBorderMode border :
             {TzoBorderConstant, TzoBorderReplicate, TzoBorderTransparent, TzoBorderInMemory}) {
            const Plan plan({method, border, size, size, turned});
            const auto warped = [&, warp = warp](int gap) {
                const Source<Tzo8u, C1> src(size, {0, gap});
                Canvas<Tzo8u> dst(size, 1);
                Tzo8u buffer;
                EXPECT_EQ(StatusOk, warp(src.data(), src.all.step(), dst.data(), dst.step(), {0, 0}, size,
                                         plan, &buffer));
                return dst;
            };
            // The canvas of the source is 200 + 3 bytes wide, so a gap of 1845 puts its rows 2048
            // bytes apart. Both runs fill it from the same seed.
            ASSERT_TRUE(warped(2048 - size.width - 3) == warped(0)) << method << ", border " << border;
        }
}

TEST(PlannedWarp, RoundsHalvesToEven)
{
    // From the middle between pixels, and between the first one and the border.
    static constexpr Matrix half{{1, 0, -0.5}, {0, 1, 0}};
    const TzoExtent size{5, 2};
    const Tzo8u src[] = {255, 100, 101, 102, 1, 0, 0, 0, 0, 0};
    Tzo8u dst[10], buffer;
    const Plan plan({TzoInterpLinear, TzoBorderConstant, size, size, half});
    ASSERT_EQ(StatusOk, tzoiWarpAffineLinear_8u_C1R(src, 5, dst, 5, {0, 0}, size, plan, &buffer));
    // Column x comes from x - 0.5: (0 + 255) / 2 = 127.5 becomes 128 and 177.5 becomes 178, but
    // 100.5 becomes 100. Rounding halves up would give 101 there.
    constexpr int expected[] = {128, 178, 100, 102, 52};
    for (int x = 0; x < 5; ++x) EXPECT_EQ(expected[x], dst[x]) << x;
}

TEST(PlannedWarp, CubicsThatAreNaN)
{
    const TzoExtent size{8, 6};
    const std::vector<Tzo8u> src(48, 100);
    std::vector<Tzo8u> dst(48, 7);
    Tzo8u buffer;
    // b is NaN, which Init accepts. Sums with such weights are NaN and must end up as 0 in a byte,
    // in place of the sevens.
    const Plan plan(
        {TzoInterpCubicCatmullRom, TzoBorderReplicate, size, size, same, 0, TzoPixel8u, 1, NAN, 0.5});
    ASSERT_EQ(StatusOk,
              tzoiWarpAffineCubic_8u_C1R(src.data(), 8, dst.data(), 8, {0, 0}, size, plan, &buffer));
    EXPECT_EQ(std::vector<Tzo8u>(48), dst);
}

TEST(PlannedWarp, CubicsLeaveExceptionFlagsClear)
{
    // Also in a thread that flushes subnormals itself.
    const TzoExtent size{8, 6};
    // Just above the smallest normal float, about 1.18e-38, so products with weights below 1 are
    // subnormal and could raise flags.
    const std::vector<Tzo32f> src(48, 1.3e-38F);
    std::vector<Tzo32f> dst(48);
    Tzo8u buffer;
    static constexpr Matrix shifted{{1, 0, 0.3}, {0, 1, 0.3}};
    const Plan plan({TzoInterpCubicCatmullRom, TzoBorderReplicate, size, size, shifted, 0, TzoPixel32f});
    for (const unsigned mode : {_MM_FLUSH_ZERO_OFF, _MM_FLUSH_ZERO_ON}) {
        _MM_SET_FLUSH_ZERO_MODE(mode);
        const bool areClear = leavesFlagsClear([&] {
            tzoiWarpAffineCubic_32f_C1R(src.data(), 32, dst.data(), 32, {0, 0}, size, plan, &buffer);
        });
        // Comes before the EXPECT, so that neither the report nor later tests run with subnormals
        // flushed.
        _MM_SET_FLUSH_ZERO_MODE(_MM_FLUSH_ZERO_OFF);
        EXPECT_TRUE(areClear) << mode;
    }
}

TEST(PlannedWarp, TakesSmallImages)
{
    // Cubics repeat the border of images that are smaller than their window, whatever the direction.
    static constexpr Matrix shifted{{1, 0, 1000}, {0, 1, 0}}, back{{1, 0, -1000}, {0, 1, 0}};
    Tzo8u buffer;
    // The window is four columns wide: widths 1 to 3 have no place where it fits, 4 has one and 5
    // has two.
    for (int width = 1; width < 6; ++width) {
        Canvas<Tzo64f> src({width, 4}, 1), dst({1000 + width, 4}, 1);
        src.fill([](int x, int y, int) { return 10 * x + y + 1; });
        for (const TzoWarpDirection direction : {TzoWarpForward, TzoWarpBackward}) {
            const Plan plan({TzoInterpCubicCatmullRom, TzoBorderReplicate, src.extent(), dst.extent(),
                             direction == TzoWarpForward ? shifted : back, direction, TzoPixel64f});
            ASSERT_EQ(StatusOk, tzoiWarpAffineCubic_64f_C1R(src.data(), src.step(), dst.data(), dst.step(),
                                                            {0, 0}, dst.extent(), plan, &buffer));
            // Columns before 1000 repeat column 0. Behind them x - 1000 is a whole number, where
            // this cubic weighs its own pixel by 1 and the others by 0.
            dst.each([&](int x, int y, int) {
                EXPECT_NEAR(src.get(std::max(x - 1000, 0), y), dst.get(x, y), 1e-9)
                    << width << ": " << x << ", " << y;
            });
        }
    }
}

TEST(PlannedWarp, NoRoundingModeLeadsOutsideTheSource)
{
    static constexpr Matrix back{{1, 0, 0.25}, {0, 1, 0.25}};
    constexpr TzoExtent size{24, 8};
    for (const auto& [method, warp] : warps)
        for (const int mode : {FE_TOWARDZERO, FE_DOWNWARD, FE_UPWARD})
            for (const Fenced::Side side : {Fenced::before, Fenced::behind}) {
                const Plan plan({method, TzoBorderReplicate, size, size, back});
                // The picture takes up this memory exactly, so a read before its first pixel or
                // behind its last one would leave it.
                const Fenced src(size.width * size.height, side);
                std::fill_n(src.data(), size.width * size.height, 100);
                Canvas<Tzo8u> dst(size, 1);
                Tzo8u buffer;
                // Just the warp runs in another mode. The plan was built before, and the default
                // is back before anything is compared.
                std::fesetround(mode);
                const auto status =
                    warp(src.data(), size.width, dst.data(), dst.step(), {0, 0}, size, plan, &buffer);
                std::fesetround(FE_TONEAREST);
                ASSERT_EQ(StatusOk, status);
                dst.each(
                    [&](int x, int y, int) { ASSERT_NEAR(100, dst.get(x, y), 1) << method << ", " << mode; });
            }
}

TEST(PlannedWarp, PlansAreTheSameInAllRoundingModes)
{
    // The query and the Init function may run in different threads. In one mode, a column comes from -0.5.
    static constexpr Matrix back{{2.5, 0, -3}, {0, 1, 0}};
    // Column 1 comes from 2.5 - 3 = -0.5, column 0 from -3 and the others from 2 on, outside a
    // source of two columns. Whether -0.5 goes to 0 or to -1 decides if the plan finds any pixel
    // of the source.
    const Request request{TzoInterpNearest, TzoBorderConstant, {2, 100}, {8, 100}, back};
    const Plan expected(request);
    const double black[4] = {};
    for (const int mode : {FE_TOWARDZERO, FE_DOWNWARD, FE_UPWARD}) {
        // Exactly the size that was found in the default mode: Init must not need more in another
        // one.
        const Fenced memory(expected.size);
        auto* const plan = memory.data<TzoWarpAffinePlan>();
        std::fesetround(mode);
        const Plan measured(request);
        const auto status = tzoiWarpAffineNearestInit(request.src, request.dst, TzoPixel8u, back,
                                                      TzoWarpBackward, 1, TzoBorderConstant, black, 0, plan);
        std::fesetround(FE_TONEAREST);
        EXPECT_EQ(StatusOk, status);
        EXPECT_EQ(expected.size, measured.size) << mode;
        EXPECT_EQ(0, std::memcmp(plan, measured, 192)) << mode;
    }
}

TEST(PlannedWarp, TransparentBordersLeaveNoPixelOfThePicture)
{
    // Onto all of another size, upright or by half a turn whose sine is not quite 0.
    constexpr TzoExtent sizes[] = {{7, 5},   {32, 24}, {48, 27}, {60, 45}, {64, 48}, {75, 50},
                                   {80, 60}, {90, 60}, {96, 54}, {640, 4}, {1280, 5}};
    const std::vector<Tzo8u> src(1280 * 60, 100);
    int run = 0;
    for (const TzoExtent from : sizes)
        for (const TzoExtent to : sizes) {
            // The lowest bit of run picks the direction and the next one the half turn, so four
            // pairs in a row cover the combinations.
            const TzoWarpDirection direction = ++run % 2 ? TzoWarpForward : TzoWarpBackward;
            const bool isTurned = run / 2 % 2;
            const auto [a, b] = direction == TzoWarpForward ? std::pair(from, to) : std::pair(to, from);
            // Takes the last column to the last column: from 7 to 32 wide the factor is 31 / 6,
            // and 6 * (31 / 6) may miss 31 by rounding. Such a pixel must not count as outside.
            const double x = (b.width - 1.0) / (a.width - 1), y = (b.height - 1.0) / (a.height - 1);
            const double c = isTurned ? std::cos(M_PI) : 1, s = isTurned ? std::sin(M_PI) : 0;
            const Matrix matrix{{x * c, x * s, isTurned * (b.width - 1.0)},
                                {-y * s, y * c, isTurned * (b.height - 1.0)}};
            for (const auto& [method, warp] : warps) {
                const Plan plan({method, TzoBorderTransparent, from, to, matrix, direction});
                std::vector<Tzo8u> dst(to.width * to.height);
                Tzo8u buffer;
                ASSERT_EQ(StatusOk,
                          warp(src.data(), from.width, dst.data(), to.width, {0, 0}, to, plan, &buffer));
                EXPECT_EQ(0, std::count(dst.begin(), dst.end(), 0))
                    << from.width << " x " << from.height << " to " << to.width << " x " << to.height
                    << ", method " << method;
            }
        }
}

TEST(PlannedWarp, RefusesPlansThatAreTooLarge)
{
    static constexpr Matrix tall{{1, 0, 0}, {0, 1e8, 0}};
    // Too many rows in the source, and then in what the transform covers: source row 5 goes to row
    // 5e8 of the destination.
    const struct {
        TzoExtent src, dst;
        const Matrix& matrix;
    } cases[] = {{{8, 1 << 27}, {8, 6}, same}, {{8, 6}, {8, INT32_MAX}, tall}};
    for (const auto& [src, dst, matrix] : cases) {
        int bytes = -1, more = -1;
        EXPECT_EQ(StatusBadSize, tzoiWarpAffineGetSize(src, dst, TzoPixel8u, matrix, TzoInterpLinear,
                                                       TzoWarpForward, TzoBorderReplicate, &bytes, &more));
        EXPECT_TRUE(bytes == -1 && more == -1);
        // There is no memory for a plan at all, so Init has to find out by itself that the size is
        // too large, and refuse before it writes.
        const Fenced nothing(0);
        EXPECT_EQ(StatusBadSize, tzoiWarpAffineLinearInit(src, dst, TzoPixel8u, matrix, TzoWarpForward, 1,
                                                          TzoBorderReplicate, nullptr, 0,
                                                          nothing.data<TzoWarpAffinePlan>()));
    }
}

TEST(PlannedWarp, SizesOfPlans)
{
    static constexpr Matrix quarter{{0, -1, 2}, {1, 0, 0}}, away{{1, 0, 100}, {0, 1, 0}};
    const auto size = [](TzoInterpMode method, TzoBorderMode border, TzoExtent src, TzoExtent dst,
                         const Matrix& m) {
        return Plan({method, border, src, dst, m, TzoWarpForward}).size;
    };
    EXPECT_EQ(256, size(TzoInterpLinear, TzoBorderReplicate, {8, 6}, {8, 6}, same));
    EXPECT_EQ(320, size(TzoInterpLinear, TzoBorderConstant, {8, 6}, {8, 6}, same));
    // The quarter turn takes (x, y) to (2 - y, x), so 4 x 3 pixels fill 3 x 4 exactly.
    EXPECT_EQ(240, size(TzoInterpLinear, TzoBorderReplicate, {4, 3}, {3, 4}, quarter));
    EXPECT_EQ(216, size(TzoInterpLinear, TzoBorderReplicate, {8, 6}, {8, 6}, away));
    EXPECT_EQ(208 + 8 * 2 + 16 + 8 * 6,
              size(TzoInterpCubicCatmullRom, TzoBorderTransparent, {8, 6}, {8, 6}, same));

    // A cubic with its border in memory tells the caller what must lie around the source: one
    // pixel before and two behind, the same margin that Source has. A repeated border needs none.
    const Plan cubic({TzoInterpCubicCatmullRom, TzoBorderInMemory, {8, 6}, {8, 6}, same}),
        linear({TzoInterpLinear, TzoBorderReplicate, {8, 6}, {8, 6}, same});
    TzoBorderSize around;
    ASSERT_EQ(StatusOk, tzoiWarpGetBorderSize(cubic, &around));
    EXPECT_TRUE(around.left == 1 && around.top == 1 && around.right == 2 && around.bottom == 2);
    ASSERT_EQ(StatusOk, tzoiWarpGetBorderSize(linear, &around));
    EXPECT_TRUE(around.left == 0 && around.top == 0 && around.right == 0 && around.bottom == 0);
    int bytes = 0;
    // Warnings still set the size, to 0 for an empty tile and to 64 for one that is wider than the
    // plan.
    EXPECT_EQ(WarningNothingToDo, tzoiWarpGetBufferSize(linear, {0, 5}, &bytes));
    EXPECT_EQ(0, bytes);
    EXPECT_EQ(WarningSizeExceedsSpec, tzoiWarpGetBufferSize(linear, {9, 6}, &bytes));
    EXPECT_EQ(64, bytes);
}

TEST(PlannedWarp, StatusesOfPlans)
{
    static constexpr Matrix flat{{1, 1, 0}, {1, 1, 0}}, away{{1, 0, 100}, {0, 1, 0}};
    const double black[4] = {};
    std::byte memory[1000] = {};
    auto* const plan = reinterpret_cast<TzoWarpAffinePlan*>(memory);
    const TzoExtent size{8, 6}, thin{1, 6};
    const auto init = [&](TzoExtent src, TzoPixelType type, const Matrix& matrix, TzoWarpDirection direction,
                          int channels, TzoBorderMode border, const double* value, int smooth) {
        return tzoiWarpAffineLinearInit(src, size, type, matrix, direction, channels, border, value, smooth,
                                        plan);
    };
    // From here on the calls mend one argument after another, in the order of the checks:
    // pointers, source size, type, direction, transform, border, border values, channels and
    // smoothing. Swapping two checks in Init would change a status below.
    EXPECT_EQ(StatusNullPointer,
              tzoiWarpAffineLinearInit({0, 6}, size, 0, flat, 2, 2, 3, nullptr, 1, nullptr));
    EXPECT_EQ(StatusNullPointer,
              tzoiWarpAffineLinearInit({0, 6}, size, 0, nullptr, 2, 2, 3, nullptr, 1, plan));
    EXPECT_EQ(StatusBadSize, init({0, 6}, 0, flat, 2, 2, 3, nullptr, 1));
    EXPECT_EQ(StatusBadDataType, init(size, 0, flat, 2, 2, 3, nullptr, 1));
    EXPECT_EQ(StatusBadDirection, init(size, TzoPixel8u, flat, 2, 2, 3, nullptr, 1));
    EXPECT_EQ(StatusSingularTransform, init(size, TzoPixel8u, flat, 0, 2, 3, nullptr, 1));
    EXPECT_EQ(StatusBadBorder, init(size, TzoPixel8u, same, 0, 2, 3, nullptr, 1));
    EXPECT_EQ(StatusBadBorder, init(size, TzoPixel8u, same, 0, 2, TzoBorderReplicate | 16, nullptr, 1));
    EXPECT_EQ(StatusNullPointer, init(size, TzoPixel8u, same, 0, 2, TzoBorderConstant, nullptr, 1));
    EXPECT_EQ(StatusBadChannelCount, init(size, TzoPixel8u, same, 0, 2, TzoBorderConstant, black, 1));
    EXPECT_EQ(StatusNotSupported, init(size, TzoPixel8u, same, 0, 3, TzoBorderConstant, black, 1));
    EXPECT_EQ(StatusSingularTransform, init(thin, TzoPixel8u, same, 0, 3, TzoBorderConstant, black, 0));
    for (const std::byte byte : memory) ASSERT_EQ(std::byte{0}, byte) << "written in spite of an error";

    const auto planned = [&](TzoInterpMode method, TzoBorderMode border, TzoExtent src, const Matrix& m) {
        return Plan({method, border, src, size, m, TzoWarpForward}).status;
    };
    EXPECT_EQ(StatusOk, planned(TzoInterpNearest, TzoBorderConstant, thin, same));
    EXPECT_EQ(StatusSingularTransform, planned(TzoInterpNearest, TzoBorderReplicate, thin, same));
    // A repeated border fills the destination from however far away, while a transparent one
    // leaves nothing to write.
    EXPECT_EQ(StatusOk, planned(TzoInterpCubicCatmullRom, TzoBorderReplicate, size, away));
    EXPECT_EQ(WarningNoDestination, planned(TzoInterpCubicCatmullRom, TzoBorderTransparent, size, away));
    // Only the outermost pixels are within reach.
    static constexpr Matrix corner{{1, 0, 7}, {0, 1, 5}};
    // Pixel (0, 0) lands on (7, 5), the last one of the destination, so there is still something
    // to do and no warning.
    EXPECT_EQ(StatusOk, planned(TzoInterpCubicCatmullRom, TzoBorderTransparent, size, corner));
    int bytes = 0, more = 0;
    EXPECT_EQ(StatusBadInterpolation,
              tzoiWarpAffineGetSize(size, size, TzoPixel8u, flat, TzoInterpCubic, 2, 3, &bytes, &more));
}

TEST(PlannedWarp, StatusesOfOperations)
{
    const TzoExtent size{8, 6};
    const Tzo16u src[48] = {};
    Tzo16u dst[48];
    std::fill_n(dst, 48, 7);
    Tzo8u buffer;
    const Plan plan({TzoInterpLinear, TzoBorderTransparent, size, size, same, 0, TzoPixel16u});
    const auto warp = [&](TzoCoord offset, TzoExtent tile, int step, const TzoWarpAffinePlan* plan) {
        return tzoiWarpAffineLinear_16u_C1R(src, 16, dst, step, offset, tile, plan, &buffer);
    };
    const std::vector<std::byte> nothing(192);
    const auto* const none = reinterpret_cast<const TzoWarpAffinePlan*>(nothing.data());
    EXPECT_EQ(StatusNullPointer,
              tzoiWarpAffineLinear_16u_C1R(src, 16, dst, 16, {0, 0}, {0, 6}, plan, nullptr));
    // An empty tile ends the call before the plan is looked at, so zeros pass for one. A negative
    // width is not empty: the plan is checked first, and once that is a real one, the size is
    // refused.
    EXPECT_EQ(WarningNothingToDo, warp({9, 0}, {0, 6}, 16, none));
    EXPECT_EQ(StatusBadSpecId, warp({9, 0}, {-1, 6}, 15, none));
    // The plan is for Tzo16u. Tzo16s is just as wide, but is refused all the same.
    EXPECT_EQ(StatusBadSpecId,
              tzoiWarpAffineLinear_16s_C1R(reinterpret_cast<const Tzo16s*>(src), 16,
                                           reinterpret_cast<Tzo16s*>(dst), 16, {0, 0}, size, plan, &buffer));
    EXPECT_EQ(StatusBadSize, warp({9, 0}, {-1, 6}, 15, plan));
    // The offset is out of range too, but a step of 15 for rows of 16 bytes is found first.
    EXPECT_EQ(StatusBadStep, warp({9, 0}, size, 15, plan));
    EXPECT_EQ(StatusOutOfRange, warp({8, 0}, size, 16, plan));
    for (const Tzo16u value : dst) ASSERT_EQ(7, value) << "written in spite of an error";

    // Just column 7 is left of this tile. It is written with the caller's step of 8 values, so
    // dst[40] is its pixel in row 5.
    EXPECT_EQ(WarningSizeExceedsSpec, warp({7, 0}, {2, 6}, 16, plan));
    EXPECT_EQ(0, dst[5 * 8]);
    std::fill_n(dst, 48, 7);

    // A tile without a pixel from the source, and a plan without any.
    static constexpr Matrix shifted{{1, 0, 4}, {0, 1, 0}}, away{{1, 0, 100}, {0, 1, 0}};
    // Direction 0 leads from source to destination: source column 0 lands on column 4, and a tile
    // of columns 0 to 3 gets nothing.
    EXPECT_EQ(WarningNoDestination,
              warp({0, 0}, {4, 6}, 16,
                   Plan({TzoInterpLinear, TzoBorderTransparent, size, size, shifted, 0, TzoPixel16u})));
    EXPECT_EQ(WarningNoDestination,
              warp({0, 0}, size, 16,
                   Plan({TzoInterpLinear, TzoBorderTransparent, size, size, away, 0, TzoPixel16u})));
    const Plan cubic({TzoInterpCubicCatmullRom, TzoBorderTransparent, size, size, shifted, 0, TzoPixel16u});
    EXPECT_EQ(StatusOk, tzoiWarpAffineCubic_16u_C1R(src, 16, dst, 16, {0, 0}, {4, 6}, cubic, &buffer))
        << "cubics do not look at the tile";
    for (const Tzo16u value : dst) ASSERT_EQ(7, value);
    // The border's values are rounded and saturated. What is too small for a normal 32f number is 0 for
    // cubics.
    Tzo32f tiny[48];
    const auto* const source = reinterpret_cast<const Tzo32f*>(src);
    for (const TzoInterpMode method : {TzoInterpLinear, TzoInterpCubicCatmullRom}) {
        // The picture is moved 100 columns away, so the destination is border throughout. 1e-40 is
        // a subnormal float, which linear keeps.
        const Plan dark({method, TzoBorderConstant, size, size, away, 0, TzoPixel32f, 1, 0, 0, {1e-40}});
        const auto warp =
            method == TzoInterpLinear ? tzoiWarpAffineLinear_32f_C1R : tzoiWarpAffineCubic_32f_C1R;
        EXPECT_EQ(StatusOk, warp(source, 32, tiny, 32, {0, 0}, size, dark, &buffer));
        for (const Tzo32f got : tiny) ASSERT_EQ(method == TzoInterpLinear ? 1e-40F : 0, got);
    }
    // Halves go to the even neighbour, 2.5 to 2 and 3.5 to 4. 1e10 stops at 65535, the largest
    // value of the type, and NaN becomes 0.
    for (const auto& [value, expected] : {std::pair{2.5, 2}, {3.5, 4}, {-0.4, 0}, {1e10, 65535}, {NAN, 0}}) {
        const Plan black(
            {TzoInterpLinear, TzoBorderConstant, size, size, away, 0, TzoPixel16u, 1, 0, 0, {value}});
        EXPECT_EQ(StatusOk, warp({0, 0}, size, 16, black));
        for (const Tzo16u got : dst) ASSERT_EQ(expected, got) << value;
    }
}

/*
 * Computes descriptors of oriented gradients and compares them with a slow reference in double
 * precision. `Plan` prepares the parameters, `checkDescriptors` builds an image and models its
 * borders, and `describe` derives the expected values from the gradients of that model. The data
 * passes from pixels to gradients, to four histograms per block, to normalized blocks in the order
 * the parameters ask for. Further tests compare many windows with single ones and check sizes, the
 * order of argument checks, and values that are not finite.
 */
#include "tzoi/features.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/memory.h"

#include <climits>
#include <cmath>
#include <gtest/gtest.h>
#include <numbers>

using namespace tzo::test;

namespace {

// `usual` has 7 x 15 blocks of 4 * 9 values, which makes 3780. `small` has 3 x 2 blocks of 4 * 5
// values, which makes 120, and puts its blocks in column order.
constexpr TzoHogParams usual = {0, 8, 16, 8, 9, 4, 0.2F, {64, 128}},
                       small = {1, 3, 6, 3, 5, 2, 0.3F, {12, 9}};

// A plan at an odd address, copied from where it was made.
struct Plan {
    explicit Plan(const TzoHogParams& params)
    {
        int bytes = 0;
        EXPECT_EQ(StatusOk, tzoiHOGGetSize(&params, &bytes));
        std::vector<Tzo8u> made(bytes);
        EXPECT_EQ(StatusOk, tzoiHOGInit(&params, reinterpret_cast<TzoHogPlan*>(made.data())));
        // One byte more shifts the plan off any alignment. `made` is gone after the constructor,
        // so a plan that kept pointers into itself would fail.
        memory.resize(bytes + 1);
        std::copy(made.begin(), made.end(), memory.begin() + 1);
    }
    // Works out the address at each use, so it stays right when a `Plan` is moved or copied along
    // with its memory.
    operator const TzoHogPlan*() const { return reinterpret_cast<const TzoHogPlan*>(memory.data() + 1); }
    // For queries that take the plan first and the address of the result last. A failed query is
    // reported and yields what it left in `bytes`.
    int sizeOf(auto query, auto... arguments) const
    {
        int bytes = 0;
        EXPECT_EQ(StatusOk, query(*this, arguments..., &bytes));
        return bytes;
    }
    std::vector<Tzo8u> memory;
};

// One-channel forms take the value itself.
template <class L, class T> auto valueFor(TzoBorderMode border, const T* values)
{
    // The branches return different types, a value and the result of `valueIfNeeded`, so the
    // choice must be made at compile time.
    if constexpr (L::channels == 1)
        return *values;
    else
        return valueIfNeeded(border, values);
}

// The descriptor of a window, step by step as it is defined, in double precision.
std::vector<double> describe(const TzoHogParams& params, TzoCoord window, auto gradientAt)
{
    // A block is taken to be two cells wide and high, hence the 4 histograms of `bins` values for
    // each.
    const int size = params.blockSize, cell = params.cellSize, bins = params.binCount;
    const int blockColumns = (params.window.width - size) / params.blockStride + 1;
    const int blockRows = (params.window.height - size) / params.blockStride + 1;
    std::vector<double> descriptor(4 * bins * blockColumns * blockRows);
    for (int blockY = 0; blockY < blockRows; ++blockY)
        for (int blockX = 0; blockX < blockColumns; ++blockX) {
            std::vector<double> block(4 * bins);
            for (int y = 0; y < size; ++y)
                for (int x = 0; x < size; ++x) {
                    const auto [dx, dy] = gradientAt(window.x + blockX * params.blockStride + x,
                                                     window.y + blockY * params.blockStride + y);
                    const double small = std::min(std::abs(dx), std::abs(dy)),
                                 large = std::max(std::abs(dx), std::abs(dy));
                    // A flat pixel has no direction, and the quotient below would be 0 / 0.
                    if (large == 0) continue;
                    // Approximates the arc tangent for quotients from 0 to 1: for 1 it gives
                    // 0.78125, where the exact value is about 0.7854. The library's arc tangent
                    // would shift shares between bins.
                    const double quotient = small / large, arc = quotient / (1 + 0.28 * quotient * quotient);
                    // The quotient is always the smaller part over the larger, so steep gradients
                    // are measured from the vertical and turned back.
                    double angle = std::abs(dx) >= std::abs(dy) ? arc : std::numbers::pi / 2 - arc;
                    // Opposite signs mirror the angle. Directions that differ by half a turn count
                    // as one, so angles stay between 0 and pi.
                    if (dx * dy < 0) angle = std::numbers::pi - angle;
                    // Bins have their centres at half steps. Adding `bins` keeps the position
                    // positive, so that the later cast rounds down. With 9 bins an angle of 0
                    // gives 8.5, and the pixel goes half to bin 8 and half to bin 0.
                    const double position = angle * bins / std::numbers::pi - 0.5 + bins,
                                 share = position - std::floor(position);
                    const double middle = size / 2.0,
                                 distance = std::hypot(x + 0.5 - middle, y + 0.5 - middle);
                    // Pixels far from the middle of the block count less, by a Gaussian of width
                    // `sigma`.
                    const double nearness =
                        std::exp(-distance * distance / (2.0 * params.sigma * params.sigma));
                    for (int c = 0; c < 4; ++c) { // upper left, lower left, upper right, lower right
                        // Distance from the middle of the cell's column, in cells. For cells of 8
                        // the middles are 4 and 12: pixel 7 is 0.4375 and 0.5625 away and gives
                        // the cells 0.5625 and 0.4375, while pixel 0 gives the right cell nothing.
                        const double beside = std::abs(x + 0.5 - cell * (c / 2 + 0.5)) / cell;
                        const double above = std::abs(y + 0.5 - cell * (c % 2 + 0.5)) / cell;
                        const double weight = nearness * std::max(0.0, 1 - beside) * std::max(0.0, 1 - above);
                        const int bin = static_cast<int>(position);
                        block[c * bins + bin % bins] += std::hypot(dx, dy) * weight * (1 - share);
                        block[c * bins + (bin + 1) % bins] += std::hypot(dx, dy) * weight * share;
                    }
                }
            // The first round normalizes and cuts large values off, the second normalizes what is
            // left. Its limit of 1 changes nothing, since no value exceeds the root of the sum.
            for (const double limit : {double{params.clipThreshold}, 1.0}) {
                // Starting above 0 keeps a block without gradients at 0 instead of dividing by 0.
                double sum = 0x1p-23;
                for (const double value : block) sum += value * value;
                for (double& value : block) value = std::min(value / std::sqrt(sum), limit);
            }
            // Number of the block in the descriptor. With 7 columns and 15 rows, the block in
            // column 2 and row 1 is number 9 by rows and 31 by columns.
            const int position =
                params.columnMajor ? blockX * blockRows + blockY : blockY * blockColumns + blockX;
            std::copy(block.begin(), block.end(), descriptor.begin() + position * block.size());
        }
    return descriptor;
}

template <class L, class T> void checkDescriptors(const char* name, auto call)
{
    constexpr int channels = L::channels;
    constexpr TzoBorderMode borders[] = {TzoBorderConstant, TzoBorderReplicate, TzoBorderMirror,
                                         TzoBorderInMemory,
                                         TzoBorderMirror | TzoBorderTopInMemory | TzoBorderRightInMemory};
    for (const TzoHogParams& params : {usual, small})
        for (const TzoBorderMode border : borders) {
            // Not all of the region belongs to a whole stride.
            const TzoExtent size{params.window.width + 2 * params.blockStride + 1, params.window.height + 1};
            // Where the border begins for the model: column 80 and row 128 count as outside,
            // although the size passed includes them.
            const TzoExtent cut{size.width - 1, size.height - 1};
            // A ring of one pixel surrounds the region, so that borders in memory have something
            // to read.
            Canvas<T> image({size.width + 2, size.height + 2}, channels, {0, sizeof(T)});
            RandomValues<T> random(border);
            image.fill([&](int x, int y, int) {
                // A pattern with edges plus noise below 40. The sum is at most 54 + 56 + 39 = 149
                // and fits into a byte.
                return static_cast<T>(x % 7 * 9 + y % 5 * 14 +
                                      static_cast<int>(std::fmod(std::abs(double(random())), 40)));
            });
            const T values[3] = {7, 100, 31};

            // The pixel a gradient sees at (x, y), which may lie one step outside. The low four
            // bits of `border` are the mode; the flags above them let single sides read real
            // memory.
            const auto at = [&](int x, int y, int c) -> double {
                const bool isBeyond = (x < 0 && !(border & TzoBorderLeftInMemory)) ||
                                      (x >= cut.width && !(border & TzoBorderRightInMemory)) ||
                                      (y < 0 && !(border & TzoBorderTopInMemory)) ||
                                      (y >= cut.height && !(border & TzoBorderBottomInMemory));
                const auto inside = [&](int i, int count) {
                    if ((border & 0xF) == TzoBorderReplicate) return std::clamp(i, 0, count - 1);
                    // Mirrors without repeating the edge: -1 becomes 1 and `count` becomes count -
                    // 2. This is enough because gradients reach just one pixel out.
                    return i < 0 ? 1 : i >= count ? count - 2 : i;
                };
                // The ring shifts coordinates by one, so -1 is still a pixel of the canvas.
                if (!isBeyond || (border & 0xF) == TzoBorderInMemory) return image.get(x + 1, y + 1, c);
                if ((border & 0xF) == TzoBorderConstant) return values[c];
                return image.get(inside(x, cut.width) + 1, inside(y, cut.height) + 1, c);
            };
            const auto gradientAt = [&](int x, int y) {
                std::pair<double, double> largest;
                for (int c = 0; c < channels; ++c) {
                    // Plain differences, not halved; normalizing a block removes a common factor.
                    // One coordinate moves at a time, so for windows inside the region no corner
                    // outside is read.
                    const double dx = at(x + 1, y, c) - at(x - 1, y, c),
                                 dy = at(x, y + 1, c) - at(x, y - 1, c);
                    // The channel with the strongest gradient decides, and the first one wins a
                    // tie. Without any gradient the pair stays zero.
                    if (std::hypot(dx, dy) > std::hypot(largest.first, largest.second)) largest = {dx, dy};
                }
                return largest;
            };

            const Plan plan(params);
            const int length = plan.sizeOf(tzoiHOGGetDescriptorSize) / int{sizeof(Tzo32f)};
            // The second and the last do not lie inside.
            const TzoCoord windows[] = {{1, 0}, {0, 1}, {2 * params.blockStride, 0}, {-1, 0}};
            // Room for three descriptors, though only two windows count. The 5s show whether
            // anything is written behind the second.
            std::vector<Tzo32f> descriptors(3 * length, 5);
            // One row down and one pixel to the right, past the ring.
            const T* const src = image.data() + (image.step() / int{sizeof(T)}) + channels;
            ASSERT_EQ(StatusOk, withBuffer(plan.sizeOf(tzoiHOGGetBufferSize, size), [&](Tzo8u* buffer) {
                          return call(src, image.step(), size, windows, 4, descriptors.data(), plan, border,
                                      values, buffer);
                      }));
            std::vector<double> expected = describe(params, windows[0], gradientAt);
            const auto second = describe(params, windows[2], gradientAt);
            // Windows that are left out leave no gap: the third window's descriptor follows the
            // first directly.
            expected.insert(expected.end(), second.begin(), second.end());
            expected.resize(3 * length, 5); // what is behind them stays
            for (int i = 0; i < 3 * length; ++i)
                ASSERT_NEAR(expected[i], digested(descriptors[i]), 1e-4)
                    << name << ", border " << border << ", value " << i;
        }
}

} // namespace

// The lambda gives all forms one signature; `valueFor` turns the border values into what the form
// takes, a value or a pointer.
#define TZO_HOG(name, T, layout)                                                                             \
    checkDescriptors<tzo::layout, T>(#name,                                                                  \
                                     [](const T* src, int srcStep, TzoExtent size, const TzoCoord* windows,  \
                                        int count, Tzo32f* dst, const TzoHogPlan* plan,                      \
                                        TzoBorderMode border, const T* values, Tzo8u* buffer) {              \
                                         return name(src, srcStep, size, windows, count, dst, plan, border,  \
                                                     valueFor<tzo::layout>(border, values), buffer);         \
                                     });
TEST(OrientedGradients, EveryForm)
{
#include "features/hog.inc"
}

// Windows that share blocks, on the grid and off it, in any order and twice, at odd addresses.
TEST(OrientedGradients, AllWindowsAtOnceAreEachByItself)
{
    constexpr TzoExtent size{21, 15};
    Canvas<Tzo8u> image(size, 1);
    image.fill(RandomValues<Tzo8u>(1));
    std::vector<TzoCoord> windows;
    // Positions reach 9 and 6, where a window of 12 x 9 just ends with the image of 21 x 15. Pairs
    // repeat after 70 steps, so the last ten windows occur a second time.
    for (int i = 0; i < 80; ++i) windows.push_back({i * 3 % 10, i * 3 % 7});
    for (const int columnMajor : {0, 1}) {
        TzoHogParams params = small;
        params.columnMajor = columnMajor;
        const Plan plan(params);
        const int bytes = plan.sizeOf(tzoiHOGGetDescriptorSize), count = static_cast<int>(windows.size());
        // One byte more in each, so that the buffer and the locations can start at odd addresses.
        std::vector<Tzo8u> buffer(plan.sizeOf(tzoiHOGGetBufferSize, size) + 1),
            locations(count * sizeof(TzoCoord) + 1);
        std::memcpy(&locations[1], windows.data(), locations.size() - 1);
        // Describes `count` windows from number `first` on. `dst` is a byte pointer because the
        // descriptors are placed at odd addresses as well.
        const auto describe = [&](int first, int count, Tzo8u* dst) {
            return tzoiHOG_8u32f_C1R(
                image.data(), image.step(), size,
                reinterpret_cast<const TzoCoord*>(&locations[1 + first * sizeof(TzoCoord)]), count,
                reinterpret_cast<Tzo32f*>(dst), plan, TzoBorderReplicate, 0, &buffer[1]);
        };
        // A spare byte on either side stays 0 in both, so a write just outside is noticed unless
        // both ways make it.
        std::vector<Tzo8u> together(count * bytes + 2), apart = together;
        ASSERT_EQ(StatusOk, describe(0, count, &together[1]));
        // Each call gets one window and the place that its descriptor has in the common result.
        for (int i = 0; i < count; ++i) ASSERT_EQ(StatusOk, describe(i, 1, &apart[1 + i * bytes]));
        EXPECT_TRUE(together == apart);
    }
}

TEST(OrientedGradients, Plans)
{
    int bytes = 0;
    // Changes one valid set of parameters, so each check below shows the effect of what it names.
    const auto sizeFor = [&](auto change) {
        TzoHogParams params = usual;
        change(params);
        std::vector<Tzo8u> memory(72 + 16 * 64 * 64, 1);
        const auto before = memory;
        const auto status = tzoiHOGGetSize(&params, &bytes);
        // Both functions must judge the parameters alike, and the memory may change exactly if
        // they are accepted.
        EXPECT_EQ(status, tzoiHOGInit(&params, reinterpret_cast<TzoHogPlan*>(memory.data())));
        EXPECT_EQ(status != StatusOk, memory == before);
        return status;
    };
    EXPECT_EQ(StatusOk, sizeFor([](TzoHogParams&) {}));
    EXPECT_EQ(4168, bytes);
    const Plan plan(usual);
    // 7 x 15 blocks of 36 values with 4 bytes each.
    EXPECT_EQ(15120, plan.sizeOf(tzoiHOGGetDescriptorSize));
    // 12 bytes for each of the 64 * 128 pixels; the buffers of 12 * 12 * 9 bytes below follow the
    // same count.
    EXPECT_EQ(98304, plan.sizeOf(tzoiHOGGetBufferSize, TzoExtent{64, 128}));

    for (const int cell : {1, 17, -8})
        EXPECT_EQ(StatusNotSupported, sizeFor([&](auto& p) { p.cellSize = cell; }));
    // With cells of 8 the block has to be 16, two cells wide.
    for (const int block : {8, 24, 17})
        EXPECT_EQ(StatusNotSupported, sizeFor([&](auto& p) { p.blockSize = block; }));
    for (const int stride : {0, 12, -8})
        EXPECT_EQ(StatusNotSupported, sizeFor([&](auto& p) { p.blockStride = stride; }));
    for (const int bins : {1, 17})
        EXPECT_EQ(StatusNotSupported, sizeFor([&](auto& p) { p.binCount = bins; }));
    // The window is bad too, so the other parameters are judged before it.
    EXPECT_EQ(StatusNotSupported, sizeFor([](auto& p) { p.sigma = 0, p.window.width = 1; }));
    EXPECT_EQ(StatusNotSupported, sizeFor([](auto& p) { p.clipThreshold = 0; }));
    // 60 - 16 is no multiple of the stride 8, 8 is lower than a block, and 0 is empty.
    for (const TzoExtent window : {TzoExtent{60, 128}, TzoExtent{64, 8}, TzoExtent{0, 128}})
        EXPECT_EQ(StatusBadSize, sizeFor([&](auto& p) { p.window = window; }));

    EXPECT_EQ(StatusNullPointer, tzoiHOGGetSize(&usual, nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiHOGGetSize(nullptr, &bytes));
    EXPECT_EQ(StatusNullPointer, tzoiHOGInit(&usual, nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiHOGGetBufferSize(nullptr, {64, 128}, &bytes));
    // One column less than the window, so none would fit.
    EXPECT_EQ(StatusBadSize, tzoiHOGGetBufferSize(plan, {63, 128}, &bytes));
    // At 12 bytes a pixel this would be 10.8 billion bytes, more than an int can hold.
    EXPECT_EQ(StatusBadSize, tzoiHOGGetBufferSize(plan, {30000, 30000}, &bytes));
    EXPECT_EQ(StatusBadSize, tzoiHOGGetBufferSize(plan, {INT_MAX, INT_MAX}, &bytes));
    // The plan itself is accepted, also with 16 bins, but the length of its descriptors does not
    // fit into an int.
    EXPECT_EQ(StatusBadSize,
              tzoiHOGGetDescriptorSize(Plan({0, 2, 4, 2, 16, 1, 1, {INT_MAX - 1, INT_MAX - 1}}), &bytes));
    // Memory of the right size that was never initialized as a plan must be recognized.
    const std::vector<Tzo8u> blank(4168);
    EXPECT_EQ(StatusBadSpecId,
              tzoiHOGGetDescriptorSize(reinterpret_cast<const TzoHogPlan*>(blank.data()), &bytes));
}

TEST(OrientedGradients, Arguments)
{
    const Plan plan(small);
    const std::vector<Tzo16u> src(20 * 20, 9);
    const std::vector<Tzo8u> blank(plan.memory.size());
    // One set of valid arguments. Each check changes some of them, often two, to see which is
    // reported first.
    struct Arguments {
        const Tzo16u* src;
        int step;
        TzoExtent size;
        const TzoCoord* locations;
        int count;
        const TzoHogPlan* plan;
        TzoBorderMode border;
        const Tzo16u* value;
    };
    const auto status = [&](auto change) {
        const TzoCoord location{0, 0};
        Arguments a{src.data(), 40, {12, 9}, &location, 1, plan, TzoBorderReplicate, src.data()};
        change(a);
        std::vector<Tzo32f> dst(4 * 5 * 3 * 2, 5);
        Tzo8u buffer[12 * 12 * 9];
        const auto result = tzoiHOG_16u32f_C3R(a.src, a.step, a.size, a.locations, a.count, dst.data(),
                                               a.plan, a.border, a.value, buffer);
        // Doubles as a check that refused calls leave the result alone.
        EXPECT_EQ(result == StatusOk ? 0 : 5, dst[0]); // an even picture has no directions
        return result;
    };
    // Rows of three channels are longer than the step here: it is taken as given.
    EXPECT_EQ(StatusOk, status([](Arguments&) {}));
    // A single window needs no locations; two windows do, as a later check shows.
    EXPECT_EQ(StatusOk, status([](Arguments& a) { a.locations = nullptr; }));
    EXPECT_EQ(StatusNullPointer, status([](Arguments& a) { a.value = nullptr; }));
    EXPECT_EQ(StatusNullPointer, status([](Arguments& a) { a.src = nullptr; }));
    // The step is bad as well, so the plan is checked before it.
    EXPECT_EQ(StatusBadSpecId, status([&](Arguments& a) {
                  a.plan = reinterpret_cast<const TzoHogPlan*>(blank.data()), a.step = 0;
              }));
    EXPECT_EQ(StatusBadStep, status([](Arguments& a) { a.step = -1; }));
    // 41 is no multiple of the 2 bytes of a value. The width is too small too, but steps come
    // before sizes.
    EXPECT_EQ(StatusStepNotMultiple, status([](Arguments& a) { a.step = 41, a.size.width = 11; }));
    // Size before count, then count before missing locations, and those before the border.
    EXPECT_EQ(StatusBadSize, status([](Arguments& a) { a.size.width = 11, a.count = 0; }));
    EXPECT_EQ(StatusBadArgument, status([](Arguments& a) { a.count = 0, a.locations = nullptr; }));
    EXPECT_EQ(StatusNullPointer,
              status([](Arguments& a) { a.count = 2, a.locations = nullptr, a.border = 2; }));
    // 0xF2 has the same low four bits as 2: flags for the sides do not make an unsupported mode
    // valid.
    for (const TzoBorderMode border : {2, 4, 5, 7, 0xF2})
        EXPECT_EQ(StatusBadBorder, status([&](Arguments& a) { a.border = border; }));
}

// Values whose squares overflow have no direction, but must not lead outside the histograms.
TEST(OrientedGradients, NaNAndInfinity)
{
    const Plan plan(small);
    std::vector<Tzo32f> src(12 * 9, 1), dst(4 * 5 * 3 * 2);
    // These lie in different rows of an image 12 pixels wide: 30 is in row 2, 40 in row 3 and 60
    // in row 5. The square of 1e30 is beyond the range of a float.
    src[30] = std::numeric_limits<Tzo32f>::quiet_NaN();
    src[40] = std::numeric_limits<Tzo32f>::infinity();
    src[60] = 1e30F;
    std::vector<Tzo8u> buffer(12 * 12 * 9);
    // Only the status is compared. The call must finish without turning such a value into a bin
    // number outside the histogram.
    EXPECT_EQ(StatusOk, tzoiHOG_32f_C1R(src.data(), 48, {12, 9}, nullptr, 1, dst.data(), plan,
                                        TzoBorderReplicate, 0, buffer.data()));
}

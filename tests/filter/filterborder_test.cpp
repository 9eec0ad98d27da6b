/*
 * Checks the border filter functions, which work with a plan and a buffer of sizes that
 * tzoiFilterBorderGetSize tells. Memory asks for these sizes, an Init function fills the plan from
 * the weights, and the filter then runs with both. checkFilter compares the outcome with a sum
 * over the kernel formed pixel by pixel; checkBorders calls it for many shapes, borders, weights
 * and roundings, and checkStatuses spoils the arguments in turn. The tests after them cover the
 * order of floating-point sums, the thread's rounding mode, the sizes told and the plans refused.
 */
#include "tzoi/filter.h"

#include "filter/borderplan.h"
#include "support/linearfilter.h"
#include "support/memory.h"

#include <climits>
#include <immintrin.h>

using namespace tzo::test;

namespace {

template <class T> constexpr TzoPixelType pixelType = 0;
template <> constexpr TzoPixelType pixelType<Tzo8u> = TzoPixel8u;
template <> constexpr TzoPixelType pixelType<Tzo16u> = TzoPixel16u;
template <> constexpr TzoPixelType pixelType<Tzo16s> = TzoPixel16s;
template <> constexpr TzoPixelType pixelType<Tzo32f> = TzoPixel32f;

// Memory of exactly the sizes that callers are told, at odd addresses.
struct Memory {
    std::vector<Tzo8u> planBytes, bufferBytes;

    // One byte more than told is allocated, and plan and buffer start at the second. A vector's
    // memory normally begins at an aligned address, so both pointers are misaligned, and the
    // functions have to find any alignment they need within the size they asked for.
    Memory(TzoExtent kernel, TzoExtent size, TzoPixelType type, TzoPixelType kernelType, int channels)
    {
        int planSize = 0, bufferSize = 0;
        EXPECT_EQ(StatusOk,
                  tzoiFilterBorderGetSize(kernel, size, type, kernelType, channels, &planSize, &bufferSize));
        planBytes.resize(planSize + 1);
        bufferBytes.resize(bufferSize + 1);
    }
    TzoFilterBorderPlan* plan() { return reinterpret_cast<TzoFilterBorderPlan*>(planBytes.data() + 1); }
    Tzo8u* buffer() { return bufferBytes.data() + 1; }
};

// Rounds magnitudes and puts the sign back afterwards, so both signs behave alike. 5 / 2 leaves a
// rest of 1, exactly a half: half away gives 3, half even stays at the even 2, and the remaining
// mode cuts off to 2. For 7 / 2, half even goes up from the odd 3 to 4.
Tzo64s divided(Tzo64s sum, Tzo64s divisor, TzoRounding rounding)
{
    const Tzo64s n = std::abs(sum), d = std::abs(divisor), rest = n % d;
    const bool up = rounding == TzoRoundHalfAway   ? 2 * rest >= d
                    : rounding == TzoRoundHalfEven ? 2 * rest > d || (2 * rest == d && n / d % 2)
                                                   : false;
    return (sum < 0) == (divisor < 0) ? n / d + up : -(n / d + up);
}

// Integer weights with a divisor: few, so that 24 bits hold every sum; or the largest. Or real ones,
// quarters.
enum Weights { Few, Large, Real };

// Weights and pixels come from generators seeded with the widths of kernel and region, so a
// failure repeats. The kind of weights asked for is only a wish; it is replaced below where the
// pixel type does not go with it.
template <class L, class T>
void checkFilter(const char* name, TzoExtent size, TzoExtent kernel, TzoBorderMode border, Weights kind,
                 TzoRounding rounding, auto call)
{
    // What lies in memory: the region, and the sides that the caller names.
    const auto margin = [&](TzoBorderMode side, int radius) {
        return (border & 0xF) == TzoBorderInMemory || border & side ? radius : 0;
    };
    // An even kernel reaches one pixel further to the left and to the top: width 4 needs 2 pixels
    // on the left and 1 on the right. A side that the mode does not offer counts as 0 and is left
    // out of the memory asked for.
    const int left = margin(TzoBorderLeftInMemory, kernel.width / 2);
    const int top = margin(TzoBorderTopInMemory, kernel.height / 2);
    const int right = margin(TzoBorderRightInMemory, (kernel.width - 1) / 2);
    const int bottom = margin(TzoBorderBottomInMemory, (kernel.height - 1) / 2);
    const Placement placement = size.width % 2 ? Placement{1, 5} : Placement{};
    Surroundings<T> src(size, L::channels, {left + 1 + right, top + 1 + bottom}, {right, bottom},
                        placement.gap, placement.offset);
    RandomValues<T> values(size.width);
    // Whole pixels times quarters give multiples of a quarter, which floats add without rounding
    // as long as the sums are not too large. The expected value then does not depend on the order
    // of additions.
    src.fill([&] { return static_cast<T>(std::is_floating_point_v<T> ? std::round(values()) : values()); });
    const T value[] = {7, 100, 31, 2};

    // Where integer weights become real ones, only powers of two divide exactly.
    const bool isExact16u = std::is_same_v<T, Tzo16u> && (kind == Large || (kind == Few && size.height % 2));
    const bool isExact = sizeof(T) == 1 || (std::is_same_v<T, Tzo16s> && L::channels == 1) || isExact16u;
    // Real pixels take real weights whatever was asked for, and the largest weights remain only
    // where isExact holds.
    if (std::is_same_v<T, Tzo32f>) kind = Real;
    if (kind == Large && !isExact) kind = Few;
    // The sum expected below uses the whole weights, so for real ones a divisor of 4 stands for
    // their quarters. -70000 covers a negative divisor that does not fit into 16 bits, and 6 is
    // one that is no power of two.
    const int divisor = kind == Real ? 4 : kind == Large ? -70000 : isExact ? 6 : 8;
    std::mt19937 random(kernel.width);
    std::vector<Tzo16s> weights(kernel.width * kernel.height);
    // Kernels of 40 weights or more get gaps: 8 x 7 = 56 weights give a stride of 2, so 28 are
    // drawn and the others stay 0. Smaller kernels are filled completely.
    for (std::size_t i = 0; i < weights.size(); i += 1 + weights.size() / 40)
        weights[i] = kind == Large ? static_cast<Tzo16s>(random() % 3 ? -32768 : random())
                                   : static_cast<Tzo16s>(int(random() % 9) - 4);
    std::vector<Tzo32f> quarters(weights.begin(), weights.end());
    for (Tzo32f& weight : quarters) weight /= 4;

    constexpr TzoPixelType type = pixelType<T>;
    Memory built(kernel, size, type, kind == Real ? TzoPixel32f : TzoPixel16s, L::channels);
    ASSERT_EQ(StatusOk, kind == Real ? tzoiFilterBorderInit_32f(quarters.data(), kernel, type, L::channels,
                                                                rounding, built.plan())
                                     : tzoiFilterBorderInit_16s(weights.data(), kernel, divisor, type,
                                                                L::channels, rounding, built.plan()));
    if (isExact16u) { // no Init function makes such a plan; but for its kind, it is that of 16s
        ASSERT_EQ(StatusOk, tzoiFilterBorderInit_16s(weights.data(), kernel, divisor, TzoPixel16s, 1,
                                                     rounding, built.plan()));
        const auto exact = tzo::filter::BorderPlan::Integer16u;
        // The plan lies at an odd address, so its member is written bytewise and not through a
        // pointer. The value must have the member's own type, as its size decides how many bytes
        // change.
        std::memcpy(built.planBytes.data() + 1 + offsetof(tzo::filter::BorderPlan, kind), &exact,
                    sizeof exact);
    }
    // The filter gets a copy at another address, and the original is overwritten. A plan that kept
    // pointers into itself would fail here.
    const std::vector<Tzo8u> copy(built.planBytes.begin() + 1, built.planBytes.end());
    std::fill(built.planBytes.begin(), built.planBytes.end(), 0xFF);

    Canvas<T> dst(size, L::channels, placement), expected(size, L::channels, placement);
    expected.fill([&](int x, int y, int c) -> T {
        using Sum = std::conditional_t<std::is_floating_point_v<T>, Tzo64f, Tzo64s>;
        // Minus zero changes nothing in a floating-point sum: with only products of -0.0 the sum
        // stays -0.0, while a start at 0.0 would turn it into 0.0. For integers it is plain 0.
        auto sum = static_cast<Sum>(-0.0);
        for (int v = 0; v < kernel.height; ++v)
            for (int u = 0; u < kernel.width; ++u) {
                // The kernel is applied turned round, as in a convolution: its first weight meets
                // the pixel furthest to the right and below. With width 4, u from 0 to 3 reads x +
                // 1 down to x - 2, which agrees with the margins above.
                const int sx = x + (kernel.width - 1) / 2 - u, sy = y + (kernel.height - 1) / 2 - v;
                const int inX = std::clamp(sx, -left, size.width - 1 + right);
                const int inY = std::clamp(sy, -top, size.height - 1 + bottom);
                // With a constant border, a pixel is made up as soon as clamping moved it on
                // either axis. Sides in memory lie within the limits, so their pixels are read
                // even in this mode.
                const bool isMadeUp = (border & 0xF) == TzoBorderConstant && (inX != sx || inY != sy);
                sum += Sum(weights[v * kernel.width + u]) * Sum(isMadeUp ? value[c] : src.get(inX, inY, c));
            }
        // Integer results are rounded first and limited to the range of T afterwards; real ones
        // are neither rounded to whole numbers nor limited.
        if constexpr (std::is_floating_point_v<T>)
            return static_cast<T>(sum) / 4;
        else
            return static_cast<T>(std::clamp<Tzo64s>(divided(sum, divisor, rounding),
                                                     std::numeric_limits<T>::min(),
                                                     std::numeric_limits<T>::max()));
    });
    // The size passed is the one told, without the extra byte that Memory adds.
    ASSERT_EQ(StatusOk, withBuffer(built.bufferBytes.size() - 1, [&](Tzo8u* buffer) {
                  return call(src.region(), src.step, dst.data(), dst.step(), size, border,
                              valueIfNeeded(border, value),
                              reinterpret_cast<const TzoFilterBorderPlan*>(copy.data()), buffer);
              }));
    ASSERT_TRUE(dst == expected) << name << " " << size.width << " x " << size.height << ", kernel "
                                 << kernel.width << " x " << kernel.height << ", border " << border
                                 << ", weights " << kind << ", rounding " << rounding;
}

template <class L, class T> void checkBorders(const char* name, auto call)
{
    // Regions of one part, with and without a middle, and with more pixels in the middle than around it;
    // kernels that outgrow them, and those without rows or columns around their middle.
    const struct {
        TzoExtent size, kernel;
    } cases[] = {{{1, 1}, {1, 1}},   {{7, 4}, {3, 3}}, {{40, 9}, {5, 4}},  {{3, 2}, {8, 7}},
                 {{4, 5}, {5, 6}},   {{9, 2}, {6, 1}}, {{130, 1}, {3, 1}}, {{2, 9}, {1, 5}},
                 {{5, 700}, {3, 2}}, {{8, 3}, {9, 3}}};
    int count = 0;
    for (const auto& c : cases)
        for (const TzoBorderMode type : {TzoBorderConstant, TzoBorderReplicate, TzoBorderInMemory})
            for (int sides = 0; sides <= (type == TzoBorderInMemory ? 0x10 : 0xF0); sides += 0x10) {
                // The 9 pairs of weights and rounding take turns; index 5 means Real with rounding
                // 1. Each shape has 16 + 16 + 2 = 34 borders, and 34 leaves a rest of 7 when
                // divided by 9, so the same border meets a different pair at the next shape.
                const int caseIndex = count++ % 9;
                checkFilter<L, T>(name, c.size, c.kernel, type | sides, Weights(caseIndex % 3),
                                  TzoRounding(caseIndex / 3), call);
                // A failed ASSERT leaves only checkFilter, so the loops have to stop here. The
                // flag lasts for the whole test: after a failure, functions later in the list stop
                // after their first combination.
                if (testing::Test::HasFatalFailure()) return;
            }
}

// The first failure decides, and nothing is written.
template <class L, class T> void checkStatuses(const char* name, auto call)
{
    const Tzo32f weight = 1;
    Memory memory({1, 1}, {2, 2}, pixelType<T>, TzoPixel32f, L::channels);
    // The plan is made for one channel of 8 bits but is used below with every T and layout. Plans
    // with real weights are not tied to a pixel type, unlike the exact ones.
    ASSERT_EQ(StatusOk, tzoiFilterBorderInit_32f(&weight, {1, 1}, TzoPixel8u, 1, 0, memory.plan()));
    const T src[4 * L::channels] = {1};
    constexpr int step = 2 * L::channels * sizeof(T);
    struct Arguments {
        const T* src;
        int srcStep;
        T* dst;
        int dstStep;
        TzoExtent size;
        TzoBorderMode border;
        const T* value;
        const TzoFilterBorderPlan* plan;
        Tzo8u* buffer;
    };
    // Starts from valid arguments and lets `spoil` change some. The single weight of 1 copies the
    // first pixel, so dst[0] is 1 on success; after a failure it must still be 0.
    const auto expect = [&](TzoResultCode expected, auto spoil) {
        T dst[4 * L::channels] = {};
        Arguments a{src, step, dst, step, {2, 2}, TzoBorderReplicate, src, memory.plan(), memory.buffer()};
        spoil(a);
        EXPECT_EQ(expected,
                  call(a.src, a.srcStep, a.dst, a.dstStep, a.size, a.border, a.value, a.plan, a.buffer))
            << name;
        EXPECT_EQ(expected == StatusOk ? 1 : 0, dst[0]) << name;
    };
    // A source step shorter than a row is accepted, while the destination step may not be even one
    // byte short, as a later line shows.
    expect(StatusOk, [](Arguments& a) { a.srcStep = 1; });
    // Calls that spoil two arguments fix the order of the checks: pointers, size, steps, border
    // and at last the plan.
    expect(StatusNullPointer, [](Arguments& a) { a.src = nullptr, a.size.width = 0; });
    expect(StatusNullPointer, [](Arguments& a) { a.dst = nullptr; });
    // The value is required although the border is replicated and does not use it.
    expect(StatusNullPointer, [](Arguments& a) { a.value = nullptr; });
    expect(StatusNullPointer, [](Arguments& a) { a.plan = nullptr; });
    expect(StatusNullPointer, [](Arguments& a) { a.buffer = nullptr; });
    expect(StatusBadSize, [](Arguments& a) { a.size.width = 0, a.srcStep = 0; });
    expect(StatusBadSize, [](Arguments& a) { a.size.height = 0; });
    expect(StatusBadStep, [](Arguments& a) { a.srcStep = 0, a.border = 3; });
    expect(StatusBadStep, [](Arguments& a) { a.dstStep = step - 1; });
    const std::vector<Tzo8u> blank(memory.planBytes.size());
    const auto* const noPlan = reinterpret_cast<const TzoFilterBorderPlan*>(blank.data());
    // The blank plan would be refused as well, so this status shows that the border is checked
    // before the plan.
    for (const TzoBorderMode border : {2, 3, 4, 5, 7, 15, 0x12, 0xF3})
        expect(StatusBadBorder, [&](Arguments& a) { a.border = border, a.plan = noPlan; });
    expect(StatusBadSpecId, [&](Arguments& a) { a.plan = noPlan; });
}

} // namespace

// Entries of the included list that use these three macros expand to nothing, as their functions
// have tests of their own below.
#define TZO_FILTER_BORDER_SIZE(name)
#define TZO_FILTER_BORDER_INIT_16S(name)
#define TZO_FILTER_BORDER_INIT_32F(name)
#define TZO_FILTER_BORDER(name, T, layout)                                                                   \
    checkBorders<tzo::layout, T>(#name, name);                                                               \
    checkStatuses<tzo::layout, T>(#name, name);

TEST(FilterBorder, EveryForm)
{
#include "filter/filterborder.inc"
}

// Floating-point sums show their order: pixels at the border have the same as all others.
template <class L> static void checkOrder(auto filter)
{
    // A kernel of 9 x 6 reaches 4 pixels to the left and right, 3 up and 2 down. `left` and `top`
    // repeat this and have to follow if the kernel changes.
    const TzoExtent size{50, 20}, kernel{9, 6};
    constexpr int left = 4, top = 3;
    RandomValues<Tzo32f> values(1);
    std::vector<Tzo32f> weights(kernel.width * kernel.height);
    for (Tzo32f& weight : weights) weight = values();
    Canvas<Tzo32f> all({size.width + kernel.width - 1, size.height + kernel.height - 1}, L::channels);
    // The frame around the region holds the same 0.1 as `value`. Made-up and stored border pixels
    // are therefore equal, and with random weights, whose sums get rounded, a different order of
    // additions is likely to show.
    all.fill([&](int x, int y, int) {
        const bool isInside = x >= left && x < left + size.width && y >= top && y < top + size.height;
        return isInside ? values() : 0.1F;
    });
    // Rows are counted by the width alone, so this needs a canvas without gaps between its rows.
    const Tzo32f* const src = all.data() + (top * all.extent().width + left) * L::channels;
    const Tzo32f value[] = {0.1F, 0.1F, 0.1F, 0.1F};

    Memory memory(kernel, size, TzoPixel32f, TzoPixel32f, L::channels);
    tzoiFilterBorderInit_32f(weights.data(), kernel, TzoPixel32f, L::channels, 0, memory.plan());
    Canvas<Tzo32f> madeUp(size, L::channels), inMemory(size, L::channels);
    filter(src, all.step(), madeUp.data(), madeUp.step(), size, TzoBorderConstant, value, memory.plan(),
           memory.buffer());
    filter(src, all.step(), inMemory.data(), inMemory.step(), size, TzoBorderInMemory, value, memory.plan(),
           memory.buffer());
    EXPECT_TRUE(madeUp == inMemory) << L::channels;
}

TEST(FilterBorder, EveryPixelAlike)
{
    checkOrder<tzo::C1>(tzoiFilterBorder_32f_C1R);
    checkOrder<tzo::C3>(tzoiFilterBorder_32f_C3R);
    checkOrder<tzo::C4>(tzoiFilterBorder_32f_C4R);
}

// The plan's mode holds, not the thread's, which stays as it was.
TEST(FilterBorder, RoundingOfTheThread)
{
    const Tzo16s weight = 1;
    const Tzo32f half = 0.5F;
    // Halves go to the even neighbour: 2.5 gives 2, 3.5 gives 4 and 4.5 gives 4. Rounding up, as
    // the thread is told to, would give 3 for the first pixel.
    const Tzo16s src[] = {5, -5, 7, -7, 9, -9, 10, -10}, expected[] = {2, -2, 4, -4, 4, -4, 5, -5};
    for (const TzoPixelType kernelType : {TzoPixel16s, TzoPixel32f}) {
        Tzo16s dst[8];
        Memory memory({1, 1}, {8, 1}, TzoPixel16s, kernelType, 1);
        if (kernelType == TzoPixel16s)
            tzoiFilterBorderInit_16s(&weight, {1, 1}, 2, TzoPixel16s, 1, TzoRoundHalfEven, memory.plan());
        else
            tzoiFilterBorderInit_32f(&half, {1, 1}, TzoPixel16s, 1, TzoRoundHalfEven, memory.plan());
        const unsigned before = _mm_getcsr();
        // Replaces only the rounding bits; the other flags and masks of the register stay as they
        // were.
        _mm_setcsr((before & ~_MM_ROUND_MASK) | _MM_ROUND_UP);
        tzoiFilterBorder_16s_C1R(src, 16, dst, 16, {8, 1}, 0, src, memory.plan(), memory.buffer());
        const unsigned after = _mm_getcsr();
        // The old mode returns before the first EXPECT, so that neither the test framework nor
        // later tests run with the changed one.
        _mm_setcsr(before);
        EXPECT_EQ(_MM_ROUND_UP, after & _MM_ROUND_MASK);
        EXPECT_TRUE(std::equal(dst, dst + 8, expected)) << kernelType;
    }
    // The weight of this type is a fraction, and belongs to the plan: 125 / 50 is a half.
    const Tzo16u pixel = 125;
    Tzo16u quotient;
    Memory memory({1, 1}, {1, 1}, TzoPixel16u, TzoPixel16s, 1);
    tzoiFilterBorderInit_16s(&weight, {1, 1}, 50, TzoPixel16u, 1, TzoRoundHalfEven, memory.plan());
    tzoiFilterBorder_16u_C1R(&pixel, 2, &quotient, 2, {1, 1}, 0, &pixel, memory.plan(), memory.buffer());
    // 2.5 goes to the even 2, where halves away from zero would give 3.
    EXPECT_EQ(2, quotient);
}

TEST(FilterBorder, Sizes)
{
    // All sizes are one less than a multiple of 64. 383 is 5 * 64 + 63, so five whole blocks of 64
    // bytes, starting at a multiple of 64, fit wherever the memory begins.
    const struct {
        TzoExtent kernel, size;
        TzoPixelType type, kernelType;
        int channels, plan, buffer;
    } cases[] = {{{3, 3}, {640, 480}, TzoPixel8u, TzoPixel16s, 1, 383, 33663},
                 {{5, 5}, {640, 480}, TzoPixel32f, TzoPixel32f, 3, 575, 92671},
                 {{1, 1}, {1, 1}, TzoPixel8u, TzoPixel16s, 2, 319, 127}};
    int plan = 1, buffer = 2;
    for (const auto& c : cases) {
        EXPECT_EQ(StatusOk, tzoiFilterBorderGetSize(c.kernel, c.size, c.type, c.kernelType, c.channels, &plan,
                                                    &buffer));
        EXPECT_EQ(c.plan, plan);
        EXPECT_EQ(c.buffer, buffer);
    }
    const auto status = [&](TzoExtent kernel, TzoExtent size, TzoPixelType type, TzoPixelType kernelType,
                            int channels, int* planSize) {
        return tzoiFilterBorderGetSize(kernel, size, type, kernelType, channels, planSize, &buffer);
    };
    const TzoExtent one{1, 1};
    // Later arguments are wrong too, which fixes the order: sizes, types, channels and only then
    // the pointer. The Init functions do it differently and look at pointers first.
    EXPECT_EQ(StatusBadSize, status({1, 0}, one, 2, 13, 1, nullptr));
    EXPECT_EQ(StatusBadSize, status(one, {0, 1}, 2, 13, 1, nullptr));
    EXPECT_EQ(StatusBadDataType, status(one, one, TzoPixel64f, 13, 0, nullptr));
    EXPECT_EQ(StatusBadDataType, status(one, one, TzoPixel8u, TzoPixel8u, 0, nullptr));
    EXPECT_EQ(StatusBadChannel, status(one, one, TzoPixel8u, 13, 5, nullptr));
    EXPECT_EQ(StatusNullPointer, status(one, one, TzoPixel8u, 13, 4, nullptr));
    // Known values are set again, so that the last two checks can tell that a failure leaves both
    // outputs alone.
    plan = 1, buffer = 2;
    EXPECT_EQ(StatusBadSize, status({INT_MAX, INT_MAX}, {INT_MAX, INT_MAX}, TzoPixel32f, 13, 4, &plan));
    // A small kernel does not help here: a region of one column and 33554431 rows is refused too.
    EXPECT_EQ(StatusBadSize, status({3, 3}, {1, INT_MAX / 64}, TzoPixel8u, 13, 1, &plan));
    EXPECT_EQ(1, plan);
    EXPECT_EQ(2, buffer);
}

TEST(FilterBorder, Plans)
{
    const Tzo16s weights[] = {1};
    const Tzo32f real[] = {1};
    const TzoExtent one{1, 1}, none{1, 0};
    // Sized for four channels of real pixels and real weights, and used for all plans of this
    // test.
    Memory memory(one, one, TzoPixel32f, TzoPixel32f, 4);
    TzoFilterBorderPlan* const plan = memory.plan();
    // Each call repairs one argument and leaves later ones wrong, so the status names the first
    // check that fails: pointers, size, type, channels, rounding, divisor.
    EXPECT_EQ(StatusNullPointer, tzoiFilterBorderInit_16s(nullptr, none, 0, 0, 0, 3, plan));
    EXPECT_EQ(StatusNullPointer, tzoiFilterBorderInit_16s(weights, none, 0, 0, 0, 3, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiFilterBorderInit_16s(weights, none, 0, 0, 0, 3, plan));
    EXPECT_EQ(StatusBadDataType, tzoiFilterBorderInit_16s(weights, one, 0, TzoPixel32f, 0, 3, plan));
    EXPECT_EQ(StatusBadChannel, tzoiFilterBorderInit_16s(weights, one, 0, TzoPixel8u, 0, 3, plan));
    EXPECT_EQ(StatusBadRoundMode, tzoiFilterBorderInit_16s(weights, one, 0, TzoPixel8u, 1, 3, plan));
    EXPECT_EQ(StatusKernelDivisorZero, tzoiFilterBorderInit_16s(weights, one, 0, TzoPixel8u, 1, 2, plan));
    EXPECT_EQ(StatusNullPointer, tzoiFilterBorderInit_32f(nullptr, none, 0, 0, 3, plan));
    EXPECT_EQ(StatusNullPointer, tzoiFilterBorderInit_32f(real, none, 0, 0, 3, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiFilterBorderInit_32f(real, none, 0, 0, 3, plan));
    EXPECT_EQ(StatusBadDataType, tzoiFilterBorderInit_32f(real, one, TzoPixel64f, 0, 3, plan));
    EXPECT_EQ(StatusBadChannel, tzoiFilterBorderInit_32f(real, one, TzoPixel32f, 5, 3, plan));
    EXPECT_EQ(StatusBadRoundMode, tzoiFilterBorderInit_32f(real, one, TzoPixel32f, 4, -1, plan));
    // The arrays hold a single weight, so this size has to be refused before any weights are read.
    const TzoExtent huge{20000, 20000};
    EXPECT_EQ(StatusBadSize, tzoiFilterBorderInit_16s(weights, huge, 1, TzoPixel8u, 1, 0, plan));
    EXPECT_EQ(StatusBadSize, tzoiFilterBorderInit_32f(real, huge, TzoPixel32f, 1, 0, plan));
    // The vector started with zeros, so this shows that none of the failed calls wrote to the
    // plan.
    for (const Tzo8u byte : memory.planBytes) ASSERT_EQ(0, byte);

    // Exact plans serve their own type only.
    Tzo8u bytes[] = {9, 0};
    Tzo16s words[] = {9, 0};
    Tzo32f floats[] = {9, 0};
    // Reads the first element and writes the second, which starts as 0; a result of 9 therefore
    // comes from the filter.
    const auto run = [&](auto filter, auto* pixels) {
        return filter(pixels, 4, pixels + 1, 4, one, TzoBorderReplicate, pixels, plan, memory.buffer());
    };
    ASSERT_EQ(StatusOk, tzoiFilterBorderInit_16s(weights, one, 1, TzoPixel8u, 1, 0, plan));
    EXPECT_EQ(StatusBadSpecId, run(tzoiFilterBorder_16s_C1R, words));
    EXPECT_EQ(StatusBadSpecId, run(tzoiFilterBorder_32f_C1R, floats));
    EXPECT_EQ(StatusOk, run(tzoiFilterBorder_8u_C1R, bytes));
    EXPECT_EQ(9, bytes[1]);
    // A new plan may be built over an old one; from here on the same memory serves 16s.
    ASSERT_EQ(StatusOk, tzoiFilterBorderInit_16s(weights, one, 1, TzoPixel16s, 1, 0, plan));
    EXPECT_EQ(StatusOk, run(tzoiFilterBorder_16s_C1R, words));
    EXPECT_EQ(9, words[1]);
}

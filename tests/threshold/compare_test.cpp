/*
 * Checks the comparison functions, which write 255 into a one-channel mask where a pixel meets a
 * criterion and 0 elsewhere. The included lists expand to calls of checkCompare, which fills
 * canvases, works out the expected mask with holds and then goes through the refusals. Forms that
 * compare with constants pass through an adapter, so one checker serves both kinds. Two more tests
 * cover a mask written over its own source and a run with the cache size in the shared core set to
 * 0.
 */
#include "tzoi/compare.h"

#include "frame/image.h"
#include "support/core.h"
#include "support/values.h"

#include <cmath>
#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

template <class T> bool holds(T a, T b, TzoRelation relation)
{
    switch (relation) {
    case TzoLess:
        return a < b;
    case TzoLessEqual:
        return a <= b;
    case TzoEqual:
        return a == b;
    case TzoGreaterEqual:
        return a >= b;
    default:
        return a > b;
    }
}
// The bound is inclusive. A NaN on either side, or as epsilon, makes the comparison false, and so
// does infinity minus infinity, which is NaN, even with an infinite epsilon.
bool holds(Tzo32f a, Tzo32f b, Tzo32f epsilon)
{
    const Tzo32f difference = a - b;
    return std::fabs(difference) <= epsilon;
}

// The unnamed first parameter only selects the overload. Indices 0 to 4 run through the relations
// here and through the epsilons below, so both kinds share one loop.
constexpr TzoRelation criteriaOf(TzoRelation, int i) { return i; }
constexpr Tzo32f criteriaOf(Tzo32f, int i)
{
    const Tzo32f epsilons[] = {0, -0.0F, 1, INFINITY, NAN};
    return epsilons[i];
}

// compare(a, aStep, b, bStep, mask, maskStep, size, criterion), where b is an image or points at constants.
template <class T, class L, class Criterion, class Function>
void checkCompare(const char* name, bool constants, Function compare)
{
    unsigned seed = 1;
    for (const TzoExtent size : regions)
        for (const Placement placement : {placements[0], placements[1]})
            for (int i = 0; i < 5; ++i)
                for (int repeat = 0; repeat < 5; ++repeat) {
                    const Criterion criterion = criteriaOf(Criterion{}, i);
                    // Over repeat 0 to 3 the placements of b and the mask form all four pairs: (0,
                    // 0), (1, 0), (0, 1), (1, 1). Repeat 4 takes the first pair again with new
                    // values.
                    Canvas<T> a(size, L::channels, placement), b(size, L::channels, placements[repeat % 2]);
                    a.fill(Choice<T>(seed++));
                    b.fill(Choice<T>(seed++));
                    Canvas<Tzo8u> mask(size, 1, placements[repeat / 2 % 2]), expected = mask;
                    expected.fill([&](int x, int y, int) {
                        bool all = true;
                        // A pixel passes only if each used channel does; channels past L::used
                        // must not sway the mask. Constants are taken from the pixel at (0, 0) of
                        // b.
                        for (int c = 0; c < L::used; ++c)
                            all = all && holds(a.get(x, y, c), constants ? b.get(0, 0, c) : b.get(x, y, c),
                                               criterion);
                        return all ? 255 : 0;
                    });
                    ASSERT_EQ(StatusOk, compare(a.data(), a.step(), b.data(), b.step(), mask.data(),
                                                mask.step(), size, criterion));
                    ASSERT_TRUE(mask == expected)
                        << name << " " << size.width << " x " << size.height << ", steps " << a.step() << ", "
                        << b.step() << ", " << mask.step() << ", " << criterion;
                }

    const T a[4] = {}, b[4] = {};
    Tzo8u mask = 7;
    const Criterion bad = -1, good = 0;
    // The calls down to the size checks carry faults of the later kinds too, so the status shows
    // the order of the checks: pointers, steps, size, criterion.
    EXPECT_EQ(StatusNullPointer, compare(nullptr, 0, b, 0, &mask, 0, {0, 0}, bad)) << name;
    EXPECT_EQ(StatusNullPointer, compare(a, 0, b, 0, nullptr, 0, {0, 0}, bad)) << name;
    EXPECT_EQ(StatusBadStep, compare(a, 0, b, 1, &mask, 1, {0, 0}, bad)) << name;
    EXPECT_EQ(StatusBadStep, compare(a, 1, b, 1, &mask, 0, {0, 0}, bad)) << name;
    // A single constant goes by value, so that form has no pointer to refuse.
    if (!constants || L::channels > 1) {
        EXPECT_EQ(StatusNullPointer, compare(a, 0, nullptr, 0, &mask, 0, {0, 0}, bad)) << name;
    }
    if (!constants) {
        EXPECT_EQ(StatusBadStep, compare(a, 1, b, 0, &mask, 1, {0, 0}, bad)) << name;
    }
    EXPECT_EQ(StatusBadSize, compare(a, 1, b, 1, &mask, 1, {0, 1}, bad)) << name;
    EXPECT_EQ(StatusBadSize, compare(a, 1, b, 1, &mask, 1, {1, 0}, bad)) << name;
    const bool relation = std::is_same_v<Criterion, TzoRelation>;
    EXPECT_EQ(relation ? StatusNotSupported : StatusBadEpsilon, compare(a, 1, b, 1, &mask, 1, {1, 1}, bad))
        << name;
    if (relation) {
        // The relations run from 0 to 4, so 5 is the first value past them.
        EXPECT_EQ(StatusNotSupported, compare(a, 1, b, 1, &mask, 1, {1, 1}, 5)) << name;
    }
    EXPECT_EQ(7, mask) << name;
    EXPECT_EQ(StatusOk, compare(a, 1, b, 1, &mask, 1, {1, 1}, good)) << name;
}

} // namespace

TEST(Compare, EveryForm)
{
#define TZO_COMPARE(name, T, layout) checkCompare<T, tzo::layout, TzoRelation>(#name, false, name);
#define TZO_COMPARE_EQUAL_EPS(name, T, layout) checkCompare<T, tzo::layout, Tzo32f>(#name, false, name);
#include "threshold/compare.inc"
#include "threshold/compareequaleps.inc"
}

TEST(Compare, EveryFormWithConstants)
{
// Drops the step that checkCompare passes for b, since constants have none.
#define TZO_CHECK_CONSTANTS(name, T, layout, Criterion)                                                      \
    checkCompare<T, tzo::layout, Criterion>(                                                                 \
        #name, true,                                                                                         \
        [](const T* src, int srcStep, const T* values, int, Tzo8u* mask, int maskStep, TzoExtent size,       \
           Criterion criterion) {                                                                            \
            return name(src, srcStep, perChannel<T, tzo::layout>(values), mask, maskStep, size, criterion);  \
        });
#define TZO_COMPARE_C(name, T, layout) TZO_CHECK_CONSTANTS(name, T, layout, TzoRelation)
#define TZO_COMPARE_EQUAL_EPS_C(name, T, layout) TZO_CHECK_CONSTANTS(name, T, layout, Tzo32f)
#include "threshold/comparec.inc"
#include "threshold/compareequalepsc.inc"
}

// Masks of grey pictures fit where the picture was.
TEST(Compare, InPlace)
{
    for (const TzoExtent size : regions) {
        Canvas<Tzo8u> image(size, 1);
        image.fill(RandomValues<Tzo8u>(1));
        // The expected mask must be ready before the call, which overwrites the pixels it is
        // worked out from. A value of 50 gives 255; compared again, 255 is not below 100 and would
        // give 0.
        Canvas<Tzo8u> expected = image;
        expected.fill([&](int x, int y, int) { return image.get(x, y) < 100 ? 255 : 0; });
        // Comparing a pixel twice would give another result.
        ASSERT_EQ(StatusOk, tzoiCompareC_8u_C1R(image.data(), image.step(), 100, image.data(), image.step(),
                                                size, TzoLess));
        ASSERT_TRUE(image == expected) << size.width << " x " << size.height;
    }
}

TEST(Compare, NonTemporalStores)
{
    const TzoExtent size{2401, 450}; // rows long enough for a streamed span between two ends
    Canvas<Tzo8u> image(size, 3, {1, 3}), mask(size, 1, {5, 1});
    image.fill(RandomValues<Tzo8u>(1));
    const Tzo8u values[] = {50, 100, 150};
    Canvas<Tzo8u> expected = mask;
    expected.fill([&](int x, int y, int) {
        return image.get(x, y, 0) < 50 && image.get(x, y, 1) < 100 && image.get(x, y, 2) < 150 ? 255 : 0;
    });
    // core is shared, so the 0 must not outlast this one call. EXPECT_EQ, unlike ASSERT_EQ, goes
    // on after a failure and lets the reset run.
    core.cacheSize = 0;
    EXPECT_EQ(StatusOk, tzoiCompareC_8u_C3R(image.data(), image.step(), values, mask.data(), mask.step(),
                                            size, TzoLess));
    core.cacheSize = -1;
    EXPECT_TRUE(mask == expected);
}

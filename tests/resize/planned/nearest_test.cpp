/*
 * Compares nearest-neighbour resizes with an integer formula that picks the source pixel, for
 * several sizes, placements and tilings. An Init entry of the list stores the recipe for its type,
 * and operation entries build their plans from it, so the Init entry of a type must come before
 * its operations.
 */
#include "resize/resize_test.h"

using namespace tzo::test;

namespace {

template <class T, int channels, class Operation>
void check(Operation operation, const Recipe& recipe, const char* name)
{
    SCOPED_TRACE(name);
    const TzoExtent sizes[][2] = {
        {{4, 3}, {2, 2}}, {{1, 1}, {5, 3}}, {{13, 7}, {31, 9}}, {{50, 20}, {17, 41}}};
    for (const auto& [srcSize, dstSize] : sizes)
        for (const Placement place : wholeSteps) {
            const auto src = Canvas<T>(srcSize, channels, place).fill(RandomValues<T>(1));
            Canvas<T> expected(dstSize, channels, place);
            // On the edge between two pixels, the first.
            const auto nearest = [](int i, int from, int to) { return ((2 * i + 1) * from - 1) / (2 * to); };
            // From 4 to 2 columns, column 0 gives (1 * 4 - 1) / 4 = 0 and column 1 gives (3 * 4 -
            // 1) / 4 = 2. Without the - 1 these edge cases would pick 1 and 3.
            expected.fill([&](int x, int y, int c) {
                return src.get(nearest(x, srcSize.width, dstSize.width),
                               nearest(y, srcSize.height, dstSize.height), c);
            });
            const auto plan = BuiltPlan::of<T>(recipe, srcSize, dstSize);
            // Tiles must add up to the same picture as the whole, so positions have to follow from
            // the full sizes and not from those of the tile.
            for (const TzoExtent tile : {dstSize, {3, 2}, allBut({1, 1}, dstSize)}) {
                Canvas<T> dst(dstSize, channels, place);
                resizeInTiles(operation, src.data(), src.step(), dst, channels, plan, tile);
                EXPECT_TRUE(expected == dst)
                    << text(srcSize) << " to " << text(dstSize) << " in tiles of " << text(tile);
            }
        }
}

template <class T> Recipe recipe; // by the Init function of the type

} // namespace

TEST(ResizeNearest, EveryForm)
{
#define TZO_RESIZE_NEAREST_INIT(name, T)                                                                     \
    recipe<T> = {TzoInterpNearest, false, [](TzoExtent src, TzoExtent dst, TzoResizePlan* plan, Tzo8u*) {    \
                     return name(src, dst, plan);                                                            \
                 }};
#define TZO_RESIZE(name, T, layout) check<T, tzo::layout::channels>(name, recipe<T>, #name);
#include "resize/planned/nearest.inc"
}

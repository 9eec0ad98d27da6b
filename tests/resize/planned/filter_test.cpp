// Cubic, Lanczos and antialiased resizes.
#include "resize/resize_test.h"

using namespace tzo::test;

namespace {

struct Filter {
    Recipe recipe;
    Kernel kernel;
    double tolerance; // of values up to 1
};

constexpr double single = 1e-6;

template <class T, int channels>
void check(BorderedOperation<T> operation, const Filter& filter, const char* name)
{
    SCOPED_TRACE(name);
    const double largest = std::is_floating_point_v<T> ? 1000.0 : double(std::numeric_limits<T>::max());
    double tolerance = filter.tolerance * largest;
    if (filter.recipe.antialiasing && std::is_integral_v<T>) tolerance += 0.5; // truncated near the edges
    if (!filter.recipe.antialiasing)
        checkFilter<T, channels>(operation, filter.recipe, filter.kernel, tolerance,
                                 {{{{6, 6}, {13, 9}}},
                                  {{{9, 7}, {1, 1}}},
                                  {{{23, 11}, {23, 11}}},
                                  {{{61, 40}, {145, 93}}},
                                  {{{200, 90}, {31, 17}}},
                                  {{{1024, 16}, {8, 8}}},
                                  {{{1900, 100}, {70, 5}}},
                                  {{{700, 6}, {1500, 8}}}});
    else // at last more taps than can be gathered at once, in either direction
        checkFilter<T, channels>(operation, filter.recipe, filter.kernel, tolerance,
                                 {{{{20, 11}, {45, 11}}},
                                  {{{90, 50}, {53, 31}}},
                                  {{{90, 50}, {11, 5}}},
                                  {{{70, 60}, {1, 1}}},
                                  {{{900, 4}, {6, 5}}},
                                  {{{9, 200}, {20, 7}}}});
}

#define TZO_BUILD(...)                                                                                       \
    [](TzoExtent src, TzoExtent dst, TzoResizePlan* plan, Tzo8u* work) { return __VA_ARGS__; }

} // namespace

TEST(ResizeCubic, EveryForm)
{
    const Filter filters[] = {
        {{TzoInterpCubicCatmullRom, false, TZO_BUILD(tzoiResizeCubicInit_8u(src, dst, 0, 0.5F, plan, work))},
         {2, cubic(0, 0.5)},
         single},
        {{TzoInterpCubicCatmullRom, false,
          TZO_BUILD(tzoiResizeCubicInit_16u(src, dst, 0.5F, 0.3F, plan, work))},
         {2, cubic(0.5, 0.3)},
         single},
    };
    for (const Filter& filter : filters) {
#define TZO_RESIZE_CUBIC_INIT(name, T)
#define TZO_RESIZE_BORDER(name, T, layout) check<T, tzo::layout::channels>(name, filter, #name);
#include "resize/planned/cubic.inc"
    }
}

TEST(ResizeLanczos, EveryForm)
{
    const Filter filters[] = {
        {{TzoInterpLanczos, false, TZO_BUILD(tzoiResizeLanczosInit_8u(src, dst, 2, plan, work))},
         {2, sampled(lanczos(2), 200)},
         single},
        {{TzoInterpLanczos, false, TZO_BUILD(tzoiResizeLanczosInit_32f(src, dst, 3, plan, work))},
         {3, sampled(lanczos(3), 100)},
         single},
    };
    for (const Filter& filter : filters) {
#define TZO_RESIZE_LANCZOS_INIT(name, T)
#include "resize/planned/lanczos.inc"
    }
}

TEST(ResizeAntialiasing, EveryForm)
{
    const Filter filters[] = {
        {{TzoInterpLinear, true, TZO_BUILD(tzoiResizeAntialiasingLinearInit(src, dst, plan, work))},
         {1, [](double x) { return std::max(0.0, 1 - x); }},
         single},
        {{TzoInterpCubicCatmullRom, true,
          TZO_BUILD(tzoiResizeAntialiasingCubicInit(src, dst, 1, 0, plan, work))},
         {2, cubic(1, 0)},
         single},
        {{TzoInterpLanczos, true, TZO_BUILD(tzoiResizeAntialiasingLanczosInit(src, dst, 3, plan, work))},
         {3, lanczos(3)},
         single},
    };
    for (const Filter& filter : filters) {
#define TZO_RESIZE_ANTIALIASING_LINEAR_INIT(name)
#define TZO_RESIZE_ANTIALIASING_CUBIC_INIT(name)
#define TZO_RESIZE_ANTIALIASING_LANCZOS_INIT(name)
#include "resize/planned/antialiasing.inc"
    }
}

// Cubic, Lanczos and antialiased resizes.
#include "resize/resize_test.h"

using namespace tzo::test;

namespace {

// One way to build a plan, paired with the kernel that its results are measured against. The
// kernel is given by its radius and its weight as a function of the distance, such as 1 - x, which
// holds for x from 0 on.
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
    // Errors grow with the values, so the tolerance is scaled: 1e-6 becomes 0.000255 for 8u and
    // 0.001 for floats.
    double tolerance = filter.tolerance * largest;
    if (filter.recipe.antialiasing && std::is_integral_v<T>) tolerance += 0.5; // truncated near the edges
    // Pairs of source and destination size. Without antialiasing the sources have at least 6
    // pixels either way, the least that Lanczos of radius 3 accepts. With it, a kernel stretches
    // by the reduction: 900 to 6 is a factor of 150, so radius 3 spans about 900 source pixels,
    // and 200 to 7 about 171 rows.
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

// Wraps an Init call in a lambda without captures. The call has to use the parameter names src,
// dst, plan and work.
#define TZO_BUILD(...)                                                                                       \
    [](TzoExtent src, TzoExtent dst, TzoResizePlan* plan, Tzo8u* work) { return __VA_ARGS__; }

} // namespace

TEST(ResizeCubic, EveryForm)
{
    // Both plans go through all operations of the list, whatever their type, although one comes
    // from the 8u function and the other from the 16u one.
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
// The Init functions are already called above, so their entries expand to nothing.
#define TZO_RESIZE_CUBIC_INIT(name, T)
#define TZO_RESIZE_BORDER(name, T, layout) check<T, tzo::layout::channels>(name, filter, #name);
#include "resize/planned/cubic.inc"
    }
}

TEST(ResizeLanczos, EveryForm)
{
    // The reference is a sampled Lanczos kernel here, while the antialiased test uses lanczos(3)
    // itself.
    const Filter filters[] = {
        {{TzoInterpLanczos, false, TZO_BUILD(tzoiResizeLanczosInit_8u(src, dst, 2, plan, work))},
         {2, sampled(lanczos(2), 200)},
         single},
        {{TzoInterpLanczos, false, TZO_BUILD(tzoiResizeLanczosInit_32f(src, dst, 3, plan, work))},
         {3, sampled(lanczos(3), 100)},
         single},
    };
    for (const Filter& filter : filters) {
// TZO_RESIZE_BORDER is still defined from the cubic test, and its expansion needs a variable named
// filter in scope.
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

// To the last digit: what a single column of 1 becomes, from destination column `first` on.
TEST(ResizeLanczos, Weights)
{
    // The 1 stands in source column 5 of 12. Enlarged to 24, column i lies at (i + 0.5) / 2 - 0.5:
    // column 5 at 2.25 is within radius 3, column 4 at 1.75 is not. Reduced to 8, the radius grows
    // to 4.5; column 1 at 1.75 is the first inside, and column 3 at 4.75 gets the largest weight.
    const struct {
        bool antialiasing;
        int width, first;
        std::vector<Tzo32f> weights;
    } cases[] = {
        {false,
         24,
         5,
         {0.00737826526F, 0.0301122852F, -0.0679972842F, -0.133274645F, 0.271010548F, 0.892770827F}},
        {true,
         8,
         1,
         {0.0165827703F, -0.0701583996F, 0.635272563F, 0.112099558F, -0.0284112375F, 0.00219817623F}},
        {true, 12, 3, {0, 0, 1, 0, 0, 0}}, // equal sizes copy
    };
    Canvas<Tzo32f> src({12, 12}, 1);
    // All rows are alike, so the vertical pass changes nothing and the first row shows the
    // horizontal weights alone.
    src.fill([](int x, int, int) { return x == 5 ? 1.0F : 0.0F; });
    for (const auto& [antialiasing, width, first, weights] : cases) {
        const auto init = antialiasing ? tzoiResizeAntialiasingLanczosInit : tzoiResizeLanczosInit_32f;
        const auto operation = antialiasing ? tzoiResizeAntialiasing_32f_C1R : tzoiResizeLanczos_32f_C1R;
        std::vector<Tzo8u> plan(10000), buffer(10000);
        auto* const spec = reinterpret_cast<TzoResizePlan*>(plan.data());
        Canvas<Tzo32f> dst({width, 12}, 1);
        ASSERT_EQ(StatusOk, init(src.extent(), dst.extent(), 3, spec, buffer.data()));
        ASSERT_EQ(StatusOk, operation(src.data(), src.step(), dst.data(), dst.step(), {0, 0}, dst.extent(),
                                      TzoBorderReplicate, nullptr, spec, buffer.data()));
        // Floats are compared exactly. The parentheses matter: braces would make a vector of two
        // pointers.
        EXPECT_EQ(weights, std::vector(dst.data() + first, dst.data() + first + 6)) << width;
    }
}

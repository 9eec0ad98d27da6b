/*
 * Checks the conversions between complex values and their magnitude and phase, both ways. Each
 * included list of forms is expanded by the macros defined before it into calls of
 * checkFromComplex or checkCartesian with the types and channel count of a form. checkFromComplex
 * compares whole canvases with a definition applied value by value, while checkCartesian allows an
 * error that grows with the magnitude. Phases of floats and unscaled phases of integers have no
 * exact definition: the library's own answer for one pixel is held against atan2, and the canvases
 * must then repeat it at each size and place.
 */
#include "tzoi/elementary.h"

#include "arith/binary_test.h"

#include <numbers>

namespace {
using namespace tzo::test;
using tzo::Part;

// Complex values to real ones: `expected(value, factor)` says what `call` makes of each.
template <class C, int channels, class D>
void checkFromComplex(const char* name, auto call, auto expected, bool isScaled)
{
    // The seed grows with each canvas, so the combinations see different values, yet a failure can
    // be repeated.
    unsigned seed = 1;
    for (const TzoExtent size : sizes)
        for (const Placement placement : {placements[0], placements[1]})
            for (const int factor : scaleFactors) {
                // Forms without scaling drop the factor, so running them again for other factors
                // would test nothing new.
                if (factor != 0 && !isScaled) continue;
                const Canvas<C> src = Canvas<C>(size, channels, placement).fill(RandomValues<C>(seed++));
                // `wanted` starts as a copy of `dst`, before the call, so that the two can differ
                // only by what is written to them afterwards.
                Canvas<D> dst(size, channels, placement), wanted = dst;
                wanted.fill([&](int x, int y, int c) { return expected(src.get(x, y, c), factor); });
                ASSERT_EQ(StatusOk, call(src.data(), src.step(), dst.data(), dst.step(), size, factor));
                ASSERT_TRUE(dst == wanted) << name << " " << size.width << " x " << size.height
                                           << ", scale factor " << factor << ", offset " << placement.offset;
            }

    const C from{};
    D to;
    // The order of the checks counts: a null pointer is reported although the width is 0, and on
    // the next line a height of 0 is reported although both steps are 0.
    EXPECT_EQ(StatusNullPointer, call(&from, 0, static_cast<D*>(nullptr), 0, TzoExtent{0, 1}, 0)) << name;
    EXPECT_EQ(StatusBadSize, call(&from, 0, &to, 0, TzoExtent{1, 0}, 0)) << name;
    // One step is 1 and the other 0 in each of these two calls. VectorsOfAnyLength gets its phases
    // with both steps 1, so for that form it is the 0 that is refused.
    EXPECT_EQ(StatusBadStep, call(&from, 1, &to, 0, TzoExtent{1, 1}, 0)) << name;
    EXPECT_EQ(StatusBadStep, call(&from, 0, &to, 1, TzoExtent{1, 1}, 0)) << name;
}

// Floats are squared, added and rooted in single precision, because the result is compared for
// equality: a part of 1e20 gives infinity, as its square exceeds the range. Integers go through
// double and are scaled and rounded only at the end.
template <class C> Part<C> magnitude(C value, int factor)
{
    using Real = std::conditional_t<std::is_same_v<C, Tzo32fc>, Tzo32f, Tzo64f>;
    const Real re = value.re, im = value.im, result = std::sqrt(re * re + im * im);
    if constexpr (std::is_same_v<C, Tzo32fc>)
        return result;
    else
        return scaled<Part<C>>(static_cast<long double>(result), factor, false);
}

// Being no template, this overload is preferred for Tzo32fc over the one below. It returns the
// library's result for a single pixel, after checking it against atan2 in double, so the canvas
// comparison can ask for equality.
Tzo32f phase(Tzo32fc value, int)
{
    Tzo32f result;
    tzoiPhase_32fc32f_C1R(&value, sizeof(value), &result, sizeof(result), {1, 1});
    EXPECT_NEAR(std::atan2(Tzo64f{value.im}, Tzo64f{value.re}), result, 1e-6);
    return result;
}
template <class C> Part<C> phase(C value, int factor)
{
    const long double exact = std::atan2<long double>(value.im, value.re);
    // Scaled phases are expected to be the exact angle, scaled and rounded; only factor 0 takes
    // the estimate below.
    if (factor) return scaled<Part<C>>(exact, factor, false);
    Part<C> estimate;
    if constexpr (std::is_same_v<C, Tzo16sc>)
        tzoiPhase_16sc16s_C1RSfs(&value, sizeof(value), &estimate, sizeof(estimate), {1, 1}, 0);
    else if constexpr (std::is_same_v<C, Tzo16uc>)
        tzoiPhase_16uc16u_C1RSfs(&value, sizeof(value), &estimate, sizeof(estimate), {1, 1}, 0);
    else
        tzoiPhase_32sc32s_C1RSfs(&value, sizeof(value), &estimate, sizeof(estimate), {1, 1}, 0);
    // Rounding to an integer costs up to 0.5, which leaves 0.072 for the error of the estimate
    // itself. The value {2, 1} has the phase 0.464 and may therefore come out as 1, which is 0.536
    // away.
    EXPECT_NEAR(exact, estimate, 0.572);
    return estimate;
}

} // namespace

// The wrapper takes the scale factor that checkFromComplex passes and drops it, since these forms
// have no such parameter. DEFINITION is looked up where the macro is expanded, so the test that
// includes the list decides what it means.
#define TZO_RETYPE_R(name, S, D, layout)                                                                     \
    checkFromComplex<S, tzo::layout::channels, D>(                                                           \
        #name,                                                                                               \
        [](const S* src, int srcStep, D* dst, int dstStep, TzoExtent size, int) {                            \
            return name(src, srcStep, dst, dstStep, size);                                                   \
        },                                                                                                   \
        [](S value, int factor) { return DEFINITION(value, factor); }, false);
// Scaled forms already have the parameters that checkFromComplex passes, so the function goes in
// without a wrapper.
#define TZO_RETYPE_RSfs(name, S, D, layout)                                                                  \
    checkFromComplex<S, tzo::layout::channels, D>(                                                           \
        #name, name, [](S value, int factor) { return DEFINITION(value, factor); }, true);

TEST(Magnitude, EveryForm)
{
// This must be set before the list is included and removed after it, since the next test gives the
// same name another meaning.
#define DEFINITION magnitude
#include "arith/complex/magnitude.inc"
#undef DEFINITION
}
TEST(Phase, EveryForm)
{
#define DEFINITION phase
#include "arith/complex/phase.inc"
#undef DEFINITION
}

TEST(Phase, SignsOfZerosCountInFloats)
{
    constexpr Tzo32f pi = std::numbers::pi_v<Tzo32f>;
    const Tzo32fc values[] = {{0, 0},  {-0.0F, 0},  {-0.0F, -0.0F}, {0, -0.0F}, {0, 1},
                              {-1, 0}, {-1, -0.0F}, {NAN, 1},       {1, NAN}};
    Tzo32f phases[9];
    tzoiPhase_32fc32f_C1R(values, sizeof(values), phases, sizeof(phases), {9, 1});
    // Only the first seven phases are listed and compared, byte by byte, because == would take
    // -0.0 for 0. The two NaN results follow separately, as a NaN has many bit patterns.
    const Tzo32f expected[] = {0, pi, -pi, -0.0F, pi / 2, pi, -pi};
    EXPECT_EQ(0, std::memcmp(expected, phases, sizeof(expected)));
    EXPECT_TRUE(std::isnan(phases[7]) && std::isnan(phases[8]));
}

TEST(Phase, VectorsOfAnyLength)
{
    // 1e-44 is subnormal in single precision, seven times the smallest positive value, so flushing
    // such numbers to zero would show.
    constexpr Tzo32f infinite = INFINITY, tiny = 1e-44F;
    // The squares of 1e-30 vanish in single precision and those of 1e20 and 0x1p126 overflow,
    // while the phase itself remains well defined.
    std::vector<Tzo32f> parts{0,    -0.0F, 1,        -1,        3,        -0.5F,     1e-30F, -1e-30F,
                              tiny, -tiny, 0x1p126F, -0x1p126F, infinite, -infinite, 1e20F,  NAN};
    RandomValues<Tzo32f> random(1);
    while (parts.size() < 200) parts.push_back(random());
    std::vector<Tzo32fc> values;
    // Each part is paired with each other and itself, which makes 200 * 200 = 40000 values in one
    // row.
    for (const Tzo32f re : parts)
        for (const Tzo32f im : parts) values.push_back({re, im});
    std::vector<Tzo32f> phases(values.size());
    const int count = static_cast<int>(values.size());
    // With a single row the step leads nowhere, so 1 will do although the row is far longer.
    tzoiPhase_32fc32f_C1R(values.data(), 1, phases.data(), 1, {count, 1});
    for (int i = 0; i < count; ++i) {
        const Tzo64f exact = std::atan2(Tzo64f{values[i].im}, Tzo64f{values[i].re});
        ASSERT_EQ(std::isnan(exact), std::isnan(phases[i])) << values[i].re << ", " << values[i].im;
        if (std::isnan(exact)) continue;
        // The relative part is about 4.8e-7. The absolute part covers the rounding of subnormal
        // results, whose neighbours are 1.4e-45 apart: 1e-44 over 3 is about 3.3e-45, but the
        // nearest float is 2.8e-45.
        ASSERT_NEAR(exact, digested(phases[i]), std::abs(exact) * 0x1p-21 + 1e-45)
            << values[i].re << ", " << values[i].im;
        // The tolerance would let a tiny phase or a zero pass with the wrong sign, so the sign is
        // compared by itself.
        ASSERT_EQ(std::signbit(exact), std::signbit(phases[i])) << values[i].re << ", " << values[i].im;
    }
}

// At scale factor 0, phases between the axes are estimates, which depend on nothing but the value.
TEST(Phase, UnscaledPhasesAreTheSameAtEveryPosition)
{
    // The phase of {2, 1} is 0.464, which plain rounding would turn into 0. The estimate gives 1,
    // and five equal neighbours must all get it, whichever position they have in the row.
    const Tzo16sc values[] = {{2, 1}, {2, 1}, {2, 1}, {2, 1}, {2, 1}, {0, 0}, {0, -5}, {-7, 0}, {-7, -1}};
    const Tzo16s expected[] = {1, 1, 1, 1, 1, 0, -2, 3, -3};
    Tzo16s phases[9];
    tzoiPhase_16sc16s_C1RSfs(values, sizeof(values), phases, sizeof(phases), {9, 1}, 0);
    EXPECT_TRUE(std::equal(std::begin(expected), std::end(expected), phases));
}

namespace {

// Each part may be off by `tolerance`, as a fraction of the magnitude, beside its own rounding.
template <class T, class C, int channels>
void checkCartesian(const char* name, auto call, int fractionBits, Tzo64f tolerance)
{
    // A result rounded to an integer may be half a unit away from the real one; floats have only
    // the tolerance.
    constexpr Tzo64f rounding = std::is_floating_point_v<T> ? 0 : 0.5;
    for (const TzoExtent size : sizes)
        for (const Placement placement : {placements[0], placements[1]}) {
            Canvas<T> magnitudes(size, channels, placement), phases(size, channels, placement);
            magnitudes.fill(RandomValues<T>(1));
            // The lambda keeps its generator between calls and is therefore mutable. Float phases
            // are divided by 250, while integers use their whole range as fixed-point angles.
            phases.fill([random = RandomValues<T>(2)](int, int, int) mutable {
                return std::is_floating_point_v<T> ? random() / 250 : random();
            });
            Canvas<C> dst(size, channels, placement);
            // One step serves both sources, which works because the two canvases have the same
            // size, channels and placement.
            ASSERT_EQ(StatusOk, call(magnitudes.data(), phases.data(), phases.step(), fractionBits, size,
                                     dst.data(), dst.step()));
            dst.each([&](int x, int y, int c) {
                // Phases are radians with `fractionBits` binary places: 12868 with 13 bits is
                // 12868 / 8192 = 1.5708, a quarter turn.
                const Tzo64f magnitude = magnitudes.get(x, y, c),
                             angle = std::ldexp(Tzo64f(phases.get(x, y, c)), -fractionBits);
                const auto [re, im] = dst.get(x, y, c);
                // Only the upper end needs a limit. A product is never larger in size than its
                // magnitude, so it cannot fall below the minimum, but -32768 times -1 is 32768,
                // one more than 16s holds.
                const auto limit = [](Tzo64f value) {
                    return std::is_floating_point_v<T>
                               ? value
                               : std::min<Tzo64f>(value, std::numeric_limits<T>::max());
                };
                // For 16s at full magnitude this is 0.5 + 32767 * 3e-7, or about 0.51.
                const Tzo64f error = rounding + std::abs(magnitude) * tolerance;
                ASSERT_NEAR(limit(magnitude * std::cos(angle)), re, error)
                    << name << " " << magnitude << ", " << angle;
                ASSERT_NEAR(limit(magnitude * std::sin(angle)), im, error)
                    << name << " " << magnitude << ", " << angle;
            });
            EXPECT_TRUE(dst.intact());
        }

    const T from{};
    C to;
    EXPECT_EQ(StatusNullPointer, call(&from, static_cast<T*>(nullptr), 0, 0, TzoExtent{0, 1}, &to, 0))
        << name;
    EXPECT_EQ(StatusBadSize, call(&from, &from, 0, 0, TzoExtent{1, 0}, &to, 0)) << name;
    // The step of 0 is reported, not the -1 fraction bits, so steps are checked first.
    EXPECT_EQ(StatusBadStep, call(&from, &from, 0, -1, TzoExtent{1, 1}, &to, 1)) << name;
    if (std::is_floating_point_v<T>) return;
    // Fraction bits must lie between 0 and one less than the width of the type: for 16 bits, both
    // -1 and 16 are refused. Floats have returned before this, since their wrappers drop the
    // argument.
    for (const int bits : {-1, 8 * int{sizeof(T)}})
        EXPECT_EQ(StatusBadSize, call(&from, &from, 1, bits, TzoExtent{1, 1}, &to, 1)) << name;
}

} // namespace

// All but three bits are fraction, 13 of 16 or 29 of 32, so phases reach from -4 to just below 4
// and cover a full turn.
#define TZO_POLAR_TO_CART_FIXED(name, T, C, layout)                                                          \
    checkCartesian<T, C, tzo::layout::channels>(#name, name, 8 * sizeof(T) - 3,                              \
                                                sizeof(T) == 2 ? 3e-7 : 1e-12);
// Float phases are plain radians. The wrapper drops the fraction bits, and the 0 passed for them
// leaves the angle unscaled in checkCartesian.
#define TZO_POLAR_TO_CART(name, T, C, layout)                                                                \
    checkCartesian<T, C, tzo::layout::channels>(                                                             \
        #name,                                                                                               \
        [](const T* magnitude, const T* phase, int srcStep, int, TzoExtent size, C* dst, int dstStep) {      \
            return name(magnitude, phase, srcStep, size, dst, dstStep);                                      \
        },                                                                                                   \
        0, 3e-7);
// The same as above, but for forms that take the size as their last argument.
#define TZO_POLAR_TO_CART_P2(name, T, C, layout)                                                             \
    checkCartesian<T, C, tzo::layout::channels>(                                                             \
        #name,                                                                                               \
        [](const T* magnitude, const T* phase, int srcStep, int, TzoExtent size, C* dst, int dstStep) {      \
            return name(magnitude, phase, srcStep, dst, dstStep, size);                                      \
        },                                                                                                   \
        0, 3e-7);

TEST(PolarToCart, EveryForm)
{
#include "arith/complex/polartocart.inc"
}

TEST(PolarToCart, QuarterTurnsAndLimits)
{
    // With 13 fraction bits the phases are a quarter turn forwards and backwards, 1 radian, half a
    // turn twice, and 0.
    const Tzo16s magnitudes[] = {100, 1000, -5, 32767, -32768, 77},
                 phases[] = {12868, -12868, 8192, 25736, 25736, 0};
    Tzo16sc dst[6];
    tzoiPolarToCart_16sc_C1R(magnitudes, phases, sizeof(phases), 13, {6, 1}, dst, sizeof(dst));
    // At 1 radian, -5 gives -2.70 and -4.21, rounded to -3 and -4. Half a turn takes -32768 to
    // 32768, which saturates to 32767.
    const Tzo16sc expected[] = {{0, 100}, {0, -1000}, {-3, -4}, {-32767, 0}, {32767, 0}, {77, 0}};
    EXPECT_EQ(0, std::memcmp(expected, dst, sizeof(dst)));
}

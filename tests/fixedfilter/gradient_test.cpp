/*
 * Tests functions that compute gradients, their magnitudes and their angles, against a direct
 * evaluation in gradientAt. checkGradients runs a function over sizes, masks, borders and norms
 * and requests varying sets of results, which expectSame then compares pixel by pixel. The
 * included list expands to one test per function, for vectors and for plain magnitudes. The
 * remaining tests fix the order in which faults are reported, the sizes of work buffers, and the
 * rounding of magnitudes close to a half.
 */
#include "tzoi/gradient.h"

#include "fixedfilter/bordered.h"
#include "fixedfilter/weights.h"
#include "support/memory.h"

#include <immintrin.h>

using namespace tzo::test;

namespace {

int bufferSize(TzoExtent size, TzoMaskCode mask, TzoPixelType type, int channels)
{
    int bytes = 0;
    EXPECT_EQ(StatusOk, tzoiGradientVectorGetBufferSize(size, mask, type, channels, &bytes));
    return bytes;
}

// The expected results for one pixel. D is the type of the components and the magnitude, while the
// angle is 32f throughout.
template <class D> struct Vector {
    D x, y, magnitude;
    Tzo32f angle;
};

template <class T, class D>
Vector<D> gradientAt(const BorderedSource<T>& src, int channels, int x, int y, const Weights& horizontal,
                     const Weights& vertical, TzoNormKind norm)
{
    using Length = std::conditional_t<sizeof(T) == 1, double, Tzo32f>; // exact, but not for large values
    // Of several channels, the one with the longest gradient supplies all four results. Starting
    // at -1 lets a first channel with length 0 be taken, and the strict comparison keeps the
    // earlier channel on a tie. Sources wider than 8 bits compare lengths in 32f, so two that
    // round to the same value count as a tie.
    Length longest = -1;
    Vector<D> found{};
    for (int c = 0; c < channels; ++c) {
        double gx = 0, gy = 0;
        for (int v = -vertical.radius(); v <= vertical.radius(); ++v)
            for (int u = -vertical.radius(); u <= vertical.radius(); ++u) {
                gx += horizontal.at(u, v) * double(src.get(x + u, y + v, c));
                gy += vertical.at(u, v) * double(src.get(x + u, y + v, c));
            }
        const Length length = Length(gx) * Length(gx) + Length(gy) * Length(gy);
        if (!(length > longest)) continue;
        longest = length;
        // L1 adds the absolute components, L2 takes the root. For 8-bit sources the magnitude is
        // rounded before the cast, which would otherwise cut it: components of 2 and 2 have the
        // root 2.83 and give 3, not 2. A pixel without any gradient gets the angle 0, as atan2(0,
        // 0) is 0.
        const double magnitude = norm == TzoNormL1 ? std::abs(gx) + std::abs(gy) : std::sqrt(length);
        found = {static_cast<D>(gx), static_cast<D>(gy),
                 static_cast<D>(sizeof(T) == 1 ? std::round(magnitude) : magnitude),
                 static_cast<Tzo32f>(std::atan2(gy, gx))};
    }
    return found;
}

template <class D, class S> void expectSame(const Canvas<D>& found, S expected, const std::string& what)
{
    // A tolerance of 0 demands equality. Only 4-byte results below 4 in size may be off by 1e-6, a
    // range that includes the angles, which lie between -pi and pi. A failed assertion leaves just
    // this lambda, so the remaining pixels are still visited.
    found.each([&](int x, int y, int) {
        const D wanted = expected(x, y);
        ASSERT_NEAR(found.get(x, y), wanted, sizeof(D) == 4 && std::abs(wanted) < 4 ? 1e-6 : 0)
            << what << " at " << x << ", " << y;
    });
    ASSERT_TRUE(found.intact()) << what;
}

template <class L, class T, class D>
void checkGradients(const char* name, const std::string& filter, auto call)
{
    int caseIndex = 0;
    for (const TzoExtent size : {TzoExtent{1, 1}, {9, 2}, {3, 8}, {35, 4}, {70, 9}})
        for (const TzoMaskCode mask : {TzoMask3x3, TzoMask5x5})
            for (const TzoBorderMode border : {0x00, 0x01, 0x06, 0x51, 0xA0, 0xF0}) {
                // Skipped masks do not advance caseIndex, so a filter with 3 x 3 alone still steps
                // through the combinations below without gaps.
                if (mask == TzoMask5x5 && filter != "Sobel") continue;
                const int side = mask % 10;
                const Placement placement{int(caseIndex % 3 * sizeof(T)), int(caseIndex % 2 * sizeof(T))};
                // The index is raised here, after the placement has used its old value. The norm
                // and the wanted results follow from the new one, so odd cases use L1 and even
                // ones L2.
                const TzoNormKind norm = ++caseIndex % 2 ? TzoNormL1 : TzoNormL2;
                const BorderedSource<T> src(size, L::channels, side / 2, border, placement);
                const int bytes = bufferSize(size, mask, pixelType<T>, L::channels);
                Canvas<D> gx(size, 1, {0, 4}), gy(size, 1, {4, 0}), magnitude(size, 1, {2, 8});
                Canvas<Tzo32f> angle(size, 1, {1, 4});
                // Each result alone, some together, all.
                const int wanted = caseIndex % 16;
                // An unwanted result is passed as a null pointer, though its step is still given.
                const auto is = [&](int bit, auto& canvas) { return wanted & bit ? canvas.data() : nullptr; };
                ASSERT_EQ(StatusOk, withBuffer(bytes, [&](Tzo8u* buffer) {
                              return call(src.data(), src.step(), is(1, gx), gx.step(), is(2, gy), gy.step(),
                                          is(4, magnitude), magnitude.step(), is(8, angle), angle.step(),
                                          size, mask, norm, border, src.value, buffer);
                          }));

                // The names cross over: the filter called Vert responds to change along x and so
                // yields gx, and Horiz yields gy.
                const Weights horizontal = weightsOf(filter + "Vert", side),
                              vertical = weightsOf(filter + "Horiz", side);
                const auto at = [&](int x, int y) {
                    return gradientAt<T, D>(src, L::channels, x, y, horizontal, vertical, norm);
                };
                const std::string what = std::string(name) + " " + std::to_string(size.width) + " x " +
                                         std::to_string(size.height) + ", side " + std::to_string(side) +
                                         ", border " + std::to_string(border) + ": ";
                if (wanted & 1) expectSame(gx, [&](int x, int y) { return at(x, y).x; }, what + "gx");
                if (wanted & 2) expectSame(gy, [&](int x, int y) { return at(x, y).y; }, what + "gy");
                if (wanted & 4)
                    expectSame(
                        magnitude, [&](int x, int y) { return at(x, y).magnitude; }, what + "magnitude");
                if (wanted & 8)
                    expectSame(angle, [&](int x, int y) { return at(x, y).angle; }, what + "angle");
                // Assertions that fail inside expectSame end only that function or its lambda, so
                // the loops have to be stopped here.
                if (testing::Test::HasFatalFailure()) return;
            }
}

// The last argument but one is a value or a pointer, by the number of channels.
template <class L> auto borderValue(TzoBorderMode border, const auto* values)
{
    if constexpr (L::channels == 1)
        return *values;
    else
        return valueIfNeeded(border, values);
}

} // namespace

// The outer lambda accepts whatever checkGradients passes, and the inner one gives the arguments
// names and types, so that the border value alone can be exchanged for the form that the layout
// needs.
#define TZO_GRADIENT_VECTOR(name, filter, S, D, layout)                                                      \
    TEST(Gradient, name)                                                                                     \
    {                                                                                                        \
        checkGradients<tzo::layout, S, D>(#name, #filter, [](auto... arguments) {                            \
            return [](const S* src, int srcStep, D* gx, int gxStep, D* gy, int gyStep, D* magnitude,         \
                      int magnitudeStep, Tzo32f* angle, int angleStep, TzoExtent size, TzoMaskCode mask,     \
                      TzoNormKind norm, TzoBorderMode border, const S* value, Tzo8u* buffer) {               \
                return name(src, srcStep, gx, gxStep, gy, gyStep, magnitude, magnitudeStep, angle,           \
                            angleStep, size, mask, norm, border, borderValue<tzo::layout>(border, value),    \
                            buffer);                                                                         \
            }(arguments...);                                                                                 \
        });                                                                                                  \
    }
// These functions return nothing but magnitudes, so one size, one norm and a constant border are
// tried with both masks, and only the magnitude of gradientAt is compared.
#define TZO_GRADIENT_MAGNITUDE(name, S, D)                                                                   \
    TEST(Gradient, name)                                                                                     \
    {                                                                                                        \
        for (const TzoMaskCode mask : {TzoMask3x3, TzoMask5x5}) {                                            \
            const TzoExtent size{37, 6};                                                                     \
            const BorderedSource<S> src(size, 1, mask % 10 / 2, TzoBorderConstant);                          \
            const int bytes = bufferSize(size, mask, pixelType<S>, 1);                                       \
            Canvas<D> dst(size, 1);                                                                          \
            ASSERT_EQ(StatusOk, withBuffer(bytes, [&](Tzo8u* buffer) {                                       \
                          return name(src.data(), src.step(), dst.data(), dst.step(), size, mask, TzoNormL2, \
                                      TzoBorderConstant, *src.value, buffer);                                \
                      }));                                                                                   \
            const Weights horizontal = weightsOf("SobelVert", mask % 10),                                    \
                          vertical = weightsOf("SobelHoriz", mask % 10);                                     \
            const auto at = [&](int x, int y) {                                                              \
                return gradientAt<S, D>(src, 1, x, y, horizontal, vertical, TzoNormL2).magnitude;            \
            };                                                                                               \
            expectSame(dst, at, #name);                                                                      \
        }                                                                                                    \
    }
// Size functions get no test from the list. BufferSizes below calls them directly.
#define TZO_GRADIENT_SIZE(name)
#define TZO_GRADIENT_MAGNITUDE_SIZE(name)
#include "fixedfilter/gradientvector.inc"

TEST(Gradient, StatusesComeInOrder)
{
    const Tzo16s src[9] = {};
    Tzo32f dst[4];
    Tzo8u buffer[200];
    // The defaults are wrong nearly throughout, and each step below mends just enough to reveal
    // the next check. The null gy stays to the end, as a result that is not wanted.
    struct Arguments {
        const Tzo16s* src = nullptr;
        int srcStep = 0;
        Tzo32f* gx = nullptr;
        int gxStep = 0;
        Tzo32f* magnitude = nullptr;
        int magnitudeStep = 0;
        Tzo32f* angle = nullptr;
        int angleStep = 0;
        TzoExtent size{0, 1};
        TzoMaskCode mask = TzoMask5x5;
        TzoNormKind norm = 3;
        TzoBorderMode border = TzoBorderMirror;
        const Tzo16s* value = nullptr;
        Tzo8u* buffer = nullptr;
    } a;
    const auto call = [&] {
        return tzoiGradientVectorScharr_16s32f_C3C1R(a.src, a.srcStep, a.gx, a.gxStep, nullptr, 0,
                                                     a.magnitude, a.magnitudeStep, a.angle, a.angleStep,
                                                     a.size, a.mask, a.norm, a.border, a.value, a.buffer);
    };
    // Each repair brings up the next fault.
    EXPECT_EQ(StatusNullPointer, call());
    a.src = src;
    EXPECT_EQ(StatusBadStep, call());
    // Samples have 2 bytes, so 7 cannot be a whole number of them, while 6 is exactly one pixel of
    // three channels.
    a.srcStep = 7;
    EXPECT_EQ(StatusStepNotMultiple, call());
    a.srcStep = 6;
    // The pointer missing now is the buffer. It is checked after the source step but before the
    // steps of the results.
    EXPECT_EQ(StatusNullPointer, call());
    a.buffer = buffer;
    a.gx = dst;
    EXPECT_EQ(StatusBadStep, call());
    a.gxStep = 6;
    EXPECT_EQ(StatusStepNotMultiple, call());
    a.gxStep = 4;
    EXPECT_EQ(StatusBadSize, call()); // nobody asks for the norm without a magnitude
    a.magnitude = dst + 1;
    a.magnitudeStep = 4;
    EXPECT_EQ(StatusBadArgument, call());
    a.norm = TzoNormL1;
    // The angle's step is judged after the norm, yet before the size, which is still empty at this
    // point.
    a.angle = dst + 2;
    a.angleStep = 2;
    EXPECT_EQ(StatusStepNotMultiple, call());
    a.angleStep = 4;
    EXPECT_EQ(StatusBadSize, call());
    a.size = {1, 1};
    EXPECT_EQ(StatusBadArgument, call());
    a.border = TzoBorderReplicate;
    // The border value must not be null even though replication makes no use of it.
    EXPECT_EQ(StatusNullPointer, call());
    a.value = src;
    EXPECT_EQ(StatusBadMaskSize, call());
    a.mask = TzoMask3x3;
    EXPECT_EQ(StatusOk, call());
}

TEST(Gradient, BufferSizes)
{
    int untouched = 5;
    // A size that cannot be represented is an error, and the output keeps its 5.
    EXPECT_EQ(StatusBadSize, tzoiGradientVectorGetBufferSize({INT32_MAX, INT32_MAX}, TzoMask5x5, TzoPixel32f,
                                                             3, &untouched));
    EXPECT_EQ(5, untouched);
    const struct {
        TzoExtent size;
        TzoMaskCode mask;
        TzoPixelType type;
        int channels, bytes;
        TzoResultCode status = StatusOk;
    } cases[] = {{{100, 50}, TzoMask3x3, TzoPixel8u, 1, 706},
                 {{100, 50}, TzoMask5x5, TzoPixel8u, 1, 1024},
                 {{100, 3}, TzoMask3x3, TzoPixel32f, 3, 6920},
                 {{0, 3}, TzoMask3x1, 0, 2, 0, StatusBadSize},
                 {{1, 3}, TzoMask3x1, 0, 2, 0, StatusBadMaskSize},
                 {{1, 3}, TzoMask3x3, 0, 2, 0, StatusBadDataType},
                 {{1, 3}, TzoMask3x3, TzoPixel16u, 2, 0, StatusBadChannelCount},
                 {{1 << 30, 8}, TzoMask3x3, TzoPixel16u, 1, 0, StatusBadSize}};
    // The failing rows start with several faults and drop them one by one: size, mask, type,
    // channels. The last row is valid in each argument but too large, and is reported as a bad
    // size.
    for (const auto& c : cases) {
        int bytes = 0;
        EXPECT_EQ(c.status, tzoiGradientVectorGetBufferSize(c.size, c.mask, c.type, c.channels, &bytes));
        EXPECT_EQ(c.bytes, bytes);
    }
    int bytes = 0;
    // The size function for magnitudes judges the mask, then the norm, the types and the channels.
    // For valid arguments it gives the same 706 bytes as the vector function above for this size,
    // mask and source type.
    const auto forMagnitudes = [&](TzoMaskCode mask, TzoNormKind norm, TzoPixelType to, int channels) {
        return tzoiFilterSobelGetBufferSize({100, 50}, mask, norm, TzoPixel8u, to, channels, &bytes);
    };
    EXPECT_EQ(StatusBadMaskSize, forMagnitudes(0, 0, 0, 0));
    EXPECT_EQ(StatusBadArgument, forMagnitudes(TzoMask3x3, 0, 0, 0));
    EXPECT_EQ(StatusBadDataType, forMagnitudes(TzoMask3x3, TzoNormL1, TzoPixel32f, 0));
    EXPECT_EQ(StatusBadChannelCount, forMagnitudes(TzoMask3x3, TzoNormL1, TzoPixel16s, 3));
    // The type is reported ahead of the empty width, the three channels and the null pointer.
    EXPECT_EQ(StatusBadDataType, tzoiFilterSobelGetBufferSize({0, 50}, TzoMask3x3, TzoNormL1, TzoPixel64f,
                                                              TzoPixel32f, 3, nullptr));
    EXPECT_EQ(StatusOk, forMagnitudes(TzoMask3x3, TzoNormL1, TzoPixel16s, 1));
    EXPECT_EQ(706, bytes);
}

// Rounding is exact where a 32f root would not tell.
TEST(Gradient, MagnitudesBesideHalves)
{
    for (const int left : {191, 255})
        for (int below = 0; below <= 255; ++below) {
            // The left column weighs 1, 2 and 1, so gx has the size 4 * left, and below alone
            // makes gy, with the size 2 * below. With left = 191, a below of 13 has the root
            // 764.44 and must give 764, while 14 has 764.51 and must give 765.
            const Tzo8u src[9] = {Tzo8u(left), 0, 0, Tzo8u(left), 0, 0, Tzo8u(left), Tzo8u(below), 0};
            Tzo16s magnitude = 0;
            Tzo8u buffer[64];
            // The pointer is the centre of the 3 x 3 source, and the border is in memory, so the
            // eight neighbours are read as they stand.
            tzoiFilterSobel_8u16s_C1R(src + 4, 3, &magnitude, 2, {1, 1}, TzoMask3x3, TzoNormL2,
                                      TzoBorderInMemory, 0, buffer);
            EXPECT_EQ(std::lround(std::hypot(4 * left, 2 * below)), magnitude) << left << " " << below;
        }
}

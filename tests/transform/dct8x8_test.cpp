/*
 * Checks the 8 x 8 cosine transforms in three ways: against an exact transform in double, within a
 * tolerance; against stored fingerprints of integer results; and, for forms that read or write
 * image rows, against the in-place 16-bit transforms. A Form describes what a function takes and
 * gives; randomInput and define derive input and expected output from it, and checkBlock runs the
 * function. The macros adapt the signatures in the list to these checkers, and the last test takes
 * flat blocks there and back.
 */
#include "tzoi/dct8x8.h"

#include "support/bits.h"
#include "support/canvas.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

template <class T> using Block = std::array<T, 64>;

// The exact transform, or its inverse.
Block<double> transform(const Block<double>& x, bool isInverse)
{
    // Scaled to be orthonormal: the factor is sqrt(1/8) for frequency 0 and 1/2 otherwise. The
    // inverse is then the transpose, which is why it only swaps the arguments of basis.
    const auto basis = [](int frequency, int sample) {
        return std::sqrt(frequency ? 0.25 : 0.125) * std::cos((2 * sample + 1) * frequency * M_PI / 16);
    };
    Block<double> sums{};
    for (int i = 0; i < 8; ++i)
        for (int j = 0; j < 8; ++j)
            for (int u = 0; u < 8; ++u)
                for (int v = 0; v < 8; ++v)
                    sums[8 * i + j] +=
                        x[8 * u + v] * (isInverse ? basis(u, i) * basis(v, j) : basis(i, u) * basis(j, v));
    return sums;
}

struct Form {
    bool isInverse;
    int corner; // rows and columns that count
    int side;   // of the square of results
    int range;  // samples lie in [-range, range)
    // Compared for integer types only; checkBlock returns before that for floating point.
    std::uint64_t bits;
};
constexpr Form forward{false, 8, 8, 256, 0x5372207b228a065a}, inverse{true, 8, 8, 256, 0xa59d2b5187bb32b},
    inverseOf2x2{true, 2, 8, 256, 0x3f324ede6b1bfbad}, inverseOf4x4{true, 4, 8, 256, 0xb8f22b6592ae0a0d},
    inverseA10{true, 8, 8, 512, 0x8d5f734694ed9e67}, inverseTo2x2{true, 8, 2, 256, 0x5369308aee19f94},
    inverseTo4x4{true, 8, 4, 512, 0x18cff59dfe6503d1};

// Samples, or the frequencies of samples.
template <class T> Block<T> randomInput(const Form& form, Numbers& numbers)
{
    Block<double> x;
    for (double& value : x) value = numbers() % (2 * form.range) - form.range;
    // An inverse gets the frequencies of random samples rather than random frequencies, so that
    // the full inverse of its input lies in the range, apart from rounding.
    if (form.isInverse) x = transform(x, false);
    Block<T> input;
    std::transform(x.begin(), x.end(), input.begin(),
                   [](double v) { return static_cast<T>(std::is_integral_v<T> ? std::round(v) : v); });
    return input;
}

// The means of squares of samples, as many as the form has results.
template <class T> std::vector<double> define(const Form& form, const Block<T>& input)
{
    Block<double> x{};
    // The input still holds the frequencies outside the corner; the function must ignore them, as
    // this loop does.
    for (int i = 0; i < 64; ++i)
        if (i / 8 < form.corner && i % 8 < form.corner) x[i] = input[i];
    x = transform(x, form.isInverse);
    const int each = 8 / form.side;
    std::vector<double> means(form.side * form.side);
    // Each result is the mean of a square with sides of `each`, packed row after row. With side 2,
    // `each` is 4: i = 37 is row 4, column 5, and adds a sixteenth of x[37] to means[1 * 2 + 1].
    // With side 8 this just copies x.
    for (int i = 0; i < 64; ++i) means[i / 8 / each * form.side + i % 8 / each] += x[i] / (each * each);
    return means;
}

// call(block) puts the results in the place of the block.
template <class T, class Call> void checkBlock(const char* name, const Form& form, Call call)
{
    SCOPED_TRACE(name);
    const std::size_t results = form.side * form.side;
    Numbers numbers;
    for (int repeat = 0; repeat < 100; ++repeat) {
        const auto input = randomInput<T>(form, numbers);
        const auto expected = define(form, input);
        auto block = input;
        ASSERT_EQ(StatusOk, call(block.data()));
        // Smaller squares of results fill only the front of the block, and the rest must keep the
        // input.
        for (std::size_t i = 0; i < 64; ++i)
            if (i < results)
                ASSERT_NEAR(expected[i], digested(block[i]), std::is_integral_v<T> ? 1.5 : 2e-3) << i;
            else
                ASSERT_EQ(input[i], block[i]) << "beyond the results: " << i;
    }
    if (std::is_floating_point_v<T>) return;

    // Far beyond the range of samples, too.
    Fingerprint bits;
    // Restarted, so that the fingerprint does not depend on how many numbers the loop above has
    // drawn.
    numbers = {};
    for (int repeat = 0; repeat < 300; ++repeat) {
        Block<T> block;
        // The shift runs from 0 to 11: at 0 the values span all 16 bits, at 11 only -16 to 15.
        for (T& value : block) value = static_cast<T>(static_cast<Tzo16s>(numbers()) >> repeat % 12);
        call(block.data());
        for (std::size_t i = 0; i < results; ++i) bits.add(static_cast<std::uint16_t>(block[i]));
    }
    EXPECT_EQ(form.bits, bits);
}

// Rows of an image: wherever they lie, the results are those of a block.
template <class S, class Call> void checkFromRows(const char* name, Tzo16s addend, Call call)
{
    for (const Placement placement : {placements[0], placements[1]}) {
        Canvas<S> src({8, 8}, 1, placement);
        src.fill(RandomValues<S>(1));
        Block<Tzo16s> block, result;
        // The sum is cast back to 16 bits and may wrap: 255 + 32767 = 33022 becomes -32514. The
        // function under test must wrap alike.
        src.each([&](int x, int y, int) { block[8 * y + x] = static_cast<Tzo16s>(src.get(x, y) + addend); });
        tzoiDCT8x8Fwd_16s_C1I(block.data());
        EXPECT_EQ(StatusOk, call(src.data(), src.step(), result.data())) << name;
        EXPECT_EQ(block, result) << name;
    }
    const S src[64] = {};
    Tzo16s dst[64];
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, dst)) << name;
    EXPECT_EQ(StatusNullPointer, call(src, 0, nullptr)) << name;
    EXPECT_EQ(StatusBadStep, call(src, 0, dst)) << name;
}

template <class D, class Call, class Define> void checkToRows(const char* name, Call call, Define define)
{
    Numbers numbers;
    for (const Placement placement : {placements[0], placements[1]}) {
        Block<Tzo16s> block;
        // After the shift the frequencies lie within -1024 to 1023.
        for (Tzo16s& value : block) value = static_cast<Tzo16s>(numbers()) >> 5;
        Canvas<D> dst({8, 8}, 1, placement), expected = dst;
        EXPECT_EQ(StatusOk, call(block.data(), dst.data(), dst.step())) << name;
        // This must follow the call, since the reference works in place and overwrites the input
        // that the call reads.
        tzoiDCT8x8Inv_16s_C1I(block.data());
        expected.fill([&](int x, int y, int) { return static_cast<D>(define(block[8 * y + x])); });
        EXPECT_TRUE(expected == dst) << name;
    }
    const Tzo16s src[64] = {};
    D dst[64];
    EXPECT_EQ(StatusNullPointer, call(nullptr, dst, 0)) << name;
    EXPECT_EQ(StatusNullPointer, call(src, nullptr, 0)) << name;
    EXPECT_EQ(StatusBadStep, call(src, dst, -8)) << name;
}

} // namespace

TEST(Dct8x8, EveryForm)
{
// checkBlock wants the results in the place of the input, so a form with two pointers gets a copy
// as its source. The block of the null checks is never filled: only its address counts.
#define TZO_BLOCK(name, T, form)                                                                             \
    checkBlock<T>(#name, form, [](T* block) {                                                                \
        const Block<T> src = std::to_array(reinterpret_cast<T(&)[64]>(*block));                              \
        return name(src.data(), block);                                                                      \
    });                                                                                                      \
    {                                                                                                        \
        T block[64];                                                                                         \
        EXPECT_EQ(StatusNullPointer, name(nullptr, block));                                                  \
        EXPECT_EQ(StatusNullPointer, name(block, nullptr));                                                  \
    }
#define TZO_BLOCK_I(name, T, form)                                                                           \
    checkBlock<T>(#name, form, name);                                                                        \
    EXPECT_EQ(StatusNullPointer, name(nullptr));
#define TZO_BLOCK_FROM_ROWS(name, S) checkFromRows<S>(#name, 0, name);
// An addend of -128 moves 0 to 255 onto -128 to 127, while 32767 makes the sum wrap for samples
// above 0.
#define TZO_BLOCK_FROM_ROWS_LS(name, S)                                                                      \
    for (const Tzo16s addend : {-128, 32767})                                                                \
        checkFromRows<S>(#name, addend, [=](auto... rows) { return name(rows..., addend); });
#define TZO_BLOCK_TO_ROWS(name, D)                                                                           \
    checkToRows<D>(#name, name, [](int x) {                                                                  \
        return std::clamp<int>(x, std::numeric_limits<D>::min(), std::numeric_limits<D>::max());             \
    });
// Each triple is addend, lower, upper. With 32700, an x above 67 wraps: 100 gives 32800, that is
// -32736, and ends at 9. The last triple has lower above upper, where std::clamp is undefined;
// taking the maximum first and then the minimum gives 40 for every x.
#define TZO_BLOCK_TO_ROWS_LSClip(name, D)                                                                    \
    for (const auto [addend, lower, upper] : {std::array{128, 16, 235}, std::array{0, 0, 255},               \
                                              std::array{32700, 9, 200}, std::array{0, 50, 40}})             \
        checkToRows<D>(                                                                                      \
            #name, [=](auto... rows) { return name(rows..., addend, lower, upper); },                        \
            [=](int x) { return std::min(std::max<int>(static_cast<Tzo16s>(x + addend), lower), upper); });
#include "transform/dct8x8.inc"
}

// What is easily lost to rounding.
TEST(Dct8x8, KeepsPlainBlocks)
{
    for (int value = -256; value < 256; ++value) {
        Block<Tzo16s> block, frequencies{};
        block.fill(static_cast<Tzo16s>(value));
        const auto plain = block;
        // The 64 equal samples, each with a weight of 1/8, give 8 * value at frequency 0, so -256
        // becomes -2048, and they cancel at the others. Both directions must hit this exactly,
        // without a tolerance.
        frequencies[0] = static_cast<Tzo16s>(8 * value);
        tzoiDCT8x8Fwd_16s_C1I(block.data());
        ASSERT_EQ(frequencies, block);
        tzoiDCT8x8Inv_16s_C1I(block.data());
        ASSERT_EQ(plain, block);
    }
}

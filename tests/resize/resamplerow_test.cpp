/*
 * Checks the row resampler against a cubic filter evaluated in double, against a few exact
 * results, and for its sizes and statuses. `RowPlan` owns a plan and a buffer of the reported
 * sizes and converts to the pointer that the calls take. Start and length of a call are given on a
 * scale where samples lie outRate apart and outputs inRate apart, so 300 samples have the length
 * 300 * outRate.
 */
#include "resize/resize_test.h"
#include "support/memory.h"
#include "tzoi/resample.h"

#include <numeric>

using namespace tzo::test;

namespace {

struct RowPlan {
    std::vector<Tzo8u> memory, buffer;

    // Builds the plan in one vector and copies it one byte into another, as it must work after a
    // move and without alignment. ASSERT_EQ cannot be used in a constructor.
    RowPlan(int outRate, int inRate)
    {
        Tzo32s planBytes = -1, bufferBytes = -1;
        EXPECT_EQ(StatusOk, tzoiResampleRowGetSize_32f(outRate, inRate, &planBytes, &bufferBytes));
        std::vector<Tzo8u> first(planBytes);
        EXPECT_EQ(StatusOk, tzoiResampleRowInit_32f(reinterpret_cast<TzoResampleRowPlan*>(first.data()), 0,
                                                    outRate, inRate));
        memory.resize(first.size() + 1);
        std::copy(first.begin(), first.end(), memory.begin() + 1);
        buffer.resize(bufferBytes);
    }
    operator const TzoResampleRowPlan*() const
    {
        // Valid only while this object lives and `memory` keeps its size.
        return reinterpret_cast<const TzoResampleRowPlan*>(memory.data() + 1);
    }
};

using Row = std::vector<Tzo32f>;
Row resample(const Row& src, int outRate, int inRate, int outputs)
{
    RowPlan plan(outRate, inRate);
    // The extra element shows a write behind the last output.
    Row dst(outputs + 1, -77);
    EXPECT_EQ(StatusOk, withBuffer(plan.buffer.size(), [&](Tzo8u* buffer) {
                  return tzoiResampleRow_32f_C1(src.data(), 0, dst.data(), 0, 0, int(src.size()) * outRate, 1,
                                                plan, buffer);
              }));
    EXPECT_EQ(-77, dst.back());
    dst.pop_back();
    return dst;
}

} // namespace

TEST(ResampleRow, Examples)
{
    // Halfway between 1 and 2 the weights -1/16, 9/16, 9/16 and -1/16 meet 1, 1, 2 and 3, the end
    // being repeated: 23/16 = 1.4375.
    EXPECT_EQ((Row{1, 1.4375F, 2, 2.5F, 3, 3.5625F, 4, 4.0625F}), resample({1, 2, 3, 4}, 2, 1, 8));
    Row ramp(40);
    std::iota(ramp.begin(), ramp.end(), 1.0F);
    EXPECT_EQ(ramp, resample(ramp, 3, 3, 40));
    const Row halved = resample(ramp, 1, 2, 20);
    // At half the rate the kernel is twice as wide, with 1, 9/16 and -1/16 at distances 0, 1 and
    // 3: (1 + 9/16 * (1 + 2) - 1/16 * (1 + 4)) / 2 = 1.1875.
    EXPECT_EQ((Row{1.1875F, 2.96875F, 5}), Row(halved.begin(), halved.begin() + 3));
    EXPECT_EQ(39.0625F, halved.back());
    ramp[7] = std::numeric_limits<float>::infinity(); // stays where it is
    EXPECT_EQ(ramp, resample(ramp, 1, 1, 40));
}

// Whole rows, with repeated ends and with a border in memory, and in pieces.
TEST(ResampleRow, AnyRate)
{
    constexpr int rates[][2] = {{1, 1},     {2, 1},     {1, 2}, {3, 2}, {4, 6},
                                {160, 147}, {147, 160}, {7, 1}, {1, 7}, {2, 9}};
    int turn = 0;
    for (const auto& [outRate, inRate] : rates) {
        SCOPED_TRACE(std::to_string(outRate) + " : " + std::to_string(inRate));
        const Placement place = placements[turn++ % std::size(placements)];
        constexpr int samples = 300, rows = 3;
        const int length = samples * outRate, outputs = (length + inRate - 1) / inRate;
        RowPlan plan(outRate, inRate);
        Tzo32s before = -1, after = -1;
        ASSERT_EQ(StatusOk, tzoiResampleRowGetBorderWidth_32f(plan, &before, &after));
        EXPECT_EQ(before, after);

        const auto src = Canvas<Tzo32f>({samples, rows}, 1, place).fill(RandomValues<Tzo32f>(turn));
        Canvas<Tzo32f> dst({outputs, rows}, 1, place), inner(dst), pieces(dst);
        ASSERT_EQ(StatusOk, tzoiResampleRow_32f_C1(src.data(), src.step(), dst.data(), dst.step(), 0, length,
                                                   rows, plan, plan.buffer.data()));
        // Lowering the rate stretches the kernel by the same factor, 1.5 for 4 : 6; raising it
        // leaves the kernel as it is.
        const double wide = std::max(1.0, double(inRate) / outRate);
        const auto kernel = cubic(0, 0.5);
        double worst = 0;
        dst.each([&](int x, int y, int) {
            const double position = double(x) * inRate / outRate;
            double sum = 0, total = 0;
            // The conversion to int rounds negative numbers up, so the loop starts one earlier.
            // Positions too far out have the weight 0.
            for (int k = int(position - 2 * wide) - 1; k <= position + 2 * wide; ++k) {
                const double weight = kernel(std::abs(k - position) / wide);
                sum += weight * src.get(std::clamp(k, 0, samples - 1), y);
                total += weight;
            }
            worst = std::max(worst, std::abs(dst.get(x, y) - sum / total));
        });
        EXPECT_LE(worst, 0.003);
        EXPECT_TRUE(dst.intact());

        // Holds the repeated ends as real samples, so reading the border from memory must give
        // exactly `dst`.
        const auto padded =
            Canvas<Tzo32f>({samples + before + after, rows}, 1, place).fill([&](int x, int y, int) {
                return src.get(std::clamp(x - before, 0, samples - 1), y);
            });
        const auto run = [&](Canvas<Tzo32f>& to, int start, int length) {
            // The first sample and the first output at the start or behind it.
            const int sample = (start + outRate - 1) / outRate, output = (start + inRate - 1) / inRate;
            ASSERT_EQ(StatusOk, tzoiResampleRowReplicateBorder_32f_C1R(
                                    padded.data() + before + sample, padded.step(), to.data() + output,
                                    to.step(), start, length, rows, plan, plan.buffer.data()));
        };
        run(inner, 0, length);
        EXPECT_TRUE(dst == inner) << "with a border in memory";
        // Makes at most seven pieces, whose starts need not fall on a sample or an output.
        const int piece = length / 7 + 1;
        for (int start = 0; start < length; start += piece)
            run(pieces, start, std::min(piece, length - start));
        EXPECT_TRUE(dst == pieces) << "in pieces";
    }
}

TEST(ResampleRow, SizesAndStatuses)
{
    Tzo32s planBytes = -1, bufferBytes = -1;
    EXPECT_EQ(StatusOk, tzoiResampleRowGetSize_32f(1, 1, &planBytes, &bufferBytes));
    EXPECT_EQ(4 * (4 + 3 + 1) + 100, planBytes);
    EXPECT_EQ(17916, bufferBytes);
    EXPECT_EQ(StatusOk,
              tzoiResampleRowGetSize_32f(2, 1, &planBytes, &bufferBytes)); // 4 x 5 rows of four, 13 samples
    EXPECT_EQ(32 + 16 + 16 * 10 + 4 * 4096 + 64 + 128 + 4 * 7, bufferBytes);
    EXPECT_EQ(StatusNullPointer, tzoiResampleRowGetSize_32f(0, 1, nullptr, &bufferBytes));
    EXPECT_EQ(StatusBadSize, tzoiResampleRowGetSize_32f(0, 1, &planBytes, &bufferBytes));
    // Neighbouring numbers have no common divisor, so these rates cannot be reduced to smaller
    // ones.
    EXPECT_EQ(StatusBadSize, tzoiResampleRowGetSize_32f(2000000000, 1999999999, &planBytes, &bufferBytes));

    RowPlan plan(4, 1);
    Tzo32f samples[8] = {1, 1, 1, 1, 1, 1, 1, 1}, result[8] = {};
    // Points one byte before the plan, where the bytes are shifted and make no valid plan. The
    // refused inits below must not write here, since the real plan overlaps this memory and is
    // used afterwards.
    auto* const spec = reinterpret_cast<TzoResampleRowPlan*>(plan.memory.data());
    EXPECT_EQ(StatusBadSize, tzoiResampleRowInit_32f(spec, 1, 0, 1));
    EXPECT_EQ(StatusBadSize, tzoiResampleRowInit_32f(spec, 0, 2000000000, 1999999999));
    EXPECT_EQ(StatusBadArgument, tzoiResampleRowInit_32f(spec, 1, 1, 1));
    const auto run = [&](int start, int length, int rows, const TzoResampleRowPlan* spec, Tzo8u* buffer) {
        return tzoiResampleRow_32f_C1(samples, 32, result, 32, start, length, rows, spec, buffer);
    };
    // The first three calls are wrong in several ways, which fixes the order of the checks:
    // pointers, length, start, and the plan last.
    EXPECT_EQ(StatusNullPointer, run(-1, 0, 1, plan, nullptr));
    EXPECT_EQ(StatusBadSize, run(-1, 0, 1, plan, plan.buffer.data()));
    EXPECT_EQ(StatusOutOfRange, run(-1, 1, 1, spec, plan.buffer.data()));
    EXPECT_EQ(StatusBadSpecId, run(0, 1, 1, spec, plan.buffer.data()));
    // At 4 : 1 samples lie at multiples of 4 and outputs at whole numbers. From 1, a length of 2
    // holds two outputs and no sample; a length of 4 reaches the sample at 4 and yields four
    // outputs.
    EXPECT_EQ(StatusBadSize, run(1, 2, 1, plan, plan.buffer.data())); // outputs, but no sample to repeat
    EXPECT_EQ(0, result[0]);
    EXPECT_EQ(StatusOk, run(1, 4, 1, plan, plan.buffer.data()));
    EXPECT_EQ(1, result[3]);
}

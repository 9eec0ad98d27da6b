/*
 * Checks the processor queries on the real machine and against a simulated one. Fake answers CPUID
 * from a map, so a test edits single register words and then compares a query, or the whole
 * TzoCpuInfo seen as 23 words, with what those words must give. A leaf missing from the map
 * throws, which turns a read past the reported maximum into a failure. The last test does without
 * Fake: it sets the MXCSR and x87 registers and reads them back.
 */
#include "spare/cpu.h"

#include "frame/simd/mxcsr.h"
#include "spare/fpstate.h"

#include <array>
#include <bit>
#include <cfenv>
#include <gtest/gtest.h>
#include <map>

namespace tzo::spare {
namespace {

struct Fake : Processor {
    static constexpr std::string_view vendor = "abcdefghijkl";
    // The vendor text lies in ebx, edx and ecx, in that order: 0x64636261 is "abcd" with the
    // lowest byte first, edx holds "efgh" and ecx "ijkl".
    std::map<Tzo32u, Registers> leaves{
        {0, {2, 0x64636261, 0x6C6B6A69, 0x68676665}}, {1, {}}, {2, {}}, {0x80000000, {0x80000000, 0, 0, 0}}};
    Tzo32u savedState = 7;

    Registers cpuid(Tzo32u leaf) const override { return leaves.at(leaf); } // throws for leaves it lacks
    Tzo32u xcr0() const override
    {
        EXPECT_TRUE(leaves.at(1).ecx >> 27 & 1) << "XGETBV without OSXSAVE";
        return savedState;
    }
};

using Fields = std::array<Tzo32u, 23>;
Fields fieldsOf(const Processor& cpu)
{
    TzoCpuInfo info{};
    // The marker must survive: the expected fields below hold 99 at index 8.
    info.reserved = 99;
    ownCpuGetInfo(&info, cpu);
    return std::bit_cast<Fields>(info);
}

TEST(Cpu, AgreesWithTheCompilerOnThisProcessor)
{
    EXPECT_TRUE(ownCpuHasCpuid() && ownCpuHas64Bit() && ownCpuHasTsc());
    EXPECT_EQ(bool(__builtin_cpu_supports("sse4.2")), ownCpuHasSse42());
    EXPECT_EQ(bool(__builtin_cpu_supports("avx")), ownCpuHasAvx());
    EXPECT_GE(ownCpuMaxLeaf(), 13); // the leaf that describes the AVX state
    const auto before = ownCpuReadTsc();
    EXPECT_FALSE(ownCpuIsVendor(Fake::vendor));
    EXPECT_NE(before, ownCpuReadTsc());
}

TEST(Cpu, EachFeatureHasItsBit)
{
    using R = Processor::Registers;
    const struct {
        bool (*query)(const Processor&);
        Tzo32u R::* word;
        int bit, field; // of TzoCpuInfo, from 0
    } features[] = {{ownCpuHasMmx, &R::edx, 23, 7},    {ownCpuHasSse, &R::edx, 25, 9},
                    {ownCpuHasSse2, &R::edx, 26, 10},  {ownCpuHasSse3, &R::ecx, 0, 12},
                    {ownCpuHasSsse3, &R::ecx, 9, 14},  {ownCpuHasSse41, &R::ecx, 19, 16},
                    {ownCpuHasSse42, &R::ecx, 20, 17}, {ownCpuHasMovbe, &R::ecx, 22, 20}};
    for (const auto& present : features) {
        Fake cpu;
        cpu.leaves[1].*present.word = 1U << present.bit;
        // With a single bit set in leaf 1, the other seven queries and fields must stay 0, which
        // exposes a query that reads a neighbouring bit or the wrong register.
        for (const auto& asked : features) {
            EXPECT_EQ(&asked == &present, asked.query(cpu)) << present.bit;
            EXPECT_EQ(&asked == &present, fieldsOf(cpu)[asked.field]) << present.bit;
        }
    }
}

TEST(Cpu, ReadsOnlyLeavesThatExist)
{
    Fake cpu;
    cpu.leaves[1] = {0x0AB52673, 1 << 16, 0, 1 << 28}; // multithreading with one logical processor is none
    cpu.leaves[2] = {11, 12, 13, 14};
    // The signature 0x0AB52673 splits into stepping 3, model 7, family 6, type 2, extended model 5
    // and extended family 0xAB. The highest leaf is 2, so field 15 is 1 without a look at leaf 4.
    EXPECT_EQ((Fields{6, 3, 7, 2, 1 << 28, 11, 14, 0, 99, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0xAB, 5, 0, 0, 0}),
              fieldsOf(cpu));

    cpu.leaves[0].eax = 4;
    cpu.leaves[1].ebx = 2 << 16;
    cpu.leaves[1].ecx = 1 << 27;
    // The top six bits hold a count less one: 63 gives 64 in field 15.
    cpu.leaves[4].eax = 63U << 26;
    cpu.leaves[0x80000000].eax = 0x80000001;
    cpu.leaves[0x80000001].edx = 1 << 29;
    EXPECT_EQ((Fields{6, 3, 7, 2, 1 << 28, 11, 14, 0, 99, 0, 0, 1, 0, 1, 0, 64, 0, 0, 0xAB, 5, 0, 0, 1}),
              fieldsOf(cpu));
}

TEST(Cpu, AvxNeedsTheOperatingSystem)
{
    for (const Tzo32u bits : {0, 1, 2, 3}) // OSXSAVE and AVX
        for (const Tzo32u savedState : {3, 5, 7}) {
            Fake cpu;
            cpu.leaves[1].ecx = bits << 27;
            cpu.savedState = savedState;
            // Saved states 3 and 5 each lack one of the two bits AVX needs, 2 and 4. Field 21
            // reports bit 28 alone, whatever the system saves.
            EXPECT_EQ(bits == 3 && savedState == 7, ownCpuHasAvx(cpu));
            EXPECT_EQ(bits / 2, fieldsOf(cpu)[21]);
        }
}

TEST(Cpu, TheLargestKnownCacheCounts)
{
    const struct {
        Processor::Registers descriptors;
        int bytes;
    } cases[] = {{{0x00004301, 0, 0, 0}, 512 << 10},
                 {{0x00004301, 0x4C000000, 0, 0x000000E2}, 12 << 20},
                 {{0x00000001, 0x800000EC, 0x00480000, 0}, 3 << 20}, // bit 31 voids a word
                 {{0x00004302, 0, 0, 0}, -1},                        // two rounds
                 {{0x76036301, 0x00F0B5FF, 0, 0x00C30000}, -1}};
    for (const auto& [descriptors, bytes] : cases) {
        Fake cpu;
        cpu.leaves[2] = descriptors;
        EXPECT_EQ(bytes, ownCacheSizeFromCpuid(Fake::vendor, cpu));
        // This vendor has the ecx and edx parts swapped, so joining the registers in plain order
        // would match it.
        EXPECT_EQ(-1, ownCacheSizeFromCpuid("abcdijklefgh", cpu));
    }
}

TEST(FloatingPointState, IsReadAndSet)
{
    writeMxcsr(0xFFE1);
    EXPECT_EQ(0xFFE1U, ownResetMxcsr());
    EXPECT_EQ(0x1F80U, ownResetMxcsr());

    constexpr Tzo32u rounding = 0x0C00;
    const Tzo32u control = ownGetFpuControl();
    // Each call returns the control word from before it, so each line checks the effect of the
    // previous one. Bits outside the mask stay. The sequence assumes that both rounding bits are
    // clear at the start.
    EXPECT_EQ(control, ownSetFpuControlMasked(0xFFFF, rounding));
    EXPECT_EQ(control | rounding, ownSetFpuControlMasked(0, 0));
    EXPECT_EQ(control | rounding, ownSetFpuControlMasked(0, rounding));
    EXPECT_EQ(control, ownGetFpuControl());

    // Long double arithmetic runs on the x87 unit, and volatile keeps the division from being
    // folded at compile time.
    volatile long double x = 0;
    x = 1 / x;
    EXPECT_TRUE(ownGetFpuStatus() & FE_DIVBYZERO);
    EXPECT_TRUE(ownGetFpuStatusClear() & FE_DIVBYZERO);
    EXPECT_FALSE(ownGetFpuStatus() & FE_ALL_EXCEPT);
}

} // namespace
} // namespace tzo::spare

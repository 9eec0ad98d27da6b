/*
 * Describes the processor from the registers that CPUID returns, which it gets through a Processor
 * object. The feature tests cut single bits out of a leaf with field(), and ownCpuGetInfo gathers
 * their answers and the version numbers in one struct. The cache size takes another path: the
 * descriptor bytes of leaf 2 are looked up in a table, whose order decides which match wins.
 */
#include "spare/cpu.h"

#include <algorithm>
#include <array>
#include <bit>
#include <x86intrin.h>

namespace tzo::spare {
namespace {

// Takes count bits from bit first upwards: field(0x306A9, 4, 4) is 0xA. The count must stay below
// 32, or the shift is undefined.
constexpr Tzo32u field(Tzo32u word, int first, int count = 1) { return word >> first & ((1U << count) - 1); }

bool hasOsxsave(const Processor& cpu) { return field(cpu.cpuid(1).ecx, 27); }
bool hasAvxBit(const Processor& cpu) { return field(cpu.cpuid(1).ecx, 28); }

// Largest first.
constexpr struct {
    int kibibytes;
    std::string_view descriptors;
} ownCacheDescriptorTable[] = {
    {24 << 10, "\xEC"},
    {18 << 10, "\xEB"},
    {16 << 10, "\x4D"},
    {12 << 10, "\xEA\x4C"},
    {8 << 10, "\xE4\xDE\x4B\x47"},
    {6 << 10, "\x4E\x4A"},
    {4 << 10, "\xE3\xDD\xD8\x49\x29\x46"},
    {3 << 10, "\x48"},
    {2 << 10, "\xE2\xDC\xD7\xD2\x25\x7D\x85\x45"},
    {1 << 10, "\xD6\xD1\x23\x87\x7C\x78\x84\x44"},
    {512, "\xD0\x22\x7B\x80\x86\x3E\x7F\x83\x43"},
};

} // namespace

int ownCpuMaxLeaf(const Processor& cpu) { return static_cast<int>(cpu.cpuid(0).eax); }

bool ownCpuIsVendor(std::string_view vendor, const Processor& cpu)
{
    const auto leaf = cpu.cpuid(0);
    // CPUID spreads the name over ebx, edx and ecx, in this order. The comparison includes the
    // length, so only a vendor of 12 characters can match.
    const auto name = std::bit_cast<std::array<char, 12>>(std::array{leaf.ebx, leaf.edx, leaf.ecx});
    return std::ranges::equal(name, vendor);
}

int ownCpuCoresPerPackage(const Processor& cpu)
{
    // The field holds the count less one, so 3 means 4 cores. Processors without leaf 4 count as
    // one core.
    return ownCpuMaxLeaf(cpu) >= 4 ? static_cast<int>(field(cpu.cpuid(4).eax, 26, 6)) + 1 : 1;
}

bool ownCpuHasTsc(const Processor& cpu) { return field(cpu.cpuid(1).edx, 4); }
bool ownCpuHasMmx(const Processor& cpu) { return field(cpu.cpuid(1).edx, 23); }
bool ownCpuHasSse(const Processor& cpu) { return field(cpu.cpuid(1).edx, 25); }
bool ownCpuHasSse2(const Processor& cpu) { return field(cpu.cpuid(1).edx, 26); }
bool ownCpuHasSse3(const Processor& cpu) { return field(cpu.cpuid(1).ecx, 0); }
bool ownCpuHasSsse3(const Processor& cpu) { return field(cpu.cpuid(1).ecx, 9); }
bool ownCpuHasSse41(const Processor& cpu) { return field(cpu.cpuid(1).ecx, 19); }
bool ownCpuHasSse42(const Processor& cpu) { return field(cpu.cpuid(1).ecx, 20); }
bool ownCpuHasMovbe(const Processor& cpu) { return field(cpu.cpuid(1).ecx, 22); }

bool ownCpuHas64Bit(const Processor& cpu)
{
    constexpr Tzo32u extended = 0x80000000;
    // The highest extended leaf is checked first, because the one after it need not exist.
    return cpu.cpuid(extended).eax > extended && field(cpu.cpuid(extended + 1).edx, 29);
}

bool ownCpuHasHtt(const Processor& cpu)
{
    const auto leaf = cpu.cpuid(1);
    return field(leaf.edx, 28) && field(leaf.ebx, 16, 8) > 1;
}

bool ownCpuHasAvx(const Processor& cpu)
{
    constexpr Tzo32u sseAndAvxState = 0b110;
    // The order matters: XCR0 may be read only once OSXSAVE is known to be set. Both state bits
    // are required, since AVX registers extend the SSE ones.
    return hasOsxsave(cpu) && hasAvxBit(cpu) && (cpu.xcr0() & sseAndAvxState) == sseAndAvxState;
}

std::uint64_t ownCpuReadTsc() { return __rdtsc(); }

void ownCpuGetInfo(TzoCpuInfo* info, const Processor& cpu)
{
    const auto version = cpu.cpuid(1), caches = cpu.cpuid(2);
    info->family = field(version.eax, 8, 4);
    info->stepping = field(version.eax, 0, 4);
    info->model = field(version.eax, 4, 4);
    info->processorType = field(version.eax, 12, 2);
    info->featureWord = version.edx;
    info->descriptorA = caches.eax;
    info->descriptorD = caches.edx;
    info->mmx = ownCpuHasMmx(cpu);
    info->sse = ownCpuHasSse(cpu);
    info->sse2 = ownCpuHasSse2(cpu);
    info->multithreading = ownCpuHasHtt(cpu);
    info->sse3 = ownCpuHasSse3(cpu);
    info->has64Bit = ownCpuHas64Bit(cpu);
    info->ssse3 = ownCpuHasSsse3(cpu);
    info->coresPerPackage = ownCpuCoresPerPackage(cpu);
    info->sse41 = ownCpuHasSse41(cpu);
    info->sse42 = ownCpuHasSse42(cpu);
    info->extendedFamily = field(version.eax, 20, 8);
    info->extendedModel = field(version.eax, 16, 4);
    info->movbe = ownCpuHasMovbe(cpu);
    // This is the bare processor bit; unlike ownCpuHasAvx, it does not tell whether the system
    // saves the AVX state.
    info->avx = hasAvxBit(cpu);
    info->osxsave = hasOsxsave(cpu);
}

int ownCacheSizeFromCpuid(std::string_view vendor, const Processor& cpu)
{
    if (!ownCpuIsVendor(vendor, cpu)) return -1;
    const auto leaf = cpu.cpuid(2);
    if (field(leaf.eax, 0, 8) != 1) return -1; // the number of rounds, which is no known descriptor

    std::array words{leaf.eax, leaf.ebx, leaf.ecx, leaf.edx};
    for (Tzo32u& word : words)
        if (field(word, 31)) word = 0; // holds no descriptors
    const auto bytes = std::bit_cast<std::array<char, 16>>(words);
    // The table runs from large to small, so the first hit is the largest cache described. The
    // shift turns KiB into bytes: 8 << 10 KiB gives 8388608.
    for (const auto& cache : ownCacheDescriptorTable)
        if (std::ranges::find_first_of(bytes, cache.descriptors) != bytes.end()) return cache.kibibytes << 10;
    return -1;
}

} // namespace tzo::spare

// What the processor offers, by CPUID: instruction sets, cores, and the size of its largest cache. Every
// query asks the processor it runs on, unless it is given another.
#pragma once

#include "tzoi/types.h"

#include <cpuid.h>
#include <cstdint>
#include <string_view>

namespace tzo::spare {

class Processor {
public:
    struct Registers {
        Tzo32u eax, ebx, ecx, edx;
    };
    virtual ~Processor() = default;
    virtual Registers cpuid(Tzo32u leaf) const // subleaf 0
    {
        Registers r;
        __cpuid_count(leaf, 0, r.eax, r.ebx, r.ecx, r.edx);
        return r;
    }
    virtual Tzo32u xcr0() const // an illegal instruction without OSXSAVE
    {
        Tzo32u low, high;
        asm volatile("xgetbv" : "=a"(low), "=d"(high) : "c"(0));
        return low;
    }
};

// Features are 0 or 1.
struct TzoCpuInfo {
    Tzo32u family, stepping, model, processorType;
    Tzo32u featureWord;              // EDX of leaf 1
    Tzo32u descriptorA, descriptorD; // EAX and EDX of leaf 2
    Tzo32u mmx;
    Tzo32u reserved; // not written
    Tzo32u sse, sse2, multithreading, sse3, has64Bit, ssse3, coresPerPackage, sse41, sse42;
    Tzo32u extendedFamily, extendedModel, movbe;
    Tzo32u avx; // the processor's bit alone: see ownCpuHasAvx
    Tzo32u osxsave;
};
void ownCpuGetInfo(TzoCpuInfo* info, const Processor& = {});

constexpr bool ownCpuHasCpuid() { return true; } // in 64-bit mode
int ownCpuMaxLeaf(const Processor& = {});
// `vendor` is the twelve characters of leaf 0.
bool ownCpuIsVendor(std::string_view vendor, const Processor& = {});
int ownCpuCoresPerPackage(const Processor& = {});

bool ownCpuHasTsc(const Processor& = {});
bool ownCpuHasMmx(const Processor& = {});
bool ownCpuHasSse(const Processor& = {});
bool ownCpuHasSse2(const Processor& = {});
bool ownCpuHasSse3(const Processor& = {});
bool ownCpuHasSsse3(const Processor& = {});
bool ownCpuHasSse41(const Processor& = {});
bool ownCpuHasSse42(const Processor& = {});
bool ownCpuHasMovbe(const Processor& = {});
bool ownCpuHas64Bit(const Processor& = {});
// With more than one logical processor.
bool ownCpuHasHtt(const Processor& = {});
// And the operating system saves its registers.
bool ownCpuHasAvx(const Processor& = {});

std::uint64_t ownCpuReadTsc();

// Bytes of the largest cache among the descriptors of leaf 2, which have this meaning only on processors of
// `vendor`. -1 on others, and without a known descriptor.
int ownCacheSizeFromCpuid(std::string_view vendor, const Processor& = {});

} // namespace tzo::spare

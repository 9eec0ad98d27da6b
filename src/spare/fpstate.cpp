/*
 * Reads and changes the floating-point state of the calling thread; the routines that change it
 * return the earlier word.
 */
#include "spare/fpstate.h"

#include "frame/simd/mxcsr.h"

namespace tzo::spare {

Tzo32u ownResetMxcsr()
{
    const Tzo32u previous = readMxcsr();
    writeMxcsr(_MM_MASK_MASK);
    return previous;
}

Tzo32u ownGetFpuControl()
{
    Tzo16u word;
    asm volatile("fnstcw %0" : "=m"(word));
    return word;
}

Tzo32u ownSetFpuControlMasked(Tzo32u value, Tzo32u mask)
{
    const Tzo32u previous = ownGetFpuControl();
    // The whole word is loaded, so bits outside `mask` must be carried over: 0x037F with value
    // 0x0200 and mask 0x0300 becomes 0x027F.
    const auto word = static_cast<Tzo16u>((previous & ~mask) | (value & mask));
    asm volatile("fldcw %0" : : "m"(word));
    return previous;
}

Tzo32u ownGetFpuStatus()
{
    Tzo16u word;
    asm volatile("fnstsw %0" : "=m"(word));
    return word;
}

Tzo32u ownGetFpuStatusClear()
{
    const Tzo32u word = ownGetFpuStatus();
    asm volatile("fnclex");
    return word;
}

} // namespace tzo::spare

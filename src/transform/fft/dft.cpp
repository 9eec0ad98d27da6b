// tzoiDFT: Fourier transforms of images of any size.
#include "tzoi/fourier.h"

#include "transform/fft/exports.h"

#include <bit>

namespace tzo::transform {
namespace {

// The longest supported lengths, a contract. Powers of two have their own status, and real rows of them may
// be twice as long.
TzoResultCode checkLength(int length, int largestPower)
{
    // A length of 1 counts as a power of two. Callers have run checkSize first.
    if (std::has_single_bit(unsigned(length))) return length > largestPower ? StatusOrderTooLarge : StatusOk;
    // For other lengths the limit depends on whether Fft handles them directly: 134217727 if so,
    // 67108863 if not.
    const int longest = Fft<Tzo32f>::isDirect(length) ? (1 << 27) - 1 : (1 << 26) - 1;
    return length > longest ? StatusBadSize : StatusOk;
}
// The doubled limit holds for the width alone: a width of 2^29 passes for a real plan and gives
// StatusOrderTooLarge for a complex one.
TzoResultCode checkWidth(PlanKind kind, TzoExtent size)
{
    return checkLength(size.width, kind == PlanKind::complexDFT ? 1 << 28 : 1 << 29);
}
TzoResultCode checkHeight(TzoExtent size) { return checkLength(size.height, 1 << 28); }

// Where Init insists on its buffer: a contract, whether or not the tables need one.
bool needsInitBuffer(int length) { return length > (std::has_single_bit(unsigned(length)) ? 1024 : 16); }

TzoResultCode getSize(PlanKind kind, TzoExtent size, TzoScalingFlag flag, int* planSize, int* initBufferSize,
                      int* bufferSize)
{
    // Pointers, size and flag come before the lengths, so the limits are tested only on a size
    // that has passed.
    if (auto status =
            firstError(checkPointers(planSize, initBufferSize, bufferSize), checkSize(size), checkFlag(flag)))
        return status;
    if (auto status = firstError(checkWidth(kind, size), checkHeight(size))) return status;
    // One side that needs the buffer is enough: 17 x 8 asks for it, since 17 is above 16 and no
    // power of two, while 1024 x 1024 does not.
    return reportSizes<FourierTransform>(size, needsInitBuffer(size.width) || needsInitBuffer(size.height),
                                         planSize, initBufferSize, bufferSize, StatusBadSize);
}

// Builds a plan in memory that the caller provides. The init buffer may be null as long as neither
// side needs it.
TzoResultCode init(PlanKind kind, TzoExtent size, TzoScalingFlag flag, Tzo8u* planMemory, Tzo8u* initBuffer)
{
    const auto missing = [&](int length) {
        return needsInitBuffer(length) ? checkPointers(initBuffer) : StatusOk;
    };
    if (auto status = firstError(checkPointers(planMemory), checkSize(size), checkFlag(flag))) return status;
    // The order decides which status is reported. The width is dealt with completely, buffer
    // included, before the height: a width of 17 without a buffer is reported ahead of a height of
    // 2^29.
    if (auto status =
            firstError(checkWidth(kind, size), missing(size.width), checkHeight(size), missing(size.height)))
        return status;
    return initPlan<FourierTransform>(planMemory, {kind, flag, size}, initBuffer, tooLargeDFT);
}

// Takes no init buffer from the caller, so the rule about missing buffers does not apply here. The
// limits on size are the same as in init.
TzoResultCode initAlloc(PlanKind kind, TzoDFTPlan2D** plan, TzoExtent size, TzoScalingFlag flag)
{
    if (auto status = firstError(checkPointers(plan), checkSize(size), checkFlag(flag))) return status;
    if (auto status = firstError(checkWidth(kind, size), checkHeight(size))) return status;
    return allocatePlan<FourierTransform>(plan, {kind, flag, size});
}

} // namespace
} // namespace tzo::transform

using namespace tzo;
using namespace tzo::transform;

// `kind` is pasted in front of DFT, so complex selects PlanKind::complexDFT. The accuracy hint has
// no name because it is accepted and ignored.
#define TZO_DFT_GETSIZE(name, kind)                                                                          \
    TzoResultCode TZO_CALL name(TzoExtent roiSize, TzoScalingFlag flag, TzoAccuracyHint, int* planSize,      \
                                int* initBufferSize, int* bufferSize)                                        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return getSize(PlanKind::kind##DFT, roiSize, flag, planSize, initBufferSize, bufferSize);            \
    }
// Building a plan runs under PlanGuard instead of the ExceptionGuard of the size query. It is set
// up before the checks and lasts until the return.
#define TZO_DFT_INIT(name, kind)                                                                             \
    TzoResultCode TZO_CALL name(TzoExtent roiSize, TzoScalingFlag flag, TzoAccuracyHint, Tzo8u* planMemory,  \
                                Tzo8u* initBuffer)                                                           \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return init(PlanKind::kind##DFT, roiSize, flag, planMemory, initBuffer);                             \
    }
// Unlike in the Init functions, the plan comes first and is a pointer to a pointer, through which
// the new plan is handed back.
#define TZO_DFT_INITALLOC(name, kind)                                                                        \
    TzoResultCode TZO_CALL name(TzoDFTPlan2D** plan, TzoExtent roiSize, TzoScalingFlag flag,                 \
                                TzoAccuracyHint)                                                             \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return initAlloc(PlanKind::kind##DFT, plan, roiSize, flag);                                          \
    }
#include "transform/fft/dft.inc"

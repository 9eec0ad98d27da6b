// tzoiFFT: Fourier transforms of images whose width and height are powers of two.
#include "tzoi/fourier.h"

#include "transform/fft/fourier.h"

namespace tzo {
namespace {

// Orders above 30 are refused first of all. Real rows may be twice as long as complex ones.
constexpr int representable = 30, largest = 28;
TzoResultCode above(int limit, int order)
{
    return order < 0 || order > limit ? StatusOrderTooLarge : StatusOk;
}
constexpr int largestRow(PlanKind kind) { return kind == PlanKind::complexFFT ? largest : largest + 1; }

TzoExtent sizeOf(int orderX, int orderY) { return {1 << orderX, 1 << orderY}; }
bool needsBuffer(int order) { return order > 10; }

TzoResultCode getSize(PlanKind kind, int orderX, int orderY, TzoScalingFlag flag, int* planSize,
                      int* initBufferSize, int* bufferSize)
{
    if (auto status =
            firstError(checkPointers(planSize, initBufferSize, bufferSize), above(representable, orderX),
                       checkFlag(flag), above(largestRow(kind), orderX), above(largest, orderY)))
        return status;
    return reportSizes<FourierTransform>(sizeOf(orderX, orderY), needsBuffer(std::max(orderX, orderY)),
                                         planSize, initBufferSize, bufferSize, StatusOrderTooLarge);
}

TzoResultCode init(PlanKind kind, int orderX, int orderY, TzoScalingFlag flag, Tzo8u* planMemory,
                   Tzo8u* initBuffer)
{
    const auto missing = [&](int order) { return needsBuffer(order) ? checkPointers(initBuffer) : StatusOk; };
    if (auto status =
            firstError(above(representable, orderX), above(representable, orderY), checkPointers(planMemory),
                       checkFlag(flag), above(largestRow(kind), orderX), missing(orderX),
                       above(largestRow(kind), orderY), missing(orderY), above(largest, orderY)))
        return status;
    return initPlan<FourierTransform>(planMemory, {kind, flag, sizeOf(orderX, orderY)}, initBuffer,
                                      tooLargeFFT);
}

TzoResultCode initAlloc(PlanKind kind, TzoFFTPlan2D** plan, int orderX, int orderY, TzoScalingFlag flag)
{
    if (auto status =
            firstError(checkPointers(plan), above(representable, orderX), above(representable, orderY),
                       checkFlag(flag), above(largestRow(kind), orderX), above(largest, orderY)))
        return status;
    return allocatePlan<FourierTransform>(plan, {kind, flag, sizeOf(orderX, orderY)});
}

} // namespace
} // namespace tzo

#define TZO_FFT_GETSIZE(name, kind)                                                                          \
    TzoResultCode TZO_CALL name(int orderX, int orderY, TzoScalingFlag flag, TzoAccuracyHint, int* planSize, \
                                int* initBufferSize, int* bufferSize)                                        \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::getSize(tzo::PlanKind::kind##FFT, orderX, orderY, flag, planSize, initBufferSize,        \
                            bufferSize);                                                                     \
    }
#define TZO_FFT_INIT(name, kind)                                                                             \
    TzoResultCode TZO_CALL name(int orderX, int orderY, TzoScalingFlag flag, TzoAccuracyHint,                \
                                Tzo8u* planMemory, Tzo8u* initBuffer)                                        \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::init(tzo::PlanKind::kind##FFT, orderX, orderY, flag, planMemory, initBuffer);            \
    }
#define TZO_FFT_INITALLOC(name, kind)                                                                        \
    TzoResultCode TZO_CALL name(TzoFFTPlan2D** plan, int orderX, int orderY, TzoScalingFlag flag,            \
                                TzoAccuracyHint)                                                             \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::initAlloc(tzo::PlanKind::kind##FFT, plan, orderX, orderY, flag);                         \
    }
#include "transform/fft/fft.inc"

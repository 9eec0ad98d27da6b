// tzoiFFT: Fourier transforms of images whose width and height are powers of two.
#include "tzoi/fourier.h"

#include "transform/fft/exports.h"

namespace tzo::transform {
namespace {

// The limits, and the order of the checks below, are a contract: an order above 30 is refused before the flag
// is looked at, and real rows may be twice as long as complex ones.
constexpr int representable = 30, largest = 28;
// A negative order gets the same status as one above the limit.
TzoResultCode checkOrder(int limit, int order)
{
    return order < 0 || order > limit ? StatusOrderTooLarge : StatusOk;
}
// Orders up to 29 pass for real rows and up to 28 for complex ones; columns stop at 28 for both
// kinds.
constexpr int largestRow(PlanKind kind) { return kind == PlanKind::complexFFT ? largest : largest + 1; }

// The shifts are defined only for orders from 0 to 30, so callers check both orders first. Orders
// 10 and 3 give 1024 x 8.
TzoExtent sizeOf(int orderX, int orderY) { return {1 << orderX, 1 << orderY}; }
// Order 10, or 1024 values, still does without the buffer; order 11 needs it.
bool needsInitBuffer(int order) { return order > 10; }

TzoResultCode getSize(PlanKind kind, int orderX, int orderY, TzoScalingFlag flag, int* planSize,
                      int* initBufferSize, int* bufferSize)
{
    // The order of the arguments decides which status wins. With a bad flag, orderX = 31 reports
    // the order but orderX = 29 the flag. Only orderX is looked at before the flag here, whereas
    // init() and initAlloc() look at both orders.
    if (auto status =
            firstError(checkPointers(planSize, initBufferSize, bufferSize), checkOrder(representable, orderX),
                       checkFlag(flag), checkOrder(largestRow(kind), orderX), checkOrder(largest, orderY)))
        return status;
    // The longer side decides, which agrees with init(): it asks for the buffer as soon as either
    // order exceeds 10.
    return reportSizes<FourierTransform>(sizeOf(orderX, orderY), needsInitBuffer(std::max(orderX, orderY)),
                                         planSize, initBufferSize, bufferSize, StatusOrderTooLarge);
}

TzoResultCode init(PlanKind kind, int orderX, int orderY, TzoScalingFlag flag, Tzo8u* planMemory,
                   Tzo8u* initBuffer)
{
    // A null initBuffer is an error only for an order that needs the buffer, so small plans may
    // pass null.
    const auto missing = [&](int order) {
        return needsInitBuffer(order) ? checkPointers(initBuffer) : StatusOk;
    };
    // Each order has its own buffer check, placed between the limits. For a real plan with orderX
    // = 5, orderY = 29 and no buffer, missing(orderY) decides before the last limit is reached; a
    // complex plan is refused for its order first.
    if (auto status = firstError(
            checkOrder(representable, orderX), checkOrder(representable, orderY), checkPointers(planMemory),
            checkFlag(flag), checkOrder(largestRow(kind), orderX), missing(orderX),
            checkOrder(largestRow(kind), orderY), missing(orderY), checkOrder(largest, orderY)))
        return status;
    return initPlan<FourierTransform>(planMemory, {kind, flag, sizeOf(orderX, orderY)}, initBuffer,
                                      tooLargeFFT);
}

TzoResultCode initAlloc(PlanKind kind, TzoFFTPlan2D** plan, int orderX, int orderY, TzoScalingFlag flag)
{
    // The caller hands over no init buffer here, so there is none to check.
    if (auto status = firstError(checkPointers(plan), checkOrder(representable, orderX),
                                 checkOrder(representable, orderY), checkFlag(flag),
                                 checkOrder(largestRow(kind), orderX), checkOrder(largest, orderY)))
        return status;
    return allocatePlan<FourierTransform>(plan, {kind, flag, sizeOf(orderX, orderY)});
}

} // namespace
} // namespace tzo::transform

using namespace tzo;
using namespace tzo::transform;

// The kind is pasted into the enumerator: `complex` becomes PlanKind::complexFFT. The accuracy
// hint has no name because it has no effect. The using directives above let an expansion at global
// scope find getSize() and the others.
#define TZO_FFT_GETSIZE(name, kind)                                                                          \
    TzoResultCode TZO_CALL name(int orderX, int orderY, TzoScalingFlag flag, TzoAccuracyHint, int* planSize, \
                                int* initBufferSize, int* bufferSize)                                        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return getSize(PlanKind::kind##FFT, orderX, orderY, flag, planSize, initBufferSize, bufferSize);     \
    }
// The guard has a name so that it lives until init() has returned; an unnamed temporary would be
// gone before the call.
#define TZO_FFT_INIT(name, kind)                                                                             \
    TzoResultCode TZO_CALL name(int orderX, int orderY, TzoScalingFlag flag, TzoAccuracyHint,                \
                                Tzo8u* planMemory, Tzo8u* initBuffer)                                        \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return init(PlanKind::kind##FFT, orderX, orderY, flag, planMemory, initBuffer);                      \
    }
#define TZO_FFT_INITALLOC(name, kind)                                                                        \
    TzoResultCode TZO_CALL name(TzoFFTPlan2D** plan, int orderX, int orderY, TzoScalingFlag flag,            \
                                TzoAccuracyHint)                                                             \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return initAlloc(PlanKind::kind##FFT, plan, orderX, orderY, flag);                                   \
    }
#include "transform/fft/fft.inc"

// Plans of the FFT, DFT and DCT: a record, and behind it the tables that its size and kind ask for. A plan
// holds no pointers to its tables, so it may be copied.
#pragma once

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/memory/arena.h"
#include "frame/memory/bytes.h"
#include "frame/memory/scratch.h"

#include <algorithm>
#include <cstdint>
#include <utility>

namespace tzo::transform {

enum class PlanKind : Tzo32s {
    none = 0, // also a plan that is half built or released
    complexFFT = 25,
    realFFT,
    complexDFT,
    realDFT,
    integerFFT,
    integerDFT,
    forwardDCT,
    inverseDCT
};

struct Plan {
    PlanKind kind;
    TzoScalingFlag flag;
    TzoExtent size;
    std::uintptr_t allocatedAt = 0; // by the library, which then owns what lies there, but no copy of it
};

// Callers give memory of any alignment, with 64 bytes to spare.
template <class T> T* alignedUp(const void* memory)
{
    return reinterpret_cast<T*>(roundUp(reinterpret_cast<std::uintptr_t>(memory), Arena::alignment));
}

// The transform of a plan. Transform(size, arena) lays out the tables, and finds them again.
template <class Transform> Transform transformOf(const Plan& plan)
{
    Arena arena(const_cast<Plan*>(&plan));
    arena.take<Plan>(1);
    return Transform(plan.size, arena);
}
template <class Transform> std::ptrdiff_t planBytes(TzoExtent size)
{
    Arena counted;
    counted.take<Plan>(1);
    Transform(size, counted);
    return counted.bytes();
}

// The kind is written last: what is half built never passes for a plan.
template <class Transform> void build(Plan* plan, Plan wanted, void* fillWork)
{
    const PlanKind kind = std::exchange(wanted.kind, PlanKind::none);
    *plan = wanted;
    transformOf<Transform>(*plan).fill(fillWork);
    plan->kind = kind;
}

template <class Transform, class Handle> TzoResultCode allocatePlan(Handle** result, Plan wanted)
{
    const Transform transform = [&] {
        Arena counted;
        return Transform(wanted.size, counted);
    }();
    const Scratch<std::byte> fillWork(transform.fillBytes());
    if (!fillWork && transform.fillBytes() > 0) return StatusNoMemory;
    auto* const plan = static_cast<Plan*>(tzoMalloc(planBytes<Transform>(wanted.size)));
    if (!plan) return StatusNoMemory;
    wanted.allocatedAt = reinterpret_cast<std::uintptr_t>(plan);
    build<Transform>(plan, wanted, fillWork.data());
    *result = reinterpret_cast<Handle*>(plan);
    return StatusOk;
}

inline TzoResultCode checkPlan(const Plan* plan, PlanKind kind)
{
    return !plan ? StatusNullPointer : plan->kind != kind ? StatusBadSpecId : StatusOk;
}

inline TzoResultCode releasePlan(void* memory, PlanKind kind)
{
    Plan* const plan = alignedUp<Plan>(memory);
    if (auto status = checkPlan(plan, kind)) return status;
    plan->kind = PlanKind::none;
    if (plan->allocatedAt == reinterpret_cast<std::uintptr_t>(plan)) tzoFree(plan);
    return StatusOk;
}

// A size as it is reported: with the bytes that aligning the memory may skip.
inline Bytes withAlignmentSlack(Bytes bytes) { return bytes > 0 ? bytes + Arena::alignment : 0; }

template <class Transform> struct ReportedSizes {
    Bytes plan, initBuffer, buffer;

    // Where Init refuses a missing buffer, a size above 0 is reported.
    explicit ReportedSizes(TzoExtent size, bool needsInitBuffer = false)
    {
        Arena counted;
        const Transform transform(size, counted);
        plan = withAlignmentSlack(planBytes<Transform>(size));
        initBuffer = withAlignmentSlack(std::max<std::ptrdiff_t>(transform.fillBytes(), needsInitBuffer));
        buffer = withAlignmentSlack(transform.workBytes());
    }
    bool fit() const { return checkBytes(plan, initBuffer, buffer) == StatusOk; }
};

// These two follow the checks of lengths, which differ between the families.
template <class Transform>
TzoResultCode reportSizes(TzoExtent size, bool needsInitBuffer, int* planSize, int* initBufferSize,
                          int* bufferSize, TzoResultCode tooLarge)
{
    const ReportedSizes<Transform> sizes(size, needsInitBuffer);
    if (!sizes.fit()) return tooLarge;
    report(sizes.plan, planSize);
    return report(sizes.initBuffer, initBufferSize, sizes.buffer, bufferSize);
}
template <class Transform>
TzoResultCode initPlan(void* memory, Plan wanted, void* initBuffer, TzoResultCode tooLarge)
{
    if (!ReportedSizes<Transform>(wanted.size).fit()) return tooLarge;
    build<Transform>(alignedUp<Plan>(memory), wanted, alignedUp<std::byte>(initBuffer));
    return StatusOk;
}

// ---- Use of plans

// Integer transforms work on a float image of up to four channels, which lies before the memory of the
// transform.
inline Bytes floatImageBytes(TzoExtent size)
{
    return roundUp(Bytes(size.width) * size.height * 4 * sizeof(Tzo32f), Arena::alignment);
}
template <class Transform> Bytes workBytes(const Plan& plan, const Transform& transform)
{
    const bool isInteger = plan.kind == PlanKind::integerFFT || plan.kind == PlanKind::integerDFT;
    return transform.workBytes() + (isInteger ? floatImageBytes(plan.size) : 0);
}

template <class Transform>
TzoResultCode reportWorkSize(const void* memory, PlanKind kind, int* size, TzoResultCode tooLarge)
{
    const Plan* const plan = alignedUp<const Plan>(memory);
    if (auto status = firstError(checkPointers(size), checkPlan(plan, kind))) return status;
    return report(withAlignmentSlack(workBytes(*plan, transformOf<Transform>(*plan))), size) ? tooLarge
                                                                                             : StatusOk;
}

template <class D, class S>
TzoResultCode checkTransform(const Plan* plan, PlanKind kind, Image<S> src, Image<D> dst)
{
    return firstError(checkPlan(plan, kind), checkPointers(src.pixels, dst.pixels),
                      checkStep(src.step, dst.step));
}

// Checks the arguments of a transform, finds its memory and calls run(plan, transform, work).
template <class Transform, class D, class S, class Run>
TzoResultCode withPlan(const void* memory, PlanKind kind, Image<S> src, Image<D> dst, void* buffer, Run run)
{
    const Plan* const plan = alignedUp<const Plan>(memory);
    if (auto status = checkTransform(plan, kind, src, dst)) return status;
    const auto transform = transformOf<Transform>(*plan);
    const Scratch<std::byte> own(buffer ? 0 : workBytes(*plan, transform).value());
    if (!buffer && !own) return StatusNoMemory;
    run(*plan, transform, buffer ? alignedUp<std::byte>(buffer) : own.data());
    return StatusOk;
}

} // namespace tzo::transform

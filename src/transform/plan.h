// Plans of two-dimensional transforms: a record, and behind it the tables that its size and kind ask for.
// Nothing in a plan points at it, so it may be copied.
#pragma once

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/scratch.h"
#include "transform/fft1d.h"

#include <algorithm>
#include <cstdint>
#include <utility>

namespace tzo {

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
    return reinterpret_cast<T*>((reinterpret_cast<std::uintptr_t>(memory) + 63) / 64 * 64);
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

// Sizes as callers see them: with 64 bytes to align their memory, and only if all of them fit.
struct ReportedSize {
    int* to;
    std::ptrdiff_t bytes;
};
template <class... S> TzoResultCode report(TzoResultCode tooLarge, S... sizes)
{
    if (((sizes.bytes > INT32_MAX - 64) || ...)) return tooLarge;
    ((*sizes.to = static_cast<int>(sizes.bytes > 0 ? sizes.bytes + 64 : 0)), ...);
    return StatusOk;
}

// After the checks of lengths, which differ between the families. Where Init refuses a missing buffer, a size
// above 0 is reported.
template <class Transform>
TzoResultCode reportSizes(TzoExtent size, bool needsInitBuffer, int* planSize, int* initBufferSize,
                          int* bufferSize, TzoResultCode tooLarge)
{
    Arena counted;
    const Transform transform(size, counted);
    return report(
        tooLarge, ReportedSize{planSize, planBytes<Transform>(size)},
        ReportedSize{initBufferSize, std::max<std::ptrdiff_t>(transform.fillBytes(), needsInitBuffer)},
        ReportedSize{bufferSize, transform.workBytes()});
}

// ---- Use of plans

// Integer transforms work on a float image of up to four channels, which lies before the memory of the
// transform.
inline std::ptrdiff_t floatImageBytes(TzoExtent size)
{
    return (std::ptrdiff_t{size.width} * size.height * 4 * std::ptrdiff_t{sizeof(Tzo32f)} + 63) / 64 * 64;
}
template <class Transform> std::ptrdiff_t workBytes(const Plan& plan, const Transform& transform)
{
    const bool isInteger = plan.kind == PlanKind::integerFFT || plan.kind == PlanKind::integerDFT;
    return transform.workBytes() + (isInteger ? floatImageBytes(plan.size) : 0);
}

template <class Transform>
TzoResultCode reportWorkSize(const void* memory, PlanKind kind, int* size, TzoResultCode tooLarge)
{
    const Plan* const plan = alignedUp<const Plan>(memory);
    if (auto status = firstOf(null(size), checkPlan(plan, kind))) return status;
    return report(tooLarge, ReportedSize{size, workBytes(*plan, transformOf<Transform>(*plan))});
}

template <class D, class S>
TzoResultCode checkTransform(const Plan* plan, PlanKind kind, Image<S> src, Image<D> dst)
{
    return firstOf(checkPlan(plan, kind), null(src.pixels, dst.pixels), badStep(src.step, dst.step));
}

// Checks the arguments of a transform, finds its memory and calls run(plan, transform, work).
template <class Transform, class D, class S, class Run>
TzoResultCode withPlan(const void* memory, PlanKind kind, Image<S> src, Image<D> dst, void* buffer, Run run)
{
    const Plan* const plan = alignedUp<const Plan>(memory);
    if (auto status = checkTransform(plan, kind, src, dst)) return status;
    const auto transform = transformOf<Transform>(*plan);
    const Scratch<std::byte> own(buffer ? 0 : workBytes(*plan, transform));
    if (!buffer && !own) return StatusNoMemory;
    run(*plan, transform, buffer ? alignedUp<std::byte>(buffer) : own.data());
    return StatusOk;
}

} // namespace tzo

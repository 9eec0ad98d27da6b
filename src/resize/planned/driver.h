// What the operations of tzoi/resize.h that take a plan share: the checks of Init functions, and the driver
// of a call. It checks the arguments (their order is a contract), clips the tile to the plan's destination,
// and goes back from the source pixel that the caller points at to the source's origin.
//
//     return resizeTile<C3>(Method::nearest, call, [](const Tile<Tzo8u>& tile) { ... });
#pragma once

#include "resize/tile.h"

namespace tzo::resize {

// StatusBadSize where the size query finds a plan too large, so that there cannot be memory for it.
template <class T = Tzo32f>
TzoResultCode checkPlanSize(TzoExtent src, TzoExtent dst, TzoInterpMode interpolation,
                            bool antialiasing = false);

// The checks that all Init functions begin with.
inline TzoResultCode checkSizes(TzoExtent src, TzoExtent dst, int smallestSource)
{
    if (src.width == 0 || src.height == 0 || dst.width == 0 || dst.height == 0) return WarningNothingToDo;
    const bool fits =
        std::min(src.width, src.height) >= smallestSource && std::min(dst.width, dst.height) >= 1;
    return fits ? StatusOk : StatusBadSize;
}

template <class L, class T, class Resize>
TzoResultCode resizeTile(Method method, const Call<T>& call, Resize resize)
{
    if (auto status = checkPointers(call.src, call.dst, call.spec, call.buffer)) return status;
    if (call.size.width == 0 || call.size.height == 0) return WarningNothingToDo;
    const Plan plan(call.spec);
    if (plan.id != planId<T>) return StatusBadSpecId;
    if (auto status = checkSize(call.size)) return status;
    if (call.srcStep % int{sizeof(T)} || call.dstStep % int{sizeof(T)}) return StatusBadStep;
    if (auto status = plan.checkOffset(call.offset)) return status;
    if (plan.method != method) return StatusNotSupported;
    if (call.border & ~0xF7) return StatusBadBorder;
    const TzoBorderMode type = call.border & 7;
    if (type != TzoBorderReplicate && type != TzoBorderInMemory) return StatusNotSupported;

    const auto readable = [&](const Axis& axis, TzoBorderMode before, TzoBorderMode after) {
        const bool all = type == TzoBorderInMemory;
        return Readable{all || call.border & before ? INT_MIN : 0,
                        all || call.border & after ? INT_MAX : axis.src - 1};
    };
    const std::ptrdiff_t x = plan.sourceOf(plan.x, call.offset.x), y = plan.sourceOf(plan.y, call.offset.y);
    const Image<const T> src{call.src - x * L::channels, call.srcStep};
    resize(Tile<T>{plan,
                   {reinterpret_cast<const T*>(src.bytes(-y)), src.step},
                   {call.dst, call.dstStep},
                   call.offset,
                   {std::min(call.size.width, plan.x.dst - call.offset.x),
                    std::min(call.size.height, plan.y.dst - call.offset.y)},
                   readable(plan.x, TzoBorderLeftInMemory, TzoBorderRightInMemory),
                   readable(plan.y, TzoBorderTopInMemory, TzoBorderBottomInMemory),
                   reinterpret_cast<std::byte*>(call.buffer)});
    return call.size.width > plan.x.dst || call.size.height > plan.y.dst ? WarningSizeExceedsSpec : StatusOk;
}

} // namespace tzo::resize

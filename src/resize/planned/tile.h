// The frame of all resize operations: one order of checks, the tile cut to the plan's destination, and the
// source's own first pixel in place of the one that the caller points at.
//
//     return resizeTile<C3>(Method::nearest, call, [](const Tile<Tzo8u>& tile) { ... });
#pragma once

#include "resize/planned/plan.h"

#include "frame/checks.h"

#include <algorithm>
#include <climits>

namespace tzo::resize {

// The arguments of an operation.
template <class T> struct Call {
    const T* src;
    Tzo32s srcStep;
    T* dst;
    Tzo32s dstStep;
    TzoCoord offset;
    TzoExtent size;
    TzoBorderMode border;
    const TzoResizePlan* spec;
    Tzo8u* buffer;
};

// Source positions that may be read. What a filter wants beyond them is the nearest one.
struct Readable {
    Tzo32s first = INT_MIN, last = INT_MAX;
    Tzo32s operator()(std::ptrdiff_t position) const
    {
        return static_cast<Tzo32s>(std::clamp<std::ptrdiff_t>(position, first, last));
    }
};

// Of the whole destination.
struct TapsOfAxes {
    Taps x, y;

    TapsOfAxes(const Taps& x, const Taps& y) : x(x), y(y) {}
    TapsOfAxes(const Plan& plan) : x(plan.taps(plan.x)), y(plan.taps(plan.y)) {}
};

template <class T> struct Tile {
    TapsOfAxes taps;
    Image<const T> src; // pixel (0, 0) of the source
    Image<T> dst;       // the tile's first pixel
    TzoCoord at;        // that pixel in the whole destination
    TzoExtent size;     // within the whole destination
    Readable columns, rows;
    std::byte* buffer; // of the size that callers are told, at any alignment

    // The same for a part of it.
    Tile part(Tzo32s x, Tzo32s y, Tzo32s width, Tzo32s height, int channels) const
    {
        Tile tile = *this;
        tile.dst = dst.from(y, std::ptrdiff_t{x} * channels);
        tile.at = {at.x + x, at.y + y};
        tile.size = {width, height};
        return tile;
    }
};

// Destination pixels of a tile whose filter would leave the readable source.
struct Bands {
    Tzo32s left, top, right, bottom;

    template <class T> explicit Bands(const Tile<T>& tile)
    {
        const auto count = [&](const Taps& taps, Readable source, Tzo32s at, Tzo32s size, Tzo32s& leading,
                               Tzo32s& trailing) {
            leading = trailing = 0;
            while (leading < size && taps.first(at + leading) < source.first) ++leading;
            while (trailing < size && taps.indices[at + size - 1 - trailing] + taps.half > source.last)
                ++trailing;
        };
        count(tile.taps.x, tile.columns, tile.at.x, tile.size.width, left, right);
        count(tile.taps.y, tile.rows, tile.at.y, tile.size.height, top, bottom);
    }
};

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

// Definitions of operations, without and with a border; their source says what run<layout>(call) does.
#define TZO_RESIZE_RUN(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* pSrc, Tzo32s srcStep, T* pDst, Tzo32s dstStep, TzoCoord dstOffset,  \
                                TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer)               \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return run<layout, T>(                                                                               \
            {pSrc, srcStep, pDst, dstStep, dstOffset, dstSize, TzoBorderInMemory, pSpec, pBuffer});          \
    }
#define TZO_RESIZE_RUN_BORDER(name, T, layout)                                                               \
    TzoResultCode TZO_CALL name(const T* pSrc, Tzo32s srcStep, T* pDst, Tzo32s dstStep, TzoCoord dstOffset,  \
                                TzoExtent dstSize, TzoBorderMode border, const T*,                           \
                                const TzoResizePlan* pSpec, Tzo8u* pBuffer)                                  \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return run<layout, T>({pSrc, srcStep, pDst, dstStep, dstOffset, dstSize, border, pSpec, pBuffer});   \
    }

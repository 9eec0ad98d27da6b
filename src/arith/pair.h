// Operations on two images: checks, scale factor and layouts are the same for all; an operation brings its
// formula.
//
//     struct Add {
//         static auto exact(auto a, auto b);     // lanes wide enough for every result; any type
//         static auto saturated(auto a, auto b); // the same, saturated: the short way for scale factor 0
//     };
#pragma once

#include "arith/scaled.h"
#include "frame/checks.h"
#include "frame/pointwise.h"

namespace tzo {

// Three- and four-channel forms look at the width first, those of 16u at the height too; complex forms also
// check the steps.
template <class T, class L, class... S>
TzoResultCode checkImages(TzoExtent size, TzoResultCode pointers, S... steps)
{
    constexpr bool sizeFirst = L::stride > 1 && !L::keepsAlpha;
    constexpr bool heightToo = std::is_same_v<T, Tzo16u>;
    if (sizeFirst && (size.width < 1 || (heightToo && size.height < 1))) return StatusBadSize;
    return firstOf(pointers, badSize(size), isComplex<T> ? badStep(steps...) : StatusOk);
}

// dst = operation(a, b)
template <class Operation, class T, class L>
TzoResultCode combine(Image<const T> a, Image<const T> b, Image<T> dst, TzoExtent size, int scaleFactor = 0)
{
    const auto status =
        checkImages<T, L>(size, null(a.pixels, b.pixels, dst.pixels), a.step, b.step, dst.step);
    if (status) return status;

    using Channels = PartLayout<T, L>;
    const auto run = [&](auto formula) {
        pointwise<Channels>(parts(dst), size, formula, parts(a), parts(b));
    };
    if constexpr (std::is_floating_point_v<Part<T>>)
        run([](auto x, auto y) { return Operation::exact(x, y); });
    else if (scaleFactor == 0)
        run([](auto x, auto y) { return Operation::saturated(x, y); });
    else
        withScale<Part<T>>(scaleFactor, [&](auto scaled) {
            run([=](auto x, auto y) { return scaled(Operation::exact(unpack(x), unpack(y))); });
        });
    return StatusOk;
}

} // namespace tzo

// The exported functions of a list of such operations; `Operation` names the formula.
#define TZO_PAIR_R(name, T, layout)                                                                          \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize)                                              \
    {                                                                                                        \
        return tzo::combine<Operation, T, tzo::layout>({src1, src1Step}, {src2, src2Step}, {dst, dstStep},   \
                                                       roiSize);                                             \
    }
#define TZO_PAIR_IR(name, T, layout)                                                                         \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep, TzoExtent roiSize)     \
    {                                                                                                        \
        return tzo::combine<Operation, T, tzo::layout>({src, srcStep}, {srcDst, srcDstStep},                 \
                                                       {srcDst, srcDstStep}, roiSize);                       \
    }
#define TZO_PAIR_RSfs(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize, int scaleFactor)                             \
    {                                                                                                        \
        return tzo::combine<Operation, T, tzo::layout>({src1, src1Step}, {src2, src2Step}, {dst, dstStep},   \
                                                       roiSize, scaleFactor);                                \
    }
#define TZO_PAIR_IRSfs(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep, TzoExtent roiSize,     \
                                int scaleFactor)                                                             \
    {                                                                                                        \
        return tzo::combine<Operation, T, tzo::layout>({src, srcStep}, {srcDst, srcDstStep},                 \
                                                       {srcDst, srcDstStep}, roiSize, scaleFactor);          \
    }

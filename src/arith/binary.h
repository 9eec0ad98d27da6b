// Operations on two images, or on an image and constants. Scale factor and layouts are the same for all; an
// operation brings its formulas, in lanes, and its own checks where they differ.
//
//     struct Operation : UsualChecks {
//         static auto exact(auto a, auto b);     // the result in unpacked lanes that hold it; where the function
//                                                // has no scale factor, in the type of the image
//         static auto saturated(auto a, auto b); // optional: a quicker way for scale factor 0
//         static auto complex(auto a, auto b);   // optional: exact, where both parts of a value matter to each
//     };
//
// In place of formulas an operation may bring `compute<T, L>(dst, size, a, b, scaleFactor...)`, which returns a
// status.
//
// Complex values are lanes that hold their parts side by side. Constants come first, so that `b - a` serves Sub
// and SubC.
#pragma once

#include "arith/checks.h"
#include "frame/math/scalefactor.h"
#include "frame/perchannel.h"
#include "frame/pointwise.h"

namespace tzo {

// What a complex value moves as, in one piece.
template <class T>
using Whole =
    std::conditional_t<!isComplex<T>, T,
                       std::conditional_t<sizeof(T) == 4, Tzo32s,
                                          std::conditional_t<std::is_same_v<T, Tzo32fc>, Tzo64f, Tzo64s>>>;

template <class T> Image<Whole<T>> whole(Image<T> image)
{
    return {reinterpret_cast<Whole<T>*>(image.pixels), image.step};
}
template <class T> Image<const Whole<T>> whole(Image<const T> image)
{
    return {reinterpret_cast<const Whole<T>*>(image.pixels), image.step};
}

struct Unscaled {
    auto operator()(auto x) const { return x; }
};

// One operation at one kind of scale factor. A type that does not name the layout: layouts share its kernels.
template <class Operation, class T, class Scaled> struct Formula {
    Scaled scaled;
    auto operator()(auto x, auto y) const
    {
        return reinterpret<Whole<T>>(onParts(reinterpret<Part<T>>(x), reinterpret<Part<T>>(y)));
    }
    auto onParts(auto x, auto y) const
    {
        if constexpr (!std::is_same_v<Scaled, Saturated<Part<T>>>)
            return scaled(exact(x, y));
        else if constexpr (requires { Operation::saturated(x, y); })
            return Operation::saturated(x, y);
        else
            return scaled(exact(x, y));
    }
    static auto exact(auto x, auto y)
    {
        if constexpr (!isComplex<T>)
            return Operation::exact(x, y);
        else if constexpr (requires { Operation::complex(x, y); })
            return Operation::complex(x, y);
        else
            return Operation::exact(x, y);
    }
};

// dst = operation(a, b), where a and b are images or constants
template <class Operation, class T, class L, class A, class B>
void compute(Image<T> dst, TzoExtent size, const A& a, const B& b)
{
    pointwise<L>(whole(dst), size, Formula<Operation, T, Unscaled>{}, a, b);
}
template <class Operation, class T, class L, class A, class B>
void compute(Image<T> dst, TzoExtent size, const A& a, const B& b, int scaleFactor)
{
    // 32sc with constants for several channels.
    constexpr bool halvesAway =
        std::is_same_v<T, Tzo32sc> && L::channels > 1 && !std::is_same_v<A, Image<const Whole<T>>>;
    using Parts = Lanes<Part<T>, 32>;
    using Exact = typename decltype(Formula<Operation, T, Unscaled>::exact(Parts{}, Parts{}))::Value;
    withScale<Part<T>, Exact, halvesAway>(scaleFactor, [&](auto scaled) {
        pointwise<L>(whole(dst), size, Formula<Operation, T, decltype(scaled)>{scaled}, a, b);
    });
}

template <class Operation, class T, class L, class A, class B, class... Factor>
TzoResultCode run(Image<T> dst, TzoExtent size, const A& a, const B& b, Factor... scaleFactor)
{
    if constexpr (requires { Operation::template compute<T, L>(dst, size, a, b, scaleFactor...); })
        return Operation::template compute<T, L>(dst, size, a, b, scaleFactor...);
    else {
        compute<Operation, T, L>(dst, size, a, b, scaleFactor...);
        return StatusOk;
    }
}

template <class Operation, class T, class L, class... Factor>
TzoResultCode combine(Image<const T> a, Image<const T> b, Image<T> dst, TzoExtent size, Factor... scaleFactor)
{
    const auto status = Operation::template check<T, L>(checkPointers(a.pixels, b.pixels, dst.pixels), size,
                                                        a.step, b.step, dst.step);
    if (status) return status;
    return run<Operation, T, L>(dst, size, whole(a), whole(b), scaleFactor...);
}

template <class Operation, class T, class L, class... Factor>
TzoResultCode combine(const T* value, Image<const T> src, Image<T> dst, TzoExtent size, Factor... scaleFactor)
{
    const auto status = Operation::template check<T, C1>(checkPointers(value, src.pixels, dst.pixels), size,
                                                         src.step, dst.step);
    if (status) return status;
    const Constants constants(reinterpret_cast<const Whole<T>*>(value), L{});
    return run<Operation, T, L>(dst, size, constants, whole(src), scaleFactor...);
}

} // namespace tzo

// The exported functions of a list of such operations; `Operation` names the formula.
#define TZO_BINARY_R(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize)                                              \
    {                                                                                                        \
        const tzo::GuardOf<Operation, T> masked;                                                             \
        return tzo::combine<Operation, T, tzo::layout>({src1, src1Step}, {src2, src2Step}, {dst, dstStep},   \
                                                       roiSize);                                             \
    }
#define TZO_BINARY_IR(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep, TzoExtent roiSize)     \
    {                                                                                                        \
        const tzo::GuardOf<Operation, T> masked;                                                             \
        return tzo::combine<Operation, T, tzo::layout>({src, srcStep}, {srcDst, srcDstStep},                 \
                                                       {srcDst, srcDstStep}, roiSize);                       \
    }
#define TZO_BINARY_RSfs(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize, int scaleFactor)                             \
    {                                                                                                        \
        const tzo::GuardOf<Operation, T> masked;                                                             \
        return tzo::combine<Operation, T, tzo::layout>({src1, src1Step}, {src2, src2Step}, {dst, dstStep},   \
                                                       roiSize, scaleFactor);                                \
    }
#define TZO_BINARY_IRSfs(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep, TzoExtent roiSize,     \
                                int scaleFactor)                                                             \
    {                                                                                                        \
        const tzo::GuardOf<Operation, T> masked;                                                             \
        return tzo::combine<Operation, T, tzo::layout>({src, srcStep}, {srcDst, srcDstStep},                 \
                                                       {srcDst, srcDstStep}, roiSize, scaleFactor);          \
    }
#define TZO_CONST_R(name, T, layout)                                                                         \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, tzo::Value<T, tzo::layout> value, T* dst,         \
                                int dstStep, TzoExtent roiSize)                                              \
    {                                                                                                        \
        const tzo::GuardOf<Operation, T> masked;                                                             \
        return tzo::combine<Operation, T, tzo::layout>(tzo::addressOf<T>(value), {src, srcStep},             \
                                                       {dst, dstStep}, roiSize);                             \
    }
#define TZO_CONST_IR(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(tzo::Value<T, tzo::layout> value, T* srcDst, int srcDstStep,                 \
                                TzoExtent roiSize)                                                           \
    {                                                                                                        \
        const tzo::GuardOf<Operation, T> masked;                                                             \
        return tzo::combine<Operation, T, tzo::layout>(tzo::addressOf<T>(value), {srcDst, srcDstStep},       \
                                                       {srcDst, srcDstStep}, roiSize);                       \
    }
#define TZO_CONST_RSfs(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, tzo::Value<T, tzo::layout> value, T* dst,         \
                                int dstStep, TzoExtent roiSize, int scaleFactor)                             \
    {                                                                                                        \
        const tzo::GuardOf<Operation, T> masked;                                                             \
        return tzo::combine<Operation, T, tzo::layout>(tzo::addressOf<T>(value), {src, srcStep},             \
                                                       {dst, dstStep}, roiSize, scaleFactor);                \
    }
#define TZO_CONST_IRSfs(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(tzo::Value<T, tzo::layout> value, T* srcDst, int srcDstStep,                 \
                                TzoExtent roiSize, int scaleFactor)                                          \
    {                                                                                                        \
        const tzo::GuardOf<Operation, T> masked;                                                             \
        return tzo::combine<Operation, T, tzo::layout>(tzo::addressOf<T>(value), {srcDst, srcDstStep},       \
                                                       {srcDst, srcDstStep}, roiSize, scaleFactor);          \
    }

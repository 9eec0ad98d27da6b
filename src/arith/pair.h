// Operations on two images, or on an image and constants. Scale factor and layouts are the same for all; an
// operation brings its formula, and its own checks where they differ.
//
//     struct Sum : UsualChecks {
//         static auto exact(auto a, auto b);     // the result in lanes that hold it, unpacked; any type
//         static auto saturated(auto a, auto b); // the same in the type of a; optional: quicker where no factor is given
//     };
//
// Formulas see the parts of complex values side by side, and whole values. Constants come first: `b - a` serves
// Sub and SubC.
#pragma once

#include "arith/scaled.h"
#include "frame/checks.h"
#include "frame/pointwise.h"

namespace tzo {

// Three- and four-channel forms look at the width first, those of 16u at the height too; complex forms also
// check the steps. Forms with constants check like those of one channel.
struct UsualChecks {
    template <class T, class L, class... S>
    static TzoResultCode check(TzoResultCode pointers, TzoExtent size, S... steps)
    {
        constexpr bool sizeFirst = L::stride > 1 && !L::keepsAlpha;
        constexpr bool heightToo = std::is_same_v<T, Tzo16u>;
        if (sizeFirst && (size.width < 1 || (heightToo && size.height < 1))) return StatusBadSize;
        return firstOf(pointers, badSize(size), isComplex<T> ? badStep(steps...) : StatusOk);
    }
};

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

// dst = operation(a, b), where a and b are images or constants
template <class Operation, class T, class L, template <class> class Reduce = Reduced, class A, class B>
void compute(Image<T> dst, TzoExtent size, int scaleFactor, const A& a, const B& b)
{
    using P = Part<T>;
    const auto run = [&](auto formula) {
        const auto onParts = [=](auto x, auto y) {
            return reinterpret<Whole<T>>(formula(reinterpret<P>(x), reinterpret<P>(y)));
        };
        pointwise<L>(whole(dst), size, onParts, a, b);
    };
    if constexpr (std::is_floating_point_v<P>)
        run([](auto x, auto y) { return Operation::exact(x, y); });
    else
        withScale<P, Reduce>(scaleFactor, [&](auto scaled) {
            run([=](auto x, auto y) {
                constexpr bool plain = std::is_same_v<decltype(scaled), Saturated<P>>;
                if constexpr (plain && requires { Operation::saturated(x, y); })
                    return Operation::saturated(x, y);
                else
                    return scaled(Operation::exact(x, y));
            });
        });
}

template <class Operation, class T, class L>
TzoResultCode combine(Image<const T> a, Image<const T> b, Image<T> dst, TzoExtent size, int scaleFactor = 0)
{
    const auto status =
        Operation::template check<T, L>(null(a.pixels, b.pixels, dst.pixels), size, a.step, b.step, dst.step);
    if (status) return status;
    compute<Operation, T, L>(dst, size, scaleFactor, whole(a), whole(b));
    return StatusOk;
}

// Constants are passed by value for one channel, else one for each channel.
template <class T, class L> using Value = std::conditional_t<L::stride == 1, T, const T*>;
template <class T> const T* addressOf(const T& value) { return &value; }
template <class T> const T* addressOf(const T* const& value) { return value; }

template <class Operation, class T, class L>
TzoResultCode combine(const T* value, Image<const T> src, Image<T> dst, TzoExtent size, int scaleFactor = 0)
{
    const auto status =
        Operation::template check<T, C1>(null(value, src.pixels, dst.pixels), size, src.step, dst.step);
    if (status) return status;
    const Constants constants(reinterpret_cast<const Whole<T>*>(value), L{});
    // 32sc constants for three channels round like this, those for one channel do not.
    if constexpr (std::is_same_v<T, Tzo32sc> && L::stride > 1)
        compute<Operation, T, L, ReducedAway>(dst, size, scaleFactor, constants, whole(src));
    else
        compute<Operation, T, L>(dst, size, scaleFactor, constants, whole(src));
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
#define TZO_CONST_R(name, T, layout)                                                                         \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, tzo::Value<T, tzo::layout> value, T* dst,         \
                                int dstStep, TzoExtent roiSize)                                              \
    {                                                                                                        \
        return tzo::combine<Operation, T, tzo::layout>(tzo::addressOf<T>(value), {src, srcStep},             \
                                                       {dst, dstStep}, roiSize);                             \
    }
#define TZO_CONST_IR(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(tzo::Value<T, tzo::layout> value, T* srcDst, int srcDstStep,                 \
                                TzoExtent roiSize)                                                           \
    {                                                                                                        \
        return tzo::combine<Operation, T, tzo::layout>(tzo::addressOf<T>(value), {srcDst, srcDstStep},       \
                                                       {srcDst, srcDstStep}, roiSize);                       \
    }
#define TZO_CONST_RSfs(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, tzo::Value<T, tzo::layout> value, T* dst,         \
                                int dstStep, TzoExtent roiSize, int scaleFactor)                             \
    {                                                                                                        \
        return tzo::combine<Operation, T, tzo::layout>(tzo::addressOf<T>(value), {src, srcStep},             \
                                                       {dst, dstStep}, roiSize, scaleFactor);                \
    }
#define TZO_CONST_IRSfs(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(tzo::Value<T, tzo::layout> value, T* srcDst, int srcDstStep,                 \
                                TzoExtent roiSize, int scaleFactor)                                          \
    {                                                                                                        \
        return tzo::combine<Operation, T, tzo::layout>(tzo::addressOf<T>(value), {srcDst, srcDstStep},       \
                                                       {srcDst, srcDstStep}, roiSize, scaleFactor);          \
    }

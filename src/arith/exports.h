// The macros that turn a line of a list (.inc) into an exported function. A family's file defines
// `Operation`, as binary.h or unary.h describes it, and then includes its lists: see add.cpp.
//
// Forms: R writes to a destination, IR works in place, Sfs takes a scale factor.
#pragma once

#include "arith/binary.h"
#include "arith/unary.h"

using namespace tzo;
using namespace tzo::arith;

// ---- Two images, or an image and constants (binary.h)

#define TZO_BINARY_R(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize)                                              \
    {                                                                                                        \
        const GuardOf<Operation, T> masked;                                                                  \
        return binaryOperation<Operation, T, layout>({src1, src1Step}, {src2, src2Step}, {dst, dstStep},     \
                                                     roiSize);                                               \
    }
// srcDst is passed twice, as the second operand and as the destination, with the same step, so
// each result lands on the pixel it was computed from. src stays the first operand, which matters
// where the operation is not commutative. The guard needs its name: an unnamed temporary would be
// destroyed before the operation starts.
#define TZO_BINARY_IR(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep, TzoExtent roiSize)     \
    {                                                                                                        \
        const GuardOf<Operation, T> masked;                                                                  \
        return binaryOperation<Operation, T, layout>({src, srcStep}, {srcDst, srcDstStep},                   \
                                                     {srcDst, srcDstStep}, roiSize);                         \
    }
// Same operand order as TZO_BINARY_R. The scale factor is neither checked nor changed here; it
// goes on as an additional last argument, and its presence is what distinguishes this call of
// binaryOperation from the unscaled one.
#define TZO_BINARY_RSfs(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize, int scaleFactor)                             \
    {                                                                                                        \
        const GuardOf<Operation, T> masked;                                                                  \
        return binaryOperation<Operation, T, layout>({src1, src1Step}, {src2, src2Step}, {dst, dstStep},     \
                                                     roiSize, scaleFactor);                                  \
    }
// src is the first operand and srcDst the second, as in TZO_BINARY_IR, so the scaled and unscaled
// in-place forms agree on which side is overwritten. Swapping the two would change the results of
// operations such as a difference.
#define TZO_BINARY_IRSfs(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep, TzoExtent roiSize,     \
                                int scaleFactor)                                                             \
    {                                                                                                        \
        const GuardOf<Operation, T> masked;                                                                  \
        return binaryOperation<Operation, T, layout>({src, srcStep}, {srcDst, srcDstStep},                   \
                                                     {srcDst, srcDstStep}, roiSize, scaleFactor);            \
    }
// The exported signature has the constant after the source, but binaryOperation gets it first, in
// the place of src1, and the image second. An operation that is not commutative must allow for
// this: to subtract the constant from a pixel, it has to take its first operand from its second.
// addressOf gives a pointer to the constants; where it points into the parameter value, that lives
// until the function returns.
#define TZO_CONST_R(name, T, layout)                                                                         \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, PerChannel<T, layout> value, T* dst, int dstStep, \
                                TzoExtent roiSize)                                                           \
    {                                                                                                        \
        const GuardOf<Operation, T> masked;                                                                  \
        return binaryOperation<Operation, T, layout>(addressOf<T>(value), {src, srcStep}, {dst, dstStep},    \
                                                     roiSize);                                               \
    }
// Here the constant leads in the signature too. It is again the first operand, and srcDst is both
// the second operand and the destination, so a call gives the same results as TZO_CONST_R with
// equal source and destination.
#define TZO_CONST_IR(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(PerChannel<T, layout> value, T* srcDst, int srcDstStep, TzoExtent roiSize)   \
    {                                                                                                        \
        const GuardOf<Operation, T> masked;                                                                  \
        return binaryOperation<Operation, T, layout>(addressOf<T>(value), {srcDst, srcDstStep},              \
                                                     {srcDst, srcDstStep}, roiSize);                         \
    }
// Differs from TZO_CONST_R only in the trailing scale factor. The constants have the pixel type T
// and are passed on as they are, so any scaling is left to the operation.
#define TZO_CONST_RSfs(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, PerChannel<T, layout> value, T* dst, int dstStep, \
                                TzoExtent roiSize, int scaleFactor)                                          \
    {                                                                                                        \
        const GuardOf<Operation, T> masked;                                                                  \
        return binaryOperation<Operation, T, layout>(addressOf<T>(value), {src, srcStep}, {dst, dstStep},    \
                                                     roiSize, scaleFactor);                                  \
    }
// Constant first, image second and as destination, scale factor last. Keep this order in step with
// the other three constant forms, since they all rely on the same Operation to interpret its
// operands.
#define TZO_CONST_IRSfs(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(PerChannel<T, layout> value, T* srcDst, int srcDstStep, TzoExtent roiSize,   \
                                int scaleFactor)                                                             \
    {                                                                                                        \
        const GuardOf<Operation, T> masked;                                                                  \
        return binaryOperation<Operation, T, layout>(addressOf<T>(value), {srcDst, srcDstStep},              \
                                                     {srcDst, srcDstStep}, roiSize, scaleFactor);            \
    }

// ---- One image (unary.h). RETYPE: the destination has another type than the source.

#define TZO_RETYPE_R(name, S, D, layout)                                                                     \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        const GuardOf<Operation, S> masked;                                                                  \
        return unaryOperation<Operation, S, layout, D>({src, srcStep}, {dst, dstStep}, roiSize);             \
    }
// Mind the order of the arguments: the macro takes S, D, layout, while unaryOperation takes S,
// layout, D. The guard is chosen by the source type S, not by D, so a list entry that converts
// between types gets the guard of what it reads.
#define TZO_RETYPE_RSfs(name, S, D, layout)                                                                  \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                int scaleFactor)                                                             \
    {                                                                                                        \
        const GuardOf<Operation, S> masked;                                                                  \
        return unaryOperation<Operation, S, layout, D>({src, srcStep}, {dst, dstStep}, roiSize,              \
                                                       scaleFactor);                                         \
    }
// With T as both S and D, the source and destination types agree, but the images may still be
// different ones with different steps.
#define TZO_UNARY_R(name, T, layout) TZO_RETYPE_R(name, T, T, layout)
// Goes through the retyping form as well, so a change to the guard or the arguments there also
// reaches the functions of one type.
#define TZO_UNARY_RSfs(name, T, layout) TZO_RETYPE_RSfs(name, T, T, layout)
// Written out because the retyping macros declare two pointers and two steps, while this signature
// has one of each. Source and destination get the same pointer and step. Operations can detect
// this: logarithms in ln.cpp compares the two pixel pointers and then looks for the values to warn
// about before they are overwritten.
#define TZO_UNARY_IR(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize)                                \
    {                                                                                                        \
        const GuardOf<Operation, T> masked;                                                                  \
        return unaryOperation<Operation, T, layout, T>({srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize); \
    }
// As in TZO_UNARY_IR, one pointer and step serve both sides, and the destination type is given
// explicitly as T. The scale factor comes last, matching the compute overloads in files such as
// sqrt.cpp, where the additional int separates the scaled version from the plain one.
#define TZO_UNARY_IRSfs(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor)               \
    {                                                                                                        \
        const GuardOf<Operation, T> masked;                                                                  \
        return unaryOperation<Operation, T, layout, T>({srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize,  \
                                                       scaleFactor);                                         \
    }

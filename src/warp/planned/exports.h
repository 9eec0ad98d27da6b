// The definition of an exported warp with a plan, by a function `operation<T, L>(call)`.
#pragma once

#include "warp/planned/tile.h"

// Defines an exported function that packs its arguments into a PlannedCall, in the order of that
// struct's fields, and hands it to the operation. The guard is declared first, so it lasts through
// the whole operation.
#define TZO_DEFINE_PLANNED(name, T, layout, operation)                                                       \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoCoord dstOffset,          \
                                TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer)             \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return operation<T, layout>({src, srcStep, dst, dstStep, dstOffset, dstSize, plan, buffer});         \
    }

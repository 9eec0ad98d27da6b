// Definitions of the operations, without and with a border. The including file defines run<layout, T>(call).
#pragma once

// Generates the public entry points, which gather their arguments into a Call and forward it to
// run(), whose status they return. The guard is constructed before that and outlives the whole
// operation. Without a border argument the call is made with TzoBorderInMemory: resizeTile() then
// sets no limit to the readable pixels, so the caller must own those that the filter reaches
// around the tile.
#define TZO_RESIZE(name, T, layout)                                                                          \
    TzoResultCode TZO_CALL name(const T* pSrc, Tzo32s srcStep, T* pDst, Tzo32s dstStep, TzoCoord dstOffset,  \
                                TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer)               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return run<layout, T>(                                                                               \
            {pSrc, srcStep, pDst, dstStep, dstOffset, dstSize, TzoBorderInMemory, pSpec, pBuffer});          \
    }
// The unnamed pointer is ignored: resizeTile() accepts only replicated borders and those in
// memory, and neither needs a border value.
#define TZO_RESIZE_BORDER(name, T, layout)                                                                   \
    TzoResultCode TZO_CALL name(const T* pSrc, Tzo32s srcStep, T* pDst, Tzo32s dstStep, TzoCoord dstOffset,  \
                                TzoExtent dstSize, TzoBorderMode border, const T*,                           \
                                const TzoResizePlan* pSpec, Tzo8u* pBuffer)                                  \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return run<layout, T>({pSrc, srcStep, pDst, dstStep, dstOffset, dstSize, border, pSpec, pBuffer});   \
    }

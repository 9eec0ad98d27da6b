// Plans of histograms of oriented gradients.
#pragma once

#include "tzoi/features.h"

#include "frame/image.h"

#include <cstring>

namespace tzo {

// The weights follow: for each pixel of a block, row by row, those of its four cells.
struct HogRecord {
    static constexpr Tzo32u hogId = 0x4B61738F;

    Tzo32u id;
    TzoHogParams params;

    static HogRecord of(const TzoHogPlan* plan)
    {
        HogRecord record;
        std::memcpy(&record, plan, sizeof(record));
        return record;
    }
    static const Cell<Tzo32f>* weightsOf(const TzoHogPlan* plan)
    {
        return reinterpret_cast<const Cell<Tzo32f>*>(reinterpret_cast<const std::byte*>(plan) +
                                                     sizeof(HogRecord));
    }

    TzoResultCode badId() const { return id == hogId ? StatusOk : StatusBadSpecId; }
    TzoResultCode badRegion(TzoExtent size) const
    {
        return size.width < params.window.width || size.height < params.window.height ? StatusBadSize
                                                                                      : StatusOk;
    }

    int blocksAcross() const { return (params.window.width - params.blockSize) / params.blockStride + 1; }
    int blocksDown() const { return (params.window.height - params.blockSize) / params.blockStride + 1; }
    int blockLength() const { return 4 * params.binCount; }
    std::ptrdiff_t descriptorLength() const
    {
        return std::ptrdiff_t{blockLength()} * blocksAcross() * blocksDown();
    }
};

} // namespace tzo

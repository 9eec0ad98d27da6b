// Plans of histograms of oriented gradients.
#pragma once

#include "tzoi/features.h"

#include "frame/image.h"
#include "frame/memory/bytes.h"

#include <cstring>

namespace tzo::features {

// The start of a plan. The spatial weights follow: for each pixel of a block, row by row, those of its four
// cells.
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
    static const Unaligned<Tzo32f>* weightsOf(const TzoHogPlan* plan)
    {
        return reinterpret_cast<const Unaligned<Tzo32f>*>(reinterpret_cast<const std::byte*>(plan) +
                                                          sizeof(HogRecord));
    }

    TzoResultCode checkId() const { return id == hogId ? StatusOk : StatusBadSpecId; }
    TzoResultCode checkRegion(TzoExtent size) const
    {
        return size.width < params.window.width || size.height < params.window.height ? StatusBadSize
                                                                                      : StatusOk;
    }

    int blockColumns() const { return (params.window.width - params.blockSize) / params.blockStride + 1; }
    int blockRows() const { return (params.window.height - params.blockSize) / params.blockStride + 1; }
    int blockLength() const { return 4 * params.binCount; }
    Bytes descriptorBytes() const
    {
        return Bytes(blockLength()) * blockColumns() * blockRows() * sizeof(Tzo32f);
    }
};

// The buffer has one of these for each pixel: its votes for the two orientation bins nearest to its gradient.
struct [[gnu::packed]] HogVotes {
    static constexpr Tzo32u undescribed = 0xFFFFFF;

    Tzo32u firstBin : 4, secondBin : 4;
    Tzo32u described : 24; // which block of the destination holds the block that begins at this pixel
    Tzo32f weights[2];
};

} // namespace tzo::features

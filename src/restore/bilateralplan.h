// The plan of both bilateral filters, in the caller's memory at any alignment: a record, then the spatial
// weights.
#pragma once

#include "frame/image.h"

#include <algorithm>
#include <cfloat>
#include <cmath>
#include <cstdlib>
#include <cstring>

namespace tzo::restore {

// An offset below a pixel, or to the right of it, and its spatial weight. The opposite offset has the same.
struct Neighbour {
    int x, y;
    Tzo32f weight;
};

// Discs weigh by Euclidean distance, and list their weights by its square; rectangles by Chebyshev distance.
enum class Footprint { disc, rectangle };

struct BilateralRecord {
    Tzo32u id;
    TzoPixelType dataType;
    Tzo32s channels;
    TzoCoord halo;
    Tzo32s step = 1;          // between the pixels that count
    Tzo32s limit = INT32_MAX; // differences and distances from here on do not count
    Tzo32f falloff = 0;       // the range weight is 2^(falloff * difference^2)

    static BilateralRecord of(const void* plan)
    {
        BilateralRecord record;
        std::memcpy(&record, plan, sizeof(record));
        return record;
    }
};

inline void writeBilateralPlan(void* plan, BilateralRecord record, Footprint footprint,
                               Tzo32f intensitySigmaSq, Tzo32f spatialSigmaSq)
{
    std::memset(plan, 0, sizeof(record));
    auto* const weights =
        reinterpret_cast<Unaligned<Tzo32f>*>(static_cast<std::byte*>(plan) + sizeof(record));
    const bool isDisc = footprint == Footprint::disc;
    const std::ptrdiff_t radius = std::max(record.halo.x, record.halo.y);
    for (std::ptrdiff_t i = 0; i <= (isDisc ? radius * radius : radius); ++i) {
        const auto squaredDistance = static_cast<Tzo64f>(isDisc ? i : i * i);
        weights[i] =
            i < record.limit ? static_cast<Tzo32f>(std::exp(-0.5 * squaredDistance / spatialSigmaSq)) : 0;
    }
    // Finite however small sigma is, so that equal pixels have the weight 1.
    record.falloff = std::max(static_cast<Tzo32f>(-0.5 * M_LOG2E / intensitySigmaSq), -FLT_MAX);
    std::memcpy(plan, &record, sizeof(record));
}

// The pixels that count in one call.
struct Neighbourhood {
    const void* plan;
    Footprint footprint;
    TzoCoord halo; // multiples of the step
    int step;

    // Writes the lower half, row by row, and returns its end.
    Neighbour* list(Neighbour* to) const
    {
        const auto* const weights = reinterpret_cast<const Unaligned<Tzo32f>*>(
            static_cast<const std::byte*>(plan) + sizeof(BilateralRecord));
        for (int y = 0; y <= halo.y; y += step)
            for (std::ptrdiff_t x = y > 0 ? -halo.x : step; x <= halo.x; x += step) {
                const std::ptrdiff_t squaredDistance = x * x + y * y;
                if (footprint == Footprint::rectangle)
                    *to++ = {static_cast<int>(x), y, weights[std::max<std::ptrdiff_t>(std::abs(x), y)]};
                else if (squaredDistance <= halo.x * halo.x)
                    *to++ = {static_cast<int>(x), y, weights[squaredDistance]};
            }
        return to;
    }
};

} // namespace tzo::restore

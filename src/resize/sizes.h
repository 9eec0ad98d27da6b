// The sizes of memory that callers are told: sums of rounded lengths.
#pragma once

#include "tzoi/types.h"

namespace tzo::resize {

using Bytes = Tzo64s;
constexpr Bytes down32(Bytes value) { return value & ~Bytes{31}; }
constexpr Bytes up32(Bytes value) { return down32(value + 31); }
constexpr Bytes up16(Bytes value) { return (value + 15) & ~Bytes{15}; }

// Tells a size, with the status of the call, unless it is too large to be told.
constexpr TzoResultCode report(Bytes bytes, Tzo32s* size, TzoResultCode status = StatusOk)
{
    if (bytes > INT32_MAX) return StatusBadSize;
    *size = static_cast<Tzo32s>(bytes);
    return status;
}

} // namespace tzo::resize

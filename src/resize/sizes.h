// The sizes of memory that callers are told: sums of rounded lengths.
#pragma once

#include "tzoi/types.h"

namespace tzo::resize {

using Bytes = __int128; // of images that no memory holds, too

constexpr Bytes down(Bytes value, int multiple) { return value / multiple * multiple; }
constexpr Bytes up(Bytes value, int multiple) { return down(value + multiple - 1, multiple); }

// Tells a size, with the status of the call, unless it is too large to be told.
constexpr TzoResultCode report(Bytes bytes, Tzo32s* size, TzoResultCode status = StatusOk)
{
    if (bytes > INT32_MAX) return StatusBadSize;
    *size = static_cast<Tzo32s>(bytes);
    return status;
}

} // namespace tzo::resize

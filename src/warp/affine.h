// Warps that end in an affine transform.
#pragma once

#include "warp/call.h"
#include "warp/transform.h"

namespace tzo::warp {

// The transform takes the source to the destination; that of `Back` takes the destination to the source.
TzoResultCode warpAffine(const Call& call, const Affine& transform);
TzoResultCode warpAffineBack(const Call& call, const Affine& transform);

} // namespace tzo::warp

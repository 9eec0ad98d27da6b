// The linear resize of 8u, in whole numbers: several times as fast as resample(), and with results of its own.
#pragma once

#include "resize/tile.h"

namespace tzo::resize {

inline constexpr Tzo32s fixedOne = 1 << 14; // the weight 1

template <class L> void resampleLinear8u(const Tile<Tzo8u>& tile);

} // namespace tzo::resize

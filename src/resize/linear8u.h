// Bilinear resize of 8u in fixed point: several times as fast as resample(), and with results of its own.
#pragma once

#include "resize/packed422.h"

namespace tzo::resize {

inline constexpr Tzo32s fixedOne = 1 << 14; // the weight 1
constexpr Tzo16u toFixed(double weight) { return static_cast<Tzo16u>(weight * fixedOne + 1e-7); }

// A contract: in the edge bands, odd results with a fraction of 1/2 - 1/16384 are rounded up, unless
// `exactHalves`.
template <class L> void resampleLinear8u(const Tile<Tzo8u>& tile, bool exactHalves = false);

// The same for the luma and chroma of a packed tile whose taps never leave the source.
void resampleLinearInside(const Tile<Luma>& luma, const Tile<Chroma>& chroma);

} // namespace tzo::resize

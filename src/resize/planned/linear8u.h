// The linear resize of 8u, in whole numbers: several times as fast as resample(), and with results of its own.
#pragma once

#include "resize/yuv/packed422.h"

namespace tzo::resize {

inline constexpr Tzo32s fixedOne = 1 << 14; // the weight 1
constexpr Tzo16u toFixed(double weight) { return static_cast<Tzo16u>(weight * fixedOne + 1e-7); }

// Beside the edges, results one step below a half go up from odd numbers, unless halves are exact.
template <class L> void resampleLinear8u(const Tile<Tzo8u>& tile, bool exactHalves = false);

// The same for both parts of a packed tile whose filters never leave the source.
void resampleLinearInside(const Tile<Luma>& luma, const Tile<Chroma>& chroma);

} // namespace tzo::resize

// Conversions from and to IEEE 754 half precision (binary16), which is held as its 16 bits. They need a
// control register that neither flushes subnormal values nor reads them as zero.
#pragma once

#include "tzoi/types.h"

namespace tzo::spare {

using Tzo16f = Tzo16u;

// Exact.
void ownConvert_16f32f(const Tzo16f* src, Tzo32f* dst, int len);

// TzoRoundToZero truncates, and only an infinity gives one. Every other mode rounds to the nearest, ties to
// even, and makes 0x7FFF of a NaN. Magnitudes below 2^-14 are rounded twice: first to a multiple of 2^-37, in
// the current rounding mode.
void ownConvert_32f16f(const Tzo32f* src, Tzo16f* dst, int len, TzoRounding roundMode);

// src * 2^-scaleFactor, saturated; a NaN gives 0. TzoRoundToZero truncates, every other mode stands for the
// current rounding mode. With a scale factor above 16 every finite value gives 0.
void ownConvert_16f16s_Sfs(const Tzo16f* src, Tzo16s* dst, int len, TzoRounding roundMode, int scaleFactor);

} // namespace tzo::spare

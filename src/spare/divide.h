// Quotients of vectors, and of a constant by a vector. Each routine computes every element, and returns
// whether a divisor was zero. Quotients are correctly rounded, and become integers in the current rounding
// mode.
#pragma once

#include "tzoi/types.h"

namespace tzo::spare {

// dividend * 2^-scaleFactor / divisor, saturated. x / 0 saturates by the sign of x; 0 / 0 is 0.
bool ownDivKernel_32s_Sfs(const Tzo32s* divisor, const Tzo32s* dividend, Tzo32s* dst, int len,
                          int scaleFactor);

// A zero divisor of either sign gives the infinity with the dividend's sign, or NaN for a zero or a NaN.
bool ownDivKernel_64f(const Tzo64f* divisor, const Tzo64f* dividend, Tzo64f* dst, int len);

// value / src. A zero element gives 65535.
bool ownConstDiv_16u(const Tzo16u* src, Tzo16u value, Tzo16u* dst, int len);

// value / src, with zero divisors as in ownDivKernel_64f.
bool ownConstDiv_32f(const Tzo32f* src, Tzo32f value, Tzo32f* dst, int len);

} // namespace tzo::spare

// Sines and cosines of vectors, in radians, in three accuracies. `dst` may be `src`.
//
//     32f                                        64f
//     High     below 0.61 ulp                    High   within 1 ulp
//     Medium   below 2.5 ulp                     Std    within 4 ulp
//     Low      a relative error of about 1.5e-4  Fast   a relative error of about 2^-27
//
// Large arguments (32f: beyond 10000, 64f: beyond 2^24) are within one ulp in all three. A NaN stays one,
// made quiet; an infinity gives a NaN.
//
// No exception traps. A caller that has unmasked any gets its MXCSR back as it was; for any other all flags
// but the precision flag are cleared. The x87 flags are cleared.
//
// Returns StatusBadSize, StatusNullPointer; WarningOutsideDomain after an infinity, with all results written.
#pragma once

#include "tzoi/types.h"

namespace tzo::spare {

inline constexpr TzoResultCode WarningOutsideDomain = 19;

TzoResultCode ownSinVecHigh_32f(const Tzo32f* src, Tzo32f* dst, int len);
TzoResultCode ownSinVecMedium_32f(const Tzo32f* src, Tzo32f* dst, int len);
TzoResultCode ownSinVecLow_32f(const Tzo32f* src, Tzo32f* dst, int len);

TzoResultCode ownCosVecHigh_32f(const Tzo32f* src, Tzo32f* dst, int len);
TzoResultCode ownCosVecMedium_32f(const Tzo32f* src, Tzo32f* dst, int len);
TzoResultCode ownCosVecLow_32f(const Tzo32f* src, Tzo32f* dst, int len);

TzoResultCode ownSinVec_64f_High(const Tzo64f* src, Tzo64f* dst, int len);
TzoResultCode ownSinVec_64f_Std(const Tzo64f* src, Tzo64f* dst, int len);
TzoResultCode ownSinVec_64f_Fast(const Tzo64f* src, Tzo64f* dst, int len);

TzoResultCode ownCosVec_64f_High(const Tzo64f* src, Tzo64f* dst, int len);
TzoResultCode ownCosVec_64f_Std(const Tzo64f* src, Tzo64f* dst, int len);
TzoResultCode ownCosVec_64f_Fast(const Tzo64f* src, Tzo64f* dst, int len);

} // namespace tzo::spare

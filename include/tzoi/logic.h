/* Operations on the bits of images: logic and shifts, channel by channel.

   AC4 forms leave the destination's fourth channel as it was; C4 forms compute it like the others. */
#ifndef TZOI_LOGIC_H
#define TZOI_LOGIC_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

#include "tzoi/forms.inc"

/* dst = src1 & src2; in place srcDst = srcDst & src. */
#include "tzoi/and.inc"

/* dst = src & value; in place srcDst = srcDst & value. */
#include "tzoi/andc.inc"

/* dst = src1 | src2; in place srcDst = srcDst | src. */
#include "tzoi/or.inc"

/* dst = src | value; in place srcDst = srcDst | value. */
#include "tzoi/orc.inc"

/* dst = src1 ^ src2; in place srcDst = srcDst ^ src. */
#include "tzoi/xor.inc"

/* dst = src ^ value; in place srcDst = srcDst ^ value. */
#include "tzoi/xorc.inc"

/* dst = ~src */
#include "tzoi/not.inc"

/* Negative values from two's complement to a sign bit with the magnitude, and back: -5 and 0x80000005 become
   each other. 0x80000000 stays as it is. */
#include "tzoi/complement.inc"

/* Bits move by a count: the same for all channels of C1 forms, else one for each channel (three in AC4 forms).
   Every count is valid; bits that leave are lost, whatever the count. */
#define TZO_SHIFT_R(name, T, layout)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TZO_VALUE_##layout(Tzo32u), T* dst,       \
                                        int dstStep, TzoExtent roiSize);
#define TZO_SHIFT_IR(name, T, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(TZO_VALUE_##layout(Tzo32u), T* srcDst, int srcDstStep,               \
                                        TzoExtent roiSize);
#define TZO_LSHIFT_R TZO_SHIFT_R
#define TZO_LSHIFT_IR TZO_SHIFT_IR
#define TZO_RSHIFT_R TZO_SHIFT_R
#define TZO_RSHIFT_IR TZO_SHIFT_IR

/* dst = src << value, modulo the range of the type. */
#include "tzoi/lshiftc.inc"

/* dst = src >> value. Zeros enter 8u and 16u values, copies of the sign the others: they round down. */
#include "tzoi/rshiftc.inc"

#undef TZO_SHIFT_R
#undef TZO_SHIFT_IR
#undef TZO_LSHIFT_R
#undef TZO_LSHIFT_IR
#undef TZO_RSHIFT_R
#undef TZO_RSHIFT_IR
#include "tzoi/forms.inc"

#ifdef __cplusplus
}
#endif

#endif

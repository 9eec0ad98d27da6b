/* Bitwise logic and shifts, channel by channel. tzoiCompare and tzoiCompareC in compare.h make masks to
   combine.

   AC4 forms leave the destination's fourth channel as it was; C4 forms compute it like the others. Where a
   function takes constants or shift counts, C1 forms take the value itself, the others an array with one
   for each channel (three in AC4).

   No function here reads outside the region or allocates. StatusBadSize is for a width or height below 1,
   StatusBadStep for a step below 1. */
#ifndef TZOI_LOGIC_H
#define TZOI_LOGIC_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiAnd: dst = src1 & src2; in place srcDst = srcDst & src.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. C3 and C4 forms check the size first. */
TZO_API TzoResultCode TZO_CALL tzoiAnd_8u_C1R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* With two wrong arguments, the order of the checks decides the status: a width of 0 together with
   a null src1 gives StatusBadSize here, but StatusNullPointer in the C1 form. Code that tells
   statuses apart must not assume the same order for both. */
TZO_API TzoResultCode TZO_CALL tzoiAnd_8u_C3R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_8u_C4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* With src1 = (0xF0, 0x3C, 0xFF, 0x12) and src2 = (0x0F, 0x0F, 0x80, 0xFF), dst gets 0x00, 0x0C
   and 0x80, and keeps whatever its fourth channel held. A new destination therefore needs that
   channel filled by the caller. */
TZO_API TzoResultCode TZO_CALL tzoiAnd_8u_AC4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* AND gives the same result with its operands swapped, so the caller may pass as srcDst whichever
   picture it no longer needs. The first picture is only read. */
TZO_API TzoResultCode TZO_CALL tzoiAnd_8u_C1IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_8u_C3IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_8u_C4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* The fourth channel of src has no influence: srcDst keeps its own. To mask that channel too, use
   the C4 form. */
TZO_API TzoResultCode TZO_CALL tzoiAnd_8u_AC4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* A mask must fill the type: 0xFFFF keeps a pixel whole, while 0x00FF, an 8u mask value merely
   widened, cuts 0x1234 down to 0x0034. */
TZO_API TzoResultCode TZO_CALL tzoiAnd_16u_C1R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_16u_C3R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_16u_C4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_16u_AC4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_16u_C1IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_16u_C3IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_16u_C4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_16u_AC4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
/* The sign bit is combined like the other bits, so a result is negative only where both operands
   are: -8 & 13 = 8, but -8 & -3 = -8. An operand of -1 has all bits set and leaves the other
   unchanged. */
TZO_API TzoResultCode TZO_CALL tzoiAnd_32s_C1R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_32s_C3R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_32s_C4R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_32s_AC4R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
/* A second call with the same src changes nothing more, as the bits it would clear are already 0.
   Calls with different masks narrow srcDst to the bits that all of them share. */
TZO_API TzoResultCode TZO_CALL tzoiAnd_32s_C1IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_32s_C3IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_32s_C4IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAnd_32s_AC4IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiAndC: dst = src & value; in place srcDst = srcDst & value.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiAndC_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* `value` must point to three constants, in channel order. {0xFF, 0x00, 0xFF} keeps the first and
   third channels and clears the second; the address of a single constant is not enough. */
TZO_API TzoResultCode TZO_CALL tzoiAndC_8u_C3R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Four constants are needed here. With 0xFF as the last, dst receives the fourth channel of src
   unchanged, whereas the AC4 form would leave dst's own values there. */
TZO_API TzoResultCode TZO_CALL tzoiAndC_8u_C4R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_8u_AC4R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* The constant comes before the picture, unlike in the forms with a separate source. A value of
   0xF0 keeps the upper four bits: 0xAB becomes 0xA0. */
TZO_API TzoResultCode TZO_CALL tzoiAndC_8u_C1IR(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_8u_C3IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* With {0xFF, 0xFF, 0xFF, 0x00} this clears the fourth channel and keeps the colours, which the
   AC4 form cannot do, since it never writes that channel. */
TZO_API TzoResultCode TZO_CALL tzoiAndC_8u_C4IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_8u_AC4IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* A value with its low bits clear rounds pixels down to a multiple of a power of two: 0xFFF8 turns
   1003 into 1000. */
TZO_API TzoResultCode TZO_CALL tzoiAndC_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_16u_C3R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_16u_C4R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_16u_AC4R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
/* A value of 0x0FFF drops the upper four bits and keeps the lower twelve: 0xA123 becomes 0x0123. */
TZO_API TzoResultCode TZO_CALL tzoiAndC_16u_C1IR(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_16u_C3IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_16u_C4IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_16u_AC4IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
/* Clearing the sign bit with 0x7FFFFFFF does not give the absolute value of a negative pixel: -5,
   stored as 0xFFFFFFFB, becomes 2147483643. Nonnegative pixels stay as they are. */
TZO_API TzoResultCode TZO_CALL tzoiAndC_32s_C1R(
    const Tzo32s* src, int srcStep, Tzo32s value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_32s_C3R(
    const Tzo32s* src, int srcStep, const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_32s_C4R(
    const Tzo32s* src, int srcStep, const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_32s_AC4R(
    const Tzo32s* src, int srcStep, const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
/* Negative constants are useful masks: -16 has only its low four bits clear and rounds down to a
   multiple of 16 on both sides of zero, so 37 becomes 32 and -20 becomes -32. */
TZO_API TzoResultCode TZO_CALL tzoiAndC_32s_C1IR(
    Tzo32s value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_32s_C3IR(
    const Tzo32s* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_32s_C4IR(
    const Tzo32s* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAndC_32s_AC4IR(
    const Tzo32s* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiOr: dst = src1 | src2; in place srcDst = srcDst | src.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. C3 and C4 forms check the size first. */
TZO_API TzoResultCode TZO_CALL tzoiOr_8u_C1R(const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step,
    Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* For masks of 0 and 255 this is the union: a channel is 255 where at least one source has 255.
   The three channels are combined apart, so a pixel may end up set in one and clear in another. */
TZO_API TzoResultCode TZO_CALL tzoiOr_8u_C3R(const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step,
    Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_8u_C4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step,
    Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Only three channels are merged; the fourth channels of both sources are ignored. Where dst is a
   new picture, its fourth channel must be set separately, for example by tzoiOrC_8u_C4IR with {0,
   0, 0, 0xFF}. */
TZO_API TzoResultCode TZO_CALL tzoiOr_8u_AC4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Bits are only ever set, never cleared, so successive calls can gather several masks in one
   srcDst: 0x0F with 0x30 gives 0x3F. Such a picture has to start at 0, or its old bits remain in
   the result. */
TZO_API TzoResultCode TZO_CALL tzoiOr_8u_C1IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_8u_C3IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_8u_C4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_8u_AC4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* Two pictures whose bits do not overlap are packed without loss: 0x1200 | 0x0034 = 0x1234.
   tzoiLShiftC_16u with a count of 8 brings a low byte into the upper position first. */
TZO_API TzoResultCode TZO_CALL tzoiOr_16u_C1R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_16u_C3R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_16u_C4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_16u_AC4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_16u_C1IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_16u_C3IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_16u_C4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_16u_AC4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
/* A result is negative where at least one operand is, since the sign bit is merged too: -8 | 5 =
   -3. An operand of 0 leaves the other unchanged. */
TZO_API TzoResultCode TZO_CALL tzoiOr_32s_C1R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_32s_C3R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_32s_C4R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_32s_AC4R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_32s_C1IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_32s_C3IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_32s_C4IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOr_32s_AC4IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiOrC: dst = src | value; in place srcDst = srcDst | value.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiOrC_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* A constant of 0 leaves its channel as in src, so {0, 0, 0x80} copies two channels and sets the
   top bit of the third: 0x12 becomes 0x92 there. */
TZO_API TzoResultCode TZO_CALL tzoiOrC_8u_C3R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* With {0, 0, 0, 0xFF} the first three channels are copied and the fourth becomes 255, whatever
   src held. The AC4 form takes no fourth constant and would leave dst's old values. */
TZO_API TzoResultCode TZO_CALL tzoiOrC_8u_C4R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_8u_AC4R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* This is no addition, as nothing carries: 0x81 | 0x01 stays 0x81, where a sum would give 0x82.
   Repeating the call therefore has no further effect. */
TZO_API TzoResultCode TZO_CALL tzoiOrC_8u_C1IR(Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_8u_C3IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_8u_C4IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_8u_AC4IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* The result is never below the source pixel nor below the constant, since bits are only added:
   0x0100 | 0x00FF = 0x01FF. */
TZO_API TzoResultCode TZO_CALL tzoiOrC_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_16u_C3R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_16u_C4R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_16u_AC4R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_16u_C1IR(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_16u_C3IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_16u_C4IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_16u_AC4IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
/* A value with only the sign bit set, 0x80000000, turns 5 into 0x80000005. That is -5 in sign and
   magnitude, the form that tzoiComplement_32s_C1IR converts, but -2147483643 when read as two's
   complement. */
TZO_API TzoResultCode TZO_CALL tzoiOrC_32s_C1R(
    const Tzo32s* src, int srcStep, Tzo32s value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_32s_C3R(
    const Tzo32s* src, int srcStep, const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_32s_C4R(
    const Tzo32s* src, int srcStep, const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_32s_AC4R(
    const Tzo32s* src, int srcStep, const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
/* The two extremes: a value of 0 changes no pixel, and -1, with all bits set, makes the whole
   region -1. */
TZO_API TzoResultCode TZO_CALL tzoiOrC_32s_C1IR(
    Tzo32s value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_32s_C3IR(
    const Tzo32s* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_32s_C4IR(
    const Tzo32s* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiOrC_32s_AC4IR(
    const Tzo32s* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiXor: dst = src1 ^ src2; in place srcDst = srcDst ^ src.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. C3 and C4 forms check the size first. */
TZO_API TzoResultCode TZO_CALL tzoiXor_8u_C1R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Equal channels give 0, so a result other than 0 marks a channel in which the two pictures
   differ. A pixel is the same in both only where all three channels are 0. */
TZO_API TzoResultCode TZO_CALL tzoiXor_8u_C3R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_8u_C4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Differences in the fourth channel do not show here: dst keeps its old value there, even where
   src1 and src2 differ. The C4 form compares that channel as well. */
TZO_API TzoResultCode TZO_CALL tzoiXor_8u_AC4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* A second call with the same src restores the picture: 0x5A ^ 0x0F = 0x55, and 0x55 ^ 0x0F =
   0x5A. This holds only while src stays unchanged between the two calls. */
TZO_API TzoResultCode TZO_CALL tzoiXor_8u_C1IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_8u_C3IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_8u_C4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_8u_AC4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* The result shows which bits differ, not how far apart the values are: 0x0100 and 0x00FF differ
   by 1, yet give 0x01FF, which is 511. */
TZO_API TzoResultCode TZO_CALL tzoiXor_16u_C1R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_16u_C3R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_16u_C4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_16u_AC4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_16u_C1IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_16u_C3IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_16u_C4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_16u_AC4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
/* A result is negative exactly where the operands have different signs: -1 ^ 5 = -6, while -1 ^ -6
   = 5. */
TZO_API TzoResultCode TZO_CALL tzoiXor_32s_C1R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_32s_C3R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_32s_C4R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_32s_AC4R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_32s_C1IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_32s_C3IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_32s_C4IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXor_32s_AC4IR(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiXorC: dst = src ^ value; in place srcDst = srcDst ^ value.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiXorC_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* 0xFF inverts a channel and 0 copies it, so {0xFF, 0, 0} makes the negative of the first channel
   alone: (200, 10, 20) becomes (55, 10, 20). */
TZO_API TzoResultCode TZO_CALL tzoiXorC_8u_C3R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_8u_C4R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_8u_AC4R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* A value of 0x80 flips the top bit, which moves 0 to 255 onto -128 to 127 when the bytes are then
   read as signed: 200 becomes 0x48, or 72, and 0 becomes 0x80, or -128. The same call moves them
   back. */
TZO_API TzoResultCode TZO_CALL tzoiXorC_8u_C1IR(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_8u_C3IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* The fourth channel can be inverted alone with {0, 0, 0, 0xFF}: 0x40 becomes 0xBF and the colours
   stay. */
TZO_API TzoResultCode TZO_CALL tzoiXorC_8u_C4IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_8u_AC4IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* tzoiNot exists only for 8u; a value of 0xFFFF does the same for 16u, turning 1000 into 64535. A
   value of 0x00FF would invert the low byte only. */
TZO_API TzoResultCode TZO_CALL tzoiXorC_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_16u_C3R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_16u_C4R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_16u_AC4R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_16u_C1IR(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_16u_C3IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_16u_C4IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_16u_AC4IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
/* A value of -1 inverts all 32 bits, which for two's complement gives -x - 1: 5 becomes -6 and 0
   becomes -1. It is thus one less than the arithmetic negative. */
TZO_API TzoResultCode TZO_CALL tzoiXorC_32s_C1R(
    const Tzo32s* src, int srcStep, Tzo32s value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_32s_C3R(
    const Tzo32s* src, int srcStep, const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_32s_C4R(
    const Tzo32s* src, int srcStep, const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_32s_AC4R(
    const Tzo32s* src, int srcStep, const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_32s_C1IR(
    Tzo32s value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_32s_C3IR(
    const Tzo32s* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiXorC_32s_C4IR(
    const Tzo32s* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
/* Three constants are read, and srcDst keeps its fourth channel. A constant of 0 also spares one
   of the first three, so {-1, 0, 0} inverts the first alone. */
TZO_API TzoResultCode TZO_CALL tzoiXorC_32s_AC4IR(
    const Tzo32s* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiNot: dst = ~src; in place srcDst = ~srcDst. This is the negative of an 8u picture.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. C3 and C4 forms check the size first. */
TZO_API TzoResultCode TZO_CALL tzoiNot_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Each channel becomes 255 minus its value: (200, 0, 255) gives (55, 255, 0). */
TZO_API TzoResultCode TZO_CALL tzoiNot_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* The fourth channel is inverted too, so where it holds opacity, 255 for opaque turns into 0. The
   AC4 form avoids this. */
TZO_API TzoResultCode TZO_CALL tzoiNot_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* The fourth channel is not copied from src either: dst keeps its own. For a negative with the
   opacity of src, that channel has to be copied separately, or the picture inverted in place. */
TZO_API TzoResultCode TZO_CALL tzoiNot_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* In a mask of 0 and 255 this swaps the selected and the unselected pixels. A second call restores
   the picture. */
TZO_API TzoResultCode TZO_CALL tzoiNot_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiNot_8u_C3IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiNot_8u_C4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* Here source and destination are one picture, so it keeps its own fourth channel while the three
   colours are inverted: (200, 0, 255, 128) becomes (55, 255, 0, 128). */
TZO_API TzoResultCode TZO_CALL tzoiNot_8u_AC4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiComplement: converts negative values from two's complement to sign and magnitude, and back: -5 and
   0x80000005 become each other. 0x80000000 stays as it is.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiComplement_32s_C1IR(Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiLShiftC: dst = src << value; in place srcDst = srcDst << value. Bits that leave the type are lost:
   nothing saturates. Every count is valid; from the width of the type on, the result is 0.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo32u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* The counts are Tzo32u whatever the type of the pixels, so a constant array made for tzoiAndC
   does not fit. With {1, 0, 2}, (0x90, 5, 0x41) becomes (0x20, 5, 0x04): the top bits of the first
   and third channels are lost. */
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_8u_C3R(
    const Tzo8u* src, int srcStep, const Tzo32u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Four counts are needed. A last count of 0 copies the fourth channel of src, while the AC4 form
   leaves that of dst. */
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_8u_C4R(
    const Tzo8u* src, int srcStep, const Tzo32u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_8u_AC4R(
    const Tzo8u* src, int srcStep, const Tzo32u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* The count is unsigned, so a negative one does not shift to the right: -1 converts to 4294967295,
   which is beyond the width of the type and clears the region. */
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_8u_C1IR(
    Tzo32u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_8u_C3IR(
    const Tzo32u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_8u_C4IR(
    const Tzo32u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_8u_AC4IR(
    const Tzo32u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* The result is the product with a power of two, reduced modulo 65536: 300 with a count of 8 is
   76800, which wraps to 11264. Limit the pixels beforehand where large values must stay large. */
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo32u value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_16u_C3R(
    const Tzo16u* src, int srcStep, const Tzo32u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_16u_C4R(
    const Tzo16u* src, int srcStep, const Tzo32u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_16u_AC4R(
    const Tzo16u* src, int srcStep, const Tzo32u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
/* Shifting back by tzoiRShiftC does not restore lost bits. With counts of 4, 0x1234 becomes 0x2340
   and then 0x0234, so the pair clears the upper four bits. */
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_16u_C1IR(
    Tzo32u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_16u_C3IR(
    const Tzo32u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_16u_C4IR(
    const Tzo32u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_16u_AC4IR(
    const Tzo32u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
/* The sign can change when a bit moves into the top position: 0x40000000 with a count of 1 becomes
   -2147483648. Small negative values are multiplied as expected: -3 with a count of 2 gives -12. */
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_32s_C1R(
    const Tzo32s* src, int srcStep, Tzo32u value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_32s_C3R(
    const Tzo32s* src, int srcStep, const Tzo32u* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_32s_C4R(
    const Tzo32s* src, int srcStep, const Tzo32u* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_32s_AC4R(
    const Tzo32s* src, int srcStep, const Tzo32u* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
/* A count of 32 gives 0 here, although the C operator leaves such a shift of a 32-bit value
   undefined. Counts of successive calls therefore simply add up: 20 and then 12 clear the region
   just as 32 does. */
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_32s_C1IR(
    Tzo32u value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_32s_C3IR(
    const Tzo32u* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_32s_C4IR(
    const Tzo32u* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLShiftC_32s_AC4IR(
    const Tzo32u* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiRShiftC: dst = src >> value; in place srcDst = srcDst >> value. The shift is logical for unsigned
   types and arithmetic for signed ones, so both round down. Every count is valid; from the width of the
   type on, the result is 0, or -1 for negative values.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo32u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* With the counts {0, 4, 7}, (200, 200, 200) becomes (200, 12, 1). The bits shifted out are
   dropped without rounding: 200 / 16 is 12.5. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8u_C3R(
    const Tzo8u* src, int srcStep, const Tzo32u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8u_C4R(
    const Tzo8u* src, int srcStep, const Tzo32u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8u_AC4R(
    const Tzo8u* src, int srcStep, const Tzo32u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Followed by tzoiLShiftC with the same count, this clears the low bits: with a count of 1, 201
   becomes 100 and then 200. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8u_C1IR(
    Tzo32u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8u_C3IR(
    const Tzo32u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8u_C4IR(
    const Tzo32u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8u_AC4IR(
    const Tzo32u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* For negative values this differs from division in C, which rounds toward zero: -7 with a count
   of 1 gives -4, whereas -7 / 2 is -3. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8s_C1R(
    const Tzo8s* src, int srcStep, Tzo32u value, Tzo8s* dst, int dstStep, TzoExtent roiSize);
/* With the counts {1, 3, 8}, (-5, -5, -5) becomes (-3, -1, -1). The last count reaches the width
   of the type, and the sign still fills the channel. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8s_C3R(
    const Tzo8s* src, int srcStep, const Tzo32u* value, Tzo8s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8s_C4R(
    const Tzo8s* src, int srcStep, const Tzo32u* value, Tzo8s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8s_AC4R(
    const Tzo8s* src, int srcStep, const Tzo32u* value, Tzo8s* dst, int dstStep, TzoExtent roiSize);
/* No count brings a negative pixel to 0, as it stops at -1. With a count of 7 the result is just
   the sign: 100 becomes 0 and -100 becomes -1. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8s_C1IR(
    Tzo32u value, Tzo8s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8s_C3IR(
    const Tzo32u* value, Tzo8s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8s_C4IR(
    const Tzo32u* value, Tzo8s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_8s_AC4IR(
    const Tzo32u* value, Tzo8s* srcDst, int srcDstStep, TzoExtent roiSize);
/* A count of 8 yields the high byte, still stored as 16u: 0xABCD becomes 0x00AB. It is cut off,
   not rounded: 0x01FF becomes 1, though it is nearly 2 * 256. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo32u value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16u_C3R(
    const Tzo16u* src, int srcStep, const Tzo32u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16u_C4R(
    const Tzo16u* src, int srcStep, const Tzo32u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16u_AC4R(
    const Tzo16u* src, int srcStep, const Tzo32u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
/* Samples kept in the upper bits are brought down in place: with a count of 6, 0xFFC0 becomes
   0x03FF, or 1023. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16u_C1IR(
    Tzo32u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16u_C3IR(
    const Tzo32u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16u_C4IR(
    const Tzo32u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16u_AC4IR(
    const Tzo32u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
/* Rounding down treats the two signs differently: with a count of 4, 300 becomes 18 but -300
   becomes -19. Over a picture centred on zero this shifts the mean slightly downward. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo32u value, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16s_C3R(
    const Tzo16s* src, int srcStep, const Tzo32u* value, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16s_C4R(
    const Tzo16s* src, int srcStep, const Tzo32u* value, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16s_AC4R(
    const Tzo16s* src, int srcStep, const Tzo32u* value, Tzo16s* dst, int dstStep, TzoExtent roiSize);
/* Several calls give the same as one with the sum of the counts: -100 becomes -25 with a count of
   2, then -4 with 3, and also -4 with a single count of 5. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16s_C1IR(
    Tzo32u value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16s_C3IR(
    const Tzo32u* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16s_C4IR(
    const Tzo32u* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_16s_AC4IR(
    const Tzo32u* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
/* Pixels that hold bit patterns rather than numbers also take in copies of the sign bit:
   0x80000000 with a count of 4 becomes 0xF8000000. tzoiAndC_32s with 0x0FFFFFFF then clears them
   and leaves 0x08000000. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_32s_C1R(
    const Tzo32s* src, int srcStep, Tzo32u value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_32s_C3R(
    const Tzo32s* src, int srcStep, const Tzo32u* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_32s_C4R(
    const Tzo32s* src, int srcStep, const Tzo32u* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_32s_AC4R(
    const Tzo32s* src, int srcStep, const Tzo32u* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
/* For fixed-point values with 16 fraction bits, a count of 16 gives the floor: 98304, which is
   1.5, becomes 1, and -98304 becomes -2. To round to nearest, add 32768 beforehand, where that
   does not overflow. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_32s_C1IR(
    Tzo32u value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_32s_C3IR(
    const Tzo32u* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_32s_C4IR(
    const Tzo32u* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
/* Three counts are read and the fourth channel of srcDst stays unshifted, so afterwards it may be
   on another scale than the colours. The C4 form shifts it with a count of its own. */
TZO_API TzoResultCode TZO_CALL tzoiRShiftC_32s_AC4IR(
    const Tzo32u* value, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);

#ifdef __cplusplus
}
#endif

#endif

/* Arithmetic on spectra of real images, in the packed form that transform.h describes: as many values as the image
   has pixels, channel by channel. */
#ifndef TZOI_SPECTRUM_H
#define TZOI_SPECTRUM_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

#include "tzoi/forms.inc"

/* dst = src1 * src2; in place srcDst = srcDst * src: the spectrum of the images' cyclic convolution. The destination
   may be one of the sources.

   Integer results with a scale factor are the exact product times 2 to the power of -scaleFactor, rounded down and
   saturated; every scale factor is valid. AC4 forms leave the destination's fourth channel as it was. */
#include "tzoi/mulpack.inc"

/* dst = src1 * conjugate of src2; in place srcDst = src * conjugate of srcDst: the spectrum of their cyclic
   correlation. */
#include "tzoi/mulpackconj.inc"

/* Images of whole spectra, where row v and column u show Y(v, u): its magnitude, and its phase from -pi to pi. Integer
   results are multiplied by 2 to the power of -scaleFactor, rounded and saturated, as by tzoiMagnitude and tzoiPhase. */
#include "tzoi/magnitudepack.inc"
#include "tzoi/phasepack.inc"

#include "tzoi/forms.inc"

/* Packed spectra to whole ones, where row v and column u hold Y(v, u), and back. A whole spectrum has twice as many
   values as a packed one, since Y(v, u) and Y(height - v, width - u) are conjugates; on the way back, one of the two
   is dropped without a look. */
#define TZO_PACK_TO_CPLX_EXTEND(name, S, D)                                                                  \
    TZO_API TzoResultCode TZO_CALL name(const S* src, TzoExtent roiSize, int srcStep, D* dst, int dstStep);
#include "tzoi/packtocplxextend.inc"
#undef TZO_PACK_TO_CPLX_EXTEND
#define TZO_CPLX_EXTEND_TO_PACK(name, S, D, layout)                                                          \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, TzoExtent roiSize, D* dst, int dstStep);
#include "tzoi/cplxextendtopack.inc"
#undef TZO_CPLX_EXTEND_TO_PACK

#ifdef __cplusplus
}
#endif

#endif

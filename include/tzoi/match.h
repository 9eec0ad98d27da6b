/* Template matching: a result for every place of a small image, the template, over a large one. */
#ifndef TZOI_MATCH_H
#define TZOI_MATCH_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Each channel is matched by itself; AC4 forms leave the destination's fourth channel as it was.

   The shape says which places count: all where template and source share a pixel (Full), those where a source
   pixel lies under the middle of the template (Same), or those where the whole template lies inside the
   source (Valid). Around the source are zeros. The template's first pixel lies over this source pixel for the
   result at (x, y):

       shape    size of the result             source pixel
       Full     srcSize + patternSize - 1      (x - patternSize.width + 1, y - patternSize.height + 1)
       Same     srcSize                        (x - patternSize.width / 2, y - patternSize.height / 2)
       Valid    srcSize - patternSize + 1      (x, y)

   A template that is wider or higher than the source is an error, StatusBadSize. The destination may not
   overlap source or template.

   Sums are made in double precision. Those of integers are exact (of 16u for templates of up to 512 x 512
   pixels), so that such results depend on nothing but the template and the pixels under it. Those of 32f and
   64f are off by about 1e-15 of the largest sums nearby. Normalized results lose less than 1e-7 by that:
   windows that are far darker than their neighbours are summed directly, which takes longer. A NaN or an
   infinity in the source spoils only the results of windows that hold it.
   Results of 8u are multiplied by 2 to the power of -scaleFactor, rounded once, halves to even, and
   saturated. Functions without a buffer allocate their work memory. */
#define TZO_MATCH_R(name, shape, normalization, T, D, layout)                                                \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,      \
                                        int patternStep, TzoExtent patternSize, D* dst, int dstStep);
#define TZO_MATCH_RSfs(name, shape, normalization, T, D, layout)                                             \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,      \
                                        int patternStep, TzoExtent patternSize, D* dst, int dstStep,         \
                                        int scaleFactor);

/* These take shape and normalization as an argument, for example TzoResultValid | TzoNormalize, and no memory
   but the buffer, which may start anywhere. It holds as many bytes as the family's GetBufferSize says for the
   same sizes and the same argument. TzoAlgorithmDirect and TzoAlgorithmFFT change nothing. A size
   that does not fit an int gives StatusNoMemory and 0. */
#define TZO_MATCH_AS_R(name, T, D)                                                                           \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,      \
                                        int patternStep, TzoExtent patternSize, D* dst, int dstStep,         \
                                        TzoAlgorithmWord algorithm, Tzo8u* buffer);
#define TZO_MATCH_AS_RSfs(name, T, D)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,      \
                                        int patternStep, TzoExtent patternSize, D* dst, int dstStep,         \
                                        int scaleFactor, TzoAlgorithmWord algorithm, Tzo8u* buffer);

/* Cross-correlation: the sum of the products of the template's pixels and those under it.

   Norm divides it by the L2 norms of both. It is 0 where the squares of the pixels under the template add up
   to less than 2^-23.

   NormLevel is the correlation coefficient, from -1 to 1: the same for how much the pixels differ from their
   mean, so that neither brightness nor contrast matter. It is 0 where the pixels under the template are flat:
   where their squared differences from the mean add up to less than those of the template's first channel,
   times 2^-46. That factor is 2^-104 for 64f, 2^-23 for tzoiCrossCorrValid_NormLevel_16u32f_C1R, and 2^-23 *
   4^scaleFactor for results of 8u (for tzoiCrossCorrNorm_8u_C1RSfs 2^-46 * 4^scaleFactor). */
#include "tzoi/crosscorr.inc"

TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNormGetBufferSize(TzoExtent srcSize, TzoExtent patternSize,
                                                              TzoAlgorithmWord algorithm, int* size);

/* Squared distance: the sum of the squared differences between the template's pixels and those under it.

   Norm divides it by the L2 norms of both. Where the squares of the pixels under the template add up to less
   than 2^-23, it multiplies by 2^23 instead, whatever the scale factor. TzoNormalizeLevel is an error, StatusBadAlgType. */
#include "tzoi/sqrdistance.inc"

TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceNormGetBufferSize(TzoExtent srcSize, TzoExtent patternSize,
                                                                TzoAlgorithmWord algorithm, int* size);

#undef TZO_MATCH_R
#undef TZO_MATCH_RSfs
#undef TZO_MATCH_AS_R
#undef TZO_MATCH_AS_RSfs

#ifdef __cplusplus
}
#endif

#endif

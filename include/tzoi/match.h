/* Template matching: a result for every place of a small image, the template, over a large one. */
#ifndef TZOI_MATCH_H
#define TZOI_MATCH_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Each channel is matched by itself; AC4 forms leave the destination's fourth channel as it was.

   Shapes, each with the size of the result, and the source pixel that lies under the template's first pixel
   for the result at (x, y):

       Full    srcSize + patternSize - 1    (x - patternSize.width + 1, y - patternSize.height + 1)
       Same    srcSize                      (x - patternSize.width / 2, y - patternSize.height / 2)
       Valid   srcSize - patternSize + 1    (x, y)

   Pixels outside the source count as zeros. A template wider or higher than the source is an error,
   StatusBadSize. Source and destination may not overlap.

   Sums are made in double precision, so that those of integers are exact: such results depend on nothing but
   the template and the pixels under it. The sum of products of 32f and 64f images has an error of about 1e-15
   of the largest products around. Results of 8u are the exact ones, times 2 to the power of -scaleFactor, rounded
   once, halves to even, and saturated; quotients are rounded to single precision before. */
#define TZO_MATCH_R(name, shape, normalization, T, D, layout)                                                \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,      \
                                        int patternStep, TzoExtent patternSize, D* dst, int dstStep);
#define TZO_MATCH_RSfs(name, shape, normalization, T, D, layout)                                             \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,      \
                                        int patternStep, TzoExtent patternSize, D* dst, int dstStep,         \
                                        int scaleFactor);

/* These take the shape and the normalization as an argument, for example TzoResultValid | TzoNormalize, and
   allocate nothing: the buffer, of any alignment, holds as many bytes as the GetBufferSize function of the
   family says for the same sizes and the same argument. */
#define TZO_MATCH_AS_R(name, T, D)                                                                           \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,      \
                                        int patternStep, TzoExtent patternSize, D* dst, int dstStep,         \
                                        TzoAlgorithmWord algorithm, Tzo8u* buffer);
#define TZO_MATCH_AS_RSfs(name, T, D)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,      \
                                        int patternStep, TzoExtent patternSize, D* dst, int dstStep,         \
                                        int scaleFactor, TzoAlgorithmWord algorithm, Tzo8u* buffer);

/* Cross-correlation: the sum of the products of the template's pixels and those under it.

   Norm divides it by the L2 norms of both. The result is 0 where the squares under the template add up to less than
   2^-23.

   NormLevel is the correlation coefficient, from -1 to 1: the same for the deviations of all pixels from their
   mean, so that neither brightness nor contrast matter. The result is 0 where the pixels under the template hardly
   deviate from their mean: where the sum of their squared deviations is below that of the template's first
   channel, times 2^-46 (2^-23 * 4^scaleFactor for results of 8u, 2^-23 for
   tzoiCrossCorrValid_NormLevel_16u32f_C1R, 2^-104 for 64f), or is lost in the rounding of their squares. */
#include "tzoi/crosscorr.inc"

TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNormGetBufferSize(TzoExtent srcSize, TzoExtent patternSize,
                                                              TzoAlgorithmWord algorithm, int* size);

/* The sum of the squared differences between the template's pixels and those under it: 0 where they are the same.

   Norm divides it by the L2 norms of both. Where the squares under the template add up to less than 2^-23, it
   multiplies by 2^23 instead. There is no TzoNormalizeLevel. */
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

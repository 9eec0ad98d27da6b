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

/* These take shape and normalization as an argument, for example TzoResultValid | TzoNormalize, and no memory
   but the buffer, which may start anywhere. It holds as many bytes as the family's GetBufferSize says for the
   same sizes and the same argument. TzoAlgorithmDirect and TzoAlgorithmFFT change nothing. A size
   that does not fit an int gives StatusNoMemory and 0. */

/* Cross-correlation: the sum of the products of the template's pixels and those under it.

   Norm divides it by the L2 norms of both. It is 0 where the squares of the pixels under the template add up
   to less than 2^-23.

   NormLevel is the correlation coefficient, from -1 to 1: the same for how much the pixels differ from their
   mean, so that neither brightness nor contrast matter. It is 0 where the pixels under the template are flat:
   where their squared differences from the mean add up to less than those of the template's first channel,
   times 2^-46. That factor is 2^-104 for 64f, 2^-23 for tzoiCrossCorrValid_NormLevel_16u32f_C1R, and 2^-23 *
   4^scaleFactor for results of 8u (for tzoiCrossCorrNorm_8u_C1RSfs 2^-46 * 4^scaleFactor). */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8s32f_C1R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8s32f_C3R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8s32f_C4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8s32f_AC4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_16u32f_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_16u32f_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_16u32f_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8s32f_C1R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8s32f_C3R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8s32f_C4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8s32f_AC4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_16u32f_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_16u32f_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_16u32f_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_64f_C1R(const Tzo64f* src, int srcStep,
    TzoExtent srcSize, const Tzo64f* pattern, int patternStep, TzoExtent patternSize, Tzo64f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8s32f_C1R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8s32f_C3R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8s32f_C4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_8s32f_AC4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_16u32f_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_16u32f_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_16u32f_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_Norm_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8s32f_C1R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8s32f_C3R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8s32f_C4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8s32f_AC4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_16u32f_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_16u32f_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_16u32f_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_8u32f_C1R(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_8s32f_C1R(const Tzo8s* src, int srcStep, TzoExtent srcSize,
    const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent srcSize,
    const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8s32f_C1R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8s32f_C3R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8s32f_C4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8s32f_AC4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_16u32f_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_16u32f_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_16u32f_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8s32f_C1R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8s32f_C3R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8s32f_C4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8s32f_AC4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_16u32f_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_16u32f_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_16u32f_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_64f_C1R(const Tzo64f* src, int srcStep,
    TzoExtent srcSize, const Tzo64f* pattern, int patternStep, TzoExtent patternSize, Tzo64f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNorm_8u_C1RSfs(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep, int scaleFactor,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNorm_8u32f_C1R(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNorm_16u32f_C1R(const Tzo16u* src, int srcStep, TzoExtent srcSize,
    const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNorm_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent srcSize,
    const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);

TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNormGetBufferSize(
    TzoExtent srcSize, TzoExtent patternSize, TzoAlgorithmWord algorithm, int* size);

/* Squared distance: the sum of the squared differences between the template's pixels and those under it.

   Norm divides it by the L2 norms of both. Where the squares of the pixels under the template add up to less
   than 2^-23, it multiplies by 2^23 instead, whatever the scale factor. TzoNormalizeLevel is an error, StatusBadAlgType. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8s32f_C1R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8s32f_C3R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8s32f_C4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8s32f_AC4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_16u32f_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_16u32f_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_16u32f_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8s32f_C1R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8s32f_C3R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8s32f_C4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_8s32f_AC4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_16u32f_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_16u32f_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_16u32f_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceSame_Norm_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8s32f_C1R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8s32f_C3R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8s32f_C4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8s32f_AC4R(const Tzo8s* src, int srcStep,
    TzoExtent srcSize, const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_16u32f_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_16u32f_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_16u32f_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceNorm_8u_C1RSfs(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep, int scaleFactor,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceNorm_8u32f_C1R(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceNorm_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep, TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceNorm_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent srcSize,
    const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);

TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceNormGetBufferSize(
    TzoExtent srcSize, TzoExtent patternSize, TzoAlgorithmWord algorithm, int* size);

/* ---- One result for each place of a template ---- */

/* The sum of absolute differences between the template and the source pixels under it, for every place where the
   template lies inside the source: dst has (srcSize - patternSize + 1) pixels each way, and none is written where
   the template is larger. Integer sums are exact, times 2 to the power of -scaleFactor, rounded once, halves to
   even, and saturated; the factor must not be negative. Sums of 32f are single precision, pixel after pixel.

   `shape` must be TzoResultValid. No function needs a buffer: it may be null, and its size is 0. */
TZO_API TzoResultCode TZO_CALL tzoiSAD_8u32s_C1RSfs(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32s* dst, int dstStep,
    TzoAlgorithmWord shape, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiSAD_16u32s_C1RSfs(const Tzo16u* src, int srcStep, TzoExtent srcSize,
    const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32s* dst, int dstStep,
    TzoAlgorithmWord shape, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiSAD_16s32s_C1RSfs(const Tzo16s* src, int srcStep, TzoExtent srcSize,
    const Tzo16s* pattern, int patternStep, TzoExtent patternSize, Tzo32s* dst, int dstStep,
    TzoAlgorithmWord shape, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiSAD_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent srcSize,
    const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord shape, Tzo8u* buffer);

TZO_API TzoResultCode TZO_CALL tzoiSADGetBufferSize(TzoExtent srcSize, TzoExtent patternSize,
    TzoPixelType type, int channels, TzoAlgorithmWord shape, int* size);

#ifdef __cplusplus
}
#endif

#endif

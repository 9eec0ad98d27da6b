/* Template matching: a score for every position of a small image, the template (`pattern`), over a large one.
   examples/findtemplate.c finds the best position with tzoiCrossCorrValid_NormLevel and tzoiMaxIndx.

       tzoiCrossCorr     cross-correlation, also normalized, and the correlation coefficient; larger is better
       tzoiSqrDistance   the sum of squared differences (SSD), also normalized; smaller is better
       tzoiSAD           the sum of absolute differences; smaller is better. After tzoiConvert_32s32f,
                         tzoiMinIndx finds the best position

   No function reads outside source and template, and the destination must not overlap them. Each channel is
   matched by itself; AC4 forms leave the destination's fourth channel as it was.

   The shape says which positions count: all where template and source share a pixel (Full), those where a
   source pixel lies under the middle of the template (Same), or those where the whole template lies inside
   the source (Valid). The source is padded with zeros. The template's first pixel lies over this source pixel
   for the result at (x, y):

       shape    size of the result             source pixel
       Full     srcSize + patternSize - 1      (x - patternSize.width + 1, y - patternSize.height + 1)
       Same     srcSize                        (x - patternSize.width / 2, y - patternSize.height / 2)
       Valid    srcSize - patternSize + 1      (x, y)

   tzoiCrossCorr and tzoiSqrDistance sum in double precision. Sums of integers are exact (of 16u for templates
   of up to 512 x 512 pixels), so that such results depend on nothing but the template and the pixels under
   it. Those of 32f and 64f are off by about 1e-15 of the largest sums nearby. Normalized results lose less
   than 1e-7 by that: windows that are far darker than their neighbours are summed directly, which takes
   longer. Only correlation coefficients of pixels that vary by less than 1e-4 of their size may lose more. A
   NaN or an infinity in the source spoils only the results of windows that hold it. Results of 8u are
   multiplied by 2^-scaleFactor, rounded once, halves to even, and saturated. */
#ifndef TZOI_MATCH_H
#define TZOI_MATCH_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Cross-correlation ---- */

/* tzoiCrossCorrValid: the sum of the products of the template's pixels and those under it.

   Allocates.

   Returns StatusNullPointer; StatusBadSize, also for a template that is wider or higher than the source;
   StatusBadStep for a step below 1; StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_8u32f_C1R(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep);
/* Signed pixels make negative sums possible, so a window can score below the 0 that a black one
   gets. The sum is exact until it is stored: a 32f holds integers exactly up to 2^24 = 16777216. A
   product of two 8s pixels is at most 128 * 128 = 16384, so templates of up to 1024 pixels, such
   as 32 x 32, lose nothing there; sums over larger ones may be rounded. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_8s32f_C1R(const Tzo8s* src, int srcStep, TzoExtent srcSize,
    const Tzo8s* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep);
/* A single product can exceed what a 32f holds exactly: 65535 * 65535 = 4294836225 is stored as
   4294836224, because neighbouring 32f values are 256 apart at that size. Windows whose sums
   differ by less than this spacing may therefore get equal scores. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* Raw sums grow with brightness, so an exact copy of the template need not win: for the template
   {1, 2} the copy scores 1 + 4 = 5, but the window {10, 10} scores 30. Use a normalized form to
   find a match. Raw sums of the shapes Full and Same come from tzoiCrossCorrNorm with
   TzoNormalizeNone. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent srcSize,
    const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep);

/* tzoiCrossCorrFull_Norm, tzoiCrossCorrSame_Norm, tzoiCrossCorrValid_Norm: normalized cross-correlation, the
   sum of products divided by the L2 norms of the template and of the pixels under it. It is 0 where the
   squares of those pixels add up to less than 2^-23.

   Allocates.

   Returns StatusNullPointer; StatusBadSize, also for a template that is wider or higher than the source;
   StatusBadStep for a step below 1; StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* Pixels of 8u are not negative, so a score lies between 0 and 1 and needs a negative scaleFactor
   to keep any detail. With -7, a score of 0.9 becomes 0.9 * 128 = 115.2 and is stored as 115. With
   -8, a perfect 1 becomes 256 and saturates at 255, which 0.996 reaches as well. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* The fourth channel is scored like the others and overwrites the destination's fourth channel. If
   it is a constant other than 0 in both images, such as an opaque alpha, its score is 1 wherever
   the template lies inside the source, as two constant windows differ by a factor alone. It then
   says nothing about the match. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* Whatever the destination's fourth channel held stays there, so in freshly allocated memory it is
   undefined. Fill it first if later code reads it: a search for the largest value over all four
   channels could take an old 255 for the best score. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* A source of 640 x 480 and a template of 32 x 32 need a destination of 671 x 511 values. At (0,
   0) just the template's last pixel lies over the source, yet the whole template's norm still
   divides. The template {3, 4} over the padded window {0, s} scores 4s / (5s) = 0.8 for any s
   above 0, so rim scores can be high without a real match. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* The three scores at a position are independent, and their peaks may lie at different positions.
   A caller who wants one best position must combine them, for example by their mean or their
   minimum. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* Signed pixels widen the range to -1 to 1. The template {1, 2} over {-1, -2} gives -5 / (sqrt(5)
   * sqrt(5)) = -1, which ranks below the 0 of a black window. Code that treats 0 as the worst
   score must allow for this. */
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
/* For integer pixels the limit of 2^-23 is a test for windows that are zero throughout, since the
   smallest other sum of squares is 1. Such windows also arise at the rim of the Full result, where
   the few source pixels under the template may all be 0. */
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
/* For 32f the limit of 2^-23, about 1.19e-7, is absolute and can reach real image content. In a 32
   x 32 window of pixels near 1e-5 the squares add up to 1024 * 1e-10 = 1.02e-7, so even a perfect
   match scores 0. With pixels near 2e-5 the sum is 4.1e-7 and the score is computed. Scale very
   dark images up first. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* Each channel is held against the darkness limit by itself. At one position the first channel may
   score 0.98 while a nearly black third channel yields 0, so a plain mean of the three can hide a
   good match. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_Norm_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcSize, const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* A result's position names the source pixel under the template's middle, not under its first
   pixel. A best score at (100, 60) for a 32 x 32 template puts the template's first pixel at (100
   - 16, 60 - 16) = (84, 44). The division rounds down: a template 5 wide covers x - 2 to x + 2,
   one 4 wide covers x - 2 to x + 1. */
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
/* Near the border the zero padding lowers scores even where the image fits. The template {1, 1, 1}
   on a flat source of 7 sees {0, 7, 7} at x = 0 and scores 14 / (sqrt(3) * 7 * sqrt(2)) = 0.816,
   while it scores 1 further inside. A fixed acceptance limit may therefore reject matches close to
   the border. */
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
/* A Same result is a cut from the Full one: its column x is column x + patternSize.width - 1 -
   patternSize.width / 2 of Full, and rows go likewise. For a template 5 wide that is x + 2, for
   one 4 wide x + 1. */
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
/* Source and destination agree in type and size here, which invites working in place, but that is
   not allowed: a window reaches source pixels on all sides of its position, so results written
   early would be read again as pixels for later positions. */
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
/* A position in the result is directly the source pixel under the template's first pixel, without
   an offset. A source of 640 x 480 and a template of 32 x 32 give 609 x 449 results. A template as
   large as the source gives a single result; one more column would leave no position, hence
   StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* Rounding comes after scaling and takes halves to the even neighbour: with a scaleFactor of -1
   the scores 0.25 and 0.75 become 0.5 and 1.5 and are stored as 0 and 2. Equal stored values may
   thus hide different scores, so use an 8u32f form where close candidates must be told apart. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_Norm_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* A change of contrast by a factor does not matter, but an added brightness does. The template {1,
   2} scores 1 over {10, 20}, as 50 / (sqrt(5) * sqrt(500)) = 1, but 35 / (sqrt(5) * sqrt(265)) =
   0.96 over {11, 12}. The NormLevel forms give 1 for both. */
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
/* Moving 8u pixels to 8s by subtracting 128 changes these scores, because the norms are taken from
   zero. The template {129, 130} over {130, 129} scores 0.99997 as 8u, while the same pixels as 8s,
   {1, 2} over {2, 1}, score 4 / 5 = 0.8. Limits tuned for one type do not carry over to the other. */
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
/* The time taken depends on the picture as well as on the sizes, because windows far darker than
   their neighbours are summed directly. Do not derive a worst case from evenly lit images. */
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
/* One NaN in the source reaches as many results as there are windows over it: up to 32 * 32 = 1024
   for a 32 x 32 template, fewer near the border. Comparisons with NaN are false, so a search for
   the best score should deal with such results explicitly. */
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

/* tzoiCrossCorrFull_NormLevel, tzoiCrossCorrSame_NormLevel, tzoiCrossCorrValid_NormLevel: the correlation
   coefficient (zero-mean normalized cross-correlation), from -1 to 1. Neither brightness nor contrast matter.

   It is 0 where the pixels under the template are flat: where their squared differences from the mean add up
   to less than those of the template's first channel, times

       2^-104                  for 64f
       2^-23                   for tzoiCrossCorrValid_NormLevel_16u32f_C1R
       2^-23 * 4^scaleFactor   for results of 8u; 2^-46 * 4^scaleFactor for tzoiCrossCorrNorm_8u_C1RSfs
       2^-46                   for all others

   Allocates.

   Returns StatusNullPointer; StatusBadSize, also for a template that is wider or higher than the source;
   StatusBadStep for a step below 1; StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* The limit for flat windows comes from the template's first channel and is applied to the other
   channels too. If the first channel has strong contrast and the third very little, windows that
   match well in the third can fall below the limit and score 0. The order of the channels
   therefore matters to the result. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* A constant fourth channel, such as an opaque alpha, has no contrast and scores 0 inside the
   source as long as the template's first channel is not flat. The _Norm forms give 1 for the same
   channel, so code that averages four channels shifts differently with the two. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* The padding counts as pixels, in the mean too, so the image's edge looks like contrast. Over a
   flat source of 7 the template {1, 2} sees {0, 7} at x = 0 and gets the coefficient 1, a perfect
   score without any match. At the far end it sees {7, 0} and gets -1. Check peaks at the rim
   before trusting them. */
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
/* Inside the source, 8s pixels and the same pixels moved to 8u by adding 128 give equal
   coefficients, as the mean is taken out. Over the rim they do not: the padding is 0 in both
   types, which is the middle of the 8s range but the dark end of 8u. */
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
/* Precision suffers where a small variation sits on a large level: pixels near 1000 that vary by
   less than 0.1 fall under the 1e-4 mentioned above. Subtracting a common level from source and
   template beforehand leaves the coefficients inside the source unchanged in theory and avoids
   this, but it alters windows that include padding. */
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
/* 64f comes in the shapes Full and Valid, and the destination is 64f as well. For the positions of
   Same, take column x + patternSize.width - 1 - patternSize.width / 2 of this result, and rows
   likewise. The flatness limit is far lower than for 32f, so faint contrast that scores 0 there
   can still get a coefficient here. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrFull_NormLevel_64f_C1R(const Tzo64f* src, int srcStep,
    TzoExtent srcSize, const Tzo64f* pattern, int patternStep, TzoExtent patternSize, Tzo64f* dst,
    int dstStep);
/* An 8u destination cannot hold negative coefficients, so they saturate at 0: an inverted match of
   -0.9 looks the same as no correlation or a flat window. Use an 8u32f form to find inverted
   copies. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* The flatness limit moves with scaleFactor. Suppose the squared differences of the template's
   first channel add up to 2.5e7, as for 100 x 100 pixels with a standard deviation of 50. The
   limit is then 2.5e7 * 2^-23 = 2.98 for a scaleFactor of 0, four times that for 1 and a quarter
   of it for -1. Changing the scale can thus turn a faint window's score into 0. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrSame_NormLevel_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* Only part of the result is free of padding. For a source of 640 x 480 and a template of 32 x 32,
   the template lies fully inside for x from 16 to 624 and y from 16 to 464, that is at 609 * 449 =
   273441 of 307200 positions. Search that part alone if false peaks at the image's edge are a
   concern. */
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
/* A window that holds an infinity or a NaN has no usable coefficient, while windows beside it keep
   theirs. Replacing such pixels with a finite value before the call keeps those positions usable,
   but a value far from its surroundings adds contrast that pulls the coefficient down. */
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
/* With a scaleFactor of -8 the coefficient 0.75 is stored as 192, and anything from about 0.994 *
   256 = 254.5 upwards ends at 255. With -7 the largest value is 128, so a perfect match stays
   distinct from 0.99, which gives 126.72 and is stored as 127. */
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
/* The position of the largest value is where the template's first pixel lies in the source, so no
   offset has to be taken off. Brightness and contrast drop out: the template {1, 2} gets 1 over
   both {11, 12} and {10, 20}, and -1 over {20, 10}. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* A coefficient computed per channel takes out each channel's own mean and contrast, so a change
   of colour between template and source can go unnoticed: a copy with one channel doubled still
   scores 1 in all three. Compare the channel levels separately if colour has to match. */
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
/* This form calls windows flat much sooner than its neighbours. For a 64 x 64 template with a
   standard deviation of 5000, the squared differences add up to 1.024e11. The limit here is
   1.024e11 * 2^-23 = 12207, a standard deviation of about 1.7 levels in the window; with the 2^-46
   of the other 16u forms it is 0.0015. Faint windows score 0 here but get a coefficient there. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* Its lower flatness limit means that running this on three channels is not the same as running
   the C1 form on each plane: windows with very little contrast may get a coefficient here and 0
   there. Keep that in mind when one replaces the other. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_16u32f_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_16u32f_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_16u32f_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* The flatness limit is relative to the template, so scaling source and template by the same
   factor does not change which windows count as flat. This differs from the _Norm forms, whose
   limit of 2^-23 is absolute and depends on the unit of the pixels. */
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
/* Column x here equals column x + patternSize.width - 1 of the Full form, and rows go likewise:
   for a template 5 wide, column 0 is column 4 there. The destination takes 64f values, twice the
   bytes per row that the 32f form needs. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrValid_NormLevel_64f_C1R(const Tzo64f* src, int srcStep,
    TzoExtent srcSize, const Tzo64f* pattern, int patternStep, TzoExtent patternSize, Tzo64f* dst,
    int dstStep);

/* tzoiCrossCorrNorm: the same, with shape and normalization in `algorithm`: TzoResultFull, TzoResultSame or
   TzoResultValid, plus TzoNormalizeNone, TzoNormalize or TzoNormalizeLevel. TzoAlgorithmDirect and
   TzoAlgorithmFFT are accepted and change nothing.

   Does not allocate. `buffer` may have any alignment.

   Returns StatusNullPointer; StatusBadSize as above; StatusBadStep for a step below 1; StatusNullPointer for
   the buffer; StatusBadAlgType. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNorm_8u_C1RSfs(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep, int scaleFactor,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
/* Call tzoiCrossCorrNormGetBufferSize first, with the same sizes and the same algorithm, and
   provide at least that many bytes. The buffer belongs to the caller and can serve later calls
   with the same arguments, but calls that run at the same time need a buffer of their own, since
   it is working memory. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNorm_8u32f_C1R(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
/* With TzoResultValid and TzoNormalizeLevel the flatness limit is 2^-46, not the 2^-23 of
   tzoiCrossCorrValid_NormLevel_16u32f_C1R. The two therefore differ for windows with very little
   contrast: this one may give a coefficient where the other gives 0. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNorm_16u32f_C1R(const Tzo16u* src, int srcStep, TzoExtent srcSize,
    const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
/* The shape inside `algorithm` decides how much is written, and the function receives no
   destination size to check. For a source of 640 x 480 and a template of 32 x 32, changing
   TzoResultValid to TzoResultFull raises the result from 609 x 449 to 671 x 511 values, so the
   destination must grow and the buffer size be asked for again. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNorm_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent srcSize,
    const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);

/* tzoiCrossCorrNormGetBufferSize: the bytes of `buffer` for tzoiCrossCorrNorm with the same sizes and
   algorithm.

   Returns StatusNullPointer; StatusBadSize as above; StatusBadAlgType; StatusOrderTooLarge, with a size of 0,
   for a template wider than 2^28 or higher than 2^27; StatusBadSize for bytes that do not fit an int. */
TZO_API TzoResultCode TZO_CALL tzoiCrossCorrNormGetBufferSize(
    TzoExtent srcSize, TzoExtent patternSize, TzoAlgorithmWord algorithm, int* size);

/* ---- Squared distance ---- */

/* tzoiSqrDistanceFull_Norm, tzoiSqrDistanceSame_Norm, tzoiSqrDistanceValid_Norm: the sum of the squared
   differences between the template and the pixels under it, divided by the L2 norms of both. Where the
   squares of those pixels add up to less than 2^-23, the sum is multiplied by 2^23 instead, whatever the
   scale factor.

   Allocates.

   Returns StatusNullPointer; StatusBadSize, also for a template that is wider or higher than the source;
   StatusBadStep for a step below 1; StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u_C1RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* The value equals a + 1/a - 2c, where a is the ratio of the two norms and c the normalized
   cross-correlation, so it has no upper bound. The template {1, 2} over {10, 20} gives 405 / 50 =
   8.1 although c is 1. Unlike c, this score punishes a change of contrast. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u_C3RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* A constant fourth channel that is equal in both images gives 0, the best value, wherever the
   template lies inside the source. Adding it to the other channels does no harm there, but over
   the padding it adds a penalty of its own. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u_C4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u_AC4RSfs(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep,
    int scaleFactor);
/* At the rim the template's pixels over the padding count in full as differences. The template {3,
   4} over {0, 4} gives 9 / (5 * 4) = 0.45 although the overlapping pixel matches exactly. Over a
   window of zeros the sum 9 + 16 = 25 is multiplied by 2^23 and gives 209715200, so black windows
   rank last. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* Small values are good here, which makes the untouched fourth channel a trap: a destination
   cleared to 0 beforehand looks like a perfect match at every position if a search for the minimum
   includes that channel. Skip it, or fill it with a large value first. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceFull_Norm_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* An inverted window is the worst case among windows of equal norm: the template {1, 2} over {-1,
   -2} gives (4 + 16) / 5 = 4. Unrelated windows of the same norm, whose products cancel, give 2. */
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
/* Dividing by both norms removes the influence of the template's size, so an acceptance limit can
   be kept for larger templates. {1, 2} over {2, 2} gives 1 / (sqrt(5) * sqrt(8)) = 0.158, and the
   same pixels twice over give 2 / (sqrt(10) * sqrt(16)) = 0.158 as well. */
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
/* The score jumps at the darkness limit. For a template whose squares add up to 1, a window just
   above 2^-23 gives about 1 / sqrt(2^-23) = 2896, one just below it about 2^23 = 8388608. Do not
   interpolate or average scores across such places. */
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
/* Choose scaleFactor for the range of distances that matters: -5 stores steps of 1/32 and reaches
   255 / 32 = 7.97 before it saturates. Good matches lie near 0, so losing the top of the range is
   usually harmless, while coarse steps at the bottom are not. */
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
/* The padding makes positions near the border look worse than they are. The template {1, 1, 1}
   over a flat source of 1 gives 1 / (sqrt(3) * sqrt(2)) = 0.41 at x = 0, where it sees {0, 1, 1},
   and 0 further inside. */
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
/* The padding is 0 whatever the pixels mean. In data whose background lies at 1000, for example,
   windows over the border see a strong step that the scene does not have. Take the background off
   source and template first, or use the Valid form. */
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
/* Rounding strikes at the good end of the scale: with a scaleFactor of 0, distances from 0 to 0.5
   are all stored as 0, so an exact match cannot be told from a fair one. A negative scaleFactor
   separates them. */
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
/* Look for the minimum, not the maximum as with tzoiCrossCorr. Small changes of exposure cost
   little: a window 1.1 times as bright as the template gives 0.1 * 0.1 / 1.1 = 0.009. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u32f_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* A black window is judged per channel: where the source is 0 in one channel only, that channel's
   sum is multiplied by 2^23 while the other two stay ordinary distances. A sum over the three is
   then ruled by that one channel. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u32f_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u32f_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceValid_Norm_8u32f_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcSize, const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep);
/* Adding the same offset to source and template leaves the squared differences alone but changes
   the norms, and so the score. {1, 2} over {2, 1} gives 2 / 5 = 0.4 as 8s; moved to 8u as {129,
   130} over {130, 129} it gives 2 / 33541 = 0.00006. */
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
/* Because integer sums are exact up to the template size stated at the top, an unchanged copy of
   the template gives exactly 0. A test for 0 is therefore meaningful here, which it is not for
   32f. */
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
/* Rounding in the double sums may leave a tiny value instead of 0 for an exact copy of the
   template. Compare with a small tolerance rather than with 0. */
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

/* tzoiSqrDistanceNorm: the same, with shape and normalization in `algorithm`: TzoResultFull, TzoResultSame or
   TzoResultValid, plus TzoNormalizeNone for the plain sum or TzoNormalize. TzoAlgorithmDirect and
   TzoAlgorithmFFT are accepted and change nothing.

   Does not allocate. `buffer` may have any alignment.

   Returns StatusNullPointer; StatusBadSize as above; StatusBadStep for a step below 1; StatusNullPointer for
   the buffer; StatusBadAlgType. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceNorm_8u_C1RSfs(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo8u* dst, int dstStep, int scaleFactor,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
/* The buffer size comes from tzoiSqrDistanceNormGetBufferSize; the size for tzoiCrossCorrNorm
   belongs to another function and is no substitute. With TzoNormalizeNone an 8u pixel adds at most
   255 * 255 = 65025, so plain sums fit a 32f exactly for templates of up to 258 pixels and may be
   rounded beyond that. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceNorm_8u32f_C1R(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
/* With TzoNormalizeNone the sums grow with the number of template pixels, so a limit tuned for one
   template does not suit another size. One pixel that is off by 65535 adds 4294836225, which
   already needs rounding in the 32f result. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceNorm_16u32f_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcSize, const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst,
    int dstStep, TzoAlgorithmWord algorithm, Tzo8u* buffer);
/* The special treatment of dark windows belongs to TzoNormalize. With TzoNormalizeNone the
   template {3, 4} over zeros gives simply 9 + 16 = 25, and a dark window can even rank well if the
   template is dark too. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceNorm_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent srcSize,
    const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);

/* tzoiSqrDistanceNormGetBufferSize: the bytes of `buffer` for tzoiSqrDistanceNorm with the same sizes and
   algorithm.

   Returns StatusNullPointer; StatusBadSize as above; StatusBadAlgType; StatusOrderTooLarge, with a size of 0,
   for a template wider than 2^28 or higher than 2^27; StatusBadSize for bytes that do not fit an int. */
TZO_API TzoResultCode TZO_CALL tzoiSqrDistanceNormGetBufferSize(
    TzoExtent srcSize, TzoExtent patternSize, TzoAlgorithmWord algorithm, int* size);

/* ---- Absolute differences ---- */

/* tzoiSAD: the sum of the absolute differences between the template and the pixels under it. `shape` must be
   TzoResultValid; nothing is written if the template is larger than the source. Integer sums are exact, then
   multiplied by 2^-scaleFactor, rounded once, halves to even, and saturated. Sums of 32f are made in single
   precision, pixel after pixel.

   Does not allocate, and does not use `buffer`, which may be null.

   Returns StatusNullPointer; StatusBadStep for a step below 1, or one that is no multiple of the size of a
   value; StatusBadSize; StatusNotSupported for another shape, or where the destination overlaps source or
   template; StatusBadArgument for a negative scale factor. */
TZO_API TzoResultCode TZO_CALL tzoiSAD_8u32s_C1RSfs(const Tzo8u* src, int srcStep, TzoExtent srcSize,
    const Tzo8u* pattern, int patternStep, TzoExtent patternSize, Tzo32s* dst, int dstStep,
    TzoAlgorithmWord shape, int scaleFactor, Tzo8u* buffer);
/* A pixel adds at most 65535, so sums fit the 32s result without scaling for templates of up to
   32768 pixels, such as 256 x 128. For 256 x 256 the largest sum is 65536 * 65535 = 4294901760,
   and a scaleFactor of 1 halves it to 2147450880, which fits. A 32f copy of the results holds
   integers exactly only up to 2^24, so close sums above that may tie. */
TZO_API TzoResultCode TZO_CALL tzoiSAD_16u32s_C1RSfs(const Tzo16u* src, int srcStep, TzoExtent srcSize,
    const Tzo16u* pattern, int patternStep, TzoExtent patternSize, Tzo32s* dst, int dstStep,
    TzoAlgorithmWord shape, int scaleFactor, Tzo8u* buffer);
/* Two 16s pixels can differ by 32767 + 32768 = 65535, so the limits on the template's size are
   those of 16u although the pixels are signed. Rounding takes halves to the even neighbour: with a
   scaleFactor of 1 a sum of 5 is stored as 2 and a sum of 7 as 4. */
TZO_API TzoResultCode TZO_CALL tzoiSAD_16s32s_C1RSfs(const Tzo16s* src, int srcStep, TzoExtent srcSize,
    const Tzo16s* pattern, int patternStep, TzoExtent patternSize, Tzo32s* dst, int dstStep,
    TzoAlgorithmWord shape, int scaleFactor, Tzo8u* buffer);
/* Summing in single precision makes the result depend on the order of the pixels, and small
   differences get lost beside a large sum: once it has reached 2^24 = 16777216, adding 1 no longer
   changes it. Keep values or templates small where close candidates matter. There is no scale
   factor, and the 32f results need no conversion before a search for the minimum. */
TZO_API TzoResultCode TZO_CALL tzoiSAD_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent srcSize,
    const Tzo32f* pattern, int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord shape, Tzo8u* buffer);

/* tzoiSADGetBufferSize: the bytes of `buffer` for tzoiSAD, always 0.

   Returns StatusNullPointer; StatusBadSize; StatusBadDataType; StatusNotSupported for another shape than
   TzoResultValid, or other than one channel. */
TZO_API TzoResultCode TZO_CALL tzoiSADGetBufferSize(TzoExtent srcSize, TzoExtent patternSize,
    TzoPixelType type, int channels, TzoAlgorithmWord shape, int* size);

#ifdef __cplusplus
}
#endif

#endif

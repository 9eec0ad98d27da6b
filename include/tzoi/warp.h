/* Warps: images moved, turned, sheared and bent by a transform, or by maps.

   A pixel is a point: that in column 3 of row 2 lies at (3, 2). Images are given by their first pixel, regions and
   transforms count from there. A warp takes the source region to the destination; there it writes the pixels that lie
   on the region's image, edges included, and in the destination region. All other pixels stay as they are. Each pixel
   is interpolated at the source point that the transform takes to it, and depends on that point alone:

       TzoInterpNearest          the closest pixel
       TzoInterpLinear           between the 2 closest columns and rows
       TzoInterpCubic            the cubic through the 4 closest
       TzoInterpCubicCatmullRom  a smoother cubic of the same 4
       TzoInterpLanczos          the 6 closest, weighted by a windowed sinc; only for maps

   The last two repeat the image's last pixels beyond its border. All may look beyond the source region, never beyond the
   source image. Where that is too small for a method, a simpler one takes its place.

   TzoInterpSmoothEdge may be added: then each pixel just outside a slanted edge is mixed with its neighbour inside, by
   how close the edge passes. That includes the fourth channel of AC4 images, which warps leave alone otherwise.

   Integer results are saturated, and rounded by rules that differ between the kinds of transform:

                                    affine              bilinear, perspective   maps
       nearest, halfway between     the later pixel *   the even pixel          the later pixel
       8u linear                    halves up           truncated **            truncated **
       8u cubic                     halves up           halves up               halves up
       all others                   halves to even, or as the processor's rounding mode says

       *  The even one for 64f. Ties that go to the even pixel follow the rounding mode too.
       ** After 33 / 2^20 is added. With smooth edges, maps round 8u like all others.

   Affine warps other than the Back and Quad forms leave the floating-point exception flags as they were. No warp
   allocates memory.

   After the errors of the arguments, these results say that nothing was written: StatusSingularTransform;
   WarningNoIntersection if the source region lies outside the image; StatusRectTooSmall if a forward warp is
   given a region one pixel wide or high; WarningNoDestination if the region's image misses the destination
   region. StatusOk does not promise a pixel: a thin image may pass between them. */
#ifndef TZOI_WARP_H
#define TZOI_WARP_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Planar images are an array of planes with one step. */
#define TZO_PIXELS_C1(T, name) T* name
#define TZO_PIXELS_C3(T, name) T* name
#define TZO_PIXELS_C4(T, name) T* name
#define TZO_PIXELS_AC4(T, name) T* name
#define TZO_PIXELS_P3(T, name) T* const name[3]
#define TZO_PIXELS_P4(T, name) T* const name[4]
#define TZO_WARP_SRC(T, layout)                                                                              \
    TZO_PIXELS_##layout(const T, src), TzoExtent srcSize, int srcStep, TzoRegion srcRoi
#define TZO_WARP_DST(T, layout) TZO_PIXELS_##layout(T, dst), int dstStep, TzoRegion dstRoi

/* From one quadrangle to another, by a transform of any kind. */
#define TZO_WARP_QUAD(name, T, layout)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(TZO_WARP_SRC(T, layout), const double srcQuad[4][2],                 \
                                        TZO_WARP_DST(T, layout), const double dstQuad[4][2],                 \
                                        TzoInterpMode interpolation);

/* ---- Affine transforms ---- */

#define TZO_WARP_AFFINE(name, T, layout)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(TZO_WARP_SRC(T, layout), TZO_WARP_DST(T, layout),                    \
                                        const double coeffs[2][3], TzoInterpMode interpolation);

/* The source point (x, y) goes to (c00 * x + c01 * y + c02, c10 * x + c11 * y + c12). */
#include "tzoi/warpaffine.inc"

/* The destination point (x, y) comes from (c00 * x + c01 * y + c02, c10 * x + c11 * y + c12). Without the Catmull-Rom
   cubic and without smooth edges. A source region one pixel wide or high gives StatusSingularTransform. */
#include "tzoi/warpaffineback.inc"
#undef TZO_WARP_AFFINE

/* The first three corners of a quadrangle go to those of another. If the fourth does not, the result is
   WarningQuadNotAffine, and pixels may come from outside the source image: the cubic leaves those alone that are
   more than one pixel away. Without the Catmull-Rom cubic. */
#include "tzoi/warpaffinequad.inc"

/* The source point (x, y) goes to (x + xShear * y + xShift, yShear * x + y + yShift). */
#define TZO_SHEAR(name, T, layout)                                                                           \
    TZO_API TzoResultCode TZO_CALL name(TZO_WARP_SRC(T, layout), TZO_WARP_DST(T, layout), double xShear,     \
                                        double yShear, double xShift, double yShift,                         \
                                        TzoInterpMode interpolation);
#include "tzoi/shear.inc"
#undef TZO_SHEAR

/* Turned by an angle in degrees, counter-clockwise as seen on the screen: the source point (x, y) goes to
   (x * cos + y * sin + xShift, y * cos - x * sin + yShift). Half and quarter turns with whole shifts move pixels as they
   are, whatever the interpolation; if they miss the destination region, the result is WarningNoIntersection. */
#define TZO_ROTATE(name, T, layout)                                                                          \
    TZO_API TzoResultCode TZO_CALL name(TZO_WARP_SRC(T, layout), TZO_WARP_DST(T, layout), double angle,      \
                                        double xShift, double yShift, TzoInterpMode interpolation);
#include "tzoi/rotate.inc"
#undef TZO_ROTATE

/* The same about a point, which stays where it is. */
#define TZO_ROTATE(name, T, layout)                                                                          \
    TZO_API TzoResultCode TZO_CALL name(TZO_WARP_SRC(T, layout), TZO_WARP_DST(T, layout), double angle,      \
                                        double xCenter, double yCenter, TzoInterpMode interpolation);
#include "tzoi/rotatecenter.inc"
#undef TZO_ROTATE

/* ---- Bilinear transforms ----

   They keep steps along rows and columns equal, and bend other lines. Methods are those of affine warps without the
   Catmull-Rom cubic; where c00 and c10 are 0, the transform is affine, and so is the warp. */

#define TZO_WARP_BILINEAR(name, T, layout)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(TZO_WARP_SRC(T, layout), TZO_WARP_DST(T, layout),                    \
                                        const double coeffs[2][4], TzoInterpMode interpolation);

/* The source point (x, y) goes to (c00 * x * y + c01 * x + c02 * y + c03, c10 * x * y + c11 * x + c12 * y + c13). */
#include "tzoi/warpbilinear.inc"

/* The destination point (x, y) comes from there. Without smooth edges. */
#include "tzoi/warpbilinearback.inc"
#undef TZO_WARP_BILINEAR

/* One quadrangle goes to another: both are the image of a square, and so of each other. Edges are smooth only if the
   first lies within the source region, and the second is no upright rectangle (within 1e-10 of its coordinates). */
#include "tzoi/warpbilinearquad.inc"

/* ---- Perspective transforms ----

   They keep lines straight. The horizon is the line that a transform takes to infinity. Coefficients that are not
   finite give StatusSingularTransform. */

#define TZO_WARP_PERSPECTIVE(name, T, layout)                                                                \
    TZO_API TzoResultCode TZO_CALL name(TZO_WARP_SRC(T, layout), TZO_WARP_DST(T, layout),                    \
                                        const double coeffs[3][3], TzoInterpMode interpolation);

/* The source point (x, y) goes to ((c00 * x + c01 * y + c02) / w, (c10 * x + c11 * y + c12) / w), where
   w = c20 * x + c21 * y + c22. Takes all methods but Lanczos. A source region that reaches the horizon gives
   StatusSingularTransform; one that all but touches it is warped as by the form below. */
#include "tzoi/warpperspective.inc"

/* The destination point (x, y) comes from there. Without the Catmull-Rom cubic and without smooth edges. Either
   region may reach or cross the horizon; if both do, the result is StatusOk even where no pixel is written. */
#include "tzoi/warpperspectiveback.inc"
#undef TZO_WARP_PERSPECTIVE

/* The four corners of one quadrangle go to those of another. Without the Catmull-Rom cubic. Edges are smooth only if the
   first lies within the source region. */
#include "tzoi/warpperspectivequad.inc"
#undef TZO_WARP_QUAD

/* ---- Maps ----

   Each pixel of the destination region comes from the source point that two maps name for it: 64f numbers for 64f images,
   else 32f. If that lies in the source region, edges included, the pixel is interpolated there; if not, it stays as it is.
   `dst` points at the region's first pixel. Takes all methods.

   With TzoInterpSmoothEdge, points up to one pixel outside the source region mix the pixel on its edge with what the
   destination holds, the more of that the further they are.

   A point that is not a number lies outside, with two exceptions: the smoother cubic, and Lanczos for all types but 64f,
   write NaN, and 0 into integers. */

#define TZO_MAP_Tzo8u Tzo32f
#define TZO_MAP_Tzo16u Tzo32f
#define TZO_MAP_Tzo16s Tzo32f
#define TZO_MAP_Tzo32f Tzo32f
#define TZO_MAP_Tzo64f Tzo64f
#define TZO_REMAP(name, T, layout)                                                                           \
    TZO_API TzoResultCode TZO_CALL name(TZO_WARP_SRC(T, layout), const TZO_MAP_##T* xMap, int xMapStep,      \
                                        const TZO_MAP_##T* yMap, int yMapStep, TZO_PIXELS_##layout(T, dst),  \
                                        int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
#include "tzoi/remap.inc"
#undef TZO_REMAP
#undef TZO_MAP_Tzo8u
#undef TZO_MAP_Tzo16u
#undef TZO_MAP_Tzo16s
#undef TZO_MAP_Tzo32f
#undef TZO_MAP_Tzo64f

#undef TZO_WARP_SRC
#undef TZO_WARP_DST
#undef TZO_PIXELS_C1
#undef TZO_PIXELS_C3
#undef TZO_PIXELS_C4
#undef TZO_PIXELS_AC4
#undef TZO_PIXELS_P3
#undef TZO_PIXELS_P4

#ifdef __cplusplus
}
#endif

#endif

/* Images through maps: each destination pixel comes from the source point that two maps name for it.

   A pixel is a point: that in column 3 of row 2 lies at (3, 2), counted from the first pixel of the source image. Maps hold
   a number for each pixel of the destination region: 64f for 64f images, else 32f. A pixel whose point lies in the source
   region, edges included, is interpolated there; all others stay as they are.

       TzoInterpNearest          the closest pixel
       TzoInterpLinear           between the 2 closest columns and rows
       TzoInterpCubic            the cubic through the 4 closest
       TzoInterpCubicCatmullRom  a smoother cubic of the same 4
       TzoInterpLanczos          the 6 closest, weighted by a windowed sine

   The last two repeat the image's last pixels beyond its border; all may look beyond the source region, never beyond the
   image. Where the image is too small for a method, a simpler one takes its place.

   TzoInterpSmoothEdge may be added: then points up to one pixel outside the source region mix the pixel on its edge with
   what the destination holds, the more of that the further they are.

   A point that is not a number lies outside, with two exceptions: the smoother cubic, and Lanczos for all types but 64f,
   write NaN, and 0 into integers. */
#ifndef TZOI_REMAP_H
#define TZOI_REMAP_H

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
#define TZO_MAP_Tzo8u Tzo32f
#define TZO_MAP_Tzo16u Tzo32f
#define TZO_MAP_Tzo16s Tzo32f
#define TZO_MAP_Tzo32f Tzo32f
#define TZO_MAP_Tzo64f Tzo64f
#define TZO_REMAP(name, T, layout)                                                                           \
    TZO_API TzoResultCode TZO_CALL name(TZO_PIXELS_##layout(const T, src), TzoExtent srcSize, int srcStep,   \
                                        TzoRegion srcRoi, const TZO_MAP_##T* xMap, int xMapStep,             \
                                        const TZO_MAP_##T* yMap, int yMapStep, TZO_PIXELS_##layout(T, dst),  \
                                        int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
#include "tzoi/remap.inc"
#undef TZO_REMAP
#undef TZO_MAP_Tzo8u
#undef TZO_MAP_Tzo16u
#undef TZO_MAP_Tzo16s
#undef TZO_MAP_Tzo32f
#undef TZO_MAP_Tzo64f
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

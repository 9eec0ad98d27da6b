/* Image processing in memory: all functions of the library. These conventions hold unless a family's comment
   says otherwise.

   Names     tzoiAdd_8u_C3RSfs is the operation (Add), the type of a channel (8u), the layout (C3) and the
             form: R works on a region, I in place, M with a mask, and Sfs multiplies the result by
             2^-scaleFactor. C1 to C4 are interleaved channels, P3 and P4 planes. AC4 has four channels and
             leaves the destination's fourth, alpha, as it was.

   Regions   An image is a pointer to the first pixel of a region of interest, and a step; `roiSize` is the
             region's size in pixels. To work on a part of an image, point into it and keep the step. x grows
             to the right and y downward. Nothing outside the destination region is written. Source and
             destination must not overlap in part, nor at all in warps, remaps and resizes.

   Steps     A step is the distance from one row to the next in bytes, not in pixels. Any memory serves, at
             any alignment; tzoiMalloc gives the alignment that is fastest.

   Margins   A filter reads the neighbours of each pixel, so it reads OUTSIDE the source region: a centred
             5 x 5 mask reads two pixels beyond every side. Those pixels must exist, and the library cannot
             check that they do. Either shrink the region, or pad the image first (tzoiCopyReplicateBorder),
             or call a function that takes a TzoBorderMode and extrapolates them.

   Buffers   A plan, a state or a work buffer is the caller's memory: ask the family's GetSize or
             GetBufferSize function, allocate, and call its Init function if it has one. A work buffer serves
             one call at a time. Functions that allocate say so; they use tzoMalloc (tzocore.h).

   Statuses  0 is success. An error is below 0, and no pixel has been written. A warning is above 0, and the
             call has run to its end. Each family lists its statuses in the order of its checks; unless it
             says more, StatusNullPointer means a null pointer and StatusBadSize a width or height below 1.

   Numbers   Integer results saturate. No function raises SIGFPE, even where exceptions are unmasked, and
             each leaves the rounding mode and the exception masks as it found them; it may set the sticky
             exception flags. Results are described for the default mode, round to nearest. In other rounding
             modes, results may differ in their last digits, even on flat images, and so cross thresholds;
             zeros may be negative.

   Threads   The library starts no thread and keeps no state. Calls that write different memory may run at
             the same time. AC4 forms may write alpha back as they found it, so no other thread may write it
             meanwhile. A thread needs 256 KiB of free stack for a call. */
#ifndef TZOI_H
#define TZOI_H

/* clang-format off */

/* Basics */
#include "tzoi/types.h"          /* pixel types, sizes, statuses, argument codes */
#include "tzoi/memory.h"         /* aligned memory for images */
#include "tzoi/version.h"        /* the release of the library */
#include "tzoi/copy.h"           /* copies, fills, padding, channel order, transposes */
#include "tzoi/convert.h"        /* pixel types and ranges, 1-bit images, test images, noise */

/* Pixel by pixel */
#include "tzoi/arith.h"          /* sums, differences, products, quotients, dot products */
#include "tzoi/elementary.h"     /* squares, roots, exp, ln; magnitude and phase */
#include "tzoi/logic.h"          /* bitwise logic and shifts */
#include "tzoi/alpha.h"          /* alpha compositing, premultiplication, colour keys */
#include "tzoi/lut.h"            /* look-up tables and palettes */
#include "tzoi/compare.h"        /* comparisons that give masks (binarising); minimum and maximum of images */
#include "tzoi/threshold.h"      /* fixed and adaptive thresholds, Otsu's method */

/* Measurements */
#include "tzoi/stats.h"          /* sums, means, extremes, counts, SSIM */
#include "tzoi/norm.h"           /* norms of images and of their differences */
#include "tzoi/histogram.h"      /* histograms */
#include "tzoi/moments.h"        /* spatial, central and Hu moments */
#include "tzoi/match.h"          /* template matching: correlation, squared distance, SAD */
#include "tzoi/features.h"       /* local binary patterns, histograms of oriented gradients */

/* Filters */
#include "tzoi/filter.h"         /* linear filters with any kernel */
#include "tzoi/fixedfilter.h"    /* Gaussian blur, Sobel, Scharr, Laplace and other fixed kernels */
#include "tzoi/gradient.h"       /* gradient vectors, magnitudes and directions */
#include "tzoi/box.h"            /* mean, minimum and maximum over a rectangle */
#include "tzoi/median.h"         /* median filters */
#include "tzoi/morph.h"          /* dilation and erosion */
#include "tzoi/conv.h"           /* convolution of two images */
#include "tzoi/restore.h"        /* bilateral and Wiener filters, deconvolution, deinterlacing */

/* Geometry */
#include "tzoi/mirror.h"         /* flips */
#include "tzoi/resize.h"         /* resizing: nearest, linear, cubic, Lanczos, antialiased, area */
#include "tzoi/resizesqrpixel.h" /* resizing by factors and shifts */
#include "tzoi/resizeyuv.h"      /* resizing 4:2:2 and 4:2:0 images */
#include "tzoi/resample.h"       /* resampling with long fixed-point filters */
#include "tzoi/warp.h"           /* rotation, shear, affine, bilinear and perspective warps, remapping */
#include "tzoi/warpplan.h"       /* affine warps with a plan and borders */
#include "tzoi/geometry.h"       /* coefficients and bounding boxes of warps */

/* Frequencies */
#include "tzoi/fourier.h"        /* FFT and DFT */
#include "tzoi/spectrum.h"       /* arithmetic on packed spectra */
#include "tzoi/window.h"         /* Bartlett and Hamming windows */
#include "tzoi/dct.h"            /* discrete cosine transforms */
#include "tzoi/dct8x8.h"         /* DCT and zigzag order of 8 x 8 blocks */
#include "tzoi/wavelet.h"        /* wavelet transforms */

/* clang-format on */

#endif

// A row shifted by fractions of a pixel: four-point Lagrange interpolation with the same weights throughout.
#pragma once

#include "frame/image.h"

namespace tzo::spare {

// Where a point lies in its window of 4 x 4 pixels: from 0, the first column or row, to 3, the last.
struct WindowPosition {
    float x, y;
};

// Element i of `dst` is interpolated from the window that begins with element i of `src`, whose columns are
// `pixelStride` elements apart. 8u takes the position to the nearest 1/512, has weights of 14 fraction bits,
// rounds halves up and saturates.
void ownInterpCubicShift(Image<const Tzo8u> src, Tzo8u* dst, int len, WindowPosition position,
                         int pixelStride);
void ownInterpCubicShift(Image<const Tzo32f> src, Tzo32f* dst, int len, WindowPosition position,
                         int pixelStride);

// The same for each plane.
template <class T>
void ownInterpCubicShift_P(const T* const* src, int srcStep, T* const* dst, int len, WindowPosition position,
                           int planes)
{
    for (int p = 0; p < planes; ++p) ownInterpCubicShift({src[p], srcStep}, dst[p], len, position, 1);
}

} // namespace tzo::spare

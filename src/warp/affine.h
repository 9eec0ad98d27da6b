// Affine transforms, and the warps that end in one.
#pragma once

#include "warp/call.h"

namespace tzo::warp {

struct Affine {
    double xx, xy, x0, yx, yy, y0; // x' = xx * x + xy * y + x0; y' = yx * x + yy * y + y0

    static Affine from(const double rows[2][3])
    {
        return {rows[0][0], rows[0][1], rows[0][2], rows[1][0], rows[1][1], rows[1][2]};
    }
    Point operator()(Point p) const { return {xx * p.x + xy * p.y + x0, yx * p.x + yy * p.y + y0}; }
    Quad operator()(const Quad& q) const
    {
        return {{(*this)(q[0]), (*this)(q[1]), (*this)(q[2]), (*this)(q[3])}};
    }
    bool isSingular() const { return areEqual(xx * yy, xy * yx); }

    // As a map of destination pixels.
    auto row(Tzo32s y) const
    {
        return [ofX = xx, ofY = yx, x0 = xy * y + x0, y0 = yy * y + y0](auto x) {
            return std::pair(x * ofX + x0, x * ofY + y0);
        };
    }
};

// From the corners of a rectangle to the first three of a quadrangle, and back.
Affine toQuad(Box rectangle, const Quad& quad);
Affine fromQuad(const Quad& quad, Box rectangle);

// The transform takes the source to the destination; that of `Back` takes the destination to the source.
TzoResultCode warpAffine(const Call& call, const Affine& transform);
TzoResultCode warpAffineBack(const Call& call, const Affine& transform);

// How its points are interpolated, for each type.
template <class T> Format affineFormat();

} // namespace tzo::warp

// The transforms of warps. Each takes points to points, and as a map (warp/map.h) destination pixels to where
// they come from.
#pragma once

#include "frame/simd/lanes.h"
#include "warp/quad.h"

#include <utility>

namespace tzo::warp {

// Where a transform takes the corners of a rectangle.
template <class Transform> Quad mapped(const Transform& transform, const Quad& q)
{
    return {transform(q[0]), transform(q[1]), transform(q[2]), transform(q[3])};
}

// An angle in degrees, from 0 to less than 360.
double normalizedAngle(double angle);

struct Affine {
    double xx, xy, x0, yx, yy, y0; // x' = xx * x + xy * y + x0; y' = yx * x + yy * y + y0

    static Affine from(const double rows[2][3])
    {
        return {rows[0][0], rows[0][1], rows[0][2], rows[1][0], rows[1][1], rows[1][2]};
    }
    // By an angle in degrees, counter-clockwise as seen on the screen, then shifted. Quarter turns are exact.
    static Affine rotation(double angle, double xShift, double yShift);
    // Takes the corners of a rectangle to the first three of a quadrangle.
    static Affine toQuad(const Quad& rectangle, const Quad& quad);

    Point operator()(Point p) const { return {xx * p.x + xy * p.y + x0, yx * p.x + yy * p.y + y0}; }
    bool isSingular() const { return areEqual(xx * yy, xy * yx); }
    // Scales and shifts stay exact where they can be, and with them points halfway between pixels.
    Affine inverse() const
    {
        const double area = xx * yy - xy * yx, a = yy / area, b = -xy / area, c = -yx / area, d = xx / area;
        return {a, b, -(a * x0 + b * y0), c, d, -(c * x0 + d * y0)};
    }

    auto row(Tzo32s y) const
    {
        return [ofX = xx, ofY = yx, x0 = xy * y + x0, y0 = yy * y + y0](auto x) {
            return std::pair(x * ofX + x0, x * ofY + y0);
        };
    }
};

// Each coordinate is linear in x and in y: it has a term in x * y.
struct Bilinear {
    static constexpr bool hasExactNearest = true; // see Map
    struct Coordinate {
        double both, x, y, one; // the coefficients of x * y, x, y and 1
    };
    Coordinate toX, toY;

    static Bilinear from(const double rows[2][4])
    {
        const auto row = [&](int i) { return Coordinate{rows[i][0], rows[i][1], rows[i][2], rows[i][3]}; };
        return {row(0), row(1)};
    }
    static Bilinear toQuad(const Quad& rectangle, const Quad& quad);

    // Of numbers, or of lanes.
    template <class X> std::pair<X, X> at(X x, X y) const
    {
        const auto value = [&](const Coordinate& c) { return (y * c.both + c.x) * x + (y * c.y + c.one); };
        return {value(toX), value(toY)};
    }
    Point operator()(Point p) const
    {
        const auto [x, y] = at(p.x, p.y);
        return {x, y};
    }
    // Without terms in x * y it is affine.
    bool isAffine() const { return toX.both == 0 && toY.both == 0; }
    Affine affine() const { return {toX.x, toX.y, toX.one, toY.x, toY.y, toY.one}; }

    auto row(Tzo32s y) const
    {
        const auto line = [y](const Coordinate& c) { return std::pair(c.both * y + c.x, c.y * y + c.one); };
        return [x = line(toX), y = line(toY)](auto column) {
            return std::pair(column * x.first + x.second, column * y.first + y.second);
        };
    }
};

// Inverse bilinear interpolation, from a quadrangle back to its rectangle: the root of a quadratic equation,
// in a form that stays stable for sides that are parallel or nearly so.
class BilinearInverse {
public:
    BilinearInverse(const Quad& rectangle, const Quad& quad);

    auto row(Tzo32s y) const
    {
        return [this, down = y - corner.y](auto x) {
            using Lanes = decltype(x);
            const Lanes right = x - corner.x;
            const auto crossWith = [&](Point side) { return right * side.y - Lanes(side.x * down); };
            const Lanes toColumn = crossWith(firstColumn), toRow = crossWith(firstRow),
                        twist = crossWith(bend);
            // The Jacobian determinant here, relative to that at the first corner.
            const Lanes stretch = sqrt(max((twist - 1.0) * (twist - 1.0) + toColumn * stretchPerColumn, 0.0));
            const Lanes ofColumn = stretch + 1.0 - twist, ofRow = stretch + 1.0 + twist;
            const Lanes share = Lanes(2) / (ofColumn * ofRow);
            return std::pair(toColumn * ofRow * share + origin.x, toRow * ofColumn * share + origin.y);
        };
    }

private:
    Point origin; // of the rectangle
    Point corner; // the first of the quadrangle
    // The sides that begin there and how far the opposite ones differ from them, scaled so that `crossWith`
    // counts columns and rows where the quadrangle is a parallelogram.
    Point firstRow, firstColumn, bend;
    double stretchPerColumn;
};

struct Perspective {
    // x' = (m[0] . (x, y, 1)) / (m[2] . (x, y, 1)); y' = (m[1] . (x, y, 1)) / (m[2] . (x, y, 1))
    double m[3][3];

    static Perspective from(const double rows[3][3]);
    static Perspective toQuad(const Quad& rectangle, const Quad& quad);

    Point operator()(Point p) const
    {
        const auto dot = [&](int i) { return m[i][0] * p.x + m[i][1] * p.y + m[i][2]; };
        return {dot(0) / dot(2), dot(1) / dot(2)};
    }
    bool isSingular() const;
    // The inverse, and the composition: this after `first`.
    Perspective inverse() const;
    Perspective operator*(const Perspective& first) const;

    auto row(Tzo32s y) const
    {
        return [this, y](auto x) {
            const auto dot = [&](int i) { return x * m[i][0] + (m[i][1] * y + m[i][2]); };
            const auto share = decltype(x)(1) / dot(2);
            return std::pair(dot(0) * share, dot(1) * share);
        };
    }
};

} // namespace tzo::warp

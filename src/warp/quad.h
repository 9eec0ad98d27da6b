// The geometry of warps: points, quadrangles, and the pixels that they cover.
#pragma once

#include "frame/checks.h"

#include <algorithm>
#include <array>

namespace tzo::warp {

struct Point {
    double x, y;
};

// The corners of a rectangle, clockwise from the top left one, or where a transform takes them.
using Quad = std::array<Point, 4>;

// Coordinates that differ by no more are the same: in pixels, far above all rounding errors, also those of
// callers who turn corners by themselves, and far below what anyone can see.
inline constexpr double tolerance = 1e-6;

// Regions that callers give may reach beyond the image, but not before its first pixel.
template <class... R> constexpr TzoResultCode checkRegion(R... regions)
{
    return ((regions.x < 0 || regions.y < 0) || ...) ? StatusBadSize : checkSize(regions...);
}

// Columns and rows, the last ones included.
struct Box {
    Tzo32s left, top, right, bottom;

    bool holds(Point p, double margin = 0) const
    {
        return left - margin <= p.x && p.x <= right + margin && top - margin <= p.y && p.y <= bottom + margin;
    }
};

inline Quad cornersOf(double left, double top, double right, double bottom)
{
    return {{{left, top}, {right, top}, {right, bottom}, {left, bottom}}};
}
inline Quad cornersOf(Box box) { return cornersOf(box.left, box.top, box.right, box.bottom); }
inline Quad quadAt(const double corners[4][2])
{
    return {{{corners[0][0], corners[0][1]},
             {corners[1][0], corners[1][1]},
             {corners[2][0], corners[2][1]},
             {corners[3][0], corners[3][1]}}};
}

inline double cross(Point a, Point b) { return a.x * b.y - a.y * b.x; }
inline Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }

// Whether the corners turn as those of a rectangle do, clockwise where rows run downward.
inline bool isClockwise(const Quad& q) { return cross(q[3] - q[2], q[0] - q[3]) > 0; }
bool isConvex(const Quad& quad);
// Whether it is a rectangle along rows and columns, listed clockwise from its top left corner.
bool isUpright(const Quad& quad);

// Whether a - b is 0 but for rounding, measured by a, or by the size of what they are parts of. So singular
// transforms and parallel sides are found.
bool areEqual(double a, double b, double size = 0);
// The longest side of a quadrangle, along rows or columns.
double sizeOf(const Quad& quad);

// A convex polygon, and the pixels of a region that lie on it, or miss it by no more than `reach` in x and y.
class Polygon {
public:
    Polygon(const Quad& quad, Box region, double reach = tolerance);

    // The part within the region or no more than `margin` beyond it, and where a transform takes that.
    Polygon clipped(double margin = 0) const;
    template <class Transform> Polygon mapped(const Transform& transform, Box region) const
    {
        Polygon to = *this;
        std::transform(begin(), end(), to.points, transform);
        to.region = region;
        return to;
    }

    const Point* begin() const { return points; }
    const Point* end() const { return points + count; }

    // The bounding box of its pixels; empty if right < left or bottom < top.
    Box bounds() const;
    // The scanline of a row of that box; empty if last < first.
    struct Run {
        Tzo32s first, last;
    };
    Run row(Tzo32s y) const;
    // Whether a pixel lies on it. The pixel's row must be one of the region's.
    bool holds(Point pixel) const;

private:
    void clip(double Point::* across, double Point::* along, double bound, double inward);

    static constexpr int most = 20; // each clipping line may add half as many points
    Box region;
    double reach;
    int count = 0;
    Point points[most];
};

} // namespace tzo::warp

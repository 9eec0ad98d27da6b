// The geometry of warps: points, quadrangles, and the pixels that they cover.
#pragma once

#include "frame/checks.h"

#include <array>

namespace tzo::warp {

struct Point {
    double x, y;
};

// The corners of a rectangle, clockwise from the top left one, or where a transform takes them.
using Quad = std::array<Point, 4>;

// Regions that callers give may reach beyond the image, but not before its first pixel.
template <class... R> constexpr TzoResultCode checkRegion(R... regions)
{
    return ((regions.x < 0 || regions.y < 0) || ...) ? StatusBadSize : checkSize(regions...);
}

// Columns and rows, the last ones included.
struct Box {
    Tzo32s left, top, right, bottom;

    bool holds(Point p) const { return left <= p.x && p.x <= right && top <= p.y && p.y <= bottom; }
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
// Whether its sides follow rows and columns, but for rounding.
bool isUpright(const Quad& quad);

// Whether a - b is 0 but for rounding, measured by a. So singular transforms and parallel sides are found.
bool areEqual(double a, double b);

// The part of a convex quadrangle that lies in a region.
class Polygon {
public:
    Polygon(const Quad& quad, Box region);

    // Removes what lies beyond a region.
    void clip(Box region);
    template <class Transform> void map(Transform transform)
    {
        for (int i = 0; i < count; ++i) points[i] = transform(points[i]);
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

private:
    void clip(double Point::* across, double Point::* along, double bound, double inward);

    static constexpr int most = 20; // each clipping line may add half as many points
    Box limits{};
    int count = 0;
    Point points[most];
};

} // namespace tzo::warp

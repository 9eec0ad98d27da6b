// Polygon clipping (Sutherland-Hodgman) and scan conversion.
#include "warp/quad.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace tzo::warp {

bool isConvex(const Quad& q)
{
    // The cross products at all corners have one sign, and none is 0.
    const auto turn = [&](int i) { return cross(q[i] - q[(i + 3) % 4], q[(i + 1) % 4] - q[i]); };
    const bool clockwise = turn(3) > 0;
    for (int i = 0; i < 4; ++i)
        if (turn(i) == 0 || (turn(i) > 0) != clockwise) return false;
    return true;
}

bool isUpright(const Quad& q)
{
    const auto firstSideRuns = [&](double Point::* along, double Point::* across) {
        return areEqual(q[0].*along, q[3].*along) && areEqual(q[1].*along, q[2].*along) &&
               areEqual(q[0].*across, q[1].*across) && areEqual(q[2].*across, q[3].*across);
    };
    return firstSideRuns(&Point::x, &Point::y) || firstSideRuns(&Point::y, &Point::x);
}

bool areEqual(double a, double b)
{
    constexpr double negligible = 1e-200, tolerance = 1e-10;
    return std::abs(a) > negligible ? std::abs((a - b) / a) <= tolerance : std::abs(b) <= tolerance;
}

Polygon::Polygon(const Quad& quad, Box region) : count(4)
{
    std::copy(quad.begin(), quad.end(), points);
    clip(region);
}

void Polygon::clip(Box region)
{
    limits = region;
    double left = INFINITY, top = INFINITY, right = -INFINITY, bottom = -INFINITY;
    for (const Point p : *this) {
        if (!std::isfinite(p.x) || !std::isfinite(p.y)) count = 0;
        left = std::min(left, p.x);
        top = std::min(top, p.y);
        right = std::max(right, p.x);
        bottom = std::max(bottom, p.y);
    }
    if (top < region.top) clip(&Point::y, &Point::x, region.top, 1);
    if (bottom > region.bottom) clip(&Point::y, &Point::x, region.bottom, -1);
    if (left < region.left) clip(&Point::x, &Point::y, region.left, 1);
    if (right > region.right) clip(&Point::x, &Point::y, region.right, -1);
}

// Keeps the side of a line to which `inward` points.
void Polygon::clip(double Point::* across, double Point::* along, double bound, double inward)
{
    const Polygon whole = *this;
    count = 0;
    const auto add = [&](Point p) {
        const bool again = count && points[count - 1].x == p.x && points[count - 1].y == p.y;
        if (!again && count < most) points[count++] = p;
    };
    for (int i = 0; i < whole.count; ++i) {
        const Point from = whole.points[i], to = whole.points[(i + 1) % whole.count];
        const double before = inward * (from.*across - bound), after = inward * (to.*across - bound);
        if ((before < 0 && after > 0) || (before > 0 && after < 0)) {
            Point crossing;
            crossing.*across = bound;
            crossing.*along =
                (bound - from.*across) * (to.*along - from.*along) / (to.*across - from.*across) +
                from.*along;
            add(crossing);
        }
        if (after >= 0) add(to);
    }
}

namespace {

bool isFurtherLeft(Point a, Point b) { return a.x < b.x; }
bool isHigher(Point a, Point b) { return a.y < b.y; }

// Never outside the limits, whatever a number is.
Tzo32s within(Tzo32s least, Tzo32s most, double x)
{
    return x >= least ? x <= most ? static_cast<Tzo32s>(x) : most : least;
}

} // namespace

Box Polygon::bounds() const
{
    if (count == 0) return {0, 0, -1, -1};
    const auto [left, right] = std::minmax_element(begin(), end(), isFurtherLeft);
    const auto [top, bottom] = std::minmax_element(begin(), end(), isHigher);
    return {within(limits.left, limits.right, std::ceil(left->x)),
            within(limits.top, limits.bottom, std::ceil(top->y)),
            within(limits.left, limits.right, std::floor(right->x)),
            within(limits.top, limits.bottom, std::floor(bottom->y))};
}

Polygon::Run Polygon::row(Tzo32s y) const
{
    double left = INFINITY, right = -INFINITY;
    const double top = std::min_element(begin(), end(), isHigher)->y;
    for (int i = 0; i < count; ++i) {
        const auto [upper, lower] = std::minmax(points[i], points[(i + 1) % count], isHigher);
        // In the row of a corner the side above it counts.
        if (upper.y == lower.y || y > lower.y || upper.y > y || (upper.y == y && y != top)) continue;
        const double x = (y - upper.y) * ((lower.x - upper.x) / (lower.y - upper.y)) + upper.x;
        left = std::min(left, x);
        right = std::max(right, x);
    }
    if (left > right) { // the polygon is a line along the row
        const auto [first, last] = std::minmax_element(begin(), end(), isFurtherLeft);
        return {within(limits.left, limits.right + 1, std::ceil(first->x)),
                within(limits.left - 1, limits.right, std::floor(last->x))};
    }
    constexpr double tolerance = 1e-13; // of columns, for what rounding did to the sides
    double first = std::ceil(left), last = std::floor(right);
    if (left + 1 - first < tolerance) --first;
    if (1 - right + last < tolerance) ++last;
    return {within(limits.left, limits.right + 1, first), within(limits.left - 1, limits.right, last)};
}

} // namespace tzo::warp

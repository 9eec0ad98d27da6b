// Polygon clipping (Sutherland-Hodgman) and scan conversion.
#include "warp/quad.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace tzo::warp {

namespace {

bool isHigher(Point a, Point b) { return a.y < b.y; }

} // namespace

bool isConvex(const Quad& q)
{
    // The cross products at all corners have one sign, and none is 0.
    const auto turn = [&](int i) { return cross(q[i] - q[(i + 3) % 4], q[(i + 1) % 4] - q[i]); };
    const bool clockwise = turn(3) > 0;
    for (int i = 0; i < 4; ++i)
        if (turn(i) == 0 || (turn(i) > 0) != clockwise) return false;
    return true;
}

double sizeOf(const Quad& q)
{
    double size = 0;
    for (int i = 0; i < 4; ++i) {
        const Point side = q[(i + 1) % 4] - q[i];
        size = std::max({size, std::abs(side.x), std::abs(side.y)});
    }
    return size;
}

bool isUpright(const Quad& q)
{
    const double size = sizeOf(q);
    const auto firstSideRuns = [&](double Point::* along, double Point::* across) {
        return areEqual(q[0].*along, q[3].*along, size) && areEqual(q[1].*along, q[2].*along, size) &&
               areEqual(q[0].*across, q[1].*across, size) && areEqual(q[2].*across, q[3].*across, size);
    };
    return firstSideRuns(&Point::x, &Point::y) || firstSideRuns(&Point::y, &Point::x);
}

bool areEqual(double a, double b, double size)
{
    constexpr double negligible = 1e-200, tolerance = 1e-10;
    if (std::abs(a - b) <= tolerance * size) return true;
    return std::abs(a) > negligible ? std::abs((a - b) / a) <= tolerance : std::abs(b) <= tolerance;
}

double toleranceOf(double terms)
{
    // Corners are off by less than two units in the last place of their terms, and what callers compute
    // before them by a few more. Huge terms say nothing about pixels.
    constexpr double units = 8, least = 1e-13, most = 1e-6;
    return std::clamp(units * std::numeric_limits<double>::epsilon() * terms, least, most);
}

Polygon::Polygon(const Quad& quad, Box region) : tolerance(toleranceOf(quad.terms)), region(region), count(4)
{
    std::copy(quad.begin(), quad.end(), points);
}

Polygon Polygon::clipped(double margin) const
{
    Polygon part = *this;
    double left = INFINITY, top = INFINITY, right = -INFINITY, bottom = -INFINITY;
    for (const Point p : *this) {
        if (!std::isfinite(p.x) || !std::isfinite(p.y)) part.count = 0;
        left = std::min(left, p.x);
        top = std::min(top, p.y);
        right = std::max(right, p.x);
        bottom = std::max(bottom, p.y);
    }
    if (top < region.top) part.clip(&Point::y, &Point::x, region.top - margin, 1);
    if (bottom > region.bottom) part.clip(&Point::y, &Point::x, region.bottom + margin, -1);
    if (left < region.left) part.clip(&Point::x, &Point::y, region.left - margin, 1);
    if (right > region.right) part.clip(&Point::x, &Point::y, region.right + margin, -1);
    return part;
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

// The whole numbers from one to another that lie in a range, whatever the two are.
Polygon::Run within(double first, double last, Tzo32s least, Tzo32s most)
{
    const auto limited = [](double x, double least, double most) {
        return static_cast<Tzo32s>(x >= least ? std::min(x, most) : least); // NaN too
    };
    return {limited(std::ceil(first), least, most + 1.0), limited(std::floor(last), least - 1.0, most)};
}

} // namespace

Box Polygon::bounds() const
{
    const double margin = 2 * tolerance; // clipping rounds, and no row with a pixel may get lost
    const Polygon part = clipped(margin);
    if (part.count == 0) return {0, 0, -1, -1};
    const auto [left, right] =
        std::minmax_element(part.begin(), part.end(), [](Point a, Point b) { return a.x < b.x; });
    const auto [top, bottom] = std::minmax_element(part.begin(), part.end(), isHigher);
    const Run columns = within(left->x - margin, right->x + margin, region.left, region.right);
    const Run rows = within(top->y - margin, bottom->y + margin, region.top, region.bottom);
    return {columns.first, rows.first, columns.last, rows.last};
}

Polygon::Run Polygon::row(Tzo32s y) const
{
    // The ends of the polygon's part between two lines, a tolerance above the row and one below.
    const double above = y - tolerance, below = y + tolerance;
    double left = INFINITY, right = -INFINITY;
    for (int i = 0; i < count; ++i) {
        const auto [upper, lower] = std::minmax(points[i], points[(i + 1) % count], isHigher);
        if (lower.y < above || upper.y > below) continue;
        const double slope = (lower.x - upper.x) / (lower.y - upper.y);
        const double from = above > upper.y ? (above - upper.y) * slope + upper.x : upper.x;
        const double to = below < lower.y ? (below - upper.y) * slope + upper.x : lower.x;
        left = std::min({left, from, to});
        right = std::max({right, from, to});
    }
    return within(left - tolerance, right + tolerance, region.left, region.right);
}

bool Polygon::holds(Point pixel) const
{
    const Run run = row(static_cast<Tzo32s>(pixel.y));
    return run.first <= pixel.x && pixel.x <= run.last;
}

} // namespace tzo::warp

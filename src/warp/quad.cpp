// Polygon clipping (Sutherland-Hodgman) and scan conversion.
#include "warp/quad.h"

#include <algorithm>
#include <cmath>

namespace tzo::warp {

namespace {

// Tests the shape of quadrangles, and finds which pixels of a region a convex polygon covers. A
// Polygon starts as four corners; `clipped` cuts a copy along the sides of the region, `bounds`
// turns what is left into a box of whole pixels, and `row` gives the run of pixels in one row.
// `row` takes the points as they are, without clipping them first. Rows run downward, so the
// higher of two points has the smaller y.
bool isHigher(Point a, Point b) { return a.y < b.y; }

} // namespace

bool isConvex(const Quad& q)
{
    // The cross products at all corners have one sign, and none is 0.
    const auto turn = [&](int i) { return cross(q[i] - q[(i + 3) % 4], q[(i + 1) % 4] - q[i]); };
    // The last corner sets the sign that the others must match, so both directions pass. A
    // quadrangle whose sides cross turns both ways and fails.
    const bool clockwise = turn(3) > 0;
    for (int i = 0; i < 4; ++i)
        if (turn(i) == 0 || (turn(i) > 0) != clockwise) return false;
    return true;
}

// Measures sides along the axes, not by their length: a side of (3, -4) counts as 4.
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
    const auto areSame = [](double a, double b) { return std::abs(a - b) <= tolerance; };
    // The last two comparisons turn away rectangles that are mirrored or turned by 180 degrees.
    return areSame(q[0].y, q[1].y) && areSame(q[1].x, q[2].x) && areSame(q[2].y, q[3].y) &&
           areSame(q[3].x, q[0].x) && q[0].x < q[2].x && q[0].y < q[2].y;
}

bool areEqual(double a, double b, double size)
{
    constexpr double negligible = 1e-200, relative = 1e-10;
    // With the default size of 0, only equal numbers pass here; with a size of 100, differences up
    // to 1e-8 do.
    if (std::abs(a - b) <= relative * size) return true;
    // Next to 0, `a` is no use as a divisor, so `b` alone is measured. The order matters: 0 and
    // 1e-11 are equal, 1e-11 and 0 are not.
    return std::abs(a) > negligible ? std::abs((a - b) / a) <= relative : std::abs(b) <= relative;
}

Polygon::Polygon(const Quad& quad, Box region, double reach) : region(region), reach(reach), count(4)
{
    std::copy(quad.begin(), quad.end(), points);
}

Polygon Polygon::clipped(double margin) const
{
    Polygon part = *this;
    double left = INFINITY, top = INFINITY, right = -INFINITY, bottom = -INFINITY;
    for (const Point p : *this) {
        // One infinite or NaN corner empties the copy, and the clips below leave an empty polygon
        // empty.
        if (!std::isfinite(p.x) || !std::isfinite(p.y)) part.count = 0;
        left = std::min(left, p.x);
        top = std::min(top, p.y);
        right = std::max(right, p.x);
        bottom = std::max(bottom, p.y);
    }
    // Sides of the region that the polygon does not pass need no clip. The extents of the uncut
    // polygon will do for all four tests, since clipping only shrinks it.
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
        // A corner on the line has distance 0 and makes no crossing; the test of `after` keeps it.
        if ((before < 0 && after > 0) || (before > 0 && after < 0)) {
            Point crossing;
            crossing.*across = bound;
            // From (0, -2) to (8, 6) with the bound y = 0, x is 2 * 8 / 8 + 0 = 2.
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
    // The limits reach one beyond the range so that a miss comes out empty: for 0 to 9, the span
    // 12 to 15 gives first 10 and last 9. NaN at both ends gives 0 and -1.
    return {limited(std::ceil(first), least, most + 1.0), limited(std::floor(last), least - 1.0, most)};
}

} // namespace

Box Polygon::bounds() const
{
    const double margin = 2 * reach; // clipping rounds, and no row with a pixel may get lost
    const Polygon part = clipped(margin);
    // Must come before the searches below, whose results could not be dereferenced without points.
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
    // The ends of the polygon's part between two lines, one as far above the row as the other is below.
    const double above = y - reach, below = y + reach;
    double left = INFINITY, right = -INFINITY;
    for (int i = 0; i < count; ++i) {
        const auto [upper, lower] = std::minmax(points[i], points[(i + 1) % count], isHigher);
        if (lower.y < above || upper.y > below) continue;
        // Infinite or NaN for a level side, but then unused: such a side gets here only if it lies
        // between the two lines, and both ends are taken as they are.
        const double slope = (lower.x - upper.x) / (lower.y - upper.y);
        const double from = above > upper.y ? (above - upper.y) * slope + upper.x : upper.x;
        const double to = below < lower.y ? (below - upper.y) * slope + upper.x : lower.x;
        left = std::min({left, from, to});
        right = std::max({right, from, to});
    }
    // If no side came near the row, the infinities still stand and the run is empty.
    return within(left - reach, right + reach, region.left, region.right);
}

bool Polygon::holds(Point pixel) const
{
    const Run run = row(static_cast<Tzo32s>(pixel.y));
    return run.first <= pixel.x && pixel.x <= run.last;
}

} // namespace tzo::warp

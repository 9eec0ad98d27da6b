// Transforms from their corners, and their inverses.
#include "warp/transform.h"

#include <cmath>
#include <numbers>

namespace tzo::warp {
namespace {

Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }

// The sides of a quadrangle, each from one corner to the next.
struct Sides {
    // The loop is closed, so the four sum to zero up to rounding. `c` and `d` run against `a` and
    // `b`: in a parallelogram, c = -a and d = -b.
    Point a, b, c, d;
    explicit Sides(const Quad& q) : a(q[1] - q[0]), b(q[2] - q[1]), c(q[3] - q[2]), d(q[0] - q[3]) {}
};

} // namespace

// ---- Affine -----------------------------------------------------------------------------------------------

double normalizedAngle(double angle)
{
    // The remainder keeps the sign of the angle, so -90 becomes 270 and 450 becomes 90. NaN and
    // infinity fail the comparison below and give 0.
    const double rest = std::fmod(angle, 360), turned = rest < 0 ? rest + 360 : rest;
    return turned < 360 ? turned : 0; // the sum may have rounded up
}

Affine Affine::rotation(double angle, double xShift, double yShift)
{
    angle = normalizedAngle(angle);
    const double radians = angle / 180 * std::numbers::pi;
    double c = std::cos(radians), s = std::sin(radians);
    // The rounded pi leaves a cosine of about 6e-17 here instead of 0. The comparisons can be
    // exact because whole degrees come out of `normalizedAngle` unrounded.
    if (angle == 90) c = 0, s = 1;
    if (angle == 180) c = -1, s = 0;
    if (angle == 270) c = 0, s = -1;
    return {c, s, xShift, -s, c, yShift};
}

Affine Affine::toQuad(const Quad& r, const Quad& q)
{
    // The fourth corner of the quadrangle is not read. A rectangle without width or height would
    // divide by zero.
    const Point a = q[1] - q[0], b = q[2] - q[1], size = r[2] - r[0];
    const double perColumn = 1 / size.x, perRow = 1 / size.y;
    const double xx = a.x * perColumn, xy = b.x * perRow, yx = a.y * perColumn, yy = b.y * perRow;
    return {xx, xy, q[0].x - r[0].y * xy - r[0].x * xx, yx, yy, q[0].y - r[0].x * yx - r[0].y * yy};
}

// ---- Bilinear ---------------------------------------------------------------------------------------------

Bilinear Bilinear::toQuad(const Quad& r, const Quad& q)
{
    const Sides s(q);
    const Point size = r[2] - r[0];
    const double share = 1 / (size.x * size.y);
    const auto coordinate = [&](double Point::* x) {
        Coordinate c{};
        // Zero in a parallelogram, which is what `isAffine` tests. For a 2 by 2 rectangle at (0,
        // 0) and x coordinates 0, 2, 4, 0, it is -((-4 + 2) / 4) = 0.5, and corner (2, 2) gets 0.5
        // * 4 + 1 * 2 = 4.
        c.both = -((s.c.*x + s.a.*x) * share);
        c.x = (s.a.*x * r[2].y + s.c.*x * r[0].y) * share;
        c.y = (-(s.d.*x * r[2].x) - s.b.*x * r[0].x) * share;
        c.one = (-c.x - r[0].y * c.both) * r[0].x + (q[0].*x - r[0].y * c.y);
        return c;
    };
    return {coordinate(&Point::x), coordinate(&Point::y)};
}

BilinearInverse::BilinearInverse(const Quad& r, const Quad& q) : origin(r[0]), corner(q[0])
{
    const Point size = r[2] - r[0], row = q[1] - q[0], column = q[3] - q[0], difference = (q[2] - q[3]) - row;
    // Zero if the first, second and fourth corners lie on a line; the divisions below then have no
    // finite result.
    const double area = cross(row, column);
    const auto scaled = [](Point side, double by) { return Point{side.x * by, side.y * by}; };
    // The minus makes up for `crossWith`, which takes the point first and the side second.
    firstRow = scaled(row, -size.y / area);
    firstColumn = scaled(column, size.x / area);
    bend = scaled(difference, 1 / area);
    // `row` is unscaled and `bend` already divided by the area. In a parallelogram both `bend` and
    // this are 0, so the root in `row` is 1 and the result is linear.
    stretchPerColumn = 4 * cross(row, bend) / size.x;
}

// ---- Perspective ------------------------------------------------------------------------------------------

Perspective Perspective::from(const double rows[3][3])
{
    Perspective result{};
    for (int i = 0; i < 3; ++i)
        for (int k = 0; k < 3; ++k) result.m[i][k] = rows[i][k];
    return result;
}

Perspective Perspective::toQuad(const Quad& r, const Quad& q)
{
    const Sides s(q);
    const Point size = r[2] - r[0], rest = s.b + s.d;
    const double share = 1 / cross(s.c, s.b), perColumn = 1 / size.x, perRow = 1 / size.y;
    // These solve g * b - h * c = -rest, the condition that the third corner is met. In a
    // parallelogram `rest` is 0, so the divisor stays 1 everywhere and the map is affine.
    const double g = -cross(s.c, rest) * share, h = -cross(s.b, rest) * share;
    const double x[] = {(g * q[1].x + s.a.x) * perColumn, (h * q[3].x - s.d.x) * perRow};
    const double y[] = {(g * q[1].y + s.a.y) * perColumn, (h * q[3].y - s.d.y) * perRow};
    const double w[] = {g * perColumn, h * perRow};
    // Shifts each row so that the rectangle's first corner gets divisor 1 and lands on q[0].
    const auto atOrigin = [&](const double(&f)[2], double atCorner) {
        return atCorner - f[0] * r[0].x - f[1] * r[0].y;
    };
    return {
        {{x[0], x[1], atOrigin(x, q[0].x)}, {y[0], y[1], atOrigin(y, q[0].y)}, {w[0], w[1], atOrigin(w, 1)}}};
}

bool Perspective::isSingular() const
{
    const double smallest = 1e-10, nothing = 1e-200;
    // The determinant expanded along the last row, without its m[2][2] term, which vanishes when
    // `isFlat` holds.
    const double rest =
        (m[0][1] * m[1][2] - m[1][1] * m[0][2]) * m[2][0] - (m[0][0] * m[1][2] - m[1][0] * m[0][2]) * m[2][1];
    const bool isFlat = areEqual(m[0][0] * m[1][1], m[0][1] * m[1][0]);
    return (isFlat && rest < smallest) || std::abs(m[2][2]) <= nothing;
}

Perspective Perspective::operator*(const Perspective& first) const
{
    Perspective result{};
    for (int i = 0; i < 3; ++i)
        for (int k = 0; k < 3; ++k)
            result.m[i][k] = m[i][0] * first.m[0][k] + m[i][1] * first.m[1][k] + m[i][2] * first.m[2][k];
    return result;
}

Perspective Perspective::inverse() const
{
    // The adjugate, not divided by the determinant: multiples of a matrix are the same transform.
    Perspective result{};
    for (int i = 0; i < 3; ++i)
        for (int k = 0; k < 3; ++k) {
            // Cyclic indices give the cofactors their signs. Taking `up` from k and `left` from i
            // transposes: for i = 0, k = 1 this is m[2][1] * m[0][2] - m[2][2] * m[0][1].
            const int up = (k + 1) % 3, up2 = (k + 2) % 3, left = (i + 1) % 3, left2 = (i + 2) % 3;
            result.m[i][k] = m[up][left] * m[up2][left2] - m[up][left2] * m[up2][left];
        }
    return result;
}

} // namespace tzo::warp

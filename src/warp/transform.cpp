#include "warp/transform.h"

#include <algorithm>
#include <cmath>

namespace tzo::warp {
namespace {

Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }

// The sides of a quadrangle, each from one corner to the next.
struct Sides {
    Point a, b, c, d;
    explicit Sides(const Quad& q) : a(q[1] - q[0]), b(q[2] - q[1]), c(q[3] - q[2]), d(q[0] - q[3]) {}
};

} // namespace

// ---- Affine -----------------------------------------------------------------------------------------------

double withinTurn(double angle)
{
    const double rest = std::fmod(angle, 360);
    return rest < 0 ? rest + 360 : rest;
}

Affine Affine::rotation(double angle, double xShift, double yShift)
{
    angle = withinTurn(angle);
    constexpr double pi = 3.14159265358979323846;
    double c = std::cos(angle / 180 * pi), s = std::sin(angle / 180 * pi);
    if (angle == 90) c = 0, s = 1;
    if (angle == 180) c = -1, s = 0;
    if (angle == 270) c = 0, s = -1;
    return {c, s, xShift, -s, c, yShift};
}

Affine Affine::toQuad(const Quad& r, const Quad& q)
{
    const Point a = q[1] - q[0], b = q[2] - q[1], size = r[2] - r[0];
    const double perColumn = 1 / size.x, perRow = 1 / size.y;
    const double xx = a.x * perColumn, xy = b.x * perRow, yx = a.y * perColumn, yy = b.y * perRow;
    return {xx, xy, q[0].x - r[0].y * xy - r[0].x * xx, yx, yy, q[0].y - r[0].x * yx - r[0].y * yy};
}

Affine Affine::fromQuad(const Quad& q, const Quad& r)
{
    const Point a = q[1] - q[0], b = q[2] - q[1], size = r[2] - r[0];
    const double share = 1 / cross(a, b), width = size.x * share, height = size.y * share;
    const double xx = b.y * width, xy = -b.x * width, yx = -a.y * height, yy = a.x * height;
    return {xx, xy, r[0].x - xy * q[0].y - xx * q[0].x, yx, yy, r[0].y - yx * q[0].x - yy * q[0].y};
}

// ---- Bilinear ---------------------------------------------------------------------------------------------

Bilinear Bilinear::toQuad(const Quad& r, const Quad& q)
{
    const Sides s(q);
    const Point size = r[2] - r[0];
    const double share = 1 / (size.x * size.y);
    const auto coordinate = [&](double Point::*x) {
        Coordinate c{};
        c.both = -((s.c.*x + s.a.*x) * share);
        c.x = (s.a.*x * r[2].y + s.c.*x * r[0].y) * share;
        c.y = (-(s.d.*x * r[2].x) - s.b.*x * r[0].x) * share;
        c.one = (-c.x - r[0].y * c.both) * r[0].x + (q[0].*x - r[0].y * c.y);
        return c;
    };
    return {coordinate(&Point::x), coordinate(&Point::y)};
}

BilinearInverse::BilinearInverse(const Quad& r, const Quad& q)
{
    const Sides s(q);
    const Point size = r[2] - r[0], bend = s.c + s.a, corner = q[0];
    // How far the sides are from parallel: those of the first and last row, and of the first and last column.
    const auto difference = [](double a, double b) { return areEqual(a, b) ? 0 : b - a; };
    const double ofRows = difference(s.c.y * s.a.x, s.c.x * s.a.y);
    const double ofColumns = difference(s.d.x * s.b.y, s.d.y * s.b.x);
    const double alpha = ofRows / size.x, beta = ofColumns / size.y, turn = cross(s.d, s.a);
    kind = ofRows ? ofColumns ? Quadratic : ParallelColumns : ofColumns ? ParallelRows : Parallelogram;
    takesLargerRoot = isClockwise(q) ? ofRows > 0 : ofRows < 0;

    // A value that grows across a side, and is `atCorner` in the first corner.
    const auto across = [&](Point side, double scale, double atCorner) {
        const double x = -side.y * scale, y = side.x * scale;
        return Form{x, y, atCorner - (x * corner.x + y * corner.y)};
    };
    if (kind == Quadratic) {
        half = across(bend, 0.5 / alpha, -0.5 * turn / alpha);
        column = across(s.d, -size.x / alpha, 0);
        rowsPerColumn = -alpha / beta;
    } else if (kind != Parallelogram)
        half = across(bend, -1, kind == ParallelRows ? turn : -turn);
    if (kind == ParallelRows) column = across(s.d, size.x, 0);
    if (kind == ParallelColumns) column = across(bend, 1 / alpha, r[0].x);
    if (kind == Parallelogram) column = across(s.d, size.x / turn, r[0].x);
    if (kind == Parallelogram)
        line = across(s.a, size.y / turn, r[0].y);
    else if (kind == ParallelColumns)
        line = across(s.a, -size.y, 0);
    else
        line = across(bend, 1 / beta, r[0].y);
    first = kind == ParallelColumns ? r[0].y : r[0].x;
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
    const double g = -cross(s.c, rest) * share, h = -cross(s.b, rest) * share;
    const double x[] = {(g * q[1].x + s.a.x) * perColumn, (h * q[3].x - s.d.x) * perRow};
    const double y[] = {(g * q[1].y + s.a.y) * perColumn, (h * q[3].y - s.d.y) * perRow};
    const double w[] = {g * perColumn, h * perRow};
    const auto atOrigin = [&](const double(&f)[2], double atCorner) {
        return atCorner - f[0] * r[0].x - f[1] * r[0].y;
    };
    return {
        {{x[0], x[1], atOrigin(x, q[0].x)}, {y[0], y[1], atOrigin(y, q[0].y)}, {w[0], w[1], atOrigin(w, 1)}}};
}

bool Perspective::isSingular() const
{
    const double smallest = 1e-10, nothing = 1e-200;
    const double rest =
        (m[0][1] * m[1][2] - m[1][1] * m[0][2]) * m[2][0] - (m[0][0] * m[1][2] - m[1][0] * m[0][2]) * m[2][1];
    const bool isFlat = areEqual(m[0][0] * m[1][1], m[0][1] * m[1][0]);
    return (isFlat && rest < smallest) || std::abs(m[2][2]) <= nothing;
}

bool Perspective::isFiniteWithin(const Quad& quad) const
{
    const auto side = [&](Point p) { return m[2][0] * p.x + m[2][1] * p.y + m[2][2]; };
    return std::all_of(quad.begin(), quad.end(), [&](Point p) { return side(p) * side(quad[0]) > 0; });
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
    // Not divided by the determinant: multiples of a matrix are the same transform.
    Perspective result{};
    for (int i = 0; i < 3; ++i)
        for (int k = 0; k < 3; ++k) {
            const int up = (k + 1) % 3, up2 = (k + 2) % 3, left = (i + 1) % 3, left2 = (i + 2) % 3;
            result.m[i][k] = m[up][left] * m[up2][left2] - m[up][left2] * m[up2][left];
        }
    return result;
}

} // namespace tzo::warp

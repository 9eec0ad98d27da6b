// The walk over the destination, in tiles, and the smoothing of slanted edges.
#include "warp/call.h"

#include "warp/tilesource.h"

#include <cmath>

namespace tzo::warp {

// Small images are too small for some methods. Affine warps have a smooth cubic for any size.
TzoInterpMode Call::possibleMethod(bool isAffine) const
{
    // The shorter side decides, since a window of 4 x 4 or 6 x 6 source pixels must fit both ways.
    // A 100 x 5 source turns Lanczos into cubic, and a 100 x 3 one turns it into linear.
    const Tzo32s shorter = std::min(srcSize.width, srcSize.height);
    if (shorter == 1) return TzoInterpNearest;
    // Relies on the numeric order of the modes: nearest and linear are the lowest.
    const bool isSimple = method() <= TzoInterpLinear || (method() == TzoInterpCubicCatmullRom && isAffine);
    if (shorter < 4 && !isSimple) return TzoInterpLinear;
    return shorter < 6 && method() == TzoInterpLanczos ? TzoInterpCubic : method();
}

Images Call::images() const
{
    Images all{};
    for (int i = 0; i < src.count; ++i) {
        all.src[i] = {src.first[i], src.step};
        all.dst[i] = {dst.first[i], dst.step};
    }
    all.planes = pixels.planes;
    all.keepsAlpha = pixels.keepsAlpha;
    // Both boxes are inclusive and start as the whole image. `fill` may narrow `bounds` to a
    // region, but leaves `readable` as it is.
    all.bounds = all.readable = {0, 0, srcSize.width - 1, srcSize.height - 1};
    return all;
}

bool Call::fill(const Polygon& polygon, const Map& map, const Box* bounds) const
{
    const Box box = polygon.bounds();
    // An inverted box means that the polygon covers no pixel. Callers turn the false into a
    // warning.
    if (box.bottom < box.top || box.right < box.left) return false;

    Images all = images();
    all.skips = bounds;
    if (bounds) all.bounds = *bounds;
    // The entry for the kind of map must exist: `atPoints` stays null for 16s and 64f pixels. The
    // method must have passed `checkMethod`, because a table without Lanczos yields a null
    // sampler.
    const Sample sample =
        (map.isAffine ? format.atAffinePoints : format.atPoints)(pixels, possibleMethod(map.isAffine));
    TileSource source(box, all, map, pixels.channels * format.valueBytes);
    const int columns = source.columns;
    constexpr int rows = tileSize.height;
    for (Tzo32s top = box.top, height; top <= box.bottom; top += height) {
        // Starts as an empty run, so that the first row replaces both ends.
        Polygon::Run runs[rows], widest{INT_MAX, -1};
        height = std::min(rows, box.bottom - top + 1);
        for (int i = 0; i < height; ++i) {
            runs[i] = polygon.row(top + i);
            widest = {std::min(widest.first, runs[i].first), std::max(widest.last, runs[i].last)};
        }
        // Counts in 64 bits, because the sum with `columns` may pass the range of Tzo32s near the
        // right end. The minimum fits again.
        for (Tzo64s left = widest.first; left <= widest.last; left += columns) {
            const auto right = static_cast<Tzo32s>(std::min<Tzo64s>(left + columns - 1, widest.last));
            const Box tile{static_cast<Tzo32s>(left), top, right, top + height - 1};
            const Images images = source.imagesFor(tile);
            for (int i = 0; i < height; ++i) {
                // A row may miss the tile, and its count is then zero or less: columns 64 to 127
                // with a run from 10 to 20 give -43.
                const Tzo32s first = std::max(tile.left, runs[i].first);
                const Tzo32s last = std::min(tile.right, runs[i].last);
                sample(images, {first, top + i, last - first + 1}, map);
            }
        }
    }
    return true;
}

bool Call::hasAllOf(const Quad& quad) const
{
    return std::all_of(quad.begin(), quad.end(),
                       [box = source()](Point p) { return box.holds(p, tolerance); });
}

TzoResultCode Call::fillFrom(const Quad& quad, const Polygon& polygon, const Map& map) const
{
    const Box box = source();
    const auto all = [&](auto isOutside) { return std::all_of(quad.begin(), quad.end(), isOutside); };
    // Catches just the quadrangles whose corners all lie beyond the same side. One that passes
    // diagonally by a corner of the region goes on to `fill`, with the region as its bounds.
    if (all([&](Point p) { return p.x < box.left - tolerance; }) ||
        all([&](Point p) { return p.x > box.right + tolerance; }) ||
        all([&](Point p) { return p.y < box.top - tolerance; }) ||
        all([&](Point p) { return p.y > box.bottom + tolerance; }))
        return WarningNoDestination;
    // Without bounds the samplers need not skip pixels, and `sampleNearest` may use the exact
    // form.
    return fill(polygon, map, hasAllOf(quad) ? nullptr : &box) ? StatusOk : WarningNoDestination;
}

void Call::smooth(const Quad& quad) const
{
    const Images all = images();
    const std::ptrdiff_t pixelBytes = std::ptrdiff_t{format.valueBytes} * pixels.channels;
    const Box region = destination();
    // Edges come from the clipped part, but the test for pixels inside needs the whole polygon.
    const Polygon polygon(quad, region), part = polygon.clipped();
    // Both weights are distances from the edge.
    const auto blend = [&](Point outer, Point inner, double ofOuter, double ofInner) {
        if (!region.holds(outer) || !region.holds(inner)) return;
        // The warp wrote pixels up to two tolerances beyond the edge.
        if (ofOuter < 3 * tolerance && polygon.holds(outer)) return;
        for (int i = 0; i < pixels.planes; ++i) {
            const auto at = [&](Point p) {
                return all.dst[i].bytes(static_cast<Tzo32s>(p.y)) + static_cast<Tzo32s>(p.x) * pixelBytes;
            };
            // Changes the outer pixel alone. With an edge at 10.75 and the inside on the left,
            // pixel 11 becomes 0.25 of itself and 0.75 of pixel 10.
            format.blend(at(outer), at(inner), pixels.channels, ofOuter, ofInner);
        }
    };

    const bool clockwise = isClockwise(quad);
    const auto corners = part.end() - part.begin();
    for (std::ptrdiff_t i = 0; i < corners && corners > 2; ++i) {
        const Point from = part.begin()[i], to = part.begin()[(i + 1) % corners], side = to - from;
        // Edges along an axis are not slanted. What remains has a major side longer than the
        // tolerance, so the division below is never by zero.
        if (std::abs(side.x) <= tolerance || std::abs(side.y) <= tolerance) continue;
        // Step by step along its major axis, the edge passes between two pixels.
        const bool isSteep = std::abs(side.y) > std::abs(side.x);
        const auto major = isSteep ? &Point::y : &Point::x, minor = isSteep ? &Point::x : &Point::y;
        // With y pointing down, the top edge of a clockwise square runs right and has its inside
        // below, at the greater y. Its right edge runs down and has its inside at the smaller x.
        // Reversing either the direction or the orientation swaps the sides.
        const bool innerComesFirst = ((side.*major > 0) == clockwise) == isSteep;
        const auto [first, last] = std::minmax(from.*major, to.*major);
        const double begin = isSteep ? region.top : region.left, end = isSteep ? region.bottom : region.right;
        const double least = std::max(begin, std::ceil(first - tolerance));
        const double most = std::min(end, last + tolerance);
        for (double step = least; step <= most; ++step) {
            const double edge = (step - from.*major) * (side.*minor / side.*major) + from.*minor;
            Point outer{step, step}, inner{step, step};
            inner.*minor = innerComesFirst ? std::floor(edge) : std::ceil(edge);
            outer.*minor = innerComesFirst ? std::ceil(edge) : std::floor(edge);
            const double ofOuter = std::abs(edge - outer.*minor), ofInner = std::abs(edge - inner.*minor);
            // Where the edge meets a pixel exactly, floor and ceiling agree and both weights are
            // 0. Blending would then set that pixel to 0.
            if (ofInner > tolerance) blend(outer, inner, ofOuter, ofInner);
        }
    }
}

} // namespace tzo::warp

// What tests of warps share: images of every layout, and interpolation as its definition says, pixel by pixel
// in double precision.
#pragma once

#include "tzoi/warp.h"

#include "frame/image.h"
#include "support/canvas.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <gtest/gtest.h>

namespace tzo::test {

// A mark for layouts whose functions take an array of plane pointers. Code asks for it with
// is_base_of, and `used` is then the number of planes; other layouts also have `channels`, the
// values per pixel in their single plane.
struct Planar {};
struct P3 : Planar {
    static constexpr int used = 3;
};
struct P4 : Planar {
    static constexpr int used = 4;
};

// An image as the functions of its layout take it.
template <class T, class L> class Picture {
public:
    static constexpr bool isPlanar = std::is_base_of_v<Planar, L>;

    explicit Picture(TzoExtent size, Placement placement = {})
    {
        if constexpr (isPlanar)
            planes.assign(L::used, Canvas<T>(size, 1, placement));
        else
            planes.emplace_back(size, L::channels, placement);
    }
    template <class F> Picture& fill(F f)
    {
        // By reference, so that a random generator continues from plane to plane. Copies would
        // start anew and make all planes the same, which would hide mixed-up planes.
        for (auto& plane : planes) plane.fill(std::ref(f));
        return *this;
    }

    auto data()
    {
        // The pointers are collected anew on each call because a copied Picture also copies
        // `first`, which would still point into the planes of the original. For planar layouts the
        // result points into this object and must not outlive it.
        first.clear();
        for (auto& plane : planes) first.push_back(plane.data());
        if constexpr (isPlanar)
            return first.data();
        else
            return first[0];
    }
    auto source()
    {
        if constexpr (isPlanar)
            return const_cast<const T* const*>(data());
        else
            return static_cast<const T*>(data());
    }
    void set(int x, int y, int channel, T value)
    {
        isPlanar ? planes[channel].set(x, y, 0, value) : planes[0].set(x, y, channel, value);
    }
    // f(x, y, channel) for every value.
    template <class F> void each(F f) const
    {
        // One of the two indices is always 0: planar images have one channel per plane, others
        // have one plane. So the sum is the channel in both cases.
        for (int c = 0; c < (isPlanar ? static_cast<int>(planes.size()) : 1); ++c)
            planes[c].each([&](int x, int y, int channel) { f(x, y, c + channel); });
    }
    int step() const { return planes[0].step(); }
    TzoExtent extent() const { return planes[0].extent(); }
    T get(int x, int y, int channel) const
    {
        return isPlanar ? planes[channel].get(x, y) : planes[0].get(x, y, channel);
    }
    bool intact() const
    {
        return std::all_of(planes.begin(), planes.end(), [](auto& plane) { return plane.intact(); });
    }
    // Only the planes count. `first` holds addresses, which differ between equal pictures.
    friend bool operator==(const Picture& a, const Picture& b) { return a.planes == b.planes; }

private:
    std::vector<Canvas<T>> planes;
    std::vector<T*> first;
};

// The weights of the pixels around a point, by their distance from it.
inline double weight(TzoInterpMode interpolation, double distance)
{
    const double d = std::abs(distance);
    switch (interpolation) {
    case TzoInterpLinear:
        return std::max(0.0, 1 - d);
    case TzoInterpCubicCatmullRom:
        // The two pieces meet at 0 for a distance of 1. Half a pixel away the weight is 0.5625,
        // and at 1.5 it is -0.0625.
        return d < 1 ? (1.5 * d - 2.5) * d * d + 1 : d < 2 ? ((-0.5 * d + 2.5) * d - 4) * d + 2 : 0;
    case TzoInterpLanczos: {
        const auto sinc = [](double x) { return x == 0 ? 1 : std::sin(M_PI * x) / (M_PI * x); };
        return d < 3 ? sinc(d) * sinc(d / 3) : 0;
    }
    default:
        // TzoInterpCubic ends here too: its weights depend on where the four pixels begin, not on
        // distance alone, so `interpolated` computes them itself.
        return 0;
    }
}

// An image at (x, y), as precisely as can be.
template <class P> double interpolated(const P& src, double x, double y, int channel, TzoInterpMode method)
{
    const auto [width, height] = src.extent();
    const auto pixel = [&](int column, int row) -> double {
        // Beyond the border, the nearest pixel of the edge is repeated.
        return src.get(std::clamp(column, 0, width - 1), std::clamp(row, 0, height - 1), channel);
    };
    // Halves round up: 2.5 takes pixel 3.
    if (method == TzoInterpNearest) return pixel(std::floor(x + 0.5), std::floor(y + 0.5));
    double sum = 0, all = 0;
    const auto add = [&](int column, int row, double w) {
        sum += w * pixel(column, row);
        all += w;
    };
    if (method == TzoInterpCubic) { // through four pixels, which lie in the image
        const auto start = [](double at, int size) {
            // At the border the four pixels stay in place and the point moves off their middle. In
            // a width of 40, x = 0.3 uses pixels 0 to 3 and x = 39 uses 36 to 39. The size must be
            // at least 4, or the bounds of the clamp would cross.
            return std::clamp(static_cast<int>(std::floor(at)) - 1, 0, size - 4);
        };
        // The polynomial that is 1 at pixel i and 0 at the other three. At 1.5, pixel 1 gets 1.5 *
        // 0.5 * 0.75 = 0.5625.
        const auto lagrange = [](double at, int i) {
            double product = 1;
            for (int k = 0; k < 4; ++k)
                if (k != i) product *= (at - k) / (i - k);
            return product;
        };
        const int left = start(x, width), top = start(y, height);
        for (int j = 0; j < 4; ++j)
            for (int i = 0; i < 4; ++i) add(left + i, top + j, lagrange(x - left, i) * lagrange(y - top, j));
    } else {
        // Pixels on each side of the point: at x = 7.25, Catmull-Rom takes columns 6 to 9.
        const int reach = method == TzoInterpLanczos ? 3 : method == TzoInterpLinear ? 1 : 2;
        const int column = std::floor(x), row = std::floor(y);
        for (int j = row + 1 - reach; j <= row + reach; ++j)
            for (int i = column + 1 - reach; i <= column + reach; ++i)
                add(i, j, weight(method, x - i) * weight(method, y - j));
    }
    // The weights of Lanczos do not add up to exactly 1, so without the division a flat image
    // would change its value.
    return sum / all;
}

// How far results may be from that: whole steps of integers, and the precision of 32f.
template <class T> double tolerance(TzoInterpMode method)
{
    if (method == TzoInterpNearest) return 0;
    // Has to precede the test for integers, which holds for this type as well.
    if (std::is_same_v<T, Tzo8u>) return 1.05;
    if (std::is_integral_v<T>) return method == TzoInterpLanczos ? 8 : 0.8;
    if (std::is_same_v<T, Tzo32f>)
        return method == TzoInterpLanczos ? 0.2 : 0.01; // its weights come from a table
    return 1e-8;
}

struct Point {
    double x, y;
};

// Whether dst holds, where the source points of a map lie in `region`, the source there, and elsewhere what
// it held.
template <class T, class L>
::testing::AssertionResult isWarped(const Picture<T, L>& dst, const Picture<T, L>& before,
                                    const Picture<T, L>& src, TzoRegion region, TzoRegion dstRegion,
                                    const std::function<Point(double, double)>& map, TzoInterpMode method)
{
    constexpr double edge = 1e-7; // of pixels that lie on the edge of the region
    int written = 0;
    const auto inside = [](double x, int first, int size) {
        // The region ends at its last pixel's centre: one that begins at 5 and is 21 wide covers 5
        // to 25, and a point at 25.5 is outside.
        return x > first - edge && x < first + size - 1 + edge;
    };
    for (int y = 0; y < dst.extent().height; ++y)
        for (int x = 0; x < dst.extent().width; ++x) {
            const Point p = map(x, y);
            const bool covered =
                inside(p.x, region.x, region.width) && inside(p.y, region.y, region.height) &&
                inside(x, dstRegion.x, dstRegion.width) && inside(y, dstRegion.y, dstRegion.height);
            written += covered;
            // For AC4 all four channels are compared, although only the used ones are written, so
            // a changed alpha is noticed.
            const int channels = Picture<T, L>::isPlanar || !std::is_same_v<L, AC4> ? L::used : 4;
            for (int c = 0; c < channels; ++c) {
                const double got = dst.get(x, y, c);
                // With a tolerance of 0, whatever is not covered must be exactly what it was
                // before the call.
                double expected = before.get(x, y, c), most = 0;
                if (covered && c < L::used) {
                    expected = interpolated(src, p.x, p.y, c, method);
                    // Weights below zero can carry a sum past the range of the type, so 260 is
                    // expected as 255 in 8 bits.
                    if (std::is_integral_v<T>)
                        expected = std::clamp<double>(expected, std::numeric_limits<T>::min(),
                                                      std::numeric_limits<T>::max());
                    most = tolerance<T>(method);
                }
                // Written as a negation so that NaN, for which every comparison is false, fails
                // too.
                if (!(std::abs(got - expected) <= most))
                    return ::testing::AssertionFailure()
                           << "(" << x << ", " << y << "), channel " << c << ", from (" << p.x << ", " << p.y
                           << "): " << got << " instead of " << expected;
            }
        }
    if (!dst.intact()) return ::testing::AssertionFailure() << "writes beside the image";
    // If the map missed the region altogether, everything would be unchanged and the check would
    // pass for nothing.
    if (!written) return ::testing::AssertionFailure() << "tests nothing";
    return ::testing::AssertionSuccess();
}

// call(src, its region, dst, its region, method) takes pixels from where `back` says.
template <class T, class L, bool anySteps = false, class Call>
void check(const char* name, const std::function<Point(double, double)>& back, TzoInterpMode last, Call call)
{
    // The second region is higher than the image on purpose. The destination region leaves a
    // margin on all sides of the 50 x 44 pixels, where nothing may be written.
    constexpr TzoRegion regions[] = {{0, 0, 40, 30}, {5, 4, 21, 100}}, to{3, 1, 44, 40};
    int run = 0;
    for (const Placement placement : placements) {
        // Without this step, the four methods would leave the parity as it was, and each method
        // would meet the same region under every placement.
        ++run;
        for (const TzoInterpMode method :
             {TzoInterpNearest, TzoInterpLinear, TzoInterpCubic, TzoInterpCubicCatmullRom}) {
            // Relies on the numeric order of the methods: `last` is the highest one that the
            // function supports.
            if (method > last || (placement.bottomUp && !anySteps)) continue;
            const TzoRegion from = regions[run++ % 2];
            auto src = Picture<T, L>({40, 30}, placement).fill(RandomValues<T>(1));
            auto dst = Picture<T, L>({50, 44}, placement).fill(RandomValues<T>(2));
            const auto before = dst;
            ASSERT_EQ(StatusOk, call(src, from, dst, to, method)) << name;
            // The part of the region that lies in the image: for the second one, min(100, 30 - 4)
            // = 26 rows.
            const TzoRegion seen{from.x, from.y, from.width, std::min(from.height, 30 - from.y)};
            ASSERT_TRUE(isWarped(dst, before, src, seen, to, back, method)) << name << ", method " << method;
        }
    }
}
// The expression is evaluated inside the lambda, so it can use these parameter names, as
// TZO_IMAGES does.
#define TZO_CALL_ON_IMAGES(call)                                                                             \
    [&](auto& src, TzoRegion from, auto& dst, TzoRegion to, TzoInterpMode method) { return call; }
#define TZO_IMAGES src.source(), src.extent(), src.step(), from, dst.data(), dst.step(), to

// Where a transform takes the pixels of such a destination from, found step by step.
template <class F> std::function<Point(double, double)> inverseOf(F transform)
{
    std::vector<Point> points;
    for (int y = 0; y < 44; ++y)
        for (int x = 0; x < 50; ++x) {
            // Newton's method from the middle of the 40 x 30 source. The size here must match the
            // destination in `check`.
            Point p{20, 15};
            for (int i = 0; i < 60; ++i) {
                constexpr double h = 1e-4;
                const Point at = transform(p.x, p.y), right = transform(p.x + h, p.y),
                            below = transform(p.x, p.y + h);
                const double a = (right.x - at.x) / h, b = (below.x - at.x) / h;
                const double c = (right.y - at.y) / h, d = (below.y - at.y) / h;
                // The step solves the 2 x 2 system of the slopes, whose determinant may not be 0.
                // For a transform that doubles both coordinates, pixel (10, 10) goes from (20, 15)
                // to (20 - 2 * 30 / 4, 15 - 2 * 20 / 4) = (5, 5) at once.
                p = {p.x - (d * (at.x - x) - b * (at.y - y)) / (a * d - b * c),
                     p.y - (a * (at.y - y) - c * (at.x - x)) / (a * d - b * c)};
            }
            points.push_back(p);
        }
    // A table lookup that owns its points; it is valid only for whole pixels of that destination.
    return [points](int x, int y) { return points[y * 50 + x]; };
}

} // namespace tzo::test

/*
 * Interpolates a row at one fixed offset, horizontally and then vertically. The weights depend on
 * the position alone, so they are computed once per call. Each 4 x 4 window becomes four row sums,
 * which the vertical weights combine, in integers for 8u and in single precision for 32f.
 */
#include "spare/cubicshift.h"

#include "spare/vector.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstddef>

namespace tzo::spare {
namespace {

// The Lagrange polynomials of the nodes -1, 0, 1 and 2.
std::array<int, 4> fixedWeights(float position)
{
    // Position 1.5 gives s = 0.5 and the weights -1024, 9216, 9216 and -1024, which add up to
    // 16384, or one.
    const double s = std::nearbyint(position * 512) / 512.0 - 1;
    const auto fixed = [](double weight) { return static_cast<int>(std::lround(weight * 16384)); };
    return {fixed(-s * (s - 1) * (s - 2) / 6), fixed((s + 1) * (s - 1) * (s - 2) / 2),
            fixed(-(s + 1) * s * (s - 2) / 2), fixed((s + 1) * s * (s - 1) / 6)};
}

// The same, multiplied out.
std::array<float, 4> realWeights(float position)
{
    const float s = position - 1, square = s * s, cube = s * square;
    const auto cubic = [=](float c3, float c2, float c1, float c0) {
        return (c3 * cube + c2 * square) + (c1 * s + c0);
    };
    return {cubic(-1.0F / 6, 0.5F, -1.0F / 3, 0), cubic(0.5F, -1, -0.5F, 1), cubic(-0.5F, 0.5F, 1, 0),
            cubic(1.0F / 6, 0, -1.0F / 6, 0)};
}

// The weighted sums of the four rows of the window that begins with `src`.
template <class T, class W>
std::array<W, 4> horizontalPass(Image<const T> src, std::ptrdiff_t stride, const std::array<W, 4>& w)
{
    std::array<W, 4> sums;
    for (int y = 0; y < 4; ++y) {
        const auto* p = src.row(y);
        sums[y] = (p[0] * w[0] + p[stride] * w[1]) + (p[2 * stride] * w[2] + p[3 * stride] * w[3]);
    }
    return sums;
}

} // namespace

void ownInterpCubicShift(Image<const Tzo8u> src, Tzo8u* dst, int len, WindowPosition position,
                         int pixelStride)
{
    const auto horizontal = fixedWeights(position.x), vertical = fixedWeights(position.y);
    // The window advances by one element, not one pixel, so each source row is read up to element
    // len - 1 + 3 * pixelStride.
    for (int i = 0; i < len; ++i) {
        const auto rows = horizontalPass(src.from(0, i), pixelStride, horizontal);
        int sum = 1 << 19;
        // Without the shift by 8 the product would overflow an int: a flat 100 gives row sums of
        // 1638400, cut to 6400 here.
        for (int y = 0; y < 4; ++y) sum += (rows[y] >> 8) * vertical[y]; // 6 + 14 fraction bits
        // Negative weights can take the sum below 0 or above 255 beside a sharp edge.
        dst[i] = static_cast<Tzo8u>(std::clamp(sum >> 20, 0, 255));
    }
}

void ownInterpCubicShift(Image<const Tzo32f> src, Tzo32f* dst, int len, WindowPosition position,
                         int pixelStride)
{
    const auto horizontal = realWeights(position.x), w = realWeights(position.y);
    for (int i = 0; i < len; ++i) {
        const auto rows = horizontalPass(src.from(0, i), pixelStride, horizontal);
        asImage(dst).row(0)[i] = (rows[0] * w[0] + rows[2] * w[2]) + (rows[1] * w[1] + rows[3] * w[3]);
    }
}

} // namespace tzo::spare

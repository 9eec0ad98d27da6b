// tzoiWin: Bartlett and Hamming windows, separable or elliptic, against spectral leakage.
#include "tzoi/window.h"

#include "frame/checks.h"
#include "frame/memory/scratch.h"
#include "frame/pointwise.h"

#include <cmath>

namespace tzo::transform {
namespace {

// A symmetric window: weight(i) is called for i = 0, 1, ... up to the middle, which is 1 for an odd length.
template <class F> void fillLine(Tzo32f* weights, int length, F weight)
{
    const int half = length / 2;
    for (int i = 0; i < half; ++i) weights[i] = weights[length - 1 - i] = weight(i);
    if (length % 2) weights[half] = 1;
}

// A window has weights for a line, and for a pixel at distance r from the centre of an ellipse with the
// semi-axis a. The order of their operations is a contract: its rounding decides ties in integer images.
struct Bartlett {
    static void line(Tzo32f* weights, int length)
    {
        // Multiples of the slope, by repeated addition in up to 8 interleaved sums; the last weights add
        // single slopes. Where that would lose too many digits, each weight is a product.
        const int last = length - 1, half = last / 2;
        const int sums = last < 18 ? 1 : last < 576 ? 4 : last < 928 ? 8 : half;
        const int strided = (half - 1) / sums * sums;
        const Tzo32f slope = 2.0F / static_cast<Tzo32f>(last);
        fillLine(weights, length, [&](int i) {
            if (i <= sums) return static_cast<Tzo32f>(i) * slope;
            if (i <= strided + 1) return weights[i - sums] + static_cast<Tzo32f>(sums) * slope;
            return weights[i - 1] + slope;
        });
    }
    static Tzo32f scale(int width) { return 2.0F / static_cast<Tzo32f>(width); }
    static auto weight(auto r, auto inside, Tzo32f, Tzo32f scale)
    {
        using L = decltype(r);
        return select(inside, L(1) - r * scale, L(0));
    }
};

struct Hamming {
    static void line(Tzo32f* weights, int length)
    {
        // 0.46 cos(i * angle) by the Chebyshev recurrence, from the values at i - 2 and i - 4.
        constexpr Tzo64f pi = 3.141592653589793;
        const Tzo64f cosine = std::cos(2 * pi / (length - 1)), step = 2 * cosine;
        const Tzo64f twoSteps = 2 * std::cos(4 * pi / (length - 1));
        Tzo64f t[4] = {0.46, step * 0.46 - cosine * 0.46};
        t[2] = step * t[1] - t[0];
        t[3] = step * t[2] - t[1];
        fillLine(weights, length, [&](int i) {
            if (i >= 4) t[i % 4] = twoSteps * t[(i + 2) % 4] - t[i % 4];
            return static_cast<Tzo32f>(0.54 - t[i % 4]);
        });
    }
    static Tzo32f scale(int width) { return static_cast<Tzo32f>(6.283185307179586 / width); }
    static auto weight(auto r, auto inside, Tzo32f a, Tzo32f scale)
    {
        using L = decltype(r);
        return L(0.54F) - cosine(select(inside, (L(a) - r) * scale, L(0))) * 0.46F;
    }

private:
    // For angles from 0 to pi: Cody-Waite reduction by pi / 2, in five parts, and a polynomial for the sine.
    template <class L> static L cosine(L angle)
    {
        const L x = L(1.5703125F) - angle + 0.0004837513F + 7.5495335e-8F + 2.55795385e-12F + 5.3903025e-15F;
        const L square = x * x;
        const L series = ((square * 2.6300338e-6F + -0.00019820665F) * square + 0.0083332155F) * square;
        return x + (series + -0.16666666F) * (square * x);
    }
};

// ---- Images -----------------------------------------------------------------------------------------------

template <class T> struct Weighting {
    Image<const T> src;
    Image<T> dst;
    TzoExtent size;

    // Row y times `weight` times the weights of its columns.
    void row(std::ptrdiff_t y, Tzo32f weight, const Tzo32f* columns) const
    {
        const auto formula = [=](auto pixel, auto column) {
            const auto product = convert<Tzo32f>(pixel) * weight * column;
            if constexpr (std::is_same_v<T, Tzo32f>)
                return product;
            else
                return round<T>(product);
        };
        pointwise<C1>(dst.from(y), {size.width, 1}, formula, src.from(y), Image<const Tzo32f>{columns, 0});
    }
};

struct Separable {
    template <class Window, class T>
    static TzoResultCode run(const Weighting<T>& image, const Tzo32f* columns, const Tzo32f* rows)
    {
        for (int y = 0; y < image.size.height; ++y) image.row(y, rows[y], columns);
        return StatusOk;
    }
};

// The weights of one quarter serve all four.
struct Elliptic {
    template <class Window, class T>
    static TzoResultCode run(const Weighting<T>& image, const Tzo32f* columns, const Tzo32f* rows)
    {
        const auto [width, height] = image.size;
        const int half = width / 2;
        const Scratch<Tzo32f> distances(half), weights(width);
        if (!distances || !weights) return StatusNoMemory;

        const Tzo32f a = static_cast<Tzo32f>(width) / 2, b = static_cast<Tzo32f>(height) / 2;
        const Tzo32f flattening = (a / b) * (a / b), perA = 1 / (a * a), perB = 1 / (b * b);
        const Tzo32f scale = Window::scale(width);
        for (int x = 0; x < half; ++x) distances[x] = a - static_cast<Tzo32f>(x);

        for (int y = 0; y < height / 2; ++y) {
            const Tzo32f dy = b - static_cast<Tzo32f>(y), scaledDy2 = dy * dy * flattening,
                         dy2PerB = dy * dy * perB;
            const auto weight = [=](auto dx) {
                const auto r = sqrt(dx * dx + scaledDy2);
                return Window::weight(r, dx * dx * perA + dy2PerB < 1.0F, a, scale);
            };
            pointwise<C1>(Image<Tzo32f>{weights.data(), 0}, {half, 1}, weight,
                          Image<const Tzo32f>{distances.data(), 0});
            for (int x = 0; x < half; ++x) weights[width - 1 - x] = weights[x];
            if (width % 2) weights[half] = rows[y];
            image.row(y, 1, weights.data());
            image.row(height - 1 - y, 1, weights.data());
        }
        if (height % 2) image.row(height / 2, 1, columns);
        return StatusOk;
    }
};

template <class Window, class Shape, class T>
TzoResultCode applyWindow(Image<const T> src, Image<T> dst, TzoExtent size)
{
    const bool tooSmall = size.width < 3 || size.height < 3;
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels), tooSmall ? StatusBadSize : StatusOk,
                                 checkStep(src.step, dst.step)))
        return status;

    const Scratch<Tzo32f> columns(size.width), rows(size.height);
    if (!columns || !rows) return StatusNoMemory;
    Window::line(columns.data(), size.width);
    Window::line(rows.data(), size.height);
    return Shape::template run<Window>(Weighting<T>{src, dst, size}, columns.data(), rows.data());
}

} // namespace
} // namespace tzo::transform

using namespace tzo;
using namespace tzo::transform;

#define TZO_WINDOW_R(name, T, window, shape)                                                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return applyWindow<window, shape, T>({src, srcStep}, {dst, dstStep}, roiSize);                       \
    }
#define TZO_WINDOW_IR(name, T, window, shape)                                                                \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize)                                \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return applyWindow<window, shape, T>({srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize);           \
    }
#include "transform/window.inc"

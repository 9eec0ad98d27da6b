// Edge smoothing: blends the destination pixels that a resized region covers partly.
#include "resize/sqrpixel/sqrpixel.h"

#include <array>
#include <limits>

namespace tzo::resize {

namespace {

// Adjacent pixels with the same coverage.
struct Run {
    // Counted from the first computed pixel, so -1 is the partly covered pixel before it.
    std::ptrdiff_t first, count;
    double coverage;
};

// Before the computed pixels, the computed ones themselves, and behind them.
std::array<Run, 3> runsOf(const AxisMapping& axis)
{
    // With 10 computed pixels the runs are -1, 0 to 9, and 10. A pixel that is not partly covered
    // has coverage 0 and is skipped later, so its run may lie outside the image.
    return {{{-1, 1, axis.before}, {0, axis.count, 1}, {axis.count, 1, axis.behind}}};
}

template <class T, class S> T rounded(S value)
{
    if constexpr (std::is_floating_point_v<T>)
        return value;
    else {
        constexpr double error = 1e-7; // tolerance below a half
        // The cast below cuts towards zero, so the half is added away from zero: 2.5 becomes 3 and
        // -2.5 becomes -3. The tolerance also lifts values that arithmetic left just short of a
        // half, such as 2.49999995, to 3.
        const double more = value > 0 || std::is_unsigned_v<T> ? 0.5 + error : -0.5 - error;
        return static_cast<T>(
            std::clamp<double>(value + more, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
    }
}

// Treats the nine combinations of row and column runs: four corners, four sides and the inside.
template <class L, class T> void finishEdges(Image<T> dst, const Mapping& mapping, bool fades)
{
    using S = std::conditional_t<std::is_same_v<T, Tzo64f>, Tzo64f, Tzo32f>;
    // Relies on dst starting at the first computed pixel, as run() arranges it, so that negative x
    // and y reach the pixels before it.
    const auto at = [&](std::ptrdiff_t x, std::ptrdiff_t y) { return dst.row(y) + x * L::channels; };
    for (const Run& rows : runsOf(mapping.y))
        for (const Run& columns : runsOf(mapping.x)) {
            const double coverage = rows.coverage * columns.coverage;
            // Coverage 0 must not be touched, as no such pixel may exist; coverage 1 is the
            // inside, which is complete. A corner with parts 0.5 and 0.25 gets 0.125.
            if (coverage == 0 || coverage == 1) continue;
            const auto weight = static_cast<S>(coverage);
            for (std::ptrdiff_t y = rows.first; y < rows.first + rows.count; ++y)
                for (std::ptrdiff_t x = columns.first; x < columns.first + columns.count; ++x) {
                    auto* const to = at(x, y);
                    // The colour comes from the nearest computed pixel. That one is never blended
                    // itself, so the order of the runs does not matter.
                    const auto* const computed = at(std::clamp<std::ptrdiff_t>(x, 0, mapping.x.count - 1),
                                                    std::clamp<std::ptrdiff_t>(y, 0, mapping.y.count - 1));
                    for (int c = 0; c < L::used; ++c) {
                        // With weight 0.25, an old value of 100 and an edge of 200, the result is
                        // 125. When fading, the old value counts as 0 and the result is 50.
                        const S old = fades ? S{} : S(to[c]), edge = computed[c];
                        to[c] = rounded<T>(weight * (edge - old) + old);
                    }
                }
        }
}

} // namespace

template <class L, class T> void finishEdges(const Mapping& mapping, const Planes<T>& planes, bool fades)
{
    for (int i = 0; i < planes.count; ++i) finishEdges<L>(planes.dst[i], mapping, fades);
}

// The template is defined in this file only, so every layout and type that run() uses must be
// instantiated here.
#define TZO_EDGES(T)                                                                                         \
    template void finishEdges<C1>(const Mapping&, const Planes<T>&, bool);                                   \
    template void finishEdges<C3>(const Mapping&, const Planes<T>&, bool);                                   \
    template void finishEdges<C4>(const Mapping&, const Planes<T>&, bool);                                   \
    template void finishEdges<AC4>(const Mapping&, const Planes<T>&, bool);
TZO_EDGES(Tzo8u)
TZO_EDGES(Tzo16u)
TZO_EDGES(Tzo16s)
TZO_EDGES(Tzo32f)
TZO_EDGES(Tzo64f)

} // namespace tzo::resize

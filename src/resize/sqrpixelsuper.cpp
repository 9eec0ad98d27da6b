// Area means by factors and shifts.
#include "resize/shrink.h"
#include "resize/sqrpixel.h"

namespace tzo::resize {

namespace {

constexpr double lengthError = 1e-7; // what lengths may be off, in pixels

// The areas of one side, and the source pixel from which they count.
struct Areas {
    AreaAxis axis;
    Tzo32s first;
};

Areas areasOf(std::byte*& memory, const Side& side)
{
    // Areas of whole pixels are all alike.
    const double length = std::trunc(side.length), start = side.startOf(0), first = std::round(start);
    const bool isWhole = side.length - length <= lengthError && std::abs(start - first) <= lengthError;
    if (isWhole && first >= 0 && first + length * side.count <= side.pixels)
        return {measuredAxis(memory, static_cast<Tzo32s>(length) * side.count, side.count, false),
                static_cast<Tzo32s>(first)};
    return {measuredAxis(memory, side.count, side.length, start, side.pixels), 0};
}

} // namespace

WorkBytes areaBytes(const Mapping& mapping)
{
    const auto bytes = [](const Side& side) { return 8.0 * side.count * (std::ceil(side.length) + 1); };
    return {bytes(mapping.x) + bytes(mapping.y), 0};
}

template <class L, class T>
void averageAreas(const Mapping& mapping, const Planes<T>& planes, std::byte* memory)
{
    Areas x = areasOf(memory, mapping.x), y = areasOf(memory, mapping.y);
    x.axis.scale = y.axis.scale = 1; // means that end in a half need more than single precision
    const double scale = mapping.x.factor * mapping.y.factor;
    for (int i = 0; i < planes.count; ++i) {
        const Image<const T> from = planes.src[i].from(y.first, std::ptrdiff_t{x.first} * L::stride);
        if (shrinkSimply<L, HalvesAway>(planes.dst[i], {0, 0}, mapping.size(), from, x.axis, y.axis))
            continue;
        areaMeans<L::stride>(planes.dst[i], {0, 0}, mapping.size(), from, x.axis, y.axis,
                             [=](auto sums, const void* old) {
                                 const auto means = convert<Tzo64f>(sums) * scale;
                                 if constexpr (std::is_floating_point_v<T>)
                                     return tzo::detail::keepAlpha<L>(convert<T>(means), old);
                                 else {
                                     const auto half = withSign(decltype(means)(0.5), means);
                                     const auto whole = truncateToInt(means + half);
                                     return tzo::detail::keepAlpha<L>(saturate<T>(whole), old);
                                 }
                             });
    }
}

#define TZO_AREAS(T)                                                                                         \
    template void averageAreas<C1>(const Mapping&, const Planes<T>&, std::byte*);                            \
    template void averageAreas<C3>(const Mapping&, const Planes<T>&, std::byte*);                            \
    template void averageAreas<C4>(const Mapping&, const Planes<T>&, std::byte*);                            \
    template void averageAreas<AC4>(const Mapping&, const Planes<T>&, std::byte*);
TZO_AREAS(Tzo8u)
TZO_AREAS(Tzo16u)
TZO_AREAS(Tzo16s)
TZO_AREAS(Tzo32f)

} // namespace tzo::resize

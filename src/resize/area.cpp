// Which source pixels the areas of destination pixels cover, and how much of them.
#include "resize/area.h"

namespace tzo::resize {

// An area shares its last source pixel with the next one, which takes the rest. So the parts are running differences in
// single precision, and their last bits decide means that end in a half. But errors add up along the period: the parts of
// long ones are computed one by one, and so are those of columns in common ratios.
void measureAreas(const Axis& axis, bool isColumns, Cell<Tzo32s>* indices, Cell<Tzo32f>* parts)
{
    const Tzo64s src = axis.srcPeriod, dst = axis.dstPeriod, touched = axis.touched();
    const auto is = [&](Tzo32s from, Tzo32s to) { return src == from && dst == to; };
    const bool isCommon = is(4, 3) || is(5, 3) || is(7, 3) || is(8, 3) || is(6, 5) || is(10, 7);
    const bool oneByOne = src * dst >= 1 << 23 || (isColumns && isCommon);

    // In units of 1 / dst. Thirds are cut off, not rounded: one and two of them are less than a pixel.
    const auto partOf = [&](Tzo64s units) {
        if (units == dst) return 1.0F;
        return dst == 3 ? static_cast<Tzo32f>(units) * 0x1.555554p-2F
                        : static_cast<Tzo32f>(static_cast<double>(units) / static_cast<double>(dst));
    };
    const Tzo32f ratio = static_cast<Tzo32f>(src) / static_cast<Tzo32f>(dst);
    Tzo32f rest = 1; // of the source pixel that the area begins with
    for (Tzo64s i = 0; i < dst; ++i, indices += touched, parts += touched) {
        const Tzo64s first = i * src / dst, last = ((i + 1) * src - 1) / dst;
        const Tzo32f head = oneByOne ? partOf((first + 1) * dst - i * src) : rest;
        Tzo32f tail = oneByOne ? partOf((i + 1) * src - last * dst)
                               : ratio - rest - static_cast<Tzo32f>(last - first - 1);
        if (last - first + 1 < touched) tail = std::min(tail, 1.0F); // the excess would go to the next pixel
        for (Tzo64s k = 0; k < touched; ++k) {
            indices[k] = static_cast<Tzo32s>(std::min(first + k, last));
            parts[k] = k == 0 ? head : first + k < last ? 1 : first + k == last ? tail : 0;
        }
        rest = 1 - tail;
    }
}

namespace {

struct Tables {
    Cell<Tzo32s>* indices;
    Cell<Tzo32f>* parts;

    // Moves `memory` behind them.
    Tables(std::byte*& memory, std::ptrdiff_t entries)
        : indices(reinterpret_cast<Cell<Tzo32s>*>(memory)),
          parts(reinterpret_cast<Cell<Tzo32f>*>(indices + entries))
    {
        memory = reinterpret_cast<std::byte*>(parts + entries);
    }
};

} // namespace

AreaAxis measuredAxis(std::byte*& memory, Tzo32s src, Tzo32s dst, bool isColumns)
{
    const Axis axis(src, dst, 0);
    const auto [indices, parts] = Tables(memory, std::ptrdiff_t{axis.dstPeriod} * axis.touched());
    measureAreas(axis, isColumns, indices, parts);
    return {axis, indices, parts};
}

// Where only the width shrinks, the parts of columns are those that rows would have.
AreaMap::AreaMap(std::byte* memory, TzoExtent src, TzoExtent dst)
    : x(measuredAxis(memory, src.width, dst.width, src.height != dst.height)),
      y(measuredAxis(memory, src.height, dst.height, false))
{
}

// What is missing to a whole pixel, or exceeds it, by this little is an error of rounding.
constexpr double tiny = 1e-7;

Tzo32s touchedBy(double length) { return static_cast<Tzo32s>(std::ceil(length - tiny)) + 1; }

AreaAxis measuredAxis(std::byte*& memory, Tzo32s count, double length, double start, Tzo32s pixels)
{
    const Tzo32s touched = touchedBy(length);
    const auto [indices, parts] = Tables(memory, std::ptrdiff_t{count} * touched);
    for (std::ptrdiff_t i = 0; i < count; ++i) {
        const double from = start + static_cast<double>(i) * length;
        const double to = start + static_cast<double>(i + 1) * length;
        const auto first = static_cast<Tzo32s>(std::clamp<double>(std::floor(from + tiny), 0, pixels - 1));
        for (Tzo32s k = 0; k < touched; ++k) {
            const double pixel = static_cast<double>(first) + k;
            const double begin = pixel == 0 ? from : std::max(from, pixel);
            const double end = pixel == pixels - 1 ? to : std::min(to, pixel + 1);
            const double part = pixel < pixels ? end - begin : 0, whole = std::round(part);
            indices[i * touched + k] = first + k;
            parts[i * touched + k] =
                part < tiny ? 0 : static_cast<Tzo32f>(std::abs(part - whole) < tiny ? whole : part);
        }
    }
    return {count, touched, indices, parts, 1 / length};
}

} // namespace tzo::resize

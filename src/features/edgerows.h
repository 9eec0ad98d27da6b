// Images whose sides either lie in memory or repeat the pixels at the edge.
#pragma once

#include "frame/border.h"

namespace tzo {

template <class T> class EdgeRows {
public:
    EdgeRows(Image<const T> image, TzoExtent size, TzoBorderMode border) : image(image)
    {
        const auto side = [&](TzoBorderMode flag, std::ptrdiff_t edge, std::ptrdiff_t beyond) {
            return (border & 0xF) == TzoBorderInMemory || border & flag ? beyond : edge;
        };
        columns = {side(TzoBorderLeftInMemory, 0, INT64_MIN),
                   side(TzoBorderRightInMemory, size.width - 1, INT64_MAX)};
        rows = {side(TzoBorderTopInMemory, 0, INT64_MIN),
                side(TzoBorderBottomInMemory, size.height - 1, INT64_MAX)};
    }

    // `count` values of row y, from column x on.
    void copy(std::ptrdiff_t y, std::ptrdiff_t x, int count, T* to) const
    {
        const auto* const from = image.row(std::clamp(y, rows.first, rows.last));
        if (columns.holds(x) && columns.holds(x + count - 1))
            std::memcpy(to, from + x, count * sizeof(T));
        else
            for (int i = 0; i < count; ++i) to[i] = from[std::clamp(x + i, columns.first, columns.last)];
    }

private:
    Image<const T> image;
    Span columns, rows; // that may be read
};

} // namespace tzo

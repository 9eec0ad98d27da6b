// Rows of an image with clamped coordinates: each side either lies in memory or is replicated. Columns may
// lie any distance beyond the region, whereas BorderedRows has a fixed halo.
#pragma once

#include "frame/border.h"

namespace tzo::features {

template <class T> class EdgeRows {
public:
    EdgeRows(Image<const T> image, TzoExtent size, TzoBorderMode border) : image(image)
    {
        const auto side = [&](TzoBorderMode flag, std::ptrdiff_t edge, std::ptrdiff_t beyond) {
            return (border & 0xF) == TzoBorderInMemory || border & flag ? beyond : edge;
        };
        constexpr std::ptrdiff_t far = PTRDIFF_MAX / 2;
        columns = {side(TzoBorderLeftInMemory, 0, -far), side(TzoBorderRightInMemory, size.width - 1, far)};
        rows = {side(TzoBorderTopInMemory, 0, -far), side(TzoBorderBottomInMemory, size.height - 1, far)};
    }

    // `count` values of row y, from column x on.
    void copy(std::ptrdiff_t y, std::ptrdiff_t x, std::ptrdiff_t count, T* to) const
    {
        const auto* const from = image.row(std::clamp(y, rows.first, rows.last));
        const auto begin = std::clamp<std::ptrdiff_t>(columns.first - x, 0, count);
        const auto end = std::clamp(columns.last + 1 - x, begin, count);
        for (std::ptrdiff_t i = 0; i < begin; ++i) to[i] = from[columns.first];
        std::memcpy(to + begin, from + x + begin, (end - begin) * sizeof(T));
        for (std::ptrdiff_t i = end; i < count; ++i) to[i] = from[columns.last];
    }

private:
    Image<const T> image;
    IndexRange columns, rows; // that may be read
};

} // namespace tzo::features

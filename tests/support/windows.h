// Checks filters of a rectangle around each pixel against their definition, in place and not.
#pragma once

#include "support/linearfilter.h"

namespace tzo::test {

struct WindowCase {
    TzoExtent size, mask;
    TzoCoord anchor;
};

// Regions around the number of lanes, and smaller than their masks; masks of one part and of several, with
// and without single rows beside them; anchors in all corners.
inline constexpr WindowCase windowCases[] = {
    {{1, 1}, {1, 1}, {0, 0}},    {{45, 5}, {3, 3}, {1, 1}},   {{70, 9}, {5, 5}, {4, 0}},
    {{7, 3}, {7, 7}, {0, 6}},    {{131, 2}, {1, 4}, {0, 3}},  {{9, 40}, {2, 1}, {1, 0}},
    {{33, 30}, {8, 9}, {7, 8}},  {{20, 3}, {15, 14}, {7, 7}}, {{5, 3}, {62, 26}, {0, 25}},
    {{3, 70}, {11, 23}, {5, 1}}, {{2, 2}, {1, 1}, {0, 0}},    {{40, 4}, {13, 1}, {6, 0}},
};

// The values below the mask of one channel, row by row.
template <class T> using WindowValues = std::vector<T>;

template <class T, class Get> WindowValues<T> windowAt(int x, int y, const WindowCase& c, Get get)
{
    WindowValues<T> values;
    for (int v = 0; v < c.mask.height; ++v)
        for (int u = 0; u < c.mask.width; ++u) values.push_back(get(x - c.anchor.x + u, y - c.anchor.y + v));
    return values;
}

// call(src, srcStep, dst, dstStep) and result(values).
template <class L, class T, class Call, class Result>
void checkSeparate(const char* name, const WindowCase& c, Placement placement, Call call, Result result)
{
    // The source ends with the last pixel that the mask reaches, so that the sanitizers see every step
    // beyond.
    Surroundings<T> src(c.size, L::channels, c.mask,
                        {c.mask.width - 1 - c.anchor.x, c.mask.height - 1 - c.anchor.y}, placement.gap,
                        placement.offset);
    src.fill([values = RandomValues<T>(c.size.width + c.mask.width)]() mutable {
        return std::is_same_v<T, Tzo64f> ? static_cast<T>(std::round(values())) : values(); // sums are exact
    });
    Canvas<T> dst(c.size, L::channels, placement), expected(c.size, L::channels, placement);
    dst.fill(RandomValues<T>(1));
    expected.fill([&](int x, int y, int channel) {
        if (channel >= L::used) return dst.get(x, y, channel);
        return result(windowAt<T>(x, y, c, [&](int x, int y) { return src.get(x, y, channel); }));
    });
    ASSERT_EQ(StatusOk, call(src.region(), src.step, dst.data(), dst.step())) << name;
    ASSERT_TRUE(dst == expected) << name << " " << c.size.width << " x " << c.size.height << ", mask "
                                 << c.mask.width << " x " << c.mask.height << ", offset " << placement.offset;
}

// call(srcDst, step). The pixels around the region stay as they were.
template <class L, class T, class Call, class Result>
void checkInPlace(const char* name, const WindowCase& c, Placement placement, Call call, Result result)
{
    Canvas<T> image({c.size.width + c.mask.width - 1, c.size.height + c.mask.height - 1}, L::channels,
                    placement);
    image.fill(RandomValues<T>(c.size.width + c.mask.width));
    Canvas<T> expected = image;
    for (int y = 0; y < c.size.height; ++y)
        for (int x = 0; x < c.size.width; ++x)
            for (int channel = 0; channel < L::used; ++channel) {
                const auto get = [&](int x, int y) {
                    return image.get(x + c.anchor.x, y + c.anchor.y, channel);
                };
                expected.set(x + c.anchor.x, y + c.anchor.y, channel, result(windowAt<T>(x, y, c, get)));
            }
    auto* const region =
        reinterpret_cast<T*>(reinterpret_cast<char*>(image.data()) + c.anchor.y * image.step()) +
        c.anchor.x * L::channels;
    ASSERT_EQ(StatusOk, call(region, image.step())) << name;
    ASSERT_TRUE(image == expected) << name << " in place, " << c.size.width << " x " << c.size.height
                                   << ", mask " << c.mask.width << " x " << c.mask.height;
}

} // namespace tzo::test

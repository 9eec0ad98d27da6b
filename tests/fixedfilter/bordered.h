// A source image with whatever lies in memory around it, and the values that a border extrapolates beyond.
#pragma once

#include "support/linearfilter.h"

namespace tzo::test {

// Types without a specialization get 0, which the size functions reject as a bad data type.
template <class T> inline constexpr TzoPixelType pixelType = 0;
template <> constexpr TzoPixelType pixelType<Tzo8u> = TzoPixel8u;
template <> constexpr TzoPixelType pixelType<Tzo16u> = TzoPixel16u;
template <> constexpr TzoPixelType pixelType<Tzo16s> = TzoPixel16s;
template <> constexpr TzoPixelType pixelType<Tzo32f> = TzoPixel32f;

template <class T> class BorderedSource {
public:
    // A side in memory widens the real area by the radius: 40 columns at radius 2 with the right
    // side in memory give last.x = 41. The window passed to image is left + right + 1 wide, with
    // the right reach as its anchor.
    BorderedSource(TzoExtent size, int channels, int radius, TzoBorderMode border, Placement placement = {})
        : border(border),
          left(inMemory(TzoBorderLeftInMemory, radius)),
          top(inMemory(TzoBorderTopInMemory, radius)),
          last{size.width - 1 + inMemory(TzoBorderRightInMemory, radius),
               size.height - 1 + inMemory(TzoBorderBottomInMemory, radius)},
          image(size, channels, {last.x + 2 + left - size.width, last.y + 2 + top - size.height},
                {last.x + 1 - size.width, last.y + 1 - size.height}, placement.gap, placement.offset)
    {
        RandomValues<T> values(size.width);
        image.fill([&] { // integers, so that sums are exact
            return static_cast<T>(std::is_floating_point_v<T> ? std::round(values()) : values());
        });
    }
    const T* data() const { return image.region(); }
    int step() const { return image.step; }

    T get(int x, int y, int channel) const
    {
        const bool isMadeUp = x < -left || x > last.x || y < -top || y > last.y;
        if (isMadeUp && (border & 0xF) == TzoBorderConstant) return value[channel];
        return image.get(sourceIndex(x, -left, last.x), sourceIndex(y, -top, last.y), channel);
    }

    const T value[3] = {7, 100, 31};

private:
    int inMemory(TzoBorderMode side, int radius) const
    {
        return (border & 0xF) == TzoBorderInMemory || border & side ? radius : 0;
    }
    int sourceIndex(int i, int first, int last) const
    {
        const int count = last - first + 1, type = border & 0xF;
        // A single row or column is clamped for mirrors too, since its period could be 0 and
        // divide by zero.
        if (type == TzoBorderReplicate || count == 1) return std::clamp(i, first, last);
        // There and back again.
        const int edgeTwice = type == TzoBorderMirrorRepeat, period = 2 * (count - 1 + edgeTwice);
        // The second remainder makes negative positions positive. For indices 0 to 3 and i = -1,
        // Mirror has period 6, so 5 folds to 1, and MirrorRepeat has period 8, so 7 folds to 0.
        const int at = ((i - first) % period + period) % period;
        return first + (at < count ? at : period - edgeTwice - at);
    }

    // Must stay declared before left, top and last, whose initializers read it through inMemory.
    const TzoBorderMode border;
    const int left, top;
    const TzoCoord last;
    Surroundings<T> image;
};

} // namespace tzo::test

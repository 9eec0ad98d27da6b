// Test images: tzoiImageRamp and tzoiImageJaehne.
#include "tzoi/convert.h"

#include "frame/checks.h"
#include "frame/rearrange.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <numeric>

namespace tzo::conversion {
namespace {

// Draws ramps and zone plates. Values are computed for up to `block` pixels in a buffer on the
// stack, and writeColumns or writeRows then copies them to the channels of the image. A ramp along
// one axis computes its values once and repeats them across the other axis; images that vary along
// both go through generate, which computes row after row. As `block` is a multiple of N, fillRamp
// may complete its last N values behind the count without leaving the buffer.
constexpr int N = 32, block = 128 * N;

// With blocks of 4096, a length of 10000 is cut into 4096, 4096 and 1808.
int blockLength(int length, std::ptrdiff_t start)
{
    return static_cast<int>(std::min<std::ptrdiff_t>(block, length - start));
}

// Gives all channels of the pixels in column x the value values[x].
template <class L, class T> void writeColumns(Image<T> dst, TzoExtent size, const T* values)
{
    using Value = Bits<sizeof(T)>;
    // A step of 0 makes each row read the same values again, so one row of them fills the full
    // height. They are copied as unsigned words, bit for bit.
    const Interleaved<C1, const Value> from{{reinterpret_cast<const Value*>(values), 0}};
    rearrange(Interleaved<L, Value>{{reinterpret_cast<Value*>(dst.pixels), dst.step}}, size, from);
}

// Gives all channels of the pixels in row y the value values[y].
template <class L, class T> void writeRows(Image<T> dst, TzoExtent size, const T* values)
{
    for (int y = 0; y < size.height; ++y) {
        const T value = values[y];
        // Such a layout gets three colour values a pixel and its alpha must stay as it is, which
        // rules out the plain fills below: those overwrite the channels without a gap.
        if constexpr (L::keepsAlpha) {
            const T color[] = {value, value, value};
            pointwise<L>(dst.from(y), {size.width, 1}, [](auto x) { return x; }, Constants(color, L{}));
        } else if constexpr (sizeof(T) == 1)
            std::memset(dst.bytes(y), value, std::ptrdiff_t{size.width} * L::channels);
        else
            std::fill_n(dst.row(y), std::ptrdiff_t{size.width} * L::channels, value);
    }
}

// fill(values, x, y, count) computes the values of `count` pixels from x on.
// It may write on, up to a multiple of N.
template <class L, class T, class Fill> void generate(Image<T> dst, TzoExtent size, Fill fill)
{
    T values[block];
    for (int y = 0; y < size.height; ++y)
        for (std::ptrdiff_t x = 0; x < size.width; x += block) {
            const int count = blockLength(size.width, x);
            fill(values, x, y, count);
            writeColumns<L>(dst.from(y, x * L::channels), {count, 1}, values);
        }
}

template <class T> TzoResultCode checkImage(const T* dst, int dstStep, TzoExtent size)
{
    return firstError(checkPointers(dst), checkStep(dstStep), checkSize(size));
}

// offset + slope * k, where k is `factor` times an index.
struct Ramp {
    Tzo32f offset, slope;
    // Stays 1 for a ramp along one axis. For both axes it is the row, so k = x * y: column 3 of
    // row 4 gets offset + slope * 12.
    Tzo64f factor = 1;
};

// The values of the indices from `first` on: `count` of them, rounded up to a multiple of N.
template <class T> TZO_KERNEL void fillRamp(T* values, std::ptrdiff_t first, int count, Ramp ramp)
{
    using Real = Lanes<Tzo32f, N>;
    Tzo64f indices[N];
    std::iota(indices, indices + N, first);
    // Writes in steps of N: a count of 33 fills 64 values, so the buffer needs that room.
    for (int i = 0; i < count; i += N) {
        // Indices are kept in double precision, which holds any int exactly; 32f would lose odd
        // numbers above 2^24.
        const auto index = Lanes<Tzo64f, N>::load(indices) + i;
        const Real v = convert<Tzo32f>(index * ramp.factor) * ramp.slope + ramp.offset;
        if constexpr (std::is_same_v<T, Tzo32f>)
            v.store(values + i);
        else { // NaN gives 0, in 32s the smallest value
            // NaN is the one value that differs from itself. It arises, for example, at index 0
            // with an infinite slope.
            const Real nan = sizeof(T) == 4 ? -std::numeric_limits<Tzo32f>::infinity() : 0;
            const Real number = select(v == v, v, nan);
            // Adds a half with the sign of the number and cuts off the fraction, so halves go away
            // from zero: 12.5 becomes 13 and -2.5 becomes -3. round<T> then gets a whole number,
            // whatever the rounding mode.
            round<T>(truncate(number + withSign(Real(0.5F), number))).store(values + i);
        }
    }
}

template <class L, class T> void drawHorizontal(Image<T> dst, TzoExtent size, Ramp ramp)
{
    T values[block];
    for (std::ptrdiff_t x = 0; x < size.width; x += block) {
        const int count = blockLength(size.width, x);
        fillRamp(values, x, count, ramp);
        writeColumns<L>(dst.from(0, x * L::channels), {count, size.height}, values);
    }
}

template <class L, class T> void drawVertical(Image<T> dst, TzoExtent size, Ramp ramp)
{
    T values[block];
    for (std::ptrdiff_t y = 0; y < size.height; y += block) {
        const int count = blockLength(size.height, y);
        fillRamp(values, y, count, ramp);
        // An infinite slope times index 0 would be NaN, so the first row takes the offset itself.
        if constexpr (std::is_same_v<T, Tzo32f>)
            if (y == 0) values[0] = ramp.offset; // whatever the slope
        writeRows<L>(dst.from(y), {size.width, count}, values);
    }
}

template <class L, class T>
TzoResultCode drawRamp(T* dst, int dstStep, TzoExtent size, Tzo32f offset, Tzo32f slope, TzoAxis axis)
{
    if (const auto status = checkImage(dst, dstStep, size)) return status;
    if (axis == TzoAxisHorizontal)
        drawHorizontal<L, T>({dst, dstStep}, size, {offset, slope});
    else if (axis == TzoAxisVertical)
        drawVertical<L, T>({dst, dstStep}, size, {offset, slope});
    else if (axis == TzoAxisBoth)
        generate<L, T>({dst, dstStep}, size, [=](T* values, std::ptrdiff_t x, int y, int count) {
            fillRamp(values, x, count, {offset, slope, static_cast<Tzo64f>(y)});
        });
    return StatusOk;
}

// Half the range of a type; just below a power of two, so that the peak of a sine still fits.
template <std::size_t bytes> constexpr Tzo64f amplitude = 127.99999;
template <> constexpr Tzo64f amplitude<2> = 32767.99999;
template <> constexpr Tzo64f amplitude<4> = 2147483647.99999;

// The cast cuts off the fraction, so the factor decides the ends of the range. In 8u a sine of 1
// gives 2 * 127.99999 = 255.99998, thus 255, and -1 gives 0. In 8s the ends are 127 and -127, and
// 32f runs from 0 to 0.99998.
template <class T> T fromSine(Tzo64f sine)
{
    constexpr Tzo64f factor = std::is_same_v<T, Tzo32f> ? 0.49999 : amplitude<sizeof(T)>;
    constexpr bool fromZero = std::is_unsigned_v<T> || std::is_same_v<T, Tzo32f>;
    return static_cast<T>((fromZero ? sine + 1 : sine) * factor);
}

// A zone plate: the frequency grows with the distance from the centre.
template <class L, class T> TzoResultCode drawJaehne(T* dst, int dstStep, TzoExtent size)
{
    if (const auto status = checkImage(dst, dstStep, size)) return status;
    constexpr Tzo64f twoPi = 6.283185307179586;
    // The centre lies between two pixels when a side is even: a width of 4 gives 1.5, a width of 5
    // gives 2.
    const Tzo64f centreX = 0.5 * (size.width - 1.0), centreY = 0.5 * (size.height - 1.0);
    generate<L, T>({dst, dstStep}, size, [=](T* values, std::ptrdiff_t x, int y, int count) {
        const Tzo64f dy = y - centreY;
        for (int i = 0; i < count; ++i) {
            const Tzo64f dx = static_cast<Tzo64f>(x + i) - centreX;
            // The phase is r * r / (4 * height) turns, so the frequency at distance r is r / (2 *
            // height) cycles a pixel. Half the height away from the centre that is 1/4, a wave of
            // four pixels.
            values[i] = fromSine<T>(std::sin((dx * dx + dy * dy) * twoPi / (size.height * 4.0)));
        }
    });
    return StatusOk;
}

} // namespace
} // namespace tzo::conversion

using namespace tzo;
using namespace tzo::conversion;

#define TZO_IMAGE_RAMP(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(T* dst, int dstStep, TzoExtent roiSize, float offset, float slope,           \
                                TzoAxis axis)                                                                \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return drawRamp<layout>(dst, dstStep, roiSize, offset, slope, axis);                                 \
    }
#include "convert/imageramp.inc"

// roiSize also sets the scale of the pattern: its height stretches the rings, while its width only
// moves the centre and adds or removes columns.
#define TZO_IMAGE_JAEHNE(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(T* dst, int dstStep, TzoExtent roiSize)                                      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return drawJaehne<layout>(dst, dstStep, roiSize);                                                    \
    }
#include "convert/imagejaehne.inc"

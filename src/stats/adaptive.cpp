// tzoiThresholdAdaptive: pixels against the mean of the square around them, less a margin.
//
// Rows enter from the top, each once, with the border that they lack. What is still needed of them stays in the
// caller's buffer, so the result may take the place of the source.
#include "tzoi/frame.h"
#include "tzoi/threshold.h"

#include "frame/border.h"
#include "frame/checks.h"
#include "frame/interleave.h"

#include <cmath>

namespace tzo {
namespace {

struct Task {
    Image<const Tzo8u> src;
    Image<Tzo8u> dst;
    TzoExtent size;
    Tzo32f delta;
    Tzo8u above, notAbove;
    TzoBorderMode border;
    Tzo8u borderValue;
    Tzo8u* buffer;
};

using Bordered = BorderedRows<Tzo8u, C1>;

// The lanes move up by `by`, and zeros follow.
template <int by, class R> TZO_INLINE R shifted(R x)
{
    constexpr int lanes = sizeof(R) / sizeof(x[0]);
    return [&]<int... i>(std::integer_sequence<int, i...>)
    {
        return __builtin_shufflevector(R{}, x, (i < by ? i : i + lanes - by)...);
    }
    (std::make_integer_sequence<int, lanes>{});
}
// Lane i becomes the sum of lanes 0 to i.
template <int by = 1, class R> TZO_INLINE R runningSums(R x)
{
    if constexpr (by < sizeof(R) / sizeof(x[0]))
        return runningSums<2 * by>(x + shifted<by>(x));
    else
        return x;
}

// Sums of columns, to which each row adds itself and from which it goes again when the square has passed. Sum holds
// twice the largest sum of a square.
template <class Sum> class BoxMean {
public:
    BoxMean(const Task& task, std::ptrdiff_t mask)
        : task(task),
          mask(mask),
          length(task.size.width + mask - 1),
          area(mask * mask),
          margin(static_cast<Sum>(std::ceil(static_cast<Tzo32f>(mask * mask) * task.delta))),
          ring(reinterpret_cast<Cell<Tzo8u>*>(task.buffer)),
          columns(reinterpret_cast<Cell<Sum>*>(ring + (mask + 1) * length) + 1)
    {
        std::memset(task.buffer, 0, (mask + 1) * length + (1 + length + together) * sizeof(Sum));
    }

    TZO_KERNEL void enter(const Bordered& rows, std::ptrdiff_t y)
    {
        auto* const entering = kept(y);
        const auto* const leaving = kept(y - mask);
        rows.write(y, entering);
        for (std::ptrdiff_t x = 0; x < length; ++x) columns[x] = columns[x] + entering[x] - leaving[x];
    }

    TZO_KERNEL void compare(const Bordered&, std::ptrdiff_t y) const
    {
        constexpr std::ptrdiff_t N = together;
        using Sums = Lanes<Sum, N>;
        const auto* const pixels = kept(y) + mask / 2;
        auto* const to = task.dst.row(y);

        Sum first = -margin;
        for (std::ptrdiff_t x = 0; x < mask - 1; ++x) first += columns[x];
        Register<Sum> before = Register<Sum>{} + first;
        for (std::ptrdiff_t x = 0; x < task.size.width; x += N) {
            // From one square to the next, a column comes and a column goes.
            Sums sums = Sums::load(columns + x + mask - 1) - Sums::load(columns + x - 1);
            Sums::each([&](auto i) {
                const auto changes = runningSums(sums.r[i]);
                sums.r[i] = before + changes;
                before += changes[sizeof(changes) / sizeof(Sum) - 1];
            });
            const auto isAbove = Sums(area) * convert<Sum>(Lanes<Tzo8u, N>::load(pixels + x)) > sums;
            const auto bits = toBytes(isAbove);
            const Lanes<Tzo8u, N> result = (bits & task.above) | (~bits & task.notAbove);
            if (x + N <= task.size.width)
                result.store(to + x);
            else {
                Tzo8u last[N];
                result.store(last);
                std::memcpy(to + x, last, task.size.width - x);
            }
        }
    }

private:
    static constexpr std::ptrdiff_t together = registerLanes<Tzo8u>; // pixels compared at once

    // One row more than the mask has: a new one enters before the oldest leaves.
    Cell<Tzo8u>* kept(std::ptrdiff_t y) const { return ring + (y + 2 * mask) % (mask + 1) * length; }

    const Task& task;
    std::ptrdiff_t mask, length;
    Sum area, margin;
    Cell<Tzo8u>* ring;
    Cell<Sum>* columns; // between a zero and some more
};

// Rows that are weighted sums along the row already.
class GaussMean {
public:
    GaussMean(const Task& task, std::ptrdiff_t mask, const Cell<Tzo32f>* weights)
        : task(task),
          mask(mask),
          radius(mask / 2),
          length((task.size.width + 7) / 8 * 8),
          weights(weights),
          ring(reinterpret_cast<Cell<Tzo32f>*>(task.buffer)),
          values(ring + mask * length),
          pixels(reinterpret_cast<Cell<Tzo8u>*>(values + length + mask - 1))
    {
        std::memset(values, 0, (length + mask - 1) * sizeof(*values)); // numbers behind the end of rows, too
    }

    TZO_KERNEL void enter(const Bordered& rows, std::ptrdiff_t y)
    {
        rows.write(y, pixels);
        for (std::ptrdiff_t x = 0; x < task.size.width + mask - 1; ++x) values[x] = pixels[x];
        weigh(ring + slotOf(y) * length, [&](std::ptrdiff_t i) { return values + radius + i; });
    }

    TZO_KERNEL void compare(const Bordered& rows, std::ptrdiff_t y) const
    {
        weigh(values, [&, middle = slotOf(y)](std::ptrdiff_t i) {
            const std::ptrdiff_t slot = middle + i;
            return ring + (slot < 0 ? slot + mask : slot < mask ? slot : slot - mask) * length;
        });
        rows.write(y, pixels);
        auto* const to = task.dst.row(y);
        for (std::ptrdiff_t x = 0; x < task.size.width; ++x)
            to[x] = pixels[x + radius] > values[x] - task.delta ? task.above : task.notAbove;
    }

private:
    std::ptrdiff_t slotOf(std::ptrdiff_t y) const { return (y + mask) % mask; }

    // at(i) is what weight i from the middle applies to. The middle comes first, then pair by pair outward.
    template <class At> void weigh(Cell<Tzo32f>* to, At at) const
    {
        const auto block = [&]<int N>(std::ptrdiff_t x, std::integral_constant<int, N>) {
            using Values = Lanes<Tzo32f, N>;
            Values sum = Values(weights[radius]) * Values::load(at(0) + x);
            for (std::ptrdiff_t i = 1; i <= radius; ++i)
                sum =
                    sum + Values(weights[radius - i]) * (Values::load(at(-i) + x) + Values::load(at(i) + x));
            sum.store(to + x);
        };
        std::ptrdiff_t x = 0;
        for (; x + 32 <= length; x += 32) block(x, std::integral_constant<int, 32>{});
        for (; x < length; x += 8) block(x, std::integral_constant<int, 8>{});
    }

    const Task& task;
    std::ptrdiff_t mask, radius, length;
    const Cell<Tzo32f>* weights;
    Cell<Tzo32f>*ring, *values;
    Cell<Tzo8u>* pixels;
};

template <class Mean> void run(const Task& task, std::ptrdiff_t mask, Mean mean)
{
    const std::ptrdiff_t radius = mask / 2;
    const Bordered rows(task.src, task.size, {radius, radius, radius, radius}, task.border,
                        &task.borderValue);
    for (std::ptrdiff_t y = -radius; y < radius; ++y) mean.enter(rows, y);
    for (std::ptrdiff_t y = 0; y < task.size.height; ++y) {
        mean.enter(rows, y + radius);
        mean.compare(rows, y);
    }
}

// Whether the margin alone decides, and how.
bool isAboveAll(const Task& task, int mask) { return task.delta > 255 || (mask == 1 && task.delta > 0); }
bool isAboveNone(const Task& task, int mask) { return !(task.delta > -255) || mask == 1; }

template <class Run> TzoResultCode threshold(const Task& task, int mask, Run runMean)
{
    const auto fill = [&](Tzo8u value) {
        return tzoiSet_8u_C1R(value, task.dst.pixels, static_cast<int>(task.dst.step), task.size);
    };
    if (isAboveAll(task, mask)) return fill(task.above);
    if (isAboveNone(task, mask)) return fill(task.notAbove);
    runMean();
    return StatusOk;
}

TzoResultCode badMask(TzoExtent mask)
{
    return mask.width != mask.height || mask.width < 1 || mask.width % 2 == 0 ? StatusBadMaskSize : StatusOk;
}
TzoResultCode badBorder(TzoBorderMode border)
{
    const int type = border & 0xF;
    const bool known = type == TzoBorderConstant || type == TzoBorderReplicate || type == TzoBorderInMemory;
    return known ? StatusOk : StatusBadBorder;
}
TzoResultCode badPixels(TzoPixelType type, int channels)
{
    return type != TzoPixel8u ? StatusBadDataType : channels != 1 ? StatusBadChannelCount : StatusOk;
}

TzoResultCode thresholdBox(const Task& task, TzoExtent maskSize)
{
    const auto status = firstOf(null(task.src.pixels, task.dst.pixels, task.buffer), badSize(task.size),
                                badMask(maskSize), badBorder(task.border));
    if (status) return status;
    const int mask = maskSize.width, largestFor32Bits = 2051;
    return threshold(task, mask, [&] {
        if (mask <= largestFor32Bits)
            run(task, mask, BoxMean<Tzo32s>(task, mask));
        else
            run(task, mask, BoxMean<Tzo64s>(task, mask));
    });
}

// A plan begins with the distance to this, which lies at a multiple of 8 where the plan was made.
struct Gauss {
    static constexpr Tzo32s id = 0x4B61738E;

    Tzo32s identifier, type, channels, mask;
    Tzo32f sigma;
    Tzo32s weights; // the distance from here to `mask` values
};

TzoResultCode thresholdGauss(const Task& task, const TzoThresholdAdaptiveGaussPlan* plan)
{
    const auto status = firstOf(null(task.src.pixels, task.dst.pixels, plan, task.buffer), badSize(task.size),
                                badBorder(task.border));
    if (status) return status;
    const auto* const body = reinterpret_cast<const Tzo8u*>(plan) + *reinterpret_cast<const Tzo8u*>(plan);
    Gauss gauss;
    std::memcpy(&gauss, body, sizeof(gauss));
    if (gauss.identifier != Gauss::id || gauss.type != TzoPixel8u || gauss.channels != 1 || gauss.mask < 1 ||
        gauss.mask % 2 == 0 || gauss.weights != sizeof(Gauss))
        return StatusBadSpecId;
    return threshold(task, gauss.mask, [&] {
        const auto* const weights = reinterpret_cast<const Cell<Tzo32f>*>(body + gauss.weights);
        run(task, gauss.mask, GaussMean(task, gauss.mask, weights));
    });
}

} // namespace
} // namespace tzo

TzoResultCode TZO_CALL tzoiThresholdAdaptiveBoxGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                             TzoPixelType type, int channels, int* bufferSize)
{
    using namespace tzo;
    const auto status =
        firstOf(null(bufferSize), badSize(roiSize), badMask(maskSize), badPixels(type, channels));
    if (status) return status;

    const std::int64_t width = roiSize.width, height = roiSize.height, mask = maskSize.width,
                       radius = mask / 2;
    const std::int64_t length = width + mask - 1;
    if (length * mask > INT32_MAX) return StatusBadSize; // the rest fits 64 bits then
    const auto lines = [](std::int64_t bytes) { return (bytes + 31) / 32 * 32; };
    // Callers know these sizes; the work itself is content with the first.
    std::int64_t bytes = lines((lines(length) + 4) * mask + lines(4 * width) * (mask + 1));
    if (mask <= width && mask <= height)
        bytes += lines((std::max(width, height) + 2 * radius) * 3 * radius) + 2 * lines(radius * width) +
                 2 * lines(radius * height);
    else
        bytes += lines(length * (height + mask - 1));
    if (bytes > INT32_MAX) return StatusBadSize;
    *bufferSize = static_cast<int>(bytes);
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiThresholdAdaptiveBox_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
                                                       TzoExtent roiSize, TzoExtent maskSize, Tzo32f delta,
                                                       Tzo8u valGT, Tzo8u valLE, TzoBorderMode border,
                                                       Tzo8u borderValue, Tzo8u* buffer)
{
    return tzo::thresholdBox(
        {{src, srcStep}, {dst, dstStep}, roiSize, delta, valGT, valLE, border, borderValue, buffer},
        maskSize);
}

TzoResultCode TZO_CALL tzoiThresholdAdaptiveBox_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
                                                        TzoExtent maskSize, Tzo32f delta, Tzo8u valGT,
                                                        Tzo8u valLE, TzoBorderMode border, Tzo8u borderValue,
                                                        Tzo8u* buffer)
{
    return tzoiThresholdAdaptiveBox_8u_C1R(srcDst, srcDstStep, srcDst, srcDstStep, roiSize, maskSize, delta,
                                           valGT, valLE, border, borderValue, buffer);
}

TzoResultCode TZO_CALL tzoiThresholdAdaptiveGaussGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                               TzoPixelType type, int channels, int* planSize,
                                                               int* bufferSize)
{
    if (const auto status = tzo::null(planSize)) return status;
    const auto status = tzoiThresholdAdaptiveBoxGetBufferSize(roiSize, maskSize, type, channels, bufferSize);
    if (status) return status;
    *planSize = 4 * maskSize.width + 32;
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiThresholdAdaptiveGaussInit(TzoExtent roiSize, TzoExtent maskSize,
                                                      TzoPixelType type, int channels, Tzo32f sigma,
                                                      TzoThresholdAdaptiveGaussPlan* plan)
{
    using namespace tzo;
    const auto status = firstOf(null(plan), badSize(roiSize), badMask(maskSize), badPixels(type, channels));
    if (status) return status;

    const int mask = maskSize.width, radius = mask / 2;
    if (sigma <= 0) sigma = ((static_cast<Tzo32f>(mask - 1)) * 0.5F - 1) * 0.3F + 0.8F;

    auto* const block = reinterpret_cast<Tzo8u*>(plan);
    *block = static_cast<Tzo8u>(8 - reinterpret_cast<std::uintptr_t>(block) % 8);
    auto* const gauss = reinterpret_cast<Gauss*>(block + *block);
    auto* const weights = reinterpret_cast<Tzo32f*>(gauss + 1);
    Tzo32f sum = 0;
    for (int i = 0; i < mask; ++i) {
        const auto distance = static_cast<Tzo32f>(i - radius);
        // Where the square of sigma vanishes, the middle is all that counts.
        const Tzo32f exponent = distance == 0 ? 0 : -(distance * distance) / (sigma * (sigma + sigma));
        weights[i] = static_cast<Tzo32f>(std::exp(static_cast<Tzo64f>(exponent)));
        sum += weights[i];
    }
    for (int i = 0; i < mask; ++i) weights[i] *= 1 / sum;
    *gauss = {Gauss::id, TzoPixel8u, 1, mask, sigma, sizeof(Gauss)};
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiThresholdAdaptiveGauss_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
                                                         int dstStep, TzoExtent roiSize, Tzo32f delta,
                                                         Tzo8u valGT, Tzo8u valLE, TzoBorderMode border,
                                                         Tzo8u borderValue,
                                                         const TzoThresholdAdaptiveGaussPlan* plan,
                                                         Tzo8u* buffer)
{
    return tzo::thresholdGauss(
        {{src, srcStep}, {dst, dstStep}, roiSize, delta, valGT, valLE, border, borderValue, buffer}, plan);
}

TzoResultCode TZO_CALL tzoiThresholdAdaptiveGauss_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
                                                          Tzo32f delta, Tzo8u valGT, Tzo8u valLE,
                                                          TzoBorderMode border, Tzo8u borderValue,
                                                          const TzoThresholdAdaptiveGaussPlan* plan,
                                                          Tzo8u* buffer)
{
    return tzoiThresholdAdaptiveGauss_8u_C1R(srcDst, srcDstStep, srcDst, srcDstStep, roiSize, delta, valGT,
                                             valLE, border, borderValue, plan, buffer);
}

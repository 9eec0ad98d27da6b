// tzoiFilterBox: means of rectangles.
#include "tzoi/box.h"

#include "box/floatsums.h"
#include "box/mean.h"
#include "frame/checks.h"
#include "frame/slidingwindow.h"

using namespace tzo;

namespace {

template <class T> struct Task {
    Image<const T> src;
    Image<T> dst;
    TzoExtent size, mask;
    TzoCoord anchor;

    std::int64_t area() const { return std::int64_t{mask.width} * mask.height; }
    bool isInPlace() const { return src.pixels == dst.pixels; }
};

// Sums of type S, which holds them exactly unless the pixels are real numbers.
template <class L, class S, class T, class Mean> TzoResultCode filter(const Task<T>& task, Mean mean)
{
    const BorderedRows<T, L> rows(task.src, task.size, haloOf(task.mask, task.anchor), TzoBorderInMemory);
    return reduceWindows<L, Plus, S>(rows, task.dst, task.size, task.mask, task.anchor, mean);
}

// How 8-bit means of the smallest masks are rounded differs by layout, and in place. There, masks as high as the region
// make up a case of their own.
template <class L> FixedMean fixedMean(const Task<Tzo8u>& task)
{
    const int side = task.mask.width == task.mask.height ? task.mask.width : 0;
    const bool isLow = task.isInPlace() && task.size.height <= task.mask.height;
    if constexpr (L::used == 4) {
        if (isLow || !task.isInPlace()) {
            if (side == 3) return ninthDown;
            if (side == 5) return {10486, 0, 18}; // down
        }
    } else if (!isLow) {
        if (side == 3) return ninthDown;
        if (side == 5 && !L::keepsAlpha && !task.isInPlace()) return twentyFifth;
        if (side == 5 && L::channels == 1)
            return {2622, 0, 16}; // down, but for some means just below a whole number
        if (side == 7 && L::channels == 1 && !task.isInPlace()) return fortyNinth;
    }
    return FixedMean(static_cast<int>(task.area()));
}

template <class L> TzoResultCode filterBox(const Task<Tzo8u>& task)
{
    const std::int64_t area = task.area();
    if (area <= 8100) {
        const FixedMean mean = fixedMean<L>(task);
        return area <= 257 && mean.fits16Bits() ? filter<L, Tzo16u>(task, mean)
                                                : filter<L, Tzo32u>(task, mean);
    }
    // Down; a little more makes up for what the reciprocal lacks.
    const auto cut = [mean = RealMean(area)](auto sum) {
        return saturate<Tzo8u>(truncateToInt(mean(sum) + 9e-6F));
    };
    return area <= INT32_MAX / 255 ? filter<L, Tzo32s>(task, cut) : filter<L, Tzo64f>(task, cut);
}

template <class L, class T> TzoResultCode filterInteger16(const Task<T>& task)
{
    const int side = task.mask.width == task.mask.height ? task.mask.width : 0;
    const bool isLow = task.size.height <= task.mask.height;
    const bool isDown =
        std::is_same_v<T, Tzo16s> && L::used == 4 && (side == 3 || side == 5) && (isLow || !task.isInPlace());
    constexpr int smallest = std::numeric_limits<T>::min();
    const RealMean mean(task.area(), -smallest);
    const auto run = [&]<class S>(S) {
        if (isDown)
            return filter<L, S>(task,
                                [=](auto sum) { return saturate<T>(truncateToInt(mean(sum)) + smallest); });
        return filter<L, S>(task, [=](auto sum) { return saturate<T>(roundToInt(mean(sum)) + smallest); });
    };
    return task.area() <= 32768 ? run(Tzo32s{}) : run(Tzo64f{});
}
template <class L> TzoResultCode filterBox(const Task<Tzo16u>& task) { return filterInteger16<L>(task); }
template <class L> TzoResultCode filterBox(const Task<Tzo16s>& task) { return filterInteger16<L>(task); }

template <class L> TzoResultCode filterBox(const Task<Tzo32f>& task)
{
    return sumFloatWindows<L>(
        task.src, task.dst, task.size, task.mask, task.anchor,
        [reciprocal = 1.0 / task.area()](auto sum) { return convert<Tzo32f>(sum * reciprocal); });
}

// Which calls of the 32f forms compare their steps with their rows is a contract: callers rely on the others to take
// rows that overlap.
template <class L> bool checksSteps(TzoExtent size, TzoExtent mask)
{
    if (L::channels == 1) return true;
    if (size.height == 1 || mask.width == 1 || mask.height == 1) return false;
    return L::channels == 3 ? size.width > 8 && (mask.width % 2 == 1 || mask.width > 6) : size.width > 2;
}

template <class L, class T>
TzoResultCode filterBox(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask, TzoCoord anchor)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels), checkStep(src.step, dst.step),
                                 checkSize(size), checkMaskSize(mask), checkAnchor(mask, anchor)))
        return status;
    if (src.pixels == dst.pixels)
        src.step = dst.step;
    else if (std::is_same_v<T, Tzo32f> && checksSteps<L>(size, mask))
        if (auto status = checkSteps<L>(src, dst, size, mask)) return status;
    return filterBox<L>(Task<T>{src, dst, size, mask, anchor});
}

// Any anchor is good here: one outside the mask moves the source away from the result.
template <class L>
TzoResultCode filterBox(Image<const Tzo64f> src, Image<Tzo64f> dst, TzoExtent size, TzoExtent mask,
                        TzoCoord anchor)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels), checkSize(size, mask),
                                 checkSteps<L>(src, dst, size, mask)))
        return status;
    return filter<L, Tzo64f>(
        Task<Tzo64f>{src, dst, size, mask, anchor},
        [reciprocal = 1 / (Tzo64f(mask.width) * mask.height)](auto sum) { return sum * reciprocal; });
}

} // namespace

#define TZO_FILTER_BOX_R(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoExtent maskSize, TzoCoord anchor)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterBox<layout>(Image<const T>{src, srcStep}, Image<T>{dst, dstStep}, roiSize, maskSize,    \
                                 anchor);                                                                    \
    }
#define TZO_FILTER_BOX_IR(name, T, layout)                                                                   \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize,            \
                                TzoCoord anchor)                                                             \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterBox<layout>(Image<const T>{srcDst, srcDstStep}, Image<T>{srcDst, srcDstStep}, roiSize,  \
                                 maskSize, anchor);                                                          \
    }
#include "box/filterbox.inc"

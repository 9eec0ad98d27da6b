// tzoiFilterBox: the box filter, as sliding-window sums and a division that depends on type and mask.
#include "tzoi/box.h"

#include "box/floatsums.h"
#include "box/mean.h"
#include "frame/checks.h"
#include "frame/slidingwindow.h"

namespace tzo::box {
namespace {

// Rounding tells these apart. A short region is no higher than the mask.
enum Placement { twoImages = 1, inPlaceTall = 2, inPlaceShort = 4 };

// The arguments of one call, once checked. Its pixel type picks the filterBox overload that knows
// the rounding; 64f goes straight to filter.
template <class T> struct BoxCall {
    Image<const T> src;
    Image<T> dst;
    TzoExtent size, mask;
    TzoCoord anchor;

    // Widened before multiplying, since the product of two int sides can exceed 32 bits.
    std::int64_t area() const { return std::int64_t{mask.width} * mask.height; }
    // Other masks give 0, which matches no side in specialMeans.
    int squareSide() const { return mask.width == mask.height ? mask.width : 0; }
    // Compares the first pixels only: images that overlap at different addresses count as two.
    bool isInPlace() const { return src.pixels == dst.pixels; }
    Placement placement() const
    {
        if (!isInPlace()) return twoImages;
        return size.height > mask.height ? inPlaceTall : inPlaceShort;
    }
};

// Sums are of type S, which holds those of integer pixels exactly.
template <class L, class S, class Sums = Plus, class T, class Mean>
TzoResultCode filter(const BoxCall<T>& call, Mean mean)
{
    // Nothing is extrapolated: the source must be readable around the region as far as the mask
    // reaches from its anchor.
    const BorderedRows<T, L> rows(call.src, call.size, haloOf(call.mask, call.anchor), TzoBorderInMemory);
    return reduceWindows<L, Sums, S>(rows, call.dst, call.size, call.mask, call.anchor, mean);
}

// Single bits, so that one row of specialMeans can name several layouts. A layout without a
// specialisation has 0 and matches no row.
enum LayoutBit { c1 = 1, c3 = 2, c4 = 4, ac4 = 8 };
template <class L> constexpr int layoutBit = 0;
template <> constexpr int layoutBit<C1> = c1;
template <> constexpr int layoutBit<C3> = c3;
template <> constexpr int layoutBit<C4> = c4;
template <> constexpr int layoutBit<AC4> = ac4;

// A contract: the 8u means of small squares that do not round as FixedMean(area) does.
constexpr struct {
    // Sets of LayoutBit and Placement; a row applies to every combination of the two.
    int side, layouts, placements;
    FixedMean mean;
} specialMeans[] = {
    // clang-format off
    {3, c1 | c3 | ac4, twoImages | inPlaceTall,  ninthDown},
    {3, c4,            twoImages | inPlaceShort, ninthDown},
    {5, c1 | c3,       twoImages,                twentyFifth},
    {5, c1,            inPlaceTall,              twentyFifthMostlyDown},
    {5, c4,            twoImages | inPlaceShort, twentyFifthDown},
    {7, c1,            twoImages,                fortyNinth},
    // clang-format on
};

template <class L> FixedMean fixedMean(const BoxCall<Tzo8u>& call)
{
    // With C1 and a 5 x 5 mask, two images get twentyFifth and a tall region in place gets
    // twentyFifthMostlyDown, while a short one in place matches no row and falls through to
    // FixedMean(25).
    for (const auto& [side, layouts, placements, mean] : specialMeans)
        if (side == call.squareSide() && (layouts & layoutBit<L>) && (placements & call.placement()))
            return mean;
    // The cast cannot lose bits, because filterBox calls this for areas up to 8100 only.
    return FixedMean(static_cast<int>(call.area()));
}

template <class L> TzoResultCode filterBox(const BoxCall<Tzo8u>& call)
{
    const std::int64_t area = call.area();
    if (area <= 8100) {
        const FixedMean mean = fixedMean<L>(call);
        // 257 * 255 = 65535 is the largest sum that 16 bits hold, so 258 pixels could already
        // wrap. The mean must manage in 16 bits as well; otherwise the sums are 32 bits wide,
        // where 8100 * 255 fits easily.
        return area <= 257 && mean.fits16Bits() ? filter<L, Tzo16u>(call, mean)
                                                : filter<L, Tzo32u>(call, mean);
    }
    // Truncated. The bias keeps an exact quotient from falling below its integer by the error of the
    // reciprocal.
    const auto truncated = [mean = FloatMean(area)](auto sum) {
        return saturate<Tzo8u>(truncateToInt(mean(sum) + 9e-6F));
    };
    // The bound is 8421504 pixels, whose largest sum, 2147483520, still fits Tzo32s. Larger masks
    // sum in doubles.
    return area <= INT32_MAX / 255 ? filter<L, Tzo32s>(call, truncated) : filter<L, Tzo64f>(call, truncated);
}

template <class L, class T> TzoResultCode filterInteger16(const BoxCall<T>& call)
{
    // A contract: 16s C4 rounds two small squares down.
    const bool isDown = std::is_same_v<T, Tzo16s> && L::used == 4 &&
                        (call.squareSide() == 3 || call.squareSide() == 5) && call.placement() != inPlaceTall;
    constexpr int smallest = std::numeric_limits<T>::min();
    // For 16s the mean is raised by 32768 and lowered again after rounding, so it is never
    // negative when truncated. That makes truncation round down: -2.5 becomes 32765.5, then 32765,
    // then -3 rather than -2. For 16u the offset is 0.
    const FloatMean mean(call.area(), -smallest);
    const auto run = [&]<class S>(S) {
        if (isDown)
            return filter<L, S>(call,
                                [=](auto sum) { return saturate<T>(truncateToInt(mean(sum)) + smallest); });
        return filter<L, S>(call, [=](auto sum) { return saturate<T>(roundToInt(mean(sum)) + smallest); });
    };
    // 32768 * 65535 = 2147450880 fits Tzo32s, but one more pixel of 65535 would overflow it. The
    // same bound serves 16s, whose sums are smaller.
    return call.area() <= 32768 ? run(Tzo32s{}) : run(Tzo64f{});
}
template <class L> TzoResultCode filterBox(const BoxCall<Tzo16u>& call) { return filterInteger16<L>(call); }
template <class L> TzoResultCode filterBox(const BoxCall<Tzo16s>& call) { return filterInteger16<L>(call); }

template <class L> TzoResultCode filterBox(const BoxCall<Tzo32f>& call)
{
    // Sum and scaling stay in double, and the result is rounded to float once, at the end.
    const auto mean = [reciprocal = 1.0 / call.area()](auto sum) {
        return convert<Tzo32f>(sum * reciprocal);
    };
    return sumsMayRun(call.mask) ? filter<L, Tzo64f, FloatSums>(call, mean) : filter<L, Tzo64f>(call, mean);
}

// Which calls of the 32f forms compare their steps with their rows is a contract: callers rely on the others
// to take rows that overlap.
template <class L> bool checksSteps(TzoExtent size, TzoExtent mask)
{
    // One channel always compares. In three channels a mask 4 wide never does, being even and not
    // above 6, while one 3 wide does from a region width of 9, if region and mask are both higher
    // than 1.
    if (L::channels == 1) return true;
    if (size.height == 1 || mask.width == 1 || mask.height == 1) return false;
    return L::channels == 3 ? size.width > 8 && (mask.width % 2 == 1 || mask.width > 6) : size.width > 2;
}

// Serves every type but 64f, whose overload below is more specialised and wins. The order of the
// checks decides which status a call with several errors returns.
template <class L, class T>
TzoResultCode filterBox(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask, TzoCoord anchor)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels), checkStep(src.step, dst.step),
                                 checkSize(size), checkMaskSize(mask), checkAnchor(mask, anchor)))
        return status;
    // In place, the source step is checked above but then replaced, so rows are read where they
    // are written. The comparison of steps with rows is skipped too.
    if (src.pixels == dst.pixels)
        src.step = dst.step;
    else if (std::is_same_v<T, Tzo32f> && checksSteps<L>(size, mask))
        if (auto status = checkSteps<L>(src, dst, size, mask)) return status;
    return filterBox<L>(BoxCall<T>{src, dst, size, mask, anchor});
}

// A contract: 64f has its own order of checks and takes any anchor. One outside the mask shifts the window.
template <class L>
TzoResultCode filterBox(Image<const Tzo64f> src, Image<Tzo64f> dst, TzoExtent size, TzoExtent mask,
                        TzoCoord anchor)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels), checkSize(size, mask),
                                 checkSteps<L>(src, dst, size, mask)))
        return status;
    // The sides are multiplied as doubles, which avoids int overflow. Scaling by a reciprocal can
    // differ from a division in the last bit: 49 ones under a 7 x 7 mask give slightly less than
    // 1.
    return filter<L, Tzo64f>(
        BoxCall<Tzo64f>{src, dst, size, mask, anchor},
        [reciprocal = 1 / (Tzo64f(mask.width) * mask.height)](auto sum) { return sum * reciprocal; });
}

} // namespace
} // namespace tzo::box

using namespace tzo;
using namespace tzo::box;

// The Image types are spelled out because filterBox deduces T from them, and with it the overload.
#define TZO_FILTER_BOX_R(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoExtent maskSize, TzoCoord anchor)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterBox<layout>(Image<const T>{src, srcStep}, Image<T>{dst, dstStep}, roiSize, maskSize,    \
                                 anchor);                                                                    \
    }
// Passing one pointer and step as both images makes isInPlace() true, so the rows of specialMeans
// for two images alone never apply.
#define TZO_FILTER_BOX_IR(name, T, layout)                                                                   \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize,            \
                                TzoCoord anchor)                                                             \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterBox<layout>(Image<const T>{srcDst, srcDstStep}, Image<T>{srcDst, srcDstStep}, roiSize,  \
                                 maskSize, anchor);                                                          \
    }
#include "box/filterbox.inc"

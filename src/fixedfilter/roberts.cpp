// tzoiFilterRobertsDown and tzoiFilterRobertsUp: differences along a diagonal.
#include "tzoi/fixedfilter.h"

#include "frame/checks.h"
#include "frame/pointwise.h"

namespace tzo::fixedfilter {
namespace {

// Counted in pixels: -1 is the column to the left, 1 the one to the right.
constexpr int RobertsDown = -1, RobertsUp = 1; // where the neighbour in the row above is

// Integers saturate instead of wrapping: for 8u, 10 - 30 gives 0.
struct Difference {
    template <class T, int N> auto operator()(Lanes<T, N> pixel, Lanes<T, N> neighbour) const
    {
        if constexpr (std::is_floating_point_v<T>)
            return pixel - neighbour;
        else
            return subSaturated(pixel, neighbour);
    }
};

// There is no border mode, so the row above the region and one column beside it must be readable
// in the caller's memory.
template <int neighbour, class L, class T>
TzoResultCode filterRoberts(Image<const T> src, Image<T> dst, TzoExtent size)
{
    if (auto status =
            firstError(checkPointers(src.pixels, dst.pixels), checkSize(size), checkStep(src.step, dst.step)))
        return status;
    // The column offset counts values, hence the factor: with three channels RobertsDown moves by
    // -3, to the same channel of the pixel on the upper left.
    pointwise<L>(dst, size, Difference{}, src, src.from(-1, neighbour * L::channels));
    return StatusOk;
}

} // namespace
} // namespace tzo::fixedfilter

using namespace tzo;
using namespace tzo::fixedfilter;

// `filter` is one of the two offsets above, not a type. filterRoberts has one pixel type for both
// images, so D must equal S.
#define TZO_FIXED(name, filter, S, D, layout)                                                                \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterRoberts<filter, layout, S>({src, srcStep}, {dst, dstStep}, roiSize);                    \
    }
#include "fixedfilter/filterroberts.inc"

// tzoiAbs: absolute values.
#include "tzoi/arith.h"

#include "frame/checks.h"
#include "frame/pointwise.h"

namespace tzo {
namespace {

struct Abs {
    auto operator()(auto x) const { return abs(x); }
    template <int N> auto operator()(Lanes<Tzo16s, N> x) const { return max(x, subSaturated(0, x)); }
};

template <class T, class L> TzoResultCode absolute(Image<const T> src, Image<T> dst, TzoExtent size)
{
    const auto status = firstOf(null(src.pixels, dst.pixels), badSize(size), badStep(src.step, dst.step));
    if (status) return status;
    pointwise<L>(dst, size, Abs{}, src);
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_ABS_R(name, T, layout)                                                                           \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        return tzo::absolute<T, tzo::layout>({src, srcStep}, {dst, dstStep}, roiSize);                       \
    }
#define TZO_ABS_IR(name, T, layout)                                                                          \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize)                                \
    {                                                                                                        \
        return tzo::absolute<T, tzo::layout>({srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize);           \
    }
#include "tzoi/abs.inc"

// tzoiPackToCplxExtend and tzoiCplxExtendToPack: packed spectra to full ones and back.
#include "tzoi/spectrum.h"

#include "arith/spectrum/fullspectrum.h"
#include "frame/checks.h"

namespace tzo::arith {
namespace {

// Converts between the packed spectrum of a real image and the full complex one, in both
// directions. Each direction first runs the same checks, and the first failing one, pointers
// before size before steps, is returned before a pixel is touched. Unpacking rebuilds the
// redundant half by conjugate symmetry through fullRow; packing reads just columns 0 to width / 2
// and drops the rest without testing that it is symmetric.
template <class S, class D> TzoResultCode checkArguments(Image<const S> src, Image<D> dst, TzoExtent size)
{
    return firstError(checkPointers(src.pixels, dst.pixels), checkSize(size), checkStep(src.step, dst.step));
}

template <class T> TzoResultCode toFull(Image<const Part<T>> packed, Image<T> spectrum, TzoExtent size)
{
    if (auto status = checkArguments(packed, spectrum, size)) return status;
    for (std::ptrdiff_t v = 0; v < size.height; ++v) fullRow<C1>(packed, size, v, parts(spectrum).row(v));
    return StatusOk;
}

template <class L, class T>
TzoResultCode toPacked(Image<const T> spectrum, Image<Part<T>> packed, TzoExtent size)
{
    if (auto status = checkArguments(spectrum, packed, size)) return status;
    // Channels are interleaved as whole complex values, so in three channels x = 2, c = 1, im = 1
    // is value 2 * 7 + 1 = 15.
    const auto part = [&](std::ptrdiff_t y, std::ptrdiff_t x, int c, int im) {
        return Part<T>{parts(spectrum).row(y)[2 * (x * L::channels + c) + im]};
    };
    // Row 0 takes a real part alone, then each spectrum row fills two: y = 1 and 2 hold the real
    // and imaginary parts of row 1. With height 4, y = 3 ends on the real part of row 2.
    const auto edge = [&](std::ptrdiff_t x, std::ptrdiff_t to) {
        for (std::ptrdiff_t y = 0; y < size.height; ++y)
            for (int c = 0; c < L::channels; ++c)
                packed.row(y)[to * L::channels + c] = part((y + 1) / 2, x, c, y > 0 && y % 2 == 0);
    };
    edge(0, 0);
    if (size.width % 2 == 0) edge(size.width / 2, size.width - 1);
    // An even width leaves its last column to edge: width 4 fills columns 1 and 2 here, width 5
    // columns 1 to 4.
    for (std::ptrdiff_t y = 0; y < size.height; ++y)
        for (std::ptrdiff_t x = 1; 2 * x < size.width; ++x)
            for (int c = 0; c < L::channels; ++c)
                for (int im = 0; im < 2; ++im)
                    packed.row(y)[(2 * x - 1 + im) * L::channels + c] = part(y, x, c, im);
    return StatusOk;
}

} // namespace
} // namespace tzo::arith

using namespace tzo;
using namespace tzo::arith;

// The braces give no type to deduce from, hence the explicit S.
#define TZO_CPLX_EXTEND_TO_PACK(name, S, D, layout)                                                          \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, TzoExtent roiSize, D* dst, int dstStep)           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return toPacked<layout, S>({src, srcStep}, {dst, dstStep}, roiSize);                                 \
    }
#include "arith/spectrum/cplxextendtopack.inc"

#define TZO_PACK_TO_CPLX_EXTEND(name, S, D)                                                                  \
    TzoResultCode TZO_CALL name(const S* src, TzoExtent roiSize, int srcStep, D* dst, int dstStep)           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return toFull<D>({src, srcStep}, {dst, dstStep}, roiSize);                                           \
    }
#include "arith/spectrum/packtocplxextend.inc"

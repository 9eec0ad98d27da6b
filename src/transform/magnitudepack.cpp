// tzoiMagnitudePack: the magnitudes of a whole spectrum, from a packed one.
#include "tzoi/spectrum.h"

#include "arith/magnitude.h"
#include "arith/single.h"
#include "transform/fullspectrum.h"

namespace {
struct Operation : tzo::SizeThenSteps {
    template <class T, class L>
    static TzoResultCode compute(tzo::Image<T> dst, TzoExtent size, tzo::Image<const T> src,
                                 auto... scaleFactor)
    {
        return tzo::eachFullRow<L>(src, size, [&](std::ptrdiff_t v, auto row) {
            tzo::magnitude<L>(dst.from(v), {size.width, 1}, row, scaleFactor...);
        });
    }
};
} // namespace

#include "tzoi/magnitudepack.inc"

// tzoiPhasePack: the phases of a whole spectrum, from a packed one.
#include "tzoi/spectrum.h"

#include "arith/phase.h"
#include "arith/single.h"
#include "transform/fullspectrum.h"

namespace {
struct Operation : tzo::SizeThenSteps {
    template <class T, class L>
    static TzoResultCode compute(tzo::Image<T> dst, TzoExtent size, tzo::Image<const T> src,
                                 auto... scaleFactor)
    {
        return tzo::eachFullRow<L>(src, size, [&](std::ptrdiff_t v, auto row) {
            tzo::phase<L>(dst.from(v), {size.width, 1}, row, scaleFactor...);
        });
    }
};
} // namespace

#include "tzoi/phasepack.inc"

// tzoiPhase: phases of complex values.
#include "tzoi/elementary.h"

#include "arith/complex/phase.h"
#include "arith/unary.h"

namespace {
struct Operation : tzo::SizeThenSteps {
    template <class C, class L>
    static TzoResultCode compute(auto dst, TzoExtent size, tzo::Image<const C> src, auto... scaleFactor)
    {
        tzo::phase<L>(dst, size, src, scaleFactor...);
        return StatusOk;
    }
};
} // namespace

#include "arith/complex/phase.inc"

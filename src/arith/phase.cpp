// tzoiPhase: phases of complex values.
#include "tzoi/elementary.h"

#include "arith/phase.h"
#include "arith/single.h"

namespace {
struct Operation : tzo::SizeThenSteps {
    template <class C, class L>
    static TzoResultCode compute(auto dst, TzoExtent size, tzo::Image<const C> src, auto... scaleFactor)
    {
        // With a scale factor the pack selects the overload for integers, without one that from
        // 32fc to 32f.
        tzo::phase<L>(dst, size, src, scaleFactor...);
        return StatusOk;
    }
};
} // namespace

#include "tzoi/phase.inc"

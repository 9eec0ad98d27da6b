// tzoiPhasePack: the phases of a whole spectrum, from a packed one.
#include "tzoi/spectrum.h"

#include "arith/phase.h"
#include "transform/fullspectrum.h"

namespace {
struct Row {
    template <class L> static void run(auto dst, TzoExtent size, auto src, auto... scaleFactor)
    {
        tzo::phase<L>(dst, size, src, scaleFactor...);
    }
};
using Operation = tzo::OnWholeSpectrum<Row>;
} // namespace

#include "tzoi/phasepack.inc"

// tzoiMagnitudePack: the magnitudes of a whole spectrum, from a packed one.
#include "tzoi/spectrum.h"

#include "arith/complex/magnitude.h"
#include "arith/spectrum/fullspectrum.h"

namespace {
struct Row {
    template <class L> static void run(auto dst, TzoExtent size, auto src, auto... scaleFactor)
    {
        tzo::magnitude<L>(dst, size, src, scaleFactor...);
    }
};
using Operation = tzo::OnWholeSpectrum<Row>;
} // namespace

#include "arith/spectrum/magnitudepack.inc"

// tzoiMagnitudePack: the magnitudes of a full spectrum, from a packed one.
#include "tzoi/spectrum.h"

#include "arith/complex/magnitude.h"
#include "arith/exports.h"
#include "arith/spectrum/fullspectrum.h"

using Operation = OnFullSpectrum<MagnitudeOperation>;
#include "arith/spectrum/magnitudepack.inc"

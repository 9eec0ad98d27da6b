// tzoiPhasePack: the phases of a full spectrum, from a packed one.
#include "tzoi/spectrum.h"

#include "arith/complex/phase.h"
#include "arith/exports.h"
#include "arith/spectrum/fullspectrum.h"

using Operation = OnFullSpectrum<PhaseOperation>;
#include "arith/spectrum/phasepack.inc"

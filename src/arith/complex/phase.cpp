// tzoiPhase: phases of complex values.
#include "tzoi/elementary.h"

#include "arith/complex/phase.h"
#include "arith/exports.h"

using Operation = PhaseOperation;
#include "arith/complex/phase.inc"

// tzoiMagnitude: magnitudes of complex values.
#include "tzoi/elementary.h"

#include "arith/complex/magnitude.h"
#include "arith/exports.h"

using Operation = MagnitudeOperation;
#include "arith/complex/magnitude.inc"

// tzoiMulPackConj: products of packed spectra, the second one conjugated.
#include "tzoi/spectrum.h"

#include "arith/exports.h"
#include "arith/spectrum/packedproduct.h"

using Operation = PackedProduct<true>;
#include "arith/spectrum/mulpackconj.inc"

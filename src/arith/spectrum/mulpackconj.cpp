// tzoiMulPackConj: products of packed spectra, the second one conjugated.
#include "tzoi/spectrum.h"

#include "arith/spectrum/packedproduct.h"

using Operation = tzo::PackedProduct<true>;
#include "arith/spectrum/mulpackconj.inc"

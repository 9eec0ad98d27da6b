// tzoiMulPackConj: products of packed spectra, the second one conjugated.
#include "tzoi/spectrum.h"

#include "transform/packedproduct.h"

using Operation = tzo::PackedProduct<true>;
#include "tzoi/mulpackconj.inc"

// tzoiMulPack: products of packed spectra.
#include "tzoi/spectrum.h"

#include "arith/spectrum/packedproduct.h"

using Operation = tzo::PackedProduct<false>;
#include "arith/spectrum/mulpack.inc"

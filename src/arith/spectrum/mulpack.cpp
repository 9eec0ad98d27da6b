// tzoiMulPack: products of packed spectra.
#include "tzoi/spectrum.h"

#include "arith/exports.h"
#include "arith/spectrum/packedproduct.h"

using Operation = PackedProduct<false>;
#include "arith/spectrum/mulpack.inc"

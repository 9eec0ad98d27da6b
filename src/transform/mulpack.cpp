// tzoiMulPack: products of packed spectra.
#include "tzoi/spectrum.h"

#include "transform/packedproduct.h"

using Operation = tzo::PackedProduct<false>;
#include "tzoi/mulpack.inc"

// The discrete Fourier transform by its definition, for odd lengths, with real and imaginary parts in
// separate planes. It takes n^2 multiplications: for short prime lengths.
#pragma once

#include "tzoi/types.h"

namespace tzo::spare {

// exp(-2 pi i k / n) for k from 0 to n - 1; n is odd.
void ownDFTRoots_32fc(int n, Tzo32fc* roots);

// Forward for dir >= 0, otherwise inverse; neither is scaled. `work` holds n - 1 elements. The destination
// planes may be the source planes.
void ownDFTDirect_32fc_P2(const Tzo32f* srcRe, const Tzo32f* srcIm, Tzo32f* dstRe, Tzo32f* dstIm, int n,
                          int dir, const Tzo32fc* roots, Tzo32fc* work);

} // namespace tzo::spare

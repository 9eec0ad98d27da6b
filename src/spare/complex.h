// Conjugates and square roots of complex vectors.
#pragma once

#include "spare/vector.h"

namespace tzo::spare {

// Saturated: an imaginary part of -32768 becomes 32767.
void ownConjKernel_16sc(const Tzo16sc* src, Tzo16sc* dst, int len);

// The principal root. Its imaginary part is negative where the element's is below zero, which -0 is not.
void ownSqrtKernel_32fc(const Tzo32fc* src, Tzo32fc* dst, int len);
void ownSqrtKernel_64fc(const Tzo64fc* src, Tzo64fc* dst, int len);

} // namespace tzo::spare

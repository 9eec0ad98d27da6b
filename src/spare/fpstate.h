// The calling thread's floating-point control and status words: MXCSR and those of the x87 unit.
#pragma once

#include "tzoi/types.h"

namespace tzo::spare {

// Masks all exceptions, clears their flags, rounds to the nearest and keeps subnormal values. Returns the
// previous MXCSR.
Tzo32u ownResetMxcsr();

Tzo32u ownGetFpuControl();
// Sets the bits of `mask` in the x87 control word to those of `value`. Returns the previous word.
Tzo32u ownSetFpuControlMasked(Tzo32u value, Tzo32u mask);

Tzo32u ownGetFpuStatus();
// Returns the x87 status word, then clears its exception flags.
Tzo32u ownGetFpuStatusClear();

} // namespace tzo::spare

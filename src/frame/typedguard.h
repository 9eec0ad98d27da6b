// ExceptionGuard for families of which only some types compute in floating point: reading the control
// register costs the others a few nanoseconds that a call on a small block would notice.
#pragma once

#include "frame/control.h"
#include "frame/image.h"

#include <type_traits>

namespace tzo {

struct [[maybe_unused]] NoGuard {};

template <bool usesFloats> using ExceptionGuardIf = std::conditional_t<usesFloats, ExceptionGuard, NoGuard>;

// Where integer pixels are computed in integers.
template <class T> using ExceptionGuardFor = ExceptionGuardIf<std::is_floating_point_v<Part<T>>>;

} // namespace tzo

// The SSE control and status register (MXCSR) belongs to the caller: these guards change it for a scope and
// put it back. They act on functions that are called in between (TZO_KERNEL) and on what is loaded from
// memory, not on arithmetic in registers written beside them, which the compiler may move.
#pragma once

#include "frame/image.h"

#include <type_traits>
#include <xmmintrin.h>

namespace tzo {

// Unlike the intrinsics, these are barriers that no load or store crosses.
inline unsigned readMxcsr()
{
    unsigned value;
    asm volatile("vstmxcsr %0" : "=m"(value) : : "memory");
    return value;
}
inline void writeMxcsr(unsigned value) { asm volatile("vldmxcsr %0" : : "m"(value) : "memory"); }

// Sets the bits of `mask` to `bits`. Writing the register is slow, and is left out where it holds them
// already.
class ControlGuard {
public:
    ControlGuard(unsigned mask, unsigned bits) : before(readMxcsr()), changed((before & mask) != bits)
    {
        if (changed) [[unlikely]]
            writeMxcsr((before & ~mask) | bits);
    }
    ~ControlGuard()
    {
        if (changed) [[unlikely]]
            writeMxcsr(before);
    }
    ControlGuard(const ControlGuard&) = delete;
    ControlGuard& operator=(const ControlGuard&) = delete;

private:
    unsigned before;
    bool changed;
};

// The first statement of every exported function that computes in floating point: no call raises SIGFPE, even
// in a program that has unmasked exceptions. Formulas may therefore divide in lanes whose results they
// discard. The x87 unit is not covered, so the library uses no long double at run time.
struct ExceptionGuard : ControlGuard {
    ExceptionGuard() : ControlGuard(_MM_MASK_MASK, _MM_MASK_MASK) {}
};

// The same for queries and Init functions, which also round to nearest: calls rely on what they compute, and
// may come from threads with other rounding modes.
struct PlanGuard : ControlGuard {
    PlanGuard() : ControlGuard(_MM_MASK_MASK | _MM_ROUND_MASK, _MM_MASK_MASK | _MM_ROUND_NEAREST) {}
};

// For families of which only some types compute in floating point: reading the register costs a few
// nanoseconds, which a call on a small block would notice.
struct [[maybe_unused]] NoGuard {};

template <bool usesFloats> using ExceptionGuardIf = std::conditional_t<usesFloats, ExceptionGuard, NoGuard>;

// Where integer pixels are computed in integers.
template <class T> using ExceptionGuardFor = ExceptionGuardIf<std::is_floating_point_v<Part<T>>>;

// For functions that promise to leave the sticky exception flags as they were, too.
class FlagsGuard {
public:
    FlagsGuard() : before(readMxcsr()) {}
    ~FlagsGuard()
    {
        if (readMxcsr() != before) writeMxcsr(before);
    }
    FlagsGuard(const FlagsGuard&) = delete;
    FlagsGuard& operator=(const FlagsGuard&) = delete;

private:
    unsigned before;
};

// Operations that take every TzoRounding round halves away from zero unless it is one of the other two.
constexpr bool isHalfAway(TzoRounding rounding)
{
    return rounding != TzoRoundToZero && rounding != TzoRoundHalfEven;
}

// Rounding to integers toward zero or to the nearest, ties to even. The third mode, ties away from zero, is
// arithmetic (roundHalfAway of lanes) that wants the nearest too.
struct RoundingGuard : ControlGuard {
    explicit RoundingGuard(TzoRounding rounding)
        : ControlGuard(_MM_ROUND_MASK, rounding == TzoRoundToZero ? _MM_ROUND_TOWARD_ZERO : _MM_ROUND_NEAREST)
    {
    }
};

} // namespace tzo

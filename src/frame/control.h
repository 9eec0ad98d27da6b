// The floating-point control register belongs to the caller: these change it for a while and put it back
// exactly. They act on functions that are called in between (TZO_KERNEL), not on arithmetic written beside
// them, which the compiler may move.
#pragma once

#include "tzoi/types.h"

#include <immintrin.h>

namespace tzo {

class ControlGuard {
public:
    // Sets the bits of `mask` to `bits`.
    ControlGuard(unsigned mask, unsigned bits) : before(_mm_getcsr())
    {
        const unsigned wanted = (before & ~mask) | bits;
        if (wanted != before) _mm_setcsr(wanted);
        changed = wanted != before;
    }
    ~ControlGuard()
    {
        if (changed) _mm_setcsr(before);
    }
    ControlGuard(const ControlGuard&) = delete;
    ControlGuard& operator=(const ControlGuard&) = delete;

private:
    unsigned before;
    bool changed;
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

// Values without a result, such as roots of negative ones, are no reason to stop a program that asked for
// floating-point exceptions.
struct ExceptionGuard : ControlGuard {
    ExceptionGuard() : ControlGuard(_MM_MASK_MASK, _MM_MASK_MASK) {}
};

} // namespace tzo

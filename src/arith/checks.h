// The orders in which operations check their arguments; an operation for binary.h or unary.h inherits one.
// Odd as some are, they are a contract: callers see which of two errors is reported.
#pragma once

#include "frame/checks.h"
#include "frame/simd/mxcsr.h"

namespace tzo::arith {

struct SizeThenSteps {
    template <class T, class L, class... S>
    static TzoResultCode check(TzoResultCode pointers, TzoExtent size, S... steps)
    {
        return firstError(pointers, checkSize(size), checkStep(steps...));
    }
};

// C3 and C4 forms check the width first, those of 16u the height too; only complex forms check the steps.
// Forms with constants check like C1.
struct UsualChecks {
    template <class T, class L, class... S>
    static TzoResultCode check(TzoResultCode pointers, TzoExtent size, S... steps)
    {
        constexpr bool sizeFirst = L::channels > 1 && !L::keepsAlpha;
        constexpr bool heightToo = std::is_same_v<T, Tzo16u>;
        if (sizeFirst && (size.width < 1 || (heightToo && size.height < 1))) return StatusBadSize;
        return firstError(pointers, checkSize(size), isComplex<T> ? checkStep(steps...) : StatusOk);
    }
};

// Pointers, steps, size; but C3 and C4 forms without constants check the size before all.
struct StepsFirst {
    template <class T, class L, class... S>
    static TzoResultCode check(TzoResultCode pointers, TzoExtent size, S... steps)
    {
        constexpr bool sizeFirst = L::channels > 1 && !L::keepsAlpha;
        return firstError(sizeFirst ? checkSize(size) : StatusOk, pointers, checkStep(steps...),
                          checkSize(size));
    }
};

// Floating-point exceptions are masked during a call, unless the operation declares `integerBytes = n`: it
// then computes integers of up to n bytes without floating point.
template <class Operation, class T>
concept ComputesInIntegers = std::is_integral_v<T> && sizeof(T) <= Operation::integerBytes;
template <class Operation, class T> using GuardOf = ExceptionGuardIf<!ComputesInIntegers<Operation, Part<T>>>;

} // namespace tzo::arith

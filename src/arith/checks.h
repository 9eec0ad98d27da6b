// The orders in which operations check their arguments. An operation for pair.h or single.h inherits one of them.
#pragma once

#include "frame/checks.h"
#include "frame/simd/mxcsr.h"

namespace tzo {

struct SizeThenSteps {
    template <class T, class L, class... S>
    static TzoResultCode check(TzoResultCode pointers, TzoExtent size, S... steps)
    {
        return firstError(pointers, checkSize(size), checkStep(steps...));
    }
};

// Three- and four-channel forms look at the width first, those of 16u at the height too; complex forms also
// check the steps. Forms with constants check like those of one channel.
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

// Where steps matter, they come before the size.
struct StepsFirst {
    template <class T, class L, class... S>
    static TzoResultCode check(TzoResultCode pointers, TzoExtent size, S... steps)
    {
        constexpr bool sizeFirst = L::channels > 1 && !L::keepsAlpha;
        return firstError(sizeFirst ? checkSize(size) : StatusOk, pointers, checkStep(steps...),
                          checkSize(size));
    }
};

// An operation that computes integers of up to n bytes without floating point says so: `integerBytes = n`.
template <class Operation, class T>
concept ComputesInIntegers = std::is_integral_v<T> && sizeof(T) <= Operation::integerBytes;
template <class Operation, class T> using GuardOf = ExceptionGuardIf<!ComputesInIntegers<Operation, Part<T>>>;

} // namespace tzo

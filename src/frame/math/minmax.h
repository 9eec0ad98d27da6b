// Minimum and maximum as types, for engines that take either. Each keeps one of two values: the second where
// one is NaN.
#pragma once

#include "frame/simd/lanes.h"

namespace tzo {

struct Smallest {
    TZO_INLINE auto operator()(auto value, auto kept) const { return min(value, kept); }
    static constexpr bool improves(auto value, auto kept) { return value < kept; }
};
struct Largest {
    TZO_INLINE auto operator()(auto value, auto kept) const { return max(value, kept); }
    static constexpr bool improves(auto value, auto kept) { return value > kept; }
};

} // namespace tzo

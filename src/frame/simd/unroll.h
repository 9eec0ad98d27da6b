// Loops that are unrolled at compile time. The index is a constant, so it can choose a register or be a
// template argument; g++ leaves arrays of registers in memory when an ordinary loop runs over them.
//
//     unroll<4>([&](auto i) { rows[i].store(to + i * step); });
//     const auto sum = withIndices<taps>([&](auto... k) { return (... + product(k)); });
#pragma once

#include <utility>

#define TZO_INLINE inline __attribute__((always_inline))

// For functions with a hot loop: everything they call becomes part of them, so that lanes stay in registers.
#define TZO_KERNEL __attribute__((flatten, noinline))

namespace tzo {

template <int i> using StaticIndex = std::integral_constant<int, i>;

namespace detail {
template <class F, int... i>
TZO_INLINE constexpr decltype(auto) callWith(F& f, std::integer_sequence<int, i...>)
{
    return f(StaticIndex<i>{}...);
}
template <class F, int... i> TZO_INLINE constexpr void callWithEach(F& f, std::integer_sequence<int, i...>)
{
    (f(StaticIndex<i>{}), ...);
}
} // namespace detail

// f(0, 1, ..., n - 1)
template <int n, class F> TZO_INLINE constexpr decltype(auto) withIndices(F&& f)
{
    return detail::callWith(f, std::make_integer_sequence<int, n>{});
}

// f(0), f(1), ..., f(n - 1), in this order.
template <int n, class F> TZO_INLINE constexpr void unroll(F&& f)
{
    detail::callWithEach(f, std::make_integer_sequence<int, n>{});
}

} // namespace tzo

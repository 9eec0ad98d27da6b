// Sorting networks (Batcher's odd-even merge sort) on SIMD registers: each lane sorts its own n values,
// ascending.
//
//     const auto above = sort(RegisterArray<3, V>{{a, b, c}}), below = sort(RegisterArray<3, V>{{d, e, f}});
//     const V second = merge(above, below)[1];
//
// The compiler removes the comparators whose outputs nobody reads, so a median costs a fraction of a sort.
#pragma once

#include "frame/simd/lanes.h"
#include "frame/simd/unroll.h"

namespace tzo::median {

template <int n, class V> struct RegisterArray {
    V values[n];

    constexpr const V& operator[](int i) const { return values[i]; }

    // Value i comes from f(i); i is a constant.
    template <class F> static TZO_INLINE RegisterArray make(F f)
    {
        return withIndices<n>([&](auto... i)
                                  __attribute__((always_inline)) { return RegisterArray{{f(i)...}}; });
    }

    // `count` values from the first on, one of each `stride`.
    template <int first, int count, int stride = 1> TZO_INLINE RegisterArray<count, V> part() const
    {
        return RegisterArray<count, V>::make([&](auto i) { return values[first + i * stride]; });
    }
};

// Odd-even merge: merges the values at even indices, then those at odd indices, then compares neighbours.
template <int m, int n, class V>
TZO_INLINE RegisterArray<m + n, V> merge(const RegisterArray<m, V>& a, const RegisterArray<n, V>& b)
{
    if constexpr (m == 1 && n == 1)
        return {{min(a[0], b[0]), max(a[0], b[0])}};
    else if constexpr (m == 1)
        return merge(b, a);
    else {
        constexpr int oddCount = m / 2 + n / 2, evenCount = m + n - oddCount;
        const auto evens = merge(a.template part<0, (m + 1) / 2, 2>(), b.template part<0, (n + 1) / 2, 2>());
        const auto odds = [&] {
            if constexpr (n == 1)
                return a.template part<1, m / 2, 2>();
            else
                return merge(a.template part<1, m / 2, 2>(), b.template part<1, n / 2, 2>());
        }();
        return RegisterArray<m + n, V>::make([&](auto i) {
            constexpr int odd = (i - 1) / 2;
            if constexpr (i == 0 || odd >= oddCount)
                return evens[i == 0 ? 0 : odd + 1];
            else if constexpr (odd + 1 >= evenCount)
                return odds[odd];
            else
                return i % 2 ? min(odds[odd], evens[odd + 1]) : max(odds[odd], evens[odd + 1]);
        });
    }
}

template <int n, class V> TZO_INLINE RegisterArray<n, V> sort(const RegisterArray<n, V>& x)
{
    if constexpr (n == 1)
        return x;
    else
        return merge(sort(x.template part<0, n / 2>()), sort(x.template part<n / 2, n - n / 2>()));
}

} // namespace tzo::median

// Runs a routine on vectors as callers may hand them over.
#pragma once

#include "support/canvas.h"

#include <cmath>
#include <gtest/gtest.h>
#include <limits>
#include <type_traits>
#include <vector>

namespace tzo::test {

inline constexpr float nan = std::numeric_limits<float>::quiet_NaN();
inline constexpr float infinity = std::numeric_limits<float>::infinity();

// Equal, with the same sign of zero; all NaNs count as one.
template <class T> bool isSame(T a, T b)
{
    if constexpr (requires { a.re; })
        return isSame(a.re, b.re) && isSame(a.im, b.im);
    else
        return (a == b && std::signbit(a) == std::signbit(b)) || (std::isnan(a) && std::isnan(b));
}

// `values` over and over, at an odd address.
template <class T> Canvas<T> repeated(const std::vector<T>& values, int len)
{
    Canvas<T> vector({len, 1}, 1, {1});
    vector.fill([&](int x, int, int) { return values[x % values.size()]; });
    return vector;
}

// routine(src, dst, len) makes `expected` of `values`: in short and long vectors, and in place.
template <class S, class D = S, class Routine>
void expectMaps(const std::vector<S>& values, const std::vector<D>& expected, Routine routine)
{
    ASSERT_EQ(values.size(), expected.size());
    for (const int len : {1, static_cast<int>(values.size()), 77}) {
        auto src = repeated(values, len);
        const auto check = [&](const Canvas<D>& result) {
            for (int i = 0; i < len; ++i)
                ASSERT_TRUE(isSame(result.get(i, 0), expected[i % expected.size()]))
                    << "element " << i << " of " << len << " is " << testing::PrintToString(result.get(i, 0));
            EXPECT_TRUE(result.intact());
        };
        Canvas<D> dst({len, 1}, 1, {3});
        routine(src.data(), dst.data(), len);
        check(dst);
        if constexpr (std::is_same_v<S, D>) {
            routine(src.data(), src.data(), len);
            check(src);
        }
    }
}

} // namespace tzo::test

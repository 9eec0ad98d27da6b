// Sizes of memory that cannot overflow, whatever a caller asks for:
//
//     const Bytes row = roundUp(Bytes(size.width) * channels * sizeof(T), 32);
//     return report(row * mask.height + 64, bufferSize); // StatusBadSize unless it fits an int
#pragma once

#include "tzoi/types.h"

#include <compare>
#include <concepts>
#include <cstdint>
#include <type_traits>

namespace tzo {

// A 64-bit integer with sticky saturation: once a step has overflowed, all that follows from it is INT64_MAX.
class Bytes {
public:
    constexpr Bytes() = default;
    template <std::integral T> constexpr Bytes(T n)
    {
        if (__builtin_add_overflow(n, 0, &count)) count = tooLarge;
    }

    constexpr bool fitsInt() const { return count <= INT32_MAX; }
    constexpr std::int64_t value() const { return count; }

    friend constexpr Bytes operator+(Bytes a, Bytes b)
    {
        std::int64_t sum = 0;
        return eitherTooLarge(a, b) || __builtin_add_overflow(a.count, b.count, &sum) ? tooLarge : sum;
    }
    friend constexpr Bytes operator-(Bytes a, Bytes b)
    {
        std::int64_t rest = 0;
        return eitherTooLarge(a, b) || __builtin_sub_overflow(a.count, b.count, &rest) ? tooLarge : rest;
    }
    friend constexpr Bytes operator*(Bytes a, Bytes b)
    {
        std::int64_t product = 0;
        return eitherTooLarge(a, b) || __builtin_mul_overflow(a.count, b.count, &product) ? tooLarge
                                                                                          : product;
    }
    friend constexpr Bytes operator/(Bytes a, Bytes b)
    {
        return eitherTooLarge(a, b) ? tooLarge : a.count / b.count;
    }
    constexpr Bytes& operator+=(Bytes other) { return *this = *this + other; }
    constexpr Bytes& operator*=(Bytes other) { return *this = *this * other; }
    friend constexpr auto operator<=>(Bytes, Bytes) = default;

private:
    static constexpr std::int64_t tooLarge = INT64_MAX;
    static constexpr bool eitherTooLarge(Bytes a, Bytes b)
    {
        return a.count == tooLarge || b.count == tooLarge;
    }

    std::int64_t count = 0;
};

// Rounding to multiples, for integers that are not negative and for Bytes.
template <class T> constexpr T divideUp(T value, std::type_identity_t<T> divisor)
{
    return value > T(0) ? (value - 1) / divisor + 1 : T(0);
}
template <class T> constexpr T roundUp(T value, std::type_identity_t<T> multiple)
{
    return divideUp(value, multiple) * multiple;
}
template <class T> constexpr T roundDown(T value, std::type_identity_t<T> multiple)
{
    return value / multiple * multiple;
}

// Callers are told sizes as ints. A query refuses larger ones, and so does the Init function that it serves.
template <class... B> constexpr TzoResultCode checkBytes(B... bytes)
{
    return (Bytes(bytes).fitsInt() && ...) ? StatusOk : StatusBadSize;
}

// Writes the answer of a size query and returns `status`; or writes nothing and returns StatusBadSize.
constexpr TzoResultCode report(Bytes bytes, Tzo32s* size, TzoResultCode status = StatusOk)
{
    if (!bytes.fitsInt()) return StatusBadSize;
    *size = static_cast<Tzo32s>(bytes.value());
    return status;
}
// Two answers, or neither.
constexpr TzoResultCode report(Bytes first, Tzo32s* firstSize, Bytes second, Tzo32s* secondSize,
                               TzoResultCode status = StatusOk)
{
    if (auto tooLarge = checkBytes(first, second)) return tooLarge;
    report(first, firstSize);
    return report(second, secondSize, status);
}

} // namespace tzo

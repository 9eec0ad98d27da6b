// Test images: anywhere in memory, at any alignment, with rows in either order, and with every byte around
// their pixels watched.
#pragma once

#include "support/watch.h"
#include "tzoi/types.h"

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <cstring>
#include <gtest/gtest.h>
#include <limits>
#include <random>
#include <string>
#include <vector>

namespace tzo::test {

// How an image lies in memory.
struct Placement {
    int offset = 0;        // bytes from a multiple of 64 to the first row
    int gap = 0;           // bytes between the end of a row and the next
    bool bottomUp = false; // a negative step
};

// Rows end to end; odd addresses with gaps; upside down.
inline constexpr Placement placements[] = {{}, {1, 5}, {32, 0, true}};

// For one of several images: where `length` is even, it has gaps if `placement` has none, and none if it has.
// Only there does it show when a step is forgotten or taken from another image.
constexpr Placement otherIfEven(int length, Placement placement)
{
    return length % 2 ? placement : placements[placement.gap == 0];
}

template <class T> class Canvas {
public:
    Canvas(TzoExtent size, int channels, Placement placement = {})
        : size(size),
          channels(channels),
          rowBytes(std::ptrdiff_t{size.width} * channels * std::ptrdiff_t{sizeof(T)}),
          stride(rowBytes + placement.gap),
          bottomUp(placement.bottomUp),
          memory(64 + guard + placement.offset + stride * size.height + guard, guardByte)
    {
        const auto misaligned = reinterpret_cast<std::uintptr_t>(memory.data() + guard) % 64;
        first = guard + (64 - misaligned) % 64 + placement.offset;
        for (int y = 0; y < size.height; ++y) std::memset(row(y), 0, rowBytes);
#ifdef __SANITIZE_ADDRESS__ // which sees reads, too, if nothing follows the last pixel
        memory.resize(first + stride * size.height - placement.gap);
        memory.shrink_to_fit();
#endif
    }

    Canvas(const Canvas&) = default;
    Canvas(Canvas&&) = default;
    Canvas& operator=(const Canvas&) = default;
    Canvas& operator=(Canvas&&) = default;
    // What a test leaves in its images must be the same with both builds of the library.
    ~Canvas()
    {
        for (int y = 0; !memory.empty() && y < size.height; ++y) addToDigest(row(y), rowBytes, floatBytes<T>);
    }

    TzoExtent extent() const { return size; }
    T* data() { return reinterpret_cast<T*>(row(0)); }
    const T* data() const { return const_cast<Canvas*>(this)->data(); }
    int step() const { return static_cast<int>(bottomUp ? -stride : stride); }

    T get(int x, int y, int channel = 0) const
    {
        T value;
        std::memcpy(&value, const_cast<Canvas*>(this)->cell(x, y, channel), sizeof(T));
        return value;
    }
    void set(int x, int y, int channel, T value) { std::memcpy(cell(x, y, channel), &value, sizeof(T)); }

    // f(x, y, channel) for every value.
    template <class F> void each(F f) const
    {
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x)
                for (int c = 0; c < channels; ++c) f(x, y, c);
    }
    template <class F> Canvas& fill(F f)
    {
        each([&](int x, int y, int c) { set(x, y, c, f(x, y, c)); });
        return *this;
    }

    // Whether everything outside the pixels is as it was. Not inlined: g++ 12 would then
    // warn of faults that are not there.
    [[gnu::noinline]] bool intact() const
    {
        auto* self = const_cast<Canvas*>(this);
        std::vector<unsigned char> copy = memory;
        for (int y = 0; y < size.height; ++y)
            std::memset(copy.data() + (self->row(y) - self->memory.data()), guardByte, rowBytes);
        for (const unsigned char byte : copy)
            if (byte != guardByte) return false;
        return true;
    }

    // Every byte, the guards too. Tells which pixel differs first.
    friend testing::AssertionResult operator==(const Canvas& a, const Canvas& b)
    {
        if (!a.intact() || !b.intact())
            return testing::AssertionFailure() << "bytes around the pixels were written";
        for (int y = 0; y < a.size.height; ++y) {
            const auto* const row = const_cast<Canvas&>(a).row(y);
            const auto* const other = const_cast<Canvas&>(b).row(y);
            if (!std::memcmp(row, other, a.rowBytes)) continue;
            const auto value = (std::mismatch(row, row + a.rowBytes, other).first - row) / sizeof(T);
            const int x = static_cast<int>(value / a.channels), c = static_cast<int>(value % a.channels);
            return testing::AssertionFailure() << "pixel (" << x << ", " << y << "), channel " << c << ": "
                                               << text(a.get(x, y, c)) << ", not " << text(b.get(x, y, c));
        }
        return testing::AssertionSuccess();
    }

private:
    static constexpr int guard = 64;
    static constexpr unsigned char guardByte = 0xA5;

    static std::string text(T value)
    {
        testing::Message message; // with all digits
        if constexpr (requires { value.re; })
            message << +value.re << " + " << +value.im << "i";
        else
            message << +value;
        return message.GetString();
    }

    unsigned char* row(int y)
    {
        return memory.data() + first + stride * (bottomUp ? size.height - 1 - y : y);
    }
    unsigned char* cell(int x, int y, int channel)
    {
        return row(y) + (std::ptrdiff_t{x} * channels + channel) * std::ptrdiff_t{sizeof(T)};
    }

    TzoExtent size;
    int channels;
    std::ptrdiff_t rowBytes, stride;
    bool bottomUp;
    std::vector<unsigned char> memory;
    std::ptrdiff_t first = 0;
};

// Random values over the whole range of T, with its extremes and zero among them; floats are moderate. The
// parts of complex values are such values.
template <class T> class RandomValues {
public:
    explicit RandomValues(unsigned seed) : engine(seed) {}
    T operator()(int = 0, int = 0, int = 0)
    {
        if constexpr (requires(T value) { value.re; })
            return {part<decltype(T::re)>(), part<decltype(T::re)>()};
        else
            return part<T>();
    }

private:
    template <class P> P part()
    {
        if constexpr (std::is_floating_point_v<P>)
            return static_cast<P>(std::uniform_real_distribution<double>(-1000, 1000)(engine));
        else
            switch (engine() % 16) {
            case 0:
                return std::numeric_limits<P>::min();
            case 1:
                return std::numeric_limits<P>::max();
            case 2:
                return 0;
            case 3:
                return static_cast<P>(engine() % 8);
            default:
                return static_cast<P>(engine() ^ std::uint64_t{engine()} << 32);
            }
    }

    std::mt19937 engine;
};

} // namespace tzo::test

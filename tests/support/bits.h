// Results that must stay the same bit for bit, whatever becomes of the code that makes them.
#pragma once

#include <cstdint>

namespace tzo::test {

// Pseudo-random numbers that are the same on every machine.
class Numbers {
public:
    std::uint16_t operator()()
    {
        state = state * 1664525 + 1013904223;
        return static_cast<std::uint16_t>(state >> 16);
    }

private:
    std::uint32_t state = 1;
};

// A hash of all values that went in.
class Fingerprint {
public:
    void add(std::uint16_t value) { hash = (hash ^ value) * 1099511628211U; }
    operator std::uint64_t() const { return hash; }

private:
    std::uint64_t hash = 14695981039346656037U;
};

} // namespace tzo::test

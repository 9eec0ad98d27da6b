// Several arrays in one block of memory, each at a multiple of 64 bytes.
#pragma once

#include <cstddef>
#include <cstdint>

namespace tzo {

// Lays out memory. Without a block it only counts, so that one function both tells the size and takes it.
class Arena {
public:
    explicit Arena(void* block = nullptr) : start(up(reinterpret_cast<std::uintptr_t>(block))), next(start) {}

    template <class T> T* take(std::ptrdiff_t count)
    {
        T* const taken = reinterpret_cast<T*>(next);
        next = up(next + count * sizeof(T));
        return taken;
    }
    std::ptrdiff_t bytes() const { return static_cast<std::ptrdiff_t>(next - start); }

private:
    static std::uintptr_t up(std::uintptr_t address) { return (address + 63) / 64 * 64; }

    std::uintptr_t start, next;
};

} // namespace tzo

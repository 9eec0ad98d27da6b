// Heap memory for the duration of one call (RAII).
#pragma once

#include "tzocore.h"

#include <cstddef>
#include <cstdint>

namespace tzo {

// `count` uninitialised values aligned to 64 bytes. False when there is no memory: return
// StatusNoMemory.
template <class T> class Scratch {
public:
    explicit Scratch(std::ptrdiff_t count)
        : block(count > 0 && count <= PTRDIFF_MAX / std::ptrdiff_t{sizeof(T)}
                    ? static_cast<T*>(tzoMalloc(count * std::ptrdiff_t{sizeof(T)}))
                    : nullptr)
    {
    }
    ~Scratch() { tzoFree(block); }
    Scratch(const Scratch&) = delete;
    Scratch& operator=(const Scratch&) = delete;

    explicit operator bool() const { return block != nullptr; }
    T* data() const { return block; }
    T& operator[](std::ptrdiff_t i) const { return block[i]; }

private:
    T* block;
};

} // namespace tzo

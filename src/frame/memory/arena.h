// A bump allocator over one block of memory. Without a block it only counts, so that one layout function both
// answers the size query and places the arrays, and the two cannot disagree:
//
//     struct Work {
//         Tzo32f *sums, *ring;
//         Work(TzoExtent size, Arena& arena) : sums(arena.take<Tzo32f>(size.width)), ring(...) {}
//     };
//     Arena counted;       Work(size, counted);  report(counted.bytesAtAnyAddress(), bufferSize);
//     Arena arena(buffer); Work work(size, arena);
#pragma once

#include "frame/memory/bytes.h"

#include <cstddef>
#include <cstdint>

namespace tzo {

class Arena {
public:
    static constexpr int alignment = 64; // of each array

    explicit Arena(void* block = nullptr) : start(roundUp(reinterpret_cast<std::uintptr_t>(block), alignment))
    {
    }

    template <class T> T* take(Bytes count)
    {
        T* const taken = reinterpret_cast<T*>(start + static_cast<std::uintptr_t>(used.value()));
        used = roundUp(used + count * sizeof(T), alignment);
        return taken;
    }

    // What has been taken: the size of a block that is aligned already.
    std::ptrdiff_t bytes() const { return used.value(); }
    Bytes bytesAtAnyAddress() const { return used + alignment; }

private:
    std::uintptr_t start;
    Bytes used;
};

} // namespace tzo

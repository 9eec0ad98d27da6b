// tzoiZigzag: the zigzag scan of an 8 x 8 block of DCT coefficients, low frequencies first.
#include "tzoi/dct8x8.h"

#include "frame/checks.h"
#include "frame/image.h"

#include <array>

namespace tzo::transform {
namespace {

using Permutation = std::array<Tzo8u, 64>; // where each value comes from

// Index k holds the row-major position that the k-th scanned value is read from. The table starts
// 0, 1, 8, 16, 9, 2.
constexpr Permutation forward = [] {
    Permutation zigzag{};
    int k = 0;
    // An 8 x 8 block has 15 diagonals of constant x + y, from 0 to 14.
    for (int diagonal = 0; diagonal < 15; ++diagonal)
        for (int i = 0; i <= diagonal; ++i) { // upwards and downwards in turn
            // Diagonals longer than the block also yield positions outside it, which the next test
            // drops without advancing k.
            const int y = diagonal % 2 ? i : diagonal - i, x = diagonal - y;
            if (x < 8 && y < 8) zigzag[k++] = static_cast<Tzo8u>(8 * y + x);
        }
    return zigzag;
}();
// Swaps index and value: forward[2] is 8, so inverse[8] is 2.
constexpr Permutation inverse = [] {
    Permutation rows{};
    for (int k = 0; k < 64; ++k) rows[forward[k]] = static_cast<Tzo8u>(k);
    return rows;
}();

// The blocks must not overlap: in forward order dst[2] is written before src[2] is read for
// dst[5].
TzoResultCode reorder(const Tzo16s* src, Tzo16s* dst, const Permutation& order)
{
    if (auto status = checkPointers(src, dst)) return status;
    const auto* const from = Image<const Tzo16s>{src, 0}.row(0);
    auto* const to = Image<Tzo16s>{dst, 0}.row(0);
    for (int i = 0; i < 64; ++i) to[i] = from[order[i]];
    return StatusOk;
}

} // namespace
} // namespace tzo::transform

using namespace tzo;
using namespace tzo::transform;

#define TZO_ZIGZAG(name, T, direction)                                                                       \
    TzoResultCode TZO_CALL name(const T* src, T* dst) { return reorder(src, dst, direction); }
#include "transform/zigzag.inc"

// tzoiZigzag: the order in which coders write the frequencies of a block, low ones first.
#include "tzoi/dct8x8.h"

#include "frame/checks.h"
#include "frame/image.h"

#include <array>

namespace tzo {
namespace {

using Order = std::array<Tzo8u, 64>; // where each value comes from

constexpr Order forward = [] {
    Order zigzag{};
    int k = 0;
    for (int diagonal = 0; diagonal < 15; ++diagonal)
        for (int i = 0; i <= diagonal; ++i) { // upwards and downwards in turn
            const int y = diagonal % 2 ? i : diagonal - i, x = diagonal - y;
            if (x < 8 && y < 8) zigzag[k++] = static_cast<Tzo8u>(8 * y + x);
        }
    return zigzag;
}();
constexpr Order inverse = [] {
    Order rows{};
    for (int k = 0; k < 64; ++k) rows[forward[k]] = static_cast<Tzo8u>(k);
    return rows;
}();

TzoResultCode reorder(const Tzo16s* src, Tzo16s* dst, const Order& order)
{
    if (auto status = checkPointers(src, dst)) return status;
    const auto* const from = Image<const Tzo16s>{src, 0}.row(0);
    auto* const to = Image<Tzo16s>{dst, 0}.row(0);
    for (int i = 0; i < 64; ++i) to[i] = from[order[i]];
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_ZIGZAG(name, T, direction)                                                                       \
    TzoResultCode TZO_CALL name(const T* src, T* dst) { return tzo::reorder(src, dst, tzo::direction); }
#include "transform/zigzag.inc"

// tzoiDotProd: sums of products.
#include "tzoi/arith.h"

#include "frame/byteproducts.h"
#include "frame/checks.h"

namespace tzo::arith {
namespace {

// Products in the order of memory: exact for 8 and 16 bits, in double precision for 32.
struct WideProduct {
    template <class T, int N> auto operator()(Lanes<T, N> a, Lanes<T, N> b) const
    {
        // Converting before multiplying matters: a product of two 32-bit integers would overflow
        // their own type.
        if constexpr (sizeof(T) == 4)
            return convert<Tzo64f>(a) * convert<Tzo64f>(b);
        else if constexpr (std::is_signed_v<T>)
            return widen(a) * widen(b);
        else {
            using Word = std::make_unsigned_t<Wide<T>>;
            // Unsigned products need the top bit: 255 * 255 = 65025 fits into 16 bits unsigned,
            // but not signed.
            return convert<Word>(a) * convert<Word>(b);
        }
    }
};

// Does not multiply: it hands both factors on, and the multiplication is left to the summation.
struct ByteProduct {
    auto operator()(auto a, auto b) const { return Factors{a, b}; }
};

// One running sum for each channel, pixel by pixel.
template <class L, class T>
std::array<Tzo64f, L::used> sumsInOrder(TzoExtent size, Image<const T> a, Image<const T> b)
{
    std::array<Tzo64f, L::used> sums{};
    for (std::ptrdiff_t y = 0; y < size.height; ++y) {
        const auto *p = a.row(y), *q = b.row(y);
        // The order of additions is part of the result, since each one rounds: 1e16 + 1 + 1 stays
        // 1e16 in double precision, but 1e16 + (1 + 1) does not. Pointers advance by all channels,
        // while sums cover only those used.
        for (std::ptrdiff_t x = 0; x < size.width; ++x, p += L::channels, q += L::channels)
            for (int c = 0; c < L::used; ++c)
                sums[c] += static_cast<Tzo64f>(p[c]) * static_cast<Tzo64f>(q[c]);
    }
    return sums;
}

template <class T, class L>
TzoResultCode dotProduct(Image<const T> a, Image<const T> b, TzoExtent size, Tzo64f* result)
{
    // By contract, a step of 0 is a bad size.
    const bool hasSteps = a.step != 0 && b.step != 0;
    // A null pointer is reported before a bad size, and a size before a step of 0. Negative steps
    // pass. On an error the result is not written.
    const auto status = firstError(checkPointers(a.pixels, b.pixels, result), checkSize(size),
                                   hasSteps ? StatusOk : StatusBadSize);
    if (status) return status;
    // These conditions are settled at compile time. 32-bit forms with several channels are summed
    // pixel by pixel; single-channel bytes go by factors, and all other forms, including bytes
    // with several channels, by wide products.
    if constexpr (sizeof(T) == 4 && L::channels > 1)
        std::ranges::copy(sumsInOrder<L>(size, a, b), result);
    else if constexpr (sizeof(T) == 1 && L::channels == 1)
        std::ranges::copy(sums<L>(size, ByteProduct{}, a, b), result);
    else
        std::ranges::copy(sums<L>(size, WideProduct{}, a, b), result);
    return StatusOk;
}

} // namespace
} // namespace tzo::arith

using namespace tzo;
using namespace tzo::arith;

#define TZO_DOT_PRODUCT(name, T, layout, ...)                                                                \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, TzoExtent roiSize, \
                                Tzo64f* dotProd __VA_OPT__(, ) __VA_ARGS__)                                  \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return dotProduct<T, layout>({src1, src1Step}, {src2, src2Step}, roiSize, dotProd);                  \
    }
#define TZO_DOT_PROD(name, T, layout) TZO_DOT_PRODUCT(name, T, layout)
// The hint is an unnamed parameter, so it has no influence on the result.
#define TZO_DOT_PROD_HINT(name, T, layout) TZO_DOT_PRODUCT(name, T, layout, TzoAccuracyHint)
#include "arith/dotprod.inc"

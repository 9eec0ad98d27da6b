// tzoiDotProdCol: sums of weighted rows.
#include "tzoi/arith.h"

#include "frame/checks.h"
#include "frame/pointwise.h"

namespace tzo::arith {
namespace {

// Folds weighted rows into dst over several passes, with dst itself holding the running sum
// between them. The first pass must overwrite dst, whatever it held; later passes read it back and
// add to it. With five rows, one pass writes rows 0 to 2, then rows 3 and 4 are added singly. The
// exported functions only forward here under an ExceptionGuard.
template <class T>
TzoResultCode sumRows(const T* const rows[], const T* weights, int count, T* dst, int width)
{
    if (const auto status = firstError(checkPointers(rows, weights, dst), checkSize(TzoExtent{width, count})))
        return status;
    // Reads count entries of rows, so it has to follow the checks of rows and count.
    if (std::any_of(rows, rows + count, [](const T* row) { return row == nullptr; }))
        return StatusNullPointer;

    const Image<T> sum{dst, 0};
    const auto compute = [&](auto formula, auto... sources) {
        pointwise<C1>(sum, {width, 1}, formula, sources...);
    };
    const auto row = [&](int i) { return Image<const T>{rows[i], 0}; };

    int i = 0;
    // The loop of threes cannot run for one or two rows, so row 0 initialises dst here.
    if (count < 3) {
        const T w = weights[i];
        if (w == 0)
            std::memset(dst, 0, width * sizeof(T));
        else if (w == 1)
            std::memmove(dst, rows[i], width * sizeof(T));
        else
            compute([=](auto a) { return a * w; }, row(i));
        // Row 0 is done; with count 2 the last loop adds row 1.
        ++i;
    }
    // The order of additions is part of the result.
    for (; i + 3 <= count; i += 3) {
        const auto three = [w0 = weights[i], w1 = weights[i + 1],
                            w2 = weights[i + 2]](auto a, auto b, auto c) { return a * w0 + b * w1 + c * w2; };
        // Only this pass leaves sum out, since dst holds nothing valid yet.
        if (i == 0)
            compute(three, row(i), row(i + 1), row(i + 2));
        else
            compute([=](auto a, auto b, auto c, auto sum) { return three(a, b, c) + sum; }, row(i),
                    row(i + 1), row(i + 2), sum);
    }
    for (; i < count; ++i) compute([w = weights[i]](auto a, auto sum) { return sum + a * w; }, row(i), sum);
    return StatusOk;
}

} // namespace
} // namespace tzo::arith

using namespace tzo;
using namespace tzo::arith;

#define TZO_DOT_PROD_COL(name, T)                                                                            \
    TzoResultCode TZO_CALL name(const T* const src[], const T* weights, int count, T* dst, int width)        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return sumRows<T>(src, weights, count, dst, width);                                                  \
    }
#include "arith/dotprodcol.inc"

// tzoiSumWindowRow and tzoiSumWindowColumn. Each value enters a running sum once and leaves it once, whatever the size
// of the window.
#include "tzoi/filter.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/lanes.h"

#include <algorithm>

using namespace tzo;

namespace {

TzoResultCode badMask(int size, int anchor)
{
    return size < 1 ? StatusBadMaskSize : anchor < 0 || anchor >= size ? StatusBadAnchor : StatusOk;
}

template <int channels, class T>
TZO_KERNEL void sumRow(const Cell<T>* leaving, Cell<Tzo32f>* dst, std::ptrdiff_t width, std::ptrdiff_t mask)
{
    Tzo64s sums[channels] = {};
    const Cell<T>* entering = leaving;
    for (std::ptrdiff_t i = 0; i < mask; ++i)
        for (Tzo64s& sum : sums) sum += *entering++;
    for (const Tzo64s sum : sums) *dst++ = static_cast<Tzo32f>(sum);
    for (std::ptrdiff_t x = 1; x < width; ++x)
        for (Tzo64s& sum : sums) {
            sum += *entering++ - *leaving++;
            *dst++ = static_cast<Tzo32f>(sum);
        }
}
template <class L, class T>
void sumRows(Image<const T> src, Image<Tzo32f> dst, TzoExtent size, int mask, int anchor)
{
    for (int y = 0; size.width > 0 && y < size.height; ++y)
        sumRow<L::stride>(src.row(y) - std::ptrdiff_t{anchor} * L::stride, dst.row(y), size.width, mask);
}

template <class Sum, class T> TZO_KERNEL void addRow(Sum* sums, const Cell<T>* entering, std::ptrdiff_t count)
{
    for (std::ptrdiff_t i = 0; i < count; ++i) sums[i] += entering[i];
}
// Moves the sums down by a row, and stores them.
template <class Sum, class T>
TZO_KERNEL void moveDown(Sum* sums, const Cell<T>* entering, const Cell<T>* leaving, Cell<Tzo32f>* dst,
                         std::ptrdiff_t count)
{
    for (std::ptrdiff_t i = 0; i < count; ++i) {
        sums[i] += entering[i] - leaving[i];
        dst[i] = static_cast<Tzo32f>(sums[i]);
    }
}
template <class Sum, class T>
void sumColumns(Image<const T> src, Image<Tzo32f> dst, std::ptrdiff_t length, std::ptrdiff_t height,
                std::ptrdiff_t mask, std::ptrdiff_t anchor)
{
    constexpr std::ptrdiff_t most = 2048;
    for (std::ptrdiff_t x = 0; x < length; x += most) {
        const std::ptrdiff_t count = std::min(most, length - x);
        const auto row = [&](std::ptrdiff_t y) { return src.row(y - anchor) + x; };
        Sum sums[most] = {};
        for (std::ptrdiff_t y = 0; y < mask; ++y) addRow(sums, row(y), count);
        moveDown(sums, row(0), row(0), dst.row(0) + x, count); // by no row yet
        for (std::ptrdiff_t y = 1; y < height; ++y)
            moveDown(sums, row(y + mask - 1), row(y - 1), dst.row(y) + x, count);
    }
}

} // namespace

// Whether sizes are looked at, and when, differs by form. What is not refused has no pixel to write.
#define TZO_SUM_WINDOW_ROW(name, T, layout)                                                                  \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize,      \
                                int maskSize, int anchor)                                                    \
    {                                                                                                        \
        const auto size = std::is_same_v<T, Tzo16u> ? badSize(roiSize) : StatusOk;                           \
        if (auto status = firstOf(null(src, dst), size, badMask(maskSize, anchor))) return status;           \
        sumRows<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, maskSize, anchor);                       \
        return StatusOk;                                                                                     \
    }
#include "tzoi/sumwindowrow.inc"

#define TZO_SUM_WINDOW_COLUMN(name, T, layout)                                                               \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize,      \
                                int maskSize, int anchor)                                                    \
    {                                                                                                        \
        const auto size = sizeof(T) == 2 && layout::stride == 3 ? badSize(roiSize) : StatusOk;               \
        if (auto status = firstOf(size, null(src, dst), badMask(maskSize, anchor))) return status;           \
        if (roiSize.width < 1) return StatusNoMemory; /* what callers expect of a row without sums */        \
        if (roiSize.height < 1) return StatusOk;                                                             \
        /* 64f holds the sums of the largest masks. */                                                       \
        const auto sum = maskSize <= INT32_MAX / 65535 ? sumColumns<Tzo32s, T> : sumColumns<Tzo64f, T>;      \
        sum({src, srcStep}, {dst, dstStep}, std::ptrdiff_t{roiSize.width} * layout::stride, roiSize.height,  \
            maskSize, anchor);                                                                               \
        return StatusOk;                                                                                     \
    }
#include "tzoi/sumwindowcolumn.inc"

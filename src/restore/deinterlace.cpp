// tzoiDeinterlaceFilterCAVT: a content-adaptive vertical-temporal filter. Odd rows are interpolated from the
// even field, plus a high-pass of their own field.
#include "tzoi/restore.h"

#include "frame/checks.h"
#include "frame/copy.h"
#include "frame/pointwise.h"

namespace tzo::restore {
namespace {

// The taps of seven rows are (1, -4, 7, 8, 7, -4, 1) / 16. All sums fit 16-bit lanes.
struct RebuiltRow {
    Tzo16s threshold;

    auto operator()(auto above3, auto above2, auto above, auto here, auto below, auto below2,
                    auto below3) const
    {
        const auto a = unpack(above), b = unpack(below);
        const auto detail = unpack(here) * 8 - (unpack(above2) + unpack(below2)) * 4;
        const auto sum = ((a + b) * 7 + unpack(above3) + unpack(below3) + detail + 8) >> 4;
        const auto between = max(min(sum, max(a, b)), min(a, b));
        return pack<Tzo8u>(select(max(detail, -detail) < threshold, between, sum));
    }
};

} // namespace
} // namespace tzo::restore

using namespace tzo;
using namespace tzo::restore;

TzoResultCode TZO_CALL tzoiDeinterlaceFilterCAVT_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
                                                        int dstStep, Tzo16u threshold, TzoExtent roiSize)
{
    const auto [width, height] = roiSize;
    if (auto status = firstError(checkPointers(src, dst), checkSize(roiSize),
                                 height % 2 || height < 8 ? StatusBadSize : StatusOk))
        return status;

    const Image<const Tzo8u> from{src, srcStep};
    const Image<Tzo8u> to{dst, dstStep};
    copy<C1>(Image<Tzo8u>{dst, 2 * to.step}, {width, height / 2}, Image<const Tzo8u>{src, 2 * from.step});

    const RebuiltRow rebuilt{static_cast<Tzo16s>(std::min<int>(threshold, INT16_MAX))};
    for (std::ptrdiff_t y = 1; y < height; y += 2) {
        // Rows outside the frame replicate the nearest row of the same field.
        const auto row = [&, height = height](std::ptrdiff_t i) {
            const std::ptrdiff_t inside = i < 0 ? i + 2 : i >= height ? (i - height) % 2 + height - 2 : i;
            return from.from(inside);
        };
        pointwise<C1>(to.from(y), {width, 1}, rebuilt, row(y - 3), row(y - 2), row(y - 1), row(y), row(y + 1),
                      row(y + 2), row(y + 3));
    }
    return StatusOk;
}

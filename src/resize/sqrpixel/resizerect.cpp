// tzoiGetResizeRect: where a source region lies in the destination.
#include "tzoi/resizesqrpixel.h"

#include "resize/sqrpixel/factors.h"

#include <algorithm>

using namespace tzo;
using namespace tzo::resize;

// Leaves *pDstRect untouched unless it returns StatusOk.
TzoResultCode TZO_CALL tzoiGetResizeRect(TzoRegion srcRoi, TzoRegion* pDstRect, Tzo64f xFactor,
                                         Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift,
                                         TzoInterpMode interpolation)
{
    const ExceptionGuard masked;
    if (auto status = checkPointers(pDstRect)) return status;
    if (srcRoi.x < 0 || srcRoi.y < 0 || checkSize(srcRoi)) return StatusBadSize;
    // Written as a negation so that NaN factors are rejected as well.
    if (!(xFactor > 0 && yFactor > 0)) return StatusBadResizeFactor;
    if (auto status = checkInterpolation(interpolation)) return status;

    const auto spanOf = [&](double start, double length, double factor, double shift) {
        const double from = start * factor + shift, to = (start + length) * factor + shift;
        // Source 10 to 30 with factor 0.5 and shift 0.25 lies at 5.25 to 15.25. With an edge flag
        // all touched pixels count, 5 to 15; without one only those whose centres are inside, 5 to
        // 14.
        const Span span = interpolation & edgeFlags ? Coverage(from, to).touched() : centredIn(from, to);
        // Keeps the casts below within range. A span wholly before 0 collapses to 0..0 and counts
        // as empty, and NaN passes through and is empty, too.
        const auto inRange = [](double pixel) { return std::clamp<double>(pixel, 0, INT32_MAX); };
        return Span{inRange(span.first), inRange(span.end)};
    };
    const Span x = spanOf(srcRoi.x, srcRoi.width, xFactor, xShift);
    const Span y = spanOf(srcRoi.y, srcRoi.height, yFactor, yShift);
    if (x.isEmpty() || y.isEmpty()) return WarningNothingToDo;
    *pDstRect = {static_cast<Tzo32s>(x.first), static_cast<Tzo32s>(y.first),
                 static_cast<Tzo32s>(x.end - x.first), static_cast<Tzo32s>(y.end - y.first)};
    return StatusOk;
}

// The plans of affine warps: their sizes, and how they are built.
#include "warp/planned/plan.h"

#include "frame/checks.h"
#include "frame/memory/bytes.h"
#include "frame/simd/mxcsr.h"

#include <cstdint>

namespace tzo::warp {
namespace {

// Builds the plans that warps read: a fixed struct, followed by a run of destination columns for
// each row. The size query and the Init functions share `measure`, which runs a Planner without
// memory to count bytes and find errors; Init then runs a second Planner that writes. Both runs
// must take the same path through `build`, or the runs would not fit the size that was reported.
// Borders are normalized before measuring. The last two functions only read a finished plan.
constexpr TzoBorderMode sidesInMemory =
    TzoBorderTopInMemory | TzoBorderBottomInMemory | TzoBorderLeftInMemory | TzoBorderRightInMemory;

// Nothing needs work memory; the reported size is a contract.
constexpr int workBytes = 64;

// All sides in memory are the same as a border in memory.
TzoBorderMode normalized(TzoBorderMode border)
{
    // Whatever the low three bits said, four side flags turn them into the in-memory type. The
    // next line does the reverse and gives that type all four flags, so later code may test either
    // the type or a single side.
    if ((border & sidesInMemory) == sidesInMemory) return (border & ~7) | TzoBorderInMemory;
    return (border & 7) == TzoBorderInMemory ? border | sidesInMemory : border;
}

TzoResultCode checkType(TzoPixelType type)
{
    constexpr TzoPixelType all[] = {TzoPixel8u, TzoPixel16u, TzoPixel16s, TzoPixel32f, TzoPixel64f};
    return std::find(std::begin(all), std::end(all), type) == std::end(all) ? StatusBadDataType : StatusOk;
}
TzoResultCode checkDirection(TzoWarpDirection direction)
{
    return direction == TzoWarpForward || direction == TzoWarpBackward ? StatusOk : StatusBadDirection;
}

// How far the interior of cubics ends before the pixels that need a border.
constexpr double little = 1e-10;

// The points that an interpolation can compute without a border.
Region interiorOf(const TzoWarpAffinePlan& plan)
{
    // Coordinates are those of pixel centres, so a source 10 pixels wide runs from 0 to 9.
    const double right = plan.srcSize.width - 1, bottom = plan.srcSize.height - 1;
    const TzoBorderMode type = plan.borderType();
    if (plan.interpolation == TzoInterpNearest && type == TzoBorderConstant)
        return {-0.5, -0.5, right + 0.5, bottom + 0.5};
    // Between the first and the last centre a linear cell has both its neighbours, whatever the
    // border.
    if (plan.interpolation != TzoInterpCubicCatmullRom) return {0, 0, right, bottom};
    // A pixel more is needed on each side that does not lie in memory.
    const TzoBorderMode inMemory = type == TzoBorderConstant || type == TzoBorderReplicate ? 0 : plan.border;
    // With 10 columns and no side in memory, x runs from just above 1 to just below 8. A point at
    // 1.5 then uses pixels 0 to 3 and one at 7.9 uses 6 to 9, all within the source.
    return {inMemory & TzoBorderLeftInMemory ? 0 : 1 + little,
            inMemory & TzoBorderTopInMemory ? 0 : 1 + little,
            inMemory & TzoBorderRightInMemory ? right : right - 1 - little,
            inMemory & TzoBorderBottomInMemory ? bottom : bottom - 1 - little};
}

// The points that the source contributes to.
Region exteriorOf(const TzoWarpAffinePlan& plan)
{
    // A linear cell touches the source until one pixel beyond it, a cubic window until two. With
    // 10 columns and a constant border that gives -1 to 10 for linear and -2 to 11 for cubic.
    const double around = plan.borderType() == TzoBorderTransparent ? 0
                          : plan.interpolation == TzoInterpLinear   ? 1
                                                                    : 2;
    return {-around, -around, plan.srcSize.width - 1 + around, plan.srcSize.height - 1 + around};
}

// Works out a plan and how many bytes it takes, and writes it if there is memory for it.
class Planner {
public:
    // With a null `to` nothing is written, and only the status and the bytes are worked out.
    Planner(const TzoWarpAffinePlan& request, TzoWarpAffinePlan* to)
        : plan(request), memory(reinterpret_cast<std::byte*>(to))
    {
    }
    // Maps the corners of the source regions to the destination, appends the rows of the resulting
    // quads behind the struct, and copies the struct last, when their offsets are known. Call it
    // once per Planner, because `end` keeps growing, and before bytes().
    TzoResultCode build(const Affine& transform, TzoWarpDirection direction)
    {
        // From the source to the destination, whichever way the caller's coefficients go.
        const Affine forward = direction == TzoWarpForward ? transform : transform.inverse();
        plan.interior = interiorOf(plan);
        const Quad interior = cornersOf(plan.interior), inner = mapped(forward, interior),
                   outer = mapped(forward, cornersOf(exteriorOf(plan)));
        // The coefficients passed a test for singularity before, but the mapped corners must form
        // convex quads too. The outer one counts only if the plan uses it.
        if (!isConvex(inner) || (plan.hasOuter() && !isConvex(outer))) return StatusSingularTransform;

        // A backward transform is stored as given, not inverted twice, so it keeps the caller's
        // exact coefficients.
        plan.back = direction == TzoWarpBackward ? transform : forward.inverse();
        // The tolerance is wider than `little`, and would take in the pixels that need a border.
        const bool needsBorder =
            plan.interpolation == TzoInterpCubicCatmullRom && plan.borderType() != TzoBorderInMemory;
        // For example, a cubic on 3 columns without sides in memory would run from just above 1 to
        // just below 1, which is empty.
        const bool hasInterior = !plan.interior.isEmpty(); // a small image may have none
        // The narrow reach is 1e-13, a thousandth of the gap that interiorOf leaves.
        plan.inner = addRows(inner, needsBorder ? little / 1000 : tolerance, hasInterior);
        if (plan.hasOuter()) plan.outer = addRows(outer, tolerance, true);
        // These borders give a value to every destination pixel, so even a plan without any rows
        // has something to write.
        const bool isFilled = plan.border == TzoBorderConstant || plan.border == TzoBorderReplicate;
        const bool isEmpty = (plan.hasOuter() ? plan.outer : plan.inner).isEmpty();
        // Kept in the plan as well as returned: PlannedCall::check hands it to each call that
        // passes its own tests.
        plan.status = isEmpty && !isFilled ? WarningNoDestination : StatusOk;
        plan.id = TzoWarpAffinePlan::identifier;
        if (memory) std::memcpy(memory, &plan, sizeof(plan));
        return plan.status;
    }
    // Meaningful only after `build`, which adds the rows.
    Bytes bytes() const { return end + spare; }

private:
    // Appends one run for each row of the polygon's box and returns the first row, the last row
    // and the offset of the runs. Rows 5 to 14, for instance, take 10 runs. The bytes are counted
    // before any early return, so the total is the same with and without memory.
    PlannedRows addRows(const Quad& quad, double reach, bool hasPixels)
    {
        const Polygon polygon(quad, {0, 0, plan.dstSize.width - 1, plan.dstSize.height - 1}, reach);
        const Box box = polygon.bounds();
        const bool isEmpty = box.bottom < box.top || box.right < box.left;
        // An empty polygon still takes the room of one run.
        const Tzo32s count = isEmpty ? 1 : box.bottom - box.top + 1;
        // The inner rows start right behind the struct, the outer rows right behind the inner
        // ones.
        const Tzo64s start = end.value();
        end += Bytes(count) * sizeof(Polygon::Run);
        spare += 16;
        // The last row lies before the first, so Plan::row finds no pixels at any y and never uses
        // the offset.
        if (isEmpty || !hasPixels) return {0, -1, 0};
        for (Tzo32s i = 0; i < count && memory; ++i) {
            const Polygon::Run run = polygon.row(box.top + i);
            std::memcpy(memory + start + i * sizeof(run), &run, sizeof(run));
        }
        return {box.top, box.bottom, static_cast<Tzo32u>(start)};
    }

    TzoWarpAffinePlan plan;
    std::byte* memory;
    Bytes end = sizeof(TzoWarpAffinePlan), spare = 0; // reported sizes are a contract, with their spare bytes
};

// Counts the bytes of a plan. The size query and the Init functions refuse the same requests.
TzoResultCode measure(const TzoWarpAffinePlan& request, const Affine& transform, TzoWarpDirection direction,
                      Bytes& bytes)
{
    // Refuses source heights from 134217728 on before anything is planned.
    if (request.srcSize.height >= 1 << 27) return StatusBadSize;
    Planner planner(request, nullptr);
    const TzoResultCode status = planner.build(transform, direction);
    bytes = planner.bytes();
    // An error of `build` comes before one of the size, and a warning is passed on, as the plan is
    // still usable.
    return status < 0 ? status : firstError(checkBytes(bytes), status);
}

// What all Init functions check and do.
TzoResultCode init(TzoWarpAffinePlan plan, const double coeffs[2][3], TzoWarpDirection direction,
                   const double* borderValue, int smoothEdge, TzoWarpAffinePlan* to)
{
    // The pointers come first, since the coefficients are read right after this.
    if (auto status = firstError(checkPointers(to, coeffs), checkSize(plan.srcSize, plan.dstSize),
                                 checkType(plan.type), checkDirection(direction)))
        return status;
    const Affine transform = Affine::from(coeffs);
    if (transform.isSingular()) return StatusSingularTransform;
    // Constant and replicate borders must come without side flags here; in-memory and transparent
    // ones may carry them.
    const TzoBorderMode type = plan.border & ~sidesInMemory;
    if (plan.border != TzoBorderConstant && plan.border != TzoBorderReplicate && type != TzoBorderInMemory &&
        type != TzoBorderTransparent)
        return StatusBadBorder;
    if (plan.border == TzoBorderConstant && !borderValue) return StatusNullPointer;
    // Has to precede the copy below, which takes its length from the channels and has room for
    // four values.
    if (auto status = checkChannels(plan.channels)) return status;
    if (smoothEdge) return StatusNotSupported;

    plan.border = normalized(plan.border);
    if (plan.border == TzoBorderConstant) std::copy_n(borderValue, plan.channels, plan.borderValue);
    Bytes bytes;
    // Measuring first means that a refused request leaves the caller's memory untouched.
    if (auto status = measure(plan, transform, direction, bytes); status < 0) return status;
    return Planner(plan, to).build(transform, direction);
}

// Everything not set here starts as zero. That matters for the border values: PlannedCall::fill
// converts all four, even if the image has fewer channels.
TzoWarpAffinePlan request(TzoInterpMode interpolation, TzoExtent srcSize, TzoExtent dstSize,
                          TzoPixelType type, int channels, TzoBorderMode border)
{
    TzoWarpAffinePlan plan{};
    plan.interpolation = interpolation;
    plan.type = type;
    plan.channels = channels;
    plan.border = border;
    plan.srcSize = srcSize;
    plan.dstSize = dstSize;
    return plan;
}

} // namespace
} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

TzoResultCode TZO_CALL tzoiWarpAffineGetSize(TzoExtent srcSize, TzoExtent dstSize, TzoPixelType dataType,
                                             const double coeffs[2][3], TzoInterpMode interpolation,
                                             TzoWarpDirection direction, TzoBorderMode border, int* planSize,
                                             int* initBufferSize)
{
    // The Init functions hold the same guard, so the query and they plan under equal conditions.
    const PlanGuard nearest;
    const bool isKnown = interpolation == TzoInterpNearest || interpolation == TzoInterpLinear ||
                         interpolation == TzoInterpCubicCatmullRom;
    if (auto status = firstError(checkPointers(planSize, initBufferSize, coeffs), checkSize(srcSize, dstSize),
                                 checkType(dataType), isKnown ? StatusOk : StatusBadInterpolation,
                                 checkDirection(direction)))
        return status;
    const Affine transform = Affine::from(coeffs);
    if (transform.isSingular()) return StatusSingularTransform;
    const TzoBorderMode type = border & ~sidesInMemory;
    if (type != TzoBorderConstant && type != TzoBorderReplicate && type != TzoBorderInMemory &&
        type != TzoBorderTransparent)
        return StatusBadBorder;

    Bytes bytes;
    // One channel stands for any number, since nothing in `build` depends on the channels.
    const TzoResultCode status =
        measure(request(interpolation, srcSize, dstSize, dataType, 1, normalized(border)), transform,
                direction, bytes);
    // Only errors stop here; a plan without destination pixels still goes on to have its sizes
    // reported.
    return status < 0 ? status : report(bytes, planSize, workBytes, initBufferSize, status);
}

// For interpolations without parameters of their own. The cubic Init is written out below because
// it also takes B and C.
#define TZO_INIT(name, interpolation)                                                                        \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoPixelType dataType,                 \
                                const double coeffs[2][3], TzoWarpDirection direction, int channels,         \
                                TzoBorderMode border, const double* borderValue, int smoothEdge,             \
                                TzoWarpAffinePlan* spec)                                                     \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return init(request(interpolation, srcSize, dstSize, dataType, channels, border), coeffs, direction, \
                    borderValue, smoothEdge, spec);                                                          \
    }
TZO_INIT(tzoiWarpAffineNearestInit, TzoInterpNearest)
TZO_INIT(tzoiWarpAffineLinearInit, TzoInterpLinear)

TzoResultCode TZO_CALL tzoiWarpAffineCubicInit(TzoExtent srcSize, TzoExtent dstSize, TzoPixelType dataType,
                                               const double coeffs[2][3], TzoWarpDirection direction,
                                               int channels, double valueB, double valueC,
                                               TzoBorderMode border, const double* borderValue,
                                               int smoothEdge, TzoWarpAffinePlan* spec, Tzo8u*)
{
    const PlanGuard nearest;
    TzoWarpAffinePlan plan = request(TzoInterpCubicCatmullRom, srcSize, dstSize, dataType, channels, border);
    // B and C must be set before `init`, which takes the plan by value and writes it out.
    plan.cubicB = valueB;
    plan.cubicC = valueC;
    return init(plan, coeffs, direction, borderValue, smoothEdge, spec);
}

// The size is set even if the warning for a larger destination is returned: a plan for 100 by 50
// asked about 120 by 50 gives both. An empty destination returns earlier and leaves it unset.
TzoResultCode TZO_CALL tzoiWarpGetBufferSize(const TzoWarpAffinePlan* spec, TzoExtent dstSize,
                                             int* bufferSize)
{
    const ExceptionGuard masked;
    // Must come before the Plan, whose constructor copies from the pointer.
    if (!spec || !bufferSize) return StatusNullPointer;
    if (dstSize.width < 0 || dstSize.height < 0) return StatusBadSize;
    const Plan plan(spec);
    if (plan.id != Plan::identifier) return StatusBadSpecId;
    if (dstSize.width == 0 || dstSize.height == 0) return WarningNothingToDo;
    *bufferSize = workBytes;
    const bool isLarger = dstSize.width > plan.dstSize.width || dstSize.height > plan.dstSize.height;
    return isLarger ? WarningSizeExceedsSpec : StatusOk;
}

// A cubic window takes one pixel before its point's own and two after it, which is also how far
// PlannedCall::images lets reads go beyond sides in memory. Other interpolations need none.
TzoResultCode TZO_CALL tzoiWarpGetBorderSize(const TzoWarpAffinePlan* spec, TzoBorderSize* borderSize)
{
    const ExceptionGuard masked;
    if (!spec || !borderSize) return StatusNullPointer;
    const Plan plan(spec);
    if (plan.id != Plan::identifier) return StatusBadSpecId;
    *borderSize =
        plan.interpolation == TzoInterpCubicCatmullRom ? TzoBorderSize{1, 1, 2, 2} : TzoBorderSize{};
    return StatusOk;
}

/*
 * Compares ways to resize, enlarging a piece of the picture and shrinking a ring pattern. The
 * library's functions differ in their parameters, so each way is wrapped in a Method with one
 * common shape, and resize can run them all through the same steps. enlarged and shrunk make
 * exhibits that remember a Method and call resize when main hangs them.
 */
#include "gallery.h"

namespace {

using Init = TzoResultCode (*)(TzoExtent, TzoExtent, TzoResizePlan*, Tzo8u*);

// The shape is that of the linear resize with its border parameters, plus a work buffer for init.
// Functions with fewer parameters are wrapped in lambdas that drop the rest.
struct Method {
    TzoInterpMode interpolation;
    Tzo32u antialiasing;
    Init init;
    decltype(tzoiResizeLinear_8u_C3R)* resize;
};

// Methods that stay within the source know no border.
template <auto init, auto operation> Method within(TzoInterpMode interpolation)
{
    // These lambdas capture nothing, since init and operation are template arguments; only so do
    // they convert to the plain function pointers of Method.
    return {interpolation, 0,
            [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, Tzo8u*) { return init(from, to, plan); },
            [](const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoCoord at, TzoExtent size,
               TzoBorderMode, const Tzo8u*, const TzoResizePlan* plan,
               Tzo8u* buffer) { return operation(src, srcStep, dst, dstStep, at, size, plan, buffer); }};
}
const Method nearest = within<tzoiResizeNearestInit_8u, tzoiResizeNearest_8u_C3R>(TzoInterpNearest);
const Method area = within<tzoiResizeSuperInit_8u, tzoiResizeSuper_8u_C3R>(TzoInterpSuper);
const Method linear{TzoInterpLinear, 0,
                    [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, Tzo8u*) {
                        return tzoiResizeLinearInit_8u(from, to, plan);
                    },
                    tzoiResizeLinear_8u_C3R};
const Method cubic{TzoInterpCubicCatmullRom, 0,
                   [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, Tzo8u* work) {
                       // 0 and 0.5 are the two parameters that make the general cubic a
                       // Catmull-Rom one, in line with the mode beside it.
                       return tzoiResizeCubicInit_8u(from, to, 0, 0.5F, plan, work);
                   },
                   tzoiResizeCubic_8u_C3R};
const Method lanczos{TzoInterpLanczos, 0,
                     [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, Tzo8u* work) {
                         return tzoiResizeLanczosInit_8u(from, to, 3, plan, work);
                     },
                     tzoiResizeLanczos_8u_C3R};
const Method antialiasing{TzoInterpLanczos, 1,
                          [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, Tzo8u* work) {
                              return tzoiResizeAntialiasingLanczosInit(from, to, 3, plan, work);
                          },
                          tzoiResizeAntialiasing_8u_C3R};

// The order is fixed: the sizes of the plan and work memory come first, then init fills the plan,
// and only the finished plan can tell how large the buffer has to be. The factor follows from
// srcSize and dst.size.
void resize(const Method& method, const Tzo8u* src, int srcStep, TzoExtent srcSize, const Picture& dst)
{
    Tzo32s planBytes = 0, workBytes = 0, bufferBytes = 0;
    tzoiResizeGetSize_8u(srcSize, dst.size, method.interpolation, method.antialiasing, &planBytes,
                         &workBytes);
    // The plan is opaque and lives in plain bytes; memory has to last until the resize is done,
    // while work serves init alone.
    std::vector<Tzo8u> memory(planBytes), work(workBytes);
    auto* const plan = reinterpret_cast<TzoResizePlan*>(memory.data());
    method.init(srcSize, dst.size, plan, work.data());
    tzoiResizeGetBufferSize_8u(plan, dst.size, 3, &bufferBytes);
    std::vector<Tzo8u> buffer(bufferBytes);
    method.resize(src, srcStep, dst, dst.step, {0, 0}, dst.size, TzoBorderReplicate, nullptr, plan,
                  buffer.data());
}

// A corner of the picture, six times as large.
Exhibit enlarged(const char* caption, const Method& method)
{
    // Keeps a reference, so method must outlive the exhibit. The constants above do, and they are
    // constructed before the room because they stand before it in this file.
    return {caption, [&method](const Picture& src, Picture& dst) {
                // 240 x 180 gives a part of 40 x 30 at x = 160, y = 150: on the lower edge, one
                // part away from the right one. dst keeps its full size, which makes the factor
                // six.
                const TzoExtent part{src.size.width / 6, src.size.height / 6};
                const int x = src.size.width - 2 * part.width, y = src.size.height - part.height;
                resize(method, src + y * src.step + 3 * x, src.step, part, dst);
            }};
}
// Rings that become finer than the pixels: good filters turn them grey, others into new rings.
Exhibit shrunk(const char* caption, const Method& method)
{
    return {caption, [&method](const Picture&, Picture& dst) {
                // Ignores src. For a dst of 240 x 180 the rings are 960 x 720, so each pixel
                // stands for 4 x 4.
                const Picture rings({4 * dst.size.width, 4 * dst.size.height});
                tzoiImageJaehne_8u_C3R(rings, rings.step, rings.size);
                resize(method, rings, rings.step, rings.size, dst);
            }};
}

} // namespace

static const Room room("Resizes", {
                                      enlarged("Nearest, 6 times as large", nearest),
                                      enlarged("Linear", linear),
                                      enlarged("Cubic", cubic),
                                      enlarged("Lanczos", lanczos),
                                      shrunk("Linear, to a quarter", linear),
                                      shrunk("Area means", area),
                                      shrunk("Lanczos with antialiasing", antialiasing),
                                  });

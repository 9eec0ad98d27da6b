/*
 * Runs one affine warp under different border modes, so that the exhibits differ only in what
 * surrounds the turned picture. Each run goes through the whole life of a plan: ask for sizes,
 * allocate, initialise, ask for the buffer size, warp. The vectors own all the memory, so nothing
 * is freed by hand.
 */
#include "gallery.h"

// Turned and made smaller, so that the border shows.
static Exhibit turned(const char* caption, TzoBorderMode border)
{
    // `border` is captured by value because the function runs after `turned` has returned.
    return {caption, [border](const Picture& src, Picture& dst) {
                const double x = src.size.width / 2.0, y = src.size.height / 2.0, c = 1.3, s = 0.5;
                // The last column keeps the centre in place: c * x + s * y + (x - c * x - s * y) =
                // x. One step in the destination covers sqrt(1.3² + 0.5²), about 1.39 source
                // pixels, hence the smaller picture.
                const double back[2][3] = {{c, s, x - c * x - s * y}, {-s, c, y + s * x - c * y}};
                const double orange[] = {200, 120, 40};
                int planBytes = 0, workBytes = 0, bufferBytes = 0;
                tzoiWarpAffineGetSize(src.size, dst.size, TzoPixel8u, back, TzoInterpCubicCatmullRom,
                                      TzoWarpBackward, border, &planBytes, &workBytes);
                std::vector<Tzo8u> memory(planBytes), work(workBytes);
                auto* const plan = reinterpret_cast<TzoWarpAffinePlan*>(memory.data());
                // The 0 and 0.5 after the 3 channels are the cubic's B and C for Catmull-Rom,
                // matching the interpolation whose size was asked for above.
                tzoiWarpAffineCubicInit(src.size, dst.size, TzoPixel8u, back, TzoWarpBackward, 3, 0, 0.5,
                                        border, orange, 0, plan, work.data());
                // Needs the initialised plan, so it cannot move up to the other size query.
                tzoiWarpGetBufferSize(plan, dst.size, &bufferBytes);
                std::vector<Tzo8u> buffer(bufferBytes);
                tzoiWarpAffineCubic_8u_C3R(src, src.step, dst, dst.step, {0, 0}, dst.size, plan,
                                           buffer.data());
            }};
}

static const Room room("Warps with a plan", {
                                                turned("A constant border", TzoBorderConstant),
                                                turned("The edge repeated", TzoBorderReplicate),
                                                turned("A transparent border", TzoBorderTransparent),
                                            });

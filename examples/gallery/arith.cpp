/*
 * Shows image arithmetic on 8-bit colours. The last argument of the functions in Sfs is a scale
 * factor n: the result is divided by 2 to the power n, then limited to 0 ... 255.
 */
#include "gallery.h"

// Light in the middle, dark at the edges.
static Picture spotlight(TzoExtent size)
{
    Picture light(size);
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < light.step; ++x) {
            // x counts bytes, so x / 3 gives the three colours of a pixel the same light. It is
            // 255 in the middle, 85 halfway along an edge and 51 in a corner, never 0, so it can
            // serve as a divisor.
            const double u = 2.0 * (x / 3) / size.width - 1, v = 2.0 * y / size.height - 1;
            light[y * light.step + x] = static_cast<Tzo8u>(255 / (1 + 2 * (u * u + v * v)));
        }
    return light;
}

static const Room
    room("Arithmetic",
         {
             {"Original", [](const Picture& src, Picture& dst) { dst = src; }},
             {"Add to itself",
              [](const Picture& src, Picture& dst) {
                  tzoiAdd_8u_C3RSfs(src, src.step, src, src.step, dst, dst.step, dst.size, 0);
              }},
             {"AddC: warmer",
              [](const Picture& src, Picture& dst) {
                  const Tzo8u warm[] = {60, 20, 0};
                  tzoiAddC_8u_C3RSfs(src, src.step, warm, dst, dst.step, dst.size, 0);
              }},
             {"Sub from white",
              [](const Picture& src, Picture& dst) {
                  const Tzo8u white[] = {255, 255, 255};
                  tzoiSet_8u_C3R(white, dst, dst.step, dst.size);
                  // In place, the source is taken from what dst holds, so the white must be there
                  // first: 200 becomes 55.
                  tzoiSub_8u_C3IRSfs(src, src.step, dst, dst.step, dst.size, 0);
              }},
             {"MulC by 3, halved",
              [](const Picture& src, Picture& dst) {
                  const Tzo8u three[] = {3, 3, 3};
                  // Scaled before it is limited: 100 gives 300 / 2 = 150, while 200 gives 300 and
                  // ends at 255.
                  tzoiMulC_8u_C3RSfs(src, src.step, three, dst, dst.step, dst.size, 1);
              }},
             {"MulScale by a spotlight",
              [](const Picture& src, Picture& dst) {
                  const Picture light = spotlight(src.size);
                  tzoiMulScale_8u_C3R(src, src.step, light, light.step, dst, dst.step, dst.size);
              }},
             {"The same, then Div by the spotlight",
              [](const Picture& src, Picture& dst) {
                  const Picture light = spotlight(src.size);
                  tzoiMulScale_8u_C3R(src, src.step, light, light.step, dst, dst.step, dst.size);
                  // A factor of -8 multiplies by 256, which nearly undoes the 255 of MulScale: 200
                  // under a light of 85 became 67, and 67 * 256 / 85 gives 202.
                  tzoiDiv_8u_C3IRSfs(light, light.step, dst, dst.step, dst.size, -8);
              }},
         });

/*
 * Shows functions of one picture, applied to each colour by itself, first arithmetic and then
 * bitwise.
 */
#include "gallery.h"

// The scale factors fit the results to 8 bits. Sqr divides by 256, so 100 becomes 39; Ln
// multiplies by 32, so 255 gives 5.54 * 32 = 177.
static const Room room(
    "Elementary functions and bits",
    {
        {"Original", [](const Picture& src, Picture& dst) { dst = src; }},
        {"Sqr: darker", [](const Picture& src,
                           Picture& dst) { tzoiSqr_8u_C3RSfs(src, src.step, dst, dst.step, dst.size, 8); }},
        {"Sqrt: brighter",
         [](const Picture& src, Picture& dst) {
             // Multiplies by 16: the root of 100 becomes 160.
             tzoiSqrt_8u_C3RSfs(src, src.step, dst, dst.step, dst.size, -4);
         }},
        {"Ln", [](const Picture& src,
                  Picture& dst) { tzoiLn_8u_C3RSfs(src, src.step, dst, dst.step, dst.size, -5); }},
        {"Not",
         [](const Picture& src, Picture& dst) { tzoiNot_8u_C3R(src, src.step, dst, dst.step, dst.size); }},
        {"AndC: four levels",
         [](const Picture& src, Picture& dst) {
             // Keeps the two upper bits, which leaves 0, 64, 128 and 192.
             const Tzo8u upperBits[] = {0xC0, 0xC0, 0xC0};
             tzoiAndC_8u_C3R(src, src.step, upperBits, dst, dst.step, dst.size);
         }},
        {"LShiftC: the lower bits",
         [](const Picture& src, Picture& dst) {
             // The upper four bits drop out: 200, or 0xC8, becomes 0x80.
             const Tzo32u counts[] = {4, 4, 4};
             tzoiLShiftC_8u_C3R(src, src.step, counts, dst, dst.step, dst.size);
         }},
    });

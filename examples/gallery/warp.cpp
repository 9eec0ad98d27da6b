/*
 * Bends and turns pictures with the warps that need no plan, one call or a few for each caption.
 * Each function reads the whole source and writes into the destination it is given, without
 * replacing it. The transforms are described in three ways: by parameters such as an angle, by
 * coefficients or corners, and by a table that names a source position for each pixel.
 */
#include "gallery.h"

#include <cmath>

static TzoRegion whole(const Picture& picture) { return {0, 0, picture.size.width, picture.size.height}; }

static const Room
    room("Warps",
         {
             {"RotateCenter by 30 degrees, smooth edges",
              [](const Picture& src, Picture& dst) {
                  // Pixels lie at whole coordinates, so the centre is half of size - 1: for a
                  // width of 5 it is column 2, with two columns on either side.
                  tzoiRotateCenter_8u_C3R(src, src.size, src.step, whole(src), dst, dst.step, whole(dst), 30,
                                          (src.size.width - 1) / 2.0, (src.size.height - 1) / 2.0,
                                          TzoInterpLinear | TzoInterpSmoothEdge);
              }},
             {"Shear",
              [](const Picture& src, Picture& dst) {
                  // Offsets the shear of -0.3 per row, so that no row moves left: at height 200,
                  // row 0 moves right by 60 and the last row by hardly anything.
                  const double shift = 0.3 * src.size.height;
                  tzoiShear_8u_C3R(src, src.size, src.step, whole(src), dst, dst.step, whole(dst), -0.3, 0,
                                   shift, 0, TzoInterpLinear);
              }},
             {"WarpAffineBack, cubic: a part enlarged",
              [](const Picture& src, Picture& dst) {
                  // Maps destination to source: pixel (0, 0) shows source (60, 60), and four
                  // pixels to the right advance about one source pixel, so the part appears nearly
                  // 4 times as large, slightly turned.
                  const double back[2][3] = {{0.25, 0.05, 60}, {-0.05, 0.25, 60}};
                  tzoiWarpAffineBack_8u_C3R(src, src.size, src.step, whole(src), dst, dst.step, whole(dst),
                                            back, TzoInterpCubic);
              }},
             {"WarpPerspectiveQuad: a floor",
              [](const Picture& src, Picture& dst) {
                  const double w = src.size.width - 1, h = src.size.height - 1;
                  const double from[4][2] = {{0, 0}, {w, 0}, {w, h}, {0, h}};
                  // Corners correspond by index, so both lists must keep one order. The far edge
                  // shrinks to 0.65 - 0.35 = 0.3 of the width while the near edge stays, which
                  // gives the look of depth.
                  const double to[4][2] = {{0.35 * w, 0.3 * h}, {0.65 * w, 0.3 * h}, {w, h}, {0, h}};
                  tzoiWarpPerspectiveQuad_8u_C3R(src, src.size, src.step, whole(src), from, dst, dst.step,
                                                 whole(dst), to, TzoInterpLinear);
              }},
             {"WarpBilinear to four corners",
              [](const Picture& src, Picture& dst) {
                  const double w = src.size.width, h = src.size.height;
                  const double to[4][2] = {
                      {0.1 * w, 0.3 * h}, {0.9 * w, 0.05 * h}, {0.7 * w, 0.7 * h}, {0.2 * w, 0.95 * h}};
                  // Four coefficients for each coordinate: a bilinear map has a term in x * y
                  // besides x, y and the constant.
                  double transform[2][4];
                  tzoiGetBilinearTransform(whole(src), to, transform);
                  tzoiWarpBilinear_8u_C3R(src, src.size, src.step, whole(src), dst, dst.step, whole(dst),
                                          transform, TzoInterpLinear);
              }},
             {"Remap, Lanczos: a whirl",
              [](const Picture& src, Picture& dst) {
                  std::vector<Tzo32f> x, y;
                  for (int row = 0; row < dst.size.height; ++row)
                      for (int column = 0; column < dst.size.width; ++column) {
                          // The centre of `dst` also serves as the centre in the source, so the
                          // whirl relies on pictures of equal size.
                          const float dx = column - dst.size.width / 2.0F, dy = row - dst.size.height / 2.0F;
                          // The turn is 2.5 radians in the middle and fades with the squared
                          // distance: about 0.92 at 63 pixels and 0.2 at 100.
                          const float angle = 2.5F * std::exp(-(dx * dx + dy * dy) / 4000);
                          x.push_back(dst.size.width / 2.0F + std::cos(angle) * dx - std::sin(angle) * dy);
                          y.push_back(dst.size.height / 2.0F + std::sin(angle) * dx + std::cos(angle) * dy);
                      }
                  // The tables were filled row by row without padding, so a row is exactly one
                  // float per destination pixel.
                  const int step = dst.size.width * sizeof(Tzo32f);
                  tzoiRemap_8u_C3R(src, src.size, src.step, whole(src), x.data(), step, y.data(), step, dst,
                                   dst.step, dst.size, TzoInterpLanczos);
              }},
             {"Mirror",
              [](const Picture& src, Picture& dst) {
                  tzoiMirror_8u_C3R(src, src.step, dst, dst.step, src.size, TzoAxisVertical);
              }},
         });

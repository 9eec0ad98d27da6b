/*
 * Shows ways to map colours through curves and tables, and what can be measured from a picture.
 * The curves go through draw, which applies one set of points to all three colours. Two exhibits
 * start from Histogram: one plots its counts, the other sums them into palettes. The last finds
 * the centre of the light from moments and marks it with a cross.
 */
#include "gallery.h"

#include <algorithm>

namespace {

// The same curve for all colours.
using Curve = decltype(&tzoiLUT_8u_C3R);
void draw(Curve curve, const Picture& src, const Picture& dst, std::vector<Tzo32s> levels,
          std::vector<Tzo32s> values)
{
    const Tzo32s* const allLevels[] = {levels.data(), levels.data(), levels.data()};
    const Tzo32s* const allValues[] = {values.data(), values.data(), values.data()};
    const int count = static_cast<int>(levels.size()), counts[] = {count, count, count};
    // The library takes the values before the levels, the reverse of draw. The counts are those of
    // the levels; a step curve has one value less, as each value belongs to the gap between two
    // levels.
    curve(src, src.step, dst, dst.step, dst.size, allValues, allLevels, counts);
}

// How often each value occurs in each colour. 257 levels enclose 256 bins.
struct Histogram {
    Tzo32s counts[3][256], levels[3][257];

    explicit Histogram(const Picture& src)
    {
        Tzo32s *const allCounts[] = {counts[0], counts[1], counts[2]}, *const allLevels[] = {
                                                                           levels[0], levels[1], levels[2]};
        // Levels from 0 to 256 make each bin one value wide, so counts[c][v] is the number of
        // pixels whose colour c equals v. The upper end is exclusive, hence 256 and not 255.
        const int levelCounts[] = {257, 257, 257}, lower[] = {0, 0, 0}, upper[] = {256, 256, 256};
        tzoiHistogramEven_8u_C3R(src, src.step, src.size, allCounts, allLevels, levelCounts, lower, upper);
    }
};

} // namespace

static const Room
    room("Curves, palettes and histograms",
         {
             {"More contrast: a cubic curve",
              [](const Picture& src, Picture& dst) {
                  draw(tzoiLUT_Cubic_8u_C3R, src, dst, {0, 64, 192, 256}, {0, 32, 224, 255});
              }},
             {"Brighter shadows: two lines",
              [](const Picture& src, Picture& dst) {
                  // Twice as bright up to 64, then a slope of 2 / 3: 160 becomes 128 + 96 * 2 / 3
                  // = 192.
                  draw(tzoiLUT_Linear_8u_C3R, src, dst, {0, 64, 256}, {0, 128, 256});
              }},
             {"Four values for each colour",
              [](const Picture& src, Picture& dst) {
                  draw(tzoiLUT_8u_C3R, src, dst, {0, 64, 128, 192, 256}, {0, 85, 170, 255});
              }},
             {"Green as heat: a palette of colours",
              [](const Picture& src, Picture& dst) {
                  // The colours fill up one after another, from black through red and yellow to
                  // white. Entry 100 is 255, 45, 0.
                  Tzo8u heat[256][3];
                  for (int i = 0; i < 256; ++i)
                      for (int c = 0; c < 3; ++c)
                          heat[i][c] = static_cast<Tzo8u>(std::clamp(3 * i - 255 * c, 0, 255));
                  const Picture green(src.size, 1);
                  // Starting one byte further makes green the channel that is copied.
                  tzoiCopy_8u_C3C1R(src + 1, src.step, green, green.step, src.size);
                  tzoiLUTPalette_8u24u_C1R(green, green.step, dst, dst.step, dst.size, *heat, 8);
              }},
             {"The histogram",
              [](const Picture& src, Picture& dst) {
                  const Histogram histogram(src);
                  // The count that fills the whole height; higher ones are cut off. The picture
                  // needs at least 60 pixels, since this is a divisor below.
                  const int most = src.size.width * src.size.height / 60;
                  for (int x = 0; x < dst.size.width; ++x)
                      for (int c = 0; c < 3; ++c) {
                          const int count = histogram.counts[c][x * 256 / dst.size.width];
                          // Rows are counted from above, so an empty bin gives top = height and
                          // leaves the column dark.
                          const int top = dst.size.height - std::min(count, most) * dst.size.height / most;
                          for (int y = 0; y < dst.size.height; ++y)
                              dst[y * dst.step + 3 * x + c] = y < top ? 40 : 230;
                      }
              }},
             {"Equalised: all values as frequent",
              [](const Picture& src, Picture& dst) {
                  const Histogram histogram(src);
                  Tzo8u palettes[3][256];
                  for (int c = 0; c < 3; ++c) {
                      double below = 0;
                      for (int i = 0; i < 256; ++i) {
                          // Stored before the value's own count is added, so it is the share of
                          // strictly darker pixels: with a quarter of them darker, the value
                          // becomes 63.
                          palettes[c][i] =
                              static_cast<Tzo8u>(255 * below / (src.size.width * src.size.height));
                          below += histogram.counts[c][i];
                      }
                  }
                  const Tzo8u* const all[] = {palettes[0], palettes[1], palettes[2]};
                  tzoiLUTPalette_8u_C3R(src, src.step, dst, dst.step, dst.size, all, 8);
              }},
             {"Where the light is: moments",
              [](const Picture& src, Picture& dst) {
                  TzoMomentAccumulator_64f* moments = nullptr;
                  tzoiMomentInitAlloc_64f(&moments, TzoHintNone);
                  tzoiMoments64f_8u_C3R(src, src.step, src.size, moments);
                  tzoiCopy_8u_C3R(src, src.step, dst, dst.step, dst.size);
                  const auto moment = [&](int p, int q) {
                      Tzo64f result = 0;
                      tzoiGetSpatialMoment_64f(moments, p, q, 0, {0, 0}, &result);
                      return result;
                  };
                  // The mean position, weighted by the first channel. That channel must not be
                  // black throughout, as its sum is the divisor. Both moments are read before the
                  // state is freed.
                  const int x = static_cast<int>(moment(1, 0) / moment(0, 0)),
                            y = static_cast<int>(moment(0, 1) / moment(0, 0));
                  tzoiMomentFree_64f(moments);
                  const Tzo8u white[] = {255, 255, 255};
                  tzoiSet_8u_C3R(white, dst + 3 * x, dst.step, {1, dst.size.height});
                  tzoiSet_8u_C3R(white, dst + y * dst.step, dst.step, {dst.size.width, 1});
              }},
         });

/*
 * Shows conversions between pixel types, noise, and generated test images. Where 8 bits are too
 * few, an exhibit goes through a vector of floats or 16-bit integers, whose step is given in bytes
 * and has no padding. Two exhibits share throughBits, one of them after adding noise.
 */
#include "gallery.h"

namespace {

// One bit for each colour of each pixel, and back.
void throughBits(const Picture& src, const Picture& dst)
{
    // Each colour is treated as a gray pixel of its own, so a row has three times as many.
    const TzoExtent values{3 * src.size.width, src.size.height};
    // Eight values share a byte, rounded up: 100 pixels are 300 bits and take 38 bytes.
    const Picture bits({(values.width + 7) / 8, values.height}, 1);
    tzoiGrayToBin_8u1u_C1R(src, src.step, bits, bits.step, 0, values, 127);
    // All bits are complete before dst is written, so src and dst may be the same picture.
    tzoiBinToGray_1u8u_C1R(bits, bits.step, 0, dst, dst.step, values, 0, 255);
}

} // namespace

static const Room
    room("Conversions, noise and test images",
         {
             {"Rounded to 5 levels",
              [](const Picture& src, Picture& dst) {
                  std::vector<Tzo32f> levels(3 * src.size.width * src.size.height);
                  const int step = 3 * src.size.width * sizeof(Tzo32f);
                  tzoiScale_8u32f_C3R(src, src.step, levels.data(), step, src.size, 0, 4);
                  // dst holds the level numbers 0 to 4 for a moment. A colour of 100 becomes 1.57,
                  // is rounded to 2, and returns as about half of 255.
                  tzoiConvert_32f8u_C3R(levels.data(), step, dst, dst.step, src.size, TzoRoundHalfEven);
                  tzoiConvert_8u32f_C3R(dst, dst.step, levels.data(), step, src.size);
                  tzoiScale_32f8u_C3R(levels.data(), step, dst, dst.step, src.size, 0, 4);
              }},
             {"One bit for each colour", [](const Picture& src, Picture& dst) { throughBits(src, dst); }},
             {"The same after noise",
              [](const Picture& src, Picture& dst) {
                  // Noise of half the range makes a bit as likely as its colour is bright.
                  std::vector<Tzo16s> noisy(3 * src.size.width * src.size.height);
                  const int step = 3 * src.size.width * sizeof(Tzo16s);
                  Tzo32u seed = 1;
                  tzoiConvert_8u16s_C3R(src, src.step, noisy.data(), step, src.size);
                  // Signed 16 bits have room for the sums, from -127 to 382. A colour of 200 stays
                  // above the threshold of 127 for 200 of the 255 possible noise values.
                  tzoiAddRandUniform_Direct_16s_C3IR(noisy.data(), step, src.size, -127, 127, &seed);
                  tzoiConvert_16s8u_C3R(noisy.data(), step, dst, dst.step, src.size);
                  throughBits(dst, dst);
              }},
             {"Gaussian noise",
              [](const Picture& src, Picture& dst) {
                  std::vector<Tzo16s> noisy(3 * src.size.width * src.size.height);
                  const int step = 3 * src.size.width * sizeof(Tzo16s);
                  // A fixed seed gives the same noise each time.
                  Tzo32u seed = 1;
                  tzoiConvert_8u16s_C3R(src, src.step, noisy.data(), step, src.size);
                  tzoiAddRandGauss_Direct_16s_C3IR(noisy.data(), step, src.size, 0, 25, &seed);
                  tzoiConvert_16s8u_C3R(noisy.data(), step, dst, dst.step, src.size);
              }},
             {"Ramp of x * y",
              [](const Picture&, Picture& dst) {
                  // The largest product, (width - 1) * (height - 1), stays just below 255.
                  const float slope = 255.0F / (dst.size.width * dst.size.height);
                  tzoiImageRamp_8u_C3R(dst, dst.step, dst.size, 0, slope, TzoAxisBoth);
              }},
             {"Jaehne rings",
              [](const Picture&, Picture& dst) { tzoiImageJaehne_8u_C3R(dst, dst.step, dst.size); }},
         });

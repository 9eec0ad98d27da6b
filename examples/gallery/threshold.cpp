/*
 * Turns the picture into masks by several thresholds. greyOf takes out one channel as a new
 * picture, and above and adaptive overwrite that picture in place, so src stays untouched. These
 * exhibits replace dst with the single-channel result, which hang later spreads over three
 * channels. The last exhibit works on the colours directly.
 */
#include "gallery.h"

// Thresholds of greys: the green channel, which is closest to what the eye calls bright.
static Picture greyOf(const Picture& src)
{
    Picture grey(src.size, 1);
    // Starting one byte further makes green the first channel that the copy sees; it then takes
    // one byte of each three.
    tzoiCopy_8u_C3C1R(src + 1, src.step, grey, grey.step, src.size);
    return grey;
}

// threshold has to lie within 0 to 255, as it is cut to a byte. The comparison is strict: with
// 128, a pixel of 128 does not pass.
static Picture above(int threshold, const Picture& src)
{
    Picture mask = greyOf(src);
    tzoiCompareC_8u_C1R(mask, mask.step, static_cast<Tzo8u>(threshold), mask, mask.step, mask.size,
                        TzoGreater);
    return mask;
}

static Picture adaptive(int maskSize, const Picture& src)
{
    Picture grey = greyOf(src);
    const TzoExtent mask{maskSize, maskSize};
    int bytes = 0;
    // The buffer depends on the picture's size, the mask, the type and the channels, so these have
    // to agree with the call below.
    tzoiThresholdAdaptiveBoxGetBufferSize(grey.size, mask, TzoPixel8u, 1, &bytes);
    std::vector<Tzo8u> buffer(bytes);
    tzoiThresholdAdaptiveBox_8u_C1IR(grey, grey.step, grey.size, mask, 4, 255, 0, TzoBorderReplicate, 0,
                                     buffer.data());
    return grey;
}

static const Room room("Thresholds",
                       {
                           {"Green", [](const Picture& src, Picture& dst) { dst = greyOf(src); }},
                           {"Above 128", [](const Picture& src, Picture& dst) { dst = above(128, src); }},
                           {"Above the level of Otsu",
                            [](const Picture& src, Picture& dst) {
                                // Needed just to find the level; above takes its own grey from
                                // src, since it overwrites what it compares.
                                const Picture grey = greyOf(src);
                                Tzo8u threshold = 0;
                                tzoiComputeThreshold_Otsu_8u_C1R(grey, grey.step, grey.size, &threshold);
                                dst = above(threshold, src);
                            }},
                           {"Above the mean of 25 x 25, less 4",
                            [](const Picture& src, Picture& dst) { dst = adaptive(25, src); }},
                           {"Colours from 60 to 200",
                            [](const Picture& src, Picture& dst) {
                                // Each channel is judged alone, and values from 60 to 200 stay as
                                // they are: 30, 120, 220 becomes 0, 120, 255.
                                const Tzo8u dark[] = {60, 60, 60}, black[] = {0, 0, 0},
                                            bright[] = {200, 200, 200}, white[] = {255, 255, 255};
                                tzoiThreshold_LTValGTVal_8u_C3R(src, src.step, dst, dst.step, dst.size, dark,
                                                                black, bright, white);
                            }},
                       });

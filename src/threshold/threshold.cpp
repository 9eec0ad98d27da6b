// tzoiThreshold: values beyond a limit are replaced.
#include "tzoi/threshold.h"

#include "frame/checks.h"
#include "frame/perchannel.h"
#include "frame/pointwise.h"
#include "frame/simd/mxcsr.h"

namespace tzo::threshold {
namespace {

// The order of operands decides what becomes of NaN.
struct ReplaceGreater {
    // With one constant the replacement is the limit itself, so a minimum does it without a
    // comparison and a select: for threshold 100, 99 stays 99 and 130 becomes 100.
    auto operator()(auto x, auto threshold) const { return min(x, threshold); }
    // A NaN compares false, so x stays NaN here, while the three-operand form of ReplaceLess turns
    // it into `value`. Writing the test as x <= threshold with swapped results would change that.
    auto operator()(auto x, auto threshold, auto value) const { return select(x > threshold, value, x); }
};
struct ReplaceLess {
    auto operator()(auto x, auto threshold) const { return max(x, threshold); }
    // The test asks what is kept, not what is replaced: x equal to the threshold stays, and NaN,
    // which fails every ordered comparison, becomes `value`.
    auto operator()(auto x, auto threshold, auto value) const { return select(x >= threshold, x, value); }
};
struct ReplaceBoth {
    // Both tests look at the original x, so a replaced value is not tested again, even if `below`
    // lies over `upper`. With lower 50, below 0, upper 200 and above 255, 49 gives 0, 50 and 200
    // stay, and 201 gives 255. NaN fails the outer test and gives `below`.
    auto operator()(auto x, auto lower, auto below, auto upper, auto above) const
    {
        return select(x >= lower, select(x > upper, above, x), below);
    }
};

// In the in-place form src and dst are the same memory, so an operation must not read a pixel
// after writing it.
template <class T> struct ThresholdImages {
    Image<const T> src;
    Image<T> dst;
    TzoExtent size;
};

// `constants` are thresholds and values, as they came: one of each, or arrays with one for every channel.
template <class T, class... C> TzoResultCode check(const ThresholdImages<T>& images, const C&... constants)
{
    // The constants are checked here too because they may be arrays from the caller. Nothing may
    // read through them until this has passed.
    return firstError(checkPointers(images.src.pixels, images.dst.pixels), checkSize(images.size),
                      checkStep(images.src.step, images.dst.step), checkPointers(addressOf<T>(constants)...));
}

// T stands before the deduced constants because most macros pass the images as a braced list, from
// which T cannot be deduced; they have to name it.
template <class L, class F, class T, class... C>
TzoResultCode replace(const ThresholdImages<T>& images, const C&... constants)
{
    // For callers that have already checked, this repeats the work once per call, not per pixel.
    if (const auto status = check(images, constants...)) return status;
    // The number of constants picks the overload of F: a threshold alone leads to the minimum or
    // maximum, a threshold and a value to the select. Their order here is the order of F's
    // parameters after x.
    pointwise<L>(images.dst, images.size, F{}, images.src, Constants(addressOf<T>(constants), L{})...);
    return StatusOk;
}

// Checks the relation first. That tzoiThreshold checks it last, and tzoiThreshold_Val first, is a contract.
template <class L, class T, class... C>
TzoResultCode replaceWhere(TzoRelation relation, const ThresholdImages<T>& images, const C&... constants)
{
    if (relation == TzoGreater) return replace<L, ReplaceGreater>(images, constants...);
    if (relation == TzoLess) return replace<L, ReplaceLess>(images, constants...);
    // Any other relation ends here, before a pixel has been written.
    return StatusNotSupported;
}

template <class L, class T, class C>
TzoResultCode replaceBoth(const ThresholdImages<T>& images, const C& lower, const C& below, const C& upper,
                          const C& above)
{
    // Must come before the loop, which reads the limits through their pointers.
    if (const auto status = check(images, lower, below, upper, above)) return status;
    // Crossed limits would make the result depend on the order of the tests: with lower 200 and
    // upper 100, a pixel of 150 is beyond both. Equal limits pass, and then just that one value is
    // kept. One bad channel among those used rejects the whole call.
    for (int c = 0; c < L::used; ++c)
        if (addressOf<T>(upper)[c] < addressOf<T>(lower)[c]) return StatusThresholdOrder;
    return replace<L, ReplaceBoth>(images, lower, below, upper, above);
}

} // namespace
} // namespace tzo::threshold

using namespace tzo;
using namespace tzo::threshold;

// The parameters of the two forms, R and IR, and the images that they make.
#define TZO_IMAGES_R(T) const T *src, int srcStep, T *dst, int dstStep, TzoExtent roiSize
#define TZO_IMAGES_IR(T) T *srcDst, int srcDstStep, TzoExtent roiSize
#define TZO_GIVEN_R {{src, srcStep}, {dst, dstStep}, roiSize}
// Source and destination get the same pointer and step, so the in-place form needs no code of its
// own. The names must match the parameters in TZO_IMAGES_IR.
#define TZO_GIVEN_IR {{srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize}

// The check before replaceWhere makes a bad pointer or size win over a bad relation. The guard is
// a named object so that it lasts until the function returns.
#define TZO_THRESHOLD(name, T, layout, form)                                                                 \
    TzoResultCode TZO_CALL name(TZO_IMAGES_##form(T), PerChannel<T, layout> threshold, TzoRelation relation) \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        const ThresholdImages<T> images TZO_GIVEN_##form;                                                    \
        if (const auto status = check(images, threshold)) return status;                                     \
        return replaceWhere<layout>(relation, images, threshold);                                            \
    }
// Side fixes the comparison at compile time, so there is no relation to check.
#define TZO_THRESHOLD_SIDE(name, T, layout, form, Side)                                                      \
    TzoResultCode TZO_CALL name(TZO_IMAGES_##form(T), PerChannel<T, layout> threshold)                       \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        return replace<layout, Side, T>(TZO_GIVEN_##form, threshold);                                        \
    }
// No check of its own here: with both a null image and an unsupported relation, the caller gets
// StatusNotSupported.
#define TZO_THRESHOLD_VAL(name, T, layout, form)                                                             \
    TzoResultCode TZO_CALL name(TZO_IMAGES_##form(T), PerChannel<T, layout> threshold,                       \
                                PerChannel<T, layout> value, TzoRelation relation)                           \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        return replaceWhere<layout, T>(relation, TZO_GIVEN_##form, threshold, value);                        \
    }
#define TZO_THRESHOLD_SIDE_VAL(name, T, layout, form, Side)                                                  \
    TzoResultCode TZO_CALL name(TZO_IMAGES_##form(T), PerChannel<T, layout> threshold,                       \
                                PerChannel<T, layout> value)                                                 \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        return replace<layout, Side, T>(TZO_GIVEN_##form, threshold, value);                                 \
    }
// The lower limit and its value come first, then the upper pair, in the order that replaceBoth
// expects. All four have the same type, so the compiler would not notice a swap.
#define TZO_THRESHOLD_LTVALGTVAL(name, T, layout, form)                                                      \
    TzoResultCode TZO_CALL name(TZO_IMAGES_##form(T), PerChannel<T, layout> thresholdLT,                     \
                                PerChannel<T, layout> valueLT, PerChannel<T, layout> thresholdGT,            \
                                PerChannel<T, layout> valueGT)                                               \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        return replaceBoth<layout, T>(TZO_GIVEN_##form, thresholdLT, valueLT, thresholdGT, valueGT);         \
    }
// These four fix the side and so take the same arguments as TZO_THRESHOLD: name, type, layout and
// form.
#define TZO_THRESHOLD_GT(name, T, layout, form) TZO_THRESHOLD_SIDE(name, T, layout, form, ReplaceGreater)
#define TZO_THRESHOLD_LT(name, T, layout, form) TZO_THRESHOLD_SIDE(name, T, layout, form, ReplaceLess)
#define TZO_THRESHOLD_GTVAL(name, T, layout, form)                                                           \
    TZO_THRESHOLD_SIDE_VAL(name, T, layout, form, ReplaceGreater)
#define TZO_THRESHOLD_LTVAL(name, T, layout, form) TZO_THRESHOLD_SIDE_VAL(name, T, layout, form, ReplaceLess)
#include "threshold/threshold.inc"

// tzoiSwapChannels: the channels of each pixel in another order.
#include "tzoi/copy.h"

#include "copy/mapchannels.h"
#include "frame/checks.h"

namespace tzo::copying {
namespace {

// Each form has its own order of checks, after that of the images. The orders are a contract.
enum class Check { Order, Size, Step };
using Checks = std::array<Check, 3>;
// swapChannels walks a table from left to right and returns at the first failure, so the position
// of an entry decides which code a call with several faults gets. With a zero width and a zero
// step, for instance, this table gives StatusBadSize if checkSize refuses the width, whereas
// stepThenSize gives StatusBadStep.
constexpr Checks sizeThenStep{Check::Order, Check::Size, Check::Step};
constexpr Checks stepThenSize{Check::Order, Check::Step, Check::Size};
// A null order is reported only after the steps and the size have passed.
constexpr Checks orderLast{Check::Step, Check::Size, Check::Order};

// Combinations without a specialisation below fall back to orderLast. Tzo8u from C3 to C3 has its
// own entry out of place, for example, but in place it ends up here.
template <class T, class From, class To, bool inPlace> constexpr Checks checksOf = orderLast;
template <class T> constexpr Checks checksOf<T, C3, C4, false> = sizeThenStep;
template <class T> constexpr Checks checksOf<T, C4, C3, false> = sizeThenStep;
template <> constexpr Checks checksOf<Tzo8u, C3, C3, false> = sizeThenStep;
template <> constexpr Checks checksOf<Tzo8u, C4, C4, true> = stepThenSize;

// The template arguments select the table of checks as well as the layouts, so in-place forms must
// pass true even though the work is the same. `value` matters only where an entry of `order`
// selects it.
template <class From, class To, bool inPlace, class T>
TzoResultCode swapChannels(Image<T> dst, TzoExtent size, Image<const T> src, const int* order, T value = {})
{
    if (const auto status = checkPointers(src.pixels, dst.pixels)) return status;
    // Every table contains Check::Order, so `order` is known not to be null when it is read below.
    for (const Check check : checksOf<T, From, To, inPlace>) {
        if (check == Check::Order && !order) return StatusNullPointer;
        if (check == Check::Size && checkSize(size)) return StatusBadSize;
        // Only a step of zero is refused here; a negative one passes.
        if (check == Check::Step && (src.step == 0 || dst.step == 0)) return StatusBadStep;
    }

    // Where three channels become four, an entry of 3 means the value, and more the old contents.
    constexpr bool adds = From::channels < To::channels;
    // Destination channels from To::used on have no entry in `order` and stay keptChannel.
    std::array<int, To::channels> map;
    map.fill(keptChannel);
    for (int i = 0; i < To::used; ++i) {
        // The whole order is checked before mapChannels runs, so a bad entry leaves the
        // destination as it was. Without an added channel each entry must name a used source
        // channel.
        if (order[i] < 0 || (!adds && order[i] >= From::used)) return StatusBadChannelOrder;
        // From C3 to C4, the order {2, 1, 0, 3} gives the map {2, 1, 0, fixedChannel}, and a last
        // entry of 7 leaves that channel at keptChannel.
        if (order[i] <= From::channels) map[i] = order[i] < From::channels ? order[i] : fixedChannel;
    }
    // The same address with the same pixel size counts as in place. Both images must then advance
    // by one step, so that each row is read from where it is written: with steps of 100 and 128,
    // rows are read 128 bytes apart.
    if (From::channels == To::channels && src.pixels == dst.pixels) src.step = dst.step;
    mapChannels<From::channels, To::channels>(dst, size, src, map, value);
    return StatusOk;
}

} // namespace
} // namespace tzo::copying

using namespace tzo;
using namespace tzo::copying;

// These forms keep the check order of out-of-place calls even when both pointers are equal, since
// `inPlace` is fixed here and not found from the arguments.
#define TZO_SWAP_R(name, T, from, to)                                                                        \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const int* dstOrder)                                                         \
    {                                                                                                        \
        return swapChannels<from, to, false, T>({dst, dstStep}, roiSize, {src, srcStep}, dstOrder);          \
    }
#define TZO_SWAP_C3C4R(name, T)                                                                              \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const int* dstOrder, T value)                                                \
    {                                                                                                        \
        return swapChannels<C3, C4, false, T>({dst, dstStep}, roiSize, {src, srcStep}, dstOrder, value);     \
    }
// One pointer and one step serve as source and destination.
#define TZO_SWAP_IR(name, T, layout)                                                                         \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, const int* dstOrder)           \
    {                                                                                                        \
        return swapChannels<layout, layout, true, T>({srcDst, srcDstStep}, roiSize, {srcDst, srcDstStep},    \
                                                     dstOrder);                                              \
    }
#include "copy/swapchannels.inc"

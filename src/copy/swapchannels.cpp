// tzoiSwapChannels: the channels of each pixel in another order.
#include "tzoi/copy.h"

#include "copy/mapchannels.h"
#include "frame/checks.h"

namespace tzo {
namespace {

// The forms check in three orders.
template <class T, class From, class To>
TzoResultCode check(const void* src, const void* dst, const int* order, TzoExtent size, bool zeroStep,
                    bool inPlace)
{
    constexpr bool is8uC3 = std::is_same_v<T, Tzo8u> && To::channels == 3, isC4 = To::used == 4;
    const auto images = checkPointers(src, dst), orders = checkPointers(order), sizes = checkSize(size);
    const auto steps = zeroStep ? StatusBadStep : StatusOk;
    if (From::channels != To::channels || (is8uC3 && !inPlace))
        return firstError(images, orders, sizes, steps);
    if (isC4 && inPlace) return firstError(images, orders, steps, sizes);
    return firstError(images, steps, sizes, orders);
}

template <class From, class To, class T>
TzoResultCode swapChannels(Image<T> dst, TzoExtent size, Image<const T> src, const int* order, bool inPlace,
                           T value = {})
{
    const bool zeroStep = src.step == 0 || dst.step == 0;
    if (const auto status = check<T, From, To>(src.pixels, dst.pixels, order, size, zeroStep, inPlace))
        return status;

    // Where three channels become four, an entry of 3 means the value, and more the old contents.
    constexpr bool adds = From::channels < To::channels;
    std::array<int, To::channels> map;
    map.fill(keptChannel);
    for (int i = 0; i < To::used; ++i) {
        if (order[i] < 0 || (!adds && order[i] >= From::used)) return StatusBadChannelOrder;
        if (order[i] <= From::channels) map[i] = order[i] < From::channels ? order[i] : fixedChannel;
    }
    if (From::channels == To::channels && src.pixels == dst.pixels) src.step = dst.step;
    mapChannels<From::channels, To::channels>(dst, size, src, map, value);
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_SWAP_R(name, T, from, to)                                                                        \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const int* dstOrder)                                                         \
    {                                                                                                        \
        return tzo::swapChannels<tzo::from, tzo::to, T>({dst, dstStep}, roiSize, {src, srcStep}, dstOrder,   \
                                                        false);                                              \
    }
#define TZO_SWAP_C3C4R(name, T)                                                                              \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const int* dstOrder, T value)                                                \
    {                                                                                                        \
        return tzo::swapChannels<tzo::C3, tzo::C4, T>({dst, dstStep}, roiSize, {src, srcStep}, dstOrder,     \
                                                      false, value);                                         \
    }
#define TZO_SWAP_IR(name, T, layout)                                                                         \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, const int* dstOrder)           \
    {                                                                                                        \
        return tzo::swapChannels<tzo::layout, tzo::layout, T>({srcDst, srcDstStep}, roiSize,                 \
                                                              {srcDst, srcDstStep}, dstOrder, true);         \
    }
#include "copy/swapchannels.inc"

// tzoiCompColorKey: the second image where the first has a given colour.
#include "tzoi/alpha.h"

#include "frame/checks.h"
#include "frame/perchannel.h"
#include "frame/pointwise.h"
#include "frame/simd/interleave.h"

namespace tzo::arith {
namespace {

// A pixel of 1, 2, 4 or 8 bytes is compared as one integer of that size.
template <class T> struct Keyed {
    // Compared for equality with a whole pixel at once, so the bytes of all channels have to
    // match.
    T key;
    auto operator()(auto x, auto x2) const { return select(x == key, x2, x); }
};

// Three channels have no integer of their size, so each is compared on its own and the three
// results are joined into one mask per pixel.
template <class T> struct KeyedOfThree {
    // The lanes must hold whole pixels, because N is divided by three below.
    static constexpr int pixel = 3;
    std::array<T, 3> key;
    template <int N> Lanes<T, N> operator()(Lanes<T, N> x, Lanes<T, N> x2) const
    {
        const auto channels = deinterleaveChannels(x);
        const auto isKey = Lanes<T, N / 3>::make([&](auto) {
            // One differing channel is enough to keep the first image: with key (10, 20, 30), a
            // pixel (10, 20, 31) gives 1 & 1 & 0 and so an empty mask.
            return (Register<T>)((channels.r[0] == key[0]) & (channels.r[1] == key[1]) &
                                 (channels.r[2] == key[2]));
        });
        // The mask has one lane per pixel, while x and x2 have three, so each lane is repeated to
        // cover its pixel.
        const auto chosen = repeatChannel<3>(isKey);
        return (x2 & chosen) | (x & ~chosen);
    }
};

template <class L, class T>
TzoResultCode compColorKey(Image<const T> src1, Image<const T> src2, Image<T> dst, TzoExtent size,
                           const T* key)
{
    // The key is checked along with the images, because it is dereferenced right after this.
    const auto status = firstError(checkPointers(src1.pixels, src2.pixels, dst.pixels, key), checkSize(size),
                                   checkStep(src1.step, src2.step, dst.step));
    if (status) return status;
    if constexpr (L::channels == 3)
        pointwise<C3>(dst, size, KeyedOfThree<T>{{key[0], key[1], key[2]}}, src1, src2);
    else {
        // Four channels of 16 bits make 8 bytes and take Tzo64s; smaller pixels take the integer
        // that Bits names for their size.
        constexpr int bytes = L::channels * sizeof(T);
        using Pixel = std::conditional_t<bytes == 8, Tzo64s, Bits<bytes>>;
        // One Pixel spans all channels of a pixel, so size and step stay as they are and the image
        // is processed as C1.
        const auto pixels = [](Image<const T> image) {
            return Image<const Pixel>{reinterpret_cast<const Pixel*>(image.pixels), image.step};
        };
        Pixel value;
        // The key is only aligned for T, which can be less than Pixel needs, so its bytes are
        // copied instead of read through a cast.
        std::memcpy(&value, key, sizeof(value));
        pointwise<C1>(Image<Pixel>{reinterpret_cast<Pixel*>(dst.pixels), dst.step}, size, Keyed<Pixel>{value},
                      pixels(src1), pixels(src2));
    }
    return StatusOk;
}

} // namespace
} // namespace tzo::arith

using namespace tzo;
using namespace tzo::arith;

#define TZO_COMP_COLOR_KEY(name, T, layout)                                                                  \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize, PerChannel<T, layout> colorKey)              \
    {                                                                                                        \
        return compColorKey<layout, T>({src1, src1Step}, {src2, src2Step}, {dst, dstStep}, roiSize,          \
                                       addressOf<T>(colorKey));                                              \
    }
#include "arith/alpha/compcolorkey.inc"

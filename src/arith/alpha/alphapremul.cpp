// tzoiAlphaPremul and tzoiAlphaPremulC: colours multiplied by alpha.
#include "tzoi/alpha.h"

#include "arith/alpha/alpha.h"
#include "arith/exports.h"
#include "frame/copy.h"

namespace tzo::arith {
namespace {

// Multiplies colours by an alpha, taken from the pixel, from a fourth plane or from a constant.
// The functors differ in where the alpha comes from and in what happens to the fourth channel;
// pointwise runs them after pointers and size have been checked. A trick they share is to put
// opaque into the alpha lane of one factor, so that the product there is the other factor
// unchanged. Planar images handle their colours first and settle the alpha plane last, which lets
// source and result be the same planes.
struct ByAlphaPlane {
    auto operator()(auto x, auto alpha) const { return normalizedProduct(x, alpha); }
};
template <class T> struct ByConstant {
    T alpha;
    template <int N> auto operator()(Lanes<T, N> x) const { return normalizedProduct(x, Lanes<T, N>(alpha)); }
};
// The result has the alpha itself in its fourth channel.
template <class T> struct ByConstantSettingAlpha {
    // Whole pixels are needed, since the fourth lane is treated differently from the others.
    static constexpr int pixel = 4;
    T alpha;
    template <int N> auto operator()(Lanes<T, N> x) const
    {
        // Opaque times alpha is alpha, so the old fourth value drops out. With an 8u alpha of 51,
        // the pixel 200, 100, 50, 9 becomes 40, 20, 10, 51.
        return normalizedProduct(withOpaqueAlpha(x), Lanes<T, N>(alpha));
    }
};

struct ByOwnAlpha {
    static constexpr int pixel = 4;
    template <class T, int N> auto operator()(Lanes<T, N> x) const
    {
        // The opaque factor keeps the alpha from being squared: 200, 100, 50, 51 is multiplied by
        // 51, 51, 51, 255 and gives 40, 20, 10, 51.
        return normalizedProduct(x, withOpaqueAlpha(alphaOf(x)));
    }
};

struct Operation {
    static constexpr int integerBytes = 2;
    // The two unnamed arguments are accepted to fit the caller but take no part in the result.
    template <class, class> static TzoResultCode check(TzoResultCode pointers, TzoExtent size, int, int)
    {
        return firstError(pointers, checkSize(size));
    }
    template <class T, class> static TzoResultCode compute(Image<T> dst, TzoExtent size, Image<const T> src)
    {
        // Writing as C4 is enough to carry the alpha over, because ByOwnAlpha returns it
        // unchanged.
        pointwise<C4>(dst, size, ByOwnAlpha{}, src);
        return StatusOk;
    }
};

template <class T>
TzoResultCode premultiply(const T* const* src, int srcStep, T* const* dst, int dstStep, TzoExtent size)
{
    const auto status = firstError(checkPlanes(src, dst), checkSize(size));
    if (status) return status;
    const auto from = planes(src, srcStep);
    const auto to = planes(dst, dstStep);
    // All three passes read the source's alpha plane, so it must stay intact until the loop ends.
    for (int c = 0; c < 3; ++c) pointwise<C1>(to[c], size, ByAlphaPlane{}, from[c], from[3]);
    // In place the alpha is already where it belongs, and the copy is skipped.
    if (to[3].pixels != from[3].pixels) copy<C1>(to[3], size, from[3]);
    return StatusOk;
}

template <class L, class T>
TzoResultCode premultiply(Image<const T> src, T alpha, Image<T> dst, TzoExtent size)
{
    if (const auto status = firstError(checkPointers(src.pixels, dst.pixels), checkSize(size))) return status;
    // A layout that keeps alpha would leave the fourth channel unwritten, so the pixels are
    // written as C4 to store the constant there. In plain C4 the fourth channel is scaled like a
    // colour: with alpha 51, a fourth value of 200 becomes 40, but here it becomes 51.
    if constexpr (L::keepsAlpha)
        pointwise<C4>(dst, size, ByConstantSettingAlpha<T>{alpha}, src);
    else
        pointwise<L>(dst, size, ByConstant<T>{alpha}, src);
    return StatusOk;
}

template <class T>
TzoResultCode premultiply(const T* const* src, int srcStep, T alpha, T* const* dst, int dstStep,
                          TzoExtent size)
{
    // The source's fourth plane must be present too, although its values are not read below.
    const auto status = firstError(checkPlanes(src, dst), checkSize(size));
    if (status) return status;
    for (int c = 0; c < 3; ++c)
        pointwise<C1>(Image<T>{dst[c], dstStep}, size, ByConstant<T>{alpha}, Image<const T>{src[c], srcStep});
    // The identity over a constant source fills the alpha plane with alpha, the value by which the
    // colours were multiplied.
    pointwise<C1>(Image<T>{dst[3], dstStep}, size, [](auto x) { return x; }, Constants(&alpha, C1{}));
    return StatusOk;
}

} // namespace
} // namespace tzo::arith

#define TZO_PREMUL_AP4_R(name, T)                                                                            \
    TzoResultCode TZO_CALL name(const T* const src[4], int srcStep, T* const dst[4], int dstStep,            \
                                TzoExtent roiSize)                                                           \
    {                                                                                                        \
        return premultiply(src, srcStep, dst, dstStep, roiSize);                                             \
    }
// Passing the same planes twice makes the alpha pointers equal, so just the three colour planes
// change.
#define TZO_PREMUL_AP4_IR(name, T)                                                                           \
    TzoResultCode TZO_CALL name(T* const srcDst[4], int srcDstStep, TzoExtent roiSize)                       \
    {                                                                                                        \
        return premultiply<T>(srcDst, srcDstStep, srcDst, srcDstStep, roiSize);                              \
    }
#include "arith/alpha/alphapremul.inc"

// Naming both layout and T selects the one overload of premultiply with two template parameters;
// the braces then build its images.
#define TZO_PREMUL_C_R(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T alpha, T* dst, int dstStep, TzoExtent roiSize)  \
    {                                                                                                        \
        return premultiply<layout, T>({src, srcStep}, alpha, {dst, dstStep}, roiSize);                       \
    }
#define TZO_PREMUL_C_IR(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(T alpha, T* srcDst, int srcDstStep, TzoExtent roiSize)                       \
    {                                                                                                        \
        return premultiply<layout, T>({srcDst, srcDstStep}, alpha, {srcDst, srcDstStep}, roiSize);           \
    }
#define TZO_PREMUL_C_AP4_R(name, T)                                                                          \
    TzoResultCode TZO_CALL name(const T* const src[4], int srcStep, T alpha, T* const dst[4], int dstStep,   \
                                TzoExtent roiSize)                                                           \
    {                                                                                                        \
        return premultiply(src, srcStep, alpha, dst, dstStep, roiSize);                                      \
    }
// Unlike the in-place form that reads an alpha plane, this one overwrites the fourth plane with
// the constant.
#define TZO_PREMUL_C_AP4_IR(name, T)                                                                         \
    TzoResultCode TZO_CALL name(T alpha, T* const srcDst[4], int srcDstStep, TzoExtent roiSize)              \
    {                                                                                                        \
        return premultiply<T>(srcDst, srcDstStep, alpha, srcDst, srcDstStep, roiSize);                       \
    }
#include "arith/alpha/alphapremulc.inc"

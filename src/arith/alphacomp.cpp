// tzoiAlphaComp, tzoiAlphaCompC and tzoiAlphaCompColorKey: one image over another, and the other operations of Porter
// and Duff.
#include "tzoi/alpha.h"

#include "arith/alpha.h"
#include "frame/checks.h"

namespace tzo {
namespace {

// What counts of an image whose colours are already multiplied by alpha: nothing, all, or what the other image covers
// or leaves free.
enum Share { Nothing, All, Covered, Free };
// The share of each image is decided by the alpha of the other one: `first` is applied with
// alpha2, `second` with alpha1.
struct Shares {
    Share first, second;
};
// Indexed by the operation without its premultiplied offset, so the order of the rows must match
// the values of TzoCompositeOp.
constexpr Shares sharesOf[] = {
    {All, Free},        // over
    {Covered, Nothing}, // in
    {Free, Nothing},    // out
    {Covered, Free},    // atop
    {Free, Free},       // xor
    {All, All},         // plus
};
// Alphas follow the same rules. Atop, both add up to that of the second image, which is exact when taken as it is.
constexpr Shares alphaSharesOf(int operation)
{
    // Callers pass an operation already reduced modulo TzoCompositePremultiplied; anything larger
    // would index past the table.
    return operation == TzoCompositeAtop ? Shares{Nothing, All} : sharesOf[operation];
}

// How lanes hold values while they are multiplied.
template <class T> struct Fractions {
    using Lane = T;
    static auto from(auto x) { return x; }
    static auto product(auto a, auto b) { return fraction(a, b); }
    // The lanes have no spare bits here, and with plus both images count in full, so the sum has
    // to saturate instead of wrapping around.
    static auto sum(auto a, auto b) { return addSaturated(a, b); }
};
// Bytes are multiplied and added in 16-bit lanes and only narrowed in `sum`.
template <> struct Fractions<Tzo8u> {
    using Lane = Tzo16u;
    static auto from(auto x) { return reinterpret<Tzo16u>(unpack(x)); }
    static auto product(auto a, auto b) { return unpackedFraction(a, b); }
    // Two terms add up to at most 255 + 255 = 510, so reading the sum as signed for the pack does
    // not change it. The pack then limits it to a byte: 200 + 100 gives 255.
    static auto sum(auto a, auto b) { return pack<Tzo8u>(reinterpret<Tzo16s>(a + b)); }
};

// Shares for the lanes of a pixel.
template <class T> class Counted : public Fractions<T> {
    using Lane = typename Fractions<T>::Lane;
    // As many lanes as 32 bytes of T hold, even where Lane is wider: 32 lanes of 16 bits for
    // Tzo8u. `of` loads N lanes from the start of the arrays, so N must not exceed this.
    static constexpr int count = 32 / sizeof(T);
    // Two masks encode the four shares without a branch, as factor = (alpha & other) ^ all. For
    // bytes and alpha 200, Nothing gives 0, All gives 255, Covered gives 200 and Free gives 200 ^
    // 255 = 55.
    alignas(32) Lane all[count], other[count];

public:
    Counted(Share colors, Share fourth)
    {
        for (int i = 0; i < count; ++i) {
            // Every fourth lane takes the share of the alpha channel. Where pixels do not have
            // four channels, both shares must be equal, or the pattern would fall on the wrong
            // lanes.
            const Share share = i % 4 < 3 ? colors : fourth;
            // This is the largest value of T, not of Lane: for bytes the upper half of the 16-bit
            // lane stays zero, and so does that of the complement.
            all[i] = share == All || share == Free ? opaque<T> : 0;
            other[i] = share == Covered || share == Free ? static_cast<Lane>(-1) : 0;
        }
    }
    // Here x is already multiplied by its own alpha, and `alpha` is that of the other image.
    template <int N> Lanes<Lane, N> of(Lanes<Lane, N> x, Lanes<Lane, N> alpha) const
    {
        // In binary, what an alpha leaves of the largest value is its complement.
        return this->product(x, (alpha & Lanes<Lane, N>::load(other)) ^ Lanes<Lane, N>::load(all));
    }
    // The weight premultiplies x by its own alpha first, and the share is applied to that rounded
    // product.
    template <int N> Lanes<Lane, N> of(Lanes<Lane, N> x, Lanes<Lane, N> weight, Lanes<Lane, N> alpha) const
    {
        return of(this->product(x, weight), alpha);
    }
};

// Products of single precision, sums and what an alpha leaves of 1 in double.
template <> class Counted<Tzo32f> {
    // Masks per lane, with all bits set where they apply. At most one of `covered` and `free` is
    // set in a lane; with neither, the factor is 1.
    alignas(32) Tzo32s counts[8], covered[8], free[8];

public:
    Counted(Share colors, Share fourth)
    {
        for (int i = 0; i < 8; ++i) {
            const Share share = i % 4 < 3 ? colors : fourth;
            // Negating true gives -1, which has all 32 bits set as a mask needs.
            counts[i] = -(share != Nothing);
            covered[i] = -(share == Covered);
            free[i] = -(share == Free);
        }
    }
    static auto from(auto x) { return x; }
    template <int N> Lanes<Tzo64f, N> of(Lanes<Tzo32f, N> x, Lanes<Tzo32f, N> alpha) const
    {
        // Multiplying by a weight of 1 is exact, so premultiplied colours pass through unchanged.
        return of(x, Lanes<Tzo32f, N>(1), alpha);
    }
    // With x = 0.5, weight = 0.5 and alpha = 0.25, Covered gives 0.5 * (0.5 * 0.25) = 0.0625, and
    // Free gives 0.25 * (1 - 0.25) = 0.1875.
    template <int N>
    Lanes<Tzo64f, N> of(Lanes<Tzo32f, N> x, Lanes<Tzo32f, N> weight, Lanes<Tzo32f, N> alpha) const
    {
        using Real = Lanes<Tzo32f, N>;
        using Where = Mask<Tzo32f, N>;
        // The colour is replaced, not multiplied by zero, so an infinity or NaN in an image that
        // does not count cannot turn the product into NaN. Adding +0 instead would turn a -0 from
        // the other image into +0.
        const Real color = select(Where::load(counts), x, Real(-0.0F)); // sums keep the sign of other zeros
        // Weight and alpha are multiplied first; another grouping can round differently in the
        // last bit.
        const Real product = color * (weight * select(Where::load(covered), alpha, Real(1)));
        const Real taken = select(Where::load(free), alpha, Real(0));
        // Widening before the subtraction keeps small alphas: in single precision, 1 - 1e-9 would
        // round to 1.
        return convert<Tzo64f>(product) * (Lanes<Tzo64f, N>(1) - convert<Tzo64f>(taken));
    }
    template <int N> static Lanes<Tzo32f, N> sum(Lanes<Tzo64f, N> a, Lanes<Tzo64f, N> b)
    {
        // The sum is rounded to single precision once, after the addition. It is not limited to 1:
        // 0.75 + 0.75 stays 1.5.
        return convert<Tzo32f>(a + b);
    }
};

// Both images as they count. Colours that are not yet multiplied by alpha come with weights.
template <class T, bool premultiplied> struct Composition {
    // Each holds the shares of its own image, for the colours and for the fourth channel.
    Counted<T> first, second;
    Composition(Shares colors, Shares fourth)
        : first(colors.first, fourth.first), second(colors.second, fourth.second)
    {
    }
    // The alphas cross over: the first image is scaled by alpha2 and the second by alpha. For
    // premultiplied bytes and over, x = 60 with alpha = 204 leaves 255 - 204 = 51 of x2 = 255, and
    // the result is 60 + 51 = 111.
    auto operator()(auto x, auto weight, auto alpha, auto x2, auto weight2, auto alpha2) const
    {
        // The weights are ignored here, so callers can pass them in either case.
        if constexpr (premultiplied)
            return Counted<T>::sum(first.of(x, alpha2), second.of(x2, alpha));
        else
            return Counted<T>::sum(first.of(x, weight, alpha2), second.of(x2, weight2, alpha));
    }
};

// Turns the operation into a type and its tables, then calls `run` once with the result. The
// operation must have passed `check`, because it indexes sharesOf. `hasAlphas` says that every
// fourth lane is an alpha; without it all lanes follow the colours.
template <class T, class Run> void withComposition(TzoCompositeOp operation, bool hasAlphas, Run run)
{
    // Premultiplied operations are the plain ones plus an offset, which the modulo removes, so
    // both find the same row.
    const int plain = operation % TzoCompositePremultiplied;
    const Shares colors = sharesOf[plain], fourth = hasAlphas ? alphaSharesOf(plain) : colors;
    if (operation < TzoCompositePremultiplied)
        run(Composition<T, false>(colors, fourth));
    else
        run(Composition<T, true>(colors, fourth));
}

// Where the alphas are: in the pixels, in planes of their own, or in the call.
template <class T, bool premultiplied> struct InPixels {
    // The alpha is taken from the pixel itself, so the lanes must hold whole pixels of four
    // channels.
    static constexpr int pixel = 4;
    Composition<T, premultiplied> compose;
    auto operator()(auto x1, auto x2) const
    {
        const auto a = Counted<T>::from(x1), b = Counted<T>::from(x2);
        const auto alpha = alphaOf(a), alpha2 = alphaOf(b);
        // The weights are the alphas with the fourth channel made opaque. Otherwise the alpha
        // would be multiplied by itself, and one half would count as a quarter.
        return compose(a, opaqued<T>(alpha), alpha, b, opaqued<T>(alpha2), alpha2);
    }
};
// A plane holds either colours or alphas, so the alpha serves unchanged both as the weight of its
// own image and as the share of the other.
template <class T, bool premultiplied> struct InPlanes {
    Composition<T, premultiplied> compose;
    auto operator()(auto x1, auto alpha1, auto x2, auto alpha2) const
    {
        const auto a = Counted<T>::from(alpha1), b = Counted<T>::from(alpha2);
        return compose(Counted<T>::from(x1), a, a, Counted<T>::from(x2), b, b);
    }
};
template <class T, bool premultiplied> struct Given {
    Composition<T, premultiplied> compose;
    // In the type of the image; they are spread over widened lanes only when used.
    T alpha1, alpha2;
    auto operator()(auto x1, auto x2) const
    {
        const auto a = Counted<T>::from(x1), b = Counted<T>::from(x2);
        // Each constant is both weight and alpha. decltype(a) makes them lanes of the widened
        // type, 16 bits for bytes, to match the colours.
        return compose(a, decltype(a)(alpha1), decltype(a)(alpha1), b, decltype(a)(alpha2),
                       decltype(a)(alpha2));
    }
};

// Images of alphas only.
template <class T>
void composeAlphas(Image<const T> src1, Image<const T> src2, Image<T> dst, TzoExtent size,
                   TzoCompositeOp operation)
{
    const Shares shares = alphaSharesOf(operation % TzoCompositePremultiplied);
    // An alpha must not be weighted by itself, so the premultiplied form is used whatever the
    // operation says about the colours. Over thus gives a1 + a2 (1 - a1).
    const Composition<T, true> composition(shares, shares);
    // Each image is passed twice, as the value to compose and as its own alpha.
    pointwise<C1>(dst, size, InPlanes<T, true>{composition}, src1, src1, src2, src2);
}

// `operations` is the first value that is no longer accepted. Callers return on a bad status
// before they look up any shares, so an operation out of range never reaches the table.
TzoResultCode check(bool hasPointers, TzoExtent size, TzoCompositeOp operation, TzoCompositeOp operations)
{
    return firstOf(hasPointers ? StatusOk : StatusNullPointer, badSize(size),
                   operation < 0 || operation >= operations ? StatusBadAlphaType : StatusOk);
}
// The plain operations, followed by the same number for premultiplied colours.
constexpr TzoCompositeOp allOperations = 2 * TzoCompositePremultiplied;

using AC1 = Layout<1, 0>; // no colours
template <class L, class T>
TzoResultCode alphaComp(Image<const T> src1, Image<const T> src2, Image<T> dst, TzoExtent size,
                        TzoCompositeOp operation)
{
    if (const auto status = check(src1.pixels && src2.pixels && dst.pixels, size, operation, allOperations))
        return status;
    // Pixels that are only an alpha have no colours to weight, so plain and premultiplied
    // operations give the same result.
    if constexpr (std::is_same_v<L, AC1>)
        composeAlphas(src1, src2, dst, size, operation);
    else
        withComposition<T>(operation, true, [&](auto composition) {
            // The second image is read even for in and out, because its alphas are in the same
            // pixels as its colours.
            pointwise<C4>(dst, size, InPixels{composition}, src1, src2);
        });
    return StatusOk;
}

// The second image, where the operation has a use for its colours: only then they are read.
template <class T>
Image<const T> secondColors(Image<const T> first, Image<const T> second, TzoCompositeOp operation)
{
    // For in and out, the second term comes to nothing whatever its colours are, so the first
    // image, which is read anyway, can take its place.
    return sharesOf[operation % TzoCompositePremultiplied].second == Nothing ? first : second;
}

template <class T>
TzoResultCode alphaCompPlanes(const T* const* src1, int src1Step, const T* const* src2, int src2Step,
                              T* const* dst, int dstStep, TzoExtent size, TzoCompositeOp operation)
{
    // Every pointer is checked before the first plane is written.
    if (const auto status = check(hasAllPlanes(src1, src2, dst), size, operation, allOperations))
        return status;
    const auto a = planes(src1, src1Step), b = planes(src2, src2Step);
    const auto to = planes(dst, dstStep);
    withComposition<T>(operation, false, [&](auto composition) {
        // The alpha planes a[3] and b[3] are read for each colour, also for in and out, where the
        // second image gives only its alpha.
        for (int c = 0; c < 3; ++c)
            pointwise<C1>(to[c], size, InPlanes{composition}, a[c], a[3], secondColors(a[c], b[c], operation),
                          b[3]);
    });
    composeAlphas(a[3], b[3], to[3], size, operation); // last: it may be the alpha of a source
    return StatusOk;
}

template <class L, class T>
TzoResultCode alphaCompC(Image<const T> src1, T alpha1, Image<const T> src2, T alpha2, Image<T> dst,
                         TzoExtent size, TzoCompositeOp operation)
{
    if (const auto status = check(src1.pixels && src2.pixels && dst.pixels, size, operation, allOperations))
        return status;
    // The alphas come with the call, so a fourth channel is treated like a colour: weighted and
    // composed in the same way.
    withComposition<T>(operation, false, [&](auto composition) {
        pointwise<L>(dst, size, Given{composition, alpha1, alpha2}, src1,
                     secondColors(src1, src2, operation));
    });
    return StatusOk;
}

// Runs planes 0 to 2 as separate images of one channel with the same two alphas; plane 3 is not
// written.
template <class T>
TzoResultCode alphaCompCPlanes(const T* const* src1, int src1Step, T alpha1, const T* const* src2,
                               int src2Step, T alpha2, T* const* dst, int dstStep, TzoExtent size,
                               TzoCompositeOp operation)
{
    // Tested for all planes up front, so that a null pointer in a later plane does not leave the
    // earlier ones already written.
    TzoResultCode status = hasAllPlanes(src1, src2, dst) ? StatusOk : StatusNullPointer;
    // Size and operation are the same for each plane, so a bad one already fails at c = 0, before
    // anything is written.
    for (int c = 0; c < 3 && !status; ++c)
        status = alphaCompC<C1, T>({src1[c], src1Step}, alpha1, {src2[c], src2Step}, alpha2,
                                   {dst[c], dstStep}, size, operation);
    return status;
}

// Where the first image has the colour of the key, the second shows as it is.
template <class Formula> struct Keyed {
    static constexpr int pixel = 4;
    Formula formula;
    // The four bytes of the key in memory order, as they are in a pixel.
    Tzo32s key;
    // The formula is computed for all pixels, and the mask then picks per pixel between its result
    // and x2.
    auto operator()(auto x, auto x2) const
    {
        // One comparison covers all four bytes, so the fourth has to match as well: key (10, 20,
        // 30, 0) does not match a pixel (10, 20, 30, 255).
        const auto isKey = reinterpret<Tzo32s>(x) == key;
        return reinterpret<Tzo8u>(
            select(isKey, reinterpret<Tzo32s>(x2), reinterpret<Tzo32s>(formula(x, x2))));
    }
};

} // namespace
} // namespace tzo

// Expanded outside namespace tzo, so names are qualified, and `layout` must be a name that can be
// found in tzo.
#define TZO_ALPHA_COMP(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize, TzoCompositeOp alphaType)                    \
    {                                                                                                        \
        return tzo::alphaComp<tzo::layout, T>({src1, src1Step}, {src2, src2Step}, {dst, dstStep}, roiSize,   \
                                              alphaType);                                                    \
    }
// The array parameters are plain pointers to pointers; the 4 tells callers how many planes to pass
// but is not enforced.
#define TZO_ALPHA_COMP_AP4(name, T)                                                                          \
    TzoResultCode TZO_CALL name(const T* const src1[4], int src1Step, const T* const src2[4], int src2Step,  \
                                T* const dst[4], int dstStep, TzoExtent roiSize, TzoCompositeOp alphaType)   \
    {                                                                                                        \
        return tzo::alphaCompPlanes(src1, src1Step, src2, src2Step, dst, dstStep, roiSize, alphaType);       \
    }
// Each alpha follows the image it belongs to and has the type of its channels.
#define TZO_ALPHA_COMP_C(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, T alpha1, const T* src2, int src2Step,          \
                                T alpha2, T* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp alphaType)  \
    {                                                                                                        \
        return tzo::alphaCompC<tzo::layout, T>({src1, src1Step}, alpha1, {src2, src2Step}, alpha2,           \
                                               {dst, dstStep}, roiSize, alphaType);                          \
    }
#define TZO_ALPHA_COMP_C_AP4(name, T)                                                                        \
    TzoResultCode TZO_CALL name(const T* const src1[4], int src1Step, T alpha1, const T* const src2[4],      \
                                int src2Step, T alpha2, T* const dst[4], int dstStep, TzoExtent roiSize,     \
                                TzoCompositeOp alphaType)                                                    \
    {                                                                                                        \
        return tzo::alphaCompCPlanes(src1, src1Step, alpha1, src2, src2Step, alpha2, dst, dstStep, roiSize,  \
                                     alphaType);                                                             \
    }
#include "tzoi/alphacomp.inc"
#include "tzoi/alphacompc.inc"

TzoResultCode TZO_CALL tzoiAlphaCompColorKey_8u_AC4R(const Tzo8u* src1, int src1Step, Tzo8u alpha1,
                                                     const Tzo8u* src2, int src2Step, Tzo8u alpha2,
                                                     Tzo8u* dst, int dstStep, TzoExtent roiSize,
                                                     const Tzo8u* colorKey, TzoCompositeOp alphaType)
{
    using namespace tzo;
    const bool hasPointers = src1 && src2 && dst && colorKey;
    // The limit is TzoCompositePremultiplied and not allOperations, so premultiplied operations
    // return StatusBadAlphaType here.
    if (const auto status = check(hasPointers, roiSize, alphaType, TzoCompositePremultiplied)) return status;
    Tzo32s key;
    // Reads four bytes of the key. It is copied because a pointer to bytes need not be aligned for
    // an integer.
    std::memcpy(&key, colorKey, sizeof(key));
    withComposition<Tzo8u>(alphaType, false, [&](auto composition) {
        // The second image is not replaced through secondColors here: even for in and out its
        // colours are needed, where the first image matches the key.
        const Image<const Tzo8u> first{src1, src1Step}, second{src2, src2Step};
        pointwise<AC4>(Image<Tzo8u>{dst, dstStep}, roiSize, Keyed{Given{composition, alpha1, alpha2}, key},
                       first, second);
    });
    return StatusOk;
}

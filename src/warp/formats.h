// Which method each operation uses, by pixel type and arrangement. Results are a contract, down to the
// precision of points and the order of sums; these tables hold it. Each type has a file of its own, to be
// compiled side by side.
#pragma once

#include "warp/call.h"
#include "warp/interpolation.h"

namespace tzo::warp {

// A single channel may round differently from the same channel beside others.
enum class Channels { single, planar, interleaved };

// A table of types: First<When<condition, A>, When<condition, B>, Otherwise<C>>.
template <bool condition, class Type> struct When : std::bool_constant<condition> {
    using Chosen = Type;
};
// The last row of a table, which holds whenever no row above it does.
template <class Type> using Otherwise = When<true, Type>;
// The disjunction derives from the first row whose condition is true, so order matters. A single
// channel of 8u fits the first two rows of `AffineMethods::Linear` and gets the first.
template <class... Row> using First = typename std::disjunction<Row...>::Chosen;

// P is the precision of the points, V that of the values and sums. They are separate because
// affine maps combine points in Tzo64f with values that may be narrower.
template <class P, class V, Lerp form, EndsWith end = EndsWith::region>
using Linear = Method<LinearCell<P, V, end>, LinearFilter<V, form>>;
// The cell hands over integers for the fixed-point filter. The rounding is a parameter because 8u
// needs two: 33 at points in single precision, 1 << 19 at affine ones.
template <class P, int rounding>
using FixedLinear = Method<LinearCell<P, Tzo32s>, FixedLinearFilter<rounding>>;

// The methods that several operations share.
template <class T, Channels channels> struct CommonMethods {
    using V = ValueOf<T>;
    static constexpr bool is8u = std::is_same_v<T, Tzo8u>, is16u = std::is_same_v<T, Tzo16u>;
    static constexpr bool is16s = std::is_same_v<T, Tzo16s>;
    static constexpr bool is32f = std::is_same_v<T, Tzo32f>, is64f = std::is_same_v<T, Tzo64f>;
    // Single and planar images are both sampled with one channel at a time. They are kept apart
    // for their arithmetic: 32f takes the weighted linear form when single, but the difference
    // form when planar.
    static constexpr bool isSingle = channels == Channels::single, isPlanar = channels == Channels::planar;
    static constexpr bool isInterleaved = channels == Channels::interleaved;

    // clang-format off
    template <class Value> using OrderOfFour = First<
        When<std::is_same_v<Value, Tzo64f> && isInterleaved, Order<Sequential, Sequential>>,
        When<std::is_same_v<Value, Tzo64f>,                  Order<Alternating, Alternating>>,
        When<isInterleaved,                                  Order<Neighbours, Neighbours>>,
        Otherwise<                                           Order<Neighbours, Alternating>>>;

    using PointLinear = First<
        When<is8u,           FixedLinear<Tzo32f, 33>>, // all but truncated
        When<is16s || is64f, Linear<V, V, Lerp::difference, EndsWith::image>>,
        When<isSingle,       Linear<V, V, Lerp::weighted>>,
        Otherwise<           Linear<V, V, Lerp::difference>>>;

    using FloatCubic = Method<ShiftedWindow<V>, Separable<Lagrange<V>, OrderOfFour<V>>>;
    using Cubic = First<
        When<is8u,  Method<ShiftedWindow<V>, FixedCubicFilter>>,
        When<is32f, Method<ShiftedWindow<V>, Separable<LagrangeInPowers, Order<Neighbours, Alternating>>>>,
        Otherwise<  FloatCubic>>;
    // clang-format on

    template <class P>
    using CatmullRomAt = Method<CentredWindow<P, V, 4>, Separable<CatmullRomKernel<V>, OrderOfFour<V>>,
                                Separable<CatmullRomAtEdge<V>, Order<Sequential, Sequential>>>;
};

// At points of an affine map, which have double precision.
template <class T, Channels channels> struct AffineMethods {
    // Passed on to `sample`. It must agree with the map, which `fill` ensures by choosing
    // `atAffinePoints` when the map is affine.
    static constexpr bool isAffine = true;
    using C = CommonMethods<T, channels>;
    using V = ValueOf<T>;
    using HalvesUp = LinearFilter<V, Lerp::difference, FirstPass::horizontal, true>;
    using VerticalFirst = LinearFilter<V, Lerp::weighted, FirstPass::vertical>;

    using Nearest = warp::Nearest<Tzo64f, C::is64f ? Halves::toEven : Halves::up>;
    // clang-format off
    using Linear = First<
        When<C::is8u && C::isSingle,  Method<LinearCell<Tzo32f, V>, HalvesUp>>,
        When<C::is8u,                 FixedLinear<Tzo64f, 1 << 19>>,
        When<C::is16u && C::isSingle, Method<LinearCell<Tzo64f, V>, VerticalFirst>>,
        When<C::is32f && C::isSingle, warp::Linear<Tzo64f, V, Lerp::weighted>>,
        Otherwise<                    warp::Linear<Tzo64f, V, Lerp::difference>>>;
    // clang-format on
    // Quadrangles have points beyond the image. The table of 8u ends there.
    using Cubic =
        std::conditional_t<C::is16u || C::is32f, Method<ExtrapolatedWindow<V>, typename C::Cubic::Filter>,
                           typename C::Cubic>;
    using CatmullRom = typename C::template CatmullRomAt<Tzo64f>;
};

// At points of other maps, which are rounded to single precision.
template <class T, Channels channels> struct PointMethods {
    // The counterpart for `atPoints`, which `fill` takes for maps that are not affine.
    static constexpr bool isAffine = false;
    using C = CommonMethods<T, channels>;

    using Nearest = warp::Nearest<Tzo32f, Halves::toEven>;
    using ExactNearest = warp::Nearest<Tzo64f, Halves::toEven>;
    using Linear = typename C::PointLinear;
    using Cubic = typename C::Cubic;
    using CatmullRom = typename C::template CatmullRomAt<Tzo32f>;
};

// At points that a caller names: in single precision, for 64f pixels in double.
template <class T, Channels channels> struct RemapMethods {
    static constexpr bool isAffine = false;
    using C = CommonMethods<T, channels>;
    using V = ValueOf<T>;

    using Nearest = warp::Nearest<V, Halves::up>;
    using Linear = typename C::PointLinear;
    using Cubic = typename C::Cubic;
    using CatmullRom = typename C::template CatmullRomAt<V>;

    using SequentialSix = Of<0, 1, 2, 3, 4, 5>;
    using NeighboursSix = SumOf<Neighbours, Of<4, 5>>;
    using DoubleOrder =
        Order<SequentialSix,
              std::conditional_t<C::is64f && C::isPlanar, SequentialSix, Of<5, 0, 1, 2, 3, 4>>>;
    using FloatOrder =
        std::conditional_t<C::isInterleaved, Order<NeighboursSix, NeighboursSix>,
                           Order<SumOf<Of<0, 1, 4>, Of<2, 3, 5>>, SumOf<Of<0, 4, 2>, Of<1, 5, 3>>>>;
    using Computed = Separable<LanczosKernel<V>, DoubleOrder>;
    using Lanczos =
        std::conditional_t<C::is64f, Method<CentredWindow<V, V, 6>, Computed>,
                           Method<CentredWindow<V, V, 6>, Separable<LanczosTable, FloatOrder>, Computed>>;
};

// With smooth edges, all types share the floating-point forms.
template <class T, Channels channels> struct SmoothRemapMethods : RemapMethods<T, channels> {
    using Linear = warp::Linear<ValueOf<T>, ValueOf<T>, Lerp::difference, EndsWith::image>;
    using Cubic = typename CommonMethods<T, channels>::FloatCubic;
};

template <class T, int channels, class Methods>
void sampleNearest(const Images& images, Run run, const Map& map)
{
    // Of the tables here, `PointMethods` alone names an exact form; for the others this branch is
    // not compiled. The exact form keeps the points in double precision, and is used when the map
    // asks for it and no pixels are skipped for bounds.
    if constexpr (requires { typename Methods::ExactNearest; })
        if (map.hasExactNearest && !images.skips)
            return sample<T, channels, Methods::isAffine, typename Methods::ExactNearest>(images, run, map);
    sample<T, channels, Methods::isAffine, typename Methods::Nearest>(images, run, map);
}

template <class T, int channels, class Methods> Sample samplerFor(TzoInterpMode interpolation)
{
    // Expects a bare method, as `Call::method` returns it. With a flag still set, the value would
    // match none of the cases and end in the default.
    switch (interpolation) {
    case TzoInterpNearest:
        // Nearest goes through a function of its own, since the choice between its two forms
        // depends on the map and the images, which are known when a run is sampled and not yet
        // here.
        return sampleNearest<T, channels, Methods>;
    case TzoInterpLinear:
        return sample<T, channels, Methods::isAffine, typename Methods::Linear>;
    case TzoInterpCubic:
        return sample<T, channels, Methods::isAffine, typename Methods::Cubic>;
    case TzoInterpCubicCatmullRom:
        return sample<T, channels, Methods::isAffine, typename Methods::CatmullRom>;
    default:
        // Lanczos has no case of its own: a table that defines it returns it for whatever value is
        // left. The other tables return null, so operations must limit the method with
        // `checkMethod` beforehand.
        if constexpr (requires { typename Methods::Lanczos; })
            return sample<T, channels, Methods::isAffine, typename Methods::Lanczos>;
        return nullptr;
    }
}

template <class T, template <class, Channels> class Methods>
Sample samplerFor(Pixels pixels, TzoInterpMode interpolation)
{
    // The channel count is that of the memory layout, not of the channels in use. A layout of four
    // with three used is thus sampled as four, and `keepsAlpha` tells the difference.
    if (pixels.channels == 3) return samplerFor<T, 3, Methods<T, Channels::interleaved>>(interpolation);
    if (pixels.channels == 4) return samplerFor<T, 4, Methods<T, Channels::interleaved>>(interpolation);
    // Planar images have one channel and several planes: P3 gives {1, 3, false} and comes here.
    if (pixels.planes > 1) return samplerFor<T, 1, Methods<T, Channels::planar>>(interpolation);
    return samplerFor<T, 1, Methods<T, Channels::single>>(interpolation);
}

// `count` is a number of values, not of pixels: `smooth` passes the channels of one pixel.
template <class T> void blend(std::byte* to, const std::byte* from, int count, double ofTo, double ofFrom)
{
    // Rows start at byte steps, which need not be multiples of the value's size.
    auto* const outer = reinterpret_cast<Unaligned<T>*>(to);
    const auto* const inner = reinterpret_cast<const Unaligned<T>*>(from);
    for (int i = 0; i < count; ++i) {
        const double mixed = ofTo * outer[i] + ofFrom * inner[i];
        // The cast truncates, so the added half rounds unsigned values to the nearest: 0.25 * 100
        // + 0.75 * 201 = 175.75 becomes 176.25 and is stored as 176. The weights from `smooth` add
        // up to 1, which keeps the mix between the two values, so there is no saturation.
        outer[i] = static_cast<T>(std::is_integral_v<T> ? mixed + 0.5 : mixed);
    }
}

// 16s pixels can only be remapped; 64f pixels have affine warps too.
template <class T> Format makeFormat()
{
    // Starts with null pointers, which mark the kinds of map that a type does not support.
    Format format{};
    // Decided at compile time, so that the samplers of unsupported kinds are not instantiated at
    // all.
    if constexpr (!std::is_same_v<T, Tzo16s>) format.atAffinePoints = samplerFor<T, AffineMethods>;
    if constexpr (!std::is_same_v<T, Tzo16s> && !std::is_same_v<T, Tzo64f>)
        format.atPoints = samplerFor<T, PointMethods>;
    format.atMappedPoints = samplerFor<T, RemapMethods>;
    format.atMappedPointsSmoothly = samplerFor<T, SmoothRemapMethods>;
    format.blend = blend<T>;
    // Multiplied by the channels, this gives the distance between neighbouring pixels in `fill`
    // and `smooth`.
    format.valueBytes = sizeof(T);
    return format;
}

} // namespace tzo::warp

// How pixels of each type are interpolated. Results say which formulas a type has: a single channel by itself may round
// differently from the same channel beside others. Each type has a file of its own, to be compiled side by side.
#pragma once

#include "warp/call.h"
#include "warp/methods.h"

namespace tzo::warp {

// At points of an affine map, which have double precision.
template <class T> struct AffineMethods {
    using V = ValueOf<T>;
    static constexpr bool is8u = std::is_same_v<T, Tzo8u>, is16u = std::is_same_v<T, Tzo16u>;

    template <bool>
    using Nearest = warp::Nearest<Tzo64f, std::is_same_v<T, Tzo64f> ? Halves::toEven : Halves::up>;
    template <bool isSingle>
    using Linear =
        std::conditional_t<is8u,
                           std::conditional_t<isSingle, warp::Linear<Tzo32f, V, Form::difference, true>,
                                              LinearInteger<Tzo64f, 1 << 19>>,
                           warp::Linear<Tzo64f, V,
                                        !isSingle || std::is_same_v<T, Tzo64f> ? Form::difference
                                        : is16u                                ? Form::weightedRows
                                                                               : Form::weighted>>;
    template <bool> using Cubic = std::conditional_t<is8u, CubicInteger, warp::Cubic<V, V>>;
    template <bool> using CatmullRom = warp::CatmullRom<Tzo64f, V>;
};

// At points of other maps, which are rounded to single precision.
template <class T> struct PointMethods {
    using V = Tzo32f;
    static constexpr bool is8u = std::is_same_v<T, Tzo8u>;

    template <bool> using Nearest = warp::Nearest<Tzo32f, Halves::toEven>;
    template <bool isSingle>
    using Linear = std::conditional_t<is8u, LinearInteger<Tzo32f, 33>,
                                      warp::Linear<Tzo32f, V, isSingle ? Form::weighted : Form::difference>>;
    template <bool> using Cubic = std::conditional_t<is8u, CubicInteger, warp::Cubic<V, V>>;
    template <bool> using CatmullRom = warp::CatmullRom<Tzo32f, V>;
};

// At points that a caller names: in single precision, for 64f pixels in double. With smooth edges, integers have no
// formulas of their own.
template <class T, bool smooth> struct RemapMethods {
    using V = ValueOf<T>;
    static constexpr bool inIntegers = std::is_same_v<T, Tzo8u> && !smooth;
    static constexpr bool isWeighted = !smooth && (std::is_same_v<T, Tzo16u> || std::is_same_v<T, Tzo32f>);

    template <bool> using Nearest = warp::Nearest<V, Halves::up>;
    template <bool isSingle>
    using Linear =
        std::conditional_t<inIntegers, LinearInteger<Tzo32f, 33>,
                           warp::Linear<V, V, isSingle && isWeighted ? Form::weighted : Form::difference>>;
    template <bool> using Cubic = std::conditional_t<inIntegers, CubicInteger, warp::Cubic<V, V>>;
    template <bool> using CatmullRom = warp::CatmullRom<V, V>;
    template <bool> using Lanczos = warp::Lanczos<V>;
};

template <class T, template <bool isSingle> class M> Sample samplerFor(Pixels pixels)
{
    if (pixels.channels == 3) return sample<T, 3, M<false>>;
    if (pixels.channels == 4) return sample<T, 4, M<false>>;
    return pixels.planes > 1 ? sample<T, 1, M<false>> : sample<T, 1, M<true>>;
}

template <class T, class Methods> Sample samplerFor(Pixels pixels, TzoInterpMode interpolation)
{
    switch (interpolation) {
    case TzoInterpNearest:
        return samplerFor<T, Methods::template Nearest>(pixels);
    case TzoInterpLinear:
        return samplerFor<T, Methods::template Linear>(pixels);
    case TzoInterpCubic:
        return samplerFor<T, Methods::template Cubic>(pixels);
    case TzoInterpCubicCatmullRom:
        return samplerFor<T, Methods::template CatmullRom>(pixels);
    default:
        if constexpr (requires { typename Methods::template Lanczos<true>; })
            return samplerFor<T, Methods::template Lanczos>(pixels);
        return nullptr;
    }
}

template <class T> void blend(std::byte* to, const std::byte* from, int count, double ofTo, double ofFrom)
{
    auto* const outer = reinterpret_cast<Cell<T>*>(to);
    const auto* const inner = reinterpret_cast<const Cell<T>*>(from);
    for (int i = 0; i < count; ++i) {
        const double mixed = ofTo * outer[i] + ofFrom * inner[i];
        outer[i] = static_cast<T>(std::is_integral_v<T> ? mixed + 0.5 : mixed);
    }
}

template <class T, class Methods> Format::Sampler samplerOf()
{
    if constexpr (std::is_void_v<Methods>)
        return nullptr;
    else
        return samplerFor<T, Methods>;
}
template <class T, class AtAffinePoints, class AtPoints> Format makeFormat()
{
    return {samplerOf<T, AtAffinePoints>(),
            samplerOf<T, AtPoints>(),
            samplerOf<T, RemapMethods<T, false>>(),
            samplerOf<T, RemapMethods<T, true>>(),
            blend<T>,
            sizeof(T)};
}

} // namespace tzo::warp

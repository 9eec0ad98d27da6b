// tzoiCompare and its kin: a mask byte for each pixel, 255 where all channels pass.
#include "tzoi/compare.h"

#include "frame/checks.h"
#include "frame/perchannel.h"
#include "frame/pointwise.h"
#include "frame/simd/interleave.h"
#include "frame/simd/mxcsr.h"

#include <algorithm>
#include <utility>

namespace tzo {
namespace {

// Pixels whose mask bytes fill a register.
constexpr std::ptrdiff_t block = registerLanes<Tzo8u>;

// What is compared: an image, or a block of equal pixels that is read again and again.
template <class L, class T> struct Operand {
    Image<const T> image;
    std::ptrdiff_t valuesPerPixel = L::channels;

    const auto* at(std::ptrdiff_t x, std::ptrdiff_t y) const { return image.row(y) + x * valuesPerPixel; }
};
template <class L, class T> bool endsAtNextRow(const Operand<L, T>& operand, std::ptrdiff_t width)
{
    return operand.valuesPerPixel == 0 || endsAtNextRow(operand.image, width * L::channels);
}

template <class L, class T> struct Constant {
    T pixels[block * L::channels] = {};

    explicit Constant(const T* perChannel)
    {
        for (std::ptrdiff_t i = 0; i < block; ++i)
            std::memcpy(pixels + i * L::channels, perChannel, L::used * sizeof(T));
    }
    operator Operand<L, T>() const { return {{pixels, 0}, 0}; }
};

// From a byte for each value to one for each pixel.
template <class L, int N> TZO_INLINE Lanes<Tzo8u, block> allChannels(Lanes<Tzo8u, N> values)
{
    if constexpr (L::channels == 1)
        return values;
    else if constexpr (L::channels == 4) {
        constexpr Tzo32s alpha = L::keepsAlpha ? 0xFF << 24 : 0, all = -1;
        return toBytes((reinterpret<Tzo32s>(values) | alpha) == all);
    } else {
        const auto channels = split(values);
        return Lanes<Tzo8u, block>::make([&](auto) { return channels.r[0] & channels.r[1] & channels.r[2]; });
    }
}

template <class L, class T, class F>
TZO_KERNEL void writeRows(Image<Tzo8u> mask, Rows rows, bool streaming, F passes, Operand<L, T> a,
                          Operand<L, T> b)
{
    using Values = Lanes<T, L::channels * block>;
    const auto compare = [&](const void* a, const void* b) {
        return allChannels<L>(toBytes(passes(Values::load(a), Values::load(b))));
    };
    for (std::ptrdiff_t y = 0; y < rows.count; ++y) {
        auto* const to = mask.row(y);
        const auto at = [&](std::ptrdiff_t x) { return compare(a.at(x, y), b.at(x, y)); };
        if (rows.length < block) {
            T first[block * L::channels] = {}, second[block * L::channels] = {};
            Tzo8u result[block];
            std::memcpy(first, a.at(0, y), rows.length * L::channels * sizeof(T));
            std::memcpy(second, b.at(0, y), rows.length * L::channels * sizeof(T));
            compare(first, second).store(result);
            copyShort<block>(to, result, rows.length);
            continue;
        }
        // Computed first: the mask may take the place of its source.
        const auto last = at(rows.length - block);
        std::ptrdiff_t x = 0;
        if (streaming) {
            at(0).store(to);
            x = -reinterpret_cast<std::uintptr_t>(to) % block;
            for (; x + block <= rows.length; x += block) at(x).stream(to + x);
        }
        for (; x + block <= rows.length; x += block) at(x).store(to + x);
        last.store(to + rows.length - block);
    }
}

template <class L, class T, class F>
void writeMask(Image<Tzo8u> mask, TzoExtent size, F passes, Operand<L, T> a, Operand<L, T> b)
{
    const Rows rows = rowsOf(size, 1, mask, a, b);
    const bool inPlace = detail::isSame(mask, a.image) || detail::isSame(mask, b.image);
    const StoreFence stores(!inPlace && streams(rows.length * rows.count));
    writeRows(mask, rows, stores.streaming, passes, a, b);
}

struct Less {
    auto operator()(auto a, auto b) const { return a < b; }
};
struct LessEqual {
    auto operator()(auto a, auto b) const { return a <= b; }
};
struct Equal {
    auto operator()(auto a, auto b) const { return a == b; }
};
struct Near {
    Tzo32f epsilon;
    template <class Values> auto operator()(Values a, Values b) const
    {
        return abs(a - b) <= Values(epsilon);
    }
};

template <class L, class T>
TzoResultCode compare(Operand<L, T> a, Operand<L, T> b, Image<Tzo8u> mask, TzoExtent size,
                      TzoRelation relation)
{
    if (relation == TzoGreater || relation == TzoGreaterEqual) {
        std::swap(a, b);
        relation = TzoGreater - relation;
    }
    switch (relation) {
    case TzoLess:
        writeMask(mask, size, Less{}, a, b);
        return StatusOk;
    case TzoLessEqual:
        writeMask(mask, size, LessEqual{}, a, b);
        return StatusOk;
    case TzoEqual:
        writeMask(mask, size, Equal{}, a, b);
        return StatusOk;
    default:
        return StatusNotSupported;
    }
}

template <class L>
TzoResultCode compareEqual(Operand<L, Tzo32f> a, Operand<L, Tzo32f> b, Image<Tzo8u> mask, TzoExtent size,
                           Tzo32f epsilon)
{
    if (epsilon < 0) return StatusBadEpsilon;
    writeMask(mask, size, Near{epsilon}, a, b);
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_COMPARE_IMAGES(name, T, layout, compare, Criterion, criterion)                                   \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, Tzo8u* dst,        \
                                int dstStep, TzoExtent roiSize, Criterion criterion)                         \
    {                                                                                                        \
        const tzo::ExceptionGuardFor<T> masked;                                                              \
        using namespace tzo;                                                                                 \
        const auto status = firstError(checkPointers(src1, src2, dst),                                       \
                                       checkStep(src1Step, src2Step, dstStep), checkSize(roiSize));          \
        if (status) return status;                                                                           \
        return compare<layout>(Operand<layout, T>{{src1, src1Step}}, Operand<layout, T>{{src2, src2Step}},   \
                               {dst, dstStep}, roiSize, criterion);                                          \
    }
#define TZO_COMPARE_CONSTANT(name, T, layout, compare, Criterion, criterion)                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, tzo::Value<T, tzo::layout> value, Tzo8u* dst,     \
                                int dstStep, TzoExtent roiSize, Criterion criterion)                         \
    {                                                                                                        \
        const tzo::ExceptionGuardFor<T> masked;                                                              \
        using namespace tzo;                                                                                 \
        const T* const values = addressOf<T>(value);                                                         \
        const auto status =                                                                                  \
            firstError(checkPointers(values, src, dst), checkStep(srcStep, dstStep), checkSize(roiSize));    \
        if (status) return status;                                                                           \
        const Constant<layout, T> constant(values);                                                          \
        return compare<layout>(Operand<layout, T>{{src, srcStep}}, Operand<layout, T>(constant),             \
                               {dst, dstStep}, roiSize, criterion);                                          \
    }
#define TZO_COMPARE(name, T, layout) TZO_COMPARE_IMAGES(name, T, layout, compare, TzoRelation, relation)
#define TZO_COMPARE_C(name, T, layout) TZO_COMPARE_CONSTANT(name, T, layout, compare, TzoRelation, relation)
#define TZO_COMPARE_EQUAL_EPS(name, T, layout) TZO_COMPARE_IMAGES(name, T, layout, compareEqual, T, epsilon)
#define TZO_COMPARE_EQUAL_EPS_C(name, T, layout)                                                             \
    TZO_COMPARE_CONSTANT(name, T, layout, compareEqual, T, epsilon)
#include "threshold/compare.inc"
#include "threshold/comparec.inc"
#include "threshold/compareequaleps.inc"
#include "threshold/compareequalepsc.inc"

// tzoiCompare, tzoiCompareC and their EqualEps forms: a mask that is 255 where all channels pass.
#include "tzoi/compare.h"

#include "frame/checks.h"
#include "frame/perchannel.h"
#include "frame/pointwise.h"
#include "frame/simd/interleave.h"
#include "frame/simd/mxcsr.h"
#include "frame/simd/nontemporal.h"
#include "frame/simd/partial.h"

#include <cstring>

namespace tzo::threshold {
namespace {

// Pixels whose mask bytes fill a register.
constexpr std::ptrdiff_t block = registerLanes<Tzo8u>;
constexpr StorePattern maskStores{sizeof(Tzo8u), block};

// What is compared: an image, or a block of equal pixels that is read again and again.
template <class L, class T> struct Operand {
    Image<const T> image;
    // Pixels are addressed through this rather than the layout: a constant sets it to 0, and with
    // a step of 0 `at` then gives the same block for every x and y.
    std::ptrdiff_t valuesPerPixel = L::channels;

    const auto* at(std::ptrdiff_t x, std::ptrdiff_t y) const { return image.row(y) + x * valuesPerPixel; }
};
// Whether the operand runs on from one row into the next without a gap. A constant is the same
// everywhere and never stands in the way; an image is asked with its width in values, not pixels.
template <class L, class T> bool endsAtNextRow(const Operand<L, T>& operand, std::ptrdiff_t width)
{
    return operand.valuesPerPixel == 0 || endsAtNextRow(operand.image, width * L::channels);
}

template <class L, class T> struct ConstantBlock {
    // Zeroed first, as a layout may use fewer channels than it stores; the constructor leaves the
    // unused ones at 0.
    T pixels[block * L::channels] = {};

    explicit ConstantBlock(const T* perChannel)
    {
        // Reads no more than `L::used` values from the caller, although the pixels lie
        // `L::channels` apart.
        for (std::ptrdiff_t i = 0; i < block; ++i)
            std::memcpy(pixels + i * L::channels, perChannel, L::used * sizeof(T));
    }
    // The operand points into this object, which therefore has to outlive every comparison that
    // uses it.
    operator Operand<L, T>() const { return {{pixels, 0}, 0}; }
};

// From a byte for each value to one for each pixel.
template <class L, int N> TZO_INLINE Lanes<Tzo8u, block> allChannels(Lanes<Tzo8u, N> values)
{
    if constexpr (L::channels == 1)
        return values;
    else if constexpr (L::channels == 4) {
        // Where alpha is not compared, its byte is the highest of the four and is set beforehand.
        // A pixel with the bytes 255, 255, 255, 0 thus becomes -1 and passes, whereas a 0 in one
        // of the other three still fails.
        constexpr Tzo32s alpha = L::keepsAlpha ? 0xFF << 24 : 0, all = -1;
        return toBytes((reinterpret<Tzo32s>(values) | alpha) == all);
    } else {
        const auto channels = deinterleaveChannels(values);
        return Lanes<Tzo8u, block>::make([&](auto) { return channels.r[0] & channels.r[1] & channels.r[2]; });
    }
}

// The mask bytes of a block of pixels.
template <class L, class T> Lanes<Tzo8u, block> compareBlock(auto passes, const void* a, const void* b)
{
    using Values = Lanes<T, L::channels * block>;
    using Part = Lanes<T, registerLanes<T>>;
    using Passed = decltype(passes(Values{}, Values{}));
    // Loads one register of values at a time, compares it, and narrows all results together to a
    // byte for each value. A whole block of pixels is read from both operands, so the callers have
    // to make sure that it exists.
    return allChannels<L>(toBytes(Passed::make([&](auto i) {
        const auto load = [&](const void* from) {
            return Part::load(static_cast<const std::byte*>(from) + i * sizeof(Part));
        };
        auto part = passes(load(a), load(b)).r[0];
        // Keeps the order. g++ 12 would shuffle the loads, and the processor's prefetcher lose track. Four
        // channels of 8 or 16 bits are faster without.
        if constexpr (L::channels != 4 || sizeof(T) == 4) asm volatile("" : "+x"(part));
        return part;
    })));
}

// Rows narrower than a block are compared as padded copies.
template <class L, class T, class F>
TZO_KERNEL void writeNarrowRows(Image<Tzo8u> mask, Rows rows, F passes, Operand<L, T> a, Operand<L, T> b)
{
    // The padding is compared as well, but its results are dropped: `storePartial` is given the
    // true length. Both operands are copied before the row is stored, so this also works in place.
    T first[block * L::channels] = {}, second[block * L::channels] = {};
    for (std::ptrdiff_t y = 0; y < rows.count; ++y) {
        std::memcpy(first, a.at(0, y), rows.length * L::channels * sizeof(T));
        std::memcpy(second, b.at(0, y), rows.length * L::channels * sizeof(T));
        storePartial(compareBlock<L, T>(passes, first, second), mask.row(y), rows.length);
    }
}

// Ordinary stores for columns `begin` to `end`, at least a block; blockAt(x) computes the one from x on.
void storeSpan(Unaligned<Tzo8u>* row, std::ptrdiff_t begin, std::ptrdiff_t end, auto blockAt)
{
    // The last block may overlap the one before. It is computed first, as the call may work in place.
    const auto last = blockAt(end - block);
    // With blocks of 32 and a span of 70, the loop stores columns 0 to 63 and the last block
    // columns 38 to 69. Computed after the loop, it would in place read mask bytes instead of
    // pixels from 38 to 63.
    for (std::ptrdiff_t x = begin; x + block <= end; x += block) blockAt(x).store(row + x);
    last.store(row + end - block);
}

// Not with forEachSpan: g++ does not flatten through it, and would call compareBlock for every block.
template <class L, class T, class F>
TZO_KERNEL void writeRows(Image<Tzo8u> mask, Rows rows, bool streaming, F passes, Operand<L, T> a,
                          Operand<L, T> b)
{
    for (std::ptrdiff_t y = 0; y < rows.count; ++y) {
        auto* const to = mask.row(y);
        const auto blockAt = [&](std::ptrdiff_t x) {
            return compareBlock<L, T>(passes, a.at(x, y), b.at(x, y));
        };
        if (!streaming) {
            storeSpan(to, 0, rows.length, blockAt);
            continue;
        }
        // Streaming stores need aligned addresses, so they cover only the middle of the row. The
        // ends go through `storeSpan`, which must not be called for an empty span: it would write
        // the block before it.
        const auto [begin, end] = streamedSpan(to, rows.length, maskStores);
        if (begin > 0) storeSpan(to, 0, begin, blockAt);
        for (std::ptrdiff_t x = begin; x < end; x += block) blockAt(x).stream(to + x);
        if (end < rows.length) storeSpan(to, end, rows.length, blockAt);
    }
}

template <class L, class T, class F>
void writeMask(Image<Tzo8u> mask, TzoExtent size, F passes, Operand<L, T> a, Operand<L, T> b)
{
    const Rows rows = rowsOf(size, 1, mask, a, b);
    // `storeSpan` steps back a whole block from the end, which in a shorter row would lie before
    // its start.
    if (rows.length < block) return writeNarrowRows(mask, rows, passes, a, b);
    // In place is recognised by equal start addresses of the mask and either image. A constant has
    // memory of its own and never matches.
    const bool inPlace = mask.bytes(0) == a.image.bytes(0) || mask.bytes(0) == b.image.bytes(0);
    // Streamed stores are weakly ordered. The fence object therefore stays alive until all rows
    // are written.
    const StoreFence stores(!inPlace && streams(mask, rows, maskStores));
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
        // The limit itself passes: 1 and 1.5 are near for an epsilon of 0.5. A NaN fails, and so
        // do two equal infinities, as their difference is NaN; an epsilon of 0 is thus not quite
        // `Equal`.
        return abs(a - b) <= Values(epsilon);
    }
};

// The relation is resolved once, outside the loops, and each criterion gets its own kernel. An
// unknown relation returns before the mask is touched.
template <class L, class T>
TzoResultCode compare(Operand<L, T> a, Operand<L, T> b, Image<Tzo8u> mask, TzoExtent size,
                      TzoRelation relation)
{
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
    // The two greater relations swap the operands instead of negating the opposite one. For
    // numbers both ways agree, but a negation would let a NaN pass.
    case TzoGreaterEqual:
        writeMask(mask, size, LessEqual{}, b, a);
        return StatusOk;
    case TzoGreater:
        writeMask(mask, size, Less{}, b, a);
        return StatusOk;
    default:
        return StatusNotSupported;
    }
}

template <class L>
TzoResultCode compareEqual(Operand<L, Tzo32f> a, Operand<L, Tzo32f> b, Image<Tzo8u> mask, TzoExtent size,
                           Tzo32f epsilon)
{
    // Runs after the checks of pointers, steps and size in the exported function, so their errors
    // take precedence. Zero is accepted.
    if (epsilon < 0) return StatusBadEpsilon;
    writeMask(mask, size, Near{epsilon}, a, b);
    return StatusOk;
}

} // namespace
} // namespace tzo::threshold

using namespace tzo;
using namespace tzo::threshold;

// Defines an exported comparison of two images. `compare` names the function template that is
// called, and `Criterion` the type of its last argument: a relation, or an epsilon.
#define TZO_COMPARE_IMAGES(name, T, layout, compare, Criterion, criterion)                                   \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, Tzo8u* dst,        \
                                int dstStep, TzoExtent roiSize, Criterion criterion)                         \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        const auto status = firstError(checkPointers(src1, src2, dst),                                       \
                                       checkStep(src1Step, src2Step, dstStep), checkSize(roiSize));          \
        if (status) return status;                                                                           \
        return compare<layout>(Operand<layout, T>{{src1, src1Step}}, Operand<layout, T>{{src2, src2Step}},   \
                               {dst, dstStep}, roiSize, criterion);                                          \
    }
// The same for an image and a constant, which `addressOf` turns into a pointer to its channels.
// That pointer is checked before `ConstantBlock` reads from it, and the block is a local variable
// that lasts until the comparison returns.
#define TZO_COMPARE_CONSTANT(name, T, layout, compare, Criterion, criterion)                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, PerChannel<T, layout> value, Tzo8u* dst,          \
                                int dstStep, TzoExtent roiSize, Criterion criterion)                         \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        const T* const values = addressOf<T>(value);                                                         \
        const auto status =                                                                                  \
            firstError(checkPointers(values, src, dst), checkStep(srcStep, dstStep), checkSize(roiSize));    \
        if (status) return status;                                                                           \
        const ConstantBlock<layout, T> constant(values);                                                     \
        return compare<layout>(Operand<layout, T>{{src, srcStep}}, Operand<layout, T>(constant),             \
                               {dst, dstStep}, roiSize, criterion);                                          \
    }
#define TZO_COMPARE(name, T, layout) TZO_COMPARE_IMAGES(name, T, layout, compare, TzoRelation, relation)
#define TZO_COMPARE_C(name, T, layout) TZO_COMPARE_CONSTANT(name, T, layout, compare, TzoRelation, relation)
// The epsilon has the type of the pixels. `compareEqual` takes operands of 32-bit floating point
// only, so `T` has to be that type.
#define TZO_COMPARE_EQUAL_EPS(name, T, layout) TZO_COMPARE_IMAGES(name, T, layout, compareEqual, T, epsilon)
#define TZO_COMPARE_EQUAL_EPS_C(name, T, layout)                                                             \
    TZO_COMPARE_CONSTANT(name, T, layout, compareEqual, T, epsilon)
#include "threshold/compare.inc"
#include "threshold/comparec.inc"
#include "threshold/compareequaleps.inc"
#include "threshold/compareequalepsc.inc"

// The transforms of all rows, or of all columns, of an image: batched, with a line in each SIMD lane, or,
// where that would waste memory and lanes, singly by the four-step FFT. Of<T, Core> is Fft or a transform
// built on it, like the DCT.
#pragma once

#include "transform/fft/fourstep.h"
#include "transform/passes.h"

#include <optional>

namespace tzo::transform {

template <class T, template <class, class> class Of = Fft> struct LineTransform {
    std::optional<Of<T, Stockham<T>>> batched;
    std::optional<Of<T, FourStep<T>>> single;

    LineTransform(std::int64_t length, std::int64_t lines, Arena& tables)
    {
        constexpr std::int64_t longest = 1 << 17;
        const std::int64_t few = FourStep<T>::suits(length) ? 4 : 1; // Bluestein pays for a lone line only
        if (length >= FourStep<T>::shortest && (lines <= few || length > longest))
            single.emplace(length, tables);
        else
            batched.emplace(length, tables);
    }

    void fill(void* work) const { single ? single->fill(work) : batched->fill(work); }
    std::ptrdiff_t fillBytes() const { return single ? single->fillBytes() : batched->fillBytes(); }

    // `buffers` is the number that batched lines take.
    std::ptrdiff_t workBytes(std::int64_t buffers) const
    {
        return single ? 2 * single->capacity() * std::ptrdiff_t{sizeof(ComplexOf<T>)}
                      : buffers * batched->capacity() * std::ptrdiff_t{sizeof(Complex<T>)};
    }
};

// ---- Lines that are transformed one by one

// Two real lines, or the parts of a complex one. A line that is null reads as zeros and takes no results.
template <class B> struct LineOf {
    B *re, *im;
    std::ptrdiff_t step;
};
template <class B> LineOf(B*, B*, std::ptrdiff_t) -> LineOf<B>;

template <class T> struct SingleBuffers {
    ComplexOf<T>*a, *b;
    SingleBuffers(void* work, std::int64_t capacity) : a(static_cast<ComplexOf<T>*>(work)), b(a + capacity) {}
};

template <bool inverse, class B, class T>
TZO_INLINE void loadLine(LineOf<B> line, std::int64_t length, ComplexOf<T>* to)
{
    const auto value = [](const std::byte* part, std::ptrdiff_t at) {
        return part ? reinterpret_cast<const Unaligned<T>*>(part + at)->value : T{};
    };
    for (std::ptrdiff_t i = 0; i < length; ++i) {
        const ComplexOf<T> x = {value(line.re, i * line.step), value(line.im, i * line.step)};
        to[i] = inverse ? swapParts(x) : x;
    }
}
template <bool inverse, class T>
TZO_INLINE void storeLine(LineOf<std::byte> line, std::int64_t length, const ComplexOf<T>* from, T factor)
{
    for (std::ptrdiff_t i = 0; i < length; ++i) {
        const ComplexOf<T> x = inverse ? swapParts(from[i]) : from[i];
        if (line.re) *reinterpret_cast<Unaligned<T>*>(line.re + i * line.step) = x.re * factor;
        if (line.im) *reinterpret_cast<Unaligned<T>*>(line.im + i * line.step) = x.im * factor;
    }
}

} // namespace tzo::transform

// The transforms of all rows, or of all columns, of an image: a line in each lane or, where that would waste
// memory and lanes, line by line. Of<Core> is a transform of lines, built on Fft<T, Core>.
#pragma once

#include "transform/fft/longfft.h"
#include "transform/fft/passes.h"

#include <optional>

namespace tzo {

template <class T, template <class, class> class Of = Fft> struct LineTransform {
    std::optional<Of<T, Stages<T>>> together;
    std::optional<Of<T, Split<T>>> single;

    LineTransform(std::int64_t length, std::int64_t lines, Arena& tables)
    {
        constexpr std::int64_t longest = 1 << 17;
        const std::int64_t few = Split<T>::suits(length) ? 4 : 1; // Bluestein pays for a lone line only
        if (length >= Split<T>::shortest && (lines <= few || length > longest))
            single.emplace(length, tables);
        else
            together.emplace(length, tables);
    }

    void fill(void* work) const { single ? single->fill(work) : together->fill(work); }
    std::ptrdiff_t fillBytes() const { return single ? single->fillBytes() : together->fillBytes(); }

    // `buffers` is the number that lines in lanes take.
    std::ptrdiff_t workBytes(std::int64_t buffers) const
    {
        return single ? 2 * single->capacity() * std::ptrdiff_t{sizeof(Parts<T>)}
                      : buffers * together->capacity() * std::ptrdiff_t{sizeof(Complex<T>)};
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
    Parts<T>*a, *b;
    SingleBuffers(void* work, std::int64_t room) : a(static_cast<Parts<T>*>(work)), b(a + room) {}
};

template <bool inverse, class B, class T>
TZO_INLINE void loadLine(LineOf<B> line, std::int64_t length, Parts<T>* to)
{
    const auto value = [](const std::byte* part, std::ptrdiff_t at) {
        return part ? reinterpret_cast<const Unaligned<T>*>(part + at)->value : T{};
    };
    for (std::ptrdiff_t i = 0; i < length; ++i) {
        const Parts<T> x = {value(line.re, i * line.step), value(line.im, i * line.step)};
        to[i] = inverse ? exchanged(x) : x;
    }
}
template <bool inverse, class T>
TZO_INLINE void storeLine(LineOf<std::byte> line, std::int64_t length, const Parts<T>* from, T factor)
{
    for (std::ptrdiff_t i = 0; i < length; ++i) {
        const Parts<T> x = inverse ? exchanged(from[i]) : from[i];
        if (line.re) *reinterpret_cast<Unaligned<T>*>(line.re + i * line.step) = x.re * factor;
        if (line.im) *reinterpret_cast<Unaligned<T>*>(line.im + i * line.step) = x.im * factor;
    }
}

} // namespace tzo

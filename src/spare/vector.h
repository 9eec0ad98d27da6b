// What the routines on vectors share. A vector is `len` elements, at least one, at any alignment. A
// destination may be one of the sources; other overlaps are not allowed.
#pragma once

#include "frame/image.h"

namespace tzo::spare {

struct Tzo64fc {
    Tzo64f re, im;
};

// A vector as an image of one row, for the engines.
template <class T> Image<T> asImage(T* vector) { return {vector, 0}; }

// dst[i] = formula(src[i]), for formulas that branch or take an element apart.
template <class S, class D, class F> void mapElements(const S* src, D* dst, int len, F formula)
{
    for (int i = 0; i < len; ++i) asImage(dst).row(0)[i] = formula(S{asImage(src).row(0)[i].value});
}

} // namespace tzo::spare

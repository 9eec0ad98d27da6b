// Copies of whole pixels, for every operation that needs a second image, a border or a row to work on:
//
//     copy<C3>(dst, size, src);
#pragma once

#include "frame/image.h"

namespace tzo {

// Rows of bytes. The source may be the destination itself, but must not overlap it otherwise.
void copyRows(Image<std::byte> dst, Rows rows, Image<const std::byte> src);

// The same with non-temporal loads or stores as the caller chooses. The caller issues the fence.
void copyRowsNonTemporal(Image<std::byte> dst, Rows rows, Image<const std::byte> src, bool streamLoads,
                         bool streamStores);

template <class L, class D, class S> void copy(Image<D> dst, TzoExtent size, Image<S> src)
{
    static_assert(sizeof(D) == sizeof(S) && !L::keepsAlpha);
    const Image<std::byte> to{dst.bytes(0), dst.step};
    const Image<const std::byte> from{src.bytes(0), src.step};
    copyRows(to, rowsOf(size, L::channels * int{sizeof(D)}, to, from), from);
}

} // namespace tzo

/*
 * Supplies the affine warp Format for Tzo64f pixels, built from AffineMethods.
 */
#include "warp/affine.h"
#include "warp/formats.h"

template <> tzo::warp::Format tzo::warp::affineFormat<Tzo64f>()
{
    return formatOf<Tzo64f, AffineMethods<Tzo64f>>();
}

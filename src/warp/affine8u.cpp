/*
 * Supplies the affine warp Format for Tzo8u pixels, built from AffineMethods.
 */
#include "warp/affine.h"
#include "warp/formats.h"

template <> tzo::warp::Format tzo::warp::affineFormat<Tzo8u>()
{
    return formatOf<Tzo8u, AffineMethods<Tzo8u>>();
}

/*
 * Supplies the affine warp Format for Tzo16u pixels, built from AffineMethods.
 */
#include "warp/affine.h"
#include "warp/formats.h"

template <> tzo::warp::Format tzo::warp::affineFormat<Tzo16u>()
{
    return formatOf<Tzo16u, AffineMethods<Tzo16u>>();
}

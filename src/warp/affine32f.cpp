/*
 * Supplies the affine warp Format for Tzo32f pixels, built from AffineMethods.
 */
#include "warp/affine.h"
#include "warp/formats.h"

template <> tzo::warp::Format tzo::warp::affineFormat<Tzo32f>()
{
    return formatOf<Tzo32f, AffineMethods<Tzo32f>>();
}

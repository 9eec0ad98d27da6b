// The samplers of 32f pixels.
#include "warp/formats.h"

template <> tzo::warp::Format tzo::warp::formatOf<Tzo32f>() { return makeFormat<Tzo32f>(); }

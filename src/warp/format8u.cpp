// The samplers of 8u pixels.
#include "warp/formats.h"

template <> tzo::warp::Format tzo::warp::formatOf<Tzo8u>() { return makeFormat<Tzo8u>(); }

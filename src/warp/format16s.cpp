// The samplers of 16s pixels.
#include "warp/formats.h"

template <> tzo::warp::Format tzo::warp::formatOf<Tzo16s>() { return makeFormat<Tzo16s>(); }

// The samplers of 16u pixels.
#include "warp/formats.h"

template <> tzo::warp::Format tzo::warp::formatOf<Tzo16u>() { return makeFormat<Tzo16u>(); }

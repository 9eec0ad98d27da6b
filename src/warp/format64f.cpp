// The samplers of 64f pixels.
#include "warp/formats.h"

template <> tzo::warp::Format tzo::warp::formatOf<Tzo64f>() { return makeFormat<Tzo64f>(); }

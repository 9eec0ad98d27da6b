#include "warp/formats.h"

template <> tzo::warp::Format tzo::warp::formatOf<Tzo64f>() { return makeFormat<Tzo64f>(); }

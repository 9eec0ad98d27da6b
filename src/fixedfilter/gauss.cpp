// tzoiFilterGauss: smoothing.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/region.h"

#include "fixedfilter/filtergauss.inc"

// tzoiFilterLaplace: the sum of both second derivatives.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/region.h"

#include "fixedfilter/filterlaplace.inc"

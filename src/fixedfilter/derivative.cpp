// Derivatives along rows and columns.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/region.h"

#include "fixedfilter/filterprewitt.inc"
#include "fixedfilter/filterscharr.inc"

// Derivatives along rows and columns.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/region.h"

#include "tzoi/filterprewitt.inc"
#include "tzoi/filterscharr.inc"

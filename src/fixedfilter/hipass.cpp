// tzoiFilterHipass and tzoiFilterSharpen: what stands out from the pixels around, alone and added.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/region.h"

#include "fixedfilter/filterhipass.inc"
#include "fixedfilter/filtersharpen.inc"

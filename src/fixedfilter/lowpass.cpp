// tzoiFilterLowpass: means of the pixels around.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/region.h"

#include "fixedfilter/filterlowpass.inc"

// tzoiFilterSobel...: smooth first and second derivatives along rows and columns.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/region.h"

#include "fixedfilter/filtersobel.inc"

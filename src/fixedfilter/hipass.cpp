// tzoiFilterHipass and tzoiFilterSharpen: a high-pass filter, and unsharp masking with it.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/exports.h"

using namespace tzo;
using namespace tzo::fixedfilter;

#include "fixedfilter/filterhipass.inc"
#include "fixedfilter/filtersharpen.inc"

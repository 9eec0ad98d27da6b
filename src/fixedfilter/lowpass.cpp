// tzoiFilterLowpass: box filters of 3 x 3 and 5 x 5 pixels.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/exports.h"

using namespace tzo;
using namespace tzo::fixedfilter;

#include "fixedfilter/filterlowpass.inc"

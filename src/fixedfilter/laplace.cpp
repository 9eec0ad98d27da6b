// tzoiFilterLaplace: the sum of both second derivatives.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/exports.h"

using namespace tzo;
using namespace tzo::fixedfilter;

#include "fixedfilter/filterlaplace.inc"

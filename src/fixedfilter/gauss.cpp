// tzoiFilterGauss: Gaussian smoothing.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/exports.h"

using namespace tzo;
using namespace tzo::fixedfilter;

#include "fixedfilter/filtergauss.inc"

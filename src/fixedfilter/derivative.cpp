// tzoiFilterPrewitt... and tzoiFilterScharr...: first derivatives.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/exports.h"

using namespace tzo;
using namespace tzo::fixedfilter;

#include "fixedfilter/filterprewitt.inc"
#include "fixedfilter/filterscharr.inc"

// tzoiFilterSobel...: smooth first and second derivatives along rows and columns.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/exports.h"

using namespace tzo;
using namespace tzo::fixedfilter;

#include "fixedfilter/filtersobel.inc"

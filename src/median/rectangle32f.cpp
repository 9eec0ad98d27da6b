// Instantiates the medians of 32f rectangles. Sorting networks compile slowly, so each type has a file.
#include "median/dispatch.h"

namespace tzo::median {

TZO_RECTANGLE_MEMORY(Tzo32f);
TZO_RECTANGLE(Tzo32f, C1);
TZO_RECTANGLE(Tzo32f, C3);
TZO_RECTANGLE(Tzo32f, C4);

} // namespace tzo::median

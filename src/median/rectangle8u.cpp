// Instantiates the medians of 8u rectangles. Sorting networks compile slowly, so each type has a file.
#include "median/dispatch.h"

namespace tzo::median {

TZO_RECTANGLE_MEMORY(Tzo8u);
TZO_RECTANGLE(Tzo8u, C1);
TZO_RECTANGLE(Tzo8u, C3);
TZO_RECTANGLE(Tzo8u, C4);
TZO_RECTANGLE(Tzo8u, AC4);

} // namespace tzo::median

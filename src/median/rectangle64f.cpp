// Instantiates the medians of 64f rectangles. Sorting networks compile slowly, so each type has a file.
#include "median/dispatch.h"

namespace tzo::median {

TZO_RECTANGLE_MEMORY(Tzo64f);
TZO_RECTANGLE(Tzo64f, C1);

} // namespace tzo::median

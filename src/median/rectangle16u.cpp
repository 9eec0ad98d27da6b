// Instantiates the medians of 16u rectangles. Sorting networks compile slowly, so each type has a file.
#include "median/dispatch.h"

namespace tzo::median {

TZO_RECTANGLE_MEMORY(Tzo16u);
TZO_RECTANGLE(Tzo16u, C1);
TZO_RECTANGLE(Tzo16u, C3);
TZO_RECTANGLE(Tzo16u, C4);
TZO_RECTANGLE(Tzo16u, AC4);

} // namespace tzo::median

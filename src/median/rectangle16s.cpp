// Instantiates the medians of 16s rectangles. Sorting networks compile slowly, so each type has a file.
#include "median/dispatch.h"

namespace tzo::median {

TZO_RECTANGLE_MEMORY(Tzo16s);
TZO_RECTANGLE(Tzo16s, C1);
TZO_RECTANGLE(Tzo16s, C3);
TZO_RECTANGLE(Tzo16s, C4);
TZO_RECTANGLE(Tzo16s, AC4);

} // namespace tzo::median

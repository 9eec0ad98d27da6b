#include "median/route.h"

TZO_RECTANGLE_MEMORY(Tzo64f);
TZO_RECTANGLE(Tzo64f, C1);

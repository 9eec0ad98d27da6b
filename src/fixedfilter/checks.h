// What the fixed filters and gradients ask of their masks.
#pragma once

#include "frame/checks.h"

namespace tzo {

constexpr TzoResultCode checkMask(TzoMaskCode mask)
{
    return mask != TzoMask3x3 && mask != TzoMask5x5 ? StatusBadMaskSize : StatusOk;
}

} // namespace tzo

// The check of a TzoMaskCode, for the fixed filters and the gradients.
#pragma once

#include "frame/checks.h"

namespace tzo::fixedfilter {

constexpr TzoResultCode checkMaskCode(TzoMaskCode mask)
{
    return mask != TzoMask3x3 && mask != TzoMask5x5 ? StatusBadMaskSize : StatusOk;
}

} // namespace tzo::fixedfilter

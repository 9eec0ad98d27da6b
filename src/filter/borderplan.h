// What a TzoFilterBorderPlan holds, at any alignment: this record, and the weights behind it, as 32f or 16s.
#pragma once

#include "tzoi/types.h"

namespace tzo::filter {

struct BorderPlan {
    // No other kind of plan has these.
    enum Kind : Tzo32s {
        RealWeights = 0x46420001, // for images of every type
        Integer8u,
        Integer16s,
        Integer16u // filtered exactly like the others, though no Init function makes it
    };

    Kind kind;
    TzoExtent kernel;
    TzoRounding rounding;
    Tzo32s divisor; // of integer weights
};

} // namespace tzo::filter

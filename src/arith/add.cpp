// tzoiAdd: the sum of two images.
#include "tzoi/arith.h"

#include "arith/pair.h"

namespace {
struct Operation {
    static auto exact(auto a, auto b) { return a + b; }
    static auto saturated(auto a, auto b) { return addSaturated(a, b); }
};
} // namespace

#include "tzoi/add.inc"

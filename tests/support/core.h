// A libtzocore of the test's own, which the library finds first: it passes everything on, counts, and can
// refuse memory or name another cache size.
//
//     checkOutOfMemory([&] { return tzoiFilterBox_8u_C1IR(image, step, ...); });
#pragma once

#include "tzocore.h"

#include <climits>
#include <gtest/gtest.h>

namespace tzo::test {

struct Core {
    int blocks = 0;            // taken and not yet released
    int requests = 0;          // for memory, since the program began
    int allocations = INT_MAX; // will still succeed; the next one fails, and only that
    Tzo64s length = 0;         // of the latest request for memory
    Tzo32s cacheSize = -1;     // what the library is told, or -1 for the truth
};
extern Core core;

// Refuses each allocation of the call in turn: it must return `expected` and leave no block behind, nor
// may it when it succeeds.
template <class Call> void checkOutOfMemory(Call call, TzoResultCode expected = StatusNoMemory)
{
    for (int allocations = 0;; ++allocations) {
        const int before = core.blocks;
        core.allocations = allocations;
        const TzoResultCode status = call();
        const bool refused = core.allocations < 0;
        core.allocations = INT_MAX;
        ASSERT_EQ(before, core.blocks) << "leaks when allocation " << allocations << " fails";
        if (!refused) {
            EXPECT_GE(status, StatusOk);
            EXPECT_GT(allocations, 0) << "takes no memory";
            return;
        }
        ASSERT_EQ(expected, status) << "when allocation " << allocations << " fails";
    }
}

} // namespace tzo::test

// Memory that ends at a protected page, so that a stray read is caught as well as a stray write.
//
//     const auto call = [&](Tzo8u* buffer) { return tzoiConv_8u_C1R(..., buffer); };
//     EXPECT_EQ(StatusOk, withBuffer(reportedSize, call));
#pragma once

#include "support/core.h"

#include <cstddef>

namespace tzo::test {

// Bytes of 0xFF, NaN to whoever reads them first. They lie against a protected page; on their other side the
// destructor checks that nothing was written.
class Fenced {
public:
    enum Side { behind, before };

    explicit Fenced(std::ptrdiff_t bytes, Side fence = behind);
    ~Fenced();
    Fenced(const Fenced&) = delete;
    Fenced& operator=(const Fenced&) = delete;

    template <class T = Tzo8u> T* data() const { return reinterpret_cast<T*>(first); }

private:
    Tzo8u *pages, *first;
    std::ptrdiff_t bytes, mapped;
};

// With a buffer of the reported size, a call must neither allocate nor touch anything beyond it. Returns
// the status of call(buffer), which runs once.
template <class Call> TzoResultCode withBuffer(std::ptrdiff_t bytes, Call call)
{
    const Fenced buffer(bytes);
    const int before = core.requests;
    const TzoResultCode status = call(buffer.data());
    EXPECT_EQ(before, core.requests) << "allocates " << core.length << " bytes beside a buffer of " << bytes;
    return status;
}

// What to pass as a border value: where no pixel needs one, an address that nobody may read.
template <class T> const T* valueIfNeeded(TzoBorderMode border, const T* value)
{
    const bool isNeeded = (border & 0xF) == TzoBorderConstant && (border & 0xF0) != 0xF0;
    return isNeeded ? value : reinterpret_cast<const T*>(64);
}

} // namespace tzo::test

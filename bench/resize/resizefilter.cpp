// The resize filter, to two thirds.
#include "bench.h"

using namespace tzo::bench;

namespace {

class Resize {
public:
    // The order matters: the size query comes first, then the memory, then the init call that
    // writes the plan into it.
    Resize(TzoExtent from, TzoExtent to) : src(from, 1), dst(to, 1)
    {
        Tzo32s bytes = 0;
        tzoiResizeFilterGetSize_8u_C1R(from, to, TzoResizeFilterLanczos, &bytes);
        memory.resize(bytes);
        tzoiResizeFilterInit_8u_C1R(plan(), from, to, TzoResizeFilterLanczos);
    }
    void operator()() { tzoiResizeFilter_8u_C1R(src, src.step, src.size, dst, dst.step, dst.size, plan()); }
    std::int64_t bytes() const { return src.bytes + dst.bytes; }

private:
    // Derived from the vector on every call, so no stored pointer can go stale when the memory is
    // resized.
    TzoResizeFilterPlan* plan() { return reinterpret_cast<TzoResizeFilterPlan*>(memory.data()); }

    const Picture<Tzo8u> src, dst;
    std::vector<Tzo8u> memory;
};

} // namespace

TZO_BENCH(ResizeFilter_8u_C1R)
{
    Resize resize(size, {size.width * 2 / 3, size.height * 2 / 3});
    measure(state, resize.bytes(), [&] { resize(); });
}

// A band of rows that fills no register, beside one that does.
TZO_BENCH(ResizeFilter_8u_C1R_31_rows)
{
    const int width = size.width * 2 / 3;
    // Both have the same widths and differ by one row; the byte count passed on is that of the 32
    // rows.
    Resize partial({size.width, 31}, {width, 31}), whole({size.width, 32}, {width, 32});
    compare(state, whole.bytes(), "x 32 rows", [&] { partial(); }, [&] { whole(); });
}

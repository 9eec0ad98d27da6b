/*
 * Runs the same shared checks on the transforms whose lengths are powers of two, and adds a table
 * of plan statuses. The library takes orders, the exponents of two, while the checks speak of
 * extents in pixels, so the struct here converts every size on its way to a plan function. Once a
 * plan exists, its transforms need no conversion and are passed on as plain pointers. The status
 * table bypasses the struct and gives orders directly, which lets it try negative and oversized
 * ones.
 */
#include "transform/fft/fourier_test.h"

#include <bit>

using namespace tzo::test;

namespace {

// Counts the trailing zero bits, which is the exponent only for a power of two: 8 gives 3 and 1
// gives 0, but 12 would give 2, the order of length 4.
int order(int length) { return std::countr_zero(static_cast<unsigned>(length)); }

struct FFT {
    using Plan = TzoFFTPlan2D;
    // Powers of two only, since order() would quietly turn any other length into a shorter one and
    // the comparison would fail.
    static constexpr TzoExtent sizes[] = {{1, 1},  {1, 8},  {16, 1}, {2, 2},   {4, 2},
                                          {2, 16}, {8, 32}, {64, 4}, {4, 128}, {256, 2}};

    template <auto initAlloc> static TzoResultCode make(Plan** plan, TzoExtent size, TzoScalingFlag flag)
    {
        return initAlloc(plan, order(size.width), order(size.height), flag, TzoHintNone);
    }
    static constexpr auto* complexPlan = make<tzoiFFTInitAlloc_C_32fc>;
    static constexpr auto* realPlan = make<tzoiFFTInitAlloc_R_32f>;
    static constexpr auto* integerPlan = make<tzoiFFTInitAlloc_R_32s>;
    // The kind is found by trial: StatusBadSpecId means that the plan belongs to another Free, and
    // any other status is final.
    static TzoResultCode release(Plan* plan)
    {
        if (auto status = tzoiFFTFree_C_32fc(plan); status != StatusBadSpecId) return status;
        if (auto status = tzoiFFTFree_R_32f(plan); status != StatusBadSpecId) return status;
        return tzoiFFTFree_R_32s(plan);
    }
    // Reports on real plans, to go with init and forward, which checkCallersMemory uses together.
    static TzoResultCode getSize(TzoExtent size, TzoScalingFlag flag, int* plan, int* init, int* buffer)
    {
        return tzoiFFTGetSize_R_32f(order(size.width), order(size.height), flag, TzoHintNone, plan, init,
                                    buffer);
    }
    static TzoResultCode init(TzoExtent size, TzoScalingFlag flag, Tzo8u* memory, Tzo8u* initBuffer)
    {
        return tzoiFFTInit_R_32f(order(size.width), order(size.height), flag, TzoHintNone, memory,
                                 initBuffer);
    }
    static constexpr auto* getBufSize = tzoiFFTGetBufSize_R_32f;
    static constexpr auto* complexBufSize = tzoiFFTGetBufSize_C_32fc;
    static constexpr auto* integerBufSize = tzoiFFTGetBufSize_R_32s;
    // Complex counterpart for checkComplexPlanOfTheCaller; no flag is passed in because that check
    // compares unscaled results.
    static TzoResultCode complexSize(TzoExtent size, int* plan, int* init, int* buffer)
    {
        return tzoiFFTGetSize_C_32fc(order(size.width), order(size.height), TzoDivideNone, TzoHintNone, plan,
                                     init, buffer);
    }
    static TzoResultCode complexInit(TzoExtent size, Tzo8u* memory, Tzo8u* initBuffer)
    {
        return tzoiFFTInit_C_32fc(order(size.width), order(size.height), TzoDivideNone, TzoHintNone, memory,
                                  initBuffer);
    }
    static constexpr auto* complexForward = tzoiFFTFwd_CToC_32fc_C1IR;
    static constexpr auto* forward = tzoiFFTFwd_RToPack_32f_C1R;
    static constexpr auto* inverse = tzoiFFTInv_PackToR_32f_C1R;
};

} // namespace

TEST(FFT, EveryForm)
{
#define TZO_FFT_GETSIZE(name, kind)
#define TZO_FFT_INIT(name, kind)
#define TZO_FFT_INITALLOC(name, kind)
#include "transform/fft/fft.inc"
}

TEST(FFT, MemoryOfTheCaller)
{
    checkCallersMemory<FFT>();
    // 2048 is order 11, for which the table below shows a complex Init asking for its buffer.
    checkComplexPlanOfTheCaller<FFT>({2048, 2});
}

TEST(FFT, Statuses) { checkTransformStatuses<FFT>(); }

TEST(FFT, PlanStatuses)
{
    // What GetSize, Init without an init buffer, and InitAlloc say about orders and flags.
    const struct {
        int orderX, orderY;
        TzoScalingFlag flag;
        // Orders are judged before flags: 31 with flag 3 is too large, whereas 30 with flag 3
        // fails for the flag. Complex and real Init part ways at orders 3 and 29, where only the
        // real one gets as far as the missing buffer.
        TzoResultCode complexSize, realSize, complexInit, realInit, alloc;
    } cases[] = {
        {3, 3, 3, StatusBadScaleFlag, StatusBadScaleFlag, StatusBadScaleFlag, StatusBadScaleFlag,
         StatusBadScaleFlag},
        {31, 3, 3, StatusOrderTooLarge, StatusOrderTooLarge, StatusOrderTooLarge, StatusOrderTooLarge,
         StatusOrderTooLarge},
        {-1, 3, 1, StatusOrderTooLarge, StatusOrderTooLarge, StatusOrderTooLarge, StatusOrderTooLarge,
         StatusOrderTooLarge},
        {30, 3, 3, StatusBadScaleFlag, StatusBadScaleFlag, StatusBadScaleFlag, StatusBadScaleFlag,
         StatusBadScaleFlag},
        {3, 29, 1, StatusOrderTooLarge, StatusOrderTooLarge, StatusOrderTooLarge, StatusNullPointer,
         StatusOrderTooLarge},
        {28, 11, 1, StatusOrderTooLarge, StatusOrderTooLarge, StatusNullPointer, StatusNullPointer, StatusOk},
        {11, 0, 1, StatusOk, StatusOk, StatusNullPointer, StatusNullPointer, StatusOk},
        {10, 10, 1, StatusOk, StatusOk, StatusOk, StatusOk, StatusOk},
    };
    std::vector<Tzo8u> memory(100'000);
    for (const auto& [x, y, flag, complexSize, realSize, complexInit, realInit, alloc] : cases) {
        SCOPED_TRACE(testing::Message() << "orders " << x << " and " << y << ", flag " << flag);
        // Set anew for each case, so that leftovers of an earlier success cannot pass for
        // untouched values.
        int a = 7, b = 7, c = 7;
        EXPECT_EQ(complexSize, tzoiFFTGetSize_C_32fc(x, y, flag, 0, &a, &b, &c));
        EXPECT_EQ(complexSize != StatusOk, a == 7 && b == 7 && c == 7);
        EXPECT_EQ(realSize, tzoiFFTGetSize_R_32f(x, y, flag, 0, &a, &b, &c));
        EXPECT_EQ(complexInit, tzoiFFTInit_C_32fc(x, y, flag, 0, memory.data(), nullptr));
        EXPECT_EQ(realInit, tzoiFFTInit_R_32f(x, y, flag, 0, memory.data(), nullptr));
        if (x == 28) continue; // would take long
        TzoFFTPlan2D* plan = nullptr;
        EXPECT_EQ(alloc, tzoiFFTInitAlloc_C_32fc(&plan, x, y, flag, 0));
        // The plan pointer must be set exactly when the call succeeds.
        EXPECT_EQ(alloc == StatusOk, plan != nullptr);
        if (plan) tzoiFFTFree_C_32fc(plan);
    }
    // Given a buffer, the orders that led to StatusNullPointer in the table are now refused as too
    // large.
    EXPECT_EQ(StatusOrderTooLarge, tzoiFFTInit_C_32fc(28, 11, 1, 0, memory.data(), memory.data()));
    int a = 0, b = 0;
    // GetSize puts a null pointer before a bad order, but the real Init below does the reverse:
    // order 31 is reported although both pointers are null. With order 3 the null pointers win
    // over flag 3.
    EXPECT_EQ(StatusNullPointer, tzoiFFTGetSize_R_32f(31, 0, 3, 0, &a, &b, nullptr));
    EXPECT_EQ(StatusOrderTooLarge, tzoiFFTInit_R_32f(31, 0, 3, 0, nullptr, nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiFFTInit_R_32f(3, 0, 3, 0, nullptr, nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiFFTInitAlloc_R_32s(nullptr, 31, 0, 3, 0));
}

/*
 * Runs the shared checks of fourier_test.h on transforms that accept sizes other than powers of
 * two, and adds tables of plan statuses. The checks are templates over a family: they read its
 * sizes, make plans through its pointers and call its transforms, so a struct of static members is
 * all that links the two. A second struct swaps in other sizes and keeps the rest. The large image
 * is compared only between the in-place and the out-of-place form, not with the defining sum.
 */
#include "transform/fft/fourier_test.h"

using namespace tzo::test;

namespace {

struct DFT {
    using Plan = TzoDFTPlan2D;
    // Odd and even, all radices, large primes, and more columns than move together.
    static constexpr TzoExtent sizes[] = {{1, 1},  {1, 7},  {9, 1},   {3, 2},   {2, 5},
                                          {5, 7},  {6, 8},  {17, 13}, {11, 6},  {20, 15},
                                          {53, 4}, {7, 59}, {10, 94}, {150, 3}, {137, 2}};

    // Taking the function as a template argument gives wrappers of one signature, so makePlan can
    // call each with just a size and a flag.
    template <auto initAlloc> static TzoResultCode make(Plan** plan, TzoExtent size, TzoScalingFlag flag)
    {
        return initAlloc(plan, size, flag, TzoHintNone);
    }
    static constexpr auto* complexPlan = make<tzoiDFTInitAlloc_C_32fc>;
    static constexpr auto* realPlan = make<tzoiDFTInitAlloc_R_32f>;
    static constexpr auto* integerPlan = make<tzoiDFTInitAlloc_R_32s>;
    // Each Free is tried until one answers something other than StatusBadSpecId. An integer plan
    // is turned down twice and reaches the last call; a plan released before ends with
    // StatusBadSpecId, which checkCallersMemory expects.
    static TzoResultCode release(Plan* plan)
    {
        if (auto status = tzoiDFTFree_C_32fc(plan); status != StatusBadSpecId) return status;
        if (auto status = tzoiDFTFree_R_32f(plan); status != StatusBadSpecId) return status;
        return tzoiDFTFree_R_32s(plan);
    }
    static TzoResultCode getSize(TzoExtent size, TzoScalingFlag flag, int* plan, int* init, int* buffer)
    {
        return tzoiDFTGetSize_R_32f(size, flag, TzoHintNone, plan, init, buffer);
    }
    static TzoResultCode init(TzoExtent size, TzoScalingFlag flag, Tzo8u* memory, Tzo8u* initBuffer)
    {
        return tzoiDFTInit_R_32f(size, flag, TzoHintNone, memory, initBuffer);
    }
    static constexpr auto* getBufSize = tzoiDFTGetBufSize_R_32f;
    static constexpr auto* complexBufSize = tzoiDFTGetBufSize_C_32fc;
    static constexpr auto* integerBufSize = tzoiDFTGetBufSize_R_32s;
    static TzoResultCode complexSize(TzoExtent size, int* plan, int* init, int* buffer)
    {
        return tzoiDFTGetSize_C_32fc(size, TzoDivideNone, TzoHintNone, plan, init, buffer);
    }
    // The flag has to match the library's plan in checkComplexPlanOfTheCaller, or the two results
    // would differ by a factor.
    static TzoResultCode complexInit(TzoExtent size, Tzo8u* memory, Tzo8u* initBuffer)
    {
        return tzoiDFTInit_C_32fc(size, TzoDivideNone, TzoHintNone, memory, initBuffer);
    }
    static constexpr auto* complexForward = tzoiDFTFwd_CToC_32fc_C1IR;
    static constexpr auto* forward = tzoiDFTFwd_RToPack_32f_C1R;
    static constexpr auto* inverse = tzoiDFTInv_PackToR_32f_C1R;
};

// Lines that are transformed one by one, of a direct length and of a prime.
struct LongLines : DFT {
    // Hides the sizes of DFT, because the checks read Family::sizes. 448 is tried both as a row
    // length and as a column length.
    static constexpr TzoExtent sizes[] = {{8256, 1}, {257, 1}, {1, 1009}, {448, 3}, {3, 448}};
};

} // namespace

TEST(DFT, EveryForm)
{
// Empty, so that such entries of the list yield no check; the tests below call functions of these
// kinds themselves.
#define TZO_DFT_GETSIZE(name, kind)
#define TZO_DFT_INIT(name, kind)
#define TZO_DFT_INITALLOC(name, kind)
#include "transform/fft/dft.inc"
}

TEST(DFT, LongLines)
{
    TZO_COMPLEX_R(tzoiDFTFwd_CToC_32fc_C1R, LongLines, Fwd)
    TZO_COMPLEX_IR(tzoiDFTInv_CToC_32fc_C1IR, LongLines, Inv)
    TZO_REAL_R(tzoiDFTFwd_RToPack_32f_AC4R, LongLines, Fwd, AC4)
    TZO_REAL_IR(tzoiDFTInv_PackToR_32f_C3IR, LongLines, Inv, C3)
    checkCallersMemory<LongLines>();
}

// Results that no cache holds are written with non-temporal stores.
TEST(DFT, LargeImages)
{
    // With two 32-bit floats a pixel, each image takes 1024 * 1025 * 8 = 8,396,800 bytes.
    const TzoExtent size = {1024, 1025};
    const auto plan = makePlan<DFT>(DFT::complexPlan, size, TzoDivideNone);
    Canvas<Tzo32fc> src(size, 1), dst(size, 1);
    src.fill(
        [random = RandomValues<Tzo32f>(5)](int, int, int) mutable { return Tzo32fc{random(), random()}; });
    // Has to run before the in-place call, which overwrites src with the result that is then
    // compared with dst.
    ASSERT_EQ(StatusOk,
              tzoiDFTFwd_CToC_32fc_C1R(src.data(), src.step(), dst.data(), dst.step(), plan.get(), nullptr));
    tzoiDFTFwd_CToC_32fc_C1IR(src.data(), src.step(), plan.get(), nullptr);
    EXPECT_TRUE(dst == src);
}

TEST(DFT, MemoryOfTheCaller)
{
    checkCallersMemory<DFT>();
    checkComplexPlanOfTheCaller<DFT>({257, 1});
}

TEST(DFT, Statuses) { checkTransformStatuses<DFT>(); }

TEST(DFT, PlanStatuses)
{
    // What GetSize says, and Init without an init buffer.
    const struct {
        TzoExtent size;
        TzoScalingFlag flag;
        // The two differ where Init needs a buffer: 17 x 1 has sizes to report, yet Init without
        // the buffer answers StatusNullPointer, while 16 x 1024 does without one.
        TzoResultCode getSize, init;
    } cases[] = {
        {{0, 5}, 3, StatusBadSize, StatusBadSize},
        {{5, -1}, 3, StatusBadSize, StatusBadSize},
        {{5, 5}, 0, StatusBadScaleFlag, StatusBadScaleFlag},
        {{16, 1024}, 1, StatusOk, StatusOk},
        {{17, 1}, 1, StatusOk, StatusNullPointer},
        {{1, 2048}, 1, StatusOk, StatusNullPointer},
        {{1 << 30, 1}, 1, StatusOrderTooLarge, StatusOrderTooLarge},
        {{1, 1 << 29}, 1, StatusOrderTooLarge, StatusOrderTooLarge},
        {{3 << 26, 1}, 1, StatusBadSize, StatusBadSize},
        {{(1 << 26) + 1, 1}, 1, StatusBadSize, StatusBadSize}, // has a large prime factor
        {{1 << 28, 1}, 1, StatusBadSize, StatusNullPointer},   // its buffer would not fit an int
    };
    std::vector<Tzo8u> memory(100'000);
    for (const auto& [size, flag, getSize, init] : cases) {
        SCOPED_TRACE(testing::Message() << size.width << " x " << size.height << ", flag " << flag);
        int a = 7, b = 7, c = 7;
        EXPECT_EQ(getSize, tzoiDFTGetSize_R_32f(size, flag, 0, &a, &b, &c));
        // A failing GetSize leaves all three values at 7; a successful one has to change at least
        // one.
        EXPECT_EQ(getSize != StatusOk, a == 7 && b == 7 && c == 7);
        EXPECT_EQ(init, tzoiDFTInit_R_32f(size, flag, 0, memory.data(), nullptr));
        TzoDFTPlan2D* plan = nullptr;
        // Only sizes and flags that are refused outright go to InitAlloc, so the plan must still
        // be null afterwards and there is nothing to release.
        if (init != StatusOk && init != StatusNullPointer) {
            EXPECT_EQ(init, tzoiDFTInitAlloc_C_32fc(&plan, size, flag, 0));
        }
        EXPECT_EQ(nullptr, plan);
    }
    // With an init buffer given, this size gets past the null check and is refused for itself.
    EXPECT_EQ(StatusBadSize, tzoiDFTInit_R_32f({1 << 28, 1}, 1, 0, memory.data(), memory.data()));
    int a = 0, b = 0;
    // Missing pointers are reported ahead of the empty size.
    EXPECT_EQ(StatusNullPointer, tzoiDFTGetSize_C_32fc({0, 0}, 3, 0, &a, nullptr, &b));
    EXPECT_EQ(StatusNullPointer, tzoiDFTInit_C_32fc({0, 0}, 3, 0, nullptr, nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiDFTInitAlloc_R_32s(nullptr, {0, 0}, 3, 0));
}

/*
 * Checks the floating-point cosine transforms of whole images, which run from a plan made for one
 * size and direction. check compares each image form with a slow reference in double, both in
 * place and into another image. The other tests cover a round trip of flat images, plans and
 * buffers in memory of the caller, and the statuses of refused calls. makePlan ties a plan to the
 * free function of its direction, so tests need not release it.
 */
#include "tzoi/dct.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/memory.h"

#include <cmath>
#include <memory>
#include <numbers>

using namespace tzo::test;

namespace {

// All of odd, even, 8, powers of two and a large prime; more columns than move together; long lines that go
// one by one.
constexpr TzoExtent sizes[] = {{1, 1}, {1, 5},   {6, 1},   {2, 3},   {8, 8},   {8, 4},   {16, 16},
                               {7, 9}, {53, 10}, {150, 4}, {256, 1}, {1, 257}, {256, 3}, {2, 320}};

// The matrix of the orthonormal type II.
double cosine(int k, int n, int length)
{
    const double angle = std::numbers::pi * k * (2 * n + 1) / (2 * length);
    return std::sqrt((k == 0 ? 1.0 : 2.0) / length) * std::cos(angle);
}

using Spectrum = std::vector<double>; // row after row
// Rows first, then columns, which takes width * height * (width + height) products instead of the
// square of the number of pixels.
Spectrum forward(const Spectrum& f, TzoExtent size)
{
    const auto [width, height] = size;
    Spectrum rows(f.size()), all(f.size());
    for (int y = 0; y < height; ++y)
        for (int u = 0; u < width; ++u)
            for (int x = 0; x < width; ++x) rows[y * width + u] += f[y * width + x] * cosine(u, x, width);
    for (int v = 0; v < height; ++v)
        for (int u = 0; u < width; ++u)
            for (int y = 0; y < height; ++y) all[v * width + u] += rows[y * width + u] * cosine(v, y, height);
    return all;
}

using Plan = std::unique_ptr<TzoDCTPlan2D, TzoResultCode (*)(TzoDCTPlan2D*)>;
// The deleter must match the direction, as a plan of the other one is refused with
// StatusBadSpecId. If the allocation fails and plan stays null, unique_ptr does not call the
// deleter.
Plan makePlan(bool inverse, TzoExtent size)
{
    TzoDCTPlan2D* plan = nullptr;
    EXPECT_EQ(StatusOk,
              (inverse ? tzoiDCTInvInitAlloc_32f : tzoiDCTFwdInitAlloc_32f)(&plan, size, TzoHintNone));
    return {plan, inverse ? tzoiDCTInvFree_32f : tzoiDCTFwdFree_32f};
}

template <class L, class Call> void check(const char* name, bool inverse, Call call)
{
    for (const TzoExtent size : sizes)
        for (const bool inPlace : {false, true}) {
            SCOPED_TRACE(testing::Message() << name << " " << size.width << " x " << size.height);
            Canvas<Tzo32f> src(size, L::channels, {inPlace, 5}), other(size, L::channels, {0, 9});
            Canvas<Tzo64f> expected(size, L::channels);
            other.fill(RandomValues<Tzo32f>(3));
            // Declared outside the loop over channels, so that each channel draws further values
            // and a mix-up of channels shows.
            RandomValues<Tzo32f> random(4);
            for (int c = 0; c < L::channels; ++c) {
                Spectrum f(std::size_t{1} * size.width * size.height);
                for (double& value : f) value = random();
                const Spectrum spectrum = forward(f, size);
                const auto at = [&](const Spectrum& values) {
                    return [&](int x, int y) { return values[y * size.width + x]; };
                };
                // The inverse needs no reference of its own: the spectrum of f goes in and f is
                // expected back.
                const auto from = at(inverse ? spectrum : f), to = at(inverse ? f : spectrum);
                src.each([&](int x, int y, int channel) {
                    if (channel != c) return;
                    src.set(x, y, c, static_cast<Tzo32f>(from(x, y)));
                    expected.set(x, y, c, to(x, y));
                });
            }
            Canvas<Tzo32f>& dst = inPlace ? src : other;
            // Taken before the call, because unused channels must come out as dst held them.
            const Canvas<Tzo32f> before = dst;
            const Plan plan = makePlan(inverse, size);
            ASSERT_EQ(StatusOk, call(src.data(), src.step(), dst.data(), dst.step(), plan.get(), nullptr));
            ASSERT_TRUE(dst.intact());
            double error = 0, all = 0;
            dst.each([&](int x, int y, int c) {
                if (c >= L::used) {
                    ASSERT_EQ(before.get(x, y, c), dst.get(x, y, c));
                    return;
                }
                error += std::pow(dst.get(x, y, c) - expected.get(x, y, c), 2);
                all += std::pow(expected.get(x, y, c), 2);
            });
            // The error is relative to the whole image, so a small coefficient is not held to 1e-6
            // of its own size. The random values keep the divisor from being zero.
            ASSERT_LT(std::sqrt(error / all), 1e-6);
        }
}

} // namespace

TEST(DCT, EveryForm)
{
    // These constants turn the direction named in the list into the argument `inverse`. Functions
    // that do not transform an image expand to nothing here; other tests call them.
    constexpr bool Fwd = false, Inv = true;
#define TZO_DCT_GETSIZE(name, direction)
#define TZO_DCT_INIT(name, direction)
#define TZO_DCT_INITALLOC(name, direction)
#define TZO_DCT_GETBUFSIZE(name, direction)
#define TZO_DCT_FREE(name, direction)
#define TZO_DCT_R(name, direction, layout) check<tzo::layout>(#name, direction, name);
#include "transform/dct.inc"
}

// There and back, and to whole numbers toward zero.
TEST(DCT, FlatImagesKeepTheirBrightness)
{
    for (const TzoExtent size : {TzoExtent{16, 16}, {1024, 768}}) {
        Canvas<Tzo32f> image(size, 1);
        image.fill([](int, int, int) { return 100; });
        for (const bool inverse : {false, true}) {
            const Plan plan = makePlan(inverse, size);
            ASSERT_EQ(StatusOk,
                      (inverse ? tzoiDCTInv_32f_C1R : tzoiDCTFwd_32f_C1R)(
                          image.data(), image.step(), image.data(), image.step(), plan.get(), nullptr));
        }
        // The cast truncates, so even 99.99999 would fail as 99. In between, all brightness sits
        // in one frequency, 100 * sqrt(width * height): 1600 for 16 x 16 and about 88681 for 1024
        // x 768. Rounding must not bring the way back below 100.
        image.each([&](int x, int y, int) { ASSERT_EQ(100, int(image.get(x, y))) << x << ", " << y; });
    }
}

TEST(DCT, MemoryOfTheCaller)
{
    using Bytes = Canvas<Tzo8u>;
    // A count of 0 still gets one byte, since initSize can be 0.
    const auto bytes = [](int count) { return Bytes({std::max(count, 1), 1}, 1, Placement{7}); };
    for (const TzoExtent size : sizes) {
        SCOPED_TRACE(testing::Message() << size.width << " x " << size.height);
        int planSize = 0, initSize = 0, bufferSize = 0, bufferSizeOfPlan = 0;
        ASSERT_EQ(StatusOk, tzoiDCTInvGetSize_32f(size, &planSize, &initSize, &bufferSize));
        Bytes memory = bytes(planSize), initBuffer = bytes(initSize);
        // The null buffer is passed only when none is needed; Statuses shows it refused for 4 x 8.
        ASSERT_EQ(StatusOk,
                  tzoiDCTInvInit_32f(memory.data(), size, initSize > 0 ? initBuffer.data() : nullptr));
        // The plan lies inside memory, so it is not handed to a free function and must not be used
        // after memory is gone.
        auto* const plan = reinterpret_cast<TzoDCTPlan2D*>(memory.data());
        ASSERT_EQ(StatusOk, tzoiDCTInvGetBufSize_32f(plan, &bufferSizeOfPlan));
        EXPECT_EQ(bufferSize, bufferSizeOfPlan);

        Canvas<Tzo32f> src(size, 4), dst(size, 4), expected(size, 4);
        src.fill(RandomValues<Tzo32f>(3));
        tzoiDCTInv_32f_C4R(src.data(), src.step(), expected.data(), expected.step(),
                           makePlan(true, size).get(), nullptr);
        // The same plan in other memory, with a buffer of the caller, must give equal results, so
        // no tolerance is allowed.
        ASSERT_EQ(StatusOk, withBuffer(bufferSize, [&](Tzo8u* buffer) {
                      return tzoiDCTInv_32f_C4R(src.data(), src.step(), dst.data(), dst.step(), plan, buffer);
                  }));
        EXPECT_TRUE(dst == expected);
        EXPECT_TRUE(memory.intact() && initBuffer.intact());
    }
    int planSize = 0, initSize = 0, bufferSize = 0; // blocks of 8 x 8 pixels need little
    ASSERT_EQ(StatusOk, tzoiDCTFwdGetSize_32f({8, 8}, &planSize, &initSize, &bufferSize));
    EXPECT_EQ(128, planSize);
    EXPECT_EQ(0, initSize);
    EXPECT_EQ(1088, bufferSize);
}

TEST(DCT, Statuses)
{
    int a = 7, b = 7, c = 7;
    EXPECT_EQ(StatusNullPointer, tzoiDCTFwdGetSize_32f({0, 1}, &a, &b, nullptr));
    for (const TzoExtent size : {TzoExtent{0, 1}, {1, -1}, {1 << 28, 1}, {1, 1 << 28}, {(1 << 25) + 1, 1}}) {
        TzoDCTPlan2D* plan = nullptr;
        Tzo8u unused[256];
        EXPECT_EQ(StatusBadSize, tzoiDCTFwdGetSize_32f(size, &a, &b, &c));
        EXPECT_EQ(StatusBadSize, tzoiDCTFwdInit_32f(unused, size, unused));
        EXPECT_EQ(StatusBadSize, tzoiDCTFwdInitAlloc_32f(&plan, size, TzoHintNone));
        EXPECT_EQ(nullptr, plan);
    }
    Tzo8u memory[256];
    EXPECT_EQ(StatusBadSize,
              tzoiDCTFwdGetSize_32f({1 << 27, 1}, &a, &b, &c)); // its buffer would not fit an int
    EXPECT_EQ(StatusBadSize, tzoiDCTFwdInit_32f(memory, {1 << 27, 1}, memory));
    // The refused calls have not written to a.
    EXPECT_EQ(7, a);
    // Only sizes are computed, so nothing this large is allocated. A width of (1 << 25) - 1
    // passes, while (1 << 25) + 1 is refused above.
    for (const TzoExtent size : {TzoExtent{1 << 24, 1}, {1, 1 << 26}, {(1 << 25) - 1, 1}}) {
        EXPECT_EQ(StatusOk, tzoiDCTFwdGetSize_32f(size, &a, &b, &c));
    }
    EXPECT_EQ(StatusNullPointer, tzoiDCTFwdInit_32f(nullptr, {0, 1}, nullptr));
    // The memory is a single int, so the missing buffer must be noticed before a plan is written
    // there.
    EXPECT_EQ(StatusNullPointer, tzoiDCTFwdInit_32f(reinterpret_cast<Tzo8u*>(&a), {4, 8}, nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiDCTFwdInitAlloc_32f(nullptr, {0, 1}, TzoHintNone));

    const Plan inverse = makePlan(true, {4, 4}), plan = makePlan(false, {4, 4});
    Tzo32f image[16] = {1, 2, 3};
    EXPECT_EQ(StatusNullPointer, tzoiDCTFwd_32f_C1R(nullptr, 0, image, 0, nullptr, nullptr));
    // The source is null and the steps are 0 as well, so the direction of the plan is checked
    // before the images. With the right plan below, the null source is reported before the steps.
    EXPECT_EQ(StatusBadSpecId, tzoiDCTFwd_32f_C1R(nullptr, 0, image, 0, inverse.get(), nullptr));
    // A refused plan is not released: the next line still uses it, and its own deleter frees it at
    // the end.
    EXPECT_EQ(StatusBadSpecId, tzoiDCTFwdFree_32f(inverse.get()));
    EXPECT_EQ(StatusBadSpecId, tzoiDCTFwdGetBufSize_32f(inverse.get(), &a));
    EXPECT_EQ(StatusNullPointer, tzoiDCTFwd_32f_C1R(nullptr, 0, image, 0, plan.get(), nullptr));
    // A source step of 16 bytes is one row of four floats, so only the destination step of 0 is at
    // fault.
    EXPECT_EQ(StatusBadStep, tzoiDCTFwd_32f_C1R(image, 16, image, 0, plan.get(), nullptr));
    EXPECT_EQ(1, image[0]);
    checkOutOfMemory([&] { return tzoiDCTFwd_32f_C1R(image, 16, image, 16, plan.get(), nullptr); });
}

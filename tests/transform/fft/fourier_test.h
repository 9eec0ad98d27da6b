// Checks Fourier transforms against the plain sum that defines them, for every function of a list. The test
// of a family says how to work with its plans: see FFT in fft_test.cpp.
#pragma once

#include "tzoi/fourier.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/memory.h"

#include <cmath>
#include <complex>
#include <memory>
#include <numbers>

namespace tzo::test {

using Number = std::complex<double>;
// The value at column x of row y has index y * width + x.
template <class T> using Plane = std::vector<T>; // row after row

// The check macros paste their direction argument behind tzo::test::, so these names have to match
// the words used in the lists.
inline constexpr bool Fwd = false, Inv = true;
inline constexpr TzoScalingFlag flags[] = {TzoDivideForward, TzoDivideInverse, TzoDivideBothBySqrt,
                                           TzoDivideNone};

inline double factorOf(TzoScalingFlag flag, bool inverse, TzoExtent size)
{
    // Starting from a double keeps the product out of int arithmetic, where a large image could
    // overflow.
    const double samples = double{1} * size.width * size.height;
    if (flag == TzoDivideBothBySqrt) return 1 / std::sqrt(samples);
    // For 3 x 2 samples TzoDivideForward gives 1/6 forward and 1 inverse; TzoDivideNone matches
    // neither direction and gives 1 for both.
    return flag == (inverse ? TzoDivideInverse : TzoDivideForward) ? 1 / samples : 1;
}

// Y(u, v) = sum of f(y, x) * exp(-+2 pi i (u y / height + v x / width)), first along the rows.
inline Plane<Number> transform(const Plane<Number>& f, TzoExtent size, bool inverse)
{
    // Sums each line directly. Neighbours in a line are `step` apart and lines start `lineStep`
    // apart, so rows use 1 and the width, columns the width and 1.
    const auto along = [&](const Plane<Number>& from, int length, int step, int lines, int lineStep) {
        std::vector<std::complex<long double>> roots(length);
        for (int k = 0; k < length; ++k)
            roots[k] = std::polar(1.0L, (inverse ? 2 : -2) * std::numbers::pi_v<long double> * k / length);
        Plane<Number> to(from.size());
        for (int line = 0; line < lines; ++line) {
            // Zeros add nothing to a sum, so only the others are visited. The indices are 64 bits
            // wide because n * k below can approach the square of the length.
            std::vector<std::int64_t> nonzero; // indices
            for (int n = 0; n < length; ++n)
                if (from[line * lineStep + n * step] != 0.0) nonzero.push_back(n);
            for (int k = 0; k < length; ++k) {
                std::complex<long double> sum = 0;
                // The roots repeat after `length`, so the exponent is reduced instead of computing
                // a new root: for length 8, n = 3 and k = 5 use root 15 % 8 = 7.
                for (const std::int64_t n : nonzero)
                    sum +=
                        std::complex<long double>(from[line * lineStep + n * step]) * roots[n * k % length];
                to[line * lineStep + k * step] = Number(sum);
            }
        }
        return to;
    };
    // The two-dimensional sum separates, so the columns can be transformed from the finished rows.
    // No scaling is applied here; callers multiply by factorOf.
    return along(along(f, size.width, 1, size.height, size.width), size.height, size.width, size.width, 1);
}

// The spectrum of a real image as the transforms store it.
inline Plane<double> pack(const Plane<Number>& spectrum, TzoExtent size)
{
    // The spectrum of real input satisfies Y(height - u, width - v) = conj(Y(u, v)), indices taken
    // cyclically, so about half of it suffices and fits into width * height real values.
    const auto [width, height] = size;
    Plane<double> packed(spectrum.size());
    const auto column = [&, width = width, height = height](int x, int v) {
        // Columns 0 and width / 2 mirror themselves, so half their rows are enough, stored
        // downwards. Height 4 gives Re 0, Re 1, Im 1, Re 2; height 5 gives Re 0, Re 1, Im 1, Re 2,
        // Im 2. The imaginary parts left out are zero for real input.
        for (int u = 0; 2 * u <= height; ++u) {
            const Number y = spectrum[u * width + v];
            packed[std::max(2 * u - 1, 0) * width + x] = y.real();
            if (u > 0 && 2 * u < height) packed[2 * u * width + x] = y.imag();
        }
    };
    // The other columns lie side by side as real and imaginary parts: width 6 puts v = 1 into
    // columns 1 and 2 and v = 2 into columns 3 and 4, leaving 0 and 5 for the calls below.
    for (int v = 1; 2 * v < width; ++v)
        for (int u = 0; u < height; ++u) {
            packed[u * width + 2 * v - 1] = spectrum[u * width + v].real();
            packed[u * width + 2 * v] = spectrum[u * width + v].imag();
        }
    column(0, 0);
    // Only an even width has this middle column. For width 1 the call above has already written
    // everything.
    if (width % 2 == 0) column(width - 1, width / 2);
    return packed;
}

// Random values; in large images most are zero, which keeps the definition quick.
class SomeValues {
public:
    // A distance of 1 makes every value random. With 2017, calls 0, 2017, 4034 and so on do, which
    // leaves five nonzero values in the first 8256.
    explicit SomeValues(TzoExtent size) : distance(size.width * size.height < 5000 ? 1 : 2017) {}
    // The coordinates are ignored and have defaults, so an object can serve as a filler for Canvas
    // or be called without arguments.
    Tzo32f operator()(int = 0, int = 0, int = 0) { return next++ % distance ? 0 : random(); }

private:
    // Counts calls rather than pixels, so the pattern runs on from one channel into the next.
    int distance, next = 0;
    RandomValues<Tzo32f> random{7};
};

template <class Family, class Make> auto makePlan(Make* make, TzoExtent size, TzoScalingFlag flag)
{
    // Stays null if make fails; unique_ptr then never calls the release function. The status is
    // tested with EXPECT because ASSERT cannot be used in a function that returns a value.
    typename Family::Plan* plan = nullptr;
    EXPECT_EQ(StatusOk, make(&plan, size, flag));
    return std::unique_ptr<typename Family::Plan, TzoResultCode (*)(typename Family::Plan*)>(plan,
                                                                                             Family::release);
}

// Makes call(src, srcStep, dst, dstStep, plan, ..., buffer) run in a buffer of the size that the plan
// reports.
template <class GetBufSize, class Call> auto buffered(GetBufSize* getBufSize, Call call)
{
    // `more` carries whatever a transform takes between plan and buffer, such as the scale factor
    // in checkScaled. Everything is captured by value, so the result may outlive the call that
    // made it.
    return [=](auto src, int srcStep, auto dst, int dstStep, auto plan, auto... more) {
        int bytes = 0;
        EXPECT_EQ(StatusOk, getBufSize(plan, &bytes));
        return withBuffer(
            bytes, [&](Tzo8u* buffer) { return call(src, srcStep, dst, dstStep, plan, more..., buffer); });
    };
}

// Calls call(src, srcStep, dst, dstStep, plan) for an image of `channels` values a pixel, of which only
// `used` take part, and compares them one by one. In place, the destination is the source.
template <class Call, class Plan>
void checkTransform(Call call, const Plan* plan, bool inPlace, int channels, int used, Canvas<Tzo32f> src,
                    const Canvas<Tzo64f>& expected, Placement place)
{
    Canvas<Tzo32f> other(src.extent(), channels, otherIfEven(src.extent().height, place));
    // Random contents make it visible when a channel that should be left alone is written.
    other.fill(RandomValues<Tzo32f>(1));
    // `src` is a copy owned by this function, so an in-place call may overwrite it; this second
    // copy shows whether an out-of-place call did.
    const Canvas<Tzo32f> given = src;
    Canvas<Tzo32f>& result = inPlace ? src : other;
    // Taken after `result` is chosen and before the call: in place it holds the source values,
    // otherwise the random ones.
    const Canvas<Tzo32f> before = result;
    ASSERT_EQ(StatusOk, call(src.data(), src.step(), result.data(), result.step(), plan));

    ASSERT_TRUE(result.intact());
    ASSERT_TRUE(inPlace || src == given);
    for (int channel = 0; channel < channels; ++channel) {
        // Errors are summed for each channel on its own, so a channel of large values cannot hide
        // a wrong one of small values.
        double error = 0, all = 0;
        expected.each([&](int x, int y, int c) {
            if (c != channel) return;
            // A channel that takes no part is expected to hold what it held before.
            const double wanted = c < used ? expected.get(x, y, c) : before.get(x, y, c);
            error += std::pow(result.get(x, y, c) - wanted, 2);
            all += std::pow(wanted, 2);
        });
        // Channels in use may be off by a millionth of their own norm; the others must match
        // exactly, hence the bound of 0.
        ASSERT_LE(std::sqrt(error), channel < used ? 1e-6 * std::sqrt(all) : 0) << "channel " << channel;
    }
}

inline constexpr Placement uprightPlacements[] = {{}, {1, 5}}; // negative steps are refused

// f(size, place, flag) for every size of a family, with all flags among them.
template <class Family, class F> void eachCase(const char* name, F f)
{
    int next = 0;
    for (const TzoExtent size : Family::sizes)
        for (const Placement place : uprightPlacements) {
            // Halving the counter gives both placements of a size the same flag: cases 0 and 1
            // take flags[0], cases 2 and 3 flags[1], and case 8 starts over. A family needs at
            // least four sizes to meet all flags.
            const TzoScalingFlag flag = flags[next++ / 2 % 4];
            SCOPED_TRACE(testing::Message()
                         << name << " " << size.width << " x " << size.height << ", flag " << flag);
            f(size, place, flag);
            // A failed ASSERT leaves only the function it stands in, so the loops have to stop
            // themselves.
            if (testing::Test::HasFatalFailure()) return;
        }
}

template <class Family, class Call> void checkComplex(const char* name, bool inverse, bool inPlace, Call call)
{
    eachCase<Family>(name, [&](TzoExtent size, Placement place, TzoScalingFlag flag) {
        // Complex pixels are held as two float channels, which lets checkTransform serve complex
        // and real images alike; the macros cast the pointers back.
        Canvas<Tzo32f> src(size, 2, place);
        src.fill(SomeValues(size));
        Plane<Number> f;
        // Appending relies on pixels being visited row after row, the order in which transform()
        // indexes them.
        src.each([&](int x, int y, int c) {
            if (c == 0) f.emplace_back(src.get(x, y, 0), src.get(x, y, 1));
        });
        const Plane<Number> spectrum = transform(f, size, inverse);
        Canvas<Tzo64f> expected(size, 2);
        expected.fill([&](int x, int y, int c) {
            const Number value = spectrum[y * size.width + x] * factorOf(flag, inverse, size);
            return c == 0 ? value.real() : value.imag();
        });
        const auto plan = makePlan<Family>(Family::complexPlan, size, flag);
        checkTransform(buffered(Family::complexBufSize, call), plan.get(), inPlace, 2, 2, src, expected,
                       place);
    });
}

template <class Family, class L, class Call>
void checkReal(const char* name, bool inverse, bool inPlace, Call call)
{
    eachCase<Family>(name, [&](TzoExtent size, Placement place, TzoScalingFlag flag) {
        Canvas<Tzo32f> src(size, L::channels, place);
        Canvas<Tzo64f> expected(size, L::channels);
        // Shared by the channels, so each goes on in the random sequence and gets different
        // values.
        SomeValues random(size);
        for (int c = 0; c < L::channels; ++c) {
            Plane<Number> f(std::size_t{1} * size.width * size.height);
            for (Number& value : f) value = random();
            // Always the forward spectrum: it is the expected result of a forward transform and
            // the source of an inverse one.
            const Plane<double> packed = pack(transform(f, size, false), size);
            const double factor = factorOf(flag, inverse, size);
            for (int y = 0; y < size.height; ++y)
                for (int x = 0; x < size.width; ++x) {
                    const int i = y * size.width + x;
                    src.set(x, y, c, static_cast<Tzo32f>(inverse ? packed[i] : f[i].real()));
                    // Unscaled, forward and inverse together multiply by the number of samples.
                    // For 3 x 2 an inverse call thus expects 6 * f times the factor: f itself with
                    // TzoDivideInverse, 6 * f with TzoDivideNone.
                    expected.set(x, y, c,
                                 factor * (inverse ? f[i].real() * size.width * size.height : packed[i]));
                }
        }
        if (L::keepsAlpha) src.set(0, 0, 3, 1e30F); // would drown the others
        const auto plan = makePlan<Family>(Family::realPlan, size, flag);
        checkTransform(buffered(Family::getBufSize, call), plan.get(), inPlace, L::channels, L::used, src,
                       expected, place);

        // Every channel gets the very bits that it gets as an image of its own.
        Canvas<Tzo32f> from = src, to(size, L::channels), plane(size, 1);
        // Runs on fresh copies, this time with no buffer. An in-place call ignores `to` and leaves
        // its result in `from`, which is why the comparison below picks between them.
        call(from.data(), from.step(), to.data(), to.step(), plan.get(), nullptr);
        for (int channel = 0; channel < L::used; ++channel) {
            plane.fill([&](int x, int y, int) { return src.get(x, y, channel); });
            auto* const transform = inverse ? Family::inverse : Family::forward;
            // The one-channel function gets the same plane as source and destination, so this also
            // exercises it in place.
            transform(plane.data(), plane.step(), plane.data(), plane.step(), plan.get(), nullptr);
            plane.each([&](int x, int y, int) {
                ASSERT_EQ(plane.get(x, y), (inPlace ? from : to).get(x, y, channel));
            });
        }
    });
}

// Each channel is that of the 32f transform, times 2^-scaleFactor, rounded to even and saturated.
template <class Family, class L, class S, class D, class Call>
void checkScaled(const char* name, bool inverse, Call call)
{
    constexpr int scaleFactors[] = {0, 1, -1, 7, 300, -300, INT_MIN, INT_MAX};
    int next = 0;
    eachCase<Family>(name, [&](TzoExtent size, Placement place, TzoScalingFlag flag) {
        // Advances with every case, unlike the flag, which stays for two; eight cases go through
        // the whole list.
        const int scaleFactor = scaleFactors[next++ % 8];
        Canvas<S> src(size, L::channels, place);
        Canvas<D> dst(size, L::channels, place);
        RandomValues<Tzo8u> random(size.width);
        src.fill(random);
        // Gives the first sample a known, large value next to the random bytes.
        src.set(0, 0, 0, static_cast<S>(inverse ? -5000 : 255));
        dst.fill(RandomValues<D>(9));
        // Starts as a copy of dst, so channels beyond L::used are expected to stay as they are.
        Canvas<D> expected = dst;

        // The library's own float transform is the reference here. This check therefore covers
        // conversion, scaling and rounding, while checkReal covers accuracy.
        const auto floatPlan = makePlan<Family>(Family::realPlan, size, flag);
        for (int c = 0; c < L::used; ++c) {
            Canvas<Tzo32f> plane(size, 1);
            plane.fill([&](int x, int y, int) { return static_cast<Tzo32f>(src.get(x, y, c)); });
            auto* const transform = inverse ? Family::inverse : Family::forward;
            transform(plane.data(), plane.step(), plane.data(), plane.step(), floatPlan.get(), nullptr);
            plane.each([&](int x, int y, int) {
                // Negating INT_MIN would overflow, hence the clamp. It changes no result: 2^-1000
                // takes any finite float to 0 after rounding, and 2^1000 takes any nonzero one
                // beyond every integer type.
                const double scaled =
                    std::ldexp(double{plane.get(x, y)}, -std::clamp(scaleFactor, -1000, 1000));
                const double smallest = std::numeric_limits<D>::min(),
                             largest = std::numeric_limits<D>::max();
                // Rounds first, then saturates. In the default rounding mode 5 with scale factor 1
                // becomes 2.5 and then 2, and 7 becomes 3.5 and then 4; 300 would end as 255 in an
                // unsigned byte.
                expected.set(x, y, c, static_cast<D>(std::clamp(std::nearbyint(scaled), smallest, largest)));
            });
        }
        const auto plan = makePlan<Family>(Family::integerPlan, size, flag);
        ASSERT_EQ(StatusOk, buffered(Family::integerBufSize, call)(src.data(), src.step(), dst.data(),
                                                                   dst.step(), plan.get(), scaleFactor));
        ASSERT_TRUE(dst == expected) << "scale factor " << scaleFactor;
    });
}

// A plan in the caller's memory, and a copy of it, do what the library's own plans do, in memory of exactly
// the sizes that are reported.
template <class Family> void checkCallersMemory()
{
    using Bytes = Canvas<Tzo8u>;
    // One row of bytes, at least one long, as a reported size may be 0.
    const auto bytes = [](int count) { return Bytes({std::max(count, 1), 1}, 1, Placement{7}); };
    for (const TzoExtent size : Family::sizes) {
        SCOPED_TRACE(testing::Message() << size.width << " x " << size.height);
        int planSize = 0, initSize = 0, bufferSize = 0, bufferSizeOfPlan = 0;
        ASSERT_EQ(StatusOk, Family::getSize(size, TzoDivideForward, &planSize, &initSize, &bufferSize));
        Bytes memory = bytes(planSize), copy = bytes(planSize);
        Bytes initBuffer = bytes(initSize);
        // When no init memory is reported, Init has to accept a null buffer.
        ASSERT_EQ(StatusOk, Family::init(size, TzoDivideForward, memory.data(),
                                         initSize > 0 ? initBuffer.data() : nullptr));
        EXPECT_TRUE(memory.intact() && initBuffer.intact());

        copy.fill([&](int x, int, int) { return memory.get(x, 0); });
        // Wiping the original shows whether the copy still refers to it: a plan with pointers into
        // its own memory would now read zeros.
        memory.fill([](int, int, int) { return Tzo8u{0}; });
        auto* const plan = reinterpret_cast<typename Family::Plan*>(copy.data());
        ASSERT_EQ(StatusOk, Family::getBufSize(plan, &bufferSizeOfPlan));
        EXPECT_EQ(bufferSize, bufferSizeOfPlan);

        Canvas<Tzo32f> src(size, 1), dst(size, 1), expected(size, 1);
        src.fill(RandomValues<Tzo32f>(3));
        const auto ownPlan = makePlan<Family>(Family::realPlan, size, TzoDivideForward);
        Family::forward(src.data(), src.step(), expected.data(), expected.step(), ownPlan.get(), nullptr);
        ASSERT_EQ(StatusOk, withBuffer(bufferSize, [&](Tzo8u* buffer) {
                      return Family::forward(src.data(), src.step(), dst.data(), dst.step(), plan, buffer);
                  }));
        EXPECT_TRUE(dst == expected);
        EXPECT_TRUE(copy.intact());

        const int blocks = core.blocks;
        // Releasing a plan in the caller's memory must leave the library's block count alone but
        // still invalidate the plan, so that the second release is refused.
        EXPECT_EQ(StatusOk, Family::release(plan));
        EXPECT_EQ(blocks, core.blocks) << "released the caller's memory";
        EXPECT_EQ(StatusBadSpecId, Family::release(plan));
    }
}

// The same for complex plans.
template <class Family> void checkComplexPlanOfTheCaller(TzoExtent size)
{
    int planSize = 0, initSize = 0, bufferSize = 0;
    ASSERT_EQ(StatusOk, Family::complexSize(size, &planSize, &initSize, &bufferSize));
    const Fenced memory(planSize);
    // The init buffer is handed over for this call only; the transform further down gets a
    // separate one.
    ASSERT_EQ(StatusOk, withBuffer(std::max(initSize, 1), [&](Tzo8u* buffer) {
                  return Family::complexInit(size, memory.data(), buffer);
              }));
    Canvas<Tzo32fc> image(size, 1);
    // Copied before any transform runs, since both images are transformed in place and must start
    // out equal.
    Canvas<Tzo32fc> expected = image.fill(RandomValues<Tzo32fc>(3));
    // The temporary plan lives until the end of the full expression, so it is released only after
    // the transform returns.
    Family::complexForward(expected.data(), expected.step(),
                           makePlan<Family>(Family::complexPlan, size, TzoDivideNone).get(), nullptr);
    ASSERT_EQ(StatusOk, withBuffer(bufferSize, [&](Tzo8u* buffer) {
                  return Family::complexForward(image.data(), image.step(),
                                                memory.data<typename Family::Plan>(), buffer);
              }));
    EXPECT_TRUE(image == expected);
}

// The first failure decides: plan, its kind, images, steps, memory. Nothing is written.
template <class Family> void checkTransformStatuses()
{
    const TzoExtent size = {4, 2};
    const auto complexPlan = makePlan<Family>(Family::complexPlan, size, TzoDivideNone);
    const auto plan = makePlan<Family>(Family::realPlan, size, TzoDivideNone);
    // Eight floats hold the 4 x 2 image at a step of 16 bytes, the length of a row. The 7 would
    // betray a write by a refused call.
    Tzo32f src[8] = {1}, dst[8] = {7};
    EXPECT_EQ(StatusNullPointer, Family::forward(nullptr, 0, dst, 0, nullptr, nullptr));
    // Each call mends the fault that decided the previous one and leaves later ones in place: here
    // the plan's kind is reported although the source is null and the steps are 0.
    EXPECT_EQ(StatusBadSpecId, Family::forward(nullptr, 0, dst, 0, complexPlan.get(), nullptr));
    EXPECT_EQ(StatusNullPointer, Family::forward(nullptr, 0, dst, 0, plan.get(), nullptr));
    EXPECT_EQ(StatusNullPointer, Family::forward(src, 0, nullptr, 0, plan.get(), nullptr));
    EXPECT_EQ(StatusBadStep, Family::forward(src, 0, dst, 16, plan.get(), nullptr));
    EXPECT_EQ(StatusBadStep, Family::forward(src, 16, dst, -16, plan.get(), nullptr));
    EXPECT_EQ(7, dst[0]);
    // Without a buffer the transform has to find its own memory, so it can run out.
    checkOutOfMemory([&] { return Family::forward(src, 16, dst, 16, plan.get(), nullptr); });
    checkOutOfMemory([&] {
        typename Family::Plan* plan = nullptr;
        const auto status =
            Family::integerPlan(&plan, {53, 53}, TzoDivideNone); // takes memory for its tables too
        // Passes on a failure of either step; after a failed creation there is no plan to release.
        return status ? status : Family::release(plan);
    });
    int bytes = 7;
    EXPECT_EQ(StatusNullPointer, Family::getBufSize(plan.get(), nullptr));
    EXPECT_EQ(StatusNullPointer, Family::getBufSize(nullptr, &bytes));
    EXPECT_EQ(StatusBadSpecId, Family::getBufSize(complexPlan.get(), &bytes));
    EXPECT_EQ(7, bytes);
}

} // namespace tzo::test

// Left empty because buffered and Family::release already call these functions in the checks.
#define TZO_PLAN_GETBUFSIZE(name, family, kind)
#define TZO_PLAN_FREE(name, family, kind)
// The checks work on float channels, so the lambda casts to complex pointers. Its parameters
// follow the order in which buffered passes them.
#define TZO_COMPLEX_R(name, family, direction)                                                               \
    tzo::test::checkComplex<family>(                                                                         \
        #name, tzo::test::direction, false,                                                                  \
        [](auto src, int srcStep, auto dst, int dstStep, auto plan, Tzo8u* buffer) {                         \
            return name((const Tzo32fc*)src, srcStep, (Tzo32fc*)dst, dstStep, plan, buffer);                 \
        });
// The in-place function takes one image, so the destination that the checks always pass is
// dropped.
#define TZO_COMPLEX_IR(name, family, direction)                                                              \
    tzo::test::checkComplex<family>(#name, tzo::test::direction, true,                                       \
                                    [](auto src, int srcStep, auto, int, auto plan, Tzo8u* buffer) {         \
                                        return name((Tzo32fc*)src, srcStep, plan, buffer);                   \
                                    });
#define TZO_REAL_R(name, family, direction, layout)                                                          \
    tzo::test::checkReal<family, tzo::layout>(#name, tzo::test::direction, false, name);
#define TZO_REAL_IR(name, family, direction, layout)                                                         \
    tzo::test::checkReal<family, tzo::layout>(                                                               \
        #name, tzo::test::direction, true, [](auto src, int srcStep, auto, int, auto plan, Tzo8u* buffer) {  \
            return name(src, srcStep, plan, buffer);                                                         \
        });
// The function itself can be passed, since its scale factor stands between plan and buffer, just
// where buffered puts extra arguments.
#define TZO_REAL_RSfs(name, family, direction, S, D, layout)                                                 \
    tzo::test::checkScaled<family, tzo::layout, S, D>(#name, tzo::test::direction, name);

/*
 * Times resizes that take scale factors and regions instead of a prepared plan. Most cases enlarge
 * to 150 percent or shrink to 50 or 40, with a scratch buffer sized beforehand from the regions,
 * channels and method. Two further comparisons look at extremes: shrinking to a sixteenth, where
 * wider types run beside 8u either by factors or with a plan, and a factor so small that one
 * destination pixel spans far more than the image. In all of them the setup stays outside the
 * timed lambdas.
 */
#include "bench.h"

using namespace tzo::bench;

// Beside a memcpy of source and destination.
#define TZO_BENCH_SQR_PIXEL(name, T, channels, percent, method, interpolation)                               \
    TZO_BENCH(name##_to_##percent##_percent_##method)                                                        \
    {                                                                                                        \
        const TzoExtent dstSize{size.width * percent / 100, size.height * percent / 100};                    \
        const Picture<T> src(size, channels), dst(dstSize, channels);                                        \
        const TzoRegion srcRoi{0, 0, size.width, size.height}, dstRoi{0, 0, dstSize.width, dstSize.height};  \
        Tzo32s bytes = 0;                                                                                    \
        tzoiResizeGetBufSize(srcRoi, dstRoi, channels, interpolation, &bytes);                               \
        std::vector<Tzo8u> buffer(bytes);                                                                    \
        measure(state, src.bytes + dst.bytes, [&] {                                                          \
            name(src, size, src.step, srcRoi, dst, dst.step, dstRoi, percent / 100.0, percent / 100.0, 0, 0, \
                 interpolation, buffer.data());                                                              \
        });                                                                                                  \
    }
// The factor is computed in double, 150 / 100.0 = 1.5, while the destination's sides are rounded
// down to whole pixels. A source 641 wide gives 961 columns, though 1.5 times it is 961.5.
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 150, nearest, TzoInterpNearest)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C1R, Tzo8u, 1, 150, linear, TzoInterpLinear)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 150, linear, TzoInterpLinear)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_AC4R, Tzo8u, 4, 150, linear, TzoInterpLinear)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_16u_C3R, Tzo16u, 3, 150, linear, TzoInterpLinear)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 150, cubic, TzoInterpCubicCatmullRom)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 150, lanczos, TzoInterpLanczos)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 50, super, TzoInterpSuper)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 40, super, TzoInterpSuper)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 40, antialiasing,
                    TzoInterpLanczos | TzoInterpAntialiasing)

// Shrinking to 1/16 reads a few pixels of a few rows: beside the same of 8u, by factors and with a plan.
template <class T> class Sixteenth {
public:
    // Prepares memory for both ways of resizing, so that either can be called afterwards in any
    // order. Sides are rounded down: a width of 1000 gives 62 columns.
    explicit Sixteenth(TzoExtent size) : src(size, 3), dst({size.width / 16, size.height / 16}, 3)
    {
        Tzo32s bytes = 0, initBytes = 0;
        tzoiResizeGetSize_8u(size, dst.size, TzoInterpLinear, 0, &bytes, &initBytes);
        // Must come before the second query, which reuses the same variable for the size of the
        // buffer. The plan is then initialised by the 8u function for one-byte samples and by the
        // 32f function for all wider ones, 16-bit integers included.
        planMemory.resize(bytes);
        (sizeof(T) == 1 ? tzoiResizeLinearInit_8u : tzoiResizeLinearInit_32f)(size, dst.size, plan());
        tzoiResizeGetBufSize(whole(src), whole(dst), 3, TzoInterpLinear, &bytes); // the larger of the two
        buffer.resize(bytes);
    }
    template <class Operation> void byFactors(Operation operation)
    {
        // 0.0625 is 1/16 and exact in binary, so the factors bring no rounding of their own. The
        // plan is not used on this path.
        operation(src, src.size, src.step, whole(src), dst, dst.step, whole(dst), 0.0625, 0.0625, 0, 0,
                  TzoInterpLinear, buffer.data());
    }
    template <class Operation> void withPlan(Operation operation)
    {
        // The scale comes from the plan alone, and the buffer is the one shared with the other
        // path.
        operation(src, src.step, dst, dst.step, {0, 0}, dst.size, TzoBorderReplicate, nullptr, plan(),
                  buffer.data());
    }

    // Public because the benchmark takes its byte count from the source.
    const Picture<T> src, dst;

private:
    static TzoRegion whole(const Picture<T>& image) { return {0, 0, image.size.width, image.size.height}; }
    TzoResizePlan* plan() { return reinterpret_cast<TzoResizePlan*>(planMemory.data()); }

    std::vector<Tzo8u> planMemory, buffer;
};

// The last argument names the member function to call, so one macro serves both paths. Two
// separate objects are built, one of the given type and one of 8u, and the type is pasted into
// both the class argument and the function name.
#define TZO_BENCH_SIXTEENTH(family, type, how)                                                               \
    TZO_BENCH(family##_##type##_C3R_to_a_sixteenth)                                                          \
    {                                                                                                        \
        Sixteenth<Tzo##type> images(size);                                                                   \
        Sixteenth<Tzo8u> bytes(size);                                                                        \
        compare(                                                                                             \
            state, images.src.bytes / 8, "x 8u", [&] { images.how(family##_##type##_C3R); },                 \
            [&] { bytes.how(family##_8u_C3R); });                                                            \
    }
TZO_BENCH_SIXTEENTH(tzoiResizeSqrPixel, 16s, byFactors)
TZO_BENCH_SIXTEENTH(tzoiResizeSqrPixel, 32f, byFactors)
TZO_BENCH_SIXTEENTH(tzoiResizeLinear, 16u, withPlan)
TZO_BENCH_SIXTEENTH(tzoiResizeLinear, 32f, withPlan)

// A window far larger than the image, beside one as large as it.
TZO_BENCH(tzoiResizeSqrPixel_8u_C1R_tiny_factor)
{
    const Picture<Tzo8u> src(size, 1), dst({1, 1}, 1);
    const TzoRegion srcRoi{0, 0, size.width, size.height}, dstRoi{0, 0, 1, 1};
    constexpr TzoInterpMode method = TzoInterpLanczos | TzoInterpAntialiasing;
    Tzo32s bytes = 0;
    // The size depends on the regions and the method, not on the factors, so one buffer serves
    // both calls below.
    tzoiResizeGetBufSize(srcRoi, dstRoi, 1, method, &bytes);
    std::vector<Tzo8u> buffer(bytes);
    // One shift is used for both axes; the destination is a single pixel in either case.
    const auto by = [&](double xFactor, double yFactor, double shift) {
        tzoiResizeSqrPixel_8u_C1R(src, size, src.step, srcRoi, dst, dst.step, dstRoi, xFactor, yFactor, shift,
                                  shift, method, buffer.data());
    };
    // At a factor of 1e-7 one destination pixel spans ten million source pixels along each axis.
    // The yardstick uses 1 / width and 1 / height, so its pixel spans exactly the image.
    compare(
        state, 16 * src.bytes, "x one pixel", [&] { by(1e-7, 1e-7, 0.5); },
        [&] { by(1.0 / size.width, 1.0 / size.height, 0); });
}

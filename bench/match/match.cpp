// Template matching, beside the transforms that it cannot do without: those of the image, of the template and
// of the result, in single precision.
#include "bench.h"

using namespace tzo::bench;

namespace {

// Owns the plan, which the destructor frees, so an object must not be copied.
class Transforms {
public:
    explicit Transforms(int order) : image({1 << order, 1 << order}, 1), spectrum(image.size, 1)
    {
        int bytes = 0;
        // The plan comes first, since the size of the buffer is asked of it.
        tzoiFFTInitAlloc_R_32f(&plan, order, order, TzoDivideInverse, TzoHintNone);
        tzoiFFTGetBufSize_R_32f(plan, &bytes);
        buffer.resize(bytes);
    }
    ~Transforms() { tzoiFFTFree_R_32f(plan); }
    void operator()()
    {
        tzoiFFTFwd_RToPack_32f_C1R(image, image.step, spectrum, spectrum.step, plan, buffer.data());
        tzoiFFTFwd_RToPack_32f_C1R(image, image.step, spectrum, spectrum.step, plan, buffer.data());
        // The scaled inverse brings the image back to its old range. Without the division each run
        // would multiply it by 2^20 at order 10, and the numbers would soon overflow.
        tzoiFFTInv_PackToR_32f_C1R(spectrum, spectrum.step, image, image.step, plan, buffer.data());
    }

private:
    // The constructor reads image.size to make spectrum, so image must be declared first.
    Picture<Tzo32f> image, spectrum;
    std::vector<Tzo8u> buffer;
    TzoFFTPlan2D* plan = nullptr;
};

template <class T, class Call> void measureMatch(benchmark::State& state, Call call)
{
    const int side = static_cast<int>(state.range(0));
    const Picture<T> src({1024, 1024}, 1), pattern({side, side}, 1);
    // One result for each place where the pattern fits: side 3 gives 1022 x 1022.
    const Picture<Tzo32f> dst({1025 - side, 1025 - side}, 1);
    // Values stay within 0 to 250, which 8u holds, and the largest product, 1048575 * 1023, still
    // fits an int.
    for (int i = 0; i < 1024 * 1024; ++i) src[i] = static_cast<T>(i * (i / 1024) % 251);
    for (int i = 0; i < side * side; ++i) pattern[i] = src[i];
    Transforms transforms(10);
    compare(
        state, src.bytes, "x transforms",
        [&] { call(src, src.step, src.size, pattern, pattern.step, pattern.size, dst, dst.step); },
        [&] { transforms(); });
}

} // namespace

// Inside a namespace the benchmark can bear the name of the function, which :: then reaches.
#define TZO_BENCH_MATCH(name, T)                                                                             \
    static void name(benchmark::State& state) { measureMatch<T>(state, ::name); }                            \
    BENCHMARK(name)->UseManualTime()->Iterations(20)->Arg(3)->Arg(8)->Arg(16)->Arg(64)->Arg(200)

namespace match {
TZO_BENCH_MATCH(tzoiCrossCorrValid_8u32f_C1R, Tzo8u);
TZO_BENCH_MATCH(tzoiCrossCorrValid_NormLevel_8u32f_C1R, Tzo8u);
TZO_BENCH_MATCH(tzoiCrossCorrValid_NormLevel_32f_C1R, Tzo32f);
TZO_BENCH_MATCH(tzoiSqrDistanceValid_Norm_8u32f_C1R, Tzo8u);
} // namespace match

// Convolutions beside the direct method (1) and the FFT (2): the library should choose
// the quicker one.
#include "bench.h"

using namespace tzo::bench;

namespace {

// The arguments of state are kernel length, forced method, image width, image height and shape;
// Conv_16s_C1R reads a sixth, the weight.
template <class T, class Convolve>
void compareMethods(benchmark::State& state, TzoPixelType type, Convolve convolve, T weight = 0)
{
    const int length = static_cast<int>(state.range(0));
    const TzoExtent size{static_cast<int>(state.range(2)), static_cast<int>(state.range(3))},
        kernelSize{length, length};
    const int shape = static_cast<int>(state.range(4));
    // dst has room for the full result, 640 + 3 - 1 = 642 columns for a kernel of 3; valid results
    // need less.
    const Picture<T> image(size, 1, 63), kernel(kernelSize, 1, 63),
        dst({size.width + length - 1, size.height + length - 1}, 1);
    if (weight) std::fill_n(kernel + 0, length * length, weight);
    const auto call = [&](int method) {
        int bytes = 0;
        tzoiConvGetBufferSize(size, kernelSize, type, 1, method | shape, &bytes);
        // compare() and secondsFor() take their callables by value, and a Picture cannot be
        // copied, so the copies share one buffer. method is captured by value because it ends with
        // the outer lambda.
        return [&, method, buffer = std::make_shared<Picture<Tzo8u>>(TzoExtent{bytes, 1}, 1)] {
            convolve(image, image.step, size, kernel, kernel.step, kernelSize, dst, dst.step, method | shape,
                     *buffer);
        };
    };
    const auto method = static_cast<int>(state.range(1));
    // A ratio above 1 means that the automatic choice beat the forced method, and below 1 that the
    // forced method was quicker.
    compare(state, 2 * dst.bytes, method == TzoAlgorithmDirect ? "x direct" : "x FFT", call(TzoAlgorithmAuto),
            call(method));
}

void Conv_32f_C1R(benchmark::State& state) { compareMethods<Tzo32f>(state, TzoPixel32f, tzoiConv_32f_C1R); }

// Binds the divisor of an integer convolution.
auto divided(auto convolve)
{
    // Gives integer convolutions the argument list of the float one, with the divisor 1000 slipped
    // in after dstStep.
    return [=](auto& image, int imageStep, TzoExtent size, auto& kernel, int kernelStep, TzoExtent kernelSize,
               auto& dst, int dstStep, int method, Tzo8u* buffer) {
        convolve(image, imageStep, size, kernel, kernelStep, kernelSize, dst, dstStep, 1000, method, buffer);
    };
}
void Conv_8u_C1R(benchmark::State& state)
{
    compareMethods<Tzo8u>(state, TzoPixel8u, divided(tzoiConv_8u_C1R));
}
void Conv_16s_C1R(benchmark::State& state)
{
    compareMethods(state, TzoPixel16s, divided(tzoiConv_16s_C1R), static_cast<Tzo16s>(state.range(5)));
}

// Kernel, method, image and shape. The valid results are one column, and 8 x 8 pixels.
void cases(benchmark::internal::Benchmark* benchmark)
{
    benchmark->UseManualTime()->Iterations(20);
    for (const int method : {TzoAlgorithmDirect, TzoAlgorithmFFT}) {
        for (const int length : {3, 7, 9, 13, 17, 31, 63})
            benchmark->Args({length, method, 640, 480, TzoResultFull});
        // 64 - 64 + 1 = 1 column, and 519 - 512 + 1 = 8 pixels a side.
        benchmark->Args({64, method, 64, 4000, TzoResultValid})
            ->Args({512, method, 519, 519, TzoResultValid});
    }
}
BENCHMARK(Conv_32f_C1R)->Apply(cases);
BENCHMARK(Conv_8u_C1R)->Apply(cases);

// Then the weight: sums of 32 bits, and of 64.
void weightedCases(benchmark::internal::Benchmark* benchmark)
{
    benchmark->UseManualTime()->Iterations(20);
    // With weight 1, 81 products of at most 32768 in size fit 32 bits. The kernel of 15 has 225
    // weights of 1000, and times pixels of 16191 they sum to 3.6e9, past 2 to the 31st.
    for (const int method : {TzoAlgorithmDirect, TzoAlgorithmFFT})
        benchmark->Args({8, method, 1920, 1080, TzoResultValid, 1})
            ->Args({9, method, 1920, 1080, TzoResultValid, 1})
            ->Args({15, method, 32, 32, TzoResultFull, 1000});
}
BENCHMARK(Conv_16s_C1R)->Apply(weightedCases);

} // namespace

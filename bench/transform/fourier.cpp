// Fourier transforms beside those of FFTW: single precision, one thread, planned patiently. tzoiFFT
// and tzoiDFT are one engine, so tzoiDFT shows both.
#include "bench.h"

#include <fftw3.h>
#include <numeric>

using namespace tzo::bench;

namespace {

// The static_cast selects the picture's conversion to T*; the result is then viewed as pairs of
// floats, real part first, which is how FFTW lays out its complex numbers.
template <class T> fftwf_complex* parts(const Picture<T>& picture)
{
    return reinterpret_cast<fftwf_complex*>(static_cast<T*>(picture));
}

// plan(flags) makes FFTW's plan; ours computes the same.
template <class Plan, class Call>
void compareWithFftw(benchmark::State& state, const Picture<Tzo32f>& src, Plan plan, Call call)
{
    // The limit is global in FFTW and must be set before planning to have an effect.
    fftwf_set_timelimit(60); // it would search large sizes for an hour
    const auto fftw = plan(FFTW_PATIENT);
    // Patient planning overwrites the arrays it is given, so the input is written only afterwards.
    // The ramp from 0 to 99 needs a picture of at least 100 floats.
    std::iota(static_cast<Tzo32f*>(src), src + 100, 0.0F);
    // fftwf_execute works on the arrays named when planning, so plan must be given the same src
    // that call reads.
    compare(state, 2 * src.bytes, "x FFTW", call, [&] { fftwf_execute(fftw); });
    fftwf_destroy_plan(fftw);
}

void DFTFwd_CToC_32fc_C1R(benchmark::State& state)
{
    const int length = static_cast<int>(state.range(0));
    // Two channels hold the real and the imaginary part of each element.
    const Picture<Tzo32f> src({length, length}, 2, 0), dst(src.size, 2, 0);
    TzoDFTPlan2D* plan = nullptr;
    int bytes = 0;
    tzoiDFTInitAlloc_C_32fc(&plan, src.size, TzoDivideNone, TzoHintNone);
    // The buffer size depends on the plan, so the plan comes first, then the size, then the
    // buffer.
    tzoiDFTGetBufSize_C_32fc(plan, &bytes);
    const Picture<Tzo8u> buffer({bytes, 1}, 1);
    compareWithFftw(
        state, src,
        [&](unsigned flags) {
            return fftwf_plan_dft_2d(length, length, parts(src), parts(dst), FFTW_FORWARD, flags);
        },
        [&] {
            tzoiDFTFwd_CToC_32fc_C1R(reinterpret_cast<Tzo32fc*>(parts(src)), src.step,
                                     reinterpret_cast<Tzo32fc*>(parts(dst)), dst.step, plan, buffer);
        });
    tzoiDFTFree_C_32fc(plan);
}

void DFTFwd_RToPack_32f_C1R(benchmark::State& state)
{
    const int length = static_cast<int>(state.range(0));
    // The spectrum of real input is symmetric, so FFTW stores only length / 2 + 1 complex numbers
    // per row: 129 for 256 and 505 for 1009. It needs half for that, while the packed form fits
    // into dst, which is as large as src.
    const Picture<Tzo32f> src({length, length}, 1, 0), dst(src.size, 1, 0),
        half({length / 2 + 1, length}, 2, 0);
    TzoDFTPlan2D* plan = nullptr;
    int bytes = 0;
    tzoiDFTInitAlloc_R_32f(&plan, src.size, TzoDivideNone, TzoHintNone);
    tzoiDFTGetBufSize_R_32f(plan, &bytes);
    const Picture<Tzo8u> buffer({bytes, 1}, 1);
    compareWithFftw(
        state, src,
        [&](unsigned flags) { return fftwf_plan_dft_r2c_2d(length, length, src, parts(half), flags); },
        [&] { tzoiDFTFwd_RToPack_32f_C1R(src, src.step, dst, dst.step, plan, buffer); });
    tzoiDFTFree_R_32f(plan);
}

// One long row, beside its real Fourier transform.
void DCTFwd_32f_C1R(benchmark::State& state)
{
    // A height of 1 makes the two-dimensional plans transform a single row.
    const Picture<Tzo32f> src({static_cast<int>(state.range(0)), 1}, 1, 0), dst(src.size, 1, 0);
    TzoDCTPlan2D* cosine = nullptr;
    TzoDFTPlan2D* fourier = nullptr;
    int cosineBytes = 0, fourierBytes = 0;
    tzoiDCTFwdInitAlloc_32f(&cosine, src.size, TzoHintNone);
    tzoiDFTInitAlloc_R_32f(&fourier, src.size, TzoDivideNone, TzoHintNone);
    tzoiDCTFwdGetBufSize_32f(cosine, &cosineBytes);
    tzoiDFTGetBufSize_R_32f(fourier, &fourierBytes);
    // The two transforms run one at a time, so they can share a buffer that is large enough for
    // either.
    const Picture<Tzo8u> buffer({std::max(cosineBytes, fourierBytes), 1}, 1);
    compare(
        state, 2 * src.bytes, "x DFT",
        [&] { tzoiDCTFwd_32f_C1R(src, src.step, dst, dst.step, cosine, buffer); },
        [&] { tzoiDFTFwd_RToPack_32f_C1R(src, src.step, dst, dst.step, fourier, buffer); });
    tzoiDCTFwdFree_32f(cosine);
    tzoiDFTFree_R_32f(fourier);
}
BENCHMARK(DCTFwd_32f_C1R)->UseManualTime()->Iterations(40)->Arg(4096)->Arg(1 << 18);

// Powers of two, beside 1000 = 8 * 125 and the prime 1009, which does not split into smaller
// factors. At 4096 each complex picture takes 128 MiB.
#define SIZES UseManualTime()->Iterations(40)->Arg(256)->Arg(1000)->Arg(1009)->Arg(1024)->Arg(4096)
BENCHMARK(DFTFwd_CToC_32fc_C1R)->SIZES;
BENCHMARK(DFTFwd_RToPack_32f_C1R)->SIZES;

} // namespace

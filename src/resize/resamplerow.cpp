// tzoiResampleRow: rational sample-rate conversion with a polyphase FIR filter. On a common grid, source
// samples lie `up` apart and outputs `down` apart. Outputs at the same offset between two samples share their
// weights: a phase.
#include "tzoi/resample.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/memory/bytes.h"
#include "frame/simd/unroll.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <immintrin.h>
#include <numeric>

struct TzoResampleRowPlan {
    static constexpr Tzo32u validId = 0x434D4169;

    Tzo32u id;
    Tzo32s common; // the greatest common divisor of the rates: positions of the caller for one of the grid
    Tzo32s up, down;
    Tzo32s taps; // samples that an output weighs: an even number, half of them at or before its position
    // The weights of each phase follow.
};

namespace tzo::resize {
namespace {

using Position = Tzo64s;

Position tapsFor(Position up, Position down) { return std::max<Position>(2 * divideUp(2 * down, up), 4); }

// Catmull-Rom. Single precision, and distances by repeated addition, decide the last bits.
Tzo32f cubic(Tzo32f x)
{
    const Tzo32f square = x * x;
    return x < 1 ? 1 + (x * 1.5F - 2.5F) * square : (2 - x * 4) + -0.5F * (x - 5) * square;
}

void buildWeights(Unaligned<Tzo32f>* weights, const TzoResampleRowPlan& plan)
{
    // The kernel has a radius of 2 samples of the lower rate, and is sampled on the grid.
    const Position up = plan.up, centre = Position{2} * std::max(plan.up, plan.down) - 1, taps = plan.taps;
    std::fill_n(weights, up * taps, Tzo32f{0});
    const auto put = [&](Position tap, Tzo32f value) {
        const Position first = centre % up, phase = (first + up - tap % up) % up;
        weights[phase * taps + (tap + phase - first) / up] = value;
    };
    const Tzo32f step = 4.0F / static_cast<Tzo32f>(2 * centre + 2);
    Tzo32f x = 0;
    for (Position k = 0; k <= centre; ++k, x += step) {
        put(centre + k, cubic(x));
        put(centre - k, cubic(x));
    }
    for (Position phase = 0; phase < up; ++phase, weights += taps) {
        Tzo32f sum = 0;
        for (Position k = 0; k < taps; ++k) sum += weights[k];
        for (Position k = 0; k < taps; ++k) weights[k] = weights[k] * (1 / sum);
    }
}

// Sums of two or four products. Samples without a weight do not count, not even when they are infinite.
__m128 products(__m128 samples, __m128 weights)
{
    const __m128 counts = _mm_cmpneq_ps(weights, _mm_setzero_ps());
    return _mm_mul_ps(_mm_and_ps(samples, counts), weights);
}
__m128 weigh(const void* samples, const void* weights, Position taps)
{
    const auto four = [](const void* from, Position k) {
        return _mm_loadu_ps(static_cast<const Tzo32f*>(from) + k);
    };
    const auto two = [](const void* from, Position k) {
        return _mm_castsi128_ps(_mm_loadl_epi64(static_cast<const __m128i_u*>(
            static_cast<const void*>(static_cast<const std::byte*>(from) + k * Position{sizeof(Tzo32f)}))));
    };
    __m128 sum = products(four(samples, 0), four(weights, 0));
    Position k = 4;
    for (; k + 4 <= taps; k += 4) sum = _mm_add_ps(sum, products(four(samples, k), four(weights, k)));
    if (k < taps) sum = _mm_add_ps(sum, products(two(samples, k), two(weights, k)));
    return sum;
}

// The same sums for a window that leaves a row of `samples`, whose border is replicated.
[[gnu::noinline]] __m128 weighClamped(const Unaligned<Tzo32f>* row, Position samples, Position first,
                                      const Unaligned<Tzo32f>* weights, Position taps)
{
    __m128 sum = _mm_setzero_ps();
    for (Position k = 0; k < taps; k += 4) {
        Unaligned<Tzo32f> few[4] = {}, fewWeights[4] = {};
        for (Position i = 0; i < 4 && k + i < taps; ++i) {
            few[i] = row[std::clamp<Position>(first + k + i, 0, samples - 1)];
            fewWeights[i] = weights[k + i];
        }
        sum = _mm_add_ps(sum, weigh(few, fewWeights, 4));
    }
    return sum;
}

// The filter on its way along a row.
struct PolyphaseCursor {
    const Unaligned<Tzo32f>* weights; // of all phases
    Position up, taps;
    Position sampleStep, phaseStep; // from one output to the next
    Position samples;               // of a row
    bool readsBorder;
    Position sample, phase; // the first tap of the next output, and its phase

    // Four partial sums of the next output.
    TZO_INLINE __m128 next(const Unaligned<Tzo32f>* row)
    {
        const auto* const phaseWeights = weights + phase * taps;
        const bool isInside = readsBorder || (sample >= 0 && sample + taps <= samples);
        const __m128 sums = isInside ? weigh(row + sample, phaseWeights, taps)
                                     : weighClamped(row, samples, sample, phaseWeights, taps);
        phase += phaseStep;
        sample += sampleStep + (phase >= up);
        phase -= phase >= up ? up : 0;
        return sums;
    }
};

// Reduces the partial sums of up to four outputs, and stores `count` of them.
TZO_INLINE void storeOutputs(void* to, const __m128 (&sums)[4], Position count)
{
    const __m128 all = _mm_hadd_ps(_mm_hadd_ps(sums[0], sums[1]), _mm_hadd_ps(sums[2], sums[3]));
    std::memcpy(to, &all, count * sizeof(Tzo32f));
}

TZO_KERNEL void resampleRow(Unaligned<Tzo32f>* to, Position outputs, const Unaligned<Tzo32f>* from,
                            PolyphaseCursor filter)
{
    Position i = 0;
    for (; i + 4 <= outputs; i += 4)
        storeOutputs(to + i, {filter.next(from), filter.next(from), filter.next(from), filter.next(from)}, 4);
    for (; i < outputs; ++i) storeOutputs(to + i, {filter.next(from)}, 1);
}

TzoResultCode resampleRows(Image<const Tzo32f> src, Image<Tzo32f> dst, Position start, Position length,
                           Tzo32s rows, const TzoResampleRowPlan* spec, const Tzo8u* buffer, bool readsBorder)
{
    if (auto status = checkPointers(spec, src.pixels, dst.pixels, buffer)) return status;
    if (length < 1 || rows < 1) return StatusBadSize;
    if (start < 0) return StatusOutOfRange;
    TzoResampleRowPlan plan;
    std::memcpy(&plan, spec, sizeof plan);
    if (plan.id != TzoResampleRowPlan::validId) return StatusBadSpecId;

    const Position up = plan.up, down = plan.down, taps = plan.taps;
    const Position begin = divideUp(start, plan.common), end = divideUp(start + length, plan.common);
    const Position firstSample = divideUp(begin, up), samples = divideUp(end, up) - firstSample;
    const Position firstOutput = divideUp(begin, down), outputs = divideUp(end, down) - firstOutput;
    if (outputs == 0) return StatusOk;
    if (samples == 0 && !readsBorder) return StatusBadSize; // nothing to repeat

    const auto* const weights =
        reinterpret_cast<const Unaligned<Tzo32f>*>(reinterpret_cast<const std::byte*>(spec) + sizeof plan);
    const PolyphaseCursor filter{.weights = weights,
                                 .up = up,
                                 .taps = taps,
                                 .sampleStep = down / up,
                                 .phaseStep = down % up,
                                 .samples = samples,
                                 .readsBorder = readsBorder,
                                 .sample = firstOutput * down / up + 1 - taps / 2 - firstSample,
                                 .phase = firstOutput * down % up};
    for (Tzo32s y = 0; y < rows; ++y) resampleRow(dst.row(y), outputs, src.row(y), filter);
    return StatusOk;
}

// The formulas of both sizes are a contract. They take the rates as the caller gives them, not reduced.
Position kernelLength(Position up, Position down) { return 4 * std::max(up, down) - 1; }

Bytes planBytes(Position up, Position down)
{
    return 4 * (Bytes(tapsFor(up, down)) * up + kernelLength(up, down) + up) + 100;
}

// The size of a filter that would compute four outputs at a time from staged samples. Calls use none of it.
Bytes bufferBytes(Position up, Position down)
{
    const Position length = kernelLength(up, down);
    const Bytes outputs = 4 * divideUp(length, down);
    if (up == 1 && down == 1) return 17904 + outputs;
    const Position history = divideUp(length, up), rows = divideUp(3 * down + length, up);
    const Position groups = divideUp(history, down);
    const Position staged = 4 * down * (rows / (4 * down) + 1) + 1 + (-groups & 3) * down;
    const Bytes weights = 4 * Bytes(rows) * up;
    return roundUp(4 * Bytes(length), 16) + roundUp(4 * Bytes(up + 1), 16) + 4 * weights +
           4 * std::max<Bytes>(weights, 4096) + roundUp(4 * Bytes(history + staged + 1), 16) + 128 + outputs;
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

TzoResultCode TZO_CALL tzoiResampleRowGetSize_32f(Tzo32s outRate, Tzo32s inRate, Tzo32s* pSpecSize,
                                                  Tzo32s* pBufSize)
{
    if (auto status = checkPointers(pSpecSize, pBufSize)) return status;
    if (outRate < 1 || inRate < 1) return StatusBadSize;

    return report(planBytes(outRate, inRate), pSpecSize, bufferBytes(outRate, inRate), pBufSize);
}

TzoResultCode TZO_CALL tzoiResampleRowInit_32f(TzoResampleRowPlan* pSpec, Tzo32s filter, Tzo32s outRate,
                                               Tzo32s inRate)
{
    const PlanGuard nearest;
    if (auto status = checkPointers(pSpec)) return status;
    if (outRate < 1 || inRate < 1) return StatusBadSize;
    if (filter != 0) return StatusBadArgument;
    if (auto status = checkBytes(planBytes(outRate, inRate), bufferBytes(outRate, inRate))) return status;

    const Tzo32s common = std::gcd(outRate, inRate), up = outRate / common, down = inRate / common;
    const TzoResampleRowPlan plan{TzoResampleRowPlan::validId, common, up, down,
                                  static_cast<Tzo32s>(tapsFor(up, down))};
    auto* const start = reinterpret_cast<std::byte*>(pSpec);
    buildWeights(reinterpret_cast<Unaligned<Tzo32f>*>(start + sizeof plan), plan);
    std::memcpy(start, &plan, sizeof plan);
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiResampleRowGetBorderWidth_32f(const TzoResampleRowPlan* pSpec, Tzo32s* pBefore,
                                                         Tzo32s* pAfter)
{
    if (auto status = checkPointers(pSpec, pBefore, pAfter)) return status;
    TzoResampleRowPlan plan;
    std::memcpy(&plan, pSpec, sizeof plan);
    if (plan.id != TzoResampleRowPlan::validId) return StatusBadSpecId;
    *pBefore = *pAfter = plan.taps / 2;
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiResampleRowReplicateBorder_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep,
                                                              Tzo32f* pDst, Tzo32s dstStep, Tzo32s start,
                                                              Tzo32s length, Tzo32s rows,
                                                              const TzoResampleRowPlan* pSpec, Tzo8u* pBuffer)
{
    const ExceptionGuard masked;
    return resampleRows({pSrc, srcStep}, {pDst, dstStep}, start, length, rows, pSpec, pBuffer, true);
}

TzoResultCode TZO_CALL tzoiResampleRow_32f_C1(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
                                              Tzo32s dstStep, Tzo32s start, Tzo32s length, Tzo32s rows,
                                              const TzoResampleRowPlan* pSpec, Tzo8u* pBuffer)
{
    const ExceptionGuard masked;
    return resampleRows({pSrc, srcStep}, {pDst, dstStep}, start, length, rows, pSpec, pBuffer, false);
}

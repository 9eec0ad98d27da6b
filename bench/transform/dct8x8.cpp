// Blocks one after the other, beside loops that form the same sums in floating point.
#include "bench.h"

#include <array>
#include <cmath>

using namespace tzo::bench;

namespace {

using Matrix = std::array<std::array<float, 8>, 8>;

// dst = matrix * src * transposed matrix
void transformPlainly(const Matrix& matrix, const Tzo16s* src, Tzo16s* dst)
{
    // Forms matrix * src first and multiplies by the transposed matrix afterwards. That takes 2 *
    // 512 multiplications a block, where summing over all 64 inputs for each of 64 outputs would
    // take 4096.
    float rows[8][8] = {};
    for (int u = 0; u < 8; ++u)
        for (int i = 0; i < 8; ++i)
            for (int j = 0; j < 8; ++j) rows[u][j] += matrix[u][i] * src[8 * i + j];
    for (int u = 0; u < 8; ++u)
        for (int v = 0; v < 8; ++v) {
            float sum = 0;
            for (int j = 0; j < 8; ++j) sum += rows[u][j] * matrix[v][j];
            // lrint rounds to the nearest integer, by default with ties to even: 2.5 gives 2.
            dst[8 * u + v] = static_cast<Tzo16s>(std::lrint(sum));
        }
}

template <class Transform> void compareBlocks(benchmark::State& state, bool isInverse, Transform transform)
{
    // Row u holds the cosine of frequency u, scaled so that the matrix is orthonormal. Its inverse
    // is then its transpose, so the inverse transform only swaps the indices. A block filled with
    // 8 has the first coefficient 8 * 64 / 8 = 64.
    Matrix matrix;
    for (int u = 0; u < 8; ++u)
        for (int i = 0; i < 8; ++i)
            (isInverse ? matrix[i][u] : matrix[u][i]) =
                static_cast<float>(std::sqrt(u ? 0.25 : 0.125) * std::cos((2 * i + 1) * u * M_PI / 16));

    constexpr int blocks = 1000;
    const Picture<Tzo16s> src({64, blocks}, 1, 0), dst(src.size, 1);
    const auto eachBlock = [&](auto call) {
        // call is copied because the parameter is gone once eachBlock returns.
        return [&, call] {
            for (int i = 0; i < blocks; ++i) call(src + 64 * i, dst + 64 * i);
        };
    };
    compare(state, 2 * src.bytes, "x plain loop", eachBlock(transform),
            eachBlock([&](const Tzo16s* from, Tzo16s* to) { transformPlainly(matrix, from, to); }));
    // compare must have set GB/s by now. Bytes divided by GB/s are nanoseconds: 256000 bytes at 10
    // GB/s take 25600 ns, or 25.6 ns for each of 1000 blocks.
    state.counters["ns/block"] = 2 * src.bytes / state.counters["GB/s"] / blocks;
}

void DCT8x8Fwd_16s_C1(benchmark::State& state) { compareBlocks(state, false, tzoiDCT8x8Fwd_16s_C1); }
BENCHMARK(DCT8x8Fwd_16s_C1)->UseManualTime()->Iterations(40);
void DCT8x8Inv_16s_C1(benchmark::State& state) { compareBlocks(state, true, tzoiDCT8x8Inv_16s_C1); }
BENCHMARK(DCT8x8Inv_16s_C1)->UseManualTime()->Iterations(40);

} // namespace

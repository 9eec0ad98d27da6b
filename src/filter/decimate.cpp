// tzoiDecimateFilterRow and tzoiDecimateFilterColumn: rational downsampling with polyphase FIR filters.
#include "tzoi/filter.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/simd/unroll.h"

#include <algorithm>
#include <array>
#include <span>

namespace tzo::filter {
namespace {

// One phase of the filter, which gives one result for each group of source pixels. `first` is the position of
// its first tap, from the group's first pixel. The weights add up to 256.
struct Phase {
    // May be negative: a phase with -4 and ten weights reads pixels -4 to 5 of its group.
    int first;
    std::array<Tzo16s, 10> weights; // zeros at the end have no pixel

    // The number of taps is the position of the first zero, so a zero weight between two others
    // would cut the filter short. With ten nonzero weights, find returns the end and the count is
    // 10.
    constexpr int count() const
    {
        return static_cast<int>(std::find(weights.begin(), weights.end(), 0) - weights.begin());
    }
};

struct Fraction {
    int pixels;                     // in a group
    std::span<const Phase> results; // of a group
    int before = 0, after = 0;      // the halo of a group

    // Derives the halo from the phases, so the tables can't disagree with it. For threeFifths the
    // lowest `first` is -4, which gives before = 4, and the phase at 0 with 8 taps gives after = 0
    // + 8 - 5 = 3. Both start at 0, so a phase that stays inside the group never makes them
    // negative.
    constexpr Fraction(int pixels, std::span<const Phase> results) : pixels(pixels), results(results)
    {
        for (const Phase& phase : results) {
            before = std::max(before, -phase.first);
            after = std::max(after, phase.first + phase.count() - pixels);
        }
    }
};

constexpr Phase half[] = {{-4, {2, -6, -15, 33, 114, 114, 33, -15, -6, 2}}};
constexpr Phase threeFifths[] = {{-4, {1, -2, -18, 49, 151, 92, -10, -9, 2}},
                                 {-2, {2, -9, -10, 92, 151, 49, -18, -2, 1}},
                                 {0, {1, -16, 13, 130, 130, 13, -16, 1}}};
constexpr Phase twoThirds[] = {{-3, {2, -18, 27, 163, 102, -16, -5, 1}},
                               {-2, {1, -5, -16, 102, 163, 27, -18, 2}}};
// The last three phases mirror the first three. Phases of seven taps, as here, are the shortest in
// the tables, and weigh starts its search at that count.
constexpr Phase sevenTenths[] = {
    {-3, {3, -17, 25, 171, 94, -20, -1, 1}}, {-2, {1, -5, -15, 119, 160, 7, -13, 2}},
    {0, {2, -21, 46, 180, 70, -22, 1}},      {1, {2, -9, -6, 141, 141, -6, -9, 2}},
    {3, {1, -22, 70, 180, 46, -21, 2}},      {4, {2, -13, 7, 160, 119, -15, -5, 1}},
    {5, {1, -1, -20, 94, 171, 25, -17, 3}}};
constexpr Phase threeQuarters[] = {{-3, {2, -15, 22, 187, 81, -23, 2}},
                                   {-2, {1, -4, -14, 145, 145, -14, -4, 1}},
                                   {0, {2, -23, 81, 187, 22, -15, 2}}};

// By TzoDecimateFraction.
constexpr Fraction fractions[] = {
    {2, half}, {5, threeFifths}, {3, twoThirds}, {10, sevenTenths}, {4, threeQuarters}};

using Pixels = const Unaligned<Tzo8u>*;

// Each product pairs a weight with a pointer to the pixels it applies to. Adding 128 before the
// shift by 8 rounds to the nearest: a flat area of 100 gives (128 + 25600) >> 8 = 100. The
// negative weights can push a sum below 0 or above 255, hence the clamp.
template <class... Product>
TZO_KERNEL void weighAll(Unaligned<Tzo8u>* dst, std::ptrdiff_t length, Product... products)
{
    for (std::ptrdiff_t x = 0; x < length; ++x)
        dst[x] =
            static_cast<Tzo8u>(std::clamp((128 + ... + (products.first * products.second[x])) >> 8, 0, 255));
}

// `length` results side by side. `from(i)` are the pixels that the i-th weight belongs to.
template <int count = 7, class From>
void weigh(const Phase& phase, From from, Unaligned<Tzo8u>* dst, std::ptrdiff_t length)
{
    // Turns the run-time tap count into a template argument by trying 7, 8, 9 and 10 in turn, so
    // the sum in weighAll has a fixed number of terms. A phase with fewer than 7 taps would still
    // ask `from` for 7 positions.
    if constexpr (count < 10)
        if (phase.count() > count) return weigh<count + 1>(phase, from, dst, length);
    withIndices<count>([&](auto... i) { weighAll(dst, length, std::pair{phase.weights[i], from(i)}...); });
}

// Reads up to fraction.before rows above the region and fraction.after rows below its last whole
// group, so these must exist in the source image.
void decimateColumns(Image<const Tzo8u> src, Image<Tzo8u> dst, TzoExtent size, const Fraction& fraction)
{
    std::ptrdiff_t to = 0;
    // Rows left over after the last whole group give no result: 11 rows at threeFifths make two
    // groups of 5, thus 6 rows of output.
    for (std::ptrdiff_t y = 0; y + fraction.pixels <= size.height; y += fraction.pixels)
        for (const Phase& phase : fraction.results)
            weigh(phase, [&](int i) { return src.row(y + phase.first + i); }, dst.row(to++), size.width);
}

// Deinterleaves the row into a plane for each position within a group, so that every phase is a sum of
// contiguous rows, and interleaves the results.
void decimateRow(Pixels src, Unaligned<Tzo8u>* dst, std::ptrdiff_t width, const Fraction& fraction)
{
    constexpr std::ptrdiff_t maxGroups = 512;
    // Ten planes suffice for the largest group, that of sevenTenths. The halo adds at most 4
    // entries to a plane, for `half` with (4 + 4) / 2, so the 8 spare ones cover it. A new
    // fraction must fit both limits.
    Unaligned<Tzo8u> planes[10][maxGroups + 8], results[maxGroups];
    const auto perGroup = static_cast<std::ptrdiff_t>(fraction.results.size());
    for (std::ptrdiff_t group = 0, groups = width / fraction.pixels, n; group < groups; group += n) {
        n = std::min(maxGroups, groups - group);
        // Starts at the left halo, so positions in the planes count from `before` pixels ahead of
        // the block.
        const Pixels first = src + group * fraction.pixels - fraction.before;
        const std::ptrdiff_t needed = n * fraction.pixels + fraction.before + fraction.after;
        for (int plane = 0; plane < fraction.pixels; ++plane)
            for (std::ptrdiff_t i = plane, to = 0; i < needed; i += fraction.pixels)
                planes[plane][to++] = first[i];
        for (std::ptrdiff_t i = 0; i < perGroup; ++i) {
            const Phase& phase = fraction.results[i];
            // Maps a tap to its plane and to the offset within it. For the third phase of
            // threeFifths, tap 7 is position 4 + 0 + 7 = 11, so plane 1 from entry 2 on. Entry x
            // further along belongs to group x of the block.
            const auto from = [&](int tap) {
                const int plane = fraction.before + phase.first + tap;
                return Pixels{planes[plane % fraction.pixels] + plane / fraction.pixels};
            };
            weigh(phase, from, results, n);
            // Result i of a group goes to every perGroup-th pixel, which restores the order of the
            // output.
            for (std::ptrdiff_t x = 0; x < n; ++x) dst[(group + x) * perGroup + i] = results[x];
        }
    }
}

} // namespace
} // namespace tzo::filter

using namespace tzo;
using namespace tzo::filter;

// roiSize measures the source, not the output. The fraction is tested before it indexes
// `fractions`, whose order must therefore follow the enum. Columns take the whole image in one
// call, whereas rows are done one at a time.
#define TZO_DECIMATE_FILTER(name, alongRows)                                                                 \
    TzoResultCode TZO_CALL name(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* dst, int dstStep,   \
                                TzoDecimateFraction fraction)                                                \
    {                                                                                                        \
        if (auto status =                                                                                    \
                firstError(checkPointers(src, dst), checkStep(srcStep, dstStep), checkSize(roiSize)))        \
            return status;                                                                                   \
        if (fraction < 0 || fraction >= int{std::size(fractions)}) return StatusBadFraction;                 \
        const Image<const Tzo8u> from{src, srcStep};                                                         \
        const Image<Tzo8u> to{dst, dstStep};                                                                 \
        if (!alongRows) decimateColumns(from, to, roiSize, fractions[fraction]);                             \
        for (int y = 0; alongRows && y < roiSize.height; ++y)                                                \
            decimateRow(from.row(y), to.row(y), roiSize.width, fractions[fraction]);                         \
        return StatusOk;                                                                                     \
    }
#include "filter/decimatefilter.inc"

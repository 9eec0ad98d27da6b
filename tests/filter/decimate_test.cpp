/*
 * Checks the row and column decimation filters, which replace each group of pixels by fewer
 * results. The helper lays a line of pixels out as an image in either direction, filters it and
 * returns one line of results, so the tests deal with lines only. One test compares the two
 * directions, and others use input with predictable results: flat, sloping or with an edge. The
 * last one covers statuses and their order.
 */
#include "tzoi/filter.h"

#include "support/linearfilter.h"

using namespace tzo::test;

namespace {

// How many pixels make a group, how many results it gives, and how many pixels beside the groups are read.
struct Fraction {
    TzoDecimateFraction code;
    int pixels, results, before, behind;
};
const Fraction fractions[] = {{TzoDecimateHalf, 2, 1, 4, 4},
                              {TzoDecimateThreeFifths, 5, 3, 4, 3},
                              {TzoDecimateTwoThirds, 3, 2, 3, 3},
                              {TzoDecimateSevenTenths, 10, 7, 3, 3},
                              {TzoDecimateThreeQuarters, 4, 3, 3, 3}};

// A row of pixels that runs through groups, and what becomes of it along rows and along columns: an image of
// `lineCount` such rows or columns, with nothing readable beside it.
std::vector<Tzo8u> decimate(const Fraction& f, const std::vector<Tzo8u>& line, bool alongRows, int lineCount)
{
    // The size given to the filter leaves out the pixels before and behind, though they are read.
    // With TzoDecimateHalf and 3 groups, the line has 4 + 6 + 4 = 14 pixels, its length is 6 and 3
    // results are kept.
    const int length = static_cast<int>(line.size()) - f.before - f.behind,
              kept = length / f.pixels * f.results;
    const TzoExtent size = alongRows ? TzoExtent{length, lineCount} : TzoExtent{lineCount, length};
    // The destination has room for one result more than is due, so that a write past the end
    // shows.
    const TzoExtent dstSize = alongRows ? TzoExtent{kept + 1, lineCount} : TzoExtent{lineCount, kept + 1};
    const int step = alongRows ? static_cast<int>(line.size()) : lineCount;
    std::vector<Tzo8u> src(line.size() * lineCount);
    for (std::size_t i = 0; i < line.size(); ++i)
        for (int j = 0; j < lineCount; ++j) src[alongRows ? j * step + i : i * step + j] = line[i];

    Canvas<Tzo8u> dst(dstSize, 1);
    // Skips the pixels before the first group. Along columns these are whole rows, hence the step.
    const Tzo8u* first = src.data() + f.before * (alongRows ? 1 : step);
    const auto filter = alongRows ? tzoiDecimateFilterRow_8u_C1R : tzoiDecimateFilterColumn_8u_C1R;
    EXPECT_EQ(StatusOk, filter(first, step, size, dst.data(), dst.step(), f.code));
    EXPECT_TRUE(dst.intact());
    std::vector<Tzo8u> results;
    for (int i = 0; i <= kept; ++i) {
        results.push_back(alongRows ? dst.get(i, 0) : dst.get(0, i));
        for (int j = 1; j < lineCount; ++j)
            EXPECT_EQ(results.back(), alongRows ? dst.get(i, j) : dst.get(j, i))
                << f.code << " " << i << " " << j;
    }
    EXPECT_EQ(0, results.back()) << "beyond the last result";
    results.pop_back();
    return results;
}

} // namespace

TEST(DecimateFilter, RowsAndColumnsGiveTheSame)
{
    for (const Fraction& f : fractions)
        for (const int groups : {1, 3, 600}) {
            std::vector<Tzo8u> line(f.before + groups * f.pixels + f.behind);
            std::generate(line.begin(), line.end(), RandomValues<Tzo8u>(groups));
            // The number of lines must not matter, so 2 rows are compared with 37 columns. As 37
            // is no multiple of 8, 16 or 32, a filter that takes columns in such blocks has some
            // left over.
            EXPECT_EQ(decimate(f, line, true, 2), decimate(f, line, false, 37)) << f.code;
        }
}

TEST(DecimateFilter, KeepsFlatLinesAndSlopes)
{
    for (const Fraction& f : fractions) {
        constexpr int groups = 9;
        std::vector<Tzo8u> flat(f.before + groups * f.pixels + f.behind, 201), slope(flat.size());
        // The longest line has 3 + 90 + 3 = 96 pixels, so the slope ends at 190 and does not wrap
        // in 8 bits.
        for (std::size_t i = 0; i < slope.size(); ++i) slope[i] = static_cast<Tzo8u>(2 * i);
        EXPECT_EQ(std::vector<Tzo8u>(groups * f.results, 201), decimate(f, flat, true, 1)) << f.code;

        // Results lie evenly, symmetrically to the group.
        const std::vector<Tzo8u> kept = decimate(f, slope, true, 1);
        // Each result stands for `apart` pixels and lies in their middle. For a half, result 0
        // lies at 4 + 0.5 * 2 - 0.5 = 4.5, between pixels of 8 and 10, so 9 is expected.
        const double apart = static_cast<double>(f.pixels) / f.results;
        for (int i = 0; i < int(kept.size()); ++i)
            EXPECT_NEAR(2 * (f.before + (i + 0.5) * apart - 0.5), kept[i], 1) << f.code << " " << i;
    }
}

TEST(DecimateFilter, EdgesOvershootAndSaturate)
{
    // The line is 0 to the end of the first group and 255 from there on. Results of the first
    // group are dropped, so the comparison starts right behind the edge: 2 of 3 results remain for
    // a half, 6 of 9 for three quarters.
    const auto edge = [](const Fraction& f) {
        std::vector<Tzo8u> line(f.before + 3 * f.pixels + f.behind, 255);
        std::fill_n(line.begin(), f.before + f.pixels, 0);
        std::vector<Tzo8u> kept = decimate(f, line, true, 1);
        return std::vector<Tzo8u>(kept.begin() + f.results, kept.end());
    };
    EXPECT_EQ((std::vector<Tzo8u>{241, 255}), edge(fractions[0]));
    EXPECT_EQ((std::vector<Tzo8u>{246, 255, 255, 255, 255, 255}), edge(fractions[4]));
}

TEST(DecimateFilter, Statuses)
{
    for (const auto filter : {tzoiDecimateFilterRow_8u_C1R, tzoiDecimateFilterColumn_8u_C1R}) {
        const Tzo8u src[1] = {9};
        Tzo8u dst[1] = {5};
        // Some calls spoil two arguments at once, which fixes the order of the checks: pointers,
        // steps, size, fraction.
        EXPECT_EQ(StatusNullPointer, filter(src, 0, {1, 1}, nullptr, 1, 0));
        EXPECT_EQ(StatusBadStep, filter(src, 0, {0, 1}, dst, 1, 0));
        EXPECT_EQ(StatusBadStep, filter(src, 1, {1, 1}, dst, -1, 0));
        EXPECT_EQ(StatusBadSize, filter(src, 1, {1, 0}, dst, 1, 9));
        EXPECT_EQ(StatusBadFraction, filter(src, 1, {1, 1}, dst, 1, 5));
        EXPECT_EQ(StatusBadFraction, filter(src, 1, {1, 1}, dst, 1, -1));
        EXPECT_EQ(StatusOk, filter(src, 1, {1, 1}, dst, 1, 0)); // less than a group
        // No result was due, so the old value has to stay.
        EXPECT_EQ(5, dst[0]);
    }
}

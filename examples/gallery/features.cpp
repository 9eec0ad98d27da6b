/*
 * Shows two descriptions of local structure, both computed from the green channel as a grey
 * picture. Both exhibits replace dst by a picture with one channel. The directions come from a
 * histogram of gradients for each cell, whose strongest bin is drawn as a line.
 */
#include "gallery.h"

#include <algorithm>
#include <cmath>
#include <numbers>

static Picture greyOf(const Picture& src)
{
    Picture grey(src.size, 1);
    tzoiCopy_8u_C3C1R(src + 1, src.step, grey, grey.step, src.size);
    return grey;
}

// The main direction of the edges in each cell of 8 x 8 pixels, as a line.
static void drawDirections(const Picture& src, Picture& dst)
{
    constexpr int cell = 8, block = 2 * cell, bins = 9;
    const Picture grey = greyOf(src);
    // Whole blocks alone are described; up to 15 columns and rows at the right and bottom stay
    // black.
    const int across = grey.size.width / block, down = grey.size.height / block;
    const TzoHogParams params = {0, cell, block, block, bins, 8, 0.4F, {across * block, down * block}};
    int planSize, bufferSize;
    tzoiHOGGetSize(&params, &planSize);
    std::vector<Tzo8u> memory(planSize);
    auto* const plan = reinterpret_cast<TzoHogPlan*>(memory.data());
    tzoiHOGInit(&params, plan);
    // The buffer size is read from the plan, so the plan must be initialised first. The plan lies
    // in memory, which has to live until the HOG call is done.
    tzoiHOGGetBufferSize(plan, grey.size, &bufferSize);
    std::vector<Tzo8u> buffer(bufferSize);
    // The blocks do not overlap, so each cell occurs once: 160 x 120 pixels give 10 * 7 blocks and
    // 2520 values.
    std::vector<Tzo32f> descriptor(across * down * 4 * bins);
    tzoiHOG_8u32f_C1R(grey, grey.step, grey.size, nullptr, 1, descriptor.data(), plan, TzoBorderReplicate, 0,
                      buffer.data());

    dst = Picture(src.size, 1);
    std::fill_n(dst.pixels.get(), dst.step * dst.size.height, 0);
    for (int i = 0; i < across * down * 4;
         ++i) { // the cells of a block: upper left, lower left, upper right, lower right
        const auto* const first = &descriptor[i * bins];
        const auto* const strongest = std::max_element(first, first + bins);
        // For i = 6, block 1 and cell 2, this is (24, 0): the upper right cell of the second
        // block.
        const int x = i / 4 % across * block + i % 4 / 2 * cell, y = i / 4 / across * block + i % 2 * cell;
        // The middle of a bin 20 degrees wide, turned by 90 because an edge runs across its
        // gradient: bin 0 gives 100 degrees.
        const double angle =
            (strongest - first + 0.5) * std::numbers::pi / bins + std::numbers::pi / 2; // of the edge
        // From the centre at 4, a reach of 3.5 stays within the cell's 8 pixels.
        for (double r = -3.5; r <= 3.5; r += 0.25) {
            const int column = static_cast<int>(x + 4 + r * std::cos(angle)),
                      row = static_cast<int>(y + 4 + r * std::sin(angle));
            dst[row * dst.step + column] = static_cast<Tzo8u>(std::min(255.0F, 600 * *strongest));
        }
    }
}

static const Room room("Features", {
                                       {"Local binary patterns, 3 x 3",
                                        [](const Picture& src, Picture& dst) {
                                            dst = greyOf(src);
                                            // A second copy, because the filter reads neighbours
                                            // that dst would already have overwritten.
                                            const Picture grey = greyOf(src);
                                            tzoiLBPImage3x3_8u_C1R(grey, grey.step, dst, dst.step, dst.size,
                                                                   TzoBorderReplicate, 0);
                                        }},
                                       {"Directions of edges", drawDirections},
                                   });

/*
 * Shows convolutions with different kernels. Most go through one helper, which copies the picture
 * and then filters just the part where the kernel fits. The last lets the library extend the
 * picture at its borders and so needs a plan and a buffer, but leaves no frame.
 */
#include "gallery.h"

namespace {

// The kernel reaches beyond the pixels that it computes, so the picture keeps a frame of its own pixels.
template <class Filter, class K, class... Divisor>
void filter(const Picture& src, Picture& dst, Filter filter, const std::vector<K>& kernel, TzoExtent size,
            Divisor... divisor)
{
    // Half the kernel on each side: 9 x 9 leaves a frame of 4 pixels, 25 x 1 leaves 12 columns at
    // the left and right and no rows.
    const int x = size.width / 2, y = size.height / 2;
    const TzoExtent inside{src.size.width - 2 * x, src.size.height - 2 * y};
    tzoiCopy_8u_C3R(src, src.step, dst, dst.step, src.size);
    // Integer kernels bring a divisor, float kernels none, so the pack may be empty. The kernel
    // must hold width * height values.
    filter(src + y * src.step + 3 * x, src.step, dst + y * dst.step + 3 * x, dst.step, inside, kernel.data(),
           size, {x, y}, divisor...);
}

} // namespace

static const Room room(
    "Linear filters",
    {
        {"Blurred, 9 x 9",
         [](const Picture& src, Picture& dst) {
             filter(src, dst, tzoiFilter32f_8u_C3R, std::vector<Tzo32f>(81, 1.0F / 81), {9, 9});
         }},
        {"Sharpened",
         [](const Picture& src, Picture& dst) {
             // The weights add up to 1, so even areas keep their brightness and just differences
             // grow.
             filter(src, dst, tzoiFilter_8u_C3R, std::vector<Tzo32s>{0, -1, 0, -1, 5, -1, 0, -1, 0}, {3, 3},
                    1);
         }},
        {"Embossed",
         [](const Picture& src, Picture& dst) {
             // These also add up to 1. Opposite signs in opposite corners make slopes look lit
             // from one side.
             filter(src, dst, tzoiFilter_8u_C3R, std::vector<Tzo32s>{2, 1, 0, 1, 1, -1, 0, -1, -2}, {3, 3},
                    1);
         }},
        {"Moved by hand, 25 x 1",
         [](const Picture& src, Picture& dst) {
             filter(src, dst, tzoiFilter32f_8u_C3R, std::vector<Tzo32f>(25, 1.0F / 25), {25, 1});
         }},
        {"Blurred to the very edge, 25 x 25",
         [](const Picture& src, Picture& dst) {
             const TzoExtent kernel{25, 25};
             const std::vector<Tzo16s> ones(25 * 25, 1);
             int planSize, bufferSize;
             // The sizes come first, then the memory, then the plan made in it. The divisor of 25
             // * 25 turns the sum of ones into a mean.
             tzoiFilterBorderGetSize(kernel, src.size, TzoPixel8u, TzoPixel16s, 3, &planSize, &bufferSize);
             std::vector<Tzo8u> memory(planSize), buffer(bufferSize);
             auto* const plan = reinterpret_cast<TzoFilterBorderPlan*>(memory.data());
             tzoiFilterBorderInit_16s(ones.data(), kernel, 25 * 25, TzoPixel8u, 3, TzoRoundHalfEven, plan);
             // The call asks for a border colour, which repeating the edge pixels does not need.
             const Tzo8u unused[3] = {};
             tzoiFilterBorder_8u_C3R(src, src.step, dst, dst.step, src.size, TzoBorderReplicate, unused, plan,
                                     buffer.data());
         }},
    });

/*
 * Shows what the compositing operators do with two half-transparent images. Each exhibit builds
 * both images with an alpha channel, combines them with its operator, and drops the alpha again
 * for display.
 */
#include "gallery.h"

#include <algorithm>
#include <cmath>

// The picture as the first image, and a disc of one colour as the second. Both fade out towards their edges.
static Exhibit both(std::string caption, TzoCompositeOp operation)
{
    // The operation is captured by value, because the lambda runs after this function has
    // returned.
    return {caption, [operation](const Picture& src, Picture& dst) {
                const TzoExtent size = src.size;
                Picture first(size, 4), second(size, 4), result(size, 4);
                const int order[] = {0, 1, 2, 3};
                tzoiSwapChannels_8u_C3C4R(src, src.step, first, first.step, size, order, 255);
                // The alpha of a disc with a radius of 0.35 widths. It is opaque up to three
                // quarters of the radius and then falls evenly to 0. At a width of 400 the radius
                // is 140: 255 up to 105 pixels from the centre, 127 at 122.5.
                const auto disc = [&](int x, int y, double centre) {
                    const double across = x - centre * size.width, down = y - 0.5 * size.height;
                    const double inside = 1 - std::hypot(across, down) / (0.35 * size.width);
                    return static_cast<Tzo8u>(255 * std::clamp(4 * inside, 0.0, 1.0));
                };
                for (int y = 0; y < size.height; ++y)
                    for (int x = 0; x < size.width; ++x) {
                        const Tzo8u blue[] = {40, 90, 200, disc(x, y, 0.65)};
                        // Replaces the 255 that the channel swap put here, so it must come after
                        // the swap.
                        first[y * first.step + 4 * x + 3] = disc(x, y, 0.35);
                        std::copy_n(blue, 4, second + y * second.step + 4 * x);
                    }
                tzoiAlphaComp_8u_AC4R(first, first.step, second, second.step, result, result.step, size,
                                      operation);
                tzoiCopy_8u_AC4C3R(result, result.step, dst, dst.step, size);
            }};
}

static const Room room("Alpha compositing", {
                                                both("Over", TzoCompositeOver),
                                                both("In", TzoCompositeIn),
                                                both("Out", TzoCompositeOut),
                                                both("Atop", TzoCompositeAtop),
                                                both("Xor", TzoCompositeXor),
                                                both("Plus", TzoCompositePlus),
                                            });

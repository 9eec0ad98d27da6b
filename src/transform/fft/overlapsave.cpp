// The cost model of overlap-save: which tiles are quickest.
#include "transform/fft/overlapsave.h"

#include <bit>

namespace tzo::transform {
namespace {

// A division of one axis into tiles: their number, the results of each, and the length of its transform.
struct Cut {
    std::int64_t tiles, step, length;
};

// The divisions worth trying: from transforms of which a third is of use, to those that outgrow the caches.
class Cuts {
public:
    Cuts(std::int64_t image, std::int64_t kernel, std::int64_t results, std::int64_t first)
    {
        if (kernel > longestKernel) return;
        // Transforms are cyclic, so the zeros before a whole line also serve as those behind it.
        const std::int64_t shared = std::min(-first, first + results + kernel - 1 - image);
        const std::int64_t whole = fastLength(results + kernel - 1 - shared);
        const std::int64_t longest = std::max<std::int64_t>(4 * kernel, 512);
        for (std::int64_t length = fastLength(std::max<std::int64_t>(kernel + kernel / 2, 16));
             length < whole && length <= longest; length = fastLength(length + 1)) {
            const std::int64_t tiles = divideUp(results, length - kernel + 1),
                               step = divideUp(results, tiles);
            if (count == 0 || tiles < cuts[count - 1].tiles)
                cuts[count++] = {tiles, step, fastLength(step + kernel - 1)};
        }
        if (whole <= longest) cuts[count++] = {1, results, whole};
    }

    const Cut* begin() const { return cuts; }
    const Cut* end() const { return cuts + count; }

private:
    static constexpr std::int64_t longestKernel = 1 << 28;

    Cut cuts[32]; // five fast lengths in each of at most five octaves, and the ends
    int count = 0;
};

// Measured times; what counts is how they compare with the estimates for direct summation.
constexpr int perCall = 1'000'000, perTransform = 150'000, perRow = 6'000, perTwiddle = 25'000;

// Of one transform. Rows and columns go through it in whole registers, however few they are.
Picoseconds transformTime(std::int64_t width, std::int64_t height, int valueBytes)
{
    const std::int64_t lanes = sizeof(Register<Tzo32f>) / valueBytes;
    const Picoseconds values = width * roundUp(height, 2 * lanes) + roundUp(width + 2, 2 * lanes) * height;
    const int cacheMisses = std::max<int>(std::bit_width(std::uint64_t(width * height)) - 14, 0);
    return values * (valueBytes * (56 + 6 * cacheMisses)) + height * perRow + perTransform;
}

} // namespace

Correlation::Correlation(TzoExtent image, TzoExtent kernel, TzoAlgorithmWord shape)
    : image(image),
      kernel(kernel),
      width(image.width),
      height(image.height),
      first{-(kernel.width / 2), -(kernel.height / 2)}
{
    if (shape == TzoResultSame) return;
    const bool isFull = shape == TzoResultFull;
    width += isFull ? kernel.width - 1 : 1 - kernel.width;
    height += isFull ? kernel.height - 1 : 1 - kernel.height;
    first = isFull ? TzoCoord{1 - kernel.width, 1 - kernel.height} : TzoCoord{0, 0};
}

Tiling quickestTiling(const Correlation& geometry, int valueBytes, std::optional<Picoseconds> limit)
{
    Tiling best;
    if (limit && *limit <= perCall) return best;
    const Cuts horizontalCuts(geometry.image.width, geometry.kernel.width, geometry.width, geometry.first.x);
    const Cuts verticalCuts(geometry.image.height, geometry.kernel.height, geometry.height, geometry.first.y);
    for (const Cut& horizontal : horizontalCuts)
        for (const Cut& vertical : verticalCuts) {
            const Picoseconds transforms = Picoseconds(horizontal.tiles) * vertical.tiles * 2 + 1;
            const Picoseconds time =
                transforms * transformTime(horizontal.length, vertical.length, valueBytes) +
                (horizontal.length + vertical.length) * perTwiddle + perCall;
            if (limit && time >= *limit) continue;
            limit = time;
            best = {{static_cast<int>(horizontal.step), static_cast<int>(vertical.step)},
                    {static_cast<int>(horizontal.length), static_cast<int>(vertical.length)}};
        }
    return best;
}

} // namespace tzo::transform

/* Where does a template lie in a picture? The correlation coefficient finds it whatever its brightness and
   contrast. */
#include "example.h"

int main(void)
{
    Gray picture = newGray(320, 240, 0), pattern = newGray(32, 24, 0);
    unsigned seed = 1;
    CHECK(tzoiAddRandUniform_Direct_8u_C1IR(picture.pixels, picture.step, picture.size, 0, 255, &seed));
    /* A copy of the part at (200, 70), half as bright. */
    CHECK(tzoiRShiftC_8u_C1R(pixelAt(picture, 200, 70), picture.step, 1, pattern.pixels, pattern.step,
                             pattern.size));

    /* "Valid": one score for each position at which the whole template lies inside the picture. */
    const TzoExtent positions = {picture.size.width - pattern.size.width + 1,
                                 picture.size.height - pattern.size.height + 1};
    int scoreStep;
    Tzo32f* scores = tzoiMalloc_32f_C1(positions.width, positions.height, &scoreStep);
    CHECK(tzoiCrossCorrValid_NormLevel_8u32f_C1R(picture.pixels, picture.step, picture.size, pattern.pixels,
                                                 pattern.step, pattern.size, scores, scoreStep));
    Tzo32f best;
    int x, y;
    CHECK(tzoiMaxIndx_32f_C1R(scores, scoreStep, positions, &best, &x, &y));

    printf("found at (%d, %d), coefficient %.4f\n", x, y, best);
    tzoiFree(scores);
    tzoiFree(pattern.pixels);
    tzoiFree(picture.pixels);
    return x == 200 && y == 70 && best > 0.99 ? EXIT_SUCCESS : EXIT_FAILURE;
}

/* A Gaussian blur of a whole picture. The 5 x 5 filter reads two pixels beyond each side of its region, so
   the picture first gets a margin. */
#include "example.h"

int main(void)
{
    const int margin = 2;
    Gray picture = newGray(640, 480, 200);
    CHECK(
        tzoiSet_8u_C1R(0, picture.pixels, picture.step, (TzoExtent){320, 480})); /* the left half is black */

    Gray padded = newGray(picture.size.width + 2 * margin, picture.size.height + 2 * margin, 0);
    CHECK(tzoiCopyReplicateBorder_8u_C1R(picture.pixels, picture.step, picture.size, padded.pixels,
                                         padded.step, padded.size, margin, margin));
    CHECK(tzoiFilterGauss_8u_C1R(pixelAt(padded, margin, margin), padded.step, picture.pixels, picture.step,
                                 picture.size, TzoMask5x5));

    const int edge = *pixelAt(picture, 320, 0), corner = *pixelAt(picture, 639, 479);
    printf("the edge is soft (%d), the corner as bright as before (%d)\n", edge, corner);
    tzoiFree(padded.pixels);
    tzoiFree(picture.pixels);
    return 0 < edge && edge < 200 && corner == 200 ? EXIT_SUCCESS : EXIT_FAILURE;
}

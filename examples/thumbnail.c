/* A thumbnail at 8:1. tzoiResizeLanczos would read 6 of every 8 columns and alias; the antialiasing resize
   widens its filter to cover them all. */
#include "example.h"

int main(void)
{
    Gray picture = newGray(1200, 800, 0), thumbnail = newGray(150, 100, 0);
    for (int x = 0; x < picture.size.width; x += 3) /* stripes too fine for the thumbnail, 85 on average */
        CHECK(tzoiSet_8u_C1R(255, pixelAt(picture, x, 0), picture.step, (TzoExtent){1, picture.size.height}));

    /* The plan serves every picture of this size. */
    const Tzo32u antialiasing = 1, lobes = 3, channels = 1;
    int planBytes, initBytes, bufferBytes;
    CHECK(tzoiResizeGetSize_8u(picture.size, thumbnail.size, TzoInterpLanczos, antialiasing, &planBytes,
                               &initBytes));
    TzoResizePlan* plan = malloc(planBytes);
    Tzo8u* initBuffer = malloc(initBytes);
    CHECK(tzoiResizeAntialiasingLanczosInit(picture.size, thumbnail.size, lobes, plan, initBuffer));
    free(initBuffer);

    CHECK(tzoiResizeGetBufferSize_8u(plan, thumbnail.size, channels, &bufferBytes));
    Tzo8u* buffer = malloc(bufferBytes);
    CHECK(tzoiResizeAntialiasing_8u_C1R(picture.pixels, picture.step, thumbnail.pixels, thumbnail.step,
                                        (TzoCoord){0, 0}, thumbnail.size, TzoBorderReplicate, NULL, plan,
                                        buffer));

    Tzo8u darkest, brightest;
    CHECK(tzoiMinMax_8u_C1R(pixelAt(thumbnail, 5, 5), thumbnail.step, (TzoExtent){140, 90}, &darkest,
                            &brightest));
    printf("the stripes have become an even gray: %d to %d\n", darkest, brightest);
    free(buffer);
    free(plan);
    tzoiFree(thumbnail.pixels);
    tzoiFree(picture.pixels);
    return darkest >= 84 && brightest <= 86 ? EXIT_SUCCESS : EXIT_FAILURE;
}

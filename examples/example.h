/* What the examples share. Each makes its own picture, does one job, and fails unless the result is right. */
#ifndef EXAMPLE_H
#define EXAMPLE_H

#include <stdio.h>
#include <stdlib.h>
#include <tzoi.h>

/* Ends the program unless a call returns StatusOk. tzoi/types.h explains the numbers. */
#define CHECK(call) checkStatus(call, __FILE__, __LINE__)
static inline void checkStatus(TzoResultCode status, const char* file, int line)
{
    if (status == StatusOk) return;
    fprintf(stderr, "%s:%d: status %d\n", file, line, status);
    exit(EXIT_FAILURE);
}

/* A gray image. Pixel (x, y) is pixels[y * step + x]. Release it with tzoiFree(image.pixels). */
typedef struct {
    Tzo8u* pixels;
    int step;
    TzoExtent size;
} Gray;

static inline Gray newGray(int width, int height, Tzo8u value)
{
    Gray image = {NULL, 0, {width, height}};
    image.pixels = tzoiMalloc_8u_C1(width, height, &image.step);
    CHECK(tzoiSet_8u_C1R(value, image.pixels, image.step, image.size)); /* StatusNullPointer without memory */
    return image;
}

/* A region is a pointer to its first pixel, with the step of its image. */
static inline Tzo8u* pixelAt(Gray image, int x, int y) { return image.pixels + y * image.step + x; }

#endif

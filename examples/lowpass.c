/* A low-pass filter in the frequency domain. The mask is written as a whole complex spectrum, where
   frequencies are easy to find, and then packed like the picture's spectrum. */
#include "example.h"

#include <math.h>

enum { width = 120, height = 90 };
static Tzo32f picture[height][width], spectrum[height][width], mask[height][width];
static Tzo32fc wholeMask[height][width];

/* Cycles per pixel at index i of n. The second half of a spectrum holds the negative frequencies. */
static double frequency(int i, int n) { return (double)(i <= n / 2 ? i : i - n) / n; }

static double slowWave(int x, int y)
{
    return 100 + 50 * cos(2 * acos(-1) * (3.0 * x / width + 2.0 * y / height));
}

int main(void)
{
    const TzoExtent size = {width, height};
    const int step = sizeof(picture[0]);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) picture[y][x] = (Tzo32f)slowWave(x, y) + ((x + y) % 2 ? 30 : -30);

    const double cutoff = 0.1;
    for (int v = 0; v < height; ++v)
        for (int u = 0; u < width; ++u)
            wholeMask[v][u] = (Tzo32fc){hypot(frequency(u, width), frequency(v, height)) <= cutoff, 0};
    CHECK(tzoiCplxExtendToPack_32fc32f_C1R(*wholeMask, sizeof(wholeMask[0]), size, *mask, step));

    TzoDFTPlan2D* plan;
    CHECK(tzoiDFTInitAlloc_R_32f(&plan, size, TzoDivideInverse, TzoHintNone));
    CHECK(tzoiDFTFwd_RToPack_32f_C1R(*picture, step, *spectrum, step, plan, NULL));
    CHECK(tzoiMulPack_32f_C1IR(*mask, step, *spectrum, step, size));
    CHECK(tzoiDFTInv_PackToR_32f_C1R(*spectrum, step, *picture, step, plan, NULL));
    CHECK(tzoiDFTFree_R_32f(plan));

    double error = 0;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) error = fmax(error, fabs(picture[y][x] - slowWave(x, y)));
    printf("the checkerboard is gone, the slow wave is left: off by %.5f\n", error);
    return error < 0.001 ? EXIT_SUCCESS : EXIT_FAILURE;
}

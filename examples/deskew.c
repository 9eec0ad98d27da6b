/* A page that was scanned askew, straightened. Of the angles tried, the right one makes the rows differ most:
   each is then all text or all paper (the projection profile). */
#include "example.h"

/* Warps leave alone what no source pixel reaches, so the destination is made white first. */
static void rotate(Gray src, Gray dst, double degrees)
{
    const TzoRegion whole = {0, 0, src.size.width, src.size.height};
    CHECK(tzoiSet_8u_C1R(255, dst.pixels, dst.step, dst.size));
    CHECK(tzoiRotateCenter_8u_C1R(src.pixels, src.size, src.step, whole, dst.pixels, dst.step, whole, degrees,
                                  (whole.width - 1) / 2.0, (whole.height - 1) / 2.0, TzoInterpLinear));
}

static double contrastOfRows(Gray page)
{
    double squares = 0;
    for (int y = 0; y < page.size.height; ++y) {
        double mean;
        CHECK(tzoiMean_8u_C1R(pixelAt(page, 0, y), page.step, (TzoExtent){page.size.width, 1}, &mean));
        squares += (255 - mean) * (255 - mean);
    }
    return squares;
}

int main(void)
{
    Gray page = newGray(300, 200, 255), scan = newGray(300, 200, 255);
    for (int y = 40; y < 160; y += 12) /* lines of text */
        CHECK(tzoiSet_8u_C1R(0, pixelAt(page, 40, y), page.step, (TzoExtent){220, 4}));
    rotate(page, scan, 2.5);

    double best = 0, bestContrast = 0;
    for (double degrees = -5; degrees <= 5; degrees += 0.5) {
        rotate(scan, page, degrees);
        const double contrast = contrastOfRows(page);
        if (contrast > bestContrast) best = degrees, bestContrast = contrast;
    }
    rotate(scan, page, best);

    printf("rotated by %g degrees\n", best);
    tzoiFree(scan.pixels);
    tzoiFree(page.pixels);
    return best == -2.5 ? EXIT_SUCCESS : EXIT_FAILURE;
}

/* A resize in tiles, on the caller's threads. All threads read one plan; each has a buffer of its own.

   Every tile takes the border mode of the whole picture. Inner tiles need no InMemory flags: the plan knows
   where the picture ends, and reads the source beyond a tile wherever there is some. */
#include "example.h"

#include <pthread.h>

enum { tileCount = 4 };

typedef struct {
    const TzoResizePlan* plan;
    Gray src, dst;
    TzoCoord offset; /* in the destination */
    TzoExtent size;
} Tile;

static void* resizeTile(void* argument)
{
    const Tile* tile = argument;
    int bufferBytes;
    TzoCoord from;
    CHECK(tzoiResizeGetBufferSize_8u(tile->plan, tile->size, 1, &bufferBytes));
    CHECK(tzoiResizeGetSrcOffset_8u(tile->plan, tile->offset, &from));
    Tzo8u* buffer = malloc(bufferBytes);
    CHECK(tzoiResizeLinear_8u_C1R(pixelAt(tile->src, from.x, from.y), tile->src.step,
                                  pixelAt(tile->dst, tile->offset.x, tile->offset.y), tile->dst.step,
                                  tile->offset, tile->size, TzoBorderReplicate, NULL, tile->plan, buffer));
    free(buffer);
    return NULL;
}

int main(void)
{
    Gray src = newGray(500, 300, 0), tiled = newGray(800, 600, 0), whole = newGray(800, 600, 0);
    CHECK(tzoiImageJaehne_8u_C1R(src.pixels, src.step, src.size));

    int planBytes, initBytes;
    CHECK(tzoiResizeGetSize_8u(src.size, tiled.size, TzoInterpLinear, 0, &planBytes, &initBytes));
    TzoResizePlan* plan = malloc(planBytes);
    CHECK(tzoiResizeLinearInit_8u(src.size, tiled.size, plan));

    Tile tiles[tileCount];
    pthread_t threads[tileCount];
    for (int i = 0; i < tileCount; ++i) {
        tiles[i] = (Tile){plan, src, tiled, {i % 2 * 400, i / 2 * 300}, {400, 300}};
        if (pthread_create(&threads[i], NULL, resizeTile, &tiles[i])) return EXIT_FAILURE;
    }
    for (int i = 0; i < tileCount; ++i) pthread_join(threads[i], NULL);

    double difference;
    resizeTile(&(Tile){plan, src, whole, {0, 0}, whole.size});
    CHECK(
        tzoiNormDiff_Inf_8u_C1R(tiled.pixels, tiled.step, whole.pixels, whole.step, whole.size, &difference));
    printf("%d tiles differ from one call by %g\n", tileCount, difference);
    free(plan);
    tzoiFree(whole.pixels);
    tzoiFree(tiled.pixels);
    tzoiFree(src.pixels);
    return difference == 0 ? EXIT_SUCCESS : EXIT_FAILURE;
}

// tzoiMalloc and tzoiFree: memory for images.
#include "tzoi/memory.h"

#include "frame/image.h"
#include "tzocore.h"

namespace tzo {
namespace {

void* allocateImage(int width, int height, int pixelBytes, int* pStep)
{
    if (!pStep) return nullptr;
    *pStep = 0;
    if (width < 1 || height < 1) return nullptr;

    constexpr Tzo64s alignment = 64;
    const Tzo64s step = (Tzo64s{width} * pixelBytes + alignment - 1) / alignment * alignment;
    if (step > INT32_MAX) return nullptr;
    *pStep = static_cast<int>(step);
    return tzoMalloc(step * height);
}

} // namespace
} // namespace tzo

#define TZO_MALLOC(name, T, layout)                                                                          \
    T* TZO_CALL name(int width, int height, int* pStep)                                                      \
    {                                                                                                        \
        return static_cast<T*>(tzo::allocateImage(width, height, tzo::layout::channels * sizeof(T), pStep)); \
    }
#include "library/malloc.inc"

void TZO_CALL tzoiFree(void* image) { tzoFree(image); }

// tzoiMalloc and tzoiFree: memory for images.
#include "tzoi/memory.h"

#include "frame/image.h"
#include "frame/memory/bytes.h"
#include "tzocore.h"

namespace tzo::library {
namespace {

// Rows begin at multiples of 64 bytes from the first one.
constexpr Tzo64s rowAlignment = 64;

// A null result means failure. For a bad size or an excessive step, *pStep is left at 0; it is set
// before the memory is requested, so the pointer alone tells whether that succeeded.
void* allocateImage(int width, int height, int pixelBytes, int* pStep)
{
    if (!pStep) return nullptr;
    *pStep = 0;
    if (width < 1 || height < 1) return nullptr;

    // Computed in 64 bits, so that wide rows cannot overflow before the check: 100 pixels of 3
    // bytes give 300, rounded up to 320.
    const Tzo64s step = roundUp(Tzo64s{width} * pixelBytes, rowAlignment);
    if (step > INT32_MAX) return nullptr;
    *pStep = static_cast<int>(step);
    return tzoMalloc(step * height);
}

} // namespace
} // namespace tzo::library

using namespace tzo;
using namespace tzo::library;

#define TZO_MALLOC(name, T, layout)                                                                          \
    T* TZO_CALL name(int width, int height, int* pStep)                                                      \
    {                                                                                                        \
        return static_cast<T*>(allocateImage(width, height, layout::channels * sizeof(T), pStep));           \
    }
#include "library/malloc.inc"

void TZO_CALL tzoiFree(void* image) { tzoFree(image); }

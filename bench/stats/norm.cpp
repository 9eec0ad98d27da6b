// Norms, beside the speed of reading.
#include "bench.h"

using namespace tzo::bench;

// __VA_OPT__ puts a comma after norm only when further arguments follow, so one macro serves calls
// with and without a hint. norm has room for four channels, the most that the layouts' leading A
// stands for.
#define TZO_NORM_OF(name, T, layout, ...)                                                                    \
    TZO_BENCH(name)                                                                                          \
    {                                                                                                        \
        const Picture<T> src(size, #layout[0] == 'A' ? 4 : #layout[1] - '0', 1);                             \
        Tzo64f norm[4];                                                                                      \
        measureReading(state, src, [&] { name(src, src.step, size, norm __VA_OPT__(, ) __VA_ARGS__); });     \
    }
// kind takes no part in the expansion: the name alone decides which function runs.
#define TZO_NORM(name, kind, T, layout) TZO_NORM_OF(name, T, layout)
#define TZO_NORM_HINT(name, kind, T, layout) TZO_NORM_OF(name, T, layout, TzoHintNone)
#include "stats/norm.inc"

// The yardstick reads both images.
#define TZO_NORM_OF_TWO(name, T, layout, ...)                                                                \
    TZO_BENCH(name)                                                                                          \
    {                                                                                                        \
        const int channels = #layout[0] == 'A' ? 4 : #layout[1] - '0';                                       \
        const Picture<T> both({size.width, 2 * size.height}, channels, 1);                                   \
        const T* const second = both + both.bytes / 2 / int{sizeof(T)};                                      \
        Tzo64f norm[4];                                                                                      \
        measureReading(state, both, [&] {                                                                    \
            name(both, both.step, second, both.step, size, norm __VA_OPT__(, ) __VA_ARGS__);                 \
        });                                                                                                  \
    }
// Both images lie in one picture of twice the height, and second points at its lower half. The
// byte count is halved and then divided by the sample size, because pointer steps count samples:
// 640 x 480 pixels of three 16-bit channels make 3686400 bytes for both, so second starts 921600
// samples in, which is 640 * 480 * 3. Both halves share one step.
#define TZO_NORM_DIFF(name, kind, T, layout) TZO_NORM_OF_TWO(name, T, layout)
#define TZO_NORM_DIFF_HINT(name, kind, T, layout) TZO_NORM_OF_TWO(name, T, layout, TzoHintNone)
// A relative norm takes the same arguments as the norm of a difference, so both go through the
// same macro.
#define TZO_NORM_REL(name, kind, T, layout) TZO_NORM_OF_TWO(name, T, layout)
#define TZO_NORM_REL_HINT(name, kind, T, layout) TZO_NORM_OF_TWO(name, T, layout, TzoHintNone)
#include "stats/normdiff.inc"
#include "stats/normrel.inc"

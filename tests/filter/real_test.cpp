#include "tzoi/filter.h"

#include "filter/linear_test.h"

using namespace tzo::test;

#define TZO_FILTER(name, S, D, layout, K)                                                                    \
    checkFilter<tzo::layout, S, D, K>(#name, {1, 1}, name);                                                  \
    checkStatuses<tzo::layout, S, D, K>(#name, false, 3, name);
#define TZO_FILTER_64F(name)                                                                                 \
    checkFilter<tzo::C1, Tzo64f, Tzo64f, Tzo64f>(                                                            \
        #name, {1, 1}, [](auto... arguments) { return name(arguments..., nullptr); });
#define TZO_FILTER_64F_SIZE(name)
#define TZO_FILTER_ROW(name, T, layout, K)                                                                   \
    {                                                                                                        \
        const auto call = [](const T* src, int srcStep, T* dst, int dstStep, TzoExtent size, const K* k,     \
                             TzoExtent kernel, TzoCoord anchor) {                                            \
            return name(src, srcStep, dst, dstStep, size, k, kernel.width, anchor.x);                        \
        };                                                                                                   \
        checkFilter<tzo::layout, T, T, K>(#name, {1, 0}, call);                                              \
        checkStatuses<tzo::layout, T, T, K>(#name, false, 3, call);                                          \
    }
#define TZO_FILTER_COLUMN(name, T, layout, K)                                                                \
    {                                                                                                        \
        const auto call = [](const T* src, int srcStep, T* dst, int dstStep, TzoExtent size, const K* k,     \
                             TzoExtent kernel, TzoCoord anchor) {                                            \
            return name(src, srcStep, dst, dstStep, size, k, kernel.height, anchor.y);                       \
        };                                                                                                   \
        constexpr bool sizeFirst = tzo::layout::stride > 1 && !tzo::layout::keepsAlpha;                      \
        checkFilter<tzo::layout, T, T, K>(#name, {0, 1}, call);                                              \
        checkStatuses<tzo::layout, T, T, K>(#name, sizeFirst, 1, call);                                      \
    }

TEST(Filter, EveryForm){
#include "tzoi/filter.inc"
#include "tzoi/filter32f.inc"
} TEST(Filter, EveryRow){
#include "tzoi/filter_row.inc"
#include "tzoi/filter_row32f.inc"
} TEST(Filter, EveryColumn)
{
#include "tzoi/filter_column.inc"
#include "tzoi/filter_column32f.inc"
}

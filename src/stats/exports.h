// The export macro that tzoiNormDiff and tzoiNormRel share.
#pragma once

// `function` does the work; an optional last argument is the type of a hint, which is ignored.
#define TZO_NORM_OF_TWO(name, function, kind, T, layout, ...)                                                \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, TzoExtent roiSize, \
                                Tzo64f* norm __VA_OPT__(, ) __VA_ARGS__)                                     \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return function<kind, layout, T>({src1, src1Step}, {src2, src2Step}, roiSize, norm);                 \
    }

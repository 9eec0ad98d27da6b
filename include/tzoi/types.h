/* What all functions share: pixel types, sizes, statuses and argument codes. tzoi.h has the conventions.

   The library's names begin with tzo, Tzo or TZO, except for three groups of constants that a program must
   not define again: Status* and Warning* below, and CopyNonTemporal* in copy.h. */
#ifndef TZOI_TYPES_H
#define TZOI_TYPES_H

/* Short types stay on one line. */
/* clang-format off */

#include <stdint.h>

#define TZO_API __attribute__((visibility("default")))
#define TZO_CALL /* the calling convention of exported functions: the platform's own */

#ifdef __cplusplus
extern "C" {
#endif

/* One channel of a pixel. */
typedef uint8_t Tzo8u;
typedef int8_t Tzo8s;
typedef uint16_t Tzo16u;
typedef int16_t Tzo16s;
typedef uint32_t Tzo32u;
typedef int32_t Tzo32s;
typedef int64_t Tzo64s;
typedef float Tzo32f;
typedef double Tzo64f;

/* Complex values. */
typedef struct { Tzo16s re, im; } Tzo16sc;
typedef struct { Tzo16u re, im; } Tzo16uc;
typedef struct { Tzo32s re, im; } Tzo32sc;
typedef struct { Tzo32f re, im; } Tzo32fc;

/* The size of a region, in pixels. */
typedef struct { int32_t width, height; } TzoExtent;

/* A point or an offset, in pixels. */
typedef struct { int32_t x, y; } TzoCoord;

/* A rectangle, in pixels. */
typedef struct { int32_t x, y, width, height; } TzoRegion;

/* What every operation returns: 0, an error below 0 (no pixel was written), or a warning above 0 (the
   operation ran to its end). */
typedef int32_t TzoResultCode;
enum {
    StatusOk = 0,
    StatusBadArgument = -5,        /* a number outside its domain */
    StatusBadSize = -6,            /* a width or height below 1, or sizes that do not fit together */
    StatusBadRange = -7,           /* a lower bound above its upper bound */
    StatusNullPointer = -8,        /* a required pointer is null */
    StatusNoMemory = -9,           /* no memory for a work buffer or a plan */
    StatusDivisorConstZero = -10,  /* division by a constant that is zero */
    StatusOutOfRange = -11,        /* an argument outside the range that the function supports */
    StatusBadDataType = -12,       /* a TzoPixelType that the function does not accept */
    StatusEmptyValueRange = -13,   /* a value range whose maximum does not exceed its minimum */
    StatusBadStep = -14,           /* a step below 1, shorter than a row, or no whole number of elements */
    StatusOrderTooLarge = -15,     /* a transform order above the supported maximum */
    StatusBadScaleFlag = -16,      /* a TzoScalingFlag other than 1, 2, 4 or 8 */
    StatusBadSpecId = -17,         /* a plan or state of the wrong kind */
    StatusThresholdOrder = -18,    /* an upper threshold below its lower threshold */
    StatusMomentZero = -20,        /* the zero-order moment is zero */
    StatusBadAxis = -21,           /* an unknown mirror axis */
    StatusBadInterpolation = -22,  /* a TzoInterpMode that the function does not accept */
    StatusBadResizeFactor = -23,   /* a resize factor that the method does not accept */
    StatusBadCount = -26,          /* a count below 1; no function returns it */
    StatusBadMaskSize = -33,       /* a mask size or code that the function does not accept */
    StatusBadAnchor = -34,         /* an anchor outside its mask */
    StatusBadEpsilon = -36,        /* a negative epsilon */
    StatusStepBelowRow = -37,      /* a step that cannot hold the region's row */
    StatusBadChannel = -47,        /* a channel index or count outside the range of the function */
    StatusBadAlphaType = -50,      /* a TzoCompositeOp above 11 */
    StatusKernelDivisorZero = -51, /* a kernel divisor of 0 */
    StatusBadChannelCount = -53,   /* a number of channels that the function does not support */
    StatusSingularTransform = -56, /* transform coefficients that are singular */
    StatusRectTooSmall = -57,      /* a rectangle narrower or lower than 2 pixels */
    StatusBadQuad = -58,           /* a degenerate quadrangle */
    StatusZeroMask = -59,          /* a structuring element of zeros */
    StatusBadChannelOrder = -60,   /* a channel order that names no channel of the image */
    StatusTooFewLevels = -106,     /* a look-up table with fewer than 2 levels */
    StatusTooFewHistLevels = -107, /* a histogram with fewer than 2 levels */
    StatusStepNotMultiple = -108,  /* a step that is not a multiple of the element size */
    StatusBadNoise = -125,         /* a noise value outside [0, 1) */
    StatusResizeTooSmall = -201,   /* factors that would leave next to nothing of the picture */
    StatusQualityUndefined = -210, /* the quality index has a zero denominator; its result is NaN */
    StatusBadWeight = -211,        /* a centre weight below 1 */
    StatusBadFraction = -212,      /* a decimation fraction code outside 0 to 4 */
    StatusBadRoundMode = -213,     /* a TzoRounding other than 0, 1 or 2 */
    StatusBadBorder = -225,        /* a TzoBorderMode that the function does not accept */
    StatusOddSize = -227,          /* a size or offset that must be even is odd */
    StatusBadAlgType = -228,       /* an unknown TzoAlgorithmWord */
    StatusBadDirection = -231,     /* a warp direction other than 0 and 1 */
    StatusNotSupported = -9999,    /* a mode or combination that the function does not support */

    WarningNothingToDo = 1,       /* an empty size: no output */
    WarningSqrtNegative = 3,      /* a square root met negative input */
    WarningDivideByZero = 6,      /* a division met a zero divisor */
    WarningLogZero = 7,           /* a logarithm met zero */
    WarningLogNegative = 8,       /* a logarithm met negative input */
    WarningQuadNotAffine = 28,    /* a quadrangle that is no parallelogram */
    WarningNoIntersection = 29,   /* source and destination do not meet: nothing is written */
    WarningNoDestination = 30,    /* no destination pixel maps into the source */
    WarningOddWidth = 35,         /* an odd size or x where an even one is expected */
    WarningEvenWeight = 39,       /* an even weight counts as the next smaller odd one */
    WarningFlagIgnored = 46,      /* the chosen method ignores a flag */
    WarningSizeExceedsSpec = 48   /* an odd size or one beyond the plan's; histogram levels under 1 apart */
};

/* The element type that a plan or a size query is asked about. */
typedef int32_t TzoPixelType;
enum { TzoPixel8u = 1, TzoPixel16u = 5, TzoPixel16s = 7, TzoPixel32f = 13, TzoPixel64f = 19 };

/* Where a filter or a resize finds the pixels that it needs outside the source region. With a row a b c d:

       TzoBorderConstant       v v v | a b c d | v v v     v is the call's border value
       TzoBorderReplicate      a a a | a b c d | d d d
       TzoBorderMirror         d c b | a b c d | c b a
       TzoBorderMirrorRepeat   c b a | a b c d | d c b
       TzoBorderInMemory       the pixels that lie around the region, which must exist
       TzoBorderTransparent    for warps: destination pixels that have no source stay as they are

   For a whole picture, TzoBorderReplicate is the usual choice. For a tile, add the flag of each side where
   the picture goes on: there the real neighbours are read, and no seam shows. No tile may be narrower or
   lower than the margin that the filter reads. The upper left tile takes
   TzoBorderReplicate | TzoBorderRightInMemory | TzoBorderBottomInMemory.

   Each family says which modes it accepts. */
typedef int32_t TzoBorderMode;
enum {
    TzoBorderConstant = 0,
    TzoBorderReplicate = 1,
    TzoBorderMirror = 3,
    TzoBorderMirrorRepeat = 4,
    TzoBorderInMemory = 6,
    TzoBorderTransparent = 7,

    TzoBorderTopInMemory = 0x10,
    TzoBorderBottomInMemory = 0x20,
    TzoBorderLeftInMemory = 0x40,
    TzoBorderRightInMemory = 0x80
};

/* How results become integers: truncated, or to the nearest with ties to even or away from zero. */
typedef int32_t TzoRounding;
enum { TzoRoundToZero = 0, TzoRoundHalfEven = 1, TzoRoundHalfAway = 2 };

/* The direction of a ramp, and the axis of a mirror. */
typedef int32_t TzoAxis;
enum {
    TzoAxisHorizontal = 0,
    TzoAxisVertical = 1,
    TzoAxisBoth = 2,
    TzoAxisMainDiagonal = 3,
    TzoAxisSecondDiagonal = 4
};

/* How many pixels a decimating filter keeps. */
typedef int32_t TzoDecimateFraction;
enum {
    TzoDecimateHalf = 0,
    TzoDecimateThreeFifths = 1,
    TzoDecimateTwoThirds = 2,
    TzoDecimateSevenTenths = 3,
    TzoDecimateThreeQuarters = 4
};

/* How resizes and warps interpolate between source pixels. */
typedef int32_t TzoInterpMode;
enum {
    TzoInterpNearest = 1,
    TzoInterpLinear = 2,
    TzoInterpCubic = 4, /* four-point Lagrange */
    TzoInterpCubicBSpline = 5,
    TzoInterpCubicCatmullRom = 6, /* in plans: the cubic with the B and C given to the plan */
    TzoInterpCubicB05C03 = 7,
    TzoInterpSuper = 8, /* area mean */
    TzoInterpLanczos = 16,

    /* At most one of these may be added. */
    TzoInterpSmoothEdge = INT32_MIN,      /* 0x80000000; in warps and remap */
    TzoInterpFirstEdgePass = INT32_MIN,   /* 0x80000000 */
    TzoInterpSecondEdgePass = 0x40000000,
    TzoInterpAntialiasing = 0x20000000
};

/* The test of a comparison or a threshold. */
typedef int32_t TzoRelation;
enum { TzoLess = 0, TzoLessEqual = 1, TzoEqual = 2, TzoGreaterEqual = 3, TzoGreater = 4 };

/* The Porter-Duff operators. Add TzoCompositePremultiplied for premultiplied colours. */
typedef int32_t TzoCompositeOp;
enum {
    TzoCompositeOver = 0,
    TzoCompositeIn = 1,
    TzoCompositeOut = 2,
    TzoCompositeAtop = 3,
    TzoCompositeXor = 4,
    TzoCompositePlus = 5,
    TzoCompositePremultiplied = 6
};

/* How convolution and matching compute: one code of each group, added up. */
typedef int32_t TzoAlgorithmWord;
enum {
    TzoAlgorithmAuto = 0,
    TzoAlgorithmDirect = 1,
    TzoAlgorithmFFT = 2,
    TzoNormalizeNone = 0,
    TzoNormalize = 0x100,
    TzoNormalizeLevel = 0x200,
    TzoResultFull = 0,
    TzoResultValid = 0x10000,
    TzoResultSame = 0x20000
};

/* Whether the caller prefers speed or accuracy. */
typedef int32_t TzoAccuracyHint;
enum { TzoHintNone = 0, TzoHintFast = 1, TzoHintAccurate = 2 };

/* Where FFT and DFT divide by the number of samples. */
typedef int32_t TzoScalingFlag;
enum { TzoDivideForward = 1, TzoDivideInverse = 2, TzoDivideBothBySqrt = 4, TzoDivideNone = 8 };

/* Fixed mask sizes: width * 10 + height. */
typedef int32_t TzoMaskCode;
enum { TzoMask3x3 = 33, TzoMask5x5 = 55, TzoMask3x1 = 31, TzoMask5x1 = 51, TzoMask1x3 = 13, TzoMask1x5 = 15 };

/* The length of a vector: the sum of absolute values, or the Euclidean length. */
typedef int32_t TzoNormKind;
enum { TzoNormL1 = 2, TzoNormL2 = 4 };

#ifdef __cplusplus
}
#endif

#endif

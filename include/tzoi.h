/* Image processing in memory: all functions of the library. */
#ifndef TZOI_H
#define TZOI_H

#include "tzoi/types.h"

#include "tzoi/alpha.h"
#include "tzoi/arith.h"
#include "tzoi/blocks.h"
#include "tzoi/compare.h"
#include "tzoi/conv.h"
#include "tzoi/convert.h"
#include "tzoi/elementary.h"
#include "tzoi/features.h"
#include "tzoi/filter.h"
#include "tzoi/fixedfilter.h"
#include "tzoi/frame.h"
#include "tzoi/geometry.h"
#include "tzoi/gradient.h"
#include "tzoi/histogram.h"
#include "tzoi/logic.h"
#include "tzoi/lut.h"
#include "tzoi/match.h"
#include "tzoi/median.h"
#include "tzoi/mirror.h"
#include "tzoi/moments.h"
#include "tzoi/norm.h"
#include "tzoi/resize.h"
#include "tzoi/restore.h"
#include "tzoi/spectrum.h"
#include "tzoi/stats.h"
#include "tzoi/threshold.h"
#include "tzoi/transform.h"
#include "tzoi/warp.h"
#include "tzoi/wavelet.h"

#endif

/* Image processing in memory: all functions of the library. */
#ifndef TZOI_H
#define TZOI_H

#include "tzoi/types.h"

#include "tzoi/alpha.h"
#include "tzoi/arith.h"
#include "tzoi/blocks.h"
#include "tzoi/compare.h"
#include "tzoi/convert.h"
#include "tzoi/elementary.h"
#include "tzoi/filter.h"
#include "tzoi/frame.h"
#include "tzoi/logic.h"
#include "tzoi/resize.h"
#include "tzoi/stats.h"
#include "tzoi/threshold.h"
#include "tzoi/transform.h"
#include "tzoi/wavelet.h"

#endif

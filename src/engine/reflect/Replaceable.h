#pragma once

// The first line of a method that scripts may replace: `REPLACEABLE(this, step);`, or without `this` in a static one.
// In a constructor it is the last line.
#define REPLACEABLE(...) PENDING(ClassInfo, "runs a script's replacement")

#include "engine/core/Log.h"

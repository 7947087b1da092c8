#pragma once

#include "net/Wire.h"

// A stack of one prop, on the wire and in a player's tables.
struct PropInfoDef {
  int32_t iPropID = 0;
  int32_t iPropNum = 0;
  int32_t iLastTime = 0;
  int32_t iPropUsed = 0;
};
WIRE_SIZE(PropInfoDef, 16);

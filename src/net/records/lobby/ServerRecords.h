#pragma once

#include "net/Wire.h"

// `szGamePackage` is also the name of the game's scene.
struct SmallGameInfo {
  int32_t iGameId = 0;
  Text<256> szGamePath;
  Text<256> szGamePackage;
  int32_t iGameState = 0;
};
WIRE_SIZE(SmallGameInfo, 520);

struct SmallGameNameInfo {
  int32_t iGameId = 0;
  Text<60> szGameName;
};
WIRE_SIZE(SmallGameNameInfo, 64);

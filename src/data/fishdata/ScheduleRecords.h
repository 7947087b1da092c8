#pragma once

#include <cstdint>
#include <cstdlib>
#include <vector>

#include "engine/core/OrderedMap.h"

// What makes fish appear, for the client and the server alike. A frame is a step of 50 ms.

// One member of a formation.
struct ScriptFrameDef {
  bool bBigFish = false;        // its track is looked for in the big set too
  uint16_t iActFrameIndex = 0;  // from 1
  uint16_t iTrackID = 0;        // counts when the group has no track
  uint16_t iFishType = 0;
  float fX = 0;  // its offset from the track
  float fY = 0;
  float fZ = 0;

  bool operator==(const ScriptFrameDef&) const = default;
};

struct ScriptInfoDef {
  int iScriptType = 0;
  std::vector<ScriptFrameDef> vcScriptFrame;
};

// One fish or formation of a random swatch.
struct FishInSwatchDef {
  static constexpr int kFormationType = 100;

  uint16_t iMainID = 0;
  uint16_t iFishType = 0;
  uint16_t iActFrame = 0;            // of the tollgate
  uint16_t iTrackOrScriptID = 0;     // a fish's track, a formation's script
  uint16_t iExistFramesOrTrack = 0;  // a formation's track

  bool operator==(const FishInSwatchDef&) const = default;
};

struct FishInSwatchInfo {
  std::vector<FishInSwatchDef> m_lisFishInSwatch;
};

// One formation of a fixed lineup.
struct FishInLineupDef {
  int iScriptID = 0;
  int iActFrame = 0;  // from the start of its window
  int iMainID = 0;

  bool operator==(const FishInLineupDef&) const = default;
};

// One window of a fixed lineup.
struct LineupInfoDef {
  int iStartFrame = 0;
  int iEndFrame = 0;  // the last that belongs to it
  std::vector<FishInLineupDef> vcFishLineup;

  bool operator==(const LineupInfoDef&) const = default;
};

// One stage of a room.
struct TollGateInfoDef {
  int iTollGateBackID = 0;
  int iTollGateConTime = 0;  // seconds
  int iNextTollGateID = 0;
  int iFishRandSwatchID = 0;
  int iFishFixedLinupID = 0;

  void Rest() { *this = {}; }
  bool operator==(const TollGateInfoDef&) const = default;
};

using ScriptTable = OrderedMap<int, std::vector<ScriptFrameDef>>;
using SwatchTable = OrderedMap<int, std::vector<FishInSwatchDef>>;
using LineupTable = OrderedMap<int, std::vector<LineupInfoDef>>;
using TollGateTable = OrderedMap<int, TollGateInfoDef>;

#pragma once

#include "data/fishdata/ScheduleRecords.h"
#include "engine/content/Asset.h"

// The packed assets of a room's schedule. Where a name or a comment speaks of two values, they are the high and the low
// half of one number. `Compression` logs what doesn't fit and answers false. `Decompression` adds to the table; from
// damaged lists it adds nothing, logs, and answers false.

class ZQ_FishScriptData : public Asset {
 public:
  std::vector<int> m_lisIndex;  // for each script, its id and its number of members
  std::vector<int> m_lisBigFishActFrameIndex;
  std::vector<int> m_iTrackIDFishType;
  std::vector<int> m_iX;  // in hundredths
  std::vector<int> m_iY;  // empty in flat scripts
  std::vector<int> m_iz;

  static std::shared_ptr<ZQ_FishScriptData> Decode(std::string_view bytes);
  std::string Encode() const;

  bool Compression(const ScriptTable& script, bool b3D);
  bool Decompression(ScriptTable& script, bool b3D) const;
};

// Keeps its scripts unpacked.
class ZQ_FishScript3dData : public Asset {
 public:
  int count = 0;
  ScriptTable m_dicScript;

  bool Compression(const ScriptTable& script) { return true; }
  bool Decompression(ScriptTable& script) const { return true; }
};

class ZQ_FishRandSwatchData : public Asset {
 public:
  std::vector<int> m_lisIndexAndSize;  // for each swatch; the others for each fish
  std::vector<int> m_lisMainIDActFrame;
  std::vector<int> m_lisFishType;
  std::vector<int> m_listTrackOrSrciptId;
  std::vector<int> m_listExistFramesOrTrack;

  static std::shared_ptr<ZQ_FishRandSwatchData> Decode(std::string_view bytes);
  std::string Encode() const;

  bool Compression(const SwatchTable& randSwatch);
  bool Decompression(SwatchTable& randSwatch) const;
};

class ZQ_FishLineUpData : public Asset {
 public:
  // For each lineup.
  std::vector<int> m_lisIndex;
  std::vector<int> m_lisLineupNum;
  // For each of their windows.
  std::vector<int> m_lisStarFrame;
  std::vector<int> m_lisEndFrame;
  std::vector<int> m_lisFishInLineupNum;
  // For each of their groups three numbers: script, frame and main id.
  std::vector<int> m_lisFishInLineupContent;

  static std::shared_ptr<ZQ_FishLineUpData> Decode(std::string_view bytes);
  std::string Encode() const;

  bool Compression(const LineupTable& lineUpData);  // appends
  bool Decompression(LineupTable& lineUpData) const;
};

class ZQ_FishTollGateData : public Asset {
 public:
  std::vector<int> m_iIndex;
  std::vector<int> m_iTollGateBackID;
  std::vector<int> m_iTollGateConTime;
  std::vector<int> m_iNextTollGateID;
  std::vector<int> m_iFishRandSwatchID;
  std::vector<int> m_iFishFixedLinupID;

  static std::shared_ptr<ZQ_FishTollGateData> Decode(std::string_view bytes);
  std::string Encode() const;

  bool Compression(const TollGateTable& tollGate);
  bool Decompression(TollGateTable& tollGate) const;
};

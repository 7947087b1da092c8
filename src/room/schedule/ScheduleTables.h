#pragma once

#include <stdexcept>
#include <string>
#include <vector>

#include "data/fishdata/ScheduleRecords.h"

class ZQ_FishLineUpData;
class ZQ_FishRandSwatchData;
class ZQ_FishScriptData;
class ZQ_FishTollGateData;

// The four tables of the schedule. Each is loaded once for a room type and kept; a missing asset is logged, and lookups
// then find null or an empty list. What a lookup gives is valid until its next call, since a script may have made it. A
// lookup without a room type speaks of the room that the player is in.
// The `Parse…File` functions read a table's scrambled text, the `Parse…3dFile` ones its plain text. Both add to the
// map.

int ScheduledRoomType();

class ScriptReadException : public std::runtime_error {
 public:
  explicit ScriptReadException(const std::string& message) : std::runtime_error(message) {}
};

class FishTollGateUtil {
 public:
  static std::string GetAssetPath(int iRoomType);
  static void LoadTollGateData(int iRoomType);
  static void SetTollGateData(TollGateTable& map, const ZQ_FishTollGateData& data);
  static const TollGateInfoDef* GetTollGate(int iTollGateID, int iRoomType = ScheduledRoomType());
  static int GetNextTollGateID(int iTollGateID);
  // Adds a ring of three.
  static void ParseAllTollGateData(TollGateTable& mapData);
  static void ClearAllTollGate();
  static void CheckData() {}
};

class FishLineupUtil {
 public:
  static constexpr int g_iMaxSwatchFishID = 100'000;  // the main ids of lineups lie above

  static std::string GetAssetPath(int iRoomType);
  static void LoadLineupData(int iRoomType);
  static void SetLineupData(LineupTable& map, const ZQ_FishLineUpData& data);
  static const std::vector<LineupInfoDef>& GetLineUp(int lineUpId, int iRoomType = ScheduledRoomType());
  static const FishInLineupDef* JudgeIfHaveFish(int iLineupID, int iFishMainID);
  // Whether one of its windows overlaps those frames.
  static bool JudgeIfInLineUpFrame(int iLineUpID, int iStartFrame, int iEndFrame);
  static void GetLineUpUseAllScript(std::vector<int>& vcScriptId);
  static void ParseFishLineUpFile(const std::string& srcDir, LineupTable& dicData, int needSpe);
  static bool ParseFishLineUp3dFile(const std::string& srcDir, LineupTable& dicData);
  static void ClearAllFishLieupData();
};

class FishRandSwatchUtil {
 public:
  static std::string GetAssetPath(int iRoomType);
  static void LoadRandSwatchData(int iRoomType);
  static void SetRandSwatchData(SwatchTable& map, const ZQ_FishRandSwatchData& data);
  static const std::vector<FishInSwatchDef>& GetRandSwatch(int randSwitchId, int iRoomType = ScheduledRoomType());
  static const FishInSwatchDef* JudgeIfHaveFish(int iSwatchID, int iFishMainID, int iRoomType = ScheduledRoomType());
  static void ParseFishRandSwatchFile(const std::string& srcDir, SwatchTable& dicData, int needSpe);
  static bool ParseFishRandSwatch3dFile(const std::string& srcDir, SwatchTable& dicData);
  static void ClearAllRandSwatchData();
  static void CheckData() {}
};

class FishScriptUtil {
 public:
  static std::string GetAssetPath(int iRoomType);
  static void LoadScriptData(int iRoomType);
  static void SetFishScriptData(ScriptTable& map, const ZQ_FishScriptData& data, bool is3D);
  // An unknown one is logged.
  static const std::vector<ScriptFrameDef>& GetScriptInfoByID(int iScriptID, int iRoomType = ScheduledRoomType());
  static bool WhetherHaveScript(int iScriptID);
  static bool IsAlreadyLoaded();
  // 0 without big fish, 1 with only big ones, 2 with both kinds.
  static uint8_t GetScriptIdContainsFishType(int iScriptID);
  static void ParseFishScriptFile(const std::string& theSrcPath, OrderedMap<int, ScriptInfoDef>& dicData, int needSpe);
  static bool ParseFishScript3dFile(const std::string& theSrcPath, ScriptTable& dicData);
  static void ClearAllScriptData();
  static void DataCheck() {}
};

// The tracks, then these four.
void LoadScheduleOfRoom(int roomType);

#pragma once

#include <array>
#include <cstdint>
#include <vector>

#include "room/schedule/FishGeneralInfo.h"
#include "room/schedule/ScheduleCursors.h"

// Where a fish comes from.
enum class FishSource { LINEUP, RANDSWITCH, SPECIAL };

// A formation while its members appear. They share its main id, and have sub ids from 1 in the order of the script.
class ZQ_FishGroup {
 public:
  static constexpr int MAX_SUB_NUM = 31;

  std::array<int8_t, MAX_SUB_NUM> m_cSubLiveFlag{};  // 1 for a member that has appeared, or is known to be dead
  int m_iGroupMainID = 0;
  int m_iFishScriptID = 0;
  int m_iTrackID = 0;  // 0: each member swims on its own
  FishSource m_generalType = FishSource::LINEUP;
  int m_iNowSubFishID = 0;
  int m_iFishNumInScript = 0;
  bool m_bAllFishCreate = false;
  bool m_bCycle = false;
  ZQ_FishScript m_fishScript;
  std::vector<FishGeneralInfo> m_queFishGenerals;  // for the schedule to collect

  // A flag above 0 has a bit for each member that is alive. Tells whether there is such a script.
  bool Reset(int iGroupMainID, int iScriptID, int iTarckID, int iMultiFishFlag, FishSource generalType, bool bCycle);
  // One frame of the script. While it catches up, `iFrameVal` is the frame that it is heading for; else 0.
  void Update(int iFrameVal);
  bool IsAllFishCreate() const { return m_bAllFishCreate; }
  int GetNowFrameIndex() const { return m_fishScript.GetNowFrameIndex(); }

 private:
  std::vector<ScriptFrameDef> vcScriptTemp;
};

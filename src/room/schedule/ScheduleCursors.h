#pragma once

#include <vector>

#include "room/schedule/ScheduleTables.h"

// The places that a schedule has reached in its tables. Each moves on by one frame at a time.

// In a fixed lineup: windows of time in which only its formations swim.
class ZQ_FishLineup {
 public:
  int roomType = ScheduledRoomType();
  int m_iNowFrmameIndex = 0;
  int m_iNowLineupID = 0;
  int m_iNowStartFrame = 0;  // of the window that it was last in

  void Reset(int iLineupID, int iNowActFrame);
  // Appends the formations that start now.
  void Update(bool& bInLineupFrame, std::vector<FishInLineupDef>& vcNeedCreateScript);
  int GetNowStartFrame() const { return m_iNowStartFrame; }

 private:
  bool Covers(const LineupInfoDef& window) const;
};

// In a random swatch: single fish and formations in the order of their frames. What it passes over is lost.
class ZQ_FishRandSwatch {
 public:
  int roomType = ScheduledRoomType();
  int m_iNowFrmameIndex = 0;
  int m_iNowSwatchID = 0;
  int m_ivcIndexInSwatch = 0;

  void Reset(int iSwatchID, int iNowActFrame);
  // Appends the entries that are due now.
  void update(bool bNeedCraeteFish, std::vector<FishInSwatchDef>& vcNeedCreateFish);
};

// In a formation's script.
class ZQ_FishScript {
 public:
  int roomType = ScheduledRoomType();
  int m_iNowFrameIndex = 0;
  int m_iScriptID = 0;
  std::vector<ScriptFrameDef> m_lisScriptFrame;

  // Tells whether there is such a script.
  bool Reset(int iScriptID, int iNowFrameIndex);
  // Gives the members that appear in the next frame, and tells whether there are any.
  bool GetNextFrame(std::vector<ScriptFrameDef>& vecScript);
  // The frame at which the last member reaches the end of its own track.
  int GetLastFrame() const;
  bool IfScriptOver() const;
  int GetNowFrameIndex() const { return m_iNowFrameIndex; }
  int GetScriptID() const { return m_iScriptID; }
};

// For scripts: a formation's attack on a seat.
struct SGroupAction {
  int iAttackPos = -1;
  bool bAllReadyAttack = false;
  bool bSendAttckMsg = false;
};

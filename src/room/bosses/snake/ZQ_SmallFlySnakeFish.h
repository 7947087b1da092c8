#pragma once

#include "room/bosses/standby/ZQ_StandbyFish.h"

// One of the four small snakes that guard the runes of the forest. The fly snake comes once all four have been killed.
class ZQ_SmallFlySnakeFish : public ZQ_StandbyFish {
 public:
  int DELAY_APPEAR_TIME = 16;
  int m_iFuwenPos = 0;         // its rune, 1 to 4
  int m_iDelayAppearTime = 0;  // steps until it shows
  int m_iOutTime = 45;
  int m_iCurOutTime = 0;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void HandleOutBoard() override;
  void EnterScreenUpdate() override;
  void FishOutBoardUpdate() override;

 private:
  void TellForest(int step) const;
  void StartToLeaveOnce();

  bool leaves_ = false;
};

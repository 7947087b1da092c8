#pragma once

#include "room/bonus/SeatResult.h"

// The banner of whoever is defusing the robot's bombs.
class RobotFishBanner : public SeatResult {
 public:
  RobotFishBanner(GameObject& bannerObj, int pos);

  int ShowPosition() const { return m_iPos; }
  EnumBossSmallPanel BannerState() const { return state; }
  void ShowWaitingText(int cPos);
  void ShowScore(int shotBet, int goldBet);
  void OnRemovePlayer();
};

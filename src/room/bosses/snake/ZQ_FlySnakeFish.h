#pragma once

#include "room/bosses/RoomBoss.h"

// The winged serpent of the forest. It waits unseen until the four runes have opened its way, and whoever kills it
// plays its board (`ZQ_SpeFishSnakePanel`).
class ZQ_FlySnakeFish : public RoomBoss {
 public:
  static inline const std::string SHOW_FLY_SNAKE_FISH_PANEL = "showFlySnakeFishPanel";

  int m_iAniStatus = 0;  // 1 once it appears
  int m_iOutTime = 60;   // steps
  int m_iCurOutTime = 0;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void EnterScreenUpdate() override;
  void FishOutBoardUpdate() override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void DeadUpdate() override;
  void HandleRealDead() override;

  // The forest has opened its way.
  void ShowAppearAni();

 private:
  enum class Phase { None, Appearing, Swimming, Dead };

  void StartToLeave() override;
  void ShowEffectsOf(Phase phase);
};

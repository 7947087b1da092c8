#pragma once

#include "room/bonus/SeatGoldPanel.h"

// Counts the whirlwinds of a storm before the gun that fires them, in place of the signs of a game.
class ZQ_StormSkillSmallPanel : public SeatGoldPanel {
 public:
  std::array<Ref<UILabel>, 4> skillUseNum;
  bool bStarted = false;

  void Start() override;
  void Init();

  void ShowStormNum(int iPos, int num);
  void HideSkillNum(int iPos);
  void GetGold(int64_t lMoney, int iPos);
  using BasePanel::Hide;
  void Hide(int64_t lMoney, int iPos);
};

#pragma once

#include <array>

#include "ui/framework/BasePanel.h"

class UILabel;

// Counts the whirlwinds of a storm before the gun that fires them, and can show an amount of gold there. All lists are
// by seat, and a number that is no seat is ignored.
class ZQ_StormSkillSmallPanel : public BasePanel {
 public:
  std::array<Ref<GameObject>, 4> playerGoldContant;
  std::array<Ref<UILabel>, 4> playerGoldLab;
  std::array<Ref<GameObject>, 4> playerWaitContant;  // the counts
  std::array<Ref<UILabel>, 4> skillUseNum;
  std::array<bool, 4> bIsPlaying{};  // the gold shows
  std::array<int, 4> iHideID{};      // of the timer that hides it
  bool bStarted = false;

  void Start() override;
  void Init();

  void ShowStormNum(int iPos, int num);
  void HideSkillNum(int iPos);
  void GetGold(int64_t lMoney, int iPos);
  using BasePanel::Hide;
  void Hide(int64_t lMoney, int iPos);
  void RemovePlayer(int iPos);

 private:
  void Place(int seat);
};

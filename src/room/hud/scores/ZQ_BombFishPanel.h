#pragma once

#include <cstdint>
#include <vector>

#include "ui/framework/BasePanel.h"

class FishScorePanel;

// Hands out the score panels, one for each special fish that is paying, and passes on to each what concerns its fish.
// A fish id is a main id.
class ZQ_BombFishPanel : public BasePanel {
 public:
  bool m_bStarted = false;
  std::vector<Ref<FishScorePanel>> lisFishPanels;  // the open ones, oldest first
  Ref<GameObject> winNumContainer;
  Ref<GameObject> m_goWinNumObj;
  std::vector<Ref<GameObject>> m_listWinNums;  // spare copies of it
  int panelCount = 0;                          // how far the newest panel stands in front
  int nowCount = 0;

  void Start() override;
  // The panel stays hidden until its `Show`, and open until it has paid.
  Ref<FishScorePanel> ShowPanel(int iFishID, int fishType, int deadPos, int betValue,
                                const std::vector<int>& bombValues, int fishMainId);
  void RemoveFishPanel(Ref<FishScorePanel> fishPanel);
  Ref<FishScorePanel> GetFishPanel(int iFishID) const;

  bool IsSpecialFish(int iFishID) const;
  bool IsBombFish(int iFishID) const;
  // For scripts to replace, which so claim a fish that they pay themselves.
  bool SpecialBombFishCheck(int iFishID) const;

  void GetGoldOver(int iFishID, int fishNum);
  // For scripts. Without a panel, each call takes the performance's next burst.
  int64_t GetBombValue(int iFishID);
  void SetTotalGold(int iFishID, int64_t value);
  void AddFalseGold(int mainId, int goldNum);
  void CheckAddTotalGoldPoint(int64_t gold, int64_t betValue, int iFishID, bool isFalseProp);
  void CheckPlayerLeaveRoom(int leavePos);

  // The numbers that pop up over a panel.
  Ref<GameObject> GetWinNumObj();
  void ReturnWinNumObj(Ref<GameObject> obj);

 private:
  Ref<GameObject> GetBombFishPanel(int fishType) const;
  Ref<FishScorePanel> FirstPanelOf(int fishId) const;
  void UseEnergyNumbers();
};

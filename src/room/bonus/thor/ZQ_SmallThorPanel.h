#pragma once

#include <array>

#include "ui/framework/BasePanel.h"

class UILabel;

// The thunder god's games of the other seats: a sign to wait, and then for three seconds the gold, which the seat's
// counter gets at their end. All lists are by seat, and a number that is no seat is ignored.
class ZQ_SmallThorPanel : public BasePanel {
 public:
  std::array<Ref<GameObject>, 4> playerGoldContant;
  std::array<Ref<UILabel>, 4> playerGoldLab;
  std::array<Ref<GameObject>, 4> playerWaitContant;
  std::array<bool, 4> bIsPlaying{};  // the gold shows
  std::array<int, 4> iHideID{};      // of the timer that hides and credits it
  // Of the last result
  int m_iFishType = 0;
  int m_iShotBet = 0;
  int m_iTotalBet = 0;

  void Start() override;
  void ShowWait(int iPos);
  void GetGold(int totalBet, int shotBet, int iPos, int fishType);
  void RemovePlayer(int iRemovePos);

 private:
  void Credit(int seat);
  void EndGold(int seat);

  std::array<int64_t, 4> gold_{};
};

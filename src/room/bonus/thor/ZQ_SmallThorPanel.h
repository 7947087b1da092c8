#pragma once

#include "room/bonus/SeatGoldPanel.h"

// The thunder god's games of the other seats, whose counters get the gold when it has shown.
class ZQ_SmallThorPanel : public SeatGoldPanel {
 public:
  // Of the last result
  int m_iFishType = 0;
  int m_iShotBet = 0;
  int m_iTotalBet = 0;

  void Start() override;
  void GetGold(int totalBet, int shotBet, int iPos, int fishType);

 private:
  void Credit(int seat);

  std::array<int64_t, 4> gold_{};
};

#pragma once

#include "room/bonus/SeatGoldPanel.h"

// The shell shops of the other seats, and what the own one has brought. It only shows: the gold has reached the
// counters already.
class ZQ_MakoMermaidsSmallPanel : public SeatGoldPanel {
 public:
  using BasePanel::Hide;

  void Start() override;
  // Ends a seat's game; without gold, only its sign goes.
  void GetGold(int64_t lMoney, int iPos);
  void Hide(int64_t lMoney, int iPos);
};

#pragma once

#include "room/bonus/SmallResultPanel.h"

// The board games of the other seats.
class ZQ_SmallSnakePanel : public SmallResultPanel<FlySnakeNoticeDef> {
 public:
  ZQ_SmallSnakePanel() : SmallResultPanel("ZQ_SmallSnakePanel", 182) {}

  void ShowSmallSnake(const FlySnakeNoticeDef& notice, int64_t shotBet, int64_t totalBet);
  void OpenPanelSmallSnake(const FlySnakeNoticeDef& notice);
};

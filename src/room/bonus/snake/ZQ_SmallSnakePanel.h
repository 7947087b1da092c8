#pragma once

#include "room/bonus/SmallResultPanel.h"
#include "room/hud/ZQ_SpeFishPanel.h"

// The board games of the other seats. It shows them without a turn in the queue.
class ZQ_SmallSnakePanel : public SmallResultPanel<FlySnakeNoticeDef>, public ZQ_SpeFishPanel {
 public:
  ZQ_SmallSnakePanel() : SmallResultPanel("ZQ_SmallSnakePanel", 182) {}

  bool CheckShowPanel() override;
  void ShowSmallSnake(const FlySnakeNoticeDef& notice, int64_t shotBet, int64_t totalBet);
  void OpenPanelSmallSnake(const FlySnakeNoticeDef& notice);
};

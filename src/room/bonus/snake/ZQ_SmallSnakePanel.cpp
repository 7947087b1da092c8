/*
 * Queues each notice with its bets and starts the roll of the one that is opened; CheckShowPanel
 * agrees to show without any condition.
 */
#include "room/bonus/snake/ZQ_SmallSnakePanel.h"

#include "engine/reflect/Replaceable.h"

bool ZQ_SmallSnakePanel::CheckShowPanel() {
  REPLACEABLE(this);
  return true;
}

void ZQ_SmallSnakePanel::ShowSmallSnake(const FlySnakeNoticeDef& notice, int64_t shotBet, int64_t totalBet) {
  REPLACEABLE(this, notice, shotBet, totalBet);
  Queue(notice, shotBet, totalBet);
}

void ZQ_SmallSnakePanel::OpenPanelSmallSnake(const FlySnakeNoticeDef& notice) {
  REPLACEABLE(this, notice);
  StartRollOf(notice);
}

/*
 * Passes mech warrior notices on to the inherited panel: one method queues a result, the other
 * starts the roll of its notice.
 */
#include "room/bonus/mech/ZQ_SmallGunDamPanel.h"

#include "engine/reflect/Replaceable.h"

void ZQ_SmallGunDamPanel::ShowSmallGunDamFish(const MechWarriorNoticeDef& notice, int64_t shotBet, int64_t totalBet) {
  REPLACEABLE(this, notice, shotBet, totalBet);
  Queue(notice, shotBet, totalBet);
}

void ZQ_SmallGunDamPanel::OpenPanelSmallGunDamFish(const MechWarriorNoticeDef& notice) {
  REPLACEABLE(this, notice);
  StartRollOf(notice);
}

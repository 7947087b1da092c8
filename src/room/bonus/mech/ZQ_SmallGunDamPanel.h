/*
 * Ties SmallResultPanel to the mech warrior's notice; queueing and rolling are inherited, and two
 * methods give them names of their own.
 */
#pragma once

#include "room/bonus/SmallResultPanel.h"

using GunDamElement = SeatResultBox<MechWarriorNoticeDef>;

// The mech warriors of the other seats.
class ZQ_SmallGunDamPanel : public SmallResultPanel<MechWarriorNoticeDef> {
 public:
  ZQ_SmallGunDamPanel() : SmallResultPanel("ZQ_SmallGunDamPanel", 212) {}

  void ShowSmallGunDamFish(const MechWarriorNoticeDef& notice, int64_t shotBet, int64_t totalBet);
  void OpenPanelSmallGunDamFish(const MechWarriorNoticeDef& notice);
};

// What the collection asks of its fifth tab.
#include "lobby/guns/ZQ_GunSystemPanel.h"
#include "lobby/home/HomeHelpers.h"

bool ZQ_GunSystemPanel::IsSmelting() {
  PENDING(ZQ_RongZhuPanel, "IsInit() && GetInstance()->Running");
  return false;
}

// Always true, since the press was on its tab.
bool ZQ_GunSystemPanel::OpenSmelting() {
  ANNOUNCED_PENDING(ZQ_RongZhuPanel,
                    "OpenTab(btnRongZhuSelect, its object, HideGunAndWing, ZQ_RongZhuPanel::Show), like the others");
  return true;
}

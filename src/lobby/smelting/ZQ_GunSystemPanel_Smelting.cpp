// The collection's fifth tab.
#include "lobby/smelting/ZQ_RongZhuPanel.h"
#include "trade/guns/ZQ_GunSystemPanel.h"

// `IsInit` comes first because `GetInstance` would create the panel just to answer; a smelter that
// was never made counts as not smelting.
bool ZQ_GunSystemPanel::IsSmelting() { return ZQ_RongZhuPanel::IsInit() && ZQ_RongZhuPanel::GetInstance()->Running; }

bool ZQ_GunSystemPanel::OpenSmelting() {
  const Ref<ZQ_RongZhuPanel> smelter = ZQ_RongZhuPanel::GetInstance();
  return OpenTab(btnRongZhuSelect, smelter->gameObject, {this, &ZQ_GunSystemPanel::HideGunAndWing},
                 {smelter.Get(), &ZQ_RongZhuPanel::Show});
}

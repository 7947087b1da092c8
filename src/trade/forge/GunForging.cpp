#include "trade/forge/GunForging.h"

#include "data/profiles/ZQ_PropManage.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/forge/ForgeResults.h"
#include "trade/forge/ZQ_CloakForgePanel.h"
#include "trade/forge/ZQ_GunForgePanel.h"
#include "ui/dialogs/ShowAlert.h"

namespace gun_forging {

namespace {

using Props = ZQ_PropManage;

// Some servers say -1 where there is none, which means "not asked yet" here.
template <class Reply>
int NextBetIn(const Reply& reply) {
  return std::max(reply.iNextWeaponLevel, 0);
}

template <class Reply>
void TakeNeeds(ZQ_LbPlayerNode& player, const Reply& reply) {
  player.m_iNextWeaponLevel = NextBetIn(reply);
  player.m_iNeedMaterial0 = reply.iNeedMaterial0;
  player.m_iNeedMaterial1 = reply.iNeedMaterial1;
  player.m_iNeedMaterial2 = reply.iNeedMaterial2;
  player.m_iNeedMaterial3 = reply.iNeedMaterial3;
  player.m_iSucNeedEssence = reply.iSucNeedEssence;
}

void UseCrystals(ZQ_LbPlayerNode& player) {
  player.UseProp(Props::m_sc_iBlueCrystal, player.m_iNeedMaterial0);
  player.UseProp(Props::m_sc_iYellowCrystal, player.m_iNeedMaterial1);
  player.UseProp(Props::m_sc_iRedCrystal, player.m_iNeedMaterial2);
  player.UseProp(Props::m_sc_iPurpleCrystal, player.m_iNeedMaterial3);
}

void UseMaterials(ZQ_LbPlayerNode& player) {
  UseCrystals(player);
  player.UseProp(Props::m_sc_iCrystalEssence, player.m_iUseEssence);
}

}  // namespace

void TakeInfo(ZQ_LbPlayerNode& player, const ForgeGunInfoResDef& info) {
  // Beyond the bet that was to be forged next: a forging whose answer was lost has succeeded.
  const bool isBeyond = player.m_iNextWeaponLevel > 0 && info.iNextWeaponLevel != player.m_iNextWeaponLevel;
  if (isBeyond) player.m_iGunBetValue = player.m_iNextWeaponLevel;
  TakeNeeds(player, info);
}

void TakeOutcome(ZQ_LbPlayerNode& player, const ForgeGunResDef& reply) {
  // A late reply, whose outcome is known by the info that was asked for meanwhile.
  if (reply.iResult == kForged && NextBetIn(reply) == player.m_iNextWeaponLevel) return;
  if (reply.iResult == kForged) {
    UseMaterials(player);
    player.m_iGunBetValue = player.m_iNextWeaponLevel;
    TakeNeeds(player, reply);
  } else if (reply.iResult == kForgingFailed) {
    UseCrystals(player);
    player.AddProp(Props::m_sc_iCrystalEssence, reply.iSucNeedEssence, 0, 0);
  } else if (reply.iResult == kNeedsOutOfDate) {
    TakeNeeds(player, reply);
  }
}

void ShowOutcome(const ForgeGunResDef& reply) {
  const Ref<ZQ_GunForgePanel> panel = ZQ_GunForgePanel::GetInstance();
  if (reply.iResult == kForged || reply.iResult == kForgingFailed) {
    panel->ShowResult(reply.iResult == kForged, reply.iSucNeedEssence);
    // The cloak's next bet lies above the gun's.
    if (reply.iResult == kForged && ZQ_CloakForgePanel::IsInit()) ZQ_LbHttpMsgReq::SendForgeCloakInfoReq();
  } else if (reply.iResult == kNeedsOutOfDate) {
    ShowAlert(kForgeOutOfDate);
    panel->ShowGunForgePanel();
  }
}

}  // namespace gun_forging

/*
 * Keeps the lobby's player in step with the cloak's forge. The player holds the next level and
 * what it costs. `TakeInfo` fills these in, and `TakeOutcome` spends them and then replaces them
 * with the needs in the reply. `ShowOutcome` merely tells the panel or raises an alert.
 */
#include "trade/forge/CloakForging.h"

#include "data/profiles/ZQ_PropManage.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "trade/forge/ForgeResults.h"
#include "trade/forge/ZQ_CloakForgePanel.h"
#include "ui/dialogs/ShowAlert.h"

namespace cloak_forging {

namespace {

using Props = ZQ_PropManage;

// A template because both replies name these fields alike but are separate types.
template <class Reply>
void TakeNeeds(ZQ_LbPlayerNode& player, const Reply& reply) {
  player.m_iNextCloakLevel = reply.nextWeaponLevel;
  player.m_iCloakNeedMaterial0 = reply.needMaterial0;
  player.m_iCloakNeedMaterial1 = reply.needMaterial1;
  player.m_iCloakNeedMaterial2 = reply.needMaterial2;
  player.m_iCloakNeedMaterial3 = reply.needMaterial3;
  player.m_iNeedCrystalBall = reply.needCrystalBall;
  player.m_iNeedDiamond = reply.needDiamond;
}

void UseMaterials(ZQ_LbPlayerNode& player) {
  player.UseProp(Props::m_sc_iBlueCrystal, player.m_iCloakNeedMaterial0);
  player.UseProp(Props::m_sc_iYellowCrystal, player.m_iCloakNeedMaterial1);
  player.UseProp(Props::m_sc_iRedCrystal, player.m_iCloakNeedMaterial2);
  player.UseProp(Props::m_sc_iPurpleCrystal, player.m_iCloakNeedMaterial3);
  player.UseProp(Props::m_sc_iCrystalBall, player.m_iNeedCrystalBall);
  player.UseProp(Props::g_iRedGemID, player.m_iNeedDiamond);
}

}  // namespace

void TakeInfo(ZQ_LbPlayerNode& player, const ForgeCloakInfoResDef& info) {
  TakeNeeds(player, info);
  player.m_iCloakBetValue = info.icurWeaponLevel;
  player.CurEnergy(info.curEnergy);
}

void TakeOutcome(ZQ_LbPlayerNode& player, const ForgeCloakResDef& reply) {
  if (reply.iResult != kForged && reply.iResult != kForgingFailed) return;
  // A late reply, whose outcome is known by the info that was asked for meanwhile.
  if (reply.iResult == kForged && reply.nextWeaponLevel == player.m_iNextCloakLevel) return;
  // The reply already carries the needs of the level after, so the stored ones must be spent
  // before `TakeNeeds` overwrites them.
  UseMaterials(player);
  ZQ_CloakForgePanel::GetInstance()->UseDiamondNum(player.m_iNeedDiamond);
  if (reply.iResult != kForged) return;
  // With 5 stored as next and 6 in the reply, the cloak is now at 5 and 6 is next.
  player.m_iCloakBetValue = player.m_iNextCloakLevel;
  TakeNeeds(player, reply);
}

void ShowOutcome(int result) {
  if (result == kForged || result == kForgingFailed) ZQ_CloakForgePanel::GetInstance()->ForgeResult(result == kForged);
  if (result == kNeedsOutOfDate) ShowAlert(kForgeOutOfDate);
}

}  // namespace cloak_forging

/*
 * Shows the player what the forge's replies mean, by opening panels, reporting outcomes and
 * refreshing the backpack. It decodes the same messages as the command's handlers, which change
 * the model, and so it must not take costs or add props itself. Replies that can't be read, or
 * that lack a needed success, show nothing.
 */
#include "app/sound/PlaySound.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "models/lobby/BlockReader.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "trade/forge/CloakForging.h"
#include "trade/forge/GunForging.h"
#include "trade/forge/ZQ_CloakForgePanel.h"
#include "trade/forge/ZQ_GunForgePanel.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyMediatorRoutes kRoutes = {
    {Type::FORGE_GUN_INFO, &ZQ_LbMainMediator::HandleForgeGunInfo},
    {Type::FORGE_GUN, &ZQ_LbMainMediator::HandleForgeGun},
    {Type::DECOMPOSE_MATERIAL, &ZQ_LbMainMediator::HandleDecomposeMaterial},
    {Type::HANDLE_FORGE_CLOAK_INFO, &ZQ_LbMainMediator::HandleForgeCloakInfo},
    {Type::HANDLE_FORGE_CLOAK, &ZQ_LbMainMediator::HandleForgeCloak},
};

}  // namespace

void ZQ_LbMainMediator::HandleForgeGunInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // The record serves only as a test of success. The panel is handed no data, as the details go to
  // the player through the command's handler.
  if (SuccessOf<ForgeGunInfoResDef>(pMsg)) ZQ_GunForgePanel::GetInstance()->ShowGunForgePanel();
}

void ZQ_LbMainMediator::HandleForgeGun(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (const auto reply = RecordReader(pMsg).TryRead<ForgeGunResDef>()) gun_forging::ShowOutcome(*reply);
}

void ZQ_LbMainMediator::HandleDecomposeMaterial(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = SuccessOf<DecomposeMaterialResDef>(pMsg);
  if (!reply) return;
  ShowAlert(fmt::format("恭喜你，成功分解\n获得{}颗水晶精华！", reply->iAddEssenceNum));
  // The backpack panel may not exist, and the alert and sound don't depend on it.
  if (m_pLbBackPackPanel) m_pLbBackPackPanel->RefrushPropInfo(false);
  PlaySound("decompose_sound");
}

void ZQ_LbMainMediator::HandleForgeCloakInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (const auto info = SuccessOf<ForgeCloakInfoResDef>(pMsg)) {
    // The panel gets a shared copy of its own, because the decoded record ends with this handler.
    ZQ_CloakForgePanel::GetInstance()->ShowRobesForgePanel(std::make_shared<ForgeCloakInfoResDef>(*info));
  }
}

void ZQ_LbMainMediator::HandleForgeCloak(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // Only the leading int32_t is decoded, since the outcome shown depends on that result alone; the
  // command's handler reads the full record.
  if (const auto result = RecordReader(pMsg).TryRead<int32_t>()) cloak_forging::ShowOutcome(*result);
}

/*
 * Applies the server's replies about forging, decomposing and energy exchange to the lobby
 * player's model. The table pairs each message type with its handler, which decodes the bytes and
 * passes the record on. Apart from the exchange, whose reply goes straight to the cloak panel, the
 * handlers leave windows and sounds to the mediator's handlers for the same messages.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/UsedProps.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "trade/forge/CloakForging.h"
#include "trade/forge/GunForging.h"
#include "trade/forge/ZQ_CloakForgePanel.h"

using lobby::Player;

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::FORGE_GUN_INFO, &ZQ_LbMainCommand::HandleForgeGunInfo},
    {Type::FORGE_GUN, &ZQ_LbMainCommand::HandleForgeGun},
    {Type::DECOMPOSE_MATERIAL, &ZQ_LbMainCommand::HandleDecomposeMaterial},
    {Type::HANDLE_FORGE_CLOAK_INFO, &ZQ_LbMainCommand::HandleForgeCloakInfo},
    {Type::HANDLE_FORGE_CLOAK, &ZQ_LbMainCommand::HandleForgeCloak},
    {Type::HANDLE_ENERGY_EXCHANGE, &ZQ_LbMainCommand::HandleEnergyExchange},
};

}  // namespace

void ZQ_LbMainCommand::HandleForgeGunInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (const auto info = SuccessOf<ForgeGunInfoResDef>(pMsg)) gun_forging::TakeInfo(Player(), *info);
}

void ZQ_LbMainCommand::HandleForgeGun(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // Read with TryRead and not SuccessOf, so a reply that tells of a failed forging gets through to
  // TakeOutcome as well.
  if (const auto reply = RecordReader(pMsg).TryRead<ForgeGunResDef>()) gun_forging::TakeOutcome(Player(), *reply);
}

void ZQ_LbMainCommand::HandleDecomposeMaterial(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = SuccessOf<DecomposeMaterialResDef>(pMsg);
  if (!reply) return;
  // The material's id comes from the player, not from the reply, so m_iDecomposeMaterialId must
  // still name the material of this request when the answer arrives. A reply without success
  // returns above and takes nothing.
  Player().UseProp(Player().m_iDecomposeMaterialId, rules::kCrystalsAtOnce);
  Player().AddProp(ZQ_PropManage::m_sc_iCrystalEssence, reply->iAddEssenceNum, 1, 1);
}

void ZQ_LbMainCommand::HandleForgeCloakInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (const auto info = SuccessOf<ForgeCloakInfoResDef>(pMsg)) cloak_forging::TakeInfo(Player(), *info);
}

void ZQ_LbMainCommand::HandleForgeCloak(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // A failed forging has its cost too, so this reply must not be filtered by success. The returned
  // bool, which tells whether the outcome was known, isn't needed here.
  if (const auto reply = RecordReader(pMsg).TryRead<ForgeCloakResDef>()) cloak_forging::TakeOutcome(Player(), *reply);
}

void ZQ_LbMainCommand::HandleEnergyExchange(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (const auto reply = RecordReader(pMsg).ReadWhole<ExchangeEnergyRes>())
    ZQ_CloakForgePanel::GetInstance()->HandleExchangeRes_WYV(*reply);
}

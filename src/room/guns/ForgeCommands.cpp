/*
 * Answers the lobby's forge and weapon messages while a room may be open. The route table at the
 * end leads a message type to its handler, which decodes the bytes, applies them to the kept lobby
 * player and then opens a panel or shows the outcome. The forge handlers change the player inside
 * TakeForging, which keeps lobby and seat in step. Without a kept lobby player they do nothing.
 */
#include "data/profiles/ZQ_RoomProfiles.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/lobby/CommonRecords.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameMainCommand.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/forge/CloakForging.h"
#include "trade/forge/ForgeMaterials.h"
#include "trade/forge/GunForging.h"
#include "trade/forge/ZQ_CloakForgePanel.h"
#include "trade/forge/ZQ_GunForgePanel.h"
#include "trade/guns/WeaponReply.h"
#include "trade/guns/ZQ_GunSystemPanel.h"

// The forges and the star upgrade, which open over a room too.
namespace {

// A power room allows the higher of both forged bets.
void RaisePowerBet(const ZQ_LbPlayerNode& player) {
  const auto seat = GDUtil::GamePlayerNode();
  if (!seat || !seat->globalParams->IsPowerRoom()) return;
  // With forged bets of 100 and 300 and a room limit of 200, the seat may bet 200. A higher
  // maximum that it already has is kept.
  const int forged = std::max(player.m_iGunBetValue, player.m_iCloakBetValue);
  const int allowed = std::min(forged, ZQ_RoomProfiles::GetMaxGunBet(seat->globalParams->m_iRoomType));
  seat->m_iPetMaxBet = std::max(seat->m_iPetMaxBet, allowed);
}

// More may have been caught since the panel was opened.
void TakeForging(const ZQ_LbPlayerNode& player, const Action& take) {
  // The order matters: the seat's materials come in first, the change is applied to them, and the
  // result goes back. The bet is raised last because the change may have altered the forged
  // values. The action runs before this returns, so callers can capture locals by reference.
  forge_materials::TakeFromSeat();
  take();
  forge_materials::GiveToSeat();
  RaisePowerBet(player);
}

void ShowGunForge(const Bytes& message) {
  const auto info = SuccessOf<ForgeGunInfoResDef>(message);
  const auto player = GDUtil::KeptLobbyPlayer();
  if (!info || !player) return;
  TakeForging(*player, [&] { gun_forging::TakeInfo(*player, *info); });
  const auto seat = GDUtil::GamePlayerNode();
  // The lobby may know a higher forged bet than the seat last had from the server. The comparison
  // holds for mixed signed and unsigned types.
  const bool wasForgedUnheard = seat && std::cmp_greater(player->m_iGunBetValue, seat->m_iCurMaxBetValue_Sever);
  if (wasForgedUnheard) seat->SyncGunBet();
  ZQ_GunForgePanel::GetInstance()->ShowGunForgePanel();
}

void ForgeGun(const Bytes& message) {
  // Read without SuccessOf, so that an unsuccessful outcome is applied and shown as well.
  const auto reply = RecordReader(message).TryRead<ForgeGunResDef>();
  const auto player = GDUtil::KeptLobbyPlayer();
  if (!reply || !player) return;
  TakeForging(*player, [&] { gun_forging::TakeOutcome(*player, *reply); });
  gun_forging::ShowOutcome(*reply);
}

void ShowCloakForge(const Bytes& message) {
  const auto info = SuccessOf<ForgeCloakInfoResDef>(message);
  const auto player = GDUtil::KeptLobbyPlayer();
  if (!info || !player) return;
  TakeForging(*player, [&] { cloak_forging::TakeInfo(*player, *info); });
  ZQ_CloakForgePanel::GetInstance()->ShowRobesForgePanel(std::make_shared<ForgeCloakInfoResDef>(*info));
}

void ForgeCloak(const Bytes& message) {
  const auto player = GDUtil::KeptLobbyPlayer();
  if (!player) return;
  if (const auto reply = RecordReader(message).TryRead<ForgeCloakResDef>()) {
    TakeForging(*player, [&] { cloak_forging::TakeOutcome(*player, *reply); });
  }
  // The message is read again from its start for the result alone, so a reply too short for the
  // whole record still shows its outcome.
  if (const auto result = RecordReader(message).TryRead<int32_t>()) cloak_forging::ShowOutcome(*result);
}

void GrantUpgradeProps(const UpgradeData& upgrade) {
  if (upgrade.propIds.empty()) return;
  if (const auto player = GDUtil::KeptLobbyPlayer()) {
    // Ids and amounts are paired by index, so there must be an amount for each id.
    for (size_t i = 0; i < upgrade.propIds.size(); ++i) player->AddProp(upgrade.propIds[i], upgrade.propNums[i], 0, 0);
  }
  if (const auto panel = ZQ_GetAwardPanel::OfScene()) panel->Display(weapon_reply::AwardOf(upgrade));
}

void FinishUpgrade(const UpgradeData& upgrade) {
  ZQ_GunSystemPanel& panel = *ZQ_GunSystemPanel::GetInstance();
  ZQ_GamePlayerNode& me = room::Me();
  // The weapon and the prop used come from the panel, not from the reply, so the panel must still
  // hold the choice that was sent. The level is raised before it is synchronised.
  me.AddEquipmentLevel(panel.GetUpgradeId());
  if (const auto player = GDUtil::KeptLobbyPlayer()) player->RefreshProp(panel.GetUsePropId(), upgrade.num, 0, 0);
  me.SyncRedisWeaponLevel();
  panel.ShowUpGradeSuccess();
}

void UpgradeWeapon(const Bytes& message) {
  const auto upgrade = weapon_reply::Read(message);
  if (!upgrade) return;
  if (upgrade->resType == UpgradeData::kChecked) GrantUpgradeProps(*upgrade);
  if (upgrade->resType == UpgradeData::kStars) FinishUpgrade(*upgrade);
}

const RoomRoutes<ZQ_GameMainCommand> kRoutes = {
    {ZQ_LbMsgType::FORGE_GUN_INFO, ShowGunForge},
    {ZQ_LbMsgType::FORGE_GUN, ForgeGun},
    {ZQ_LbMsgType::HANDLE_FORGE_CLOAK_INFO, ShowCloakForge},
    {ZQ_LbMsgType::HANDLE_FORGE_CLOAK, ForgeCloak},
    {ZQ_LbMsgType::HANDLE_WEAPON, UpgradeWeapon},
};

}  // namespace

/*
 * Applies the room's replies to a change of gun or wings, for any occupied seat. The player's node
 * is updated first and the guns are redrawn from it; only the own seat also touches the lobby
 * player, the operation bar and the collection panel.
 */
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/room/WeaponRecords.h"
#include "net/session/GDUtil.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "trade/guns/ZQ_GunSystemPanel.h"

using namespace room_net;

namespace {

struct GunCommands : RoomModels {
  void GunChanged(const UseEquipmentReq& reply) {
    const auto player = PlayerAt(reply.cPos);
    if (!player) return;
    if (reply.cErrorType == 0) {
      player->changeGunSuccess(reply.iUnUseEquipUWID, reply.iWillUseEquipUWID, reply.iWillUseEquipmentID);
      tableItem()->m_lastChangeGunPos = reply.cPos;
    }
    // Cleared after a refusal too, or the own seat would stay marked as waiting for a reply.
    if (IsOwnSeat(reply.cPos)) player->m_bAlreadyUseEquipmentReq = false;
  }

  void WingsChanged(const EquipGunBaseRes& reply) {
    const auto player = PlayerAt(reply.cPos);
    if (!player) return;
    const bool own = IsOwnSeat(reply.cPos);
    if (reply.cResult != 0) {
      if (!own) return;
      // The panel goes back to the former wings, since nothing has been changed in the models.
      if (const auto collection = ZQ_GunSystemPanel::m_instance) collection->RestoreWing();
      return ShowRoomTip(fmt::format("切换翅膀失败{}", reply.cResult));
    }
    // Must be set before ChangeGunBase, which takes the wings to show from the player.
    player->m_iEquipGunSeatPropId = reply.usGunBaseID;
    ZQ_GunContain::m_Instance->ChangeGunBase(reply.cPos);
    if (!own) return;
    if (const auto inLobby = GDUtil::KeptLobbyPlayer()) inLobby->m_iEquipGunSeatPropId = reply.usGunBaseID;
    if (const auto bar = ZQ_OperationPanel::OfRoom()) bar->OnChangeGun();
    if (const auto collection = ZQ_GunSystemPanel::m_instance) collection->EquipWing();
  }
};

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {{Udp::UDP_USE_EQUIPMENT_REQ, &GunCommands::GunChanged}};
const UnionRoutes kUnionRoutes = {{Main::UDP_ZQ_EQUIP_GUNBASE_REQ, &GunCommands::WingsChanged}};

}  // namespace

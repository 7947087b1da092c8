/*
 * Gives the own player's guns and wings as OwnedGear records, whichever model holds them. The two
 * Read overloads bring a lobby entry and a room's weapon into the same shape. The lookups ask the
 * seat in a room first and turn to the kept lobby player only when there is no seat. The two
 * sources aren't merged: what the seat lacks is not looked for in the lobby.
 */
#include "trade/guns/OwnedGear.h"

#include "app/util/TimeUtil.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"

namespace {

OwnedGear Read(const EquipmentInfoDef& entry) {
  return {.uuid = static_cast<uint32_t>(entry.iUUID),
          .id = entry.iPropID,
          .isWing = entry.iWeaponType == ZQ_LbPlayerNode::kGunBase,
          .isEquipped = entry.iIsEquiped != 0,
          .level = entry.iLevel,
          .isForEver = entry.iHaveType == ZQ_LbPlayerNode::kPermanent,
          .endsAt = entry.iEndTimeStamp,
          .effectIsOn = entry.iFuncFlag != 0};
}

OwnedGear Read(const UserWeapon& weapon) {
  return {.uuid = weapon.iUWID,
          .id = weapon.sPropID,
          .isWing = weapon.iUWType == ZQ_LbPlayerNode::kGunBase,
          .isEquipped = weapon.cPropUsed != 0,
          .level = weapon.sLevel,
          .isForEver = weapon.cHaveType == ZQ_LbPlayerNode::kPermanent,
          .endsAt = weapon.iLastTime,
          .effectIsOn = weapon.cFuncFlag != 0};
}

template <class Record>
std::optional<OwnedGear> ReadIfThere(const Record* record) {
  return record ? std::optional(Read(*record)) : std::nullopt;
}

}  // namespace

// Says something only of rented gear, so isForEver has to be asked first, as IsOverdue does. With
// endsAt 1000 and a server time of 1060 it gives -60.
int OwnedGear::SecondsLeft() const { return endsAt - TimeUtil::serverRealTimeStamp(); }

namespace owned_gear {

bool IsKnown() { return GDUtil::KeptLobbyPlayer() || GDUtil::GamePlayerNode(); }

std::vector<OwnedGear> All() {
  std::vector<OwnedGear> all;
  if (const auto seat = GDUtil::GamePlayerNode()) {
    for (const auto& list : {seat->m_equipmentWeapons, seat->m_packWeapons}) {
      for (const UserWeapon& weapon : list) all.push_back(Read(weapon));
    }
  } else if (const auto player = GDUtil::KeptLobbyPlayer()) {
    for (const auto& [uuid, entry] : player->m_dicEquipment) all.push_back(Read(entry));
  }
  return all;
}

std::optional<OwnedGear> Find(int id) {
  if (const auto seat = GDUtil::GamePlayerNode()) return ReadIfThere(seat->GetUserWeaponByWeaponId(id));
  const auto player = GDUtil::KeptLobbyPlayer();
  return player ? ReadIfThere(player->GetEquipmentByGunId(id)) : std::nullopt;
}

std::optional<OwnedGear> Find(uint32_t uuid, int id) {
  const auto seat = GDUtil::GamePlayerNode();
  const auto player = GDUtil::KeptLobbyPlayer();
  const auto byUuid = seat     ? ReadIfThere(seat->GetUserWeapon(uuid))
                      : player ? ReadIfThere(player->GetEquipment(uuid))
                               : std::nullopt;
  // The fallback may bring a record with another unique id than the one asked for, so go on with
  // the uuid of the result.
  return byUuid ? byUuid : Find(id);
}

bool IsOverdue(int id) {
  if (const auto seat = GDUtil::GamePlayerNode()) return seat->IsGunOverdue(id);
  const auto player = GDUtil::KeptLobbyPlayer();
  // With neither model at hand, nothing is held, and that counts as overdue.
  return !player || player->IsGunOverdue(id);
}

}  // namespace owned_gear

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

int OwnedGear::SecondsLeft() const { return endsAt - TimeUtil::serverRealTimeStamp(); }

namespace owned_gear {

bool IsKnown() { return GDUtil::LobbyPlayerNode() || GDUtil::GamePlayerNode(); }

std::vector<OwnedGear> All() {
  std::vector<OwnedGear> all;
  if (const auto player = GDUtil::LobbyPlayerNode()) {
    for (const auto& [uuid, entry] : player->m_dicEquipment) all.push_back(Read(entry));
  } else if (const auto seat = GDUtil::GamePlayerNode()) {
    for (const auto& list : {seat->m_equipmentWeapons, seat->m_packWeapons}) {
      for (const UserWeapon& weapon : list) all.push_back(Read(weapon));
    }
  }
  return all;
}

std::optional<OwnedGear> Find(int id) {
  if (const auto player = GDUtil::LobbyPlayerNode()) return ReadIfThere(player->GetEquipmentByGunId(id));
  const auto seat = GDUtil::GamePlayerNode();
  return seat ? ReadIfThere(seat->GetUserWeaponByWeaponId(id)) : std::nullopt;
}

std::optional<OwnedGear> Find(uint32_t uuid, int id) {
  const auto player = GDUtil::LobbyPlayerNode();
  const auto seat = GDUtil::GamePlayerNode();
  const auto byUuid = player ? ReadIfThere(player->GetEquipment(uuid))
                      : seat ? ReadIfThere(seat->GetUserWeapon(uuid))
                             : std::nullopt;
  return byUuid ? byUuid : Find(id);
}

bool IsOverdue(int id) {
  if (const auto player = GDUtil::LobbyPlayerNode()) return player->IsGunOverdue(id);
  const auto seat = GDUtil::GamePlayerNode();
  return !seat || seat->IsGunOverdue(id);
}

}  // namespace owned_gear

// What a player has, as the lobby lists and changes it.
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Clock.h"
#include "localserver/lobby/Lobby.h"
#include "localserver/room/session/Session.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/PropRecords.h"

namespace localserver {

namespace {

constexpr int kRefused = 1;

// The lobby takes the one entry that is marked as equipped for the gun; wings are named in the profile.
std::vector<EquipmentInfoDef> WeaponsOf(const Account& account) {
  std::vector<EquipmentInfoDef> records;
  for (const Weapon& weapon : account.weapons) {
    records.push_back({.iUUID = weapon.id,
                       .iPropID = weapon.propId,
                       .iEndTimeStamp = weapon.expiresAt,
                       .iIsEquiped = weapon.equipped && weapon.kind == Weapon::kGun,
                       .iLevel = weapon.level,
                       .iWeaponType = weapon.kind,
                       .iHaveType = weapon.expiresAt != 0,
                       .iFuncFlag = weapon.featureOn});
  }
  return records;
}

// In a reply's head, gold of 0 means "unchanged": only a prop can say that it is all gone.
std::vector<PropInfoDef> PropsOf(const Account& account) {
  std::vector<PropInfoDef> records = PropRecords(account);
  records.push_back({.iPropID = ZQ_PropManage::g_iRedGemID, .iPropNum = account.gems});
  if (account.gold == 0) records.push_back({.iPropID = ZQ_PropManage::g_iVoskPoint});
  return records;
}

// Everything, whichever part was asked for: result 0 has the client replace both its lists.
Bytes ListBelongings(Caller& caller) {
  const auto props = PropsOf(caller.account);
  const auto weapons = WeaponsOf(caller.account);
  const GetPropAndEquipmentResDef head{.moneyNum = caller.account.gold,
                                       .iPropNum = static_cast<int32_t>(props.size()),
                                       .iEquipmentNum = static_cast<int32_t>(weapons.size())};
  return XConvert::ToByte(head, props, weapons);
}

// Null unless the player has it, and its time isn't up.
const Weapon* FindUsable(const Account& account, Weapon::Kind kind, int Weapon::*field, int wanted) {
  for (const Weapon& weapon : account.weapons) {
    const bool inTime = weapon.expiresAt == 0 || weapon.expiresAt >= Clock::WallMs() / 1000;
    if (weapon.kind == kind && weapon.*field == wanted && inTime) return &weapon;
  }
  return nullptr;
}

void EquipOnly(Account& account, Weapon::Kind kind, const Weapon* chosen) {
  for (Weapon& weapon : account.weapons) {
    if (weapon.kind == kind) weapon.equipped = &weapon == chosen;
  }
}

Bytes EquipGun(Caller& caller, const EquipGunReqDef& request) {
  const Weapon* gun = FindUsable(caller.account, Weapon::kGun, &Weapon::id, request.iGunUUID);
  if (!gun) return XConvert::ToByte(EquipGunResDef{kRefused});
  EquipOnly(caller.account, Weapon::kGun, gun);
  return XConvert::ToByte(EquipGunResDef{});
}

// Prop 0 takes them off.
Bytes EquipWings(Caller& caller, const EquipGunSeatReqDef& request) {
  const Weapon* wings = FindUsable(caller.account, Weapon::kWing, &Weapon::propId, request.iPropId);
  if (!wings && request.iPropId != 0) return XConvert::ToByte(EquipGunSeatResDef{kRefused});
  EquipOnly(caller.account, Weapon::kWing, wings);
  return XConvert::ToByte(EquipGunSeatResDef{});
}

Bytes SellProp(Caller& caller, const PropOpenReqDef& request) {
  const int64_t worth = int64_t{ZQ_PropManage::getGunSeatValue(request.iBoxID)} * request.iBoxNum;
  if (request.iBoxNum < 1 || worth < 1 || worth > INT32_MAX ||
      !caller.account.UseProp(request.iBoxID, request.iBoxNum)) {
    return XConvert::ToByte(PropOpenResDef{.iResult = kRefused});
  }
  caller.account.gold += worth;
  return XConvert::ToByte(PropOpenResDef{.iLeftBoxNum = caller.account.PropCount(request.iBoxID),
                                         .iAwardValue = static_cast<int32_t>(worth)});
}

const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::GET_PROP_AND_EQUIPMENT, ListBelongings},
    {ZQ_LbMsgType::EQUIP_GUN, EquipGun},
    {ZQ_LbMsgType::EQUIP_GUN_SEAT, EquipWings},
    {ZQ_LbMsgType::PROP_OPEN, SellProp},
};

}  // namespace

Bytes WeaponsBlock(const Account& account) { return Counted(WeaponsOf(account)); }
Bytes PropsBlock(const Account& account) { return Counted(PropsOf(account)); }

int EquippedWings(const Account& account) {
  for (const Weapon& weapon : account.weapons) {
    if (weapon.kind == Weapon::kWing && weapon.equipped) return weapon.propId;
  }
  return 0;
}

}  // namespace localserver

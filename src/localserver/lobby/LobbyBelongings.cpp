// What a player has, as the lobby lists and changes it.
#include "data/profiles/ZQ_PropManage.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/Arrival.h"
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
  records.push_back({.iPropID = kGems, .iPropNum = account.gems});
  if (account.gold == 0) records.push_back({.iPropID = kGold});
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

Bytes EquipGun(Caller& caller, const EquipGunReqDef& request) {
  const Weapon* gun = FindWeaponById(caller.account, request.iGunUUID);
  const bool done = gun && Equip(caller.account, Weapon::kGun, gun->propId) == Equipping::kDone;
  return XConvert::ToByte(EquipGunResDef{done ? 0 : kRefused});
}

Bytes EquipWings(Caller& caller, const EquipGunSeatReqDef& request) {
  const bool done = Equip(caller.account, Weapon::kWing, request.iPropId) == Equipping::kDone;
  return XConvert::ToByte(EquipGunSeatResDef{done ? 0 : kRefused});
}

Bytes SellProp(Caller& caller, const PropOpenReqDef& request) {
  const int64_t worth = int64_t{ZQ_PropManage::getGunSeatValue(request.iBoxID)} * request.iBoxNum;
  if (worth > INT32_MAX) throw Refusal("数量过多，无法一次出售");
  if (request.iBoxNum < 1 || worth < 1 || !Take(caller.account, request.iBoxID, request.iBoxNum)) {
    return XConvert::ToByte(PropOpenResDef{.iResult = kRefused});
  }
  Grant(caller.account, kGold, worth);
  return XConvert::ToByte(PropOpenResDef{.iLeftBoxNum = caller.account.PropCount(request.iBoxID),
                                         .iAwardValue = static_cast<int32_t>(worth)});
}

Bytes WeaponsBlock(Caller& caller) { return Counted(WeaponsOf(caller.account)); }
// With the gems, so that the lobby never keeps a figure of its own.
Bytes PropsBlock(Caller& caller) { return Counted(PropsOf(caller.account)); }
Bytes EnergyBlock(Caller& caller) { return XConvert::ToByte(CheckHaveLongNext{caller.account.energy}); }

const Blocks kBlocks = {{Block::kWeapons, WeaponsBlock}, {Block::kProps, PropsBlock}, {Block::kEnergy, EnergyBlock}};
const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::GET_PROP_AND_EQUIPMENT, ListBelongings},
    {ZQ_LbMsgType::EQUIP_GUN, EquipGun},
    {ZQ_LbMsgType::EQUIP_GUN_SEAT, EquipWings},
    {ZQ_LbMsgType::PROP_OPEN, SellProp},
};

}  // namespace

}  // namespace localserver

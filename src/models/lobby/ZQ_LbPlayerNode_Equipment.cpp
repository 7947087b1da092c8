/*
 * Keeps the player's guns and gun bases in one map and answers whether an entry is owned, worn,
 * expired or switched off. The key is the UUID, so questions by prop id walk the map and take the
 * first match. The other methods build on the two lookups, and the expiry checks compare with the
 * server's time, not the device's. Changes touch this map alone: `m_iCurrentEquipUUID` isn't moved
 * along with them.
 */
#include <algorithm>

#include "app/util/TimeUtil.h"
#include "data/rules/Limits.h"
#include "engine/reflect/Replaceable.h"
#include "models/lobby/ZQ_LbPlayerNode.h"

namespace {

// A null entry isn't overdue here, so callers that see it otherwise must test for null themselves.
// The end time of a permanent entry is ignored, and a timed one still counts in the very second in
// which it ends.
bool IsOverdue(const EquipmentInfoDef* entry) {
  return entry && entry->iHaveType != ZQ_LbPlayerNode::kPermanent &&
         entry->iEndTimeStamp < TimeUtil::serverRealTimeStamp();
}

}  // namespace

EquipmentInfoDef* ZQ_LbPlayerNode::GetEquipment(uint32_t iUUID) {
  REPLACEABLE(this, iUUID);
  return m_dicEquipment.Find(iUUID);
}

EquipmentInfoDef* ZQ_LbPlayerNode::GetEquipmentByGunId(int iGunId) {
  REPLACEABLE(this, iGunId);
  for (auto& [uuid, entry] : m_dicEquipment) {
    if (entry.iPropID == iGunId) return &entry;
  }
  return nullptr;
}

bool ZQ_LbPlayerNode::HaveEquipment(int iGunId) {
  REPLACEABLE(this, iGunId);
  return GetEquipmentByGunId(iGunId) != nullptr;
}

int ZQ_LbPlayerNode::GetEquipmentLevel(int iGunId) {
  REPLACEABLE(this, iGunId);
  const EquipmentInfoDef* entry = GetEquipmentByGunId(iGunId);
  return entry ? entry->iLevel : -1;
}

int ZQ_LbPlayerNode::GetEquipmentID(uint32_t iUUID) {
  REPLACEABLE(this, iUUID);
  const EquipmentInfoDef* entry = GetEquipment(iUUID);
  return entry ? entry->iPropID : -1;
}

uint32_t ZQ_LbPlayerNode::GetEquipmentUUID(int iPropID) {
  REPLACEABLE(this, iPropID);
  const EquipmentInfoDef* entry = GetEquipmentByGunId(iPropID);
  return entry ? entry->iUUID : 0;
}

bool ZQ_LbPlayerNode::IsEquiped(uint32_t iUUID) {
  REPLACEABLE(this, iUUID);
  const EquipmentInfoDef* entry = GetEquipment(iUUID);
  if (!entry) Log::Info("Not find iUUID[{0}]", iUUID);
  return entry && entry->iIsEquiped == 1;
}

bool ZQ_LbPlayerNode::IsGunOverdue(int iGunID) {
  REPLACEABLE(this, iGunID);
  const EquipmentInfoDef* entry = GetEquipmentByGunId(iGunID);
  return !entry || IsOverdue(entry);
}

bool ZQ_LbPlayerNode::IsGunBaseOverdue(int iGunBaseID) {
  REPLACEABLE(this, iGunBaseID);
  return IsGunOverdue(iGunBaseID);
}

bool ZQ_LbPlayerNode::IsCloseGunFunc(int iGunId) {
  REPLACEABLE(this, iGunId);
  const EquipmentInfoDef* entry = GetEquipmentByGunId(iGunId);
  // The null test must come first, since the last term reads the entry.
  return !entry || IsGunOverdue(iGunId) || entry->iFuncFlag == 0;
}

// With no gun found this is false, unlike `IsGunOverdue`, which is true for a missing one.
bool ZQ_LbPlayerNode::IsEquipedGunOverdue() {
  REPLACEABLE(this);
  return IsOverdue(GetEquipment(m_iCurrentEquipUUID));
}

bool ZQ_LbPlayerNode::IsEquipGunBaseOverdue() {
  REPLACEABLE(this);
  // The gun base is remembered by prop id, not by UUID, hence the other lookup.
  return IsOverdue(GetEquipmentByGunId(m_iEquipGunSeatPropId));
}

void ZQ_LbPlayerNode::LoadEquipment(uint32_t iUUID) {
  REPLACEABLE(this, iUUID);
  // One pass marks the entry and clears the rest, so at most one entry of the map is worn
  // afterwards, and none if the UUID is unknown.
  for (auto& [uuid, entry] : m_dicEquipment) entry.iIsEquiped = uuid == iUUID;
  if (!m_dicEquipment.contains(iUUID)) Log::Info("LoadMedal not find iUUID[{0}]", iUUID);
}

void ZQ_LbPlayerNode::UnloadEquipment(uint32_t iUUID) {
  REPLACEABLE(this, iUUID);
  Log::Info("UnloadEquipment");
  EquipmentInfoDef* entry = GetEquipment(iUUID);
  if (!entry) return Log::Info("UnloadMedal not find iUUID[{0}]", iUUID);
  entry->iIsEquiped = 0;
}

void ZQ_LbPlayerNode::DeleteEquipment(uint32_t iUUID) {
  REPLACEABLE(this, iUUID);
  if (!m_dicEquipment.contains(iUUID)) return Log::Info("DeleteMedal not find iUUID[{0}]", iUUID);
  if (IsEquiped(iUUID)) {
    UnloadEquipment(iUUID);
    Log::Info("unload{}", iUUID);
  }
  m_dicEquipment.erase(iUUID);
}

void ZQ_LbPlayerNode::ClearEquipmentInfo() {
  REPLACEABLE(this);
  m_dicEquipment.clear();
}

bool ZQ_LbPlayerNode::AddEquipmentInfo(const EquipmentInfoDef& pEquipmentInfo) {
  REPLACEABLE(this, pEquipmentInfo);
  const int uuid = pEquipmentInfo.iUUID;
  if (uuid <= 0) {
    Log::Info("没有该装备 {0}", uuid);
    return false;
  }
  // `Add` fails when the UUID is taken, and the new record then replaces the old one whole. An
  // entry that is new and arrives worn goes through `LoadEquipment`, which takes the others off.
  if (!m_dicEquipment.Add(uuid, pEquipmentInfo)) {
    Log::Info("pEquipmentInfo.iIsEquiped: {}", pEquipmentInfo.iIsEquiped);
    m_dicEquipment.at(uuid) = pEquipmentInfo;
  } else if (m_dicEquipment.at(uuid).iIsEquiped == 1) {
    LoadEquipment(uuid);
  }
  return true;
}

void ZQ_LbPlayerNode::AddEquipment(int iWeaponId, int iValidPeriod, int weaponType) {
  REPLACEABLE(this, iWeaponId, iValidPeriod, weaponType);
  EquipmentInfoDef* entry = GetEquipmentByGunId(iWeaponId);
  if (!entry) {
    // No UUID is at hand for a grant, so the prop id serves as key and UUID too.
    entry = &m_dicEquipment[iWeaponId];
    *entry = {.iUUID = iWeaponId, .iPropID = iWeaponId, .iWeaponType = weaponType, .iHaveType = kTimed, .iFuncFlag = 1};
  }
  entry->iEndTimeStamp = rules::ExpiryAfter(iValidPeriod, entry->iEndTimeStamp, TimeUtil::serverRealTimeStamp());
  // An end time of 0 stands for no end. Nothing here turns a permanent entry back into a timed
  // one, so a later grant of one day leaves it permanent.
  if (iValidPeriod >= rules::kLeastDaysForEver || entry->iEndTimeStamp == 0) entry->iHaveType = kPermanent;
}

void ZQ_LbPlayerNode::AddGun(int iWeaponId, int iValidPeriod) {
  REPLACEABLE(this, iWeaponId, iValidPeriod);
  AddEquipment(iWeaponId, iValidPeriod, kGun);
}

void ZQ_LbPlayerNode::AddGunBase(int iWeaponId, int iValidPeriod) {
  REPLACEABLE(this, iWeaponId, iValidPeriod);
  AddEquipment(iWeaponId, iValidPeriod, kGunBase);
}

void ZQ_LbPlayerNode::AddEquipmentLevel(int equipmentId) {
  REPLACEABLE(this, equipmentId);
  EquipmentInfoDef* entry = GetEquipmentByGunId(equipmentId);
  if (!entry) return Log::Error("upgrad failure:{}", equipmentId);
  ++entry->iLevel;
}

/*
 * Manages a seat's weapons, which lie in two lists: the equipped ones and the pack. Putting a
 * weapon on or off copies it from one list to the other and erases the original, so pointers and
 * iterators into either list hold only until the next change. Lookups by id search both lists, and
 * the expiry and level queries build on them. Guns lent by the room go through LendGun, while
 * changeGunSuccess carries out a swap.
 */
#include "app/util/TimeUtil.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/rules/Guns.h"
#include "data/rules/Limits.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"

namespace {

using Weapons = std::vector<UserWeapon>;

// Written to iUWType when AddWeapon creates an entry.
constexpr int kGunType = 0;
constexpr int kWingType = 1;

// Looks among the equipped ones first.
template <class Seat, class Id>
auto* FindWeapon(Seat& seat, Id UserWeapon::*field, int64_t wanted) {
  for (auto* weapons : {&seat.m_equipmentWeapons, &seat.m_packWeapons}) {
    const auto found = std::ranges::find(*weapons, wanted, field);
    if (found != weapons->end()) return &*found;
  }
  // A null pointer of the same type as the one returned above, so that a const seat yields a const
  // weapon.
  return decltype(seat.m_packWeapons.data()){};
}

const UserWeapon* FindByPropId(const ZQ_GamePlayerNode& seat, int propId) {
  return FindWeapon(seat, &UserWeapon::sPropID, propId);
}

// Copies before erasing, as the erase destroys the source. The two lists must differ, or push_back
// could invalidate the iterator. The returned reference holds until the target list changes.
UserWeapon& Move(Weapons::iterator weapon, Weapons& from, Weapons& to) {
  to.push_back(*weapon);
  from.erase(weapon);
  return to.back();
}

void TakeOff(ZQ_GamePlayerNode& seat, Weapons::iterator weapon) {
  // An end iterator means nothing to take off, so callers may pass begin() of an empty list.
  if (weapon != seat.m_equipmentWeapons.end()) Move(weapon, seat.m_equipmentWeapons, seat.m_packWeapons).cPropUsed = 0;
}

void EquipNew(ZQ_GamePlayerNode& seat, uint32_t uniqueId, int propId) {
  seat.m_equipmentWeapons.push_back({.iUWID = uniqueId, .sPropID = static_cast<int16_t>(propId), .cPropUsed = 1});
}

// A gun that the room hands out, and the server doesn't know of. The power rooms hand theirs out again with each notice
// of the seats' energy.
void LendGun(ZQ_GamePlayerNode& seat, int propId) {
  // Marks an entry as lent, so that the clean-up below spares a gun of the same kind under another
  // id.
  constexpr uint32_t kLentId = 1;
  for (Weapons* weapons : {&seat.m_equipmentWeapons, &seat.m_packWeapons}) {
    // Drops earlier loans of this gun from both lists; otherwise each repeated hand-out would add
    // another copy.
    std::erase_if(*weapons, [&](const UserWeapon& gun) { return gun.iUWID == kLentId && gun.sPropID == propId; });
  }
  // begin() must be read after the erasing, which may have removed the first entry.
  TakeOff(seat, seat.m_equipmentWeapons.begin());
  EquipNew(seat, kLentId, propId);
}

int ReboundPercentOf(const UserWeapon& weapon) {
  constexpr int kSkill = ZQ_SkillProfiles::SKILL_REBOUND_ADD_SPEED;
  const auto gun = ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(weapon.sPropID);
  if (!gun) return 0;
  // The skill list and the level list run in parallel: a skill found at place 2 has its level at
  // place 2 of the other list.
  const size_t place = std::ranges::find(gun->m_listPassiveSkill, kSkill) - gun->m_listPassiveSkill.begin();
  // A place equal to the size means that the skill wasn't found; the level list may also be the
  // shorter one.
  if (place == gun->m_listPassiveSkill.size() || place >= gun->m_listPassiveSkillLevel.size()) return 0;
  const int level = gun->m_listPassiveSkillLevel[place];
  const auto skill = ZQ_SkillProfiles::GetPassiveSkillAttri(kSkill);
  if (!skill || level < 1 || level > std::ssize(skill->m_listShotReboundAddSpeed)) return 0;
  // Levels count from 1, so level 3 reads entry 2.
  return skill->m_listShotReboundAddSpeed[level - 1];
}

}  // namespace

UserWeapon* ZQ_GamePlayerNode::GetUserWeaponByWeaponId(int weaponID) {
  REPLACEABLE(this, weaponID);
  return FindWeapon(*this, &UserWeapon::sPropID, weaponID);
}

UserWeapon* ZQ_GamePlayerNode::GetUserWeapon(uint32_t UWID) {
  REPLACEABLE(this, UWID);
  return FindWeapon(*this, &UserWeapon::iUWID, UWID);
}

bool ZQ_GamePlayerNode::HaveEquipment(int iGunId) const {
  REPLACEABLE(this, iGunId);
  return FindByPropId(*this, iGunId) != nullptr;
}

int ZQ_GamePlayerNode::GetEquipmentLevel(int iGunId) const {
  REPLACEABLE(this, iGunId);
  const UserWeapon* weapon = FindByPropId(*this, iGunId);
  // -1 tells a missing weapon from one at level 0.
  return weapon ? weapon->sLevel : -1;
}

uint32_t ZQ_GamePlayerNode::GetWeaponUUID(int gunId) const {
  REPLACEABLE(this, gunId);
  const UserWeapon* weapon = FindByPropId(*this, gunId);
  return weapon ? weapon->iUWID : 0;
}

// Gives a position in the equipped list only, and -1 for a weapon that is in the pack or missing.
int ZQ_GamePlayerNode::SearchEquipDestMedalID(int iMedalID) const {
  REPLACEABLE(this, iMedalID);
  const auto found = std::ranges::find(m_equipmentWeapons, iMedalID, &UserWeapon::sPropID);
  return found == m_equipmentWeapons.end() ? -1 : found - m_equipmentWeapons.begin();
}

// One match is enough, and an empty list on either side gives false.
bool ZQ_GamePlayerNode::JudgeContain(const std::vector<UserWeapon>& array, const std::vector<int>& equipmentIds) const {
  REPLACEABLE(this, array, equipmentIds);
  return std::ranges::find_first_of(array, equipmentIds, {}, &UserWeapon::sPropID) != array.end();
}

bool ZQ_GamePlayerNode::IsGunOverdue(int iGunId) const {
  REPLACEABLE(this, iGunId);
  const UserWeapon* weapon = FindByPropId(*this, iGunId);
  // A missing weapon counts as overdue. A cHaveType of 0 means that it never expires; otherwise it
  // still works in the very second of iLastTime.
  return !weapon || (weapon->cHaveType != 0 && weapon->iLastTime < TimeUtil::serverRealTimeStamp());
}

bool ZQ_GamePlayerNode::IsGunBaseOverdue(int iGunBaseId) const {
  REPLACEABLE(this, iGunBaseId);
  return IsGunOverdue(iGunBaseId);
}

bool ZQ_GamePlayerNode::IsCloseGunFunc(int iGunId) const {
  REPLACEABLE(this, iGunId);
  const UserWeapon* weapon = FindByPropId(*this, iGunId);
  // The function also counts as closed when the weapon is missing or overdue, whatever its flag
  // says.
  return !weapon || weapon->cFuncFlag == 0 || IsGunOverdue(iGunId);
}

void ZQ_GamePlayerNode::AddGun(int iGunId, int iValidPeriod) {
  REPLACEABLE(this, iGunId, iValidPeriod);
  AddWeapon(iGunId, iValidPeriod, kGunType);
}

void ZQ_GamePlayerNode::AddGunBase(int iGunBaseId, int iValidPeriod) {
  REPLACEABLE(this, iGunBaseId, iValidPeriod);
  AddWeapon(iGunBaseId, iValidPeriod, kWingType);
}

// Extends a weapon that the seat has in either list, or else creates it in the pack. The type
// matters only for a new entry.
void ZQ_GamePlayerNode::AddWeapon(int iWeaponId, int iValidPeriod, int weaponType) {
  REPLACEABLE(this, iWeaponId, iValidPeriod, weaponType);
  UserWeapon* weapon = GetUserWeaponByWeaponId(iWeaponId);
  if (!weapon) {
    weapon = &m_packWeapons.emplace_back();
    // The caller passes no unique id, so the prop id fills both fields.
    weapon->iUWID = iWeaponId;
    weapon->sPropID = iWeaponId;
    weapon->iUWType = weaponType;
    weapon->cHaveType = 1;
    weapon->cFuncFlag = 1;
  }
  // The present expiry goes in along with the server's time, so a renewal can take the remaining
  // time into account.
  weapon->iLastTime = rules::ExpiryAfter(iValidPeriod, weapon->iLastTime, TimeUtil::serverRealTimeStamp());
  // Turns a timed weapon into a permanent one, which IsGunOverdue then no longer checks against
  // the clock.
  if (iValidPeriod >= rules::kLeastDaysForEver || weapon->iLastTime == 0) weapon->cHaveType = 0;
}

void ZQ_GamePlayerNode::AddEquipmentLevel(int equipmentId) {
  REPLACEABLE(this, equipmentId);
  UserWeapon* weapon = GetUserWeaponByWeaponId(equipmentId);
  if (!weapon) return Log::Error("upgrad failure:{}", equipmentId);
  ++weapon->sLevel;
}

void ZQ_GamePlayerNode::changeGunSuccess(uint32_t unUseGunUWID, uint32_t willUseGunUWID, int willUseGunID) {
  REPLACEABLE(this, unUseGunUWID, willUseGunUWID, willUseGunID);
  const auto worn = std::ranges::find(m_equipmentWeapons, unUseGunUWID, &UserWeapon::iUWID);
  // A friend's gun may be hidden here by the one that a power room has lent him.
  TakeOff(*this, worn == m_equipmentWeapons.end() ? m_equipmentWeapons.begin() : worn);
  // For another player the new gun is built from the ids in the call, without searching his pack.
  if (m_iUserID != GDUtil::myPlay()->m_iUserID) return EquipNew(*this, willUseGunUWID, willUseGunID);
  // The search has to follow TakeOff, which appends to the pack and could invalidate an iterator
  // found earlier.
  const auto gun = std::ranges::find(m_packWeapons, willUseGunUWID, &UserWeapon::iUWID);
  if (gun == m_packWeapons.end()) return;
  Move(gun, m_packWeapons, m_equipmentWeapons).cPropUsed = 1;
  // Checked after the move, so getMaxBet is asked with the new gun equipped.
  if (m_iCurBetValue > getMaxBet()) ChangeBetReq(getMaxBet());
}

void ZQ_GamePlayerNode::AddNewerGun() {
  REPLACEABLE(this);
  LendGun(*this, rules::kFirstGun);
}

void ZQ_GamePlayerNode::ChangeEnergyGun() {
  REPLACEABLE(this);
  LendGun(*this, rules::kPowerRoomGun);
}

void ZQ_GamePlayerNode::ChangeMaxGun() {
  REPLACEABLE(this);
  if (m_packWeapons.empty()) return;
  // The highest prop id counts as the best gun. The empty check above is needed because
  // max_element would return end, which Move can't take.
  Move(std::ranges::max_element(m_packWeapons, {}, &UserWeapon::sPropID), m_packWeapons, m_equipmentWeapons);
}

// Starts from zero each time, so repeated calls don't add up. Equipped weapons with 15 and 10
// percent give 0.25.
void ZQ_GamePlayerNode::CalculateHitFrameAddSpeed() {
  REPLACEABLE(this);
  int percent = 0;
  for (const UserWeapon& weapon : m_equipmentWeapons) percent += ReboundPercentOf(weapon);
  m_fShotHitFrameAddSpeed = percent / 100.0f;
}

int ZQ_GamePlayerNode::CompareUserWeapon(const UserWeapon& x, const UserWeapon& y) {
  REPLACEABLE(x, y);
  return 1;
}

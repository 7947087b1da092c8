/*
 * Looks up an account's guns and wings, switches which are worn, and adds up their bonuses. The
 * lookups return pointers into the account's own vector, or null. Expiry is checked when a weapon
 * is put on and when bonuses are counted, but not by `FindWeapon` or `Equipped`.
 */
#include "localserver/economy/Weapons.h"

#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "localserver/GameData.h"

namespace localserver {

namespace {

template <class Weapons, class Test>
auto* FindIn(Weapons& weapons, Test isWanted) {
  const auto found = std::ranges::find_if(weapons, isWanted);
  return found == weapons.end() ? nullptr : &*found;
}

// Null once its time is up.
const Weapon* FindUsable(const Account& account, int propId) {
  const Weapon* weapon = FindWeapon(account, propId);
  return weapon && !HasExpired(weapon->expiresAt) ? weapon : nullptr;
}

}  // namespace

Weapon* FindWeapon(Account& account, int propId) {
  return FindIn(account.weapons, [=](const Weapon& weapon) { return weapon.propId == propId; });
}

const Weapon* FindWeapon(const Account& account, int propId) {
  return FindIn(account.weapons, [=](const Weapon& weapon) { return weapon.propId == propId; });
}

// `id` and `propId` can differ; they are equal for weapons that `Grant` adds.
const Weapon* FindWeaponById(const Account& account, int id) {
  return FindIn(account.weapons, [=](const Weapon& weapon) { return weapon.id == id; });
}

const Weapon* Equipped(const Account& account, Weapon::Kind kind) {
  return FindIn(account.weapons, [=](const Weapon& weapon) { return weapon.kind == kind && weapon.equipped; });
}

Equipping Equip(Account& account, Weapon::Kind kind, int propId) {
  const Weapon* chosen = FindWeapon(account, propId);
  const bool takesWingsOff = kind == Weapon::kWing && propId == 0;
  // Prop id 0 is accepted for wings only, so a gun can be changed but not taken off. A weapon of
  // the other kind counts as not owned.
  if (!takesWingsOff && (!chosen || chosen->kind != kind)) return Equipping::kNotOwned;
  // Both refusals come before any flag changes, so what was worn stays on.
  if (chosen && HasExpired(chosen->expiresAt)) return Equipping::kExpired;
  for (Weapon& weapon : account.weapons) {
    // Leaves at most one of the kind equipped. When wings are taken off, `chosen` is null and
    // matches none.
    if (weapon.kind == kind) weapon.equipped = &weapon == chosen;
  }
  return Equipping::kDone;
}

// Every owned weapon that hasn't expired adds its percentage, whether it is equipped or not.
int GearBonus(const Account& account, int bonusType) {
  NeedGameData();
  int percent = 0;
  for (const auto& gun :
       ZQ_SpecialGunProfiles::GetListBySkillType(bonusType).value_or(Records<SpecialGunAttribute>())) {
    const Weapon* owned = FindUsable(account, gun->m_iGunType);
    if (owned) percent += ZQ_SpecialGunProfiles::GetGunSkillValue(*gun, bonusType, owned->level);
  }
  for (const auto& wing : ZQ_WingProfiles::GetListBySkillType(bonusType).value_or(Records<WingAttribute>())) {
    const Weapon* owned = FindUsable(account, wing->m_iWingType);
    if (owned) percent += ZQ_WingProfiles::GetWingSkillValue(*wing, bonusType, owned->level);
  }
  return percent;
}

int64_t WithGearBonus(const Account& account, int bonusType, int64_t amount) {
  // The division drops fractions: 5 percent on 150 is 7, which gives 157.
  return amount + amount * GearBonus(account, bonusType) / 100;
}

}  // namespace localserver

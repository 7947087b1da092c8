#include "localserver/economy/Weapons.h"

namespace localserver {

namespace {

template <class Weapons, class Test>
auto* FindIn(Weapons& weapons, Test isWanted) {
  const auto found = std::ranges::find_if(weapons, isWanted);
  return found == weapons.end() ? nullptr : &*found;
}

}  // namespace

Weapon* FindWeapon(Account& account, int propId) {
  return FindIn(account.weapons, [=](const Weapon& weapon) { return weapon.propId == propId; });
}

const Weapon* FindWeapon(const Account& account, int propId) {
  return FindIn(account.weapons, [=](const Weapon& weapon) { return weapon.propId == propId; });
}

const Weapon* FindWeaponById(const Account& account, int id) {
  return FindIn(account.weapons, [=](const Weapon& weapon) { return weapon.id == id; });
}

const Weapon* Equipped(const Account& account, Weapon::Kind kind) {
  return FindIn(account.weapons, [=](const Weapon& weapon) { return weapon.kind == kind && weapon.equipped; });
}

Equipping Equip(Account& account, Weapon::Kind kind, int propId) {
  const Weapon* chosen = FindWeapon(account, propId);
  const bool takesWingsOff = kind == Weapon::kWing && propId == 0;
  if (!takesWingsOff && (!chosen || chosen->kind != kind)) return Equipping::kNotOwned;
  if (chosen && HasExpired(chosen->expiresAt)) return Equipping::kExpired;
  for (Weapon& weapon : account.weapons) {
    if (weapon.kind == kind) weapon.equipped = &weapon == chosen;
  }
  return Equipping::kDone;
}

}  // namespace localserver

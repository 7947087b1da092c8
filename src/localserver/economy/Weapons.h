#pragma once

#include "localserver/Account.h"

// The guns and wings of an account. `Grant` gives and extends them.
namespace localserver {

// Null unless the account has it, expired or not.
Weapon* FindWeapon(Account& account, int propId);
const Weapon* FindWeapon(const Account& account, int propId);
const Weapon* FindWeaponById(const Account& account, int id);

// Null when none of that kind is equipped. Its time may be up.
const Weapon* Equipped(const Account& account, Weapon::Kind kind);

// In place of the one that was equipped. Prop 0 takes the wings off. A refusal changes nothing.
enum class Equipping { kDone, kNotOwned, kExpired };
[[nodiscard]] Equipping Equip(Account& account, Weapon::Kind kind, int propId);

// By how many percent all that the account has raises an income: see `BonusType`. They need not be equipped.
int GearBonus(const Account& account, int bonusType);
int64_t WithGearBonus(const Account& account, int bonusType, int64_t amount);

}  // namespace localserver

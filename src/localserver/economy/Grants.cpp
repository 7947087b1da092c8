/*
 * Pays into accounts and takes from them, with one id space for currencies, props, guns and wings.
 * `Grant` cuts an amount to what `RoomFor` allows, then either extends a weapon or hands the rest
 * to `Change`. `Take` checks against `Spendable` and goes through the same `Change`, which relies
 * on these checks and makes none itself. Lists are tested as a whole by `StaysWithin` where they
 * must not be cut short. Points that are taken lead on to `CountRecharge`, which may come back to
 * `Grant` with a gun.
 */
#include "localserver/economy/Grants.h"

#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "data/rules/Limits.h"
#include "engine/core/Strings.h"
#include "localserver/Calendar.h"
#include "localserver/GameData.h"
#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"

namespace localserver {

namespace {

// `kPoints` is left out because the game's tables have no such id.
static_assert(kGold == ZQ_PropManage::g_iVoskPoint && kGems == ZQ_PropManage::g_iRedGemID &&
              kEnergy == ZQ_PropManage::g_iEnergyID);

bool IsCurrency(int id) { return id == kGold || id == kGems || id == kEnergy || id == kPoints; }

std::optional<Weapon::Kind> WeaponKindOf(int id) {
  if (IsCurrency(id)) return std::nullopt;
  NeedGameData();
  if (ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(id)) return Weapon::kGun;
  if (ZQ_WingProfiles::GetWingAttri(id)) return Weapon::kWing;
  return std::nullopt;
}

// The client lists some props that its catalogue lacks, so those are limited only by the wire.
int64_t MostOf(int id) {
  // Gems and points skip the catalogue and so get the 32-bit limit below.
  if (id == kGold || id == kEnergy) return INT64_MAX;
  const auto prop = IsCurrency(id) ? nullptr : ZQ_PropManage::GetPropDes(id);
  return prop ? prop->iMaxNum : INT32_MAX;
}

int64_t RoomFor(const Account& account, int id) {
  // An expiry of 0 means for ever, which leaves no room. Any other owned weapon takes any number
  // of days.
  if (const Weapon* owned = FindWeapon(account, id)) return owned->expiresAt == 0 ? 0 : INT64_MAX;
  // More can be held than the limit allows, as when a script sets a count: 12 held of at most 10
  // gives 0, not -2.
  return WeaponKindOf(id) ? INT64_MAX : std::max<int64_t>(MostOf(id) - Held(account, id), 0);
}

// Null when the id is no weapon's. One that is owned counts even when the game's tables have dropped it. The client
// takes the prop id for the id of a new one, until it next asks for the list.
Weapon* FindOrAddWeapon(Account& account, int propId) {
  // The pointer leads into the account's vector, so it holds only until another weapon is added.
  if (Weapon* owned = FindWeapon(account, propId)) return owned;
  const std::optional<Weapon::Kind> kind = WeaponKindOf(propId);
  return kind ? &account.weapons.emplace_back(Weapon{.id = propId, .kind = *kind, .propId = propId}) : nullptr;
}

void Extend(Weapon& weapon, int64_t days) {
  // Days are added to time that still runs, and count from now once it is up: 1 day and then 2
  // make three.
  weapon.expiresAt = days >= rules::kLeastDaysForEver ? 0 : rules::ExpiryAfter(days, weapon.expiresAt, calendar::Now());
}

void ChangeProp(Account& account, int id, int change) {
  const int count = account.PropCount(id) + change;
  // A prop that is used up leaves the map, so no entry with a count of 0 stays behind.
  if (count == 0) return void(account.props.erase(id));
  Prop& prop = account.props[id];
  prop.count = count;
  // Taking some leaves the expiry alone. Only a grant renews it, and then for all of that prop.
  if (change < 0) return;
  const auto row = ZQ_PropManage::GetPropDes(id);
  // The 0 in place of the old expiry makes the days count from now instead of adding up.
  prop.expiresAt = row && row->RunsOut() ? rules::ExpiryAfter(kDaysOfTimedProps, 0, calendar::Now()) : 0;
}

// The change has been checked against what is held and what fits.
void Change(Account& account, int id, int64_t change) {
  if (id == kGold) return void(account.gold += change);
  if (id == kGems) return void(account.gems += change);
  if (id == kEnergy) return void(account.energy += change);
  if (id == kPoints) return void(account.points += change);
  // Without this test, taking 0 of a timed prop would renew its expiry.
  if (change != 0) ChangeProp(account, id, change);
}

int64_t Spendable(const Account& account, int id) {
  return Held(account, id) - (id == kGold ? account.goldAtStake : 0);
}

// An id may stand in the list more than once.
bool StaysWithin(const Account& account, const Items& items, int64_t (*limit)(const Account&, int id)) {
  std::map<int, int64_t> left;
  for (const auto& [id, count] : items) {
    // The limit is kept from an id's first item, and later items draw on what is left. With 100
    // gold, a price of 60 and 60 leaves 40 and then fails. Subtracting also avoids a sum that
    // could overflow.
    int64_t& rest = left.try_emplace(id, limit(account, id)).first->second;
    if (count < 0 || count > rest) return false;
    rest -= count;
  }
  return true;
}

}  // namespace

std::pair<std::string, std::string> TextsOf(const Items& items, std::string_view separator) {
  std::vector<std::string> ids, counts;
  for (const Item& item : items) {
    ids.push_back(std::to_string(item.id));
    counts.push_back(std::to_string(item.count));
  }
  return {str::Join(ids, separator), str::Join(counts, separator)};
}

bool IsKnown(int id) { return IsCurrency(id) || WeaponKindOf(id) || ZQ_PropManage::GetPropDes(id); }
// A weapon is ruled out before the catalogue is asked, so an id that both have is no prop.
bool IsProp(int id) { return !IsCurrency(id) && !WeaponKindOf(id) && ZQ_PropManage::GetPropDes(id); }

int64_t Held(const Account& account, int id) {
  if (id == kGold) return account.gold;
  if (id == kGems) return account.gems;
  if (id == kEnergy) return account.energy;
  if (id == kPoints) return account.points;
  // A gun or wing ends here too. `Grant` puts those into `weapons`, not `props`, so they add
  // nothing to this count.
  return account.PropCount(id);
}

int64_t Grant(Account& account, int id, int64_t count) {
  const int64_t granted = std::min(count, RoomFor(account, id));
  // Also refuses a negative count, which would otherwise take.
  if (granted <= 0) return 0;
  if (Weapon* weapon = FindOrAddWeapon(account, id)) {
    Extend(*weapon, granted);
  } else {
    Change(account, id, granted);
  }
  return granted;
}

Items Grant(Account& account, const Items& items) {
  Items granted;
  for (const auto& [id, count] : items) {
    // Each item is granted before the next is measured, so a repeated id finds only the room that
    // is left.
    if (const int64_t fitted = Grant(account, id, count)) granted.push_back({id, fitted});
  }
  return granted;
}

bool HasRoomFor(const Account& account, const Items& items) { return StaysWithin(account, items, RoomFor); }

bool Take(Account& account, int id, int64_t count) {
  if (count < 0 || count > Spendable(account, id)) return false;
  // The count is between 0 and what is held, so negating it can't overflow.
  Change(account, id, -count);
  // Comes after the deduction, so recharge hooks see the balance without these points.
  if (id == kPoints && count > 0) CountRecharge(account, count);
  return true;
}

bool Take(Account& account, const Items& items) {
  // Checking the whole list first is what makes it all or nothing: a refusal halfway would leave
  // the earlier items paid.
  return StaysWithin(account, items, Spendable) &&
         std::ranges::all_of(items, [&](const Item& item) { return Take(account, item.id, item.count); });
}

const char* ExplainLackOfGold(const Account& account) {
  // The first text says that a card game is unfinished and gold can be used after it is settled,
  // the second that gold is short.
  return account.goldAtStake > 0 ? "您还有一局牌没有结束，\n结算后才能使用金币" : "金币不足";
}

}  // namespace localserver

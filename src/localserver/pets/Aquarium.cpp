/*
 * Runs a player's aquarium: its pets, props, money and level. Aquarium::Of is the way in, as it
 * opens the aquarium at the first visit. A pet is adopted hungry, ripens after it has eaten
 * enough, and is hungry again after Harvest, which also rolls the extra drops of its next round.
 * Incoming goods pass through Store, which holds them to their limits, and Pay takes a price as a
 * whole or not at all.
 */
#include "localserver/pets/Aquarium.h"

#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "localserver/Calendar.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"
#include "localserver/pages/Web.h"
#include "pets/model/PetRules.h"

namespace localserver {

namespace {

constexpr int kBestQuality = 4;
constexpr double kGemChance = 0.12;
constexpr double kShellChance = 0.2;

// The newcomer's guide counts on all of these.
constexpr int kFirstKind = 150;
// At least 1, since Open gives the first pet its drops.
constexpr int kFirstPets = 2;
constexpr int kFirstFood = 10;
constexpr int kFirstMoney = 200;

// Null for a level that the table doesn't have, which RaiseLevel takes as the end.
std::shared_ptr<AquariumInfo> LevelRow(int level) {
  return ZQ_AquariumInfoProfiles::GetAquariumInfoAttriByLevel(level);
}

// Sets a level above 0, by which Aquarium::Of knows that this has been done.
void Open(Aquarium& aquarium) {
  aquarium.level = 1;
  aquarium.capacity = FieldOr(LevelRow(1), &AquariumInfo::iCapacity);
  aquarium.money = kFirstMoney;
  aquarium.Gain({pets::kPlainFood, kFirstFood});
  for (int i = 0; i < kFirstPets; ++i) {
    KeptPet& pet = aquarium.Adopt(kFirstKind);
    pet.EatItsFill();
    // Overrides the time that eating has just set, so the first pets can be harvested at once.
    pet.ripeAt = calendar::Now();
  }
  KeptPet& first = aquarium.kept.front();
  // Fixed instead of rolled: the first harvest surely brings a moonstone and a shell.
  first.drops = {first.record.iUId, pets::kMoonstone, 1, pets::kShell, 1};
}

void Store(Aquarium& aquarium, const FishPetPropInfoDef& prop) {
  const auto [id, count] = prop;
  // Extra drops that weren't rolled arrive with a count of 0 and end here, so Harvest can pass
  // them on unchecked.
  if (count < 1 || !IsAquariumProp(id)) return;
  if (id == pets::kFishMoney) {
    // Added in 64 bits and then capped: 2,147,483,600 and 100 give 2,147,483,647 instead of
    // overflowing.
    aquarium.money = std::min<int64_t>(int64_t{aquarium.money} + count, INT32_MAX);
  } else if (id == pets::kExperience) {
    aquarium.experience = std::min<int64_t>(int64_t{aquarium.experience} + count, INT32_MAX);
  } else {
    const int most = FieldOr(ZQ_PetPropProfiles::GetPetPropAttri(id), &PetPropAttri::m_iMaxNum, INT32_MAX);
    aquarium.props[id] = std::min<int64_t>(int64_t{aquarium.Held(id)} + count, most);
  }
}

}  // namespace

const FishPetAttri& KeptPet::Kind() const { return *ZQ_FishPetProfiles::m_dicFishPetAttri.at(record.iFishId); }

// The slack forgives clocks that differ a little: with 5 seconds, a pet that is due in 3 counts as
// ripe. A hungry one never does.
bool KeptPet::IsRipe(int slackSeconds) const { return !IsHungry() && calendar::Now() + slackSeconds >= ripeAt; }

// The record isn't updated as time passes. State and time left are worked out from `ripeAt` for
// the copy that is sent, and the time left never falls below 0.
FishPetSimpleInfoDef KeptPet::Shown() const {
  FishPetSimpleInfoDef shown = record;
  if (IsHungry()) return shown;
  shown.iFishState = IsRipe() ? HARVEST_STATUS : PRODUCE_STATUS;
  shown.iMatureLeftTime = std::max<int64_t>(ripeAt - calendar::Now(), 0);
  return shown;
}

void KeptPet::Eat(int foodId) {
  pets::Feed(record, Kind(), *ZQ_PetPropProfiles::m_dicFishFoodAttri.at(foodId));
  // The remaining time becomes a fixed moment, so the pet goes on ripening while nobody is logged
  // in.
  if (!IsHungry()) ripeAt = calendar::Now() + record.iMatureLeftTime;
}

void KeptPet::EatItsFill() {
  // Filled up first, so that the one meal after it is sure to end the hunger and start the
  // ripening.
  record.iEnergy = Kind().m_iNeedEnergy;
  Eat(pets::kPlainFood);
}

Aquarium& Aquarium::Of(Account& account) {
  NeedGameData();
  Aquarium& aquarium = account.Get<Aquarium>();
  if (aquarium.level == 0) Open(aquarium);
  return aquarium;
}

// Money has a field of its own and isn't among the props. What isn't held counts as 0.
int Aquarium::Held(int propId) const {
  if (propId == pets::kFishMoney) return money;
  const auto held = props.find(propId);
  return held == props.end() ? 0 : held->second;
}

void Aquarium::Gain(const FishPetPropInfoDef& prop) {
  Store(*this, prop);
  if (prop.iPropId == pets::kExperience) RaiseLevel();
}

// Goes up as many levels as the experience pays for. If two levels need 100 and 150, then 270
// raises by two and leaves 20. At the last level the experience is kept and grows on.
void Aquarium::RaiseLevel() {
  const int needed = FieldOr(LevelRow(level), &AquariumInfo::iNeedExp);
  if (needed < 1 || experience < needed || !LevelRow(level + 1)) return;
  experience -= needed;
  ++level;
  RaiseLevel();
}

bool Aquarium::Pay(const PetProps& price) {
  // Entries of the same prop are added up before the check. With 5 held, a price of 3 and 3 is
  // refused, though each alone could be paid.
  std::map<int, int64_t> owed;
  for (const auto [id, count] : price) owed[id] += count;
  if (std::ranges::any_of(owed, [&](const auto& due) { return due.second < 0 || due.second > Held(due.first); }))
    return false;
  for (const auto [id, count] : owed) (id == pets::kFishMoney ? money : props[id]) -= count;
  // Props that are used up leave no entry, nor does one that was named with a count of 0.
  std::erase_if(props, [](const auto& held) { return held.second == 0; });
  return true;
}

KeptPet* Aquarium::Find(int petId) {
  const auto found = std::ranges::find_if(kept, [=](const KeptPet& pet) { return pet.record.iUId == petId; });
  return found == kept.end() ? nullptr : &*found;
}

// A kind appears once for each of its pets, which Harvest needs to count them.
std::vector<int> Aquarium::KindsInBowl() const {
  std::vector<int> kinds;
  for (const KeptPet& pet : kept) {
    if (pet.IsInBowl()) kinds.push_back(pet.record.iFishId);
  }
  return kinds;
}

int Aquarium::Charm() const {
  int charm = 0;
  for (const KeptPet& pet : kept) charm += pet.IsInBowl() ? pet.Kind().m_iCharm : 0;
  return charm;
}

// Bowl and warehouse together, less the pets in either.
int Aquarium::RoomForPets() const {
  return capacity + FieldOr(LevelRow(level), &AquariumInfo::iStoreCapacity) - std::ssize(kept);
}

KeptPet& Aquarium::Adopt(int kind) {
  const int place = HasRoomInBowl() ? pets::kInBowl : pets::kInWarehouse;
  // The number only goes up, so the id of a removed pet isn't given to another.
  const int id = ++lastPetId;
  KeptPet& pet =
      kept.emplace_back(KeptPet{.record = {.iUId = id, .iFishId = kind, .iPosStatus = place}, .drops = {id}});
  pets::MakeHungry(pet.record, pet.Kind());
  // Stays when the pet is removed: it records which kinds the player has ever had.
  collected.insert(kind);
  return pet;
}

void Aquarium::Remove(int petId) {
  std::erase_if(kept, [=](const KeptPet& pet) { return pet.record.iUId == petId; });
}

void Aquarium::Harvest(KeptPet& pet, Chance& chance) {
  const std::vector<int> kinds = KindsInBowl();
  const pets::Bonus bonds = pets::BonusOf(pets::BondsAmong(kinds));
  // Too many pets of this kind in the bowl replace the bonus of the bonds; the two don't add up.
  const pets::Bonus bonus = pets::Crowding(std::ranges::count(kinds, pet.record.iFishId)).value_or(bonds);
  // Through Store and not Gain, so experience from a harvest is added without raising the level
  // here.
  for (const FishPetPropInfoDef& prop : pets::Yield(pet.Kind(), bonus)) Store(*this, prop);
  Store(*this, {pet.drops.iExtraDropId1, pet.drops.iExtraDropNum1});
  Store(*this, {pet.drops.iExtraDropId2, pet.drops.iExtraDropNum2});
  pets::Reap(pet.record, pet.Kind());
  // Comes last, because it overwrites the drops that were paid out just above.
  RollExtraDrops(pet, chance);
}

Chance& AquariumChance(Caller& caller) { return caller.server.chance.Of("aquarium"); }

// Two separate rolls, so a round brings both drops in 2.4 percent of cases and neither in 70.4.
void RollExtraDrops(KeptPet& pet, Chance& chance) {
  pet.drops = {pet.record.iUId};
  if (chance.Happens(kGemChance)) {
    // The gems' ids follow one another by quality: 1 gives the moonstone and 4 the third after it.
    // A quality outside that range takes the nearest.
    pet.drops.iExtraDropId1 = pets::kMoonstone + std::clamp(pet.Kind().m_iQuality, 1, kBestQuality) - 1;
    pet.drops.iExtraDropNum1 = 1;
  }
  if (chance.Happens(kShellChance)) {
    pet.drops.iExtraDropId2 = pets::kShell;
    pet.drops.iExtraDropNum2 = 1;
  }
}

bool IsAquariumProp(int propId) {
  return propId == pets::kFishMoney || propId == pets::kExperience || ZQ_PetPropProfiles::GetPetPropAttri(propId) ||
         ZQ_PetPropProfiles::GetFishFoodAttri(propId);
}

bool Fits(Account& account, const FishPetPropInfoDef& goods) {
  const Aquarium& aquarium = Aquarium::Of(account);
  const auto [id, count] = goods;
  // Pets are asked about first, since they need room in the aquarium and not a limit of their own.
  if (ZQ_FishPetProfiles::GetFishPetAttri(id)) return count <= aquarium.RoomForPets();
  if (!IsAquariumProp(id)) return HasRoomFor(account, {{id, count}});
  if (const auto food = ZQ_PetPropProfiles::GetFishFoodAttri(id)) return count <= food->m_iMaxNum - aquarium.Held(id);
  const auto prop = ZQ_PetPropProfiles::GetPetPropAttri(id);
  // No row is left for money and experience, which fit in any number because Store caps them.
  return !prop || count <= prop->m_iMaxNum - aquarium.Held(id);
}

void Award(Account& account, const FishPetPropInfoDef& prop) {
  if (IsAquariumProp(prop.iPropId)) return Aquarium::Of(account).Gain(prop);
  Grant(account, prop.iPropId, prop.iPropNum);
}

}  // namespace localserver

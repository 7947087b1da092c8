/*
 * Works out the numbers behind the pets and moves a pet through its cycle. Bonds and crowding give
 * percentages, which Yield applies to a harvest. Feed collects energy until the pet produces, and
 * Reap makes it hungry again and counts the harvest; both change the pet's record in place, with
 * amounts from the profile tables.
 */
#include "pets/model/PetRules.h"

#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"

namespace pets {
namespace {

constexpr int kMinute = 60;

// The change is rounded up, be it a gain or a loss.
int Adjusted(int base, int percent) {
  // Adding 99 rounds up: 10 percent of 25 is 2.5 and counts as 3, which gives 28 or 22.
  const int change = (base * std::abs(percent) + 99) / 100;
  return percent < 0 ? base - change : base + change;
}

}  // namespace

Records<AquariumBuffAttri> BondsAmong(const std::vector<int>& kinds) {
  Records<AquariumBuffAttri> bonds = RecordsOf(ZQ_AquariumBuffProfiles::m_dicAquariumBuffAttri);
  const auto isAbsent = [&](int member) { return !Holds(kinds, member); };
  // One missing member is enough to drop a bond; several pets of a kind count no more than one.
  std::erase_if(bonds, [&](const auto& bond) { return std::ranges::any_of(bond->m_listPetId, isAbsent); });
  return bonds;
}

Bonus BonusOf(const Records<AquariumBuffAttri>& bonds) {
  Bonus bonus;
  for (const auto& bond : bonds) {
    if (bond->m_iEffect == kMoreCoins) bonus.coins += bond->m_iPercent;
    if (bond->m_iEffect == kMoreExperience) bonus.experience += bond->m_iPercent;
  }
  return bonus;
}

std::optional<Bonus> Crowding(int petsOfOneKind) {
  const auto step = ZQ_AquariumDebuffProfiles::GetAquariumDebuffAttri(petsOfOneKind);
  if (!step) return std::nullopt;
  // Negated, so that Yield takes these percentages off.
  return Bonus{-step->m_iCoinDebuffPercent, -step->m_iExpDebuffPercent};
}

std::vector<FishPetPropInfoDef> Yield(const FishPetAttri& kind, Bonus bonus) {
  std::vector<FishPetPropInfoDef> yield;
  for (const int id : kind.m_listOutputPropId) {
    const int percent = id == kFishMoney ? bonus.coins : id == kExperience ? bonus.experience : 0;
    // yield.size() is read before the push, so it is the index of this prop.
    yield.push_back({id, Adjusted(ItemAt(kind.m_listOutputPropNum, yield.size()), percent)});
  }
  return yield;
}

int SellPrice(const FishPetAttri& kind, int growPeriod) {
  const int last = std::ssize(kind.m_listSellPrice) - 1;
  // With 3 prices, period 5 gets the last one and -1 the first.
  return ItemAt(kind.m_listSellPrice, std::min(std::max(growPeriod, 0), last));
}

int SecondsToRipen(const FishPetAttri& kind) { return kind.m_iOutputTime * kMinute; }

void Feed(FishPetSimpleInfoDef& pet, const FishPetAttri& kind, const FishFoodAttri& food) {
  const int level = ZQ_PetPropProfiles::GetFishFoodLevel(food.m_iPropID);
  // Zero energy marks the first meal, which sets the level; after that the lowest one counts, so 3
  // and then 1 make 1.
  pet.iFeedLevel = pet.iEnergy == 0 ? level : std::min(pet.iFeedLevel, level);
  pet.iEnergy += food.m_iEnergy;
  if (pet.iEnergy < kind.m_iNeedEnergy) return;
  pet.iFishState = PRODUCE_STATUS;
  const int saved = ZQ_PetPropProfiles::GetReduceGrowTimeByFeedLevel(pet.iFeedLevel) * kMinute;
  pet.iMatureLeftTime = std::max(SecondsToRipen(kind) - saved, 0);
}

void MakeHungry(FishPetSimpleInfoDef& pet, const FishPetAttri& kind) {
  pet.iFishState = HUNGRY_STATUS;
  pet.iEnergy = 0;
  pet.iMatureLeftTime = SecondsToRipen(kind);
}

void Reap(FishPetSimpleInfoDef& pet, const FishPetAttri& kind) {
  MakeHungry(pet, kind);
  ++pet.iHarvestTime;
  // The harvest count isn't reset, so the thresholds are totals: with 3 and 8, the third harvest
  // leads to period 1 and the eighth to period 2. A threshold of 0 ends the growth.
  const int harvestsToGrow = ItemAt(kind.m_listGrowNeedHarvest, pet.iFishGrowPeriod);
  if (harvestsToGrow > 0 && pet.iHarvestTime >= harvestsToGrow) ++pet.iFishGrowPeriod;
}

}  // namespace pets

#pragma once

#include <optional>
#include <vector>

#include "data/Records.h"
#include "data/profiles/pets/PetIds.h"
#include "pets/protocol/PetRecords.h"

struct AquariumBuffAttri;
struct FishFoodAttri;
struct FishPetAttri;

// How pets eat, ripen and yield. The client acts on these rules at once and reports later; the server decides by them.
namespace pets {

inline constexpr int kFirstShipLevel = 3;
inline constexpr int kFirstLevelToChangeOrders = 10;
inline constexpr int kMostStored = 30;  // in the warehouse, whatever the level
inline constexpr int kMostBoughtAtOnce = 99;

// The `m_iSourceType` of a kind of pet.
enum Source : int { kSoldInShop = 1, kExchangedFor };

// The `m_iEffect` of a bond.
enum BondEffect : int { kMoreCoins = 1, kMoreExperience };

// Percentages by which a yield rises or, below 0, falls.
struct Bonus {
  int coins = 0;
  int experience = 0;
};

// Those whose members are all among the kinds in a bowl, in the order of their table.
Records<AquariumBuffAttri> BondsAmong(const std::vector<int>& kinds);
Bonus BonusOf(const Records<AquariumBuffAttri>& bonds);
// What so many pets of one kind cost each other; it takes the place of the bonds. Nothing while they are few.
std::optional<Bonus> Crowding(int petsOfOneKind);
std::vector<FishPetPropInfoDef> Yield(const FishPetAttri& kind, Bonus bonus);

int SellPrice(const FishPetAttri& kind, int growPeriod);
int SecondsToRipen(const FishPetAttri& kind);

// One pellet. A pet that has had enough begins to ripen.
void Feed(FishPetSimpleInfoDef& pet, const FishPetAttri& kind, const FishFoodAttri& food);
void MakeHungry(FishPetSimpleInfoDef& pet, const FishPetAttri& kind);
// After a harvest it is hungry again, and may have grown.
void Reap(FishPetSimpleInfoDef& pet, const FishPetAttri& kind);

}  // namespace pets

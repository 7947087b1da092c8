/*
 * Loads the pet fish and keeps the same records in three views: a map by id, a list in display
 * order and a list of those sold in the shop. A fourth table groups positions in the display list
 * by quality, so it holds good only for the current order of that list. ParseConfig builds them
 * all once, and SortFishPet later reorders the display for a player's collection and rebuilds the
 * positions.
 */
#include "data/profiles/pets/ZQ_FishPetProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/profiles/pets/PetIds.h"
#include "engine/core/MergeSort.h"
#include "engine/reflect/Replaceable.h"

namespace {

using Pet = std::shared_ptr<FishPetAttri>;

constexpr int kMostPets = 1000;
constexpr int kSoldInShop = 1;
constexpr int kBestQuality = 5;
constexpr int kSlowPets[] = {164, 171, 181};

void ReadPet(const ConfSection& section, FishPetAttri& pet) {
  section.Read({
      {"fish_id", pet.m_iFishId},
      {"fish_name", pet.m_szFishName},
      {"fish_des", pet.m_szFishDes},
      {"quality", pet.m_iQuality},
      {"source_type", pet.m_iSourceType},
      {"buy_price", pet.m_iBuyPrice},
      {"sell_price", pet.m_listSellPrice},
      {"unlock_level", pet.m_iUnlockLevel},
      {"output_time", pet.m_iOutputTime},
      {"output_prop_id", pet.m_listOutputPropId},
      {"output_prop_num", pet.m_listOutputPropNum},
      {"path_num", pet.m_iPathNum},
      {"path_time", pet.m_listPathTime},
      {"need_energy", pet.m_iNeedEnergy},
      {"hungry_speak", pet.m_listHungrySpeak},
      {"normal_speak", pet.m_listNormalSpeak},
      {"harvest_speak", pet.m_listHarvestSpeak},
      {"grow_need_harvest", pet.m_listGrowNeedHarvest},
      {"charm", pet.m_iCharm},
      {"size", pet.m_iSize},
      {"normal_speed", pet.m_iNormalSpeed},
  });
  // Both bounds come from the size, so they are computed after Read has filled it. Size 5 gives a
  // farthest Z of 10 and a straight run of 25; size 3 gives 0 and 15.
  pet.m_iMaxPosZ = pet.m_iSize * 5 - 15;
  pet.m_iMaxStraightMoveLen = pet.m_iSize * 5;
}

bool IsSold(const Pet& pet) { return pet->m_iSourceType == kSoldInShop; }

// Compares unlock level first, then price, then id, so a pet of level 3 for 500 comes before one
// of level 4 for 100. A result of 1 puts a behind b. The id settles ties, since no two pets in the
// map share one.
int ShopOrder(const Pet& a, const Pet& b) {
  const auto key = [](const Pet& pet) { return std::tuple(pet->m_iUnlockLevel, pet->m_iBuyPrice, pet->m_iFishId); };
  return key(a) > key(b) ? 1 : -1;
}

// This contradicts itself on a mix of sources, so only `MergeSort` may use it. Equal pets keep their order.
int DisplayOrder(const Pet& a, const Pet& b) {
  if (IsSold(a) && IsSold(b)) return ShopOrder(a, b);
  // Unless both pets are sold in the shop, the second output amount decides, and the larger one
  // goes behind: 20 comes before 30.
  return ItemAt(a->m_listOutputPropNum, 1) > ItemAt(b->m_listOutputPropNum, 1) ? 1 : -1;
}

// Records positions and not ids, so the result is out of date as soon as the list is reordered.
// Pets with a quality outside 1 to 5 stay in the list but get no entry here.
OrderedMap<int, std::vector<int>> PositionsByQuality(const Records<FishPetAttri>& pets) {
  OrderedMap<int, std::vector<int>> positions;
  for (int i = 0; i < std::ssize(pets); ++i) {
    const int quality = pets[i]->m_iQuality;
    if (quality >= 1 && quality <= kBestQuality) positions[quality].push_back(i);
  }
  return positions;
}

}  // namespace

void Stringutil::parseFishPetInfo(const std::string& str) {
  ReadRecords("fish_pet_{0}", {1, kMostPets}, StopAt("fish_id", 0), BeginConfigText(str).m_lisFishPetAttri, ReadPet);
}

bool ZQ_FishPetProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_dicFishPetAttri = IndexBy(data.m_lisFishPetAttri, &FishPetAttri::m_iFishId, "fishPetInfo");
  // Both lists start from the map's records, so the map has to be filled first. Filtering the shop
  // list afterwards leaves the display list whole.
  m_listShopFishPetAttri = m_listFishPetAttri = RecordsOf(m_dicFishPetAttri);
  std::erase_if(m_listShopFishPetAttri, std::not_fn(IsSold));
  MergeSort(m_listShopFishPetAttri, ShopOrder);
  MergeSort(m_listFishPetAttri, DisplayOrder);
  // Has to come after the display list is sorted, because it stores positions in that order.
  m_dicPetQualityIndex = PositionsByQuality(m_listFishPetAttri);
  return true;
}

std::shared_ptr<FishPetAttri> ZQ_FishPetProfiles::GetFishPetAttri(int iFishID) {
  REPLACEABLE(iFishID);
  return FindRecord(m_dicFishPetAttri, iFishID);
}

std::vector<int> ZQ_FishPetProfiles::GetFishsByLevel(int iLevel) {
  REPLACEABLE(iLevel);
  std::vector<int> ids;
  for (const Pet& pet : m_listFishPetAttri) {
    // The level must match exactly: a pet unlocked at level 3 is returned for 3 and not for 4. The
    // ids follow the current display order.
    if (IsSold(pet) && pet->m_iUnlockLevel == iLevel) ids.push_back(pet->m_iFishId);
  }
  return ids;
}

std::vector<int> ZQ_FishPetProfiles::GetFishsByOutputPropId(int iOutputPropId) {
  REPLACEABLE(iOutputPropId);
  std::vector<int> ids;
  for (const Pet& pet : m_listFishPetAttri) {
    // Adds the id once for each time the prop occurs among the outputs, so a pet with outputs 291,
    // 411, 291 appears twice for 291.
    ids.insert(ids.end(), std::ranges::count(pet->m_listOutputPropId, iOutputPropId), pet->m_iFishId);
  }
  return ids;
}

bool ZQ_FishPetProfiles::CanFastSwim(int iFishID) {
  REPLACEABLE(iFishID);
  // Any id outside the list of slow pets counts as fast, including one that is not configured.
  return !Holds(kSlowPets, iFishID);
}

bool ZQ_FishPetProfiles::CheckLightFish(int iFishId, const std::string& m_cCollectProgress) {
  REPLACEABLE(iFishId, m_cCollectProgress);
  // Pet 150 maps to character 0 and pet 213 to character 63, while 214 gives 64 and is refused.
  // The range checks must stay ahead of the indexing; a progress string that is too short means
  // not collected.
  const int position = iFishId - pets::kFirstCollectable;
  return position >= 0 && position < pets::kCollectableKinds && position < std::ssize(m_cCollectProgress) &&
         m_cCollectProgress[position] == '1';
}

// Puts collected pets first and uses the display order within each group. The positions by quality
// are rebuilt at the end, as the old ones would point at other pets. The shop list is not touched.
void ZQ_FishPetProfiles::SortFishPet(const std::string& m_cCollectProgress) {
  REPLACEABLE(m_cCollectProgress);
  MergeSort(m_listFishPetAttri, [&](const Pet& a, const Pet& b) {
    const bool collected = CheckLightFish(a->m_iFishId, m_cCollectProgress);
    if (collected == CheckLightFish(b->m_iFishId, m_cCollectProgress)) return DisplayOrder(a, b);
    return collected ? -1 : 1;
  });
  m_dicPetQualityIndex = PositionsByQuality(m_listFishPetAttri);
}

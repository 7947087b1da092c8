/*
 * Loads the fish foods and the other pet props from one text and looks them up by id. Parsing
 * fills two lists in ZQ_ConfGameData, and ParseConfig turns them into maps once, along with a
 * price-ordered list of the foods for the shop. Two small functions translate between a food's id
 * and its feed level.
 */
#include "data/profiles/pets/ZQ_PetPropProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/profiles/pets/PetIds.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostFoods = 1000;
constexpr int kMostProps = 10'000;

// Descriptions are read apart from the other keys because their text is converted on the way: line
// breaks first, then brackets.
std::string Description(const ConfSection& section, const std::string& key) {
  return Stringutil::WithBrackets(Stringutil::WithLineBreaks(section.Text(key)));
}

void ReadFood(const ConfSection& section, FishFoodAttri& food) {
  section.Read({
      {"prop_id", food.m_iPropID},
      {"max_num", food.m_iMaxNum},
      {"buy_price", food.m_iBuyPrice},
      {"num_per_bag", food.m_iNumPerBag},
      {"energy", food.m_iEnergy},
      {"reduce_grow_time", food.m_iReduceGrowTime},
      {"name", food.m_szName},
  });
  food.m_szDes = Description(section, "des");
  food.m_szExtraDes = Description(section, "extra_des");
}

void ReadProp(const ConfSection& section, PetPropAttri& prop) {
  section.Read({
      {"prop_id", prop.m_iPropID},
      {"max_num", prop.m_iMaxNum},
      {"in_pack", prop.m_iInPack},
      {"operations", prop.m_listOperations},
      {"name", prop.m_szName},
  });
  prop.m_szDes = Description(section, "des");
}

}  // namespace

void Stringutil::parsePetPropInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  // Ids start at 1 here, so a prop_id of 0 already ends the table. The foods and the props end
  // independently of each other.
  ReadRecords("fish_food_{0}", {1, kMostFoods}, StopBelow("prop_id", 1), data.m_lisFishFoodAttri, ReadFood);
  ReadRecords("pet_prop_{0}", {1, kMostProps}, StopBelow("prop_id", 1), data.m_lisPetPropAttri, ReadProp);
}

bool ZQ_PetPropProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_dicFishFoodAttri = IndexBy(data.m_lisFishFoodAttri, &FishFoodAttri::m_iPropID, "fish_food");
  m_listShopFishFoodAttri = RecordsOf(m_dicFishFoodAttri);
  // The id breaks ties in price, which gives a fixed order although this sort is not stable: of
  // two foods at 50, 386 comes before 387.
  std::ranges::sort(m_listShopFishFoodAttri, {},
                    [](const auto& food) { return std::pair(food->m_iBuyPrice, food->m_iPropID); });
  m_dicPetPropAttri = IndexBy(data.m_lisPetPropAttri, &PetPropAttri::m_iPropID, "pet_prop");
  return true;
}

std::shared_ptr<FishFoodAttri> ZQ_PetPropProfiles::GetFishFoodAttri(int iFoodId) {
  REPLACEABLE(iFoodId);
  return FindRecord(m_dicFishFoodAttri, iFoodId);
}

std::shared_ptr<PetPropAttri> ZQ_PetPropProfiles::GetPetPropAttri(int iPropId) {
  REPLACEABLE(iPropId);
  return FindRecord(m_dicPetPropAttri, iPropId);
}

int ZQ_PetPropProfiles::GetFishFoodLevel(int iFoodId) {
  REPLACEABLE(iFoodId);
  // An unknown id gives 0 as well, so the result does not show that a food exists.
  return iFoodId == pets::kFineFood ? 1 : 0;
}

int ZQ_PetPropProfiles::GetReduceGrowTimeByFeedLevel(int iFeedLevel) {
  REPLACEABLE(iFeedLevel);
  // Goes from level back to food: 1 means the fine food, and any other value, even 2 or a negative
  // one, means the plain one. A food missing from the table gives 0.
  return FieldOr(GetFishFoodAttri(iFeedLevel == 1 ? pets::kFineFood : pets::kPlainFood),
                 &FishFoodAttri::m_iReduceGrowTime);
}

/*
 * Turns five aquarium configuration texts into records and answers questions about them. Data
 * moves in two steps: a Stringutil function parses a text into ZQ_ConfGameData, then the matching
 * ParseConfig takes the result into static members, from which the lookups answer. The texts
 * therefore have to be parsed before ParseConfig runs, because each class loads once and its later
 * calls change nothing. The lookups depend on the order of the rows in the texts, since no table
 * is sorted here.
 */
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/reflect/Replaceable.h"

namespace {

// Rows numbered above the second bound are not read, so raise it before a table outgrows 100 rows.
constexpr SectionNumbers kRows{1, 100};
constexpr SectionNumbers kWeek{1, 7};

void ReadLevel(const ConfSection& section, AquariumInfo& level) {
  // The level comes from the section's number and not from a key, so level_7 becomes level 7
  // whatever it contains.
  level.iLevel = section.number;
  section.Read({
      {"need_exp", level.iNeedExp},
      {"capacity", level.iCapacity},
      {"expand_price", level.iExpandPrice},
      {"store_capacity", level.iStoreCapacity},
  });
}

void ReadOffer(const ConfSection& section, AquariumExchangeInfo& offer) {
  offer.iExchangeId = section.number;
  section.Read({
      {"gain_prop_id", offer.iGainPropId},
      {"gain_prop_num", offer.iGainPropNum},
      {"cost_prop_id", offer.listCostPropId},
      {"cost_prop_num", offer.listCostPropNum},
      {"exchange_level", offer.iExchangeLevel},
  });
  // This has to follow Read, because both write iGainPropNum and the later value must win.
  section.Override("gain_prop_num_bigger", offer.iGainPropNum);
}

// Gifts go by position, so a day with a bad list keeps its place, without a gift.
void ReadGift(const ConfSection& section, AquariumFriendlyLottAttri& gift) {
  // Both lists are read before the assignment takes place, so a failure in either leaves the gift
  // without ids as well as without amounts, never with only one of them.
  Guarded("configuration section " + section.name, [&] { gift = {section.Ints("prop_id"), section.Ints("prop_num")}; });
}

void ReadBuff(const ConfSection& section, AquariumBuffAttri& buff) {
  section.Read({
      {"buff_id", buff.m_iBuffId},
      {"name", buff.m_szName},
      {"pet_id", buff.m_listPetId},
      {"effect", buff.m_iEffect},
      {"percent", buff.m_iPercent},
  });
}

void ReadDebuff(const ConfSection& section, AquariumDebuffAttri& debuff) {
  debuff.m_iLevel = section.number;
  section.Read({
      {"pet_num", debuff.m_iPetNum},
      {"coin_debuff_percent", debuff.m_iCoinDebuffPercent},
      {"exp_debuff_percent", debuff.m_iExpDebuffPercent},
  });
}

}  // namespace

void Stringutil::parseAquariumInfo(const std::string& str) {
  // The limit is 0 and not 1 because a level that needs no experience is still a real row; only a
  // need_exp below 0 ends the table.
  ReadRecords("level_{0}", kRows, StopBelow("need_exp", 0), BeginConfigText(str).m_lisAquariumInfoAttri, ReadLevel);
}

void Stringutil::parseAquariumExchangeInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  ReadRecords("exchange_{0}", kRows, StopBelow("gain_prop_id", 0), data.m_listAquariumExchangeAttri, ReadOffer);
}

void Stringutil::parseAquariumFriendInfo(const std::string& str) {
  // No day counts as vacant, so the list keeps one entry for each day: day_1 is at index 0 and
  // day_7 at index 6.
  ReadRecords("day_{0}", kWeek, NeverVacant(), BeginConfigText(str).m_listAquariumFriendlyLottAttri, ReadGift);
}

void Stringutil::parseAquariumBuffInfo(const std::string& str) {
  ReadRecords("buff_{0}", kRows, StopBelow("buff_id", 0), BeginConfigText(str).m_listAquariumBuffAttri, ReadBuff);
}

void Stringutil::parseAquariumDebuffInfo(const std::string& str) {
  ReadRecords("debuff_{0}", kRows, StopBelow("pet_num", 0), BeginConfigText(str).m_listAquariumDebuffAttri, ReadDebuff);
}

bool ZQ_AquariumInfoProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  // The exchange sets the flag and returns its old value in one step, so the first call goes on to
  // load and each later one returns here.
  if (std::exchange(_loaded, true)) return true;
  m_lisAquariumInfoAttri = data.m_lisAquariumInfoAttri;
  return true;
}

std::shared_ptr<AquariumInfo> ZQ_AquariumInfoProfiles::GetAquariumInfoAttriByLevel(int iLevel) {
  REPLACEABLE(iLevel);
  return FindRecord(m_lisAquariumInfoAttri, &AquariumInfo::iLevel, iLevel);
}

// Takes the first level in table order whose capacity is strictly greater, which is the nearest
// one only while capacities don't fall from row to row. With capacities 5, 5 and 8 for levels 1 to
// 3, asking for 5 gives level 3 and asking for 8 gives 0.
int ZQ_AquariumInfoProfiles::GetNextUnlockLevelByCapacity(int iCapacity) {
  REPLACEABLE(iCapacity);
  const auto roomier =
      FindRecordIf(m_lisAquariumInfoAttri, [=](const auto& level) { return level.iCapacity > iCapacity; });
  return FieldOr(roomier, &AquariumInfo::iLevel);
}

bool ZQ_AquariumExchangeProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_listAquariumExchangeInfos = data.m_listAquariumExchangeAttri;
  return true;
}

Records<AquariumExchangeInfo> ZQ_AquariumExchangeProfiles::getExchangeInfosByLevel(int iExchangeLevel) {
  REPLACEABLE(iExchangeLevel);
  // Works on a copy of the list, because the erasing below would otherwise remove offers from the
  // shared table. The match is exact, so offers of lower levels are left out too.
  Records<AquariumExchangeInfo> offers = m_listAquariumExchangeInfos;
  std::erase_if(offers, [=](const auto& offer) { return offer->iExchangeLevel != iExchangeLevel; });
  return offers;
}

// Gives a single offer even if several levels offer the same prop; where the level matters, filter
// with getExchangeInfosByLevel instead.
std::shared_ptr<AquariumExchangeInfo> ZQ_AquariumExchangeProfiles::getExchangeInfoByGainId(int iGainId) {
  REPLACEABLE(iGainId);
  return FindRecord(m_listAquariumExchangeInfos, &AquariumExchangeInfo::iGainPropId, iGainId);
}

bool ZQ_AquariumFriendProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_listAquariumFriendlyLottAttri = data.m_listAquariumFriendlyLottAttri;
  return true;
}

bool ZQ_AquariumBuffProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_dicAquariumBuffAttri = IndexBy(data.m_listAquariumBuffAttri, &AquariumBuffAttri::m_iBuffId, "aquariumBuffInfo");
  return true;
}

// The map is keyed by buff id, so finding a buff by pet means searching the pet list of each
// record. A pet listed under two buffs gets only one of them.
std::shared_ptr<AquariumBuffAttri> ZQ_AquariumBuffProfiles::GetAquariumBuff(int iPetId) {
  REPLACEABLE(iPetId);
  return FindRecordIf(RecordsOf(m_dicAquariumBuffAttri),
                      [=](const auto& buff) { return Holds(buff.m_listPetId, iPetId); });
}

bool ZQ_AquariumDebuffProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_listAquariumDebuffAttri = data.m_listAquariumDebuffAttri;
  return true;
}

int ZQ_AquariumDebuffProfiles::GetMinPetNum() {
  REPLACEABLE();
  // The first step is the smallest only because the rows rise by number of pets. An empty table
  // gives 0.
  return FieldOr(ItemAt(m_listAquariumDebuffAttri, 0), &AquariumDebuffAttri::m_iPetNum);
}

// Keeps the last step whose threshold has been met. With steps at 10, 20 and 30 pets, 25 passes 10
// and 20, stops at 30 and returns the step of 20; exactly 20 returns the same one. Stopping early
// is right only while the thresholds rise.
std::shared_ptr<AquariumDebuffAttri> ZQ_AquariumDebuffProfiles::GetAquariumDebuffAttri(int iPetNum) {
  REPLACEABLE(iPetNum);
  std::shared_ptr<AquariumDebuffAttri> reached;
  for (const auto& step : m_listAquariumDebuffAttri) {
    if (step->m_iPetNum > iPetNum) break;
    reached = step;
  }
  return reached;
}

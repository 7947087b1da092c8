/*
 * Loads the fish cards and the gold amounts by level from config text and answers lookups on them.
 * Data moves in two steps: `parseArtafictInfo` fills the lists in `ZQ_ConfGameData`, then
 * `ParseConf` sorts the cards and builds the static tables that the getters read. Until
 * `ParseConf` has run, those tables are empty.
 */
#include "data/profiles/collecting/ZQ_ArtifactProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/core/MergeSort.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr SectionNumbers kRows{1, 100};

void ReadCard(const ConfSection& section, IllustratedCardAttribute& card) {
  section.Read({
      {"card_id", card.cardId},
      {"fish_name", card.fishName},
      {"fish_type", card.fishType},
      {"card_color", card.iCardColor},
      {"gold_num", card.iGoldNum},
      {"card_info", card.sCardInfo},
      {"artifact_types", card.artifactTypes},
      {"appear_room", card.appearRooms},
  });
}

}  // namespace

void Stringutil::parseArtafictInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  // The amounts are kept by position alone, so their order must stay that of the levels:
  // `GetActiveGold` reads index 2 for level 3.
  ForSections("artifact_level_{0}", kRows, StopBelow("gold_num", 1),
              [&](const ConfSection& section) { data.m_lisArtafictGold.push_back(section.Int("gold_num")); });
  ReadRecords("{0}", kRows, StopBelow("card_id", 1), data.m_listIllustratedCardAttribute, ReadCard);
}

bool ZQ_ArtifactProfiles::ParseConf(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  // Only the first call loads, and it sets the flag even if the lists are still empty, so the text
  // must be parsed before it.
  if (std::exchange(_loaded, true)) return true;
  MergeSort(data.m_listIllustratedCardAttribute, [](const auto& a, const auto& b) { return Compare(*a, *b); });
  m_listIllustratedCardAttribute = data.m_listIllustratedCardAttribute;
  // Comes after the sort, so of two cards with the same id but different colours, the one with the
  // higher colour stays.
  for (const auto& card : m_listIllustratedCardAttribute) IllustratedAttrDic[card->cardId] = card;
  AllTypeIllustratedAttrDic = GroupBy(m_listIllustratedCardAttribute, &IllustratedCardAttribute::artifactTypes);
  m_lisArtafictGold = data.m_lisArtafictGold;
  return true;
}

bool ZQ_ArtifactProfiles::IsIllustrated(int propId) {
  REPLACEABLE(propId);
  return IllustratedAttrDic.contains(propId);
}

std::shared_ptr<IllustratedCardAttribute> ZQ_ArtifactProfiles::GetIllustratedAttribute(int cardId) {
  REPLACEABLE(cardId);
  return FindRecord(IllustratedAttrDic, cardId);
}

int ZQ_ArtifactProfiles::GetActiveGold(int level) {
  REPLACEABLE(level);
  return ItemAt(m_lisArtafictGold, level - 1);
}

int ZQ_ArtifactProfiles::Compare(const IllustratedCardAttribute& a, const IllustratedCardAttribute& b) {
  REPLACEABLE(a, b);
  // Colour decides before id: colour 1 with id 9 against colour 2 with id 5 gives -1.
  const auto order = std::pair(a.iCardColor, a.cardId) <=> std::pair(b.iCardColor, b.cardId);
  return (order > 0) - (order < 0);
}

/*
 * Loads the levels of two lottery tables, the normal and the super one, and works out which level
 * an amount of gold reaches. Parsing fills ZQ_ConfGameData, and ParseConf indexes both tables by
 * level once. The lookups choose a table through Levels, and reflashData rewrites some prize names
 * in the loaded records, so it has an effect only after ParseConf.
 */
#include "data/profiles/prizes/ZQ_LottProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr SectionNumbers kLevels{1, 1000};

void ReadLevel(const ConfSection& section, LottAttribute& level) {
  section.Read({
      {"lott_levl", level.m_iLevl},
      {"need_gold_num", level.m_iNeedGoldNum},
      {"is_special", level.m_bIsSpecial},
      {"props_name", level.m_listPropsName},
      {"props_id", level.m_listPropsID},
      {"props_num", level.m_listPropsNum},
  });
}

// Returns a reference, so the lookups don't copy a map; getLottAttriDic, by contrast, returns its
// own copy of it.
const RecordMap<int, LottAttribute>& Levels(bool isSuper) {
  return isSuper ? ZQ_LottProfiles::m_dicLottAttriSuper : ZQ_LottProfiles::m_dicLottAttri;
}

}  // namespace

void Stringutil::parseLottInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  // Level 0 is a real level, so -1 marks the end. The level is read from its key and need not
  // equal the section's number, which starts at 1.
  const VacancyRule noLevel = StopAt("lott_levl", -1);
  ReadRecords("lott_levl_3d_{0}", kLevels, noLevel, data.m_lisLottAttri, ReadLevel);
  ReadRecords("lott_levl_3d_super_{0}", kLevels, noLevel, data.m_lisLottAttriSuper, ReadLevel);
  LottLevelAttribute& settings = *data.m_tLottLevelAttri;
  ConfSection{"lott_levl_conf"}.Read({
      {"fish_num_need_first", settings.m_iFishNumNeedFirst},
      {"fish_num_need_min", settings.m_iFishNumNeedMin},
      {"fish_num_need_max", settings.m_iFishNumNeedMax},
      {"fish_num_need_add", settings.m_iFishNumNeedAdd},
  });
}

bool ZQ_LottProfiles::ParseConf(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_dicLottAttri = IndexBy(data.m_lisLottAttri, &LottAttribute::m_iLevl, "lott_levl_3d");
  m_dicLottAttriSuper = IndexBy(data.m_lisLottAttriSuper, &LottAttribute::m_iLevl, "lott_levl_3d_super");
  m_tLottLevelAttri = *data.m_tLottLevelAttri;
  return true;
}

RecordMap<int, LottAttribute> ZQ_LottProfiles::getLottAttriDic(bool isSuper) {
  REPLACEABLE(isSuper);
  return Levels(isSuper);
}

std::shared_ptr<LottAttribute> ZQ_LottProfiles::GetLottAttri(int iLevl, bool isSuper) {
  REPLACEABLE(iLevl, isSuper);
  return FindRecord(Levels(isSuper), iLevl);
}

// Climbs from level 0 while the next level exists and its gold is met, so a gap in the numbers
// ends the climb. If levels 0 to 2 need 100, 200 and 300, then 250 gives 1 and 50 gives -1. If
// level 2 is special and not to be shown, 350 reaches 2 but returns 1.
int ZQ_LottProfiles::GetCurLottLev(int iCurGoldNum, bool isSuper, bool showSpecial) {
  REPLACEABLE(iCurGoldNum, isSuper, showSpecial);
  const RecordMap<int, LottAttribute>& levels = Levels(isSuper);
  int reached = -1;
  while (levels.contains(reached + 1) && levels.at(reached + 1)->m_iNeedGoldNum <= iCurGoldNum) ++reached;
  // The test for 0 must come first, because at has no record to return for -1.
  const bool hidden = reached >= 0 && levels.at(reached)->m_bIsSpecial && !showSpecial;
  return hidden ? reached - 1 : reached;
}

int ZQ_LottProfiles::GetFirstAwardFishNeedNum() {
  REPLACEABLE();
  return m_tLottLevelAttri.m_iFishNumNeedFirst;
}

int ZQ_LottProfiles::GetLevNeedGoldNum(int iLevel, bool isSuper) {
  REPLACEABLE(iLevel, isSuper);
  // An unknown level gives 0, the same as a level that needs no gold.
  return FieldOr(GetLottAttri(iLevel, isSuper), &LottAttribute::m_iNeedGoldNum);
}

void ZQ_LottProfiles::reflashData() {
  REPLACEABLE();
  if (ZQ_GlobalData::ifOpenExchangeTelFare != 1) return;
  for (const bool isSuper : {false, true}) {
    // Changes the stored records in place, so whoever holds one from GetLottAttri sees the new
    // names too.
    for (const auto& level : RecordsOf(Levels(isSuper))) ChangeData(*level);
  }
}

void ZQ_LottProfiles::ChangeData(LottAttribute& lObj) {
  REPLACEABLE(lObj);
  // The three lists may differ in length, so only positions present in all of them are visited.
  const size_t prizes = std::min({lObj.m_listPropsID.size(), lObj.m_listPropsNum.size(), lObj.m_listPropsName.size()});
  for (size_t i = 0; i < prizes; ++i) {
    if (lObj.m_listPropsID[i] != ZQ_PropManage::m_sc_iFishingTicket) continue;
    // The amount counts tenths, so 5 is shown as 0.5; the float divisor keeps the fraction. The
    // name is built from the amount and not from the old name, so running this again gives the
    // same text.
    lObj.m_listPropsName[i] = fmt::format("话费*{}元", lObj.m_listPropsNum[i] / 10.f);
  }
}

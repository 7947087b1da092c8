/*
 * Turns the skill sections of the config text into records and serves them by kind. Parsing fills
 * a list in the config data; the first ParseConfig indexes that list and the passive skills by
 * skill type, and later calls leave the maps as they are. The lookups work on these static maps,
 * so they depend on both steps having run in that order.
 */
#include "data/profiles/ZQ_SkillProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostSkills = 200;
constexpr int kUsualTimeGain = 20;

void ReadSkill(const ConfSection& section, ActiveSkillAttribute& skill) {
  section.Read({
      {"skill_type", skill.m_iSkillType},
      {"skill_name", skill.m_strSkillName},
      {"time_gain", skill.m_iTimeGain, kUsualTimeGain},
      {"price", skill.m_lisPrice},
      {"cd_time", skill.m_lisCdTime},
      {"des", skill.m_listDes},
      {"bets", skill.m_upgrateNeedBet},
      {"levels", skill.m_upgrateNeedLevel},
      {"game_des", skill.m_listGameDes},
  });
  // A filled price_3d replaces the whole list, not single prices; without one the prices from
  // "price" stay.
  if (const std::vector<int> prices = section.Ints("price_3d"); !prices.empty()) skill.m_lisPrice = prices;
  // The text gives seconds: 5 becomes 5000.
  for (int& time : skill.m_lisCdTime) time *= 1000;
}

}  // namespace

void Stringutil::parseSkillInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  ReadRecords("active_skill_{0}", {1, kMostSkills}, StopBelow("skill_type", 1), data.m_listActiveSkillAttri, ReadSkill);
}

bool ZQ_SkillProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_dicActiveSkillAttri = IndexBy(data.m_listActiveSkillAttri, &ActiveSkillAttribute::m_iSkillType, "skillInfo");
  m_dicPassiveSkillAttri = IndexBy(data.m_listPassiveSkillAttri, &PassiveSkillAttribute::m_iSkillType, "skillInfo");
  return true;
}

std::shared_ptr<ActiveSkillAttribute> ZQ_SkillProfiles::GetActiveSkillAttri(int iSkillType) {
  REPLACEABLE(iSkillType);
  return FindRecord(m_dicActiveSkillAttri, iSkillType);
}

std::shared_ptr<PassiveSkillAttribute> ZQ_SkillProfiles::GetPassiveSkillAttri(int iSkillType) {
  REPLACEABLE(iSkillType);
  return FindRecord(m_dicPassiveSkillAttri, iSkillType);
}

std::array<int, 2> ZQ_SkillProfiles::GetLearnFishSkillByBookId(int bookID) {
  REPLACEABLE(bookID);
  for (const auto& [kind, skill] : m_dicActiveSkillAttri) {
    const auto book = std::ranges::find(skill->m_books, bookID);
    // The position counts from 0, hence the + 1: with the books {301, 302}, the id 302 gives
    // {kind, 2}. If two skills list the same book, the one that comes first in the map wins.
    if (book != skill->m_books.end()) return {kind, static_cast<int>(book - skill->m_books.begin()) + 1};
  }
  return {-1, -1};
}

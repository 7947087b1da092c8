#include "data/profiles/ZQ_GameLevelProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostLevels = 100;

template <class T>
OrderedMap<int, T> ByLevel(const std::vector<T>& values) {
  OrderedMap<int, T> map;
  for (const T& value : values) map.Add(map.size() + 1, value);
  return map;
}

}  // namespace

void Stringutil::parseLevelInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  Append(data.m_lisPlayerLevelConf,
         ConfSection{"uplevel_experience"}.NumberedInts("up_experience_{0}", 1, kMostLevels));
  Append(data.m_lisMilitaryRankConf, ConfSection{"military_rank"}.NumberedTexts("military_rank_{0}", 1, kMostLevels));
}

bool ZQ_GameLevelProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_dicGameLevel = ByLevel(data.m_lisPlayerLevelConf);
  m_dicMilitaryRank = ByLevel(data.m_lisMilitaryRankConf);
  return true;
}

int ZQ_GameLevelProfiles::GetMaxGameLevel() {
  REPLACEABLE();
  return m_dicGameLevel.size() + 1;
}

int ZQ_GameLevelProfiles::GetUpExperience(int iLevel) {
  REPLACEABLE(iLevel);
  return FindCopy(m_dicGameLevel, iLevel).value_or(-1);
}

std::string ZQ_GameLevelProfiles::GetMilitaryRank(int iLevel) {
  REPLACEABLE(iLevel);
  return FindCopy(m_dicMilitaryRank, iLevel).value_or("");
}

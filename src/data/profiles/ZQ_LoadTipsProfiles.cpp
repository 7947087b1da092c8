/*
 * Fills the tips from the load_tips section and returns a random one. Parse the text before
 * ParseConfig, whose first call alone copies the list.
 */
#include "data/profiles/ZQ_LoadTipsProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"

constexpr int kMostTips = 100;

void Stringutil::parseTipsInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  Append(data.m_listTips, ConfSection{"load_tips"}.NumberedTexts("tips_{0}", 1, kMostTips));
}

bool ZQ_LoadTipsProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_listTips = data.m_listTips;
  return true;
}

std::string ZQ_LoadTipsProfiles::GetRandomTips() {
  REPLACEABLE();
  // Without tips it gives an empty text, since there is no index to draw.
  return m_listTips.empty() ? "" : m_listTips[Random::Range(0, static_cast<int>(m_listTips.size()))];
}

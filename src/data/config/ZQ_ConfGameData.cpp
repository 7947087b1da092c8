/*
 * Sets up and empties the store of parsed configuration. The constructor gives each of the eight
 * shared pointers an object of its own, for which it needs the complete types from the profile
 * headers. Clear() empties the eight lists it names and leaves the other members as they are.
 */
#include "data/config/ZQ_ConfGameData.h"

#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "data/profiles/prizes/ZQ_LottProfiles.h"

ZQ_ConfGameData::ZQ_ConfGameData()
    : m_tLottLevelAttri(std::make_shared<LottLevelAttribute>()),
      m_matchConfAttribute(std::make_shared<MatchConfAttribute>()),
      m_matchRule(std::make_shared<MatchRule>()),
      m_matchPrivilege(std::make_shared<MatchPrivilege>()),
      m_speedMatchRule(std::make_shared<MatchRule>()),
      m_smallSpeedMatchRule(std::make_shared<MatchRule>()),
      m_propMatchRule(std::make_shared<MatchRule>()),
      m_freeMatchRule(std::make_shared<MatchRule>()) {}

void ZQ_ConfGameData::Clear() {
  m_lisPropConfData.clear();
  m_lisRoomConfData.clear();
  m_listSysBuyAttri.clear();
  m_lisPlayerLevelConf.clear();
  m_lisInfullAttribute.clear();
  m_lisInfullSpeAttribute.clear();
  m_listTips.clear();
  m_lisLottAttri.clear();
}

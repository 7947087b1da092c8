#include "data/config/ZQ_ConfGameData.h"

ZQ_ConfGameData::ZQ_ConfGameData() {
  PENDING(LottLevelAttribute, "m_tLottLevelAttri is a new record");

  PENDING(MatchConfAttribute, "m_matchConfAttribute is a new record");
  PENDING(MatchPrivilege, "m_matchPrivilege is a new record");
  PENDING(MatchRule, "m_matchRule, m_speedMatchRule, m_smallSpeedMatchRule, m_propMatchRule, m_freeMatchRule are new");
}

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

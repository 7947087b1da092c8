/*
 * Resets the own player's data, taking the volumes from the global settings, and tells whether a
 * newcomer has enough gold.
 */
#include "cards/holdem/model/DZPK_PlayerData.h"

#include "app/GlobalData.h"
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_ComDef.h"
#include "net/session/GDUtil.h"

DZPK_PlayerData& dzpk::Me() { return *GDUtil::myPlay().As<DZPK_PlayerData>(); }

void DZPK_PlayerData::InitUserData() {
  m_fSoundVolume = GlobalData::GetMusicVolume();
  m_fSoundEffectVolume = GlobalData::GetEffectVolume();
  m_iSelfMoney = m_iAgentID = m_iUserID = m_iSelfPlayCnt = 0;
  m_iSelfHeadID = -1;
  m_selfIconPath = m_szIconName = {};
}

bool DZPK_PlayerData::CheckStartPlayLimit() {
  m_iSelfMoney = dzpk::Controller().m_arrPlayerInfo[dzpk::kOwnPos].iMoney;
  // With a limit of 1000, a player with 800 is held back only while no hand has been played.
  return m_iSelfPlayCnt == 0 && m_iSelfMoney < m_GameConf.iStartPlayLimit;
}

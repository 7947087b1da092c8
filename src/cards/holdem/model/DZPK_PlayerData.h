#pragma once

#include "cards/holdem/DZPK_Msg.h"
#include "net/session/FactoryPlayerNode.h"

// The own player of Hold'em: its volumes and gold, the table's limits, and the head pictures of all positions.
class DZPK_PlayerData : public FactoryPlayerNode {
 public:
  static constexpr int kHeadDownloaded = 2;

  std::string m_strResRootPath;
  float m_fSoundVolume = 0;  // of the music
  float m_fSoundEffectVolume = 0;
  int m_iSelfMoney = 0;  // during a hand, before its bets
  std::string m_szSectionName;
  int m_iAgentID = 0;
  std::string m_szNickName;
  std::string m_szUserToken;
  dzpk::PerSeat<std::string> m_selfIconPath;
  dzpk::PerSeat<std::string> m_szIconName;
  dzpk::PerSeat<int> m_iDownFilesSuc{};
  dzpk::PerSeat<int> m_iDownUserID{};
  KXDZGameConfSeverDef m_GameConf;
  int m_iSelfHeadID = 0;
  int m_iSelfPlayCnt = 0;  // hands played

  void InitUserData();
  // Whether a newcomer is too poor for a first hand. It takes `m_iSelfMoney` from the own seat anew.
  bool CheckStartPlayLimit();
};

namespace dzpk {

DZPK_PlayerData& Me();

}  // namespace dzpk

#pragma once

#include <optional>

#include "cards/gems/LHDB_Msg.h"
#include "net/session/FactoryPlayerNode.h"

struct LHDBBigWinInfoDef {
  int iTime = 0;   // seconds since 1970
  int iCarom = 0;  // how many groups were cleared
  int iMaxLineNum = 0;
  int iAllWinTimes = 0;
  int64_t iAllWinMoney = 0;
};

// The player of the gem game: the server's tables, the level, and the play that is being shown.
class LHDB_GamePlayerNode : public FactoryPlayerNode {
 public:
  static constexpr int MAX_LEVEL = lhdb::kLevels;
  static inline Ref<LHDB_GamePlayerNode> g_pPlayerNode;

  int64_t m_iDiamond = 0;
  bool m_bGuaJi = false;  // auto-play
  bool m_bPlaying = false;
  int m_iGuanJiBetPoint = 0;
  std::array<std::optional<lhdb::LineWinTimeDef>, MAX_LEVEL> m_lineWinTime;
  lhdb::BetPointConfDef m_betPointConf;
  int m_iCurLevel = 1;
  int m_iOreLastNum = 0;  // when the level was set up; the ore widget counts from there
  int m_iBeginTime = 0;   // of the last start request, by the steady clock
  std::vector<LHDBBigWinInfoDef> m_listBigWin;

  // The present play.
  int m_iBetPoint = 0;
  std::vector<uint8_t> m_vcStone;
  int m_iKillNum = 0;
  int m_iAllWinTimes = 0;  // the pay of the groups that have been shown
  int m_iAllCaromCnt = 0;
  int64_t m_iAllWinMoney = 0;  // what the server has paid
  bool m_bHasPassLv = false;
  int m_iMaxLineNum = 0;

  LHDB_GamePlayerNode() { g_pPlayerNode = this; }
  static Ref<LHDB_GamePlayerNode> GetInstance() { return g_pPlayerNode; }

  void Init();
  void InitGame();
  void OnExitGame();

  // Null when the level is none, or the server has sent no sound table for it. The two below then give 0.
  const lhdb::LineWinTimeDef* PayTable() const;
  int GetLinWinTimes(int iStoneType, int iLineNum) const;
  int GetMinDispelNum() const;
  int GetCurDefultPoint() const;
  void CheckAddBigWin();
};

/*
 * Keeps the gem player's state between messages and answers questions about pay and bets from the
 * server's tables. Init starts a session and calls InitGame, which clears one play; the big wins
 * outlast both and go only in OnExitGame.
 */
#include "cards/gems/LHDB_GamePlayerNode.h"

#include "cards/gems/LHDB_Define.h"

namespace {

constexpr int kBigWinPay = 10 * lhdb::kPayOfTheBet;
constexpr size_t kMostBigWins = 50;

}  // namespace

void LHDB_GamePlayerNode::Init() {
  m_iDiamond = 0;
  m_bGuaJi = false;
  m_bPlaying = false;
  m_iCurLevel = 1;
  m_iBeginTime = 0;
  InitGame();
}

void LHDB_GamePlayerNode::InitGame() {
  m_vcStone.clear();
  m_iKillNum = 0;
  m_iAllWinTimes = 0;
  m_iAllWinMoney = 0;
  m_bHasPassLv = false;
  m_iMaxLineNum = 0;
}

void LHDB_GamePlayerNode::OnExitGame() {
  Init();
  m_listBigWin.clear();
}

const lhdb::LineWinTimeDef* LHDB_GamePlayerNode::PayTable() const {
  if (!lhdb::IsLevel(m_iCurLevel)) return nullptr;
  const auto& table = m_lineWinTime[m_iCurLevel - 1];
  return table ? &*table : nullptr;
}

int LHDB_GamePlayerNode::GetLinWinTimes(int iStoneType, int iLineNum) const {
  return PayTable() ? PayTable()->PayOf(iStoneType, iLineNum) : 0;
}

int LHDB_GamePlayerNode::GetMinDispelNum() const { return PayTable() ? PayTable()->cLineMin : 0; }

int LHDB_GamePlayerNode::GetCurDefultPoint() const {
  const auto& thresholds = m_betPointConf.iBetLever;
  // Takes the first threshold that is 0 or not below the gold. With 1000 and 5000, gold of 3000
  // gives the second bet. If none fits, the index is one past the thresholds, so there must be one
  // more bet than thresholds.
  const auto reached = std::ranges::find_if(thresholds, [&](int most) { return most == 0 || most >= m_iMoney.gold; });
  return m_betPointConf.iBetPoint[reached - thresholds.begin()];
}

void LHDB_GamePlayerNode::CheckAddBigWin() {
  if (m_iAllWinTimes < kBigWinPay || m_iBetPoint < 1 || m_iAllWinMoney < 1) return;
  // Pay and money must agree: at a bet of 100, a pay of 1000 needs 1000 paid, and 1200 is not
  // recorded.
  if (m_iAllWinMoney * lhdb::kPayOfTheBet / m_iBetPoint != m_iAllWinTimes) return;
  m_listBigWin.push_back({LHDB_Define::GetSysTime(), m_iAllCaromCnt, m_iMaxLineNum, m_iAllWinTimes, m_iAllWinMoney});
  if (m_listBigWin.size() > kMostBigWins) m_listBigWin.erase(m_listBigWin.begin());
}

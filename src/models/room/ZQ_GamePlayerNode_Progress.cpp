/*
 * Keeps the seat's counters of match shots and points, prices a match sign-up with its score
 * bonus, and words the question shown on leaving. The sign-up figures all derive from
 * m_iMatchSignUpCount and the match configuration, and come out as 0 when there is no
 * configuration. The leaving question reads the shot counters that the small add and reduce
 * methods change, so these must be up to date before it is asked.
 */
#include "data/global/GlobalHelpers.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"

namespace {

constexpr int kNewerTaskSteps = 3;
constexpr char kLeaveQuestion[] = "确定离开游戏了吗？";
constexpr char kLeaveMatchQuestion[] = "比赛没有完成，真的要离开房间吗？";

// The product is taken in 64 bits, so it can't overflow before the cap is applied. With 50 a
// repeat and a cap of 120, two repeats give 100 and three give 120.
int SignUpScoreBonus(int repeats) {
  if (repeats < 1) return 0;
  const auto match = ZQ_MatchProfiles::GetMatchConf();
  return match ? std::min<int64_t>(int64_t{repeats} * match->m_iSignScoreAddOnce, match->m_iMaxSignScoreAdd) : 0;
}

const char* ReliefQuestion(const ZQ_GamePlayerNode& seat) {
  if (seat.m_iCanReliefCount < 1) return "明天还有新的免费金币可以领哦，记得明天来看看哦";
  // Claims are numbered from 1: with 3 a day and 2 left, the next is 3 - 2 + 1 = 2.
  const int nextClaim = seat.GetDayReliefCount() - seat.m_iCanReliefCount + 1;
  const int64_t since = ZQ_GlobalData::GetReliefTimestamp(seat.m_iUserID);
  // A timestamp of 0 means that no wait is running.
  const bool waiting = since != 0 && ticks::UtcSeconds() - since < ZQ_OperationProfiles::GetReliefTimeIndex(nextClaim);
  if (waiting) return "马上就有免费金币可以领取了哦，看你想走，奖金鱼都在偷着乐呢，你真的要走吗？";
  return "您还有免费招财金可领哦，是否现在要退出？";
}

}  // namespace

void ZQ_GamePlayerNode::AddMatchShotNum(int iNum) {
  REPLACEABLE(this, iNum);
  m_iMatchLeftShotNum += iNum;
}

void ZQ_GamePlayerNode::ReduceMatchShotNum(int iNum) {
  REPLACEABLE(this, iNum);
  m_iMatchLeftShotNum -= iNum;
}

void ZQ_GamePlayerNode::AddFreeMatchShotNum(int iNum) {
  REPLACEABLE(this, iNum);
  m_iFreeMatchLeftShotNum += iNum;
}

void ZQ_GamePlayerNode::ReduceFreeMatchShotNum(int iNum) {
  REPLACEABLE(this, iNum);
  m_iFreeMatchLeftShotNum -= iNum;
}

void ZQ_GamePlayerNode::AddFreeMatchPoint(int iNum) {
  REPLACEABLE(this, iNum);
  m_iFreeMatchCurPoint += iNum;
}

void ZQ_GamePlayerNode::ReduceFreeMatchPoint(int iNum) {
  REPLACEABLE(this, iNum);
  m_iFreeMatchCurPoint -= iNum;
}

void ZQ_GamePlayerNode::AddPropMatchShotNum(int iNum) {
  REPLACEABLE(this, iNum);
  m_iPropMatchLeftShotNum += iNum;
}

void ZQ_GamePlayerNode::ReducePropMatchShotNum(int iNum) {
  REPLACEABLE(this, iNum);
  m_iPropMatchLeftShotNum -= iNum;
}

void ZQ_GamePlayerNode::AddPropMatchPoint(int iNum) {
  REPLACEABLE(this, iNum);
  m_iPropMatchPoint += iNum;
}

void ZQ_GamePlayerNode::ReducePropMatchPoint(int iNum) {
  REPLACEABLE(this, iNum);
  m_iPropMatchPoint -= iNum;
}

int ZQ_GamePlayerNode::GetMatchSignUpCost() const {
  REPLACEABLE(this);
  if (m_iMatchSignUpCount < 1) return 0;
  const auto match = ZQ_MatchProfiles::GetMatchConf();
  if (!match) return 0;
  // The step already counts at the first sign-up: with 10 to start, 5 a step and a cap of 22,
  // count 1 costs 15 and count 3 costs 22 instead of 25.
  const int64_t cost = match->m_iInitRedGemCost + int64_t{m_iMatchSignUpCount} * match->m_iRedGemAddOnce;
  return std::min<int64_t>(cost, match->m_iMaxRedGemCost);
}

int ZQ_GamePlayerNode::GetCurSignScoreAdd() const {
  REPLACEABLE(this);
  // The first sign-up is no repeat, so a count of 3 is paid as two repeats, and 0 or 1 give
  // nothing.
  return SignUpScoreBonus(m_iMatchSignUpCount - 1);
}

int ZQ_GamePlayerNode::GetNextSignScoreAdd() const {
  REPLACEABLE(this);
  return SignUpScoreBonus(m_iMatchSignUpCount);
}

bool ZQ_GamePlayerNode::IfShowNewerTask() const {
  REPLACEABLE(this);
  return m_bNewTask && m_iNewTaskStep < kNewerTaskSteps &&
         global_data::IsOneOf(globalParams->m_iRoomType, {ROOM_XINSHOU_DANDAN, ROOM_XINSHOU, ROOM_CHUJI});
}

std::string ZQ_GamePlayerNode::GetLeaveGameTip() const {
  REPLACEABLE(this);
  // Comes before the seated check, so unfinished free matches are mentioned to seated players too.
  if (globalParams->IsFreeMatchRoom() && m_iFreeMatchLeftShotNum > 0) return kLeaveMatchQuestion;
  if (m_bAlreadySitedown) return kLeaveQuestion;
  // Both balances must be empty. This goes ahead of the match question, so a player without money
  // hears about relief even with match shots left.
  if (!globalParams->IsPowerRoom() && GetRealGold() == 0 && m_iYinhMoney == 0) return ReliefQuestion(*this);
  return globalParams->IsMatchRoom() && m_iMatchLeftShotNum > 0 ? kLeaveMatchQuestion : kLeaveQuestion;
}

/*
 * Implements the core of a seat: its identity, its place at the table and its balances. Calls that
 * speak of money pass through `IsUseMagic`, which sends them to energy in a power room and to gold
 * elsewhere. Gold is written through the setter `m_iCurGlodNum`, so the debug panel follows it,
 * whereas energy, bank money and the lists of gains are plain fields. No balance is checked
 * against zero here, so a caller must know beforehand that the seat can pay.
 */
#include "models/room/ZQ_GamePlayerNode.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Limits.h"
#include "debug/PlayerDebugDataPanel.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/session/GDUtil.h"
#include "net/session/GameRecord.h"

namespace {

constexpr int64_t kGraceMs = 30'000;  // before a fresh seat can count as idle
constexpr int kFirstUpperSeat = 2;
constexpr int kGoldWonRecord = 840;
// Highest first, because `GetInfullPokerMoney` returns the first tier that the amount reaches; in
// rising order 1000 would yield 100.
constexpr uint32_t kPokerMoneyTiers[] = {1000, 500, 100};

// The fixed 4 and 8 mark a version 4 UUID and its variant; the other 30 digits are random. The
// upper bound 16 must be exclusive, since index 16 of the digit string is its terminator.
std::string NewGuid() {
  std::string text = "xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx";
  for (char& digit : text) {
    if (digit == 'x') digit = "0123456789abcdef"[Random::Range(0, 16)];
  }
  return text;
}

}  // namespace

// Both times lie 30 seconds ahead, so the time since the last activity is negative for a fresh
// seat until the grace is over.
ZQ_GamePlayerNode::ZQ_GamePlayerNode() : globalParams(GDUtil::GameGlobalParam()), guid_(NewGuid()) {
  m_activeTime = m_lLastUdpShotNetTime = RoomNowMs() + kGraceMs;
  REPLACEABLE(this);
}

bool ZQ_GamePlayerNode::IsNeedAdjustPos() const {
  REPLACEABLE(this);
  return m_iTableNumExtra == kFirstUpperSeat || m_iTableNumExtra == kFirstUpperSeat + 1;
}

// Goes by the place on the screen, not by `m_iTableNumExtra` as its neighbours do; a seat that has
// no place yet, at -1, is not left.
bool ZQ_GamePlayerNode::isLeft() const {
  REPLACEABLE(this);
  return m_iDisplayPos == 0 || m_iDisplayPos == 2;
}

bool ZQ_GamePlayerNode::IsOppositePosition() const {
  REPLACEABLE(this);
  return m_iTableNumExtra >= kFirstUpperSeat && !ZQ_GlobalData::Is3DRoom() && !ZQ_GlobalData::IsSuperRoom();
}

void ZQ_GamePlayerNode::Rest() { REPLACEABLE(this); }

bool ZQ_GamePlayerNode::bImmunity() const {
  REPLACEABLE(this);
  return false;
}

void ZQ_GamePlayerNode::SetPauseFire(bool bPause) {
  REPLACEABLE(this, bPause);
  m_bIsPauseFire = bPause;
}

void ZQ_GamePlayerNode::ChangeSupportNum(int iNum) {
  REPLACEABLE(this, iNum);
  m_iAppearSupportCardNum += iNum;
}

int64_t ZQ_GamePlayerNode::m_iCurGlodNum() const {
  REPLACEABLE(this);
  return _goldCoinNum;
}

void ZQ_GamePlayerNode::m_iCurGlodNum(int64_t gold) {
  REPLACEABLE(this, gold);
  if (DebugPlayerPanel) DebugPlayerPanel->SetDataGoldCoin(gold);
  _goldCoinNum = gold;
}

bool ZQ_GamePlayerNode::IsUseMagic() const {
  REPLACEABLE(this);
  return globalParams->IsPowerRoom();
}

int64_t ZQ_GamePlayerNode::GetGold() const {
  REPLACEABLE(this);
  return IsUseMagic() ? m_iEnergy : m_iCurGlodNum();
}

int64_t ZQ_GamePlayerNode::GetRealGold() const {
  REPLACEABLE(this);
  return m_iCurGlodNum();
}

// In a power room `AddGold(500)` raises energy and returns before the record is sent; with
// `bRealGold` it raises gold there too and goes on to the record.
void ZQ_GamePlayerNode::AddGold(int64_t amount, bool bRealGold) {
  REPLACEABLE(this, amount, bRealGold);
  if (!bRealGold && IsUseMagic()) return AddEnergy(amount);
  m_iCurGlodNum(m_iCurGlodNum() + amount);
  if (!ZQ_GlobalData::s_bNeedNewerGuide)
    GameRecord::getInstance()->SendRecord(ZQ_GlobalData::m_iUserId, kGoldWonRecord, 0);
}

void ZQ_GamePlayerNode::ReduceGold(int iNum) {
  REPLACEABLE(this, iNum);
  if (IsUseMagic()) return ReduceEnergy(iNum);
  m_iCurGlodNum(m_iCurGlodNum() - iNum);
}

void ZQ_GamePlayerNode::ListGain(int64_t amount, bool ofHit) {
  if (amount > 0) (ofHit ? m_queShotAddMoney : m_queExtraAddMoney).push_back(amount);
}

void ZQ_GamePlayerNode::UnlistGain() {
  // Gains of hits go first, oldest first; the others are taken once no hit is waiting. With both
  // lists empty nothing happens.
  std::deque<int64_t>& gains = m_queShotAddMoney.empty() ? m_queExtraAddMoney : m_queShotAddMoney;
  if (!gains.empty()) gains.pop_front();
}

void ZQ_GamePlayerNode::SetGold(int64_t gold) {
  REPLACEABLE(this, gold);
  m_iCurGlodNum(gold);
}

void ZQ_GamePlayerNode::ResetGold(int64_t gold) {
  REPLACEABLE(this, gold);
  m_iCurGlodNum(gold);
}

int64_t ZQ_GamePlayerNode::GetMagicMoney() const {
  REPLACEABLE(this);
  return m_iEnergy;
}

void ZQ_GamePlayerNode::SetMagicMoney(int64_t energy) {
  REPLACEABLE(this, energy);
  m_iEnergy = energy;
}

void ZQ_GamePlayerNode::AddEnergy(int64_t energy) {
  REPLACEABLE(this, energy);
  m_iEnergy += energy;
}

void ZQ_GamePlayerNode::ReduceEnergy(int64_t energy) {
  REPLACEABLE(this, energy);
  m_iEnergy -= energy;
}

int64_t ZQ_GamePlayerNode::GetYinhMoney() const {
  REPLACEABLE(this);
  return m_iYinhMoney;
}

void ZQ_GamePlayerNode::SetYinhMoney(int64_t money) {
  REPLACEABLE(this, money);
  m_iYinhMoney = money;
}

void ZQ_GamePlayerNode::AddGem(int iNum) {
  REPLACEABLE(this, iNum);
  m_iIntegral(m_iIntegral() + iNum);
}

void ZQ_GamePlayerNode::ReduceGem(int iNum) {
  REPLACEABLE(this, iNum);
  m_iIntegral(m_iIntegral() - iNum);
}

int ZQ_GamePlayerNode::getVipLevel() const {
  REPLACEABLE(this);
  return m_iVipLev;
}

int64_t ZQ_GamePlayerNode::getMoney() const {
  REPLACEABLE(this);
  return GetGold();
}

int ZQ_GamePlayerNode::getTotalInfullMoney() const {
  REPLACEABLE(this);
  return m_iInfullCountWithPoint;
}

int ZQ_GamePlayerNode::GetInfullPokerMoney() const {
  REPLACEABLE(this);
  // An amount of 730 misses 1000 and yields 500, while 60 reaches no tier and is returned
  // unchanged below.
  for (const uint32_t tier : kPokerMoneyTiers) {
    if (m_iPokerMoney >= tier) return tier;
  }
  return m_iPokerMoney;
}

int ZQ_GamePlayerNode::GetDayReliefCount() const {
  REPLACEABLE(this);
  return rules::ReliefsADay(m_iVipLev);
}

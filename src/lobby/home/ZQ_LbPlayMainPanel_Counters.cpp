/*
 * Keeps the three counters of the home bar: gold, gems and quib points. The numbers are what the
 * labels show, and may lag behind what the player holds. Additions pass through TakesAddition and,
 * for gold and gems, stop at the player's real amount; setting and reducing act directly, even
 * while the panel is hidden.
 */
#include "data/config/Stringutil.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Money.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"

using global_data::BetDivisor;
using namespace lobby;

// Goes back to the start before it is disabled, or a swell cut short would leave the label
// enlarged.
void ZQ_LbPlayMainPanel::Rest(ScaleTween& effect) {
  effect.ResetToBeginning();
  effect.SetEnabled(false);
}

// A counter's first value comes quietly; later ones make its label swell.
bool ZQ_LbPlayMainPanel::TakesAddition(bool& initialised, UILabel& label, ScaleTween* effect) {
  // The exchange lets this branch run once per counter. The Set methods leave the flag alone, so
  // an addition after them can still be the first.
  if (!std::exchange(initialised, true)) {
    label.SetPivot(Pivot::Center);
    return true;
  }
  // On false the caller returns without changing its number.
  if (!gameObject->ActiveSelf()) return false;
  if (effect) effect->Replay();
  return true;
}

void ZQ_LbPlayMainPanel::ShowMoney() {
  money_num_lab->SetText(Stringutil::GetNumTextSpec(m_iMoneyNum, false, ","));
  ZQ_GlobalData::BigMoneyChangeColer(m_iMoneyNum / BetDivisor(), money_num_lab.Get());
}

// The count is in hundredths, so 1200 shows as 12.
void ZQ_LbPlayMainPanel::ShowQuibPoints() { quibPoint_lab->SetText(m_iQuibPoint / rules::kHundredths); }

void ZQ_LbPlayMainPanel::AddMoney(int64_t moneyNum) {
  REPLACEABLE(this, moneyNum);
  if (!TakesAddition(m_bMoneyInit, *money_num_lab, m_moneyNumEffect.Get())) return;
  // With a CLIENT_BET of 10, 500 shown and 30 added, the sum is 800; if the player has 700, the
  // label stops at 700.
  m_iMoneyNum = std::min(m_iMoneyNum + moneyNum * ZQ_GlobalData::CLIENT_BET, Player().m_iMoney.GetClientGold());
  ShowMoney();
}

void ZQ_LbPlayMainPanel::SetMoney(int64_t moneyNum) {
  REPLACEABLE(this, moneyNum);
  m_iMoneyNum = moneyNum * ZQ_GlobalData::CLIENT_BET;
  // Stops a swell that an earlier addition may have left running.
  Rest(*m_moneyNumEffect);
  ShowMoney();
}

void ZQ_LbPlayMainPanel::ReductionMoney(int moneyNum) {
  REPLACEABLE(this, moneyNum);
  m_iMoneyNum -= moneyNum * ZQ_GlobalData::CLIENT_BET;
  ShowMoney();
}

int64_t ZQ_LbPlayMainPanel::GetViewMoney() {
  REPLACEABLE(this);
  return m_iMoneyNum;
}

void ZQ_LbPlayMainPanel::AddGem(int iGemNum) {
  REPLACEABLE(this, iGemNum);
  if (!TakesAddition(m_bGemInit, *gem_num_lab, m_gemNumEffect.Get())) return;
  m_iGemNum = std::min(m_iGemNum + iGemNum, Player().m_iIntegral());
  gem_num_lab->SetText(m_iGemNum);
}

void ZQ_LbPlayMainPanel::SetGem(int iGemNum) {
  REPLACEABLE(this, iGemNum);
  m_iGemNum = iGemNum;
  Rest(*m_gemNumEffect);
  gem_num_lab->SetText(m_iGemNum);
}

void ZQ_LbPlayMainPanel::ReductionGem(int iGemNum) {
  REPLACEABLE(this, iGemNum);
  m_iGemNum -= iGemNum;
  gem_num_lab->SetText(m_iGemNum);
}

void ZQ_LbPlayMainPanel::AddQuibPoint(int amount) {
  REPLACEABLE(this, amount);
  // This counter has no effect to replay and, unlike the other two, no upper limit.
  if (!TakesAddition(m_bQuibPointInit, *quibPoint_lab, nullptr)) return;
  m_iQuibPoint += amount;
  ShowQuibPoints();
}

void ZQ_LbPlayMainPanel::SetQuibPoint(int amount) {
  REPLACEABLE(this, amount);
  m_iQuibPoint = amount;
  ShowQuibPoints();
}

void ZQ_LbPlayMainPanel::ReductionQuibPoint(int amount) {
  REPLACEABLE(this, amount);
  // A negative amount would raise the count, so it is logged and dropped.
  if (amount < 0) return Log::Error("QuibPointNum Error!!!");
  m_iQuibPoint -= amount;
  ShowQuibPoints();
}

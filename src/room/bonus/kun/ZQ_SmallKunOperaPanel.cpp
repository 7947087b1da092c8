/*
 * Shows what other seats win in the opera, one result at a time. CheckShowPanel takes the next
 * result and ShowKunOpera sets up its multiples; BeginShowBet then calls itself again for each of
 * them until none is left, and End pays and hides. m_bNeedAddMoney stays true from the showing to
 * the payment, so that a result is paid once or, if the player leaves, not at all.
 */
#include "room/bonus/kun/ZQ_SmallKunOperaPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/Moves.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/bonus/BonusEndings.h"

namespace {

using Panel = ZQ_SmallKunOperaPanel;

constexpr float kHeight = 166;

// Seconds
constexpr double kBeforeCounting = 3;
constexpr float kCounting = 1;
constexpr double kBetweenBets = 3.6;
constexpr double kBeforePaying = 2;

}  // namespace

void ZQ_SmallKunOperaPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  showPart = gameObject->Find("part");
  m_bg = showPart->Find("bg");
  totalBet = m_bg->Find<UILabel>("bet");
  Hide();
}

void ZQ_SmallKunOperaPanel::AddNotice(const KillKunOperaNoticeDef& notice, int iShotBet) {
  REPLACEABLE(this, notice, iShotBet);
  m_lisFishNotice.push_back({notice, iShotBet});
}

bool ZQ_SmallKunOperaPanel::CheckShowPanel() {
  REPLACEABLE(this);
  if (m_lisFishNotice.empty()) return false;
  const Result next = m_lisFishNotice.front();
  m_lisFishNotice.pop_front();
  ShowKunOpera(next.notice, next.shotBet);
  return true;
}

// The place depends on the side of the table that the player has taken.
void ZQ_SmallKunOperaPanel::ShowKunOpera(const KillKunOperaNoticeDef& notice, int shotBet) {
  REPLACEABLE(this, notice, shotBet);
  if (gameObject->ActiveSelf() || !ZQ_GameTableItem::IsRoomSeat(notice.cPos)) return;
  // A result that was shown but not paid is settled first, because shown is about to be
  // overwritten.
  if (m_bNeedAddMoney) AddMoney();
  m_bNeedAddMoney = true;
  shown = {notice, shotBet};
  Show();
  showPart->SetLocalPosition(ZQ_GlobalData::GetPanelPos(kHeight).at(notice.cPos));
  m_bg->SetActive(true);
  m_iNowBet = 0;
  totalBet->SetText(m_iNowBet);
  m_queBets.clear();
  // Unused places in the notice hold 0 and would only cost a count without change.
  std::ranges::copy_if(notice.usFishBets, std::back_inserter(m_queBets), [](int bet) { return bet > 0; });
  Later(&Panel::BeginShowBet, kBeforeCounting);
}

void ZQ_SmallKunOperaPanel::BeginShowBet() {
  REPLACEABLE(this);
  // For 50 and 30 the counts start at 3 and 6.6 seconds. At 10.2 the queue is empty, and End
  // follows at 12.2.
  if (m_queBets.empty()) return Later(&Panel::End, kBeforePaying);
  if (!totalBet) return Log::Error("Label is Null!");
  const int before = m_iNowBet;
  // The sum moves to its new value at once and only the label runs after it, so the next count
  // starts right whatever the label shows.
  m_iNowBet += m_queBets.front();
  m_queBets.pop_front();
  Moves::ValueTo(*gameObject, before, m_iNowBet, {this, &Panel::ShowCount}, {.time = kCounting});
  Later(&Panel::BeginShowBet, kBetweenBets);
}

void ZQ_SmallKunOperaPanel::ShowCount(float value) { totalBet->SetText(static_cast<int>(value)); }

void ZQ_SmallKunOperaPanel::End() {
  AddMoney();
  Hide();
}

void ZQ_SmallKunOperaPanel::AddMoney() {
  REPLACEABLE(this);
  bonus_endings::DropCoins(shown.notice.cPos, shown.notice.iTotalBet, shown.shotBet);
  m_bNeedAddMoney = false;
}

void ZQ_SmallKunOperaPanel::RemovePlayer(int iRemovePos) {
  REPLACEABLE(this, iRemovePos);
  std::erase_if(m_lisFishNotice, [=](const Result& waiting) { return waiting.notice.cPos == iRemovePos; });
  if (shown.notice.cPos != iRemovePos || !gameObject->ActiveSelf()) return;
  // Otherwise the pending steps would go on and End would still pay the seat.
  CancelAllLater();
  // Left true, it would make the next ShowKunOpera pay this result after all.
  m_bNeedAddMoney = false;
  Hide();
}

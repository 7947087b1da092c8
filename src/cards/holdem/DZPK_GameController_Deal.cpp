/*
 * Deals the cards one at a time, where the landing of each starts the next. Hole cards follow each
 * other directly, while a timer runs before each community card. Both deals count their landings
 * in the table's `m_iNowFrame` up to `m_iDealTotamFrame`, so they must not overlap. The last
 * landing leads to `EndDeal`, which opens the betting round that fits the table's state. The timer
 * handler here also leads on to the steps of the showdown.
 */
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "cards/holdem/table/DZPK_AniFlyCard.h"
#include "cards/holdem/table/DZPK_AniTableChip.h"
#include "cards/holdem/table/DZPK_CardSpriteMgr.h"
#include "engine/core/Log.h"
#include "net/XConvert.h"

using namespace dzpk;

namespace {

using Game = DZPK_GameController;
using Judge = DZPK_JudgeCardController;

constexpr int kHoleCards = DZPK_ComDef::MAX_SELF_CARD;
constexpr int kCommunityCards = DZPK_ComDef::MAX_PUBLIC_CARD;
constexpr int kMsBeforeACommunityCard = 100;

}  // namespace

void DZPK_GameController::StartTimer(TIME_ID_TYPE id, int milliseconds) {
  Timers().CreateTimer(id, milliseconds, {this, &Game::OnTimer});
}

void DZPK_GameController::OnTimer(uint32_t iTimerID) {
  if (iTimerID > TIME_ID_BULL_DEALY) return;
  // Destroyed before its step runs, so that the step can start the same id again. Done afterwards,
  // this would remove the new timer.
  Timers().DestroyTimer(iTimerID, {this, &Game::OnTimer});
  // The deal and the change of table also happen outside the showdown. `DealCommunityCard` makes
  // its own check on the counters.
  const bool isOfShowdown = iTimerID != TIME_ID_DEAL_BASE_DEALY && iTimerID != TIME_ID_ENTER_FORE;
  if (isOfShowdown && Table().m_iGameStatus != TB_ST_SHOW_RESULT) return;  // a new link has cleared the table meanwhile
  switch (iTimerID) {
    case TIME_ID_DEAL_BASE_DEALY:
      return DealCommunityCard();
    case TIME_ID_CARD_TYPE:
      return TurnNextHand();
    case TIME_ID_BASE_DEALY:
      return ShowBankerSummary();
    case TIME_ID_RESULT_FLY_CHIP:
      return FlyResultChips();
    case TIME_ID_SHOW_RESULTDLG:
      return ShowResult();
    case TIME_ID_ENTER_FORE:
      CheckSocketOk();
  }
}

void DZPK_GameController::CallBackAniStopDemandEnd(const Bytes& szMsg) {
  // `EndDeal` looks this state up through `OpenRaiseRound`, so it must be set before the deal that
  // the message starts comes to its end.
  Table().m_iGameStatus = TB_ST_BET_TWO;
  Mediator().HandleDearCardServerOne(XConvert::ToObject<KXDZDearCardSeverOneDef>(szMsg));
}

void DZPK_GameController::DealHoleCards() {
  DZPK_GameTableItem& table = Table();
  table.m_iNowFrame = table.m_iDealTotamFrame = 0;
  for (int pos = 0; pos <= kBanker; ++pos) {
    // Must come before `AwaitsCards`, which counts a seat only in `PS_WAIT_BET_TWO`. Three such
    // seats and the banker, all with empty hands, give 4 * `kHoleCards` landings.
    if (pos != kBanker && IsInState(pos, PS_BET_ONE_END)) m_arrPlayerInfo[pos].cStatus = PS_WAIT_BET_TWO;
    if (AwaitsCards(pos)) table.m_iDealTotamFrame += kHoleCards;
  }
  table.m_iFirstDealPlayer = table.m_iCurDealPlayer = GetNextDealPos(-1);
  DealNextHoleCard();
}

// The banker has no player state, so that case is tested first and `IsInState` is not asked about
// it.
bool DZPK_GameController::AwaitsCards(int pos) const {
  return (pos == kBanker || IsInState(pos, PS_WAIT_BET_TWO)) && m_arrHandCard[pos]->GetCardCount() < kHoleCards;
}

// Passes over places that take no card. If place 1 is out and place 2 is in, a call with 0 returns
// the position of place 2 and leaves `m_iDealCardIndex` at 2, from where the next search goes on.
// `kNoPos` means that the order is used up.
int DZPK_GameController::GetNextDealPos(int iDealIndex) {
  for (int index = iDealIndex + 1; index <= kBanker; ++index) {
    Table().m_iDealCardIndex = index;
    if (const int pos = DZPK_GameTableItem::DEAR_CARD_ORDER.at(index); AwaitsCards(pos)) return pos;
  }
  return kNoPos;
}

void DZPK_GameController::DealNextHoleCard() {
  DZPK_GameTableItem& table = Table();
  if (table.m_iNowFrame < table.m_iDealTotamFrame && table.m_iCurDealPlayer != kNoPos) {
    return DealCard(table.m_iCurDealPlayer, kFaceDown);
  }
  EndDeal();
}

void DZPK_GameController::DealCommunityCards(int count) {
  Table().m_iNowFrame = 0;
  Table().m_iDealTotamFrame = count;
  StartTimer(TIME_ID_DEAL_BASE_DEALY, kMsBeforeACommunityCard);
}

void DZPK_GameController::DealCommunityCard() {
  if (Table().m_iNowFrame >= Table().m_iDealTotamFrame) return;  // a new link has cleared the table meanwhile
  const int slot = m_pBaseCard->GetCardCount();
  // The table is full, but the landing still has to be counted. Otherwise the deal would not reach
  // its end, and the held messages would stay held.
  if (slot >= kCommunityCards) return LandCommunityCard();
  DealCard(kCommunityPos, Judge::MakeCharToCardNum(Table().m_cBaseCards[slot]));
}

void DZPK_GameController::DealCard(int target, int cardIndex) {
  if (target != kCommunityPos && (target < 0 || target > kBanker)) {
    return Log::Error("error KXDZ_GameView::OnYinhAnimEventFrame  iTablePos == {0}", target);
  }
  // The number of cards that lie there is also the index of the next free slot.
  const int slot = target == kCommunityPos ? m_pBaseCard->GetCardCount() : m_arrHandCard[target]->GetCardCount();
  DZPK_AniFlyCard::GetInstance().PlayDearCard(target, slot, cardIndex);
  PlayEffect(DZPK_SoundMgr::EFT_SD_DEAL);
}

void DZPK_GameController::CallBackDearFlyCardEnd(int iTablePos, int iCardPos, int iCardIndex) {
  // Relies on `kCommunityPos` being above `kBanker`; `DealCard` lets no other such target through.
  if (iTablePos > kBanker) return LandCommunityCard();
  LandHoleCard(iTablePos, iCardIndex);
}

void DZPK_GameController::LandHoleCard(int pos, int cardIndex) {
  DZPK_GameTableItem& table = Table();
  DZPK_CardSpriteMgr& hand = *m_arrHandCard.at(pos);
  if (const int slot = hand.GetCardCount(); slot < kHoleCards) {
    // Cards fly face down to everyone. Only the own ones get their face here, by slot, and the
    // others are added as hidden cards.
    if (pos == kOwnPos) cardIndex = Judge::MakeCharToCardNum(table.m_cCard[kOwnPos][slot]);
    if (cardIndex < 0) {
      hand.AddCard(kAnyHiddenCard, true, false, false);
    } else if (!hand.CheckHasCard(cardIndex)) {
      hand.AddCard(cardIndex, false, false, false);
    }
  }
  // The count must go up on each landing, so it stands first in the condition. A hand is filled
  // before the next one gets a card: with seats A and B the order is A, A, B, B.
  if (++table.m_iNowFrame < table.m_iDealTotamFrame && hand.GetCardCount() >= kHoleCards) {
    table.m_iCurDealPlayer = GetNextDealPos(table.m_iDealCardIndex);
  }
  DealNextHoleCard();
}

void DZPK_GameController::LandCommunityCard() {
  DZPK_GameTableItem& table = Table();
  if (const int slot = m_pBaseCard->GetCardCount(); slot < kCommunityCards) {
    const int cardIndex = Judge::MakeCharToCardNum(table.m_cBaseCards[slot]);
    if (!m_pBaseCard->CheckHasCard(cardIndex)) m_pBaseCard->AddCard(cardIndex, false, false, false);
  }
  // For three cards, the first two landings start the timer again and the third ends the deal.
  if (++table.m_iNowFrame < table.m_iDealTotamFrame) {
    return StartTimer(TIME_ID_DEAL_BASE_DEALY, kMsBeforeACommunityCard);
  }
  Timers().DestroyTimer(TIME_ID_DEAL_BASE_DEALY, {this, &Game::OnTimer});
  EndDeal();
}

// The messages that have waited for the cards come in, whatever has become of the hand meanwhile.
void DZPK_GameController::EndDeal() {
  // `OpenRaiseRound` releases the messages itself when it finds a round, after the clocks and
  // controls are up, so here it is done only if it finds none.
  if (!OpenRaiseRound()) Mediator().ReleaseMessages();
}

// Who gives up sees the own cards to the end of the hand, shaded.
void DZPK_GameController::ThrowCards(int pos) {
  DZPK_CardSpriteMgr& hand = *m_arrHandCard.at(pos);
  if (hand.GetCardCount() == 0) return;
  const bool isOver = Table().m_iGameStatus == TB_ST_SHOW_RESULT;
  // Started before the cards are removed, because the flight needs their number.
  DZPK_AniFlyCard::GetInstance().PlayThrowCard(
      pos, hand.GetCardCount(), isOver ? DZPK_AniFlyCard::THROWCARD_RESULT : DZPK_AniFlyCard::THROWCARD_GIVEUP);
  if (pos == kOwnPos && !isOver) return hand.SetAllCardsShadow(true);
  hand.RemoveAllCard();
}

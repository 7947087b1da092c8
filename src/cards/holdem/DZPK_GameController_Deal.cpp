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
constexpr int kNever = -1;

// By animation, the frame at which it does something.
constexpr std::array<int, Game::ID_B_ACT_MAX> kBankerFrames = {kNever, kNever, kNever, 1, 10, 6, kNever};
constexpr std::array<int, Game::ID_P_ACT_MAX> kPlayerFrames = {kNever, 6, 2, 5, 6, 5};

bool IsKeyFrame(std::span<const int> frames, int animation, int frame) {
  return animation >= 0 && animation < std::ssize(frames) && frames[animation] == frame;
}

}  // namespace

void DZPK_GameController::BankerActs(YINH_ANIM_ID act, int target, int cardIndex) {
  OnYinhAnimEventFrame(act, kBankerFrames.at(act), 0, target, cardIndex);
}

void DZPK_GameController::PlayerActs(int iTablePos, PLAYER_ANIM_ID act) {
  OnPlayerAnimEventFrame(0, iTablePos, act, kPlayerFrames.at(act), 0);
}

void DZPK_GameController::OnYinhAnimEventFrame(int iAnimID, int iFrameIndex, int iLastLoop, int iData1, int iData2) {
  if (!IsKeyFrame(kBankerFrames, iAnimID, iFrameIndex)) return;
  switch (iAnimID) {
    case ID_B_ACT_DEAR_CARD:
      return DealCard(iData1, iData2);
    case ID_B_ACT_LOOKCARD:
      return TurnBankerHand();
    case ID_B_ACT_CLEANTABLE:
      return ClearTable();
  }
}

void DZPK_GameController::OnPlayerAnimEventFrame(int iPlayerID, int iTablePos, int iAnimID, int iFrameIndex,
                                                 int iLastLoop) {
  if (!IsKeyFrame(kPlayerFrames, iAnimID, iFrameIndex)) return;
  switch (iAnimID) {
    case ID_P_ACT_CHIP:
      DZPK_AniTableChip::GetInstance().RunPutChipAnim(iTablePos, true);
      Table().m_bWaitBetAnim = false;
      return PlayEffect(DZPK_SoundMgr::EFT_SD_PUTCHIP);
    case ID_P_ACT_PASS:
      return PlayEffect(DZPK_SoundMgr::EFT_SD_PASS);
    case ID_P_ACT_COLLECT_CHIP:
      return PlayEffect(DZPK_SoundMgr::EFT_SD_GETCHIP);
    case ID_P_ACT_THROW_CARD:
      return ThrowCards(iTablePos);
    case ID_P_ACT_SEE_CARD:
      return TurnPlayerHand(iTablePos);
  }
}

void DZPK_GameController::StartTimer(TIME_ID_TYPE id, int milliseconds) {
  Timers().CreateTimer(id, milliseconds, {this, &Game::OnTimer});
}

void DZPK_GameController::OnTimer(uint32_t iTimerID) {
  if (iTimerID > TIME_ID_BULL_DEALY) return;
  Timers().DestroyTimer(iTimerID, {this, &Game::OnTimer});
  switch (iTimerID) {
    case TIME_ID_DEAL_BASE_DEALY:
      return DealCommunityCard();
    case TIME_ID_CARD_TYPE:
      return TurnNextHand();
    case TIME_ID_BASE_DEALY:
      return OnYinhAnimEventEnd(ID_B_ACT_OK_CALL);
    case TIME_ID_RESULT_FLY_CHIP:
      return FlyResultChips();
    case TIME_ID_SHOW_RESULTDLG:
      return ShowResult();
    case TIME_ID_ENTER_FORE:
      CheckSocketOk();
  }
}

void DZPK_GameController::CallBackAniStopDemandEnd(const Bytes& szMsg) {
  Table().m_iGameStatus = TB_ST_BET_TWO;
  Mediator().HandleDearCardServerOne(XConvert::ToObject<KXDZDearCardSeverOneDef>(szMsg));
}

void DZPK_GameController::DealHoleCards() {
  DZPK_GameTableItem& table = Table();
  table.m_bDealCardOneOk = false;
  table.m_iNowFrame = table.m_iDealTotamFrame = 0;
  for (int pos = 0; pos <= kBanker; ++pos) {
    if (pos != kBanker && IsInState(pos, PS_BET_ONE_END)) m_arrPlayerInfo[pos].cStatus = PS_WAIT_BET_TWO;
    if (AwaitsCards(pos)) table.m_iDealTotamFrame += kHoleCards;
  }
  table.m_iFirstDealPlayer = table.m_iCurDealPlayer = GetNextDealPos(-1);
  DealNextHoleCard();
}

bool DZPK_GameController::AwaitsCards(int pos) const {
  return (pos == kBanker || IsInState(pos, PS_WAIT_BET_TWO)) && m_arrHandCard[pos]->GetCardCount() < kHoleCards;
}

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
    return BankerActs(ID_B_ACT_DEAR_CARD, table.m_iCurDealPlayer, kFaceDown);
  }
  table.m_bDealCardOneOk = true;
  OnYinhAnimEventEnd(ID_B_ACT_OK_CALL);
}

void DZPK_GameController::DealCommunityCards(int count) {
  Table().m_iNowFrame = 0;
  Table().m_iDealTotamFrame = count;
  StartTimer(TIME_ID_DEAL_BASE_DEALY, kMsBeforeACommunityCard);
}

void DZPK_GameController::DealCommunityCard() {
  const int slot = m_pBaseCard->GetCardCount();
  if (slot >= kCommunityCards) return LandCommunityCard();
  BankerActs(ID_B_ACT_DEAR_CARD, kCommunityPos, Judge::MakeCharToCardNum(Table().m_cBaseCards[slot]));
}

void DZPK_GameController::DealCard(int target, int cardIndex) {
  if (target != kCommunityPos && (target < 0 || target > kBanker)) {
    return Log::Error("error KXDZ_GameView::OnYinhAnimEventFrame  iTablePos == {0}", target);
  }
  const int slot = target == kCommunityPos ? m_pBaseCard->GetCardCount() : m_arrHandCard[target]->GetCardCount();
  DZPK_AniFlyCard::GetInstance().PlayDearCard(target, slot, cardIndex);
  PlayEffect(DZPK_SoundMgr::EFT_SD_DEAL);
}

void DZPK_GameController::CallBackDearFlyCardEnd(int iTablePos, int iCardPos, int iCardIndex) {
  if (iTablePos > kBanker) return LandCommunityCard();
  LandHoleCard(iTablePos, iCardIndex);
}

void DZPK_GameController::LandHoleCard(int pos, int cardIndex) {
  DZPK_GameTableItem& table = Table();
  DZPK_CardSpriteMgr& hand = *m_arrHandCard.at(pos);
  if (const int slot = hand.GetCardCount(); slot < kHoleCards) {
    if (pos == kOwnPos) cardIndex = Judge::MakeCharToCardNum(table.m_cCard[kOwnPos][slot]);
    if (cardIndex < 0) {
      hand.AddCard(kAnyHiddenCard, true, false, false);
    } else if (!hand.CheckHasCard(cardIndex)) {
      hand.AddCard(cardIndex, false, false, false);
    }
  }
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
  if (++table.m_iNowFrame < table.m_iDealTotamFrame) {
    return StartTimer(TIME_ID_DEAL_BASE_DEALY, kMsBeforeACommunityCard);
  }
  Timers().DestroyTimer(TIME_ID_DEAL_BASE_DEALY, {this, &Game::OnTimer});
  (table.m_iDealTotamFrame == kFlopCards ? table.m_bDealCardTwoOk : table.m_bDealCardThreeOk) = true;
  OnYinhAnimEventEnd(ID_B_ACT_OK_CALL);
}

// Who gives up sees the own cards to the end of the hand, shaded.
void DZPK_GameController::ThrowCards(int pos) {
  DZPK_CardSpriteMgr& hand = *m_arrHandCard.at(pos);
  if (hand.GetCardCount() == 0) return;
  const bool isOver = Table().m_iGameStatus == TB_ST_SHOW_RESULT;
  DZPK_AniFlyCard::GetInstance().PlayThrowCard(
      pos, hand.GetCardCount(), isOver ? DZPK_AniFlyCard::THROWCARD_RESULT : DZPK_AniFlyCard::THROWCARD_GIVEUP);
  if (pos == kOwnPos && !isOver) return hand.SetAllCardsShadow(true);
  hand.RemoveAllCard();
}

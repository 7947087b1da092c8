/*
 * Plays the end of a hand: the hands are turned one after another in dealing order with the banker
 * last, then come the banker's summary, the chips, the clearing of the table and the result panel.
 * The steps are chained by timers and callbacks, so between them the place in the sequence lives
 * in the table's m_iCurBasePlayer and m_iDealCardIndex. A new link can clear the table while a
 * step is pending, which is why two of the later steps look at m_iGameStatus first. The held
 * messages are let go at the very end, after the model is reset.
 */
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/panels/DZPK_GameResultPanel.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/table/DZPK_AniCardType.h"
#include "cards/holdem/table/DZPK_AniTableChip.h"
#include "cards/holdem/table/DZPK_AvatarPanel.h"
#include "cards/holdem/table/DZPK_CardSpriteMgr.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "engine/core/Log.h"

using namespace dzpk;

namespace {

using Game = DZPK_GameController;
using Judge = DZPK_JudgeCardController;

constexpr int kMsBeforeFirstHand = 160;
constexpr int kMsBetweenHands = 800;
constexpr int kMsBeforeBanker = 1200;
constexpr int kMsAfterBanker = 800;
constexpr int kMsOfBankerEffect = 4000;
constexpr int kMsBeforeResultPanel = 1500;
constexpr float kBestFiveRaisedFor = 1.5f;

}  // namespace

void DZPK_GameController::StartShowdown() {
  // The position is chosen before the timer starts, since TurnNextHand reads it and does no search
  // of its own.
  Table().m_iCurBasePlayer = GetNextBaseCard(-1);
  StartTimer(TIME_ID_CARD_TYPE, kMsBeforeFirstHand);
}

// Searches the dealing order after iBaseIndex, so -1 starts at its first entry. The index reached
// is kept in m_iDealCardIndex, which lets CallBackBaseCardEnd go on from there. The banker is
// returned whatever the results say, while seats whose result shows no cards are passed over.
int DZPK_GameController::GetNextBaseCard(int iBaseIndex) {
  for (int index = iBaseIndex + 1; index <= kBanker; ++index) {
    Table().m_iDealCardIndex = index;
    const int pos = DZPK_GameTableItem::DEAR_CARD_ORDER.at(index);
    if (pos == kBanker || ShowsCards(Table().m_iWinResult[pos])) return pos;
  }
  return kNoPos;
}

void DZPK_GameController::TurnNextHand() {
  const int pos = Table().m_iCurBasePlayer;
  if (pos == kBanker) return TurnBankerHand();
  if (pos != kNoPos) TurnPlayerHand(pos);
}

void DZPK_GameController::TurnPlayerHand(int pos) {
  m_arrHandCard[pos]->m_iCardsStatus = kCardsShown;
  // The own cards lie face up already. Other hands must be laid before RaiseBestFive, which looks
  // for its cards among those in the hand.
  if (pos != kOwnPos) LayFaceUp(pos);
  RaiseBestFive(pos);
  ShowHandType(pos, m_arrPlayerInfo.at(pos).iHeadID);

  const int type = Table().m_iCardType[pos];
  const bool paysSideBet = type >= Judge::TYPE_THREE_CARDS;
  ShowUserNickName(pos, !paysSideBet);
  InitStickyPanel()->ShowHeadCardTypeTip(pos, true, type);
  if (paysSideBet && pos == kOwnPos) InitMainGamePanel()->ShowGetCaiJinAnim(type);
}

// With nothing to show, the hand must still come to its end.
void DZPK_GameController::TurnBankerHand() {
  if (m_arrHandCard[kBanker]->GetCardCount() == 0) return CallBackBaseCardEnd(kBanker);
  LayFaceUp(kBanker);
  RaiseBestFive(kBanker);
  const int type = Table().m_iCardType[kBanker];
  // A type outside the range leaves the cards raised but starts no effect, so the end is reported
  // directly. Otherwise the showdown would wait for a callback that doesn't come.
  if (type < Judge::TYPE_SINGLE_CARDS || type > Judge::TYPE_BIG_SEQUENCE_CARDS) return CallBackBaseCardEnd(kBanker);
  ShowHandType(kBanker, DZPK_SoundMgr::kBankerHead);
}

void DZPK_GameController::LayFaceUp(int pos) {
  DZPK_CardSpriteMgr& hand = *m_arrHandCard.at(pos);
  // Emptying first keeps cards dealt earlier from lying beside the new ones.
  hand.RemoveAllCard();
  for (const int8_t card : Table().m_cCard[pos]) hand.AddCard(Judge::MakeCharToCardNum(card), false, false, true);
}

// Splits the best five between the hand and the community cards, looking in the hand first. With
// Ks 3c in the hand, Ac Kd 9s Kh 2s on the table and Ac Ks Kh Kd 9s as the best five, own gets Ks
// and shared the other four. A card found in neither is logged and left out, and the rest are
// still raised.
void DZPK_GameController::RaiseBestFive(int pos) {
  std::vector<int> own, shared;
  for (const int8_t card : Table().m_cMaxCards.at(pos)) {
    const int index = Judge::MakeCharToCardNum(card);
    if (m_arrHandCard[pos]->CheckHasCard(index)) {
      own.push_back(index);
    } else if (m_pBaseCard->CheckHasCard(index)) {
      shared.push_back(index);
    } else {
      Log::Error("can not find Card iTablePos[{0}],iCardIndex[{1}]", pos, index);
    }
  }
  m_arrHandCard[pos]->SelectCardsAnim(own, kBestFiveRaisedFor);
  m_pBaseCard->SelectCardsAnim(shared, kBestFiveRaisedFor);
}

void DZPK_GameController::ShowHandType(int pos, int speakerHead) {
  const int type = Table().m_iCardType[pos];
  DZPK_StickyPanel& marks = *InitStickyPanel();
  marks.SetCardTypeEffectVisible(true);
  if (const auto show = marks.GetCardTypeAnimCom()) show->Play(pos, type, this);
  DZPK_SoundMgr::Instance().PlayerCardType(speakerHead, type, Me().m_fSoundEffectVolume);
  PlayEffect(DZPK_SoundMgr::EFT_SD_SHOWCARD);
}

void DZPK_GameController::CallBackBaseCardEnd(int iTablePos) {
  if (iTablePos == kBanker) return StartTimer(TIME_ID_BASE_DEALY, kMsAfterBanker);
  DZPK_GameTableItem& table = Table();
  // The search goes on from the order index and not from iTablePos, because seat numbers don't
  // follow the dealing order.
  table.m_iCurBasePlayer = GetNextBaseCard(table.m_iDealCardIndex);
  StartTimer(TIME_ID_CARD_TYPE, table.m_iCurBasePlayer == kBanker ? kMsBeforeBanker : kMsBetweenHands);
}

void DZPK_GameController::ShowBankerSummary() {
  if (Table().m_iGameStatus != TB_ST_SHOW_RESULT) return;  // a new link has cleared the table meanwhile
  // With neither flag set there is no banker effect to wait for, so the chips fly at once instead
  // of after 4000 ms.
  if (!Table().m_bTongChi && !Table().m_bTongPei) return FlyResultChips();
  DZPK_StickyPanel& marks = *InitStickyPanel();
  marks.SetYinhEffectVisible(true);
  if (Table().m_bTongChi) {
    marks.PlayYinhWinAnim(true);
    BankerSays("kxdz_yinher_3");
  } else {
    marks.PlayYinhLoseAnim(true);
    BankerSays("kxdz_yinher_4");
  }
  StartTimer(TIME_ID_RESULT_FLY_CHIP, kMsOfBankerEffect);
}

void DZPK_GameController::FlyResultChips() {
  const DZPK_GameTableItem& table = Table();
  // Both arrays start at zero, so an empty seat, or one that took no part in the hand, enters the
  // animation with 0.
  PerSeat<int> wins{}, sideWins{};
  for (int pos = 0; pos < kSeats; ++pos) {
    if (!IsOccupied(pos) || !HasPlayed(table.m_iWinResult[pos])) continue;
    wins[pos] = table.m_iWinMoney[pos];
    sideWins[pos] = table.m_iCaiJinWinMoney[pos];
  }
  DZPK_AniTableChip::GetInstance().ShowChipResultAnim(wins, sideWins);
}

void DZPK_GameController::CallBackChipResultAnimEnd(const PerSeat<bool>& bHasGetChip) {
  if (Table().m_iGameStatus != TB_ST_SHOW_RESULT) return;  // a new link has cleared the table meanwhile
  for (int pos = 0; pos < kSeats; ++pos) {
    if (bHasGetChip[pos]) PlayEffect(DZPK_SoundMgr::EFT_SD_GETCHIP);
    if (!IsOccupied(pos)) continue;
    // The own hand stays on the table after it is given up, so it is taken away here without the
    // throw.
    if (pos == kOwnPos && Table().m_iWinResult[pos] == kGaveUp) {
      m_arrHandCard[pos]->RemoveAllCard();
    } else {
      ThrowCards(pos);
    }
  }
  ClearTable();
}

void DZPK_GameController::ClearTable() {
  const DZPK_GameTableItem& table = Table();
  DZPK_StickyPanel& marks = *InitStickyPanel();
  m_arrHandCard[kBanker]->RemoveAllCard();
  m_pBaseCard->RemoveAllCard();
  for (int pos = 0; pos < kSeats; ++pos) {
    marks.ShowCardsTips(pos, false, 0);
    marks.ShowHeadCardTypeTip(pos, false, 0);
    if (!IsOccupied(pos) || !HasPlayed(table.m_iWinResult[pos])) continue;
    marks.ShowPlayerWinMoney(pos, true, table.m_iWinMoney[pos] + table.m_iCaiJinWinMoney[pos]);
    // The sum of both amounts is shown, but m_iWinMoney alone decides who is celebrated: -100 with
    // a side win of 300 shows 200 and gets neither effect nor sound.
    if (table.m_iWinMoney[pos] <= 0) continue;
    if (m_arrAvatarPanel[pos]) m_arrAvatarPanel[pos]->SetWinEffectVisible(true);
    if (pos == kOwnPos) PlayEffect(DZPK_SoundMgr::EFT_SD_WIN);
  }
  AwaitResultPanel();
}

void DZPK_GameController::AwaitResultPanel() { StartTimer(TIME_ID_SHOW_RESULTDLG, kMsBeforeResultPanel); }

// For a watcher the panel closes again inside `Open`, and the table's model is reset under it: hence the copy.
void DZPK_GameController::ShowResult() {
  const DZPK_GameTableItem hand = Table();
  DZPK_GameResultPanel& panel = *InitResultPanel();
  panel.SetVisible(true);
  panel.Open(hand.m_cMaxCards, hand.m_iCardType[kBanker], hand.m_cMaxCards, hand.m_iCardType[kOwnPos],
             hand.m_iWinMoney[kOwnPos], hand.m_iCaiJinWinMoney[kOwnPos], hand.m_iWinResult[kOwnPos]);
  panel.SetBtnCallBack({this, &Game::OnBtnChangeTable}, {this, &Game::OnBtnReady});

  for (int pos = 0; pos < kSeats; ++pos) {
    // Vacating comes before the check for an occupied seat, so no gold is written for a player who
    // has gone.
    if (m_arrPlayerInfo[pos].cDisconnectType != 0) Vacate(pos);
    if (IsOccupied(pos)) FrushUserMoney(pos, m_arrPlayerInfo[pos].iMoney);
    ShowUserNickName(pos, true);
    InitStickyPanel()->CleanPlayerTips(pos);
  }
  m_arrPlayerInfo[kOwnPos].cStatus = PS_WAIT_READY;
  // The table is emptied before the held messages are let go, or the reset would wipe what they
  // bring of the next hand.
  Table().ResetTable();
  Mediator().ReleaseMessages();
}

// The banker's animations drive the game at fixed frames, so the cards move in step with the
// gesture. iData1 and iData2 matter to the dealing alone.
void DZPK_GameController::OnYinhAnimEventFrame(int iAnimID, int iFrameIndex, int iLastLoop, int iData1, int iData2) {
  const auto is = [&](int animation, int frame) { return iAnimID == animation && iFrameIndex == frame; };
  if (is(ID_B_ACT_DEAR_CARD, 1)) return DealCard(iData1, iData2);
  if (is(ID_B_ACT_LOOKCARD, 10)) return TurnBankerHand();
  if (is(ID_B_ACT_CLEANTABLE, 6)) ClearTable();
}

void DZPK_GameController::OnYinhAnimEventEnd(int iAnimID) {
  if (iAnimID == ID_B_ACT_CLEANTABLE) return AwaitResultPanel();
  // When OpenRaiseRound opens nothing the summary is tried, and its own status check turns the
  // call away outside the result.
  if (iAnimID == ID_B_ACT_OK_CALL && !OpenRaiseRound()) ShowBankerSummary();
}

void DZPK_GameController::OnPlayerAnimEventFrame(int iPlayerID, int iTablePos, int iAnimID, int iFrameIndex,
                                                 int iLastLoop) {
  const auto is = [&](int animation, int frame) { return iAnimID == animation && iFrameIndex == frame; };
  if (is(ID_P_ACT_CHIP, 6)) return LayChips(iTablePos);
  if (is(ID_P_ACT_PASS, 2)) return PlayEffect(DZPK_SoundMgr::EFT_SD_PASS);
  if (is(ID_P_ACT_COLLECT_CHIP, 5)) return PlayEffect(DZPK_SoundMgr::EFT_SD_GETCHIP);
  if (is(ID_P_ACT_THROW_CARD, 6)) return ThrowCards(iTablePos);
  if (is(ID_P_ACT_SEE_CARD, 5)) TurnPlayerHand(iTablePos);
}

/*
 * Rebuilds the table from the snapshot the server sends after a repeated login. The message holds
 * the stage, one player record for each seat and the data of the hand, and is read to its end
 * before the table is touched. Then seats, model, chips and cards are restored in that order, as
 * each step reads what an earlier one has written.
 */
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/table/DZPK_AniTableChip.h"
#include "cards/holdem/table/DZPK_CardSpriteMgr.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "engine/core/Log.h"
#include "net/RecordReader.h"

using namespace dzpk;

namespace {

using Players = PerSeat<KXDZPlayerInfoDef>;

// Those who have left meanwhile go first, or their seat numbers would hide the newcomers.
void RestoreSeats(const Players& players) {
  DZPK_GameController& game = Controller();
  for (int pos = 0; pos < kSeats; ++pos) {
    const int userId = game.m_arrPlayerInfo[pos].iUserID;
    // Compares users, not seats, so a player found in whichever record is not vacated.
    if (std::ranges::count(players, userId, &KXDZPlayerInfoDef::iUserID) == 0) game.Vacate(pos);
  }
  for (const KXDZPlayerInfoDef& player : players) game.PlayerSitDown(player);
}

void RestoreModel(const Players& players, const KXDZAgainLoginDataDef& hand) {
  DZPK_GameTableItem& table = Table();
  for (int record = 0; record < kSeats; ++record) {
    // The arrays of the hand follow the order of the records, not the seat numbers: if record 2
    // names seat 1, iBetOneValue[2] is the bet of seat 1. An empty record still carries a seat
    // number, so the user is checked first.
    const int pos = players[record].iUserID > 0 ? table.GetTablePos(players[record].cTableNumExtra) : kNoPos;
    if (pos == kNoPos) continue;
    table.m_iBetOneValue[pos] = table.m_iBetCaiJinVale[pos] = hand.iBetOneValue[record];
    table.m_iBetBackTime[pos] = hand.iBetBackTimes[record];
    table.m_cCard[pos] = hand.cPlayerCard[record];
    Controller().ShowState(pos);
  }
  table.m_cCard[kBanker] = hand.cPlayerCard[kBanker];
  table.m_cBaseCards = hand.cBaseCard;
  // Needs the own seat as RestoreSeats has just filled it.
  Me().m_iSelfMoney = Controller().m_arrPlayerInfo[kOwnPos].iMoney;
  Me().m_iSelfPlayCnt = hand.iSelfPlayerCnt;
  table.m_iMaxBetOneValue = Controller().GetMaxBetOneValue();
}

// The snapshot gives the raise as a multiple only. A first bet of 500 raised 4 times puts down
// 500, a side bet of 500 and 2000, so 3000 in all are off the player's gold.
void RestoreChips(int pos) {
  DZPK_AniTableChip& chips = DZPK_AniTableChip::GetInstance();
  const int firstBet = Table().m_iBetOneValue[pos];
  if (firstBet > 0) {
    chips.PutChip(pos, firstBet, kFirstBetPile);
    chips.PutChip(pos, Table().m_iBetCaiJinVale[pos], kSideBetPile);
  }
  if (const int times = Table().m_iBetBackTime[pos]; times > 0) chips.PutChip(pos, firstBet * times, kRaisePile);
  chips.RunPutChipAnim(pos, false);
  Controller().ShowGoldLeft(pos);
}

void LayFaceUp(DZPK_CardSpriteMgr& holder, std::span<const int8_t> cards) {
  for (const int8_t card : cards) {
    holder.AddCard(DZPK_JudgeCardController::MakeCharToCardNum(card), false, false, false);
  }
}

// Fills up to MAX_SELF_CARD, so cards the holder already has are not doubled.
void LayFaceDown(DZPK_CardSpriteMgr& holder) {
  holder.m_iCardsStatus = kCardsInPlay;  // the last table may have left it shown, which lies on the face
  while (holder.GetCardCount() < DZPK_ComDef::MAX_SELF_CARD) holder.AddCard(kAnyHiddenCard, true, false, false);
}

void RestoreHand(int pos) {
  const int state = Controller().m_arrPlayerInfo[pos].cStatus;
  DZPK_CardSpriteMgr& hand = *Controller().m_arrHandCard[pos];
  if (pos != kOwnPos) {
    // Others get their backs only once they are through the first bets, which leaves watchers
    // without cards.
    if (state >= PS_BET_ONE_END) LayFaceDown(hand);
  } else if (state != PS_LOOK) {
    LayFaceUp(hand, Table().m_cCard[kOwnPos]);
    // Through the last round without a raise means the player gave up, and the cards are darkened
    // to show it.
    if (state == PS_BET_FOUR_END && Table().m_iBetBackTime[kOwnPos] == 0) hand.SetAllCardsShadow(true);
  }
}

// Opening the round also shows the own hand's type.
void ResumeRaiseRound(int state) {
  DZPK_GameController& game = Controller();
  for (int pos = 0; pos < kSeats; ++pos) {
    if (game.IsOccupied(pos)) RestoreHand(pos);
  }
  LayFaceDown(*game.m_arrHandCard[kBanker]);
  // The stage decides how many community cards lie open; in TB_ST_BET_FOUR it is all five.
  LayFaceUp(*game.m_pBaseCard, std::span(Table().m_cBaseCards).first(CommunityCardsIn(state)));
  game.OpenRaiseRound();
}

}  // namespace

void DZPK_GameUIMediator::HandleAgainLoginRes(const Bytes& message) {
  SetWaiting(false);
  if (!m_dispatcher) return;
  // An animation may still hold the messages, but the snapshot replaces what it was showing, so
  // the hold ends here.
  ReleaseMessages();
  Controller().m_bGetAgainLoginRes = true;
  CallBackAgainLogin(message);
}

void DZPK_GameUIMediator::CallBackAgainLogin(const Bytes& pMsg) {
  RecordReader reader(pMsg);
  const int state = reader.Read<KXDZAgainLoginResDef>().iGameStatus;
  Players players;
  for (KXDZPlayerInfoDef& player : players) player = reader.Read<KXDZPlayerInfoDef>();
  // This record comes last, so if it is whole, the ones before it were too. A short message or a
  // stage out of range returns here with the table unchanged.
  const auto hand = reader.ReadWhole<KXDZAgainLoginDataDef>();
  if (!hand || state < TB_ST_NO || state > TB_ST_SHOW_RESULT) return Log::Error("the state of the table is unreadable");

  Log::Info("断线重连成功");
  SendRefreshReq();
  // Must precede the restoring steps, or it would wipe what they write.
  Table().CleanTable(true);
  m_mainPanel->StopAni();
  Table().m_iGameStatus = state;
  RestoreSeats(players);
  RestoreModel(players, *hand);

  DZPK_GameController& game = Controller();
  for (int pos = 0; pos < kSeats; ++pos) {
    if (game.IsOccupied(pos)) RestoreChips(pos);
  }
  game.InitStickyPanel()->m_betWgt->SetActive(false);
  m_mainPanel->ShowBtnCaiJin();
  m_mainPanel->ShowWaitNextTips(game.m_arrPlayerInfo[kOwnPos].cStatus == PS_LOOK);
  if (state == TB_ST_WAIT_START) game.OnBtnReady();
  // Cards are laid in these three rounds only; the other stages get seats and chips.
  if (state >= TB_ST_BET_TWO && state <= TB_ST_BET_FOUR) ResumeRaiseRound(state);
}

/*
 * Carries a hand from the first bets to the showdown: the server's records go into the table model
 * and the controller's seats, and the sounds, marks and card animations that show them are
 * started. The server's seat numbers are first turned into table positions, which index the model.
 * The stage in m_iGameStatus rises with the hand and decides how a message is read, so that zero
 * raises mean a pass in one round and giving up in the last. The deals and the result hold back
 * later messages while the table shows them.
 */
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/panels/DZPK_CommonDlgPanel.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/table/DZPK_AniStartEndDemand.h"
#include "cards/holdem/table/DZPK_AniTableChip.h"
#include "cards/holdem/table/DZPK_CardSpriteMgr.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "net/XConvert.h"

using namespace dzpk;

namespace {

using Game = DZPK_GameController;

constexpr float kPayTableSeconds = 5;

DZPK_StickyPanel& Marks() { return *Controller().InitStickyPanel(); }
Ref<DZPK_AniStartEndDemand> Banner() { return Marks().m_startAnimLayer->Get<DZPK_AniStartEndDemand>(); }

// `kNoPos` also for the server's word on an own bet, which was shown when it was made.
int PositionOfBet(int seat, int isLocal) {
  // A bet handed in by the controller has isLocal at 1 and gets through for the own seat. The
  // server's echo of it ends here, or a raise would put its chips down twice.
  const int pos = Table().GetTablePos(seat);
  return pos == kOwnPos && isLocal != 1 ? kNoPos : pos;
}

// Seats with a count in m_iBetBackTime have raised and are done with the hand's questions; the
// others are asked in the new round. With counts of 4 and 0 at the flop, the first seat gets
// PS_BET_THREE_END and the second PS_WAIT_BET_THREE. Empty seats and watchers keep their status.
void AskThoseWhoHaveNotRaised(PlayerState asked, PlayerState notAsked) {
  for (int pos = 0; pos < kSeats; ++pos) {
    KXDZPlayerInfoDef& seat = Controller().m_arrPlayerInfo[pos];
    if (!Controller().IsOccupied(pos) || seat.cStatus <= PS_LOOK) continue;
    seat.cStatus = Table().m_iBetBackTime[pos] > 0 ? notAsked : asked;
  }
}

// `hand` counts in the server's seat numbers and `pos` in table positions; mixing them up would
// give one player another's cards and money.
void StoreHand(const KXDZGameResultSeverDef& result, int hand, int pos) {
  DZPK_GameTableItem& table = Table();
  table.m_cCard[pos] = result.cPlayerCard[hand];
  table.m_iCardType[pos] = result.cCardType[hand];
  table.m_iCardValue[pos] = result.cCardValue[hand];
  table.m_cMaxCards[pos] = result.cMaxCard[hand];
  // The bank has cards to show but no stake, and its position lies behind the last entry of
  // m_arrPlayerInfo, so it must not reach the lines below.
  if (pos == kBanker) return;
  table.m_iWinResult[pos] = result.iWinResult[hand];
  table.m_iWinMoney[pos] = result.iWinMoney[hand];
  table.m_iCaiJinWinMoney[pos] = result.iWinCaiJin[hand];
  table.m_iCaiJinWinTimes[pos] = result.iCaiJinWinTimes[hand];
  // The server's balance replaces the one kept here.
  Controller().m_arrPlayerInfo[pos].iMoney = result.iLastMoney[hand];
}

// Each seat counts by the sum of its main and side winnings. Totals of -200, -500 and 0 make no
// winner and two losers, which sets m_bTongChi; two winners and no loser set m_bTongPei. A single
// player against the bank sets neither.
void JudgeBankersLuck() {
  DZPK_GameTableItem& table = Table();
  int winners = 0;
  int losers = 0;
  for (int pos = 0; pos < kSeats; ++pos) {
    if (!HasPlayed(table.m_iWinResult[pos])) continue;
    const int total = table.m_iWinMoney[pos] + table.m_iCaiJinWinMoney[pos];
    winners += total > 0;
    losers += total < 0;
  }
  table.m_bTongChi = winners == 0 && losers > 1;
  table.m_bTongPei = losers == 0 && winners > 1;
}

}  // namespace

void DZPK_GameUIMediator::HandleBetOneServer(const KXDZBetOneSeverDef& round) {
  SetWaiting(false);
  Game& game = Controller();
  DZPK_GameTableItem& table = Table();
  table.m_iShowChips = round.iChipsValue;
  m_mainPanel->StopAni();
  game.InitCommonDlgPanel()->CloseTip();  // it would lie over the cards

  int pos = 0;
  for (int entry = 0; entry < kSeats; ++entry) {
    // Runs ahead of the `continue` lines, so the hands of empty seats are put back into play as
    // well.
    game.m_arrHandCard[entry]->m_iCardsStatus = kCardsInPlay;
    // A negative seat number marks an unused entry. The status of an entry belongs to the seat it
    // names, not to the entry's own index.
    if (round.cTableNumExtra[entry] < 0) continue;
    pos = table.GetTablePos(round.cTableNumExtra[entry]);
    if (pos == kNoPos) continue;
    game.m_arrPlayerInfo[pos].cStatus = round.cStatus[entry];
    Marks().ShowReadyTips(pos, false);
    game.ShowState(pos);
  }
  if (pos != kNoPos && game.m_arrPlayerInfo[kOwnPos].cStatus > PS_LOOK) {
    m_mainPanel->ShowWaitNextTips(false);
    m_mainPanel->ShowCaiJinLable(kPayTableSeconds);
  }

  // HandleDearCardServerOne compares against this stage to tell its first run from its second.
  table.m_iGameStatus = TB_ST_BET_ONE;
  table.m_iMaxBetOneValue = game.GetMaxBetOneValue();
  if (const auto banner = Banner()) banner->Play(DZPK_AniStartEndDemand::START_DEMAND, &game);
  Game::BankerSays("kxdz_yinher_1");
}

void DZPK_GameUIMediator::HandleBetOneNotice(const KXDZBetOneNoticeDef& notice) {
  SetWaiting(false);
  const int pos = PositionOfBet(notice.cTableNumExtra, notice.cLocalMsg);
  if (pos == kNoPos) return;
  Game& game = Controller();
  // A bet of zero changes the status and the stored bets, but shows no mark and lays no chips.
  if (notice.iBetValue > 0) {
    game.ShowUserNickName(pos, false);
    Marks().ShowDemandType(pos, true, DZPK_StickyPanel::kBets, notice.iBetValue);
  }
  // The exchange stores the new status and returns the old one, so the state is redrawn only when
  // it has changed.
  if (std::exchange(game.m_arrPlayerInfo[pos].cStatus, notice.cStatus) != notice.cStatus) game.ShowState(pos);
  // The side bet always equals the first bet: a notice of 100 stores 100 in both.
  Table().m_iBetOneValue[pos] = Table().m_iBetCaiJinVale[pos] = notice.iBetValue;
  game.StopClock(pos);
  if (pos != kOwnPos && notice.iBetValue > 0) game.PutFirstBet(pos, notice.iBetValue);
  game.ShowGoldLeft(pos);
}

void DZPK_GameUIMediator::HandleBetBackNotice(const KXDZBetBackNoticeDef& notice) {
  SetWaiting(false);
  const int pos = PositionOfBet(notice.cTableNumExtra, notice.cLocalMsg);
  if (pos == kNoPos) return;
  Game& game = Controller();
  game.StopClock(pos);
  // Zero is stored too: AskThoseWhoHaveNotRaised asks such a seat again in the next round.
  Table().m_iBetBackTime[pos] = notice.iBetTimes;
  game.ShowUserNickName(pos, false);

  // The voices for raises are numbered downwards from kPassVoice, so a raise of 3 times plays
  // kPassVoice - 3.
  int voice = DZPK_SoundMgr::kPassVoice;
  if (notice.iBetTimes > 0) {
    Marks().ShowDemandType(pos, true, DZPK_StickyPanel::kBets, notice.iBetValue);
    if (notice.iBetValue > 0) {
      DZPK_AniTableChip::GetInstance().PutChip(pos, notice.iBetValue, kRaisePile);
      game.LayChips(pos);
    }
    game.ShowGoldLeft(pos);
    voice -= notice.iBetTimes;
  } else if (Table().m_iGameStatus == TB_ST_BET_FOUR) {
    Marks().ShowDemandType(pos, true, DZPK_StickyPanel::kGivesUp, 0);
    game.ThrowCards(pos);
    voice = DZPK_SoundMgr::kGiveUpVoice;
  } else {
    Marks().ShowDemandType(pos, true, DZPK_StickyPanel::kPasses, 0);
    PlayEffect(DZPK_SoundMgr::EFT_SD_PASS);
  }
  DZPK_SoundMgr::Instance().PlayerDemandFiles(game.m_arrPlayerInfo[pos].iHeadID, voice, Me().m_fSoundEffectVolume);
}

// It runs twice: the banner that ends the first round hands the message back when it has passed.
void DZPK_GameUIMediator::HandleDearCardServerOne(const KXDZDearCardSeverOneDef& deal) {
  HoldMessages();
  // By the second run the stage must have passed TB_ST_BET_ONE, or the banner would start over
  // instead of the cards being dealt.
  if (Table().m_iGameStatus > TB_ST_BET_ONE) {
    Table().m_cCard[kOwnPos] = deal.cSelfHandCard;
    return Controller().DealHoleCards();
  }
  Banner()->Play(DZPK_AniStartEndDemand::STOP_DEMAND, &Controller());
  Banner()->SetStopDemanCallBackBuff(XConvert::ToByte(deal), sizeof deal);
  Game::BankerSays("kxdz_yinher_2");
}

void DZPK_GameUIMediator::HandleDearCardServerTwo(const KXDZDearCardSeverTwoDef& deal) {
  SetWaiting(false);
  Table().m_iGameStatus = TB_ST_BET_THREE;
  std::ranges::copy(deal.cBaseCard, Table().m_cBaseCards.begin());
  AskThoseWhoHaveNotRaised(PS_WAIT_BET_THREE, PS_BET_THREE_END);
  Controller().DealCommunityCards(deal.cBaseCard.size());
  HoldMessages();
}

void DZPK_GameUIMediator::HandleDearCardServerThree(const KXDZDearCardSeverThreeDef& deal) {
  SetWaiting(false);
  Table().m_iGameStatus = TB_ST_BET_FOUR;
  // Goes in behind the flop: its three cards keep places 0 to 2, and these two take 3 and 4.
  std::ranges::copy(deal.cBaseCard, Table().m_cBaseCards.begin() + kFlopCards);
  AskThoseWhoHaveNotRaised(PS_WAIT_BET_FOUR, PS_BET_FOUR_END);
  Controller().DealCommunityCards(deal.cBaseCard.size());
  HoldMessages();
}

void DZPK_GameUIMediator::HandleGameResultServer(const KXDZGameResultSeverDef& result) {
  SetWaiting(false);
  Game& game = Controller();
  Table().m_iGameStatus = TB_ST_SHOW_RESULT;
  Table().m_cBaseCards = result.cBaseCard;
  StoreHand(result, kBanker, kBanker);
  // Walks the server's seat numbers, since the result is indexed by them; a seat without a
  // position at this table is left out.
  for (int seat = 0; seat < kSeats; ++seat) {
    if (const int pos = Table().GetTablePos(seat); pos != kNoPos) StoreHand(result, seat, pos);
  }
  for (int pos = 0; pos < kSeats; ++pos) {
    Marks().ShowDemandType(pos, false, 0, 0);
    game.ShowUserNickName(pos, true);
  }
  // Has to follow StoreHand, which has just written the final balance into the own seat.
  // JudgeBankersLuck likewise reads the results stored there.
  Me().m_iSelfMoney = game.m_arrPlayerInfo[kOwnPos].iMoney;
  JudgeBankersLuck();
  game.StartShowdown();
  HoldMessages();
}

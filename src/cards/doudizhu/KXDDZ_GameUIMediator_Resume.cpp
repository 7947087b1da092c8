// A running game is rebuilt from the server's snapshot.

#include "cards/doudizhu/KXDDZ_GameUIMediator.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/Records.h"
#include "cards/doudizhu/panels/KXDDZ_GameBetPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTaskPanel.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/play/KXDDZ_TimerCtrl.h"
#include "cards/doudizhu/rules/KXDDZ_JudgeCard.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "net/RecordReader.h"

using namespace KXDDZ;

namespace {

constexpr int kCardsOfAValue = 4;

// The snapshot's card lists after CardsOf has checked them. The rebuild works from these and not
// from the raw bytes.
struct SnapshotCards {
  Cards hand;
  Cards base;
  Cards toBeat;
};

// All or nothing: one unreadable list or one impossible count rejects the whole snapshot. Base
// cards are demanded only once play has begun; during the bidding an empty list stands in and
// passes the check.
std::optional<SnapshotCards> CardsOf(const GameAgainLoginSever& snapshot) {
  const auto hand = ReadCards(snapshot.cLeftCard);
  const auto toBeat = ReadCards(snapshot.cTableCard);
  const auto base = snapshot.cState == PS_WAIT_SEND
                        ? ReadDistinctCards(snapshot.cBaseCard, Player().m_roomInfo.BaseCardCount())
                        : Cards();
  if (!hand || !toBeat || !base) return std::nullopt;
  if (std::ranges::max(snapshot.cLeftCardCnt) > KXDDZ_Define::PLAYER_CARD_LZ_MAX) return std::nullopt;
  return SnapshotCards{*hand, *base, *toBeat};
}

void RestorePurse(const GameAgainLoginSever& snapshot) {
  Player().iMoney = snapshot.iMoney;
  Player().iRuby = snapshot.iDiamond;
  StartPanel().RefreshUserInfo(false);
  StartPanel().SetNeedHideBtnVisible(false);
}

void RestoreTerms(const GameAgainLoginSever& snapshot) {
  Player().iSelectPoint = snapshot.iBetPoint;
  if (Player().bHasTask) TaskPanel().ShowAgain();
}

// The seats are shown after it: their cards carry the landlord's mark, and a warning once few are left.
void RestoreStage(const GameAgainLoginSever& snapshot) {
  KXDDZ_GameTableItem& table = Table();
  if (snapshot.cState == PS_WAIT_DEMAND) table.iGameState = KXDDZ_WAIT_LAND;
  if (snapshot.cState != PS_WAIT_SEND) return;
  table.iGameState = KXDDZ_SEND;
  // Read only during play, because no landlord is settled while the bidding runs.
  table.iLandlordPos = table.GetTablePosPVP(snapshot.cLandPos);
}

void RestoreSeats(const GameAgainLoginSever& snapshot, const Cards& hand) {
  // The hand is stored first, since the next call takes no cards and builds the sprites from the
  // player's state. For the other seats the snapshot gives only counts.
  Player().iCardsList = hand;
  PlayPanel().AgainLoginCreatCard();
  for (uint8_t seat = 0; seat < kSeats; ++seat) {
    const int pos = Table().GetTablePosPVP(seat);
    if (pos == kOwnPos) continue;
    PlayPanel().RefreshPCRemainNum(pos, snapshot.cLeftCardCnt[seat]);
    PlayPanel().UpdateOffLineVisible(pos, snapshot.cOffLine[seat] == 1);
  }
}

// The snapshot counts the unplayed cards in the order of the first suit's card numbers.
void RestoreCardReader(const GameAgainLoginSever& snapshot) {
  for (int card = 0; card <= kRedJokerCard; ++card) {
    const int value = KXDDZ_CardManage::CheckCardValue(card);
    // The reader holds the cards that are gone: with three aces unplayed it gets 4 - 3 = 1. A
    // joker exists once, so its count starts from 1.
    Table().m_dicCardReader[value] = (IsJoker(value) ? 1 : kCardsOfAValue) - snapshot.cLastCardNum[card];
  }
  // An opened reader is simply shown again; otherwise the prop's button is set up and the reader
  // is offered.
  if (snapshot.cOpenRecord == 1) return PlayPanel().CardReaderEvent(true);
  PlayPanel().SetPropInfo();
  PlayPanel().OfferCardReader();
}

// Type, weight and length are worked out anew from the cards, because later plays are measured
// against them.
void RestoreCardsToBeat(int pos, Cards cards) {
  KXDDZ_GameTableItem& table = Table();
  table.iBiggestPos = pos;
  table.iListBiggestCards = cards;
  table.iTableType = KXDDZ_JudgeCard::GetCardsType(cards);
  table.iTableValue = KXDDZ_JudgeCard::GetPokersWeight(cards);
  table.iTableLength = cards.size();
  // The seat whose turn it is gets no cards laid out, so iCurSendCardPos must be set before this
  // runs. The handler does that ahead of ResumePlay.
  if (pos != table.iCurSendCardPos && pos != kOwnPos) CardSpriteManage::LayOthersCards(pos, cards, true);
}

void ResumePlay(const GameAgainLoginSever& snapshot, const SnapshotCards& cards) {
  KXDDZ_GameTableItem& table = Table();
  table.bFirstSend = false;
  StartPanel().SetScreenCanClick(true);
  RestoreCardReader(snapshot);
  // The table must know the base cards before the panel draws them.
  table.AddBaseCards(cards.base);
  PlayPanel().AgainCreatBaseCards();
  PlayPanel().NoticeLandAnim(true);
  RestoreCardsToBeat(table.GetTablePosPVP(snapshot.cTableCardPos), cards.toBeat);
  if (table.iCurSendCardPos == kOwnPos) PlayPanel().SetSendCardBtnVisible(true);
}

// Relies on iCurRobLandPos, which the handler has set; the bid buttons appear only on the player's
// own turn.
void ResumeBidding() {
  PlayPanel().SetPropInfo();
  PlayPanel().CreatBaseCards();
  if (Table().iCurRobLandPos == kOwnPos) PlayPanel().SetRobPointBtnVisible(true);
}

}  // namespace

void KXDDZ_GameUIMediator::HandleAgainLoginSever(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto snapshot = RecordReader(pMsg).ReadWhole<GameAgainLoginSever>();
  const auto cards = snapshot ? CardsOf(*snapshot) : std::nullopt;
  // The whole snapshot is checked before anything changes, so a bad one leaves the screen as it
  // was. Without a snapshot there are no cards either, and the first test keeps the second from
  // reading it.
  if (!cards || snapshot->cTableNumExtra >= kSeats) return;
  KXDDZ_GameTableItem& table = Table();
  // Stored before the calls to GetTablePosPVP, which turn the server's seats into positions seen
  // from the player's own seat.
  table.iTableNumExtra = snapshot->cTableNumExtra;
  BetPanel().SetVisible(false);
  PlayPanel().EndWaitForCompany();
  PlayPanel().SetModelVisible(true);
  PlayPanel().Display();
  RestorePurse(*snapshot);
  RestoreTerms(*snapshot);
  RestoreStage(*snapshot);
  // Comes after RestoreStage, because an open question about leaving is worded by the game's
  // state.
  StartPanel().RenewQuestion();
  RestoreSeats(*snapshot, cards->hand);

  // The snapshot has one field for whose turn it is. The stage decides whether it means playing or
  // bidding.
  const int turn = table.GetTablePosPVP(snapshot->iSendCardPos);
  (snapshot->cState == PS_WAIT_SEND ? table.iCurSendCardPos : table.iCurRobLandPos) = turn;
  // The clock starts with a full turn, whatever part of it had passed.
  PlayPanel().OpenClock(turn, KXDDZ_TimerCtrl::kTurnSeconds);
  table.iFinalPointRob = snapshot->iDemandPoint;
  table.iBaseScore = snapshot->iBetPoint;
  table.iTimes = snapshot->iTimes;
  StartPanel().RefreshTopPoint(false);
  if (snapshot->cState == PS_WAIT_SEND) ResumePlay(*snapshot, *cards);
  if (snapshot->cState == PS_WAIT_DEMAND) ResumeBidding();
}

// A game, from the deal to the result.

#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/KXDDZ_GameUIMediator.h"
#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/hand/KXDDZ_CardClickCtrl.h"
#include "cards/doudizhu/hand/KXDDZ_CardSprite.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/KXDDZMsg.h"
#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "cards/doudizhu/net/Records.h"
#include "cards/doudizhu/panels/KXDDZ_GameBetPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameMsgWaitPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameResultPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTaskPanel.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/play/KXDDZ_TimerCtrl.h"
#include "cards/doudizhu/rules/KXDDZ_ClueCard.h"
#include "cards/doudizhu/shows/KXDDZ_GameAnimPanel.h"
#include "cards/doudizhu/shows/KXDDZ_GameEffPanel.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "engine/core/Random.h"
#include "net/InsideMsgUtil.h"
#include "net/RecordReader.h"

using namespace KXDDZ;

namespace {

using Sounds = KXDDZ_GameAssetPath;

constexpr float kTurnSeconds = KXDDZ_TimerCtrl::kTurnSeconds;
constexpr float kBidWaitSeconds = 15, kPlayWaitSeconds = 20;
// For so long the others seem to think, however soon their move arrives.
constexpr float kLeastBidThought = 0.5f, kMostBidThought = 2, kPlayThought = 0.8f;
constexpr float kSecondsUntilBaseCardsHide = 2;
constexpr float kSecondsUntilResultCloses = 10;

// Takes the server's multiplier as it is, replacing whatever was reckoned here, and shows it at
// the top.
void TakeTimes(int times) {
  Table().iTimes = times;
  StartPanel().RefreshTopPoint(false);
}

// The others' counts are kept nowhere but in the labels beside them. Whatever writes those labels
// therefore also decides which plays are accepted and when the game is over.
int CardsLeftAt(int pos) {
  if (pos == kOwnPos) return CardSpriteManage::Hand().size();
  return NumberOn(pos == kLeftPos ? *PlayPanel().leftRemainLab : *PlayPanel().rightRemainLab);
}

// Of the others only the number can be checked: five cards from a player with four left are
// refused. The player's own cards must also be in `iCardsList`, where a wildcard lies without the
// face it is played as. An empty list, a pass, gets through.
bool CanHavePlayed(int pos, const Cards& cards) {
  if (std::ssize(cards) > CardsLeftAt(pos)) return false;
  return pos != kOwnPos || std::ranges::all_of(cards, [](int card) {
           return std::ranges::count(Player().iCardsList, card >= kFirstFacedWildcard ? kWildcard : card) > 0;
         });
}

void PutBaseCardsAway() {
  PlayPanel().BaseCardMoveToTop();
  // The screen takes clicks again only when the base cards have gone.
  Tools().WaitForSec(kSecondsUntilBaseCardsHide, [] {
    StartPanel().HideBaseCard();
    StartPanel().SetScreenCanClick(true);
  });
}

// They are now the cards to beat. Sorts them, the highest first.
void BookPlay(int pos, Cards& cards) {
  KXDDZ_GameTableItem& table = Table();
  table.iPassTime = 0;
  table.iListBiggestCards = cards;
  for (const int card : cards) {
    // A wildcard is counted as one whatever face it took, or the card reader would miss a natural
    // card of that face.
    ++table.m_dicCardReader[card >= kFirstFacedWildcard ? kWild : KXDDZ_CardManage::CheckCardValue(card)];
  }
  table.iTableType = KXDDZ_JudgeCard::GetCardsType(cards);
  table.iTableValue = KXDDZ_JudgeCard::GetPokersWeight(cards);
  table.iBiggestPos = pos;
  table.iTableLength = cards.size();
  // Multiplies what stands: 6 becomes 12 if the type counts double. The total in the result
  // replaces it at the end.
  table.iTimes *= KXDDZ_JudgeCard::MultipleOf(table.iTableType);
}

void WarnOfOwnFewCards() {
  KXDDZ_GameTableItem& table = Table();
  // The flag is touched only once the cards are few, and from then on it means that the warning
  // has been given, so it comes once.
  if (!KXDDZ_GamePlayPanel::AreFew(CardsLeftAt(kOwnPos)) || std::exchange(table.bNeedWarning[kOwnPos], true)) return;
  for (const int pos : {kLeftPos, kRightPos}) {
    // Only opponents cry: both when the player is the landlord, otherwise just the landlord.
    if (table.iLandlordPos == pos || table.iLandlordPos == kOwnPos) {
      PlayPanel().PlayOthAction(pos, KXDDZAnimType::cry, false);
    }
  }
  EffPanel().PlayCarAnim();
}

// The wildcard in the hand takes the face that it was played as, so that it is found among the played cards.
void LayOwnCards(const Cards& cards) {
  for (const int card : cards) {
    const auto wildcard = card >= kFirstFacedWildcard ? CardSpriteManage::Showing(kWildcard) : nullptr;
    if (wildcard) wildcard->iCardNum = card;
  }
  CardSpriteManage::RemoveCardsFromPlayer(cards);
  // Counts the cards in the hand, so the played ones must have been removed before.
  WarnOfOwnFewCards();
}

// Run as soon as a hand is empty, without waiting for the result, so that no further card can be
// picked or dragged in between.
void EndThePlay() {
  Table().iGameState = KXDDZ_WAIT_END;
  PlayPanel().HideSeatMarks();
  PlayPanel().SetPropVisible(Prop::kCardReaderSlot, false);
  StartPanel().SetTuoGuanBtnVisible(false);
  SetTouchable(*StartPanel().lott_bg, false);
  SetTouchable(*StartPanel().lott_btn, false);
  KXDDZ_CardClickCtrl::down = false;
  CardSpriteManage::ResetAllSelectCard();
  CardSpriteManage::Instance().SetCardsCanClick(false);
}

// `cards` is a copy because `BookPlay` sorts it. Booking comes first, as the card reader and the
// effects below use what it writes into the table.
void ShowPlay(int pos, Cards cards) {
  BookPlay(pos, cards);
  PlayPanel().RefreshCardReader();
  PlaySound(Sounds::s_music_dealCards);
  EffPanel().bPlayedEff = false;
  if (pos == kOwnPos) {
    LayOwnCards(cards);
  } else {
    // Must be written before the test for the end below, which reads the same label: 5 left and 5
    // played gives 0, and the play is over.
    PlayPanel().RefreshPCRemainNum(pos, CardsLeftAt(pos) - cards.size());
    CardSpriteManage::LayOthersCards(pos, cards, false);
  }
  const bool over = CardsLeftAt(kLeftPos) == 0 || CardsLeftAt(kRightPos) == 0 || CardsLeftAt(kOwnPos) == 0;
  if (over) EndThePlay();
  EffPanel().PlayAnimAndSound(Table().iTableType, pos, Table().iTableValue, over);
}

}  // namespace

void KXDDZ_GameUIMediator::HandleDealCardsServer(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto deal = RecordReader(pMsg).ReadWhole<KXDDZDealCardMsg>();
  const auto hand = deal ? ReadDistinctCards(deal->bCards, KXDDZ_Define::PLAYER_CARD_NUM) : std::nullopt;
  // Nothing has been touched up to here, so a bad deal leaves the old table as it was.
  if (!hand) return;
  KXDDZ_GameTableItem& table = Table();
  KXDDZ_GamePlayPanel& play = PlayPanel();
  play.EndWaitForCompany();
  // Clears the table before the new game's state and scores are filled in below.
  table.ResetGameTableInfo(false);
  Player().SetPropCanUse(KXDDZ_PROP_PEEPCARD, 1);
  table.iGameState = KXDDZ_WAIT_LAND;
  play.SetModelVisible(true);
  StartPanel().RenewQuestion();
  WaitPanel().SetVisible(false);
  Player().m_roomInfo.SetPropPrices(deal->iSkillsCostRuby);
  table.iBaseScore = table.iBetScore = deal->iBasePoint;
  TakeTimes(deal->iTimes);
  Player().iCardsList = *hand;
  KXDDZ_CardManage::SortCard(false);
  Tools().LockMainMsg();
  BetPanel().SetVisible(false);
  play.Display();

  // Set before the messages below, since `StartDealAnimation` does nothing without it.
  dealIsUnshown_ = true;
  // Cards still lying from an earlier deal, or a round in which nobody bid, need the table cleared
  // first. Otherwise the deal starts now, or, while the task window moves, when that has arrived.
  if (std::exchange(table.bRedealCards, false) || play.HasCards()) {
    InsideMsgUtil::SendInsideMsg(KXDDZ_Msg::KXDDZ_REDEAL_CARDS);
  } else if (!TaskPanel().IsMoving()) {
    InsideMsgUtil::SendInsideMsg(KXDDZ_Msg::KXDDZ_PLAY_DEALANIM_MSG);
  }
}

// The deal and the end of the task window's move both ask for it, in either order.
void KXDDZ_GameUIMediator::StartDealAnimation() {
  // The first request takes the flag away, so the second can't deal again.
  if (std::exchange(dealIsUnshown_, false)) PlayPanel().PlayDealCardAnim();
}

void KXDDZ_GameUIMediator::HandleReDealCards() {
  REPLACEABLE(this);
  // This also clears `dealIsUnshown_`, so a later request from the task window doesn't repeat the
  // animation started below.
  AbandonGame();
  PlayPanel().PlayDealCardAnim();
}

void KXDDZ_GameUIMediator::HandlePointRobServer(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto request = RecordReader(pMsg).ReadWhole<KXDDZPointRobSeverMsg>();
  if (!request) return;
  const int pos = Table().GetTablePosPVP(request->cTableNumExtra);
  Log::Info("叫分请求服务器位置：{} 叫分请求客户端位置：{}", request->cTableNumExtra, pos);
  KXDDZ_GamePlayPanel& play = PlayPanel();
  play.SetPropInfo();
  play.SetPropCanClick(true);
  play.SetBiddingPropsVisible(pos == kOwnPos);
  Table().iGameState = KXDDZ_WAIT_LAND;
  Table().iCurRobLandPos = pos;
  if (pos == kOwnPos) {
    play.SetRobPointBtnVisible(true);
    KXDDZ_Tools::bidWait = Tools().WaitForSec(kBidWaitSeconds, {});
    return play.OpenClock(pos, kTurnSeconds);
  }
  const float thought = Random::Range(kLeastBidThought, kMostBidThought);
  // The thinking time is taken off the clock, and messages are held back for just as long. With a
  // thought of 1.5 s, the clock opens 1.5 s short of a full turn and the bid shows after 1.5 s at
  // the earliest.
  play.OpenClock(pos, kTurnSeconds - thought);
  Tools().LockMainMsgTimer(thought);
}

void KXDDZ_GameUIMediator::HandlePointRobNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<KXDDZPointRobNotice>();
  // A bid above the highest is dropped before it can reach the table or choose a voice.
  if (!notice || notice->bPointRob > kHighestBid) return;
  KXDDZ_GameTableItem& table = Table();
  const int pos = table.GetTablePosPVP(notice->bTableNumExtra);
  const int bid = notice->bPointRob;
  Log::Info("叫分通知服务器位置：{} 叫分通知客户端位置：{}", notice->bTableNumExtra, pos);
  KXDDZ_TimerCtrl::Close();
  WaitPanel().SetVisible(false);
  ++table.iRobTimes;
  TakeTimes(notice->iTimes);
  // Bids of 1, 0 and 2 leave 2: a pass doesn't lower what was offered.
  table.iFinalPointRob = std::max(table.iFinalPointRob, bid);
  PlayPanel().SetRobPointBtnVisible(false);  // the server may have bid for the player
  PlayPanel().ShowLandPoint(pos, bid);
  EffPanel().PlayPeopleSound(Sounds::BidVoice(pos, bid));
  // Only bids of 0 are counted. When every seat has made one, the flag is set here and
  // `HandleDealCardsServer` acts on it with the next deal.
  if (bid == 0 && ++table.izeroRobPointCount == kSeats) table.bRedealCards = true;
}

void KXDDZ_GameUIMediator::HandleLandlordNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<KXDDZLandlordNoticeMsg>();
  // How many base cards there are depends on the room, and a notice with fewer readable or
  // repeated ones is dropped.
  const auto cards = notice ? ReadDistinctCards(notice->bBaseCards, Player().m_roomInfo.BaseCardCount()) : std::nullopt;
  if (!cards) return;
  KXDDZ_GameTableItem& table = Table();
  KXDDZ_TimerCtrl::Close();
  Tools().LockMainMsg();
  table.iCurRobLandPos = kNoPos;
  // The landlord is also entered as the holder of the highest cards, so the first request to play
  // opens a round that has nothing to beat.
  table.iLandlordPos = table.iBiggestPos = table.GetTablePosPVP(notice->bTableNumExtra);
  TakeTimes(notice->bTimes);
  PlayPanel().SetBiddingPropsVisible(false);
  PlayPanel().OfferCardReader();
  table.AddBaseCards(*cards);
  // Without this, `CanHavePlayed` would refuse the player's own plays that contain a base card.
  if (table.iLandlordPos == kOwnPos) std::ranges::copy(*cards, std::back_inserter(Player().iCardsList));
  PlayPanel().NoticeLandAnim(false);
}

void KXDDZ_GameUIMediator::HandleSendCardsServerMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto request = RecordReader(pMsg).ReadWhole<KXDDZSendCardServer>();
  if (!request) return;
  KXDDZ_GameTableItem& table = Table();
  KXDDZ_GamePlayPanel& play = PlayPanel();
  const int pos = table.GetTablePosPVP(request->bTableNumExtra);
  table.iGameState = KXDDZ_SEND;
  table.iCurSendCardPos = pos;
  // The turn is back with whoever played last, so nobody has beaten those cards and a new round
  // begins.
  if (pos == table.iBiggestPos) table.ResetRoundInfo();
  play.ClearSendCardsByPos(pos);
  play.BlankSeatMark(pos);
  if (pos != kOwnPos) {
    Tools().LockMainMsgTimer(kPlayThought);
    return play.OpenClock(pos, kTurnSeconds - kPlayThought);
  }

  // The hints begin anew with each turn, as the cards to beat may have changed.
  KXDDZ_GamePlayPanel::tipsIndex = 0;
  const bool lastCard = CardsLeftAt(kOwnPos) == 1;
  // A single card left is played like a hosted hand even if the player hasn't asked for hosting.
  if (StartPanel().bHost || lastCard) {
    StartPanel().HostDealCards();
    if (lastCard) StartPanel().SetTuoGuanBtnVisible(false);
    return;
  }
  play.SetSendCardBtnVisible(true);
  KXDDZ_Tools::playWait = Tools().WaitForSec(kPlayWaitSeconds, {});
  play.OpenClock(pos, kTurnSeconds);
}

void KXDDZ_GameUIMediator::HandleSendCardNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<KXDDZSendCardsNotice>();
  if (!notice) return;
  KXDDZ_GameTableItem& table = Table();
  const int pos = table.GetTablePosPVP(notice->bTableNumExtra);
  const auto cards = ReadDistinctCards(notice->cCards, notice->bCardNum);
  // Checked before anything is closed or hidden, so an impossible play leaves the turn as it
  // stands.
  if (!cards || !CanHavePlayed(pos, *cards)) return;

  WaitPanel().SetVisible(false);
  KXDDZ_TimerCtrl::Close();
  if (pos == kOwnPos) {
    StartPanel().CancelHostPlay();
    table.iCurSendCardPos = kNoPos;  // the next request may be held back for a while
  }
  PlayPanel().SetSendCardBtnVisible(false);
  PlayPanel().noBiggerSpr->SetVisible(false);
  // True for the first accepted notice of a game only; the base cards have been in view until
  // then.
  if (std::exchange(table.bFirstSend, false)) PutBaseCardsAway();
  if (!cards->empty()) return ShowPlay(pos, *cards);
  // `BookPlay` sets this back to 0 with the next cards played.
  ++table.iPassTime;
  PlayPanel().ShowPass(pos);
  EffPanel().PlayPeopleSound(Sounds::PassVoice(pos));
}

// Moves for a player whose time is up: a bid of 0 while bidding, a pass where another's cards are
// to be beaten, and otherwise cards of its own choosing. The buttons go first, so that the player
// can't answer a second time.
void KXDDZ_GameUIMediator::HandlePlayerDealOverTimeMsg() {
  REPLACEABLE(this);
  KXDDZ_TimerCtrl::Close();
  KXDDZ_CardClickCtrl::down = KXDDZ_CardClickCtrl::bFirstClick = false;
  if (Table().iGameState == KXDDZ_WAIT_LAND) {
    PlayPanel().SetRobPointBtnVisible(false);
    return KXDDZMsg::SendPointMsg(0);
  }
  if (Table().iGameState != KXDDZ_SEND) return;
  PlayPanel().SetSendCardBtnVisible(false);
  CardSpriteManage::ResetAllSelectCard();
  if (Table().iBiggestPos != kOwnPos) return KXDDZMsg::SendPassMsg();
  // Whoever leads a round can't pass, so something has to be picked from the hand.
  const Cards lead = KXDDZ_ClueCard::FindCardsOutTime(Player().iCardsList);
  CardSpriteManage::SelectCards(lead);
  KXDDZMsg::SendSendCardMsg(lead);
}

void KXDDZ_GameUIMediator::HandleGameResultServerMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto result = RecordReader(pMsg).ReadWhole<KXDDZGameResultMsg>();
  if (!result) return;
  // Later messages wait while the result is being shown.
  Tools().LockMainMsg();
  KXDDZ_GameTableItem& table = Table();
  table.iBoomCount = result->iBoom;
  table.iSuperBoomCount = result->iSuperBoom;
  table.iRocketCount = result->iRocket;
  table.iSpringCount = result->iSpring;
  table.iAniSpringCount = result->iAntiSpring;
  table.iTimes = result->iTotal;
  table.iCuopaiCount = result->iRubCard;
  table.iMoneyResult = result->iMoneyResult;
  table.leftCards = result->bLeftCard1;
  table.iIfCap = result->iIfCap;
  table.iGameState = KXDDZ_RESULT;
  // The money decides, not the cards: a result of 0 doesn't count as a win.
  table.bPlayerWin = result->iMoneyResult > 0;
  // From here on the panels read the table, so all of the result has to be entered above.
  AnimPanel().AnimStruct.UpdatePlayCount();
  ResultPanel().SetPanelInfo();
  ResultPanel().ShowLeftSmallCards();
  AnimPanel().Display();
  SoundManager::GetInstance().StopMusic();
  // Set last, when the result panel has been filled and the music stopped, as this starts the
  // sequence.
  AnimPanel().Anim_State = AnimState::START;
}

void KXDDZ_GameUIMediator::HandleGameEndInsideMsg() {
  REPLACEABLE(this);
  Player().bHasTask = Player().bFinishTask = false;
  // Set now and not when the result closes: a link lost in those ten seconds is then taken up
  // again by `GameContinueEvent` and not treated as a broken game.
  Table().iGameState = KXDDZ_WAIT_START;
  StartPanel().RenewQuestion();
  Tools().WaitForSec(kSecondsUntilResultCloses, {&ResultPanel(), &KXDDZ_GameResultPanel::HandleGameEnd});
}

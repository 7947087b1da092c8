#include "localserver/cards/CardGame.h"
#include "localserver/cards/holdem/Table.h"

using namespace dzpk;

namespace localserver::holdem {

namespace {

constexpr double kSecondsToBet = 30;  // a slow client acts by itself after 6 s of dealing and 21 s on its clock
// Holds even if nobody is left to ask because all have raised, so that the cards of a round can be
// seen.
constexpr double kShortestRoundSeconds = 2.5;
constexpr int kOwnHandOfAnArrangement = 1;
constexpr int kTypeWorthABulletin = Judge::TYPE_THREE_TWO_CARDS;

// The state of a seat that has yet to answer; the next one says that it has.
PlayerState AskedIn(TableState round) {
  constexpr PlayerState kAsked[] = {PS_WAIT_READY, PS_WAIT_BET_ONE, PS_WAIT_BET_TWO, PS_WAIT_BET_THREE,
                                    PS_WAIT_BET_FOUR};
  // The states of the table must be consecutive from `TB_ST_WAIT_START` on and in the order of
  // this list.
  return kAsked[round - TB_ST_WAIT_START];
}

PlayerState DoneWith(TableState round) { return static_cast<PlayerState>(AskedIn(round) + 1); }

void WriteHand(KXDZGameResultSeverDef& result, int hand, const HoleCards& cards, const BestFive& best) {
  result.cPlayerCard[hand] = cards;
  result.cCardType[hand] = best.iCardsType;
  result.cCardValue[hand] = best.iCardsValue;
  result.cMaxCard[hand] = best.cCards;
}

void WriteVerdict(KXDZGameResultSeverDef& result, const Seat& seat, const Verdict& verdict) {
  result.iWinResult[seat.number] = verdict.outcome;
  result.iWinMoney[seat.number] = verdict.win;
  result.iWinCaiJin[seat.number] = verdict.sideWin;
  result.iCaiJinWinTimes[seat.number] = verdict.sideTimes;
  result.iLastMoney[seat.number] = seat.Gold();
}

// A hand that was given up is never turned over. Only its own player gets it, for the result's details.
void SendResult(const Seat& viewer, const Deal& deal, KXDZGameResultSeverDef result) {
  const int own = viewer.number;
  if (result.iWinResult[own] == kGaveUp) WriteHand(result, own, deal.hands[own], deal.BestOf(own));
  viewer.Send(DZPK_Msg::KXDZ_GAME_RESULT_SEVER, result);
}

}  // namespace

// Free seats are left out explicitly, because they too are in `PS_WAIT_READY` between hands and
// the table would wait for them.
bool Table::IsAsked(const Seat& seat) const { return !seat.IsFree() && seat.state == AskedIn(state_); }

std::span<const int8_t> Table::OpenCards() const { return std::span(deal_.community).first(CommunityCardsIn(state_)); }

void Table::Advance() {
  const FiveCards& cards = deal_.community;
  switch (state_) {
    case TB_ST_WAIT_START:
      return OpenFirstRound();
    case TB_ST_BET_ONE:
      DealHoleCards();
      return Ask(TB_ST_BET_TWO);
    case TB_ST_BET_TWO:
      SendToAll(DZPK_Msg::KXDZ_DEAR_CARD_SERVER_TWO, KXDZDearCardSeverTwoDef{.cBaseCard{cards[0], cards[1], cards[2]}});
      return Ask(TB_ST_BET_THREE);
    case TB_ST_BET_THREE:
      SendToAll(DZPK_Msg::KXDZ_DEAR_CARD_SERVER_THREE, KXDZDearCardSeverThreeDef{.cBaseCard{cards[3], cards[4]}});
      return Ask(TB_ST_BET_FOUR);
    default:
      return EndHand();
  }
}

void Table::Ask(TableState round) {
  state_ = round;
  mayAdvanceAt_ = In(kShortestRoundSeconds);
  for (Seat& seat : seats) {
    if (!seat.IsFree() && seat.state != PS_LOOK) Ask(seat);
  }
}

// Who has raised isn't asked again.
void Table::Ask(Seat& seat) {
  seat.state = seat.bets.times > 0 ? DoneWith(state_) : AskedIn(state_);
  seat.dueAt = In(seat.IsStandIn() ? ThinkingSeconds() : kSecondsToBet);
  seat.backBy = In(kSecondsToComeBack);
}

void Table::OpenFirstRound() {
  Ask(TB_ST_BET_ONE);
  SendToAll(DZPK_Msg::KXDZ_BET_ONE_SERVER, FirstRoundNotice());
}

KXDZBetOneSeverDef Table::FirstRoundNotice() const {
  KXDZBetOneSeverDef notice{.iChipsValue = kChips};
  for (const Seat& seat : seats) {
    // -1 marks a seat that nobody has.
    notice.cTableNumExtra[seat.number] = seat.IsFree() ? -1 : seat.number;
    notice.cStatus[seat.number] = seat.state;
  }
  return notice;
}

bool Table::OnBet(Seat& seat, TableState round, int amount) {
  if (round != state_ || !IsAsked(seat)) return false;
  if (round == TB_ST_BET_ONE) {
    // `Place` comes last, as it takes the gold; a bet that isn't allowed must not get that far.
    if (!MayBet(amount, seat.Gold()) || !seat.Place({.first = amount})) return false;
    // A seat that bets nothing watches, and `Ask` passes over it until the hand is over.
    seat.state = amount > 0 ? DoneWith(round) : PS_LOOK;
    SendToAll(DZPK_Msg::KXDZ_BET_ONE_NOTICE,
              KXDZBetOneNoticeDef{.cTableNumExtra = seat.number, .iBetValue = amount, .cStatus = seat.state});
  } else {
    // `Place` replaces the bets as a whole, so the first bet is handed on. With 0 times the seat
    // is done for this round only and is asked again in the next.
    if (!MayRaise(amount, round) || !seat.Place({.first = seat.bets.first, .times = amount})) return false;
    seat.state = DoneWith(round);
    SendToAll(DZPK_Msg::KXDZ_BET_BACK_NOTICE,
              KXDZBetBackNoticeDef{
                  .cTableNumExtra = seat.number, .iBetTimes = amount, .iBetValue = amount * seat.bets.first});
  }
  // The maximum keeps the round's shortest length: an answer after 0.5 s would allow 1.5 s, but
  // the round still lasts 2.5 s.
  mayAdvanceAt_ = std::max(mayAdvanceAt_, In(kSecondsAfterAnAnswer));
  return true;
}

void Table::Arrange(const Seat& seat, const Deal& deal) {
  arranged_ = deal;
  // The seat gets the arranged second hand, and seat 1 gets the one this seat would have had. For
  // seat 1 itself nothing changes.
  std::swap(arranged_->hands[kOwnHandOfAnArrangement], arranged_->hands[seat.number]);
}

void Table::DealHoleCards() {
  // The exchange empties `arranged_`, so an arrangement serves for one hand and the next is
  // shuffled again.
  deal_ = arranged_ ? *std::exchange(arranged_, std::nullopt) : Deal::Shuffled(game_.server.chance.Of("holdem_cards"));
  for (const Seat& seat : seats) {
    // Watchers get the message too, but with blank cards.
    const HoleCards cards = seat.bets.first > 0 ? deal_.hands[seat.number] : HoleCards();
    seat.Send(DZPK_Msg::KXDZ_DEAR_CARD_SERVER_ONE, KXDZDearCardSeverOneDef{.cSelfHandCard = cards});
  }
}

void Table::EndHand() {
  const BestFive banker = deal_.BestOf(kBanker);
  KXDZGameResultSeverDef result{.cBaseCard = deal_.community};
  WriteHand(result, kBanker, deal_.hands[kBanker], banker);
  for (Seat& seat : seats) {
    const BestFive best = deal_.BestOf(seat.number);
    const Verdict verdict = Settle(seat.bets, best, banker);
    // Has to follow `Settle`, because it clears the bets, and precede `WriteVerdict`, which
    // reports the gold after the hand.
    seat.Book(verdict);
    if (ShowsCards(verdict.outcome)) WriteHand(result, seat.number, deal_.hands[seat.number], best);
    WriteVerdict(result, seat, verdict);
  }
  // A second loop, since each viewer's message holds the results of all seats.
  for (const Seat& seat : seats) SendResult(seat, deal_, result);
  AnnounceGreatHands(result);
  AwaitNextHand();
}

void Table::AnnounceGreatHands(const KXDZGameResultSeverDef& result) {
  for (const Seat& seat : seats) {
    const int won = result.iWinMoney[seat.number] + result.iWinCaiJin[seat.number];
    // A full house can lose to the banker and still gain: 100 raised once loses 200 but wins 300
    // on the side, so 100 is announced. Raised four times it loses 500, and nothing is said.
    if (result.cCardType[seat.number] < kTypeWorthABulletin || won <= 0) continue;
    game_.Announce(fmt::format("恭喜 {} 命中 {} 倍彩金，一局赢得 {} 金币！", seat.userId,
                               result.iCaiJinWinTimes[seat.number], won),
                   0);
  }
}

// The clients free the seats of those who are away without being told.
void Table::AwaitNextHand() {
  state_ = TB_ST_WAIT_START;
  companyHasChanged_ = false;
  for (Seat& seat : seats) {
    // This drops the seat's hold on the account as well, so only now can a player who left during
    // the hand lose the place.
    if (seat.isOffline) seat.Clear();
    seat.state = PS_WAIT_READY;
    seat.dueAt = In(kSecondsToGetReady);
  }
}

}  // namespace localserver::holdem

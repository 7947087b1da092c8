#include "localserver/cards/doudizhu/Table.h"

#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "engine/core/Clock.h"
#include "localserver/cards/CardGame.h"
#include "localserver/cards/doudizhu/ComputerPlayer.h"

using namespace KXDDZ;

namespace localserver::doudizhu {

namespace {

using Phase = Round::Phase;

// The pauses are at least as long as the client holds messages back, so that it never falls behind.
constexpr double kDealSeconds = 2.6;
constexpr double kLandlordSeconds = 2.2;
constexpr double kSecondsBetweenMoves = 0.3;
constexpr double kSecondsToSeeTheBids = 1;
constexpr double kComputerBidSeconds = 2;
constexpr double kComputerPlaySeconds = 0.9;  // and up to a second more
constexpr double kPlayerSeconds = 35;         // the client moves by itself after 25
// Time enough to come back by way of the lobby. After it, nobody waits for the player any more.
constexpr int64_t kAbsenceMs = 60'000;

constexpr double kChanceToGoOffline = 0.01;
constexpr double kOfflineSeconds = 4;
// The strongest of so many are good cards. With the wildcard one strong hand wins more.
constexpr int kDealsForGoodCards = 12;
constexpr int kWildcardDealsForGoodCards = 3;

Cards ShuffledDeck(int mode, Chance& chance) {
  Cards deck = FullDeck(mode == kWildcardMode);
  chance.Shuffle(deck);
  return deck;
}

Round NewRound(int mode, Chance& chance) {
  const int firstBidder = chance.Range(0, kSeats);
  return {ShuffledDeck(mode, chance), firstBidder};
}

Chance& ChanceOf(CardPlayer& player) { return player.game.server.chance.Of("doudizhu"); }

}  // namespace

Table::Table(CardPlayer& player, int basePoint, int mode)
    : basePoint(basePoint),
      mode(mode),
      round(NewRound(mode, ChanceOf(player))),
      game_(player.game),
      account_(player.account),
      hold_(game_.server.ledger.HoldOn(account_)),
      chance_(ChanceOf(player)),
      player_(&player) {
  account_.goldAtStake = account_.gold;
  for (uint8_t seat = kPlayerSeat + 1; seat < kSeats; ++seat) {
    Send(KXDDZ_Msg::TABLE_PLAYER_JOIN_MSG, TablePlayerJoin{.cTableNumExtra = seat});
  }
  ShowDeal();
}

void Table::After(double seconds, Step step) {
  nextStep_ = step;
  dueAt_ = Clock::SteadyMs() + static_cast<int64_t>(seconds * 1000);
}

void Table::TakeStep() { (this->*std::exchange(nextStep_, nullptr))(); }

void Table::Tick() {
  const int64_t now = Clock::SteadyMs();
  const bool givenUp = !player_ && now - leftAt_ >= kAbsenceMs && AwaitsPlayer(round.phase);
  if (nextStep_ && (now >= dueAt_ || givenUp)) TakeStep();
}

void Table::PlayOut() {
  while (nextStep_ && round.highestBid > 0) TakeStep();
}

bool Table::AwaitsPlayer(Phase phase) const {
  return round.phase == phase && round.turn == kPlayerSeat && nextStep_ == &Table::MoveForSeat;
}

void Table::OnBid(int points) {
  if (AwaitsPlayer(Phase::Bidding)) Bid(points);
}

void Table::OnPlay(const Cards& cards) {
  if (AwaitsPlayer(Phase::Playing)) PlayCards(cards);
}

void Table::Redeal() {
  round = NewRound(mode, chance_);
  ShowDeal();
}

// The player bids first on them.
void Table::DealGoodCards() {
  const size_t count = mode == kWildcardMode ? kWildcardDealsForGoodCards : kDealsForGoodCards;
  const auto strength = [](const Round& dealt) { return StrengthOf(dealt.hands[kPlayerSeat]); };
  std::vector<Round> deals;
  while (deals.size() < count) deals.emplace_back(ShuffledDeck(mode, chance_), kPlayerSeat);
  round = std::ranges::max(deals, {}, strength);
  ShowDeal();
}

void Table::ShowDeal() {
  KXDDZDealCardMsg deal{.bFirstRobPlayer = static_cast<uint8_t>(round.turn),
                        .iTimes = round.Multiple(),
                        .iBasePoint = basePoint,
                        .iSkillsCostRuby = PropPricesAt(basePoint)};
  WriteCards(round.hands[kPlayerSeat], deal.bCards);
  Send(KXDDZ_Msg::KXDDZ_DEALCARDS_MSG, deal);
  usedProps_.erase(KXDDZ_PROP_PEEPCARD);  // there are new base cards
  After(kDealSeconds, &Table::Ask);
}

void Table::Ask() {
  const uint8_t seat = round.turn;
  if (round.phase == Phase::Bidding) {
    Send(KXDDZ_Msg::KXDDZ_POINTROB_SERVER_MSG, KXDDZPointRobSeverMsg{.cTableNumExtra = seat});
  } else {
    Send(KXDDZ_Msg::KXDDZ_SENDCARDS_SERVER_MSG, KXDDZSendCardServer{.bTableNumExtra = seat});
    if (seat != kPlayerSeat && chance_.Happens(kChanceToGoOffline)) SetOffline(true);
  }
  AwaitMove();
}

void Table::AwaitMove() {
  if (round.turn == kPlayerSeat) return After(kPlayerSeconds, &Table::MoveForSeat);
  if (round.phase == Phase::Bidding) return After(kComputerBidSeconds, &Table::MoveForSeat);
  After(turnIsOffline_ ? kOfflineSeconds : kComputerPlaySeconds + chance_.Fraction(), &Table::MoveForSeat);
}

void Table::SetOffline(bool offline) {
  turnIsOffline_ = offline;
  const uint8_t change = offline ? TPL_GAME_DISCONNECT : TPL_GAME_RECONNECT;
  Send(KXDDZ_Msg::TABLE_PLAYER_LEAVE_MSG,
       TablePlayerLeave{.cTableNumExtra = static_cast<uint8_t>(round.turn), .cLeaveType = change});
}

void Table::MoveForSeat() {
  if (turnIsOffline_) SetOffline(false);
  const bool isComputer = round.turn != kPlayerSeat;
  if (round.phase == Phase::Bidding) return Bid(isComputer ? ChooseBid(round) : 0);
  PlayCards(isComputer ? ChoosePlay(round) : Cards());
}

void Table::Bid(int points) {
  KXDDZPointRobNotice notice{.bTableNumExtra = static_cast<uint8_t>(round.turn), .iBasePoint = basePoint};
  notice.bPointRob = round.Bid(points);
  notice.iTimes = round.Multiple();
  Send(KXDDZ_Msg::KXDDZ_POINTROB_MSG, notice);
  if (round.phase == Phase::Bidding) return After(kSecondsBetweenMoves, &Table::Ask);
  After(kSecondsToSeeTheBids, round.phase == Phase::NobodyBid ? &Table::Redeal : &Table::ShowLandlord);
}

void Table::ShowLandlord() {
  KXDDZLandlordNoticeMsg notice{.bTableNumExtra = static_cast<uint8_t>(round.landlord),
                                .iBasePoint = basePoint,
                                .bTimes = static_cast<uint8_t>(round.Multiple())};
  WriteCards(round.baseCards, notice.bBaseCards);
  Send(KXDDZ_Msg::KXDDZ_LANDLORD_NOTICE_MSG, notice);
  After(kLandlordSeconds, &Table::Ask);
}

void Table::PlayCards(const Cards& cards) {
  const Play play = round.PlayCards(cards);
  KXDDZSendCardsNotice notice{.bTableNumExtra = static_cast<uint8_t>(play.seat),
                              .bCardNum = static_cast<uint8_t>(play.cards.size()),
                              .bCardType = static_cast<uint8_t>(play.type),
                              .bCardValue = static_cast<uint8_t>(play.weight),
                              .iTimes = round.Multiple()};
  WriteCards(play.cards, notice.cCards);
  Send(KXDDZ_Msg::KXDDZ_SENDCARDS_MSG, notice);
  if (round.phase != Phase::Over) return After(SecondsOf(ShowOf(play.type)) + kSecondsBetweenMoves, &Table::Ask);
  Settle();
  After(SecondsOf(ShowOf(play.type)) + kLastPlayExtraSeconds, &Table::ShowResult);
}

bool Table::MayUse(int prop) const {
  if (usedProps_.contains(prop)) return false;
  if (prop == KXDDZ_PROP_CARDREADER) return mode == kPlainMode && round.phase == Phase::Playing;
  return (prop == KXDDZ_PROP_GOODCARD || prop == KXDDZ_PROP_PEEPCARD) && AwaitsPlayer(Phase::Bidding);
}

void Table::Use(int prop) {
  usedProps_.insert(prop);
  KXDDZUserPropRes answer{.iResult = KXDDZUserPropRes::kUsed, .iPropId = prop};
  if (prop == KXDDZ_PROP_PEEPCARD) WriteCards(round.baseCards, answer.cCards);
  Send(KXDDZ_Msg::KXDDZ_USE_PROP_MSG, answer);
  if (prop == KXDDZ_PROP_GOODCARD) DealGoodCards();
}

void Table::OnPlayerLeft() { leftAt_ = Clock::SteadyMs(); }

// First the game is brought to a point that a snapshot can show: a deal with a bidder, and a hand that fits.
void Table::Resume(CardPlayer& player) {
  if (round.phase == Phase::NobodyBid) Redeal();
  if (round.hands[kPlayerSeat].size() > KXDDZ_Define::PLAYER_CARD_PT_MAX) PlayCards({});
  player_ = &player;
  Send(KXDDZ_Msg::AGAIN_LOGIN_SEVER, Snapshot());
  AwaitMove();
}

}  // namespace localserver::doudizhu

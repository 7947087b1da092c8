#include "localserver/cards/doudizhu/Round.h"

#include "cards/doudizhu/rules/KXDDZ_Define.h"

using namespace KXDDZ;

namespace localserver::doudizhu {

namespace {

constexpr int kSpringMultiple = 2;

Play Classified(int seat, Cards cards) {
  const int type = Judge::GetCardsType(cards);
  const int weight = Judge::GetPokersWeight(cards);
  return {seat, cards, type, weight};
}

// The wildcard gets a face that makes the same hand of natural cards, and stays as it is where there is none.
Play AsReported(int seat, const Cards& cards) {
  const Play played = Classified(seat, cards);
  if (played.cards.front() != kWildcard) return played;
  const bool anyWeight = played.weight < 0 || played.type == Judge::TYPE_ROCKET_CARD;
  for (int face = kFirstFacedWildcard; face <= kWildcardAsBlackJoker; ++face) {
    Cards faced = played.cards;
    faced.front() = face;
    const Play reported = Classified(seat, faced);
    if (reported.type == played.type && (anyWeight || reported.weight == played.weight)) return reported;
  }
  return played;
}

}  // namespace

Cards Without(Cards cards, const Cards& taken) {
  for (const int card : taken) std::erase(cards, card);
  return cards;
}

Round::Round(const Cards& deck, int firstBidder) : turn(firstBidder) {
  auto next = deck.begin();
  for (Cards& hand : hands) {
    hand.assign(next, next + KXDDZ_Define::PLAYER_CARD_NUM);
    KXDDZ_CardManage::SortCards(hand, false);
    next += KXDDZ_Define::PLAYER_CARD_NUM;
  }
  baseCards.assign(next, deck.end());
}

int Round::Bid(int points) {
  if (points <= highestBid || points > kHighestBid) points = 0;
  if (points > 0) {
    highestBid = points;
    landlord = turn;
  }
  turn = (turn + 1) % kSeats;
  if (++bids_ == kSeats || points == kHighestBid) NameLandlord();
  return points;
}

void Round::NameLandlord() {
  phase = highestBid > 0 ? Phase::Playing : Phase::NobodyBid;
  if (phase == Phase::NobodyBid) return;
  turn = landlord;
  Cards& hand = hands[landlord];
  hand.insert(hand.end(), baseCards.begin(), baseCards.end());
  KXDDZ_CardManage::SortCards(hand, false);
}

Play Round::PlayCards(Cards cards) {
  if (!MayPlay(cards)) cards = ToBeat() ? Cards() : Cards{hands[turn].back()};
  const int seat = std::exchange(turn, (turn + 1) % kSeats);
  if (cards.empty()) return {.seat = seat};
  hands[seat] = Without(hands[seat], cards);
  if (hands[seat].empty()) phase = Phase::Over;
  return plays.emplace_back(AsReported(seat, cards));
}

const Play* Round::ToBeat() const { return plays.empty() || plays.back().seat == turn ? nullptr : &plays.back(); }

bool Round::MayPlay(Cards cards) const {
  const bool held = Without(hands[turn], cards).size() + cards.size() == hands[turn].size();
  if (!held) return false;
  if (!ToBeat()) return Judge::GetCardsType(cards) != Judge::kNoType;
  Cards table = ToBeat()->cards;
  return Judge::AIsBiggerThanB(cards, table);
}

int Round::CountOf(int type) const { return std::ranges::count(plays, type, &Play::type); }

int Round::PlaysOfLandlord() const { return std::ranges::count(plays, landlord, &Play::seat); }

bool Round::IsSpring() const { return phase == Phase::Over && PlaysOfLandlord() == std::ssize(plays); }

bool Round::IsAntiSpring() const { return phase == Phase::Over && !IsSpring() && PlaysOfLandlord() == 1; }

int Round::Multiple() const {
  int multiple = std::max(highestBid, 1);
  for (const Play& play : plays) multiple *= Judge::MultipleOf(play.type);
  return IsSpring() || IsAntiSpring() ? multiple * kSpringMultiple : multiple;
}

int Round::WinOf(int seat) const {
  const int stakes = Multiple() * (seat == landlord ? kSeats - 1 : 1);
  return ArePartners(seat, plays.back().seat) ? stakes : -stakes;
}

}  // namespace localserver::doudizhu

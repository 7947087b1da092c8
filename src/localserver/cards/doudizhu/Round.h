#pragma once

#include <array>

#include "cards/doudizhu/model/Enums.h"
#include "cards/doudizhu/rules/KXDDZ_JudgeCard.h"

namespace localserver::doudizhu {

using KXDDZ::Cards;
using KXDDZ::kHighestBid;
using KXDDZ::kSeats;
using Judge = KXDDZ_JudgeCard;

// What a seat has put on the table, as it is reported: the wildcard has the face that it stood for. A pass has no
// cards.
struct Play {
  int seat = 0;
  Cards cards;
  int type = 0;
  int weight = 0;
};

// One deal, from the first bid to the last card: the rules alone, without time or messages. Only `Bid` and `PlayCards`
// change it. The protocol has no refusal, so both make the least legal move out of an illegal one.
class Round {
 public:
  enum class Phase { Bidding, NobodyBid, Playing, Over };

  std::array<Cards, kSeats> hands;  // the highest card first
  Cards baseCards;
  Phase phase = Phase::Bidding;
  int turn = 0;
  int highestBid = 0;
  int landlord = 0;         // while bidding, who has bid the highest
  std::vector<Play> plays;  // without the passes

  // Each seat gets 17 cards in a row, and the rest are the base cards.
  Round(const Cards& deck, int firstBidder);

  // Gives the bid as it counts: 0 unless it is higher than the last.
  int Bid(int points);
  // Illegal cards are a pass or, on a lead, the lowest card.
  Play PlayCards(Cards cards);

  // Null when the seat whose turn it is leads.
  const Play* ToBeat() const;
  bool MayPlay(Cards cards) const;
  bool ArePartners(int one, int other) const { return (one == landlord) == (other == landlord); }

  int CountOf(int type) const;
  // No farmer has played, or the landlord only once. Both are false until the round is over.
  bool IsSpring() const;
  bool IsAntiSpring() const;
  int Multiple() const;
  // In base points, negative for a loss.
  int WinOf(int seat) const;

 private:
  void NameLandlord();
  int PlaysOfLandlord() const;

  int bids_ = 0;
};

// The cards without those that are taken.
Cards Without(Cards cards, const Cards& taken);

}  // namespace localserver::doudizhu

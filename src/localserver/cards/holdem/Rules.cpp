/*
 * Deals the cards, decides which bets are allowed and settles a hand. A deal must be sound before
 * BestOf picks the best five for a seat and for the banker, which Settle then compares. Nothing is
 * kept between calls.
 */
#include "localserver/cards/holdem/Rules.h"

#include "localserver/Chance.h"

using namespace dzpk;

namespace localserver::holdem {

namespace {

constexpr int kSuits = 4;
constexpr int kValues = 13;

// By hand type, from three of a kind on.
constexpr std::array kSideBetPays = {1, 1, 2, 3, 10, 30, 100};

}  // namespace

std::vector<int8_t> FullDeck() {
  std::vector<int8_t> deck;
  for (int card = 0; card < kSuits * kValues; ++card) {
    deck.push_back(DZPK_Card::MakeCardChar(static_cast<DZPK_Card::Suits>(card / kValues), 1 + card % kValues));
  }
  return deck;
}

Deal Deal::Shuffled(Chance& chance) {
  std::vector<int8_t> deck = FullDeck();
  chance.Shuffle(deck);
  Deal deal;
  auto next = deck.begin();
  for (HoleCards& hand : deal.hands) hand = {*next++, *next++};
  std::copy_n(next, deal.community.size(), deal.community.begin());
  return deal;
}

bool Deal::IsSound() const {
  std::vector<int8_t> deck = FullDeck();
  const auto draws = [&](const auto& cards) {
    // Each card is taken out of the deck when found, so a repeated or unknown one erases nothing
    // and fails.
    return std::ranges::all_of(cards, [&](int8_t card) { return std::erase(deck, card) == 1; });
  };
  return draws(community) && std::ranges::all_of(hands, draws);
}

BestFive Deal::BestOf(int hand) const {
  BestFive best;
  Judge::JudgeMaxCardType(Joined(hands.at(hand), community), Judge::ALL_CARD_NUM, best);
  return best;
}

bool MayBet(int first, int64_t gold) {
  return first == 0 || (std::ranges::count(kChips, first) > 0 && first <= gold / kGoldPerFirstBet);
}

// 3 or 4 before the flop, then 2. Any other round counts as the last, so the caller must check
// that betting is open.
bool MayRaise(int times, TableState round) {
  if (times == 0) return true;
  if (round == TB_ST_BET_TWO) return times == 3 || times == 4;
  return times == (round == TB_ST_BET_THREE ? 2 : 1);
}

Verdict Settle(const Bets& bets, const BestFive& own, const BestFive& banker) {
  if (bets.first == 0) return {};
  Verdict verdict{.outcome = kGaveUp, .win = -bets.first, .sideWin = -bets.first};
  if (bets.times == 0) return verdict;

  const int rank = Judge::CompareTwoCardsInfo(own, banker);
  const int atRisk = bets.first * (1 + bets.times);
  verdict.outcome = rank == Judge::kHigher ? kWon : rank == Judge::kEqual ? kTied : kLost;
  verdict.win = verdict.outcome == kWon ? atRisk : verdict.outcome == kTied ? 0 : -atRisk;
  // Independent of the banker: with 100 and a raise of 3, a winning pair gets 400 but loses the
  // side bet, 300 in all.
  if (own.iCardsType >= Judge::TYPE_THREE_CARDS) {
    verdict.sideTimes = kSideBetPays.at(own.iCardsType - Judge::TYPE_THREE_CARDS);
    verdict.sideWin = bets.first * verdict.sideTimes;
  }
  return verdict;
}

}  // namespace localserver::holdem

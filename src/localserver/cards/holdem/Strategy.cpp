#include "localserver/cards/holdem/Strategy.h"

#include <algorithm>

#include "localserver/cards/holdem/Rules.h"

using namespace dzpk;

namespace localserver::holdem {

namespace {

using Cards = std::vector<int8_t>;

constexpr int kTen = 10;
constexpr int kJack = 11;

// With a jack, a queen and a king, the least second card that is worth a raise. Of the same suit it may be lower.
constexpr std::array kLeastBeside = {10, 8, 5};
constexpr std::array kLeastSuitedBeside = {8, 6, 2};

// Giving up loses both bets for sure, so it pays to call against almost half of the deck.
constexpr int kMostCardsToFear = 20;

Cards With(std::span<const int8_t> community, std::initializer_list<int8_t> more) {
  Cards cards(more);
  cards.insert(cards.end(), community.begin(), community.end());
  return cards;
}

BestFive BestOf(const Cards& cards) {
  BestFive best;
  Judge::JudgeMaxCardType(cards, cards.size(), best);
  return best;
}

bool IsStrongStart(const HoleCards& own) {
  const auto [low, high] = std::minmax({RankOf(own[0]), RankOf(own[1])});
  if (low == high) return low > 2;
  if (high < kJack || high == kAce) return high == kAce;
  return low >= (SuitOf(own[0]) == SuitOf(own[1]) ? kLeastSuitedBeside : kLeastBeside)[high - kJack];
}

// One that the banker doesn't share.
bool HasOwnPair(const HoleCards& own, const Cards& all) {
  return std::ranges::any_of(own, [&](int8_t card) { return std::ranges::count(all, RankOf(card), RankOf) > 1; });
}

bool HasHighFlushDraw(const HoleCards& own, const Cards& all) {
  return std::ranges::any_of(
      own, [&](int8_t card) { return RankOf(card) >= kTen && std::ranges::count(all, SuitOf(card), SuitOf) > 3; });
}

// The unseen cards of which one alone would give the banker the better hand.
int CardsToFear(const Cards& all, std::span<const int8_t> community) {
  const BestFive own = BestOf(all);
  return std::ranges::count_if(FullDeck(), [&](int8_t card) {
    return std::ranges::count(all, card) == 0 &&
           Judge::CompareTwoCardsInfo(BestOf(With(community, {card})), own) == Judge::kHigher;
  });
}

}  // namespace

int SoundRaise(const HoleCards& own, std::span<const int8_t> community) {
  if (community.empty()) return IsStrongStart(own) ? 4 : 0;
  const Cards all = With(community, {own[0], own[1]});
  const int type = BestOf(all).iCardsType;
  if (community.size() > kFlopCards) {
    const bool winsSideBet = type >= Judge::TYPE_THREE_CARDS;
    return winsSideBet || HasOwnPair(own, all) || CardsToFear(all, community) <= kMostCardsToFear;
  }
  const bool isMade = HasOwnPair(own, all) || type >= Judge::TYPE_SEQUENCE_CARDS;
  return isMade || HasHighFlushDraw(own, all) ? 2 : 0;
}

}  // namespace localserver::holdem

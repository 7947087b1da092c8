#include "localserver/cards/doudizhu/ComputerPlayer.h"

#include "cards/doudizhu/rules/KXDDZ_ClueCard.h"
#include "localserver/cards/doudizhu/HandPlan.h"

using namespace KXDDZ;

namespace localserver::doudizhu {

namespace {

constexpr int kStrengthForBid[] = {7, 9, 11};  // for 1, 2 and 3 points
constexpr int kStrengthOfBomb = 5;

// How much burden an answer may add to the hand: little at first, and anything when an opponent is about to go out.
constexpr int kCalmTolerance = 45;
constexpr int kWaryTolerance = 110;
constexpr size_t kCardsToBeWary = 8;
constexpr size_t kCardsToBeDesperate = 3;
// A bomb doubles the stakes, so it waits until it wins the game or an opponent holds no more than these.
constexpr size_t kCardsToBomb = 2;

constexpr int kEight = 8;
constexpr int kJack = 11;

int ValueOf(int card) { return KXDDZ_CardManage::CheckCardValue(card); }
int TypeOf(Cards cards) { return Judge::GetCardsType(cards); }
bool IsBomb(const Cards& cards) { return Judge::MultipleOf(TypeOf(cards)) > 1; }

int WeightOf(Cards cards) {
  Judge::GetCardsType(cards);
  return Judge::GetPokersWeight(cards);
}

class Thinker {
 public:
  explicit Thinker(const Round& round) : round_(round), hand_(round.hands[round.turn]) {
    for (int seat = 0; seat < kSeats; ++seat) {
      if (seat == round.turn) continue;
      toCome_.insert(toCome_.end(), round.hands[seat].begin(), round.hands[seat].end());
      if (!round.ArePartners(seat, round.turn)) opponentsHold_.push_back(round.hands[seat].size());
    }
    KXDDZ_CardManage::SortCards(toCome_, false);
    // The hints never break a four, which may well be spread over both hands.
    for (const int four : Judge::GetPokersStrut(toCome_).fourL) {
      toCome_.erase(std::ranges::find(toCome_, four, ValueOf));
    }
  }

  Cards Choose() {
    if (round_.MayPlay(hand_)) return hand_;
    return round_.ToBeat() ? Answer(*round_.ToBeat()) : Lead();
  }

 private:
  Cards Lead() {
    if (hand_ == Cards{kWildcard}) return hand_;
    const std::vector<Plan> plans = PlansOf(hand_);
    // The bombs wait, since only another bomb can come between.
    const auto place = [&](const Cards& play) { return std::pair(!IsSafe(play), IsBomb(play)); };
    for (const Plan& plan : plans) {
      if (RunsThrough(plan)) return std::ranges::min(plan, {}, place);
    }
    if (PartnerIsNextWithOneCard()) return {hand_.back()};
    return std::ranges::min(plans.front(), {}, [&](const Cards& play) { return ReluctanceToLead(play); });
  }

  // Low and long plays first, and bombs last. What an opponent could go out on waits too, and then goes from the top.
  // Once the opponents hold very few cards, plays of more than those come before all else.
  std::pair<int, int> ReluctanceToLead(const Cards& play) {
    if (IsBomb(play)) return {3, WeightOf(play)};
    if (LetsOpponentOut(play)) return {2, -WeightOf(play)};
    const size_t most = std::ranges::max(opponentsHold_);
    const bool waits = most <= kCardsToBeDesperate && play.size() <= most;
    return {waits, WeightOf(play) - std::ssize(play)};
  }

  Cards Answer(const Play& table) {
    std::vector<Cards> answers = AnswersTo(table);
    for (const Cards& answer : answers) {
      if (IsSafe(answer) && RunsThrough(Without(hand_, answer))) return answer;
    }
    if (round_.ArePartners(table.seat, round_.turn)) return Cover(table, answers);
    if (std::ranges::min(opponentsHold_) > kCardsToBomb) std::erase_if(answers, IsBomb);
    if (answers.empty()) return {};
    const auto cost = [&](const Cards& answer) {
      if (LetsOpponentOut(answer)) return std::pair(1, -WeightOf(answer));
      return std::pair(0, BurdenAddedBy(answer));
    };
    const Cards cheapest = std::ranges::min(answers, {}, cost);
    return BurdenAddedBy(cheapest) <= Tolerance() ? cheapest : Cards();
  }

  // The seat before the landlord doesn't leave its partner's low singles and pairs to him: it covers them with the
  // highest that it can spare, from the king down. An ace counts as an eight there, and stays for better tricks.
  Cards Cover(const Play& table, std::vector<Cards> answers) {
    const bool landlordIsNext = (round_.turn + 1) % kSeats == round_.landlord;
    if (!landlordIsNext || table.cards.size() > 2 || table.weight > kJack || IsSafe(table.cards)) return {};
    std::erase_if(answers, [&](const Cards& answer) {
      return IsBomb(answer) || WeightOf(answer) > kAce || BurdenAddedBy(answer) > kCalmTolerance;
    });
    const auto height = [](const Cards& answer) { return WeightOf(answer) == kAce ? kEight : WeightOf(answer); };
    return answers.empty() ? Cards() : std::ranges::max(answers, {}, height);
  }

  int BurdenAddedBy(const Cards& play) const { return BurdenOf(Without(hand_, play)) - BurdenOf(hand_); }

  // The hints, and the singles and pairs that they leave out because those break a larger group.
  std::vector<Cards> AnswersTo(const Play& table) {
    std::vector<Cards> answers;
    for (const CardsStruct& hint : KXDDZ_ClueCard::FindAll(hand_, table.type, table.weight, table.cards.size())) {
      answers.push_back(Judge::FilterPokerData(hand_, hint));
    }
    for (int value = table.weight + 1; table.cards.size() <= 2 && value <= kTwo; ++value) {
      for (const CardsStruct& group : {CardsStruct{.oneL = {value}}, {.twoL = {value}}, {.oneL = {value, kWild}}}) {
        const Cards cards = Judge::FilterPokerData(hand_, group);
        if (std::ranges::count(answers, cards) == 0 && round_.MayPlay(cards)) answers.push_back(cards);
      }
    }
    return answers;
  }

  int Tolerance() const {
    const size_t fewest = std::ranges::min(opponentsHold_);
    return fewest <= kCardsToBeDesperate ? INT_MAX : fewest <= kCardsToBeWary ? kWaryTolerance : kCalmTolerance;
  }

  // Nothing but a bomb can beat it, and bombs are rare: while the wildcard is to come, any three may become one.
  bool IsSafe(const Cards& play) {
    if (play.size() > std::ranges::max(opponentsHold_) || IsBomb(play)) return true;
    const auto hints = KXDDZ_ClueCard::FindAll(toCome_, TypeOf(play), WeightOf(play), play.size());
    return hints.empty() || (toCome_.front() != kWildcard && IsBomb(Judge::FilterPokerData(toCome_, hints.front())));
  }

  // All plays but the last keep the lead.
  bool RunsThrough(const Plan& plan) {
    int risks = 0;
    return std::ranges::none_of(plan, [&](const Cards& play) { return !IsSafe(play) && ++risks > 1; });
  }
  bool RunsThrough(const Cards& hand) {
    return std::ranges::any_of(PlansOf(hand), [&](const Plan& plan) { return RunsThrough(plan); });
  }

  bool LetsOpponentOut(const Cards& play) {
    return play.size() <= 2 && std::ranges::count(opponentsHold_, play.size()) > 0 && !IsSafe(play);
  }

  bool PartnerIsNextWithOneCard() const {
    const int next = (round_.turn + 1) % kSeats;
    return round_.ArePartners(next, round_.turn) && round_.hands[next].size() == 1;
  }

  const Round& round_;
  Cards hand_;
  Cards toCome_;  // the cards of the other two, with no telling who has which
  std::vector<size_t> opponentsHold_;
};

}  // namespace

int StrengthOf(const Cards& hand) {
  static const std::map<int, int> kStrengths = {{kAce, 1}, {kTwo, 2}, {kBlackJoker, 3}, {kRedJoker, 4}, {kWild, 4}};
  int strength = Judge::GetPokersStrut(hand).fourL.size() * kStrengthOfBomb;
  for (const int card : hand) strength += ValueOf(card) >= kAce ? kStrengths.at(ValueOf(card)) : 0;
  return strength;
}

int ChooseBid(const Round& round) {
  const int strength = StrengthOf(round.hands[round.turn]);
  const int worth = std::ranges::count_if(kStrengthForBid, [&](int needed) { return strength >= needed; });
  return worth > round.highestBid ? worth : 0;
}

Cards ChoosePlay(const Round& round) { return Thinker(round).Choose(); }

}  // namespace localserver::doudizhu

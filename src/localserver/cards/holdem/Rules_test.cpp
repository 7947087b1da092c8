/*
 * Checks how a hand is paid and how the sound strategy plays. The first two tests compare fixed
 * cards with known answers; the third plays whole hands, feeding the raises from `SoundRaise` into
 * `Settle`, and measures what comes back.
 */
#include "localserver/cards/holdem/Rules.h"

#include <gtest/gtest.h>

#include "cards/holdem/rules/CardNames_test.h"
#include "localserver/Chance.h"
#include "localserver/cards/holdem/Strategy.h"

namespace localserver::holdem {
namespace {

using namespace dzpk;

BestFive Five(std::string_view names) {
  BestFive best;
  Judge::JudgeMaxCardType(PokerCards(names), 5, best);
  return best;
}

TEST(HoldemRules, TheSideBetGoesByTheOwnHandAloneAndIsLostOnGivingUp) {
  const struct {
    Bets bets;
    const char* own;
    Outcome outcome;
    int win, sideWin;
  } cases[] = {{{100, 4}, "As Ah 9c 4d 2s", kLost, -500, -100},   {{100, 3}, "Ks Kh Kc 4d 2s", kLost, -400, 100},
               {{200, 2}, "9h 8c 7d 6s 5h", kTied, 0, 200},       {{100, 1}, "Ks 9s 7s 4s 2s", kWon, 200, 200},
               {{100, 1}, "Ks Kh Kc 4d 4s", kWon, 200, 300},      {{100, 1}, "Ks Kh Kc Kd 4s", kWon, 200, 1000},
               {{100, 1}, "5d 4d 3d 2d Ad", kWon, 200, 3000},     {{500, 4}, "As Ks Qs Js Ts", kWon, 2500, 50'000},
               {{100, 0}, "As Ks Qs Js Ts", kGaveUp, -100, -100}, {{0, 0}, "As Ks Qs Js Ts", kSatOut, 0, 0}};
  for (const auto& [bets, own, outcome, win, sideWin] : cases) {
    // The banker's nine-high straight beats the aces and the three kings, and ties with the same
    // straight in other suits. The main bet pays 1 to 1 on first bet and raise together: 100
    // raised once wins 100 * (1 + 1) = 200.
    const Verdict verdict = Settle(bets, Five(own), Five("9s 8h 7c 6d 5s"));
    EXPECT_EQ(std::tuple(verdict.outcome, verdict.win, verdict.sideWin), std::tuple(outcome, win, sideWin)) << own;
  }
}

TEST(HoldemRules, NobodyGivesUpAHandThatWinsTheSideBet) {
  const std::vector<int8_t> community = PokerCards("Ks Kh Kc 9d 7s");
  // By the usual order of kickers, 27 unseen cards would put the banker ahead here, more than the
  // 20 the strategy accepts, so only the three kings on the table justify the call.
  EXPECT_EQ(SoundRaise({PokerCards("4d")[0], PokerCards("2c")[0]}, community), 1);
}

TEST(HoldemRules, SoundPlayGetsBackBetween93And98Percent) {
  constexpr int kHands = 30'000;
  Chance chance;
  chance.Seed(1);
  int64_t staked = 0;
  int64_t won = 0;
  for (int hand = 0; hand < kHands; ++hand) {
    const Deal deal = Deal::Shuffled(chance);
    Bets bets{.first = 100};
    for (const TableState round : {TB_ST_BET_TWO, TB_ST_BET_THREE, TB_ST_BET_FOUR}) {
      // One raise ends the betting, so later rounds must not overwrite it.
      if (bets.times > 0) break;
      bets.times = SoundRaise(deal.hands[0], std::span(deal.community).first(CommunityCardsIn(round)));
      ASSERT_TRUE(MayRaise(bets.times, round));
    }
    staked += bets.Stake();
    won += Settle(bets, deal.BestOf(0), deal.BestOf(kBanker)).Net();
  }
  // `won` is net of the stakes, so they are added back: 400 staked and 20 lost give 95.
  const double percent = 100.0 * (staked + won) / staked;
  RecordProperty("percent", std::to_string(percent));
  EXPECT_NEAR(percent, 95.5, 2.5);
}

}  // namespace
}  // namespace localserver::holdem

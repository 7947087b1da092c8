#include "localserver/cards/doudizhu/Round.h"

#include "cards/doudizhu/rules/KXDDZ_ClueCard.h"
#include "localserver/Chance.h"
#include "localserver/cards/doudizhu/ComputerPlayer.h"
#include "testing/CardNames.h"
#include "testing/EngineTest.h"

using namespace KXDDZ;
using namespace localserver::doudizhu;

namespace {

using Phase = Round::Phase;

class DouDizhuRound : public EngineTest {
 protected:
  // Seat 0 is the landlord, for 2 points, and is to lead.
  static Round WithHands(const std::array<const char*, kSeats>& hands) {
    Round round(FullDeck(true), 0);
    for (const int bid : {2, 0, 0}) round.Bid(bid);
    for (int seat = 0; seat < kSeats; ++seat) {
      round.hands[seat] = CardsNamed(hands[seat]);
      KXDDZ_CardManage::SortCards(round.hands[seat], false);
    }
    return round;
  }

  // The first hint, or the lowest card as a lead.
  static Cards NaivePlay(const Round& round) {
    Cards hand = round.hands[round.turn];
    const Play* table = round.ToBeat();
    if (!table) return {hand.back()};
    const auto hints = KXDDZ_ClueCard::FindAll(hand, table->type, table->weight, table->cards.size());
    return hints.empty() ? Cards() : Judge::FilterPokerData(hand, hints[0]);
  }

  // With computers on the one side and naive players on the other.
  static bool ComputersWin(const Cards& deck, bool asLandlord) {
    Round round(deck, 0);
    round.Bid(3);
    while (round.phase == Phase::Playing) {
      const bool isComputer = (round.turn == round.landlord) == asLandlord;
      const Cards cards = isComputer ? ChoosePlay(round) : NaivePlay(round);
      const bool isLastWildcard = cards == Cards{kWildcard} && round.hands[round.turn] == cards;
      EXPECT_TRUE(cards.empty() ? round.ToBeat() != nullptr : round.MayPlay(cards) || isLastWildcard)
          << NamesOf(cards) << " of " << NamesOf(round.hands[round.turn]);
      round.PlayCards(cards);
    }
    EXPECT_EQ(round.WinOf(0) + round.WinOf(1) + round.WinOf(2), 0);
    return (round.WinOf(0) > 0) == asLandlord;
  }
};

TEST_F(DouDizhuRound, BiddingEndsAtAThreeOrAfterThreeBids) {
  struct Case {
    std::vector<int> bids, counted;
    int landlord;
  };
  const Case cases[] = {
      {{3}, {3}, 1}, {{1, 1, 2}, {1, 0, 2}, 0}, {{2, 1, 4}, {2, 0, 0}, 1}, {{0, -1, 0}, {0, 0, 0}, -1}};
  for (const Case& bidding : cases) {
    Round round(FullDeck(true), 1);
    std::vector<int> counted;
    while (round.phase == Phase::Bidding) counted.push_back(round.Bid(bidding.bids.at(counted.size())));
    EXPECT_EQ(counted, bidding.counted);
    EXPECT_EQ(round.phase, bidding.landlord < 0 ? Phase::NobodyBid : Phase::Playing);
    if (bidding.landlord < 0) continue;
    EXPECT_EQ(round.turn, bidding.landlord);
    EXPECT_EQ(round.hands[bidding.landlord].size(), 21u);
  }
}

TEST_F(DouDizhuRound, AnIllegalPlayIsAPassOrTheLowestLead) {
  const int five = CardsNamed("5")[0];
  for (const Cards& lead : {Cards(), CardsNamed("45"), CardsNamed("A"), Cards{five, five}, CardsNamed("W")}) {
    EXPECT_EQ(NamesOf(WithHands({"459W", "3", "3"}).PlayCards(lead).cards), "4");
  }
  Round round = WithHands({"459", "36KK", "3"});
  round.PlayCards(CardsNamed("9"));
  EXPECT_TRUE(round.PlayCards(CardsNamed("6")).cards.empty());
  EXPECT_TRUE(round.PlayCards(CardsNamed("2")).cards.empty());
  EXPECT_FALSE(round.ToBeat());
}

TEST_F(DouDizhuRound, TheWildcardIsReportedWithAFaceThatMakesTheSameHand) {
  const std::pair<const char*, const char*> cases[] = {{"5W", "55"},         {"5599W", "55999"}, {"3467W", "34567"},
                                                       {"4567W", "45678"},   {"JQKAW", "TJQKA"}, {"9999W", "99999"},
                                                       {"99995W", "59999A"}, {"999rW", "999rW"}, {"rW", "br"},
                                                       {"bW", "bb"},         {"W", "W"}};
  for (const auto& [played, reported] : cases) {
    Round round = WithHands({played, "3", "3"});
    Cards cards = CardsNamed(played);
    Play play = round.PlayCards(cards);
    EXPECT_EQ(NamesOf(play.cards), reported);
    EXPECT_EQ(Judge::GetCardsType(play.cards), Judge::GetCardsType(cards)) << played;
    EXPECT_EQ(round.phase, Phase::Over) << played;
  }
}

TEST_F(DouDizhuRound, BombsAndSpringsMultiplyTheStakes) {
  Round spring = WithHands({"3333W4444br", "5", "6"});
  for (const char* cards : {"3333W", "", "", "4444", "", "", "br"}) spring.PlayCards(CardsNamed(cards));
  EXPECT_TRUE(spring.IsSpring());
  EXPECT_EQ(spring.Multiple(), 2 * 4 * 2 * 2 * 2);
  EXPECT_EQ(spring.WinOf(0), 128);

  Round anti = WithHands({"34", "5", "6"});
  for (const char* cards : {"3", "5"}) anti.PlayCards(CardsNamed(cards));
  EXPECT_TRUE(anti.IsAntiSpring());
  EXPECT_EQ(anti.WinOf(0), -8);
  EXPECT_EQ(anti.WinOf(2), 4);

  Round plain = WithHands({"3K", "45", "6"});
  for (const char* cards : {"3", "4", "", "K"}) plain.PlayCards(CardsNamed(cards));
  EXPECT_EQ(plain.Multiple(), 2);
}

TEST_F(DouDizhuRound, AComputerCoversItsPartnersLowCardsBeforeTheLandlordAndStopsAnOpponentsLastCard) {
  struct Case {
    const char* hand;
    std::vector<const char*> played;
    const char* answer;
  };
  const Case cases[] = {{"48JQA2", {"3", "6"}, "Q"},
                        {"457A2", {"3", "6"}, "A"},
                        {"48QQA2", {"3", "K"}, ""},
                        {"48QQA2", {"33", "66"}, "QQ"},
                        {"48QQA2", {"3", "", "8", ""}, ""}};
  for (const Case& trick : cases) {
    Round round = WithHands({"333456789JJ", "668TTK", trick.hand});
    for (const char* cards : trick.played) round.PlayCards(CardsNamed(cards));
    EXPECT_EQ(NamesOf(ChoosePlay(round)), trick.answer) << trick.hand << " on " << trick.played.back();
  }
  EXPECT_EQ(NamesOf(ChoosePlay(WithHands({"3559", "K", "66A"}))), "55");
  EXPECT_EQ(NamesOf(ChoosePlay(WithHands({"359", "K", "66A"}))), "9");
  EXPECT_EQ(NamesOf(ChoosePlay(WithHands({"36TJQKA", "4K", "5K"}))), "TJQKA");
}

TEST_F(DouDizhuRound, AComputerLeadsTheWildcardWithTheCardsThatItCompletesAndKeepsABombInHand) {
  for (const auto& [hand, lead] : {std::pair("7AW", "AW"), {"34679JW", "3467W"}, {"b7W", "bW"}, {"33339AA", "AA"}}) {
    EXPECT_EQ(NamesOf(ChoosePlay(WithHands({hand, "2889r", "5568TT"}))), lead) << hand;
  }
}

TEST_F(DouDizhuRound, AComputerBombsOnlyToRunOutOrToStopAnOpponentWhoIsAboutTo) {
  struct Case {
    const char *landlord, *played, *hand, *answer;
  };
  const Case cases[] = {
      {"K5678", "K", "4444699JQ", ""}, {"K56", "K", "4444699JQ", "4444"}, {"K5678", "K", "44446QQ", "4444"}};
  for (const Case& trick : cases) {
    Round round = WithHands({trick.landlord, trick.hand, "3356789TT"});
    round.PlayCards(CardsNamed(trick.played));
    EXPECT_EQ(NamesOf(ChoosePlay(round)), trick.answer) << trick.hand << " on " << trick.landlord;
  }
}

TEST_F(DouDizhuRound, AComputerKnowsThatAFourMayBeSpreadOverBothOtherHands) {
  EXPECT_EQ(NamesOf(ChoosePlay(WithHands({"3K", "AA567", "AA89T"}))), "3");
}

// Each deal is played from both sides, so that the luck of the cards cancels out.
TEST_F(DouDizhuRound, ComputersPlayLegallyAndClearlyBeatNaivePlayers) {
  constexpr int kDeals = 100;
  localserver::Chance chance;
  chance.Seed(1);
  int asLandlord = 0, asFarmers = 0;
  for (int deal = 0; deal < kDeals; ++deal) {
    Cards deck = FullDeck(deal % 2 == 0);
    chance.Shuffle(deck);
    asLandlord += ComputersWin(deck, true);
    asFarmers += ComputersWin(deck, false);
  }
  EXPECT_GE(asLandlord, kDeals * 8 / 10);
  EXPECT_GE(asFarmers, kDeals * 8 / 10);
}

}  // namespace

/*
 * Pins down the rules of Dou Dizhu played with one wildcard: how cards are numbered, what counts
 * as a hand, which hand beats which, and what the hint finder offers. Most cases are short strings
 * with one character a card, W being the wildcard; CardsNamed turns them into numbers and NamesOf
 * turns plays back. The fixture chains the rule calls: the type, weight and size of the table's
 * cards go into the finder, and its hints are then matched to real cards of the hand. Tests that
 * go through Player() or Table() must make the models first, while the others need only the cards
 * they pass.
 */
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/rules/KXDDZ_ClueCard.h"
#include "cards/doudizhu/rules/Terms.h"
#include "engine/core/Strings.h"
#include "net/session/GDUtil.h"
#include "testing/CardNames.h"
#include "testing/EngineTest.h"

using namespace KXDDZ;
using testing::ElementsAre;

namespace {

using Clue = KXDDZ_ClueCard;
using Judge = KXDDZ_JudgeCard;
using Manage = KXDDZ_CardManage;

class DouDizhuRules : public EngineTest {
 protected:
  static void MakeModels() { GDUtil::init<KXDDZ_GamePlayerNode, KXDDZ_GameTableItem, KXDDZ_GameGlobalParams>(true); }
  static int TypeOf(Cards cards) { return Judge::GetCardsType(cards); }
  static bool Beats(Cards first, Cards second) { return Judge::AIsBiggerThanB(first, second); }

  // A hint names groups of cards to play, not the cards themselves, so FilterPokerData has to pick
  // them out of the same hand that was searched.
  static std::vector<Cards> CardsOf(const Cards& hand, const Clue::Hints& hints) {
    std::vector<Cards> plays;
    for (const CardsStruct& hint : hints) plays.push_back(Judge::FilterPokerData(hand, hint));
    return plays;
  }
  // An empty table is allowed: it has type -1 and size 0, which leaves only bombs and rockets to
  // hint.
  static Clue::Hints HintsAgainst(Cards& hand, Cards table) {
    const int type = Judge::GetCardsType(table);
    return Clue::FindAll(hand, type, Judge::GetPokersWeight(table), table.size());
  }
  // The plays are joined in the order found, so an expected string also fixes the order and any
  // repeats. An empty string means no hint at all.
  static std::string Named(const Cards& hand, const Clue::Hints& hints) {
    std::vector<std::string> names;
    for (const Cards& play : CardsOf(hand, hints)) names.push_back(NamesOf(play));
    return str::Join(names, " ");
  }
};

// A number is 15 times the suit plus a place: 0 is the ace, 1 the two, 2 to 12 the three to the
// king, 13 and 14 the jokers. A byte holds the rank, counted from the three, in its high half and
// the suit in its low half. So 0xC2 is the two of suit 2, or 1 + 2 * 15 = 31. A low half of 6 is a
// wildcard with a face, numbered from 60: 0xA6 is a king, 12 + 60 = 72.
TEST_F(DouDizhuRules, BytesAndNumbersConvertBothWays) {
  const std::pair<int, int> both[] = {{0x00, 2},  {0x03, 47}, {0xB0, 0},  {0xC2, 31}, {0xA6, 72}, {0xB6, 60},
                                      {0x26, 64}, {0xD4, 13}, {0xE4, 14}, {0xD6, 73}, {0xF6, 28}};
  for (const auto& [byte, number] : both) {
    EXPECT_EQ(Manage::MakeByteToCardNum(byte), number);
    EXPECT_EQ(Manage::MakeCardNumToChar(number), byte);
  }
  // These are checked in one direction because several bytes can read as one number: 0xF0 and 0xF6
  // both give 28, yet 28 is written only as 0xF6.
  const std::pair<int, int> readOnly[] = {{0xFF, -1}, {0xF0, 28}, {0xE6, 74}, {0xD0, 13}, {0x05, -1}, {0xB4, -1}};
  for (const auto& [byte, number] : readOnly) EXPECT_EQ(Manage::MakeByteToCardNum(byte), number);
  for (const int card : FullDeck(true)) EXPECT_EQ(Manage::MakeByteToCardNum(Manage::MakeCardNumToChar(card)), card);

  // These values are playing strength, so the ace is 14, the two 15, the jokers 16 and 17 and the
  // bare wildcard 18. The suit drops out: 43 is 13 + 2 * 15 and ranks as the lower joker.
  const std::pair<int, int> values[] = {{0, 14},  {1, 15},  {2, 3},   {12, 13}, {13, 16}, {14, 17},
                                        {28, 18}, {43, 16}, {29, -1}, {73, 16}, {74, -1}, {-1, -1}};
  for (const auto& [number, value] : values) EXPECT_EQ(Manage::CheckCardValue(number), value) << number;
  // GetCardValue keeps the printed face instead: 15 is an ace and gives 1, where CheckCardValue
  // ranks an ace as 14.
  EXPECT_EQ(Manage::GetCardValue(15), 1);
  EXPECT_EQ(Manage::GetCardValue(16), 2);
  EXPECT_EQ(Manage::GetCardValue(28), 18);
}

TEST_F(DouDizhuRules, AFieldWithWhatIsNoCardIsRefused) {
  // Both 0xFF and 0x05 convert to -1, but the reader must tell them apart. Without a count 0xFF is
  // left out, while 0x05 spoils the whole field. With a count, each byte counted must be a card,
  // and the count may not exceed the bytes there are.
  const std::vector<uint8_t> field{0x00, 0xB0, 0xFF, 0x05};
  EXPECT_EQ(ReadCards(field, 2), (Cards{2, 0}));
  EXPECT_EQ(ReadCards(std::span(field).first(3)), (Cards{2, 0}));
  EXPECT_FALSE(ReadCards(field));
  EXPECT_FALSE(ReadCards(field, 3));
  EXPECT_FALSE(ReadCards(std::span(field).first(2), 200));
}

TEST_F(DouDizhuRules, TheHandIsSortedByValueAndThenBySuit) {
  MakeModels();
  // Places 1, 0, 0, 0 and 2 make this a two, three aces and a three. The flag turns round only the
  // order of values; equal values stay in rising suit order both ways, with the wildcard's 60 last
  // among the aces.
  Player().iCardsList = {46, 15, 60, 0, 32};
  Manage::SortCard(false);
  EXPECT_THAT(Player().iCardsList, ElementsAre(46, 0, 15, 60, 32));
  Manage::SortCard(true);
  EXPECT_THAT(Player().iCardsList, ElementsAre(32, 0, 15, 60, 46));
}

// The wildcard takes the place that gives the highest weight. TJQKW becomes a run up to the ace,
// weight 14, not one from the nine; 5599W becomes 99955, weight 9. In JQKAW it must be the ten,
// since a two never joins a run. In 444335599W it completes 555 beside 444, which leaves 33 and 99
// as wings.
TEST_F(DouDizhuRules, HandsHaveTheirTypeAndWeight) {
  struct Case {
    const char* cards;
    int type;
    // For runs the weight is the top value, and for hands with extra cards that of the main group:
    // 33344456 weighs 4. Five of a kind has -1.
    int weight = 0;
  };
  // clang-format off
  const Case cases[] = {
      {"", -1}, {"W", -1}, {"r", 1, 17}, {"34", -1}, {"22", 32, 15}, {"5W", 32, 5}, {"2W", 32, 15},
      {"br", 113, 17}, {"bW", 113, 17}, {"rW", 113, 17}, {"777", 48, 7}, {"77W", 48, 7},
      {"9999", 112, 9}, {"999W", 112, 9}, {"9999W", 114, -1}, {"99993", -1},
      {"999b", 49, 9}, {"994W", 49, 9}, {"99bW", -1}, {"33344", 50, 3}, {"999bW", 50, 9}, {"5599W", 50, 9},
      {"34567", 21, 7}, {"3467W", 21, 7}, {"JQKAW", 21, 14}, {"TJQKW", 21, 14}, {"4579W", -1}, {"JQKA2", -1},
      {"QKA2W", -1}, {"3456789TJQKA", 28, 14}, {"3456789TJQKAW", -1},
      {"334455", 35, 5}, {"33445W", 35, 5}, {"3344", -1}, {"KKAA22", -1}, {"KKAA2W", -1}, {"33446W", -1},
      {"33445566778899TTJJQQ", 42, 12}, {"333444", 59, 4}, {"33444W", 59, 4}, {"AAA222", -1},
      {"333444555666777888", 63, 8},
      {"999934", 66, 9}, {"999933", -1}, {"99934W", 66, 9}, {"9993bW", -1}, {"99995W", 66, -1},
      {"99993344", 67, 9}, {"9993344W", 67, 9}, {"9999334W", 67, 9}, {"999933bW", -1},
      {"33344456", 96, 4}, {"33344455", -1}, {"333444br", -1}, {"3334445W", -1}, {"3334456W", 96, 4},
      {"3338859W", -1}, {"33344456789W", -1}, {"33344455578W", 98, -1}, {"333444555666789T", 100, 6},
      {"3334445566", 97, 4}, {"333444556W", 97, 4}, {"333446677W", 97, 4}, {"333556677W", -1},
      {"444335599W", 97, 5}, {"AAAKK2233W", 97, 14}, {"33355544778899W", 99, 5},
      {"333444555666778899TT", 101, 6}, {"33344455566677789TJQ", 102, 7},
  };
  // clang-format on
  for (const Case& hand : cases) {
    Cards cards = CardsNamed(hand.cards);
    EXPECT_EQ(Judge::GetCardsType(cards), hand.type) << hand.cards;
    // Cards that form no hand have no weight or length worth checking.
    if (hand.type == Judge::kNoType) continue;
    EXPECT_EQ(Judge::GetPokersWeight(cards), hand.weight) << hand.cards;
    EXPECT_EQ(Judge::LengthOf(hand.type), cards.size()) << hand.cards;
  }
  // These lie just outside the ranges in use, such as 29 after the twelve-card run 28, or 95
  // before the smallest plane with wings, 96.
  for (const int type : {-1, 0, 2, 29, 34, 43, 64, 65, 95, 103, 115, 128})
    EXPECT_FALSE(Judge::IsTrueType(type)) << type;
}

// Numbers from 60 carry a fixed face, so unlike 28 they can't become whatever helps. In the last
// case 64 is a five and completes 34567. The first two cases show that the order of the cards can
// matter.
TEST_F(DouDizhuRules, AWildcardWithAFaceCountsAsThatCard) {
  EXPECT_EQ(TypeOf({73, 13}), 113);
  EXPECT_EQ(TypeOf({13, 73}), -1);
  EXPECT_EQ(TypeOf({73, 14}), 113);
  EXPECT_EQ(TypeOf({8, 23, 38, 53, 68}), 114);
  EXPECT_EQ(TypeOf({2, 3, 64, 5, 6}), 21);
}

TEST_F(DouDizhuRules, TheHigherHandBeatsTheLowerAndOthersDontCompare) {
  // Extra cards don't count: 444A beats 3332 because 4 is above 3. A bomb with a wildcard in it
  // competes by value like any other, and cards that are no hand lose to any hand.
  const std::pair<const char*, const char*> ordered[] = {
      {"br", "2222"},     {"3333W", "br"}, {"3333", "3456789"}, {"5555", "3333"},     {"999W", "8888"},
      {"45678", "34567"}, {"2", "A"},      {"444A", "3332"},    {"333346", "99995W"}, {"3", "34"}};
  for (const auto& [higher, lower] : ordered) {
    EXPECT_TRUE(Beats(CardsNamed(higher), CardsNamed(lower))) << higher;
    EXPECT_FALSE(Beats(CardsNamed(lower), CardsNamed(higher))) << lower;
  }
  // Neither side wins when lengths or types differ, or when weights are equal, as with 5W and 55.
  // Four with two singles is no bomb, so it doesn't beat 333.
  for (const auto& [one, other] : {std::pair{"456789", "34567"}, {"44", "3"}, {"5W", "55"}, {"999934", "333"}}) {
    EXPECT_FALSE(Beats(CardsNamed(one), CardsNamed(other))) << one;
    EXPECT_FALSE(Beats(CardsNamed(other), CardsNamed(one))) << other;
  }
}

TEST_F(DouDizhuRules, ALeadMustBeAHandAndAnAnswerMustBeatTheTable) {
  MakeModels();
  Table().iListBiggestCards = CardsNamed("TT");
  // While the biggest cards are the player's own, the turn is a free lead: 33 is allowed although
  // TT still lies there.
  Table().iBiggestPos = kOwnPos;
  for (const char* refused : {"", "W", "34"}) EXPECT_FALSE(Judge::CanDeal(CardsNamed(refused))) << refused;
  EXPECT_TRUE(Judge::CanDeal(CardsNamed("33")));
  Table().iBiggestPos = kLeftPos;
  for (const char* allowed : {"JJ", "4444"}) EXPECT_TRUE(Judge::CanDeal(CardsNamed(allowed))) << allowed;
  EXPECT_FALSE(Judge::CanDeal(CardsNamed("99")));
}

TEST_F(DouDizhuRules, HintsComeInTheirOrder) {
  struct Case {
    const char* hand;
    const char* table;
    const char* hints;
  };
  // Hints spare groups where they can. On a 4, the hand 355999K offers only the loose K; without
  // it the pair gives up a 5, and 3999 has to break its triad. In 4567777889 the run 45678 would
  // break the bomb, so only 7777 is offered.
  const Case cases[] = {
      {"355999K", "4", "K"},
      {"355999", "4", "5"},
      {"3999", "4", "9"},
      {"44446", "5", "6 4444"},
      {"br", "3", "br"},
      {"5777JJ", "44", "JJ"},
      {"57rW", "66", "7W rW rW"},
      {"999W", "333", "999W"},
      {"499W", "333", "99W"},
      {"444999", "3335", "4999"},
      {"599JJW", "3334", "599W 5JJW"},
      {"44999KKK", "33355", "44999 44KKK"},
      {"4499W", "33355", "4499W"},
      {"456789", "34567", "45678 56789"},
      {"4567777889", "34567", "7777"},
      {"789TW", "34567", "789TW"},
      {"JQKAW", "56789", "JQKAW"},
      {"JQKAW", "TJQKA", ""},
      {"4455699W", "334455", "44556W"},
      {"44556W", "334455", ""},
      {"44455666W", "333444", "44455W 444W 666W"},
      {"35556669", "33344478", "35556669"},
      {"3555666br", "33344478", "3555666b br"},
      {"555666999KKK", "33344478", "5556669K"},
      {"55566699KKK", "3334447788", "55566699KK"},
      {"3333999W", "5555", "999W 3333W"},
      {"3333999brW", "br", "3333W"},
      {"345AAAA", "999967", "AAAA"},
      {"4555666rW", "", "555W 666W rW"},
  };
  for (const Case& turn : cases) {
    Cards hand = CardsNamed(turn.hand);
    EXPECT_EQ(Named(hand, HintsAgainst(hand, CardsNamed(turn.table))), turn.hints) << turn.hand << " on " << turn.table;
  }
  // With a count of 0 the finder offers five-card runs, although the type given is the six-card
  // one.
  Cards hand = CardsNamed("456789");
  EXPECT_EQ(Named(hand, Clue::FindAll(hand, Judge::TYPE_SINGLE_SEQUENCE_SIX, 7, 0)), "45678 56789");
}

TEST_F(DouDizhuRules, ATimeOutLeadsLowAndASwipeFindsItsHand) {
  // A time-out leads from the lowest value: one card, or a whole triad with a single, so 5333
  // leads 3335. It doesn't look for runs, and 876543 leads just the 3.
  for (const auto& [held, led] : {std::pair{"K987653", "3"}, {"876543", "3"}, {"5333", "3335"}, {"35", "3"}}) {
    Cards hand = CardsNamed(held);
    EXPECT_EQ(NamesOf(Clue::FindCardsOutTime(hand)), led);
  }
  // A swipe is trimmed to a hand inside it: 345679 loses the 9. A single run is preferred to a run
  // of pairs, and the wildcard isn't used to fill gaps.
  const std::pair<const char*, const char*> swipes[] = {{"3456", ""},
                                                        {"33355", "33355"},
                                                        {"345679", "34567"},
                                                        {"33445567", "34567"},
                                                        {"3344559", "334455"},
                                                        {"3579JK", ""},
                                                        {"3456789TJQKAW", "3456789TJQKA"}};
  for (const auto& [swiped, found] : swipes) {
    Cards cards = CardsNamed(swiped);
    EXPECT_EQ(Named(cards, Clue::AutoFindCards(cards)), found);
  }
}

// One seat's hints against the lowest hand of each type lie on the table, and the other seat answers them.
TEST_F(DouDizhuRules, EveryHintIsHeldLegalAndBeatsTheTableWhichNeverBeatsItBack) {
  std::mt19937 chance(7);
  std::set<int> typesHinted;
  for (int deal = 0; deal < 150; ++deal) {
    Cards deck = FullDeck(true);
    // This keeps places 0 to 9, the ace to the ten. Ten ranks of four and the wildcard make 41
    // cards, just what the two hands below take. The wildcard needs its exception because 28 % 15
    // is 13.
    if (deal % 3 == 0) std::erase_if(deck, [](int card) { return card != kWildcard && card % 15 > 9; });  // more runs
    std::ranges::shuffle(deck, chance);
    Cards leader(deck.begin(), deck.begin() + 20), hand(deck.begin() + 20, deck.begin() + 41);
    for (int type = 1; type <= Judge::TYPE_BOMB_CARD; ++type) {
      if (!Judge::IsTrueType(type)) continue;
      // A weight of -1 is below that of any real group, so the first hint is the leader's lowest
      // play of this type.
      const std::vector<Cards> leads = CardsOf(leader, Clue::FindAll(leader, type, -1, Judge::LengthOf(type)));
      // The finder may offer a bomb when the type itself isn't held, and that would test the wrong
      // lead.
      if (leads.empty() || TypeOf(leads[0]) != type) continue;
      for (const CardsStruct& hint : HintsAgainst(hand, leads[0])) {
        const Cards play = Judge::FilterPokerData(hand, hint);
        // Counts the cards the hint calls for, so that a hint naming cards not in the hand shows
        // up as a shorter play. Two triads with two pairs ask for 2 * 2 + 3 * 2 = 10.
        const size_t asked = hint.oneL.size() + 2 * hint.twoL.size() + 3 * hint.threeL.size() + 4 * !hint.fourL.empty();
        ASSERT_TRUE(play.size() == asked && Judge::IsTrueType(TypeOf(play)) && Beats(play, leads[0]) &&
                    !Beats(leads[0], play))
            << NamesOf(play) << " of " << NamesOf(hand) << " on " << NamesOf(leads[0]);
        typesHinted.insert(TypeOf(play));
      }
    }
  }
  // Guards against a run that passes because few hints came up: each of these types must have been
  // played at least once.
  EXPECT_THAT(typesHinted, testing::IsSupersetOf({1, 21, 23, 32, 35, 36, 48, 49, 50, 59, 96, 97, 112, 113, 114}));
}

TEST_F(DouDizhuRules, APoolAtAThresholdStaysInTheTierBelow) {
  const int64_t thresholds[] = {0, 10, 20, 30, 40};
  for (const auto& [pool, tier] : {std::pair{0, 0}, {10, 0}, {11, 1}, {20, 1}, {40, 3}, {41, 4}}) {
    EXPECT_EQ(TierOfPool(pool, thresholds), tier) << pool;
  }
}

}  // namespace

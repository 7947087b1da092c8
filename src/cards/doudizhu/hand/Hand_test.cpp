/*
 * Works the hand as a finger would: pointer positions are fed to the input, frames run, and the
 * tests read back which cards are raised and which buttons can be pressed. Messages take the
 * server's part where cards are played, and the rows on the table are compared by position. The
 * helpers act on the state that `PretendGame` sets up, so each test calls it first.
 */
#include "cards/doudizhu/TableScene_test.h"
#include "cards/doudizhu/hand/KXDDZ_CardSprite.h"
#include "engine/input/Input.h"

using namespace KXDDZ;
using testing::ElementsAre;

namespace {

class DouDizhuHand : public AtDouDizhu {
 protected:
  // On the visible edge of the first card of that value.
  static void Touch(char letter, bool down) {
    // With several cards of one value this finds the first in the order of the hand. The letter
    // has to name a card that is in it.
    const auto card = std::ranges::find(CardSpriteManage::Hand(), std::string(1, letter),
                                        [](const auto& sprite) { return NamesOf({sprite->iCardNum}); });
    // A card at -486.4 is touched at 640 - 486.4 - 45 = 108.6.
    Input::FeedPointer({640 + (*card)->gameObject->LocalPosition().x - 45, 150}, down);
    DeliverInput();
    RunFrames();
  }
  static std::string Swipe(char from, char to) {
    // The second call moves the finger while it is down, and the third lifts it on the same card,
    // which flips the stretch. With one letter twice this is a tap.
    Touch(from, true);
    Touch(to, true);
    Touch(to, false);
    return Raised();
  }
  static void TapTable() {
    for (const bool down : {true, false}) Input::FeedPointer({640, 480}, down);
    DeliverInput();
  }
  // Of the cards at a seat: the x of each, and 1000 more where it has the landlord's mark.
  static std::vector<float> Row(int pos) {
    std::vector<float> row;
    for (const auto& card : PlayPanel().GetTransformByPos(pos)->GetAllBelow<KXDDZ_CardSprite>()) {
      // So 1030 is a marked card at 30, and 975 a marked one at -25.
      row.push_back(card->gameObject->LocalPosition().x + (card->landflag->gameObject->ActiveSelf() ? 1000 : 0));
    }
    return row;
  }
};

TEST_F(DouDizhuHand, TapsAndSwipesRaiseCardsAndOnlyALegalPlayCanBeMade) {
  PretendGame("3456799JJQQKKAA22", kOwnSeat, "Tbr");
  EXPECT_EQ(Raised(), "Tbr");
  EXPECT_FLOAT_EQ(CardSpriteManage::Hand().front()->gameObject->LocalPosition().x, -486.4f);
  EXPECT_FALSE(CanPress("dealBtn") || CanPress("passBtn") || CanPress("tipsBtn"));
  // The 3 is no base card, so the first touch lowers T, b and r before the release raises the 3.
  EXPECT_EQ(Swipe('3', '3'), "3");  // and the base cards are lowered
  EXPECT_TRUE(CanPress("dealBtn"));
  EXPECT_EQ(Swipe('3', '3'), "");
  EXPECT_EQ(Swipe('r', 'r'), "r");
  EXPECT_EQ(Swipe('4', '6'), "456r");
  EXPECT_FALSE(CanPress("dealBtn"));
  TapTable();
  // The stretch holds both nines too, but only the straight hidden in it goes up. Had the tap on
  // the table left 4, 5 and 6 raised, they would have been flipped down here.
  EXPECT_EQ(Swipe('9', '3'), "34567");
  EXPECT_EQ(Swipe('3', '7'), "");
}

TEST_F(DouDizhuHand, APressOnAGreyButtonKeepsTheRaisedCards) {
  PretendGame("3456799JJQQKKAA22", kOwnSeat, "Tbr");
  Swipe('3', '4');
  Table().iGameState = KXDDZ_WAIT_LAND;  // while the hosting button is grey, too
  RunFrames();
  for (const char* button : {"dealBtn", "passBtn", "tipsBtn", "host_btn"}) {
    EXPECT_FALSE(CanPress(button));
    // A press that got through to the table behind would lower the cards, as `TapTable` does.
    PressOver(button);
    EXPECT_EQ(Raised(), "34") << button;
  }
}

TEST_F(DouDizhuHand, PlayedCardsLieInRowsWithTheLandlordsMarkAtTheRightEnd) {
  PretendGame("3334567899JJQQKKA", kOwnSeat, "Tbr");
  Hear(Msg::KXDDZ_SENDCARDS_MSG, PlayOf(kOwnSeat, CardsNamed("333")));
  RunSeconds(0.3);
  EXPECT_THAT(Row(kOwnPos), ElementsAre(-30, 0, 1030));
  EXPECT_EQ(CardSpriteManage::Hand().front()->gameObject->LocalPosition().x, -480);

  Table().iLandlordPos = kRightPos;
  PretendPlay(kRightSeat, "3456789TJQKA");
  // Ten cards fill the first row from -25 to -250, and the other two start again at -25. The mark
  // is on the first card, which is the rightmost here, while at the left seat it is the last.
  EXPECT_THAT(Row(kRightPos), ElementsAre(975, -50, -75, -100, -125, -150, -175, -200, -225, -250, -25, -50));
  Table().iLandlordPos = kLeftPos;
  PretendPlay(kLeftSeat, "2222W");
  EXPECT_THAT(Row(kLeftPos), ElementsAre(25, 50, 75, 100, 1125));
  RunSeconds(4);
  SavePicture("ddz_rows");
  PretendTurn(kLeftSeat);
  EXPECT_THAT(Row(kLeftPos), ElementsAre());
}

TEST_F(DouDizhuHand, AnotherSeatsTimeOutNeverEndsTheOwnTurn) {
  PretendGame("3334567899JJQQKKA", kLeftSeat, "Tbr");
  Await([] { return !KXDDZ_TimerCtrl::IsOpen(); }, 30);
  Hear(Msg::KXDDZ_SENDCARDS_MSG, PlayOf(kLeftSeat, CardsNamed("22")));
  PretendTurn(kOwnSeat);
  // The hand has neither a pair above 22 nor four of a kind, so passing is what remains, and the
  // button must outlast this wait.
  RunSeconds(2);
  EXPECT_TRUE(CanPress("passBtn"));
  EXPECT_TRUE(Shows("noBiggerSpr"));
  SavePicture("ddz_no_bigger");

  // A long press names a prop.
  Input::FeedPointer({640 + 572, 300}, true);
  RunSeconds(0.9);
  EXPECT_FALSE(Shows("prop2/prop_tips_lab"));
  RunSeconds(0.2);
  EXPECT_EQ(TextOf("prop2/prop_tips_lab"), "打开记牌器");
  EXPECT_TRUE(Shows("prop2/prop_tips_lab"));
  Input::FeedPointer({640 + 572, 300}, false);
  // The release that ends a long press must leave the prop in place; the short press after it
  // makes it go.
  RunSeconds(0.1);
  EXPECT_TRUE(Shows("prop2"));
  Press("prop2/prop_spr");
  EXPECT_FALSE(Shows("prop2"));
}

TEST_F(DouDizhuHand, BaseCardsThatATimeOutHasLoweredStayDown) {
  PretendGame("3456799JJQQKKAA22", kOwnSeat, "Tbr");
  Await([] { return !KXDDZ_TimerCtrl::IsOpen(); }, 30);
  RunSeconds(1.5);
  EXPECT_EQ(Raised(), "3");
  Hear(Msg::KXDDZ_SENDCARDS_MSG, PlayOf(kOwnSeat, CardsNamed("3")));
  CardSpriteManage::SelectCards({Table().iListBaseCards.front()});  // as a hint may later
  // If the first touch were still due, it would lower the T again and leave just the 4.
  EXPECT_EQ(Swipe('4', '4'), "4T");
}

}  // namespace

/*
 * Runs the digit reels, the two label strips and the paged scroll view on real objects, and checks
 * where they come to rest and how often they report it. The strips are built from bare labels, and
 * the results are read back from the text of the label at a given height. The reels and the timed
 * strip run on simulated time, while the distance roller is stepped by hand.
 */
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "testing/UiTest.h"
#include "ui/widgets/LabelStrip.h"
#include "ui/widgets/UILapa.h"
#include "ui/widgets/UIScrollViewPage.h"

namespace {

using testing::ElementsAre;

class Rollers : public UiTest {
 protected:
  // Children are named by prefix and number, since the rollers look their labels up by name.
  static Ref<GameObject> Strip(const std::string& name, const std::string& prefix, GameObject& parent) {
    const Ref<GameObject> strip = GameObject::Create(name, &parent);
    for (int i = 0; i < 4; ++i) GameObject::Create(prefix + std::to_string(i), strip)->Add<UILabel>();
    return strip;
  }

  // Visibility plays no part here, so a label that its roller has hidden at the end is still
  // found.
  static std::string TextAt(const GameObject& strip, float y = 0, float tolerance = 0.01f) {
    for (const Ref<GameObject>& label : strip.Children()) {
      if (std::abs(label->LocalPosition().y - y) <= tolerance) return label->Get<UILabel>()->Text();
    }
    return "?";
  }

  int finishes = 0;
  Action finish = [this] { ++finishes; };
};

TEST_F(Rollers, ReelsStopOnTheLastFourDigits) {
  for (int i = 0; i < 4; ++i) Strip("part" + std::to_string(i), "", *anchor);
  const Ref<UILapa> reels = anchor->Add<UILapa>();
  reels->isTest = false;
  reels->finishCb = finish;
  for (const auto& [number, shown] : {std::pair{12345, "2345"}, {7, "0007"}, {9860, "9860"}}) {
    finishes = 0;
    reels->resetState();
    reels->gotoNum(number);
    ASSERT_TRUE(RunUntil([&] { return finishes == 1; }, 20));
    std::string digits;
    // The first child holds the units, so the number is read from the last reel to the first.
    for (int i = 3; i >= 0; --i) digits += TextAt(*anchor->Child(i));
    EXPECT_EQ(digits, shown);
  }
  // The ring goes on after 9: one slot above the final thousands digit stands 0.
  EXPECT_EQ(TextAt(*anchor->Child(3), 96), "0");
}

TEST_F(Rollers, AStripStopsOnItsTargetWithOrWithoutAJump) {
  const auto strip = Strip("strip", "lab_", *anchor)->Add<LottLabScrollUtil>();
  strip->isNumAuto = false;
  strip->strTag = "x";
  strip->setShowItems({"A", "B", "C", "D", "E"});
  for (const bool jump : {false, true}) {
    finishes = 0;
    strip->needJump = jump;
    strip->startRoll(0);
    strip->toTarget(jump ? 1 : 3, finish, 0.5f);
    RunSeconds(5);
    // The jump runs one tween for each of the four labels, and still a single callback is
    // expected.
    EXPECT_EQ(finishes, 1);
    EXPECT_EQ(TextAt(*strip->gameObject), jump ? "xB" : "xD");
  }
}

TEST_F(Rollers, ASecondStartDoesNotDoubleTheSpeed) {
  const auto strip = Strip("strip", "lab_", *anchor)->Add<LottLabScrollUtil>();
  strip->Init();
  strip->startRoll(0.025f);
  strip->startRoll(0.025f);
  RunFrames();
  // One tick at the fast speed of 5 brings the 0 from the line to -5. Two timers would have
  // brought it to -10.
  EXPECT_EQ(TextAt(*strip->gameObject, -5), "0");
}

TEST_F(Rollers, TheRollerEndsOnEveryTargetHoweverShortTheWay) {
  const auto roller = Strip("roller", "lab_", *anchor)->Add<UIAddSpeedRoller>();
  for (const int spacing : {36, 100}) {
    for (int target = 0; target < 10; ++target) {
      roller->INIT_Y = spacing;
      roller->resetPos();
      roller->toTarget(target, 0, finish);
      // Starts at 1 to count the last call too, which ends the loop without reaching its body.
      int ticks = 1;
      while (roller->UpdateTime() == UIAddSpeedRoller::kRolling) ASSERT_LT(++ticks, 500);
      // The last steps are 3 long, so the target rests between 0 and -2.
      EXPECT_EQ(TextAt(*roller->gameObject, -1, 1), std::to_string(target)) << spacing;
      if (spacing == 100 && target == 3) EXPECT_EQ(ticks, 100);
    }
  }
  EXPECT_EQ(finishes, 20);
}

TEST_F(Rollers, DragsFlipPagesAndTheLastEndsWithTheLastCell) {
  const Ref<GameObject> list = GameObject::Create("list", anchor);
  const auto pages = list->Add<UIScrollViewPage>();
  pages->ScrollView = list->Add<UIScrollView>();
  pages->ScrollView->movement = UIScrollView::Movement::Horizontal;
  pages->ScrollView->Panel()->clipping = true;
  pages->grid = GameObject::Create("grid", list)->Add<UIMyGrid>();
  pages->grid->sorting = UILayout::Sorting::Custom;
  pages->grid->cellWidth = 100;
  pages->AllItemNum = 22;
  pages->NumberOfItemsPerPage = 8;
  // Created in reverse, so that the order of creation can't pass for the sorted one.
  for (int i = 22; i > 0; --i)
    GameObject::Create("gunBet" + std::to_string(i), pages->grid->gameObject)->Add<UIWidget>();
  std::vector<int> announced, places;
  pages->OnPageChanged.Add([&](int page) { announced.push_back(page); });
  RunFrames(2);
  // The tenth cell of width 100. In plain text order it would come right after gunBet1, at 100.
  EXPECT_EQ(Find("gunBet10")->LocalPosition().x, 900);

  for (const float distance : {-40, -6, -40, 40}) {
    pages->ScrollView->Drag({distance, 0});
    pages->ScrollView->Press(false);
    RunSeconds(3);
    places.push_back(RoundToInt(list->LocalPosition().x));
  }
  // The drag of -6 is too short to turn the page, but the current page is announced again.
  EXPECT_THAT(announced, ElementsAre(2, 2, 3, 2));
  // A full third page would begin at -1600. With 22 cells and 8 to a page it stops at -1400, where
  // the last cell closes the view.
  EXPECT_THAT(places, ElementsAre(-800, -800, -1400, -800));
}

}  // namespace

/*
 * Checks the rolling labels by their text after stretches of simulated time: the parsed start, the
 * way, the exact end and the callback. The fixture offers one label, which a test may pass from
 * one roll to the next.
 */
#include "ui/widgets/UILabelNumberAni.h"

#include "engine/widgets/UILabel.h"
#include "testing/UiTest.h"

namespace {

using namespace Common::UITool;

class RollingLabel : public UiTest {
 protected:
  int Shown() const { return std::stoi(label.Text()); }

  UILabel& label = *GameObject::Create("label", anchor)->Add<UILabel>();
};

TEST_F(RollingLabel, StartsFromWhatItShowsAndEndsExactly) {
  label.SetText("连击x1，2345次");
  int finished = 0;
  // A float would turn this target into 167772176, so the last text shows whether the end bypasses
  // it.
  UILabelNumberAni::ChangeNumberTo(
      1'6777'2171, label, 1, [&] { ++finished; }, true, "连击x", "次");
  EXPECT_EQ(label.gameObject->Get<UILabelNumberAni>()->m_staNum, 12345);
  RunSeconds(0.5);
  EXPECT_THAT(label.Text(), testing::MatchesRegex("连击x8[0-9]{3}，[0-9]{4}次"));
  RunSeconds(1);
  EXPECT_EQ(label.Text(), "连击x1，6777，2171次");
  EXPECT_EQ(finished, 1);
}

TEST_F(RollingLabel, ContinuingKeepsTheElapsedTimeAndNeedsAStopOnceEnded) {
  UILabelNumberAni::ContinueAdd(label, 100, 1);
  RunSeconds(0.5);
  UILabelNumberAni::ContinueAdd(label, 200, 1);
  RunFrames();
  // Half of the time towards 200 gives 100; the margin allows for the frames in between.
  EXPECT_NEAR(Shown(), 100, 12);
  RunSeconds(0.6);
  // The roll has ended but was not stopped, so this target has no effect on the text.
  UILabelNumberAni::ContinueAdd(label, 300, 0);
  RunFrames();
  EXPECT_EQ(Shown(), 200);
  UILabelNumberAni::Stop(label);
  UILabelNumberAni::ContinueAdd(label, 300, 0);
  RunFrames();
  EXPECT_EQ(Shown(), 300);
}

TEST_F(RollingLabel, FractionsAndPaddedNumbers) {
  UILabelFloatNumberAni::Add(label, 12.5, 1);
  RunSeconds(0.5);
  EXPECT_THAT(label.Text(), testing::MatchesRegex("[56]\\.[0-9]{2}"));
  RunSeconds(0.6);
  EXPECT_EQ(label.Text(), "12.5");

  LYUILabelNumberAni::Add(label, 5, 0.2, 2, 1);
  // Still within the delay of one second, so the old text stands.
  RunSeconds(0.9);
  EXPECT_EQ(label.Text(), "12.5");
  RunSeconds(0.5);
  EXPECT_EQ(label.Text(), "05");
}

}  // namespace

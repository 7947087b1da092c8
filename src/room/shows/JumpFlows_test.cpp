/*
 * Plays each flow's order out as a string of section names and compares it with the expected one.
 * The first test takes counts that fit, down to no burst at all and up to the finale's threshold;
 * the second takes counts that don't, which have to log an error and still reach a closing
 * section.
 */
#include "room/shows/JumpFlows.h"

#include "testing/EngineTest.h"

namespace {

using testing::ElementsAre;
using enum CommonJumpFlowStyle::JUMPFLOWSTYLE;

class JumpFlows : public EngineTest {
 protected:
  // Each section as often as it would play.
  static std::string Order(CountedJumpFlow&& flow, int bursts, std::vector<JumpData> authored = {}) {
    flow.SetBoomCount(bursts);
    std::string order;
    for (const JumpData& entry : flow.GetJumpFlow(authored)) {
      // A section plays once before its condition is asked, and again until that holds. One
      // without a condition plays once.
      do order += entry.JumpName + " ";
      while (!entry.Condition.empty() && !entry.Condition[0]->CheckCondition());
    }
    return order;
  }
};

TEST_F(JumpFlows, EachGivesASectionForItsBursts) {
  EXPECT_EQ(Order(UsualJumpFlow(), 1), "Appear end ");
  EXPECT_EQ(Order(UsualJumpFlow(), 3), "Appear Loop Loop end ");
  EXPECT_EQ(Order(JumpFlow_DarkLeopard(), 0), "end ");
  EXPECT_EQ(Order(JumpFlow_DarkLeopard(), 4), "Loop1 Loop2 Loop1 end ");
  EXPECT_EQ(Order(JumpFlow_FireZhuGeLiang(), 6), "dead1 dead2 dead1 end ");
  EXPECT_EQ(Order(JumpFlow_FireZhuGeLiang(), 14), "dead1 dead2 dead1 dead2 dead1 dead2 LastPerfromTransition dead3 ");
  EXPECT_EQ(Order(JumpFlow_LinLongBaoTa(), 3, {{"Appear"}, {"Loop"}, {"end"}}), "Appear Loop Loop Loop end ");
  // "Loop" is missing from this authored order, so the flow has to append it.
  EXPECT_EQ(Order(JumpFlow_LinLongBaoTa(), 2, {{"Appear"}}), "Appear Loop Loop ");
  // OneLoop ignores the final count of 2 and keeps a single burst for its last clip.
  EXPECT_EQ(Order(ZQ_JumpFlowCommonStyle(OneLoop, 2), 2), "loopPerformClip finalPerformClip ");
  EXPECT_EQ(Order(ZQ_JumpFlowCommonStyle(OneLoopWithOneFixedAppearClip, 2), 3),
            "Appear loopPerformClip finalPerformClip ");
}

TEST_F(JumpFlows, ACountThatDoesNotFitIsLoggedAndStillEnds) {
  EXPECT_EQ(Order(JumpFlow_FireZhuGeLiang(), 3), "dead1 end ");
  EXPECT_EQ(Order(ZQ_JumpFlowCommonStyle(OneLoopWithOneFixedAppearClip, 2), 1), "Appear finalPerformClip ");
  EXPECT_THAT(TakeErrors(), ElementsAre("1588 表演数值拆分出错", "总暴币波数小于最后一波需要的表演暴币波数"));
}

}  // namespace

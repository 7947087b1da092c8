#pragma once

#include <string>
#include <vector>

#include "room/shows/timeline/TimeLineJumpHandler.h"

// Turns the number of a kill's bursts into the order of a timeline's sections.
class ITimeLinePerformJumpFlow {
 public:
  virtual ~ITimeLinePerformJumpFlow() = default;

  virtual void SetBoomCount(int boomCount) = 0;
  // Is given the authored order.
  virtual std::vector<JumpData> GetJumpFlow(std::vector<JumpData> jumpDataList) = 0;
};

class CountedJumpFlow : public Object, public ITimeLinePerformJumpFlow {
 public:
  void SetBoomCount(int boomCount) override;

 protected:
  int _loopCount = -1;
};

// The usual order: "Appear", then "Loop" for each burst but the last, which "end" shows.
class UsualJumpFlow : public CountedJumpFlow {
 public:
  std::vector<JumpData> GetJumpFlow(std::vector<JumpData> jumpDataList) override;
};

// "Loop1" and "Loop2" in turn, and "end" for the last burst.
class JumpFlow_DarkLeopard : public CountedJumpFlow {
 public:
  std::vector<JumpData> GetJumpFlow(std::vector<JumpData> jumpDataList) override;
};

// "dead1" and "dead2" in turn, with two bursts each. From fourteen bursts on, the last two get a finale.
class JumpFlow_FireZhuGeLiang : public CountedJumpFlow {
 public:
  std::string specialTransitionName = "LastPerfromTransition";

  std::vector<JumpData> GetJumpFlow(std::vector<JumpData> jumpDataList) override;
};

// The authored order, in which "Loop" plays once for each burst.
class JumpFlow_LinLongBaoTa : public CountedJumpFlow {
 public:
  static inline const std::string _loopClipName = "Loop";

  std::vector<JumpData> GetJumpFlow(std::vector<JumpData> jumpDataList) override;
};

namespace CommonJumpFlowStyle {
enum class JUMPFLOWSTYLE { OneLoop, OneLoopWithOneFixedAppearClip };
}

// Perhaps "Appear", then "loopPerformClip" for each burst that "finalPerformClip" doesn't show.
class ZQ_JumpFlowCommonStyle : public CountedJumpFlow {
 public:
  CommonJumpFlowStyle::JUMPFLOWSTYLE Jumpflowstyle;

  // The count matters only to the style with "Appear"; the other ends on one burst.
  ZQ_JumpFlowCommonStyle(CommonJumpFlowStyle::JUMPFLOWSTYLE style, int finalCount)
      : Jumpflowstyle(style), _finalPerformGoldBombCount(finalCount) {}

  void SetFinalPerformGoldBombCount(int count);
  std::vector<JumpData> GetJumpFlow(std::vector<JumpData> jumpDataList) override;

 private:
  int _finalPerformGoldBombCount = 0;
};

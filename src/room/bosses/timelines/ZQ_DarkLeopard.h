/*
 * A pausing boss that owns its jump flow and hands the show a pointer to it.
 */
#pragma once

#include "room/bosses/timelines/WalkingPerformFish.h"
#include "room/shows/JumpFlows.h"

class ZQ_DarkLeopard : public PausingPerformFish {
 public:
  ZQ_DarkLeopard();

 protected:
  Ref<ITimeLinePerformJumpFlow> TimeLinePerformJumpFlow() override;
  void OnShowPanel() override;

 private:
  JumpFlow_DarkLeopard _jumpFlow;
};

/*
 * Overrides when the show starts and in what order the sections of its timeline run.
 */
#pragma once

#include "room/bosses/timelines/WalkingPerformFish.h"

// The lucky serpent.
class ZQ_XingYunMangShouTimeLine : public PausingPerformFish {
 public:
  ZQ_XingYunMangShouTimeLine();

 protected:
  void DelayShowPanel() override;
  void SetJumpFlow() override;
  void OnShowPanel() override;
};

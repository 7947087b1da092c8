#pragma once

#include "room/bosses/timelines/ZQ_TimeLinePerformFish.h"
#include "room/shows/JumpFlows.h"

// The pagoda. Its show begins where it has died, and waits until it stands in the middle.
class ZQ_LinLongBaoTaFish : public ZQ_TimeLinePerformFish {
 public:
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;

 protected:
  Ref<ITimeLinePerformJumpFlow> TimeLinePerformJumpFlow() override;
  bool ShowSpecialUI() override;
  void HideFishObj() override;
  void DelayShowPanel() override;
  void LoadTimeLine() override;
  void SetJumpFlow() override;
  void OnShowPanel() override;
  void OnPerformStart(const EventTypes::TimeLineFishPerformStartEvent& data) override;
  void ShowFishPanel() override;

 private:
  JumpFlow_LinLongBaoTa _jumpFlow;
  bool _isMoveToCenter = false;
  Vec3 _screenPos{0};  // where it died
};

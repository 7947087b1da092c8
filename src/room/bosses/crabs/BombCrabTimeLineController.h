#pragma once

#include "room/fish/entity/FishTimelineController.h"
#include "room/shows/JumpFlows.h"

// The bomb crab slides from where it died to the middle, and goes off three times. It has no score panel and no mask:
// the coins of its bursts are only for show, and the whole win is paid at the end.
class BombCrabTimeLineController : public FishTimelineController {
 public:
  void AddEventListener() override;
  void LoadTimeLine() override;
  void SetTimeLineObj() override;
  void OnFishDead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;

  // `posInfo` runs from -1 to 1 across the screen.
  void AddMyCustomGoldProp(TimelineFishEntity& fish, int totalValue, int totalNum, Vec2 posInfo, bool isLastPerform);

 protected:
  Ref<ITimeLinePerformJumpFlow> TimeLinePerformJumpFlow() override;
  bool ShowSpecialUI() override;
  void OpenScorePanel(const std::vector<int>& burstValues) override {}
  void OnShowPanel() override;
  void PlayTimeLine() override;
  void OnPerformStart(const EventTypes::TimeLineFishPerformStartEvent& data) override;
  void OnExplodingGold(const EventTypes::TimeLineFishGoldBoomEvent& data) override;
  void OnPerformEnd(const EventTypes::TimeLineFishPerformEndEvent& data) override;

 private:
  void OnShake(const EventTypes::TimeLineShakeBombToExplodeEvent& data);
  void Pay(ZQ_GamePlayerNode& killer);

  ZQ_JumpFlowCommonStyle _jumpFlow{CommonJumpFlowStyle::JUMPFLOWSTYLE::OneLoopWithOneFixedAppearClip, 2};
  Vec3 _screenPos{0};  // where it died
  int64_t credited_ = 0;
};

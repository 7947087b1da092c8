#pragma once

#include <memory>
#include <vector>

#include "room/bosses/timelines/ScoredTimeLineFish.h"

class AnimatorEventBus;
class AssetHandle;
class StateAnimator;
struct AnimatorStateInfo;

// The strategist of fire. His win comes in waves: a fire ship's loop shows each, in two halves, and after more than six
// of them a timeline takes the place of the last loop.
class ZQ_FireZhuGeLiang : public ScoredTimeLineFish {
 public:
  // From markers of that timeline: it shows the score panel to its own camera meanwhile.
  struct TimeLineTransitionPerformStartEvent : TimeLineFishEvent {
    TimeLineTransitionPerformStartEvent(Id type, Id main, Id sub) : TimeLineFishEvent(type, main, sub) {}
  };
  struct TimeLineTransitionPerformEndEvent : TimeLineFishEvent {
    TimeLineTransitionPerformEndEvent(Id type, Id main, Id sub) : TimeLineFishEvent(type, main, sub) {}
  };

  Ref<FishScorePanel> m_fishScorePanel;  // as the transition has found it

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void SetAppearEffShow(bool bShow) override;
  void SetStandbyEffShow(bool bShow) override;

  void AddEventListener() override;
  void HideFishObj() override;
  void LoadTimeLine() override;
  void PrepareTimeLine() override;
  virtual void RealPrepareTimeLine();
  void RecycleTimeLineObj() override;

 private:
  const std::vector<int>& SplitWin(const SpecialFishInfo& kill) override;
  bool HasFinale() const;

  void BeginShow();
  void LaunchShip();
  void OnStateUpdate(StateAnimator& animator, const AnimatorStateInfo& state, int layer, int loopCount);
  void PassMomentOfLoop(float seconds);
  void DismissShip();
  void PlayFinale();
  void RealLoadTimeLine(Ref<GameObject> obj);

  void OnReveiveGoldBoomEvent(const EventTypes::TimeLineFishGoldBoomEvent& data);
  void OnReceiveTransitionPerformStartEvent(const TimeLineTransitionPerformStartEvent& data);
  void OnReceiveTransitionPerformEndEvent(const TimeLineTransitionPerformEndEvent& data);

  int _animatorLoopCount = 0;                          // loops of the ship that are over
  int _fishGoldBoomFlag = 0;                           // moments of the present loop that have passed
  std::shared_ptr<AssetHandle> _performAssetHandle_1;  // the ship
  std::shared_ptr<AssetHandle> _performAssetHandle_2;  // the finale
  Ref<GameObject> _performObj_1;
  Ref<AnimatorEventBus> shipEvents_;
};

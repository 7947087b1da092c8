#pragma once

#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "room/shows/TimeLinePerformResource.h"
#include "room/shows/TimelineShow.h"

class FishScorePanel;
class ITimeLinePerformJumpFlow;
class TimeLineJumpHandler;

class IFishTimelineController {
 public:
  virtual ~IFishTimelineController() = default;

  virtual void AddEventListener() = 0;
  virtual void RemoveEventListener() = 0;
  virtual void LoadTimeLine() = 0;
  virtual void PrepareTimeLine() = 0;
  virtual void SetTimeLineHandler() = 0;
  virtual void SetTimeLineObj() = 0;
  virtual void SetJumpFlow() = 0;
  virtual void SetSendEvent() = 0;
};

// A death that is paid in bursts: banner and music, then a timeline whose markers set off the blasts, and at its end
// marker everything is given back. Both models of fish stage it, each as a further base of an `Object`, and a boss
// overrides single steps. The steps stand in the order in which they run.
class TimelinePerformance : public IFishTimelineController {
 public:
  Ref<GameObject> UIMask;  // an overlay that fades in and out with it
  Ref<GameObject> m_TimeLineObj;
  Ref<FishScorePanel> mFishPanel;
  Ref<ZQ_GamePlayerNode> deadPlayer;  // the killer, while it runs
  bool m_isShowOldSpecialBossComePanel = true;
  Vec3 DeadPosition{0};
  Ref<GameObject> m_CameraShakeObj;  // the timeline's camera
  bool bEffectFishMusic = true;
  int m_iRadius = 1000;  // of its blasts, in pixels of a screen that is 1200 wide: 1000 reaches the whole table
  int mCurExplosionTimes = 0;
  Ref<TimeLineJumpHandler> m_TimeLineJumpHandler;
  Ref<TimeLineEventHandler> m_TimeLineEventHandler;
  std::string mBgmName;
  std::string mTimeLineName;  // if it is set beforehand, it is taken in place of the supplier's

  void AddEventListener() override;
  void RemoveEventListener() override;
  void LoadTimeLine() override;
  void PrepareTimeLine() override;
  void SetTimeLineHandler() override;
  void SetTimeLineObj() override;
  void SetJumpFlow() override;
  void SetSendEvent() override;

 protected:
  // Call it once the fish knows its killer. It holds `life` until all is over, and is cut short if that ends anyway.
  void Perform(IFishEntity& fish, FishLife& life, const std::vector<int>& burstValues);

  virtual int BombCount() const = 0;
  virtual Ref<GameObject> Model() const = 0;
  virtual Ref<ITimeLinePerformResource> TimeLinePerformResource();
  // Without one, the authored order plays.
  virtual Ref<ITimeLinePerformJumpFlow> TimeLinePerformJumpFlow();
  // Whether it uses the overlay and the mask.
  virtual bool ShowSpecialUI();
  virtual bool UIMaskFadeAnimation();
  virtual bool CheckPosCanExplosion(Vec3 pos);

  // At the death
  virtual void OpenScorePanel(const std::vector<int>& burstValues);
  virtual void DelayShowPanel();
  virtual float SetDelayShowPanel();
  virtual void HideFishObj();
  virtual void PlayDeadGold();
  virtual void SetGoldPosition();

  // Before the timeline
  virtual void ShowUIEff();
  virtual void FadeAnimationEvent(bool shown);
  virtual void OnShowPanel();
  virtual void OnShowPerform();
  virtual void SetFishInfoToTimeLine();
  virtual void PlayTimeLine();
  virtual void ShowBgMaskPanel(bool shown);
  virtual void ShowFishPanel();

  // At its markers
  virtual void OnPerformStart(const EventTypes::TimeLineFishPerformStartEvent& data);
  virtual void OnExplodingGold(const EventTypes::TimeLineFishGoldBoomEvent& data);
  virtual void OnLastPerform(const EventTypes::TimeLineFishLastPerformEvent& data);
  virtual void OnPerformEnd(const EventTypes::TimeLineFishPerformEndEvent& data);
  virtual void RecycleTimeLineObj();
  virtual void OnHidePanel();
  virtual void HideFishPanel();

  // Puts the timeline's camera among the room's, or takes it away.
  void StackCamera(bool shown);
  void SerialExplosion();
  void ShowBanner() const;
  // Sets `mBgmName`.
  void SwitchMusic(const std::string& name);
  // Sets off the blasts that are left, and ends.
  void EndWithoutTimeline();

  TimelineShow show;
  int killerSeat = -1;
  int killingBet = 0;

 private:
  void LetGo();
  void CutShort();

  DefaultTimeLinePerformResource resource_;
  FishLife* heldLife_ = nullptr;  // that of the fish which owns this, or is this
};

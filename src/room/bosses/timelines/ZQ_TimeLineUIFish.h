#pragma once

#include <string>

#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"
#include "room/shows/TimelineShow.h"

class TimeLineJumpHandler;
class TimelinePlayer;

// A boss whose death is a timeline, and nothing else: it blasts no fish, and what is counted up, heard or darkened
// meanwhile is up to its subclass. That names the timeline, and may take more from the room by `show`, which gives it
// back at the latest when the fish's life ends. One that is paid in blasts is a `ZQ_TimeLinePerformFish`.
class ZQ_TimeLineUIFish : public ZQ_SpecialAnimatedFish {
 public:
  Ref<TimeLineJumpHandler> mTimeLineJumpHandler;
  Ref<TimeLineEventHandler> mTimeLineEventHandler;
  Ref<GameObject> mTimeLineObj;
  Ref<TimelinePlayer> mTimeLinePlayable;
  std::string mTimeLineName;
  float mHideModelDelay = 2;  // seconds since the death, as is the next
  float mPlayTimeLineDelay = 4;

  ZQ_TimeLineUIFish();

  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void HandleDrop(int64_t iExtraMoney) override;
  void DeadUpdate() override;
  void Destory() override;
  void AddEventListener() override;
  void RemoveEventListener() override;

  // Whether this client shows the death.
  virtual bool CheckClientVisibility();
  // At the end marker, or at once where there is no timeline.
  virtual void OnTimeLineEnd(const EventTypes::TimeLineFishPerformEndEvent& data);
  virtual void HideFishObj();
  virtual void LoadTimeLine();
  virtual void PrepareTimeLine();
  virtual void PlayTimeLine();
  virtual void RecycleTimeLineObj();
  virtual void SetSendEvent();

  // The custom markers of its own timeline, for a subclass that listens to them.
  void OnReceiveCustomEvent(const EventTypes::TimeLineFishCustomEvent& data);
  virtual void OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data) {}

 protected:
  // For a subclass whose `Dead` needs the record of its kill. Where there is none, it has died without a show, and the
  // counter has got the gold.
  std::shared_ptr<SpecialFishInfo> TakeKillOrDiePlainly(bool bMan, int64_t iExtraMoney, int iDeadDelay);
  void HideBody();
  // Finds the parts of `mTimeLineObj`, and makes its markers name this fish.
  void AdoptTimeLine();

  TimelineShow show;

 private:
  bool diesPlainly_ = false;
};

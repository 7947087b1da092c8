#pragma once

#include <string>

#include "events/EventTypes.h"
#include "room/fish/FishLife.h"
#include "room/fish/IFishEntity.h"
#include "room/shows/MaskShare.h"

struct AreaBlast;
class TimeLineEventHandler;
class ZQ_GamePlayerNode;

// What the show of one dead fish takes from the room: listeners, delayed calls, its seat's count, the pop-up block, the
// music, the mask and a place among the cameras. Each is given back once, at the latest by `End`.
//   show.Begin(GetFishEntityData());
//   life.AtEnd({&show, &TimelineShow::End});
//   show.Listen<TimeLineFishPerformEndEvent>({this, &Boss::OnTimeLineEnd});
class TimelineShow : public Object {
 public:
  static const std::string kOpeningMusic;
  static const std::string kMiddleMusic;
  static constexpr float kMaskLingers = 0.5f;  // seconds

  // The owner's `CheckData`, if it has one: whether an event's fish type, main id and sub id are those of its fish.
  Callback<bool(const std::string&, const std::string&, const std::string&)> checkData;

  void Begin(const FishEntityData& fish);
  void End();
  const FishEntityData& Fish() const { return fish_; }

  // Makes the markers name this fish.
  void Stamp(TimeLineEventHandler* markers) const;
  bool IsOf(const std::string& fishType, const std::string& mainId, const std::string& subId) const;
  // Hears only the events that name this fish.
  template <class T>
  void Listen(Callback<void(const T&)> onEvent) {
    listeners_.Listen<T>({this, [this, onEvent](const T& event) {
                            if (Names(event)) onEvent(event);
                          }});
  }
  void StopListening() { listeners_.EndNow(); }
  // What the end marker would raise, for a show that has no timeline.
  EventTypes::TimeLineFishPerformEndEvent EndEvent() const;

  // No delay is shorter than a frame. The second kind isn't slowed with the game.
  void After(float seconds, Action call);
  void AfterRealTime(float seconds, Action call);
  void CancelDelays() { delays_.EndNow(); }

  // While a seat counts a show, its bonus games wait. Gives the seat's player, if it has one.
  Ref<ZQ_GamePlayerNode> CountAtSeat(int seat);
  // Also tells the room's music whether that seat has another show running.
  void ReleaseSeat();
  void BlockPopUps(bool block);

  // The killer's client reports what the blast reaches. If the killer has left, its score panel learns that the blast
  // has killed nothing. Tells whether it has been reported.
  bool Explode(int killerSeat, const AreaBlast& blast) const;

  // In place of what it played before.
  void PlayMusic(const std::string& name);
  // With a flourish, which outlasts `End`.
  void FinishMusic();

  // Darkens all that lies beneath the top fish.
  void ShowMask(bool shown);
  // Only if the timeline has exactly one camera, which it gives.
  Ref<Camera> StackCameraOf(GameObject* timeline);
  void UnstackCamera();

 private:
  bool Names(const TimeLineFishEvent& event) const { return Names(event.fishType, event.mainid, event.subid); }
  bool Names(const EventTypes::TimeLineFishCustomEvent& event) const {
    return Names(event.fishType, event.mainId, event.subId);
  }
  bool Names(const std::string& fishType, const std::string& mainId, const std::string& subId) const {
    return checkData ? checkData(fishType, mainId, subId) : IsOf(fishType, mainId, subId);
  }
  // Tells whether the seat has another show.
  bool LowerSeatCount();
  void StopMusic();

  FishEntityData fish_;
  FishLife listeners_;
  FishLife delays_;
  FishLife requests_;
  Ref<ZQ_GamePlayerNode> seat_;
  std::string music_;
  Ref<Camera> camera_;
  MaskShare mask_;
};

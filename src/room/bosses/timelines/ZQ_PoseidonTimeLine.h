#pragma once

#include "engine/motion/Tween.h"
#include "room/bosses/timelines/ZQ_TimeLinePerformFish.h"

// The sea god. His timeline's middle repeats, and blasts each time, until there is only the last burst left.
class ZQ_PoseidonTimeLine : public ZQ_TimeLinePerformFish {
 public:
  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void RegisterUpdateEvent() override;
  void HitUpdate() override;
  void AddEventListener() override;

 protected:
  void SetJumpFlow() override;
  void SetGoldPosition() override;
  void ShowBgMaskPanel(bool shown) override;
  void OnPerformStart(const EventTypes::TimeLineFishPerformStartEvent& data) override;
  void OnExplodingGold(const EventTypes::TimeLineFishGoldBoomEvent& data) override;
  void OnPerformEnd(const EventTypes::TimeLineFishPerformEndEvent& data) override;

 private:
  void LoopGold(const EventTypes::TimeLineFishPerformLoopEvent& data);
  void OnLastPerformStart(const EventTypes::TimeLineFishLastPerformStartEvent& data);
  void TimeLineCameraShakeStart(const EventTypes::TimeLineFishCameraShakeStartEvent& data);
  void TimeLineCameraShakeEnd(const EventTypes::TimeLineFishCameraShakeEndEvent& data);
  void LoopPlayAudio161();
  void StopSeq();
  void LetCamerasGo();

  Tween perSq;                 // repeats the sound of the sea
  bool leadsCameras_ = false;  // the room's follow that of the timeline
};

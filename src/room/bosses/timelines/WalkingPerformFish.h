#pragma once

#include <string>
#include <vector>

#include "room/bosses/timelines/ZQ_TimeLinePerformFish.h"

// Walks to and fro across a flat room, on legs of its own. Its row must say `LocalTrackFish`.
class WalkingPerformFish : public ZQ_TimeLinePerformFish {
 public:
  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void NormalUpdate() override;
  // At the depth of its layer.
  void SetPos();

 protected:
  // `speed` is the way of one step, and `stepsOfLeg` how long it must still live to begin another leg.
  WalkingPerformFish(std::vector<Vec3> headings, float speed, float stepsOfLeg);

  void HideFishObj() override;

  // One step of its way.
  void Walk();

 private:
  const std::vector<Vec3> headings_;
  const float speed_;
  const float stepsOfLeg_;
};

// Stops once on each leg, near the middle, to play a clip.
class PausingPerformFish : public WalkingPerformFish {
 public:
  bool canShowStandbyAnim = false;  // it hasn't stopped yet on this leg
  int specialIdleAnimTime = 0;      // steps that it stands
  int checkAnimTimer = 0;           // steps since it last stopped or went on
  int localTrackTimer = 0;          // steps that it has walked

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void NormalUpdate() override;
  void SetLocalTrackInfo(float fCutUpdate, float fSpeed) override;
  void UpdateLocalTrack() override;

 protected:
  struct Pause {
    std::vector<std::string> clips;  // the first is played, for as long as all of them last
    std::string sound;
    float reach;  // it stops no further from the middle
  };

  explicit PausingPerformFish(Pause pause);

  bool ShowSpecialUI() override;

 private:
  void SpicalIdelAnimCheck();
  void GoOn();
  void Stop();

  const Pause pause_;
  int legBegan_ = 0;
};

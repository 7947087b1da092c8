/*
 * Joins a pause flag and a speed factor to a fish class and turns both into one clip speed.
 * Pausing, continuing, hurrying and the two ice handlers all end in the same recalculation, so
 * none of them sets a speed that ignores the others.
 */
#pragma once

#include "engine/reflect/Replaceable.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishBase.h"

// For a fish whose clip also moves it: a pause holds the clip where it is, and once hurried the fish stays so.
template <class Base>
class PacedClips : public Base {
 public:
  bool bPause = false;
  int SpeedRate = 1;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override {
    REPLACEABLE(this, fishGeneralInfo, parentObj);
    if (!Base::SetFishInfo(fishGeneralInfo, parentObj)) return false;
    SpeedRate = 1;
    bPause = false;
    return true;
  }
  void HandleAddIceStatus() override {
    REPLACEABLE(this);
    Base::HandleAddIceStatus();
    SetClipSpeed();
  }
  void HandleRemoveIceStatus() override {
    REPLACEABLE(this);
    Base::HandleRemoveIceStatus();
    SetClipSpeed();
  }
  void PauseAnim() override {
    REPLACEABLE(this);
    bPause = true;
    SetClipSpeed();
  }
  void ContinueAni() override {
    REPLACEABLE(this);
    bPause = false;
    SetClipSpeed();
  }
  void FastAni(int speedRate) override {
    REPLACEABLE(this, speedRate);
    // The rate asked for doesn't count; only the next SetFishInfo brings the factor back to 1.
    SpeedRate = kHurried;
    SetClipSpeed();
  }

 protected:
  static constexpr float kClipSpeed = 0.5f;

 private:
  static constexpr int kHurried = 6;

  void SetClipSpeed() {
    // A pause wins over hurrying. With GetSpeed() at 1, a calm fish gets 0.5, a hurried one 6 *
    // 0.5 = 3, a paused one 0.
    const float rate = bPause ? 0 : static_cast<float>(SpeedRate);
    this->Animations().ChangeSpeed(*this, rate * kClipSpeed * this->GetSpeed());
  }
};

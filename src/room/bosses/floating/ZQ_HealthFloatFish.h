#pragma once

#include "room/bosses/floating/FloatingType.h"
#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

// A special fish whose prize is the extra gold of its kill.
class ZQ_HealthFloatFish : public ZQ_SpecialAnimatedFish {
 public:
  void ChangeFishType() override;
  void RevertFishType() override;
  std::string GetKey() override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;

 private:
  FloatingType type_;
};

// The same with battle cries.
class ZQ_HealthFloatFishWithAudio : public ZQ_HealthFloatFish {
 public:
  int playAudioDelay = 1200;  // steps between two cries
  int playAudioRate = 1;      // a draw from 0 to 9 up to this cries out
  float nextCanPlayAudioFrame = 0;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void SetStandbyEffShow(bool bShow) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;

 private:
  bool FeelsLikeCrying() const;
};

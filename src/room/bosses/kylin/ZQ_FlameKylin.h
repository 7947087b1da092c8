#pragma once

#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

// The flame kylin. It stays in the room while `ZQ_KirinUIPanel` lets fire rain.
class ZQ_FlameKylin : public ZQ_SpecialAnimatedFish {
 public:
  float m_destroyFrame = 0;  // in steps from its death
  float playDuration = 0;    // seconds

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void Init();
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void DeadUpdate() override;
  using ZQ_SpecialAnimatedFish::Status;
  void Status(FishStatus status) override;
  void HandleOutBoard() override;

 private:
  void OpenPanel();

  bool rains_ = false;
};

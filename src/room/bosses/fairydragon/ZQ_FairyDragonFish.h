#pragma once

#include "room/bosses/standby/ZQ_StandbyEffFish.h"

// The fairy dragon. It swims to and fro, and its prize is shown by three wheels (`ZQ_FairyDragonTurntablePanel`).
class ZQ_FairyDragonFish : public ZQ_StandbyEffFish {
 public:
  // Its own legs, which each life hands to the base.
  std::vector<Vec3> arrStartPos{{-11, -99.3f, 0}, {11, -99.3f, 0}};
  std::vector<Vec3> arrEndPos{{11, -99.3f, 0}, {-11, -99.3f, 0}};
  std::vector<Vec3> arrRot{{-35, 180, 0}, {-35, 180, 0}};
  float m_fSpeed = 0.04f;
  float m_fOneTrackFrame = 550;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleDrop(int64_t iExtraMoney) override;
  void NormalUpdate() override;
  bool GetIfNeedDeadScaleEff() override;
};

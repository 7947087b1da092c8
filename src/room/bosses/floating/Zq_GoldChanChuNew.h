#pragma once

#include "room/bosses/PacedClips.h"
#include "room/bosses/floating/FloatingType.h"

// The golden toad. It hops to and fro along the bottom, and rests between the hops.
class Zq_GoldChanChuNew : public PacedClips<ZQ_FishBase> {
 public:
  Ref<GameObject> m_effect;
  int jump = 0;  // the present hop
  int lastJump = 0;
  int oneJumpFram = 91;
  int moveFrame = 55;  // of a hop, before its rest

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  FishLayer GetSwimLayer() override;
  void ChangeFishType() override;
  void RevertFishType() override;
  std::string GetKey() override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void NormalUpdate() override;
  void FishOutBoardUpdate() override;
  void UpdateLocalTrack() override;
  void PlayMoveAni();

 private:
  // Of its present leg, in steps.
  float Progress() const;

  FloatingType type_;
};

#pragma once

#include "room/fish/StandbyCycle.h"
#include "room/fish/ZQ_FishBase.h"

// A fish that breaks its swimming with the clips "standby0", "standby1" and on, in turn.
class ZQ_Egg : public ZQ_FishBase, public StandbyCycle {
 public:
  static constexpr int MAX_ANGLE_RECORD = 10;

  // Times are reckoned in these units and counted in steps, which are longer, so a clip that doesn't loop ends first.
  static constexpr float kUnitsPerSecond = 50;

  int m_iCurAnimTime = 0;
  bool m_bSwim = true;    // not the base's
  int m_iCurAnimNum = 0;  // the next standby clip

  // For subclasses that lean into their turns.
  std::array<float, MAX_ANGLE_RECORD> fAngleRecords{};
  Vec3 lastMove{0};
  float fLastAngle = 0;
  int iCurAngleIndex = 0;
  float m_fAdjustRoationZ = 20;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void NormalUpdate() override;
  virtual void OnPlaySwimAnim();
  virtual void OnPlayStandbyAnim();
  virtual void AdjustRotation();
  bool IsNeedFaceToPlayer() const;
};

#pragma once

#include "room/backgrounds/ZQ_BaseBackGroundManager.h"

// The sky of the plane room: two copies of one template, which take turns behind the wave. The room is seen at a slant.
class ZQ_PlaneBGManager : public ZQ_SarvoBaseBGManager {
 public:
  static constexpr float leftStart = -2;  // "_left" of the parked one's material

  Ref<GameObject> m_curBg;
  Ref<GameObject> m_nextBg;
  Vec3 m_bgLeftPosition{0, -107, 4.99f};  // where that one is parked
  bool hadSet = false;                    // the two have been swapped in this change
  Ref<GameObject> m_changeEffect;

  void OnInit() override;
  void OnAdjustCamera() override;
  void OnChangeBg() override;
  bool HandleWave(int curTime) override;

  // A new copy; that of tollgate 1 has the second picture.
  Ref<GameObject> GetBg(int iTollGateId);
  void setPos();
  void backSound();

 private:
  void SoundTheWave();
  void ShowCurrent();
};

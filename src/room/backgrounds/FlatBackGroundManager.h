#pragma once

#include "room/backgrounds/ZQ_BaseBackGroundManager.h"

// What the rooms without a theme share: pictures that fill the view, and a wave that hides their change.
class FlatBackGroundManager : public ZQ_BaseBackGroundManager {
 public:
  void AdjustCameraBg() override;
  void LogicUpdate() override;

  // Puts it before the main camera, large enough to cover the view.
  void AutoScale(GameObject& go);
  virtual void HandleWave() = 0;
  void HandleBg();

 protected:
  void RollWave(GameObject& wave) const;
};

#pragma once

#include <string>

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

  static Ref<GameObject> MakeWave();
  static void StartWave(GameObject& wave);

 protected:
  // The object keeps its template loaded.
  static Ref<GameObject> Load(const std::string& key, GameObject* parent);
  void RollWave(GameObject& wave) const;
};

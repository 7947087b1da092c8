#pragma once

#include <string>
#include <vector>

#include "engine/scene/GameObject.h"

// Running lights round a frame of about 910 x 84. It makes its thirty lamps itself, out of its child "light".
class UILightSpot : public Component {
 public:
  float run_time = 0.6f;  // seconds between two steps
  int space_num = 3;      // one lamp in so many is lit
  int max_light = 30;     // this, `lightTag` and `start_light` are only kept for templates that set them
  std::string light_spr_name = "Sprite (1)";
  std::string dark_spr_name = "Sprite";
  std::string lightTag = "light_";
  int start_light = 1;
  int m_iIndex = 0;
  bool isTest = false;  // runs as soon as the lamps are made
  std::vector<Ref<GameObject>> m_lisLightObj;
  std::vector<Ref<GameObject>> m_lisDarkObj;

  // Clockwise from the top left corner.
  std::vector<Vec3> GetLightPos() const;
  // Hiding its object stops the lights until `startRun` is called again.
  void startRun();
  void stopRun();
  void RaceLamp();

  void Start() override;

 private:
  void MakeLamps();
};

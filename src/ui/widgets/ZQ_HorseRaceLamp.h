#pragma once

#include <string>
#include <vector>

#include "engine/scene/GameObject.h"

// Chaser lights. Its children are numbered from 0, a lit and a dark one for each lamp.
class ZQ_HorseRaceLamp : public Component {
 public:
  float run_time = 0.3f;  // between steps
  int space_num = 3;      // one lamp in so many is lit
  int max_light = 30;
  std::string light_spr_name = "light_spr";
  std::string dark_spr_name = "light_dark_spr";
  int m_iIndex = 0;
  std::vector<Ref<GameObject>> m_lisLightObj;
  std::vector<Ref<GameObject>> m_lisDarkObj;

  void Start() override;
  void OnEnable() override;
  void RaceLamp();
};

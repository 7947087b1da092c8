#pragma once

#include "engine/draw/ParticleSystem.h"

// The coins of a show: gold, or magic stones where one plays for energy.
class MoneyParticles : public ParticleSystem {
 public:
  void OnEnable() override;
};

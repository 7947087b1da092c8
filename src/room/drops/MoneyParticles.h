#pragma once

#include "engine/draw/ParticleSystem.h"

// The coins of a show, which pays for it in what the room is played for. Its template gives them as gold.
class MoneyParticles : public ParticleSystem {
 public:
  void OnEnable() override;
};

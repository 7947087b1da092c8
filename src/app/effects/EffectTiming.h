#pragma once

#include "app/util/Delay.h"

class ParticleSystem;

// Components with which a template delays its parts, or changes their speed.

// Shows its object late, each time that it is shown.
class Z1_Delay : public DelayBase {};

// Sets the speed of a fish's clips "swim0" and "dead0". They are on the child that is named like this object.
class AniSpeed : public Component {
 public:
  float speed = 0.5f;

  void Start() override;
};

// Keeps all clips of the first clip player on or below its object at `m_fAniSetSpeed`.
class AniSpeedControl : public Component {
 public:
  float m_fAniSetSpeed = 1;
  float m_fAniUseSpeed = 1;  // the speed that was applied last

  void Start() override { Apply(); }

 private:
  void Update() override;
  void Apply();
};

// Makes the particle system of its object run faster or slower, once.
class ParticleSpeed : public Component {
 public:
  float speed = 1;
  bool effect_children = false;  // also those of its direct children
  Ref<ParticleSystem> ps;        // the one that was changed last
  bool hadSet = false;

  void Start() override;

 private:
  void ApplyTo(GameObject& object);
};

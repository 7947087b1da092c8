#pragma once

#include "engine/scene/Component.h"

// A designer's note on an effect, for scripts to read.
class ParticleStartDelayItem : public Component {
 public:
  float m_delayTime = 0;
  bool m_Effective = false;
};

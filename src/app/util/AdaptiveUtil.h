#pragma once

#include "engine/scene/Component.h"

class Camera;

// Sizes an orthographic camera so that it shows the designed width on a screen of any shape.
class AdaptiveUtil : public Component {
 public:
  Ref<Camera> m_camera;
  float m_fOrthographicSize = 0;
  float m_fOrthographicAspect = 0;

  void InitOrthographic(float fSize, float fASpect);
  float GetOrthographicSize(float fAspect) const { return m_fOrthographicSize * m_fOrthographicAspect / fAspect; }

  void Start() override;
};

#pragma once

#include <memory>

#include "engine/scene/GameObject.h"

class LineRendererUtil {
 public:
  struct LineRendererCircle3DInfo {
    Color m_color;
    Vec3 m_startPoint{0};  // from the centre
    Vec3 m_direction{0};   // the point at angle a is the start point, turned by these Euler angles times a
  };

  class LineRendererItem : public Component {
   public:
    Action m_updateAction;

   private:
    void Update() override { m_updateAction(); }
  };

  // A new root object with a circle around it. Later changes of the info show, all but its colour.
  static Ref<GameObject> DrawCircle3D(std::shared_ptr<LineRendererCircle3DInfo> info);
};

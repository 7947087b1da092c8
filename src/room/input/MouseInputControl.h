#pragma once

#include "engine/core/Object.h"
#include "room/input/IInputControl.h"

// The pointer as it is, for every gun.
class MouseInputControl : public Object, public IInputControl {
 public:
  bool GetMouseButtonUp(int iMouseIndex, int m_iVirtualPos) override;
  bool GetMouseButtonDown(int iMouseIndex, int m_iVirtualPos) override;
  Vec3 GetMousePosition(int m_iVirtualPos) override;
};

#pragma once

#include "engine/core/Maths.h"

// Where a gun gets its pointer from. Buttons count from 0 to 2, and so do the guns of a split gun (`m_iVirtualPos`).
class IInputControl {
 public:
  virtual ~IInputControl() = default;
  // Both speak of this frame.
  virtual bool GetMouseButtonUp(int iMouseIndex, int m_iVirtualPos) = 0;
  virtual bool GetMouseButtonDown(int iMouseIndex, int m_iVirtualPos) = 0;
  // In screen pixels.
  virtual Vec3 GetMousePosition(int m_iVirtualPos) = 0;
};

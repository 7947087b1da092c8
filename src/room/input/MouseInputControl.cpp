/*
 * Answers from Input directly and keeps no state: the gun's index is ignored, so guns that ask in
 * the same frame get the same answer, and buttons other than 0 are neither pressed nor released.
 */
#include "room/input/MouseInputControl.h"

#include "engine/input/Input.h"
#include "engine/reflect/Replaceable.h"

// The pointer has one button.
bool MouseInputControl::GetMouseButtonUp(int iMouseIndex, int m_iVirtualPos) {
  REPLACEABLE(this, iMouseIndex, m_iVirtualPos);
  return iMouseIndex == 0 && Input::PointerUp();
}

bool MouseInputControl::GetMouseButtonDown(int iMouseIndex, int m_iVirtualPos) {
  REPLACEABLE(this, iMouseIndex, m_iVirtualPos);
  return iMouseIndex == 0 && Input::PointerDown();
}

Vec3 MouseInputControl::GetMousePosition(int m_iVirtualPos) {
  REPLACEABLE(this, m_iVirtualPos);
  return {Input::PointerPosition(), 0};
}

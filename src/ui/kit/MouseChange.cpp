/*
 * The pictures and the shown flag are static, so the static calls work without an instance. The
 * flag lets repeated calls leave the cursor alone.
 */
#include "ui/kit/MouseChange.h"

#include "engine/input/Cursor.h"

void MouseChange::Start() {
  m_mouseImage = mouseImage;
  m_mouseNullImage = mouseNullImage;
  Later(&MouseChange::DelayShowMouseIcon, 1);
}

void MouseChange::DelayShowMouseIcon() {
  Cursor::picture = m_mouseImage;
  m_curShow = true;
}

void MouseChange::ShowMouseIcon() {
  if (!std::exchange(m_curShow, true)) Cursor::picture = m_mouseImage;
}

void MouseChange::HideMouseIcon() {
  if (std::exchange(m_curShow, false)) Cursor::picture = m_mouseNullImage;
}

#include "lobby/backpack/CountDialog.h"

#include "engine/widgets/controls/UIButton.h"

void CountDialog::SetCount(int count, UIButton& fewer, UIButton& more) {
  fewer.SetInteractable(count > m_iMinProp);
  m_iCurPropNum = std::max(count, m_iMinProp);
  more.SetInteractable(m_iCurPropNum < m_iMaxPropNum);
  m_iCurPropNum = std::min(m_iCurPropNum, m_iMaxPropNum);
}

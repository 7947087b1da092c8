/*
 * Runs a panel's start steps once and switches the panel on or off without playing its tweens.
 */
#include "ui/framework/BasePanel.h"

void BasePanel::Start() {
  // The flag is set before the work, so a second call returns here, even one made from within
  // m_initCallBack.
  if (std::exchange(mBaseStarted, true)) return;
  if (m_bAutoRefleact) BindFields(m_bIncludeInactive ? Search::All : Search::Active, "LottLabScrollUtil");
  m_initCallBack(*this);
  BuildTweens();
}

void BasePanel::Show() {
  if (IsClosing()) {
    // The pending Hide must be cancelled, or it would close the panel again after this call has
    // shown it.
    CancelLater(&BasePanel::Hide);
    Hide();
  }
  bShow = true;
  gameObject->SetActive(true);
  m_status = ALREADY_ENTER_SCREEN;
}

void BasePanel::Hide() {
  bShow = false;
  gameObject->SetActive(false);
  m_status = ALREADY_LEAVE_SCREEN;
}

void BasePanel::AddClick(const std::vector<Ref<GameObject>>& objects) {
  for (const Ref<GameObject>& object : objects) AddClick(object);
}

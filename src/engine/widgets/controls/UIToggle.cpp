/*
 * Holds an on/off value, mirrors it in the checkmark and, in a group, switches the others off
 * before this one goes on.
 */
#include "engine/widgets/controls/UIToggle.h"

#include "engine/widgets/UIPanel.h"

void UIToggle::SetValue(bool value) {
  if (value == value_) return;
  if (value && group != 0) SwitchOthersOff();
  value_ = value;
  if (checkmark) checkmark->SetActive(value);
  onChange();
}

void UIToggle::Awake() {
  if (checkmark) checkmark->SetActive(value_);
}

// In a group a click only switches on, so the chosen one can't be clicked off.
void UIToggle::OnClick() { SetValue(group != 0 || !value_); }

void UIToggle::SwitchOthersOff() {
  const Ref<UIPanel> panel = gameObject->GetAbove<UIPanel>();
  GameObject& scope = panel ? *panel->gameObject : *gameObject->Root();
  for (const Ref<UIToggle>& other : scope.GetAllBelow<UIToggle>(Search::All)) {
    if (other && other != this && other->group == group) other->SetValue(false);
  }
}

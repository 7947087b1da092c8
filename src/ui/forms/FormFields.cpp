/*
 * Locks and unlocks form fields, chooses the field that gets the keyboard and reports complaints;
 * the three functions keep no state of their own and can be called in any order.
 */
#include "ui/forms/FormFields.h"

#include "engine/input/BoxCollider.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/controls/UIInput.h"
#include "ui/dialogs/ShowAlert.h"

namespace account_forms {

void SetLocked(UIInput& input, bool locked) {
  constexpr Color kGrey{0.6f, 0.66f, 0.72f, 1};
  input.SetEnabled(!locked);
  input.gameObject->Get<BoxCollider>()->SetEnabled(!locked);
  input.SetValue(input.GetValue());  // gives the text its usual colour
  // Has to come after the value is set again, because that step would paint over the grey.
  if (locked) input.label->SetColor(kGrey);
}

void TakeKeyboard(GameObject& form) {
  for (const Ref<UIInput>& field : form.GetAllBelow<UIInput>()) {
    if (field->Enabled()) return field->SetSelected(true);
  }
}

bool IsFine(const std::string& complaint) {
  if (!complaint.empty()) ShowAlert(complaint);
  return complaint.empty();
}

}  // namespace account_forms

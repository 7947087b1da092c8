#include "ui/forms/FormFields.h"

#include "data/rules/Minors.h"
#include "engine/input/BoxCollider.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/controls/UIInput.h"
#include "net/session/GameHeartBeat.h"
#include "ui/dialogs/ShowAlert.h"

namespace account_forms {

namespace {

bool IsMinor(const std::string& idNumber) { return rules::ComingOfAge(idNumber).LocalToUnixMs() > Clock::WallMs(); }

}  // namespace

void SetLocked(UIInput& input, bool locked) {
  constexpr Color kGrey{0.6f, 0.66f, 0.72f, 1};
  input.SetEnabled(!locked);
  input.gameObject->Get<BoxCollider>()->SetEnabled(!locked);
  input.SetValue(input.GetValue());  // gives the text its usual colour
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

void SendForOwner(const std::string& idNumber, MessageCallBack send) {
  if (!IsMinor(idNumber)) return send();
  ShowAlert(fmt::format("这张身份证的主人未满18周岁，每天只能玩{}分钟。确定用它认证吗？", rules::kMinutesADayForMinors),
            {.confirmed = send, .closable = true});
}

void TakeOwner(const UIInput& idNumber) {
  // A number that is known already is locked, and the login has told of its limit.
  if (!idNumber.Enabled() || idNumber.GetValue().empty()) return;
  if (IsMinor(idNumber.GetValue())) {
    GameHeartBeat::GetInstance()->StartFCM(rules::kMinutesADayForMinors);
  } else {
    GameHeartBeat::GetInstance()->StopFCM();
  }
}

}  // namespace account_forms

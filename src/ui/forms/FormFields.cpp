#include "ui/forms/FormFields.h"

#include "data/rules/Minors.h"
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
  if (locked) input.label->SetColor(kGrey);
}

bool IsFine(const std::string& complaint) {
  if (!complaint.empty()) ShowAlert(complaint);
  return complaint.empty();
}

bool IsMinor(const std::string& idNumber) { return rules::ComingOfAge(idNumber).LocalToUnixMs() > Clock::WallMs(); }

void SendForOwner(const std::string& idNumber, MessageCallBack send) {
  if (!IsMinor(idNumber)) return send();
  ShowAlert(fmt::format("这张身份证的主人未满18周岁，每天只能玩{}分钟。确定用它认证吗？", rules::kMinutesADayForMinors),
            {.confirmed = send, .closable = true});
}

}  // namespace account_forms

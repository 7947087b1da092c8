#include "lobby/account/binding/ZQ_LbIdentityModifyPanel.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "net/records/lobby/AccountRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/forms/FormFields.h"
#include "ui/kit/PanelSounds.h"

void ZQ_LbIdentityModifyPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce()) return;
  old_name_input->characterLimit = new_name_input->characterLimit = 14;
  old_idnumber_input->characterLimit = new_idnumber_input->characterLimit = 18;
  Hide();
}

void ZQ_LbIdentityModifyPanel::Show() {
  REPLACEABLE(this);
  BasePanel::Show();
  account_forms::TakeKeyboard(*gameObject);
  PlayButtonSound();
}

void ZQ_LbIdentityModifyPanel::ShowPanel(bool needExit) {
  REPLACEABLE(this, needExit);
  Show();
  bNeedExit = needExit;
}

void ZQ_LbIdentityModifyPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(confirm_btn)) SendIdentifyModify();
  if (!pressed.Is(alert_cancel_btn)) return;
  Hide();
  if (std::exchange(bNeedExit, false)) ZQ_AlertPanel::exitGameFun();
}

void ZQ_LbIdentityModifyPanel::SendIdentifyModify() {
  REPLACEABLE(this);
  const std::pair<Ref<UIInput>, const char*> fields[] = {{old_name_input, "旧姓名不能为空"},
                                                         {old_idnumber_input, "旧身份证不能为空"},
                                                         {new_name_input, "新姓名不能为空"},
                                                         {new_idnumber_input, "新身份证不能为空"}};
  for (const auto& [input, complaint] : fields) {
    if (!account_forms::IsFine(input->GetValue().empty() ? complaint : "")) return;
  }
  ZQ_LbHttpMsgReq::SendReBindIdCardReq({.oldRealName = old_name_input->GetValue(),
                                        .oldIdCrad = old_idnumber_input->GetValue(),
                                        .newRealName = new_name_input->GetValue(),
                                        .newIdCrad = new_idnumber_input->GetValue()});
}

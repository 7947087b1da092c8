#include "lobby/account/binding/ZQ_LbBindaccountPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "lobby/account/binding/ZQ_PicVerificationCodePanel.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/forms/FormFields.h"
#include "ui/forms/ZQ_RegexHelper.h"
#include "ui/kit/PanelSounds.h"

void ZQ_LbBindaccountPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{}, Fade{.method = kLinear})) return;
  Init();
  BasePanel::Hide();
}

void ZQ_LbBindaccountPanel::Init() {
  REPLACEABLE(this);
  ResumeCountdown();
  if (ZQ_GlobalData::g_fillPhoneNum.empty()) return;
  phonenumber_input->SetValue(ZQ_GlobalData::g_fillPhoneNum);
  phonenumber_input->SetEnabled(false);
}

void ZQ_LbBindaccountPanel::Show() {
  REPLACEABLE(this);
  Clean();
  Init();
  EnterScene();
  account_forms::TakeKeyboard(*gameObject);
}

void ZQ_LbBindaccountPanel::Hide() {
  REPLACEABLE(this);
  LeaveScene();
}

void ZQ_LbBindaccountPanel::Clean() {
  REPLACEABLE(this);
  phonenumber_input->SetValue("");
  verification_input->SetValue("");
  phonenumber_input->SetEnabled(true);
}

void ZQ_LbBindaccountPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(alert_cancel_btn)) OnCancelClick();
  if (pressed.Is(alert_confirm_btn)) OnConfirmClick();
  if (pressed.Is(alert_code_btn)) OnCodeClick();
}

void ZQ_LbBindaccountPanel::OnCancelClick() {
  REPLACEABLE(this);
  PlayButtonSound();
  LeaveScene();
}

void ZQ_LbBindaccountPanel::OnConfirmClick() {
  REPLACEABLE(this);
  PlayButtonSound();
  const std::string& phone = phonenumber_input->GetValue();
  if (!account_forms::IsFine(ZQ_RegexHelper::CheckPhoneNumber(phone))) return;
  ZQ_LbHttpMsgReq::bindPcUserId(phone, verification_input->GetValue());
}

void ZQ_LbBindaccountPanel::OnCodeClick() {
  REPLACEABLE(this);
  PlayButtonSound();
  if (!account_forms::IsFine(ZQ_RegexHelper::CheckPhoneNumber(phonenumber_input->GetValue()))) return;
  ZQ_PicVerificationCodePanel::GetInstatnce()->Display({this, &ZQ_LbBindaccountPanel::CallbackInputPicVerificationCode},
                                                       {});
}

void ZQ_LbBindaccountPanel::CallbackInputPicVerificationCode(const std::string& sessionId, const std::string& code) {
  REPLACEABLE(this, sessionId, code);
  SendCodeTo(phonenumber_input->GetValue(), sessionId, code);
}

std::string ZQ_LbBindaccountPanel::WaitText() const { return fmt::format("{}s", cdSeconds); }

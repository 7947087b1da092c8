#include "lobby/account/safety/PasswordForms.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/forms/ZQ_RegexHelper.h"
#include "ui/framework/PanelRecipe.h"

void PasswordForm::ClosePanel() {
  REPLACEABLE(this);
  BasePanel::Hide();
  Clear();
}

void PasswordForm::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(confirm_btn)) Confirm();
  if (pressed.Is(alert_code_btn)) GetSmsCode();
  if (pressed.Is(alert_cancel_btn)) Cancel();
}

void PasswordForm::GetSmsCode() {
  REPLACEABLE(this);
  AskForCode();
}

void PasswordForm::Confirm() {
  REPLACEABLE(this);
  Send();
}

void PasswordForm::Cancel() {
  ClosePanel();
  LeaveSecurity();
}

void PasswordForm::OnConfirmed() { ShowAlert(SuccessText(), {.then = {this, &PasswordForm::ClosePanel}}); }

std::string PasswordForm::NewPasswordComplaint(const UIInput& password) const {
  const bool isRepeated = re_password_input->GetValue() == password.GetValue();
  return FirstOf({ZQ_RegexHelper::CheckVoskPassword(password.GetValue()), isRepeated ? "" : "两次设置的密码不一致"});
}

Ref<ZQ_LbChangePassWordPanel> ZQ_LbChangePassWordPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbChangePassWordPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

std::string ZQ_LbChangePassWordPanel::SmsUrl(const std::string& phone) const {
  return SessionUrl("sendMessageCodeM.do?", {{"phone", phone}, {"codeType", std::to_string(SmsCodeType())}});
}

std::string ZQ_LbChangePassWordPanel::FirstComplaint() const {
  return FirstOf({old_password_input->GetValue().empty() ? "请输入旧密码" : "",
                  NewPasswordComplaint(*new_password_input), CodeComplaint()});
}

std::string ZQ_LbChangePassWordPanel::ConfirmUrl() const {
  return SessionUrl("modPwd.do?", WithCode({{"oldPassword", old_password_input->GetValue()},
                                            {"password", new_password_input->GetValue()},
                                            {"confirmPassword", re_password_input->GetValue()}}));
}

Ref<ZQ_LbResetPassWordPanel> ZQ_LbResetPassWordPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbResetPassWordPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

std::string ZQ_LbResetPassWordPanel::SmsUrl(const std::string& phone) const {
  return PageUrl("sendMessageCodeF.do?", {{"nickName", account_input->GetValue()},
                                          {"phone", phone},
                                          {"identityCard", idCard_input->GetValue()},
                                          {"codeType", std::to_string(SmsCodeType())}});
}

std::string ZQ_LbResetPassWordPanel::PhoneComplaint() const {
  return phone_number_input->GetValue().empty() ? "请输入手机号!" : "";
}

std::string ZQ_LbResetPassWordPanel::FirstComplaint() const {
  return FirstOf({ZQ_RegexHelper::CheckForgetAccount(account_input->GetValue()),
                  ZQ_RegexHelper::CheckName(realName_input->GetValue()),
                  ZQ_RegexHelper::CheckIDNumber(idCard_input->GetValue()), NewPasswordComplaint(*new_password_input),
                  CodeComplaint()});
}

std::string ZQ_LbResetPassWordPanel::ConfirmUrl() const {
  return PageUrl("forgetp.do?", WithCode({{"nickName", account_input->GetValue()},
                                          {"realName", realName_input->GetValue()},
                                          {"identityCard", idCard_input->GetValue()},
                                          {"password", new_password_input->GetValue()},
                                          {"confirmPassword", re_password_input->GetValue()}}));
}

Ref<ZQ_LbSetSecondPassWordPanel> ZQ_LbSetSecondPassWordPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbSetSecondPassWordPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

// What was typed is there again when the form next opens.
void ZQ_LbSetSecondPassWordPanel::Cancel() {
  BasePanel::Hide();
  LeaveSecurity();
}

std::string ZQ_LbSetSecondPassWordPanel::FirstComplaint() const {
  return FirstOf({NewPasswordComplaint(*password_input), CodeComplaint()});
}

std::string ZQ_LbSetSecondPassWordPanel::ConfirmUrl() const {
  return SessionUrl("handlePresentPassword.do?", WithCode({{"presentPwd", password_input->GetValue()}}));
}

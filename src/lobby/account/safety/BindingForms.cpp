#include "lobby/account/safety/BindingForms.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "net/session/GameHeartBeat.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/forms/ZQ_RegexHelper.h"
#include "ui/framework/PanelRecipe.h"

void BindingForm::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(alert_code_btn)) OnClickCodeBtn();
  if (pressed.Is(confirm_btn)) OnClickConfirmBtn();
  if (!pressed.Is(alert_cancel_btn)) return;
  LeaveSecurity();
  BasePanel::Hide();
}

void BindingForm::OnClickCodeBtn() {
  REPLACEABLE(this);
  AskForCode();
}

void BindingForm::OnClickConfirmBtn() {
  REPLACEABLE(this);
  Send();
}

Ref<ZQ_LbSetBindPanel> ZQ_LbSetBindPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbSetBindPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

std::string ZQ_LbSetBindPanel::FirstComplaint() const {
  return FirstOf({ZQ_RegexHelper::CheckName(name_input->GetValue()),
                  ZQ_RegexHelper::CheckIDNumber(id_number_input->GetValue()), CodeComplaint()});
}

std::string ZQ_LbSetBindPanel::ConfirmUrl() const {
  return SessionUrl("bindUserInfo.do?",
                    WithCode({{"realName", name_input->GetValue()}, {"identityCard", id_number_input->GetValue()}}));
}

void ZQ_LbSetBindPanel::TakeBinding() {
  ZQ_GlobalData::IsBind = true;
  ZQ_GlobalData::bNeedExit = false;
  ZQ_GlobalData::g_fillPhoneNum = phone_number_input->GetValue();
  GameHeartBeat::GetInstance()->StopFCM();
}

void ZQ_LbSetBindPanel::OnConfirmed() {
  TakeBinding();
  ShowAlert("绑定成功", {.then = {this, &ZQ_LbSetBindPanel::ClosePanel}});
}

Ref<ZQ_LbUnBindPanel> ZQ_LbUnBindPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbUnBindPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

void ZQ_LbUnBindPanel::ShowPanel() {
  REPLACEABLE(this);
  Clear();
  Open();
}

std::string ZQ_LbUnBindPanel::FirstComplaint() const {
  return FirstOf({ZQ_RegexHelper::CheckIDNumber(id_number_input->GetValue()), CodeComplaint()});
}

// The query has always begun with a stray "&".
std::string ZQ_LbUnBindPanel::ConfirmUrl() const {
  return SessionUrl("unBindUserInfo.do?&", WithCode({{"identityCard", id_number_input->GetValue()}}));
}

void ZQ_LbUnBindPanel::OnConfirmed() {
  ZQ_GlobalData::IsBind = false;
  BasePanel::Hide();
  ZQ_LbChangeBindPanel::GetInstance()->ShowPanel();
}

Ref<ZQ_LbChangeBindPanel> ZQ_LbChangeBindPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbChangeBindPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

void ZQ_LbChangeBindPanel::ShowPanel() {
  REPLACEABLE(this);
  Clear();
  Open();
}

void ZQ_LbChangeBindPanel::OnConfirmed() {
  TakeBinding();
  BasePanel::Hide();
  ShowAlert("更换绑定成功");
}

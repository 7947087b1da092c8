#include "lobby/account/binding/ZQ_Perfectdata1Panel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "lobby/account/binding/ZQ_LbIdentityModifyPanel.h"
#include "lobby/account/binding/ZQ_PicVerificationCodePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/forms/FormFields.h"
#include "ui/forms/ZQ_RegexHelper.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/Widgets.h"

namespace {

constexpr float kRewardXWithTwo = 65;

}  // namespace

void ZQ_Perfectdata1Panel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{}, Fade{.method = kLinear})) return;
  Init();
  BasePanel::Hide();
  LimitInputs();
}

std::vector<Ref<UIInput>> ZQ_Perfectdata1Panel::Inputs() const {
  return {account_input, password1_input, password2_input,   nickname_input,
          name_input,    idnumber_input,  phonenumber_input, verification_input};
}

void ZQ_Perfectdata1Panel::LimitInputs() {
  account_input->characterLimit = name_input->characterLimit = 14;
  password1_input->characterLimit = password2_input->characterLimit = 16;
  idnumber_input->characterLimit = 18;
  phonenumber_input->characterLimit = 11;
  nickname_input->characterLimit = 12;
  verification_input->characterLimit = 4;
  for (const auto& input : {name_input, idnumber_input, verification_input, nickname_input}) {
    input->gameObject->Find<UILabel>("Label02")->SetMaxLines(1);
  }
}

void ZQ_Perfectdata1Panel::Show() {
  REPLACEABLE(this);
  Clean();
  Init();
  EnterScene();
  account_forms::TakeKeyboard(*gameObject);
}

void ZQ_Perfectdata1Panel::Hide() {
  REPLACEABLE(this);
  LeaveScene();
}

void ZQ_Perfectdata1Panel::Clean() {
  REPLACEABLE(this);
  for (const Ref<UIInput>& input : Inputs()) {
    input->SetValue("");
    SetInputEnable(*input, true);
  }
}

void ZQ_Perfectdata1Panel::Init() {
  REPLACEABLE(this);
  ResumeCountdown();
  if (ZQ_GlobalData::CheckIsThirdAgent()) {
    singleGoods2->SetVisible(false);
    singleGoods3->SetVisible(false);
    SetX(*singleGoods0->gameObject, -kRewardXWithTwo);
    SetX(*singleGoods1->gameObject, kRewardXWithTwo);
  }
  FillName();
  if (!ZQ_GlobalData::g_fillPhoneNum.empty()) Fill(*phonenumber_input, ZQ_GlobalData::g_fillPhoneNum);
  FillIdentity();
}

void ZQ_Perfectdata1Panel::Fill(UIInput& input, const std::string& value) {
  input.SetValue(value);
  SetInputEnable(input, false);
}

// A named account keeps its password, so those fields only hold something that passes for one.
void ZQ_Perfectdata1Panel::FillName() {
  const std::string& userName = ZQ_GlobalData::g_szUserName;
  if (ZQ_GlobalData::CheckIsTouristAccount(userName)) return;
  Fill(*account_input, userName);
  for (const auto& password : {password1_input, password2_input}) {
    if (ZQ_GlobalData::CheckIsOneKeyLoginAccount(userName)) {
      password->SetValue("");
      SetInputEnable(*password, true);
    } else {
      Fill(*password, Settings::Get("placeholder_password"));
    }
  }
}

void ZQ_Perfectdata1Panel::FillIdentity() {
  const std::string& idNumber = ZQ_GlobalData::g_fillIdCard;
  if (!ZQ_GlobalData::g_fillRealName.empty()) {
    Fill(*name_input, ZQ_GlobalData::g_fillRealName);
    if (!idNumber.empty()) Fill(*idnumber_input, ZQ_GlobalData::CoverIdNumber(idNumber));
  }
  const bool canChange = ZQ_GlobalData::identityType != 1 && str::Length(idNumber) > 1;
  change_btn->SetVisible(canChange);
  if (!canChange) SetX(*alert_confirm_btn->gameObject, 0);
}

void ZQ_Perfectdata1Panel::SetInputEnable(UIInput& input, bool enable) {
  REPLACEABLE(this, input, enable);
  account_forms::SetLocked(input, !enable);
}

void ZQ_Perfectdata1Panel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Get<UIButton>()) PlayButtonSound();
  if (pressed.Is(alert_cancel_btn)) LeaveScene();
  if (pressed.Is(change_btn)) ChangeIdentity();
  if (pressed.Is(alert_code_btn)) AskForCode();
  if (pressed.Is(alert_confirm_btn)) Confirm();
}

void ZQ_Perfectdata1Panel::ChangeIdentity() {
  lobby::Lobby().IdentityModifyPanel()->Show();
  LeaveScene();
}

void ZQ_Perfectdata1Panel::AskForCode() {
  if (!account_forms::IsFine(ZQ_RegexHelper::CheckPhoneNumber(phonenumber_input->GetValue()))) return;
  ZQ_PicVerificationCodePanel::GetInstatnce()->Display({this, &ZQ_Perfectdata1Panel::CallbackInputPicVerificationCode},
                                                       {});
}

void ZQ_Perfectdata1Panel::CallbackInputPicVerificationCode(const std::string& sessionId, const std::string& code) {
  REPLACEABLE(this, sessionId, code);
  SendCodeTo(phonenumber_input->GetValue(), sessionId, code);
}

std::string ZQ_Perfectdata1Panel::FirstComplaint() const {
  using Rules = ZQ_RegexHelper;
  const std::string& password = password1_input->GetValue();
  std::string complaint;
  if (account_input->Enabled()) complaint = Rules::CheckVoskAccount(account_input->GetValue());
  if (complaint.empty()) complaint = Rules::CheckVoskPassword(password);
  if (complaint.empty() && password != password2_input->GetValue()) complaint = "两次密码输入不一致，请您重新输入！";
  if (complaint.empty()) complaint = Rules::CheckName(name_input->GetValue());
  if (complaint.empty() && ZQ_GlobalData::g_fillIdCard.empty()) {
    complaint = Rules::CheckIDNumber(idnumber_input->GetValue());
  }
  if (complaint.empty()) complaint = Rules::CheckPhoneNumber(phonenumber_input->GetValue());
  if (complaint.empty()) complaint = Rules::CheckNickname(nickname_input->GetValue());
  return complaint;
}

void ZQ_Perfectdata1Panel::Confirm() {
  if (!account_forms::IsFine(FirstComplaint())) return;
  const std::string& knownIdNumber = ZQ_GlobalData::g_fillIdCard;
  sentPhone_ = phonenumber_input->GetValue();
  ZQ_LbHttpMsgReq::SendFillAccountReq(nickname_input->GetValue(), password1_input->GetValue(), name_input->GetValue(),
                                      knownIdNumber.empty() ? idnumber_input->GetValue() : knownIdNumber,
                                      verification_input->GetValue(), sentPhone_, account_input->GetValue());
}

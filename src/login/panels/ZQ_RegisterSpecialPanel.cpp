/*
 * Runs the registration form. Each showing empties the fields and asks for a picture code; the
 * confirm button then either sends the entries or shows the first complaint in the login's message
 * box. The state of the picture lives in the shared `PicVerificationCode`: a request raises
 * `bGettingServerCode`, and the routines here wait frame by frame until it has fallen before they
 * draw the picture or use its session.
 */
#include "login/panels/ZQ_RegisterSpecialPanel.h"

#include "data/global/DeviceTag.h"
#include "engine/host/Settings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "login/ZQ_LoginCommand.h"
#include "login/panels/ZQ_LoginTipPanel.h"
#include "net/http/InvokeHelper.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/forms/PicVerificationCode.h"
#include "ui/forms/ZQ_RegexHelper.h"
#include "ui/kit/PanelSounds.h"

namespace {

// The session id is read at the moment of sending, so `code` has to be the text of the picture
// whose session is stored by then.
void SendRegistration(const std::string& account, const std::string& password, const std::string& name,
                      const std::string& idNumber, const std::string& code) {
  ZQ_LoginCommand::bRegisterAutoLogin = true;
  ZQ_LbHttpMsgReq::SendRegWithDetail(account, password, name, idNumber, DeviceTag(),
                                     PicVerificationCode::Shared().sessionId, code);
}

void RequestPicture() {
  // `std::exchange` raises the flag and returns its old value, so a second call during a request
  // sends nothing. Whoever handles the reply has to lower the flag, or the waiting routines go on
  // for good.
  if (!std::exchange(PicVerificationCode::Shared().bGettingServerCode, true)) {
    ZQ_LbHttpMsgReq::GetPictureVerificationCodeReq();
  }
}

// Where the code of every picture is fixed, nobody has to read one.
Routine RegisterTester(std::string account) {
  const PicVerificationCode& picture = PicVerificationCode::Shared();
  RequestPicture();
  while (picture.bGettingServerCode) co_await Wait::NextFrame();
  // Only after the wait, since the session id that is sent along belongs to the picture that has
  // just come.
  SendRegistration(account, Settings::Get("test_password"), Settings::Get("test_real_name"),
                   Settings::Get("test_id_number"), Settings::Get("picture_code"));
}

}  // namespace

void ZQ_RegisterSpecialPanel::Awake() {
  REPLACEABLE(this);
  WidgetSingletonPanel::Awake();
  verification_code->SetVisible(false);
  // The size is taken before a picture is drawn here, and `RefreshCode` hands the same two numbers
  // over for each picture.
  iPicCodeWidth = verification_code->Width();
  iPicCodeHeight = verification_code->Height();
  SetInputRestraint();
}

void ZQ_RegisterSpecialPanel::SetInputRestraint() {
  REPLACEABLE(this);
  for (const auto& input : {account_input, name_input, idnumber_input}) {
    input->gameObject->Find<UILabel>("Label01")->SetMaxLines(1);
  }
  account_input->characterLimit = 14;
  // Both fields need the same limit: with a shorter second one, a long password could never be
  // repeated.
  password1_input->characterLimit = password2_input->characterLimit = 16;
  name_input->characterLimit = 14;
  idnumber_input->characterLimit = 18;
  verification_code_input->characterLimit = 4;
}

void ZQ_RegisterSpecialPanel::Show() {
  REPLACEABLE(this);
  WidgetSingletonPanel::Show();
  Clean();
  OnGetVerificationCode();
}

void ZQ_RegisterSpecialPanel::Clean() {
  REPLACEABLE(this);
  for (const auto& input : {account_input, password1_input, password2_input, name_input, idnumber_input}) {
    input->SetValue("");
  }
}

void ZQ_RegisterSpecialPanel::OnGetVerificationCode() {
  REPLACEABLE(this);
  // What was typed belonged to the earlier picture. `Clean` leaves this field out, because `Show`
  // calls this method right after it.
  verification_code_input->SetValue("");
  RequestPicture();
  // Also for a request that is under way, since hiding the panel has ended the routine that waited for it.
  StopRoutine(&ZQ_RegisterSpecialPanel::RefreshCode);
  StartRoutine(&ZQ_RegisterSpecialPanel::RefreshCode);
}

Routine ZQ_RegisterSpecialPanel::RefreshCode() {
  const PicVerificationCode& picture = PicVerificationCode::Shared();
  while (picture.bGettingServerCode) co_await Wait::NextFrame();
  picture.ShowOn(*verification_code, iPicCodeWidth, iPicCodeHeight);
}

void ZQ_RegisterSpecialPanel::OnClickGo(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(verification_code)) {
    OnGetVerificationCode();
  } else if (go.Is(alert_confirm_btn)) {
    PlayButtonSound();
    Register();
  } else if (go.Is(alert_cancel_btn)) {
    PlayButtonSound();
    Hide();
  }
}

std::string ZQ_RegisterSpecialPanel::FirstComplaint() const {
  const std::string& password = password1_input->GetValue();
  // Each check runs only while there is no complaint yet, so the order decides what the player
  // reads: a bad account together with two different passwords reports the account alone.
  std::string complaint = ZQ_RegexHelper::CheckVoskAccount(account_input->GetValue());
  if (complaint.empty()) complaint = ZQ_RegexHelper::CheckVoskPassword(password);
  if (complaint.empty() && password != password2_input->GetValue()) complaint = "密码输入不一致";
  if (complaint.empty()) complaint = ZQ_RegexHelper::CheckName(name_input->GetValue());
  if (complaint.empty()) complaint = ZQ_RegexHelper::CheckIDNumber(idnumber_input->GetValue());
  // The code is only tested for being there; a wrong one passes this method.
  if (complaint.empty() && verification_code_input->GetValue().empty()) complaint = "请输入验证码";
  return complaint;
}

void ZQ_RegisterSpecialPanel::Register() {
  if (const std::string complaint = FirstComplaint(); !complaint.empty()) {
    return ZQ_LoginTipPanel::GetInstance()->Display(complaint);
  }
  // The form is neither emptied nor hidden here, so the entries stay while the request is under
  // way.
  SendRegistration(account_input->GetValue(), password1_input->GetValue(), name_input->GetValue(),
                   idnumber_input->GetValue(), verification_code_input->GetValue());
}

void ZQ_RegisterSpecialPanel::CreateNewUserForDebugTool(const std::string& nickName) {
  REPLACEABLE(nickName);
  // A static method has no panel to run the routine on, so the helper runs it. `RegisterTester`
  // takes the name by value, which keeps a copy alive after this call returns. The name goes out
  // without the checks of `FirstComplaint`.
  InvokeHelper::inst()->StartRoutine(RegisterTester(nickName));
}

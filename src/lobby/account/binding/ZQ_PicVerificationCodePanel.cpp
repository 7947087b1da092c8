#include "lobby/account/binding/ZQ_PicVerificationCodePanel.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/forms/FormFields.h"
#include "ui/forms/PicVerificationCode.h"
#include "ui/framework/PanelRecipe.h"

namespace {

bool IsOnItsWay() { return ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::GET_PICTURE_VERIFICATION_CODE); }

}  // namespace

Ref<ZQ_PicVerificationCodePanel> ZQ_PicVerificationCodePanel::GetInstatnce() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_PicVerificationCodePanel", .anchors = {"Anchor"}}.Instance(m_instance);
}

void ZQ_PicVerificationCodePanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce()) return;
  iPicCodeWidth = pic_verification_code->Width();
  iPicCodeHeight = pic_verification_code->Height();
  Hide();
}

void ZQ_PicVerificationCodePanel::Display(ConfirmCallBack confirm, Action cancel) {
  REPLACEABLE(this, confirm, cancel);
  Show();
  code_input->SetSelected(true);
  confirmCallBack = confirm;
  cancelCallBack = cancel;
  FetchPicture();
}

void ZQ_PicVerificationCodePanel::FetchPicture() {
  code_input->SetValue("");
  // The mark alone may be that of a request which was lost while the panel was closed.
  PicVerificationCode::Shared().bGettingServerCode = true;
  if (!IsOnItsWay()) ZQ_LbHttpMsgReq::GetPictureVerificationCodeReq();
  // Also for a request that is under way, since closing the panel has ended the routine that waited for it.
  StopRoutine(&ZQ_PicVerificationCodePanel::ShowPicture);
  StartRoutine(&ZQ_PicVerificationCodePanel::ShowPicture);
}

Routine ZQ_PicVerificationCodePanel::ShowPicture() {
  PicVerificationCode& picture = PicVerificationCode::Shared();
  while (picture.bGettingServerCode) {
    co_await Wait::NextFrame();
    if (picture.bGettingServerCode && !IsOnItsWay()) picture.GiveUp();
  }
  picture.ShowOn(*pic_verification_code, iPicCodeWidth, iPicCodeHeight);
}

void ZQ_PicVerificationCodePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(pic_verification_code)) FetchPicture();
  if (pressed.Is(confirm_btn)) Confirm();
  if (!pressed.Is(close_btn)) return;
  Hide();
  cancelCallBack();
}

void ZQ_PicVerificationCodePanel::Confirm() {
  const std::string code = code_input->GetValue();
  if (!account_forms::IsFine(code.empty() ? "请输入验证码" : "")) return;
  confirmCallBack(PicVerificationCode::Shared().sessionId, code);
  Hide();
}

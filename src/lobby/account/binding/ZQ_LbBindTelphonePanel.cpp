#include "lobby/account/binding/ZQ_LbBindTelphonePanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/forms/FormFields.h"
#include "ui/forms/ZQ_RegexHelper.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"

Ref<ZQ_LbBindTelphonePanel> ZQ_LbBindTelphonePanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbBindTelphonePanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

void ZQ_LbBindTelphonePanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce()) return;
  Init();
  Hide();
}

void ZQ_LbBindTelphonePanel::Init() {
  REPLACEABLE(this);
  ResumeCountdown();
  if (ZQ_GlobalData::g_fillPhoneNum.empty()) return;
  bd_tel->SetValue(ZQ_GlobalData::g_fillPhoneNum);
  account_forms::SetLocked(*bd_tel, true);
}

void ZQ_LbBindTelphonePanel::DisPlay(bool state) {
  REPLACEABLE(this, state);
  if (!state) return Hide();
  Show();
  if (bd_tel->Enabled()) bd_tel->SetValue("");
  bd_code->SetValue("");
  account_forms::TakeKeyboard(*gameObject);
}

void ZQ_LbBindTelphonePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(btn_close)) Close();
  if (pressed.Is(btn_yzm)) OnGetCode();
  if (pressed.Is(btn_queren)) OnConfirm();
}

void ZQ_LbBindTelphonePanel::Close() {
  DisPlay(false);
  PlayPanelCloseSound();
  lobby::Lobby().EnterNewcomerRoomIfGuided();
}

bool ZQ_LbBindTelphonePanel::CheckPhoneNum() {
  REPLACEABLE(this);
  const std::string& phone = bd_tel->GetValue();
  return account_forms::IsFine(phone.empty() ? "手机号不能为空!" : ZQ_RegexHelper::CheckPhoneNumber(phone));
}

void ZQ_LbBindTelphonePanel::OnGetCode() {
  REPLACEABLE(this);
  if (CheckPhoneNum()) CallbackInputPicVerificationCode("", "");
}

void ZQ_LbBindTelphonePanel::CallbackInputPicVerificationCode(const std::string& sessionId, const std::string& code) {
  REPLACEABLE(this, sessionId, code);
  SendCodeTo(bd_tel->GetValue(), sessionId, code);
}

void ZQ_LbBindTelphonePanel::OnConfirm() {
  REPLACEABLE(this);
  if (!CheckPhoneNum()) return;
  sentPhone_ = bd_tel->GetValue();
  ZQ_LbHttpMsgReq::SendBindTelphoneReq(sentPhone_, bd_code->GetValue());
}

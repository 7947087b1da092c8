#include "lobby/account/safety/ZQ_LbProtocolPanel.h"

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "engine/widgets/controls/UIToggle.h"
#include "login/ZQ_UserInfoArchive.h"
#include "platform/PlatformAPI.h"
#include "platform/WebView.h"
#include "requests/AwaitedPage.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/forms/FormFields.h"
#include "ui/forms/ZQ_RegexHelper.h"
#include "ui/kit/PanelSounds.h"

void ZQ_LbProtocolPanel::Start() {
  REPLACEABLE(this);
  if (bStarted) return;
  for (const auto& [page, name] : {std::pair(&privacy_root, "privacy_root"), std::pair(&tip_root, "tip_root"),
                                   std::pair(&identity_root, "identity_root"), std::pair(&phone_root, "phone_root"),
                                   std::pair(&delete_root, "delete_root")}) {
    *page = gameObject->FindDeep(name);
    (*page)->SetActive(true);  // only the fields of active pages bind
  }
  StartOnce(Grow{}, Fade{.method = kLinear});
  Hide();
}

void ZQ_LbProtocolPanel::EnterScene() {
  REPLACEABLE(this);
  private_check->SetValue(true);
  tip_check->SetValue(false);
  DisplayPrivacy();
  deleteAccount_lab->SetVisible(true);
  SafetyPanel::EnterScene();
}

void ZQ_LbProtocolPanel::ShowPage(const Ref<GameObject>& page, const char* title) {
  for (const Ref<GameObject>& root : {privacy_root, tip_root, identity_root, phone_root, delete_root}) {
    root->SetActive(root == page);
  }
  tips->SetText(title);
}

void ZQ_LbProtocolPanel::DisplayPrivacy() {
  REPLACEABLE(this);
  ShowPage(privacy_root, "用户协议与隐私政策");
}

void ZQ_LbProtocolPanel::DisplayDeleteTip() {
  REPLACEABLE(this);
  ShowPage(tip_root, "阅读账号注销协议");
}

void ZQ_LbProtocolPanel::DisplayCheckIdentity() {
  REPLACEABLE(this);
  if (!tip_check->GetValue()) return ShowAlert("请先同意账号注销协议");
  id_input->SetValue("");
  name_input->SetValue("");
  ShowPage(identity_root, "验证本账号实名认证时的信息");
  name_input->SetSelected(true);
}

void ZQ_LbProtocolPanel::DisplayCheckPhone() {
  REPLACEABLE(this);
  phone_input->SetValue("");
  code_input->SetValue("");
  ShowPage(phone_root, "绑定手机号验证");
  phone_input->ContinueHere();
}

void ZQ_LbProtocolPanel::DisplayDelete() {
  REPLACEABLE(this);
  name_lab->SetText(ZQ_GlobalData::g_szUserName);
  id_lab->SetText(ZQ_GlobalData::m_iUserId);
  ShowPage(delete_root, "账号注销确认");
}

void ZQ_LbProtocolPanel::OpenDocument(const std::string& url) {
  if (!webView) webView = gameObject->GetOrAdd<WebView>();
  webView->OpenWeb(url, "ZQ_LoginTipPanel", false);
}

void ZQ_LbProtocolPanel::DisplayYhxy() {
  REPLACEABLE(this);
  OpenDocument(ZQ_GlobalData::PrivacyUrl);
}

void ZQ_LbProtocolPanel::DisplayYszc() {
  REPLACEABLE(this);
  OpenDocument(ZQ_GlobalData::YszcUrl);
}

void ZQ_LbProtocolPanel::DisplayThirdParty() {
  REPLACEABLE(this);
  OpenDocument(ZQ_GlobalData::ThirdPartyUrl);
}

void ZQ_LbProtocolPanel::DisplayInfoCollectInfo() {
  REPLACEABLE(this);
  OpenDocument(ZQ_GlobalData::InfoCollectUrl);
}

void ZQ_LbProtocolPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  const auto isAnyOf = [&](const auto&... widgets) { return (pressed.Is(widgets) || ...); };
  if (isAnyOf(yhxy_lab, yszc_lab, thirdParty_lab, info_lab, deleteAccount_lab, wyzx_btn)) PlayButtonSound();

  if (isAnyOf(quit_btn, confirm_btn)) LeaveScene();
  if (isAnyOf(private_check, cancel_btn)) RefuseTerms();
  if (pressed.Is(yhxy_lab)) DisplayYhxy();
  if (pressed.Is(yszc_lab)) DisplayYszc();
  if (pressed.Is(thirdParty_lab)) DisplayThirdParty();
  if (pressed.Is(info_lab)) DisplayInfoCollectInfo();
  if (pressed.Is(deleteAccount_lab)) BeginDeletion();
  if (pressed.Is(wyzx_btn)) DisplayCheckIdentity();
  if (pressed.Is(identityConfirm_btn) && !IsNotValidatingId()) Exchange(CheckIdentity());
  if (pressed.Is(alert_code_btn) && !IsNotValidatingPhone()) OnClickCodeBtn();
  if (pressed.Is(phoneConfirm_btn) && !IsNotValidatingCode()) Exchange(CheckPhone());
  if (pressed.Is(deleteConfirm_btn)) Exchange(DeleteAccount());
}

// One at a time: a second press would spend the same code again, and complain of it on the next page.
void ZQ_LbProtocolPanel::Exchange(Routine step) {
  if (!exchange_.IsRunning()) exchange_ = StartRoutine(std::move(step));
}

// The toggle is on when the panel opens, so that a press on it takes the consent back.
void ZQ_LbProtocolPanel::RefuseTerms() {
  ZQ_GlobalData::OnRejectPrivacy();
  LeaveScene();
}

void ZQ_LbProtocolPanel::BeginDeletion() {
  if (ZQ_GlobalData::mUsingConvellSDK_IOS_Login == 1) return PlatformAPI::ConvellSDKLogOffAccount();
  DisplayDeleteTip();
}

bool ZQ_LbProtocolPanel::IsNotValidatingId() {
  REPLACEABLE(this);
  return !account_forms::IsFine(FirstOf(
      {ZQ_RegexHelper::CheckIDNumber(id_input->GetValue()), ZQ_RegexHelper::CheckName(name_input->GetValue())}));
}

bool ZQ_LbProtocolPanel::IsNotValidatingPhone() {
  REPLACEABLE(this);
  return !account_forms::IsFine(ZQ_RegexHelper::CheckPhoneNumber(phone_input->GetValue()));
}

bool ZQ_LbProtocolPanel::IsNotValidatingCode() {
  REPLACEABLE(this);
  return !account_forms::IsFine(FirstOf({ZQ_RegexHelper::CheckPhoneNumber(phone_input->GetValue()),
                                         ZQ_RegexHelper::CheckSmsCode(code_input->GetValue())}));
}

void ZQ_LbProtocolPanel::OnClickCodeBtn() {
  REPLACEABLE(this);
  if (IsNotValidatingPhone()) return;
  Countdown();
  StartRoutine(SendSmsCode(phone_input->GetValue()));
  code_input->ContinueHere();
}

Routine ZQ_LbProtocolPanel::CheckIdentity() {
  const auto request = AskPage(
      SessionUrl("checkIdentity.do?", {{"realName", name_input->GetValue()}, {"identityCard", id_input->GetValue()}}));
  co_await request->Done();
  const std::optional<SafetyData> answer = AnswerOf(*request);
  if (!answer) co_return;
  if (answer->resultType == SafetyData::kDone) co_return DisplayDelete();
  if (answer->resultType == SafetyData::kPhoneIsNext) co_return DisplayCheckPhone();
  ShowAlert(answer->errorMsg);
}

Routine ZQ_LbProtocolPanel::CheckPhone() {
  const auto request = AskPage(SessionUrl("checkPhone.do?", {{"phone", phone_input->GetValue()},
                                                             {"messageCode", code_input->GetValue()},
                                                             {"codeType", std::to_string(SmsCodeType())}}));
  co_await request->Done();
  if (IsDone(*request)) DisplayDelete();
}

Routine ZQ_LbProtocolPanel::DeleteAccount() {
  const auto request = AskPage(SessionUrl("dAccount.do?", {}));
  co_await request->Done();
  if (!IsDone(*request)) co_return;
  ZQ_UserInfoArchive::GetInstance().Remove(ZQ_GlobalData::g_szUserName);
  ShowAlert("账号已注销", {.then = {this, &ZQ_LbProtocolPanel::ExitToLogin}});
}

void ZQ_LbProtocolPanel::ExitToLogin() {
  REPLACEABLE(this);
  ZQ_GlobalData::ifAgentLoginSuccess = false;
  ZQ_AlertPanel::closeSocketFun();
  Scene::Load("ZQ_Login");
}

/*
 * Collects a name and an identity number in one of two forms and sends them with the account they
 * belong to. Both ways of displaying store that account in `_userName` and `_pwd`, which the
 * commit and copy buttons read later. So the panel has to be displayed before a click means
 * anything.
 */
#include "login/panels/ZQ_AntiGamingAddictionPanel.h"

#include "engine/host/Application.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "platform/PlatformAPI.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/forms/FormFields.h"
#include "ui/forms/ZQ_RegexHelper.h"

namespace {

constexpr Vec3 kPlaceWithoutAccount{0, 50, 0};

void Copy(const std::string& text, const std::string& notice) {
  PlatformAPI::CopyTextToClipboard(text);
  ShowAlert(notice, {.closable = true});
}

}  // namespace

void ZQ_AntiGamingAddictionPanel::Awake() {
  REPLACEABLE(this);
  WidgetSingletonPanel::Awake();
  obj_nogift = gameObject->Find("root/obj_nogift");
  obj_withgift = gameObject->Find("root/obj_withgift");
  LetEscapePress(*btn_close->gameObject, false);  // it ends the game
}

void ZQ_AntiGamingAddictionPanel::DisplayAfterLogin(const std::string& userName, const std::string& pwd,
                                                    bool HideUserNameAndPassword, bool showWithGift) {
  REPLACEABLE(this, userName, pwd, HideUserNameAndPassword, showWithGift);
  // The forms are switched here alone. The two methods called below fill in and show the panel,
  // but leave the active form as it is.
  obj_withgift->SetActive(showWithGift);
  obj_nogift->SetActive(!showWithGift);
  showWithGift ? DisplayAfterLoginWithGift(userName, pwd)
               : DisplayAfterLoginNoGift(userName, pwd, HideUserNameAndPassword);
  account_forms::TakeKeyboard(*gameObject);
}

void ZQ_AntiGamingAddictionPanel::DisplayAfterLoginNoGift(const std::string& userName, const std::string& pwd,
                                                          bool HideUserNameAndPassword) {
  REPLACEABLE(this, userName, pwd, HideUserNameAndPassword);
  _userName = userName;
  _pwd = pwd;
  obj_nogift->Find("bg_1")->SetActive(!HideUserNameAndPassword);
  obj_nogift->Find("bg_2")->SetActive(HideUserNameAndPassword);
  // The panel is used again, so the place is set in both cases: 50 higher without the account, and
  // back at zero with it.
  obj_nogift->SetLocalPosition(HideUserNameAndPassword ? kPlaceWithoutAccount : Vec3(0));
  // Hiding the account empties just the labels. The stored name and password still go out with the
  // commit.
  label_account->SetText(HideUserNameAndPassword ? "" : userName);
  label_password->SetText(HideUserNameAndPassword ? "" : pwd);
  Show();
}

void ZQ_AntiGamingAddictionPanel::DisplayAfterLoginWithGift(const std::string& userName, const std::string& pwd) {
  REPLACEABLE(this, userName, pwd);
  _userName = userName;
  _pwd = pwd;
  Show();
}

void ZQ_AntiGamingAddictionPanel::ClosePanel() {
  REPLACEABLE(this);
  Hide();
}

// Each form has its own commit button and inputs, and both pairs end in the same Commit.
void ZQ_AntiGamingAddictionPanel::OnClickGo(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(btn_commit)) Commit(*name_input, *id_input);
  if (go.Is(btn_commit_gift)) Commit(*input_name_gift, *input_id_gift);
  if (go.Is(btn_copyAccount)) Copy(_userName, "账号复制成功!");
  if (go.Is(btn_copyPassword)) Copy(_pwd, "密码复制成功!");
  if (go.Is(btn_close)) {
    Log::Info("Quit Game.......");
    Application::Quit();
  }
}

void ZQ_AntiGamingAddictionPanel::Commit(const UIInput& name, const UIInput& id) {
  // The player has been told the reason by now, so this returns silently. Mind the order: the
  // check takes the number first and the request takes the name first, and as both are strings, a
  // mix-up would compile.
  if (IsNotValidatingId(id.GetValue(), name.GetValue())) return;
  ZQ_LbHttpMsgReq::SendFillAccountReq(_userName, _pwd, name.GetValue(), id.GetValue(), "", "", "");
}

// True means that the input is refused. The number is checked first and one complaint is shown at
// a time: with a bad number and no name, the player hears of the number, and of the name after
// correcting it.
bool ZQ_AntiGamingAddictionPanel::IsNotValidatingId(const std::string& id, const std::string& name) {
  REPLACEABLE(this, id, name);
  std::string complaint = ZQ_RegexHelper::CheckIDNumber(id);
  if (complaint.empty() && name.empty()) complaint = "请输入姓名";
  if (!complaint.empty()) ShowAlert(complaint);
  return !complaint.empty();
}

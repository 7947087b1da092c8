/*
 * Tells a player the nickname and the bound phone number, and leads on to the panels for a login
 * password, a second password or another phone. ShowPanel writes the text before it shows the
 * panel. OnClick closes the panel first and then hands over to one of three short methods, each of
 * which opens the next panel through its shared instance.
 */
#include "lobby/account/safety/ZQ_LbSecureCenterPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/account/safety/AgreementTips.h"
#include "lobby/account/safety/PasswordForms.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "ui/framework/PanelRecipe.h"

Ref<ZQ_LbSecureCenterPanel> ZQ_LbSecureCenterPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbSecureCenterPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

void ZQ_LbSecureCenterPanel::Start() {
  REPLACEABLE(this);
  StartOnce();
}

void ZQ_LbSecureCenterPanel::ShowPanel() {
  REPLACEABLE(this);
  pLBPlayerNode = GDUtil::LobbyPlayerNode();
  // Filled in at each showing, so a nickname or number that has changed since appears the next
  // time.
  hint_lab->SetText(fmt::format("亲爱的玩家：{0}，您当前绑定的手机号为：{1}", ZQ_GlobalData::nickName,
                                ZQ_GlobalData::g_fillPhoneNum));
  Show();
}

void ZQ_LbSecureCenterPanel::ClosePanel() {
  REPLACEABLE(this);
  Hide();
}

void ZQ_LbSecureCenterPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // Runs whatever was pressed, so this panel is already closing when the next one opens.
  ClosePanel();
  if (pressed.Is(change_login_password_btn)) ChangeLoginPassword();
  if (pressed.Is(set_second_password_btn)) SetSecondPassword();
  if (pressed.Is(change_bind_btn)) ChangeBind();
  if (pressed.Is(alert_cancel_btn)) SafetyPanel::LeaveSecurity();
}

void ZQ_LbSecureCenterPanel::ChangeLoginPassword() {
  REPLACEABLE(this);
  ZQ_LbChangePassWordPanel::GetInstance()->ShowPanel();
}

void ZQ_LbSecureCenterPanel::SetSecondPassword() {
  REPLACEABLE(this);
  ZQ_LbSetSecondPassWordPanel::GetInstance()->ShowPanel();
}

void ZQ_LbSecureCenterPanel::ChangeBind() {
  REPLACEABLE(this);
  ZQ_LbChangeBindTipPanel::GetInstance()->ShowPanel();
}

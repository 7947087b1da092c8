/*
 * Asks for a name and an identity number, fills in and locks what is already known, and sends the
 * rest for certification. ShowPanel or Display opens it, and a click leads to Commit or Quit. A
 * commit disables its button and starts a timer that enables it again, so Display, Hide and Commit
 * have to agree on the state of both.
 */
#include "login/panels/ZQ_LbAccountCertificationPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/forms/FormFields.h"
#include "ui/forms/ZQ_RegexHelper.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"

namespace {

constexpr double kSecondsBetweenCommits = 5;

}  // namespace

Ref<ZQ_LbAccountCertificationPanel> ZQ_LbAccountCertificationPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbAccountCertificationPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

void ZQ_LbAccountCertificationPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{}, Fade{.method = kLinear})) return;
  label_name = name_input->gameObject->Find<UILabel>("Label02");
  label_id = id_input->gameObject->Find<UILabel>("Label02");
}

void ZQ_LbAccountCertificationPanel::ShowPanel(bool needExit) {
  REPLACEABLE(this, needExit);
  Display();
  // Set at each showing, so an earlier request to exit doesn't linger. Display called by itself
  // leaves the flag alone.
  bNeedExit = needExit;
}

void ZQ_LbAccountCertificationPanel::Display() {
  REPLACEABLE(this);
  if (!ZQ_GlobalData::g_fillRealName.empty()) {
    name_input->SetValue(ZQ_GlobalData::g_fillRealName);
    SetInputEnable(*name_input, false);
  }
  if (!ZQ_GlobalData::g_fillIdCard.empty()) {
    // The field gets the covered form of the number, which is why Commit takes a known number from
    // the global data and not from here.
    id_input->SetValue(ZQ_GlobalData::CoverIdNumber(ZQ_GlobalData::g_fillIdCard));
    SetInputEnable(*id_input, false);
  }
  // The panel may have been hidden soon after a commit. Hide cancels the timer that would have
  // enabled the button, so it is done here.
  btn_commit->SetInteractable(true);
  PlayButtonSound();
  EnterScene();
  account_forms::TakeKeyboard(*gameObject);
}

void ZQ_LbAccountCertificationPanel::Hide() {
  REPLACEABLE(this);
  CancelLater(&ZQ_LbAccountCertificationPanel::OnCommitTimeOut);
  if (gameObject->ActiveSelf()) LeaveScene();
}

void ZQ_LbAccountCertificationPanel::SetInputEnable(UIInput& input, bool enable) {
  REPLACEABLE(this, input, enable);
  account_forms::SetLocked(input, !enable);
}

void ZQ_LbAccountCertificationPanel::OnCommitTimeOut() {
  REPLACEABLE(this);
  btn_commit->SetInteractable(true);
}

void ZQ_LbAccountCertificationPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(btn_quit)) Quit();
  if (!pressed.Is(btn_commit)) return;
  PlayButtonSound();
  Commit();
}

void ZQ_LbAccountCertificationPanel::Quit() {
  // The flag is cleared as it is read, so a second press just closes the panel.
  if (std::exchange(bNeedExit, false)) ZQ_AlertPanel::exitGameFun();
  PlayPanelCloseSound();
  Hide();
  // Closing gives up the purchase that was waiting for the certification.
  m_iWaitForCrgeItemID = kNoItem;
}

void ZQ_LbAccountCertificationPanel::Commit() {
  const std::string& knownIdNumber = ZQ_GlobalData::g_fillIdCard;
  // With both values known there is nothing left to send, so the button merely closes the panel.
  if (!ZQ_GlobalData::g_fillRealName.empty() && !knownIdNumber.empty()) return Hide();
  const std::string idNumber = knownIdNumber.empty() ? id_input->GetValue() : knownIdNumber;
  // The name is checked before the number, and the first failure ends the commit with the button
  // still enabled.
  if (!account_forms::IsFine(ZQ_RegexHelper::CheckName(name_input->GetValue()))) return;
  if (!account_forms::IsFine(ZQ_RegexHelper::CheckIDNumber(idNumber))) return;
  ZQ_LbHttpMsgReq::SendFillAccountReq("", "", name_input->GetValue(), idNumber, "", "", "");
  btn_commit->SetInteractable(false);
  // The button comes back after 5 seconds whether or not a reply has arrived, so the player can
  // try again.
  Later(&ZQ_LbAccountCertificationPanel::OnCommitTimeOut, kSecondsBetweenCommits);
}

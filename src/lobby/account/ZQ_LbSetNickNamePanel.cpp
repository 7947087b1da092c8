/*
 * Lets the player send a nickname and guards against sending it twice. Commit checks the name,
 * sends it and locks the button, which a timer frees again after five seconds. The lobby's
 * mediator closes the form when the server accepts the name.
 */
#include "lobby/account/ZQ_LbSetNickNamePanel.h"

#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/forms/ZQ_RegexHelper.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"

namespace {

constexpr double kSecondsBetweenCommits = 5;

}  // namespace

Ref<ZQ_LbSetNickNamePanel> ZQ_LbSetNickNamePanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbSetNickNamePanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

void ZQ_LbSetNickNamePanel::Start() {
  REPLACEABLE(this);
  StartOnce(Grow{0.3f}, Fade{0.3f, kLinear});
}

void ZQ_LbSetNickNamePanel::Display() {
  REPLACEABLE(this);
  // The last commit may have left the button locked, as Hide cancels the timer that would have
  // freed it.
  btn_commit->SetInteractable(true);
  PlayButtonSound();
  EnterScene();
  nickname_input->SetSelected(true);
}

void ZQ_LbSetNickNamePanel::Hide() {
  REPLACEABLE(this);
  // Canceled even if the form is already hidden, so that no old timer can unlock the button after
  // a later commit.
  CancelLater(&ZQ_LbSetNickNamePanel::OnCommitTimeOut);
  if (gameObject->ActiveSelf()) LeaveScene();
}

void ZQ_LbSetNickNamePanel::OnCommitTimeOut() {
  REPLACEABLE(this);
  btn_commit->SetInteractable(true);
}

void ZQ_LbSetNickNamePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(btn_quit)) {
    PlayPanelCloseSound();
    Hide();
  } else if (pressed.Is(btn_commit)) {
    PlayButtonSound();
    Commit(nickname_input->GetValue());
  }
}

void ZQ_LbSetNickNamePanel::Commit(const std::string& nickname) {
  Log::Info("onClick: {}", nickname);
  // The complaint is empty for a name that may be sent.
  const std::string complaint = nickname.empty() ? "昵称不能设置为空！" : ZQ_RegexHelper::CheckNickname(nickname);
  if (!complaint.empty()) {
    ShowBriefAlert(complaint);
    return;
  }
  // Only the nickname is filled in; the same request also serves to complete an account.
  ZQ_LbHttpMsgReq::SendFillAccountReq(nickname, "", "", "", "", "", "");
  btn_commit->SetInteractable(false);
  Later(&ZQ_LbSetNickNamePanel::OnCommitTimeOut, kSecondsBetweenCommits);
}

/*
 * Shows the second-password panel in one of three views: the entry field, a lock with a countdown,
 * or the binding of an account. ShowEntry switches between the first two, which share enter_pwd.
 * Confirm checks the typed text before it sends it, and a lock that runs out returns to the entry
 * field. Two repeating timers, one for the lock and one for the bind code, must be cancelled
 * before the panel goes.
 */
#include "lobby/safe/ZQ_LbPresentPwdPanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "lobby/account/BindCode.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/CopyInLobby.h"
#include "lobby/safe/SecondPasswordGate.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/PresentRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;

namespace {

// It is compared with size(), so it counts bytes: 19 still pass, 20 do not.
constexpr int kTooLong = 20;  // what the request has room for, with its end
constexpr const char* kWrong = "密码错误";
// The run of spaces leaves room for time_lab, which shows the countdown.
constexpr const char* kLocked = "您已经连续五次输错二级密码，\n您的帐号正处于保护状态。\n请在     后再次尝试!";

}  // namespace

void ZQ_LbPresentPwdPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{0.2f, kLinear, 0.01f}, Fade{0.2f})) return;
  enter_pwd = gameObject->FindDeep("enter_pwd");
  bind_account = gameObject->FindDeep("bind_account");
  m_tweenGlow = enter_pwd->FindDeep("eff_kuang_glow")->Get<AlphaTween>();
  // Uses m_tweenGlow, so the lookups above must have run.
  ForgetMistake();
  bind_pwd_lab->SetColor(Color());
  if (!ZQ_GlobalInfoProfiles::m_strLumioName.empty()) lumioname->SetText(ZQ_GlobalInfoProfiles::m_strLumioName);
  Hide();
}

void ZQ_LbPresentPwdPanel::ForgetMistake() {
  // The glow goes back to its start first, or it would freeze halfway when the tween is switched
  // off.
  m_tweenGlow->SetFactor(0);
  m_tweenGlow->SetEnabled(false);
  error_lab->SetVisible(false);
}

void ZQ_LbPresentPwdPanel::ShowEntry(bool isLocked) {
  ForgetMistake();
  enter_pwd->SetActive(true);
  bind_account->SetActive(false);
  five_error_lab->SetVisible(isLocked);
  pwd_input->SetVisible(!isLocked);
  tips_lab->SetVisible(!isLocked);
  bind_pwd_lab->SetVisible(!isLocked);
}

void ZQ_LbPresentPwdPanel::ShowEnterPwd(bool bError) {
  REPLACEABLE(this, bError);
  // ShowEntry clears the last mistake, so a new error has to be set after it.
  ShowEntry(false);
  if (bError) {
    PlaySound("zq_com_error");
    m_tweenGlow->Replay();
  }
  error_lab->SetVisible(bError);
  error_lab->SetText(kWrong);
  pwd_input->SetPlaceholder(kSecondPasswordPrompt);
  pwd_input->SetValue("");
  enter_pwd_lab->SetText("二级密码");
  EnterScene();
  pwd_input->SetSelected(true);
}

void ZQ_LbPresentPwdPanel::ShowErrorTips(int iTimeLeft) {
  REPLACEABLE(this, iTimeLeft);
  m_iTimeLeft = iTimeLeft;
  ShowEntry(true);
  // Showing the lock again must not leave two countdowns, which would take off two seconds at a
  // time.
  CancelLater(&ZQ_LbPresentPwdPanel::ProtectTimeCountdown);
  Repeat(&ZQ_LbPresentPwdPanel::ProtectTimeCountdown, 0.001, 1);
  five_error_lab->SetText(kLocked);
  EnterScene();
}

void ZQ_LbPresentPwdPanel::ProtectTimeCountdown() {
  REPLACEABLE(this);
  // The time drops before it is written, so 300 first shows as 04:59. Minutes are not turned into
  // hours: 3700 begins at 61:39. With 1 or less, the entry field comes back on the first tick.
  if (--m_iTimeLeft > 0) return time_lab->SetText(fmt::format("{:02}:{:02}", m_iTimeLeft / 60, m_iTimeLeft % 60));
  CancelLater(&ZQ_LbPresentPwdPanel::ProtectTimeCountdown);
  ShowEnterPwd(false);
}

void ZQ_LbPresentPwdPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(close1_btn) || pressed.Is(close2_btn) || pressed.Is(bind_btn)) {
    ZQ_LbChooseScenePanel::m_bWaitYinhMoneyEnterRoom = false;
    Close();
  } else if (pressed.Is(confirm_btn)) {
    // The locked view has nothing to send, so there the button just closes the panel.
    five_error_lab->gameObject->ActiveSelf() ? Close() : Confirm();
  } else if (pressed.Is(pwd_input)) {
    ForgetMistake();
  } else if (pressed.Is(copyBindCode)) {
    CopyInLobby(Player().m_szBindCode);
  } else if (pressed.Is(copyLUMIO)) {
    CopyInLobby(lumioname->Text());
  }
}

void ZQ_LbPresentPwdPanel::Confirm() {
  const std::string password = pwd_input->GetValue();
  if (password.empty()) return Complain("您输入密码为空，请重新输入");
  if (password.size() >= kTooLong) return Complain(kWrong);
  ZQ_GlobalData::g_szPresentPwd = password;
  ZQ_LbHttpMsgReq::SendVerifyPresentPwdReq(password);
}

void ZQ_LbPresentPwdPanel::Complain(const std::string& error) {
  // ShowEnterPwd writes kWrong, so the particular text has to follow it.
  ShowEnterPwd(true);
  error_lab->SetText(error);
}

void ZQ_LbPresentPwdPanel::Close() {
  CancelLater(&ZQ_LbPresentPwdPanel::RenewBindCode);
  // Left running, this countdown would end in ShowEnterPwd and bring the closed panel back.
  CancelLater(&ZQ_LbPresentPwdPanel::ProtectTimeCountdown);
  SecondPasswordGate::ForgetWaiting();
  PlayPanelCloseSound();
  LeaveScene();
}

void ZQ_LbPresentPwdPanel::ShowBindAccount(const std::string& szBindPwd) {
  REPLACEABLE(this, szBindPwd);
  // If the panel is already open, its view stays and only the code is replaced.
  if (!gameObject->ActiveSelf()) {
    // press_Label shows only for the type kAsPresent with bMailOrPresentSend off.
    const bool byMail = Player().m_iPresentType != SendPresentReqDef::kAsPresent || ZQ_GlobalData::bMailOrPresentSend;
    enter_pwd->SetActive(false);
    bind_account->SetActive(true);
    mail_Label->SetVisible(byMail);
    press_Label->SetVisible(!byMail);
    EnterScene();
    PlayPanelOpenSound();
  }
  bind_pwd_lab->SetVisible(true);  // the locked view has hidden it
  bind_pwd_lab->SetText(BindCodeText(szBindPwd));
  CancelLater(&ZQ_LbPresentPwdPanel::RenewBindCode);
  // Started before the direct call, because RenewBindCode cancels the timer if the code has
  // already expired. The other way round, the timer would stay on.
  Repeat(&ZQ_LbPresentPwdPanel::RenewBindCode, 1, 1);
  RenewBindCode();
}

// Asks for a new code once the shown one has run out.
void ZQ_LbPresentPwdPanel::RenewBindCode() {
  if (!HasBindCodeExpired()) return;
  // One request is enough; with the timer still on, another would go out each second until a new
  // code arrived.
  CancelLater(&ZQ_LbPresentPwdPanel::RenewBindCode);
  Player().m_bWaitPresent = true;
  ZQ_LbHttpMsgReq::SendBindCodeReq();
}

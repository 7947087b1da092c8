/*
 * Builds the ready-made alerts for real-name checks, forced exits and features that are not open.
 * Each picks its texts and callbacks, then hands them to `Display` or `DisplayWhithCancel`. Forced
 * alerts pass `kForced` and give the button and the timer the same action, so waiting has the same
 * result as pressing. The feature checks return true when the caller may go on, and otherwise may
 * explain why not.
 */
#include "app/GlobalData.h"
#include "data/global/LoginSwitches.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "platform/PlatformAPI.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

constexpr int kUsualFatigueMinutes = 180;
constexpr int kArenaOpen = -1;
constexpr int kArenaNeedsUpdate = 1;

}  // namespace

// With `needKickOut` false, or the switch set, both of the caller's callbacks are kept. In the
// lobby only `cbConfirm` is, with `exitGameFun` as the cancel action. Elsewhere neither is, for
// `DisplayExitGame` leads to the login scene.
void ZQ_AlertPanel::AddicitonDisplay(const std::string& szTip, bool needKickOut, MessageCallBack cbConfirm,
                                     MessageCallBack cbCancle) {
  REPLACEABLE(this, szTip, needKickOut, cbConfirm, cbCancle);
  // Seen only in the lobby, as the label of the confirm button.
  std::string caption = "实名认证";
  std::string text = szTip;
  if (ZQ_GlobalData::fcmTime != kUsualFatigueMinutes && str::Contains(szTip, "直到您的累计下线时间满5小时后")) {
    text = "根据国家规定，您必须要进行实名认证，才可以进行游戏。";
    if (str::Length(ZQ_GlobalData::g_fillIdCard) > 2) {
      text = "由于您实名认证信息未通过，根据国家相关规定，我们无法为您提供游戏服务，请重新进行认证";
      caption = "重新认证";
    }
  }
  if (!needKickOut || ZQ_GlobalData::ifLoginParams2[login_switches::kKeepsUnverifiedPlayers]) {
    Display(text, "", cbConfirm, false, {}, kAlertSeconds, cbCancle);
  } else if (ZQ_GlobalData::IsInLobby()) {
    DisplayWhithCancel(text, caption, cbConfirm, true, exitGameFun, 0, {}, true, "关闭游戏");
  } else {
    DisplayExitGame(text, "", true, 1);
  }
}

// An enforced exit leaves by the button and by the timer alike, and closes the sockets at once,
// without waiting for an answer. Otherwise only the confirm button leaves.
void ZQ_AlertPanel::DisplayExitGame(const std::string& content, const std::string& strConfirmLabel, bool bEnforce,
                                    int backToLogin) {
  REPLACEABLE(this, content, strConfirmLabel, bEnforce, backToLogin);
  Log::Info("DisplayExitGame->{}", content);
  const MessageCallBack leave = backToLogin != 0 ? MessageCallBack(&BackToLogin) : exitGameFun;
  if (bEnforce) {
    Display(content, strConfirmLabel, leave, false, {}, kAlertSeconds, leave, kForced);
    closeSocketFun();
  } else {
    DisplayWhithCancel(content, "立即离开", leave, true, {}, kAlertSeconds, {}, true, "再玩一会", true);
  }
}

void ZQ_AlertPanel::DisplayExitGame() {
  REPLACEABLE(this);
  const MessageCallBack toLogin = [] { Scene::Load("ZQ_Login"); };
  Display("无法连接服务器,请稍后再试", "", toLogin, false, {}, kAlertSeconds, toLogin, kForced);
}

void ZQ_AlertPanel::DisplayExceptionExit(const std::string& content, const std::string& strConfirmLabel) {
  REPLACEABLE(this, content, strConfirmLabel);
  constexpr int kSeconds = 5;
  Display(content, strConfirmLabel, exceptionExitFun, false, {}, kSeconds, exceptionExitFun, kForced);
}

void ZQ_AlertPanel::AddictionCaseExitGame() {
  REPLACEABLE(this);
  const MessageCallBack leave{this, &ZQ_AlertPanel::ExitGameForAddicition};
  Display("您已进入疲劳游戏时间，请注意合理安排游戏工作生活", "", leave, false, {}, kAlertSeconds, leave, kForced);
  closeSocketFun();
}

void ZQ_AlertPanel::ExitGameForAddicition() {
  REPLACEABLE(this);
  exitGameFun();
  if (const std::string page = Settings::Get("anti_addiction_url"); !page.empty()) PlatformAPI::OpenBrowser(page);
}

void ZQ_AlertPanel::BackToLogin() {
  REPLACEABLE();
  const std::string& scene = Scene::ActiveName();
  if (scene == "ZQ_Login") return;
  // The small games are quit before the login scene is loaded, while their own scene is still the
  // active one.
  if (scene == "KXDDZ" || scene == "DZPK" || scene == "LHDB") GlobalData::SmallGameQuit(0);
  Scene::Load("ZQ_Login");
}

bool ZQ_AlertPanel::showArenaPanel(bool needAlert) {
  REPLACEABLE(needAlert);
  const int state = ZQ_GlobalData::checkIsNeedArena();
  if (state == kArenaOpen) return true;
  // State 1 asks for an update; anything else but -1 counts as not open yet.
  if (needAlert) GetInstance()->ExplainUnavailable(state == kArenaNeedsUpdate);
  return false;
}

bool ZQ_AlertPanel::showUpdateVersion(FUNC_TYPE_OPEN func) {
  REPLACEABLE(this, func);
  const bool openOnServer = ZQ_GlobalData::checkIsServerOpen(func);
  // The app is asked only if the server has the feature open, so a refusal with `openOnServer`
  // true means that this app lacks it.
  if (openOnServer && ZQ_GlobalData::checkIsAppOpen(func)) return true;
  ExplainUnavailable(openOnServer);
  return false;
}

void ZQ_AlertPanel::ExplainUnavailable(bool openOnServer) {
  if (openOnServer) {
    Display("新版本已开放,快去更新吧！", "", {this, &ZQ_AlertPanel::gotoUpdate}, false, {}, kAlertSeconds, {}, true,
            false);
  } else {
    Display("暂未开放，敬请期待", "", {}, false, {}, kAlertSeconds);
  }
}

void ZQ_AlertPanel::gotoUpdate() { REPLACEABLE(this); }

/*
 * Runs the chain of pop-ups shown when the player reaches the lobby. On the first login of the day
 * the ceremony panel comes first, then the gift award, then a VIP or ceremony panel, and each step
 * receives the next one as the action to run when it is finished. On a later login, unless the
 * player comes back from a game, a forced notice and the phone reminder are checked instead. The
 * decisions rest on ZQ_GlobalData and the player node, so both must be filled in before
 * CheckFirstLogin runs.
 */
#include "data/global/GlobalRecords.h"
#include "data/global/LoginSwitches.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/drops/ZQ_LbDropPanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbNoticePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/vip/ZQ_LbVIPAwardPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "script/lobby/LobbyScripts.h"
#include "trade/noble/ZQ_AristocraticGiftAwardPanel.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

constexpr int kLastCeremonyType = 3;
constexpr int kNoPhoneBound = 1;  // an `identityType`

// A room writes 0 once it has scheduled the newcomer's reminder.
void ClearNewcomerReminder() {
  constexpr const char* kKey = "had_local_push";
  // A stored 0 clears in any case, while a missing value reads as -1 and clears only if
  // needPushLocalNewer is 0. The 1 written below stops a repeat for as long as needPushLocalNewer
  // is not 0.
  if (Preferences::GetInt(kKey, -1) != 0 && ZQ_GlobalData::needPushLocalNewer != 0) return;
  Preferences::SetInt(kKey, 1);
  Preferences::Save();
  ZQ_InfullManager::GetInstance().clearLocal();
}

// Types 1 to 3 can be under way, 0 cannot, and any other type is logged and treated like 0.
// Missing progress also gives false. With an iTotalBet of 100, an iBetToday of 99 is still under
// way and 100 is not.
bool CeremonyIsUnderWay() {
  const int type = ZQ_GlobalData::threeDayCeremonyType;
  if (type < 0 || type > kLastCeremonyType) {
    Log::Error("[ThreeDayCeremony] unknown threeDayCeremonyType={0}", type);
    return false;
  }
  const auto& progress = ZQ_GlobalData::threeDayCeremonyRewardDef;
  return type != 0 && progress && progress->iBetToday < progress->iTotalBet;
}

// False when the script can't show it; else it runs `done` in its own time.
bool OpenCeremonyPanel(const Action& done) {
  // The script has to run first, since the global table looked up below is expected from it.
  RunLobbyScript("require('ZQ_LbThreeDaysGiftCtrl')");
  const Ref<LuaState> lua = LuaManager::GetInstance().LuaEnv();
  const LuaTable control = lua ? lua->Globals().GetTable("ZQ_LbThreeDaysGiftCtrl") : LuaTable();
  if (!control) {
    Log::Error("[ThreeDayCeremony] ZQ_LbThreeDaysGiftCtrl is null");
    return false;
  }
  const LuaFunction popPanel = control.GetFunction("PopPanel");
  if (!popPanel) {
    Log::Error("[ThreeDayCeremony] LuaOpenPanelFunc is null");
    return false;
  }
  // `done` is captured by value because the script may answer after this function has returned.
  const LuaFunction answer = lua->NewFunction([done](const Value::List&) {
    done();
    return Value();
  });
  return Guarded("[ThreeDayCeremony]", [&] { popPanel(control, answer); });
}

}  // namespace

void ZQ_LbMainMediator::CheckFirstLogin() {
  REPLACEABLE(this);
  if (!popUpsAllowed_) return;
  if (GDUtil::LobbyPlayerNode()->m_iTodayFirstGameLogin == 1) {
    CheckThreeDayCeremony({this, &ZQ_LbMainMediator::CheckAristocraticGiftAward});
    // Does not wait for the chain started above, which may still have a panel open.
    ClearNewcomerReminder();
  } else if (!ZQ_GlobalData::g_bReturnFromGame) {
    CheckForceShowNoticePanel({});
    RemindToBindPhone();
  }
}

void ZQ_LbMainMediator::RemindToBindPhone() {
  if (ZQ_GlobalData::isChangePwdBtnShow != 1 || !ZQ_GlobalData::ifLoginParams2[login_switches::kRemindsOfPhone]) return;
  const std::string shownToday = fmt::format("bind_tips_{}_{}", ZQ_GlobalData::m_iUserId, ticks::Today());
  if (Preferences::GetInt(shownToday) != 0 || ZQ_GlobalData::identityType != kNoPhoneBound) return;
  // Stored before the alert opens, so the reminder counts as shown for this user and day even if
  // the player just closes it.
  Preferences::SetInt(shownToday, 1);
  const Action bind{this, [this] { LeftMenuPanel()->OnBindAccount(); }};
  ShowAlert("您尚未绑定手机号，为确认您的账号安全，请尽快绑定！", {.confirmed = bind, .closable = true});
}

void ZQ_LbMainMediator::CheckThreeDayCeremony(Action callback) {
  REPLACEABLE(this, callback);
  // A script may answer and then fail, which would run the callback from the answer and again from
  // the fallback below. The flag is shared by all copies of this action, so only the first run
  // gets through.
  const Action once = [callback, hasRun = std::make_shared<bool>(false)] {
    if (!std::exchange(*hasRun, true)) callback();
  };
  if (!CeremonyIsUnderWay() || !OpenCeremonyPanel(once)) once();
}

void ZQ_LbMainMediator::CheckAristocraticGiftAward() {
  REPLACEABLE(this);
  RunLobbyScript("LL_TopFuncBtns.m_hasCheckDailyGiftShowUp = true");
  const ZQ_LbPlayerNode& player = *GDUtil::LobbyPlayerNode();
  if (player.m_iTodayFirstGameLogin != 1) return;
  // With neither a week reward nor a day left on the month card there is no gift to show, and the
  // chain goes straight on.
  if (ZQ_GlobalData::weekRewardType <= 0 && player.m_iMonthCardRemainDays < 1) return CallFirstLoginPopup();
  AristocraticGiftAwardPanel()->Display(
      {this, [this] {
         // The last pop-up waits for the drop panel, not just for the gift panel to finish.
         ZQ_LbDropPanel::Instance()->WhenLanded({this, &ZQ_LbMainMediator::CallFirstLoginPopup});
       }});
}

void ZQ_LbMainMediator::CallFirstLoginPopup() {
  REPLACEABLE(this);
  if (GDUtil::LobbyPlayerNode()->m_iVipLevel() > 0) {
    VIPAwardPanel()->Display(GDUtil::LobbyPlayerNode()->m_iVipLevel());
  } else if (ZQ_GlobalData::wingsComplement < 1) {
    VIPAwardPanel()->CheckSevenCeremony();
  } else {
    VIPAwardPanel()->CheckWingsComplement();
  }
}

// On false `closeFunc` has not been used, so a caller that relies on it must carry on by itself.
bool ZQ_LbMainMediator::CheckForceShowNoticePanel(Action closeFunc) {
  REPLACEABLE(this, closeFunc);
  if (!ZQ_GlobalData::ifForceNewNotice) return false;
  NoticePanel()->SetVisible(true, closeFunc);
  return true;
}

/*
 * Limits the time an account may play and leads the player to the data it still lacks.
 * CheckAddictionSys settles the day's stored total on entering the lobby and says whether the
 * player must leave. WarnOfPlayTime shows the warning, and its answer goes to AskForCertification,
 * which picks the panel to open. Other code can raise the same dialog through the installed hook,
 * which chooses a panel from the stored identity card and phone number instead.
 */
#include "data/global/GlobalHelpers.h"
#include "data/global/GlobalHooks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/account/binding/ZQ_LbIdentityModifyPanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/ZQ_LobbyMain.h"
#include "login/panels/ZQ_LbAccountCertificationPanel.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "net/session/GameHeartBeat.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using global_data::StoreForUser;
using global_data::UserKey;

namespace {

constexpr int kMinutesAnHour = 60;

const char* ReasonForLimit(bool tourist, bool phoneBound) {
  // A tourist gets this text even with a phone bound, since that flag is looked at only
  // afterwards.
  if (tourist) return "由于当前是游客模式,您已被纳入防沉迷系统，";
  if (phoneBound) return "您的身份证信息验证不通过，请前往账号安全中心更换绑定身份证，否则您将被纳入防沉迷系统,";
  return "您的身份证信息验证不通过，请更换绑定身份证，否则您将被纳入防沉迷系统,";
}

std::string Warning(bool tourist, bool phoneBound) {
  const int played = ZQ_GlobalData::secondFCM;
  const int limit = ZQ_GlobalData::fcmTime;
  // With a limit of 180 and nothing played the text says 3 hours; with 150 played it says 30
  // minutes. The hours come from an integer division, so a part of an hour is dropped.
  const std::string when = played == 0 ? fmt::format("{}小时后您将被系统强制踢下线", limit / kMinutesAnHour)
                                       : fmt::format("{}分钟后您将被系统强制踢下线", limit - played);
  return ReasonForLimit(tourist, phoneBound) + when + (tourist ? ",请进行账号绑定。" : "。");
}

// Below these lengths an account has no such number.
constexpr int kShortestIdCard = 2;
constexpr int kShortestPhoneNumber = 3;

void AskForMissingAccountData() {
  const Ref<ZQ_LbMainMediator> lobby = ZQ_LbMainMediator::Instance();
  // The identity card is asked for first and needs no lobby. The phone and password steps go
  // through the mediator and are skipped without one.
  if (str::Length(ZQ_GlobalData::g_fillIdCard) < kShortestIdCard) {
    ZQ_LbAccountCertificationPanel::GetInstance()->ShowPanel(true);
  } else if (lobby && str::Length(ZQ_GlobalData::g_fillPhoneNum) < kShortestPhoneNumber) {
    lobby->IdentityModifyPanel()->ShowPanel(true);
  } else if (lobby) {
    lobby->LbTopMenuPanel()->changePwd(true);
  }
}

const auto kWarning = global_hooks::warnOfPlayTime.Install([](const std::string& text, bool forced) {
  // An unforced warning gets an empty answer, so closing it opens nothing.
  const MessageCallBack answer = forced ? MessageCallBack(&AskForMissingAccountData) : MessageCallBack();
  ZQ_AlertPanel::GetInstance()->AddicitonDisplay(text, forced, answer, answer);
});

}  // namespace

// Returns true only when the day's limit is reached and the exit dialog has been raised.
bool ZQ_LbMainMediator::CheckAddictionSys() {
  REPLACEABLE(this);
  if (!ZQ_GlobalData::g_bIsNeedAddictionSys) return false;
  // Has to come before the login time is overwritten and before the total is compared below.
  if (ZQ_GlobalData::g_bReturnFromGame) GetLobbyMain()->CountOnlineTime();  // that of the room
  ZQ_LBGlobalParam::m_iCurLoginTime = Clock::LocalNow();
  if (GDUtil::LobbyPlayerNode()->m_iTodayFirstGameLogin == 1) {
    // The first login of a day starts from zero, which also discards anything counted just above.
    StoreForUser("TodayOnlineTime", 0);
    return false;
  }
  // Reaching the limit exactly is enough to be sent out.
  if (Preferences::GetInt(UserKey("TodayOnlineTime")) < ZQ_LBGlobalParam::DAY_ONLINE_TIME_LIMIT) return false;
  ZQ_AlertPanel::GetInstance()->AddictionCaseExitGame();
  return true;
}

void ZQ_LbMainMediator::WarnOfPlayTime() {
  // The key is written once per user, on the first return from a game, and left alone after that.
  if (ZQ_GlobalData::g_bReturnFromGame && !Preferences::HasKey(UserKey("FIRST_RETURN_LB"))) {
    StoreForUser("FIRST_RETURN_LB", 1);
  }
  const bool tourist = str::Length(ZQ_GlobalData::g_fillIdCard) < 3;
  const bool phoneBound = str::Length(ZQ_GlobalData::g_fillPhoneNum) > 2;
  const bool forcedExit = GameHeartBeat::IsTimeUp();
  // The three flags are captured by value, so the answer acts on the state the warning was based
  // on, even if the account data changes while the dialog is open.
  const Action answer{this, [=, this] { AskForCertification(tourist, phoneBound, forcedExit); }};
  ZQ_AlertPanel::GetInstance()->AddicitonDisplay(forcedExit ? GameHeartBeat::TimeIsUp() : Warning(tourist, phoneBound),
                                                 forcedExit, answer, answer);
  if (forcedExit) GameHeartBeat::GetInstance()->CloseFCM();
}

void ZQ_LbMainMediator::AskForCertification(bool tourist, bool phoneBound, bool forcedExit) {
  // Binding an agent account is offered only while the player may stay. Once the exit is forced,
  // the choice falls to the panels below, which are told so through forcedExit.
  if (!forcedExit && ZQ_InfullManager::GetInstance().IfBindAgentAccount()) return LeftMenuPanel()->OnBindAccount();
  if (tourist) {
    ZQ_LbAccountCertificationPanel::GetInstance()->ShowPanel(forcedExit);
  } else if (phoneBound) {
    LbTopMenuPanel()->changePwd(forcedExit);
  } else {
    IdentityModifyPanel()->ShowPanel(forcedExit);
  }
}

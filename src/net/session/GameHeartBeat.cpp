/*
 * Runs two independent timers on one component that outlives scene changes: one reports the user
 * as online, the other measures play time against a limit. Each fcmUpdate adds fcmTimer to
 * secondFCM, tells the web server and schedules LaterQuit, which warns, reminds or stops the
 * player. The count and the limit live in the global data, and both are in minutes here, whatever
 * secondFCM is called. Opening a timer cancels its running one first, so repeated calls don't
 * double it.
 */
#include "net/session/GameHeartBeat.h"

#include "app/CenterServerManage.h"
#include "app/TimerManager.h"
#include "data/ServerDay.h"
#include "data/global/GlobalHooks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/host/WebRequest.h"
#include "platform/PlatformAPI.h"

namespace {

using Global = ZQ_GlobalData;

constexpr double kSecondsBetweenReports = 120;
constexpr double kSecondsBetweenChecks = 60;
constexpr float kSecondsToDecision = 2;
constexpr int kMinutesInAnHour = 60;

void Notify(const std::string& text) { global_hooks::warnOfPlayTime(text, false); }

}  // namespace

Ref<GameHeartBeat> GameHeartBeat::GetInstance() {
  if (m_instance) return m_instance;
  const Ref<GameObject> carrier = GameObject::Create("ZQ_GameHeartBeat");
  carrier->KeepAcrossScenes();
  return m_instance = carrier->Add<GameHeartBeat>();
}

void GameHeartBeat::OpenSendHeartBeat() {
  CloseHeartBeat();
  Repeat(&GameHeartBeat::loginUpdate, 0, kSecondsBetweenReports);
}

void GameHeartBeat::CloseHeartBeat() { CancelLater(&GameHeartBeat::loginUpdate); }

void GameHeartBeat::OpenFCM() {
  ForgetYesterday();
  CancelLater(&GameHeartBeat::fcmUpdate);
  Repeat(&GameHeartBeat::fcmUpdate, kSecondsBetweenChecks, kSecondsBetweenChecks);
}

void GameHeartBeat::CloseFCM() {
  CancelLater(&GameHeartBeat::fcmUpdate);
  // The 0 marks counting as closed, so that the next OpenFCM doesn't take the stored minutes for
  // yesterday's.
  dayOfMinutes_ = 0;
}

void GameHeartBeat::ForgetYesterday() {
  // The end of the server's day stands for the day itself. The count is cleared only when one
  // known day gives way to another; after a 0 it stays as it is.
  const int before = std::exchange(dayOfMinutes_, ServerDay::End());
  if (before != 0 && before != dayOfMinutes_) Global::secondFCM = 0;
}

void GameHeartBeat::StopFCM() {
  Global::needFCM = 0;
  CloseFCM();
}

void GameHeartBeat::loginUpdate() {
  WebRequest::Get(fmt::format("{}/data/fcmEventReport.do?userId={}&agentId={}&userToken={}&version={}&mac={}",
                              CenterServerManage::GetWebMainUrl(), Global::m_iUserId, CenterServerManage::m_iAgentID,
                              WebRequest::Escape(Global::m_szUserToken),
                              WebRequest::Escape(CenterServerManage::m_fClientVersion),
                              WebRequest::Escape(PlatformAPI::GetMacAddress())));
}

void GameHeartBeat::fcmUpdate() {
  ForgetYesterday();
  Global::secondFCM += Global::fcmTimer;
  WebRequest::Get(fmt::format("{}/friend/updateTimeOline.do?userId={}&pid={}", CenterServerManage::GetWebMainUrl(),
                              Global::m_iUserId, CenterServerManage::m_iAgentID));
  TimerManager::GetInstance().AddEvent({this, &GameHeartBeat::LaterQuit}, kSecondsToDecision);
}

void GameHeartBeat::LaterQuit() {
  // Checked here as well because StopFCM may run between the scheduling and this call.
  if (Global::needFCM == 0) return;  // the account has an owner meanwhile
  const int spent = Global::secondFCM;
  const int left = Global::fcmTime - spent;
  if (left == 10) return Notify("您体验时间还剩10分钟，请前去大厅完善账号资料！");
  if (left == 5) return Notify("您体验时间还剩5分钟，请前去大厅完善账号资料！");
  if (left > 0) {
    // The count may step over an exact multiple of 60, so a window as wide as one step is tested.
    // With fcmTimer 7, 63 % 60 = 3 lies within it and reminds, while 70 gives 10 and doesn't. The
    // minimum of 1 keeps the window open when fcmTimer is 0.
    const bool hourJustPassed = spent >= kMinutesInAnHour && spent % kMinutesInAnHour < std::max(Global::fcmTimer, 1);
    if (hourJustPassed) Notify(fmt::format("您累计在线时间已满{}小时，请注意休息", spent / kMinutesInAnHour));
    return;
  }
  global_hooks::warnOfPlayTime(TimeIsUp(), true);
  // Ends the checks but leaves secondFCM alone, so IsTimeUp goes on reporting that the limit is
  // reached.
  CloseFCM();
}

// A count of 0 is never over the limit, even when fcmTime is 0 too.
bool GameHeartBeat::IsTimeUp() { return Global::secondFCM != 0 && Global::secondFCM >= Global::fcmTime; }

std::string GameHeartBeat::TimeIsUp() {
  return fmt::format("您累计在线时间已满{}小时，请您下线休息，直到您的累计下线时间满5小时后，才能恢复正常",
                     Global::fcmTime / kMinutesInAnHour);
}

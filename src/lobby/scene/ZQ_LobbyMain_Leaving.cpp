/*
 * Carries the player out of the lobby and picks up again after a page outside the app. The back
 * key goes from Update to OnKeyDownEscape and a dialog, whose answer leads to ExitGame and, half a
 * second later, to FinalQuit, which loads the login. Closing the window passes through
 * OnWantsToQuit, which shares one of those dialogs. m_bQuitAllGame joins the two ways: once it is
 * set, neither asks again.
 */
#include "app/CenterServerManage.h"
#include "assets/OldGameObjectPool.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/host/Preferences.h"
#include "engine/input/Input.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIEventRouter.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/payments/ZQ_LbInfullPanel.h"
#include "lobby/rooms/ZQ_LbSuperScenePanel.h"
#include "lobby/scene/ZQ_LobbyMain.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbCommMethod.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using global_data::StoreForUser;
using global_data::UserKey;

namespace {

constexpr int kLeastSuperRoomBet = 500;
constexpr double kQuitSeconds = 0.5;  // for the quit request to go out
constexpr double kPaymentCheckSeconds = 5;
constexpr const char* kLeaveNow = "立即离开";

}  // namespace

// Requests are served before the key is looked at, so they go on while the loading screen covers
// the lobby. The key reaches the leaving dialog only if UIEventRouter has nothing to go back from.
void ZQ_LobbyMain::Update() {
  REPLACEABLE(this);
  LuaSceneMainScript::Update();
  ZQ_LbHttpMsgReq::Update();
  if (!Input::KeyDown(Key::Back) || ZQ_GlobalData::IsCoveredByLoading()) return;
  if (CenterServerManage::m_iAgentID == CenterServerManage::kAgentWithExitDialog) return;
  if (!UIEventRouter::GoBack()) OnKeyDownEscape();
}

void ZQ_LobbyMain::OnKeyDownEscape() {
  REPLACEABLE(this);
  // A press during the half second before FinalQuit lands here and opens no dialog. The online
  // time is not added twice, because CountOnlineTime has moved its starting point.
  if (m_bQuitAllGame) return ExitGame();
  if (!IsCanLeave()) return;
  // Whoever has been in a game, or has needFCM at 1, gets the plain question. The others are
  // offered a room first, and the second button still lets them leave.
  if (ZQ_GlobalData::isIntoGame || ZQ_GlobalData::needFCM == 1) return AskBeforeLeaving();
  ZQ_AlertPanel::GetInstance()->DisplayWithDoubleCancel("您一局游戏都还没玩，是否进入房间进行游戏？", "进入房间",
                                                        {this, &ZQ_LobbyMain::ClickStartBtn},
                                                        {this, &ZQ_LobbyMain::ExitGame}, kLeaveNow, {}, {}, false);
}

// Returns whether the window may close now. During loading it may not, and no question appears;
// later the first attempt only opens the dialog, and true comes once ExitGame or ExceptionExitFun
// has set the flag.
bool ZQ_LobbyMain::OnWantsToQuit() {
  REPLACEABLE(this);
  if (!m_bCanCloseWindow) return false;
  if (m_bQuitAllGame) return true;
  if (GDUtil::LobbyPlayerNode()->m_bCanCloseWindow && IsCanLeave()) AskBeforeLeaving();
  return false;
}

void ZQ_LobbyMain::AskBeforeLeaving() {
  const std::string tip = GDUtil::LobbyPlayerNode()->GetLeaveGameTip();
  ZQ_AlertPanel& alert = *ZQ_AlertPanel::GetInstance();
  // While the new player's reminder is due, confirming leads to NewPlayerLeaveTip instead of
  // straight out. That method clears the flag, so the detour is taken once.
  if (!ZQ_GlobalData::g_bIsNeedNewPlayerLeaveTip) return alert.DisplayExitGame(tip, kLeaveNow, false);
  alert.DisplayWhithCancel(tip, kLeaveNow, {this, &ZQ_LobbyMain::NewPlayerLeaveTip}, false, {}, kAlertSeconds, {}, true,
                           "再玩一会", true);
}

bool ZQ_LobbyMain::IsCanLeave() {
  REPLACEABLE(this);
  if (ZQ_LbMainMediator::Instance()) return true;
  Log::Info("IsCanLeave ZQ_LbMainMediator.Instance Is Null!");
  return false;
}

void ZQ_LobbyMain::ClickStartBtn() {
  REPLACEABLE(this);
  const ZQ_LbPlayerNode& player = *GDUtil::LobbyPlayerNode();
  // Both conditions must hold for the super rooms: a gun bet of 499 goes to the ordinary chooser
  // below however much money there is.
  if (player.m_iGunBetValue >= kLeastSuperRoomBet &&
      player.m_iMoney >= ZQ_RoomProfiles::GetInitiativeGoldMin(ROOM_PLANE)) {
    const Ref<ZQ_LbMainMediator> lobby = ZQ_LbMainMediator::Instance();
    if (!lobby) return;
    const Ref<ZQ_LbSuperScenePanel> chooser = lobby->SuperScenePanel();
    chooser->QuickStartGame();
    chooser->SetVisible(false);
    return;
  }
  if (const auto lobby = ZQ_LbMainMediator::Instance()) lobby->ChooseScenePanel()->QuickStartGame();
}

void ZQ_LobbyMain::NewPlayerLeaveTip() {
  REPLACEABLE(this);
  ZQ_GlobalData::g_bIsNeedNewPlayerLeaveTip = false;
  ShowExitAlert("明天有\"免费\"金币可领哦！");
}

// Without a mediator nothing happens and the flag stays as it was. Otherwise the time is counted
// and the data saved before FinalQuit, which runs from a timer.
void ZQ_LobbyMain::ExitGame() {
  REPLACEABLE(this);
  if (!ZQ_LbMainMediator::Instance()) return Log::Info("ExGame ZQ_LbMainMediator.Instance Is Null!");
  CountOnlineTime();
  m_bQuitAllGame = true;
  ZQ_LbHttpMsgReq::SendQuitReq();
  if (const auto player = GDUtil::LobbyPlayerNode()) player->SaveLobbyData();
  ZQ_GlobalData::SaveUserIconDic();
  Later(&ZQ_LobbyMain::FinalQuit, kQuitSeconds);
}

void ZQ_LobbyMain::FinalQuit() {
  REPLACEABLE(this);
  ZQ_GlobalData::g_iArenaType = 0;
  ZQ_LbMainMediator::ReleaseInstance();
  OldGameObjectPool::Release();
  Scene::Load("ZQ_Login");
  ZQ_InfullManager::GetInstance().LoginOut();
}

// Leaves at once and without the mediator that ExitGame insists on. Online time, quit request and
// saving are skipped.
void ZQ_LobbyMain::ExceptionExitFun() {
  REPLACEABLE(this);
  m_bQuitAllGame = true;
  FinalQuit();
}

void ZQ_LobbyMain::CloseSocket() { REPLACEABLE(this); }

// Adds the whole minutes since the last count to the user's total. A stay of 25 hours and 10
// minutes is 1510 minutes, and 1510 % 1440 adds 70. If the clock was set back, the stay is not
// positive and nothing changes.
void ZQ_LobbyMain::CountOnlineTime() {
  REPLACEABLE(this);
  constexpr int kMinutesADay = 24 * 60;
  const int64_t stay = ticks::LocalNow() - ticks::Of(ZQ_LBGlobalParam::m_iCurLoginTime);
  if (!ZQ_GlobalData::g_bIsNeedAddictionSys || stay <= 0) return;
  const int minutes = stay / (60 * ticks::kPerSecond) % kMinutesADay;  // whole days don't count
  StoreForUser("TodayOnlineTime", Preferences::GetInt(UserKey("TodayOnlineTime")) + minutes);
  ZQ_LBGlobalParam::m_iCurLoginTime = Clock::LocalNow();  // so that no span counts twice
}

void ZQ_LobbyMain::OnApplicationPause(bool paused) {
  REPLACEABLE(this, paused);
  if (paused) {
    m_pauseTime = ticks::UtcSeconds();
  } else if (std::exchange(needCheckIosComment, false)) {
    ZQ_LbHttpMsgReq::IosCommentReq(1);
  } else if (_resIsReady) {
    Later(&ZQ_LobbyMain::laterInfullCheck, kPaymentCheckSeconds);
  }
}

void ZQ_LobbyMain::laterInfullCheck() {
  REPLACEABLE(this);
  // Each return to the app may have queued a check, so any still waiting is dropped. Only a panel
  // that still awaits its page is told of the closing.
  CancelLater(&ZQ_LobbyMain::laterInfullCheck);
  const Ref<ZQ_LbMainMediator> mediator = ZQ_LbMainMediator::Instance();
  if (mediator && mediator->InfullPanel()->infullWaitState == ZQ_LbInfullPanel::kAwaitingPage) {
    mediator->InfullPanel()->HandleWebClose("quit");
  }
}

void ZQ_LobbyMain::IOSComment() {
  REPLACEABLE(this);
  needCheckIosComment = false;
  const int award = ZQ_GlobalData::iosAwardId;
  const std::string text =
      fmt::format("现在前往给予5星好评即可获得{}{}！",
                  ZQ_PropManage::getItemNumText(award, ZQ_GlobalData::iosAwardNum, false, true, true),
                  ZQ_PropManage::getItemName(award));
  ZQ_AlertPanel::GetInstance()->Display(text, "", {this, &ZQ_LobbyMain::gotoComment}, true,
                                        {this, &ZQ_LobbyMain::clickCancel}, kAlertSeconds, {}, true, false);
}

void ZQ_LobbyMain::gotoComment() {
  REPLACEABLE(this);
  // Set before the browser opens, because OnApplicationPause reads it when the player comes back.
  needCheckIosComment = true;
  Log::Info("{}", ZQ_GlobalData::iosCommentUrl);
  PlatformAPI::OpenBrowser(ZQ_GlobalData::iosCommentUrl);
}

void ZQ_LobbyMain::clickCancel() {
  REPLACEABLE(this);
  StoreForUser("ios_comment_day_", ticks::Today());
}

// Releases the same two things as FinalQuit, but neither loads a scene nor logs out.
void ZQ_LbCommMethod::LeaveLobby() {
  REPLACEABLE();
  ZQ_LbMainMediator::ReleaseInstance();
  OldGameObjectPool::Release();
  ZQ_GlobalData::g_bAquariumReturnLobby = false;
}

void ZQ_LbCommMethod::QuitLobby() { REPLACEABLE(); }

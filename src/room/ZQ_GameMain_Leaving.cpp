/*
 * Answers the back key, the request to close the window and pauses of the application, and takes
 * the room apart at its end. A way out by choice first passes the checks in OnBackKey or
 * OnWantsToQuit, which put a question to the player. ReturnLobby then closes the sockets and loads
 * the lobby's scene. OnDestroy gives up the singletons, timers and services that would otherwise
 * outlive the scene.
 */
#include "app/CenterServerManage.h"
#include "app/ServiceLocator.h"
#include "app/TimerManager.h"
#include "app/sound/MusicManage.h"
#include "assets/OldGameObjectPool.h"
#include "assets/RenderTexturePool.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/host/Device.h"
#include "engine/input/Input.h"
#include "engine/motion/Tweens.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UIWindow.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/DispatcherUtil.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "room/RoomExit.h"
#include "room/ZQ_GameMain.h"
#include "room/backgrounds/ZQ_BaseBackGroundManager.h"
#include "room/fish/entity/FishBuffs.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/ZQ_UpgradePanel.h"
#include "room/hud/top/ZQ_SmallBtnContainer.h"
#include "room/net/ZQ_GameLogicCommand.h"
#include "room/net/ZQ_GameLogicMediator.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "room/schedule/ZQ_FishTollGate.h"
#include "room/skills/support/ZQ_BulletSelectPanel.h"
#include "script/LuaManager.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

using Global = ZQ_GlobalData;

// Five minutes. The comparison is strict, so a pause of exactly 300,000 ms still keeps the
// session.
constexpr int64_t kLongestPauseMs = 300'000;
constexpr double kPaymentCheckSeconds = 5;

void ReleaseRoomSingletons() {
  ZQ_FishTollGate::m_instance(nullptr);
  ZQ_UIMediator::ReleaseInstance();
  ZQ_SmallBtnContainer::ReleaseInstance();
  OldGameObjectPool::Release();
}

// Does nothing when GDUtil holds no entry for the scene, or when the entry is of another type and
// the cast gives null.
void LogMoneyAuditOf(const std::string& scene) {
  const auto found = GDUtil::myPlayAll().find(scene);
  if (found == GDUtil::myPlayAll().end()) return;
  if (const auto* player = dynamic_cast<ZQ_GamePlayerNode*>(found->second.get())) room_exit::LogMoneyAudit(*player);
}

// Behind a window, what is being aimed would be used up unseen.
bool PutWeaponBack() {
  // The legendary panel is asked only if the nuke panel is absent or had nothing to put back. The
  // result tells OnBackKey whether the key press has been used up.
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  if (!ui) return false;
  const auto nuke = ui->Existing<ZQ_SelectPanel>();
  const auto legendary = ui->Existing<ZQ_BulletSelectPanel>();
  return (nuke && nuke->PutBack()) || (legendary && legendary->PutBack());
}

void TakePresentsOfNewLevel() {
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  if (const auto card = ui ? ui->Existing<ZQ_UpgradePanel>() : nullptr) card->HandOverUnflown();
}

}  // namespace

void ZQ_GameMain::Update() {
  REPLACEABLE(this);
  const bool isForDevelopers = CenterServerManage::m_iRunType <= CenterServerManage::kTestRun;
  // The manager is empty until InitBackGroundManager has run, so the key does nothing before that.
  if (isForDevelopers && Input::KeyDown(Key::K) && backGroundManager_) backGroundManager_->ReadyChangeTollGate();
  LuaSceneMainScript::Update();
  ZQ_LbHttpMsgReq::Update();
  if (UIBackdrop::CoversScene()) PutWeaponBack();
  if (Input::KeyDown(Key::Back)) OnBackKey();
}

void ZQ_GameMain::OnBackKey() {
  if (Global::IsCoveredByLoading() || CenterServerManage::m_iAgentID == CenterServerManage::kAgentWithExitDialog)
    return;
  // During the tutorial the press is dropped here, before GoBack gets to see it. Otherwise an open
  // window takes it first, then a weapon being aimed, and only a press that neither wanted leads
  // to the question.
  if (Global::s_bNeedNewerGuide || UIEventRouter::GoBack()) return;
  if (PutWeaponBack()) return;
  // The ordinary question follows only when the one for bonus time was not put.
  if (!room_exit::AskInBonusTime(ZQ_AlertPanel::exitGameFun)) AskToLeave();
}

void ZQ_GameMain::AskToLeave() { room_exit::AskToLeave({this, &ZQ_GameMain::LoadOnlineGiftPanel}); }

bool ZQ_GameMain::OnWantsToQuit() {
  REPLACEABLE(this);
  // As in the lobby, only the desktop edition asks; and nobody could answer behind the loading screen.
  if (Device::platform != RuntimePlatform::Windows || Global::IsCoveredByLoading()) return true;
  if (Global::s_bNeedNewerGuide || m_bQuitAllGame) return true;
  AskToLeave();
  // Refusing holds the window open while the question stands. A later request passes once
  // m_bQuitAllGame is set.
  return false;
}

void ZQ_GameMain::LoadOnlineGiftPanel() {
  REPLACEABLE(this);
  LuaManager::GetInstance().LuaEnv()->DoString("WidgetManager.GetPanel('ZQ_OnlineGiftPanel'):Show()");
}

void ZQ_GameMain::OnApplicationPause(bool paused) {
  REPLACEABLE(this, paused);
  if (!paused) {
    if (m_pauseTime == 0) return;  // the pause began before the room did
    // Returns before the payment check is scheduled, since this room is about to end.
    if (Clock::WallMs() - m_pauseTime > kLongestPauseMs) return ZQ_AlertPanel::BackToLogin();
    return Later(&ZQ_GameMain::laterCheckInfull, kPaymentCheckSeconds);
  }
  // Taken anew at each pause, so the value left from an earlier one does no harm.
  m_pauseTime = Clock::WallMs();
  ZQ_GameTableItem& table = *GDUtil::GameTableItem();
  if (Device::IsAndroid() && table.m_bIsInFastMatchReadyStatus) {
    // OnResReady points this at ReturnLobby, so a pause during the wait for a fast match gives up
    // the room at once. The flag is cleared afterwards, or the next pause would leave again.
    ZQ_AlertPanel::exitGameFun();
    table.m_bIsInFastMatchReadyStatus = false;
  }
  PlatformAPI::ReportGameData();
}

void ZQ_GameMain::laterCheckInfull() {
  REPLACEABLE(this);
  // Five seconds have passed since the return, so both the mediator and the window are looked up
  // afresh. A window that still awaits its page is told that the page was closed.
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  const Ref<ZQ_InfullPanel> window = ui ? ui->Existing<ZQ_InfullPanel>() : nullptr;
  if (window && window->infullWaitState == ZQ_InfullPanel::kAwaitingPage) window->HandleWebClose("quit");
}

void ZQ_GameMain::ReturnLobby() {
  REPLACEABLE(this);
  // Comes first, while the card and the room's connections still exist.
  TakePresentsOfNewLevel();
  ZQ_InfullManager::GetInstance().ReportGameStateEvent(0);
  CloseSocket();
  // The time scale belongs to the clock and not to the scene, so a slowed room would otherwise
  // slow the lobby too.
  Clock::SetTimeScale(1);
  Scene::Load(kLobbyScene);
}

void ZQ_GameMain::CloseSocket() {
  REPLACEABLE(this);
  room_exit::CloseAllSockets();
}

void ZQ_GameMain::CloseChildSocket() {
  REPLACEABLE(this);
  room_exit::CloseFishSocket();
}

void ZQ_GameMain::OnDestroy() {
  REPLACEABLE(this);
  room_exit::HandBack();  // here, since every way out passes
  if (const auto fish = ZQ_FishContain::m_instance) fish->Dispose();
  LuaSceneMainScript::OnDestroy();
  // The member is already empty while Dispose runs, so nothing can reach a half-disposed manager
  // through it.
  if (const auto backgrounds = std::exchange(backGroundManager_, nullptr)) backgrounds->Dispose();
  ZQ_AtlasManager::ReleaseInstance();
  MusicManage::Destroy();
  ZQ_GameLogicCommand::ReleaseInstance();
  ZQ_GameLogicMediator::ReleaseInstance();
  DispatcherUtil::DestroyAll();
  Global::isFromGame = true;
  ReleaseRoomSingletons();
  if (Global::need_log) LogMoneyAuditOf(curLoadScreenName);
  // Events still waiting end with the room, such as the one by which HoldShakes allows shaking
  // again.
  if (TimerManager::CheckInstance()) TimerManager::GetInstance().CancelAllEvent();
  // Undoes the registration made in OnResReady under the same scene key.
  ServiceLocator::Current->UnRegisterWithReflectionCache(RegisterInScene::GAME_SCENE);
  RenderTexturePool::ReleaseInstance();
  BuffSystem::ReleaseInstance();
  Tweens::KillAll();
}
